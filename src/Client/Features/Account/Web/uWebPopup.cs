using System.Collections;
using Host;

/// <summary>A web page within the game; it opens with the page's address.</summary>
[Template("UI/kor/web_popup", Frame.Popup, Width = 1000, Height = 600)]
public class uWebPopup : UIBase, IDesigned
{
    [Ui(Sheet = true)] private SceneObject sheet_;
    [Ui] private uPopupWebview webview_;

    private string url = "";

    public override IEnumerator OnOpenUI(object? param)
    {
        url = param as string ?? "";
        return base.OnOpenUI(param);
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        webview_.Init(url);
    }

    [Click] public void OnClose() => UIManager.CloseUI(this);

    public override eUIBackProcess OnProcessBackButton()
    {
        OnClose();
        return eUIBackProcess.done;
    }

    void IDesigned.Design()
    {
        layer_ = eUILayer.layer_popup;
        Heads.Title(sheet_, GetType());
        Heads.Close(sheet_, Looks.ButtonOf(sheet_, nameof(OnClose)));
        webview_.Fill(sheet_, 30, 80, 30, 30);
    }
}
