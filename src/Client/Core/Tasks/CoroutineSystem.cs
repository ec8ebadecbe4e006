using System.Collections;
using Host;

namespace Qel;

/// <summary>Runs step-wise tasks that may outlive a scene, and lets a task end itself by yielding a <see cref="QelError"/>.</summary>
public class CoroutineSystem : Component
{
    /// <summary>The names of the objects that tasks run on, one for each running task, in the order of their start.</summary>
    public static readonly List<string> runners = [];

    public static CoroutineSystem? instance { get; private set; }

    static CoroutineSystem() => World.OnReset(static () =>
    {
        instance = null;
        runners.Clear();
    });

    protected override void OnCreated()
    {
        instance = this;
        runners.Clear();
    }

    public static Runner Play(IEnumerator task) =>
        Play(instance != null ? instance : throw new InvalidOperationException("No scene holds the shared task runner."), task);

    public static Runner Play(Component owner, IEnumerator task)
    {
        var runner = new Runner(owner);
        runner.Play(task);
        return runner;
    }

    /// <summary>Ends every task of the shared component.</summary>
    public static void StopAll()
    {
        var shared = instance;
        if (shared != null) shared.StopAllTasks();
        LogRunner();
    }

    public static void LogRunner() =>
        QelDebug.Log(string.Concat(runners.Select(static r => "\n -> " + r).Prepend("* Show Playing Runners : " + runners.Count)));

    /// <summary>One task at a time on one component; a new one takes the place of the old.</summary>
    public class Runner(Component owner)
    {
        private StepTask? coroutine;

        public Component owner { get; } = owner;

        public bool isPlaying => coroutine is { Done: false } && owner != null;

        public void Play(IEnumerator task)
        {
            Stop();
            var started = owner.StartTask(Wrap(task));
            // A task that is over already may have started another in its place.
            if (started is { Done: false }) coroutine = started;
        }

        public void Stop()
        {
            coroutine?.Stop();
            coroutine = null;
        }

        private IEnumerator Wrap(IEnumerator task)
        {
            string? name = owner.Name;
            QelError? error = null;
            // Nested routines are stepped here and not by the host, so that their errors end the whole task.
            var steps = new Steps(task);
            runners.Add(name);
            try
            {
                while (error is null && steps.MoveNext())
                {
                    if (steps.Current is QelError raised) error = raised;
                    else yield return steps.Current;
                }
            }
            finally
            {
                // Runs at once when the task stops its own runner, and then again.
                if (name is not null) runners.Remove(name);
                name = null;
                steps.Dispose();
            }
            error?.Excute();
        }
    }
}
