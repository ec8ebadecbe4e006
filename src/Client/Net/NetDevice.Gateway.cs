/*
 * Fetches the gateway's answer, checks it and hands the server addresses to ServerConnectionInfo.
 * AskGateway does this in a fixed order: build the URL, request, validate, compare versions,
 * store. A failure before the last step leaves the stored addresses untouched, and a version that
 * may not play never gets that far because CheckClientVersion doesn't return. The first query and
 * the refresh differ only in what QelError is given to do on failure. The rest keeps a gateway and
 * a first server per qzsn in the preferences.
 */
using System.Collections;
using System.Globalization;
using DesignConfig;
using Host;

/// <summary>Asks the gateway where the servers are and whether this version of the program may play.</summary>
public partial class NetDevice
{
    private const int GatewayFailed = -2002;
    private const int MustUpdate = 3008, MayUpdate = 3005;

    public static IEnumerator GetGatewayService() => AskGateway(Utill.Restart);

    /// <summary>While a lost link is being made anew. A failure is only logged: the player is asked what to do when that is given
    /// up.</summary>
    public static IEnumerator RefreshGatewayService() => AskGateway(null);

    private static IEnumerator AskGateway(Action<QelError>? failed)
    {
        string url = GatewayUrl(ServerConnectionInfo.instance!.GetVersion());
        QelDebug.Log($"NetDevice : GetGateWayServiceInfo() : URL : {url}");
        using var request = WebRequest.Get(url);
        yield return request;
        if (request.Error.Length > 0)
        {
            yield return QelError.Set(GatewayFailed, $"GateWayService Request : {url} {request.Error}", failed);
            yield break;
        }
        var answer = new GateWaySerViceInfo(request.Text);
        QelDebug.Log($"NetDevice : GetGateWayServiceInfo() : WWW : {answer.ServerStatus} {string.Join(':', answer.ServerAddress)}");
        // Has to precede the version check, which parses the version numbers and would throw on
        // malformed ones.
        if (answer.Validation() is { Length: > 0 } reason)
        {
            yield return QelError.Set(GatewayFailed, $"GateWayService Validate : {reason}", failed);
            yield break;
        }
        // Waits for the player's decision, so the addresses are stored only once this version may
        // go on.
        yield return CheckClientVersion(answer);
        ServerConnectionInfo.instance!.SetInfo(answer);
    }

    /// <summary>The address to ask, for a kind of build.</summary>
    public static string GatewayUrl(string build)
    {
        string platform = ApplicationEX.LibraryPlatform.ToLowerInvariant();
        // A build with "release" in its name is asked for by its numbers, as in "1.2.0-5-platform"
        // for version 1.2.0 and internal version 5. Another build, such as "live_jp", sends its
        // own name instead.
        string version = build.Contains("release", StringComparison.Ordinal)
            ? $"{ApplicationEX.Version}-{VersionConfig.Config.internalVersion}-{platform}"
            : build;
        // Matches whole names, unlike the test above: a build named "release_x" would get a
        // numbered version but the default address.
        string format = build switch
        {
            "release" or "live_kor" or "release_kor" => GlobalVariable.vrekmoorGatewayUrl_,
            "live_jp" or "release_jp" => GlobalVariable.vrekmoorJapanGatewayUrl_,
            _ => GlobalVariable.japanGatewayUrl_,
        };
        return string.Format(CultureInfo.InvariantCulture, format, Uri.EscapeDataString(version), Uri.EscapeDataString(platform));
    }

    /// <summary>Doesn't end for a version that may not play: the player can only get a newer one.</summary>
    public static IEnumerator CheckClientVersion(GateWaySerViceInfo info)
    {
        string own = ApplicationEX.Version;
        // Both limits are needed; if the gateway leaves one out, the version passes without a
        // comparison.
        if (info is not { MinClientVersion: { Length: > 0 } least, CurClientVersion: { Length: > 0 } current }) yield break;
        bool mayDecline = false;
        string text;
        // With least 1.2.0 and current 1.4.0, version 1.1.9 must update, 1.3.0 may decline and
        // 1.4.0 passes without a box. 1.5.0 is ahead of the gateway and gets the last text, which
        // can't be declined.
        if (IsRightVersionBigger(own, least)) text = MustUpdate.zorLoginString();
        else if (IsRightVersionBigger(own, current)) (text, mayDecline) = (MayUpdate.zorLoginString(), true);
        else if (own == current) yield break;
        else text = "Gateway Failed - Unknown Version";

        bool? update;
        do
        {
            // Cleared in each round, or the wait below would take the previous answer for the new
            // one.
            update = null;
            uPopupCommon.OpenUI(
                mayDecline ? PopupType.TitleConfirm : PopupType.Title,
                text,
                title: LoginTexts.Notice.zorLoginString(),
                callback: yes => update = yes
            );
            while (update is null) yield return null;
            if (update.Value) Browser.Open(ServerHosts.StorePage);
        }
        while (update.Value || !mayDecline);
    }

    /// <summary>Compares as many pieces as both versions have.</summary>
    public static bool IsRightVersionBigger(string lVersion, string rVersion)
    {
        // Compared as numbers, because as text "1.10.0" would come before "1.9.0".
        int[] left = StringArrayToIntArray(lVersion.Split('.')), right = StringArrayToIntArray(rVersion.Split('.'));
        if (left.Length != right.Length) QelDebug.LogError("Version compare Failed !!!");
        // "1.2" and "1.2.5" are compared by two pieces, count as equal and give false; the
        // difference in length is only logged.
        int count = Math.Min(left.Length, right.Length);
        return left.AsSpan(0, count).SequenceCompareTo(right.AsSpan(0, count)) < 0;
    }

    /// <summary>
    /// Throws on an empty or non-numeric piece. The gateway's versions have passed Validation by
    /// then; the program's own version must be numeric too.
    /// </summary>
    public static int[] StringArrayToIntArray(string[] texts) =>
        Array.ConvertAll(texts, static text => int.Parse(text, NumberStyles.Integer, CultureInfo.InvariantCulture));

    /// <summary>
    /// For qzsn 42 the gateway is kept under "42_gw" and the first server under "42_fs". Where
    /// nothing is stored, the answers are None and GL.
    /// </summary>
    public static eGateway GetGateway(long qzsn) => (eGateway)QelPlayerPrefs.GetInt($"{qzsn}_gw", (int)eGateway.None);

    public static void SetGateway(long qzsn, eGateway gateway) => QelPlayerPrefs.SetInt($"{qzsn}_gw", (int)gateway);

    public static eServer GetFirstServer(long qzsn) => (eServer)QelPlayerPrefs.GetInt($"{qzsn}_fs", (int)eServer.GL);
}
