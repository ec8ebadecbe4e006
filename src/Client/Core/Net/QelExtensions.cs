using Halvex;
using Host;
using Qel.Shared;

/// <summary>
/// The wait for an answer that every request uses. While the session link comes back by itself, so does the
/// request; otherwise it is sent at once, and only once.
/// </summary>
public static class QelExtensions
{
    static QelExtensions()
    {
        QelRedirectWaitForEvent.RealTime = static () => Clock.RealTime;
        QelRedirectWaitForEvent.InRedirectPlay = static () => InRedirectPlay;
        QelRedirectWaitForEvent.IsRoomRequest = static request => request is MultiplayRequest;
    }

    private static bool InRedirectPlay
    {
        get
        {
            var device = NetDevice.instance;
            return device != null && device.SessionClient.RedirectPlay;
        }
    }

    public static Yield QelWaitForResponse(this Coroutine self, Event request, Event response) =>
        self.QelWaitForResponse(request, response, Config.Coroutine.DefaultTimeout);

    public static Yield QelWaitForResponse(this Coroutine self, Event request, Event response, double seconds) =>
        self.QelWaitForResponseTimeoutRetry(request, response, seconds, 0);

    public static Yield QelWaitForResponseTimeoutRetry(
        this Coroutine self,
        Event request,
        Event response,
        double seconds,
        int retryCount
    ) =>
        InRedirectPlay
            ? new QelRedirectWaitForResponse(self, request, response, seconds, retryCount)
            : new WaitForResponse(self, request, response, seconds * (retryCount + 1));
}
