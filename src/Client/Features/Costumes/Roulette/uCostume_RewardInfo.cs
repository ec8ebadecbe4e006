/*
 * Shows what the costume wheel can give in two lists side by side, split by stars. Init of the
 * window checks the tables and then has each list fetch, filter and sort the prizes itself. The
 * lists share one base class and differ in a flag. Their cells show one parcel each and open its
 * details on a tap. Two small cells that hold nothing but an item card stand at the end.
 */
using Host;
using Qel.Shared;
using static Kit;

/// <summary>Every costume that the wheel can give.</summary>
[Template("uis/kor/lobby/costume_reward_popup"), Window(eUIType.lobby_Costume_RewardInfo)]
public partial class uCostume_RewardInfo : UIBase, ILook
{
    private const float SeasonWidth = 556;

    [Ui] private uCostume_SeasonList seasonList_;
    [Ui] private uCostume_NormalList normalList_;

    public uCostume_RewardInfo() => layer_ = eUILayer.layer_popup;

    Box ILook.Look() =>
        Popup(
            PopupSize.Full,
            Title("title"),
            OnClose,
            Row(
                    Column(Heading("season"), Widget(out seasonList_).Grow()).Width(SeasonWidth),
                    Column(Heading("normal"), Widget(out normalList_).Grow()).Grow()
                )
                .Loose()
        );

    public override void OnShowUI()
    {
        base.OnShowUI();
        Init();
    }

    public override eUIBackProcess OnProcessBackButton() => CloseOnBack();
    public void OnClose() => UIManager.CloseUI(this);

    public void Init()
    {
        // Missing data is just logged; the lists are set up in either case.
        if (RandomBoxTable.table_.FindData(CostumeWheelRules.Box) is not { } box)
            QelDebug.LogError($"RandomBoxTable is null! [ index : {CostumeWheelRules.Box} ]");
        else if (!CostumeWheelRules.AllPrizes().Any())
            QelDebug.LogError($"RandomBoxGroup is not found! [ group : {box.GroupID} ]");
        seasonList_.Init();
        normalList_.Init();
    }
}

/// <summary>The wheel's parcels of many stars, or the others; the highest tier first.</summary>
public abstract class uCostume_PrizeList(bool isSeason) : Component, ILook
{
    /// <summary>
    /// Parcels with 4 stars or more belong to the season list, those with 3 or fewer to the other.
    /// </summary>
    private const int SeasonStars = 4;

    [Ui] private InfiniteScroll<uCostume_Prize> scroll_;

    private List<ItemTable> rewardList_ = [];

    Box ILook.Look() => ListOf(out scroll_);

    public void Init()
    {
        // The callback reads the field when a cell is filled, so it sees the list assigned below.
        // It does not check the index, which is why the scroll size is set after the list and
        // equals its count.
        scroll_.Setup((index, cell) => cell.Show(rewardList_[index].Index));
        scroll_.CentresLast = isSeason;
        scroll_.Clear();
        // The comparison with isSeason comes last: 4 stars give true, 3 give false, so each
        // costume parcel lands in exactly one of the two lists. The sort is stable and keeps the
        // order of AllPrizes within a tier.
        rewardList_ =
        [
            .. CostumeWheelRules
                .AllPrizes()
                .Select(static entry => ItemTable.GetData(entry.TableIndex))
                .Where(row => row.eSubType == ItemSubType.UseHeroSkin && row.ItemStar >= SeasonStars == isSeason)
                .OrderByDescending(static row => row.ItemTier),
        ];
        scroll_.SetScrollSize(rewardList_.Count, false);
        scroll_.SetScrollPosition(0);
    }
}

public class uCostume_SeasonList() : uCostume_PrizeList(isSeason: true);

public class uCostume_NormalList() : uCostume_PrizeList(isSeason: false);

/// <summary>Whom a costume dresses, from head to foot on the colour of its tier, with its name and whether the player has it. What only
/// this season brings stands in a golden light.</summary>
public class uCostume_Prize : Component, ILook, IFillsLines
{
    private const float High = 190, NameHeight = 40;

    [Ui] private CostumeCard card_;
    [Ui] private QelText name_;
    [Ui] private SceneObject owned_;

    /// <summary>
    /// Kept for OnTap, which opens the details of the parcel last shown.
    /// </summary>
    private int parcel_;

    Box ILook.Look() =>
        Column(
                Layers(Widget(out card_))
                    .Over(CostumeCard.Tick().As(out owned_).Hidden(), Alignment.UpperRight, inset: 6)
                    .Height(High)
                    .Grow(),
                Row(Label(out name_).Sized(Letters.Body).Center().Grow()).Pad(8, 0).Height(NameHeight)
            )
            .Tight()
            .Width(168)
            .Height(High + NameHeight + 6)
            .OnClick(OnTap);

    public void Show(int parcel)
    {
        parcel_ = parcel;
        if (CostumeRules.SkinOf(parcel) is not { } skin) return;
        card_.Show(parcel, skin);
        name_.SetLevelString(skin.Name);
        // Ownership is that of the costume, found by the parcel's TypeValue, not of the parcel. If
        // the player has no such item, the comparison with null is false and the tick is hidden.
        owned_.SetActive(Qel.Logics.Item.instance.GetItem(ItemTable.GetData(parcel).TypeValue)?.Count > 0);
    }

    private void OnTap() => uCostume_DetailPopup.OpenFor(parcel_);
}

/// <summary>A cell of a list that is just an item's card.</summary>
public class CardCell : Component, ILook
{
    [Ui] private uItemCard card_;

    /// <summary>
    /// Read while Look builds the cell, so an override should not depend on anything set later.
    /// </summary>
    protected virtual float Side => 100;

    Box ILook.Look() => Layers(Widget(out card_).Size(Side)).Size(Side);

    /// <summary>
    /// Returns the card so that the caller can adjust it further. The tap is set after InitItem and
    /// so replaces whatever action the card had.
    /// </summary>
    public uItemCard Show(int itemIndex, Action tapped)
    {
        uItemCardFunc.InitItem(card_, itemIndex, 0);
        card_.onClick_ = tapped;
        return card_;
    }
}

/// <summary>
/// Differs in its side alone, which Look uses for both the card and the cell around it.
/// </summary>
public class LargeCardCell : CardCell
{
    public const float Large = 128;

    protected override float Side => Large;
}
