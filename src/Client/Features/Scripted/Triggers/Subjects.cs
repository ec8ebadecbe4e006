using Host;

namespace Qel.GameTrigger;

/// <summary>A source of events on which triggers and actions wait.</summary>
public interface ISubject
{
    void Register(IAction action);
    void UnRegister(IAction action);
}

/// <summary>Calls each once, in the next drain; what comes during a drain is part of it.</summary>
public sealed class GameTriggerSubject : ISubject
{
    private readonly Queue<IAction> actionQueue = [];

    public void Register(IAction action) => actionQueue.Enqueue(action);

    // Whoever has left by his turn knows it, and does nothing.
    public void UnRegister(IAction action) { }

    public void Drain()
    {
        while (actionQueue.TryDequeue(out var action)) action.DoAction([]);
    }
}

/// <summary>Calls all at each event. Who comes during one hears only the next.</summary>
public class QelSubject : ISubject
{
    private IAction[] actionList = [];

    protected bool IsEmpty => actionList.Length == 0;

    public void Register(IAction action) => actionList = [.. actionList, action];
    public void UnRegister(IAction action) => actionList = Array.FindAll(actionList, other => other != action);

    public void Notify(ReadOnlySpan<object> args)
    {
        foreach (var action in actionList) action.DoAction(args);
    }
}

/// <summary>A subject that the battle tells.</summary>
public abstract class BattleSubject<T> : QelSubject where T : new()
{
    static BattleSubject() => World.OnReset(static () => Instance = new());

    public static T Instance { get; private set; } = new();
}

/// <summary>The battle has taken a step.</summary>
public sealed class GameStepSubject : BattleSubject<GameStepSubject>;

public sealed class UnitHitSubject : BattleSubject<UnitHitSubject>
{
    public void Notify(ZORBattleObject unit) => Notify([unit]);
}

/// <summary>An event has reached a unit.</summary>
public sealed class UnitStateSubject : BattleSubject<UnitStateSubject>
{
    public void Notify(BattleSystem.Events.IDs id, ZORBattleObject unit)
    {
        if (!IsEmpty) Notify([id, unit]);
    }
}
