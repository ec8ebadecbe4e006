/*
 * Sends malformed, misplaced or randomly damaged frames over real connections and checks how each
 * side takes them. The server has to end the session and log a reason, yet go on accepting
 * clients; a plain client logs an unreadable message and reads on. Most tests write raw bytes
 * through PeerByHand, others use the socket beneath a live session. The random test shares one
 * Parties, its log and a flag among all its samples, so it runs on one thread and resets them for
 * each sample.
 */
using CsCheck;
using Halvex.Tests.Cells;
using Qel.Shared;

namespace Halvex.Tests;

public class BrokenInputTests
{
    /// <summary>
    /// A frame starts with a number in groups of seven bits, lowest first: twice the body length,
    /// plus 1 if enciphered. FE FF FF 07 is 16777214, so a plain body of 8388607 bytes. The body
    /// starts with a zigzag event type: 06 is 3, and 17, which is 23, is -12.
    /// </summary>
    [Theory]
    [InlineData(true, "FF FF FF FF FF FF", "a frame header has no end")]
    [InlineData(true, "FE FF FF 07", "a frame of 8388607 bytes is announced")]
    [InlineData(true, "00", "EndOfStreamException")]
    [InlineData(true, "06 06 02 00", "event type 3 came plain at the wrong time")]
    [InlineData(true, "08 17 03 04 00 08 17 03 04 00", "event type -12 came plain at the wrong time")]
    [InlineData(true, "08 1B 03 04 01", "event type -14 came plain at the wrong time")]
    [InlineData(true, "03 01", "buffer inv transform error: .* an enciphered frame came before the end of the handshake")]
    [InlineData(false, "04 06 03", "error loading event 3: EndOfStreamException")]
    [InlineData(false, "0A 06 03 04 FF FF", "EndOfStreamException")]
    [InlineData(false, "12 9A 03 06 20 FF FF FF FF 07", "EndOfStreamException")]
    public void ItEndsTheSessionAndTheReasonIsLogged(bool enciphered, string bytes, string reason)
    {
        using var parties = new Parties(enciphered);
        using var peer = new PeerByHand(parties);
        // The sending side stays open, so this returns only when the server ends the connection by
        // itself; a server that keeps it open lets the receive time out, which fails the test.
        peer.SendLast(PeerByHand.Bytes(bytes), closing: false);
        Assert.Matches($"Warning .*{reason}", parties.Log);
        // A fresh client must still get through after the broken session.
        Assert.True(parties.Connect(), parties.Log);
    }

    [Theory]
    [InlineData("21 00 00 00 00 00 00 00 00 00 00 00 00 00 00 00 00", "can't be deciphered")]
    [InlineData("06 06 02 00", "event type 3 came plain at the wrong time")]
    public void WhatNobodyEncipheredEndsAnEncipheredSession(string bytes, string reason)
    {
        using var parties = new Parties();
        Assert.True(parties.Connect(), parties.Log);
        // Without seeing the session counted first, the wait for 0 at the end could pass before
        // the server knew of it.
        parties.Pump(() => parties.Server.SessionCount == 1);
        // Twice, since one in 256 random keys makes a valid padding of any block.
        ((AbstractTcpSession)parties.Client.Session!).Socket.Send(PeerByHand.Bytes($"{bytes} {bytes}"));
        parties.Pump(() => parties.Client.Session == null);
        Assert.Contains(reason, parties.Log);
        parties.Pump(() => parties.Server.SessionCount == 0);
    }

    [Theory]
    [InlineData("00")]
    [InlineData("04 06 03")]
    [InlineData("0A 06 03 04 FF FF")]
    public void AClientDoesWithoutAMessageThatItCannotRead(string bytes)
    {
        using var parties = new Parties(enciphered: false);
        Assert.True(parties.Connect(), parties.Log);
        parties.Pump(() => parties.Server.SessionCount == 1);
        byte[] next = Samples.ToBody(new ProbeResp { Id = 4711 });
        ((AbstractTcpSession)parties.Server.GetSessions()[0]).Socket.Send([.. PeerByHand.Bytes(bytes), (byte)(next.Length * 2), .. next]);
        // The good message follows the broken one on the same connection, so its arrival proves
        // that the session went on.
        Assert.True(parties.ClientFlow.Wait(new ProbeResp { Id = 4711 }, out _, 30), parties.Log);
        Assert.Matches("Warning RequestClient .*error loading event", parties.Log);
    }

    /// <summary>
    /// Types -12, -13 and -14, the steps of the handshake, here sent once more after it is
    /// complete.
    /// </summary>
    [Theory]
    [InlineData("17 03 00")]
    [InlineData("19 03 00")]
    [InlineData("1B 03 04 01")]
    public void NoStepOfTheHandshakeComesAgainUnderTheCipher(string body)
    {
        using var parties = new Parties();
        using var peer = new PeerByHand(parties);
        peer.ShakeHands();
        peer.SendLast(peer.Frame(PeerByHand.Bytes(body)), closing: false);
        Assert.Contains("came enciphered at the wrong time", parties.Log);
    }

