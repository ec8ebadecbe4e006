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

    // The attempt in progress; one that finds another here has been given up.
    volatile object? connecting;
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
        Begin(() => ResolveAsync(host, port));
    }

    public void Connect(IPAddress address, int port) => Begin(() => Task.FromResult<IPEndPoint[]>([new(address, port)]));

    public virtual void Disconnect() => TakeSession()?.Close();

    public override void Reconnect()
    {
        if (remoteEndPoint is not { } target) Trace.Error("{0} no reconnect target", Name);
        else if (connecting == null) Begin(() => Task.FromResult<IPEndPoint[]>([target]));
    }

    /// <summary>Makes one attempt; its failure is thrown.</summary>
    protected abstract Task<AbstractTcpSession> ConnectInternal(IPEndPoint endPoint);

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
        connecting = null;
        base.Dispose(disposing);
    }

    static (string Host, int Port) SplitPort(string address, int port)
    {
        int colon = address.LastIndexOf(':');
        bool bareIPv6 = address.Length >= 16 && address.Count(c => c == ':') >= 6 && !address.Contains("]:");
        return colon >= 1 && !bareIPv6 && int.TryParse(address.AsSpan(colon + 1), out int own)
            ? (address[..colon].Trim(), own)
            : (address, port);
    }

    async Task<IPEndPoint[]> ResolveAsync(string host, int port)
    {
        var addresses = await Dns.GetHostAddressesAsync(host).ConfigureAwait(false);
        return [.. addresses.Select(address => new IPEndPoint(address, port))];
    }

    void Begin(Func<Task<IPEndPoint[]>> resolve)
    {
        EnsureNotDisposed();
        object attempt = new();
        connecting = attempt;
        Abandon();
        if (Connected)
        {
            Disconnect();
            Trace.Info("{0} disconnected to initiate a new connection", Name);
        }
        _ = Task.Run(() => ConnectAsync(attempt, resolve));
    }

    async Task ConnectAsync(object attempt, Func<Task<IPEndPoint[]>> resolve)
    {
        IPEndPoint[] targets;
        try
        {
            targets = await resolve().ConfigureAwait(false);
        }
        catch (Exception error)
        {
            Trace.Error("{0} error resolving target host {1} : {2}", Name, RemoteHost, error.Message);
            OnConnectError(attempt, null);
            return;
        }
        for (int failed = 0; connecting == attempt; failed++)
        {
            long start = Stopwatch.GetTimestamp();
            foreach (var target in targets)
                if (await TryConnectAsync(attempt, target).ConfigureAwait(false))
                    return;
            if (MaxRetryCount >= 0 && failed >= MaxRetryCount)
            {
                OnConnectError(attempt, targets.FirstOrDefault());
                return;
            }
            var wait = TimeSpan.FromMilliseconds(RetryInterval * (1 << Math.Min(failed, LongestBackOff))) - Stopwatch.GetElapsedTime(start);
            if (wait > TimeSpan.Zero) await Task.Delay(wait).ConfigureAwait(false);
        }
    }

    /// <summary>True when the attempt needs no other: it has a session or has been given up.</summary>
    async Task<bool> TryConnectAsync(object attempt, IPEndPoint target)
    {
        Trace.Info("{0} connecting to {1}", Name, target);
        try
        {
            var session = await ConnectInternal(target).ConfigureAwait(false);
            if (connecting == attempt) OnConnectInternal(session);
            else session.CloseInternal();
            return true;
        }
        catch (Exception error)
        {
            if (connecting != attempt) return true;
            Abandon();
            Trace.Info("{0} error connecting to {1} : {2}", Name, target, error.Message);
            return false;
        }
    }

    void OnConnectError(object attempt, IPEndPoint? target)
    {
        if (connecting == attempt) OnLinkSessionConnectedInternal(false, target);
    }

    /// <summary>Waits for a random time, so that the clients of a restarted server don't all come at once.</summary>
    async Task ReconnectLater()
    {
        if (ReconnectDelay > 0) await Task.Delay(Random.Shared.Next(2 * ReconnectDelay + 1)).ConfigureAwait(false);
        if (!closing && !Disposed && !Connected) Reconnect();
    }
}
