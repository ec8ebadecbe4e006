using Host;

namespace Client.Tests.UI;

/// <summary>Base of tests that open windows: the interface stands, and a test may put windows of its own in place of real ones.</summary>
public abstract class WindowWorld : ClientWorld, IAssetSource
{
    private readonly Dictionary<string, Type> windows = [];

    protected WindowWorld()
    {
        GameStart.Define();
        BuiltIn.Add(this);
        WindowStage.Make();
    }

    /// <summary>From now on the class is the template of that kind of window.</summary>
    protected void Put<T>(eUIType type) where T : UIBase => Put<T>(UILoadInfo.GetParam(type)!.path);

    protected void Put<T>(string path) => windows[path] = typeof(T);

    /// <summary>Opens a window and steps until it is there.</summary>
    protected static T Open<T>(eUIType type, object? param = null) where T : UIBase
    {
        UIBase? opened = null;
        bool told = false;
        UIManager.OpenUI(type, param, window => (opened, told) = (window, true));
        StepUntil(() => told);
        return Assert.IsType<T>(opened, exactMatch: false);
    }

    protected static void Press(Key key)
    {
        Controls.InjectKey(key, true);
        Step();
        Controls.InjectKey(key, false);
        Step();
    }

    object? IAssetSource.Load(string path, Type kind) => kind == typeof(SceneObject) && windows.TryGetValue(path, out var type) ? Templates.Get(type) : null;
}
