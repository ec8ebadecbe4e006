using System.Collections;
using Host;

namespace BundleSystem;

/// <summary>A pack of assets, and the packs that must be there before it. It goes when nobody refers to it.</summary>
public class Bundle : BaseResource
{
    public int id = -1;
    public int bundleType;
    public string path = "";
    public Asset[] assets = [];
    public Pack? obj;
    public Bundle[] depBundles = [];
    public uint crc;
    public string fullPath = "";

    /// <summary>In megabytes.</summary>
    public float size;

    public static Bundle Create(eResourceAt at) => new() { eAt = at };

    public static Bundle Create(string path, eResourceAt at) => new() { eAt = at, path = path };

    /// <summary>The owner of an asset that lies in no pack.</summary>
    public static Bundle CreateEmptyBundle(Asset asset) => new() { eAt = eResourceAt.resources, path = "EmptyBundle", assets = [asset] };

    public override int IncreaseRef()
    {
        int count = base.IncreaseRef();
        foreach (var needed in depBundles) needed.IncreaseRef();
        return count;
    }

    public override int DecreaseRef()
    {
        base.DecreaseRef();
        foreach (var needed in depBundles) needed.DecreaseRef();
        if (RefCount == 0) Unload();
        return RefCount;
    }

    public void Unload()
    {
        Forget();
        if (eAt == eResourceAt.bundle) obj?.Close();
        obj = null;
        foreach (var asset in assets) asset.Unload();
    }

    /// <summary>Whether the pack is attached now.</summary>
    public bool Load(Pack? loaded)
    {
        if (loaded is null)
        {
            QelDebug.LogError("load fail asset bundle : " + path);
            QelDebug.LogError("load fail asset bundle full path : " + fullPath);
            return false;
        }
        if (obj is not null)
        {
            QelDebug.LogError("bundle already loaded : " + path);
            return false;
        }
        obj = loaded;
        return true;
    }

    public bool LoadImmediately()
    {
        if (IsLoaded) return true;
        if (eAt == eResourceAt.bundle)
        {
            Begin();
            foreach (var needed in depBundles) needed.LoadImmediately();
            Load(Open());
        }
        Finish();
        return true;
    }

    public override IEnumerator CoLoadAsync()
    {
        if (eTr != eTransaction.none)
        {
            while (eTr == eTransaction.pending) yield return null;
            yield break;
        }
        int load = Begin();
        if (eAt != eResourceAt.bundle)
        {
            progress = 0.5f;
            yield return null;
            if (IsCurrent(load)) Finish();
            yield break;
        }
        foreach (var needed in depBundles)
            if (IsCurrent(load) && !needed.IsLoaded)
                for (var steps = needed.CoLoadAsync(); steps.MoveNext();) yield return null;

        var file = new AssetLoad<Pack>(Open);
        while (IsCurrent(load) && !file.Poll())
        {
            progress = file.Progress;
            yield return null;
        }
        if (!IsCurrent(load)) yield break;
        Load(file.Asset);
        Finish();
    }

    private Pack? Open()
    {
        try { return Pack.Open(fullPath, crc); }
        catch (InvalidDataException e)
        {
            // Out of the way, the next patch finds it missing and fetches it again.
            QelDebug.LogError(e.Message);
            SafeFile.KeepAside(fullPath);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or ArgumentException) { QelDebug.LogError(e.Message); }
        return null;
    }
}
