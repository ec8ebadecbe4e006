/*
 * Keeps the current session of a connecting link in one field and changes it atomically when a
 * session is taken out, so that only the caller who gets it closes it. A newly connected session
 * replaces the former one, and Send passes events to the current session or drops them.
 */
namespace Halvex;

/// <summary>The side that connects: it has one session at most.</summary>
public abstract class ClientLink(string name) : SessionBasedLink(name)
{
    volatile LinkSession? session;

    public LinkSession? Session => session;

    public override void Send(Event e)
    {
        if (!MaySend(e)) return;
        if (session is { } current) current.Send(e);
        else if (Trace.IsOn(TraceLevel.Info)) Trace.Info("{0} dropped event {1}", Name, e.Label());
    }

    public virtual void Reconnect() { }

    protected virtual void OnConnectInternal(LinkSession session)
    {
        session.Polarity = true;
        InitiateSession(session);
    }

    protected override void OnSessionConnectedInternal(bool result, object? context)
    {
        if (!result) return;
        TakeSession()?.Close();
        session = (LinkSession)context!;
        // Dispose may have emptied the field just before the new session was stored; without this
        // second look, that session would stay open.
        if (Disposed) TakeSession()?.Close();
    }

    /// <summary>
    /// Clears the field only if it still holds the session that ended, so that a late report from a
    /// replaced session doesn't remove its successor.
    /// </summary>
    protected override void OnSessionDisconnectedInternal(int handle, object? context) =>
        Interlocked.CompareExchange(ref session, null, context as LinkSession);

    /// <summary>Takes the current session out of the link, for its caller to close.</summary>
    protected LinkSession? TakeSession() => Interlocked.Exchange(ref session, null);

    protected override void Dispose(bool disposing)
    {
        if (Disposed) return;
        base.Dispose(disposing);
        TakeSession()?.Close();
    }
}
