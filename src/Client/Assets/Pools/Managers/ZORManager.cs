using System.Collections;
using Host;

/// <summary>
/// Owns all scene objects of one kind and hands them out by key. What comes back waits and is the first to be used
/// again; new ones are made from the key's template when none waits.
/// </summary>
public abstract partial class ZORManager<T, TPoolingKey> : QelSingleton<T>, IEnumerable<KeyValuePair<Guid, ZOR<TPoolingKey>>>
    where T : ZORManager<T, TPoolingKey>
    where TPoolingKey : notnull
{
    private readonly Dictionary<Guid, ZOR<TPoolingKey>> objectMap_ = [];
    private readonly Dictionary<TPoolingKey, Stack<ZOR<TPoolingKey>>> objectPool_ = [];

    /// <summary>The objects in use.</summary>
    public Dictionary<Guid, ZOR<TPoolingKey>>.Enumerator GetEnumerator() => objectMap_.GetEnumerator();
    IEnumerator<KeyValuePair<Guid, ZOR<TPoolingKey>>> IEnumerable<KeyValuePair<Guid, ZOR<TPoolingKey>>>.GetEnumerator() => GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    protected override void OnDestroyed()
    {
        ReleaseManager();
        base.OnDestroyed();
    }

    /// <summary>Hands out an inactive object under the manager: within the call when one waits, else when it has been made.</summary>
    public void DequeueObject<ZORType>(TPoolingKey key, Action<ZORType> callback) where ZORType : ZOR<TPoolingKey>, new()
    {
        if (!objectPool_.TryGetValue(key, out var waiting)) objectPool_[key] = waiting = new();
        while (waiting.TryPop(out var idle))
        {
            if (idle == null) continue;
            Prepare(idle, key);
            objectMap_.Add(idle.guid_, idle);
            idle.gameObject.SetActive(false);
            callback((ZORType)idle);
            return;
        }
        Create(key, callback);
    }

    public void DequeueObject<ZORType>(TPoolingKey key, float delay, Action<ZORType> callback) where ZORType : ZOR<TPoolingKey>, new()
    {
        if (delay <= 0) DequeueObject(key, callback);
        else StartTask(DequeueLater(key, delay, callback));
    }

    /// <summary>Takes an object back. One that isn't in use is left alone.</summary>
    public virtual void EnqueueObject(ZOR<TPoolingKey>? obj)
    {
        if (obj == null || !objectMap_.Remove(obj.guid_)) return;
        obj.Release();
        if (objectPool_.TryGetValue(obj.poolingKey_, out var waiting))
        {
            waiting.Push(obj);
            return;
        }
        QelDebug.Log("ZORObjectManager용으로 생성된 놈이 아님 : " + obj.poolingKey_);
        Destroy(obj);
    }

    /// <summary>Takes an object back after some game time. Without any, it stays in use.</summary>
    public void EnqueueObject(ZOR<TPoolingKey>? obj, float time)
    {
        if (time > 0) StartTask(EnqueueLater(obj, time));
    }

    /// <summary>Takes back all objects; the function sees each of them before, and whether it was in use.</summary>
    protected void EnqueueAll(Action<ZOR<TPoolingKey>, bool>? callback)
    {
        foreach (var waiting in objectPool_.Values)
            foreach (var idle in waiting) callback?.Invoke(idle, false);
        foreach (var used in objectMap_.Values.ToArray())
        {
            callback?.Invoke(used, true);
            EnqueueObject(used);
        }
    }

    protected void ReleaseManager()
    {
        foreach (var used in objectMap_.Values.ToArray()) Discard(used);
        objectMap_.Clear();
        foreach (var waiting in objectPool_.Values)
            while (waiting.TryPop(out var idle)) Discard(idle);
        objectPool_.Clear();
    }

    protected virtual string GetPrefabName(TPoolingKey key) => key.ToString() ?? "";

    /// <summary>Makes a new object from a template; the function gets it, or nothing.</summary>
    protected virtual void LoadPrefab(string prefabName, Action<SceneObject?>? callback) { }

    protected virtual SceneObject? LoadPrefab(string prefabName) => null;

    /// <summary>Once for each new object. Whoever sets it up calls the function when that is done, maybe later.</summary>
    protected virtual void OnCreateObject(ZOR<TPoolingKey> obj, Action? callback) => callback?.Invoke();

    private void Prepare(ZOR<TPoolingKey> obj, TPoolingKey key)
    {
        obj.poolingKey_ = key;
        obj.guid_ = Guid.NewGuid();
        this.AddChildObject(obj);
    }

    private void Create<ZORType>(TPoolingKey key, Action<ZORType> callback) where ZORType : ZOR<TPoolingKey>, new()
    {
        string name = GetPrefabName(key);
        LoadPrefab(name, made =>
        {
            if (made == null)
            {
                QelDebug.LogError($"There is no template '{name}'.");
                return;
            }
            made.Name = key.ToString() ?? "";
            var obj = made.GetOrAddComponent<ZORType>();
            Prepare(obj, key);
            OnCreateObject(obj, () =>
            {
                if (obj == null)
                {
                    QelDebug.LogError("Loading Error : " + key);
                    return;
                }
                objectMap_[obj.guid_] = obj;
                obj.gameObject.SetActive(false);
                callback(obj);
            });
        });
    }

    private IEnumerator DequeueLater<ZORType>(TPoolingKey key, float delay, Action<ZORType> callback)
        where ZORType : ZOR<TPoolingKey>, new()
    {
        yield return new WaitSeconds(delay);
        DequeueObject(key, callback);
    }

    // The object may have come back by itself and be in use by somebody else since.
    private IEnumerator EnqueueLater(ZOR<TPoolingKey>? obj, float time)
    {
        if (obj == null) yield break;
        var use = obj.guid_;
        yield return Qel.Util.WaitForSeconds(time);
        if (obj.guid_ == use) EnqueueObject(obj);
    }

    private static void Discard(ZOR<TPoolingKey> obj)
    {
        if (obj == null) return;
        obj.Release();
        obj.gameObject.SafeDestroy();
    }
}
