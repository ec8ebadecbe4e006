using Host;
using Qel.Tables;

namespace Packs;

/// <summary>Writes the archives of a patch server. Other content gives a new revision, and every older one leads to it in one step.</summary>
internal sealed class PatchWriter(PatchFiles files)
{
    public void Write(string group, string source)
    {
        byte[] zip = PackWriter.Zip(Directory.EnumerateFiles(source, "*.csv").Order(StringComparer.Ordinal).Select(static f => (Path.GetFileName(f), File.ReadAllBytes(f))));
        string revisions = files.PathOf(PatchFiles.Revisions(group));
        int newest = File.Exists(revisions) ? File.ReadLines(revisions).Count() : 0;
        if (newest > 0 && Holds(group, newest, zip)) return;

        newest++;
        SafeFile.Write(files.PathOf(PatchFiles.Archive(group, Name(newest))), zip);
        for (int from = 0; from < newest; from++) SafeFile.Write(files.PathOf(PatchFiles.Steps(group, from, newest)), Name(newest) + "\n");
        // Clients come here first, so all that it leads to is there before, and what nobody is led to goes after.
        SafeFile.Write(revisions, string.Join('\n', Enumerable.Range(1, newest)));
        File.Delete(files.PathOf(PatchFiles.Archive(group, Name(newest - 1))));
    }

    private bool Holds(string group, int revision, byte[] zip) =>
        File.Exists(files.PathOf(PatchFiles.Archive(group, Name(revision)))) && File.ReadAllBytes(files.PathOf(PatchFiles.Archive(group, Name(revision)))).AsSpan().SequenceEqual(zip);

    private static string Name(int revision) => $"{revision}.zip";
}
