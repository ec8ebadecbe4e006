/*
 * Keeps the root objects of a scene in order and releases them when it is cleared.
 */
namespace Host;

/// <summary>A loaded scene: the list of its root objects.</summary>
public sealed class Scene(string name)
{
    private readonly List<SceneObject> roots = [];

    public string Name => name;

    public bool Loaded { get; internal set; } = true;

    public IReadOnlyList<SceneObject> Roots => roots;

    internal void AddRoot(SceneObject o) { if (!o.Dormant) roots.Add(o); }
    internal void RemoveRoot(SceneObject o) => roots.Remove(o);
    internal int RootIndex(SceneObject o) => roots.IndexOf(o);

    /// <summary>
    /// The index counts after the removal: moving A to 1 in A, B, C gives B, A, C.
    /// </summary>
    internal void MoveRoot(SceneObject o, int index)
    {
        if (roots.Remove(o)) roots.Insert(Math.Clamp(index, 0, roots.Count), o);
    }

    /// <summary>
    /// Ends only if each Release takes its object off the roots.
    /// </summary>
    internal void Clear()
    {
        Loaded = false;
        while (roots.Count > 0) roots[^1].Release();
    }
}
