namespace Host;

/// <summary>The folders that the program may write to. The executable sets them; tests give a temporary one.</summary>
public static class Folders
{
    /// <summary>Survives updates: saves, options, patch files.</summary>
    public static string Persistent { get; set; } = Path.Combine(Path.GetTempPath(), "host-" + Environment.ProcessId);

    /// <summary>The start was refused, as with a full disk or while another game has them open. This one only says so, and writes no file.</summary>
    public static bool AreReadOnly { get; set; }

    /// <summary>May be emptied at any time.</summary>
    public static string Cache { get; set; } = Path.Combine(Path.GetTempPath(), "host-" + Environment.ProcessId, "cache");

    /// <summary>The program's own content, which it only reads. Tools put what they make beside it.</summary>
    public static string Content { get; set; } = Path.Combine(AppContext.BaseDirectory, "Assets");
}
