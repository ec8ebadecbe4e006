namespace Host;

/// <summary>Files that are whole at every moment: a kill or a full disk leaves the old content or the new one.</summary>
public static class SafeFile
{
    private const int AccessDenied = 5, SharingViolation = 32;

    public static void Write(string path, ReadOnlySpan<byte> content, bool onlyForUser = false)
    {
        if (Folders.AreReadOnly) return;
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        string fresh = path + ".new";
        try
        {
            var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write, Share = FileShare.None };
            if (onlyForUser && !OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
            using (var file = new FileStream(fresh, options))
            {
                file.Write(content);
                file.Flush(flushToDisk: true);
            }
            Move(fresh, path);
        }
        catch
        {
            Insist(() => File.Delete(fresh));
            throw;
        }
    }

    public static void Write(string path, string text, bool onlyForUser = false) =>
        Write(path, System.Text.Encoding.UTF8.GetBytes(text), onlyForUser);

    /// <summary>Brings a file that has just been written to its place, whatever is there.</summary>
    public static void Move(string fresh, string path) => Insist(() => File.Move(fresh, path, overwrite: true));

    /// <summary>Moves a file that can't be read out of the way, under a name that says so.</summary>
    public static void KeepAside(string path)
    {
        if (Folders.AreReadOnly) return;
        try { Move(path, path + ".damaged"); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { Log.Error($"{path} can't be kept aside: {e.Message}"); }
    }

    /// <summary>On Windows nobody may move, replace or delete a file while a virus scanner looks at it, which takes it moments.</summary>
    private static void Insist(Action change)
    {
        for (int pause = 10; ; pause *= 2)
        {
            try
            {
                change();
                return;
            }
            catch (Exception e) when (OperatingSystem.IsWindows() && pause < 500 && (e.HResult & 0xFFFF) is AccessDenied or SharingViolation)
            {
                Thread.Sleep(pause);
            }
        }
    }
}
