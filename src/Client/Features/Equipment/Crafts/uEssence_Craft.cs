using Host;
using Qel.Events.Item;
using Qel.Helpers;
using Qel.Shared;
using QelNotify;
using static Kit;

/// <summary>Essences become one with a star more, or one becomes several with a star less.</summary>
[Template("uis/kor/lobby/essence_craft"), Window(eUIType.lobby_Essence_Craft, UILoadInfo.ParamFlag.main)]
public partial class uEssence_Craft : CraftScreen, ILook
{
    public enum WorkType { Compose, Decompose }

    public const int EssenceMinLevel = 1, EssenceMaxLevel = 5;

    private const int ComposeTitle = 3303, DecomposeTitle = 3304, ComposeInfo = 3305, DecomposeInfo = 3306, HighestText = 3308;
    private const int ShortOutOfText = 969, ShortText = 970, ConfirmCompose = 1051010, ConfirmDecompose = 1051011;

    [Ui] private ItemOnStand iconEssence1_;
    [Ui] private CraftResult iconEssence2_;
    [Ui] private uEssence_Craft_Inventory inventory;

    private int targetItemIndex_;

    public WorkType CurrentWorkType { get; private set; }

    /// <summary>The essence that goes in.</summary>
    public int IndexInvenSelect { get; private set; }

    protected override WorkScene.Trade Trade => WorkScene.Trade.EssenceMaker;

    private bool Composes => CurrentWorkType == WorkType.Compose;

    private CombineType Craft => Composes ? CombineType.EssenceCompose : CombineType.EssenceDecompose;

    Box ILook.Look() => Screen(OnTab, Widget(out iconEssence1_), Widget(out iconEssence2_), Widget(out inventory));

    public void Init(WorkType type, int indexItem)
    {
        (CurrentWorkType, IndexInvenSelect) = (type, indexItem);
        inventory.SelectItem(indexItem);
        OnTabCode((int)type);
    }

    /// <summary>An essence that can't go this way goes the other.</summary>
    public void OnTabCode(int tab)
    {
        if (tab is not (0 or 1) || ItemTable.table_.FindData(IndexInvenSelect) is not { } essence) return;
        CurrentWorkType = (WorkType)tab;
        if (!Accepts(essence)) CurrentWorkType = Composes ? WorkType.Decompose : WorkType.Compose;
        ShowTab((int)CurrentWorkType);
        SetBaseUI();
        SetCount(1);
    }

    public void OnTab(int workType)
    {
        if (workType != (int)CurrentWorkType) OnTabCode(workType);
    }

    /// <summary>Whether the present work can be done with that essence; the player is told if not.</summary>
    public bool Accepts(ItemTable essence)
    {
        if (Composes ? essence.ItemStar < EssenceMaxLevel : essence.ItemStar > EssenceMinLevel) return true;
        Dialog.Note(Composes ? HighestText : Texts.NothingSmaller);
        return false;
    }

    public override void OnShowUI()
    {
        Listen<Essence_Craft_SelectSlot>(OnNotify_SelectSlot);
        Listen<EssenceComposeEvent>(OnEvent_CompleteCompose);
        base.OnShowUI();
    }

    public override void SetBaseUI() => SetFrame(Composes ? ComposeTitle : DecomposeTitle);

    public override void OnExcute()
    {
        if (targetItemIndex_ < 1) return;
        Dialog.Ask(Composes ? ConfirmCompose : ConfirmDecompose,
            () => Qel.Logics.Item.instance.RequestItemAssembly(new((short)Craft, Count, targetItemIndex_, false), null));
    }

    protected override void RefreshUI()
    {
        targetItemIndex_ = 0;
        if (ItemTable.table_.FindData(IndexInvenSelect) is not { } origin)
            return;
        if (ItemHelper.GetEssenceComposeResult(Craft, origin.TypeValue, origin.ItemStar) is not { ItemTable: { } made, Count: var yield })
            return;
        if (CraftRules.EssenceCostRow(Craft, origin.ItemStar) is not { } costRow)
        {
            QelDebug.LogError(
                $"Cannot find <color=orange>UnitGrowthTable</color> data match condition (eGrowthType: {CraftRules.GrowthOf(Craft)}, GrowthStep: {origin.ItemStar})"
            );
            return;
        }
        targetItemIndex_ = made.Index;
        int each = Composes ? Math.Max(1, (int)CraftRules.EssenceRecipe(Craft, origin.TypeValue, origin.ItemStar)!.Tier2) : 1,
            held = Held(origin.Index);
        SetSlider(held / each);
        bool isEnough = held >= each;
        int crafts = isEnough ? Count : 0;
        string Marked(string text) => isEnough ? text : string.Format(ShortText.zorSystemString(), text);
        iconEssence1_.Show(
            origin,
            string.Format(
                isEnough ? "{0}/{1}" : ShortOutOfText.zorSystemString(),
                Utill.GetNumericString(Count * each),
                Utill.GetNumericString(held)
            ),
            isEnough
        );
        iconEssence2_.Show(made, Marked(Utill.GetNumericString((long)crafts * yield)));
        textExcuteCount_.text = Marked(string.Format(CountText.zorSystemString(), Utill.GetNumericString(crafts * each)));
        textBtnTitle_.text = (Composes ? ComposeText : DecomposeText).zorSystemString();
        textInform_.text = string.Format((Composes ? ComposeInfo : DecomposeInfo).zorSystemString(), each, yield);
        SetCost(costRow, crafts, isEnough);
    }

    private void OnNotify_SelectSlot(Essence_Craft_SelectSlot message)
    {
        IndexInvenSelect = inventory.indexInvenSelect_ = message.index_;
        SetCount(1);
    }

    private void OnEvent_CompleteCompose(EssenceComposeEvent _)
    {
        inventory.SelectItem(IndexInvenSelect);
        SetCount(1);
    }
}
