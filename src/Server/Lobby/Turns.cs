namespace Server.Lobby;

/// <summary>Serves one message at a time, and each connection in its turn: who sends many waits behind who sends one.</summary>
internal sealed class Turns : IDisposable
{
    private readonly Dictionary<int, Queue<Action>> lines = [];
    private readonly Queue<int> order = [];
    private readonly Thread server;
    private readonly Action<Exception> fail;
    private bool ended;

    public Turns(Action<Exception> fail)
    {
        this.fail = fail;
        server = new Thread(Serve) { Name = "server", IsBackground = true };
        server.Start();
    }

    /// <summary>How many messages wait for their turn.</summary>
    public int Waiting
    {
        get
        {
            lock (order) return lines.Values.Sum(static line => line.Count);
        }
    }

    /// <summary>Behind all that waits for the same connection.</summary>
    public void Add(int handle, Action serve)
    {
        lock (order)
        {
            if (!lines.TryGetValue(handle, out var line))
            {
                lines[handle] = line = [];
                order.Enqueue(handle);
            }
            line.Enqueue(serve);
            Monitor.Pulse(order);
        }
    }

    /// <summary>What still waits is given up.</summary>
    public void Dispose()
    {
        lock (order)
        {
            ended = true;
            Monitor.Pulse(order);
        }
        server.Join();
    }

    private void Serve()
    {
        while (Next() is { } serve)
        {
            try { serve(); }
            catch (Exception e) { fail(e); }
        }
    }

    private Action? Next()
    {
        lock (order)
        {
            while (order.Count == 0 && !ended) Monitor.Wait(order);
            if (ended) return null;
            int handle = order.Dequeue();
            var line = lines[handle];
            var next = line.Dequeue();
            if (line.Count > 0) order.Enqueue(handle);
            else lines.Remove(handle);
            return next;
        }
    }
}
