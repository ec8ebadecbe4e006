using System.Collections;
using System.Text.Json.Serialization;
using Host;

namespace Qel.GameTrigger;

/// <summary>One piece of a scripted scene. It is finished when it has acted, or, if it waits for something, when all its waits are
/// over.</summary>
public abstract class GameAction : BaseObject, IAction
{
    private readonly List<StepTask> tasks = [];
    private int runCount;

    [JsonIgnore] public GameTrigger? ParentTrigger { get; set; }
    [JsonIgnore] public bool IsFinish { get; private set; }

    ISubject IAction.ChooseSubject(GameTriggerManager manager) => manager.Actions;

    /// <summary>Before its pack starts.</summary>
    public virtual void PreLoad() { }

    /// <summary>Called when the action's trigger has fired; the action begins in this frame or the next.</summary>
    public virtual void Init() => (IsFinish, runCount) = (false, 0);

    void IAction.DoAction(ReadOnlySpan<object> args)
    {
        if (ParentTrigger == null) return;
        var acted = Hold();
        // A scene with a broken step goes on, or the player would be caught in it.
        try { DoAction(); }
        catch (Exception e) { Log.Exception(e); }
        acted();
    }

    public void Finish()
    {
        if (IsFinish || ParentTrigger == null) return;
        IsFinish = true;
        OnFinish();
        ParentTrigger?.OnFinish();
    }

    /// <summary>Called when the action's pack is gone: whatever it waits for comes too late.</summary>
    public virtual void Release()
    {
        ParentTrigger = null;
        foreach (var task in tasks.ToArray()) task.Stop();
        tasks.Clear();
    }

    protected abstract void DoAction();

    protected virtual void OnFinish() { }

    /// <summary>The action isn't finished before the answer is called.</summary>
    protected Action Hold()
    {
        runCount++;
        bool over = false;
        return () =>
        {
            if (!over && (over = true) && --runCount == 0) Finish();
        };
    }

    protected void Await(IEnumerator steps) => Run(Then(Steps.Guard(steps, static e => Log.Exception(e)), Hold()));

    /// <summary>Goes on after the action has finished, as long as its pack is there.</summary>
    protected void Run(IEnumerator steps)
    {
        tasks.RemoveAll(static task => task.Done);
        if (GameTriggerManager.Instance.StartTask(steps) is { } started) tasks.Add(started);
    }

    /// <summary>Finishes the action after so many seconds at the latest.</summary>
    protected void CheckTimer(float time) => Run(Then(Seconds(time, static () => Clock.Delta), Finish));

    protected static IEnumerator GameSeconds(float time) => Seconds(time, static () => QelTime.DeltaTime);

    protected static IEnumerator Seconds(float time, Func<float> step)
    {
        for (; time > 0; time -= step()) yield return null;
    }

    protected static IEnumerator Then(IEnumerator steps, Action then)
    {
        yield return steps;
        then();
    }
}
