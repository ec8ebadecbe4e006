/*
 * Runs the game's network components against a gateway and lobby in the same process. The
 * constructor builds the components and collects message boxes in alerts, then LogIn asks the
 * gateway and connects, and LogInForGood adds the redirector that restores lost links. Tests steer
 * the server through Answer, Push, Close and Open. The server works on its own thread, so results
 * are awaited with PlayUntil instead of being checked at once.
 */
using System.Collections;
using Halvex;
using Host;
using Qel.Shared;
using Qel.Helpers;
using QelNotify;

namespace Client.Tests.Net;

/// <summary>The link to the lobby server over a real connection: log-in, requests, pushes and the way back after a loss.</summary>
public class SessionTests : ClientWorld
{
    /// <summary>
    /// A field initializer runs before the base constructor, so the keys, the event types and the
    /// gateway address are in place before any game component exists.
    /// </summary>
    private readonly TestServers servers = new();
    private readonly List<string> alerts = [];

    public SessionTests()
    {
        var game = new SceneObject("game");
        game.AddComponent<Qel.CoroutineSystem>();
        game.AddComponent<ServerConnectionInfo>();
        game.AddComponent<Telmo.OfferKit.OfferKitSystem>();
        game.AddComponent<QelLogic>();
        game.AddComponent<NetDevice>();
        Step();
        // Keeps the response name if the box has one and the message text otherwise. Tests can
        // therefore look for a refused response by its type name, or for an error number within
        // the text.
        OpenMessageBox.Regist(message => alerts.Add(((OpenMessageBox)message).respName is { Length: > 0 } name ? name : ((OpenMessageBox)message).message));
        AuthNetwork.UseVrekmoorPlatform("ticket");
    }

    private static NetDevice Device => NetDevice.instance!;

    public override void Dispose()
    {
        base.Dispose();
        servers.Dispose();
    }

    private static void LogIn()
    {
        bool done = false;
        Qel.CoroutineSystem.Play(Run());
        PlayUntil(() => done);

        // The gateway comes first because its answer names the lobby that StartUp connects to. The
        // flag is set after both have finished, so LogIn returns with the start-up complete.
        IEnumerator Run()
        {
            yield return NetDevice.GetGatewayService();
            yield return Device.StartUp(ServerConnectionInfo.instance!);
            done = true;
        }
    }

    /// <summary>With the coordinator that brings lost links back.</summary>
    private static void LogInForGood()
    {
        // The redirects are played after the first log-in has succeeded. Tests that call LogIn
        // alone play neither of them.
        LogIn();
        QelRedirector.StartUp();
        QelRedirector.Play(eRedirect.sessionClient);
        QelRedirector.Play(eRedirect.authNetwork);
    }

    [Fact]
    public void A_ticket_logs_in_and_appears_in_no_log()
    {
        LogIn();
        // Single also proves that one log-in was enough. The log is searched for both the ticket
        // sent and the token received.
        var asked = servers.Asked.OfType<AuthReq>().Single();
        Assert.Equal((true, 7L, "ticket", AuthType.VrekmoorPlatform), (AuthNetwork.Authenticated, Qel.Logics.User.MyId, asked.Secret, asked.Type));
        Assert.DoesNotContain(Logged, static line => line.Contains("ticket") || line.Contains("token-of-7"));
    }

    [Fact]
    public void An_id_alone_is_worth_nothing_without_this_installations_secret()
    {
        AuthNetwork.UseDravikPlatform();
        Qel.Logics.User.instance.SetAccountID("somebody");
        LogInTwice(out string first, out string second);
        Assert.Equal((64, first), (first.Length, second));
        Assert.True(AuthNetwork.HasAuthToken());

        void LogInTwice(out string first, out string second)
        {
            // Connects straight to the lobby without the gateway, as just the secret in the log-in
            // request matters here.
            Device.SessionClient.Connect("127.0.0.1", servers.Port);
            PlayUntil(() => Device.SessionClient.Connected);
            for (int i = 1; i <= 2; i++)
            {
                Coroutine.Start(task => AuthNetwork.Auth(task, static _ => { }));
                // Authenticated is still true from the first round when the second begins, so the
                // count of received requests is what shows that the second one arrived.
                PlayUntil(() => servers.Asked.OfType<AuthReq>().Count() == i && AuthNetwork.Authenticated);
            }
            (first, second) = (servers.Asked.OfType<AuthReq>().First().Secret, servers.Asked.OfType<AuthReq>().Last().Secret);
        }
    }

