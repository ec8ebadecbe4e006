/// <summary>Names or addresses of the servers, without scheme and path. The program sets them before the first connection.</summary>
public static class ServerHosts
{
    public static string DevelopmentGateway { get; set; } = "localhost";
    public static string Gateway { get; set; } = "localhost";
    public static string JapanGateway { get; set; } = "localhost";
    public static string DevelopmentPatches { get; set; } = "localhost";
    public static string CloudPatches { get; set; } = "127.0.0.1";

    /// <summary>The game runs beside its servers and needs no network.</summary>
    public static bool AreLocal => IsLocal(DevelopmentGateway) && IsLocal(Gateway) && IsLocal(JapanGateway);

    /// <summary>The address at which players get a newer version of the program.</summary>
    public static string StorePage { get; set; } = "";

    /// <summary>Whether servers beyond this machine take TLS, as ours do. Without it everything on the way can be read.</summary>
    public static bool UseTls { get; set; } = true;

    /// <summary>For the links to lobby and rooms alike; nothing for a plain one.</summary>
    public static System.Net.Security.SslClientAuthenticationOptions? TlsFor(string host) =>
        MayBePlain(host) ? null : new() { TargetHost = host };

    public static string Url(string host) => (MayBePlain(host) ? "http://" : "https://") + host;

    public static bool MayBePlain(string host) => !UseTls || IsLocal(host);

    public static bool IsLocal(string host) => Uri.TryCreate("http://" + host, UriKind.Absolute, out var uri) && uri.IsLoopback;
}
