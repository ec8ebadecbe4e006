using System.Collections.Concurrent;
using System.Net;
using Halvex;

namespace Server.Lobby;

/// <summary>A way from the network into the realm. It cuts off whoever floods it.</summary>
internal abstract class RealmServer : TcpServer
{
    /// <summary>Bytes of one connection that haven't had their turn. A game comes nowhere near it.</summary>
    private const int MostWaiting = 1 << 20;

    /// <summary>What a small message takes in memory.</summary>
    private const int LeastWeight = 1000;

    private readonly ConcurrentDictionary<int, Sender> senders = [];
    private readonly List<Type> served = [];
    private readonly Turns turns;

    protected RealmServer(string name, Realm realm, Turns turns) : base(name)
    {
        (Realm, this.turns) = (realm, turns);
        Accepts = PeerRules.IsFromClient;
        Limits = new(OpeningTime: TimeSpan.FromSeconds(30), OpeningFrame: 4 << 10, Frame: 512 << 10, Unsent: 4 << 20);
        Preprocess += CountIn;
    }

    protected Realm Realm { get; }

    protected IPAddress? AddressOf(int handle) => (GetSession(handle) as AbstractTcpSession)?.RemoteEndPoint?.Address;

    /// <summary>Both servers hear all that the hub carries, and each takes what came in by itself.</summary>
    protected void Serve<T>(T kind, Action<T> handle) where T : Event
    {
        served.Add(kind.GetType());
        Bind(kind, (T message) =>
        {
            if (message.ReceivedOn != this || !senders.TryGetValue(message._Handle, out var sender)) return;
            int weight = WeightOf(message);
            turns.Add(message._Handle, () =>
            {
                Interlocked.Add(ref sender.Waiting, -weight);
                if (!sender.IsCutOff) Realm.Serve(() => handle(message));
            });
        });
    }

    /// <summary>Called for a connection that has ended, behind all that it had asked before.</summary>
    protected abstract void Leave(int handle);

    protected sealed override void OnSessionDisconnected(int handle, object? context)
    {
        senders.TryRemove(handle, out _);
        turns.Add(handle, () => Leave(handle));
    }

    private static int WeightOf(Event message) => LeastWeight + message.GetLength();

    /// <summary>On the thread that receives. What a flooder has sent is passed over.</summary>
    private void CountIn(LinkSession session, Event message)
    {
        if (!served.Exists(kind => kind.IsInstanceOfType(message))) return;
        var sender = senders.GetOrAdd(message._Handle, static _ => new());
        if (Interlocked.Add(ref sender.Waiting, WeightOf(message)) <= MostWaiting || sender.IsCutOff) return;
        sender.IsCutOff = true;
        Realm.Log("A client that asks without waiting is cut off.");
        session.Close();
    }

    private sealed class Sender
    {
        public int Waiting;
        public volatile bool IsCutOff;
    }
}
