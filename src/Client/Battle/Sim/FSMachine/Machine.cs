using Host;

namespace FSMachine;

[Pending("the state machine of battles")]
public class Machine
{
    public object? Owner;
    public Action? Current;
    public Action? Prev;
    public Tag Tag { get; } = new();
    public bool ShowLog;
    public bool StopUpdateCondition;

    public bool IsInAction(int id) => Current?.Id == id;

    [Pending("the state machine of battles")]
    public bool ImmediatelyAction(int id, object? data, bool force)
    {
        Pending.Note();
        return default;
    }

    [Pending("the state machine of battles")]
    public void ConditionOffAll() => Pending.Note();
}
