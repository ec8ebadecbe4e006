/*
 * Hands the renewal of a transfer account to accountAdapter, which must be set before.
 */
namespace Qel.Logics;

public partial class Account
{
    public void RenewTransferAccountInfo(Action<string, string>? success, Action? fault) =>
        accountAdapter!.RenewTransferAccountInfo(success, fault);
}
