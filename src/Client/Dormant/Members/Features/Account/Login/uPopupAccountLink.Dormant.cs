/*
 * Starts account linking without the guest choice and ends the popup when authentication fails.
 */
using Qel.Logics;

public partial class uPopupAccountLink
{
    public void InitWithoutGuest(Action<LoginResultType>? done, Action<LoginResultType>? fault) => Init(done, fault, withGuest: false);

    public void AuthFaulted()
    {
        // The caller hears of the failure as UserCancel, before the popup closes.
        fault?.Invoke(LoginResultType.UserCancel);
        UIManager.CloseUI(this);
    }
}
