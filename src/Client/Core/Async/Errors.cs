/// <summary>The client's own error codes.</summary>
public static class Errors
{
    private static readonly Dictionary<int, string> errors = new()
    {
        [-1000] = "System Error",
        [-1001] = "Unmatched Version",
        [-1002] = "Download Failed",
        [-2000] = "Network Error",
        [-2001] = "Network Disconnected",
        [-2002] = "Gateway Service Failed",
        [-10000] = "ETC Error",
        [-80000] = "Plugin Error",
        [-80001] = "Transaction Processing",
        [-80002] = "No purchase item",
    };

    /// <summary>The text of a code, or none for a code of somebody else.</summary>
    public static string? At(int errorCode) => errors.GetValueOrDefault(errorCode);
}
