using Host;
using Qel.Events.Item;
using Qel.Helpers;
using Qel.Shared;
using QelNotify;
using QelNotify.Lobby;
using static Kit;
using Item = Qel.Logics.Item;

/// <summary>Makes one costume parcel of two with the same stars, or takes one apart.</summary>
[Template("uis/kor/lobby/costume_combine")]
public partial class uCostume_Craft : UIBase, ILook
{
    public enum WorkType { Compose, DeCompose, Max }

    private const int BASIC_MATERIAL_COUNT = 2;
    private const float MaterialSize = 44, FootHeight = 70, NameHeight = 44;
    private const float BedWidth = 128, BedHeight = 134, GiftWidth = 216, GiftHeight = 222, GiftSize = 208, ResultSize = 132;

    /// <summary>The counter on which the parcels lie, with their names on its front, and who stands behind it.</summary>
    private const float CounterHeight = 152, TailorHeight = 236, BubbleWidth = 262, BubbleHeight = 78;

    /// <summary>Who sews here.</summary>
    private const string Tailor = "m_mage_wood_307";

    [Ui] private List<Toggle> toggleList_;
    [Ui] private Button btnExcute_;
    [Ui] private PriceTag totalCost_;
    [Ui] private uCostume_Craft_Inventory inventory_;
    [Ui] private uCostume_Parcel firstSlot_, secondSlot_;
    [Ui] private uItemCard resultSlot_;
    [Ui] private SceneObject composeObj_, surprisePlace_, clothPlace_;
    [Ui] private QelText firstName_, secondName_, resultName_, hint_, cloth_;
    [Ui] private ItemRow materials_;

    private WorkType eWorkType_ = WorkType.Max;
    private CombineTable? combineTable_;
    private UnitGrowthTable? unitGrowthTable_;

    private static List<Qel.Objects.Item.CostumeSelectItem> Chosen => Item.instance.CostumeMaterialList;
    private bool IsCompose => eWorkType_ == WorkType.Compose;
    private CombineType Craft => IsCompose ? CombineType.CostumeCompose : CombineType.CostumeRecharge;
    private string ModeName => (IsCompose ? Texts.Compose : Texts.TakeApart).zorSystemString();

    Box ILook.Look()
    {
        static Box Bed(Box card, Box name, float width = BedWidth) =>
            Column(Row(card).Center(), name.Edged().Center().Height(NameHeight)).Flush().Center().Hug().Width(width + 8);
        static Box Sign(string icon) => Column(Picture(icon, 34), Space().Height(NameHeight + BedHeight / 2 - 17)).Flush().Hug();
        return Page(Row(
            Column(Tabs(out toggleList_, OnChangeTab, [Texts.Compose, Texts.TakeApart]),
                Layers(
                        Place(
                                Seamstress(),
                                new Box("counter").On("table").AtFoot(CounterHeight, -6, -10),
                                Row(Label(out hint_).Tint(Theme.Ink))
                                    .On("bubble")
                                    .Pad(26, 10)
                                    .At(Alignment.UpperLeft, 186, -12, BubbleWidth, BubbleHeight)
                            )
                            .Clipped(),
                        Row(
                                Bed(uCostume_Parcel.Within(Widget(out firstSlot_), BedWidth, BedHeight), Label(out firstName_)),
                                Row(
                                        Sign("plus"),
                                        Bed(uCostume_Parcel.Within(Widget(out secondSlot_), BedWidth, BedHeight), Label(out secondName_))
                                    )
                                    .Flush()
                                    .Aligned(Alignment.LowerCenter)
                                    .Hug()
                                    .As(out composeObj_),
                                Sign("next"),
                                Bed(Result(), Label(out resultName_), GiftWidth)
                            )
                            .Flush()
                            .Aligned(Alignment.LowerCenter)
                            .Pad(6, 2)
                    )
                    .On("well")
                    .Before("hall_laundry", Looks.Undimmed, Looks.FairView)
                    .Grow(),
                Row(
                        Button(OnCostumeRewardInfo).WithIcon("search").Neutral().Width(182),
                        Row(Materials(out materials_, MaterialSize).Hug(), Label(out cloth_).Sized(Letters.Small).Grow())
                            .Tight()
                            .On("tooltip")
                            .Pad(8, 2)
                            .Width(132)
                            .Height(FootHeight)
                            .As(out clothPlace_),
                        CostButton(out totalCost_, OnExcute).As(out btnExcute_).Grow()
                    )
                    .Center()
                    .Height(FootHeight)).Width(604),
            Widget(out inventory_).Grow()).Loose().InCompany("hall_laundry", "m_ranger_wood_501"));
    }

