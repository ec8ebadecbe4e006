/*
 * Makes a raw image leave by a clip of half a second that dissolves it, slides it left, or fades
 * it while it grows. Each subclass passes a clip name and tracks to the base constructor, which
 * adds the clip to the given QelAnimation. Play starts the clip by that name. Release, a separate
 * call, takes the texture off the image.
 */
using DesignConfig;
using Host;

namespace Rendering;

/// <summary>A way in which a picture of the screen, shown by a raw image, leaves.</summary>
public abstract class ScreenEventBase
{
    public enum eEventType { Dissolve, MoveLeft, FadeOut, Max }

    private const float Length = 0.5f;

    private readonly QelAnimation animation_;
    private readonly RawImage rawImage_;
    private readonly string animationName;

    protected ScreenEventBase(eEventType type, QelAnimation animation, RawImage rawImage, string name, params (MotionValue, Curve)[] tracks)
    {
        eventType_ = type;
        animation_ = animation;
        rawImage_ = rawImage;
        animationName = name;
        // A clip that already has this name is kept, so making the event again adds no duplicate,
        // but new tracks are then ignored.
        if (!Array.Exists(animation.clips_, clip => clip.Name == name))
            animation.clips_ = [.. animation.clips_, new(name, Length) { Tracks = tracks }];
    }

    public eEventType eventType_ { get; }

    public void Play() => animation_.Play(animationName);

    public void Release() => rawImage_.Texture = null;

    protected static (MotionValue, Curve) Track(MotionValue value, float from, float to) =>
        (value, new() { Keys = [new(0, from), new(Length, to)] });
}

public sealed class ScreenEventDissolve(QelAnimation animation, RawImage rawImage)
    : ScreenEventBase(eEventType.Dissolve, animation, rawImage, AnimationName, Track(MotionValue.Alpha, 1, 0))
{
    public const string AnimationName = "PlayDissolveEffect";
}

public sealed class ScreenEventFadeOut(QelAnimation animation, RawImage rawImage)
    : ScreenEventBase(
        eEventType.FadeOut,
        animation,
        rawImage,
        AnimationName,
        Track(MotionValue.Alpha, 1, 0),
        Track(MotionValue.Size, 1, 1.4f)
    )
{
    public const string AnimationName = "PlayMoveFadeOutScreen";
}

/// <summary>
/// The width is read when the event is made, so a later change of the image's size doesn't alter
/// the distance.
/// </summary>
public sealed class ScreenEventMoveLeft(QelAnimation animation, RawImage rawImage)
    : ScreenEventBase(eEventType.MoveLeft, animation, rawImage, AnimationName, Track(MotionValue.X, 0, -rawImage.Rect.Rect.Width))
{
    public const string AnimationName = "PlayMoveLeftScreen";
}
