/*
 * Asks the server for round scores, rankings and logs, and turns battle logs into points for the
 * guild's members. Round records, rankings and histories are kept in fields that the properties
 * read, so fetch first and read in the callback. Logs of a single target aren't kept but go
 * straight to the callback, and the round's log is spent on the members' scores. The guild's score
 * can also be set locally, and a flag marks that until the server's next round record.
 */
using System.Collections;
using Halvex;
using Qel.Shared;
using BattleLogs = System.Collections.Generic.List<Qel.Shared.GuildWarBattleLog>;

namespace Qel.Logics;

// Scores of the round, rankings, and the logs of battles and rounds.
public partial class GuildWar
{
    /// <summary>
    /// Starts at 1, so lose is 2 and draw is 3, and an unset 0 is none of them.
    /// </summary>
    public enum WinType { win = 1, lose, draw }

    public const int RankingPage = 10;

    private GuildWarRoundRecord? myRoundInfo, oppRoundInfo;
    private List<GuildWarRankingInfo> rankingList = [];
    private List<GuildWarUserRecord> myContributionRanking = [];
    private List<GuildWarSeasonLog> myGuildSeasonHistory = [];
    private List<GuildWarUserRecordLog> myGuildWarUserRecordLogs = [];
    private int currentScore;
    private bool setDirty_;

    public static GuildWarRoundRecord? MyRoundInfo => instance.myRoundInfo;
    public static GuildWarRoundRecord? OppRoundInfo => instance.oppRoundInfo;
    public static int MyGuildCurrentScore
    {
        get => instance.currentScore;
        // Setting the score by hand marks it as changed, even if the value is the same. Only
        // TakeRound and the clean-up of the whole war take the mark away.
        set => (instance.currentScore, instance.setDirty_) = (value, true);
    }

    /// <summary>A battle has changed the score since the server last told it.</summary>
    public static bool IsDirty => instance.setDirty_;

    public static GuildWarRankingInfo? MyGuildRankInfo => instance.myGuildRankInfo;
    public static GuildWarRankingInfo? OppGuildInfo => instance.oppGuildRankInfo;
    /// <summary>
    /// This and the figures below read 0 while no standings are known, so a 0 may also mean that
    /// nothing has come yet.
    /// </summary>
    public static int MyGuildRankScore => MyGuildRankInfo?.Score ?? 0;
    public static int OpponentGuildRank => OppGuildInfo?.Ranking ?? 0;
    public static int OpponentGuildWinCnt => OppGuildInfo?.WinCount ?? 0;
    public static int OpponentGuildLoseCnt => OppGuildInfo?.LoseCount ?? 0;
    public static int OpponentGuildDrawCnt => OppGuildInfo?.DrawCount ?? 0;

    public static List<GuildWarUserRecord> MyContributionRanking => instance.myContributionRanking;
    public static List<GuildWarSeasonLog> MyGuildSeasonHistory => instance.myGuildSeasonHistory;
    public static List<GuildWarUserRecordLog> MyGuildWarUserRecordLogs => instance.myGuildWarUserRecordLogs;

    /// <summary>Counted from 1; 0 for none.</summary>
    public static int MyContributeRank => MyContribution is { } own ? WarRules.PlaceOf(own, MyContributionRanking) : 0;
    public static long MyContributePoint => MyContribution?.Score ?? 0;

    /// <summary>
    /// Null before the ranking has been fetched, or if the player isn't in it; rank and points then
    /// both read 0.
    /// </summary>
    private static GuildWarUserRecord? MyContribution => MyContributionRanking.Find(static member => member.UserId == User.MyId);

    public int MyGuildRank => myGuildRankInfo?.Ranking ?? 0;
    public int MyGuildWin => myGuildRankInfo?.WinCount ?? 0;
    public int MyGuildLose => myGuildRankInfo?.LoseCount ?? 0;
    public int MyGuildDraw => myGuildRankInfo?.DrawCount ?? 0;

    /// <summary>
    /// The castle matters only when it was destroyed. Otherwise the score is that of the insignia
    /// alone.
    /// </summary>
    public static int CalcInsigniaScore(InsigniaType insigniaType, int count, CastleType castle, bool isDestory) =>
        WarRules.AttackScore(insigniaType, count) + (isDestory ? WarRules.DestroyScore(castle) : 0);

    public static int CalcDefenceScore(int attackMilitaryType) => WarRules.DefenceScore(attackMilitaryType);

    public static void GetCurrentAttackScore(Action<bool>? callback_) => Start(task => ReqCurrentRoundInfo(task, callback_));

