/*
 * Sends login checks and guest links as coroutines, keeps short texts in files and fills the login
 * settings. Both requests block the UI while they wait and release it before a callback or popup.
 * WriteFile and Readtokens share a format of texts separated by semicolons; both log I/O and
 * access failures and report them as false or null instead of throwing. UseToastPlatform only sets
 * values and sends nothing.
 */
using System.Collections;
using System.Text;
using Halvex;
using Host;
using Qel.Shared;

public partial class AuthNetwork
{
    /// <summary>Whether a login of that kind would be taken.</summary>
    public static IEnumerator AuthCheck(Coroutine task, sbyte type, string accountId, Action<bool> callback)
    {
        UIBlocking.On(false);
        yield return task.WaitForResponse(Login(AgreeOnAccountId(type), accountId, ""), new AuthResp());
        // A missing answer and a refusal both become false, so the callback can't tell them apart.
        bool taken = Got(task, out AuthResp? answer) && answer.Result;
        if (taken) QelDebug.Log("AuthCheck Resp Success");
        UIBlocking.Off();
        callback(taken);
    }

    /// <summary>Moves a guest's game to another account.</summary>
    public static IEnumerator VrekGuestLink(Coroutine task, string accountId, string oldAccountId, Action<bool> callback)
    {
        UIBlocking.On(true);
        var request = new VrekGuestLinkReq { OriginAccountId = oldAccountId, TargetAccountId = accountId };
        yield return task.WaitForResponse(request, new VrekGuestLinkResp());
        UIBlocking.Off();
        // The callback gets true for a link made and false for an account that is already linked.
        // Without an answer, or with another refusal, a popup opens and the callback isn't run.
        if (!Got(task, out VrekGuestLinkResp? answer)) uPopupCommon.OpenUI(PopupType.Default, 20000258);
        else if (answer.Result)
        {
            QelDebug.Log("VrekGuestLink Resp Success");
            callback(true);
        }
        else if (answer.ResultCode == ResultCode.AccountLinked) callback(false);
        else uPopupCommon.OpenUI(PopupType.Default, 20000259);
    }

    /// <summary>Replaces the file, which only the user can read.</summary>
    public static bool WriteFile(string filePath, string[] texts)
    {
        try
        {
            // The texts are joined without escaping, so they must not hold semicolons or line
            // breaks: "a;b" would be read back as two texts.
            SafeFile.Write(filePath, string.Join(";", texts), onlyForUser: true);
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            QelDebug.Log($"Parse Error : {e.Message}");
            return false;
        }
    }

    /// <summary>The texts of the last line that isn't empty.</summary>
    public static string[]? Readtokens(string filePath)
    {
        try
        {
            // Goes through the file line by line and keeps only the last line with content. A file
            // without one gives null, just as a failed read does. Empty texts keep their place:
            // "a;;b" gives three.
            return File.ReadLines(filePath, Encoding.UTF8).LastOrDefault(static line => line.Length > 0)?.Split(';');
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            QelDebug.Log($"Parse Error : {e.Message}");
            return null;
        }
    }

    public static void UseToastPlatform(string accessToken, string userId)
    {
        setting.authType = AuthType.ToastPlatform;
        // Read from the account at this moment, so a later change there doesn't reach the setting.
        setting.countryCode = Qel.Logics.Account.instance.CountryCode;
        setting.accountId = userId;
        setting.accessToken = accessToken;
    }
}
