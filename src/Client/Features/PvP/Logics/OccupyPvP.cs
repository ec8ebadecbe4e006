using Host;
using Qel.Shared;

namespace Qel.Logics;

[Pending("occupation PvP")]
public class OccupyPvP : BaseLogic<OccupyPvP>
{
    public DateTime occupyPvPSeasonStart_;
    public DateTime occupyPvPSeasonEnd_;
    public long selectedPVPPlayerId_;

    public DateTime OccupyPvPSeasonStart { get => occupyPvPSeasonStart_; set => occupyPvPSeasonStart_ = value; }
    public DateTime OccupyPvPSeasonEnd { get => occupyPvPSeasonEnd_; set => occupyPvPSeasonEnd_ = value; }

    /// <summary>Ranks are final from then on.</summary>
    public DateTime SeasonRankConfirm { get; set; }
    public int PvPScore { get; set; }
    public int PvPRank { get; set; }
    public int Won { get; set; }
    public int Lost { get; set; }
    public int PrevResultPvpRank { get; set; }
    public bool PrevSeasonReward { get; set; }
    public int PrevSeasonRank { get; set; }

    public TimeSpan GetRemainSeasonEndTime() => occupyPvPSeasonEnd_ - Helpers.TimeHelper.GetUtcNow();

    [Pending("occupation PvP")]
    public bool IsPossiblePlay()
    {
        Pending.Note();
        return default;
    }

    [Pending("occupation PvP")]
    public static void PopupInformSeasonTime() => Pending.Note();

    [Pending("occupation PvP")]
    public static void RequestPvPSeason(Action<bool>? callback)
    {
        Pending.Note();
        callback?.Invoke(false);
    }

    [Pending("occupation PvP")]
    public static void RequestPVPSeasonReward(Action<PvPGameSeasonRewardResp>? callback) => Pending.Note();

    [Pending("occupation PvP")]
    public static void CallbackRequestPVPSeasonReward() => Pending.Note();

    [Pending("occupation PvP")]
    public static void ReceivePVPSeasonReward(PvPGameSeasonRewardResp resp) => Pending.Note();

    [Pending("occupation PvP")]
    public static void ReceiveMyPVPRank(PvPRankingResp resp) => Pending.Note();

    [Pending("occupation PvP")]
    public static void ReceivePVPMatching(PvPMatchResp resp) => Pending.Note();

    [Pending("occupation PvP")]
    public static void ReceivePvPSeason(PvPSeasonResp resp) => Pending.Note();

    [Pending("occupation PvP")]
    public void EndPvPGame(Rewards? rewards) => Pending.Note();

    [Pending("occupation PvP")]
    public int SetGainKnightMedal(Rewards? rewards)
    {
        Pending.Note();
        return default;
    }

    [Pending("the opponents")]
    public Objects.PvPPlayer? GetSelectedPlayer()
    {
        Pending.Note();
        return null;
    }
}
