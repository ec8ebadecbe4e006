using Host;
using Qel.Events.Raid;
using Qel.Scene;

namespace Qel.Logics;

/// <summary>
/// Tells a player that he is cut off from his shared battle, and lets him leave it at once. Meanwhile the link is made anew; when it is
/// back, the dialog closes by itself.
/// </summary>
internal static class LostRoom
{
    private const float Patience = 8; // seconds; a room says something every three

    private static float lastHeard;
    private static long heard;
    private static bool isTold;

    static LostRoom() => World.OnReset(static () => (lastHeard, heard, isTold) = (0, 0, false));

    /// <summary>Once a frame, with all the bytes that have come in over the link; nothing while it is down.</summary>
    public static void Look(bool isExpected, long? received)
    {
        if (!isExpected || received is { } count && count != heard) (lastHeard, heard) = (Clock.RealTime, received ?? heard);
        bool isLost = Clock.RealTime - lastHeard >= Patience;
        if (isLost == isTold) return;
        isTold = isLost;
        RoomSilence.Tell(isLost, Answer);
    }

    private static void Answer(bool leaves)
    {
        isTold = false;
        lastHeard = Clock.RealTime;
        if (!leaves) return;
        Multiplay.CloseRoomLink();
        // Without the lobby there is no town to go to.
        if (QelRedirector.IsRedirected(eRedirect.authNetwork)) SceneManager.instance!.ForceChangeScene(eScene.lobby);
        else Utill.Restart();
    }
}
