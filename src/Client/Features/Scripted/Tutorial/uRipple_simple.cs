/*
 * Draws a spreading light on a control at each press that it accepts. OnPointerDown picks the
 * starting point and the size needed to cover the control from there, and CreateRipple makes an
 * image under a shared mask. The uRippleChild_simple on that image then sets its size and colour
 * in every frame and destroys it at the end of its life. It reads times, colours and fill from its
 * parent as it goes, so changes to those reach ripples already running.
 */
using System.Numerics;
using DesignConfig;
using Host;

/// <summary>A light that spreads over a control from where it is pressed.</summary>
public sealed class uRipple_simple : Component, IPointerDown
{
    public enum eStartPositionType { Touch, Center, Left, Right, Top, Buttom }
    public enum eRatioType { Curve, FixButtonSize, FixCustomSize }
    public enum eDepthType { Buttom, Top }
    public enum eFillType { KeepButton, LerpButton, KeepSprite }
    public enum eActionType { Once, overlap }

    [Set] public Sprite? shapeSprite_;
    [Set] public eDepthType renderOnTop_;
    [Set] public eActionType actionType_;
    [Set] public eStartPositionType startPosition_;
    [Set] public eFillType fillType_ = eFillType.LerpButton;
    [Set] public eRatioType ratioTypeX_, ratioTypeY_ = eRatioType.FixButtonSize;
    [Set] public float ratioTypeXCustom_ = 100, ratioTypeYCustom_ = 100, overSize_, rippleTime_ = 0.4f, rippleHideTime_ = 0.1f;
    [Set] public Color startColor_ = new(0.8f, 0.8f, 0.8f), endColor_ = new(0.8f, 0.8f, 0.8f);

    /// <summary>The ripple's opacity, from 0 to 255.</summary>
    [Set] public int startAlpha_, endAlpha_ = 100, hideAlpha_;

    private SceneObject? mask_;

    public void OnPointerDown(PointerEvent e)
    {
        // A control that can't react shows nothing, but an object without a Selectable does
        // ripple. Under Once a press is passed over while an earlier ripple is still under the
        // mask.
        if (
            GetComponent<Selectable>() is { CanReact: false }
            || actionType_ == eActionType.Once && mask_ != null && mask_.Transform.ChildCount > 0
        )
            return;
        var (rt_, half) = (SceneObject.Rect, SceneObject.Rect.Size / 2);
        var start = startPosition_ switch
        {
            eStartPositionType.Touch => rt_.FromScreen(e.Position) - rt_.Rect.Center,
            eStartPositionType.Left => new(half.X, 0),
            eStartPositionType.Right => new(-half.X, 0),
            eStartPositionType.Top => new(0, half.Y),
            eStartPositionType.Buttom => new(0, -half.Y),
            _ => Vector2.Zero,
        };
        // Wide enough to reach the farthest edge from an off-centre start. On a control of 200 by
        // 60 pressed at (50, 10) this is 2 * (50 + 100, 10 + 30) = (300, 80), which spans -100 to
        // 200 across and so covers -100 to 100.
        CreateRipple(start, 2 * (Vector2.Abs(start) + half));
    }

    private void CreateRipple(Vector2 start, Vector2 covering)
    {
        // Made at the first press and kept for later ones, so renderOnTop_ counts only then. The
        // mask clips ripples that are larger than the control, and stays out of its layout.
        if (mask_ == null)
        {
            mask_ = new SceneObject("ripples", SceneObject, ui: true);
            mask_.AddComponent<LayoutElement>().IgnoresLayout = true;
            mask_.AddComponent<RectMask>();
            mask_.Rect.Fill(4);
            if (renderOnTop_ == eDepthType.Buttom) mask_.Transform.SetAsFirstSibling();
        }
        var image = new SceneObject("Ripple", mask_, ui: true).AddComponent<Image>();
        image.Sprite = shapeSprite_;
        // Otherwise the ripple could catch touches meant for the control.
        image.RaycastTarget = false;
        image.Alpha = 0;
        image.Rect.AnchoredPosition = start;
        var end = new Vector2(
            ratioTypeX_ == eRatioType.FixCustomSize ? ratioTypeXCustom_ : covering.X,
            ratioTypeY_ == eRatioType.FixCustomSize ? ratioTypeYCustom_ : covering.Y
        );
        // An axis with FixButtonSize has its full length from the start; the others grow from 0.
        // With the default types a covering of (300, 80) grows from (0, 80), sideways only.
        var from = new Vector2(ratioTypeX_ == eRatioType.FixButtonSize ? end.X : 0, ratioTypeY_ == eRatioType.FixButtonSize ? end.Y : 0);
        image.SceneObject.AddComponent<uRippleChild_simple>().Init(this, from * (1 + overSize_), end * (1 + overSize_));
    }
}

/// <summary>One ripple, which is gone when it has faded.</summary>
public sealed class uRippleChild_simple : Component
{
    /// <summary>
    /// Runs over the whole life, fading included, and is full at 0.7 of it. The two alpha curves
    /// each run over their own phase, and meet at 0.3.
    /// </summary>
    private static readonly Curve sizeCurve_ = new() { Keys = [new(0.2f, 0.4f), new(0.3f, 0.55f), new(0.45f, 0.9f), new(0.7f, 1)] };
    private static readonly Curve alphaShowCurve_ = new() { Keys = [new(0.2f, 0), new(0.7f, 1), new(1, 0.3f)] };
    private static readonly Curve alphaHideCurve_ = new() { Keys = [new(0, 0.3f), new(0.8f, 0)] };

    private uRipple_simple look = null!;
    private Vector2 startSize_, endSize_;
    private float time_;

    public void Init(uRipple_simple parent, Vector2 startSize, Vector2 endSize) =>
        (look, startSize_, endSize_) = (parent, startSize, endSize);

    protected override void OnFrame()
    {
        // time_ counts in shares of the whole life. With 0.4 and 0.1 seconds life is 0.5 and grown
        // is 0.8, so the fading takes the last fifth.
        float life = look.rippleTime_ + look.rippleHideTime_, grown = look.rippleTime_ / life;
        if ((time_ += Clock.Delta / life) > 1) Destroy(SceneObject);
        float share = sizeCurve_.Evaluate(time_);
        var size = Vector2.Lerp(startSize_, endSize_, share);
        var image = GetComponent<Image>()!;
        // For a size of (120, 80) at a share of 0.4, KeepSprite gives a square of 120, KeepButton
        // leaves it, and LerpButton goes from a square of 80 towards it, to (96, 80).
        image.Rect.SizeDelta = look.fillType_ switch
        {
            uRipple_simple.eFillType.KeepSprite => new(MathF.Max(size.X, size.Y)),
            uRipple_simple.eFillType.LerpButton => Vector2.Lerp(new(MathF.Min(size.X, size.Y)), size, share),
            _ => size,
        };
        // With the default opacities both branches give 30 at the change, so there is no jump.
        // That holds as long as startAlpha_ and hideAlpha_ are equal.
        float alpha = time_ < grown ? float.Lerp(look.startAlpha_, look.endAlpha_, alphaShowCurve_.Evaluate(time_ / grown))
            : float.Lerp(look.hideAlpha_, look.endAlpha_, alphaHideCurve_.Evaluate((time_ - grown) / (1 - grown)));
        image.Color = Color.Lerp(look.startColor_, look.endColor_, share) with { A = alpha / byte.MaxValue };
    }

    /// <summary>
    /// A control hidden half way takes its ripple with it, so that none stays under the mask to
    /// hold back the next press under Once.
    /// </summary>
    protected override void OnDisabled() => Destroy(SceneObject);
}
