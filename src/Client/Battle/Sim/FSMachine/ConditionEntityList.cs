/*
 * Keeps the applications of one condition in slots and ends them when their update, their stacks
 * or a caller says so. Enter takes entities from the pool, and End, which the ending paths share,
 * hands them back. Ending empties a slot instead of removing it, so indices hold while a walk runs
 * code that adds or ends entities; a later Enter fills the first empty slot. Only LeaveAll
 * shortens the list.
 */
namespace FSMachine;

/// <summary>The applications of one condition.</summary>
public interface IConditionEntityList
{
    /// <summary>By slot; a slot may be empty.</summary>
    List<ConditionEntity?> entities { get; }

    ConditionEntity? Find(int entityKey);
    bool HasEntity();
    void Add(ConditionEntity entity);

    /// <summary>Only empties the entity's slot.</summary>
    void Remove(ConditionEntity entity);

    /// <summary>Always makes a new entity, also when one has that key.</summary>
    bool Enter(Condition condition, int entityKey, object? data);
    void Leave(int entityKey);
    void LeaveAll();

    /// <summary>False when no entity goes on.</summary>
    bool Update(float deltaTime);
    void CountOff(int entityKey, int count);
    void CountOffAll(int count);
}

public class ConditionEntityList<T> : IConditionEntityList where T : ConditionEntity, new()
{
    public List<ConditionEntity?> entities { get; } = [];

    public ConditionEntity? Find(int entityKey) => SlotOf(entityKey) is >= 0 and int slot ? entities[slot] : null;

    public bool HasEntity() => entities.Exists(static entity => entity != null);

    public void Add(ConditionEntity entity) => entities.FillSlot(entity);

    public void Remove(ConditionEntity entity)
    {
        if (entities.IndexOf(entity) is >= 0 and int slot) entities[slot] = null;
    }

    public bool Enter(Condition condition, int entityKey, object? data)
    {
        var entity = ConditionEntity.Create<T>(entityKey, condition);
        bool accepted = entity.Enter(data);
        // A refused entity never gets a slot and goes straight back to the pool, without OnRelease
        // or OnLeave.
        if (accepted) Add(entity);
        else ConditionEntity.Destroy(entity);
        return accepted;
    }

    public void Leave(int entityKey) => End(Find(entityKey));

    public void LeaveAll()
    {
        for (int slot = 0; slot < entities.Count; slot++) End(entities[slot]);
        entities.Clear();
    }

    public bool Update(float deltaTime)
    {
        bool goesOn = false;
        for (int slot = 0; slot < entities.Count; slot++)
        {
            if (entities[slot] is not { } entity) continue;
            if (entity.Update(deltaTime)) goesOn = true;
            else End(entity);
        }
        return goesOn;
    }

    /// <summary>
    /// Several entities can share a key, and each one met loses stacks until one reaches zero,
    /// which ends the walk. With stacks of 3 and 1 and a count of 1, the first drops to 2 and the
    /// second ends.
    /// </summary>
    public void CountOff(int entityKey, int count)
    {
        for (int slot = 0; slot < entities.Count; slot++)
        {
            if (entities[slot] is not { } entity || entity.Key != entityKey || entity.CountOff(count) != 0) continue;
            End(entity);
            return;
        }
    }

    public void CountOffAll(int count)
    {
        for (int slot = 0; slot < entities.Count; slot++)
        {
            if (entities[slot] is { } entity && entity.CountOff(count) == 0) End(entity);
        }
    }

    private int SlotOf(int entityKey)
    {
        for (int slot = 0; slot < entities.Count; slot++)
        {
            if (entities[slot]?.Key == entityKey) return slot;
        }
        return -1;
    }

    // An entity that its own update has already ended is in no slot, and may serve somebody else by now.
    private void End(ConditionEntity? entity)
    {
        if (entity == null || !entities.Contains(entity)) return;
        // OnRelease still finds the entity in its slot; the slot is emptied before Leave, because
        // Leave returns the entity to the pool.
        entity.Release();
        Remove(entity);
        entity.Leave();
    }
}
