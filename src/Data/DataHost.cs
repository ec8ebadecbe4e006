namespace Qel.Tables;

/// <summary>What the design data needs from the program around it. The program fills it before the first load.</summary>
public static class DataHost
{
    public static Action<string> LogError { get; set; } = Console.Error.WriteLine;

    /// <summary>The folder that patched tables and texts lie in, ending in "/".</summary>
    public static Func<string> DocumentsFolder { get; set; } = () => "";

    /// <summary>Opens a text that the program was built with, by its path without extension.</summary>
    public static Func<string, Stream> OpenBuiltInText { get; set; } = path => throw new FileNotFoundException("No built-in text " + path, path);
}
