using QelMessenger;
using QelNotify;

/// <summary>Shows what other parts of the game want to be told to the player.</summary>
public class UIAlertMessage : QelScenelet
{
    protected override void OnCreated() => OpenMessageBox.Regist(OnNotify_Alert);

    protected override void OnDestroyed() => OpenMessageBox.UnRegist(OnNotify_Alert);

    public void OnNotify_Alert(IMessenger message)
    {
        if (message is not OpenMessageBox alert) return;
        var (title, text) =
            alert.type == eAlertType.ResultCode ? RefusalTexts.Of(alert.respName, alert.resultCode) : (alert.title, alert.message);

        bool asks = alert.type == eAlertType.YesOrNo;
        // The message is used again as soon as it was heard.
        var callback = alert.callback;
        void Answer(bool confirmed)
        {
            if (confirmed || !asks) callback?.Invoke();
        }

        if (title == "") uPopupCommon.OpenUI(asks ? PopupType.ConfirmMulti : PopupType.DefaultMulti, text, Answer);
        else uPopupCommon.OpenUI(asks ? PopupType.TitleConfirmMulti : PopupType.TitleMulti, text, title: title, callback: Answer);
    }
}
