using System.Collections;
using System.Globalization;
using Host;

namespace Qel.Patch;

/// <summary>What the kit shall look at: the folders of the server, and how many files it may fetch at a time.</summary>
public sealed record DownloadConfig(int Threads, IReadOnlyList<string> Folders);

public readonly record struct DownloadResult(int Code, string Message);

/// <summary>
/// Keeps folders on the device like those of a download service. A service is a folder on a server with its files and
/// a list of them, "files.txt": path, size in bytes and checksum in each line. One check or download runs at a time.
/// </summary>
public sealed class DownloadKit
{
    public const int Success = 0, NoDifference = 1, AlreadyRunning = -8, Cancelled = -9, ListChanged = -149,
        ListUnreadable = -193, ServiceFailed = -194, NoSpace = -295, FolderFailed = -294, ConnectionFailed = -395;

    private const string ListName = "files.txt";
    private const int DiskFull = unchecked((int)0x80070070), LinuxDiskFull = 28;

    private CoroutineSystem.Runner? runner;
    private Action<DownloadResult>? ended;

    /// <summary>The address that the names of services are appended to; a setting of the operator.</summary>
    public static string Server { get; set; } = "http://127.0.0.1/";

    public long TotalBytes { get; private set; }
    public long DownloadedBytes { get; private set; }
    public int TotalCount { get; private set; }
    public int CompletedCount { get; private set; }
    public float Percentage => TotalBytes > 0 ? 100f * DownloadedBytes / TotalBytes : 0;

    /// <summary>Measures what the device lacks.</summary>
    public void Check(string appKey, string service, string folder, DownloadConfig config, Action<DownloadResult> completed) =>
        Run(completed, job => CoCheck(new(appKey, service, folder, config), job));

    public void Start(string appKey, string service, string folder, DownloadConfig config, Action<DownloadResult> completed) =>
        Run(completed, job => CoStart(new(appKey, service, folder, config), job));

    public void Stop()
    {
        runner?.Stop();
        End(new(Cancelled, "cancelled"));
    }

    private sealed record Order(string AppKey, string Service, string Folder, DownloadConfig Config)
    {
        public string Address => $"{Server.TrimEnd('/')}/{Uri.EscapeDataString(Service)}/";
        public string Home => Path.Combine(Folder, Service);
    }

    private sealed record ServerFile(string Path, long Size, uint Checksum);

    /// <summary>What the steps of a run leave to each other.</summary>
    private sealed class Job
    {
        public DownloadResult? Result;
        public List<ServerFile> Missing = [];
        public string List = "";
    }

    private void Run(Action<DownloadResult> completed, Func<Job, IEnumerator> steps)
    {
        if (ended is not null)
        {
            completed(new(AlreadyRunning, "already running"));
            return;
        }
        ended = completed;
        runner = CoroutineSystem.Play(Steps.Guard(Finish(steps), e => End(FileError(e))));
    }

    private IEnumerator Finish(Func<Job, IEnumerator> steps)
    {
        var job = new Job();
        yield return steps(job);
        End(job.Result ?? new(Success, "success"));
    }

    private void End(DownloadResult result)
    {
        var tell = ended;
        ended = null;
        tell?.Invoke(result);
    }

    private IEnumerator CoCheck(Order order, Job job)
    {
        TotalBytes = 0;
        DownloadedBytes = 0;
        TotalCount = 0;
        CompletedCount = 0;
        using var request = WebRequest.Get(order.Address + ListName);
        while (!request.Poll()) yield return null;
        if (request.Error.Length > 0)
        {
            job.Result = new(ConnectionFailed, request.Error);
            yield break;
        }
        job.List = request.Text;
        if (Read(request.Text) is not { } files)
        {
            job.Result = new(ListUnreadable, "The service's list can't be read.");
            yield break;
        }
        // What the device got at the last download stands in the list that was kept then.
        string known = Path.Combine(order.Home, ListName);
        var there = (File.Exists(known) ? Read(File.ReadAllText(known)) : null)?.ToHashSet() ?? [];
        job.Missing = files.FindAll(f =>
            order.Config.Folders.Any(folder => f.Path.StartsWith(folder.Trim('/') + "/", StringComparison.Ordinal))
            && SafePath.Below(order.Home, f.Path) is { } path
            && !(there.Contains(f) && File.Exists(path))
        );
        TotalBytes = job.Missing.Sum(static f => f.Size);
        TotalCount = job.Missing.Count;
        if (TotalCount == 0) job.Result = new(NoDifference, "no difference");
    }

    private IEnumerator CoStart(Order order, Job job)
    {
        yield return CoCheck(order, job);
        if (job.Result is not null) yield break;
        var waiting = new Queue<ServerFile>(job.Missing);
        var running = new List<(ServerFile File, WebRequest Request)>();
        long stored = 0;
        try
        {
            while (waiting.Count + running.Count > 0)
            {
                while (running.Count < order.Config.Threads && waiting.TryDequeue(out var next))
                    running.Add((next, WebRequest.Get(order.Address + next.Path)));
                for (int i = running.Count - 1; i >= 0; i--)
                {
                    var (file, request) = running[i];
                    if (!request.Poll()) continue;
                    running.RemoveAt(i);
                    if (request.Error.Length > 0)
                        job.Result = new(ConnectionFailed, request.Error);
                    else if (Checksum.Of(request.Bytes) != file.Checksum)
                        job.Result = new(ListChanged, file.Path + " has changed on the server.");
                    if (job.Result is not null) yield break;
                    SafeFile.Write(SafePath.Below(order.Home, file.Path)!, request.Bytes);
                    Remember(order, file);
                    stored += file.Size;
                    CompletedCount++;
                }
                DownloadedBytes = stored + (long)running.Sum(static r => r.Request.Progress * r.File.Size);
                yield return null;
            }
        }
        finally
        {
            foreach (var (_, request) in running) request.Dispose();
        }
    }

    // After each file, so that a break loses nothing.
    private static void Remember(Order order, ServerFile file)
    {
        string known = Path.Combine(order.Home, ListName);
        var files = (File.Exists(known) ? Read(File.ReadAllText(known)) : null) ?? [];
        files.RemoveAll(f => f.Path == file.Path);
        files.Add(file);
        SafeFile.Write(known, string.Join('\n', files.Select(static f => FormattableString.Invariant($"{f.Path},{f.Size},{f.Checksum}"))));
    }

    private static List<ServerFile>? Read(string text)
    {
        var files = new List<ServerFile>();
        foreach (string line in text.Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            string[] parts = line.Split(',');
            if (
                parts.Length != 3
                || !long.TryParse(parts[1], CultureInfo.InvariantCulture, out long size)
                || !uint.TryParse(parts[2], CultureInfo.InvariantCulture, out uint sum)
            )
                return null;
            files.Add(new(parts[0], size, sum));
        }
        return files;
    }

    private static DownloadResult FileError(Exception e) =>
        new(e is IOException { HResult: DiskFull or LinuxDiskFull } ? NoSpace : FolderFailed, e.Message);
}
