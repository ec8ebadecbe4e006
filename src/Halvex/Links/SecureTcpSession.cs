/*
 * Carries a session's bytes over TLS on a connected socket. ConnectAsync and AcceptAsync differ
 * only in the side they authenticate as; both go through OpenAsync, which creates the session only
 * after the TLS handshake has succeeded. From then on the receive and send steps use the stream in
 * place of the socket, and Free disposes of it.
 */
using System.Buffers;
using System.Net.Security;
using System.Net.Sockets;

namespace Halvex;

/// <summary>A session whose bytes travel unchanged within a TLS stream.</summary>
public sealed class SecureTcpSession(SessionBasedLink link, Socket socket, SslStream stream) : AbstractTcpSession(link, socket)
{
    public static Task<SecureTcpSession> ConnectAsync(
        SessionBasedLink link, Socket socket, SslClientAuthenticationOptions options, CancellationToken givenUp) =>
        OpenAsync(link, socket, stream => stream.AuthenticateAsClientAsync(options, givenUp));

    public static Task<SecureTcpSession> AcceptAsync(
        SessionBasedLink link, Socket socket, SslServerAuthenticationOptions options, CancellationToken givenUp) =>
        OpenAsync(link, socket, stream => stream.AuthenticateAsServerAsync(options, givenUp));

    /// <summary>
    /// Only the first piece is offered, since this read takes a single block of memory; it may fill
    /// just part of it.
    /// </summary>
    protected override ValueTask<int> ReceiveInternal() => stream.ReadAsync(RxBufferList[0]);

    protected override async ValueTask<int> SendInternal()
    {
        // The pieces are joined for a single write: pieces of 10 and 20 bytes land at offsets 0
        // and 10, and 30 bytes go out.
        int length = TxBufferList.Sum(piece => piece.Count);
        byte[] bytes = ArrayPool<byte>.Shared.Rent(length);
        try
        {
            int at = 0;
            foreach (var piece in TxBufferList)
            {
                piece.CopyTo(bytes, at);
                at += piece.Count;
            }
            // The rented array may be longer than asked for, so the write is cut to the length.
            await stream.WriteAsync(bytes.AsMemory(0, length)).ConfigureAwait(false);
            return length;
        }
        finally
        {
            ArrayPool<byte>.Shared.Return(bytes);
        }
    }

    protected override void Free()
    {
        base.Free();
        stream.Dispose();
    }

    static async Task<SecureTcpSession> OpenAsync(SessionBasedLink link, Socket socket, Func<SslStream, Task> authenticate)
    {
        // The NetworkStream doesn't own the socket, so after a failed handshake the socket is
        // still the caller's to close.
        var stream = new SslStream(new NetworkStream(socket));
        try
        {
            await authenticate(stream).ConfigureAwait(false);
            return new(link, socket, stream);
        }
        catch
        {
            stream.Dispose();
            throw;
        }
    }
}
