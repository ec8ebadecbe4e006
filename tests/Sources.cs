/// <summary>For tests that read files where they are written.</summary>
internal static class Sources
{
    public static string Root { get; } = FindRoot();

    private static string FindRoot()
    {
        string folder = AppContext.BaseDirectory;
        while (!File.Exists(Path.Combine(folder, "Qel.slnx"))) folder = Path.GetDirectoryName(folder) ?? throw new DirectoryNotFoundException("The solution isn't above the tests.");
        return folder;
    }
}
