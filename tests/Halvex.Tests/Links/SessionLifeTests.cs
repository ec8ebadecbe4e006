/*
 * Follows sessions through their awkward moments: closing while a message is read, attempts that
 * overtake each other, refusal by the server, a handshake request that comes too early, and the
 * release of a link's name. Most tests use real connections, with a bare socket or listener where
 * the other end must stay silent. The handshake test replaces the transport with Recorder, which
 * only notes what is sent.
 */
using System.Net;
using System.Net.Sockets;
using System.Runtime.CompilerServices;
using Qel.Shared;

namespace Halvex.Tests;

public class SessionLifeTests
{
    [Fact]
    public void NothingOfASessionIsPostedAfterItsEnd()
    {
        using var parties = new Parties(enciphered: false);
        Assert.True(parties.Connect(), parties.Log);
        // As if another thread closed it while a frame is being read.
        bool closed = false;
        // Runs between the reading of the answer and its posting, the moment in which a close must
        // still hold the message back.
        parties.Client.Preprocess += (session, _) =>
        {
            session.Close();
            closed = true;
        };
        parties.Client.Send(new ProbeReq());
        parties.Pump(() => closed);
        // Waits only briefly, as nothing may come.
        Assert.False(parties.ClientFlow.Wait(new ProbeResp(), out _, 0.1));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ANewAttemptClosesTheOneThatHangsAndOnlyItIsReported(bool inTls)
    {
        using var parties = new Parties();
        using var mute = new TcpListener(IPAddress.Loopback, 0);
        mute.Start();
        // With Tls the attempt hangs in the TLS handshake, without it in the links' own, because
        // the listener never answers either.
        parties.Client.Tls = inTls ? new() { TargetHost = "server" } : null;
        parties.Client.Connect(IPAddress.Loopback, ((IPEndPoint)mute.LocalEndpoint).Port);
        using var hanging = mute.AcceptSocket();
        hanging.ReceiveTimeout = 10_000;
        byte[] bytes = new byte[4096];
        // Some bytes must have come, so the first attempt is surely past connecting and within its
        // handshake.
        hanging.Receive(bytes);

        parties.Client.Tls = null;
        Assert.True(parties.Connect(), parties.Log);
        // Ends when the client closes the old connection, and throws if it stays open for ten
        // seconds.
        while (hanging.Receive(bytes) > 0) { }
        // The attempt that was given up must not be reported as a failed connection.
        Assert.DoesNotContain("RequestClient connected False", parties.Log);
    }

    [Fact]
    public void OfManyAttemptsInARowTheLastOneStands()
    {
        using var parties = new Parties();
        for (int i = 0; i < 200; i++)
        {
            parties.Client.Connect(IPAddress.Loopback, parties.Server.LocalEndPoint!.Port);
            // The pause grows from 0 to 99,500 spins, so that each new attempt meets the one
            // before at another stage.
            Thread.SpinWait(i * 500);
        }
        // A count of 1 also means that the server has let go of the sessions left by earlier
        // attempts.
        parties.Pump(() => parties.Client.Connected && parties.Server.SessionCount == 1);
        parties.Client.Send(new ProbeReq { Id = 1 });
        Assert.True(parties.ClientFlow.Wait(new ProbeResp { Id = 1 }, out _, 30), parties.Log);
        Assert.DoesNotContain("RequestClient connected False", parties.Log);
    }

    [Fact]
    public void ARefusedSessionLeavesNothingBehind()
    {
        using var server = new Refuser();
        server.Listen("127.0.0.1", 0);
        using var socket = new Socket(SocketType.Stream, ProtocolType.Tcp) { ReceiveTimeout = 10_000 };
        socket.Connect(server.LocalEndPoint!);
        // Zero bytes mean that the server closed the connection.
        Assert.Equal(0, socket.Receive(new byte[1]));
        Assert.Equal(0, server.SessionCount);
    }

    [Fact]
    public void ARequestThatComesBeforeTheOwnStartIsAnsweredAfterIt()
    {
        using var link = new TcpClient("Early");
        using var session = new Recorder(link);
        var handshake = new BufferTransformSessionStrategy(session, new Inverse());
        var receiver = new Thread(() => handshake.Process(new HandshakeReq()));
        receiver.Start();
        // Goes on once the receiver either waits for the start or has finished, so the request has
        // surely been handled as far as it can be before Start.
        SpinWait.SpinUntil(() => (receiver.ThreadState & (ThreadState.WaitSleepJoin | ThreadState.Stopped)) != 0);
        handshake.Start();
        receiver.Join();
        // The own request must go out first, and the answer to the early one only after it.
        Assert.Equal([typeof(HandshakeReq), typeof(HandshakeResp)], session.Sent);
    }

    [Fact]
    public void ANameIsTakenForAsLongAsItsLinkLives()
    {
        // Nothing refers to this link any more, so after the collection its finalizer must have
        // freed the name for the next one.
        Drop();
        GC.Collect();
        GC.WaitForPendingFinalizers();
        using var link = new TcpClient("Twin");
        Assert.Contains("link name Twin is already in use", Assert.Throws<ArgumentException>(Drop).Message);
        // The refused twin is collected too; that must not free the name, which still belongs to
        // the living link.
        GC.Collect();
        GC.WaitForPendingFinalizers();
        Assert.Throws<ArgumentException>(Drop);

        // Inlining could keep the dropped link alive in the caller's frame.
        [MethodImpl(MethodImplOptions.NoInlining)]
        static void Drop() => _ = new TcpClient("Twin");
    }

    sealed class Refuser() : TcpServer("Refuser")
    {
        /// <summary>
        /// Turns the answer of the base class round, so a session that it accepts is refused.
        /// </summary>
        protected override bool OnAcceptInternal(LinkSession session) => !base.OnAcceptInternal(session);
    }

    /// <summary>
    /// A session without a transport: sending and receiving move 0 bytes, and the types of sent
    /// events are kept in order.
    /// </summary>
    sealed class Recorder(SessionBasedLink link) : LinkSession(link)
    {
        public List<Type> Sent { get; } = [];

        protected override void OnEventSent(Event e) => Sent.Add(e.GetType());

        protected override ValueTask<int> SendInternal() => new(0);

        protected override ValueTask<int> ReceiveInternal() => new(0);

        protected override void CloseTransport() { }
    }
}
