namespace QelMessenger;

/// <summary>
/// Base of a message and, by its class, a channel: each message class has one list of handlers and one
/// shared instance, which is filled, dispatched at once to every handler, and reset. A handler may announce the
/// same again: it fills a copy, and the handlers after it still get what was first sent to them.
/// </summary>
public abstract class Messenger<T> : IMessenger, Host.IAnnouncement<T> where T : Messenger<T>, new()
{
    // Never changed in place, so a dispatch goes on over the list that it began with.
    private static MessengerCallBack[] callbackFuncs = [];

    private static T shared = new();
    private static bool isUnderWay;

    public static T TempInstance
    {
        get
        {
            if (isUnderWay) (shared, isUnderWay) = ((T)shared.MemberwiseClone(), false);
            return shared;
        }
    }

    static Messenger() => Host.World.OnReset(static () =>
    {
        UnRegistAll();
        (shared, isUnderWay) = (new T(), false);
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
        bool isShared = this == shared;
        try { return Deliver(); }
        finally
        {
            OnReset();
            // What a handler announced meanwhile is the latest, and so the one that stays.
            if (isShared && this != shared) shared.OnReset();
        }
    }

    /// <summary>Calls every handler and leaves what they wrote into the message.</summary>
    public virtual bool Query()
    {
        bool isShared = this == shared;
        try { return Deliver(); }
        finally
        {
            // The answer is read from the message that asked.
            if (isShared) shared = (T)this;
        }
    }

    private bool Deliver()
    {
        var handlers = callbackFuncs;
        if (handlers.Length == 0)
        {
            OnEmptyCallFuncs();
            return false;
        }
        bool wasUnderWay = isUnderWay;
        if (this == shared) isUnderWay = true;
        try
        {
            foreach (var handler in handlers) handler(this);
        }
        finally
        {
            if (this == shared) isUnderWay = wasUnderWay;
        }
        return true;
    }

    public virtual bool Send(int guid) => false;

    protected virtual void OnEmptyCallFuncs() { }

    /// <summary>Brings the values back that no later announcement may find. Without it they stay until somebody writes others.</summary>
    protected virtual void OnReset() { }

    public void Reset() => OnReset();
}
