/*
 * Checks that OnDemandLoader runs its routine once for tasks that ask together, keeps a good
 * result and loads again after a failed one. Load and Ask are coroutines on a flow that the test
 * itself dispatches, and both write to the captured loads and results.
 */
using System.Collections;
using Halvex;
using Qel.Shared;

namespace Protocol.Tests.Base;

public class OnDemandLoaderTests
{
    [Theory]
    [InlineData(CoroutineStatus.Ok, 1)]
    [InlineData(CoroutineStatus.Error, 2)] // a failed load doesn't count
    public void Tasks_that_ask_at_once_share_one_load(CoroutineStatus outcome, int loadsInAll)
    {
        var hub = new Hub();
        var flow = new ThreadlessFlow("test");
        hub.Attach(flow);
        hub.Start();
        int loads = 0;
        var results = new List<object?>();
        var loader = new OnDemandLoader<string> { Routine = Load };

        IEnumerator Load(Coroutine task)
        {
            loads++;
            // Yielding here keeps the load open, so that the second task can ask before it is
            // finished.
            yield return task.WaitForNext();
            task.Status = outcome;
            task.Result = outcome == CoroutineStatus.Ok ? "value" : null;
        }

        IEnumerator Ask(Coroutine task)
        {
            yield return loader.Wait(task);
            results.Add(task.Result);
        }

        // The answers are counted over the whole test, so the second call waits for 3 and not 1.
        // The loop gives up after 100 rounds, and a loader that never answers fails the assertions
        // instead of hanging the test.
        void AskAndRun(int tasks, int answers)
        {
            for (int i = 0; i < tasks; i++)
                Coroutine.Start(Ask);
            for (int i = 0; i < 100 && results.Count < answers; i++)
                flow.TryDispatchAll();
        }

        AskAndRun(tasks: 2, answers: 2);
        Assert.Equal(1, loads);
        AskAndRun(tasks: 1, answers: 3);
        hub.Stop();

        Assert.Equal(loadsInAll, loads);
        string? value = outcome == CoroutineStatus.Ok ? "value" : null;
        Assert.Equal([value, value, value], results);
    }
}
