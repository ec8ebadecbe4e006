public static partial class GlobalVariable
{
    /// <summary>
    /// Starts with a slash, so it goes straight behind a host name without one. The placeholders
    /// outlive the interpolated strings below, because inserted text isn't read as a format again;
    /// the caller still has to fill in {0} and {1}.
    /// </summary>
    private const string query = "/gateway/qel/query?cli_ver={0}&cli_os={1}";

    // {0} is the client's version, {1} its operating system.
    public static string japanGatewayUrl_ => ServerHosts.Url(ServerHosts.DevelopmentGateway) + query;
    public static string vrekmoorGatewayUrl_ => $"https://{ServerHosts.Gateway}{query}";
    public static string vrekmoorJapanGatewayUrl_ => $"https://{ServerHosts.JapanGateway}:9000{query}";

    public static string testBundlePatchServer_ => ServerHosts.DevelopmentPatches;
    public static string azurePatchServer_ => ServerHosts.CloudPatches;

    /// <summary>
    /// Without connection info, or with an empty path in it, this logs an error and still returns
    /// "". The URL methods below then give a text that begins with "/" and names no host.
    /// </summary>
    public static string GetPatchServerAddress()
    {
        var info = ServerConnectionInfo.instance;
        string address = info == null ? "" : info.PatchServerPath;
        if (address.Length == 0)
            QelDebug.LogError(
                $"GlobalPathVariable : Incorrect client version : {(info == null ? "" : info.GetVersion())} / {DesignConfig.VersionConfig.FullVersion}"
            );
        return address;
    }

    /// <summary>The list of files between two versions, whose numbers go to {0} and {1}.</summary>
    public static string GetPatchListURL(eScriptPatchGroup group) => $"{GetPatchServerAddress()}/{group}/patch/p{{0}}.{{1}}.txt";

    public static string GetPatchFileURL(eScriptPatchGroup group) => $"{GetPatchServerAddress()}/{group}/patch/";

    public static string GetWebPatchVersion(eScriptPatchGroup group) => $"{GetPatchServerAddress()}/{group}/revisions.txt";
}
