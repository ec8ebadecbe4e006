/*
 * Requests for profile, mail, statistics, tutorial, attendance, dungeons, guild war and draws that
 * send nothing to the server. They all hand over to Missing, which notes the name of the request,
 * calls a callback if it was given one, and ends. Only the dungeon and guild war requests pass a
 * callback on; with the others the caller's callback isn't invoked, and the end of the coroutine
 * is the only sign.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using Halvex;
using Host;
using Qel.Shared;

/// <summary>Requests of the player's account and of the ways to the contents.</summary>
public static partial class ProtocolLobby
{
    [Pending("profile requests")]
    public static IEnumerator UserProfileChange(Coroutine task, int type, object value, Action<PlayerInfoSetResp>? callBack) => Missing();

    [Pending("profile requests")]
    public static IEnumerator RequestUserProfile(Coroutine task, long userID, Action<UserProfile>? profileCallback) => Missing();

    [Pending("profile requests")]
    public static IEnumerator RequestUserProfiles(Coroutine task, List<long> userIDList, Action? profileCallback) => Missing();

    [Pending("mail requests")]
    public static IEnumerator RequestMail(Coroutine task, Action? callback) => Missing();

    [Pending("mail requests")]
    public static IEnumerator RecieveMailReward(Coroutine task, uMailSlot.RequestMailInfo requestInfo) => Missing();

    [Pending("statistics requests")]
    public static IEnumerator RequestUserResourceStatistics(Coroutine task, Action<GetResourceStatisticsResp>? callBack) => Missing();

    [Pending("statistics requests")]
    public static IEnumerator RequestAlramStatistics(Coroutine task, bool isLogin, Action? callback) => Missing();

    [Pending("statistics requests")]
    public static IEnumerator RequestUIMoveNoti(Coroutine task, string prevUI, string nextUI, int stayTime) => Missing();

    [Pending("tutorial requests")]
    public static IEnumerator RequestTutorialStart(Coroutine task, List<TutorialStep> tutorialList) => Missing();

    [Pending("attendance requests")]
    public static IEnumerator AttendanceReq(Coroutine task, Action? callback) => Missing();

    /// <summary>
    /// The caller hears false, so whoever waits for the callback goes on as after a request that
    /// failed. A null callBack is skipped.
    /// </summary>
    [Pending("dungeon requests")]
    public static IEnumerator OnHeroDungeon(Coroutine task, Action<bool>? callBack) => Missing(() => callBack?.Invoke(false));

    [Pending("dungeon requests")]
    public static IEnumerator OnMazeInfoReq(Coroutine task, Action<bool>? callBack) => Missing(() => callBack?.Invoke(false));

    /// <summary>
    /// Unlike the dungeon requests this one reports true, so the caller goes on as if it had
    /// succeeded, though no field info has been fetched.
    /// </summary>
    [Pending("guild war requests")]
    public static IEnumerator RequestGuildWarFieldInfo(Coroutine task, Action<bool>? callBack) => Missing(() => callBack?.Invoke(true));

    [Pending("draw requests")]
    public static IEnumerator OnDrawingReady(Coroutine task, Action? callback) => Missing();

    [Pending("draw requests")]
    public static IEnumerator OnDrawing(Coroutine task, int treasureID, bool free, Action? callback) => Missing();

    [Pending("draw requests")]
    public static IEnumerator OnUnlimitDrawing(Coroutine task, int treasureID, Action? callback) => Missing();

    [Pending("draw requests")]
    public static IEnumerator OnUnlimitAccept(Coroutine task, int treasureID, bool accept, Action? callback) => Missing();

    /// <summary>
    /// Being an iterator, it does nothing until the coroutine is stepped: a request that is called
    /// but not run leaves no note and calls nobody. The compiler fills name with the calling
    /// method, so OnHeroDungeon arrives here as "OnHeroDungeon".
    /// </summary>
    private static IEnumerator Missing(Action? callback = null, [CallerMemberName] string name = "")
    {
        // The name is handed on explicitly, so that the note speaks of the request and not of this
        // shared helper.
        Pending.Note(name);
        callback?.Invoke();
        yield break;
    }
}
