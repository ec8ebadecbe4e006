using Host;
using Qel.Tables;

namespace Packs;

/// <summary>Makes all that the game fetches before it begins: the packs, and the files of the patch server.</summary>
public static class GamePacks
{
    private const string StampName = "made-from.txt";

    /// <summary>The content that was built with the program.</summary>
    public static string Content { get; set; } = Path.Combine(AppContext.BaseDirectory, "content");

    /// <summary>Brings both folders up to date; does nothing while content and program are the same.</summary>
    /// <param name="packs">Where the client looks for packs: <see cref="GlobalVariable.localBundlePath_"/>.</param>
    public static void Update(string packs, PatchFiles patches)
    {
        string stamp = Path.Combine(packs, StampName), now = Describe();
        if (File.Exists(stamp) && File.ReadAllText(stamp) == now && Directory.Exists(patches.Folder)) return;
        Directory.CreateDirectory(packs);
        File.Delete(stamp);
        new PackWriter(packs).Write(new PackContents(Content).Collect());
        var writer = new PatchWriter(patches);
        writer.Write(PatchFiles.Tables, Path.Combine(Content, "tables"));
        writer.Write(PatchFiles.Texts, Path.Combine(Content, "texts"));
        SafeFile.Write(stamp, now);
    }

    private static string Describe()
    {
        var files = new DirectoryInfo(Content).EnumerateFiles("*", SearchOption.AllDirectories).OrderBy(static f => f.FullName, StringComparer.Ordinal)
            .Select(static f => $"{f.FullName} {f.Length} {f.LastWriteTimeUtc.Ticks}");
        var programs = new[] { typeof(GamePacks), typeof(GameStart), typeof(Art.Units.UnitModel) }.Select(static t => t.Module.ModuleVersionId.ToString());
        return string.Join('\n', files.Concat(programs));
    }
}
