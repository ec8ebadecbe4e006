/*
 * A connection to the lobby or to a room, driven by the test itself: the hub carries events, and
 * the flow handles them while a test waits or sends. Ask pairs a request with its answer by
 * number, Tell only queues, and Next takes a push. LogIn sets the Id that later requests carry.
 */
using System.Net.Security;
using Halvex;

namespace Server.Tests;

/// <summary>A client without a game: connects, logs in and asks.</summary>
internal sealed class Visitor : IDisposable
{
    private readonly Hub hub = new();
    private readonly ThreadlessFlow flow = new("visitor");
    /// <summary>
    /// Gives each link its own name, by which the constructor recognises its connection.
    /// </summary>
    private static int visitors;
    private int asked;

    /// <summary>
    /// Uses the keys of the server as it runs now.
    /// </summary>
    public Visitor(StandIn server, string lobby, SslClientAuthenticationOptions? tls = null)
        : this(lobby, BufferTransformStrategy.WithKeys(server.ClientKey, server.ServerKey), tls) { }

    /// <summary>The link to a room has no cipher.</summary>
    public Visitor(string address, ChannelStrategy? cipher = null, SslClientAuthenticationOptions? tls = null)
    {
        var link = new Line { ChannelStrategy = cipher, Tls = tls };
        // Attached before connecting, so that the event awaited below reaches the flow.
        hub.Attach(flow.Add(link));
        hub.Start();
        link.Connect(address);
        Assert.True(flow.Wait(new LinkSessionConnected { LinkName = link.Name }, out var outcome, 30) && outcome.Result);
    }

    /// <summary>
    /// Freely settable, so that a test can claim to be someone else.
    /// </summary>
    public long Id { get; set; }

    /// <summary>
    /// The third call sends 3 and takes only an answer bearing 3. T may be a base such as Response
    /// when the exact type doesn't matter. Only a Request gets the user filled in.
    /// </summary>
    public T Ask<T>(Event request) where T : Event, new()
    {
        request._WaitHandle = ++asked;
        if (request is Request r) r.UserId = Id;
        hub.Feed(request);
        Assert.True(flow.Wait(new T { _WaitHandle = asked }, out var answer, 30), $"no answer to {request.GetType().Name}");
        return answer;
    }

    /// <summary>It leaves with the next wait for an answer, or with <see cref="Send"/>.</summary>
    public void Tell(Event message) => hub.Feed(message);

    public void Send() => flow.TryDispatchAll();

    public T Next<T>() where T : Event, new()
    {
        Assert.True(flow.Wait(new T(), out var push, 30));
        return push;
    }

    public AuthResp LogIn(string secret)
    {
        var answer = Ask<AuthResp>(new AuthReq { Type = AuthType.VrekmoorPlatform, Secret = secret });
        Id = answer.UserId;
        return answer;
    }

    public void Dispose() => hub.Stop();

    private sealed class Line() : TcpClient($"Visitor {++visitors}")
    {
        protected override void Setup()
        {
            // Binding the base type covers the requests derived from it; a message of another kind
            // needs its own line to go out.
            Bind(new Request(), Send);
            Bind(new AuthRequest(), Send);
            Bind(new LogOut(), Send);
            Bind(new MultiplayGameSync(), Send);
        }
    }
}
