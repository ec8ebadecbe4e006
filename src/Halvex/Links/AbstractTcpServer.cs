using System.Net;
using System.Net.Security;
using System.Net.Sockets;

namespace Halvex;

/// <summary>A link that listens and keeps a session for each client.</summary>
public abstract class AbstractTcpServer(string name) : ServerLink(name)
{
    Socket? socket;

    public bool NoDelay { get; set; } = true;

    /// <summary>Wraps the connections in TLS, for clients beyond the own machine.</summary>
    public SslServerAuthenticationOptions? Tls { get; set; }

    public bool Listening => socket is { IsBound: true };

    /// <summary>Tells the port when the system has chosen it.</summary>
    public IPEndPoint? LocalEndPoint => socket?.LocalEndPoint as IPEndPoint;

    public void Listen(int port) => Listen(IPAddress.Any, port);

    public void Listen(string address, int port) => Listen(IPAddress.Parse(address), port);

    public void Listen(IPAddress address, int port)
    {
        EnsureNotDisposed();
        if (socket != null) throw new InvalidOperationException($"{Name} already listens");
        var endPoint = new IPEndPoint(address, port);
        var listener = new Socket(address.AddressFamily, SocketType.Stream, ProtocolType.Tcp);
        try
        {
            listener.Bind(endPoint);
            listener.Listen(int.MaxValue);
        }
        catch (Exception error)
        {
            listener.Dispose();
            Trace.Error("{0} error listening on {1} : {2}", Name, endPoint, error.Message);
            throw;
        }
        socket = listener;
        AcceptInternal(listener);
        Trace.Info("{0} listening on {1}", Name, listener.LocalEndPoint);
    }

    /// <summary>Starts to accept until the socket is closed.</summary>
    protected abstract void AcceptInternal(Socket listener);

    protected override bool OnAcceptInternal(LinkSession session)
    {
        try
        {
            ((AbstractTcpSession)session).Socket.NoDelay = NoDelay;
            if (!base.OnAcceptInternal(session)) return false;
            session.BeginReceive();
            Trace.Info("{0} {1} accepted from {2}", Name, session.InternalHandle, ((AbstractTcpSession)session).RemoteEndPoint);
            return true;
        }
        catch (ObjectDisposedException)
        {
            Trace.Log("{0} {1} accept error: closed immediately", Name, session.InternalHandle);
        }
        catch (Exception error)
        {
            Trace.Info("{0} {1} accept error: {2}", Name, session.InternalHandle, error.Message);
        }
        return false;
    }

    protected override void Dispose(bool disposing)
    {
        // In this order, so that the acceptors don't take the closed socket for a failure.
        base.Dispose(disposing);
        socket?.Dispose();
    }
}
