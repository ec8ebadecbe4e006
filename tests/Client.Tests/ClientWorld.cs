using System.Diagnostics;
using Host;
using Qel.Tables;

namespace Client.Tests;

/// <summary>
/// Base of tests that play in the world: each begins with an empty one, a folder of its own and all static state
/// as at the start of the program. Make scene objects in the constructor: fields with a value are filled before this.
/// </summary>
public abstract class ClientWorld : IDisposable
{
    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("client-test-");

    // Its reset empties the tables, also for tests that load them without connecting it.
    static ClientWorld() => System.Runtime.CompilerServices.RuntimeHelpers.RunClassConstructor(typeof(DesignData).TypeHandle);

    protected ClientWorld()
    {
        Folders.Persistent = Directory.CreateDirectory(Folder).FullName;
        Folders.Cache = Path.Combine(folder.FullName, "cache");
        Restart();
    }

    /// <summary>Where the game keeps its files.</summary>
    protected string Folder => Path.Combine(folder.FullName, "files");

    /// <summary>What was logged, as "Error: text".</summary>
    protected LogLines Logged { get; } = new();

    protected IEnumerable<string> Errors => Logged.Where(static l => l.StartsWith("Error: ", StringComparison.Ordinal));

    /// <summary>Begins anew with the same folder, as after the program was closed and opened.</summary>
    protected void Restart()
    {
        World.Reset();
        Logged.Clear();
        Log.Written += (level, text) => Logged.Add($"{level}: {text}");
    }

    protected static void Step(int frames = 1, float seconds = 0.02f)
    {
        for (int i = 0; i < frames; i++) World.Step(seconds);
    }

    /// <summary>Steps until something has happened; fails when it doesn't within a minute of game time and some real seconds for other threads.</summary>
    protected static void StepUntil(Func<bool> happened, float seconds = 0.02f)
    {
        long began = Stopwatch.GetTimestamp();
        for (float passed = 0; !happened(); passed += seconds)
        {
            if (passed >= 60)
            {
                Assert.True(Stopwatch.GetElapsedTime(began).TotalSeconds < 30, "It didn't happen.");
                Thread.Sleep(1);
            }
            World.Step(seconds);
        }
    }

    /// <summary>
    /// The same where servers take part: real time passes with each frame. Game time, which goes faster, waits for an answer that is under
    /// way, but not for long, as some never come.
    /// </summary>
    protected static void PlayUntil(Func<bool> happened)
    {
        long began = Stopwatch.GetTimestamp(), free = began;
        for (; !happened(); Thread.Sleep(1))
        {
            Assert.True(Stopwatch.GetElapsedTime(began).TotalSeconds < 60, "It didn't happen.");
            bool waits = Journeys.Journey.WaitsForOthers;
            if (!waits) free = Stopwatch.GetTimestamp();
            World.Step(waits && Stopwatch.GetElapsedTime(free).TotalSeconds < 1 ? 0.001f : 0.02f);
        }
    }

    /// <summary>The design tables and texts of the sample world.</summary>
    protected static void LoadTables()
    {
        string folder = Path.Combine(AppContext.BaseDirectory, "World") + "/";
        DataHost.DocumentsFolder = () => folder;
        for (var loading = TableManager.CoLoadTables(); loading.MoveNext();) Thread.Sleep(1);
    }

    /// <summary>Until it is disposed, the disk is full for whoever replaces that file.</summary>
    protected static IDisposable FullDisk(string file)
    {
        Assert.SkipUnless(File.Exists("/dev/full"), "This system has no device that is always full.");
        File.CreateSymbolicLink(file + ".new", "/dev/full");
        return new Cleaning(file + ".new");
    }

    private sealed class Cleaning(string file) : IDisposable
    {
        public void Dispose() => File.Delete(file);
    }

    public virtual void Dispose()
    {
        World.Reset();
        folder.Delete(recursive: true);
        GC.SuppressFinalize(this);
    }
}
