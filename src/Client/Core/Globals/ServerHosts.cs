/// <summary>Names or addresses of the servers, without scheme and path. The program sets them before the first connection.</summary>
public static class ServerHosts
{
    public static string DevelopmentGateway { get; set; } = "localhost";
    public static string Gateway { get; set; } = "localhost";
    public static string JapanGateway { get; set; } = "localhost";
    public static string DevelopmentPatches { get; set; } = "localhost";
    public static string CloudPatches { get; set; } = "127.0.0.1";

    /// <summary>The game runs beside its servers and needs no network.</summary>
    public static bool AreLocal => Gateway is "localhost" or "127.0.0.1";
}
