/*
 * Requests a transfer account and puts its id and password into the two fields; a failure is only
 * logged.
 */
using Qel.Logics;

public partial class uAccountTransferContents
{
    public void ShowTransferCode() =>
        Account.instance.GetTransferAccount(
            (id, pw) => (idField.Value, pwField.Value) = (id, pw),
            static () => QelDebug.LogError("Get Transfer action Fault")
        );
}
