/*
 * Keeps the address given on opening and hands it to the web view when the window is shown, so
 * OnOpenUI has to run before OnShowUI. The close button and the back button both end in OnClose.
 */
using System.Collections;
using Host;
using static Kit;

/// <summary>A web page within the game; it opens with the page's address.</summary>
[Template("UI/kor/web_popup"), Window(eUIType.login_WebPopup)]
public class uWebPopup : UIBase, ILook
{
    [Ui] private uPopupWebview webview_;

    private string url = "";

    public override IEnumerator OnOpenUI(object? param)
    {
        // A parameter that is null or not a string still gives a string, since LoadURL reads its
        // length.
        url = param as string ?? "";
        return base.OnOpenUI(param);
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        webview_.Init(url);
    }

    public void OnClose() => UIManager.CloseUI(this);

    public override eUIBackProcess OnProcessBackButton()
    {
        OnClose();
        return eUIBackProcess.done;
    }

    public uWebPopup() => layer_ = eUILayer.layer_popup;

    Box ILook.Look()
    {
        var look = Popup(PopupSize.Medium, Title("title"), OnClose,
            Column(Place().Height(312).Before(out var room, name: "room"), Widget(out webview_).Height(156)).Gap(14));
        // Building the popup above fills room, so the picture can only be put in afterwards.
        Looks.ShowPeople(room, PictureKinds.LargeScene.Of("hall_maps/m_mage_light_308"));
        return look;
    }
}
