/*
 * Lets the player choose costume parcels, see what they cost and yield, and send the craft
 * request. The choice lives in Item.instance, not in the window. A tap on an inventory cell or on
 * a stand goes through OnClickMaterialSlot, which broadcasts a message; OnSelect changes the list,
 * and RefreshUI redraws the window from it. RefreshUI looks up recipe and price first, because
 * ShowResult and CheckValid read them from fields. The messages are heard from OnShowUI until
 * OnHideUI, which also empties the choice.
 */
using Host;
using Qel.Events.Item;
using Qel.Helpers;
using Qel.Shared;
using QelNotify;
using QelNotify.Lobby;
using static Kit;
using Item = Qel.Logics.Item;

/// <summary>Makes one costume parcel of two with the same stars, or takes one apart.</summary>
[Template("uis/kor/lobby/costume_combine"), Window(eUIType.lobby_Costume_Craft, UILoadInfo.ParamFlag.main)]
public partial class uCostume_Craft : UIBase, ILook
{
    /// <summary>
    /// The values double as indices into toggleList_, so their order must match the pills built in
    /// Look. Max means that no mode is set yet.
    /// </summary>
    public enum WorkType { Compose, DeCompose, Max }

    /// <summary>
    /// The number of slips for materials other than gold; CheckValid shows and tests that many
    /// entries of a price.
    /// </summary>
    private const int BASIC_MATERIAL_COUNT = 2;
    private const float ListWidth = 384, BoardHeight = 168, DeedWidth = 300, GoHeight = 56;

    /// <summary>What is free at the left of the table for who works there, where she stands, how large she is and how far her head is
    /// from the upper edge.</summary>
    private const float BesideSeamstress = 246, SeamstressAt = -44, SeamstressSize = 452, SeamstressHead = 44;

    /// <summary>How far from the upper edge of a usual screen the parcels stand, and how large the work is designed.</summary>
    private const float ParcelsAt = 430, WorkWidth = 660, WorkHeight = 330, PlaceWidth = 186, LonePlaceWidth = 320;

    /// <summary>How far the sign on a parcel is above the middle of all that belongs to it.</summary>
    private const float SignHeight = 26;

    [Ui] private List<Toggle> toggleList_;
    [Ui] private Button btnExcute_;
    [Ui] private PriceTag totalCost_;
    [Ui] private uCostume_Craft_Inventory inventory_;
    [Ui] private ItemOnStand firstSlot_, secondSlot_;
    /// <summary>
    /// The layout of the same element as firstSlot_, kept so that RefreshUI can change its width.
    /// </summary>
    [Ui] private LayoutElement firstPlace_;
    [Ui] private CraftResult resultSlot_;
    [Ui] private SceneObject composeObj_, surprise_;
    [Ui] private QelText hint_;
    [Ui] private MaterialSlip[] materials_;

    private WorkType eWorkType_ = WorkType.Max;
    /// <summary>
    /// Recipe and price for the current choice; both are null while nothing is chosen, and a null
    /// recipe keeps the button off.
    /// </summary>
    private CombineTable? combineTable_;
    private UnitGrowthTable? unitGrowthTable_;

    private static List<Qel.Objects.Item.CostumeSelectItem> Chosen => Item.instance.CostumeMaterialList;
    /// <summary>
    /// False for Max as well, so an unset mode counts as taking apart.
    /// </summary>
    private bool IsCompose => eWorkType_ == WorkType.Compose;
    private CombineType Craft => IsCompose ? CombineType.CostumeCompose : CombineType.CostumeRecharge;
    private string ModeName => (IsCompose ? Texts.Compose : Texts.TakeApart).zorSystemString();

    Box ILook.Look()
    {
        WorkScene.Around(
            WorkScene.Trade.Seamstress,
            PageEdge,
            BesideSheet(ListWidth),
            ParcelsAt,
            personFrom: 1,
            SeamstressAt,
            SeamstressSize,
            head: SeamstressHead
        );
        var work = Place(Work().At(Alignment.LowerCenter, 0, 0, WorkWidth, WorkHeight)).Inside(BesideSeamstress, 4, 0, 4);
        work.As(out FitsInside fit);
        fit.HoldStanding(work.Element.Transform.GetChild(0).SceneObject);
        var choice = Column(
            Pills(out toggleList_, OnChangeTab, [Texts.Compose, Texts.TakeApart]),
            Row(Several(out materials_, BASIC_MATERIAL_COUNT)).Height(GoHeight)
        );
        var deed = Column(
            Label(out hint_).Center().Grow(),
            CostButton(out totalCost_, OnExcute).As(out btnExcute_).Height(GoHeight)
        );
        return SheetPage(
            ListWidth,
            Column(Layers(Place(work)).Grow(), Board(choice.Grow(), deed.Tight().Width(DeedWidth)).Height(BoardHeight)),
            Row(
                Heading("CraftInventory.title").Sized(Letters.Large).Grow(),
                Button(OnCostumeRewardInfo).WithIcon("search").Neutral()
            ),
            Widget(out inventory_).Grow()
        );
    }

