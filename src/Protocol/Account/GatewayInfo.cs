using Halvex;

namespace Qel.Shared;

/// <summary>The addresses and versions of an account's servers, as the session server knows them.</summary>
[Record]
public partial class GatewayInfo : Cell
{
    public partial string Server { get; set; }
    public partial string Status { get; set; }
    public partial string ModuleVersion { get; set; }
    public partial string SessionServer { get; set; }
    public partial string PatchServer { get; set; }
    public partial string ImageServer { get; set; }
}

/// <summary>The gateway's own answer to a query. The fields are named like its keys.</summary>
public sealed class GatewayQueryResult
{
    public string? farm_id;
    public string? status;
    public string? mod_ver;
    public string? auth;
    public string? server;
    public string? patch;
    public string? dlc;
}
