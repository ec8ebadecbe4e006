namespace Server.Storage;

/// <summary>Another program works with this folder, most likely a game which is open already.</summary>
public sealed class FolderInUseException(string folder, Exception cause) : IOException($"{folder} is in use. Is the game already running?", cause);

/// <summary>Keeps a folder to one program at a time.</summary>
public static class FolderClaim
{
    /// <summary>The claim lasts as long as the file is open, and ends with the process, however that ends.</summary>
    public static FileStream Take(string folder)
    {
        if (OperatingSystem.IsWindows()) Directory.CreateDirectory(folder);
        else Directory.CreateDirectory(folder, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
        try
        {
            return new FileStream(Path.Combine(folder, "in-use"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        // On Linux, Windows and macOS.
        catch (IOException e) when ((e.HResult & 0xFFFF) is 11 or 32 or 35)
        {
            throw new FolderInUseException(folder, e);
        }
    }
}
