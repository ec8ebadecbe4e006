/*
 * Sends datagrams both ways between two UDP links that share a flow without a thread, so events
 * are dispatched while the test waits. Links learn their peers through AddEndPoint, and the handle
 * it returns addresses a peer when sending and names the sender on arrival.
 */
using System.Net;
using Qel.Shared;

namespace Halvex.Tests;

public sealed class UdpLinkTests
{
    [Fact]
    public void DatagramsReachTheirPeerAndTooBigOnesAreDropped()
    {
        using var log = new TraceLog();
        ProtocolRegistry.RegisterAll(EventFactory.Global);
        var hub = new Hub();
        var flow = new ThreadlessFlow();
        using var a = new UdpLink("a") { BufferTransform = new SimpleCipher() };
        using var b = new UdpLink("b") { BufferTransform = new SimpleCipher() };
        hub.Attach(flow.Add(a).Add(b));
        flow.Start();
        a.Bind(0).Listen();
        b.Bind(0).Listen();

        // Has no peer to go to yet and is dropped with a log entry. The first arrival below
        // therefore has Id 2, with handle 0 because b doesn't know a yet.
        a.Send(new ProbeReq { Id = 1 });
        int peer = a.AddEndPoint(new IPEndPoint(IPAddress.Loopback, b.LocalEndPoint!.Port));
        a.Send(new AuthReq { Id = new string('x', 5000) });
        a.Send(new ProbeReq { Id = 2 });
        Assert.True(flow.Wait(new ProbeReq(), out var first, 30), log.ToString());
        Assert.Equal((2, 0), (first.Id, first._Handle));

        int back = b.AddEndPoint(new IPEndPoint(IPAddress.Loopback, a.LocalEndPoint!.Port));
        using var stranger = new System.Net.Sockets.UdpClient();
        // An empty and a 3-byte datagram from an unknown sender must not keep a from receiving the
        // answer that follows.
        foreach (int length in (int[])[0, 3]) stranger.Send(new byte[length], new IPEndPoint(IPAddress.Loopback, a.LocalEndPoint.Port));
        b.Send(new ProbeResp { Id = 3, _Handle = back });
        Assert.True(flow.Wait(new ProbeResp(), out var second, 30), log.ToString());
        Assert.Equal((3, peer), (second.Id, second._Handle));
        Assert.Contains("no known peers - dropped event 3 ProbeReq", log.ToString());
        Assert.Contains("dropped big event", log.ToString());
        Assert.Contains("a 0 buffer inv transform error", log.ToString());
        flow.Stop();
    }
}
