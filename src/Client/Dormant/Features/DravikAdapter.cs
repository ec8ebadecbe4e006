using System.Collections;
using Host;
using QelMessenger;

namespace Qel.Logics;

public partial class Account
{
    /// <summary>The game's own accounts, with an id that the player types in. Nothing installs it at present.</summary>
    public sealed class DravikAdapter : iAccountAdapter
    {
        private const float InitTime = 5;

        public string Token => "";
        public string QzaCode => "";
        public bool IsGuestLogin => false;
        public bool HasOtherAccounts => true;
        public string CountryCode => "KR";

        public long GetUsid() => 0;

        public IEnumerator Init()
        {
            QelDebug.Log("Wait for initialize");
            yield return new WaitSeconds(InitTime);
            QelDebug.Log("Init done---");
        }

        public IEnumerator CoEnter()
        {
            AuthNetwork.UseDravikPlatform();
            yield return null;
        }

        public IEnumerator CoLogin(AuthIdentityProvider idp, Action? success, Action? fail)
        {
            yield return null;
            success?.Invoke();
        }

        public IEnumerator GetAdid(Halvex.Coroutine coroutine, Action<string> callback)
        {
            callback("");
            yield break;
        }

        public void LogOut(IMessenger message) => QelPlayerPrefs.DeleteKey("AuthToken");

        public void WithdrawAccount() { }
        public void ShowAccountMenu(Action<LoginResultType>? success, Action<LoginResultType>? fault, bool showGuest) { }

        public void MappingAccount(AuthIdentityProvider idp, Action? success, Action? fault)
        {
            QelDebug.Log("DravikAdapter) Not support account mapping");
            success?.Invoke();
        }

        public void GetTransferAccountInfo(Action<string, string>? success, Action? fault) => success?.Invoke("", "");
        public void SetTransferAccount(string accountId, string accountPw, Action? success, Action? fault) => fault?.Invoke();
        public void RenewTransferAccountInfo(Action<string, string>? success, Action? fault) => fault?.Invoke();
    }
}
