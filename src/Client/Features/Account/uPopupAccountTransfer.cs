/*
 * Declares a window whose ShowType does no more than call Pending.Note.
 */
using Host;

[Pending("linking an account")]
public class uPopupAccountTransfer : UIBase
{
    [Pending("linking an account")]
    public void ShowType() => Pending.Note();
}
