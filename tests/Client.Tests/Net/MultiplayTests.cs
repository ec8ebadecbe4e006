/*
 * Runs the client's multiplayer code against a room server in the same process, over a real
 * loopback connection, and checks outcomes, alerts and whether link and redirect are given up. The
 * constructor starts the game, makes user 7 the player, records alerts and opens the server. Most
 * tests log in with LogIn, queue an answer or leave the queue empty, start a request as a
 * coroutine and let PlayUntil run the game until its callback or an alert has come. The server
 * works in a flow of its own, so tests share only thread-safe state with it.
 */
using System.Collections;
using System.Collections.Concurrent;
using Halvex;
using Host;
using Qel.Logics;
using Qel.Shared;
using QelNotify;
using Asked = Qel.Shared.MultiplayStateType;
using Steps = Qel.Shared.MultiplayRoomStateType;

namespace Client.Tests.Net;

/// <summary>The room logic, against a room server that answers as each test says.</summary>
public class MultiplayTests : ClientWorld
{
    private const int RoomId = 5;
    private const long Me = 7;

    private readonly Hub hub = new();
    private readonly ScriptedRoom room = new();
    /// <summary>
    /// The alerts raised through OpenMessageBox, in their order. An empty list means that the
    /// player was not alerted.
    /// </summary>
    private readonly List<(eAlertType Type, int Code)> alerts = [];

    public MultiplayTests()
    {
        GameStart.Run();
        Step();
        AuthNetwork.CompleteAuth(new AuthResp { UserId = Me });
        Qel.Logics.User.instance.SetUserInfo(new() { Profile = new() { Id = Me } });
        OpenMessageBox.Regist(box => alerts.Add((((OpenMessageBox)box).type, ((OpenMessageBox)box).resultCode)));
        hub.Attach(new SingleThreadFlow("room").Add(room));
        hub.Start();
        // Port 0 lets the system choose a free port, which the tests read from LocalEndPoint.
        room.Listen("127.0.0.1", 0);
        QelRedirector.redirects.AddRange([NetDevice.instance!.MultiplayClient, NetDevice.instance.MultiGameRedirect]);
    }

    public override void Dispose()
    {
        // The server's flow ends before the base class takes down the world that it sends to.
        hub.Stop();
        base.Dispose();
    }

    [Fact]
    public void The_steps_towards_a_battle_count_only_for_who_has_asked_for_them()
    {
        Assert.True(LogIn());
        List<(byte, byte)> announced = [];
        MultiplayChangeRoomState.Regist(news => announced.Add((((MultiplayChangeRoomState)news).beforeState, ((MultiplayChangeRoomState)news).roomState)));
        // This AllReady comes before the member is ready and must go unannounced, while WaitReady
        // counts for everybody. Once he is ReadyOn, Enter is still skipped, as he hasn't asked for
        // it, and the second AllReady counts. Had one of the skipped steps been taken, it would
        // show up as the state before in a later pair.
        room.Broadcast(new MultiplayChangeRoomStateBroad { RoomState = Steps.AllReady });
        room.Broadcast(new MultiplayChangeRoomStateBroad { RoomState = Steps.WaitReady });
        room.Broadcast(new MultiplayChangeStateBroad { UserMultiplayState = [new() { UserId = Me, MultiplayState = Asked.ReadyOn }] });
        room.Broadcast(new MultiplayChangeRoomStateBroad { RoomState = Steps.Enter });
        room.Broadcast(new MultiplayChangeRoomStateBroad { RoomState = Steps.AllReady });
        PlayUntil(() => announced.Count == 2);
        Assert.Equal([(Steps.None, Steps.WaitReady), (Steps.WaitReady, Steps.AllReady)], announced);

        Multiplay.RoomState = Steps.AllReady;
        Multiplay.instance.OnUpdate(1);
        // Entering Result sets the wait to 3, whatever the step before has left of its own. An
        // update of 9 is more than that, and the rest stops at 0 instead of going below.
        Multiplay.RoomState = Steps.Result;
        Assert.Equal(3, Multiplay.RemainRoomWaitTime);
        Multiplay.instance.OnUpdate(9);
        Assert.Equal(0, Multiplay.RemainRoomWaitTime);
    }

