/*
 * Shows a web address through a WebViewObject and logs what its callbacks report. Init has to set
 * the callbacks before it loads the page, because LoadURL calls the loaded one straight away. The
 * view is hidden during loading and again when this object is disabled.
 */
using System.Collections;
using Host;
using static Kit;

/// <summary>The part of a window that a web page covers. A page can't do anything in the game; what it says is only logged.</summary>
public class uPopupWebview : QelScenelet, ILook
{
    private const string TellBrowser = "Bridge.call('ua=' + navigator.userAgent)";

    [Ui] private UIRect rectTransform_;
    [Ui] private WebViewObject webViewObject_;

    public void Init(string url)
    {
        InitWebView();
        ShowWebView(false);
        StartTask(CoSetWebView());
        webViewObject_.LoadURL(url);
        ShowWebView(true);
    }

    private void InitWebView() => webViewObject_.Init(
        static message => QelDebug.Log($"CallFromJS[{message}]"),
        static error => QelDebug.Log($"CallOnError[{error}]"),
        address =>
        {
            QelDebug.Log($"CallOnLoaded[{address}]");
            webViewObject_.EvaluateJS(TellBrowser);
        });

    public void ShowWebView(bool visible)
    {
        if (webViewObject_ != null) webViewObject_.SetVisibility(visible);
    }

    public void SetWebViewSize()
    {
        var margins = Utill.GetMarginsTransformToScreenSpace(rectTransform_);
        webViewObject_.SetMargins(margins.Left, margins.Top, margins.Right, margins.Bottom);
    }

    private IEnumerator CoSetWebView()
    {
        // Puts the margins off until the task is resumed, so the rectangle isn't measured while
        // Init is still running.
        yield return null;
        SetWebViewSize();
    }

    protected override void OnDisabled() => ShowWebView(false);

    protected override void OnDestroyed()
    {
        // The view's object goes together with this one; the check covers a view that is already
        // gone.
        if (webViewObject_ != null) Destroy(webViewObject_.SceneObject);
    }

    Box ILook.Look() => Widget(out webViewObject_).As(out rectTransform_);
}
