/*
 * Holds the player's decks, the figures of the season and the list of possible opponents. The
 * Request methods start coroutines with calls of ProtocolLobby, and the Response methods take the
 * data of an answer into the state that the properties show. An opponent is chosen by
 * SelectMatchIndex, an index into MatchingList. OnInit clears that list and resets the match
 * through OnCleanUp, which leaves season and decks alone.
 */
using Qel.Helpers;
using Qel.Shared;

namespace Qel.Logics;

/// <summary>The grand arena: the player's three decks against those that another has left behind, for a score that lasts a week.</summary>
public partial class Arena : BaseLogic<Arena>
{
    /// <summary>What a click on a hero of the decks means.</summary>
    public enum Mode
    {
        Normal,
        HiddenHeroSetMode,
        ChargeHiddenSetMode,
        PaidHiddenFirstChangeMode,
        PaidHiddenSecondChangeMode,
        PaidHiddenThirdChangeMode,
        ChangePartyIndexMode,
        Ready,
    }

    private const int RankingRows = 100;

    /// <summary>
    /// The same object throughout: ResponseGrandArenaPartyList refills it instead of replacing it.
    /// </summary>
    public Objects.ArenaTeam MyArenaTeam { get; } = new();
    public Mode CurrentMode { get; set; }
    public DateTime SeasonStartTime { get; private set; }
    public DateTime SeasonEndTime { get; private set; }
    public int Won { get; private set; }
    public int Lost { get; private set; }
    public int Score { get; set; }
    public int Ranking { get; set; }

    // Of the last season; after a match, from before it.
    public int PrevRanking { get; private set; }
    public int PrevScore { get; private set; }
    public bool PrevSeasonReward { get; set; }

    /// <summary>When the hiding potion wears off.</summary>
    public DateTime HiddenExpired { get; private set; }
    /// <summary>
    /// Worked out from the clock at each reading, so it turns false by itself once HiddenExpired is
    /// reached.
    /// </summary>
    public bool UsedItem => Now < HiddenExpired;

    /// <summary>The highest score first.</summary>
    public List<GrandArenaRankingInfo>? MatchingList { get; private set; }
    public byte SelectMatchIndex { get; private set; }
    /// <summary>
    /// Null when there is no list or the index lies past its end, as SetSelectMatchIndex doesn't
    /// check it; SelectedEnemyPlayerId is 0 then.
    /// </summary>
    public GrandArenaRankingInfo? CurrentMatchingInfo => MatchingList?.ElementAtOrDefault(SelectMatchIndex);
    public long SelectedEnemyPlayerId => CurrentMatchingInfo?.UserId ?? 0;

    /// <summary>
    /// Season and expiry times are compared with this and have to be in UTC too, because comparing
    /// DateTime values takes no account of their kind.
    /// </summary>
    private static DateTime Now => TimeHelper.GetUtcNow();

    public override void OnInit()
    {
        ClearMatchingInfo();
        OnCleanUp();
    }

    public void SetSeasonTime(DateTime start, DateTime end) => (SeasonStartTime, SeasonEndTime) = (start, end);
    /// <summary>
    /// The start belongs to the season and the end doesn't: from 08:00 to 20:00, 08:00:00 is inside
    /// and 20:00:00 is outside.
    /// </summary>
    public bool IsSeasonTime() => SeasonStartTime <= Now && Now < SeasonEndTime;

    /// <summary>The season is being settled.</summary>
    public bool CheckAdjustTime() => SeasonEndTime < Now;
    /// <summary>
    /// Negative once the season is over.
    /// </summary>
    public TimeSpan GetRemainSeasonEndTime() => SeasonEndTime - Now;
    public void SetExpire(DateTime dateTime) => HiddenExpired = dateTime;

    public void SetSelectMatchIndex(byte index) => SelectMatchIndex = index;
    /// <summary>
    /// Five rows give index 4. Without a list, or with an empty one, Max turns -1 into 0, which
    /// would otherwise wrap round in the byte.
    /// </summary>
    public void SetSelectLastMatch() => SelectMatchIndex = (byte)Math.Max(0, (MatchingList?.Count ?? 0) - 1);
    public void ClearMatchingInfo() => (MatchingList, SelectMatchIndex) = (null, 0);