    /// <summary>What comes of it, larger than what goes in and in the light.</summary>
    private Box Result() =>
        Layers(
                Place(Radiance.At(0, -8, GiftSize * 1.5f)),
                Layers(Widget(out resultSlot_).Size(ResultSize)).Center(),
                Place(
                        ShopLooks.Shadow().At(Alignment.LowerCenter, 0, -6, GiftSize, GiftSize * 0.2f),
                        Picture("gift", GiftSize).At(Alignment.LowerCenter, 0, -6, GiftSize, GiftSize),
                        Title("?").Sized(64f).Edged().At(Alignment.LowerCenter, 0, 34, 60, 80)
                    )
                    .As(out surprisePlace_)
                    .Hidden()
            )
            .Width(GiftWidth)
            .Height(GiftHeight);

    private static Box Seamstress()
    {
        var figure = new Box("figure").As(out Image image)
            .At(Alignment.LowerLeft, -44, CounterHeight - 16, TailorHeight * 704 / 512, TailorHeight);
        Looks.Show(image, IconAtlases.Presenting(Tailor, "telling"));
        return figure;
    }

    public void Init(WorkType work)
    {
        eWorkType_ = WorkType.Max;
        toggleList_[(int)work].IsOn = true;
        OnChangeTab((int)work);
    }

    public override void OnShowUI()
    {
        Listen<UserInforefresh>(_ => CheckValid());
        Listen<ItemEvent>(_ => CheckValid());
        Listen<Select_CostumeCraftSlot>(OnSelect);
        Listen<CostumeCraft_Refresh>(_ => RefreshUI());
        base.OnShowUI();
        RefreshUI();
    }

    public override void OnHideUI()
    {
        ListenNoMore();
        Item.instance.ClearCostumeMaterialList();
        base.OnHideUI();
    }

    public override void SetBaseUI() => uContentTopFrame.SetContent(ModeName, SortingOrder, OnClose, 0);
    public override eUIBackProcess OnProcessBackButton() => CloseOnBack();
    public void OnClose() => UIManager.CloseUI(this);
    public void OnCostumeRewardInfo() => UIManager.OpenUI(eUIType.lobby_Costume_RewardInfo);

    public void OnChangeTab(int index)
    {
        if (!toggleList_[index].IsOn || (WorkType)index == eWorkType_) return;
        eWorkType_ = (WorkType)index;
        SetBaseUI();
        Item.instance.ClearCostumeMaterialList();
        RefreshUI();
    }

    public static void OnClickMaterialSlot(int itemIndex, int slotIndex)
    {
        (Select_CostumeCraftSlot.TempInstance.itemIndex, Select_CostumeCraftSlot.TempInstance.slotIndex) = (itemIndex, slotIndex);
        Select_CostumeCraftSlot.TempInstance.BroadCast();
    }

    public void OnExcute()
    {
        if (totalCost_.IsShort) Dialog.Note(Texts.NoGold);
        else Item.instance.RequestCostumeCombine((short)Craft);
    }

