/*
 * Carries the world raid's requests from season and decks to start, end and reward, and passes the
 * answers to WorldRaid, which keeps the raid's state. A fight goes through RequestWorldRaidStart,
 * RequestWorldRaidStartComplete and RequestWorldRaidEnd, and the end needs the GameToken held by
 * Battle. Several requests use one handler for success and refusal, so those WorldRaid methods
 * must check the result themselves.
 */
using System.Collections;
using Halvex;
using Qel.Logics;
using Qel.Scene;
using Qel.Shared;
using Battle = Qel.Logics.Battle;

public static partial class ProtocolLobby
{
    private const double WorldRaidEndTime = 15;
    private const int RanksOnPage = 100;

    public static IEnumerator RequestWorldRaidSeason(Coroutine task, Action<bool>? afterCallback, bool isAsync)
    {
        // Take handles refusals too, so WorldRaid sees both outcomes and the callback gets the
        // answer's Result. A request with isAsync set is also made quietly.
        return Ask<WorldRaidSeasonResp>(task, new WorldRaidSeasonReq(), Take, Take, quietly: isAsync);

        void Take(WorldRaidSeasonResp answer)
        {
            WorldRaid.instance.ResponseWorldRaidSeason(answer, isAsync);
            afterCallback?.Invoke(answer.Result);
        }
    }

    /// <summary>
    /// Without a callback the request is made quietly.
    /// </summary>
    public static IEnumerator RequestWorldRaidPartyList(Coroutine task, Action? callback) =>
        Ask<WorldRaidPartyListResp>(task, new WorldRaidPartyListReq(), WorldRaid.instance.ResponseWorldRaidPartyList, after: callback,
            quietly: callback is null);

    public static IEnumerator RequestWorldRaidPartySave(Coroutine task, Action? callback)
    {
        // FullDecks gives null when the decks can't be sent. The callback then runs during this
        // call, before the returned coroutine is started, and isn't told that nothing was saved.
        if (FullDecks(WorldRaid.instance.MyWorldRaidTeam, nameof(RequestWorldRaidPartySave)) is not { } decks)
        {
            callback?.Invoke();
            return Nothing();
        }
        QelDebug.Log("<color=yellow>PartySave</color> Request <color=orange>WorldRaid</color>");
        var request = new WorldRaidPartySaveReq { Deck1 = Deck(0), Deck2 = Deck(1), Deck3 = Deck(2) };
        // The modified marks are cleared only on success, so decks that were refused or got no
        // answer still count as changed. The callback runs in each of these cases, because after
        // follows any answer and missing covers none.
        return Ask<WorldRaidPartySaveResp>(task, request, _ => decks.ForEach(static party => party.SetModifiedFalse()),
            after: callback, missing: callback);

        WorldRaidPartySaveInfo Deck(int i) => new()
        {
            IndexNum = (byte)i, Heroes = decks[i].HeroPartyList(), SpiritId = decks[i].Spirit, Mastery = (byte)decks[i].MasteryPreset,
        };
    }

    /// <summary>
    /// The team must already have been changed locally when this is called: success leaves it as it
    /// is, and a refusal undoes the change with the same two indices. The callback hears only of
    /// success.
    /// </summary>
    public static IEnumerator RequestWorldRaidPartyChange(Coroutine task, byte from, byte to, Action? callback) =>
        Ask<WorldRaidPartyChangeIdxResp>(
            task,
            new WorldRaidPartyChangeIdxReq { SrcIndexNum = from, DstIndexNum = to },
            _ => callback?.Invoke(),
            _ => WorldRaid.instance.MyWorldRaidTeam.TakeBackChange(from, to)
        );

    /// <summary>
    /// Pages count from zero: page 0 asks from StartRanking 0, page 2 from 200. The Season tab asks
    /// for the previous ranking.
    /// </summary>
    public static IEnumerator RequestWorldRanking(Coroutine task, int page, WorldRaid.TabType tabType, Action<bool>? callback)
    {
        var request = new WorldRaidRankingReq
        {
            StartRanking = page * RanksOnPage,
            RowCount = RanksOnPage - 1,
            IsPrevRanking = tabType == WorldRaid.TabType.Season,
        };
        return Ask<WorldRaidRankingResp>(task, request, Take, Take);

        void Take(WorldRaidRankingResp answer) => WorldRaid.instance.ResponseRankingList(answer, tabType, callback);
    }

    public static IEnumerator RequestWorldRaidGameLog(Coroutine task, Action<WorldRaidGameLogResp>? afterCallback) =>
        Ask(task, new WorldRaidGameLogReq(), afterCallback);

    public static IEnumerator RequestWorldRaidStart(Coroutine task) =>
        Ask<WorldRaidStartResp>(task, new WorldRaidStartReq(), static answer =>
        {
            // SingleGameRedirect is the handler of this type; if the link is lost during the raid,
            // it picks WorldRaidResume by the dungeon type.
            QelRedirector.Play(eRedirect.singleGame);
            WorldRaid.instance.ResponseWorldRaidStart(answer);
        }, static answer =>
        {
            // Only a season that is over gets the dialog, whose closing leads to the challenge
            // view. Other refusals end here without a further step.
            if (answer.ResultCode != ResultCode.WorldRaidSeasonOff) return;
            uPopupCommon.OpenUI(PopupType.Default, 11265,
                static _ => SceneManager.instance!.ChangeView(eMainViewType.LobbyChallengeView));
        });

    /// <summary>A fight that isn't counted ends before it begins: the player hears why and goes to the town.</summary>
    public static IEnumerator RequestWorldRaidStartComplete(Coroutine task, Action<bool>? afterCallback) =>
        Ask<WorldRaidStartCompleteResp>(task, new WorldRaidStartCompleteReq(), _ => afterCallback?.Invoke(true), answer =>
        {
            ToLobbyAfter(answer);
            afterCallback?.Invoke(false);
        }, missing: () =>
        {
            // No answer means there is no result code to explain, so the time-out text is shown
            // instead; the callback hears false as after a refusal.
            ToLobbyAfter(TimeOutString());
            afterCallback?.Invoke(false);
        });

    public static IEnumerator RequestWorldRaidEnd(Coroutine task, PvPStatisticInfo statistics)
    {
        var raid = WorldRaid.instance;
        // This method is no iterator, so the clear time is fixed when it is called and not when
        // the coroutine first runs. It must be set before the request is built, which reads it
        // back as PlayTime, cut to whole seconds: 83.9 becomes 83.
        raid.SetClearTime(QelTime.StageTime);
        var request = new WorldRaidEndReq
        {
            GameToken = Battle.instance.GameToken,
            AllyStatistics = statistics.allyStatistics,
            EnemyStatistics = statistics.enemyStatistics,
            PlayTime = (int)raid.GetClearTime(),
        };
        return End<WorldRaidEndResp>(task, request, raid.ResponseWorldRaidEnd, seconds: WorldRaidEndTime);
    }

    /// <summary>
    /// Refusals reach the same WorldRaid method as successes, so it must cope with an answer that
    /// carries no reward.
    /// </summary>
    public static IEnumerator RequestWorldRaidSeasonReward(Coroutine task) =>
        Ask<WorldRaidSeasonRewardResp>(task, new WorldRaidSeasonRewardReq(), WorldRaid.instance.ResponseWorldRaidSeasonReward,
            WorldRaid.instance.ResponseWorldRaidSeasonReward);
}
