using Host;
using static Kit;

/// <summary>
/// Stands in for a view of web pages within the game, which this platform doesn't have: the system's browser shows the
/// page, and in its place stands where it is.
/// </summary>
public class WebViewObject : QelScenelet, ILook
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
        address_.SceneObject.SetActive(url.Length > 0);
        if (url.Length == 0) return;
        Browser.Open(url);
        onLoaded?.Invoke(url);
    }

    public void OnOpenAgain() => Browser.Open(address_.text);

    public void SetVisibility(bool visible) => SceneObject.SetActive(visible);
    public void SetMargins(int left, int top, int right, int bottom) { }
    public void EvaluateJS(string script) { }

    Box ILook.Look() =>
        Column(
            Space(),
            Column(
                    Row(Picture("compass", 56), Value(out _, "words").Says("words").Center()).Center(),
                    Note(out address_).Center(),
                    Buttons(Button(OnOpenAgain))
                )
                .On("inset")
                .Pad(24, 14)
                .Height(156)
        );
}
