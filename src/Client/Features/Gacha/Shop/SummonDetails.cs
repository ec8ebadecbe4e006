/*
 * Shows one chosen kind of summon: its banners, the prizes, a panel with up to two offers, and the
 * gauges. The kind itself is not passed to the banners and offers but read from DrawingManager's
 * current selection, so select it before calling ShowBanners or ShowOffers. Groups gives the list
 * for ShowBanners, and one group of it goes to ShowOffers. ShowShopInspect swaps all of this for a
 * notice.
 */
using Host;
using Qel.Shared;
using static Kit;

/// <summary>What both shops of summons show of the chosen kind: banners, whom or what it may bring, two offers and the gauges.</summary>
public class SummonDetails : QelUIScenelet, ILook
{
    [Ui] private uGachaShopMileage mileage_;
    [Ui] private uGachaShop_Achivement achivement_;
    [Ui] private List<uGachaPonSlot> gachaButtonSlots_;
    [Ui] private SceneObject gachaButton_;
    [Ui] private Transform bannerGrid_, shopInspect_;
    [Ui] private ToggleGroup bannerToggleGroup_;
    [Ui] private SummonPrizeRow prizes_;
    [Ui] private QelText about_;

    /// <summary>The width of the gauges; on a wide screen they would be long and empty.</summary>
    private const float LeastWidth = 700, MostWidth = 1060;

    private const float AboutSize = 18;

    /// <summary>
    /// Created at the first inspection and kept while hidden, until DropNotice destroys it.
    /// </summary>
    private SceneObject? notice;

    /// <summary>
    /// The list is both the pool and the display order; ShowBanners refills this same instance, so
    /// references to it stay valid.
    /// </summary>
    public List<uGachaShop_Banner> Banners { get; } = [];

    private static DrawingManager Summons => DrawingManager.instance!;

    /// <summary>The banners of the chosen kind; none where it has none, which is an error.</summary>
    public static List<int>? Groups
    {
        get
        {
            // Null is logged but still returned, so callers must check before they pass it to
            // ShowBanners.
            var groups = Summons.GetTreasureGroups(Summons.SelectedTreasureKey);
            if (groups is null) QelDebug.LogError("not found TreasureType : " + Summons.SelectedTreasureKey);
            return groups;
        }
    }

    Box ILook.Look() => Layers(
        Column(
                Row(
                    Row().As(out bannerToggleGroup_).As(out bannerGrid_),
                    Button(OnPercentRate).WithIcon("search").Neutral().Width(150)
                ),
                Widget(out prizes_).Grow(),
                Row(Row(
                        Column(
                                Space(),
                                Paragraph(out about_).Sized(AboutSize),
                                Row(Widget(out achivement_), Widget(out mileage_)),
                                Space()
                            )
                            .Tight()
                            .Grow(),
                        Row(Several(out gachaButtonSlots_, 2)).Hug()
                    )
                    .On("tooltip")
                    .Pad(18, 14)
                    .Height(174)
                    .Width(LeastWidth, MostWidth)).Center()
            )
            .Tight()
            .As(out gachaButton_),
        Place(out shopInspect_).Hidden());

    public void OnPercentRate() => UIManager.OpenUI(eUIType.lobby_SummonPercent_Popup);

    public void ShowShopInspect(bool isShow)
    {
        // Content and notice exclude each other: exactly one of the two is active after this call.
        gachaButton_.SetActive(!isShow);
        shopInspect_.SceneObject.SetActive(isShow);
        if (isShow && notice == null) notice = UIManager.CreateUIObject(GlobalVariable.SHOP_INSPECT_PATH, shopInspect_);
    }

    public void DropNotice()
    {
        if (notice != null) Destroy(notice);
        // Forgetting the reference lets the next ShowShopInspect(true) create a new notice.
        notice = null;
    }

    /// <summary>One banner for each group, in the order of their rows' keys.</summary>
    public void ShowBanners(List<int> groups, Action<int, int>? chosen)
    {
        // Banners are reused, so hide them all and reset their keys first; otherwise those left
        // from a longer list would stay visible and sort by old keys.
        Banners.HideAll();
        Banners.ForEach(static banner => banner.ResetSortKey());
        for (int group = 0; group < groups.Count; group++)
        {
            var banner = Banners.Pooled(group, bannerGrid_);
            banner.Toggle.Group = bannerToggleGroup_;
            // The first row stands for its group, so each group needs at least one row of the
            // selected type.
            banner.Init(group, RowsOf(groups[group])[0].Index, chosen);
        }
        // ToList must run before Clear: OrderBy is lazy and would otherwise read the emptied list.
        var sorted = Banners.OrderBy(static banner => banner.SortKey).ToList();
        Banners.Clear();
        Banners.AddRange(sorted);
        // Moving each to the end in turn makes the order on screen match the list: keys 30, 10, 20
        // end up as 10, 20, 30.
        Banners.ForEach(static banner => banner.Transform.SetAsLastSibling());
    }

    public void ShowOffers(int group)
    {
        var rows = RowsOf(group);
        prizes_.Show(rows[0].eTreasureType);
        // Variants share the text of their base kind; a base kind numbered 3 would use 50019103.
        about_.SetSystemString(FirstAboutText + (int)rows[0].eTreasureType.BaseKind());
        ShowSaving(rows);
        gachaButtonSlots_.ShowCount(rows.Count);
        int most = rows.Max(static row => row.Cards());
        // Zip stops at the shorter side, so rows beyond the two slots are not shown. Rows that tie
        // for the most cards are both main.
        foreach (var (slot, row) in gachaButtonSlots_.Zip(rows)) slot.Init(row, isMain: row.Cards() == most);
    }

    public void ShowGauges(TreasureType kind, bool mileage, bool goal)
    {
        mileage_.SceneObject.SetActive(mileage);
        // A gauge is filled only when shown; a hidden one keeps its old contents.
        if (mileage) mileage_.Init();
        achivement_.SceneObject.SetActive(goal);
        if (goal) achivement_.Init(kind);
    }

    /// <summary>What several at once cost less than one by one.</summary>
    private void ShowSaving(List<TreasureTable> rows)
    {
        // Needs exactly two rows, the single one first, in one currency. 300 for one and 2700 for
        // ten gives 100 - 270000 / 3000 = 10. Integer division drops the fraction of the quotient,
        // so the saving rounds up. The check for a positive cost prevents division by zero, and a
        // dearer bundle gives zero or less, which hides the tag.
        int saved = rows is [var one, var many] && one.CostType == many.CostType && one.NeedCost > 0
            ? 100 - 100 * many.NeedCost / (one.NeedCost * many.Cards())
            : 0;
        // Both tags are set each time, because the slots are reused and their Init leaves the tag
        // alone.
        gachaButtonSlots_[0].ShowSaving(0);
        gachaButtonSlots_[1].ShowSaving(saved);
    }

    /// <summary>The text of what a summon gives is this plus the number of its kind.</summary>
    private const int FirstAboutText = 50019100;

    /// <summary>
    /// A group may hold rows of other kinds, so they are filtered by the current selection. The
    /// group must be known to DrawingManager.
    /// </summary>
    private static List<TreasureTable> RowsOf(int group) =>
        Summons.GetTreasureTables(group)!.FindAll(static row => row.eTreasureType == Summons.SelectedTreasureType);
}
