namespace FSMachine;

/// <summary>One current state, any number of timed conditions beside it, and counted flags. Battles, units and cameras each run on
/// one.</summary>
public partial class Machine
{
    private readonly Dictionary<int, Action> actions = [];

    // Slots are emptied, never removed, so that a condition may add or end others while the list is walked.
    private readonly List<Condition?> conditions = [];
    private IConditionFactory? conditionFactory;
    private Action? reserve;
    private object? reserveData;

    public object? Owner { get; set; }
    public Action? Current { get; set; }
    public Action? Prev { get; set; }
    public Tag Tag { get; set; } = new();
    public bool StopUpdateCondition { get; set; }

    /// <summary>The running conditions by slot; a slot may be empty.</summary>
    public IReadOnlyList<Condition?> Conditions => conditions;

    public void Setup(object? owner, IConditionFactory? factory)
    {
        actions.Clear();
        conditions.Clear();
        Tag = new();
        (Owner, conditionFactory, StopUpdateCondition) = (owner, factory, false);
    }

    public void Add(Action? action)
    {
        if (action != null && actions.TryAdd(action.Id, action)) Action.Setup(action, this);
    }

    public void Remove(int id) => actions.Remove(id);

    /// <summary>Enters a state without leaving the current one.</summary>
    public void SetDefaultAction(int id)
    {
        Prev = Current = actions[id];
        Action.Enter(Current, null);
    }

    public bool IsInAction(int id) => Current != null && Current.Id == id;

    public T? GetCurrent<T>() where T : Action => Current as T;

    /// <summary>Reserves a change for the next update, and answers whether any change is reserved now.</summary>
    public bool DoAction(int id, object? data = null, bool force = false)
    {
        if (!actions.TryGetValue(id, out var next)) return false;
        if (!MayChangeTo(next, force)) return reserve != null;
        (reserve, reserveData) = (next, data);
        return true;
    }

    public bool ImmediatelyAction(int id, object? data, bool force)
    {
        if (!actions.TryGetValue(id, out var next) || !MayChangeTo(next, force)) return false;
        ChangeTo(next, data);
        return true;
    }

    public void ImmediatelyForceAction(int id, object? data = null) => ImmediatelyAction(id, data, force: true);

    public Condition? GetCondition(int id) => SlotOf(id) is >= 0 and int slot ? conditions[slot] : null;

    /// <summary>Applies a condition; none when it has no handler or the handler refuses.</summary>
    public Condition? ConditionOn(int id, int entityKey, object? data)
    {
        var condition = GetCondition(id);
        if (condition != null)
        {
            if (!condition.OnEnter(entityKey, data)) return null;
        }
        else
        {
            condition = conditionFactory!.Create(this, id);
            if (condition == null) return null;
            if (!condition.OnEnter(entityKey, data))
            {
                conditionFactory.Destroy(condition);
                return null;
            }
            conditions.FillSlot(condition);
        }
        condition.OnEntered(data);
        return condition;
    }

    /// <summary>Ends one application of a condition; the condition itself goes at its next update, if that was its last.</summary>
    public void ConditionOff(int id, int entityKey) => GetCondition(id)?.OnLeave(entityKey);

    public void ConditionOff(int id)
    {
        if (SlotOf(id) is >= 0 and int slot) Drop(slot);
    }

    public void ConditionOffAll()
    {
        for (int slot = 0; slot < conditions.Count; slot++) Drop(slot);
    }

    public bool HasConditionEntity(int entityKey)
    {
        foreach (var condition in conditions)
        {
            if (condition?.EntityList?.Find(entityKey) != null) return true;
        }
        return false;
    }

    /// <summary>Conditions go by the stage's clock, which stands still between fights; states by the game's.</summary>
    public void Update()
    {
        UpdateConditions(QelTime.StageDeltaTime);
        UpdateActions(QelTime.DeltaTime);
    }

    public void Update(float deltaTime)
    {
        UpdateConditions(deltaTime);
        UpdateActions(deltaTime);
    }

    public void UpdateConditions(float deltaTime)
    {
        if (StopUpdateCondition) return;
        for (int slot = 0; slot < conditions.Count; slot++)
        {
            // A condition may have been ended, and its slot given to another, by its own update.
            if (conditions[slot] is { } condition && !condition.OnUpdate(deltaTime) && conditions[slot] == condition) Drop(slot);
        }
    }

    public void UpdateActions(float deltaTime)
    {
        if (reserve != null) ChangeTo(reserve, reserveData);
        Action.Update(Current, deltaTime);
    }

    public void LateUpdate() => Action.LateUpdate(Current);

    /// <summary>Lets go of the states. Conditions and flags stay as they are.</summary>
    public void Release()
    {
        foreach (var action in actions.Values) Action.Release(action);
        actions.Clear();
    }

    private bool MayChangeTo(Action next, bool force)
    {
        if (reserve != null) QelDebug.LogError("exist reserved action : " + reserve.Id);
        return Current == null || Action.Transaction(Current, next, force);
    }

    private void ChangeTo(Action next, object? data)
    {
        (reserve, reserveData) = (null, null);
        if (Current != null) Action.Leave(Current);
        (Prev, Current) = (Current, next);
        Action.Enter(next, data);
    }

    private int SlotOf(int id)
    {
        for (int slot = 0; slot < conditions.Count; slot++)
        {
            if (conditions[slot]?.Id == id) return slot;
        }
        return -1;
    }

    private void Drop(int slot)
    {
        if (conditions[slot] is not { } condition) return;
        conditions[slot] = null;
        conditionFactory!.Destroy(condition);
    }
}
