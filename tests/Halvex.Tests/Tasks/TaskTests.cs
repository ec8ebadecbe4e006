/*
 * Tests coroutines that wait for events, for time and for one another, on a flow without a thread.
 * Starting a coroutine runs it to its first wait; it goes on when an event fed to the hub is
 * dispatched or its time is up. Nothing is dispatched until a test calls TryDispatchAll or Pump,
 * so the test decides when a task moves.
 */
using System.Collections;
using Qel.Shared;

namespace Halvex.Tests;

public sealed class TaskTests : IDisposable
{
    readonly Hub hub = new();
    readonly ThreadlessFlow flow = new();

    public TaskTests()
    {
        hub.Attach(flow);
        flow.Start();
    }

    public void Dispose() => hub.Stop();

    [Fact]
    public void AWaitTakesOnlyTheAnswerToItsOwnRequest()
    {
        var first = new ProbeReq { Id = 1 };
        var second = new ProbeReq { Id = 2 };
        var results = new List<(int, int?)>();
        Coroutine.Start(Ask, first);
        Coroutine.Start(Ask, second);
        // Answers no request, so it must end neither wait although its class fits both. The real
        // answers then come in reverse order, and so do the results.
        hub.Feed(new ProbeResp { Id = 0 });
        hub.Feed(new ProbeResp { Id = 20 }.InResponseOf(second));
        hub.Feed(new ProbeResp { Id = 10 }.InResponseOf(first));
        flow.TryDispatchAll();
        Assert.Equal([(2, 20), (1, 10)], results);

        IEnumerator Ask(Coroutine task, ProbeReq request)
        {
            yield return task.WaitForResponse(request, new ProbeResp());
            results.Add((request.Id, (task.Result as ProbeResp)?.Id));
        }
    }

    [Fact]
    public void AWaitEndsWhenItsTimeIsUpOrAllExpire()
    {
        using var log = new TraceLog();
        var ends = new List<CoroutineStatus>();
        // This one ends by the real clock. The next gets 60 seconds, longer than Pump waits by its
        // count of sleeps, so that only ExpireAll can end it in time.
        Coroutine.Start(Ask, 0.01);
        Pump(() => ends.Count == 1);
        Coroutine.Start(Ask, 60.0);
        WaitForEvent.ExpireAll();
        Pump(() => ends.Count == 2);
        Assert.Equal([CoroutineStatus.Timeout, CoroutineStatus.Canceled], ends);
        Assert.Contains("Error WaitForResponse timeout for Qel.Shared.ProbeResp with request 3 ProbeReq", log.ToString());
        Assert.Contains("Warning WaitForResponse expired", log.ToString());

        IEnumerator Ask(Coroutine task, double seconds)
        {
            yield return task.WaitForResponse(new ProbeReq(), new ProbeResp(), seconds);
            // A failure here would end the coroutine before it adds its status, and the test would
            // then fail in Pump.
            Assert.Null(task.Result);
            ends.Add(task.Status);
        }
    }

    [Fact]
    public void ChildrenHandTheirResultToTheParent()
    {
        var steps = new List<object?>();
        Coroutine.Start(Parent);
        // AtOnce is finished by now, yet its parent hasn't gone on: a parent resumes through the
        // flow even if the child never waited. So "started" comes first.
        steps.Add("started");
        Pump(() => steps.Count == 4);
        Assert.Equal(["started", "at once 1", "later 2", null], steps);

        IEnumerator Parent(Coroutine task)
        {
            yield return task.WaitForCompletion(AtOnce, 1);
            steps.Add(task.Result);
            yield return task.WaitForCompletion(Later, 2);
            steps.Add(task.Result);
            // Waiting for the next round has no result and clears the one left by Later, which
            // gives the null at the end of steps.
            yield return task.WaitForNext();
            steps.Add(task.Result);
        }

        IEnumerator AtOnce(Coroutine task, int value)
        {
            task.Result = $"at once {value}";
            yield break;
        }

        IEnumerator Later(Coroutine task, int value)
        {
            yield return task.WaitForSeconds(0);
            task.Result = $"later {value}";
        }
    }

    [Fact]
    public void SeveralAnswersAreGatheredEvenOfOneClass()
    {
        ProbeReq[] requests = [new() { Id = 1 }, new() { Id = 2 }];
        Event?[]? all = null;
        object? any = null;
        // Both have to be started before the answers are made, because InResponseOf needs the
        // handle that a request gets when its wait begins.
        Coroutine.Start(All);
        Coroutine.Start(Any);
        hub.Feed(new ProbeResp { Id = 1 }.InResponseOf(requests[0]));
        hub.Feed(new ProbeResp { Id = 2 }.InResponseOf(requests[1]));
        hub.Feed(new AuthCheckResp());
        flow.TryDispatchAll();
        Assert.Equal([1, 2], all!.Select(e => ((ProbeResp)e!).Id));
        Assert.IsType<AuthCheckResp>(any);

        IEnumerator All(Coroutine task)
        {
            // The two patterns are alike, so only the handles tell which answer belongs to which
            // request. The results stand in the order of the requests.
            yield return task.WaitForAllResponses(requests, new ProbeResp(), new ProbeResp());
            all = (Event?[]?)task.Result;
        }

        IEnumerator Any(Coroutine task)
        {
            // The ProbeResps with Id 1 and 2 don't fit the pattern with Id 3, so this wait lasts
            // until the AuthCheckResp.
            yield return task.WaitForAnyEvent(new AuthCheckResp(), new ProbeResp { Id = 3 });
            any = task.Result;
        }
    }

    [Fact]
    public void AnEventThatMatchesTwoPatternsEndsOneWaitOnly()
    {
        int steps = 0;
        Coroutine.Start(Twice);
        hub.Feed(new ProbeResp { Id = 3 });
        flow.TryDispatchAll();
        Assert.Equal(1, steps);

        IEnumerator Twice(Coroutine task)
        {
            // The event fits both patterns. It ends the first wait and steps becomes 1; if the
            // second pattern were served as well, it would end the new wait too and steps would
            // reach 2.
            for (; steps < 2; steps++) yield return task.WaitForAnyEvent(new ProbeResp(), new ProbeResp { Id = 3 });
        }
    }

    void Pump(Func<bool> done)
    {
        // Gives up after 30,000 rounds of at least a millisecond. The condition is evaluated again
        // after the loop, so it must not change anything.
        for (int i = 0; i < 30_000 && !done(); i++)
        {
            flow.TryDispatchAll();
            Thread.Sleep(1);
        }
        Assert.True(done());
    }
}
