/*
 * Stands in for the online side of the game within the test process: a small HTTP gateway, a file
 * server for patches and a lobby. The gateway's answer names the lobby's port and the patch
 * address, which leads the client to the other two. The lobby records what it receives in Asked
 * and replies with whatever Answer returns. Close and Open replace the lobby and its flow while
 * the hub, the gateway and the port number stay.
 */
using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text;
using Halvex;
using Qel.Shared;

namespace Client.Tests.Net;

/// <summary>
/// A gateway and a lobby server of its own hub on free ports of this machine. They let everybody in and refuse every
/// other request, unless a test says otherwise.
/// </summary>
sealed class TestServers : IDisposable
{
    /// <summary>
    /// Static, so that two instances alive at once share the keys and a client can move from one
    /// lobby to the other.
    /// </summary>
    static readonly string clientKey = KeyFile.Create(), serverKey = KeyFile.Create();

    readonly Hub hub = new();
    readonly TcpListener gateway = new(IPAddress.Loopback, 0);
    readonly Assets.FileServer patches = new(Journeys.SharedFiles.Patches);
    Lobby? lobby;
    SingleThreadFlow? flow;
    HeldPort? held;

    /// <summary>Comes before the game starts.</summary>
    public TestServers()
    {
        ClientLinkStrategy.UseKeys(clientKey, KeyFile.PublicPart(serverKey));
        ProtocolRegistry.RegisterAll(EventFactory.Global);
        hub.Start();
        // Open fills in Port, which the gateway's answer needs, so it precedes the gateway. The
        // gateway's own port is known after its Start. A later instance overwrites the address and
        // so takes over the game's queries.
        Open();
        gateway.Start();
        ServerHosts.DevelopmentGateway = gateway.LocalEndpoint.ToString()!;
        _ = Task.Run(AnswerQueries);
    }

    public int Port { get; private set; }

    /// <summary>What the gateway says; null for the usual answer.</summary>
    public string? GatewayAnswer { get; set; }

    /// <summary>The answer to a request: null for silence. Runs on the server's thread.</summary>
    public Func<Event, Event?> Answer { get; set; } = Usual;

    public ConcurrentQueue<Event> Asked { get; } = new();

    /// <summary>
    /// Refusals rest on the numbering of event types: a response has the id of its request plus 1.
    /// If the type at that id is no Response, the request meets silence.
    /// </summary>
    public static Event? Usual(Event request) => request switch
    {
        AuthReq => new AuthResp { Result = true, UserId = 7, AuthToken = "token-of-7", ServerTime = DateTime.UtcNow },
        AuthCheckReq { AuthToken: "token-of-7" } => new AuthCheckResp { Result = true, UserId = 7, ServerTime = DateTime.UtcNow },
        ProbeReq probe => new ProbeResp { Id = probe.Id },
        Request => EventFactory.Global.Create(request.GetTypeId() + 1) is Response refusal ? Refuse(refusal) : null,
        _ => null,
    };

    /// <summary>To everybody who is connected.</summary>
    public void Push(Event push) => lobby!.Broadcast(push);

    /// <summary>Drops all connections and, until it is opened again, takes no new ones.</summary>
    public void Close()
    {
        // Stops and detaches the lobby's flow alone. The hub keeps running, ready for the flow of
        // the next Open.
        flow!.Stop();
        hub.Detach(flow);
        held = new(Port);
    }

    public void Open()
    {
        lobby = new Lobby(this);
        flow = new SingleThreadFlow("lobby");
        hub.Attach(flow.Add(lobby));
        flow.Start();
        // Port is 0 the first time, which lets the system choose. The number is then kept, so a
        // reopened lobby is found at the old address.
        lobby.Listen("127.0.0.1", Port);
        Port = lobby.LocalEndPoint!.Port;
        // Released after the lobby listens, so that the port is not free for anyone else in
        // between.
        held?.Dispose();
    }

    public void Dispose()
    {
        held?.Dispose();
        gateway.Dispose();
        patches.Dispose();
        hub.Stop();
    }

    static Response Refuse(Response answer)
    {
        answer.ResultCode = ResultCode.NotReady;
        return answer;
    }

    /// <summary>
    /// Serves one caller after another and gives the same answer whatever the path, after reading
    /// the headers up to the blank line. The text is built per query and so follows changes to
    /// GatewayAnswer. Disposing the listener breaks the pending accept, and the filters let the
    /// loop end quietly.
    /// </summary>
    async Task AnswerQueries()
    {
        try
        {
            while (true)
            {
                using var caller = await gateway.AcceptTcpClientAsync();
                using var query = new StreamReader(caller.GetStream());
                while (await query.ReadLineAsync() is { Length: > 0 }) { }
                string text = GatewayAnswer ?? $$"""{"status":"OK","server":"127.0.0.1:{{Port}}","mod_ver":"0.8.5.1","patch":"{{patches.Address}}"}""";
                await caller.GetStream().WriteAsync(Encoding.UTF8.GetBytes(
                    $"HTTP/1.1 200 OK\r\nContent-Length: {Encoding.UTF8.GetByteCount(text)}\r\nConnection: close\r\n\r\n{text}"));
            }
        }
        catch (Exception) when (gateway.Server is null or { IsBound: false }) { }
        catch (Exception e) when (e is ObjectDisposedException or SocketException) { }
    }

    sealed class Lobby : TcpServer
    {
        readonly TestServers owner;

        public Lobby(TestServers owner) : base("TestLobby")
        {
            this.owner = owner;
            ChannelStrategy = BufferTransformStrategy.WithKeys(serverKey, KeyFile.PublicPart(clientKey));
            Accepts = PeerRules.IsFromClient;
        }

        /// <summary>
        /// Answers are posted as events and leave through Send, while whatever a client asks goes
        /// to OnAsked.
        /// </summary>
        protected override void Setup()
        {
            Bind(new Response(), Send);
            Bind(new AuthResponse(), Send);
            Bind(new ProbeResp(), Send);
            Bind(new Request(), OnAsked);
            Bind(new AuthRequest(), OnAsked);
            Bind(new ProbeReq(), OnAsked);
            Bind(new LogOut(), OnAsked);
        }

        void OnAsked(Event request)
        {
            // Recorded before it is answered, so a test that has seen the effect of an answer will
            // find the request in Asked.
            owner.Asked.Enqueue(request);
            owner.Answer(request)?.InResponseOf(request).Post();
        }
    }
}
