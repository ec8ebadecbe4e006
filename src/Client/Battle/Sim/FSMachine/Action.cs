using Host;

namespace FSMachine;

/// <summary>One state of a machine.</summary>
[Pending("the state machine of battles")]
public abstract class Action(int id)
{
    public int Id { get; } = id;
    public Machine? Machine;
    public float progressTime;
    public float UpdateTime;
    public bool Complete;
}
