/*
 * Builds a new shape under the button for a run, sets its depth, pivot and place, and leaves the
 * growing to uRippleChild. uRipple calls Init when it is enabled, then OnStart and OnEnd around
 * each run. isRippling_ holds back further shapes only when the action type is Once.
 */
using System.Numerics;
using Host;

namespace Ripple;

/// <summary>Makes the shape that grows out of the button, one for each click.</summary>
public class uRippleCreateImpl : Component
{
    private RippleModule rippleData_;
    private AlphaModule alphaData_;
    private bool isRippling_;

    public void Init(RippleModule ripple, AlphaModule alpha) => (rippleData_, alphaData_, isRippling_) = (ripple, alpha, false);

    public void OnStart(PointerEvent? eventData)
    {
        if (isRippling_ && rippleData_.actionType_ == eActionType.Once) return;
        isRippling_ = true;
        var shape = new SceneObject(uRipple.rippleName_, SceneObject, ui: true);
        this.SetLayerRecursively((int)eLayer.UI);
        var image = shape.AddComponent<Image>();
        (image.Sprite, image.Type, image.RaycastTarget) = (rippleData_.shapeSprite_, rippleData_.spriteType_, false);
        // Top needs no step of its own, as the shape stays where it was added among the children.
        if (rippleData_.renderOnTop_ == eDepthType.CanvasTop)
        {
            var canvas = shape.AddComponent<Canvas>();
            (canvas.OverrideSorting, canvas.SortingLayer, canvas.SortingOrder) = (true, "UI", uRipple.canvasTop_);
        }
        else if (rippleData_.renderOnTop_ == eDepthType.Buttom) shape.Transform.SetAsFirstSibling();
        // Set before the position, which is measured to the pivot.
        shape.Rect.Pivot = rippleData_.pivot_.GetPivot(Vector2.Zero);
        shape.Rect.AnchoredPosition = rippleData_.startPositionIsScreen_
            ? rippleData_.startPosition_.GetScreenPos(shape.Rect)
            : rippleData_.startPosition_.GetRectPos((UIRect)Transform, eventData);
        // Nothing shows until uRippleChild first resizes the shape, even during its delay.
        shape.Rect.SizeDelta = default;
        // Comes last because its tasks need the Image and the parent.
        shape.AddComponent<uRippleChild>().Init(rippleData_, alphaData_);
    }

    public void OnEnd(PointerEvent? eventData, int rippleCount)
    {
        // With overlapping runs, only the last one to end allows a new start under Once.
        if (rippleCount < 1) isRippling_ = false;
    }
}
