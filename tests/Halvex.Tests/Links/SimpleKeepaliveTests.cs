/*
 * Drives the client's keepalive by hand and checks that the session closes once its own heartbeats
 * are 3 ahead of those received: at tick 3 after none, at tick 5 after 2. A marked keepalive must
 * survive all ten ticks.
 */
using Qel.Shared;

namespace Halvex.Tests;

public class SimpleKeepaliveTests
{
    [Theory]
    [InlineData(0, false, 3)]
    [InlineData(2, false, 5)]
    [InlineData(0, true, null)]
    public void ASessionFailsWhenItsHeartbeatsRunAheadOfThePeers(int received, bool marked, int? failsAtTick)
    {
        using var parties = new Parties(enciphered: false, new ClientSimpleKeepaliveStrategy { ThresholdErrorCount = 3 });
        Assert.True(parties.Connect(), parties.Log);
        var session = parties.Client.Session!;
        var keepalive = session.HeartbeatStrategy!;
        keepalive.Marked = marked;
        // Other messages are not taken for heartbeats.
        Assert.False(keepalive.Process(new ProbeResp()));
        for (int i = 0; i < received; i++)
            Assert.True(keepalive.Process(Hub.HeartbeatEvent));

        int ticks = 0;
        // Stops as soon as the client is disconnected, so ticks includes the beat that closed it.
        for (; ticks < 10 && parties.Client.Connected; ticks++)
            parties.Client.HeartbeatStrategy!.OnHeartbeat();

        Assert.Equal(failsAtTick, parties.Client.Connected ? null : ticks);
        // A marked session stays open, so there is no failure to find in the log.
        if (marked) return;
        Assert.Contains($"Warning RequestClient {session.Handle} simple keepalive {received} {ticks} 3", parties.Log);
        Assert.Contains($"Warning RequestClient {session.Handle} closing due to the keepalive failure", parties.Log);
    }
}