    /// <summary>
    /// A refusal passes as success only with ProcessedAlready and a held state further along the
    /// same way, as when ReadyOn is asked and Enter is held. FailBattle is no later step of a
    /// Battle, and Exit isn't reached by holding Result.
    /// </summary>
    [Theory]
    [InlineData(Asked.ReadyOn, Asked.Enter, ResultCode.ProcessedAlready, true)]
    [InlineData(Asked.Battle, Asked.Result, ResultCode.ProcessedAlready, true)]
    [InlineData(Asked.Enter, Asked.Battle, ResultCode.InvalidParameter, false)]
    [InlineData(Asked.Battle, Asked.FailBattle, ResultCode.ProcessedAlready, false)]
    [InlineData(Asked.Exit, Asked.Result, ResultCode.ProcessedAlready, false)]
    public void A_refused_step_is_no_failure_where_the_member_is_past_it(byte asked, byte held, int code, bool succeeds)
    {
        LogIn();
        room.Answers.Enqueue(new MultiplayChangeStateResp { ResultCode = code, MultiplayState = held });
        Assert.Equal(succeeds, Outcome<bool>((task, done) => Multiplay.RequestMultiplayChangeState(task, asked, done)));
        // A step that counts as reached stays quiet, and a failed one is alerted once.
        Assert.Equal(succeeds ? 0 : 1, alerts.Count);
    }

    [Theory, InlineData(Asked.Enter, 2), InlineData(Asked.Exit, 1)]
    public void Silence_is_met_with_one_more_try_except_on_leaving(byte state, int tries)
    {
        LogIn();
        bool? reached = null;
        Coroutine.Start(task => Multiplay.RequestMultiplayChangeState(task, state, result => reached = result));
        // LogIn has used up the queued answer, so each request from here on only raises
        // Unanswered. Every round waits until the server has the request, makes sure that nothing
        // was reported yet, and then lets the wait run out. For Enter the second request has to
        // arrive by itself after the first wait.
        for (int sent = 1; sent <= tries; sent++)
        {
            PlayUntil(() => room.Unanswered == sent);
            Assert.Null(reached);
            WaitForEvent.ExpireAll();
        }
        PlayUntil(() => reached is not null);
        Assert.False(reached);
    }

    [Fact]
    public void A_log_in_fails_at_a_full_room_and_where_nobody_listens()
    {
        Assert.False(LogIn(new() { ResultCode = ResultCode.UserPartyFull }));
        // A refused login has to undo what it set up: the party is forgotten and the link closed.
        Assert.Equal((0, false), (Qel.Logics.Battle.instance.PartyID, NetDevice.instance!.MultiplayClient.Connected));
        Assert.Empty(alerts);

        // The port is read while the server still listens, because the last login needs it after
        // Close.
        int port = room.LocalEndPoint!.Port;
        room.Close();
        Assert.False(Outcome<bool>((task, done) => Multiplay.RequestLogin(task, RoomId, "::1", port, done)));
    }

    [Fact]
    public void A_room_server_that_stays_silent_is_told_of_once_even_if_it_refuses_later()
    {
        bool? entered = null;
        Coroutine.Start(task => Multiplay.RequestLogin(task, RoomId, "::1", room.LocalEndPoint!.Port, result => entered = result));
        WaitForEvent.ExpireAll();
        PlayUntil(() => entered is not null && Logged.Contains("Error: MultiplayClient Connection error"));
        Assert.False(entered);
        Assert.Equal([(eAlertType.CallbackOK, 0)], alerts);
    }

    [Fact]
    public void A_refused_result_leads_off_the_field()
    {
        LogIn();
        // This handler posts the refusal within the process, so no answer has to be queued at the
        // room server.
        new MultiplayResultReq().Bind(static (MultiplayResultReq request) => new MultiplayResultResp { ResultCode = 216 }.InResponseOf(request).Post());
        Coroutine.Start(static task => Multiplay.RequestMultiplayResult(task, static _ => Assert.Fail("There is no result.")));
        PlayUntil(() => alerts.Count > 0);
        Assert.Equal([(eAlertType.CallbackOK, 216)], alerts);
        Assert.False(NetDevice.instance!.MultiplayClient.Connected || QelRedirector.IsPlay(eRedirect.multiGame));
    }

