using System.Collections;
using Host;
using Qel;
using Telmo.OfferKit;

/// <summary>
/// Watches the network and brings back the parts that shall be connected. Features say which those are by
/// <see cref="Play"/> and <see cref="Stop"/>.
/// </summary>
public static partial class QelRedirector
{
    /// <summary>The parts in the order in which they come back.</summary>
    public static List<IRedirect> redirects { get; } = [];

    public static bool isInit { get; private set; }

    /// <summary>Lost links are being made anew.</summary>
    public static bool isProcessRedirect { get; private set; }

    /// <summary>Requests that still run after the connection came back.</summary>
    public static byte PacketCount { get; private set; }

    public static bool NetworkAvailable => Hardware.NetworkReachable;

    static QelRedirector() => World.OnReset(static () =>
    {
        redirects.Clear();
        isInit = isProcessRedirect = false;
        PacketCount = 0;
        waitAccum = 0;
    });

    /// <summary>At each entry to the login scene: whoever left it has stopped the loop.</summary>
    public static void StartUp()
    {
        if (!isInit)
        {
            var device = NetDevice.instance!;
            redirects.AddRange([
                OfferKitSystem.Instance,
                device.SessionClient,
                device.AuthNetwork,
                device.SingleGameRedirect,
                device.MultiplayClient,
                device.MultiGameRedirect,
            ]);
            isInit = true;
        }
        if (!ServerHosts.AreLocal) Hardware.FollowNetwork();
        isProcessRedirect = false; // what an earlier session lost doesn't come back
        Flag.Reset(eFlag.maintenance_break);
        CoroutineSystem.Play(CoLoop());
    }

    public static IRedirect? At(eRedirect redirectType)
    {
        foreach (var part in redirects)
            if (part.RedirectType == redirectType) return part;
        return null;
    }

    public static void Play(eRedirect redirectType)
    {
        if (At(redirectType) is not { } part) return;
        Set(part, true);
        part.OnRedirectPlay();
    }

    public static void Stop(eRedirect redirectType)
    {
        if (At(redirectType) is { } part) Set(part, false);
    }

    public static void StopAll()
    {
        foreach (var part in redirects) Set(part, false);
    }

    public static bool IsPlay(eRedirect redirectType) => At(redirectType)?.RedirectPlay == true;

    public static bool IsRedirected(eRedirect redirectType) => At(redirectType)?.Redirected == true;

    public static void AddProcess() => PacketCount++;

    public static void CompleteProcess() => PacketCount--;

    /// <summary>Gives the player the game back once nothing runs any more.</summary>
    public static void CheckCompleteProcess()
    {
        if (!isProcessRedirect || PacketCount != 0) return;
        isProcessRedirect = false;
        UIBlocking.Clear();
    }

    /// <summary>Drops links that are dead, so that the loop makes them anew.</summary>
    public static void Disconnect()
    {
        if (isProcessRedirect) return;
        isProcessRedirect = true;
        var device = NetDevice.instance;
        if (device != null)
        {
            device.Disconnect();
            device.DisconnectMultiplay();
        }
        OfferKitSystem.Instance.OnRedirectDisconnect();
    }

    private static void Set(IRedirect part, bool play)
    {
        part.RedirectPlay = play;
        QelDebug.Log($"<color=lightblue>[{part.RedirectType}] RedirectPlay Set {play}</color>");
    }
}
