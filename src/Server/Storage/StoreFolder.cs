namespace Server.Storage;

/// <summary>The store's place on the disk, which one server has at a time.</summary>
internal sealed class StoreFolder : IDisposable
{
    private readonly FileStream claim;

    public StoreFolder(string folder)
    {
        folder = Path.Combine(folder, "store");
        if (OperatingSystem.IsWindows()) Directory.CreateDirectory(folder);
        else Directory.CreateDirectory(folder, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
        try
        {
            // The claim ends with the process, however that ends.
            claim = new FileStream(Path.Combine(folder, "in-use"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (IOException e)
        {
            throw new IOException($"The players in {folder} are in use. Is the game already running?", e);
        }
        Database = new StoreFile(Path.Combine(folder, "realm.db"));
        Store = new Store(Database, Database.ReadAll());
    }

    public StoreFile Database { get; }

    public Store Store { get; }

    public void Dispose()
    {
        Database.Dispose();
        claim.Dispose();
    }
}
