using Host;
using Qel.Logics;
using Qel.Shared;
using static Kit;

/// <summary>What each rank brings at the end of a season, below what the player's would.</summary>
[Template("uis/kor/lobby/pvp_rewardinfo_popup")]
public class uPVPReward : UIBase, ILook, ISample
{
    private const int TitleText = 1300121, OccupationText = 1090014;

    [Ui] private uPVPReward_Slot panelUserRank;
    [Ui] private InfiniteScroll<uPVPReward_Slot> listReward;
    [Ui] private QelText textInformReward;

    private List<PvPPrizeTable> rows = [];

    public uPVPReward() => layer_ = eUILayer.layer_popup;

    Box ILook.Look() => Popup(PopupSize.Medium, Title(TitleText), OnClose,
        Note("own"), Widget(out panelUserRank), Note("all"), ListOf(out listReward), Note(out textInformReward).Center());

    object? ISample.Parameter() => SampleDuels.Enter();

    void ISample.Fill() => Init();

    public void Init() => Init(Dungeon.instance.BattleDungeonType);

    public void Init(DungeonType dungeonType)
    {
        if (dungeonType != DungeonType.PVP)
        {
            ShowOtherMode();
            return;
        }
        rows = [.. DuelRules.Prizes];
        if (!listReward.IsReady) listReward.Setup((index, slot) => slot.Init(rows[index]));
        listReward.SetScrollSize(rows.Count, false);
        panelUserRank.InitUsers(OccupyPvP.instance.PvPRank);
        textInformReward.SetSystemString(OccupationText);
    }

    public override eUIBackProcess OnProcessBackButton()
    {
        OnClose();
        return eUIBackProcess.done;
    }

    public void OnClose() => UIManager.CloseUI(this);

    [Pending("the prizes by grade and by ratio: competition, death match, grand arena, world raid and guild war")]
    private static void ShowOtherMode() => Pending.Note();
}

[Template("uis/kor/lobby/pvpreward_slot")]
public class uPVPReward_Slot : QelUIScenelet, ILook
{
    private const int RankText = 5125, NoRankText = 4742;

    [Ui] private Image imgGradeIcon;
    [Ui] private QelText textRankTitle, textGradeName;
    [Ui] private ItemRow iconRewards;

    Box ILook.Look() => RewardRow(Row(Picture(out imgGradeIcon, "cup", 64), Column(Value(out textRankTitle), Note(out textGradeName)).Tight().Left()), out iconRewards);

    public void Init(PvPPrizeTable row)
    {
        string from = Utill.GetNumericString(row.PvPRankRewardMin);
        string range = row.PvPRankRewardMin == row.PvPRankRewardMax ? from
            : row == OccupyPvP.GetLastPvpPrizeTable() ? $"{from} ~ "
            : $"{from} ~ {Utill.GetNumericString(row.PvPRankRewardMax)}";
        Show(row, ResultTexts.Format(RankText, range));
    }

    public void InitUsers(int rank) =>
        Show(OccupyPvP.GetPvpPrizeTable(rank), rank < 1 ? NoRankText.zorSystemString() : ResultTexts.Format(RankText, Utill.GetNumericString(rank)));

    private void Show(PvPPrizeTable row, string title)
    {
        DuelCards.ShowEmblem(this, imgGradeIcon, row.PvPRankRewardMin);
        (textRankTitle.text, textGradeName.text) = (title, row.GradeName.zorLevelString());
        iconRewards.ShowRewards(DuelRules.RewardsOf(row));
    }
}
