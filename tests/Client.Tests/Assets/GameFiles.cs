using Host;
using Packs;
using Qel.Tables;

namespace Client.Tests.Assets;

/// <summary>The game's real packs and patches, made once for all tests of a run.</summary>
internal static class GameFiles
{
    private static readonly Lazy<string> root = new(static () =>
    {
        string folder = Directory.CreateTempSubdirectory("client-test-packs-").FullName;
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Directory.Delete(folder, recursive: true);
        GamePacks.Update(Path.Combine(folder, "PatcherRelease"), new PatchFiles(Path.Combine(folder, "patch")));
        return folder;
    });

    public static string Packs => Path.Combine(root.Value, "PatcherRelease");

    /// <summary>A copy for a test that changes them: "packs" and "patch".</summary>
    public static void CopyTo(string folder)
    {
        Copy(Packs, Path.Combine(folder, "packs"));
        Copy(Path.Combine(root.Value, "patch"), Path.Combine(folder, "patch"));
    }

    public static void Copy(string from, string to)
    {
        foreach (string file in Directory.EnumerateFiles(from, "*", SearchOption.AllDirectories))
        {
            string copy = Path.Combine(to, Path.GetRelativePath(from, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
    }

    /// <summary>What a gateway may name as patch address.</summary>
    public static string PatchAddress => "file://" + Path.Combine(root.Value, "patch");

    /// <summary>From now on the client finds the packs beside its own content.</summary>
    public static void Use() => Folders.Content = Path.Combine(root.Value, "Assets");
}
