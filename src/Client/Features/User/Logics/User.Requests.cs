using System.Collections;
using Halvex;
using Qel.Events.Hero;
using Qel.Helpers;
using Qel.Shared;
using QelNotify;

namespace Qel.Logics;

/// <summary>What the account asks of the server.</summary>
public partial class User
{
    private const int ChangeLeader = 1;

    // The log tells once in a run how the season's end was reached.
    private static bool seasonendlog, calculateinglog, calculateendlog;

    static User() => Host.World.OnReset(static () => seasonendlog = calculateinglog = calculateendlog = false);

    /// <summary>Makes a hero the one that others see.</summary>
    public void SetLeaderHero(long heroId) => RequestUserProfileChange(ChangeLeader, heroId, answer =>
    {
        LeaderHeroChange.TempInstance.BroadCast();
        if (answer.Result) HeroEvent.OnSetLeader(heroId);
    });

    /// <summary>Type 1 with a hero's id changes the leader, type 2 with a text the nickname.</summary>
    public static void RequestUserProfileChange(int type, object value, Action<PlayerInfoSetResp>? callback) =>
        ClientCoroutine.Start(ProtocolLobby.UserProfileChange, type, value, callback);

    public static void RequestMailReceive(RequestMailInfo requestInfo) =>
        CheckConnectionCoroutine.Start(ProtocolLobby.RecieveMailReward, requestInfo);

    /// <summary>Tells the server that the player went from one view to another.</summary>
    public static void RequestUIMoveNoti(string prev, string next, int staytime)
    {
        if (AuthNetwork.Authenticated) ClientCoroutine.Start(ProtocolLobby.RequestUIMoveNoti, prev, next, staytime);
    }

    /// <summary>Asks which contents are open and when the seasons end. Calls back whatever comes, but not while the connection is being
    /// restored.</summary>
    public static void RequestContentsStatus(Action? callback)
    {
        if (!QelRedirector.isProcessRedirect) ClientCoroutine.Start(CoContentsStatus, callback);
    }

    private static IEnumerator CoContentsStatus(Coroutine task, Action? callback) =>
        ProtocolLobby.Ask<ContentsStatusResp>(task, new ContentsStatusReq(), instance.OnContentsStatus, after: callback, missing: callback,
            block: ProtocolLobby.Block.None, quietly: true);

    private void OnContentsStatus(ContentsStatusResp answer)
    {
        QelDebug.Log(
            $"Seasons: occupation {answer.OccupyPvPSeasonStart} - {answer.OccupyPvPSeasonEnd}, "
                + $"competition {answer.CompetitonPvPSeasonStart} - {answer.CompetitonPvPSeasonEnd}, arena {answer.GrandArenaSeasonStart} - {answer.GrandArenaSeasonEnd}, "
                + $"now {TimeHelper.GetUtcNow()}"
        );
        Repository.contentsStatus_ = answer.Status;
        SetOccupationSeason(answer);
        CompetitionPvP.instance.SetSeasonTime(answer.CompetitonPvPSeasonStart, answer.CompetitonPvPSeasonEnd);
        CompetitionPvP.instance.SetSeasonCalcTime(answer.CompetitonPvPSeasonEnd, answer.CompetitonPvPSeasonCalcTime);
        Arena.instance.SetSeasonTime(answer.GrandArenaSeasonStart, answer.GrandArenaSeasonEnd);
    }

    // Occupation seasons last a day, so once the ranks are final the next one runs.
    private static void SetOccupationSeason(ContentsStatusResp answer)
    {
        var (start, end) = (answer.OccupyPvPSeasonStart, answer.OccupyPvPSeasonEnd);
        var confirmed = end.AddSeconds(answer.OccupyPvPSeasonCalcTime);
        var now = TimeHelper.GetUtcNow();
        if (now >= confirmed) (start, end, confirmed) = (start.AddDays(1), end.AddDays(1), confirmed.AddDays(1));
        var season = OccupyPvP.instance;
        (season.OccupyPvPSeasonStart, season.OccupyPvPSeasonEnd, season.SeasonRankConfirm) = (start, end, confirmed);
        LogOnce(ref seasonendlog, nameof(seasonendlog), end);
        LogOnce(ref calculateinglog, nameof(calculateinglog), end.AddMinutes(6));
        LogOnce(ref calculateendlog, nameof(calculateendlog), confirmed);

        void LogOnce(ref bool logged, string what, DateTime due)
        {
            if (logged || now < due) return;
            logged = true;
            QelDebug.Log($"TimeTestLog :: {what} start : {start} end : {end} now : {DateTime.UtcNow} getutc : {now} ");
        }
    }
}
