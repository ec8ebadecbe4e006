/*
 * Connects a TCP socket asynchronously and returns it as a plain session or, when Tls is set, as
 * one secured through SecureTcpSession.
 */
using System.Net;
using System.Net.Sockets;

namespace Halvex;

public class AsyncTcpClient(string name) : AbstractTcpClient(name)
{
    protected override async Task<AbstractTcpSession> ConnectInternal(IPEndPoint endPoint, CancellationToken givenUp)
    {
        var socket = new Socket(endPoint.AddressFamily, SocketType.Stream, ProtocolType.Tcp);
        try
        {
            await socket.ConnectAsync(endPoint, givenUp).ConfigureAwait(false);
            return Tls == null
                ? NewSession(socket)
                : await SecureTcpSession.ConnectAsync(this, socket, Tls, givenUp).ConfigureAwait(false);
        }
        catch
        {
            // No session has been handed to the caller yet, so a failed or cancelled attempt has
            // to close the socket here.
            socket.Dispose();
            throw;
        }
    }

    protected virtual AsyncTcpSession NewSession(Socket socket) => new(this, socket);
}
