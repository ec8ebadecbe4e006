using Host;

namespace FSMachine;

/// <summary>A kind of effect that runs on a machine beside its state.</summary>
[Pending("timed effects on a unit")]
public abstract class Condition(int id)
{
    public int Id { get; } = id;
    public Machine? Machine;
}
