/*
 * Speaks just enough HTTP over a plain TCP listener to serve a folder, which lets it spoil an
 * answer down to single bytes. The constructor starts listening and leaves Accept running in the
 * background, and each caller gets its own Answer task, so a silent answer does not hold up the
 * others. Those tasks add to Asked while the test reads it, hence the concurrent queue. Dispose
 * ends the accepting, not the answers already under way.
 */
using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Client.Tests.Assets;

/// <summary>Serves the files of a folder on a free port of this machine, with the troubles that a test asks for.</summary>
internal sealed class FileServer : IDisposable
{
    /// <summary>
    /// Port 0 lets the system choose a free port, so Address is of use after Start has bound it.
    /// </summary>
    private readonly TcpListener listener = new(IPAddress.Loopback, 0);

    public FileServer(string folder)
    {
        Folder = folder;
        listener.Start();
        _ = Task.Run(Accept);
    }

    public string Folder { get; }
    public string Address => $"http://{listener.LocalEndpoint}";

    /// <summary>What was asked for, as "packs/g1/x.ab".</summary>
    public ConcurrentQueue<string> Asked { get; } = new();

    /// <summary>What happens to a request instead of a whole answer; nothing for a good one.</summary>
    public Func<string, Trouble> Troubles { get; set; } = static _ => Trouble.None;

    public enum Trouble { None, Refusal, Cut, Silence, Damage, Trickle }

    public void Dispose() => listener.Dispose();

    private async Task Accept()
    {
        // Disposing the listener makes the waiting accept throw, which is the normal end of this
        // loop.
        try
        {
            while (true) _ = Answer(await listener.AcceptTcpClientAsync());
        }
        catch (Exception e) when (e is SocketException or ObjectDisposedException) { }
    }

    private async Task Answer(TcpClient caller)
    {
        using (caller)
        {
            var stream = caller.GetStream();
            using var query = new StreamReader(stream, leaveOpen: true);
            string path = (await query.ReadLineAsync())?.Split(' ')[1].TrimStart('/') ?? "";
            // The request's headers are read up to the blank line and dropped.
            while (await query.ReadLineAsync() is { Length: > 0 }) { }
            Asked.Enqueue(path);
            string file = Path.Combine(Folder, path);
            // A file that does not exist is refused without asking Troubles.
            var trouble = File.Exists(file) ? Troubles(path) : Trouble.Refusal;
            byte[] body = trouble == Trouble.Refusal ? [] : await File.ReadAllBytesAsync(file);
            // One flipped bit leaves the length right, so it takes a checksum to notice.
            if (trouble == Trouble.Damage) body[body.Length / 2] ^= 1;
            if (trouble == Trouble.Silence) await Task.Delay(TimeSpan.FromSeconds(30));
            string head = $"HTTP/1.1 {(trouble == Trouble.Refusal ? "404 Not Found" : "200 OK")}\r\nContent-Length: {body.Length}\r\nConnection: close\r\n\r\n";
            await stream.WriteAsync(Encoding.ASCII.GetBytes(head));
            // Ten bytes a second keep the connection busy, yet 1000 bytes would take 100 seconds,
            // so a limit on silence alone would not end it.
            for (int i = 0; trouble == Trouble.Trickle && i < body.Length; i++, await Task.Delay(100)) await stream.WriteAsync(body.AsMemory(i, 1));
            // Cut sends half the body under a Content-Length that promises all of it.
            await stream.WriteAsync(trouble == Trouble.Cut ? body.AsMemory(0, body.Length / 2) : body);
        }
    }
}