    [Fact]
    public void A_request_is_granted_or_refused_or_lost_with_the_link()
    {
        // The name "free" is granted; "taken" falls through to the usual refusal, which shows up
        // as an alert bearing the response's name.
        servers.Answer = static request => request is NameChangeReq { NewName: "free" } ? new NameChangeResp { Result = true } : TestServers.Usual(request);
        LogIn();
        bool done = false;
        Coroutine.Start(task => ProtocolLobby.ChangeNickname(task, "free", () => done = true));
        PlayUntil(() => done);
        Coroutine.Start(task => ProtocolLobby.ChangeNickname(task, "taken", () => Assert.Fail("refused")));
        PlayUntil(() => alerts.Contains(nameof(NameChangeResp)));

        servers.Answer = static _ => null;
        Coroutine.Start(task => ProtocolLobby.ChangeNickname(task, "lost", () => Assert.Fail("no answer")));
        // Counts all three renames, free, taken and lost. The link may be cut after the last has
        // reached the server, so that it is truly waiting for an answer; the loss then ends the
        // wait with the timeout message.
        PlayUntil(() => servers.Asked.OfType<NameChangeReq>().Count() == 3);
        servers.Close();
        PlayUntil(() => Logged.Contains("Error: Server response timeout. Expected NameChangeResp"));
    }

    [Fact]
    public void Pushes_reach_the_player_but_no_request_comes_from_a_server()
    {
        LogIn();
        servers.Push(new ItemSellReq { UserId = 7 });
        // Follows the request on the same connection, so when the flag is on, the request has been
        // received too. The extra steps give the client time to send it back to the server, which
        // must not happen.
        servers.Push(new SystemNotification { Type = SystemNotiType.MaintenanceBreak });
        PlayUntil(static () => Qel.Flag.IsOn(eFlag.maintenance_break));
        Step(10);
        Assert.DoesNotContain(servers.Asked, static request => request is ItemSellReq);
    }

    [Fact]
    public void A_lost_link_comes_back_and_what_was_asked_meanwhile_is_asked_then()
    {
        LogInForGood();
        servers.Close();
        PlayUntil(static () => !AuthNetwork.Authenticated);
        bool done = false;
        Coroutine.Start(task => ProtocolLobby.RequestFriendContext(task, () => done = true));
        float since = Clock.RealTime;
        PlayUntil(() => Clock.RealTime - since > 3); // the server starts again and refuses meanwhile
        // Set before the server opens, because the waiting request is sent soon after the link
        // returns and the usual answer would refuse it.
        servers.Answer = static request => request is FriendContextReq ? new FriendContextResp { Result = true } : TestServers.Usual(request);
        servers.Open();
        PlayUntil(() => done);
        Assert.True(AuthNetwork.Authenticated);
        // The way back uses the user id and the token from the first log-in, not the ticket.
        Assert.Contains(servers.Asked, static request => request is AuthCheckReq { UserId: 7, AuthToken: "token-of-7" });
    }

    [Fact]
    public void A_link_that_comes_back_between_a_battle_and_the_town_is_made_up_for()
    {
        LogInForGood();
        servers.Close();
        PlayUntil(static () => !AuthNetwork.Authenticated);
        // From here until the return to town, a restored link must not fetch the chat and user
        // data. Authentication goes ahead regardless; the two requests are made up for by
        // OnBackFromBattle.
        Qel.Scene.SessionRenewal.OnLeavingBattle();
        servers.Open();
        PlayUntil(static () => AuthNetwork.Authenticated);
        Assert.DoesNotContain(servers.Asked, static request => request is ChattingSubscribeReq or UserInfoReq);
        Qel.Scene.SessionRenewal.OnBackFromBattle();
        PlayUntil(() => servers.Asked.OfType<ChattingSubscribeReq>().Any() && servers.Asked.OfType<UserInfoReq>().Any());
    }

    [Fact]
    public void A_lobby_that_has_moved_is_found_through_the_gateway()
    {
        LogInForGood();
        servers.Close();
        // Creating a second set of servers also points the game to the new gateway. The old
        // lobby's port stays closed, so asking the gateway again is the one way to the new lobby,
        // which accepts the same token.
        using var moved = new TestServers();
        PlayUntil(() => moved.Asked.OfType<AuthCheckReq>().Any() && AuthNetwork.Authenticated);
        Assert.Empty(alerts);
    }

    /// <summary>
    /// An absence of 300 seconds still keeps the link and 301 renews it. A doubtful one renews it
    /// after just 60.
    /// </summary>
    [Theory, InlineData(300, false, 0), InlineData(301, false, 1), InlineData(60, true, 1)]
    public void After_a_long_or_doubtful_absence_the_link_is_made_anew(float seconds, bool isDoubtful, int logins)
    {
        LogInForGood();
        var left = TimeHelper.GetUtcNow();
        World.Pause(true);
        World.Pause(false, seconds, isDoubtful);
        // The game's clock has to include the time away, here compared to two decimals.
        Assert.Equal(seconds, (TimeHelper.GetUtcNow() - left).TotalSeconds, 2);
        float back = Clock.RealTime;
        // Five seconds give a renewal time to happen. Without them, a count of 0 log-ins would
        // prove nothing.
        PlayUntil(() => Clock.RealTime - back > 5);
        Assert.Equal((true, logins), (AuthNetwork.Authenticated, servers.Asked.OfType<AuthCheckReq>().Count()));
    }

