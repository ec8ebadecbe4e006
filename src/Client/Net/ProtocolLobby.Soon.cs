/*
 * Lobby requests for chat, achievements and events that ask the server nothing: when the coroutine
 * is first stepped it leaves a note and ends, without calling the callback, so callers must go by
 * its end.
 */
using System.Collections;
using Halvex;
using Host;

public static partial class ProtocolLobby
{
    [Pending("chat requests")]
    public static IEnumerator RequsetChattingSubscribe(Coroutine task, byte channelType, long subId, Action? callback)
    {
        Pending.Note();
        yield break;
    }

    [Pending("achievement requests")]
    public static IEnumerator AchievementRecordReq(Coroutine task, Action? callback)
    {
        Pending.Note();
        yield break;
    }

    [Pending("event requests")]
    public static IEnumerator RequestEventList(Coroutine task, Action? callback)
    {
        Pending.Note();
        yield break;
    }
}
