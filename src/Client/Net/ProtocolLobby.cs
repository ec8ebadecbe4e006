using System.Collections;
using Host;

/// <summary>One task for each request to the lobby server.</summary>
[Pending("requests to the lobby server")]
public static partial class ProtocolLobby
{
    [Pending("requests to the lobby server")]
    public static IEnumerator RequsetChattingSubscribe(Halvex.Coroutine coroutine, int channelType, int subId, Action<Qel.Shared.ChattingSubscribeResp>? callback)
    {
        Pending.Note();
        yield break;
    }

    [Pending("requests to the lobby server")]
    public static IEnumerator AchievementRecordReq(Halvex.Coroutine coroutine, Action? callback)
    {
        Pending.Note();
        yield break;
    }

    [Pending("requests to the lobby server")]
    public static IEnumerator RequestEventList(Halvex.Coroutine coroutine, Action? callback)
    {
        Pending.Note();
        yield break;
    }
}
