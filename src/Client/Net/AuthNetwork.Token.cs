using System.Collections;
using System.Globalization;
using System.Security.Cryptography;
using Halvex;
using Qel.Shared;
using Account = Qel.Logics.Account;

/// <summary>The token of an earlier login, with which the player comes back without logging in again.</summary>
public partial class AuthNetwork
{
    private const string TokenKey = "AuthToken";
    private const string SecretKey = "InstallationSecret";

    /// <summary>"user id,token". That of a platform's account lives only as long as the program.</summary>
    private static string SavedToken => IsPlatform ? setting.dravikToken : QelPlayerPrefs.GetString(TokenKey, "");

    public static void SaveAuthToken(AuthResponse answer)
    {
        if (answer is AuthCheckResp || !answer.Result) return;
        string text = string.Create(CultureInfo.InvariantCulture, $"{answer.UserId},{answer.AuthToken}");
        if (IsPlatform) setting.dravikToken = text;
        else
        {
            QelPlayerPrefs.SetString(TokenKey, text);
            QelPlayerPrefs.Save();
        }
        QelDebug.Log("Saved auth token");
    }

    public static bool HasAuthToken() => TryReadToken(out _, out _);

    public static void DelAuthToken()
    {
        if (IsPlatform) setting.dravikToken = "";
        else
        {
            QelPlayerPrefs.DeleteKey(TokenKey);
            QelPlayerPrefs.Save();
        }
    }

    /// <summary>A login by token. Calls back with nothing when no answer comes.</summary>
    public static IEnumerator CheckAuthToken(Coroutine task, Action<AuthCheckResp?> callback)
    {
        UIBlocking.On(false);
        string adId = "";
        yield return task.WaitForCompletion(child => Account.GetADID(child, id => adId = id));
        QelRedirector.AddProcess();
        TryReadToken(out long userId, out string token);
        var request = Described(new AuthCheckReq { UserId = userId, AuthToken = token });
        if (IsPlatform) (request.CountryCode, request.ExternalId, request.AdId) = (setting.countryCode, setting.accountId, adId);
        else (request.CountryCode, request.ExternalId) = ("KR", "0");
        yield return task.WaitForResponse(request, new AuthCheckResp());
        UIBlocking.Off();
        QelRedirector.CompleteProcess();

        if (Got(task, out AuthCheckResp? answer))
        {
            if (answer.Result)
            {
                QelDebug.Log("CheckAuthToken Success");
                CompleteAuth(answer);
            }
            else
            {
                QelDebug.Log("CheckAuthToken Failed");
                LogResultCode(answer);
                DelAuthToken();
            }
        }
        callback(answer);
    }

    /// <summary>
    /// Proves to the server that an id comes from where it was first typed: whoever only knows the id gets nowhere.
    /// </summary>
    private static string InstallationSecret()
    {
        string secret = QelPlayerPrefs.GetString(SecretKey, "");
        if (secret.Length > 0) return secret;
        secret = RandomNumberGenerator.GetHexString(64, lowercase: true);
        QelPlayerPrefs.SetString(SecretKey, secret);
        QelPlayerPrefs.Save();
        return secret;
    }

    private static bool TryReadToken(out long userId, out string token)
    {
        string[] parts = SavedToken.Split(',', 2);
        token = parts[^1];
        return long.TryParse(parts[0], NumberStyles.None, CultureInfo.InvariantCulture, out userId)
            && parts.Length == 2
            && token.Length > 0;
    }
}
