/*
 * Runs posted Worker jobs on background threads or, through a task that empties mainQueue at
 * intervals, on the main thread. Post picks the queue, and the semaphore lets idle threads sleep
 * until a job arrives. Play starts the threads and the task; Stop ends both and drops what still
 * waits, after which Play may be called again. Worker.Post marks a job pending before it comes
 * here, and Worker.Excute skips a job that isn't.
 */
using System.Collections;
using System.Collections.Concurrent;
using Host;

namespace Qel.Thread;

/// <summary>Threads that work beside the game, and a queue of jobs for the main thread.</summary>
public class ThreadSystem : Component
{
    private readonly ConcurrentQueue<Worker> workQueue = new();
    private readonly ConcurrentQueue<Worker> mainQueue = new();
    private readonly SemaphoreSlim posted = new(0);
    private System.Threading.Thread[]? threads;
    private volatile bool exit;

    /// <summary>
    /// One processor still gives 2 threads, sixteen give 4. Play reads the value, so a later change
    /// counts from the next Play.
    /// </summary>
    [Set] public int threadCount = Math.Clamp(Environment.ProcessorCount, 2, 4);

    public static ThreadSystem? Instance { get; private set; }

    public bool isPlaying { get; private set; }

    protected override void OnCreated() => Instance = this;

    protected override void OnStart() => Play();

    protected override void OnDestroyed() => Stop();

    public void Play()
    {
        if (isPlaying) return;
        isPlaying = true;
        exit = false;
        StartTask(RunMainQueue());
        threads = new System.Threading.Thread[threadCount];
        for (int i = 0; i < threads.Length; i++)
        {
            threads[i] = new System.Threading.Thread(Work) { Name = $"worker {i + 1}", IsBackground = true };
            threads[i].Start();
        }
    }

    /// <summary>Drops the jobs that wait and returns when the running ones are done.</summary>
    public void Stop()
    {
        if (!isPlaying) return;
        isPlaying = false;
        exit = true;
        StopAllTasks();
        while (mainQueue.TryDequeue(out var job) || workQueue.TryDequeue(out job)) job.Drop();
        // Each sleeping thread needs one release to wake and see exit. Release throws on 0, hence
        // the check.
        if (threads!.Length > 0) posted.Release(threads.Length);
        foreach (var thread in threads) thread.Join();
        threads = null;
    }

    public void Post(eTarget target, Worker worker)
    {
        if (target != eTarget.workThread)
        {
            mainQueue.Enqueue(worker);
            return;
        }
        // The job must be in the queue before the release, or the woken thread could find nothing
        // and the job would lie there until another release.
        workQueue.Enqueue(worker);
        Background.Follow(() => worker.IsPending);
        posted.Release();
    }

    public int GetCurrentThreadCount() => threads?.Length ?? 0;

    private void Work()
    {
        while (true)
        {
            posted.Wait();
            if (exit) return;
            // The queue can be empty here: jobs dropped by Stop leave their releases behind, and
            // threads of the next Play use them up.
            if (workQueue.TryDequeue(out var job)) Worker.Excute(job);
        }
    }

    private IEnumerator RunMainQueue()
    {
        var pause = new WaitSeconds(0.1f);
        while (true)
        {
            yield return pause;
            while (mainQueue.TryDequeue(out var job)) Worker.Excute(job);
        }
    }
}
