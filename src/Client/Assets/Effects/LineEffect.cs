/*
 * Makes lines from templates and passes on only copies that have a LineRenderer, which LineEffect
 * looks up once when it is created.
 */
using Host;

/// <summary>A line that is drawn between points.</summary>
public class LineEffect : ZOR<string>
{
    public LineRenderer? lineRenderer_ { get; private set; }

    protected override void OnCreated() => lineRenderer_ = GetComponent<LineRenderer>();

    public override void Release()
    {
        gameObject.SetActive(false);
        base.Release();
    }
}

/// <summary>Owns the lines by the name of their template.</summary>
public class LineEffectManager : ZORManager<LineEffectManager, string>
{
    public void Release() => ReleaseManager();

    protected override void LoadPrefab(string prefabName, Action<SceneObject?>? callback)
    {
        // Without a template the callback is not called and nothing is logged here.
        if (QelResources.At("LineEffect").LoadAsset(GlobalVariable.effectPath_ + prefabName).obj is not SceneObject template) return;
        var made = template.Copy();
        // The copy already exists, so one without a renderer has to be destroyed.
        if (made.GetComponent<LineRenderer>() != null) callback?.Invoke(made);
        else made.SafeDestroy();
    }
}
