using System.Diagnostics;
using Microsoft.Data.Sqlite;
using Server.Lobby;

namespace Server.Storage;

/// <summary>The store was found damaged at a start. This stays in the new one until whoever has started the server removes it.</summary>
[Saved("loss")]
public sealed class StoreLoss
{
    /// <summary>Where the damaged file is kept.</summary>
    public string Folder { get; set; } = "";

    /// <summary>When the copy was made that has taken its place; nothing if there was none and everybody begins anew.</summary>
    public DateTime? CopyTime { get; set; }
}

/// <summary>
/// The store's place on the disk, which one server has at a time. It is copied at each good start, as soon as there is a player, and
/// from time to time. A damaged store is never overwritten: it is moved aside and the copy takes its place.
/// </summary>
internal sealed class StoreFolder : IDisposable
{
    private const string Damaged = "damaged-";

    private static readonly string[] endings = ["", "-wal", "-shm"];
    private static readonly TimeSpan timeBetweenCopies = TimeSpan.FromMinutes(10), firstRetry = TimeSpan.FromSeconds(10);

    private readonly string folder, current, copy;
    private readonly FileStream claim;
    private readonly Action<string> log;

    private StoreLoss? loss;
    private bool copyHasPlayers;
    private long copied;
    private TimeSpan? retry;

    public StoreFolder(string dataFolder, Action<string> log)
    {
        this.log = log;
        folder = Path.Combine(dataFolder, "store");
        (current, copy) = (Path.Combine(folder, "realm.db"), Path.Combine(folder, "last-start.db"));
        claim = FolderClaim.Take(folder);
        try
        {
            copyHasPlayers = StoreFile.Holds<Login>(copy);
            (Database, var rows) = Open() ?? Recover();
            Store = new Store(Database, rows);
            SkipLostIds();
            KeepCopy();
        }
        catch (Exception e)
        {
            Database?.Dispose();
            claim.Dispose();
            if (e is not SqliteException) throw;
            throw new IOException($"The players in {folder} can't be opened: {e.Message}", e);
        }
    }

    public StoreFile Database { get; }

    public Store Store { get; }

    public void KeepCopyIfDue()
    {
        bool isDue = Stopwatch.GetElapsedTime(copied) >= (retry ?? timeBetweenCopies);
        if (isDue || retry is null && !copyHasPlayers && HasPlayers()) KeepCopy();
    }

    public void Dispose()
    {
        Database.Dispose();
        claim.Dispose();
    }

    /// <summary>
    /// SQLite takes an empty or missing file for a new one, which is right only before the first copy. A file whose last changes were lost
    /// can be sound as well, and hold nobody.
    /// </summary>
    private (StoreFile, List<Row>)? Open()
    {
        if (File.Exists(copy) && new FileInfo(current) is not { Exists: true, Length: > 0 }) return null;
        if (StoreFile.OpenIfSound(current) is not var (file, rows)) return null;
        if (!copyHasPlayers || rows.Exists(static row => row.Kind == RecordKind.Of<Login>().Name)) return (file, rows);
        file.Dispose();
        return null;
    }

    private (StoreFile, List<Row>) Recover()
    {
        log($"The store in {folder} is damaged and is kept aside.");
        MoveAside();
        if (new FileInfo(copy) is { Exists: true, Length: > 0 })
        {
            File.Copy(copy, current);
            loss = new() { Folder = folder, CopyTime = copyHasPlayers ? File.GetLastWriteTimeUtc(copy) : null };
            if (StoreFile.OpenIfSound(current) is { } restored) return restored;
            MoveAside();
        }
        loss = new() { Folder = folder };
        return StoreFile.OpenIfSound(current) ?? throw new IOException($"No store can be made in {folder}.");
    }

    private void MoveAside()
    {
        string aside = Enumerable.Range(1, int.MaxValue).Select(number => Path.Combine(folder, $"{Damaged}{number}.db")).First(static path => !File.Exists(path));
        foreach (string ending in endings.Where(ending => File.Exists(current + ending))) File.Move(current + ending, aside + ending, overwrite: true);
    }

    private void SkipLostIds()
    {
        var counters = Store.Get<Counters>();
        counters.Losses = Math.Max(counters.Losses + (loss is null ? 0 : 1), Directory.GetFiles(folder, Damaged + "*.db").Length);
        if (loss is not null) Store.Put(0, loss);
        Store.Commit();
    }

    private bool HasPlayers() => Store.Keys<Login>().Count > 0;

    private void KeepCopy()
    {
        copied = Stopwatch.GetTimestamp();
        try
        {
            File.Delete(copy + ".new");
            Database.CopyTo(copy + ".new");
            File.Move(copy + ".new", copy, overwrite: true);
            copyHasPlayers = HasPlayers();
            retry = null;
        }
        catch (Exception e) when (e is SqliteException or IOException or UnauthorizedAccessException)
        {
            // The disk may stay full for long.
            retry = retry is { } before ? TimeSpan.FromTicks(Math.Min(2 * before.Ticks, timeBetweenCopies.Ticks)) : firstRetry;
            log($"The copy of the store stays as it was: {e.Message}");
        }
    }
}
