using Host;

/// <summary>Toggles of which one is chosen, by its number.</summary>
public class ToggleButtonGroup : Component
{
    [Set] public ToggleButton[] toggles_ = [];

    public void OnToggles(int check)
    {
        for (int i = 0; i < toggles_.Length; i++) toggles_[i].OnToggles(i == check);
    }

    public void OnTogglesAndHide(int check)
    {
        OnToggles(check);
        SceneObject.SetActive(false);
    }

    /// <summary>The toggles up to that one can be chosen.</summary>
    public void OnActiveLowerCheck(int check)
    {
        for (int i = 0; i < toggles_.Length; i++) toggles_[i].OnActive(i <= check);
    }
}