    private void OnSelect(Select_CostumeCraftSlot message)
    {
        var (slot, code, items) = (message.slotIndex, message.itemIndex, Item.instance);
        if (items.IsExistCostumeMaterialList(slot, code)) items.RemoveCostumeMaterialList(slot, code);
        else if (IsCompose && Chosen.Count >= CostumeRules.ParcelsFor(Craft)) Dialog.Note(Texts.PlacesTaken);
        else if (!IsCompose || Chosen.TrueForAll(other => CostumeRules.StarsOf(other.itemIndex) == CostumeRules.StarsOf(code)))
        {
            if (!IsCompose) items.ClearCostumeMaterialList();
            items.AddCostumeMaterialList(slot, code);
        }
        RefreshUI();
    }

    private void RefreshUI()
    {
        int stars = Chosen.Count > 0 ? CostumeRules.StarsOf(Chosen[0].itemIndex) : 0;
        (combineTable_, unitGrowthTable_) = stars > 0 ? (CostumeRules.Recipe(Craft, stars), CostumeRules.Price(Craft, stars)) : default;
        btnExcute_.GetComponentInChildren<Text>()!.Caption = ((Words)(IsCompose ? Texts.Compose : Texts.TakeApart)).Key();
        hint_.Caption = $"{nameof(uCostume_Craft)}.{(IsCompose ? "composeHint" : "decomposeHint")}";
        composeObj_.SetActive(IsCompose);
        ShowChosen(firstSlot_, firstName_, 0);
        ShowChosen(secondSlot_, secondName_, 1);
        ShowResult();
        inventory_.Init(Craft, stars);
        CheckValid();
    }

    private static void ShowChosen(uCostume_Parcel card, QelText name, int place)
    {
        name.text = place < Chosen.Count ? ItemTable.GetData(Chosen[place].itemIndex).ItemName.zorLevelString() : "";
        if (place >= Chosen.Count)
        {
            card.Clear();
            return;
        }
        var (slot, code) = Chosen[place];
        card.Show(code, () => OnClickMaterialSlot(code, slot));
    }

    /// <summary>What a composition gives stays a surprise.</summary>
    private void ShowResult()
    {
        var (row, count, _) = combineTable_ is null
            ? default
            : ItemHelper.GetRandomBoxItemInfoList(combineTable_.Reward1)?.FirstOrDefault() ?? default;
        bool isSurprise = IsCompose && row is not null;
        resultSlot_.SceneObject.SetActive(row is not null && !IsCompose);
        surprisePlace_.SetActive(isSurprise);
        if (row is not null && !isSurprise) uItemCardFunc.InitItem(resultSlot_, row.Index, count);
        resultName_.text = row is null ? ""
            : IsCompose ? string.Format(Texts.Stars.zorSystemString(), CostumeRules.StarsOf(row.Index)) : row.ItemName.zorLevelString();
    }

    private void CheckValid()
    {
        var costs = unitGrowthTable_ is null ? [] : Costs.Of(unitGrowthTable_);
        materials_.ShowMaterials(
            costs
                .Where(static cost => cost.Code != ItemCode.Gold)
                .Take(BASIC_MATERIAL_COUNT)
                .Select(static cost => (cost.Code, (int)cost.Count))
        );
        // Nothing of the kind is taken for some works, and none is known before a parcel is chosen.
        clothPlace_.SetActive(costs.Exists(static cost => cost.Code != ItemCode.Gold));
        cloth_.text = costs.Find(static cost => cost.Code != ItemCode.Gold) is { Code: > 0 } cloth
            ? ItemTable.GetData(cloth.Code).ItemName.zorLevelString()
            : "";
        totalCost_.Show(ItemCode.Gold, costs.Find(static cost => cost.Code == ItemCode.Gold).Count);
        btnExcute_.Interactable =
            combineTable_ is not null && Chosen.Count >= CostumeRules.ParcelsFor(Craft) && !materials_.IsShort && !totalCost_.IsShort;
    }
}
