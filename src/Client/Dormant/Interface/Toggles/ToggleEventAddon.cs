using Host;
using ToggleEventLinker = Host.UIEvent<bool>;

/// <summary>Makes two calls of one toggle's change: one for on, one for off.</summary>
public class ToggleEventAddon : Component
{
    [Set] public int toggleIndex;
    [Set] public ToggleEventLinker toggleOn = new();
    [Set] public ToggleEventLinker toggleOff = new();

    public bool OnToggle { set => OnToggleEvent(value); }

    public void OnToggleEvent(bool isSelected) => (isSelected ? toggleOn : toggleOff).Invoke(isSelected);
}
