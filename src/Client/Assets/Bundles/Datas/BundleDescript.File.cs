using System.Collections;

namespace BundleSystem.Datas;

public partial class BundleDescript
{
    protected override void OnDeSerialize(BinaryReader reader)
    {
        mainAssets.Clear();
        mainScenes.Clear();
        mainBundles.Clear();
        fileVersion = reader.ReadSingle();
        (bundles, assets) = ReadRecords(reader);
        foreach (var bundle in bundles) mainBundles.Add(BeforeDot(bundle.path), bundle);
        foreach (var asset in assets)
            if (asset.assetType == AssetTypes.Scene) mainScenes.Add(asset.name, asset);
            else mainAssets.TryAdd(MakeResourceKey(asset.path), asset);
        editorModeSetup = false;
    }

    protected override IEnumerator OnDeSerializeAsync(BinaryReader reader, int count)
    {
        yield return null;
        OnDeSerialize(reader);
    }

    protected override void OnSerialize(BinaryWriter writer)
    {
        writer.Write(fileVersion);
        writer.Write(assetTargetPath);
        writer.Write(bundles?.Length ?? 0);
        writer.Write(assets?.Length ?? 0);
        foreach (var bundle in bundles ?? [])
        {
            writer.Write(bundle.id);
            writer.Write(bundle.path);
            writer.Write(bundle.bundleType);
            writer.Write(bundle.assets.Length);
            foreach (var asset in bundle.assets) writer.Write(asset.id);
            writer.Write(bundle.depBundles.Length);
            foreach (var needed in bundle.depBundles) writer.Write(needed.id);
        }
        foreach (var asset in assets ?? [])
        {
            writer.Write(asset.id);
            writer.Write(asset.name);
            writer.Write(asset.path);
            writer.Write((int)asset.assetType);
            writer.Write(asset.bundle!.id);
        }
    }

    /// <summary>For people: nothing reads this form back.</summary>
    protected override bool OnSave(TextWriter writer)
    {
        writer.WriteLine(FormattableString.Invariant($"File Version : {fileVersion}"));
        writer.WriteLine("Asset Target Path : " + assetTargetPath);
        writer.WriteLine($"bundle count : {bundles?.Length ?? 0}");
        foreach (var bundle in (bundles ?? []).Where(static b => b.path.Length > 0))
        {
            writer.WriteLine("bundle : " + bundle.path);
            writer.WriteLine($"assets : {bundle.assets.Length}");
            foreach (var asset in bundle.assets) writer.WriteLine($"{asset.id} : ({asset.assetType}){asset.path}");
            writer.WriteLine($"dependence : {bundle.depBundles.Length}");
            foreach (var needed in bundle.depBundles) writer.WriteLine(needed.path);
            writer.WriteLine();
        }
        return true;
    }

    // Records name each other by number, also those that come later, so all exist before the first is filled.
    private (Bundle[], Asset[]) ReadRecords(BinaryReader reader)
    {
        assetTargetPath = reader.ReadString();
        var newBundles = Make(reader, Bundle.Create);
        var newAssets = Make(reader, Asset.Create);
        foreach (var bundle in newBundles)
        {
            bundle.id = reader.ReadInt32();
            bundle.path = reader.ReadString();
            bundle.bundleType = reader.ReadInt32();
            bundle.assets = Named(reader, newAssets);
            bundle.depBundles = Named(reader, newBundles);
        }
        foreach (var asset in newAssets)
        {
            asset.id = reader.ReadInt32();
            asset.name = reader.ReadString();
            asset.path = reader.ReadString();
            asset.assetType = (AssetTypes)reader.ReadInt32();
            asset.bundle = One(reader, newBundles);
        }
        CheckOrder(newBundles);
        return (newBundles, newAssets);
    }

    private static T[] Make<T>(BinaryReader reader, Func<eResourceAt, T> create)
    {
        var made = new T[Count(reader)];
        for (int i = 0; i < made.Length; i++) made[i] = create(eResourceAt.bundle);
        return made;
    }

    private static T[] Named<T>(BinaryReader reader, T[] all)
    {
        var found = new T[Count(reader)];
        for (int i = 0; i < found.Length; i++) found[i] = One(reader, all);
        return found;
    }

    private static T One<T>(BinaryReader reader, T[] all) =>
        reader.ReadInt32() is var id && (uint)id < (uint)all.Length
            ? all[id]
            : throw new InvalidDataException($"The catalogue names record {id} of {all.Length}.");

    // Each record takes at least four bytes, so no number can ask for more memory than the file is large.
    private static int Count(BinaryReader reader) =>
        reader.ReadInt32() is var count && count >= 0 && count <= (reader.BaseStream.Length - reader.BaseStream.Position) / 4 ? count
        : throw new InvalidDataException($"The catalogue can't hold {count} records.");

    /// <summary>Packs that need each other could never be loaded.</summary>
    private static void CheckOrder(Bundle[] all)
    {
        var done = new Dictionary<Bundle, bool>();
        foreach (var bundle in all) Visit(bundle);

        void Visit(Bundle bundle)
        {
            if (done.TryGetValue(bundle, out bool finished))
            {
                if (!finished) throw new InvalidDataException($"The bundle {bundle.path} needs itself.");
                return;
            }
            done[bundle] = false;
            foreach (var needed in bundle.depBundles) Visit(needed);
            done[bundle] = true;
        }
    }
}
