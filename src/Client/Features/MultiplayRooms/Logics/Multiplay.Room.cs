/*
 * Talks to the room server: it enters a room, changes the own member's state and measures the
 * ping. The methods are coroutines that wait on the caller's task and then take the answer from
 * it. Both logins by invitation lead to RequestLogin, which like the relogin goes through
 * EnterRoom: first the link, then the request. TakeRoom then stores the party id, which state
 * changes and pings send along. pings_ connects RequestMultiplayPing with OnServerDisconnected, so
 * that a lost link ends the waits.
 */
using System.Collections;
using Halvex;
using Qel.Shared;
using QelNotify;
using static ProtocolLobby;
using Clock = Host.Clock;

namespace Qel.Logics;

// What is asked of the room server.
public partial class Multiplay
{
    // In seconds.
    private const double ConnectTime = MultiPlayConst.LoginTimeOut, LoginTime = 30, LinkPoll = .5;

    private const string LinkGivenUp = "[[Multiplay]] Multiplay Client Connect is false -- Redirect Play state is false";

    /// <summary>
    /// Waits of the pings under way. A wait that is no longer in here has been given up by
    /// OnServerDisconnected.
    /// </summary>
    private readonly List<Yield> pings_ = [];

    private static MultiplayClient Link => NetDevice.instance!.MultiplayClient;

    /// <summary>
    /// An open connection alone isn't enough. After a loss the room has to be entered again too,
    /// and the redirection tells whether that is done.
    /// </summary>
    private static bool IsInRoom => Link.Connected && NetDevice.instance!.MultiGameRedirect.Redirected;

    /// <summary>A lost link will be made anew.</summary>
    private static bool IsLinkKept => QelRedirector.IsPlay(eRedirect.multiGame) || QelRedirector.IsPlay(eRedirect.multiplayClient);

    public static IEnumerator RequestMultiplayLogin(Coroutine task, Shared.MultiplayInvitation invitationInfo, Action<bool>? callback)
    {
        QelDebug.Log("[[Multiplay]] Called Request Multiplay Login---");
        return RequestLogin(task, invitationInfo.PartyId, invitationInfo.ServerIP, invitationInfo.ServerPort, callback);
    }

    public static IEnumerator RequestMultiplayLoginByInvite(Coroutine task, InviteInfo inviteInfo, Action<bool>? callback)
    {
        QelDebug.Log("[[Multiplay]] Called Request invite Multiplay Login---");
        return RequestLogin(task, inviteInfo.PartyID, inviteInfo.IP, inviteInfo.Port, callback);
    }

    /// <summary>Connects the room link and enters the room. Its state isn't taken from the answer, but from the broadcast that
    /// follows.</summary>
    public static IEnumerator RequestLogin(Coroutine task, int partyId, string host, int port, Action<bool>? callback) =>
        EnterRoom<MultiplayLoginResp>(task, new MultiplayLoginReq { PartyId = partyId }, host, port, LoginTime, answer =>
        {
            // No answer fails this test just as a refusal does, so both close the link and report
            // false. A message is chosen here only for a refusal, as silence has no result code.
            if (answer is { Result: true })
            {
                TakeRoom(partyId, answer.MultiplayInfo);
                Chat.instance.GetInviteInfo(partyId)?.SetComplete();
                // IsLinkKept looks at these two, so from here on a state change may wait for a
                // lost link to come back.
                QelRedirector.Play(eRedirect.multiplayClient);
                QelRedirector.Play(eRedirect.multiGame);
                NetDevice.instance!.TestConnectMultiplay();
            }
            else
            {
                CloseRoomLink();
                if (answer is not null) ShowRefusedLogin(answer);
            }
            callback?.Invoke(answer is { Result: true });
        });

    /// <summary>For the developers' test. After a real loss <see cref="MultiGameRedirect"/> logs in again.</summary>
    public static IEnumerator RequestMultiplayReLogin(Coroutine task, Action<bool>? callback)
    {
        QelDebug.Log("[[Multiplay]]--------- Try RequestMultiplayRelogin -----------");
        var request = new MultiplayReLoginReq { PartyId = Link.PartyID };
        return EnterRoom<MultiplayReLoginResp>(task, request, Link.RemoteHost, Link.RemotePort, Config.Coroutine.DefaultTimeout, answer =>
        {
            // Silence calls nobody back; callback hears only of an answer.
            if (answer is null) return;
            // The room's state is taken from a refusal as well, if one comes along with it.
            if (answer.MultiplayInfo?.RoomInfo is { } room) RoomState = room.RoomState;
            if (answer.Result) TakeRoom(request.PartyId, answer.MultiplayInfo);
            else Explain(answer, ShownMessages.Count);
            callback?.Invoke(answer.Result);
        });
    }

