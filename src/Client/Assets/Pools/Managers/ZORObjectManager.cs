using System.Collections;
using System.Numerics;
using BundleSystem;
using Host;

/// <summary>Owns objects with character models, by the number of their skin.</summary>
public abstract class ZORObjectManager<T> : ZORManager<T, int> where T : ZORObjectManager<T>
{
    private readonly Dictionary<string, CharacterLoad> loaded = [];

    public static UnitSkinTable GetSkinTable(int skinIndex) => UnitSkinTable.GetData(skinIndex);

    /// <summary>Places an object and shows it.</summary>
    public virtual void Spawn(ZORObject obj, Vector3 position, Quaternion rotation) => obj.OnSpawnObject(position, rotation);

    /// <summary>Loads a character with its movements in advance; the function gets the template, or nothing.</summary>
    public virtual void LoadAssetAsync(string prefabName, Action<SceneObject?>? callback) =>
        Load(prefabName, "CoLoadAssetAsync", load => callback?.Invoke(load?.Template));

    protected override string GetPrefabName(int key) => GetSkinTable(key).Model;

    protected override void LoadPrefab(string prefabName, Action<SceneObject?>? callback) =>
        Load(prefabName, "CoLoadPrefab", load => callback?.Invoke(load == null ? null : Wrap(load)));

    protected override void OnCreateObject(ZOR<int> obj, Action? callback)
    {
        ((ZORObject)obj).OnCreateObject(GetSkinTable(obj.poolingKey_));
        callback?.Invoke();
    }

    private IEnumerator CoLoad(string prefabName, string operation, Action<CharacterLoad?> done)
    {
        var load = new CharacterLoad(prefabName);
        yield return load.Run();
        if (load.Template == null) QelDebug.LogError($"{operation} is null : {prefabName}");
        else if (load.Controller == null) QelDebug.LogError("There is no animation controller for " + prefabName);
        done(load.Template == null ? null : loaded[prefabName] = load);
    }

    // What is loaded comes within the call, so that a unit arrives in the same frame whether it is new or from the pool.
    private void Load(string prefabName, string operation, Action<CharacterLoad?> done)
    {
        if (loaded.TryGetValue(prefabName, out var known) && known.Template != null) done(known);
        else StartTask(CoLoad(prefabName, operation, done));
    }

    private static SceneObject Wrap(CharacterLoad load)
    {
        var wrapper = new SceneObject(load.Template!.Name);
        load.Make(wrapper);
        return wrapper;
    }
}
