/*
 * Fetches season records, rankings and battle logs for two modes, death match and competition PvP.
 * Both use the same messages and differ in BattleType, but their records end up in different
 * places: DeathMatch with User for the one, CompetitionPvP for the other. Rankings and logs aren't
 * stored here; they go straight to the caller. ShownHeroes cleans the list of last used heroes for
 * both modes.
 */
using System.Collections;
using Halvex;
using Qel.Logics;
using Qel.Shared;

/// <summary>Records and ranks of the battles that players fight at the same time.</summary>
public static partial class ProtocolLobby
{
    public static IEnumerator RequestDeathMatchRecord(Coroutine task, Action<bool>? respCallback) =>
        Ask<PvPGameRecordResp>(task, new PvPGameRecordReq { BattleType = (sbyte)PartyBattleType.DeathMatch }, answer =>
        {
            // An accepted answer may come without a record; the old values then stay and the
            // caller still gets true.
            if (answer.PguRecord is { } record) Take(record, answer);
            respCallback?.Invoke(true);
        }, answer =>
        {
            // A refusal still updates the end of the season if a record came with it, but leaves
            // score, rank and heroes alone.
            if (answer.PguRecord is { } record) DeathMatch.instance.SeasonEndTime = record.SeasonExpTime;
            respCallback?.Invoke(false);
        }, block: Block.Quiet);

    /// <summary>
    /// Accepted and refused answers reach the same callback, so the caller must look into the
    /// answer to tell them apart.
    /// </summary>
    public static IEnumerator RequestDeathMatchRankingList(
        Coroutine task,
        int startIndex,
        int count,
        Action<PvPGameRankingResp>? afterCallback
    ) =>
        Ask(
            task,
            new PvPGameRankingReq
            {
                BattleType = (sbyte)PartyBattleType.DeathMatch,
                RowCount = count,
                StartRanking = startIndex,
            },
            afterCallback,
            afterCallback
        );

    public static IEnumerator RequestCompetitionPvPSeasonReq(Coroutine task, Action<bool>? respCallback)
    {
        return Ask<PvPGameRecordResp>(
            task,
            new PvPGameRecordReq { BattleType = (sbyte)PartyBattleType.CompetitionPVP },
            Take,
            Take,
            block: Block.Quiet
        );

        // Inside this method the name hides the class's own Take. It serves accepted and refused
        // answers alike, so a refusal overwrites the stored record too, with null if none came;
        // the caller learns the outcome from Result.
        void Take(PvPGameRecordResp answer)
        {
            var pvp = CompetitionPvP.instance;
            pvp.Repository.CompetitionPvpRecord = answer.PguRecord;
            pvp.SetSeasonTime(answer.ComPvPStart, answer.ComPvPEnd);
            pvp.LastHeroList = ShownHeroes(answer);
            respCallback?.Invoke(answer.Result);
        }
    }

    public static IEnumerator RequestCompetitionPvPRankingReq(
        Coroutine task,
        int startIndex,
        int count,
        Action<PvPGameRankingResp>? afterCallback
    )
    {
        // A null callback becomes one that does nothing, so Ask is given a handler for both
        // outcomes.
        afterCallback ??= static _ => { };
        return Ask(
            task,
            new PvPGameRankingReq
            {
                BattleType = (sbyte)PartyBattleType.CompetitionPVP,
                RowCount = count,
                StartRanking = startIndex,
            },
            afterCallback,
            afterCallback
        );
    }

    /// <summary>
    /// done gets an empty list when the answer has none, so it needn't check for null. A refusal
    /// doesn't reach it.
    /// </summary>
    public static IEnumerator RequestPvPGameUserLog(
        Coroutine task,
        sbyte battleType,
        Action<List<PvPGameUserLog>> done,
        string timeOutLog = TimeOutLog
    ) =>
        Ask<PvPGameUserLogResp>(
            task,
            new PvPGameUserLogReq { BattleType = battleType },
            answer => done(answer.LogList ?? []),
            timeOutLog: timeOutLog
        );

    /// <summary>
    /// Exactly one end is meant for each outcome: done for an accepted answer, failed for a refusal
    /// or for no answer.
    /// </summary>
    public static IEnumerator RequestPvPGameHeroLog(
        Coroutine task,
        sbyte battleType,
        int battleIdx,
        Action<List<PvPGameHeroLog>> done,
        Action? failed = null,
        string timeOutLog = TimeOutLog
    ) =>
        Ask<PvPGameHeroLogResp>(
            task,
            new PvPGameHeroLogReq { BattleType = battleType, BattleIdx = battleIdx },
            answer => done(answer.LogList ?? []),
            _ => failed?.Invoke(),
            missing: failed,
            timeOutLog: timeOutLog
        );

    /// <summary>
    /// Copies the record into DeathMatch, except for the season tickets, which belong to User.
    /// </summary>
    private static void Take(PvPGameUserRecord record, PvPGameRecordResp answer)
    {
        var match = DeathMatch.instance;
        match.SeasonEndTime = record.SeasonExpTime;
        match.DeathMatchScore = record.Score;
        match.DeathMatchRank = record.SeasonRank;
        (match.Won, match.Lost, match.StraightWins) = (record.Wins, record.Loses, record.WinningStreak);
        match.LastHeroList = ShownHeroes(answer);
        Qel.Logics.User.instance.SeasonTickets = record.SeasonTickets;
    }

    /// <summary>
    /// Drops missing heroes and those without a positive id, and keeps the order of the rest. Ids
    /// 7, none, 0, 9, none give 7 and 9, so a place in the list doesn't tell the slot.
    /// </summary>
    private static List<HeroBrief> ShownHeroes(PvPGameRecordResp answer) =>
        [
            .. new[] { answer.Hero1, answer.Hero2, answer.Hero3, answer.Hero4, answer.Hero5 }
                .OfType<HeroBrief>()
                .Where(static hero => hero.HeroId > 0),
        ];
}
