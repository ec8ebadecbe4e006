/*
 * Logs the player in or creates an account, in coroutines that send a request, wait for the answer
 * and report through a callback. Auth first settles the account id and fetches adId, then sends
 * the login; CreateAccount sends a nickname for the current id. Success in both runs SaveAuthToken
 * and CompleteAuth, which takes over the user id and server time and marks the connection as
 * established. CompleteAuth and LogResultCode work on the common AuthResponse, so they serve both
 * kinds of answer.
 */
using System.Collections;
using Halvex;
using Host;
using Qel.Shared;
using Account = Qel.Logics.Account;
using User = Qel.Logics.User;

/// <summary>The requests that need no login.</summary>
public partial class AuthNetwork
{
    private const int LoginRefused = 7200, LoginAgain = 5002, GuestRefused = 5001;

    /// <summary>Doesn't call back when the player has to restart, to log out or to quit.</summary>
    public static IEnumerator Auth(Coroutine task, Action<bool> callback)
    {
        UIBlocking.On(true);
        switch (setting.authType)
        {
            case AuthType.ToastPlatform: QelDebug.Log($"Try Auth toast platform ---: {setting.accountId}"); break;
            case AuthType.VrekmoorPlatform: QelDebug.Log($"Try Auth vrekmoor platform ---: {setting.accountId}"); break;
        }
        // Has to run before the request is built, as it may overwrite setting.accountId, which
        // Login is given below.
        sbyte type = AgreeOnAccountId(setting.authType);
        string adId = "";
        // The inner callback sets adId during this wait; it stays empty if no id is passed.
        yield return task.WaitForCompletion(child => Account.GetADID(child, id => adId = id));
        yield return task.WaitForResponse(Login(type, setting.accountId, adId), new AuthResp());
        // Lifted before the answer is looked at, so that each way out below, the early break
        // included, leaves the screen unblocked.
        UIBlocking.Off();

        if (!Got(task, out AuthResp? answer)) callback(false);
        else if (answer.Result)
        {
            QelDebug.Log("Auth Resp Success");
            SaveAuthToken(answer);
            CompleteAuth(answer);
            callback(true);
        }
        else
        {
            QelDebug.Log("Auth Resp Failed");
            LogResultCode(answer);
            // Only the codes known to OnPlatformRefused end here; other refusals still reach
            // callback(false).
            if (IsPlatform && OnPlatformRefused(answer.ResultCode)) yield break;
            if (!IsPlatform) QelDebug.Log($"Auth Resp Faulted: code == {answer.ResultCode}");
            callback(false);
        }
    }

    public static IEnumerator CreateAccount(Coroutine task, string nickname, Action<bool>? callback)
    {
        UIBlocking.On(true);
        QelRedirector.AddProcess();
        var request = Described(new AccountCreateReq { Id = User.instance.AccountID, Nickname = nickname });
        yield return task.WaitForResponse(request, new AccountCreateResp());
        UIBlocking.Off();
        // Closes the process opened above before the answer is judged, so a refusal or a missing
        // answer closes it too.
        QelRedirector.CompleteProcess();

        // True only with an answer at hand, which is what allows answer! below. A missing answer
        // has already been logged by Got.
        bool created = Got(task, out AccountCreateResp? answer) && answer.Result;
        if (created)
        {
            QelDebug.Log("Create Account");
            SaveAuthToken(answer!);
            CompleteAuth(answer!);
        }
        else if (answer is not null) LogResultCode(answer);
        callback?.Invoke(created);
    }

    public static void CompleteAuth(AuthResponse answer)
    {
        User.instance.Id = answer.UserId;
        QelDebug.Log($"Auth ID : {answer.UserId}");
        // This and Startup are set together to mark the same moment, once by the server's clock
        // and once by the local one. A wait between them would pull the two apart.
        LogonTime = answer.ServerTime;
        Startup = Clock.RealTime;
        QelDebug.Log($"TimeTestLog :: ServerTime : {LogonTime}  utc time : {DateTime.UtcNow}");
        var me = NetDevice.instance!.AuthNetwork;
        if (answer.Result)
        {
            me.clientContext.OnFullyEstablished();
            User.RefreshResources();
        }
        me.LogRedirected();
    }

    public static void LogResultCode(AuthResponse answer) =>
        ProtocolLobby.LogResultCode(answer.GetType().Name, answer.Result, answer.ResultCode);

    /// <summary>The login settings and the player's own record name the same account. Gives the kind to ask for.</summary>
    private static sbyte AgreeOnAccountId(sbyte type)
    {
        // On a platform the settings win and their id goes into the player's record. Otherwise the
        // record wins, its id goes into the settings, and the type becomes Default whatever was
        // asked for.
        if (IsPlatformType(type))
        {
            User.instance.SetAccountID(setting.accountId);
            return type;
        }
        setting.accountId = User.instance.AccountID;
        return AuthType.Default;
    }

    /// <summary>
    /// The type decides the secret: a platform login sends its access token, another one a secret
    /// made from that of the installation.
    /// </summary>
    private static AuthReq Login(sbyte type, string accountId, string adId) => Described(new AuthReq
    {
        Type = type,
        Id = accountId,
        Secret = IsPlatformType(type) ? setting.accessToken : ClientLinkStrategy.SecretForServer(InstallationSecret()),
        SvcID = setting.SvcID,
        CountryCode = setting.countryCode,
        AdId = adId,
    });

    /// <summary>
    /// Changes the request it is given and returns that same object, so it can wrap an initialiser.
    /// </summary>
    private static T Described<T>(T request) where T : AuthRequest
    {
        request.DeviceToken = DeviceToken.Token;
        request.ClientVersion = ApplicationEX.Version;
        request.ClientOS = Environment.OSVersion.VersionString;
        return request;
    }

    private static bool Got<T>(Coroutine task, [System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out T? answer) where T : Event
    {
        // A result of another type becomes null too, and is treated like no answer.
        answer = task.Result as T;
        if (answer is null) QelDebug.LogError($"Server response timeout. Expected {typeof(T).Name}");
        return answer is not null;
    }

    /// <summary>
    /// True means that the player is already being sent away and the caller must stop.
    /// </summary>
    private static bool OnPlatformRefused(int resultCode)
    {
        switch (resultCode)
        {
            case LoginRefused:
                Utill.Exit(2042.zorLoginString());
                return true;
            case LoginAgain:
                Utill.Restart();
                return true;
            case GuestRefused:
                Utill.Logout(2041.zorLoginString(), guestLogout: true);
                return true;
            default: return false;
        }
    }
}
