using Host;

/// <summary>The client's log.</summary>
public static class QelDebug
{
    public static void Log(object? message) => Host.Log.Information(message?.ToString() ?? "");
    public static void LogWarning(object? message) => Host.Log.Warning(message?.ToString() ?? "");
    public static void LogError(object? message) => Host.Log.Error(message?.ToString() ?? "");

    /// <summary>Whether the battle tells each step that it takes. Ask before building the text.</summary>
    public static bool Tracing { get; set; }
}
