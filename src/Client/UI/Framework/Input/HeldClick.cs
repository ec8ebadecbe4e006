using Host;

/// <summary>What the template lets a button or toggle do, held back from the click until somebody lets it happen.</summary>
internal sealed class HeldClick
{
    private readonly Button? button;
    private bool hasTurned;

    public HeldClick(Component on)
    {
        (button, Toggle) = (on.GetComponent<Button>(), on.GetComponent<Toggle>());
        Hold(true);
        if (Toggle != null) Toggle.OnValueChanged.Add(NoteTurn);
    }

    public Toggle? Toggle { get; }

    /// <summary>Gives a click to the control if somebody handed it on, so that the control hasn't had it itself.</summary>
    public static void Pass(Component on, PointerEvent? e)
    {
        if (e is not { Pressed: null }) return;
        var (button, toggle) = (on.GetComponent<Button>(), on.GetComponent<Toggle>());
        if (button != null && button.IsActiveAndEnabled) button.OnPointerClick(e);
        if (toggle != null && toggle.IsActiveAndEnabled) toggle.OnPointerClick(e);
    }

    public void Happen()
    {
        Hold(false);
        if (button != null && button.IsActiveAndEnabled) button.OnClick.InvokeBound();
        if (Toggle != null && Toggle.IsActiveAndEnabled && hasTurned)
        {
            Toggle.OnValueChanged.InvokeBound(Toggle.IsOn);
            if (Toggle.IsOn) Toggle.OnTurnedOn.InvokeBound();
        }
        hasTurned = false;
        Hold(true);
    }

    /// <summary>From now on the control does again what it does.</summary>
    public void Free()
    {
        Hold(false);
        if (Toggle != null) Toggle.OnValueChanged.Remove(NoteTurn);
    }

    // The toggle has another state since the click; nobody has been told yet.
    private void NoteTurn(bool on) => hasTurned = true;

    private void Hold(bool held)
    {
        if (button != null) button.OnClick.EnableBound(!held);
        if (Toggle == null) return;
        Toggle.OnValueChanged.EnableBound(!held);
        Toggle.OnTurnedOn.EnableBound(!held);
    }
}
