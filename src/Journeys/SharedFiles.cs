using Host;
using Packs;
using Qel.Tables;

namespace Journeys;

/// <summary>What is made once for all tests and journeys of a process, and removed at its end.</summary>
public static class SharedFiles
{
    private static Lazy<string> root = new(static () =>
    {
        string folder = Directory.CreateTempSubdirectory("qel-shared-").FullName;
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Directory.Delete(folder, recursive: true);
        GamePacks.Update(Path.Combine(folder, "PatcherRelease"), new PatchFiles(Path.Combine(folder, "patch")));
        return folder;
    });

    private static readonly Lazy<(string Folder, long Player)> played = new(static () =>
    {
        string folder = Path.Combine(root.Value, "played");
        using var journey = new Journey(["start title", "name Marigold"]);
        if (journey.Play(check: false) is { } failure) throw new InvalidOperationException("A new player doesn't get through the first log-in. " + failure);
        journey.Game.Close();
        Copy(journey.Game.Folder, folder);
        return (folder, journey.Game.PlayerId);
    });

    internal static string Root => root.Value;

    public static string Packs => Path.Combine(root.Value, "PatcherRelease");

    public static string Content => Path.Combine(root.Value, "Assets");

    public static string Patches => Path.Combine(root.Value, "patch");

    /// <summary>From now on the client finds the packs beside its own content.</summary>
    public static void Use() => Folders.Content = Content;

    /// <summary>Uses the files that another process has made, and will remove.</summary>
    internal static void Borrow(string folder) => root = new(folder);

    /// <summary>Gives an installation the files of one whose player has chosen a name and done nothing else.</summary>
    internal static void CopyPlayed(Installation to)
    {
        Copy(played.Value.Folder, to.Folder);
        to.PlayerId = played.Value.Player;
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
}
