/*
 * Accepts TCP connections, with TLS when options are given, and sends each one a single reply
 * before closing it. Start launches the accept loop, which hands every connection to a Talk of its
 * own; that reads the request head, takes the target from its first line and replies. A registered
 * answer for the exact path comes first, then a file below a served folder, then a 404. Register
 * answers and folders before Start, as connections read these unlocked collections concurrently.
 * Dispose cancels the token that the loop and all connections share.
 */
using System.Net;
using System.Net.Security;
using System.Net.Sockets;
using System.Security.Authentication;
using System.Text;

namespace Server.Http;

/// <summary>Answers GET for a few fixed addresses and for the files of folders. One request for each connection.</summary>
internal sealed class SmallHttpServer(IPAddress address, int port, SslServerAuthenticationOptions? tls, Action<string> log) : IDisposable
{
    private const int LongestHead = 8192;
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(10);

    private readonly TcpListener listener = new(address, port);
    private readonly Dictionary<string, Func<string, byte[]>> answers = [];
    private readonly List<(string Prefix, string Folder)> folders = [];
    private readonly CancellationTokenSource ending = new();

    /// <summary>
    /// Given port 0, the system picks one, and this tells it only after Start.
    /// </summary>
    public int Port => ((IPEndPoint)listener.LocalEndpoint).Port;

    public string Scheme => tls is null ? Uri.UriSchemeHttp : Uri.UriSchemeHttps;

    public void Answer(string path, Func<string, byte[]> answer) => answers[path] = answer;

    public void Serve(string prefix, string folder) => folders.Add((prefix, Path.GetFullPath(folder)));

    public void Start()
    {
        listener.Start();
        _ = Accept();
    }

    public void Dispose()
    {
        ending.Cancel();
        listener.Dispose();
    }

    private async Task Accept()
    {
        while (!ending.IsCancellationRequested)
        {
            // Talk isn't awaited, so a slow caller doesn't hold up the next. A socket error costs
            // one connection, not the loop.
            try { _ = Talk(await listener.AcceptTcpClientAsync(ending.Token)); }
            catch (Exception e) when (e is OperationCanceledException or ObjectDisposedException) { return; }
            catch (SocketException e) { log($"A web request was lost: {e.Message}"); }
        }
    }

    private async Task Talk(TcpClient client)
    {
        using (client)
        {
            try
            {
                await using Stream stream = tls is null ? client.GetStream() : new SslStream(client.GetStream());
                // The ten seconds cover the handshake and the request head together. The reply
                // runs on the ending token instead, so a long download isn't cut off by them.
                using var patience = CancellationTokenSource.CreateLinkedTokenSource(ending.Token);
                patience.CancelAfter(Patience);
                if (stream is SslStream secured) await secured.AuthenticateAsServerAsync(tls!, patience.Token);
                string? target = await ReadTarget(stream, patience.Token);
                await Reply(stream, target, ending.Token);
            }
            catch (Exception e) when (e is IOException or SocketException or AuthenticationException or OperationCanceledException or ObjectDisposedException)
            {
                // The caller went away.
            }
        }
    }

    /// <summary>The path of a GET, nothing for any other request.</summary>
    private static async Task<string?> ReadTarget(Stream stream, CancellationToken stop)
    {
        var head = new byte[LongestHead];
        int filled = 0;
        // Searches from the start each time, as the blank line may be split between two reads. A
        // full buffer also ends the loop.
        while (filled < head.Length && head.AsSpan(0, filled).IndexOf("\r\n\r\n"u8) < 0)
        {
            int read = await stream.ReadAsync(head.AsMemory(filled), stop);
            if (read == 0) return null;
            filled += read;
        }
        string line = Encoding.ASCII.GetString(head, 0, Math.Max(0, head.AsSpan(0, filled).IndexOf("\r\n"u8)));
        return line.Split(' ') is ["GET", var target, _] ? target : null;
    }

    private async Task Reply(Stream stream, string? target, CancellationToken stop)
    {
        // The query is cut off before unescaping, so an escaped question mark stays in the path:
        // "/a%3Fb?c=1" gives "/a?b".
        string path = Uri.UnescapeDataString((target ?? "").Split('?')[0]);
        if (answers.TryGetValue(path, out var answer))
        {
            // Gets the raw target, still escaped and with its query.
            byte[] body = answer(target!);
            await WriteHead(stream, "200 OK", body.Length, stop);
            await stream.WriteAsync(body, stop);
        }
        else if (FileFor(path) is { } file)
        {
            await using var content = File.OpenRead(file);
            await WriteHead(stream, "200 OK", content.Length, stop);
            await content.CopyToAsync(stream, stop);
        }
        else
        {
            await WriteHead(stream, "404 Not Found", 0, stop);
        }
    }

    /// <summary>Only files below the served folder, whatever the path says.</summary>
    private string? FileFor(string path)
    {
        foreach (var (prefix, folder) in folders)
        {
            if (!path.StartsWith(prefix, StringComparison.Ordinal)) continue;
            // Without the trim, a leading slash would make Combine drop the folder. GetFullPath
            // resolves any ".." before the check below.
            string file = Path.GetFullPath(Path.Combine(folder, path[prefix.Length..].TrimStart('/')));
            // The added separator keeps out neighbours: "/srv/patch-old/x" doesn't pass for
            // "/srv/patch". If there is no such file, later prefixes still get their turn.
            if (file.StartsWith(folder + Path.DirectorySeparatorChar, StringComparison.Ordinal) && File.Exists(file)) return file;
        }
        return null;
    }

    private static ValueTask WriteHead(Stream stream, string status, long length, CancellationToken stop) =>
        stream.WriteAsync(Encoding.ASCII.GetBytes($"HTTP/1.1 {status}\r\nContent-Length: {length}\r\nConnection: close\r\n\r\n"), stop);
}
