namespace Host;

public enum LogLevel { Information, Warning, Error }

/// <summary>The platform's log. Entries go to the listeners; the program adds one that writes them out.</summary>
public static class Log
{
    public static event Action<LogLevel, string>? Written;

    public static void Information(string text) => Written?.Invoke(LogLevel.Information, text);

    public static void Warning(string text) => Written?.Invoke(LogLevel.Warning, text);

    public static void Error(string text) => Written?.Invoke(LogLevel.Error, text);

    public static void Exception(Exception e, HostObject? where = null) =>
        Error((where is null ? "" : where.Name + ": ") + e);

    internal static void Reset() => Written = null;
}
