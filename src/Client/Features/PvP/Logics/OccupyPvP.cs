using Qel.Helpers;
using Qel.Shared;

namespace Qel.Logics;

/// <summary>Occupation: a ladder on which a win against a stored party takes its owner's place. A season lasts a day.</summary>
public partial class OccupyPvP : BaseLogic<OccupyPvP>
{
    private const int LowestPrize = 41101;

    public DateTime OccupyPvPSeasonStart { get; set; }
    public DateTime OccupyPvPSeasonEnd { get; set; }

    /// <summary>Ranks are final from then on.</summary>
    public DateTime SeasonRankConfirm { get; set; }
    public int PvPScore { get; set; }
    public int PvPRank { get; set; }
    public int Won { get; set; }
    public int Lost { get; set; }
    public int StraightWins { get; set; }
    public bool PrevSeasonReward { get; set; }
    public int PrevSeasonRank { get; set; }

    // Of the last battle.
    public int PrevResultPvpRank { get; set; }
    public int GainKnightMedalCount { get; private set; }
    public Rewards? ResultPvpRewards { get; private set; }

    private static DateTime Now => TimeHelper.GetUtcNow();

    public override void OnInit()
    {
        ResetTime = 0;
        OnCleanUp();
    }

    public override void OnCleanUp()
    {
        (GainKnightMedalCount, IsResetRenewal) = (0, false);
        ClearPVPPlayers();
    }

    public TimeSpan GetRemainSeasonEndTime() => OccupyPvPSeasonEnd - Now;
    public bool CheckOccupyPvPSeasonTime() => OccupyPvPSeasonStart <= Now && Now < OccupyPvPSeasonEnd;
    public bool IsCalculateTime() => OccupyPvPSeasonEnd <= Now && Now <= SeasonRankConfirm;
    public bool IsEndCalculateTime() => Now >= SeasonRankConfirm;
    public bool CheckOccupyPvPEnableRankConfirm() => OccupyPvPSeasonStart <= Now && Now <= SeasonRankConfirm;
    public bool IsPossiblePlay() => CheckOccupyPvPSeasonTime() || (IsCalculateTime() && IsEndCalculateTime());

    /// <summary>When the next season begins, however long ago the one that the server told of was.</summary>
    public DateTime NextSeasonStart =>
        OccupyPvPSeasonStart.AddDays(Math.Max(0, Math.Ceiling((Now - OccupyPvPSeasonStart).TotalDays)));

    public static string GetTextInformSeasonTime() =>
        string.Format(Texts.OpensAgainIn.zorSystemString(), TimeHelper.GetRemainText(instance.NextSeasonStart));

    public static void PopupInformSeasonTime() => Dialog.Note(GetTextInformSeasonTime());

    /// <summary>Leaves the entry if no opponents came because the season is over. Any other cause has been told already.</summary>
    public static void ShowExitPopup()
    {
        if (!instance.IsPossiblePlay()) Dialog.Tell(GetTextInformSeasonTime(), QelNotify.Lobby.BattleEntry.OnBack, title: "");
    }

    public static PvPPrizeTable GetPvpPrizeTable(int rank) => DuelRules.PrizeOf(rank) ?? PvPPrizeTable.GetData(LowestPrize);

    public static PvPPrizeTable? GetLastPvpPrizeTable() => DuelRules.Prizes.LastOrDefault();

    public static void RequestPvPSeason(Action<bool>? callback) => ClientCoroutine.Start(ProtocolLobby.RequestPvPSeason, callback);

    public static void ReceivePvPSeason(PvPSeasonResp resp)
    {
        if (!resp.Result) return;
        var pvp = instance;
        pvp.PvPScore = resp.PvPScore;
        pvp.Won = resp.Won;
        pvp.Lost = resp.Lost;
        pvp.StraightWins = resp.StraightWins;
        (pvp.PrevSeasonRank, pvp.PrevSeasonReward) = (resp.PrevSeasonRank, resp.PrevSeasonReward);
        TakeRank(resp.PvPRank);
    }

    public static void ReceiveMyPVPRank(PvPRankingResp resp)
    {
        if (resp.Result) TakeRank(resp.MyRank);
    }

    public static void RequestPVPSeasonReward(Action<PvPGameSeasonRewardResp>? callback) =>
        ClientCoroutine.Start(ProtocolLobby.RequestPVPSeasonReward, PartyBattleType.OccupyPVP, callback);

    public static void CallbackRequestPVPSeasonReward()
    {
        if (!instance.IsEndCalculateTime()) return;
        RequestPvPSeason(static known =>
        {
            if (known) RequestPVPSeasonReward(ReceivePVPSeasonReward);
        });
    }

    public static void ReceivePVPSeasonReward(PvPGameSeasonRewardResp resp)
    {
        if (resp is not { Result: true, Rewards: not null }) return;
        ItemHelper.ProcessRewards(resp.Rewards, true);
        instance.PrevSeasonReward = false;
        Notification.instance.SetFlag(eNotificationType.OccupyPVP_RankingReward, false);
        Notification.BroadNotificationUpdate(eNotificationType.OccupyPVP_RankingReward);
    }

    /// <summary>Before the player has received them, so that only what he has room for counts.</summary>
    public void SetGainKnightMedal(Rewards? rewards) =>
        GainKnightMedalCount =
            rewards is null ? 0
            : User.instance.CheckResourceMax(eResrouceType.PVPCoin, rewards.KnightMedal)
                ? User.instance.GetResourceMaxValue(eResrouceType.PVPCoin) - User.instance.PvPCoin
            : rewards.KnightMedal;

    public void EndPvPGame(Rewards? rewards)
    {
        ResultPvpRewards = rewards;
        if (rewards is null) return;
        if (Flag.IsOn(eFlag.continuousBattle)) ContinuousBattle.instance.SetRewards(rewards);
        ItemHelper.ProcessRewards(rewards, true);
    }

    private static void TakeRank(int rank)
    {
        instance.PvPRank = rank;
        Notification.BroadNotificationUpdate(eNotificationType.OccupyPVP_RankingChange);
    }
}
