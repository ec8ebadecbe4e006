global using GraphicLevel = Host.QualityLevel;
using System.Numerics;
using Host;

namespace Device;

/// <summary>What the machine can do. Every desktop counts as a strong one, and the size of the window is the player's business.</summary>
public static partial class DeviceManager
{
    public const float DefaultAspectRatio = Camera.UsualAspect;
    private const int LowFrameRate = 30, MiddleFrameRate = 40;
    private const long Plenty = 3073L << 20;

    private static bool initialized;

    static DeviceManager() => World.OnReset(static () => (initialized, graphicLevel_) = (false, GraphicLevel.High));

    public static GraphicLevel graphicLevel_ = GraphicLevel.High;

    public static float AspectRatio => Screen.Width / (float)Math.Max(Screen.Height, 1);
    public static bool IsPad => AspectRatio < 1.7f;

    /// <summary>No window has a notch.</summary>
    public static bool isHaveSafearea => false;
    public static Area GetSafeArea => new(0, 0, Screen.Width, Screen.Height);
    public static (float Width, float Height) GetSafeScale => (1, 1);
    public static (int Width, int Height) MaxOriginalResolution => (Screen.Width, Screen.Height);

    /// <summary>True on the first call.</summary>
    public static bool Initialize() => !initialized && (initialized = true);

    public static QualityLevel GetMaxQualityLevel() => graphicLevel_;

    /// <summary>2 with more than 3 GB, else 0.</summary>
    public static int GetMemoryLevel() => GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >= Plenty ? 2 : 0;

    /// <summary>Every quality draws the whole window.</summary>
    public static Vector2 GetResolution() => Screen.Size;

    /// <summary>At the highest level the player's option decides.</summary>
    public static void SetFrameRate(GraphicLevel level)
    {
        if (level > graphicLevel_) level = graphicLevel_;
        if (level < GraphicLevel.High) Clock.TargetFrameRate = level == GraphicLevel.Low ? LowFrameRate : MiddleFrameRate;
        else if (GameOptionManager.instance != null) GameOptionManager.instance.FrameRateChange();
    }
}
