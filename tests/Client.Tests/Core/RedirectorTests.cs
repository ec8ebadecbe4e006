/*
 * Drives the QelRedirector loop with scripted connections and checks retries, the loss of the
 * network and which wait a request gets. Start registers Part objects, asks for each one to play
 * and hands CoLoop to the coroutine system; the tests then step frames. Each Part writes its
 * connects and disconnects to the shared calls list, so the order of attempts can be compared. The
 * last test does without parts and switches RedirectPlay on a real device instead.
 */
using System.Collections;
using Halvex;
using Host;
using Qel.Shared;

namespace Client.Tests.Core;

public class RedirectorTests : ClientWorld
{
    private readonly List<string> calls = [];

    private sealed class Part(eRedirect type, List<string> calls, int failures = 0) : IRedirect
    {
        public eRedirect RedirectType => type;
        public bool Redirected { get; private set; }
        public bool RedirectPlay { get; set; }

        public void OnRedirectPlay() { }

        public IEnumerator OnRedirectConnect()
        {
            calls.Add("connect " + type);
            yield return null;
            // Counts down with each attempt: with failures = 1 the first attempt sees 1 and
            // throws, the second sees 0 and connects.
            if (failures-- > 0) throw new IOException("refused");
            Redirected = true;
        }

        public void OnRedirectDisconnect()
        {
            calls.Add("disconnect " + type);
            Redirected = false;
        }
    }

    private void Start(params Part[] parts)
    {
        new SceneObject("runner").AddComponent<Qel.CoroutineSystem>();
        QelRedirector.redirects.AddRange(parts);
        foreach (var part in parts) QelRedirector.Play(part.RedirectType);
        Qel.CoroutineSystem.Play(QelRedirector.CoLoop());
    }

    [Fact]
    public void A_part_that_fails_is_tried_again_and_holds_nobody_up()
    {
        Start(new(eRedirect.sessionClient, calls, failures: 1), new(eRedirect.singleGame, calls), new(eRedirect.multiGame, calls));
        // Stopped before any frame is stepped, so no connect of multiGame may turn up in calls.
        QelRedirector.Stop(eRedirect.multiGame);
        StepUntil(() => QelRedirector.IsRedirected(eRedirect.sessionClient));
        Assert.Equal(["connect sessionClient", "connect singleGame", "connect sessionClient"], calls);
        Assert.False(QelRedirector.IsRedirected(eRedirect.multiGame));
    }

    [Fact]
    public void When_the_network_is_gone_all_wait_for_it_and_come_back()
    {
        Start(new Part(eRedirect.sessionClient, calls));
        StepUntil(() => QelRedirector.IsRedirected(eRedirect.sessionClient));
        calls.Clear();
        Hardware.NetworkReachable = false;
        // Eight seconds without a network bring one disconnect and no attempt to connect.
        Step(80, 0.1f);
        Assert.Equal(["disconnect sessionClient"], calls);
        Hardware.NetworkReachable = true;
        // After 1.5 seconds of regained network there is still no new attempt; after 2.5 the part
        // is connected again.
        Step(15, 0.1f);
        Assert.Single(calls);
        Step(10, 0.1f);
        Assert.True(QelRedirector.IsRedirected(eRedirect.sessionClient));
    }

    [Fact]
    public void Outside_redirect_play_a_request_goes_out_at_once_and_waits_for_all_its_tries()
    {
        var device = new SceneObject("net").AddComponent<NetDevice>();
        int sent = 0;
        new ProbeReq().Bind((ProbeReq _) => sent++);

        Assert.IsType<WaitForResponse>(new Coroutine().QelWaitForResponseTimeoutRetry(new ProbeReq(), new ProbeResp(), 30, 1));
        Step();
        Assert.Equal(1, sent);

        device.SessionClient.RedirectPlay = true;
        // With RedirectPlay set the request is held back, so sent stays at 1.
        Assert.IsType<QelRedirectWaitForResponse>(new Coroutine().QelWaitForResponse(new ProbeReq(), new ProbeResp()));
        Step();
        Assert.Equal(1, sent);
        device.SessionClient.RedirectPlay = false;
        QelRedirectWaitForEvent.ExpireAll();
    }
}
