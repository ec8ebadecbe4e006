/*
 * Checks that the server drops peers that announce too much, stay silent or don't read. Limits are
 * set before the peer connects, and the tests wait for the server to close the connection or to
 * count no session.
 */
using System.Net.Sockets;
using Qel.Shared;

namespace Halvex.Tests;

public class LimitTests
{
    static readonly SessionLimits limits = new(OpeningTime: TimeSpan.FromMinutes(1), OpeningFrame: 1000, Frame: 100_000, Unsent: 1 << 20);

    static Socket Reach(Parties parties)
    {
        var socket = new Socket(SocketType.Stream, ProtocolType.Tcp) { ReceiveTimeout = 10_000 };
        socket.Connect(parties.Server.LocalEndPoint!);
        return socket;
    }

    [Fact]
    public void ALongFrameBeforeTheHandshakeEndsTheSession()
    {
        using var parties = new Parties();
        parties.Server.Limits = limits;
        using var peer = new PeerByHand(parties);
        // A0 1F is 32 + 31 * 128 = 4000, so a body of 2000 bytes; the header alone has to be
        // enough for the refusal.
        peer.SendLast(PeerByHand.Bytes("A0 1F"), closing: false);
        Assert.Contains("a frame of 2000 bytes is announced, 1000 are allowed", parties.Log);
        Assert.True(parties.Connect(), parties.Log);
    }

    [Fact]
    public void APeerThatNeverShakesHandsIsLetGo()
    {
        using var parties = new Parties();
        parties.Server.Limits = limits with { OpeningTime = TimeSpan.FromMilliseconds(50) };
        using var silent = Reach(parties);
        // Ends when the server closes; if it never does, the receive timeout throws.
        while (silent.Receive(new byte[1000]) > 0) { }
    }

    [Fact]
    public void APeerThatDoesntReadIsCutOff()
    {
        using var parties = new Parties(enciphered: false);
        parties.Server.Limits = limits;
        using var deaf = Reach(parties);
        parties.Pump(() => parties.Server.SessionCount == 1);
        var large = new SystemNotification { Text = new('x', 50_000) };
        // About 50 million characters in all, far above the 1 MiB allowed as unsent, while a
        // single message stays below the frame limit.
        for (int i = 0; i < 1000; i++) parties.Server.Broadcast(large);
        Assert.Equal(0, parties.Server.SessionCount);
    }
}
