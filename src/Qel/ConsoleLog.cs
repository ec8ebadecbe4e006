using System.Text.RegularExpressions;
using Host;

namespace Qel;

/// <summary>Writes the log to the console, without the colour marks that log windows understand.</summary>
internal static partial class ConsoleLog
{
    public static void Write(LogLevel level, string text)
    {
        string plain = Marks().Replace(text, "");
        Console.Error.WriteLine(level == LogLevel.Information ? plain : $"{level}: {plain}");
    }

    [GeneratedRegex("</?color[^>]*>")]
    private static partial Regex Marks();
}
