using System.Net;
using System.Net.Sockets;
using CsCheck;
using Qel.Shared;

namespace Halvex.Tests;

public class BrokenInputTests
{
    [Theory]
    [InlineData(true, "FF FF FF FF FF FF", "a frame header has no end")]
    [InlineData(true, "FE FF FF 07", "a frame of 8388607 bytes is announced")]
    [InlineData(true, "00", "EndOfStreamException")]
    [InlineData(true, "06 06 02 00", "event type 3 came plain at the wrong time")]
    [InlineData(true, "08 17 03 04 00 08 17 03 04 00", "event type -12 came plain at the wrong time")]
    [InlineData(true, "08 1B 03 04 01", "event type -14 came plain at the wrong time")]
    [InlineData(true, "03 01", "an enciphered frame came before the end of the handshake")]
    [InlineData(false, "04 06 03", "EndOfStreamException")]
    [InlineData(false, "0A 06 03 04 FF FF", "EndOfStreamException")]
    [InlineData(false, "12 9A 03 06 20 FF FF FF FF 07", "EndOfStreamException")]
    public void ItEndsTheSessionAndTheReasonIsLogged(bool enciphered, string bytes, string reason)
    {
        using var parties = new Parties(enciphered);
        Send(parties, Convert.FromHexString(bytes.Replace(" ", "")), closing: false);
        Assert.Contains("closing : ", parties.Log);
        Assert.Contains(reason, parties.Log);
        Assert.True(parties.Connect(), parties.Log);
    }

    [Theory]
    [InlineData("21 00 00 00 00 00 00 00 00 00 00 00 00 00 00 00 00", "can't be deciphered")]
    [InlineData("06 06 02 00", "event type 3 came plain at the wrong time")]
    public void WhatNobodyEncipheredEndsAnEncipheredSession(string bytes, string reason)
    {
        using var parties = new Parties();
        Assert.True(parties.Connect(), parties.Log);
        ((AbstractTcpSession)parties.Client.Session!).Socket.Send(Convert.FromHexString(bytes.Replace(" ", "")));
        parties.Pump(() => parties.Client.Session == null);
        Assert.Contains(reason, parties.Log);
        parties.Pump(() => parties.Server.SessionCount == 0);
    }

    [Fact]
    public void NoDamagedFrameHarmsTheServer()
    {
        using var parties = new Parties(enciphered: false);
        byte[][] frames = [.. Samples.All().Select(Samples.ToFrame)];
        long before = GC.GetTotalMemory(true);

        var damage = Gen.Select(Gen.Int[0, 3], Gen.Int[0, 5000], Gen.Byte);
        Gen.Select(Gen.Int[0, frames.Length - 1].Select(i => frames[i]).Array[1, 5], damage.Array[1, 6]).Sample(
            (some, hits) => Send(parties, [.. hits.Aggregate(some.SelectMany(frame => frame).ToList(), Damage)], closing: true),
            iter: 500, threads: 1);

        parties.Pump(() => parties.Server.SessionCount == 0);
        Assert.InRange(GC.GetTotalMemory(true) - before, long.MinValue, 8 << 20);
        Assert.True(parties.Connect(), parties.Log);
    }

    static List<byte> Damage(List<byte> bytes, (int Kind, int Place, byte Value) hit)
    {
        if (bytes.Count == 0) return bytes;
        int at = hit.Place % bytes.Count;
        if (hit.Kind == 0) bytes[at] = hit.Value;
        else if (hit.Kind == 1) bytes[at] ^= (byte)(1 << hit.Value % 8);
        else if (hit.Kind == 2) bytes.Insert(at, hit.Value);
        else bytes.RemoveRange(at, Math.Min(hit.Value, bytes.Count - at));
        return bytes;
    }

    /// <summary>Sends to the server and waits until it has closed the connection, which closing one's own side makes it do.</summary>
    static void Send(Parties parties, byte[] bytes, bool closing)
    {
        using var socket = new Socket(SocketType.Stream, ProtocolType.Tcp) { ReceiveTimeout = 10_000 };
        socket.Connect(IPAddress.Loopback, parties.Server.LocalEndPoint!.Port);
        try
        {
            socket.Send(bytes);
            if (closing) socket.Shutdown(SocketShutdown.Send);
            byte[] answers = new byte[4096];
            while (socket.Receive(answers) > 0) { }
        }
        catch (SocketException error) when (error.SocketErrorCode is SocketError.ConnectionReset or SocketError.Shutdown) { }
    }
}
