using System.Net.Sockets;

namespace Halvex;

public class AsyncTcpServer(string name) : AbstractTcpServer(name)
{
    const int numConcurrentAcceptors = 16;
    const int PauseAfterError = 100;

    protected override void AcceptInternal(Socket listener)
    {
        for (int i = 0; i < numConcurrentAcceptors; i++) _ = Task.Run(() => AcceptAsync(listener));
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
                // Such as when the process has no descriptors left, which the next try wouldn't change.
                await Task.Delay(PauseAfterError).ConfigureAwait(false);
            }
        }
        Trace.Debug("{0} listening socket closed", Name);
    }

    async Task OpenAsync(Socket socket)
    {
        try
        {
            LinkSession session = Tls == null
                ? new AsyncTcpSession(this, socket)
                : await SecureTcpSession.AcceptAsync(this, socket, Tls).ConfigureAwait(false);
            if (!OnAcceptInternal(session)) Refuse(session);
        }
        catch (Exception error)
        {
            Trace.Info("{0} accept error : {1}", Name, error.Message);
            socket.Dispose();
        }
    }
}
