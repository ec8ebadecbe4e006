using System.IO.Compression;
using BundleSystem;
using BundleSystem.Datas;
using Host;
using Qel.Patch;

namespace Packs;

/// <summary>Writes packs into the folders of their download groups, with their catalogue and list. Files that stay the same aren't touched.</summary>
internal sealed class PackWriter(string folder)
{
    private const string Project = "Assets/PatchBundles/";
    private static readonly DateTimeOffset noTime = new(2020, 1, 1, 0, 0, 0, TimeSpan.Zero);

    private readonly Setting setting = new();

    public void Write(IEnumerable<PackPlan> plans)
    {
        var list = new BundleList();
        var bundles = new Dictionary<string, Bundle>();
        var written = new HashSet<string>();
        PackPlan[] ordered = [.. plans.OrderBy(static p => p.Name, StringComparer.Ordinal)];
        foreach (var plan in ordered)
        {
            byte[] zip = Zip(plan.Files.Select(static f => (f.Name, f.Content)));
            string place = Path.Combine(folder, setting.GetGroupPath(plan.Group), plan.Name);
            Replace(place, zip);
            written.Add(Path.GetFullPath(place));
            list.AddRecord(new()
            {
                id = list.records.Count, crc = Checksum.Of(zip), ver = 1, group = (int)plan.Group, size = zip.Length / 1_048_576f, path = plan.Name,
            });
            bundles[plan.Folder] = Describe(plan);
        }
        foreach (var plan in ordered) bundles[plan.Folder].depBundles = [.. plan.Needs.Order(StringComparer.Ordinal).Select(needed => bundles[needed])];

        string catalogue = Path.Combine(folder, setting.bundleDescript);
        Replace(catalogue, Zip([("BundleDescript.bytes", BundleDescript.Create(Project, [.. bundles.Values]).ToBytes()), ("BundleList.bytes", list.ToBytes())]));
        written.Add(Path.GetFullPath(catalogue));
        foreach (string old in Directory.EnumerateFiles(folder, "*" + PackPlan.Ending, SearchOption.AllDirectories).ToArray())
            if (!written.Contains(Path.GetFullPath(old))) File.Delete(old);
    }

    public static byte[] Zip(IEnumerable<(string Name, byte[] Content)> files)
    {
        using var memory = new MemoryStream();
        using (var zip = new ZipArchive(memory, ZipArchiveMode.Create, leaveOpen: true))
            foreach (var (name, content) in files)
            {
                var entry = zip.CreateEntry(name);
                entry.LastWriteTime = noTime;
                using var stream = entry.Open();
                stream.Write(content);
            }
        return memory.ToArray();
    }

    private static Bundle Describe(PackPlan plan)
    {
        var bundle = new Bundle { path = plan.Name };
        bundle.assets = [.. plan.Files.Select(f => new Asset
        {
            name = Path.GetFileNameWithoutExtension(f.Name), path = $"{Project}{plan.Folder}/{f.Name}", assetType = f.Type, bundle = bundle,
        })];
        return bundle;
    }

    /// <summary>Writes what isn't there or isn't whole.</summary>
    public static void Replace(string path, byte[] content)
    {
        if (File.Exists(path) && File.ReadAllBytes(path).AsSpan().SequenceEqual(content)) return;
        SafeFile.Write(path, content);
    }
}
