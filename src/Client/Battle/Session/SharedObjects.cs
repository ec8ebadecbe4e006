using Host;

/// <summary>Brings into a scene what it has in common with others: built-in objects, by their paths.</summary>
public sealed class SharedObjects : Component
{
    [Set] private string[] paths_ = [];

    protected override void OnCreated()
    {
        foreach (string path in paths_) ResourcesManager.LoadPrefab(path)!.Transform.SetParent(Transform);
    }
}
