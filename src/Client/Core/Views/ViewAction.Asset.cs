/*
 * Loads and unloads the scene asset behind a view. LoadSceneAsset runs as a routine, fills
 * sceneAsset_ and, if asked, view, then makes the place active. UnloadSceneAsset clears both
 * fields, and Destroy calls it.
 */
using System.Collections;
using Host;

namespace Qel.View;

public abstract partial class ViewAction
{
    /// <summary>Loads the place that the view shows, beside the scene, and finds the view's component in it.</summary>
    public IEnumerator LoadSceneAsset(string name, bool findView)
    {
        sceneAsset_ = qelResource.FindScene(name);
        if (sceneAsset_ is { IsLoaded: false })
        {
            var load = QelAsync.Pop();
            qelResource.LoadSceneAsync(name, true, load);
            while (!load.isDone) yield return null;
            load.PushSelf();
        }
        // Checked after the wait, because a load can end without a place; view and the active
        // place then stay as they were.
        if (sceneAsset_ is null || Scenes.Find(name) is not { } place)
        {
            QelDebug.LogError("ViewAction scene load fail : " + name);
            yield break;
        }
        if (findView)
        {
            view = place.Roots.Select(static o => o.GetComponent<IView>()).FirstOrDefault(static v => v is not null);
            if (view is null)
                QelDebug.LogError(
                    $"View find failed (Type: <color=cyan>{viewType}</color>, SceneAsset: <color=orange>{sceneAsset_.name}</color>)"
                );
        }
        Scenes.Active = place;
    }

    public void UnloadSceneAsset()
    {
        // A view that never loaded a scene, or has already unloaded it, ends here.
        if (sceneAsset_ is null) return;
        sceneAsset_.Unload();
        sceneAsset_ = null;
        view = null;
    }
}
