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

/// <summary>The gateway's own answer to a query. Its keys are the names.</summary>
public class GatewayQueryResult
{
    public string? farm_id { get; set; }
    public string? status { get; set; }
    public string? mod_ver { get; set; }
    public string? auth { get; set; }
    public string? server { get; set; }
    public string? patch { get; set; }
    public string? dlc { get; set; }
}
