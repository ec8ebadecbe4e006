/*
 * Answers a SceneLoading message at once by running its callback, if it has one, from creation
 * until this object is destroyed.
 */
using Host;
using QelMessenger;
using QelNotify;

/// <summary>The screen over a scene change.</summary>
[Pending("the loading screen")]
public class uLoading : QelScenelet
{
    protected override void OnCreated() => SceneLoading.Regist(OnSceneLoading);

    protected override void OnDestroyed() => SceneLoading.UnRegist(OnSceneLoading);

    private static void OnSceneLoading(IMessenger message) => ((SceneLoading)message).callback_?.Invoke();
}
