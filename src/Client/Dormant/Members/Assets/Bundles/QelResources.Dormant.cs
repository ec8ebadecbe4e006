using BundleSystem.Datas;

public partial class QelResources
{
    /// <param name="recursive">All packs with the path in their names.</param>
    public void LoadBundleAsync(string path, bool recursive, QelAsync? async)
    {
        if (recursive)
        {
            var found = BundleDescript.FindBundleAtPath(path) ?? [];
            foreach (var one in found) AddRefBundle(one);
            QelResourcesLoader.LoadAsync([.. found], async);
            return;
        }
        var bundle = BundleDescript.FindBundle(path);
        AddRefBundle(bundle);
        Start(bundle, async);
    }

    // Editors had their own ways of loading; there is none here.
    public static void EditorSetup() { }

    public static void UnloadAllForEditor() { }

    public partial class Batch
    {
        public void AddScene(string sceneName, bool additive)
        {
            if (BundleDescript.FindScene(sceneName) is not { } scene) return;
            scene.additiveScene = additive;
            Add(scene, scene.bundle);
        }
    }
}
