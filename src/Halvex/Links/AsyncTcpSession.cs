/*
 * Moves a session's frames with one SocketOperation for each direction, so that a receive and a
 * send don't share an operation. Both work on the session's own buffer lists and are kept for
 * reuse until Free disposes them.
 */
using System.Net.Sockets;

namespace Halvex;

/// <summary>A session whose frames go straight between the socket and the buffers.</summary>
public class AsyncTcpSession(SessionBasedLink link, Socket socket) : AbstractTcpSession(link, socket)
{
    readonly SocketOperation receiving = new();
    readonly SocketOperation sending = new();

    protected override ValueTask<int> ReceiveInternal() => receiving.Receive(Socket, RxBufferList);

    protected override ValueTask<int> SendInternal() => sending.Send(Socket, TxBufferList);

    protected override void Free()
    {
        base.Free();
        receiving.Dispose();
        Trace.Log("{0} {1} freed recvEventArgs", Link.Name, InternalHandle);
        sending.Dispose();
        Trace.Log("{0} {1} freed sendEventArgs", Link.Name, InternalHandle);
    }
}
