using System.Collections;
using Host;

namespace BundleSystem;

/// <summary>A record of the bundle catalogue: one object or one scene.</summary>
public class Asset : BaseResource
{
    public int id = -1;

    /// <summary>Where it lies among the built-in content, or lay when its pack was made.</summary>
    public string path = "";

    /// <summary>The asset's name in its pack; for a scene, the scene's.</summary>
    public string name = "";
    public Bundle? bundle;

    /// <summary>The loaded object. Nothing for scenes, and when there is none.</summary>
    public object? obj;

    /// <summary>The scene opens beside the others.</summary>
    public bool additiveScene;
    public AssetTypes assetType;

    private bool IsScene => assetType == AssetTypes.Scene;

    public static Asset Create(eResourceAt at) => new() { eAt = at, id = 0 };

    public override int DecreaseRef()
    {
        base.DecreaseRef();
        if (RefCount == 0) Unload();
        return RefCount;
    }

    /// <summary>Keeps a loaded object; false when there is none.</summary>
    public bool Load(object? loaded)
    {
        if (!Liveness.Alive(loaded)) return false;
        obj = loaded;
        return true;
    }

    /// <summary>A scene keeps no object.</summary>
    public bool Load(SceneObject[]? roots)
    {
        obj = null;
        return roots is not null;
    }

    /// <summary>Loads within the call; false when there is no such object.</summary>
    public bool LoadImmediately()
    {
        if (IsLoaded) return true;
        if (eAt == eResourceAt.bundle && !PrepareBundle()) return false;
        bool found = Load(Find());
        Finish();
        return found;
    }

    public override IEnumerator CoLoadAsync()
    {
        if (eTr != eTransaction.none)
        {
            while (eTr == eTransaction.pending) yield return null;
            yield break;
        }
        int load = Begin();
        if (eAt == eResourceAt.bundle && bundle is { IsLoaded: false })
            for (var steps = bundle.CoLoadAsync(); steps.MoveNext();) yield return null;

        if (eAt is eResourceAt.resources or eResourceAt.bundle)
            for (var steps = IsScene ? OpenScene(load) : FindObject(load); steps.MoveNext();) yield return null;
        if (IsCurrent(load)) Finish();
    }

    public void Unload()
    {
        if (eTr == eTransaction.none) return;
        Forget();
        if (IsScene)
        {
            if (Scenes.Find(name) is { } scene) Scenes.Unload(scene);
        }
        else if (eAt == eResourceAt.bundle && obj is SceneObject) bundle?.obj?.Release(obj);
        obj = null;
    }

    private bool PrepareBundle()
    {
        if (bundle is null)
        {
            QelDebug.LogError("************* 번들이 비어있음 **************");
            QelDebug.LogError("bundle is null : " + name);
            return false;
        }
        if (!bundle.IsLoaded)
        {
            QelDebug.Log("************* 번들 로드 안되있음 **************");
            QelDebug.Log($"load fail asset : {name} => unloaded bundle : {bundle.path}");
            QelDebug.Log("************* 그래도 돌아는 가야하니... **************");
            bundle.LoadImmediately();
        }
        if (bundle.obj is not null) return true;
        QelDebug.LogError("************* 어셋 번들이 비어있음 **************");
        QelDebug.LogError($"bundle.obj is null : {name} => unloaded bundle : {bundle.path}");
        return false;
    }

    private IEnumerator FindObject(int load)
    {
        var found = new AssetLoad<object>(Find);
        while (IsCurrent(load) && !found.Poll())
        {
            progress = found.Progress;
            yield return null;
        }
        if (!IsCurrent(load)) yield break;
        if (found.Error is { } error) LogFailure(error);
        Load(found.Asset);
    }

    private IEnumerator OpenScene(int load)
    {
        if (!Scenes.IsDefined(name))
        {
            QelDebug.LogError(eAt == eResourceAt.resources
                ? "Resources sene name : " + name
                : $"name : {name}      bundle : {bundle?.path}       bundle obj : {bundle?.obj}");
            yield break;
        }
        var opening = Scenes.LoadSteps(name, additiveScene);
        while (IsCurrent(load) && !Ended())
        {
            progress = opening.Progress;
            yield return null;
        }
        if (IsCurrent(load)) Load(opening.Scene?.Roots.ToArray());

        // A scene that can't be built must not keep anybody waiting.
        bool Ended()
        {
            try { return opening.Poll(); }
            catch (Exception e)
            {
                LogFailure(e);
                return true;
            }
        }
    }

    private object? Find()
    {
        var kind = ConvertAssetType.ToSystemType(assetType);
        // What is asked for without a kind is a template in nearly every case.
        if (eAt == eResourceAt.resources)
            return kind == typeof(object) && BuiltIn.Load<SceneObject>(path) is { } template ? template : BuiltIn.Load(path, kind);
        if (eAt != eResourceAt.bundle) return null;
        try
        {
            return bundle?.obj is { } pack ? pack.Load(name, kind) : throw new InvalidOperationException("The bundle has no file.");
        }
        catch (Exception e)
        {
            LogFailure(e);
            return null;
        }
    }

    private void LogFailure(Exception e) =>
        QelDebug.LogError($"Load Asset Fail!!! Name : {name} Bundle Path : {bundle?.path} ({e.Message})");
}
