using System.Numerics;
using Host;

namespace Rendering;

/// <summary>Holds a picture of the screen while the scene or view changes behind it. Nobody waits for it to clear.</summary>
public sealed class ScreenFadeUpdator : ScreenEffect
{
    public enum FadeType { None = -1, Short, Long, PushLeft, PushRight, PushUp, PushDown, Max_Types }

    // Seconds in which it clears, and after which it does so unasked, since there may be a question behind it.
    private const float ShortFade = 0.15f, LongFade = 0.3f, LongestHold = 2.5f;

    private FadeType fadeType_ = FadeType.Long;
    private float held, cleared;
    private bool clears;

    public ScreenFadeUpdator() : base(PassKind.Still, 0) => Layer = PassLayer.Everything;

    public bool IsProgress => Enabled && clears;

    public void TakeScreenShot(FadeType type)
    {
        // A change that follows another keeps the picture from before both.
        if (!Enabled || clears || Amount == 0) TakePicture();
        fadeType_ = type;
        Amount = 1;
        Detail = default;
        held = 0;
        cleared = 0;
        clears = false;
        Enabled = true;
    }

    public void Fade(FadeType type)
    {
        if (!clears) (fadeType_, clears) = (type, Enabled);
    }

    public void Finish() => (Amount, clears, Enabled) = (0, false, false);

    protected override void OnFrame()
    {
        clears |= (held += Clock.UnscaledDelta) > LongestHold;
        if (!clears) return;
        cleared += MathF.Min(Clock.UnscaledDelta, 0.05f) / (fadeType_ == FadeType.Short ? ShortFade : LongFade);
        var way = fadeType_ switch
        {
            FadeType.PushLeft => -Vector2.UnitX,
            FadeType.PushRight => Vector2.UnitX,
            FadeType.PushUp => Vector2.UnitY,
            FadeType.PushDown => -Vector2.UnitY,
            _ => Vector2.Zero,
        };
        (Amount, Detail) = (1 - cleared, new(way * (cleared * cleared / 4), 0, 0));
        if (cleared >= 1) Finish();
    }
}

/// <summary>The picture of a moment ago gives way to the live one in patches, and then this is gone.</summary>
public sealed class ScreenDirection() : ScreenEffect(PassKind.Wipe, 0)
{
    private float cycleTime_ = 3, elapsed;

    /// <param name="inverse">The patches have a dark edge instead of a bright one.</param>
    public void Run(float cycleTime, bool inverse)
    {
        cycleTime_ = cycleTime;
        elapsed = 0;
        Amount = 1;
        Colour = inverse ? Color.Black : Color.White;
        Enabled = true;
        TakePicture();
    }

    public void Stop() => Destroy(this);

    protected override void OnFrame()
    {
        if (Amount == 0) return;
        elapsed += QelTime.DeltaTime;
        if (elapsed >= cycleTime_) Stop();
        else Amount = 1 - MathF.Pow(elapsed / cycleTime_, 2);
    }
}

/// <summary>The world stands still in a picture, and isn't drawn meanwhile.</summary>
public sealed class UnfocusBackgroundUpdater() : ScreenEffect(PassKind.Still, 0)
{
    public enum Type { None, Color, Blur }

    public void Run(Type type, Color color)
    {
        Amount = 1;
        Colour = type == Type.None ? Color.White : color;
        Detail.Z = type == Type.Blur ? 1 : 0;
        Enabled = true;
        Halvings = DesignConfig.RenderingConfig.Config.blurElement_.blurIterations_;
        TakePicture();
    }
}

/// <summary>
/// While a window has one of these, everything behind it stands still: below its veil, or else in the world. Of several without
/// a veil the first says how, and the last ends it.
/// </summary>
public sealed class UIDirectionAgent : Component
{
    [Set] public UnfocusBackgroundUpdater.Type type_ = UnfocusBackgroundUpdater.Type.Blur;
    [Set] public Color color_ = Color.White;

    private static int referenceCount_;

    private bool freezesWorld;

    protected override void OnEnabled()
    {
        var veil = UIBase.FindParentUI(Transform) is { } window ? window.GetComponentInChildren<BlurredBackground>() : null;
        freezesWorld = veil == null;
        if (veil != null) veil.IsStill = true;
        else if (referenceCount_++ == 0) RenderAgent.Pass<UnfocusBackgroundUpdater>().Run(type_, color_);
    }

    protected override void OnDisabled()
    {
        if (freezesWorld && --referenceCount_ == 0) RenderAgent.End<UnfocusBackgroundUpdater>();
    }
}
