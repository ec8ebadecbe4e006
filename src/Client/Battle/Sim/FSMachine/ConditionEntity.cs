namespace FSMachine;

/// <summary>One application of a condition, with its own time and stacks. Entities are pooled by class.</summary>
public abstract class ConditionEntity
{
    /// <summary>The one lifetime that is never counted down.</summary>
    public const float UnlimitTime = 99999;
    public const int UnsignedKey = -1;

    private bool use;

    public int Key { get; set; } = UnsignedKey;

    /// <summary>Seconds left.</summary>
    public float LifeTime { get; set; } = UnlimitTime;

    /// <summary>The stacks.</summary>
    public int EnterCount { get; set; }

    /// <summary>Set while the entity is in use.</summary>
    public Condition Condition { get; private set; } = null!;

    private bool IsBound => Condition != null;

    public static T Create<T>(int entityKey, Condition condition) where T : ConditionEntity, new()
    {
        var entity = Qel.Data.Pop<T>();
        entity.Reset(entityKey, condition);
        entity.use = true;
        return entity;
    }

    public static void Destroy(ConditionEntity entity)
    {
        if (!entity.use) return;
        entity.Reset(UnsignedKey, null!);
        entity.use = false;
        Qel.Data.Push(entity);
    }

    public void Reset(int key, Condition condition) => (Key, Condition, EnterCount, LifeTime) = (key, condition, 0, UnlimitTime);

    /// <summary>Adds a stack, unless the entity refuses.</summary>
    public virtual bool Enter(object? data)
    {
        if (!IsBound) return false;
        EnterCount++;
        if (OnEnter(data)) return true;
        EnterCount--;
        return false;
    }

    /// <summary>False when the entity is over.</summary>
    public virtual bool Update(float deltaTime)
    {
        if (!IsBound) return false;
        if (LifeTime != UnlimitTime && (LifeTime -= GetDeltaTime(deltaTime)) <= 0)
        {
            OnTimeOut();
            return false;
        }
        return OnUpdate(deltaTime);
    }

    /// <summary>How much of its lifetime a step costs.</summary>
    public virtual float GetDeltaTime(float deltaTime) => deltaTime;

    public virtual void Leave()
    {
        if (!IsBound) return;
        OnLeave();
        Destroy(this);
    }

    public virtual void Release()
    {
        if (IsBound) OnRelease();
    }

    /// <summary>Takes at least one stack away and answers how many are left; -1 when there were none.</summary>
    public int CountOff(int count) => !IsBound || EnterCount <= 0 ? -1 : EnterCount = Math.Max(EnterCount - Math.Max(count, 1), 0);

    public abstract bool OnEnter(object? data);
    public abstract void OnLeave();
    public abstract bool OnUpdate(float deltaTime);
    public abstract void OnTimeOut();
    public virtual string GetDescription() => "";

    /// <summary>Comes before <see cref="OnLeave"/>, while the entity is still in its list.</summary>
    public virtual void OnRelease() { }
}
