using System.Collections.Concurrent;
using System.Net;
using Halvex;

namespace Server.Lobby;

/// <summary>A way from the network into the realm. It serves one message at a time, and cuts off whoever floods it.</summary>
internal abstract class Door : TcpServer
{
    /// <summary>Messages of one connection that haven't had their turn. A game comes nowhere near it.</summary>
    private const int MostWaiting = 1000;

    private readonly ConcurrentDictionary<int, int> waiting = [];
    private readonly List<Type> served = [];

    protected Door(string name, Realm realm) : base(name)
    {
        Realm = realm;
        Accepts = PeerRules.IsFromClient;
        Limits = new(OpeningTime: TimeSpan.FromSeconds(30), OpeningFrame: 4 << 10, Frame: 512 << 10, Unsent: 4 << 20);
        Preprocess += CountIn;
    }

    protected Realm Realm { get; }

    protected IPAddress? AddressOf(int handle) => (GetSession(handle) as AbstractTcpSession)?.RemoteEndPoint?.Address;

    /// <summary>Both doors hear all that the hub carries, and each takes what came in by itself.</summary>
    protected void Serve<T>(T kind, Action<T> handle) where T : Event
    {
        served.Add(kind.GetType());
        Bind(kind, (T message) =>
        {
            if (message.ReceivedOn != this) return;
            if (waiting.AddOrUpdate(message._Handle, 0, static (_, count) => count - 1) < MostWaiting) Realm.Serve(() => handle(message));
        });
    }

    protected override void OnSessionDisconnected(int handle, object? context) => waiting.TryRemove(handle, out _);

    /// <summary>On the thread that receives. What a flooder has sent is passed over.</summary>
    private void CountIn(LinkSession session, Event message)
    {
        if (!served.Exists(kind => kind.IsInstanceOfType(message))) return;
        if (waiting.AddOrUpdate(message._Handle, 1, static (_, count) => count + 1) <= MostWaiting) return;
        waiting[message._Handle] = int.MaxValue / 2;
        Realm.Log("A client that asks without waiting is cut off.");
        session.Close();
    }
}
