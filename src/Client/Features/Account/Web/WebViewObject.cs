using Host;

/// <summary>
/// Stands in for a view of web pages within the game, which this platform doesn't have: the system's browser shows the
/// page, and in its place stands where it is.
/// </summary>
public class WebViewObject : QelScenelet, IDesigned
{
    [Ui] private QelText address_;

    private Action<string>? onLoaded;

    /// <param name="message">Called with what the page's script says.</param>
    /// <param name="error">Called when a page can't be shown.</param>
    /// <param name="loaded">Called with the address when the page is there.</param>
    public void Init(Action<string> message, Action<string> error, Action<string> loaded) => onLoaded = loaded;

    public void LoadURL(string url)
    {
        address_.text = url;
        if (url.Length == 0) return;
        Browser.Open(url);
        onLoaded?.Invoke(url);
    }

    [Click]
    public void OnOpenAgain() => Browser.Open(address_.text);

    public void SetVisibility(bool visible) => SceneObject.SetActive(visible);
    public void SetMargins(int left, int top, int right, int bottom) { }
    public void EvaluateJS(string script) { }

    void IDesigned.Design()
    {
        Looks.Icon(SceneObject, "sign", Theme.Icon("compass")).SceneObject.Put(SceneObject, new(0.5f, 0.72f), 110, 110);
        var words = Theme.Write(SceneObject, "words", TextRole.Label);
        (words.Caption, words.Alignment, words.FontSize) = (nameof(WebViewObject) + ".words", Alignment.MiddleCenter, 21);
        words.SceneObject.Put(SceneObject, new(0.5f, 0.46f), 700, 40);
        address_.SceneObject.Put(SceneObject, new(0.5f, 0.35f), 760, 30);
        Looks.Write(address_, TextRole.Note, 16, Alignment.MiddleCenter);
        Looks.ButtonOf(SceneObject, nameof(OnOpenAgain)).SceneObject.Put(SceneObject, new(0.5f, 0.16f), 240, 58);
    }
}

/// <summary>Opens an address on phones of the other kind; here it does nothing.</summary>
public static class IOSOpenURL
{
    public static void OpenURL(string url) { }
}
