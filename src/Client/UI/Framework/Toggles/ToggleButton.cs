/*
 * Keeps two separate states, chosen and usable, and shows each through its own ToggleBG. Setting
 * IsOn or IsActive runs OnToggles or OnActive, which log an error and leave the state as it was
 * when the look is missing.
 */
using Host;

/// <summary>A button that is chosen or not, and can be chosen or not; each has a look of its own.</summary>
public partial class ToggleButton : Component
{
    [Set] public bool isOn_;
    [Set] public bool isActive_ = true;
    [Set] public ToggleBG? toggleBG_;
    [Set] public ToggleBG? toggleActive_;
    [Set] public Button? button_;
    [Set] public UIEvent onToggle_ = new();
    [Set] public UIEvent offToggle_ = new();

    public bool IsOn { get => isOn_; set => OnToggles(value); }

    public bool IsActive { get => isActive_; set => OnActive(value); }

    public void OnToggles(bool isOn)
    {
        if (toggleBG_ == null)
        {
            QelDebug.LogError($"The toggle has no look for being chosen. ({Name})");
            return;
        }
        isOn_ = isOn;
        (isOn ? onToggle_ : offToggle_).Invoke();
        // Takes the field, not the argument: a listener that set IsOn again during the event has
        // the last word.
        toggleBG_!.OnToggle(isOn_);
    }

    public void OnActive(bool isActive)
    {
        if (toggleActive_ == null)
        {
            QelDebug.LogError($"The toggle has no look for being out of use. ({Name})");
            return;
        }
        isActive_ = isActive;
        toggleActive_!.OnToggle(isActive);
        // Looked for on the look's own object, then kept.
        if (button_ == null) button_ = toggleActive_.GetComponent<Button>();
        if (button_ != null) button_!.Interactable = isActive;
    }
}
