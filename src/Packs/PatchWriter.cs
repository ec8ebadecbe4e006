using Host;
using Qel.Tables;

namespace Packs;

/// <summary>
/// Writes the archives of a patch server. A revision is the checksum of its content, so it means the same on every server that a client may
/// have been to. Every older one leads to the newest in one step.
/// </summary>
internal sealed class PatchWriter(PatchFiles files)
{
    public void Write(string group, string source)
    {
        byte[] zip = PackWriter.Zip(Directory.EnumerateFiles(source, "*.csv").Order(StringComparer.Ordinal).Select(static f => (Path.GetFileName(f), File.ReadAllBytes(f))));
        int newest = (int)(Checksum.Of(zip) & int.MaxValue);
        string revisions = files.PathOf(PatchFiles.Revisions(group)), archive = PathOf(group, newest);
        int[] known = File.Exists(revisions) ? [.. File.ReadLines(revisions).Select(static line => line.Atoi())] : [];
        if (known.LastOrDefault() == newest && File.Exists(archive) && File.ReadAllBytes(archive).AsSpan().SequenceEqual(zip)) return;

        int[] older = [.. known.Where(revision => revision != newest)];
        SafeFile.Write(archive, zip);
        foreach (int from in older.Prepend(0)) SafeFile.Write(files.PathOf(PatchFiles.Steps(group, from, newest)), Name(newest) + "\n");
        // Clients come here first, so all that it leads to is there before, and what nobody is led to goes after.
        SafeFile.Write(revisions, string.Join('\n', older.Append(newest)));
        foreach (int old in older) File.Delete(PathOf(group, old));
    }

    private string PathOf(string group, int revision) => files.PathOf(PatchFiles.Archive(group, Name(revision)));

    private static string Name(int revision) => $"{revision}.zip";
}
