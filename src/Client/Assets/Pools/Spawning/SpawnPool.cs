using System.Runtime.InteropServices;
using Host;

namespace Pool;

/// <summary>Copies of templates that are switched on and off instead of being made and destroyed.</summary>
public sealed class SpawnPool : Component
{
    private const int Waiting = -1;

    private struct Entry
    {
        public TemplatePool Pool;

        /// <summary>Among those in use; or that it waits.</summary>
        public int Place;

        /// <summary>Counts up with each use, so that a late return doesn't meet the next one.</summary>
        public int Use;
    }

    private readonly Dictionary<string, TemplatePool> byName = [];
    private readonly Dictionary<Transform, Entry> instances = [];
    private readonly List<(Transform Instance, int Use, float Due)> returns = [];

    public IReadOnlyCollection<TemplatePool> Templates => byName.Values;

    public TemplatePool? Find(string templateName) => byName.GetValueOrDefault(templateName);

    /// <summary>Makes so many copies of a template in advance. Nothing when the name is taken.</summary>
    public TemplatePool? Register(string templateName, SceneObject template, int preloadAmount) =>
        byName.ContainsKey(templateName) ? null : byName[templateName] = new(this, template, preloadAmount);

    /// <summary>An active copy, under this pool or where it was last; nothing when the template isn't known.</summary>
    public Transform? Spawn(string templateName, bool keepParent = false)
    {
        if (!byName.TryGetValue(templateName, out var pool)) return null;
        var instance = pool.Take();
        if (!keepParent)
        {
            instance.SetParent(Transform, keepWorldPlace: false);
            var place = pool.Template.Transform;
            instance.LocalPosition = place.LocalPosition;
            instance.LocalRotation = place.LocalRotation;
            instance.LocalScale = place.LocalScale;
        }
        instance.SceneObject.SetActive(true);
        return instance;
    }

    public bool IsSpawned(Transform instance) => instances.TryGetValue(instance, out var entry) && entry.Place != Waiting;

    /// <summary>Switches a copy off and keeps it where it stands. One that isn't in use is left alone.</summary>
    public void Despawn(Transform instance)
    {
        ref var entry = ref CollectionsMarshal.GetValueRefOrNullRef(instances, instance);
        if (System.Runtime.CompilerServices.Unsafe.IsNullRef(ref entry) || entry.Place == Waiting) return;
        entry.Pool.Return(instance, entry.Place);
        entry.Place = Waiting;
        entry.Use++;
        if (instance != null) instance.SceneObject.SetActive(false);
    }

    public void Despawn(Transform instance, Transform? parent)
    {
        if (!IsSpawned(instance)) return;
        Despawn(instance);
        instance.SetParent(parent, keepWorldPlace: false);
    }

    public void Despawn(Transform instance, float seconds)
    {
        if (instances.TryGetValue(instance, out var entry) && entry.Place != Waiting)
            returns.Add((instance, entry.Use, Clock.Time + seconds));
    }

    public void DespawnAll()
    {
        foreach (var pool in byName.Values)
            while (pool.Spawned.Count > 0) Despawn(pool.Spawned[^1]);
    }

    /// <summary>Destroys all copies and forgets the templates.</summary>
    public void Clear()
    {
        returns.Clear();
        byName.Clear();
        var left = instances.Keys.ToArray();
        instances.Clear();
        foreach (var instance in left)
            if (instance != null) Destroy(instance.SceneObject);
    }

    protected override void OnFrame()
    {
        for (int i = returns.Count - 1; i >= 0; i--)
        {
            var (instance, use, due) = returns[i];
            if (Clock.Time < due) continue;
            returns.RemoveAt(i);
            if (instances.TryGetValue(instance, out var entry) && entry.Use == use) Despawn(instance);
        }
    }

    protected override void OnDestroyed() => Clear();

    internal void Add(Transform instance, TemplatePool pool) => instances[instance] = new Entry { Pool = pool, Place = Waiting };
    internal void Forget(Transform instance) => instances.Remove(instance);
    internal void SetPlace(Transform instance, int place) => CollectionsMarshal.GetValueRefOrNullRef(instances, instance).Place = place;
}
