using System.Net;
using System.Text;

namespace Host;

/// <summary>
/// A file fetched over http or https, or from this machine with "file://". It always ends: a server that
/// can't be reached or falls silent is an error like a refusal. Disposing it breaks it off.
/// </summary>
public sealed class WebRequest : WaitObject, IDisposable
{
    private const string Local = "file://";
    private const int LargestAnswer = 1 << 30, LeastProgress = 16 << 10;

    // A proxy can't reach the servers on this machine.
    private static readonly HttpClient client = Client(true), ownClient = Client(false);

    private readonly CancellationTokenSource stop = new();
    private readonly Task<byte[]> answer;
    private long received, expected;

    private WebRequest(string url)
    {
        Url = url;
        answer = Task.Run(() => url.StartsWith(Local, StringComparison.Ordinal) ? File.ReadAllBytesAsync(url[Local.Length..], stop.Token) : Fetch());
        Background.Follow(() => !answer.IsCompleted);
    }

    /// <summary>For how long a server may take for its answer, and for each 16 KB of it.</summary>
    public static TimeSpan Patience { get; set; } = TimeSpan.FromSeconds(20);

    public string Url { get; }

    /// <summary>From 0 to 1; 0 until the end when the server doesn't say how much there is.</summary>
    public float Progress => answer.IsCompletedSuccessfully ? 1 : expected > 0 ? (float)Interlocked.Read(ref received) / expected : 0;

    /// <summary>Empty when all went well.</summary>
    public string Error { get; private set; } = "";

    /// <summary>Nothing unless the request has ended well.</summary>
    public byte[] Bytes => answer.IsCompletedSuccessfully ? answer.Result : [];

    public string Text => Encoding.UTF8.GetString(Bytes).TrimStart('\uFEFF');

    /// <summary>An address without a scheme is taken for http.</summary>
    public static WebRequest Get(string url) => new(url.Contains("://", StringComparison.Ordinal) ? url : "http://" + url);

    private static HttpClient Client(bool proxy) =>
        new(new SocketsHttpHandler { PooledConnectionLifetime = TimeSpan.FromMinutes(5), UseProxy = proxy }) { Timeout = Timeout.InfiniteTimeSpan };

    protected override bool KeepWaiting()
    {
        if (!answer.IsCompleted) return true;
        if (answer.IsCanceled) Error = $"No answer within {Patience.TotalSeconds} s";
        else if (answer.Exception is { } failure) Error = failure.GetBaseException().Message;
        return false;
    }

    public void Dispose()
    {
        if (!answer.IsCompleted) stop.Cancel();
    }

    private async Task<byte[]> Fetch()
    {
        stop.CancelAfter(Patience);
        using var response = await (new Uri(Url).IsLoopback ? ownClient : client).GetAsync(Url, HttpCompletionOption.ResponseHeadersRead, stop.Token).ConfigureAwait(false);
        if (response.StatusCode != HttpStatusCode.OK) throw new HttpRequestException($"{(int)response.StatusCode} {response.ReasonPhrase}");
        expected = response.Content.Headers.ContentLength ?? 0;
        if (expected > LargestAnswer) throw new HttpRequestException($"The answer of {expected} bytes is too large");

        using var content = new MemoryStream((int)expected);
        using var stream = await response.Content.ReadAsStreamAsync(stop.Token).ConfigureAwait(false);
        byte[] part = new byte[64 * 1024];
        for (long renewedAt = -LeastProgress; ;)
        {
            if (received - renewedAt >= LeastProgress)
            {
                renewedAt = received;
                stop.CancelAfter(Patience);
            }
            int count = await stream.ReadAsync(part, stop.Token).ConfigureAwait(false);
            if (count == 0) break;
            content.Write(part, 0, count);
            if (Interlocked.Add(ref received, count) > LargestAnswer) throw new HttpRequestException("The answer is too large");
        }
        stop.CancelAfter(Timeout.InfiniteTimeSpan);
        return content.Length == content.Capacity ? content.GetBuffer() : content.ToArray();
    }
}
