using System.Runtime.CompilerServices;
using Host;
using Qel.Events.Item;
using Qel.Helpers;
using Qel.Shared;
using QelNotify;
using static Kit;
using ItemInfo = Qel.Objects.Item.ItemInfo;

/// <summary>Red and blue crystals become golden ones, and back.</summary>
[Template("uis/kor/lobby/crystal_craft"), Window(eUIType.lobby_Crystal_Craft, UILoadInfo.ParamFlag.main)]
public partial class uCrystal_Craft : CraftScreen, ILook
{
    public enum WorkType { Compose, Decompose, Max }

    private const int MAXCOUNT = 2;

    /// <summary>The three kinds stand below each other on a narrow shelf.</summary>
    private const float ShelfWidth = 188, ShelfHeight = 572, TrayWidth = 136, TrayHeight = 416;

    private const int ComposeTitle = 11000835, DecomposeTitle = 11000836, ComposeInfo = 11000837, DecomposeInfo = 11000838;

    [Ui] private ItemOnStand[] materialSlotList_;
    [Ui] private CraftResult[] resultSlotList_;
    [Ui] private SceneObject materialPlus_, resultPlus_;
    [Ui] private uCrystal_Craft_Inventory inventory_;

    private WorkType eWorkType_ = WorkType.Max;
    private List<ItemInfo> resultItemList_ = [];
    private bool isEnoughItems_;

    /// <summary>An answer is awaited, whose changes are shown together.</summary>
    private bool isResultProcess_;

    protected override WorkScene.Trade Trade => WorkScene.Trade.GemCutter;

    private bool Composes => eWorkType_ == WorkType.Compose;

    private CombineType Craft => Composes ? CombineType.CrystalCompose : CombineType.CrystalDecompose;

    Box ILook.Look() =>
        Screen(
            OnChangeTab,
            Pair(out materialSlotList_, out materialPlus_),
            Pair(out resultSlotList_, out resultPlus_),
            Tray(Widget(out inventory_)),
            ShelfWidth
        );

    private static Box Pair<T>(out T[] cards, out SceneObject plus, [CallerArgumentExpression(nameof(cards))] string name = "")
        where T : ItemOnStand
    {
        var boxes = Several(out cards, MAXCOUNT, name: name);
        return Row(boxes[0], Between("plus", 48).As(out plus), boxes[1]).Aligned(Alignment.LowerCenter).Gap(CardGap).Hug();
    }

    /// <summary>As large as its three kinds can be.</summary>
    private static Box Tray(Box kinds)
    {
        var place = Place(kinds.At(Alignment.MiddleCenter, 0, 0, TrayWidth, TrayHeight));
        place.As(out FitsInside fit);
        fit.Hold(kinds.Element);
        // The title is as large as others.
        kinds.Element.GetComponentInChildren<Text>(includeInactive: true)!.FontSize *= TrayHeight / ShelfHeight;
        return place;
    }

    public void Init(WorkType type)
    {
        eWorkType_ = WorkType.Max;
        ShowTab((int)type);
        OnChangeTab((int)type);
    }

    public void OnChangeTab(int index)
    {
        if (!toggleList_[index].IsOn || index == (int)eWorkType_) return;
        eWorkType_ = (WorkType)index;
        SetBaseUI();
        SetCount(1);
    }

    public override void OnShowUI()
    {
        Listen<UserInforefresh>(OnUserInfoRefresh);
        Listen<ItemEvent>(OnItemEvent);
        Listen<EssenceComposeEvent>(OnEssenceComposeEvent);
        base.OnShowUI();
        RefreshUI();
    }

    public override void SetBaseUI() => SetFrame(eWorkType_ == WorkType.Decompose ? DecomposeTitle : ComposeTitle);

    public override void OnExcute()
    {
        if (!isEnoughItems_) Dialog.Note(Composes ? Texts.FewCrystals : Texts.FewGoldenCrystals);
        else if (textTotalCost_.IsShort) Dialog.Note(Texts.NoGold);
        else if (resultItemList_ is [{ ItemTable: { } made }, ..])
        {
            isResultProcess_ = true;
            Qel.Logics.Item.instance.RequestItemAssembly(new((short)Craft, Count, made.Index, false), null);
        }
    }

    protected override void RefreshUI()
    {
        if (eWorkType_ == WorkType.Max) return;
        isResultProcess_ = false;
        inventory_.Init();
        if (Recipe(Craft) is not { } recipe || Recipe(CraftRules.Opposite(Craft)) is not { } opposite) return;
        if (CraftRules.CrystalCostRow(Craft) is not { } costRow)
        {
            QelDebug.LogError(
                $"Cannot find <color=orange>UnitGrowthTable</color> data match condition! (eGrowthType: {CraftRules.GrowthOf(Craft)})"
            );
            return;
        }
        var materials = ItemHelper.CrystalsFrom(CraftRules.Opposite(Craft));
        int most =
            recipe.Tier2 < 1 ? 0 : materials.Select(material => Held(material.ItemTable!.Index) / recipe.Tier2).DefaultIfEmpty().Min();
        SetSlider(most);
        isEnoughItems_ = most >= Count;
        resultItemList_ = [.. ItemHelper.CrystalsFrom(Craft).Take(Composes ? 1 : MAXCOUNT)];
        for (int i = 0; i < MAXCOUNT; i++)
        {
            var (material, result) = (materials.ElementAtOrDefault(i), resultItemList_.ElementAtOrDefault(i));
            materialSlotList_[i].Show(material.ItemTable, Utill.GetNumericString(recipe.Tier2 * Count), isEnoughItems_);
            resultSlotList_[i].Show(result.ItemTable, Utill.GetNumericString((long)result.Count * Count));
        }
        materialPlus_.SetActive(materials.Count > 1);
        resultPlus_.SetActive(resultItemList_.Count > 1);
        textBtnTitle_.text = (Composes ? ComposeText : Texts.TakeApart).zorSystemString();
        textInform_.text = string.Format((Composes ? ComposeInfo : DecomposeInfo).zorSystemString(), recipe.Tier2, opposite.Tier2);
        textExcuteCount_.text = string.Format(CountText.zorSystemString(), Count);
        SetCost(costRow, Count, isEnoughItems_);
    }

    private static CombineTable? Recipe(CombineType craft)
    {
        var row = CraftRules.Recipes(craft).FirstOrDefault();
        if (row is null) QelDebug.LogError($"Cannot find <color=orange>CombineTable</color> data match condition! (CombineType: {craft})");
        return row;
    }

    private void OnUserInfoRefresh(UserInforefresh message)
    {
        if (message.type == eResrouceType.Gold && !isResultProcess_) RefreshUI();
    }

    private void OnItemEvent(ItemEvent message)
    {
        if (message.ItemEventType is ItemEventType.AddItem or ItemEventType.UpdateItem && !isResultProcess_) RefreshUI();
    }

    private void OnEssenceComposeEvent(EssenceComposeEvent _) => RefreshUI();
}
