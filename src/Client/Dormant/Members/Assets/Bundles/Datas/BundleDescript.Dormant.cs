/*
 * Merges a further catalogue into the tables of bundles, scenes and assets, where TryAdd keeps the
 * record already stored under a key.
 */
using Host;

namespace BundleSystem.Datas;

public partial class BundleDescript
{
    /// <summary>Reads a second catalogue beside the first, whose records stay what they are.</summary>
    public void DeserializeAdditional(TextAsset asset)
    {
        if (asset.Bytes.Length == 0) return;
        using var reader = new BinaryReader(new MemoryStream(asset.Bytes));
        OnDeserializeAdditional(reader);
    }

    private void OnDeserializeAdditional(BinaryReader reader)
    {
        // The leading number is dropped; reading it moves the reader on to the records.
        reader.ReadSingle();
        var (newBundles, newAssets) = ReadRecords(reader);
        foreach (var bundle in newBundles) mainBundles.TryAdd(BeforeDot(bundle.path), bundle);
        foreach (var asset in newAssets)
            if (asset.assetType == AssetTypes.Scene) mainScenes.TryAdd(asset.name, asset);
            else mainAssets.TryAdd(MakeResourceKey(asset.path), asset);
        // The new records become the list if there was none; otherwise they are reached through
        // the tables.
        bundles ??= newBundles;
        assets ??= newAssets;
        editorModeSetup = false;
    }
}
