/*
 * Creates effect objects for the base manager: both LoadPrefab overrides copy the template found
 * under the effect path, and OnCreateObject prepares the wrapper before the base class goes on.
 */
using Host;

/// <summary>Starts effects by tag or path: at places, on nodes, on the bones of models, in windows.</summary>
public partial class GlintManager : ZORManager<GlintManager, string>
{
    public void Release() => ReleaseManager();

    protected override SceneObject? LoadPrefab(string prefabName)
    {
        string path = GlobalVariable.effectPath_ + prefabName;
        var asset = QelResources.At("glintManager").LoadAsset(path);
        if (asset.obj is SceneObject template) return template.Copy();
        QelDebug.LogError("[QEL] : GlintManager : there is no effect " + path);
        return null;
    }

    protected override void LoadPrefab(string prefabName, Action<SceneObject?>? callback)
    {
        var made = LoadPrefab(prefabName);
        // A failed load is already logged, and the callback is not called.
        if (made != null) callback?.Invoke(made);
    }

    protected override void OnCreateObject(ZOR<string> obj, Action? callback)
    {
        // Reading Glint sets the wrapper up if that has not happened yet.
        if (obj is ZORGlint wrapper && wrapper.Glint != null) wrapper.Glint.ListUpCustomEffects();
        base.OnCreateObject(obj, callback);
    }
}