    [Fact]
    public void Who_is_cut_off_hears_of_it_within_ten_seconds_and_can_leave_at_once()
    {
        LogIn();
        Multiplay.RoomState = Steps.Battle;
        float lost = Clock.RealTime;
        PlayUntil(static () =>
        {
            // An update of 0 lets no countdown of the room move on, so the dialog can only come
            // from the lost contact.
            Multiplay.instance.OnUpdate(0);
            return UIManager.GetUI<uPopupCommon>(eUIType.common_CommonPopup) is { ConfirmCallback: not null };
        });
        // The lower bound matters too: a dialog that comes at once would fail the test.
        Assert.InRange(Clock.RealTime - lost, 5, 10);
        // Input is blocked on purpose. The dialog has to count as a way out all the same, and
        // confirming it ends the redirect and with it that way out.
        UIBlocking.On(true);
        Assert.True(QelRedirector.IsPlay(eRedirect.multiGame) && UIBlocking.HasWayOut);
        UIManager.GetUI<uPopupCommon>(eUIType.common_CommonPopup)!.OnConfirm();
        Assert.False(QelRedirector.IsPlay(eRedirect.multiGame) || UIBlocking.HasWayOut);
    }

    [Fact]
    public void The_way_back_into_a_fight_stays_open_until_he_is_in_or_the_room_refuses()
    {
        const int Stage = 60101;
        DungeonTable.table_.AddData(Stage, new() { Index = Stage, DungeonType = (short)DungeonType.Raid });
        // The invitation stays in a variable because its address is changed below, and the next
        // try has to read the new one from this object.
        var way = new Qel.Shared.MultiplayInvitation
        {
            InviterNic = Inviters.Return, PartyId = RoomId, BattleIndex = Stage, Difficulty = 1, ServerIP = "::1", ServerPort = room.LocalEndPoint!.Port,
        };
        Multiplay.OnMultiplayInvitationNoti(new() { MultiplayInvitation = way });
        // The way to the first picture closes dialogs.
        PlayUntil(static () => Qel.Helpers.ContentHelper.CurrentView == eMainViewType.ScriptPatchView);
        var asking = Qel.CoroutineSystem.Play(RoomReturn.Ask());
        // Confirms the first question. The try fails, and the question has to come back instead of
        // the way being given up.
        PlayUntil(GoesBack); // nobody listens there
        PlayUntil(static () => Question() != null);
        way.ServerIP = "127.0.0.1";
        PlayUntil(() =>
        {
            // One refusal is kept ready for whichever try gets through. The question is confirmed
            // whenever it is up, until the answer that the room no longer exists ends the
            // coroutine.
            if (room.Answers.IsEmpty) room.Answers.Enqueue(new MultiplayLoginResp { ResultCode = ResultCode.MultiPlayResultReqNotExistRoom });
            GoesBack();
            return !asking.isPlaying;
        });

        static uPopupCommon? Question() =>
            UIManager.instance!.SafeArea!.GetComponentsInChildren<uPopupCommon>().FirstOrDefault(static one => one.ConfirmCallback is not null);

        // Confirms the question if there is one and tells whether there was, so it can serve as
        // the condition of a loop.
        static bool GoesBack()
        {
            var question = Question();
            if (question != null) question.OnConfirm();
            return question != null;
        }
    }

    /// <summary>
    /// Starts a request, runs the game until the callback has been called and returns what it was
    /// given. Single fails if the callback has been called twice by then.
    /// </summary>
    private static T Outcome<T>(Func<Coroutine, Action<T>, IEnumerator> request)
    {
        List<T> told = [];
        Coroutine.Start(task => request(task, told.Add));
        PlayUntil(() => told.Count > 0);
        return Assert.Single(told);
    }

    /// <summary>
    /// Queues the answer before the request goes out, since the server takes answers in their order
    /// and leaves a request alone when there is none. Without an argument it is a success that
    /// names the player as leader and only member.
    /// </summary>
    private bool LogIn(MultiplayLoginResp? answer = null)
    {
        var me = new MultiplayMember { UserId = Me, MultiplayState = Asked.ReadyOff, PlayerProfile = new() { UserProfile = new() { Id = Me } } };
        room.Answers.Enqueue(answer ?? new() { Result = true, MultiplayInfo = new() { LeaderID = Me, Members = [me] } });
        return Outcome<bool>((task, done) => Multiplay.RequestLogin(task, RoomId, "127.0.0.1", room.LocalEndPoint!.Port, done));
    }

    private sealed class ScriptedRoom() : TcpServer("ScriptedRoom")
    {
        /// <summary>
        /// Raised in the server's flow and read by the test, hence Interlocked and Volatile.
        /// </summary>
        private int unanswered;

        public ConcurrentQueue<Response> Answers { get; } = [];

        public int Unanswered => Volatile.Read(ref unanswered);

        protected override void Setup() => Bind(new MultiplayRequest(), (MultiplayRequest request) =>
        {
            if (Answers.TryDequeue(out var answer)) Send(answer.InResponseOf(request));
            else Interlocked.Increment(ref unanswered);
        });
    }
}