    /// <summary>
    /// Damage within the bodies reaches the reader even through the cipher; a probe behind them arrives unless the log says
    /// why not. Damage on the way hits headers and cipher text too.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void NoDamagedFrameHarmsTheServerOrEndsASessionWithoutAReason(bool enciphered)
    {
        using var parties = new Parties(enciphered);
        // Registered here so that the server can read the nested parcels made by Nest.
        parties.Server.EventFactory.Register<Parcel>();
        bool probed = false;
        // Notes the probe as soon as the server has read it, without waiting for an answer.
        parties.Server.Preprocess += (_, e) => probed |= e is ProbeReq { Id: 4711 };
        byte[][] messages = [.. Samples.All().Select(Samples.ToBody)];
        // Taken after a full collection, as the base for the memory check at the end.
        long before = GC.GetTotalMemory(true);

        // Of ten bodies about eight are real messages, one is a deep nest of parcels and one is up
        // to 100 bytes of noise.
        var body = Gen.Frequency(
            (8, Gen.Int[0, messages.Length - 1].Select(i => messages[i])),
            (1, Gen.Int[25, 200].Select(depth => Samples.ToBody(Nest(depth)))),
            (1, Gen.Byte.Array[0, 100]));
        var hits = Gen.Select(Gen.Int[0, 3], Gen.Int[0, 5000], Gen.Byte).Array[0, 3];
        // One to four bodies are damaged before framing, and a second set of hits falls on the
        // finished byte stream.
        Gen.Select(body, hits, Damaged).Array[1, 4].Select(hits).Sample((bodies, onTheWay) =>
        {
            parties.ClearLog();
            probed = false;
            using var peer = new PeerByHand(parties);
            if (enciphered) peer.ShakeHands();
            // Frame enciphers each body with the last block of the one before, so the frames must
            // be made once and in sending order, the intact probe last.
            byte[] bytes = Damaged([.. bodies.Append(Samples.ToBody(new ProbeReq { Id = 4711 })).SelectMany(peer.Frame)], onTheWay);
            // Returns after the server has closed, so the flag and the log can be judged.
            peer.SendLast(bytes, closing: true);
            bool explained = parties.Log.Contains("Warning ProbeServer");
            // With the stream itself intact, exactly one must hold: the probe arrived or the
            // server logged a warning.
            if (onTheWay.Length == 0) Assert.True(probed != explained, parties.Log);
            // A stream that stops inside a header or body must leave a warning, whatever else
            // arrived.
            if (!IsWholeFrames(bytes)) Assert.True(explained, parties.Log);
        }, iter: 500, threads: 1);

        parties.Pump(() => parties.Server.SessionCount == 0);
        // After 500 samples and a full collection, at most 8 MiB more may be held than before.
        Assert.InRange(GC.GetTotalMemory(true) - before, long.MinValue, 8 << 20);
        Assert.True(parties.Connect(), parties.Log);
    }

    /// <summary>
    /// Makes depth + 1 parcels, each in the Letter of the one around it; depth 0 is a single empty
    /// one.
    /// </summary>
    static Parcel Nest(int depth) => depth == 0 ? new() : new() { Letter = Nest(depth - 1) };

    /// <summary>
    /// Walks from header to header and says whether the last body ends exactly at the end of the
    /// bytes. 06 06 02 00 announces 3 bytes after its header and ends at 4, so it is whole; without
    /// the last byte the walk lands at 4 of 3 and it is not. No bytes at all count as whole.
    /// </summary>
    static bool IsWholeFrames(byte[] bytes)
    {
        // A long, because an announced length of up to 2147483647 added to an int position could
        // overflow.
        long at = 0;
        while (at < bytes.Length)
        {
            uint header = 0;
            for (int shift = 0; ; shift += 7)
            {
                // The header is cut off, or it goes on past its fifth byte.
                if (at == bytes.Length || shift > 28) return false;
                header |= (bytes[at] & 0x7Fu) << shift;
                if (bytes[at++] < 0x80) break;
            }
            // Halving drops the lowest bit, which marks an enciphered body.
            at += header / 2;
        }
        return at == bytes.Length;
    }

    /// <summary>
    /// Works on a copy, so the sample messages shared by all runs stay intact. Hits apply in turn,
    /// each to the result of the one before.
    /// </summary>
    static byte[] Damaged(byte[] bytes, (int, int, byte)[] hits) => [.. hits.Aggregate(bytes.ToList(), Damage)];

    /// <summary>
    /// Kind 0 overwrites a byte, 1 flips one bit, 2 inserts a byte and 3 removes up to Value bytes,
    /// but no more than there are.
    /// </summary>
    static List<byte> Damage(List<byte> bytes, (int Kind, int Place, byte Value) hit)
    {
        // Earlier hits may have removed everything, and the remainder below would then divide by
        // zero.
        if (bytes.Count == 0) return bytes;
        // Brings any place into range: 5000 in 300 bytes hits index 200.
        int at = hit.Place % bytes.Count;
        if (hit.Kind == 0) bytes[at] = hit.Value;
        else if (hit.Kind == 1) bytes[at] ^= (byte)(1 << hit.Value % 8);
        else if (hit.Kind == 2) bytes.Insert(at, hit.Value);
        else bytes.RemoveRange(at, Math.Min(hit.Value, bytes.Count - at));
        return bytes;
    }
}
