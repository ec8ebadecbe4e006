namespace QelMessenger;

/// <summary>
/// Base of a message and, by its class, a channel: each message class has one list of handlers and one
/// shared instance, which is filled, dispatched at once to every handler, and reset.
/// </summary>
public abstract class Messenger<T> : IMessenger, Host.IAnnouncement<T> where T : Messenger<T>, new()
{
    // Never changed in place, so a dispatch goes on over the list that it began with.
    private static MessengerCallBack[] callbackFuncs = [];

    public static T TempInstance { get; private set; } = new();

    static Messenger() => Host.World.OnReset(static () =>
    {
        UnRegistAll();
        TempInstance = new T();
    });

    public static void Regist(MessengerCallBack? func)
    {
        if (func is not null) callbackFuncs = [.. callbackFuncs, func];
    }

    /// <summary>Takes the latest registration of that handler out.</summary>
    public static void UnRegist(MessengerCallBack? func)
    {
        int at = func is null ? -1 : Array.LastIndexOf(callbackFuncs, func);
        if (at >= 0) callbackFuncs = [.. callbackFuncs[..at], .. callbackFuncs[(at + 1)..]];
    }

    /// <summary>Behind <c>Listen</c>, which is the way to hear a message.</summary>
    static Action Host.IAnnouncement<T>.Subscribe(Action<T> handler)
    {
        bool ended = false;
        // A dispatch that is under way still has the handler in its list.
        MessengerCallBack call = message => { if (!ended) handler((T)message); };
        Regist(call);
        return () =>
        {
            ended = true;
            UnRegist(call);
        };
    }

    public static void UnRegistAll() => callbackFuncs = [];

    /// <summary>Calls every handler, then resets the message; false when there was no handler.</summary>
    public virtual bool BroadCast()
    {
        try { return Query(); }
        finally { OnReset(); }
    }

    /// <summary>Calls every handler and leaves what they wrote into the message.</summary>
    public virtual bool Query()
    {
        var handlers = callbackFuncs;
        if (handlers.Length == 0)
        {
            OnEmptyCallFuncs();
            return false;
        }
        foreach (var handler in handlers) handler(this);
        return true;
    }

    public virtual bool Send(int guid) => false;

    protected virtual void OnEmptyCallFuncs() { }

    /// <summary>Brings the values back that no later announcement may find. Without it they stay until somebody writes others.</summary>
    protected virtual void OnReset() { }

    public void Reset() => OnReset();
}
