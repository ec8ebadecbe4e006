/*
 * Carries the requests of the three-party arena, from season, parties and ranking to matching and
 * the battles themselves. Most methods wrap one request in Ask and pass the answer to the Arena
 * singleton or to the caller. A battle follows RequestGrandArenaMatch, a chosen opponent and one
 * of the two start methods, and its result is reported by RequestGrandArenaEnd through End. The
 * starts read the opponent from Arena, so it has to be selected before they are called.
 */
using System.Collections;
using Halvex;
using Qel.Logics;
using Qel.Shared;
using Battle = Qel.Logics.Battle;

/// <summary>The arena in which three parties fight one after the other.</summary>
public static partial class ProtocolLobby
{
    /// <summary>
    /// GrandArenaPartySaveReq has one field for each of the three decks, so this number can't
    /// change without the request and the Deck calls that fill it.
    /// </summary>
    private const int Decks = 3;
    private const sbyte FightLast = 1, FightFirst = 2; // rules for the next opponent

    /// <summary>
    /// The callback hears true once Arena has taken in the answer and false after a refusal.
    /// Without a callback the request runs quietly.
    /// </summary>
    public static IEnumerator RequestGrandArenaSeason(Coroutine task, Action<bool>? afterCallback) =>
        Ask<GrandArenaSeasonResp>(task, new GrandArenaSeasonReq(), answer =>
        {
            Arena.instance.ResponseGrandArenaSeason(answer);
            afterCallback?.Invoke(true);
        }, _ => afterCallback?.Invoke(false), quietly: afterCallback is null);

    public static IEnumerator RequestGrandArenaPartyList(Coroutine task, Action? callback) =>
        Ask<GrandArenaPartyListResp>(task, new GrandArenaPartyListReq(), Arena.instance.ResponseGrandArenaPartyList, after: callback,
            quietly: callback is null);

    public static IEnumerator RequestGrandArenaPartySave(Coroutine task, Action? callback)
    {
        // The method is no iterator, so this check and the building of the request happen at the
        // call, not when the coroutine first runs. An incomplete team sends nothing, yet the
        // callback still runs at once so that the caller can go on.
        if (FullDecks(Arena.instance.MyArenaTeam, nameof(RequestGrandArenaPartySave)) is not { } decks)
        {
            callback?.Invoke();
            return Nothing();
        }
        QelDebug.Log("<color=yellow>PartySave</color> Request <color=orange>GrandArena</color>");
        var request = new GrandArenaPartySaveReq { Deck1 = Deck(0), Deck2 = Deck(1), Deck3 = Deck(2) };
        // The parties lose their modified mark only in the handler of the answer, so a save that
        // the server never answered still counts as pending.
        return Ask<GrandArenaPartySaveResp>(task, request, _ => decks.ForEach(static party => party.SetModifiedFalse()),
            after: callback, missing: callback);

        // The index, 0 to 2, both picks the party from the list and tells the server its place.
        GrandAreanaPartySaveInfo Deck(int i) => new()
        {
            IndexNum = (byte)i, Heroes = decks[i].HeroPartyList(), SpiritId = decks[i].Spirit, Mastery = (byte)decks[i].MasteryPreset,
        };
    }

    public static IEnumerator RequestGrandArenaSeasonReward(Coroutine task, Action<GrandArenaSeasonRewardResp>? callback) =>
        Ask(task, new GrandArenaSeasonRewardReq(), callback);

    public static IEnumerator RequestGrandArenaPartyChange(Coroutine task, byte from, byte to, Action? callback, Action? refused) =>
        Ask<GrandArenaPartyChangeIdxResp>(
            task,
            new GrandArenaPartyChangeIdxReq { SrcIndexNum = from, DstIndexNum = to },
            _ => callback?.Invoke(),
            _ => refused?.Invoke()
        );

    /// <summary>Never calls back.</summary>
    public static IEnumerator RequestGrandArenaPartyHiddenSave(Coroutine task, Action? callback) =>
        Ask<GrandArenaPartyHiddenSaveResp>(task, new GrandArenaPartyHiddenSaveReq
        {
            HiddenHeroes = Arena.instance.MyArenaTeam.HiddenHeroes,
            HiddenHeroesPaid = Arena.instance.MyArenaTeam.PaidHiddenHeroes,
        }, block: Block.None);

    /// <summary>
    /// The same callback serves success and refusal, so the caller has to look at Result before
    /// using the ranking.
    /// </summary>
    public static IEnumerator RequestGrandArenaRankingList(
        Coroutine task,
        int startIndex,
        int count,
        Action<GrandArenaRankingResp>? afterCallback
    ) => Ask(task, new GrandArenaRankingReq { RowCount = count, StartRanking = startIndex }, afterCallback, afterCallback);

