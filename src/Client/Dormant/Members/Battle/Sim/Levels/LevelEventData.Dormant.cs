using Host;

namespace BattleSystem.Component;

public partial class LevelEventData
{
    public void RunRefreshData() => RefreshData();
    public void SetActiveInChild(string name) => SetActive(name, true);
    public void SetUnactiveInChild(string name) => SetActive(name, false);

    // The level's own are looked at too: what is switched off can't be found among the active.
    private void SetActive(string name, bool active)
    {
        var found = SceneObject.Find(name);
        if (found != null)
            found.SetActive(active);
        else if (Array.Find(GetComponentsInChildren<Transform>(includeInactive: true), node => node.Name == name) is { } own)
            own.SceneObject.SetActive(active);
    }
}
