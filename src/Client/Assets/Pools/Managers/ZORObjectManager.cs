using System.Collections;
using System.Numerics;
using BundleSystem;
using Host;

/// <summary>Owns objects with character models, by the number of their skin.</summary>
public abstract class ZORObjectManager<T> : ZORManager<T, int> where T : ZORObjectManager<T>
{
    private const string Characters = "Character";

    public static UnitSkinTable GetSkinTable(int skinIndex) => UnitSkinTable.GetData(skinIndex);

    /// <summary>Places an object and shows it.</summary>
    public virtual void Spawn(ZORObject obj, Vector3 position, Quaternion rotation) => obj.OnSpawnObject(position, rotation);

    /// <summary>Loads a character with its movements in advance; the function gets the template, or nothing.</summary>
    public virtual void LoadAssetAsync(string prefabName, Action<SceneObject?>? callback) => StartTask(CoLoadAssetAsync(prefabName, callback));

    protected override string GetPrefabName(int key) => GetSkinTable(key).Model;

    protected override void LoadPrefab(string prefabName, Action<SceneObject?>? callback) => StartTask(CoLoadPrefab(prefabName, callback));

    protected override void OnCreateObject(ZOR<int> obj, Action? callback)
    {
        ((ZORObject)obj).OnCreateObject(GetSkinTable(obj.poolingKey_));
        callback?.Invoke();
    }

    private IEnumerator CoLoadPrefab(string prefabName, Action<SceneObject?>? callback)
    {
        var load = new Loaded();
        yield return Load(ResourcesManager.GetCharacterResourcePath(prefabName), load);
        if (load.Object is not SceneObject template)
        {
            QelDebug.LogError("CoLoadPrefab is null : " + prefabName);
            callback?.Invoke(null);
            yield break;
        }
        var model = template.Copy();
        var wrapper = new SceneObject(template.Name);
        model.SetActive(true);
        wrapper.AddChildObject(model);

        yield return Load(ResourcesManager.GetAnimatorControllerPath(prefabName, false), load);
        if (load.Object is AnimatorController controller) SetController(model, controller);
        else QelDebug.LogError("There is no animation controller for " + prefabName);
        callback?.Invoke(wrapper);
        yield return null;
    }

    private IEnumerator CoLoadAssetAsync(string prefabName, Action<SceneObject?>? callback)
    {
        var load = new Loaded();
        yield return Load(ResourcesManager.GetCharacterResourcePath(prefabName), load);
        if (load.Object is not SceneObject template)
        {
            QelDebug.LogError("CoLoadAssetAsync is null : " + prefabName);
            callback?.Invoke(null);
            yield break;
        }
        yield return Load(ResourcesManager.GetAnimatorControllerPath(prefabName, false), load);
        if (load.Object is AnimatorController controller) SetController(template, controller);
        callback?.Invoke(template);
    }

    private static IEnumerator Load(string path, Loaded into)
    {
        var handle = QelAsync.Pop();
        QelResources.At(Characters).LoadAssetAsync(path, handle);
        while (!handle.isDone) yield return null;
        into.Object = (handle.obj as Asset)?.obj;
        handle.PushSelf();
    }

    private static void SetController(SceneObject model, AnimatorController controller)
    {
        var data = model.GetComponentInChildren<ModelData>(includeInactive: true);
        var body = data == null ? null : data.ChildModel;
        if (body != null) body.GetOrAddComponent<Animator>().Controller = controller;
    }

    private sealed class Loaded
    {
        public object? Object;
    }
}
