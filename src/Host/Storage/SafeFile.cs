namespace Host;

/// <summary>Files that are whole at every moment: a kill or a full disk leaves the old content or the new one.</summary>
public static class SafeFile
{
    public static void Write(string path, ReadOnlySpan<byte> content, bool onlyForUser = false)
    {
        if (Folders.AreForeign) return;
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
            FreshFile.Move(fresh, path);
        }
        catch
        {
            File.Delete(fresh);
            throw;
        }
    }

    public static void Write(string path, string text, bool onlyForUser = false) =>
        Write(path, System.Text.Encoding.UTF8.GetBytes(text), onlyForUser);

    /// <summary>Moves a file that can't be read out of the way, under a name that says so.</summary>
    public static void KeepAside(string path)
    {
        if (Folders.AreForeign) return;
        try { File.Move(path, path + ".damaged", overwrite: true); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { Log.Error($"{path} can't be kept aside: {e.Message}"); }
    }
}
