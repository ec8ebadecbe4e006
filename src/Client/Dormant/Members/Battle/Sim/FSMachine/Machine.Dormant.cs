/*
 * Adds a log switch to the machine and a way to run DoAction with its force flag set.
 */
namespace FSMachine;

public partial class Machine
{
    public bool ShowLog { get; set; }
    public void ForceAction(int id, object? data = null) => DoAction(id, data, force: true);
}
