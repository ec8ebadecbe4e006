/*
 * Shows the prizes of a mode as scrolling rows. Init and Refresh pick the rows for the dungeon
 * type and draw them; a GuildWarRewardTabEvent, heard while the list is enabled, does so for
 * another period of the guild war. Both ways fill listReward, which the scroll view reads row by
 * row through OnCallback_ScrollItemSetup, so it has to be set before ShowRows. Each slot then
 * decides from its row's mode and period which panels to show.
 */
using Host;
using Qel.Helpers;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;

/// <summary>The prizes of a ranked mode, the best first; of the guild war, those of one period.</summary>
public class uPVPReward_List : uFrameListBase<uPVPReward_Slot>, ILook
{
    private List<PvPPrizeTable> listReward = [];
    private PvPRewardTimeType type;
    private DungeonType dungeonType = DungeonType.None;

    public uPVPReward_List() => scroll_.FirstIsHigher = uPVPReward_Slot.FirstIsHigher;

    Box ILook.Look() => ListOf<uPVPReward_Slot>(out scrollRectEx_, out grid_);

    public void Init(DungeonType dungeonType)
    {
        this.dungeonType = dungeonType;
        Refresh();
    }

    public override void Refresh()
    {
        SetListData();
        ShowRows();
    }

    /// <summary>
    /// Fills listReward only; the rows on the screen change with the next ShowRows.
    /// </summary>
    public void SetListByContentAndTime(PvPContentsType content, PvPRewardTimeType period) =>
        listReward = BestFirst(PrizeRules.RowsOf(content).Where(row => row.ePvPRewardTimeType == period));

    protected override void OnEnabled() => Listen<GuildWarRewardTabEvent>(OnPeriodChosen);

    protected override void OnDisabled() => ListenNoMore();

    protected override void OnMakeSlotComplete() => ShowRows();

    protected override void OnCallback_ScrollItemSetup(int index, uPVPReward_Slot item)
    {
        // The index counts from 0 and the place from 1, so index 0 gets the look of the best
        // prize. An index past the end leaves the slot as it is.
        if (index < listReward.Count) item.Init(listReward[index], place: index + 1);
    }

    /// <summary>
    /// A higher Index counts as the better prize: rows 3, 7 and 5 come out as 7, 5, 3.
    /// </summary>
    private static List<PvPPrizeTable> BestFirst(IEnumerable<PvPPrizeTable> rows) => [.. rows.OrderByDescending(static row => row.Index)];

    private void SetListData()
    {
        var content = ContentHelper.GetPvpType(dungeonType);
        // The guild war is filtered by period too; the world raid keeps the order its helper
        // gives, and other modes go through BestFirst.
        if (content == PvPContentsType.GuildWar)
            SetListByContentAndTime(content, type);
        else
            listReward =
                content == PvPContentsType.WorldRaid ? ContentHelper.GetPvpPrizeTablesOfWorldRaid() : BestFirst(PrizeRules.RowsOf(content));
    }

    private void OnPeriodChosen(GuildWarRewardTabEvent tab)
    {
        // The period is kept in type, so that a later Refresh shows the chosen one again.
        SetListByContentAndTime(tab.contentType, type = tab.rewardType);
        ShowRows();
    }

    private void ShowRows()
    {
        // Until the scroll view is ready nothing is drawn; listReward keeps the rows, and
        // OnMakeSlotComplete comes here again.
        if (!scroll_.IsReady) return;
        scroll_.Clear();
        scroll_.SetScrollSize(listReward.Count, false);
        scroll_.SetScrollPosition(0);
    }
}

[Template("uis/kor/lobby/pvpreward_slot")]
public class uPVPReward_Slot : QelUIScenelet, ILook
{
    /// <summary>The best prize: how much higher its line is, and how much larger its emblem and its cards.</summary>
    public const float FirstIsHigher = 42, FirstEmblem = 1.55f, FirstMedal = 2.6f, OtherMedal = 1.75f, FirstCards = 1.32f;

    [Ui] private uPVPReward_Slot_Grade panelGrade;
    [Ui] private uPVPReward_Slot_Rank panelRank;
    [Ui] private uPVPReward_Slot_Ratio panelRatio;
    [Ui] private uPVPReward_Slot_SimpleText simpleText;
    [Ui] private ItemRow iconRewards;
    [Ui] private Image? shine_;

    Box ILook.Look() =>
        Parchment.Line(
                Row(Widget(out panelGrade), Widget(out panelRank), Widget(out panelRatio), Widget(out simpleText)).Left().Grow(),
                Rewards(out iconRewards).Right().Hug()
            )
            .Height(90)
            .Gilded(out shine_);

    /// <param name="place">In the list, counted from 1; the first three stand out.</param>
    public virtual void Init(PvPPrizeTable? row, int place = 0)
    {
        if (row is null) return;
        bool isFirst = place == 1;
        // Both cases set a size, because a slot that held the best prize may be filled again with
        // a lower one.
        iconRewards.Scale = isFirst ? FirstCards : 1;
        var mode = row.ePvPContentsType;
        var war = mode == PvPContentsType.GuildWar ? row.ePvPRewardTimeType : PvPRewardTimeType.None;
        bool byGrade = mode is PvPContentsType.CompetitionPVP or PvPContentsType.DeathMatch or PvPContentsType.GrandArena;
        if (panelGrade.ShowIf(byGrade || war == PvPRewardTimeType.Season)) panelGrade.Init(row);
        panelGrade.SizeEmblem(isFirst ? FirstEmblem : 1);
        bool byRank = mode == PvPContentsType.OccupyPVP || war == PvPRewardTimeType.Weekly;
        if (panelRank.ShowIf(byRank)) panelRank.Init(row, isFirst ? FirstMedal : OtherMedal);
        // Among the guild war's daily prizes only the first shines: place 2 passes 0 there, but 2
        // in the weekly ones.
        shine_!.ShineFor(war == PvPRewardTimeType.Daily && !isFirst ? 0 : place);
        if (panelRatio.ShowIf(mode == PvPContentsType.WorldRaid)) panelRatio.Init(row);
        if (simpleText.ShowIf(war == PvPRewardTimeType.Daily)) simpleText.Init(row);
        iconRewards.SetRewardIcons(row);
    }
}
