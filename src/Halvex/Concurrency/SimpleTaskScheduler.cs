namespace Halvex;

/// <summary>Runs every task at once, on the thread that hands it in.</summary>
public sealed class SimpleTaskScheduler : TaskScheduler
{
    public override int MaximumConcurrencyLevel => 1;

    protected override void QueueTask(Task task) => TryExecuteTask(task);

    protected override bool TryExecuteTaskInline(Task task, bool taskWasPreviouslyQueued)
    {
        TryExecuteTask(task);
        return true;
    }

    protected override IEnumerable<Task> GetScheduledTasks() => [];
}