    /// <summary>Asks for a state of the own member. It waits for a link that is coming back, and asks once more after a silence, except on
    /// leaving.</summary>
    public static IEnumerator RequestMultiplayChangeState(Coroutine task, byte state, Action<bool>? callback)
    {
        void Fail(string why)
        {
            QelDebug.LogError(why);
            callback?.Invoke(false);
        }

        // Looks every half second and has no time limit of its own: it goes on while the link is
        // being remade, and reports false once that has been given up.
        while (!IsInRoom)
        {
            yield return task.WaitForSeconds(LinkPoll);
            if (IsLinkKept) continue;
            Fail(LinkGivenUp);
            yield break;
        }
        bool leaves = state == MultiplayStateType.Exit;
        double beat = Config.HeartbeatInterval, start = Clock.RealTime;
        // The party id is fixed here. It is compared later to notice that the player has changed
        // rooms during the wait.
        var request = new MultiplayChangeStateReq { UserId = User.MyId, PartyId = Battle.instance.PartyID, MultiplayState = state };
        // Leaving waits a single beat, so that the player isn't held up. Otherwise the wait is one
        // beat longer than the failures the keepalive allows, with 3 assumed for another strategy.
        // An interval of 5 seconds would then give 5 * 4 = 20.
        int beats = leaves ? 1 : 1 + ((Link.HeartbeatStrategy as KeepaliveStrategy)?.MaxFailuerCount ?? 3);
        yield return task.WaitForResponse(request, new MultiplayChangeStateResp(), beat * beats);

        // Asks again only after silence, when not leaving, in the same party, and with more than
        // one beat left of the default timeout. With a timeout of 30 and a beat of 5, less than 25
        // seconds may have passed.
        if (
            task.Result is null
            && !leaves
            && Battle.instance.PartyID == request.PartyId
            && Clock.RealTime - start < Config.Coroutine.DefaultTimeout - beat
        )
        {
            double spent = 0;
            // The clock starts anew, since the link now gets one beat to come back. If it is there
            // already, the body is skipped and spent stays 0.
            for (start = Clock.RealTime; !IsInRoom;)
            {
                spent = Clock.RealTime - start;
                if (spent < beat) yield return task.WaitForSeconds(LinkPoll);
                // spent was measured before the pause, so the loop turns once more to look at
                // IsInRoom before it fails for lack of time.
                if (spent < beat && IsLinkKept) continue;
                Fail(spent < beat ? LinkGivenUp : "[[Multiplay]] Multiplay Client Connect is false -- timeout");
                yield break;
            }
            // Sends the same request and waits for the rest of the beat, but at least a second. Of
            // 5 seconds, 2 spent leave 3, while 4.5 spent still give 1.
            yield return task.WaitForResponse(request, new MultiplayChangeStateResp(), Math.Max(beat - spent, 1));
        }
        // The player is in another party by now, so the outcome is dropped and nobody is called
        // back. A party id of 0 goes on and is reported.
        if (Battle.instance.PartyID != 0 && Battle.instance.PartyID != request.PartyId) yield break;
        var answer = Receive<MultiplayChangeStateResp>(task, Block.None);
        // A refusal counts as success if the member is further on already: asked for ReadyOn and
        // refused in Battle, callback gets true.
        bool reached = answer is not null && (answer.Result || IsPast(answer, state));
        if (answer is not null && !reached)
        {
            QelDebug.Log("[[Multiplay]] <color=red> Response Done -- Result : false </color>");
            Explain(answer, ShownMessages.Count);
        }
        callback?.Invoke(reached);
    }

    public static IEnumerator RequestMultiplayChangeAppState(Coroutine task, byte state)
    {
        yield return task.WaitForResponse(
            new MultiplayChangeAppStateReq { UserId = User.MyId, AppState = state },
            new MultiplayChangeAppStateResp()
        );
        // Nobody waits for the outcome; a refusal is merely passed on to be explained quietly.
        Explain(task.Result as Response, ShownMessages.Count, quietly: true);
    }

