using Qel.Helpers;
using Qel.Shared;

namespace Qel.Logics;

/// <summary>The competition: two players fight each other at the same time, for a score that lasts a season.</summary>
public partial class CompetitionPvP() : ContestLogic<CompetitionPvP>(PvPContentsType.CompetitionPVP)
{
    /// <summary>An empty one while no host of the logics exists.</summary>
    public Repositories.CompetitionPvP Repository => QelLogic.Repository<Repositories.CompetitionPvP>() ?? (field ??= new());

    public DateTime SeasonStart { get; private set; }
    public DateTime SeasonEnd { get; private set; }
    public DateTime SeasonCalcEnd { get; private set; }

    /// <summary>The medals of the last game, even one of the death match.</summary>
    public int GainKnightMedalCount { get; private set; }

    public long CompetitionScore
    {
        get => Record.Score != 0 ? Record.Score : Record.Score = ContestRules.FirstScore;
        set => Record.Score = value;
    }

    public int CompetitionRank { get => Record.SeasonRank; set => Record.SeasonRank = value; }
    public int Won { get => Record.Wins; set => Record.Wins = value; }
    public int Lost { get => Record.Loses; set => Record.Loses = value; }
    public bool PrevSeasonReward { get => Record.PrevSeasonReward > 0; set => Record.PrevSeasonReward = (sbyte)(value ? 1 : 0); }
    public int PrevSeasonRank => Record.PrevSeasonRank;
    public long PrevSeasonScore => Record.PrevSeasonScore;

    /// <summary>Until the server has told it, the record of somebody who has never fought.</summary>
    private PvPGameUserRecord Record => Repository.CompetitionPvpRecord ??= new();

    private static DateTime Now => TimeHelper.GetUtcNow();

    public override void OnInit()
    {
        ClearLog();
        OnCleanUp();
        LastHeroList = [];
    }

    public override void OnCleanUp() => GainKnightMedalCount = 0;

    /// <param name="callback">Is told whether the competition can be entered.</param>
    public void InitCompetitionPvP(Action<bool>? callback) =>
        ClientCoroutine.Start(task =>
            Multiplay.RequestMultiplayConfig(
                task,
                DungeonType.Competition,
                _ =>
                    ClientCoroutine.Start(season =>
                        ProtocolLobby.RequestCompetitionPvPSeasonReq(season, known => callback?.Invoke(known && CheckPvPSeasonTime()))
                    )
            )
        );

    public void SetSeasonTime(DateTime start, DateTime end)
    {
        QelDebug.Log($"<color=orange>Competition PVP Season Time</color>: {start} ~ {end}");
        (SeasonStart, SeasonEnd) = (start, end);
    }

    public void SetSeasonCalcTime(DateTime start, double seconds)
    {
        SeasonCalcEnd = start.AddSeconds(seconds);
        QelDebug.Log($"<color=orange>Competition PVP Season Calculate Time</color>: {start} ~ {SeasonCalcEnd}");
    }

    public bool CheckPvPSeasonTime() => SeasonStart <= Now && Now <= SeasonEnd;
    public bool IsPvPSeasonCalcTime() => SeasonEnd <= Now && Now <= SeasonCalcEnd;
    public TimeSpan GetRemainSeasonEndTime() => SeasonEnd - Now;

    /// <summary>Only what the player has room for counts.</summary>
    public void SetKnightMedalCount(Rewards? rewards) =>
        GainKnightMedalCount =
            rewards is null ? 0
            : User.instance.CheckResourceMax(eResrouceType.PVPCoin, rewards.KnightMedal)
                ? User.instance.GetResourceMaxValue(eResrouceType.PVPCoin) - User.instance.PvPCoin
            : rewards.KnightMedal;

    public static void RequestPVPSeasonReward(Action<PvPGameSeasonRewardResp>? callback) =>
        ClientCoroutine.Start(ProtocolLobby.RequestPVPSeasonReward, PartyBattleType.CompetitionPVP, callback);

    public static void ReceivePVPSeasonReward(PvPGameSeasonRewardResp? resp)
    {
        if (resp is not { Result: true, Rewards: not null }) return;
        ItemHelper.ProcessRewards(resp.Rewards, true);
        instance.PrevSeasonReward = false;
        Notification.instance.SetFlag(eNotificationType.CompetitionPVP_RankingReward, false);
        Notification.BroadNotificationUpdate(eNotificationType.CompetitionPVP_RankingReward);
    }
}
