using Host;

// Parts of windows, which show nothing before their window tells them what.
public static partial class WindowSamples
{
    private static readonly Dictionary<string, Action<SceneObject>> partFillings = new(StringComparer.OrdinalIgnoreCase)
    {
        ["UI/kor/loading"] = static o =>
        {
            var loading = o.GetComponent<uLoading>()!;
            loading.OnStartLoad(eScene.lobby, () => loading.OnProgress(0.6f));
        },
    };

    public static SceneObject? OpenPart(string path)
    {
        var part = UIManager.CreateUIObject(path);
        if (part != null && partFillings.GetValueOrDefault(path) is { } fill) SamplePlayer.Enter(() => fill(part));
        return part;
    }
}