    [Fact]
    public void The_end_of_a_battle_waits_until_the_server_knows_the_battle_again()
    {
        servers.Answer = static request => request is GameResumeReq ? new GameResumeResp { Result = true } : TestServers.Usual(request);
        LogInForGood();
        // The token and the singleGame redirect mark a running battle, which the redirector has to
        // resume after the next log-in.
        Qel.Logics.Battle.instance.GameToken = "battle";
        QelRedirector.Play(eRedirect.singleGame);
        servers.Close();
        PlayUntil(static () => !AuthNetwork.Authenticated);
        bool done = false;
        // Asked while the link is down. It must wait for log-in and resumption, as the server
        // would otherwise get the end of a battle it does not know. Other requests may come in
        // between, so the comparison filters for these three types.
        Coroutine.Start(task => ProtocolLobby.RequestGrandArenaEnd(task, true, new(), _ => done = true));
        servers.Open();
        PlayUntil(() => done);
        Assert.Equal([typeof(AuthCheckReq), typeof(GameResumeReq), typeof(GrandArenaEndReq)],
            servers.Asked.Select(static request => request.GetType()).Where(static type => type.Name is "AuthCheckReq" or "GameResumeReq" or "GrandArenaEndReq"));
    }

    [Fact]
    public void A_refused_chat_room_is_asked_less_and_less_often()
    {
        LogIn();
        var times = new List<float>();
        servers.Answer = request =>
        {
            // Notes when each join arrives, whatever its channel. The lock is there because this
            // runs on the server's thread.
            if (request is ChattingSubscribeReq) lock (times) times.Add(Clock.RealTime);
            return TestServers.Usual(request);
        };
        Coroutine.Start(ProtocolLobby.RequsetChattingSubscribe, ChannelType.GeneralChattingRoom, 1L);
        PlayUntil(() => times.Count == 4);
        // Each gap must be more than 1.5 times the one before: gaps of 1, 2 and 4 seconds would
        // pass, 1 and 1.4 would not.
        Assert.True(times[2] - times[1] > 1.5 * (times[1] - times[0]) && times[3] - times[2] > 1.5 * (times[2] - times[1]), string.Join(' ', times));

        // Its pause holds back neither another channel nor the join after a reconnection.
        PlayUntil(static () => Qel.Logics.Chat.instance.WaitsToJoin(ChannelType.GeneralChattingRoom));
        Coroutine.Start(ProtocolLobby.RequsetChattingSubscribe, ChannelType.GuildChattingRoom, 0L);
        Coroutine.Start(static task => ProtocolLobby.RequsetChattingSubscribe(task, ChannelType.GeneralChattingRoom, 1L, null));
        // The guild join and the renewed general join are entries five and six. Both must arrive
        // sooner after the fourth than the last pause lasted; a join that waited out its own,
        // longer pause would come too late.
        PlayUntil(() => times.Count >= 6);
        Assert.True(times[5] - times[3] < times[3] - times[2], string.Join(' ', times));
    }

    [Fact]
    public void Who_is_logged_in_elsewhere_too_is_told_and_nothing_comes_back()
    {
        LogInForGood();
        servers.Push(new UserNotification { Type = UserNotiType.DuplicateLogIn });
        // The alert shows that the push has been handled. The session redirect must be off by
        // then, or the client would log in again and push out the other device.
        PlayUntil(() => alerts.Count > 0);
        Assert.False(QelRedirector.IsPlay(eRedirect.sessionClient));
    }

    /// <summary>
    /// The cases spoil different parts of the answer: the status, the port, a version number, the
    /// patch address in two ways, and the JSON itself. They all have to end in the same error
    /// number.
    /// </summary>
    [Theory]
    [InlineData("""{"status":"BR"}""")]
    [InlineData("""{"status":"OK","server":"127.0.0.1:port","mod_ver":"0.8.5.1"}""")]
    [InlineData("""{"status":"OK","server":"127.0.0.1:1","mod_ver":"0.8.5.1","cur_cli_version":"1.x","min_cli_version":"1.0"}""")]
    [InlineData("""{"status":"OK","server":"127.0.0.1:1","mod_ver":"0.8.5.1","patch":"http://patches.example/patch"}""")]
    [InlineData("""{"status":"OK","server":"127.0.0.1:1","mod_ver":"0.8.5.1","patch":"patches.example:80/patch"}""")]
    [InlineData("no json")]
    public void An_unusable_gateway_answer_ends_in_an_alert(string answer)
    {
        servers.GatewayAnswer = answer;
        Qel.CoroutineSystem.Play(NetDevice.GetGatewayService());
        PlayUntil(() => alerts.Exists(static text => text.Contains("-2002")));
        Assert.Equal("", ServerConnectionInfo.instance!.ServerAddress);
    }
}
