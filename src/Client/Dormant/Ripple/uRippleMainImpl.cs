/*
 * Scales, shifts and fades the button during a run and then puts it back. OnStart saves the rect
 * and the alphas, applies pivot and position and starts CoMove, which changes them each frame.
 * OnEnd restores what was saved once no run is left.
 */
using System.Collections;
using System.Numerics;
using Host;

namespace Ripple;

/// <summary>Moves the button itself and brings it back.</summary>
public class uRippleMainImpl : Component
{
    private MainModule mainModule_;
    private RectTransformData oriMainData_;
    private GraphicAlphaData[] oriAlphaData_ = [];
    private bool isRippling_;

    private UIRect Rect => (UIRect)Transform;

    public void Init(MainModule module) => (mainModule_, isRippling_) = (module, false);

    public void OnStart(PointerEvent? eventData)
    {
        // A second start would save the button in mid-motion as its state of rest.
        if (isRippling_) return;
        isRippling_ = true;
        oriMainData_ = uRippleUtill.CopyUIRectData(Rect);
        var pivot = mainModule_.mainPivot_.GetPivot(Rect.Pivot);
        if (pivot != Rect.Pivot) uRippleUtill.ResetPivot(Rect, pivot);
        Rect.AnchoredPosition = mainModule_.positon_.GetScreenPos(Rect);
        // Ripple shapes can lie below this object and set their own alpha, so they are left out by
        // name.
        if (mainModule_.alphaCurve_ is not null)
            oriAlphaData_ =
            [
                .. GetComponentsInChildren<Graphic>(includeInactive: true)
                    .Where(static g => g.Name != uRipple.rippleName_)
                    .Select(uRippleUtill.CopyUIGraphicAlpha),
            ];
        StartTask(CoMove());
    }

    public void OnEnd(PointerEvent? eventData, int rippleCount)
    {
        if (rippleCount > 0 || !isRippling_) return;
        // Stopped before the restore, or CoMove could move the button again afterwards.
        StopAllTasks();
        uRippleUtill.RecoverUIRectData(oriMainData_);
        foreach (var graphic in oriAlphaData_) uRippleUtill.RecoverUIGraphicAlpha(graphic);
        // OnStart fills this only when there is an alpha curve, and CoMove relies on the curve
        // wherever entries exist.
        oriAlphaData_ = [];
        isRippling_ = false;
    }

    private IEnumerator CoMove()
    {
        if (mainModule_.deleyTime_ > 0) yield return new WaitSeconds(mainModule_.deleyTime_);
        var (size, screen) = (Rect.Size, uRippleUtill.ScreenSize);
        for (float time = 0; time <= 1;)
        {
            time += Clock.Delta / MathF.Max(0.001f, mainModule_.actionTime_);
            Rect.LocalScale = new(
                mainModule_.mainSizeX_.EvaluateScale(time, size.X, screen.X),
                mainModule_.mainSizeY_.EvaluateScale(time, size.Y, screen.Y),
                1
            );
            // The amount is added to the present position each frame. Button and screen sizes are
            // passed as 0, so the custom modes alone give a real shift; overSize 1 doubles it, so
            // a fixed 2 adds 4 units a frame.
            Rect.AnchoredPosition += new Vector2(
                mainModule_.mainPosX_.Evaluate(time, 0, 0, 1),
                mainModule_.mainPosY_.Evaluate(time, 0, 0, 1)
            );
            // The curve scales each graphic's saved alpha: 0.8 at a curve value of 0.5 becomes
            // 0.4. A graphic may have gone since the start.
            foreach (var (graphic, alpha) in oriAlphaData_)
                if (graphic != null) graphic.Alpha = alpha * Math.Clamp(mainModule_.alphaCurve_!.Evaluate(time), 0, 1);
            yield return null;
        }
    }
}