    /// <summary>Works out what each member of the player's guild has won in this round.</summary>
    public static void GetCurrentRoundBattleLog(Action<bool> callback_) => Start(task => ReqGuildBattleLog(task, callback_));

    /// <summary>
    /// This and the previous season's ranking go through the same rankingList, so use the list
    /// given to the callback.
    /// </summary>
    public static void GetGuildWarRankings(int offset, Action<List<GuildWarRankingInfo>> callback_) =>
        Start(task => ReqGetGuildWarRankingList(task, offset, false, callback_));

    public static void GetPrevGuildWarRankings(int offset, Action<List<GuildWarRankingInfo>> callback_) =>
        Start(task => ReqGetGuildWarRankingList(task, offset, true, callback_));

    public static void GetContributionRanking(Action? callback) => Start(task => ReqContributionRaking(task, callback));
    public static void GetGuildWarSeasonLog(Action callback_) => Start(task => ReqGuildWarSeasonLogList(task, callback_));
    public static void GetGuildWarSeasonUserLogList(Action callback) => Start(task => ReqGuildWarSeasonUserLogList(task, callback));

    // Logs are handed on with the newest first. The user 0 stands for a whole guild.
    public static void GetGuildWarTargetAttackBattleLog(long userId, long guildID, Action<bool, BattleLogs> callback_) =>
        ReqLogList<GuildWarBattleAttackLogListResp>(
            new GuildWarBattleAttackLogListReq { TargetGuildId = (int)guildID, TargetUserId = userId },
            static answer => answer.BattleLogList,
            callback_
        );

    public static void GetGuildWarTargetDefenceBattleLog(long userId, long guildID, Action<bool, BattleLogs> callback_) =>
        ReqLogList<GuildWarBattleDefenseLogListResp>(
            new GuildWarBattleDefenseLogListReq { TargetGuildId = (int)guildID, TargetUserId = userId },
            static answer => answer.BattleLogList,
            callback_
        );

    /// <summary>
    /// Asks for the defences only after the attacks have been answered. Both lists come sorted, but
    /// joined they must be sorted again: attacks that ended at 5 and 1 and a defence at 4 give 5,
    /// 4, 1. The flag handed on is that of the defence request; attacks that didn't come are simply
    /// an empty list.
    /// </summary>
    public static void GetRequestTargetAllBattleLog(long userID, long guildID, Action<bool, BattleLogs> callback_) =>
        GetGuildWarTargetAttackBattleLog(
            userID,
            guildID,
            (_, attacks) =>
                GetGuildWarTargetDefenceBattleLog(
                    userID,
                    guildID,
                    (result, defences) => callback_(result, NewestFirst([.. attacks, .. defences]))
                )
        );

    /// <summary>
    /// Writes the fields directly, since the setter of MyGuildCurrentScore would mark the server's
    /// own score as changed. Without a record for the guild the score is 0.
    /// </summary>
    internal void TakeRound(GuildWarBattleRecordResp round) =>
        (myRoundInfo, oppRoundInfo, currentScore, setDirty_) = (
            round.MyGuildRecord,
            round.OpponentGuildRecord,
            round.MyGuildRecord?.Score ?? 0,
            false
        );

    /// <summary>
    /// Rebuilds the score and insignia of each member from the logs. It writes into the entries of
    /// MyMembersList, so the members must be there before it runs.
    /// </summary>
    internal static void CountScores(BattleLogs logs)
    {
        // Everything is set back first, so counting the same logs twice gives the same sums, and a
        // member without a battle ends with 0.
        foreach (var member in MyMembersList)
        {
            member.getInsigniaInfo.Clear();
            member.score = 0;
        }
        foreach (var log in logs)
        {
            // User2 is the defender and User1 the attacker. A user whom FindMember doesn't find,
            // or a missing one looked up as 0, is passed over, and a battle that neither side won
            // gives no points.
            if (log.WinTeam == WarRules.DefenderWins)
                FindMember(true, log.User2?.Id ?? 0)?.score += CalcDefenceScore(log.AttackInsigniaType);
            if (log.WinTeam != WarRules.AttackerWins || FindMember(true, log.User1?.Id ?? 0) is not { } attacker) continue;
            var kind = (InsigniaType)log.InsigniaType;
            // One entry for each kind of insignia, made at the first win of that kind. Wins of 2
            // and 3 of one kind leave a single entry with 5.
            if (attacker.getInsigniaInfo.Find(won => won.InsigniaType == kind) is not { } sum)
                attacker.getInsigniaInfo.Add(sum = new() { InsigniaType = kind });
            sum.InsigniaCount += log.Insignia;
            // Scored battle by battle, not on the summed count: wins of 2 and 3 add AttackScore
            // for 2 and then for 3. The bonus for a destroyed castle isn't counted here.
            attacker.score += CalcInsigniaScore(kind, log.Insignia, (CastleType)log.CastleType, isDestory: false);
        }
    }

