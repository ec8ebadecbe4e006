using System.Net;
using System.Net.Sockets;

namespace Halvex;

public class AsyncTcpClient(string name) : AbstractTcpClient(name)
{
    protected override async Task<AbstractTcpSession> ConnectInternal(IPEndPoint endPoint)
    {
        var socket = new Socket(endPoint.AddressFamily, SocketType.Stream, ProtocolType.Tcp);
        try
        {
            await socket.ConnectAsync(endPoint).ConfigureAwait(false);
            return Tls == null
                ? new AsyncTcpSession(this, socket)
                : await SecureTcpSession.ConnectAsync(this, socket, Tls).ConfigureAwait(false);
        }
        catch
        {
            socket.Dispose();
            throw;
        }
    }
}
