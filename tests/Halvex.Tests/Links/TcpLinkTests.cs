/*
 * Runs a real client and server link against each other over loopback. Parties, which the tests
 * create anew, holds both ends with their hubs, flows and a shared log. A test first changes the
 * settings it needs, then connects, and then pumps until a condition holds, because answers and
 * session changes arrive some time after the call that causes them. Assertions on counts come
 * after such a pump, so that they don't race with the network.
 */
using System.Collections;
using System.Net;
using System.Net.Security;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using Qel.Shared;

namespace Halvex.Tests;

public class TcpLinkTests
{
    [Theory]
    [InlineData(false, false)]
    [InlineData(true, false)]
    [InlineData(true, true)]
    public void ARequestComesBackAnswered(bool enciphered, bool secured)
    {
        using var parties = new Parties(enciphered);
        // The TLS options have to be in place before Connect, since the handshake takes place
        // while connecting.
        if (secured) Secure(parties);
        Assert.True(parties.Connect(), parties.Log);
        var answers = new List<int?>();
        Coroutine.Start(Ask);
        // Counts answers without looking at them, so that a wait that ended without a response
        // also ends the pump; it then shows as a null in the comparison below.
        parties.Pump(() => answers.Count == 3);
        Assert.Equal([1, 2, 3], answers);

        IEnumerator Ask(Coroutine task)
        {
            for (int i = 1; i <= 3; i++)
            {
                // The loop goes on only when the wait has ended, so request 2 is sent after answer
                // 1 has come. That is why the answers can be compared in order.
                yield return task.WaitForResponse(new ProbeReq { Id = i }, new ProbeResp());
                answers.Add((task.Result as ProbeResp)?.Id);
            }
        }
    }

    [Fact]
    public void AnImpostorIsNotConnected()
    {
        using var parties = new Parties();
        // Keeps only the public part of a fresh key pair. Nobody holds the private part, so the
        // server can't prove itself to a client that expects this key.
        string wrongKey = KeyFile.PublicPart(KeyFile.Create());
        parties.Client.ChannelStrategy = BufferTransformStrategy.WithKeys(KeyFile.Create(), wrongKey);
        Assert.False(parties.Connect());
        Assert.Null(parties.Client.Session);
        Assert.Equal(0, parties.Server.SessionCount);
        Assert.Contains("error handshaking", parties.Log);
    }

    [Fact]
    public void APeerCannotHaveItsRequestsPassedOn()
    {
        using var parties = new Parties();
        Assert.True(parties.Connect(), parties.Log);
        // The client can report its connection before the server has counted the session, and a
        // broadcast needs that session to exist.
        parties.Pump(() => parties.Server.SessionCount == 1);
        int back = 0, taken = 0, answered = 0;
        parties.ServerFlow.Subscribe(new Request(), e => back++);
        parties.ClientFlow.Subscribe(new Request(), e => taken++);
        parties.ClientFlow.Subscribe(new Response(), e => answered++);

        // The client sends every request that it sees on its flow.
        parties.Server.Broadcast(new Request { UserId = 1 });
        parties.Pump(() => taken == 1);
        // Set only after the first request was taken. Set earlier, the rule would refuse that
        // request too, and the pump above would wait for it in vain.
        parties.Client.Accepts = PeerRules.IsFromLobbyServer;
        parties.Server.Broadcast(new Request { UserId = 2 });
        // Serves as an end mark: it follows request 2 on the same connection, so once it has been
        // counted, request 2 has been dealt with. Without it, taken == 1 could just mean that
        // request 2 is still on its way.
        parties.Server.Broadcast(new Response());
        parties.Pump(() => answered == 1);
        Assert.Equal((0, 1), (back, taken));
        Assert.Contains("refused event 1 Request", parties.Log);
    }

    [Fact]
    public void OnlyThePeerThatWasAskedCanAnswer()
    {
        using var parties = new Parties(enciphered: false);
        var stranger = new TcpClient("StrangerClient");
        // The stranger feeds the same hub as the real client, so its events can reach the waiting
        // task. Only the link that they came in by tells the two answers apart.
        parties.ClientHub.Attach(new SingleThreadFlow("stranger").Add(stranger).Start());
        Assert.True(parties.Connect(), parties.Log);
        stranger.Connect("127.0.0.1", parties.Server.LocalEndPoint!.Port);
        parties.Pump(() => parties.Server.SessionCount == 2);

        var request = new Request();
        var task = new Coroutine();
        // Creating the wait sends the request and gives it its _WaitHandle. No coroutine body runs
        // here; the task only receives the result.
        _ = task.WaitForResponse(request, new Response());
        parties.Pump(() => parties.Client.Diag.EventsSent == 1);
        var sessions = parties.Server.GetSessions();
        // Sessions are taken in the order of connecting, so [1] is the stranger. Its answer copies
        // the right _WaitHandle and is awaited before the true one is sent. If the handle alone
        // decided, the result would be UserId 1.
        sessions[1].Send(new Response { UserId = 1, _WaitHandle = request._WaitHandle });
        parties.Pump(() => stranger.Diag.EventsReceived == 1);
        sessions[0].Send(new Response { UserId = 2, _WaitHandle = request._WaitHandle });
        parties.Pump(() => task.Result != null);
        Assert.Equal(2, ((Response)task.Result!).UserId);
    }

