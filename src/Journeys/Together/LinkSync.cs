using System.Diagnostics;
using Halvex;
using Qel.Shared;

namespace Journeys;

/// <summary>Keeps a game from running ahead of its links: once a beat it stands still until a round trip on each has come back.</summary>
internal sealed class LinkSync : IDisposable
{
    private const int FramesOfBeat = 3;

    /// <summary>The number of a round trip's request. No request of the game has it, so the game passes the answers over.</summary>
    private const int Marker = int.MaxValue;

    private static readonly TimeSpan longestTrip = TimeSpan.FromSeconds(30);

    private readonly SemaphoreSlim back = new(0);
    private NetDevice? watched;
    private int frames;

    /// <summary>What the room link runs through, if the journey is going to disturb it.</summary>
    public Wire? Wire { get; set; }

    /// <summary>Before each frame, also one that only waits.</summary>
    public void Follow()
    {
        Wire?.Carry();
        var device = NetDevice.instance;
        if (device == null || ReferenceEquals(device, watched)) return;
        watched = device;
        device.SessionClient.Preprocess += Hear;
        device.MultiplayClient.Preprocess += Hear;
    }

    /// <summary>Counts a frame; true if it begins a beat.</summary>
    public bool BeginsBeat() => ++frames % FramesOfBeat == 0;

    public void WaitForLinks(bool withLobby)
    {
        var device = NetDevice.instance;
        if (device == null) return;
        if (withLobby && device.IsSessionClientConnected) RoundTrip(device.SessionClient, new ProbeReq());
        if (Wire is not { IsDisturbed: true }) RoundTrip(device.MultiplayClient, new MultiplayPingReq());
    }

    public void Dispose()
    {
        Wire?.Dispose();
        back.Dispose();
    }

    private void RoundTrip(TcpClient link, Event probe)
    {
        if (!link.Connected) return;
        while (back.Wait(0)) { }
        probe._WaitHandle = Marker;
        link.Send(probe);
        for (long began = Stopwatch.GetTimestamp(); link.Connected && Stopwatch.GetElapsedTime(began) < longestTrip;)
        {
            Wire?.Carry();
            if (back.Wait(1)) return;
        }
    }

    private void Hear(LinkSession session, Event message)
    {
        if (message._WaitHandle == Marker) back.Release();
        if (message is MultiplayInvitationNoti { MultiplayInvitation: { } room } && Wire is not null) room.ServerPort = Wire.Before(room.ServerPort);
        if (message is MultiplayGameReadyComplete { FoundGameServer: true } party && Wire is not null) party.ServerPort = Wire.Before(party.ServerPort);
    }
}