    /// <summary>The parcels on the table, and what comes of them.</summary>
    private Box Work()
    {
        var surprise = Place(Title("?").Sized(58f).Edged().At(Alignment.MiddleCenter, 0, SignHeight, 60, 80)).As(out surprise_).Hidden();
        return Row(
                Widget(out firstSlot_).Width(PlaceWidth).As(out firstPlace_),
                Row(CraftScreen.Between("plus", 40), Widget(out secondSlot_).Width(PlaceWidth))
                    .Tight()
                    .Aligned(Alignment.LowerCenter)
                    .Hug()
                    .As(out composeObj_),
                CraftScreen.Between("next", 48),
                Widget(out resultSlot_).Over(surprise)
            )
            .Tight()
            .Aligned(Alignment.LowerCenter);
    }

    public void Init(WorkType work)
    {
        // Going back to Max makes OnChangeTab do its work even if this mode was already shown. The
        // toggle must be on before the call, since OnChangeTab ignores one that is off. Should
        // switching it on already lead to OnChangeTab, the explicit call finds the mode set and
        // returns.
        eWorkType_ = WorkType.Max;
        toggleList_[(int)work].IsOn = true;
        OnChangeTab((int)work);
    }

    public override void OnShowUI()
    {
        // News about the player or his items can change only what he can afford, so CheckValid is
        // enough; a choice or a refresh message redraws everything.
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
        // The list outlives the window, so without this the next opening would begin with the old
        // parcels.
        Item.instance.ClearCostumeMaterialList();
        base.OnHideUI();
    }

    public override void SetBaseUI() => uContentTopFrame.SetContent(ModeName, SortingOrder, OnClose, 0);
    public override eUIBackProcess OnProcessBackButton() => CloseOnBack();
    public void OnClose() => UIManager.CloseUI(this);
    public void OnCostumeRewardInfo() => UIManager.OpenUI(eUIType.lobby_Costume_RewardInfo);

    public void OnChangeTab(int index)
    {
        // Dropping a repeated call for the current mode matters, because going on would throw away
        // the chosen parcels.
        if (!toggleList_[index].IsOn || (WorkType)index == eWorkType_) return;
        // The mode comes first, since SetBaseUI takes the heading from it. The choice is emptied
        // before the redraw because the two modes have different rules for it.
        eWorkType_ = (WorkType)index;
        SetBaseUI();
        Item.instance.ClearCostumeMaterialList();
        RefreshUI();
    }

    /// <summary>
    /// Static, so that a cell needs no reference to the window. slotIndex is the parcel's position
    /// in the inventory list, not a place on the table; it tells two parcels of the same item
    /// apart. The message is one shared instance, so both fields are set before the broadcast, and
    /// a listener should copy them instead of keeping the message.
    /// </summary>
    public static void OnClickMaterialSlot(int itemIndex, int slotIndex)
    {
        (Select_CostumeCraftSlot.TempInstance.itemIndex, Select_CostumeCraftSlot.TempInstance.slotIndex) = (itemIndex, slotIndex);
        Select_CostumeCraftSlot.TempInstance.BroadCast();
    }

    public void OnExcute()
    {
        // Relies on the state that CheckValid last gave the price tag.
        if (totalCost_.IsShort) Dialog.Note(Texts.NoGold);
        else Item.instance.RequestCostumeCombine((short)Craft);
    }

    /// <summary>
    /// Decides what a tap means. With one parcel of 3 stars chosen for composing, a second of 3
    /// stars joins it, one of 2 stars changes nothing, and the first one tapped again is taken off.
    /// An empty list accepts any stars, as TrueForAll is true for it.
    /// </summary>
    private void OnSelect(Select_CostumeCraftSlot message)
    {
        var (slot, code, items) = (message.slotIndex, message.itemIndex, Item.instance);
        // Asked before the limit, so that a parcel can still be put back when all places are
        // taken.
        if (items.IsExistCostumeMaterialList(slot, code)) items.RemoveCostumeMaterialList(slot, code);
        else if (IsCompose && Chosen.Count >= CostumeRules.ParcelsFor(Craft)) Dialog.Note(Texts.PlacesTaken);
        else if (!IsCompose || Chosen.TrueForAll(other => CostumeRules.StarsOf(other.itemIndex) == CostumeRules.StarsOf(code)))
        {
            // Taking apart works on a single parcel, so a new one replaces the old instead of
            // being refused.
            if (!IsCompose) items.ClearCostumeMaterialList();
            items.AddCostumeMaterialList(slot, code);
        }
        RefreshUI();
    }

