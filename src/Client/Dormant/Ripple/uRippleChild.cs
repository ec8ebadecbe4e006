/*
 * Grows, colours and fades one ripple shape, then removes it. Init starts two tasks side by side:
 * CoGrow changes size and colour frame by frame, and CoEnd switches the object off after
 * maxRippleTime_, whereupon OnDisabled destroys it. The object needs its Image and a UIRect as
 * parent before Init is called.
 */
using System.Collections;
using DesignConfig;
using Host;

namespace Ripple;

/// <summary>The growing shape. It goes away by itself.</summary>
public class uRippleChild : Component
{
    private RippleModule rippleData_;
    private AlphaModule alphaData_;

    public void Init(RippleModule ripple, AlphaModule alpha)
    {
        (rippleData_, alphaData_) = (ripple, alpha);
        StartTask(CoEnd());
        StartTask(CoGrow());
    }

    // The ripple ends with its button when that is hidden.
    protected override void OnDisabled() => Destroy(SceneObject);

    private IEnumerator CoEnd()
    {
        // This time covers the delay, growth and fade of the whole ripple, so the shape isn't cut
        // short.
        yield return new WaitSeconds(rippleData_.maxRippleTime_);
        SceneObject.SetActive(false);
    }

    private IEnumerator CoGrow()
    {
        var image = GetComponent<Image>()!;
        if (rippleData_.deleyTime_ > 0) yield return new WaitSeconds(rippleData_.deleyTime_);
        float time = 0;
        // Time is tested before it is stepped, so the last pass runs with time above 1 and the
        // clamps bring it to the end state.
        while (time <= 1)
        {
            // The floor avoids dividing by zero; a ripple time of 0 is over almost at once.
            time += Clock.Delta / MathF.Max(0.001f, rippleData_.rippleTime_);
            Resize(time);
            var color = rippleData_.colorCurve_.Evaluate(time);
            image.Color = alphaData_.enabled_ ? color.WithAlpha(Alpha(alphaData_.alphaCurve_, time)) : color;
            yield return null;
        }
        if (!alphaData_.enabled_) yield break;
        for (time = 0; time <= 1;)
        {
            time += Clock.Delta / MathF.Max(0.0001f, alphaData_.rippleHideTime_);
            image.Alpha = Alpha(alphaData_.alphaHideCurve_, time);
            yield return null;
        }
    }

    /// <summary>
    /// maxAlpha_ counts from 0 to 255: 128 with a curve value of 0.5 gives about 0.25.
    /// </summary>
    private float Alpha(Curve? curve, float time) => alphaData_.maxAlpha_ / 255f * Math.Clamp(curve?.Evaluate(time) ?? time, 0, 1);

    private void Resize(float time)
    {
        var (button, screen, t) = (((UIRect)Transform.Parent!).Size, uRippleUtill.ScreenSize, Math.Clamp(time, 0, 1));
        float w = rippleData_.rippleSizeX_.Evaluate(time, button.X, screen.X, rippleData_.overSize_);
        float h = rippleData_.rippleSizeY_.Evaluate(time, button.Y, screen.Y, rippleData_.overSize_);
        // Take a width of 200 and a height of 100. KeepSprite gives 200 by 200, LerpButton goes
        // from 200 by 200 to 200 by 100, and LerpSprite goes the other way. The longer side is
        // kept and only the shorter one is blended.
        float large = MathF.Max(w, h), small = MathF.Min(w, h);
        // From a square to the button's shape, or the other way round.
        float other = rippleData_.fillType_ == eFillType.LerpButton ? float.Lerp(large, small, t) : float.Lerp(small, large, t);
        ((UIRect)Transform).SizeDelta = rippleData_.fillType_ switch
        {
            eFillType.KeepButton => new(w, h),
            eFillType.KeepSprite => new(large),
            _ => w > h ? new(w, other) : new(other, h),
        };
    }
}
