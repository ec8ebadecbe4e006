/// <summary>Brings a file that has just been written to its place. Data and Halvex are built with it too.</summary>
internal static class FreshFile
{
    private const int AccessDenied = 5, SharingViolation = 32;

    /// <summary>On Windows nobody may move a file while a virus scanner looks at it, nor replace one, so this tries again for half a second.</summary>
    public static void Move(string fresh, string path, bool overwrite = true)
    {
        for (int pause = 10; ; pause *= 2)
        {
            try
            {
                File.Move(fresh, path, overwrite);
                return;
            }
            catch (Exception e) when (OperatingSystem.IsWindows() && pause < 500 && (e.HResult & 0xFFFF) is AccessDenied or SharingViolation)
            {
                Thread.Sleep(pause);
            }
        }
    }
}
