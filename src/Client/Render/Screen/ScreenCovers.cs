using Host;

namespace Rendering;

/// <summary>Fades the picture to a colour, or back from it.</summary>
public sealed class ScreenFadeInOut() : ScreenEffect(PassKind.Fill, 0)
{
    private float cycleTime_, elapsed;
    private bool inverse_, remains, runs;

    public void Run(float cycleTime, bool inverse, Color color, bool isRemain)
    {
        cycleTime_ = cycleTime;
        inverse_ = inverse;
        Colour = color;
        remains = isRemain;
        Amount = inverse ? 1 : 0;
        elapsed = 0;
        runs = true;
        Enabled = true;
    }

    public void Stop(bool isRemain)
    {
        (Amount, runs, Enabled) = (inverse_ ? 0 : 1, false, isRemain);
        if (!inverse_ && !isRemain) RenderManager.ScreenFilterOn(Colour, cycleTime_, isLock: false);
    }

    protected override void OnFrame()
    {
        if (!runs) return;
        elapsed += QelTime.DeltaTime;
        if (elapsed >= cycleTime_) Stop(remains);
        else Amount = inverse_ ? 1 - elapsed / cycleTime_ : elapsed / cycleTime_;
    }
}

public sealed class ScreenFillColor() : ScreenEffect(PassKind.Fill, 0)
{
    public void Fill(Color color) => (Colour, Amount, Enabled) = (color, 1, true);
    public void Empty() => Amount = 0;
}

/// <summary>A colour over the world that goes by itself if nobody takes it away.</summary>
public sealed class ScreenFilter() : ScreenEffect(PassKind.Fill, 0)
{
    // Seconds that the colour outlasts its time, and that it lasts without one.
    private const float ExtraTime = 1, Longest = 5;

    private float left;

    /// <param name="isLock">The colour stays until there is a camera again.</param>
    public void Cover(Color color, float cycleTime, bool isLock)
    {
        if (Enabled && Amount > 0) return;
        (Colour, Amount, Enabled, left) = (color, 1, true, cycleTime > 0 || isLock ? cycleTime + ExtraTime : Longest);
    }

    protected override void OnFrame()
    {
        if (Amount > 0 && !SceneAgent.isLoading_ && Camera.Main != null && (left -= QelTime.DeltaTime) < 0) RenderManager.ScreenFilterOff();
    }
}

/// <summary>The red edge of the picture.</summary>
public sealed class ScreenWarning : ScreenEffect
{
    public ScreenWarning() : base(PassKind.Edge, 0) => Colour = new(0.8705f, 0.1254f, 0.1254f, 1);

    public float Alpha { get => Amount; set => Amount = value; }
}
