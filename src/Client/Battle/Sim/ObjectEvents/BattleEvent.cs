using Host;

namespace BattleObjectEvent;

public enum eEventType { Spawn, Dead, Revival, ExecuteSkill, NormalAttack, SkillHit, Damage, Dodge, ConditionOn, RecoverSP, Heal, Max }

/// <summary>Something that has happened to a unit, for those who count it, show it or answer it with a skill.</summary>
public abstract class BattleEvent(eEventType eventType)
{
    public eEventType EventType { get; } = eventType;

    /// <summary>Hands the event over; it is told and taken back with the others of its frame.</summary>
    public void EventOn()
    {
        var manager = BattleObjectEventManager.instance;
        if (manager != null) manager.EventQueue.Enqueue(this);
        else DestroySelf();
    }

    public virtual void DestroySelf() { }
    public virtual void Reset() { }
}

/// <summary>Gives each class a pool of its own. An event is destroyed once for each time that it was taken.</summary>
public abstract class BattleEventBase<T>(eEventType eventType) : BattleEvent(eventType) where T : BattleEventBase<T>, new()
{
    private static readonly Queue<T> queue = [];

    static BattleEventBase() => World.OnReset(queue.Clear);

    public static T Pop() => queue.TryDequeue(out var evt) ? evt : new T();

    public static void Push(T evt) => queue.Enqueue(evt);

    public override void DestroySelf()
    {
        Reset();
        Push((T)this);
    }
}
