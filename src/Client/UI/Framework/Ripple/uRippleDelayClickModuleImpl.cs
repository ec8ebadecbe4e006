/*
 * Holds back the bound handlers of a button or toggle at the click and runs them in OnDelayClick.
 * Init has to come first, as it finds the controls and switches the handlers off. OnStart hides
 * the toggle's mark until OnDelayClick shows it again, and OnDestroyed gives back both handlers
 * and mark.
 */
using Host;

namespace Ripple;

/// <summary>Keeps what the button or toggle does from happening at the click, and lets it happen later.</summary>
public class uRippleDelayClickModuleImpl : Component
{
    private Button? button_;
    private Toggle? toggle_;
    private Color toggleColor_ = new(0, 0, 0, 0);
    private bool Once_, isRippling_, hidesMark, hasTurned;

    public void Init(bool once)
    {
        (isRippling_, Once_) = (false, once);
        (button_, toggle_) = (GetComponent<Button>(), GetComponent<Toggle>());
        Switch(false);
        if (toggle_ == null) return;
        // Removed first, so that a repeated Init doesn't leave NoteTurn added twice.
        toggle_.OnValueChanged.Remove(NoteTurn);
        toggle_.OnValueChanged.Add(NoteTurn);
    }

    public void OnStart(PointerEvent? eventData)
    {
        // Without the check of hidesMark, a second start would save the already invisible colour
        // and ShowMark would restore that.
        if (toggle_ == null || !toggle_.IsActiveAndEnabled || toggle_.Mark == null || hidesMark) return;
        (toggleColor_, hidesMark) = (toggle_.Mark.Color, true);
        toggle_.Mark.Alpha = 0;
    }

    public void OnDelayClick(PointerEvent? eventData)
    {
        // With Once_, further calls do nothing until OnEnd hears that no ripple is left.
        if (Once_ && isRippling_) return;
        isRippling_ = true;
        ShowMark();
        Switch(true);
        if (button_ != null && button_.IsActiveAndEnabled) button_.OnClick.InvokeBound();
        // A click that didn't turn the toggle reports nothing.
        if (toggle_ != null && toggle_.IsActiveAndEnabled && hasTurned)
        {
            toggle_.OnValueChanged.InvokeBound(toggle_.IsOn);
            if (toggle_.IsOn) toggle_.OnTurnedOn.InvokeBound();
        }
        hasTurned = false;
        Switch(false);
    }

    public void OnEnd(PointerEvent? eventData, int rippleCount)
    {
        if (rippleCount < 1) isRippling_ = false;
    }

    protected override void OnDestroyed()
    {
        Switch(true);
        ShowMark();
    }

    // The toggle has another state since the click; nobody has been told yet.
    private void NoteTurn(bool on) => hasTurned = true;

    private void Switch(bool on)
    {
        if (button_ != null) button_.OnClick.EnableBound(on);
        if (toggle_ == null) return;
        toggle_.OnValueChanged.EnableBound(on);
        toggle_.OnTurnedOn.EnableBound(on);
    }

    private void ShowMark()
    {
        if (hidesMark && toggle_ != null && toggle_.Mark != null) toggle_.Mark.Color = toggleColor_;
        hidesMark = false;
    }
}
