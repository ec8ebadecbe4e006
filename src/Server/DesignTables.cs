using System.IO.Compression;
using Qel.Tables;

namespace Server;

/// <summary>The server reads the same design data that it hands out, unless the process has it already.</summary>
internal static class DesignTables
{
    public static void LoadIfMissing(string patchFolder, Action<string> log)
    {
        string archives = Path.Combine(patchFolder, "Data", "patch");
        if (GlobalTable.table_.Values.Any() || !Directory.Exists(archives)) return;
        foreach (string file in Directory.EnumerateFiles(archives, "*.zip").Order(StringComparer.Ordinal))
        {
            // The client finds the same damage and tells the player.
            try { Load(file, log); }
            catch (InvalidDataException e) { log($"{Path.GetFileName(file)} can't be read: {e.Message}"); }
        }
    }

    /// <summary>The words that nobody may write to others, of all regions.</summary>
    public static Slang ChatSlang(string patchFolder)
    {
        var slang = new Slang();
        foreach (string file in Directory.Exists(patchFolder) ? Directory.GetFiles(patchFolder, "*.zip", SearchOption.AllDirectories) : [])
        {
            using var zip = ZipFile.OpenRead(file);
            foreach (var list in zip.Entries.Where(static entry => entry.Name.EndsWith("_CHAT.csv", StringComparison.OrdinalIgnoreCase)))
            {
                using var words = new StreamReader(list.Open());
                while (words.ReadLine() is { } word) slang.AddSlang(word.Trim().Trim('"'));
            }
        }
        return slang;
    }

    private static void Load(string archive, Action<string> log)
    {
        using var zip = ZipFile.OpenRead(archive);
        foreach (var entry in zip.Entries)
        {
            using var rows = entry.Open();
            try { TableManager.LoadTable(entry.Name, rows); }
            catch (TableException e) { log(e.Message); }
        }
    }
}
