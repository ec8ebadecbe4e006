using Host;
using Qel.Thread;

namespace Qel.Patch;

/// <summary>Unpacks one patch beside the game: tables go straight into the memory, texts to their folder.</summary>
public class UnzipWorker(byte[] data, eScriptPatchGroup group) : Worker
{
    private static readonly string[] stored =
    [
        GlobalVariable.BundleExtension_,
        GlobalVariable.sqlExtension_,
        GlobalVariable.xmlExtension_,
        GlobalVariable.csvExtension_,
        GlobalVariable.binaryExtension_,
    ];

    /// <summary>The file names of the tables that were replaced.</summary>
    public List<string> Tables { get; } = [];

    protected override void OnExcute()
    {
        // Nothing of an archive that is refused may stay on the disk.
        if (group == eScriptPatchGroup.String) Archive.Check(data);
        foreach (var (name, content) in Archive.Read(data))
        {
            if (group == eScriptPatchGroup.Data)
            {
                if (TableManager.LoadTable(name, new MemoryStream(content))) Tables.Add(name);
            }
            else if (FindPlace(name) is { } path) SafeFile.Write(path, content);
            else QelDebug.LogError($"The patch's file '{name}' has no place here and is left out.");
        }
    }

    private static string? FindPlace(string name) =>
        Array.IndexOf(stored, Path.GetExtension(name)) < 0 ? null : SafePath.Below(GlobalVariable.precachingDocumentsFilePath, name);
}
