/*
 * Loads the promotion scene with a pooled async object and makes it active when the load
 * completes. Leaving unloads it and makes the lobby map active again.
 */
using Host;

/// <summary>Shows the promotion's place beside the lobby and takes it away again.</summary>
public class PromotionFlow : QelScenelet
{
    private const string View = "promotion_view", Town = "lobbymap";

    public void StartLoadPromotionViewScene()
    {
        var load = QelAsync.Pop();
        load.Set(OnLoadComplete);
        QelResources.At("IntroScene").LoadSceneAsync(View, true, load);
    }

    public void OnLoadComplete(QelAsync async)
    {
        Activate(View);
        // Handed back last, as this load has no further use for it.
        async.PushSelf();
    }

    public void StartUnLoadPromotionViewScene()
    {
        if (Scenes.Find(View) is { } view) Scenes.Unload(view);
        Activate(Town);
    }

    private static void Activate(string scene)
    {
        // If the scene isn't found, the active one stays.
        if (Scenes.Find(scene) is { } found) Scenes.Active = found;
    }
}
