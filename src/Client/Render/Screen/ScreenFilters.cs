using DesignConfig;
using Host;
using Qel.Shared;

namespace Rendering;

public sealed class ScreenGrayScale() : ScreenEffect(PassKind.Grey)
{
    public float Fade { get => Amount; set => Amount = value; }
}

public sealed class BlurElement
{
    /// <summary>Each one makes the picture twice as soft.</summary>
    public int blurIterations_ = 3;
}

public sealed class ScreenBlur() : ScreenEffect(PassKind.Blur);

public sealed class ScreenRain() : ScreenEffect(PassKind.Rain, 0.5f)
{
    [Set] private float directionX_ = 0.12f, speed_ = 1.4f, size_ = 1.5f, stormFlashOnOff_ = 1;

    protected override void OnFrame() => Detail = new((Detail.X + Clock.Delta * speed_) % 100, directionX_, size_, stormFlashOnOff_);
}

public sealed class TvNoiseElement
{
    /// <summary>The size of the grain in pixels, and between which shares it covers the picture.</summary>
    public float noiseSize_ = 2, min_ = 0.15f, max_ = 0.4f;
}

/// <summary>Snow and torn lines for a while, changing ten times a second.</summary>
public sealed class ScreenTvNoise() : ScreenEffect(PassKind.Noise, 0)
{
    private const float Pace = 10, Tear = 0.03f;

    private float Totaltime_, lifetime_, noiseSpeed_;

    public void InitTvNoise(float lifetime, float noiseSpeed) => (Totaltime_, lifetime_, noiseSpeed_) = (0, lifetime, noiseSpeed);

    protected override void OnFrame()
    {
        Totaltime_ += QelTime.DeltaTime;
        var look = RenderingConfig.Config.tvNoiseElement_;
        float step = MathF.Floor(Totaltime_ * Pace), chance = step * 0.618f % 1;
        (Amount, Detail) = (
            float.Lerp(look.min_, look.max_, chance),
            new(chance, look.noiseSize_, MathF.Sin(step / Pace * noiseSpeed_) * Tear, 0)
        );
        if (Totaltime_ > lifetime_) (Amount, Enabled) = (0, false);
    }
}

/// <summary>The filter that some stages lay over their picture.</summary>
public sealed class PrismatelFilter() : ScreenEffect(PassKind.Filter)
{
    protected override void OnFrame() => Detail.Y = Clock.Time % 1000;
}

public static class PrismatelManager
{
    public static void AddFilter(Camera camera, PrismatelType type)
    {
        if (type is > PrismatelType.None and < PrismatelType.Max) camera.SceneObject.AddComponent<PrismatelFilter>().Detail.X = (int)type;
    }
}

/// <summary>The air shimmers around its object. One that is mutable does so only where heroes are looked at closely.</summary>
public sealed class DistortionEffect() : ScreenEffect(PassKind.Warp, 0)
{
    public enum Type { Static, Mutable }

    [Set] public Type type_;
    [Set] public float radius_ = 1;

    protected override void OnLateFrame()
    {
        Amount = 0;
        if (type_ == Type.Mutable && RenderManager.GetZoneType() is not (ZoneType.Lobby or ZoneType.Hero) || Camera.Main is not { } camera)
            return;
        var (middle, top) = (
            camera.WorldToViewport(Transform.Position),
            camera.WorldToViewport(Transform.Position + camera.Transform.Up * radius_)
        );
        if (middle.Z > 0) (Amount, Detail) = (1, new(middle.X, middle.Y, top.Y - middle.Y, Clock.Time % 1000));
    }
}
