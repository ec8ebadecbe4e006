using Halvex;

/// <summary>How far a link to a server has come, up to the login on it. May be read from any thread.</summary>
public class ClientContext
{
    public enum State : byte { Disconnected, Connecting, ConnectedEstablishing, ConnectedEstablished }

    private int state;
    private int handle;

    public bool IsConnected => ConnectionState == State.ConnectedEstablished;

    public State ConnectionState => (State)Volatile.Read(ref state);

    /// <summary>The link session that the state belongs to, or 0.</summary>
    public int Handle => Volatile.Read(ref handle);

    public void OnConnecting() => ChangeState(State.Disconnected, State.Connecting);

    public void OnConnected(int newHandle)
    {
        int held = Handle;
        if (held != newHandle)
        {
            if (held != 0) OnDisconnect();
            OnConnecting();
        }
        if (ChangeState(State.Connecting, State.ConnectedEstablishing)) Volatile.Write(ref handle, newHandle);
    }

    /// <summary>The login is done.</summary>
    public void OnFullyEstablished() => ChangeState(State.ConnectedEstablishing, State.ConnectedEstablished);

    public void OnConnectionFailed()
    {
        if (Handle == 0) ChangeState(State.Connecting, State.Disconnected);
    }

    public void OnDisconnect()
    {
        ChangeState(State.Disconnected);
        Volatile.Write(ref handle, 0);
    }

    /// <summary>A session has ended. One that is older than the present doesn't matter.</summary>
    public void OnDisconnected(int oldHandle)
    {
        if (oldHandle != 0 && Interlocked.CompareExchange(ref handle, 0, oldHandle) == oldHandle) ChangeState(State.Disconnected);
    }

    public bool ChangeState(State oldState, State newState)
    {
        bool matched = Interlocked.CompareExchange(ref state, (int)newState, (int)oldState) == (int)oldState;
        if (matched) Report(oldState, newState);
        return matched;
    }

    public State ChangeState(State newState)
    {
        var oldState = (State)Interlocked.Exchange(ref state, (int)newState);
        Report(oldState, newState);
        if (oldState != newState && newState == State.Disconnected) Reset();
        return oldState;
    }

    protected virtual void Reset() { }

    private static void Report(State oldState, State newState)
    {
        if (oldState != newState && Trace.IsOn(TraceLevel.Debug)) Trace.Debug($"state changed from {oldState} to {newState}");
    }
}

public sealed class SessionClientContext : ClientContext
{
    /// <summary>The lobby server knows the battle that the player is in.</summary>
    public bool SingleGame { get; set; }

    protected override void Reset() => SingleGame = false;
}

public sealed class MultiplayClientContext : ClientContext;
