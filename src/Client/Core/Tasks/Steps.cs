using System.Collections;

namespace Qel;

/// <summary>
/// Walks a routine and the routines that it yields, one step at a time, and hands on what else they
/// yield. For code that steps a task by itself.
/// </summary>
public sealed class Steps(IEnumerator routine) : IEnumerator, IDisposable
{
    private readonly Stack<IEnumerator> routines = new([routine]);

    public object? Current { get; private set; }

    public bool MoveNext()
    {
        while (routines.TryPeek(out var inner))
        {
            if (!inner.MoveNext()) routines.TryPop(out _);
            else if (inner.Current is IEnumerator nested) routines.Push(nested);
            else
            {
                Current = inner.Current;
                return true;
            }
        }
        Current = null;
        return false;
    }

    /// <summary>Walks a routine until an error ends it; the handler then says how the game goes on.</summary>
    public static IEnumerator Guard(IEnumerator routine, Action<Exception> failed)
    {
        using var steps = new Steps(routine);
        while (true)
        {
            try
            {
                if (!steps.MoveNext()) yield break;
            }
            catch (Exception e)
            {
                failed(e);
                yield break;
            }
            yield return steps.Current;
        }
    }

    /// <summary>Waits for another part of the game, but not for ever: when the real seconds are over, that is logged and the task goes
    /// on.</summary>
    public static IEnumerator WaitFor(string what, float seconds, Func<bool> happened)
    {
        for (float due = Host.Clock.RealTime + seconds; !happened();)
        {
            if (Host.Clock.RealTime >= due)
            {
                QelDebug.LogError($"{what} didn't come within {seconds} s.");
                yield break;
            }
            yield return null;
        }
    }

    public void Dispose()
    {
        while (routines.TryPop(out var left)) (left as IDisposable)?.Dispose();
    }

    void IEnumerator.Reset() => throw new NotSupportedException();
}
