using System.Numerics;
using Host;
using Rendering;

namespace Device;

public enum GraphicLevel { Low, Middle, High }

/// <summary>What the device can do.</summary>
[Pending("what the device can do")]
public static class DeviceManager
{
    private static bool initialized;

    public static GraphicLevel graphicLevel_ = GraphicLevel.High;

    /// <summary>True on the first call.</summary>
    [Pending("what the device can do")]
    public static bool Initialize()
    {
        Pending.Note();
        bool first = !initialized;
        initialized = true;
        return first;
    }

    [Pending("what the device can do")]
    public static int GetMaxQualityLevel()
    {
        Pending.Note();
        return 2;
    }

    [Pending("what the device can do")]
    public static int GetMemoryLevel()
    {
        Pending.Note();
        return 2;
    }

    [Pending("what the device can do")]
    public static Vector2 GetResolution(int qualityLevel)
    {
        Pending.Note();
        return new(Screen.Width, Screen.Height);
    }

    [Pending("what the device can do")]
    public static float GetRatioResolutionX(QualityLevel quality)
    {
        Pending.Note();
        return 1;
    }

    [Pending("what the device can do")]
    public static void SetFrameRate(int graphicLevel) => Pending.Note();

    /// <summary>The device names a safe area of its own.</summary>
    [Pending("what the device can do")]
    public static bool IsPad => Screen.Width < 1.7f * Screen.Height;
    public static bool isHaveSafearea => false;

    [Pending("what the device can do")]
    public static Area GetSafeArea => new(0, 0, Screen.Width, Screen.Height);

    [Pending("what the device can do")]
    public static (float Width, float Height) GetSafeScale => (1, 1);

    [Pending("what the device can do")]
    public static (int Width, int Height) MaxOriginalResolution => (Screen.Width, Screen.Height);

    [Pending("what the device can do")]
    public static void SetResolution(bool init) => Pending.Note();

    [Pending("what the device can do")]
    public static void AllResetUIEffect() => Pending.Note();
}
