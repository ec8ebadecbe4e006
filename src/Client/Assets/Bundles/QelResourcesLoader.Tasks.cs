using System.Collections;
using BundleSystem;
using Host;

public partial class QelResourcesLoader
{
    /// <summary>A record to load, whom to tell, and whether a new object is wanted.</summary>
    public readonly record struct LoadInfo(BaseResource res, QelAsync? async, Transform? parent = null, bool createInstance = false);

    private static IEnumerator CoLoad(LoadInfo info, QelAsync async)
    {
        float share = 1f / async.completeCount, told = 0;
        if (!info.res.IsLoaded)
        {
            for (var steps = info.res.CoLoadAsync(); steps.MoveNext();)
            {
                float now = info.res.progress * share;
                async.progress += now - told;
                told = now;
                yield return null;
            }
        }
        async.progress += share - told;
        End(info);
    }

    private static IEnumerator CoLoadSilently(LoadInfo info)
    {
        for (var steps = info.res.CoLoadAsync(); steps.MoveNext();) yield return null;
        if (info.createInstance) End(info);
    }

    private static void End(LoadInfo info)
    {
        if (!info.createInstance)
        {
            info.async?.Complete(info.res);
            return;
        }
        var made = Create(info);
        info.async?.Complete(made, made != null);
    }

    private static SceneObject? Create(LoadInfo info)
    {
        if ((info.res as Asset)?.obj is not SceneObject template || template == null) return null;
        if (ReferenceEquals(info.parent, null)) return template.Copy();
        // Whoever wanted the object is gone.
        return info.parent == null ? null : template.Copy(info.parent.SceneObject);
    }
}
