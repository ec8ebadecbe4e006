using System.Net.NetworkInformation;

namespace Host;

/// <summary>How much work a picture may be, which the player chooses and the device limits.</summary>
public enum QualityLevel { Low, Middle, High }

public enum TextureFormat { Astc4x4, Etc2Rgba8 }

public enum DeviceKind { Desktop, Android, IPhone }

/// <summary>How a device is held.</summary>
[Flags]
public enum Orientation { Portrait = 1, PortraitUpsideDown = 2, LandscapeLeft = 4, LandscapeRight = 8, Landscape = LandscapeLeft | LandscapeRight, Any = 15 }

/// <summary>What the game asks of the device, which follows as far as it can, and what the device tells.</summary>
public static class Hardware
{
    private static volatile bool networkReachable = true;
    private static bool follows;

    public static DeviceKind Kind { get; set; } = Own;

    /// <summary>Frames wait for the screen.</summary>
    public static bool VerticalSync { get; set; } = true;

    /// <summary>The screen doesn't go dark by itself.</summary>
    public static bool StaysAwake { get; set; }

    /// <summary>The window says so when it opens.</summary>
    public static bool HasGraphicsCard { get; set; }

    /// <summary>The size in pixels that the game would like to be drawn in; nothing for the screen's own.</summary>
    public static (int Width, int Height)? Resolution { get; set; }

    public static QualityLevel Detail { get; set; } = QualityLevel.High;

    /// <summary>The compressed pictures that the device can show.</summary>
    public static IReadOnlyCollection<TextureFormat> TextureFormats { get; set; } = Enum.GetValues<TextureFormat>();

    /// <summary>How the device is held now.</summary>
    public static Orientation Orientation { get; set; } = Orientation.LandscapeLeft;

    /// <summary>The ways of holding the device that the picture turns with.</summary>
    public static Orientation TurnsWith { get; set; } = Orientation.Any;

    /// <summary>Whether any network is there, be it only a local one.</summary>
    public static bool NetworkReachable { get => networkReachable; set => networkReachable = value; }

    /// <summary>
    /// From now on the system says when the network goes and comes. Until it does, there is one: a machine
    /// without any still reaches its own servers.
    /// </summary>
    public static void FollowNetwork()
    {
        if (follows) return;
        follows = true;
        NetworkChange.NetworkAvailabilityChanged += static (_, e) => networkReachable = e.IsAvailable;
    }

    private static DeviceKind Own => OperatingSystem.IsAndroid() ? DeviceKind.Android : OperatingSystem.IsIOS() ? DeviceKind.IPhone : DeviceKind.Desktop;

    internal static void Reset()
    {
        Kind = Own;
        networkReachable = true;
        VerticalSync = true;
        StaysAwake = false;
        Resolution = null;
        Detail = QualityLevel.High;
        TextureFormats = Enum.GetValues<TextureFormat>();
        (Orientation, TurnsWith) = (Orientation.LandscapeLeft, Orientation.Any);
    }
}
