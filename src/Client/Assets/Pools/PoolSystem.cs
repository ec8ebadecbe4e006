/*
 * Keeps named systems, each with a queue of waiting objects per template path. `Create` gives a
 * system its node and loader, `Regist` loads a template and fills its queue, `Pop` takes from the
 * queue or copies the template, and `Push` brings the object back. Waiting objects hang under an
 * inactive node, which hides them without switching each one off. `usingStorage` remembers which
 * queue a popped object belongs to.
 */
using Host;

namespace Qel;

/// <summary>Scene objects by the path of their template, for pieces of the battle screen that come and go all the time.</summary>
public partial class PoolSystem
{
    private const string DefaultName = "Default";

    private static readonly Dictionary<string, PoolSystem> dic = [];

    private readonly Dictionary<string, PoolStorage> poolStorage = [];
    /// <summary>
    /// An object is in here from `Pop` until `Push`; `Push` accepts nothing else.
    /// </summary>
    private readonly Dictionary<SceneObject, PoolStorage> usingStorage = [];
    private Transform? poolNode;
    private QelResources? qelResources;

    static PoolSystem() => World.OnReset(dic.Clear);

    public static PoolSystem At() => At(DefaultName);

    /// <summary>
    /// Makes a missing system, but without node or loader. Until `Create` runs, its `Pop` finds no
    /// template and its `Push` does nothing.
    /// </summary>
    public static PoolSystem At(string key)
    {
        if (!dic.TryGetValue(key, out var found)) dic[key] = found = new();
        return found;
    }

    /// <summary>Makes the pool's hidden node under an object.</summary>
    public static PoolSystem Create(Transform? tr) => Create(DefaultName, tr);

    public static PoolSystem Create(string key, Transform? tr)
    {
        var system = At(key);
        // A system that has a node keeps it, and `tr` is then ignored.
        if (system.poolNode == null)
        {
            var node = new SceneObject("Qel.PoolNode." + key);
            node.Transform.SetParent(tr, keepWorldPlace: false);
            node.SetActive(false);
            system.poolNode = node.Transform;
        }
        system.qelResources ??= QelResources.At("Qel.PoolSystem." + key);
        return system;
    }

    public static void DestroyAll()
    {
        foreach (var system in dic.Values) system.Destroy();
        dic.Clear();
    }

    /// <summary>Loads a template and makes so many objects in advance, spread over frames.</summary>
    public void Regist(string path, int amount, Action? complete = null)
    {
        // The callback fills this same storage, so a `Pop` during loading finds no source yet and
        // gives null. `complete` also runs when loading fails, so it doesn't prove that the
        // template is there.
        var storage = StorageOf(path);
        if (storage.source != null) Prepare(storage, amount, complete);
        else if (qelResources is null) complete?.Invoke();
        else
            qelResources.LoadAssetAsync(path, loaded =>
            {
                storage.source = loaded as SceneObject;
                if (storage.source == null) complete?.Invoke();
                else Prepare(storage, amount, complete);
            });
    }

    /// <summary>An object under the parent; nothing for a template that isn't there.</summary>
    public SceneObject? Pop(string path, Transform? parent)
    {
        var storage = StorageOf(path);
        var go = storage.Pop(parent);
        if (go != null) usingStorage[go] = storage;
        return go;
    }

    public T? Pop<T>(string key, Transform? parent) where T : Component
    {
        var go = Pop(key, parent);
        return go == null ? null : go.GetComponent<T>();
    }

    /// <summary>Takes an object back; false for one that isn't from here.</summary>
    public bool Push(SceneObject? obj)
    {
        // After `Destroy` the node is gone, and a late return passes quietly instead of logging an
        // error.
        if (poolNode == null) return true;
        // Compared by reference because a destroyed object equals null with `==` but still has to
        // leave `usingStorage`. Removing it also makes a second `Push` of the same object fail, so
        // it can't wait twice.
        if (!ReferenceEquals(obj, null) && usingStorage.Remove(obj, out var storage))
        {
            storage.Push(obj, poolNode);
            return true;
        }
        QelDebug.LogError("PoolSystem.Push Error : " + (obj == null ? "" : obj.Name));
        return false;
    }

    public bool Push(Component? comp) => Push(comp == null ? null : comp.SceneObject);

    /// <summary>Destroys all objects, those in use too.</summary>
    public void Destroy()
    {
        // Objects in use hang under other parents. They are moved under the node first, so that
        // destroying the node takes them along.
        foreach (var (go, storage) in usingStorage)
            if (poolNode != null) storage.Push(go, poolNode);
        usingStorage.Clear();
        poolStorage.Clear();
        if (poolNode != null) poolNode.SceneObject.SafeDestroy();
        poolNode = null;
        qelResources?.Unload();
        qelResources = null;
    }

    private PoolStorage StorageOf(string path)
    {
        if (!poolStorage.TryGetValue(path, out var storage)) poolStorage[path] = storage = new();
        return storage;
    }

    private void Prepare(PoolStorage storage, int amount, Action? complete)
    {
        // Held in a local so that the callback keeps the node it started with. Without a node
        // nothing is made and `complete` isn't called.
        var node = poolNode;
        if (node == null) return;
        Dispatcher.BattleLoading.Instantiate(storage.source!, node, amount, handle =>
        {
            // Runs as objects are made, and `created` counts them: after the third, `objs[2]` is
            // the new one.
            storage.Push(handle.objs[handle.created - 1], node);
            if (handle.complete) complete?.Invoke();
        });
    }

    /// <summary>The objects of one template that wait, the longest first.</summary>
    private sealed class PoolStorage
    {
        private readonly Queue<SceneObject> elements = new(12);

        public SceneObject? source;

        public SceneObject? Pop(Transform? parent)
        {
            while (elements.TryDequeue(out var go))
            {
                // Something else may have destroyed it while it waited; the next in the queue is
                // tried.
                if (go == null) continue;
                go.Transform.SetParent(parent, keepWorldPlace: false);
                return go;
            }
            if (source == null) return null;
            QelDebug.Log("PoolStorage Pop empty : " + source.Name);
            // An empty queue isn't a limit: a further copy is made, and it joins the queue when it
            // is pushed back.
            return source.Copy(parent == null ? null : parent.SceneObject);
        }

        public void Push(SceneObject? go, Transform parent)
        {
            if (go == null) return;
            go.Transform.SetParent(parent, keepWorldPlace: false);
            elements.Enqueue(go);
        }
    }
}
