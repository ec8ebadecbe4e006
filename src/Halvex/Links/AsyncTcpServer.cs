/*
 * Accepts connections with several loops that share one listening socket and run until the server
 * is disposed. Each accepted socket goes to OpenAsync, which isn't awaited, so a slow TLS
 * handshake holds up no acceptor. OpenAsync makes the plain or TLS session and passes it to
 * OnAcceptInternal; a refused session is discarded and reported as a failed connection.
 */
using System.Net.Sockets;

namespace Halvex;

public class AsyncTcpServer(string name) : AbstractTcpServer(name)
{
    const int numConcurrentAcceptors = 16;
    const int PauseAfterError = 100;

    // Ends the TLS handshakes that are still going on, whose sockets no session owns yet.
    readonly CancellationTokenSource closed = new();

    protected override void AcceptInternal(Socket listener) => _ = AcceptAllAsync(listener);

    protected virtual AsyncTcpSession NewSession(Socket socket) => new(this, socket);

    protected override void Dispose(bool disposing)
    {
        base.Dispose(disposing);
        // Cancelled after base.Dispose, so that OpenAsync sees Disposed and doesn't log the
        // handshakes broken off here.
        _ = closed.CancelAsync();
    }

    async Task AcceptAllAsync(Socket listener)
    {
        await Task.WhenAll(Enumerable.Range(0, numConcurrentAcceptors).Select(_ => Task.Run(() => AcceptAsync(listener)))).ConfigureAwait(false);
        Trace.Info("{0} listening socket closed", Name);
    }

    async Task AcceptAsync(Socket listener)
    {
        while (!Disposed)
        {
            try
            {
                _ = OpenAsync(await listener.AcceptAsync().ConfigureAwait(false));
            }
            catch (Exception) when (Disposed)
            {
                break;
            }
            catch (Exception error)
            {
                Trace.Info("{0} accept error : {1}", Name, error.Message);
                // With no descriptors left, for example, the next try would fail as well.
                await Task.Delay(PauseAfterError).ConfigureAwait(false);
            }
        }
    }

    async Task OpenAsync(Socket socket)
    {
        try
        {
            using var patience = CancellationTokenSource.CreateLinkedTokenSource(closed.Token);
            // The limit bears on the TLS handshake alone, since the plain path waits for nothing.
            // Without Limits, a handshake may last until the server is disposed.
            if (Limits is { } limits) patience.CancelAfter(limits.OpeningTime);
            LinkSession session = Tls == null
                ? NewSession(socket)
                : await SecureTcpSession.AcceptAsync(this, socket, Tls, patience.Token).ConfigureAwait(false);
            if (OnAcceptInternal(session)) return;
            Discard(session);
            OnLinkSessionConnectedInternal(false, session.Peer);
        }
        catch (Exception error)
        {
            if (!Disposed) Trace.Info("{0} accept error : {1}", Name, error.Message);
            // Closes the socket whichever step failed; disposing it a second time does no harm.
            socket.Dispose();
        }
    }
}
