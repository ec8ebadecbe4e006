using Host;

/// <summary>The sound of a control when it is clicked.</summary>
public class QelUISound : QelScenelet, IPointerClick
{
    /// <summary>Left open, it follows from the control.</summary>
    [Set] public eUISound UISoundType;

    protected override void OnCreated()
    {
        if (UISoundType != eUISound.None) return;
        if (GetComponent<Button>() != null) UISoundType = eUISound.Button;
        else if (GetComponent<Toggle>() != null || GetComponent<Dropdown>() != null) UISoundType = eUISound.TabButton;
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (UISoundType != eUISound.None && QelUISoundPlayer.instance != null) QelUISoundPlayer.PlaySound(UISoundType, false);
    }
}
