/*
 * Connects the player's fingers with the model: drags change the angles that Aim turns into wanted
 * rotations, pinches zoom and taps make the hero react. While a drag lasts the head is given the
 * zero point to look at, and its end releases it.
 */
using System.Numerics;
using Host;
using Qel;

public partial class HeroPoseRotation
{
    /// <summary>Whether the model follows the player's fingers.</summary>
    public void HandlerOn(bool isOn)
    {
        var touches = QelTouchComponent.instance;
        if (touches == null) return;
        // Handlers are taken off before they are put on, so calling this twice with true still
        // leaves one of each.
        touches.ClearTouchInfo();
        touches.OnTapEvent -= OnTap;
        touches.OnDragEvent -= OnDrag;
        touches.OnDragBeginEvent -= OnDragBegin;
        touches.OnDragEndEvent -= OnDragEnd;
        touches.OnScaleEvent -= OnScale;
        if (!isOn) return;
        touches.OnTapEvent += OnTap;
        touches.OnDragEvent += OnDrag;
        touches.OnDragBeginEvent += OnDragBegin;
        touches.OnDragEndEvent += OnDragEnd;
        touches.OnScaleEvent += OnScale;
    }

    /// <param name="touch">None when nobody has touched the model but it reacts all the same.</param>
    public void OnTap(PointerEvent? touch)
    {
        if (!Flag.IsOn(eFlag.hero_detail_info_event) && knightObject_ != null)
            knightObject_.PlayHeroDetailTouchAni(false, true, touch is not null);
    }

    public void OnDrag(PointerEvent touch)
    {
        var moved = touch.Delta;
        float tilt = curAngleX_ - moved.Y * speed_;
        // A tilt beyond the limits is dropped, not cut: at 28 of at most 30, a step to 34 leaves
        // 28.
        if (tilt >= curAngleXMin_ && tilt <= curAngleXMax_) curAngleX_ = tilt;
        // At speed 2, 8 pixels would be 16 degrees and count as 10.
        curAngleY_ -= Math.Clamp(moved.X * speed_, -MostTurn, MostTurn);
        Aim();
    }

    public void OnDragBegin(PointerEvent touch) => HeadLook(Vector3.Zero);

    public void OnDragEnd(float pressTime, PointerEvent touch)
    {
        // With limits of -30 and 30 and a spring of 8, a tilt of 28 falls back to 22. The limits
        // must lie at least two springs apart, or Math.Clamp throws.
        curAngleX_ = Math.Clamp(curAngleX_, curAngleXMin_ + SpringAngle, curAngleXMax_ - SpringAngle);
        Aim();
        Head.EndHeadLook();
    }

    /// <param name="factor">How much wider apart the fingers are than before.</param>
    public void OnScale(float factor)
    {
        if (factor < 1) ZoomOut();
        else if (factor > 1) ZoomIn();
    }

    private HeadLookController Head => this.GetOrAddComponent<HeadLookController>();

    public void HeadLook(Vector3 pos) => Head.StartHeadLook(pos);

    private void PrepareHeadLook(ModelData data)
    {
        var head = Head;
        head.ResetData();
        (head.modelData, head.segment) = (data, data.detailHeadLook_ ? new() : null);
    }
}
