namespace Device;

public static partial class DeviceManager
{
    public const float DefaultAspectRatio = 16f / 9;
    public static float CalcFromUIRelativeScale => AspectRatio / DefaultAspectRatio;

    /// <summary>How much wider than usual the window is.</summary>
    public static float GetRatioResolutionX(Host.QualityLevel quality) => MathF.Max(CalcFromUIRelativeScale, 1);
}
