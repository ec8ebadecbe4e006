using System.Diagnostics;
using System.Net;
using System.Net.Security;

namespace Halvex;

/// <summary>
/// A link to one server. Connecting never blocks the caller: the outcome comes as <see cref="LinkSessionConnected"/>.
/// </summary>
public abstract class AbstractTcpClient(string name) : ClientLink(name)
{
    const int LongestBackOff = 3;

    // The attempt in progress, which the next one cancels. Guarded by the lock of the reports.
    CancellationTokenSource? connecting;
    IPEndPoint? remoteEndPoint;

    public string RemoteHost { get; set; } = "";
    public int RemotePort { get; set; }
    public bool NoDelay { get; set; } = true;

    /// <summary>Further attempts after a failed one; negative for no end of them.</summary>
    public int MaxRetryCount { get; set; }

    /// <summary>Milliseconds between the beginnings of two attempts, doubled up to three times.</summary>
    public double RetryInterval { get; set; } = 1000;

    /// <summary>Whether the link connects again by itself when its session has ended.</summary>
    public bool AutoReconnect { get; set; }

    /// <summary>Milliseconds before it does so, on average.</summary>
    public int ReconnectDelay { get; set; } = 1000;

    /// <summary>Wraps the connection in TLS, for servers beyond the own machine.</summary>
    public SslClientAuthenticationOptions? Tls { get; set; }

    public bool Connected => Session is AbstractTcpSession { SocketConnected: true };

    public void Connect() => Connect(RemoteHost, RemotePort);

    public void Connect(string address) => Connect(address, 0);

    /// <summary>Connects to a host name or address, whose own port, if it has one, counts.</summary>
    public virtual void Connect(string address, int port)
    {
        (RemoteHost, RemotePort) = SplitPort(address, port);
        string host = RemoteHost;
        port = RemotePort;
        Begin(givenUp => ResolveAsync(host, port, givenUp));
    }

    public void Connect(IPAddress address, int port) => Begin(_ => Task.FromResult<IPEndPoint[]>([new(address, port)]));

    public virtual void Disconnect() => TakeSession()?.Close();

    public override void Reconnect()
    {
        lock (Reporting)
        {
            if (remoteEndPoint is not { } target) Trace.Error("{0} no reconnect target", Name);
            else if (connecting == null) Begin(_ => Task.FromResult<IPEndPoint[]>([target]));
        }
    }

    /// <summary>Makes one attempt; its failure is thrown.</summary>
    protected abstract Task<AbstractTcpSession> ConnectInternal(IPEndPoint endPoint, CancellationToken givenUp);

    /// <summary>What is posted on the channel of the link's name reaches its flow.</summary>
    protected override void SetupInternal()
    {
        base.SetupInternal();
        if (Flow is { } flow && Hub.IsAttached(flow)) flow.SubscribeTo(Name);
    }

    protected override void TeardownInternal()
    {
        if (Flow is { } flow && Hub.IsAttached(flow)) flow.UnsubscribeFrom(Name);
        base.TeardownInternal();
    }

    protected override void OnConnectInternal(LinkSession session)
    {
        var tcp = (AbstractTcpSession)session;
        tcp.Socket.NoDelay = NoDelay;
        remoteEndPoint = tcp.RemoteEndPoint;
        base.OnConnectInternal(session);
        session.BeginReceive();
        Trace.Info("{0} {1} connected to {2}", Name, session.InternalHandle, remoteEndPoint);
    }

    protected override void OnSessionConnectedInternal(bool result, object? context)
    {
        base.OnSessionConnectedInternal(result, context);
        connecting = null;
    }

    protected override void OnSessionDisconnectedInternal(int handle, object? context)
    {
        base.OnSessionDisconnectedInternal(handle, context);
        if (AutoReconnect && !closing && !Disposed) _ = ReconnectLater();
    }

    protected override void Dispose(bool disposing)
    {
        ReplaceAttempt(null);
        base.Dispose(disposing);
    }

