using System.Collections;
using QelMessenger;

namespace Qel.Logics;

/// <summary>The player's account at the publisher. What can be done with it is up to the adapter.</summary>
public partial class Account : BaseLogic<Account>
{
    private const int AccountChanged = 60192600;

    private static readonly Action<LoginResultType> menuDone = static _ => Utill.Restart(AccountChanged.zorSystemString());

    private static readonly Action<LoginResultType> menuFailed = static result =>
    {
        if (result != LoginResultType.UserCancel) Dialog.Note(LoginTexts.LoginFailed.zorLoginString());
    };

    /// <summary>None until <see cref="Start"/> has run.</summary>
    private iAccountAdapter? accountAdapter;

    public long QZSN => accountAdapter?.GetUsid() ?? 0;
    public string QzToken => accountAdapter?.Token ?? "";
    public string QzaCode => accountAdapter?.QzaCode ?? "";
    public string CountryCode => accountAdapter?.CountryCode ?? "";
    public bool IsGuest => accountAdapter is { IsGuestLogin: true };
    public bool CanChange => accountAdapter is { IsGuestLogin: false, HasOtherAccounts: true };

    public IEnumerator Start()
    {
        QelDebug.Log("Account Init ---- ");
        accountAdapter = new VrekmoorAdapter();
        QelDebug.Log("Inject Vrekmoor Adaptor");
        yield return accountAdapter.Init();
    }

    public IEnumerator CoEnter()
    {
        QelDebug.Log("Account Enter ---- ");
        yield return accountAdapter!.CoEnter();
    }

    public void LogOut(IMessenger message) => accountAdapter?.LogOut(message);

    public void Withdraw() => accountAdapter?.WithdrawAccount();

    public void ShowAccountMenu() => accountAdapter?.ShowAccountMenu(menuDone, menuFailed, showGuest: false);

    /// <summary>Calls back with the advertising id. Runs as a task of the messaging framework, so it yields only that one's
    /// waits.</summary>
    public static IEnumerator GetADID(Halvex.Coroutine coroutine, Action<string> callback)
    {
        if (instance.accountAdapter is { } adapter) return adapter.GetAdid(coroutine, callback);
        callback("");
        return Array.Empty<object>().GetEnumerator();
    }

    public void LoginAccount(AuthIdentityProvider provider, Action? success, Action? fault) =>
        StartCoroutine(accountAdapter!.CoLogin(provider, success, fault));

    public void MappingAccount(AuthIdentityProvider provider, Action? success, Action? fault) =>
        accountAdapter!.MappingAccount(provider, success, fault);

    public void GetTransferAccount(Action<string, string>? success, Action? fault) =>
        accountAdapter!.GetTransferAccountInfo(success, fault);

    public void SetTransferAccount(string accountId, string accountPw, Action? success, Action? fault) =>
        accountAdapter!.SetTransferAccount(accountId, accountPw, success, fault);
}
