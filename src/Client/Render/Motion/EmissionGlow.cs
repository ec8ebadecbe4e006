using Host;
using Rendering;

/// <summary>Lets a body glow brighter and fainter.</summary>
public sealed class EmissionGlow : Component
{
    // The glow changes by a tenth of its speed in every 0.03 seconds.
    private const float Pace = 0.1f / 0.03f;

    [Set] private float min_, max_ = 1, speed_ = 1;

    private float gone;

    protected override void OnFrame()
    {
        float span = max_ - min_;
        gone = span > 0 ? (gone + speed_ * Pace * Clock.Delta) % (2 * span) : 0;
        if (GetComponent<Renderer>() is { } body)
            ShaderConstant.SetFloat(body, ShaderConstant.Type.FlashFactor, max_ - MathF.Abs(gone - span));
    }
}
