using System.Net;
using System.Net.Sockets;
using Host.Desktop;

namespace Journeys;

/// <summary>A stretch of bad network between a game and the room server. It has no thread, and its delays are game time.</summary>
internal sealed class Wire : IDisposable
{
    private readonly Socket door = new(SocketType.Stream, ProtocolType.Tcp);
    private readonly List<Way> ways = [];
    private readonly Random chance = new(1);
    private readonly byte[] buffer = new byte[1 << 16];
    private volatile int serverPort;
    private float delay, jitter;

    public Wire()
    {
        door.Bind(new IPEndPoint(IPAddress.Loopback, 0));
        door.Listen();
    }

    /// <summary>Nothing gets through, and whoever connects hears nothing.</summary>
    public bool IsCut { get; private set; }

    public bool IsDisturbed => IsCut || delay > 0;

    /// <summary>Gives the port to connect to in place of the server's.</summary>
    public int Before(int port)
    {
        serverPort = port;
        return ((IPEndPoint)door.LocalEndPoint!).Port;
    }

    public void Obey(string[] order)
    {
        IsCut = order is ["cut"];
        (delay, jitter) = order switch
        {
            ["delay", var least, var more] => (InputScript.Number(least) / 1000, InputScript.Number(more) / 1000),
            ["cut" or "mend"] => (0, 0),
            _ => throw new ScriptException("A link knows 'delay MS JITTER', 'cut' and 'mend'."),
        };
        if (IsCut) CloseAll();
    }

    public void Carry()
    {
        while (!IsCut && door.Poll(0, SelectMode.SelectRead))
        {
            Socket game = door.Accept(), server = new(SocketType.Stream, ProtocolType.Tcp) { NoDelay = true };
            game.NoDelay = true;
            server.Connect(IPAddress.Loopback, serverPort);
            ways.AddRange(new(game, server), new(server, game));
        }
        foreach (var ended in ways.FindAll(way => !Carry(way)))
        {
            ways.RemoveAll(way => way.From == ended.From || way.From == ended.To);
            ended.From.Dispose();
            ended.To.Dispose();
        }
    }

    public void Dispose()
    {
        CloseAll();
        door.Dispose();
    }

    /// <summary>False when its end has got through. Nothing overtakes, as on any connection.</summary>
    private bool Carry(Way way)
    {
        while (!way.HasEnded && way.From.Poll(0, SelectMode.SelectRead))
        {
            int count = way.From.Receive(buffer, SocketFlags.None, out _);
            way.HasEnded = count == 0;
            way.UnderWay.Enqueue((Host.Clock.RealTime + delay + jitter * chance.NextSingle(), buffer[..count]));
        }
        while (way.UnderWay.TryPeek(out var next) && (delay == 0 || next.Due <= Host.Clock.RealTime))
            way.To.Send(way.UnderWay.Dequeue().Bytes, SocketFlags.None, out _);
        return !way.HasEnded || way.UnderWay.Count > 0;
    }

    private void CloseAll()
    {
        ways.ForEach(static way => way.From.Dispose());
        ways.Clear();
    }

    private sealed record Way(Socket From, Socket To)
    {
        public Queue<(float Due, byte[] Bytes)> UnderWay { get; } = [];

        public bool HasEnded { get; set; }
    }
}
