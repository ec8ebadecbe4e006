/*
 * Lends out scene objects and takes them back for later use. Pools are found by key in the static
 * dic; within a pool each path has a container with a template and a queue of idle objects. Invoke
 * or Append must first supply the template. Pop then takes an idle object or copies the template,
 * and Push returns the object to its own container, which usingElements remembers while it is out.
 */
using Host;
using Zanth.Async;

namespace Zanth;

/// <summary>Scene objects that are used again, by the asset that they were made from.</summary>
public class GameObjectPool : Component
{
    public class ElementContainer
    {
        public SceneObject? source;
        public readonly Queue<Element> elements = new(12);

        /// <summary>Destroys what is idle and forgets the template.</summary>
        public void Release()
        {
            while (elements.TryDequeue(out var element)) Destroy(element.go);
            // Drops only the reference; Pop refuses the container's path from then on, until
            // Invoke or Append supplies a new template.
            source = null;
        }
    }

    /// <summary>
    /// Ties an object to its container, so that Push needs no path.
    /// </summary>
    public record struct Element(SceneObject go, ElementContainer container);

    private const string DefaultKey = "Default";

    private static readonly Dictionary<string, GameObjectPool> dic = [];

    private readonly Dictionary<string, ElementContainer> containers = [];
    private readonly Dictionary<SceneObject, Element> usingElements = [];
    private readonly ResourceLoader resourceLoader = new("GameObjectPool");
    private readonly Instantiate instantiate = new();
    private Transform poolNode = null!;

    /// <summary>
    /// Static fields outlive the world's objects, so a reset must empty the list of pools.
    /// </summary>
    static GameObjectPool() => World.OnReset(dic.Clear);

    public static GameObjectPool Create(Transform parent) => Create(DefaultKey, parent);

    public static GameObjectPool Create(string key, Transform parent)
    {
        // A known key gives the existing pool, and the parent passed here is then ignored.
        if (dic.TryGetValue(key, out var known)) return known;
        var owner = new SceneObject("Zanth.GameObjectPool." + key, parent.SceneObject);
        var pool = dic[key] = owner.AddComponent<GameObjectPool>();
        var node = new SceneObject("nodes", owner);
        // Objects under an inactive node are inactive with it, so idle ones rest without being
        // switched off one by one.
        node.SetActive(false);
        pool.poolNode = node.Transform;
        return pool;
    }

    public static void Destroy() => Destroy(DefaultKey);

    public static void Destroy(string key)
    {
        if (dic.Remove(key, out var pool) && pool != null) Destroy(pool.SceneObject);
    }

    public static GameObjectPool? At(string key = DefaultKey) => dic.GetValueOrDefault(key);

    public static void CleanupAll()
    {
        // Walks over a copy of the keys, since Destroy takes entries out of dic meanwhile.
        foreach (string key in dic.Keys.ToArray()) Destroy(key);
    }

    public ElementContainer ElementContainerAt(string path)
    {
        if (!containers.TryGetValue(path, out var found)) containers[path] = found = new();
        return found;
    }

    /// <summary>An object of the asset under that parent; empty when the asset was never loaded.</summary>
    public SceneObject? Pop(string path, Transform parent)
    {
        var container = ElementContainerAt(path);
        // True for a path that was never prepared, and also while its load is still under way or
        // after it failed.
        if (container.source == null)
        {
            QelDebug.LogError("GameObject Pool에서 미등록 에셋을 사용합니다. : " + path);
            return null;
        }
        // Copies only when nothing is idle, so the number of objects grows no further than the
        // most that were out at once, beyond those made ahead.
        if (container.elements.TryDequeue(out var element)) element.go.Transform.SetParent(parent, keepWorldPlace: false);
        else element = new(container.source.Copy(parent.SceneObject), container);
        usingElements[element.go] = element;
        return element.go;
    }

    public void Push(SceneObject go)
    {
        // The removal is also the check: an object that is foreign, or pushed a second time, is
        // not listed as in use and is refused, so a double Push cannot queue it twice.
        if (!usingElements.Remove(go, out var element))
        {
            QelDebug.LogError("GameObjectPool.Push 에 알수없는 오브젝트를 넣으려합니다. : " + go.Name);
            return;
        }
        go.Transform.SetParent(poolNode, keepWorldPlace: false);
        element.container.elements.Enqueue(element);
    }

    /// <summary>Takes existing objects over as idle ones; the first may become the template.</summary>
    public void Append(string path, params SceneObject[] objects)
    {
        var container = ElementContainerAt(path);
        foreach (var go in objects)
        {
            // The first object then serves both as the template and as an idle one.
            if (container.source == null) container.source = go;
            container.elements.Enqueue(new(go, container));
        }
    }

    /// <summary>Makes so many idle objects ahead.</summary>
    public void Invoke(string path, int amount, Action? completion = null)
    {
        var container = ElementContainerAt(path);
        if (container.source != null)
        {
            Fill(container, amount, completion);
            return;
        }
        resourceLoader.LoadAssetAsync(path, asset =>
        {
            container.source = asset as SceneObject;
            // If the load gives no scene object, nothing is filled and completion is not called.
            if (container.source != null) Fill(container, amount, completion);
        });
    }

    private void Fill(ElementContainer container, int amount, Action? completion) =>
        instantiate.Invoke(container.source!, poolNode, Instantiate.Priority.low, amount, handle =>
        {
            // The newest object lies at created - 1: when the third has been made, that is index
            // 2.
            container.elements.Enqueue(new(handle.objs[handle.created - 1]!, container));
            if (handle.complete) completion?.Invoke();
        });
}
