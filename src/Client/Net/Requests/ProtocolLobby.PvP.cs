/*
 * Sends the duel requests and hands their answers to OccupyPvP, which keeps the season, the
 * opponents, the rank and the counts of wins and losses between calls. Most coroutines give Ask a
 * request with handlers for success, refusal or no answer. A ranked duel goes through matching,
 * start and end: the start reads the opponent selected in OccupyPvP, the end reads the GameToken
 * held by Battle. Start and end of a friendly duel are only posted, and their callbacks run at
 * once.
 */
using System.Collections;
using Halvex;
using Qel.Logics;
using Qel.Shared;
using Battle = Qel.Logics.Battle;
using Party = Qel.Logics.Party;

/// <summary>Duels against the parties that other players have left behind.</summary>
public static partial class ProtocolLobby
{
    /// <summary>How a battle against players went, for the request that reports its end.</summary>
    public sealed class PvPStatisticInfo
    {
        /// <summary>
        /// May be null: RequestPVPEnd then sends an empty list. RequestWorldRaidEnd takes the same
        /// class but doesn't send this field.
        /// </summary>
        public List<int>? killCounts;
        public List<PvPGameStatistic>? allyStatistics;
        public List<PvPGameStatistic>? enemyStatistics;
        public bool giveUp;
    }

    /// <summary>
    /// OccupyPvP takes the season before the callback hears true, so the callback can already read
    /// it there. A refusal changes nothing in OccupyPvP and gives false.
    /// </summary>
    public static IEnumerator RequestPvPSeason(Coroutine task, Action<bool>? respCallback) =>
        Ask<PvPSeasonResp>(task, new PvPSeasonReq(), answer =>
        {
            OccupyPvP.ReceivePvPSeason(answer);
            respCallback?.Invoke(true);
        }, _ => respCallback?.Invoke(false));

    /// <summary>
    /// The same callback serves success and refusal, so it has to look at the answer's Result
    /// before it uses the list.
    /// </summary>
    public static IEnumerator RequestPVPRankingList(
        Coroutine task,
        int requestIndex,
        int requesCount,
        Action<PvPRankingResp>? afterCallback
    ) => Ask(task, new PvPRankingReq { Count = requesCount, StartIndex = requestIndex }, afterCallback, afterCallback);

    public static IEnumerator RequestPVPLogList(Coroutine task, Action<PvPLogResp>? afterCallback) =>
        Ask(task, new PvPLogReq(), afterCallback, block: Block.Quiet);

    /// <summary>Looks for opponents of the chosen party. Calls back without an answer when none comes.</summary>
    public static IEnumerator RequestPVPMatching(Coroutine task, Action<PvPMatchResp?>? afterCallback) =>
        Ask<PvPMatchResp>(
            task,
            new PvPMatchReq { Heroes = [.. Party.instance.GetPartyHeroes(Dungeon.instance.battleDungeonType_)] },
            answer =>
            {
                // Stored before the callback runs, which may then read the opponents from
                // OccupyPvP. A refused answer reaches the callback without being stored, so the
                // callback must tell apart success, refusal and null.
                OccupyPvP.ReceivePVPMatching(answer);
                afterCallback?.Invoke(answer);
            },
            afterCallback,
            missing: () => afterCallback?.Invoke(null)
        );

    /// <summary>
    /// An opponent must be selected in OccupyPvP beforehand, and pvpPartyIndex must fit a byte, 0
    /// to 255. The callback gets successes and refusals, but when no answer comes EndRun is called
    /// in its place.
    /// </summary>
    public static IEnumerator RequestPVPStart(Coroutine task, int pvpPartyIndex, Action<Response>? afterCallback) =>
        Ask<PvPStartResp>(task, new PvPStartReq
        {
            OpponentId = OccupyPvP.instance.SelectedPVPPlayerId,
            PartyType = PartyType.OccupyPVP,
            PartyIndex = (byte)pvpPartyIndex,
        }, afterCallback, afterCallback, missing: EndRun);

    /// <summary>Calls back without an answer when none comes.</summary>
    public static IEnumerator RequestPVPEnd(Coroutine task, bool isWin, PvPStatisticInfo statistics, Action<Response?>? afterCallback) =>
        Ask<PvPEndResp>(task, new PvPEndReq
        {
            Complete = isWin,
            GameToken = Battle.instance.GameToken,
            AllyStatistics = statistics.allyStatistics,
            EnemyStatistics = statistics.enemyStatistics,
            GiveUp = statistics.giveUp,
            KillCounts = [.. statistics.killCounts ?? []],
        }, answer =>
        {
            // The tuple assignment below evaluates its right side first, so PrevResultPvpRank gets
            // the rank held until then. With PvPRank at 120 and 95 in the answer, the previous
            // rank becomes 120 and PvPRank 95; two plain assignments in the reverse order would
            // make both 95.
            var pvp = OccupyPvP.instance;
            pvp.SetGainKnightMedal(answer.Rewards);
            pvp.EndPvPGame(answer.Rewards);
            (pvp.PrevResultPvpRank, pvp.PvPRank) = (pvp.PvPRank, answer.PvPRank);
            // Counts by the scene closer's IsWin and not by the isWin that was sent; without a
            // closer the duel goes to Lost.
            if (BattleSceneCloser.instance is { IsWin: true }) pvp.Won++;
            else pvp.Lost++;
            // Comes last, so the callback finds the new rank and counts in OccupyPvP.
            afterCallback?.Invoke(answer);
        }, afterCallback, missing: () => afterCallback?.Invoke(null));

    /// <summary>Claims the reward of the last season, of duels or of the competition.</summary>
    public static IEnumerator RequestPVPSeasonReward(Coroutine task, sbyte type, Action<PvPGameSeasonRewardResp>? afterCallback) =>
        Ask(task, new PvPGameSeasonRewardReq { BattleType = type }, afterCallback, afterCallback);

    public static IEnumerator RequestAsyncFriendlyPvPInfo(Coroutine task, long OpponentId, Action? callback) =>
        Ask<AsyncFriendlyPvPInfoResp>(task, new AsyncFriendlyPvPInfoReq { OpponentId = OpponentId, NeedMatchingInfo = true },
            answer => Friendly.instance.ResponseAsyncFriendlyPvPInfo(answer, callback));

    /// <summary>Nothing answers this and the next.</summary>
    public static void RequestFriendlyPvPStart(Action? callback)
    {
        // The callback follows in the same call, so it says only that the message was posted, not
        // that the server has taken it.
        new FriendlyPvPStart { UserId = Qel.Logics.User.MyId, PartyIndex = (byte)Dungeon.instance.GetDungeonPartyIndex() }.Post();
        callback?.Invoke();
    }

    public static void RequestFriendlyPvPEnd(
        bool isComplete,
        List<PvPGameStatistic> statistics,
        bool isGiveUp,
        string nickName,
        Action? callback
    )
    {
        new FriendlyPvPEnd
        {
            UserId = Qel.Logics.User.MyId,
            Complete = isComplete,
            AllyStatistics = statistics,
            GiveUp = isGiveUp,
            FriendlyPvPUserName = nickName,
        }.Post();
        callback?.Invoke();
    }
}
