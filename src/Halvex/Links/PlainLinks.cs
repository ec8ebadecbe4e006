/*
 * Gives the TCP client and server their concrete sessions: NewSession ties each socket to the link
 * that asks for one, while the UDP link has no such step to fill in.
 */
using System.Net.Sockets;

namespace Halvex;

// The plain names, which applications derive their links from.

public class TcpClient(string name) : AsyncTcpClient(name)
{
    protected override AsyncTcpSession NewSession(Socket socket) => new TcpSession(this, socket);
}

public class TcpServer(string name) : AsyncTcpServer(name)
{
    protected override AsyncTcpSession NewSession(Socket socket) => new TcpSession(this, socket);
}

public class TcpSession(SessionBasedLink link, Socket socket) : AsyncTcpSession(link, socket);

public class UdpLink(string name) : AsyncUdpLink(name);
