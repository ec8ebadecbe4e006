using System.Net;
using System.Net.Sockets;

namespace Halvex;

/// <summary>A session over a connected TCP socket.</summary>
public abstract class AbstractTcpSession(SessionBasedLink link, Socket socket) : LinkSession(link)
{
    static int opened;

    readonly int number = -Interlocked.Increment(ref opened);

    public Socket Socket => socket;

    public IPEndPoint? RemoteEndPoint { get; } = socket.RemoteEndPoint as IPEndPoint;

    public bool SocketConnected => socket.Connected;

    /// <summary>A negative number of its own as long as the session has no handle.</summary>
    public override int InternalHandle => Handle != 0 ? Handle : number;

    protected internal override object? Peer => RemoteEndPoint;

    public override string ToString() => $"{GetType().Name} {InternalHandle} {RemoteEndPoint}";

    protected override void CloseTransport()
    {
        try
        {
            if (socket.Connected) socket.Shutdown(SocketShutdown.Both);
        }
        catch (SocketException error)
        {
            Trace.Info("{0} {1} close : {2}", Link.Name, InternalHandle, error.Message);
        }
        socket.Close();
    }
}
