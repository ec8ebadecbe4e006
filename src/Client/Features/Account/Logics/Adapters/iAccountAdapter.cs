using System.Collections;
using QelMessenger;

namespace Qel.Logics;

public partial class Account
{
    /// <summary>One way to have an account. Each call with callbacks ends in one of them.</summary>
    public interface iAccountAdapter
    {
        string Token { get; }
        long GetUsid();
        string QzaCode { get; }
        bool IsGuestLogin { get; }

        /// <summary>After a log-out the player can log in as somebody else.</summary>
        bool HasOtherAccounts { get; }
        string CountryCode { get; }
        IEnumerator Init();

        /// <summary>The login with which the game begins.</summary>
        IEnumerator CoEnter();
        IEnumerator CoLogin(AuthIdentityProvider idp, Action? success, Action? fail);
        void WithdrawAccount();
        void LogOut(IMessenger message);
        void ShowAccountMenu(Action<LoginResultType>? success, Action<LoginResultType>? fault, bool showGuest);
        IEnumerator GetAdid(Halvex.Coroutine coroutine, Action<string> callback);
        void MappingAccount(AuthIdentityProvider idp, Action? success, Action? fault);

        /// <summary>Id and password with which the account can be moved to another device.</summary>
        void GetTransferAccountInfo(Action<string, string>? success, Action? fault);
        void SetTransferAccount(string accountId, string accountPw, Action? success, Action? fault);
        void RenewTransferAccountInfo(Action<string, string>? success, Action? fault);
    }
}
