using System.Numerics;
using System.Runtime.CompilerServices;
using Host;
using Qel.Events.Item;
using Qel.Helpers;
using Qel.Shared;
using QelNotify;
using static Kit;
using ItemInfo = Qel.Objects.Item.ItemInfo;

/// <summary>Red and blue crystals become golden ones, and back.</summary>
[Template("uis/kor/lobby/crystal_craft")]
public partial class uCrystal_Craft : CraftScreen, ILook
{
    public enum WorkType { Compose, Decompose, Max }

    private const int MAXCOUNT = 2;
    private const float ShelfHeight = 170, HeapLight = 420;

    /// <summary>Place and size of each crystal of a heap, the foremost first.</summary>
    private static readonly Vector3[] heap =
    [
        new(0, 14, 286),
        new(-146, 30, 220),
        new(148, 34, 226),
        new(-76, 96, 212),
        new(80, 102, 206),
    ];

    private const int ComposeTitle = 11000835, DecomposeTitle = 11000836, ComposeInfo = 11000837, DecomposeInfo = 11000838;

    [Ui] private CraftCard[] materialSlotList_, resultSlotList_;
    [Ui] private SceneObject materialPlus_, resultPlus_;
    [Ui] private uCrystal_Craft_Inventory inventory_;

    [Ui] private List<Image> made_;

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
            Column(Widget(out inventory_).Height(ShelfHeight), Mine(out made_))
        );

    private static Box Pair(out CraftCard[] cards, out SceneObject plus, [CallerArgumentExpression(nameof(cards))] string name = "")
    {
        var boxes = Several(out cards, MAXCOUNT, name: name);
        return Row(boxes[0], Between("plus", 48).As(out plus), boxes[1]).Aligned(Alignment.LowerCenter).Gap(CardGap).Hug();
    }

    /// <summary>Where crystals come from; those that the craft brings lie there in a heap.</summary>
    private static Box Mine(out List<Image> made)
    {
        var crystals = Several(out made, heap.Length, static (out crystal, i) =>
            Picture(out crystal).At(Alignment.LowerCenter, heap[i].X, heap[i].Y, heap[i].Z, heap[i].Z), "made_");
        return Place([
                HeroDais.Light(0.5f).At(Alignment.LowerCenter, 0, -40, HeapLight, HeapLight),
                ShopLooks.Shadow().At(Alignment.LowerCenter, 0, -4, 380, 74),
                .. crystals.Reverse(),
            ])
            .Clipped()
            .On("well")
            .Before("cave_mine", Looks.Undimmed, Looks.FairView);
    }

    private void ShowMade()
    {
        long count = resultItemList_.Sum(static item => (long)item.Count) * Count;
        foreach (var (i, crystal) in made_.Index())
        {
            crystal.SceneObject.SetActive(i < count && resultItemList_.Count > 0);
            if (i >= count || resultItemList_.Count == 0) continue;
            var row = resultItemList_[i % resultItemList_.Count].ItemTable!;
            Looks.Show(crystal, new Sprite("portrait/treasure/" + row.Icon, new(512)));
        }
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
        ShowMade();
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
