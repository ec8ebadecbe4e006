using System.Collections;
using Halvex;

namespace Qel.Shared;

/// <summary>A value that a routine loads for the first task that asks; whoever asks meanwhile waits for the same load.</summary>
public sealed class OnDemandLoader<T>
{
    bool loading;
    bool waiting;

    public bool IsValid { get; set; }

    /// <summary>Leaves the value as its task's result.</summary>
    public Func<Coroutine, IEnumerator?>? Routine { get; set; }

    public T? Value { get; set; }

    /// <summary>Gives the value as the task's result: <c>yield return loader.Wait(task)</c>.</summary>
    public WaitForCompletion Wait(Coroutine task) => task.WaitForCompletion(Get);

    public IEnumerator Get(Coroutine task)
    {
        if (loading && !IsValid)
        {
            waiting = true;
            yield return task.WaitForEvent(new LocalEvent { Key = this }, 0); // however long the load takes
        }
        else if (!IsValid)
        {
            loading = true;
            yield return task.WaitForCompletion(Routine!);
            loading = false;
            if (task.Status == CoroutineStatus.Ok)
            {
                Value = (T?)task.Result;
                IsValid = true;
            }
            if (waiting)
                new LocalEvent { Key = this }.Post();
            waiting = false;
            yield break;
        }
        task.Result = Value;
    }
}
