using System.Text.RegularExpressions;
using Host;

namespace Qel;

/// <summary>Writes the log out, without the colour marks that log windows understand.</summary>
internal static partial class ProgramLog
{
    public static void ToConsole(LogLevel level, string text) => Console.Error.WriteLine(Line(level, text));

    /// <summary>The console gets only the errors then. The log of the run before is kept beside the new one.</summary>
    public static Action<LogLevel, string> ToFile(string folder)
    {
        string path = Path.Combine(folder, "game.log");
        TextWriter file;
        try
        {
            Directory.CreateDirectory(folder);
            if (File.Exists(path))
            {
                // Opening the file throws while another game writes there.
                using (File.Open(path, FileMode.Open, FileAccess.ReadWrite, FileShare.None)) { }
                File.Move(path, Path.Combine(folder, "game-before.log"), overwrite: true);
            }
            file = TextWriter.Synchronized(new StreamWriter(path) { AutoFlush = true });
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            ToConsole(LogLevel.Warning, $"The log can't be written to {path}: {e.Message}");
            return ToConsole;
        }
        return (level, text) =>
        {
            if (level == LogLevel.Error) ToConsole(level, text);
            try { file.WriteLine($"{DateTime.Now:HH:mm:ss} {Line(level, text)}"); }
            catch (IOException) { file = TextWriter.Null; } // a full disk must not end the game
        };
    }

    private static string Line(LogLevel level, string text) => (level == LogLevel.Information ? "" : $"{level}: ") + Marks().Replace(text, "");

    [GeneratedRegex("</?color[^>]*>")]
    private static partial Regex Marks();
}
