using System.Security.Cryptography;
using System.Text;
using Host;
using Qel.Tables;

namespace Packs;

/// <summary>Makes all that the game fetches before it begins: the packs, and the files of the patch server.</summary>
public static class GamePacks
{
    private const string StampName = "made-from.txt";

    /// <summary>Brings both folders up to date; does nothing while content, program and what was made of them are the same.</summary>
    /// <param name="packs">Where the client looks for packs: <see cref="GlobalVariable.localBundlePath_"/>.</param>
    /// <param name="content">What they are made of; the content that was built with the program, if none is given.</param>
    public static void Update(string packs, PatchFiles patches, string? content = null)
    {
        content ??= Path.Combine(AppContext.BaseDirectory, "content");
        string stamp = Path.Combine(packs, StampName);
        if (File.Exists(stamp) && File.ReadAllText(stamp) == Describe(content, packs, patches.Folder)) return;
        Directory.CreateDirectory(packs);
        File.Delete(stamp);
        new PackWriter(packs).Write(new PackContents(content).Collect());
        var writer = new PatchWriter(patches);
        writer.Write(PatchFiles.Tables, Path.Combine(content, "tables"));
        writer.Write(PatchFiles.Texts, Path.Combine(content, "texts"));
        SafeFile.Write(stamp, Describe(content, packs, patches.Folder));
    }

    /// <summary>What was made is small and is told by its content, as a disk may damage a file without a new date.</summary>
    private static string Describe(string content, string packs, string patches)
    {
        var sources = FilesOf(content).Select(static f => $"{f.FullName} {f.Length} {f.LastWriteTimeUtc.Ticks}");
        var made = FilesOf(packs).Concat(FilesOf(patches)).Where(static f => f.Name != StampName)
            .Select(static f => $"{f.FullName} {f.Length} {Checksum.Of(File.ReadAllBytes(f.FullName))}");
        var programs = new[] { typeof(GamePacks), typeof(GameStart), typeof(Art.Units.UnitModel) }.Select(static t => t.Module.ModuleVersionId.ToString());
        return Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(string.Join('\n', sources.Concat(made).Concat(programs)))));
    }

    private static IEnumerable<FileInfo> FilesOf(string folder) => !Directory.Exists(folder) ? []
        : new DirectoryInfo(folder).EnumerateFiles("*", SearchOption.AllDirectories)
            .OrderBy(static f => f.FullName, StringComparer.Ordinal);
}
