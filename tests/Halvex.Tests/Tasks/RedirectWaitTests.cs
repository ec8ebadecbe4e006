/*
 * Tests waits that send their request again while a link is being restored. The clock and the play
 * state are static delegates, which the constructor points at this object, so time moves only when
 * Pump sets it. Waits are static too, hence the clean-up in Dispose.
 */
using System.Collections;
using Qel.Shared;

namespace Halvex.Tests;

public sealed class RedirectWaitTests : IDisposable
{
    readonly Hub hub = new();
    readonly ThreadlessFlow flow = new();
    readonly List<float> sent = [];
    readonly Coroutine task = new();
    float now = 100;

    public RedirectWaitTests()
    {
        hub.Attach(flow);
        flow.Start();
        flow.Subscribe(new ProbeReq(), e => sent.Add(now));
        QelRedirectWaitForEvent.RealTime = () => now;
        QelRedirectWaitForEvent.InRedirectPlay = () => true;
    }

    public void Dispose()
    {
        // The state has to be switched off first, because ExpireAll spares waits with a further
        // try while it is on, and those would reach into the next test.
        QelRedirectWaitForEvent.InRedirectPlay = () => false;
        QelRedirectWaitForEvent.ExpireAll();
        hub.Stop();
    }

    [Fact]
    public void ARequestGoesOutOncePerWindowWhileTheLinkIsUp()
    {
        // Two further tries make three windows of 15: 100 to 115, 115 to 130 and 130 to 145. One
        // request goes out at 101 and none at 102; the next goes out at 130. The task is still
        // waiting at 144 and times out at 145.
        _ = new QelRedirectWaitForResponse(task, new ProbeReq(), new ProbeResp(), 15, 2);
        // The link is down during the second window.
        foreach (float time in (float[])[101, 102, 130, 131, 144])
            Pump(time);
        Assert.Equal([101, 130], sent);
        Assert.Equal(CoroutineStatus.Ok, task.Status);
        Pump(145);
        Assert.Equal(CoroutineStatus.Timeout, task.Status);
    }

    [Fact]
    public void ALostLinkEndsOnlyWaitsWithoutAFurtherTry()
    {
        var last = new Coroutine();
        _ = new QelRedirectWaitForResponse(task, new ProbeReq(), new ProbeResp(), 15, 1);
        // Without a last argument there is no further try, so the first loss cancels this wait,
        // while the one above survives until the play state is off.
        _ = new QelRedirectWaitForResponse(last, new ProbeReq(), new ProbeResp(), 15);
        Pump(101);
        QelRedirectWaitForEvent.ExpireAll();
        Assert.Equal((CoroutineStatus.Ok, CoroutineStatus.Canceled), (task.Status, last.Status));
        QelRedirectWaitForEvent.InRedirectPlay = () => false;
        QelRedirectWaitForEvent.ExpireAll();
        Assert.Equal(CoroutineStatus.Canceled, task.Status);
    }

    [Fact]
    public void ATaskThatFailsOnTheLossLeavesNoOtherWaiting()
    {
        using var log = new TraceLog();
        // This coroutine throws as soon as ExpireAll resumes it. The exception has to end up in
        // the log and must not stop the other wait from being cancelled.
        Coroutine.Start(Fail);
        _ = new QelRedirectWaitForResponse(task, new ProbeReq(), new ProbeResp(), 15);
        Pump(101);
        QelRedirectWaitForEvent.ExpireAll();
        Assert.Equal(CoroutineStatus.Canceled, task.Status);
        Assert.Contains("no answer", log.ToString());

        static IEnumerator Fail(Coroutine failing)
        {
            yield return new QelRedirectWaitForResponse(failing, new ProbeReq(), new ProbeResp(), 15);
            throw new InvalidOperationException("no answer");
        }
    }

    void Pump(float time)
    {
        now = time;
        // Timeouts come first, so that a new window is open before TryRequest looks for something
        // to send. Dispatching comes last and records the request under the same time.
        QelRedirectWaitForEvent.CheckTimeout();
        QelRedirectWaitForEvent.TryRequest(0);
        flow.TryDispatchAll();
    }
}