    public static IEnumerator RequestMultiplayPing(Coroutine task, Action? callBack)
    {
        // Without an own member there is nothing to store a ping in. callBack still runs, though
        // no request is sent.
        if (Battle.instance.GetMyInfo() is not { } me)
        {
            QelDebug.LogError($"Cannot find player info (MyUserId: {User.MyId})");
            callBack?.Invoke();
            yield break;
        }
        // Frames per second from the last frame's time, cut to fit a byte: 0.02 seconds give 50,
        // while 0.002 would give 500 and become 255.
        me.fps = (byte)Math.Min(1 / QelTime.DeltaTime, byte.MaxValue);
        var request = new MultiplayPingReq { PartyId = Battle.instance.PartyID, FPS = me.fps };
        var wait = Send<MultiplayPingResp>(task, request, Block.None);
        // Entered before the wait begins, so a disconnection in the meantime can find and cancel
        // it.
        instance.pings_.Add(wait);
        yield return wait;
        // If the wait is gone from the list, the link has ended; the coroutine stops without
        // storing a ping or calling back.
        if (!instance.pings_.Remove(wait)) yield break;
        if (Receive<MultiplayPingResp>(task, Block.None, quietly: true) is not { } answer) yield break;
        me.ping = answer.Ping;
        callBack?.Invoke();
    }

    /// <summary>Nobody misses a ping that was under way when its link ended.</summary>
    private void OnServerDisconnected(ServerDisconnected news)
    {
        if (news.redirectType != eRedirect.multiplayClient) return;
        // Copies the waits that can be cancelled and empties the list before cancelling. A ping
        // that resumes through Cancel thus finds its wait removed and stops.
        var lost = pings_.OfType<QelRedirectWaitForEvent>().ToList();
        pings_.Clear();
        lost.ForEach(static wait => wait.Cancel());
    }

    /// <param name="done">Gets nothing when the server can't be reached or keeps silent.</param>
    private static IEnumerator EnterRoom<T>(
        Coroutine task,
        MultiplayRequest request,
        string host,
        int port,
        double seconds,
        Action<T?> done
    )
        where T : MultiplayResponse, new()
    {
        NetDevice.instance!.StartUpMultiplay(request.PartyId, host, port, null);
        yield return task.WaitForEvent(new LinkSessionConnected { LinkName = Link.Name }, ConnectTime);
        // The link decides and not the event, because the wait also ends when ConnectTime runs
        // out.
        if (!Link.Connected)
        {
            QelDebug.LogError("[[Multiplay]] The room server can't be reached.");
            // A failure tells the player by itself, silence doesn't.
            if (task.Result is null) Link.TellUnreachable();
            // Ends the attempt before reporting, so that no connection comes up later for a login
            // already given up.
            Link.Disconnect();
            done(null);
            yield break;
        }
        // Callers fill in the party; the user is added here for both kinds of login.
        request.UserId = User.MyId;
        yield return task.WaitForResponse(request, new T(), seconds);
        done(Receive<T>(task, Block.None));
    }

    /// <summary>
    /// The party id is stored even when the answer carries no room. Roles and members are taken
    /// only from a room, and a missing member list adds nobody.
    /// </summary>
    private static void TakeRoom(int partyId, MultiplayInfo? room)
    {
        Battle.instance.PartyID = partyId;
        if (room is null) return;
        SetRoles(room.LeaderID, room.SimulatorID);
        foreach (var member in room.Members ?? []) Battle.instance.AddPlayer(member);
    }

    /// <summary>
    /// Chooses the message by result code: a room that is gone, with its own text during a return,
    /// a full party, and the general explanation for the rest.
    /// </summary>
    private static void ShowRefusedLogin(Response answer)
    {
        RoomReturn.Refuse();
        if (answer.ResultCode is ResultCode.ProcessedAlready or ResultCode.MultiPlayResultReqNotExistRoom)
            Toast(RoomReturn.IsUnderWay ? RoomReturn.TooLateText : Texts.PartyGone);
        else if (answer.ResultCode == ResultCode.UserPartyFull) Toast(Texts.PartyFull);
        else Explain(answer, ShownMessages.Count);
    }

    /// <summary>The room has refused a step only because the member has come further already.</summary>
    private static bool IsPast(MultiplayChangeStateResp refusal, byte asked) =>
        refusal.ResultCode is not (ResultCode.InvalidParameter or ResultCode.MultiPlayResultReqNotExistRoom)
        && asked
            is MultiplayStateType.ReadyOff
                or MultiplayStateType.ReadyOn
                or MultiplayStateType.Enter
                or MultiplayStateType.EnterComplated
                or MultiplayStateType.Battle
        && refusal.MultiplayState
            is MultiplayStateType.Enter
                or MultiplayStateType.EnterComplated
                or MultiplayStateType.Battle
                or MultiplayStateType.Result
        && refusal.MultiplayState > asked;
}
