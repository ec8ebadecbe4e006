using System.Text.Json.Serialization;

namespace Qel.GameTrigger;

public abstract class BaseObject
{
    [JsonIgnore] public GameTriggerPack Pack { get; set; } = null!;
}

/// <summary>What a subject drives.</summary>
public interface IAction
{
    /// <summary>Where the action waits to be called.</summary>
    ISubject ChooseSubject(GameTriggerManager manager);

    void Init();
    void DoAction(ReadOnlySpan<object> args);
    void Release();
}

/// <summary>
/// Fires once when all its conditions hold, starts all its actions side by side, and hands over to its next triggers when they are done.
/// A plain trigger is asked once, and dropped when a condition fails.
/// </summary>
public class GameTrigger : BaseObject, IAction
{
    /// <summary>Needed only by a trigger that another names.</summary>
    public int ID;

    [JsonPropertyName("if")] public List<GameCondition> conditionList = [];
    [JsonPropertyName("do")] public List<GameAction> actionList = [];

    /// <summary>Unless the file names them, the one that follows in its chain.</summary>
    [JsonPropertyName("next")] public List<int>? nextTriggers;

    private ISubject? subject;

    public bool IsFinish => actionList.TrueForAll(static action => action.IsFinish);

    ISubject IAction.ChooseSubject(GameTriggerManager manager) => subject = SubjectIn(manager);

    public void Init() => conditionList.ForEach(static condition => condition.Init());

    public void DoAction(ReadOnlySpan<object> args)
    {
        if (subject == null || !Accepts(args) || !conditionList.TrueForAll(static condition => condition.CheckCondition())) return;
        Finish();
        foreach (var action in actionList)
        {
            action.ParentTrigger = this;
            GameTriggerManager.Instance.AddAction(action);
        }
        if (actionList.Count == 0) NextGameTrigger();
    }

    public void OnFinish()
    {
        if (IsFinish) NextGameTrigger();
    }

    public void Release()
    {
        Finish();
        conditionList.ForEach(static condition => condition.Release());
        actionList.ForEach(static action => action.Release());
    }

    protected virtual ISubject SubjectIn(GameTriggerManager manager) => manager.Actions;

    /// <summary>Whether an event of its subject is the one for which it waits.</summary>
    protected virtual bool Accepts(ReadOnlySpan<object> args) => true;

    /// <summary>Called when all the trigger's actions are over.</summary>
    protected virtual void NextGameTrigger()
    {
        conditionList.ForEach(static condition => condition.Release());
        foreach (int id in nextTriggers ?? []) Pack.Start(id);
    }

    private void Finish()
    {
        subject?.UnRegister(this);
        subject = null;
    }
}

public abstract class GameCondition : BaseObject
{
    public abstract bool CheckCondition();

    /// <summary>Called when the condition's trigger has begun to wait.</summary>
    public virtual void Init() { }

    public virtual void Release() { }
}
