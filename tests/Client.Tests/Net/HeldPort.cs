using System.Net;
using System.Net.Sockets;

namespace Client.Tests.Net;

/// <summary>Keeps a server's port from all other programs until the server comes back. Whoever connects meanwhile is refused.</summary>
internal sealed class HeldPort : IDisposable
{
    private readonly Socket socket = new(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);

    public HeldPort(int port) => socket.Bind(new IPEndPoint(IPAddress.Loopback, port));

    public void Dispose() => socket.Dispose();
}
