public partial class ToggleButton
{
    /// <summary>Chooses the other state.</summary>
    public void OnToggles() => OnToggles(!isOn_);
}
