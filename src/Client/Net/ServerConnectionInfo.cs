/*
 * Keeps the addresses of the lobby, patch, image and login servers, together with the version that
 * selects the build's settings. SetInfo fills it from the gateway's answer, and
 * SessionClient.UpdateRemoteHost compares it with the address in use to notice a move.
 */
using Host;

/// <summary>Where the servers are, as the gateway has said it, and which gateway this build asks.</summary>
public class ServerConnectionInfo : QelSingleton<ServerConnectionInfo>
{
    public enum eAuthType { dravik, Vrekmoor, Toast }

    public enum eServerVersionType
    {
        Dev, Alpha, Stage_Global, stage_global2, Review_Global, Live_Global, Release, Stage_GL, Stage2_GL, Review_GL, Live_GL,
        Dev_TW, Stage_JP, Stage_JP2, Live_JP, Stage_Dravik, Live_TW, Dev_Kor, Release_Kor, Live_Kor, Dev_JP, Release_JP
    }

    [Set] public eAuthType authType_ = eAuthType.Vrekmoor;
    [Set] public eServerVersionType versionType_;

    /// <summary>
    /// Empty until SetInfo has run; UpdateRemoteHost ignores a blank address or a port below 1.
    /// </summary>
    public string ServerAddress = "";
    public int ServerPort;
    public string PatchServerPath = "";
    public string ImageServerPath = "";
    public string AuthServerAddress = "";
    public int AuthServerPort;
    public string farm_id = "";

    public eAuthType AuthType => authType_;

    /// <summary>
    /// Stage_Global, for example, gives "stage_global". OnCreated passes this to BuildSettings, so
    /// renaming a version also changes the key used there.
    /// </summary>
    public string GetVersion() => versionType_.ToString().ToLowerInvariant();

    /// <summary>Takes over an answer that has passed its own check.</summary>
    public void SetInfo(GateWaySerViceInfo info)
    {
        (ServerAddress, ServerPort) = (info.ServerAddress[0], GateWaySerViceInfo.ParsePort(info.ServerAddress[1])!.Value);
        PatchServerPath = info.PatchServerPath ?? "";
        ImageServerPath = info.ImageServerPath ?? "";
        // Needs at least two entries, host and port; with fewer, the earlier login address stays.
        // A port that can't be parsed would throw at Value, hence the check that must come before.
        if (info.AuthServerAddress is [var host, var port, ..])
            (AuthServerAddress, AuthServerPort) = (host, GateWaySerViceInfo.ParsePort(port)!.Value);
        farm_id = info.FarmID;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Telmo.BuildSettings.Setup(GetVersion());
    }
}
