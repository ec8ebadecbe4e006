using System.Collections;
using Host;

namespace Qel.Thread;

public enum eTarget { mainThread, workThread }

public enum eTransaction { none, pending, complete, failed }

/// <summary>A job for a worker thread. Whoever posts it looks each frame whether it is done; it can be posted again then.</summary>
public abstract class Worker
{
    private volatile eTransaction tr;

    public bool isComplete => tr == eTransaction.complete;

    /// <summary>The work broke off; <see cref="Error"/> says why.</summary>
    public bool isFailed => tr == eTransaction.failed;

    internal bool IsPending => tr == eTransaction.pending;

    public Exception? Error { get; private set; }

    protected abstract void OnExcute();

    public void Post(eTarget target)
    {
        if (tr == eTransaction.pending)
        {
            QelDebug.LogError("Qel.Thread.Worker transaction pending : " + GetType().FullName);
            return;
        }
        Error = null;
        tr = eTransaction.pending;
        var system = ThreadSystem.Instance;
        if (system == null) Fail(new InvalidOperationException("No scene holds the worker threads."));
        else system.Post(target, this);
    }

    public static bool IsCompleteAll(Worker[] workers) => Array.TrueForAll(workers, static w => w.isComplete);

    /// <summary>Waits until all jobs are done. If one fails, the player is told so and the game restarts.</summary>
    public static IEnumerator WaitForAll(params Worker[] workers)
    {
        while (!IsCompleteAll(workers))
        {
            if (Array.Find(workers, static w => w.isFailed) is { } failed)
            {
                Utill.Restart(QelError.Set(-1000, failed.Error?.Message));
                while (true) yield return null;
            }
            yield return null;
        }
    }

    public static void Excute(Worker worker)
    {
        if (worker.tr != eTransaction.pending) return;
        try
        {
            worker.OnExcute();
            worker.tr = eTransaction.complete;
        }
        catch (Exception e)
        {
            worker.Fail(e);
        }
    }

    /// <summary>The threads were stopped before the job's turn came, so it was never posted.</summary>
    internal void Drop() => tr = eTransaction.none;

    private void Fail(Exception e)
    {
        Log.Exception(e);
        Error = e;
        tr = eTransaction.failed;
    }
}
