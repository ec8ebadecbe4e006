/*
 * Passes log messages to one handler that the application installs, and drops them while there is
 * none or their level is below Config.TraceLevel. The named methods only fix the level and end in
 * one of the two Emit methods. The formatting one builds its text after the level check and then
 * hands it to the plain one, which calls the handler.
 */
using System.Globalization;

namespace Halvex;

/// <summary>
/// The order matters, since levels are compared by &gt;=. A threshold of Warning lets Warning and
/// Error through; None as threshold shuts out all levels before it.
/// </summary>
public enum TraceLevel
{
    Trace,
    Debug,
    Info,
    Warning,
    Error,
    None,
}

public delegate void TraceHandler(TraceLevel level, string message);

/// <summary>The framework's only way to log. The application installs the handler, which is called from any thread.</summary>
public static class Trace
{
    public static TraceHandler? Handler { get; set; }

    /// <summary>Whether a message of this level would reach anybody. Ask before gathering costly arguments.</summary>
    public static bool IsOn(TraceLevel level) => Handler != null && level >= Config.TraceLevel;

    public static void Emit(TraceLevel level, string message)
    {
        // Read once, so that a handler removed by another thread between test and call can't cause
        // a null call.
        var handler = Handler;
        if (handler != null && level >= Config.TraceLevel)
            handler(level, message);
    }

    public static void Emit(TraceLevel level, string format, params ReadOnlySpan<object?> arguments)
    {
        // Checked before formatting to save the work when nobody listens. The finished text goes
        // to the overload without arguments, so braces in it aren't read as placeholders.
        if (IsOn(level))
            Emit(level, string.Format(CultureInfo.InvariantCulture, format, arguments));
    }

    public static void Log(string message) => Emit(TraceLevel.Trace, message);
    public static void Log(string format, params ReadOnlySpan<object?> arguments) => Emit(TraceLevel.Trace, format, arguments);

    public static void Debug(string message) => Emit(TraceLevel.Debug, message);
    public static void Debug(string format, params ReadOnlySpan<object?> arguments) => Emit(TraceLevel.Debug, format, arguments);

    public static void Info(string message) => Emit(TraceLevel.Info, message);
    public static void Info(string format, params ReadOnlySpan<object?> arguments) => Emit(TraceLevel.Info, format, arguments);

    public static void Warn(string message) => Emit(TraceLevel.Warning, message);
    public static void Warn(string format, params ReadOnlySpan<object?> arguments) => Emit(TraceLevel.Warning, format, arguments);

    public static void Error(string message) => Emit(TraceLevel.Error, message);
    public static void Error(string format, params ReadOnlySpan<object?> arguments) => Emit(TraceLevel.Error, format, arguments);
    /// <summary>
    /// Without this overload the message would be taken for a format string, and an exception
    /// without a placeholder would be left out.
    /// </summary>
    public static void Error(string message, Exception error) => Emit(TraceLevel.Error, "{0} {1}", message, error);
}