    internal static (string Host, int Port) SplitPort(string address, int port)
    {
        int colon = address.LastIndexOf(':');
        bool bareIPv6 = address.Length >= 16 && address.Count(c => c == ':') >= 6 && !address.Contains("]:");
        return colon >= 1 && !bareIPv6 && int.TryParse(address.AsSpan(colon + 1), out int own)
            ? (address[..colon].Trim(), own)
            : (address, port);
    }

    static async Task<IPEndPoint[]> ResolveAsync(string host, int port, CancellationToken givenUp)
    {
        var addresses = await Dns.GetHostAddressesAsync(host, givenUp).ConfigureAwait(false);
        return [.. addresses.Select(address => new IPEndPoint(address, port))];
    }

    void Begin(Func<CancellationToken, Task<IPEndPoint[]>> resolve)
    {
        EnsureNotDisposed();
        var attempt = new CancellationTokenSource();
        ReplaceAttempt(attempt);
        if (Connected)
        {
            Disconnect();
            Trace.Info("{0} disconnected to initiate a new connection", Name);
        }
        _ = Task.Run(() => ConnectAsync(resolve, attempt.Token));
    }

    /// <summary>Closes what the attempt in progress has opened. Nothing more is reported of it.</summary>
    void ReplaceAttempt(CancellationTokenSource? next)
    {
        lock (Reporting)
        {
            _ = connecting?.CancelAsync();
            connecting = next;
            Abandon();
        }
    }

    async Task ConnectAsync(Func<CancellationToken, Task<IPEndPoint[]>> resolve, CancellationToken givenUp)
    {
        IPEndPoint[] targets;
        try
        {
            targets = await resolve(givenUp).ConfigureAwait(false);
        }
        catch (Exception error)
        {
            if (!givenUp.IsCancellationRequested) Trace.Error("{0} error resolving target host {1} : {2}", Name, RemoteHost, error.Message);
            OnConnectError(null, givenUp);
            return;
        }
        for (int failed = 0; !givenUp.IsCancellationRequested && !Disposed; failed++)
        {
            long start = Stopwatch.GetTimestamp();
            foreach (var target in targets)
                if (await TryConnectAsync(target, givenUp).ConfigureAwait(false))
                    return;
            if (MaxRetryCount >= 0 && failed >= MaxRetryCount)
            {
                OnConnectError(targets.FirstOrDefault(), givenUp);
                return;
            }
            var wait = TimeSpan.FromMilliseconds(RetryInterval * (1 << Math.Min(failed, LongestBackOff))) - Stopwatch.GetElapsedTime(start);
            if (wait > TimeSpan.Zero) await Task.Delay(wait, givenUp).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
        }
    }

    /// <summary>True when the attempt needs no other: it has a session or has been given up.</summary>
    async Task<bool> TryConnectAsync(IPEndPoint target, CancellationToken givenUp)
    {
        Trace.Info("{0} connecting to {1}", Name, target);
        AbstractTcpSession? session = null;
        try
        {
            session = await ConnectInternal(target, givenUp).ConfigureAwait(false);
            lock (Reporting)
            {
                givenUp.ThrowIfCancellationRequested();
                OnConnectInternal(session);
            }
            return true;
        }
        catch (Exception error)
        {
            if (session != null) Discard(session);
            if (givenUp.IsCancellationRequested) return true;
            Trace.Info("{0} error connecting to {1} : {2}", Name, target, error.Message);
            return false;
        }
    }

    void OnConnectError(IPEndPoint? target, CancellationToken givenUp)
    {
        lock (Reporting)
        {
            if (!givenUp.IsCancellationRequested) OnLinkSessionConnectedInternal(false, target);
        }
    }

    /// <summary>Waits for a random time, so that the clients of a restarted server don't all come at once.</summary>
    async Task ReconnectLater()
    {
        if (ReconnectDelay > 0) await Task.Delay(Random.Shared.Next(2 * ReconnectDelay + 1)).ConfigureAwait(false);
        if (!closing && !Disposed && !Connected) Reconnect();
    }
}