    public static IEnumerator RequestGrandArenaGameLog(Coroutine task, Action<GrandArenaGameLogResp>? afterCallback) =>
        Ask(task, new GrandArenaGameLogReq(), afterCallback);

    /// <summary>
    /// A refusal or a missing answer goes to EndRun, which stops a continuous run and does nothing
    /// outside of one.
    /// </summary>
    public static IEnumerator RequestGrandArenaMatch(Coroutine task, Action<GrandArenaMatchResp>? afterCallback) =>
        Ask<GrandArenaMatchResp>(task, new GrandArenaMatchReq(), answer =>
        {
            Arena.instance.ResponseGrandArenaMatch(answer);
            afterCallback?.Invoke(answer);
        }, static _ => EndRun(), missing: EndRun);

    public static IEnumerator RequestGrandArenaBattleStart(Coroutine task, Action<GrandArenaStartResp>? callback) =>
        Ask<GrandArenaStartResp>(task, new GrandArenaStartReq { OpponentId = Arena.instance.SelectedEnemyPlayerId }, answer =>
        {
            QelRedirector.Play(eRedirect.singleGame);
            callback?.Invoke(answer);
        });

    /// <summary>The next battle of a series. The answer brings new opponents, of whom the rule picks one.</summary>
    public static IEnumerator RequestGrandArenaContinuousBattleStart(
        Coroutine task,
        sbyte rematchRule,
        Action<GrandArenaStartResp>? callback
    ) =>
        Ask<GrandArenaStartResp>(
            task,
            new GrandArenaStartReq { OpponentId = Arena.instance.SelectedEnemyPlayerId, RematchRule = rematchRule },
            answer =>
            {
                // With rule 0, or when no opponents came, the list and the selection stay as they
                // are. Of three new opponents, rule 2 selects index 0 and rule 1 the last.
                if (rematchRule != 0 && answer.MatchingList is { Count: > 0 } opponents)
                {
                    // The opponents are wrapped in a match answer so that they enter Arena the
                    // same way as after RequestGrandArenaMatch. This has to precede the selection,
                    // which would otherwise be made in the old list.
                    Arena.instance.ResponseGrandArenaMatch(new GrandArenaMatchResp { MatchingList = opponents });
                    if (rematchRule == FightFirst)
                        Arena.instance.SetSelectMatchIndex(0);
                    else if (rematchRule == FightLast)
                        Arena.instance.SetSelectLastMatch();
                }
                QelRedirector.Play(eRedirect.singleGame);
                callback?.Invoke(answer);
            },
            static _ => EndRun(),
            missing: EndRun
        );

    public static IEnumerator RequestGrandArenaEnd(
        Coroutine task,
        bool isWin,
        PvPStatisticInfo statistics,
        Action<GrandArenaEndResp>? afterCallback
    )
    {
        // Token, statistics and round results are read now, at the call, because End may wait a
        // good while before it sends them.
        var arena = Arena.instance;
        var request = new GrandArenaEndReq
        {
            Complete = isWin,
            GameToken = Battle.instance.GameToken,
            AllyStatistics = statistics.allyStatistics,
            EnemyStatistics = statistics.enemyStatistics,
            GiveUp = statistics.giveUp,
            KillCounts = [.. statistics.killCounts ?? []],
            Round1 = arena.GetRoundWin(0, true),
            Round2 = arena.GetRoundWin(1, true),
            Round3 = arena.GetRoundWin(2, true),
        };
        return End<GrandArenaEndResp>(task, request, answer =>
        {
            // A refused report sends the player to the lobby first; the callback runs in both
            // cases and can tell them apart by Result. With no answer, neither happens here and
            // End takes over.
            if (!answer.Result) ToLobbyAfter(answer);
            afterCallback?.Invoke(answer);
        });
    }

    /// <summary>The three parties of a team, or nothing when one is missing or has no hero.</summary>
    private static List<Qel.Objects.Party>? FullDecks(Qel.Objects.GroupParty team, string request)
    {
        // The count is checked first, so a team of two parties fails without a look at them. The
        // emptiness check covers all parties of the team, and only then are the first three copied
        // into a new list.
        if (team.Parties.Count >= Decks && team.Parties.TrueForAll(static party => !party.IsEmpty)) return team.Parties.GetRange(0, Decks);
        QelDebug.Log($"{request} - Cannot save empty party");
        return null;
    }
}
