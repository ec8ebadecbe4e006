using System.Collections;
using QelMessenger;

namespace Qel.Logics;

public partial class Account
{
    /// <summary>Logs in at the publisher's kit, whose token the game's own login takes over.</summary>
    public sealed class VrekmoorAdapter : iAccountAdapter
    {
        private const float InitTime = 30; // seconds
        private const float AskAgain = 30; // seconds of the game's clock
        private const int MostLogins = 10;

        public string Token { get; set; } = "";
        public bool IsGuestLogin { get; set; }
        public bool HasOtherAccounts => false;
        public string CountryCode { get; set; } = "";
        public string QzaCode => "";

        public long GetUsid() => 0;

        /// <summary>Whether it fails or not, the login is tried afterwards.</summary>
        public IEnumerator Init()
        {
            QelDebug.Log("Vrekmoor Init Start");
            bool complete = false;
            Vrekmoor.Instance.Init(() => Complete("Vrekmoor Init Success"), () => Complete("Vrekmoor Init Fail"));
            yield return Steps.WaitFor("The publisher's kit", InitTime, () => complete);
            if (!complete) Vrekmoor.Instance.GiveUp();

            void Complete(string outcome)
            {
                complete = true;
                QelDebug.Log(outcome);
            }
        }

        public IEnumerator CoEnter()
        {
            bool complete = false;
            // A kit that refuses has told the player why; one that is silent hasn't.
            StartCoroutine(CoLogin(() => complete = true, fail: () =>
            {
                complete = true;
                Utill.Restart();
            }, silent: static () => Utill.Restart(LoginTexts.LoginFailed.zorLoginString())));
            while (!complete) yield return null;
        }

        /// <summary>The kit itself asks the player for the provider. It may take a while, but not for ever.</summary>
        public IEnumerator CoLogin(AuthIdentityProvider idp, Action? success, Action? fail) => CoLogin(success, fail, silent: fail);

        private static IEnumerator CoLogin(Action? success, Action? fail, Action? silent)
        {
            bool answered = false;
            Vrekmoor.Instance.Login(userToken =>
            {
                answered = true;
                AuthNetwork.UseVrekmoorPlatform(userToken);
                success?.Invoke();
            }, () =>
            {
                answered = true;
                fail?.Invoke();
            });
            int logins = 1;
            for (float waited = 0; !answered; waited += QelTime.DeltaTime)
            {
                if (waited > AskAgain)
                {
                    if (logins++ == MostLogins)
                    {
                        QelDebug.LogError($"The publisher's kit has not answered {MostLogins} logins.");
                        Vrekmoor.Instance.GiveUp();
                        silent?.Invoke();
                        yield break;
                    }
                    yield return Vrekmoor.Instance.ReLogin(0);
                    waited = 0;
                }
                yield return null;
            }
        }

        public void WithdrawAccount() => Vrekmoor.Instance.Withdraw(null, null);

        public void LogOut(IMessenger message) => Vrekmoor.Instance.Logout();

        public IEnumerator GetAdid(Halvex.Coroutine coroutine, Action<string> callback) => AdjustHelper.GetAdid(coroutine, callback);

        // The kit has neither a menu of its own nor accounts to link or to move.
        public void ShowAccountMenu(Action<LoginResultType>? success, Action<LoginResultType>? fault, bool showGuest) { }
        public void MappingAccount(AuthIdentityProvider idp, Action? success, Action? fault) => fault?.Invoke();
        public void GetTransferAccountInfo(Action<string, string>? success, Action? fault) => fault?.Invoke();
        public void SetTransferAccount(string accountId, string accountPw, Action? success, Action? fault) => fault?.Invoke();
        public void RenewTransferAccountInfo(Action<string, string>? success, Action? fault) => fault?.Invoke();
    }
}