    [Fact]
    public void ARefusedConnectionIsTriedAgainAndThenReported()
    {
        using var parties = new Parties();
        // Nobody else can get this port, and it doesn't listen.
        using var silent = new Socket(SocketType.Stream, ProtocolType.Tcp);
        silent.Bind(new IPEndPoint(IPAddress.Loopback, 0));
        int port = ((IPEndPoint)silent.LocalEndPoint!).Port;
        parties.Client.MaxRetryCount = 2;
        parties.Client.RetryInterval = 10;
        // The port in the address wins over the 1 passed beside it, as the Context of the outcome
        // shows.
        parties.Client.Connect($"127.0.0.1:{port}", 1);
        Assert.True(parties.ClientFlow.Wait(new LinkSessionConnected { Result = false }, out var outcome, 30));
        Assert.Equal(new IPEndPoint(IPAddress.Loopback, port), outcome.Context);
        // One first try and MaxRetryCount = 2 further ones make three failures. Splitting gives
        // one piece more than there are matches, hence the - 1.
        Assert.Equal(3, parties.Log.Split("error connecting to").Length - 1);
    }

    /// <summary>
    /// A port is split off only where it can't be part of the host. The last address is full of
    /// colons but has no brackets, so it stays whole and gets the default port 5; the brackets of
    /// the third stay in the host.
    /// </summary>
    [Theory]
    [InlineData("10.0.0.1:7000", "10.0.0.1", 7000)]
    [InlineData("10.0.0.1", "10.0.0.1", 5)]
    [InlineData("[2001:db8::1]:7000", "[2001:db8::1]", 7000)]
    [InlineData("2001:db8:0:0:0:0:0:1", "2001:db8:0:0:0:0:0:1", 5)]
    public void AnAddressMayBringItsPort(string address, string host, int port) =>
        Assert.Equal((host, port), AbstractTcpClient.SplitPort(address, 5));

    [Fact]
    public void ALostSessionIsReplaced()
    {
        using var parties = new Parties();
        Assert.True(parties.Connect(), parties.Log);
        // Kept to recognise the loss by its handle, and to prove afterwards that the client has a
        // new session rather than the old one.
        var lost = parties.Client.Session;
        parties.Client.AutoReconnect = true;
        parties.Client.ReconnectDelay = 5;
        parties.Pump(() => parties.Server.SessionCount == 1);
        parties.Server.GetSessions()[0].Close();
        Assert.True(parties.ClientFlow.Wait(new LinkSessionDisconnected { Handle = lost!.Handle }, out _, 30));
        parties.Pump(() => parties.Client.Connected);
        Assert.NotSame(lost, parties.Client.Session);
    }

    /// <summary>
    /// The ticks are fed by hand, so the limit is a number of heartbeats and not a time. The client
    /// is still connected before the last tick and gone after it, having sent one event per tick: 4
    /// with one strategy, 12 with the other.
    /// </summary>
    [Theory]
    [InlineData(typeof(ClientKeepaliveStrategy), 4)]
    [InlineData(typeof(ClientSimpleKeepaliveStrategy), 12)]
    public void ASilentServerIsLeft(Type keepalive, int afterTicks)
    {
        using var parties = new Parties(enciphered: false, (HeartbeatStrategy)Activator.CreateInstance(keepalive)!);
        Assert.True(parties.Connect(), parties.Log);
        for (int tick = 1; tick <= afterTicks; tick++)
        {
            Assert.True(parties.Client.Connected);
            parties.ClientHub.Feed(Hub.HeartbeatEvent);
            parties.ClientFlow.TryDispatchAll();
        }
        Assert.False(parties.Client.Connected);
        Assert.Equal(afterTicks, parties.Client.Diag.TotalEventsSent);
        parties.Pump(() => parties.Server.SessionCount == 0);
    }

    static void Secure(Parties parties)
    {
        using var key = RSA.Create(2048);
        var request = new CertificateRequest("CN=server", key, HashAlgorithmName.SHA256, RSASignaturePadding.Pkcs1);
        var certificate = request.CreateSelfSigned(DateTimeOffset.Now.AddDays(-1), DateTimeOffset.Now.AddDays(1));
        parties.Server.Tls = new() { ServerCertificate = certificate };
        parties.Client.Tls = new SslClientAuthenticationOptions
        {
            TargetHost = "server",
            RemoteCertificateValidationCallback = (_, offered, _, _) => offered?.GetCertHashString() == certificate.GetCertHashString(),
        };
    }
}
