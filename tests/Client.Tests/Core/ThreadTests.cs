/*
 * Checks how ThreadSystem runs posted Worker jobs, either on its own thread or in the frames of
 * the main thread. The constructor allows a single worker thread, so jobs run one after another
 * and a blocked one holds back the rest; the tests build on that. Jobs on the worker thread are
 * awaited in real time with Wait, those on the main thread by stepping frames.
 */
using Host;
using Qel;
using Qel.Thread;
using QelNotify;

namespace Client.Tests.Core;

public class ThreadTests : ClientWorld
{
    private readonly ThreadSystem threads;

    public ThreadTests()
    {
        threads = new SceneObject("threads").AddComponent<ThreadSystem>();
        threads.threadCount = 1;
        Step();
    }

    private sealed class Job(Action work) : Worker
    {
        protected override void OnExcute() => work();
    }

    private static Job Post(Action work, eTarget target = eTarget.workThread)
    {
        var job = new Job(work);
        job.Post(target);
        return job;
    }

    /// <summary>
    /// Fails after 30 seconds instead of hanging when a job never ends.
    /// </summary>
    private static void Wait(Func<bool> happened) => Assert.True(SpinWait.SpinUntil(happened, 30_000));

    [Fact]
    public void A_job_runs_once_for_each_post_and_a_failed_one_stops_nobody()
    {
        int runs = 0;
        using var gate = new ManualResetEventSlim();
        // Occupies the only thread until the gate opens, so everything posted below is still
        // queued when the next post comes.
        var blocker = Post(gate.Wait);
        var job = Post(() => runs++);
        // The job is still pending, so this post is refused with an error and runs stays at 1.
        job.Post(eTarget.workThread);
        var failing = Post(() => throw new InvalidOperationException("broken"));
        // Queued behind the failing job: its completion proves that the thread survived the
        // exception.
        var last = Post(() => { });
        gate.Set();
        Wait(() => last.isComplete);
        Assert.Equal((1, true, true, "broken"), (runs, job.isComplete, failing.isFailed, failing.Error!.Message));
        Assert.True(Worker.IsCompleteAll([blocker, job, last]));
        Assert.Contains(Errors, e => e.Contains("transaction pending", StringComparison.Ordinal));
        job.Post(eTarget.workThread);
        Wait(() => runs == 2);
    }

    [Fact]
    public void Stopping_waits_for_the_running_job_and_drops_the_others()
    {
        using var begun = new ManualResetEventSlim();
        var running = Post(() =>
        {
            begun.Set();
            Thread.Sleep(50);
        });
        // Stop must find this job already running; otherwise it could be dropped as well.
        Wait(() => begun.IsSet);
        var dropped = Post(() => { });
        threads.Stop();
        // Stop returned only after the 50 ms of the running job, with no thread left.
        Assert.Equal((true, false, 0), (running.isComplete, dropped.isComplete, threads.GetCurrentThreadCount()));
        threads.Play();
        // A dropped job isn't stuck as pending and can be posted again.
        dropped.Post(eTarget.workThread);
        Wait(() => dropped.isComplete);
    }

    [Fact]
    public void Jobs_for_the_main_thread_run_in_its_frames()
    {
        int thread = 0;
        var job = Post(() => thread = Environment.CurrentManagedThreadId, eTarget.mainThread);
        StepUntil(() => job.isComplete);
        // StepUntil runs the frames on the test's own thread, so both ids are equal.
        Assert.Equal(Environment.CurrentManagedThreadId, thread);
    }

    [Fact]
    public void Who_waits_for_a_failed_job_is_told_and_may_restart()
    {
        var asked = new List<string>();
        OpenMessageBox.Regist(m =>
        {
            // Answers the box at once, which triggers the restart noted below.
            asked.Add(((OpenMessageBox)m).message);
            ((OpenMessageBox)m).callback!();
        });
        QelNotify.Restart.Regist(_ => asked.Add("restart"));
        var runner = new SceneObject("runner").AddComponent<CoroutineSystem>();
        runner.StartTask(Worker.WaitForAll(Post(() => throw new IOException("no space"))));
        StepUntil(() => asked.Count > 1);
        // Gives a repeated message the chance to show up; the list must hold exactly two entries.
        Step(5);
        // Compares only what follows the last blank line of a message; "restart" has none and
        // stays whole.
        Assert.Equal(["Error (-1000)\nSystem Error", "restart"], asked.Select(static text => text.Split("\n\n")[^1]));
    }
}
