/*
 * Sets up both ends of a connection for the tests of this folder. The constructor ties each link
 * to its flow and each flow to its hub, starts the hubs and then listens, after which a test calls
 * Connect or lets PeerByHand reach the server. The server's flow has a thread of its own, but the
 * client's has none: its events move only while the test thread is in Connect, Pump or a Wait on
 * ClientFlow. What the links trace is gathered in Log, mostly as the message of a failed
 * assertion.
 */
using Qel.Shared;

namespace Halvex.Tests;

/// <summary>A server that answers probes and a client that sends requests, each on a hub of its own, joined by a real connection.</summary>
sealed class Parties : IDisposable
{
    /// <summary>
    /// Made once for all instances, since PeerByHand loads the same keys to take the client's
    /// place.
    /// </summary>
    public static readonly string ClientKey = KeyFile.Create(), ServerKey = KeyFile.Create();

    readonly TraceLog log = new();

    public Parties(bool enciphered = true, HeartbeatStrategy? keepalive = null)
    {
        Client.HeartbeatStrategy = keepalive;
        ProtocolRegistry.RegisterAll(EventFactory.Global);
        if (enciphered)
        {
            // Each side holds its own pair and only the public part of the other's.
            Server.ChannelStrategy = BufferTransformStrategy.WithKeys(ServerKey, KeyFile.PublicPart(ClientKey));
            Client.ChannelStrategy = BufferTransformStrategy.WithKeys(ClientKey, KeyFile.PublicPart(ServerKey));
        }
        ServerHub.Attach(ServerFlow.Add(Server));
        ClientHub.Attach(ClientFlow.Add(Client));
        ServerHub.Start();
        ClientHub.Start();
        // Port 0 lets the system choose a free one, which is read back from LocalEndPoint.
        Server.Listen("127.0.0.1", 0);
    }

    public Hub ServerHub { get; } = new();
    public Hub ClientHub { get; } = new();
    public SingleThreadFlow ServerFlow { get; } = new("server");
    public ThreadlessFlow ClientFlow { get; } = new("client");
    public ProbeServer Server { get; } = new();
    public RequestClient Client { get; } = new();

    public string Log => log.ToString();

    public void ClearLog() => log.Clear();

    /// <summary>Connects and says whether that worked.</summary>
    public bool Connect()
    {
        Client.Connect("127.0.0.1", Server.LocalEndPoint!.Port);
        return ClientFlow.Wait(new LinkSessionConnected { LinkName = Client.Name }, out var outcome, 30) && outcome.Result;
    }

    /// <summary>
    /// Dispatches the client's events until the condition holds, for up to 30,000 rounds of at
    /// least about a millisecond, then fails with the log. The condition runs many times and once
    /// more at the end, so it must bear repeating.
    /// </summary>
    public void Pump(Func<bool> done)
    {
        for (int i = 0; i < 30_000 && !done(); i++)
        {
            ClientFlow.TryDispatchAll();
            Thread.Sleep(1);
        }
        Assert.True(done(), Log);
    }

    public void Dispose()
    {
        ClientHub.Stop();
        ServerHub.Stop();
        log.Dispose();
    }

    public sealed class ProbeServer() : TcpServer("ProbeServer")
    {
        protected override void Setup()
        {
            Bind(new Response(), Send);
            Bind(new ProbeResp(), Send);
            // The answer is posted rather than sent; the binding of ProbeResp above passes it to
            // Send.
            Bind(new ProbeReq(), e => new ProbeResp { Id = e.Id }.InResponseOf(e).Post());
        }
    }

    public sealed class RequestClient() : TcpClient("RequestClient")
    {
        protected override void Setup()
        {
            Bind(new Request(), Send);
            Bind(new ProbeReq(), Send);
        }
    }
}
