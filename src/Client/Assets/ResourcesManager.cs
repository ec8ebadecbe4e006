using Host;

/// <summary>Objects that are there without any patch.</summary>
[Pending("paths of characters and clips")]
public static class ResourcesManager
{
    /// <summary>A new object from a built-in template; nothing when there is none.</summary>
    public static SceneObject? LoadPrefab(string path)
    {
        var template = BuiltIn.Load<SceneObject>(path);
        if (template == null)
        {
            QelDebug.LogError("LoadPrefab failed - path : " + path);
            return null;
        }
        return template.Copy();
    }
}
