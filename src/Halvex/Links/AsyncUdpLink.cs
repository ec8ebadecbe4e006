/*
 * Implements the datagram link's two socket calls with the asynchronous methods of Socket.
 */
using System.Net;
using System.Net.Sockets;

namespace Halvex;

public class AsyncUdpLink(string name) : AbstractUdpLink(name)
{
    /// <summary>
    /// The receive call wants an end point of the socket's address family. The true sender comes
    /// back in the result, so one instance can be shared.
    /// </summary>
    static readonly IPEndPoint anybody = new(IPAddress.Any, 0);

    protected override async ValueTask<(int Count, IPEndPoint Sender)> ReceiveFromInternal(ArraySegment<byte> room)
    {
        var received = await Socket.ReceiveFromAsync(room, anybody).ConfigureAwait(false);
        return (received.ReceivedBytes, (IPEndPoint)received.RemoteEndPoint);
    }

    protected override ValueTask<int> SendToInternal(ArraySegment<byte> datagram, IPEndPoint peer) =>
        Socket.SendToAsync(datagram.AsMemory(), SocketFlags.None, peer);
}