    /// <summary>
    /// Makes a new list and leaves the given one alone. Logs with the same end time keep their
    /// order, so in a joined list attacks stay before defences.
    /// </summary>
    private static BattleLogs NewestFirst(BattleLogs logs) => [.. logs.OrderByDescending(static log => log.EndTime)];

    /// <summary>
    /// The score and its mark change only when an answer comes; a failed request leaves both, and
    /// the callback gets false.
    /// </summary>
    private static IEnumerator ReqCurrentRoundInfo(Coroutine task, Action<bool>? callback) =>
        Ask<GuildWarBattleRecordResp>(task, new GuildWarBattleRecordReq(), instance.TakeRound, callback);

    private static IEnumerator ReqGuildBattleLog(Coroutine task, Action<bool> callback) =>
        Ask<GuildWarBattleScoreLogListResp>(
            task,
            new GuildWarBattleScoreLogListReq { TargetGuildId = MyGuildId },
            static answer => CountScores(answer.BattleLogList ?? []),
            callback
        );

    /// <summary>
    /// The callback gets a copy, because OnCleanUp clears rankingList in place and would empty the
    /// caller's page too. If nothing came it gets an empty list, not the page fetched before.
    /// </summary>
    private static IEnumerator ReqGetGuildWarRankingList(
        Coroutine task,
        int offset_,
        bool isPrev,
        Action<List<GuildWarRankingInfo>> callback_
    ) =>
        Ask<GuildWarRankingResp>(
            task,
            new GuildWarRankingReq
            {
                Offset = offset_,
                Count = RankingPage,
                IsPrevRanking = isPrev,
            },
            static answer => instance.rankingList = answer.Ranking ?? [],
            came => callback_(came ? [.. instance.rankingList] : [])
        );

    /// <summary>
    /// Sorted here by merit, highest first, so the screens can show the list as it stands. The
    /// callback has no flag: after a failed request it runs with the former ranking still in place.
    /// </summary>
    private static IEnumerator ReqContributionRaking(Coroutine task, Action? callback_) =>
        Ask<GuildWarUserRankingResp>(
            task,
            new GuildWarUserRankingReq(),
            static answer => instance.myContributionRanking = [.. (answer.UserRanking ?? []).OrderByDescending(WarRules.Merit)],
            _ => callback_?.Invoke()
        );

    /// <summary>
    /// An answer without a list empties the history, while a failed request keeps the former one.
    /// The callback runs in both cases.
    /// </summary>
    private static IEnumerator ReqGuildWarSeasonLogList(Coroutine task, Action callback) =>
        Ask<GuildWarSeasonLogListResp>(
            task,
            new GuildWarSeasonLogListReq(),
            static answer => instance.myGuildSeasonHistory = answer.SeasonLogList ?? [],
            _ => callback()
        );

    private static IEnumerator ReqGuildWarSeasonUserLogList(Coroutine task, Action callback) =>
        Ask<GuildWarSeasonUserLogListResp>(
            task,
            new GuildWarSeasonUserLogListReq(),
            static answer => instance.myGuildWarUserRecordLogs = answer.UserLog ?? [],
            _ => callback()
        );

    /// <summary>
    /// Shared by the attack and defence logs, which differ only in the request and in where the
    /// answer keeps its list. The result lives in a local variable, so two requests under way at
    /// once can't mix their logs. Without an answer the callback gets false and an empty list.
    /// </summary>
    private static void ReqLogList<T>(Request request, Func<T, BattleLogs?> logsOf, Action<bool, BattleLogs> callback)
        where T : Response, new()
    {
        BattleLogs logs = [];
        Start(task => Ask<T>(task, request, answer => logs = NewestFirst(logsOf(answer) ?? []), came => callback(came, logs)));
    }

    /// <summary>
    /// What a member has won of one kind of insignia in the round. CountScores adds to the count in
    /// place, so it has to stay a class: a struct found in the list would be a copy, and the sum
    /// would be lost.
    /// </summary>
    public class GetInsigniaInfo
    {
        public InsigniaType InsigniaType { get; set; }
        public int InsigniaCount { get; set; }
    }
}