    private void RefreshUI()
    {
        // The first parcel speaks for all, since OnSelect admits only equal stars when composing.
        // 0 stands for an empty choice and leaves both tables null.
        int stars = Chosen.Count > 0 ? CostumeRules.StarsOf(Chosen[0].itemIndex) : 0;
        (combineTable_, unitGrowthTable_) = stars > 0 ? (CostumeRules.Recipe(Craft, stars), CostumeRules.Price(Craft, stars)) : default;
        btnExcute_.GetComponentInChildren<Text>()!.Caption = ((Words)(IsCompose ? Texts.Compose : Texts.TakeApart)).Key();
        hint_.Caption = $"{nameof(uCostume_Craft)}.{(IsCompose ? "composeHint" : "decomposeHint")}";
        composeObj_.SetActive(IsCompose);
        // Taking apart shows one stand with the longer item name, so its place grows from 186 to
        // 320.
        firstPlace_.MinWidth = firstPlace_.PreferredWidth = IsCompose ? PlaceWidth : LonePlaceWidth;
        ShowChosen(firstSlot_, 0);
        ShowChosen(secondSlot_, 1);
        ShowResult();
        inventory_.Init(Craft, stars);
        // Comes after the lookup above, whose price and recipe it reads.
        CheckValid();
    }

    /// <summary>Who wears what is in the parcel stands there; a tap puts it back.</summary>
    private void ShowChosen(ItemOnStand stand, int place)
    {
        // With one parcel chosen, place 0 shows it and place 1 is emptied.
        if (place >= Chosen.Count || CostumeRules.SkinOf(Chosen[place].itemIndex) is not { } skin)
        {
            stand.ShowFigure(null);
            return;
        }
        var (slot, code) = Chosen[place];
        // Between two there is no room for longer names.
        string name = (IsCompose ? skin.Name : ItemTable.GetData(code).ItemName).zorLevelString();
        var kind = CommonSprites.GetCardBattleType(UnitTable.GetData(skin.Unit).eBattleType);
        // The tap sends the very code and slot that were chosen, so OnSelect finds the pair in the
        // list and removes it.
        stand.ShowFigure(
            PictureKinds.Costume.Of(skin.Index),
            name,
            CostumeRules.StarsOf(code),
            () => OnClickMaterialSlot(code, slot),
            kind
        );
    }

    /// <summary>What a composition gives stays a surprise.</summary>
    private void ShowResult()
    {
        // Takes the first entry of the reward box. Without a recipe, or when the box yields
        // nothing, row is null and the result stays empty.
        var (row, count, _) = combineTable_ is null
            ? default
            : ItemHelper.GetRandomBoxItemInfoList(combineTable_.Reward1)?.FirstOrDefault() ?? default;
        bool isSurprise = IsCompose && row is not null;
        surprise_.SetActive(isSurprise);
        // For a composition just the stars of that first entry are given away, under a gift and
        // the question mark; taking apart shows the item itself and its count.
        if (row is null) resultSlot_.ShowFigure(null);
        else if (isSurprise) resultSlot_.ShowFigure(Theme.Icon("gift"), starCount: CostumeRules.StarsOf(row.Index));
        else resultSlot_.Show(row, Utill.GetNumericString(count));
    }

    /// <summary>
    /// Shows the costs and decides whether the button can be pressed: there must be a recipe,
    /// enough parcels for the craft, and no shortage of gold or materials.
    /// </summary>
    private void CheckValid()
    {
        var costs = unitGrowthTable_ is null ? [] : Costs.Of(unitGrowthTable_);
        // Nothing of the kind is taken for some works, and none is known before a parcel is chosen.
        var materials = costs.FindAll(static cost => cost.Code != ItemCode.Gold);
        // The slips and the price tag must be shown before IsShort is read, or it would tell of
        // the previous costs. Slips beyond the end of the list receive the default.
        foreach (var (place, slip) in materials_.Index()) slip.Show(materials.ElementAtOrDefault(place));
        totalCost_.Show(ItemCode.Gold, costs.Find(static cost => cost.Code == ItemCode.Gold).Count);
        bool isShort = totalCost_.IsShort || Array.Exists(materials_, static slip => slip.IsShort);
        btnExcute_.Interactable = combineTable_ is not null && Chosen.Count >= CostumeRules.ParcelsFor(Craft) && !isShort;
    }
}
