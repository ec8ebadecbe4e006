namespace FSMachine;

/// <summary>A kind of effect that runs on a machine beside its state. Each application of it is a <see cref="ConditionEntity"/>.</summary>
public abstract class Condition(int id)
{
    public int Id { get; set; } = id;

    /// <summary>Set from <see cref="Create"/> until <see cref="Destroy"/>.</summary>
    public Machine Machine { get; private set; } = null!;
    public IConditionEntityList? EntityList { get; set; }

    public void Create(Machine machine)
    {
        if (Machine != null) return;
        Machine = machine;
        OnCreate();
    }

    public void Destroy()
    {
        if (Machine == null) return;
        OnDestroy();
        Machine = null!;
    }

    public bool HasEntity() => EntityList != null && EntityList.HasEntity();

    public abstract void OnCreate();
    public abstract void OnDestroy();

    /// <summary>False refuses the application.</summary>
    public abstract bool OnEnter(int entityKey, object? data);

    /// <summary>Follows every accepted application, when the condition already stands on its machine.</summary>
    public virtual void OnEntered(object? data) { }
    public abstract void OnLeave(int entityKey);

    /// <summary>False ends the condition.</summary>
    public abstract bool OnUpdate(float deltaTime);
}

public interface IConditionFactory
{
    /// <summary>A handler that is bound to the machine; none when the id has none.</summary>
    Condition? Create(Machine machine, int id);

    void Destroy(Condition condition);
}
