public partial class LoginMainSpriteAction
{
    public void EndCutScene() { }

    public void OnAccountChange()
    {
        // A guest gets no popup and stays logged in; anyone else must confirm before the log-out
        // is broadcast.
        if (Qel.Logics.Account.instance.IsGuest) return;
        uPopupCommon.OpenUI(PopupType.ConfirmMulti, StringTable.GetData(eZorStringType.System, Texts.LogOutQuestion), static confirmed =>
        {
            if (confirmed) QelNotify.LogOut.Broad();
        });
    }

    public void OnShowTransferID() => UIManager.OpenUI<uPopupAccountTransfer>(eUIType.account_Transfer, static window =>
    {
        // ShowType runs only when the callback is handed a window.
        if (window != null) window.ShowType();
    });
}
