using Host;

namespace Pool;

public static class PoolHelper
{
    /// <summary>The object returns to its pool after so many seconds. A time that runs already gets the new end.</summary>
    public static void SetWillDespawn(SceneObject go, float delayTime)
    {
        var timer = go.GetOrAddComponent<WillDespawn>();
        timer.Enabled = true;
        timer.destroyTime_ = delayTime;
    }

    /// <summary>A template is named like the last part of its path.</summary>
    public static string GetPrefabName(string path) => path[(path.LastIndexOf('/') + 1)..];
}
