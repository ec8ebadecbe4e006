namespace Host;

/// <summary>All running tasks, stepped in the order in which they were started.</summary>
internal static class StepTasks
{
    private static readonly List<StepTask> running = [];

    public static int Count => running.Count;

    public static StepTask Start(StepTask task)
    {
        running.Add(task);
        task.Advance();
        return task;
    }

    public static void Run(TaskPhase phase)
    {
        // Tasks started during this walk have had their first step already.
        int count = running.Count;
        for (int i = 0; i < count; i++)
        {
            var task = running[i];
            if (!task.Done && task.Phase == phase) task.Step();
        }
        if (phase == TaskPhase.EndOfFrame) running.RemoveAll(static t => t.Done);
    }

    public static void StopAllOf(Component owner)
    {
        for (int i = 0; i < running.Count; i++)
            if (ReferenceEquals(running[i].Owner, owner)) running[i].Stop();
    }

    public static void StopAllOf(SceneObject owner)
    {
        for (int i = 0; i < running.Count; i++)
            if (ReferenceEquals(running[i].Owner.SceneObject, owner)) running[i].Stop();
    }

    public static void Clear() => running.Clear();
}
