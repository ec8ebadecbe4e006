namespace Host;

/// <summary>
/// Beside a camera that draws onto the screen: what is very bright shines over its edges. Machines without a graphics
/// card leave it out.
/// </summary>
public abstract class Bloom : Component
{
    /// <summary>From this brightness on things shine. Nothing is brighter than 1.</summary>
    public abstract float Threshold { get; }

    public abstract float Intensity { get; }
}
