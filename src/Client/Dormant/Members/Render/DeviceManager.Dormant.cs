namespace Device;

public static partial class DeviceManager
{
    public static float CalcFromUIRelativeScale => AspectRatio / DefaultAspectRatio;

    /// <summary>How much wider than usual the window is.</summary>
    public static float GetRatioResolutionX(Host.QualityLevel quality) => MathF.Max(CalcFromUIRelativeScale, 1);
}
