/*
 * Opens a single part in an otherwise empty window and fills it with sample content. OpenPart
 * looks for the path here first and then among the common parts, so an entry here wins over one of
 * the same path there.
 */
using Host;

// Parts of windows, which show nothing before their window tells them what.
public static partial class WindowSamples
{
    private static readonly Dictionary<string, Action<SceneObject>> partFillings = new(StringComparer.OrdinalIgnoreCase)
    {
        ["UI/kor/loading"] = static o =>
        {
            // The progress of 0.6 is reported from the callback given to OnStartLoad, not right
            // after the call.
            var loading = o.GetComponent<uLoading>()!;
            loading.OnStartLoad(eScene.lobby, () => loading.OnProgress(0.6f));
        },
        ["UI/kor/popup_termsofuse"] = static o => o.GetComponent<uTermOfUse>()!.SetDescription(string.Concat(Enumerable.Repeat(5020.zorLoginString() + "\n\n", 40))),
        ["UI/kor/popup_accounttransfer"] = static o => o.GetComponent<uAccountTransferContents>()!.Init("QEL-2231-8874", "lantern"),
        ["UI/kor/download_contents"] = static o => o.GetComponent<uDownloadContents>()!.SetVoiceDownloadInfo(35.2f, 12, 0),
    };

    /// <summary>The templates of parts that can be shown filled.</summary>
    public static IReadOnlyCollection<string> Parts => [.. partFillings.Keys, .. commonPartFillings.Keys];

    /// <summary>A part in an empty window, which is returned.</summary>
    public static SceneObject OpenPart(string path)
    {
        var window = new SceneObject("window", UIManager.instance!.SafeArea!.SceneObject, ui: true);
        window.AddComponent<UIBase>();
        var part = UIManager.CreateUIObject(path, window.Transform);
        var fill = partFillings.GetValueOrDefault(path) ?? commonPartFillings.GetValueOrDefault(path);
        // The window may be returned before its part is filled, since Enter waits for the login
        // the first time. A path without a filling still shows the bare part.
        if (part != null && fill is not null) SamplePlayer.Enter(() => fill(part));
        return window;
    }

    /// <summary>
    /// The created part must carry a T, as the filling gets the result of GetComponent unchecked.
    /// </summary>
    private static Action<SceneObject> Fill<T>(Action<T> fill) where T : Component => part => fill(part.GetComponent<T>()!);
}
