/*
 * Pins down the bytes on the wire, how frames are found in the stream, and what the log may show.
 * The first two tests speak through PeerByHand, which builds and reads frames by itself, so a
 * change of format on both ends of the links still shows up here.
 */
using Qel.Shared;

namespace Halvex.Tests;

public class FrameTests
{
    [Fact]
    public void HandshakeChainAndHeartbeatTakeExactlyTheseBytes()
    {
        using var parties = new Parties();
        using var peer = new PeerByHand(parties);
        peer.ShakeHands();
        for (int round = 0; round < 3; round++)
        {
            // The same request three times over: each one is enciphered from the last block of the
            // frame before, so a chain out of step fails in the next round.
            peer.Send(peer.Frame(PeerByHand.Bytes("06 03 04 D8 04")));
            Assert.Equal(PeerByHand.Bytes("08 03 05 D8 04"), peer.Decipher());
            // Heartbeats stay plain and leave the chains alone.
            parties.Server.Broadcast(Hub.HeartbeatEvent);
            peer.Expect("06 01 02 00");
            peer.Send(PeerByHand.Bytes("06 01 02 00"));
        }
    }

    [Fact]
    public void FramesAreFoundHoweverTheyArriveAndUnknownOnesAreSkipped()
    {
        using var parties = new Parties(enciphered: false);
        using var peer = new PeerByHand(parties);
        // FE 7F is 16382, in zigzag type 8191. The body of 102 bytes needs a header of two bytes.
        byte[] unknown = peer.Frame([.. PeerByHand.Bytes("FE 7F"), .. new byte[100]]), probe = PeerByHand.Bytes("08 06 03 04 02");
        byte[] bytes = [.. probe, .. unknown, .. probe, .. probe];
        // Cut within a header and within a body.
        foreach (var part in (Range[])[0..6, 6..^2, ^2..])
        {
            long received = parties.Server.Diag.BytesReceived;
            peer.Send(bytes[part]);
            // Waits until the server has counted this part; otherwise the next could join it in
            // one read.
            parties.Pump(() => parties.Server.Diag.BytesReceived == received + bytes[part].Length);
        }
        for (int i = 0; i < 3; i++) peer.Expect("08 08 03 05 02");
        Assert.Contains("unknown event type id 8191", parties.Log);
    }

    [Fact]
    public void NotEvenTheFullestLogShowsWhatAMessageHolds()
    {
        // The level is shared by the whole process, hence the reset in the finally block.
        Config.TraceLevel = TraceLevel.Trace;
        try
        {
            using var parties = new Parties();
            Assert.True(parties.Connect(), parties.Log);
            parties.Client.Send(new AuthReq { Id = "zzzz", Secret = "zzzz" });
            parties.Pump(() => parties.Log.Contains("received event 102 AuthReq") && !parties.Client.Session!.IsBusy);
            // Shows that tracing was really on: a handshake body is 5 bytes and an RSA block of
            // 128, together 133.
            Assert.Contains("built 2-byte header 133 | False", parties.Log);
            // Looks for the letters and for their hex code 7A, with or without a separator.
            Assert.DoesNotMatch("zzzz|7A.?7A", parties.Log);
        }
        finally
        {
            Config.TraceLevel = TraceLevel.Info;
        }
    }
}
