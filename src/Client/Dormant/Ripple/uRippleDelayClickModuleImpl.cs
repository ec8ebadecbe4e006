/*
 * Holds a click back in a HeldClick and lets it happen when uRipple calls OnDelayClick. Meanwhile
 * OnStart hides a toggle's mark, and ShowMark restores it. Under Once, further clicks are dropped
 * until OnEnd reports no runs left.
 */
using Host;

namespace Ripple;

/// <summary>Lets what the button or toggle does happen after the ripple has been seen.</summary>
public class uRippleDelayClickModuleImpl : Component
{
    private HeldClick? held;
    private Color toggleColor_ = new(0, 0, 0, 0);
    private bool Once_, isRippling_, hidesMark;

    public void Init(bool once)
    {
        (isRippling_, Once_) = (false, once);
        held?.Free();
        held = new(this);
    }

    public void OnStart(PointerEvent? eventData)
    {
        var toggle = held?.Toggle;
        // hidesMark keeps a second start from saving the hidden mark's colour as the one to
        // restore.
        if (toggle == null || !toggle.IsActiveAndEnabled || toggle.Mark == null || hidesMark) return;
        (toggleColor_, hidesMark) = (toggle.Mark.Color, true);
        toggle.Mark.Alpha = 0;
    }

    public void OnDelayClick(PointerEvent? eventData)
    {
        if (Once_ && isRippling_) return;
        isRippling_ = true;
        // Restored before the click happens, so that a change the click makes to the mark isn't
        // overwritten.
        ShowMark();
        held?.Happen();
    }

    public void OnEnd(PointerEvent? eventData, int rippleCount)
    {
        if (rippleCount < 1) isRippling_ = false;
    }

    protected override void OnDestroyed()
    {
        held?.Free();
        ShowMark();
    }

    private void ShowMark()
    {
        var toggle = held?.Toggle;
        if (hidesMark && toggle != null && toggle.Mark != null) toggle.Mark.Color = toggleColor_;
        hidesMark = false;
    }
}
