/*
 * Tracks the copies of one template in two lists for its `SpawnPool`, which switches them on and
 * off. `Take` reuses the copy that was returned last or makes a new one, and `Return` puts it
 * back. The owner's entry for a copy in use holds its index in `spawned`, so both must change
 * together.
 */
using Host;

namespace Pool;

/// <summary>All copies of one template: those in use and those that wait.</summary>
public sealed class TemplatePool
{
    private readonly SpawnPool owner;
    private readonly List<Transform> spawned = [], waiting = [];

    internal TemplatePool(SpawnPool owner, SceneObject template, int preloadAmount)
    {
        this.owner = owner;
        Template = template;
        for (int i = 0; i < preloadAmount; i++) waiting.Add(Make());
    }

    public SceneObject Template { get; }
    public Listing<Transform> Spawned => new(spawned);
    public Listing<Transform> Waiting => new(waiting);
    public int TotalCount => spawned.Count + waiting.Count;

    internal Transform Take()
    {
        while (waiting.Count > 0)
        {
            var last = waiting[^1];
            waiting.RemoveAt(waiting.Count - 1);
            if (last != null) return Use(last);
            // Destroyed while it waited, so the owner's entry goes too.
            owner.Forget(last!);
        }
        return Use(Make());
    }

    internal void Return(Transform instance, int place)
    {
        // The last one in use moves to the free place.
        var last = spawned[^1];
        // With [A, B, C], returning A at 0 gives [C, B]. If the last one itself returns, it
        // briefly gets its old place again, so the owner marks it as waiting afterwards.
        spawned[place] = last;
        owner.SetPlace(last, place);
        spawned.RemoveAt(spawned.Count - 1);
        waiting.Add(instance);
    }

    private Transform Use(Transform instance)
    {
        owner.SetPlace(instance, spawned.Count);
        spawned.Add(instance);
        return instance;
    }

    private Transform Make()
    {
        var made = Template.Copy(owner.SceneObject);
        made.SetActive(false);
        // The entry must exist before `Use` sets a place in it.
        owner.Add(made.Transform, this);
        return made.Transform;
    }
}
