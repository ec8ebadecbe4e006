using System.Diagnostics;
using System.Text.Json;
using Host.Desktop;

namespace Journeys;

/// <summary>What a guest is told as he sets out.</summary>
/// <param name="Pictures">Where he leaves his; without it he plays without a window.</param>
internal sealed record GuestSetUp(string Name, string SharedFolder, string Folder, string? Pictures, bool UsesWire);

/// <summary>The servers of another game.</summary>
internal sealed record ServerAddress(string Gateway, string ClientKey, string ServerKey);

/// <summary>Lets a guest play one beat.</summary>
internal sealed record BeatOrder(string? Order, ServerAddress Servers);

/// <summary>How a guest's beat has ended.</summary>
internal sealed record BeatReport(bool IsBusy, string? Failure, Dictionary<string, string>? Reading);

/// <summary>Another player of a journey. The game's state is static, so he is a process of his own, which ends when its input does.</summary>
internal sealed class Guest : IDisposable
{
    /// <summary>Tells a guest's echoes from whatever else his process prints.</summary>
    public const string Mark = "echo ";

    /// <summary>The real time after which a beat hangs. The first ones start a whole program.</summary>
    private static readonly TimeSpan longestBeat = TimeSpan.FromMinutes(3);

    private readonly Process process;
    private readonly string folder = Directory.CreateTempSubdirectory("qel-guest-").FullName;
    private readonly Queue<string> orders = [];
    private bool isBusy, isCued;

    public Guest(string name, string? pictures, bool usesWire)
    {
        Name = name;
        string program = Path.Combine(AppContext.BaseDirectory, OperatingSystem.IsWindows() ? "Journeys.exe" : "Journeys");
        string setUp = JsonSerializer.Serialize(new GuestSetUp(name, SharedFiles.Root, folder, pictures, usesWire));
        process = Process.Start(new ProcessStartInfo(program, [setUp]) { RedirectStandardInput = true, RedirectStandardOutput = true })!;
    }

    public string Name { get; }

    /// <summary>The guest has been asked to join, and hasn't ended.</summary>
    public bool IsThere { get; set; }

    public bool IsDone => !isBusy && orders.Count == 0;

    /// <summary>What he was last asked to tell.</summary>
    public Dictionary<string, string> Reading { get; private set; } = [];

    public void Order(string order) => orders.Enqueue(order);

    public void Cue(ServerAddress servers)
    {
        string? order = isBusy || orders.Count == 0 ? null : orders.Dequeue();
        (isBusy, isCued) = (isBusy || order is not null, true);
        process.StandardInput.WriteLine(JsonSerializer.Serialize(new BeatOrder(order, servers)));
    }

    /// <summary>Waits for the end of his beat; his failure is the journey's.</summary>
    public void Await()
    {
        if (!isCued) return;
        isCued = false;
        using var watchdog = new Timer(_ => process.Kill(), null, longestBeat, Timeout.InfiniteTimeSpan);
        string? line;
        while ((line = process.StandardOutput.ReadLine()) is not null && !line.StartsWith(Mark, StringComparison.Ordinal)) { }
        var report = line is null ? new(false, "His game has ended.", null) : JsonSerializer.Deserialize<BeatReport>(line[Mark.Length..])!;
        if (report.Failure is not null) throw new ScriptException($"{Name}: {report.Failure}\nIn the own game:");
        (isBusy, Reading) = (report.IsBusy, report.Reading ?? Reading);
    }

    /// <summary>Without a word to anybody.</summary>
    public void Kill()
    {
        (IsThere, isCued) = (false, false);
        process.Kill();
        process.WaitForExit();
    }

    public void Dispose()
    {
        Kill();
        process.Dispose();
        Directory.Delete(folder, recursive: true);
    }
}
