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

    private const int BASIC_MATERIAL_COUNT = 2, MysteryItem = 100;
    private const float MaterialsWidth = 90, MaterialSize = 64, CardSize = 120, NameHeight = 42;

    [Ui] private List<Toggle> toggleList_;
    [Ui] private Button btnExcute_;
    [Ui] private PriceTag totalCost_;
    [Ui] private uCostume_Craft_Inventory inventory_;
    [Ui] private uItemCard firstSlot_, secondSlot_, resultSlot_;
    [Ui] private SceneObject composeObj_;
    [Ui] private QelText firstName_, secondName_, resultName_, hint_;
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
        static Box Bed(Box card, Box name) =>
            Column(Row(Row(card.Size(CardSize)).On("inset").Center().Size(CardSize + 2)).Center(), name.Center().Height(NameHeight))
                .Tight()
                .Width(CardSize + 28);
        static Box Sign(string icon) => Column(Row(Picture(icon, 24)).On("pill").Padded(7).Hug(), Space().Height(NameHeight)).Hug();
        return Page(Row(
            Column(Tabs(out toggleList_, OnChangeTab, [Texts.Compose, Texts.TakeApart]),
                Row(Space()).On("well").Before("hall_laundry", Looks.Undimmed, Looks.FairView).Grow(),
                Panel(
                    Row(
                            Bed(Widget(out firstSlot_), Label(out firstName_)),
                            Row(Sign("plus"), Bed(Widget(out secondSlot_), Label(out secondName_))).Flush().Hug().As(out composeObj_),
                            Sign("next"),
                            Bed(Widget(out resultSlot_), Label(out resultName_))
                        )
                        .Flush()
                        .Center(),
                    Divider(),
                    Row(Row(Materials(out materials_, MaterialSize)).Width(MaterialsWidth), Label(out hint_).Grow())),
                Row(
                    Button(OnCostumeRewardInfo).WithIcon("search").Neutral(),
                    CostButton(out totalCost_, OnExcute).As(out btnExcute_).Grow()
                )).Width(580),
            Widget(out inventory_).Grow()).Loose().InCompany("hall_laundry", "m_ranger_wood_501"));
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

    /// <summary>Elsewhere a parcel only says whose costume it holds; here its stars decide what goes with it.</summary>
    internal static void ShowStars(uItemCard card, int code)
    {
        card.SetBottomObject(true);
        card.SetStars(CostumeRules.StarsOf(code));
    }

    private static void ShowChosen(uItemCard card, QelText name, int place)
    {
        name.text = place < Chosen.Count ? ItemTable.GetData(Chosen[place].itemIndex).ItemName.zorLevelString() : "";
        card.SceneObject.SetActive(place < Chosen.Count);
        if (place >= Chosen.Count) return;
        var (slot, code) = Chosen[place];
        uItemCardFunc.InitItem(card, code, 0);
        ShowStars(card, code);
        card.onClick_ = () => OnClickMaterialSlot(code, slot);
    }

    /// <summary>What a composition gives stays a surprise.</summary>
    private void ShowResult()
    {
        var (row, count, _) = combineTable_ is null
            ? default
            : ItemHelper.GetRandomBoxItemInfoList(combineTable_.Reward1)?.FirstOrDefault() ?? default;
        resultSlot_.SceneObject.SetActive(row is not null);
        if (row is not null) uItemCardFunc.InitItem(resultSlot_, IsCompose ? MysteryItem : row.Index, IsCompose ? 0 : count);
        resultName_.text = IsCompose || row is null ? "" : row.ItemName.zorLevelString();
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
        totalCost_.Show(ItemCode.Gold, costs.Find(static cost => cost.Code == ItemCode.Gold).Count);
        btnExcute_.Interactable =
            combineTable_ is not null && Chosen.Count >= CostumeRules.ParcelsFor(Craft) && !materials_.IsShort && !totalCost_.IsShort;
    }
}
