/*
 * Gives asset tests a loader, a patch system and packs made on the spot, all inside the test's own
 * folder. The constructor sets the folders and then calls Open, which builds the scene objects.
 * Install writes zips to where the patch setting looks for them, along with a catalogue and a list
 * that match, so that the game's own lookups find the packs.
 */
using System.IO.Compression;
using System.Text;
using BundleSystem;
using BundleSystem.Datas;
using Host;
using Qel.Patch;

namespace Client.Tests.Assets;

/// <summary>A world with a loader and with packs that a test describes.</summary>
public abstract class AssetWorld : ClientWorld
{
    private const string Prefix = "Assets/Packs/";

    protected AssetWorld()
    {
        // The folders are set before Open, so that what it sets up already works inside the test's
        // folder.
        Folders.Persistent = Path.Combine(Folder, "files");
        Folders.Content = Path.Combine(Folder, "Assets");
        Directory.CreateDirectory(Folders.Persistent);
        Open();
    }

    protected QelResources Here { get; private set; } = null!;

    protected void Open()
    {
        var loader = new SceneObject("loader");
        QelResourcesLoader.Setup(loader);
        Zanth.Async.Scheduler.Setup(loader);
        new SceneObject("patches").AddComponent<PatchSystem>().setting.Setup();
        Here = QelResources.At("here");
    }

    /// <summary>A zip as packs and patches are.</summary>
    internal static byte[] Zip(params (string Name, string Text)[] files)
    {
        using var memory = new MemoryStream();
        // The archive writes its directory only when it is disposed, so this block must end before
        // ToArray. `leaveOpen` keeps the memory stream usable after that.
        using (var zip = new ZipArchive(memory, ZipArchiveMode.Create, leaveOpen: true))
            foreach (var (name, text) in files)
            {
                var entry = zip.CreateEntry(name);
                // A fixed time makes equal files give equal bytes, and with them an equal
                // checksum.
                entry.LastWriteTime = new(2020, 1, 1, 0, 0, 0, TimeSpan.Zero);
                using var stream = entry.Open();
                stream.Write(Encoding.UTF8.GetBytes(text));
            }
        return memory.ToArray();
    }

    /// <summary>
    /// Installs packs with a catalogue and reads it: each with its name, the names of those it needs and its
    /// files, whose paths are those of the pack with "/" for "_".
    /// </summary>
    protected Dictionary<string, Bundle> Install(params (string Pack, string[] Needs, (string Name, string Text)[] Files)[] packs)
    {
        // All bundles are made before any is filled, so a pack may need one that comes later in
        // the call. A needed name that is not among the packs throws, as does a pack named twice.
        var made = packs.ToDictionary(static p => p.Pack, static p => new Bundle { path = p.Pack + ".ab", eAt = eResourceAt.bundle });
        var list = new BundleList();
        foreach (var (pack, needs, files) in packs)
        {
            var bundle = made[pack];
            bundle.depBundles = [.. needs.Select(n => made[n])];
            // The file "hero.object" of the pack "a_b" gets the path
            // "Assets/Packs/a/b/hero.object" and the name "hero", cut at the first dot. Only the
            // ending ".scene" makes a scene.
            bundle.assets = [.. files.Select(f => new Asset
            {
                name = f.Name.Split('.')[0], path = Prefix + pack.Replace('_', '/') + "/" + f.Name, bundle = bundle,
                assetType = f.Name.EndsWith(".scene", StringComparison.Ordinal) ? AssetTypes.Scene : AssetTypes.Object,
            })];
            byte[] zip = Zip(files);
            // Ids count up from 0 in the order of the packs, and the checksum is that of the very
            // bytes written below.
            var record = new BundleList.Record { id = list.records.Count, crc = Checksum.Of(zip), group = (int)eBundleGroup.StepOne, path = bundle.path };
            list.AddRecord(record);
            SafeFile.Write(PatchSystem.Instance!.setting.CombineBundlePath(record), zip);
        }
        string file = Path.Combine(Folder, "catalogue");
        BundleDescript.Create(Prefix, [.. made.Values]).Serialize(file);
        BundleDescript.Instance.DeSerialize(file);
        // The matching is done in steps, so it is run to its end before any pack is looked up.
        for (var steps = BundleDescript.RematchBundleList(list, PatchSystem.Instance!.setting); steps.MoveNext();) { }
        // The bundles returned are those of the catalogue as it was read back, not the ones made
        // above to write it.
        return made.Keys.ToDictionary(static name => name, static name => BundleDescript.FindBundle(name)!);
    }
}
