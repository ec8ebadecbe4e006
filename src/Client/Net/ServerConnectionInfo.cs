using Host;

/// <summary>Where the servers are.</summary>
[Pending("what the gateway says")]
public class ServerConnectionInfo : QelSingleton<ServerConnectionInfo>
{
    public string PatchServerPath = "";
    public string farm_id = "";

    [Pending("what the gateway says")]
    public string GetVersion()
    {
        Pending.Note();
        return "";
    }
}
