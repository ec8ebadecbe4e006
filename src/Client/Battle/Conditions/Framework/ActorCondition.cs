namespace BattleSystem.Conditions.Actor;

/// <summary>One kind of effect on a unit. It keeps an entity for each hit that has caused it.</summary>
public abstract class ActorCondition(int id) : FSMachine.Condition(id)
{
    protected enum Entering
    {
        /// <summary>The same hit enters its entity again; other hits run beside it.</summary>
        ByKey,

        /// <summary>Another hit ends the one that runs.</summary>
        OneAtATime,

        /// <summary>Even the same hit gets an entity of its own.</summary>
        AlwaysNew,
    }

    protected BattleActor Owner => (BattleActor)Machine.Owner!;
    protected virtual Entering Enters => Entering.ByKey;

    /// <summary>Its time passes slower or faster under <see cref="DurationUpRate"/> and <see cref="DurationDownRate"/>.</summary>
    protected virtual bool FollowsDurationRate => false;

    public override void OnCreate() { }
    public override void OnDestroy() => EntityList!.LeaveAll();
    public override void OnLeave(int entityKey) => EntityList!.Leave(entityKey);

    public override bool OnEnter(int entityKey, object? data)
    {
        if (Enters != Entering.AlwaysNew && EntityList!.Find(entityKey) is { } running) return running.Enter(data);
        if (Enters == Entering.OneAtATime) EntityList!.LeaveAll();
        return EntityList!.Enter(this, entityKey, data);
    }

    public override bool OnUpdate(float deltaTime) =>
        EntityList!.Update(FollowsDurationRate ? deltaTime * ConditionUtil.GetDurationRate(Owner, Id) : deltaTime);
}

public abstract class ActorCondition<TEntity> : ActorCondition where TEntity : ActorEntity, new()
{
    protected ActorCondition(int id) : base(id) => EntityList = new FSMachine.ConditionEntityList<TEntity>();

    public EntitiesOf<TEntity> Entities => new(this);

    /// <summary>What runs of a condition on a machine; nothing while the machine doesn't have it.</summary>
    protected static EntitiesOf<TEntity> On(FSMachine.Machine machine, int id) => new(machine.GetCondition(id));
}

/// <summary>Walks the filled slots of a condition without making garbage. Entities may end during the walk.</summary>
public struct EntitiesOf<T>(FSMachine.Condition? condition) where T : ActorEntity
{
    private readonly List<FSMachine.ConditionEntity?>? slots = condition?.EntityList?.entities;
    private int next;

    public T Current { get; private set; } = null!;
    public readonly T? First => GetEnumerator() is var walk && walk.MoveNext() ? walk.Current : null;

    public readonly EntitiesOf<T> GetEnumerator() => this;

    public bool MoveNext()
    {
        while (next < slots?.Count)
        {
            if (slots[next++] is not T entity) continue;
            Current = entity;
            return true;
        }
        return false;
    }

    /// <summary>The sum of the entities' values.</summary>
    public readonly float Total()
    {
        float sum = 0;
        foreach (var entity in this) sum += entity.SkillInfo.SkillValue;
        return sum;
    }
}
