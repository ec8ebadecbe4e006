using Host;
using Qel.Logics;
using Qel.Shared;
using static Kit;
using static uContinuousBattleInfo;
using User = Qel.Logics.User;

/// <summary>The contents of the popup that says what a run of duels has brought so far.</summary>
[Template("uis/kor/battle/continuouspvpbattleinfopopup")]
public partial class uPvPContinuousBattleInfo : QelScenelet, ILook
{
    [Ui] private QelText battleCount_, ticket_, record_, gainScore_, currentScore_, currentRank_;
    [Ui] private Image ticketIcon_, leader_, home_, wins_;
    [Ui] private SceneObject rewards_;
    [Ui] private InfiniteScroll<uBattleResult_RewardSlot> rewardScroll_;

    private List<ContinuousRewardInfo> rewardIndices_ = [];

    public void Init()
    {
        SetInfo();
        rewardIndices_ = ContinuousRewardInfo.OfRun();
        ShowRewards(rewards_, rewardScroll_, rewardIndices_.Count, OnCallback_ScrollItemSetup);
    }

    public void SetRank(int rank) => currentRank_.text = rank < 0 ? "-" : DuelTexts.Ordinal(rank);

    public void OnCallback_ScrollItemSetup(int index, uBattleResult_RewardSlot slot)
    {
        if (index < rewardIndices_.Count) rewardIndices_[index].Fill(slot);
    }

    Box ILook.Look() =>
        Row(
                Layers(Place(Picture(out leader_).At(Alignment.LowerCenter, 0, 0, 320, 465)).Clipped())
                    .On("well")
                    .Before(out home_)
                    .Width(256)
                    .Height(398),
                Column(
                        Panel(
                                Row(Picture("cup", 40), Title(out record_).Hug()).Center(),
                                Filling(out wins_, Theme.Gold).Height(18)
                            )
                            .Gap(8),
                        Row(
                            Panel(
                                    Fact("battleCount_", out battleCount_),
                                    Row(
                                        Label("ticket_").Tint(Theme.Muted).Grow(),
                                        Picture(out ticketIcon_, "ticket", 24),
                                        Value(out ticket_)
                                    )
                                )
                                .Tight(),
                            Panel(Fact("currentScore_", out currentScore_), Fact("currentRank_", out currentRank_)).Tight()
                        ),
                        Row(Label("gainScore_").Tint(Theme.Muted), Value(out gainScore_).Tint(Theme.Gold).Hug()).Center(),
                        RewardStrip(out rewards_, out rewardScroll_)
                    )
                    .Grow()
            )
            .Gap(16)
            .Width(820);

    private void SetInfo()
    {
        var (run, user) = (ContinuousBattle.instance, User.instance);
        var (ticket, tickets, score, rank, gained) = BattleContents.Current switch
        {
            DungeonType.GrandArena => (
                eResrouceType.GrandArenaTicket,
                user.GrandArenaTicket,
                (long)Arena.instance.Score,
                Arena.instance.Ranking,
                run.GainScore
            ),
            DungeonType.Competition => (eResrouceType.CompetitionTicket, user.CompetitionTicket,
                CompetitionPvP.instance.CompetitionScore, CompetitionPvP.instance.CompetitionRank, run.GainScore),
            _ => (eResrouceType.OccupyPvPTicket, user.OccupyTicket, OccupyPvP.instance.PvPScore, OccupyPvP.instance.PvPRank, 0),
        };
        Looks.Show(leader_, PictureKinds.Standing.Of(user.Profile.Image));
        home_.ShowHome(UnitSkinTable.GetData(user.Profile.Image).Unit, PictureKinds.TallLandmark);
        battleCount_.text = $"{run.Win + run.Lose}";
        wins_.Fill = (float)run.Win / Math.Max(run.Win + run.Lose, 1);
        record_.SetSystemString(Texts.WonAndLost, run.Win, run.Lose);
        currentScore_.text = ResultTexts.Points(score);
        ticketIcon_.Sprite = CommonSprites.GetResrouceType(ticket);
        ticket_.text = Utill.GetNumericString(tickets);
        gainScore_.text = gained < 1 ? $"{gained}" : $"+{gained}";
        SetRank(rank);
    }
}
