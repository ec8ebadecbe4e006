namespace Qel.Tables;

/// <summary>What the design data needs from the program around it. The program fills it before the first load.</summary>
public static class DataHost
{
    public static Action<string> LogError { get; set; } = Console.Error.WriteLine;

    /// <summary>The folder that patched tables and texts lie in, ending in "/".</summary>
    public static Func<string> DocumentsFolder { get; set; } = () => "";

    /// <summary>The folder of the program's own files.</summary>
    public static Func<string> DataFolder { get; set; } = () => "";

    /// <summary>The folder of files that may vanish.</summary>
    public static Func<string> CacheFolder { get; set; } = Path.GetTempPath;

    /// <summary>Replaces a file as a whole or not at all.</summary>
    public static Action<string, byte[]> WriteFile { get; set; } = File.WriteAllBytes;

    /// <summary>Opens a text that the program was built with, by its path without extension. Null when there is none.</summary>
    public static Func<string, Stream?> OpenBuiltInText { get; set; } = _ => null;

    /// <summary>The number of worker threads; 0 while there are none.</summary>
    public static Func<int> WorkerThreads { get; set; } = () => Math.Min(Environment.ProcessorCount, 4);

    /// <summary>Runs a job on a worker thread.</summary>
    public static Action<Action> PostWork { get; set; } = job => ThreadPool.QueueUserWorkItem(_ => job());
}
