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
        ["UI/kor/popup_termsofuse"] = static o => o.GetComponent<uTermOfUse>()!.SetDescription(string.Concat(Enumerable.Repeat(5020.zorLoginString() + "\n\n", 40))),
        ["UI/kor/popup_accounttransfer"] = static o => o.GetComponent<uAccountTransferContents>()!.Init("QEL-2231-8874", "lantern"),
        ["UI/kor/download_contents"] = static o => o.GetComponent<uDownloadContents>()!.SetVoiceDownloadInfo(35.2f, 12, 0),
    };

    public static SceneObject? OpenPart(string path)
    {
        var part = UIManager.CreateUIObject(path);
        if (part != null && partFillings.GetValueOrDefault(path) is { } fill) SamplePlayer.Enter(() => fill(part));
        return part;
    }
}
