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

    public void SetListByContentAndTime(PvPContentsType content, PvPRewardTimeType period) =>
        listReward = BestFirst(PrizeRules.RowsOf(content).Where(row => row.ePvPRewardTimeType == period));

    protected override void OnEnabled() => Listen<GuildWarRewardTabEvent>(OnPeriodChosen);

    protected override void OnDisabled() => ListenNoMore();

    protected override void OnMakeSlotComplete() => ShowRows();

    protected override void OnCallback_ScrollItemSetup(int index, uPVPReward_Slot item)
    {
        if (index < listReward.Count) item.Init(listReward[index]);
    }

    private static List<PvPPrizeTable> BestFirst(IEnumerable<PvPPrizeTable> rows) => [.. rows.OrderByDescending(static row => row.Index)];

    private void SetListData()
    {
        var content = ContentHelper.GetPvpType(dungeonType);
        if (content == PvPContentsType.GuildWar)
            SetListByContentAndTime(content, type);
        else
            listReward =
                content == PvPContentsType.WorldRaid ? ContentHelper.GetPvpPrizeTablesOfWorldRaid() : BestFirst(PrizeRules.RowsOf(content));
    }

    private void OnPeriodChosen(GuildWarRewardTabEvent tab)
    {
        SetListByContentAndTime(tab.contentType, type = tab.rewardType);
        ShowRows();
    }

    private void ShowRows()
    {
        if (!scroll_.IsReady) return;
        scroll_.Clear();
        scroll_.SetScrollSize(listReward.Count, false);
        scroll_.SetScrollPosition(0);
    }
}

[Template("uis/kor/lobby/pvpreward_slot")]
public class uPVPReward_Slot : QelUIScenelet, ILook
{
    [Ui] private uPVPReward_Slot_Grade panelGrade;
    [Ui] private uPVPReward_Slot_Rank panelRank;
    [Ui] private uPVPReward_Slot_Ratio panelRatio;
    [Ui] private uPVPReward_Slot_SimpleText simpleText;
    [Ui] private ItemRow iconRewards;
    [Ui] private Image? shine_;

    Box ILook.Look() =>
        RewardRow(Row(Widget(out panelGrade), Widget(out panelRank), Widget(out panelRatio), Widget(out simpleText)), out iconRewards)
            .Gilded(out shine_);

    public virtual void Init(PvPPrizeTable? row)
    {
        if (row is null) return;
        var mode = row.ePvPContentsType;
        var war = mode == PvPContentsType.GuildWar ? row.ePvPRewardTimeType : PvPRewardTimeType.None;
        bool byGrade = mode is PvPContentsType.CompetitionPVP or PvPContentsType.DeathMatch or PvPContentsType.GrandArena;
        if (panelGrade.ShowIf(byGrade || war == PvPRewardTimeType.Season)) panelGrade.Init(row);
        bool byRank = mode == PvPContentsType.OccupyPVP || war == PvPRewardTimeType.Weekly;
        if (panelRank.ShowIf(byRank)) panelRank.Init(row);
        shine_!.ShineFor(byRank || war == PvPRewardTimeType.Season ? row.PvPRankRewardMin : 0);
        if (panelRatio.ShowIf(mode == PvPContentsType.WorldRaid)) panelRatio.Init(row);
        if (simpleText.ShowIf(war == PvPRewardTimeType.Daily)) simpleText.Init(row);
        iconRewards.SetRewardIcons(row);
    }
}
