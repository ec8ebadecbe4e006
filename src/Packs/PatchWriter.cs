using System.Text;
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
        string revisions = files.PathOf(PatchFiles.Revisions(group));
        var known = File.Exists(revisions) ? File.ReadLines(revisions).Select(static line => line.Atoi()) : [];
        int[] older = [.. known.Where(revision => revision > 0 && revision != newest).Distinct()];
        PackWriter.Replace(PathOf(group, newest), zip);
        foreach (int from in older.Prepend(0)) Replace(PatchFiles.Steps(group, from, newest), Name(newest) + "\n");
        // Clients come here first, so all that it leads to is there before, and what nobody is led to goes after.
        Replace(PatchFiles.Revisions(group), string.Join('\n', older.Append(newest)));
        foreach (int old in older) File.Delete(PathOf(group, old));
    }

    private void Replace(string file, string text) => PackWriter.Replace(files.PathOf(file), Encoding.ASCII.GetBytes(text));

    private string PathOf(string group, int revision) => files.PathOf(PatchFiles.Archive(group, Name(revision)));

    private static string Name(int revision) => $"{revision}.zip";
}
