using Host;

namespace BattleSystem.Events;

/// <summary>Whom the server hands its events to.</summary>
public interface IEventProc
{
    void OnBattleEventProc(Base evt);
}

/// <summary>Something that is to happen in a battle. Its receivers copy what they need: it is used again once it has been
/// delivered.</summary>
public abstract class Base(IDs id)
{
    /// <summary>The unit it is meant for; 0 for none.</summary>
    public int battleActorGuid;

    /// <summary>It stays on this client, also in a shared battle.</summary>
    public bool local;
    public bool force;

    /// <summary>Above 0, no second event with this key is queued beside it.</summary>
    public double key;

    public IDs Id { get; set; } = id;

    public virtual void Destroy() => (battleActorGuid, local, force, key) = (0, false, false, 0);
}

/// <summary>Gives each class of events a pool of its own.</summary>
public abstract class Allocator<T>(IDs id) : Base(id) where T : Allocator<T>, new()
{
    private static readonly Queue<T> queue = [];
    private bool use;

    static Allocator() => World.OnReset(queue.Clear);

    public static T Pop()
    {
        if (!queue.TryDequeue(out var evt)) evt = new T();
        evt.use = true;
        return evt;
    }

    public static void Push(T evt) => evt.Destroy();

    public override void Destroy()
    {
        if (!use) return;
        use = false;
        base.Destroy();
        OnReset();
        queue.Enqueue((T)this);
    }

    protected virtual void OnReset() { }
}
