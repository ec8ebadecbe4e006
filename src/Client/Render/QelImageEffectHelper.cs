using Host;

public static class QelImageEffectHelper
{
    /// <summary>Effects that go over the whole picture several times need a graphics card.</summary>
    public static bool IsSupported(Component effect)
    {
        if (!Hardware.HasGraphicsCard) QelDebug.Log($"Image effects aren't supported on this device ({effect})");
        return Hardware.HasGraphicsCard;
    }
}
