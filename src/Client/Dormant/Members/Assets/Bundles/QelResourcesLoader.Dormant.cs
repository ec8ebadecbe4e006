/*
 * Runs loads step by step inside the caller's task and reports progress to an optional QelAsync.
 * The list form passes over what is loaded and completes the async itself, while the single form
 * hands the resource on to End.
 */
using System.Collections;
using BundleSystem;
using Host;

public partial class QelResourcesLoader
{
    /// <summary>Loads one after the other within the caller's own task.</summary>
    public static IEnumerator CoLoadAsync(List<BaseResource> resources, QelAsync? async)
    {
        for (int i = 0; i < resources.Count; i++)
        {
            if (async is not null) async.progress = (float)i / resources.Count;
            if (resources[i].IsLoaded) continue;
            for (var steps = resources[i].CoLoadAsync(); steps.MoveNext();)
            {
                // The second of four resources at half way gives (1 + 0.5) / 4 = 0.375.
                if (async is not null) async.progress = (i + resources[i].progress) / resources.Count;
                yield return null;
            }
        }
        async?.Complete(null);
    }

    public static IEnumerator CoLoadAsync(BaseResource resource, bool createInstance, Transform? parent, QelAsync? async)
    {
        for (var steps = resource.CoLoadAsync(); steps.MoveNext();)
        {
            if (async is not null) async.progress = resource.progress;
            yield return null;
        }
        // Without an async End isn't reached, so parent and createInstance have no effect.
        if (async is not null) End(new(resource, async, parent, createInstance));
    }

    public static void ClearAll()
    {
        if (loader != null) loader.Clear();
    }
}