    public void RequestGrandArenaSeason(bool checkOpen, bool checkDungeon, bool notify, Action<bool>? callback)
    {
        // When the check fails, nothing is sent and the callback isn't called, so a caller must
        // not rely on hearing back.
        if (CheckContentEnable(checkOpen, checkDungeon, notify)) ClientCoroutine.Start(ProtocolLobby.RequestGrandArenaSeason, callback);
    }

    public void RequestGrandArenaPartyList(Action? callback) => ClientCoroutine.Start(ProtocolLobby.RequestGrandArenaPartyList, callback);

    public void RequestGrandArenaSeasonReward(Action<GrandArenaSeasonRewardResp>? callback) =>
        ClientCoroutine.Start(ProtocolLobby.RequestGrandArenaSeasonReward, callback);

    public void RequestGrandArenaPartyChange(byte from, byte to, Action? callback, Action? refused = null) =>
        ClientCoroutine.Start(task => ProtocolLobby.RequestGrandArenaPartyChange(task, from, to, callback, refused));

    public void RequestGrandArenaPartyHiddenSave(Action? callback) =>
        ClientCoroutine.Start(ProtocolLobby.RequestGrandArenaPartyHiddenSave, callback);

    /// <summary>Calls back even when the server refuses.</summary>
    public void RequestPaidItemUse(Action? callback) => ClientCoroutine.Start(ProtocolLobby.ItemUse, ArenaRules.HidingPotion, 1, callback);

    public void RequestGrandArenaRankingList(Action<GrandArenaRankingResp>? callback) =>
        ClientCoroutine.Start(ProtocolLobby.RequestGrandArenaRankingList, 0, RankingRows, callback);

    public void RequestGrandArenaGameLog(Action<GrandArenaGameLogResp>? callback) =>
        ClientCoroutine.Start(ProtocolLobby.RequestGrandArenaGameLog, callback);

    public void RequestGrandArenaMatch(Action<GrandArenaMatchResp>? callback) =>
        ClientCoroutine.Start(ProtocolLobby.RequestGrandArenaMatch, callback);

    /// <summary>
    /// Puts the last season's figures back into PrevRanking and PrevScore, over those that
    /// ResponseGrandArenaEnd keeps from before a match. PrevSeasonReward becomes true only for the
    /// value 1.
    /// </summary>
    public void ResponseGrandArenaSeason(GrandArenaSeasonResp resp)
    {
        SetSeasonTime(resp.SeasonStartTime, resp.SeasonEndTime);
        Won = resp.Wins;
        Lost = resp.Loses;
        Score = resp.SeasonScore;
        Ranking = resp.Ranking;
        (PrevRanking, PrevScore, PrevSeasonReward) = (resp.PrevRanking, resp.PrevSeasonScore, resp.PrevSeasonReward == 1);
    }

    public void ResponseGrandArenaPartyList(GrandArenaPartyListResp resp)
    {
        HiddenExpired = resp.HiddenExpired;
        MyArenaTeam.Set(resp);
    }

    public void ResponseGrandArenaSeasonReward(GrandArenaSeasonRewardResp resp)
    {
        ItemHelper.ProcessRewards(resp.Rewards, true);
        PrevSeasonReward = false;
        Notification.instance.SetFlag(eNotificationType.GrandArena_RankingReward, false);
        // Comes after SetFlag, so that whoever is told finds the flag already cleared.
        Notification.BroadNotificationUpdate(eNotificationType.GrandArena_RankingReward);
    }

    /// <summary>
    /// A missing list becomes an empty one, so null means that no answer has been taken in since
    /// the last clearing. Rows with equal scores keep the order they came in, and SelectMatchIndex
    /// isn't changed.
    /// </summary>
    public void ResponseGrandArenaMatch(GrandArenaMatchResp resp) =>
        MatchingList = [.. (resp.MatchingList ?? []).OrderByDescending(static row => row.SeasonScore)];

    /// <summary>
    /// The right side is read completely before anything is assigned, so the old figures survive:
    /// with Score 1200 and an answer of 1230, PrevScore becomes 1200 and Score 1230. Separate
    /// assignments would have to save the old values first.
    /// </summary>
    public void ResponseGrandArenaEnd(GrandArenaEndResp resp) =>
        (PrevRanking, PrevScore, Score, Ranking) = (Ranking, Score, resp.GrandArenaScore, resp.GrandArenaRank);
}
