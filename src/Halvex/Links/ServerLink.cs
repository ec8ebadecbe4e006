namespace Halvex;

/// <summary>The side that accepts: it keeps a session for each client and finds it by its handle.</summary>
public abstract class ServerLink(string name) : SessionBasedLink(name)
{
    readonly Lock gate = new();
    readonly SortedDictionary<int, LinkSession> sessions = [];

    public int SessionCount
    {
        get
        {
            lock (gate) return sessions.Count;
        }
    }

    public List<LinkSession> GetSessions()
    {
        lock (gate) return [.. sessions.Values];
    }

    public LinkSession? GetSession(int handle)
    {
        lock (gate) return sessions.GetValueOrDefault(handle);
    }

    /// <summary>Sends to the session whose handle the event carries, such as an answer has it from its request.</summary>
    public override void Send(Event e)
    {
        if (MaySend(e)) GetSession(e._Handle)?.Send(e);
    }

    public void Broadcast(Event e)
    {
        if (!MaySend(e)) return;
        foreach (var session in GetSessions()) session.Send(e);
    }

    /// <summary>False refuses the connection.</summary>
    protected virtual bool OnAcceptInternal(LinkSession session)
    {
        InitiateSession(session);
        if (Limits is { } limits) _ = EndUnlessOpened(session, limits.OpeningTime);
        return true;
    }

    static async Task EndUnlessOpened(LinkSession session, TimeSpan time)
    {
        await Task.Delay(time).ConfigureAwait(false);
        if (session.Handle == 0) session.OnDisconnect();
    }

    protected override void OnSessionConnectedInternal(bool result, object? context)
    {
        if (!result) return;
        var session = (LinkSession)context!;
        lock (gate) sessions.Add(session.Handle, session);
        if (Disposed) session.Close();
    }

    protected override void OnSessionDisconnectedInternal(int handle, object? context)
    {
        lock (gate) sessions.Remove(handle);
    }

    protected override void Dispose(bool disposing)
    {
        if (Disposed) return;
        base.Dispose(disposing);
        foreach (var session in GetSessions()) session.Close();
    }
}
