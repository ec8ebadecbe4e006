namespace Host;

/// <summary>A class of messages that handlers can listen to.</summary>
public interface IAnnouncement<T>
{
    /// <returns>What ends the listening.</returns>
    static abstract Action Subscribe(Action<T> handler);
}

public abstract partial class Component
{
    private Dictionary<Delegate, Action>? listening;

    /// <summary>Hears the messages of a class until <see cref="ListenNoMore"/> or the end of the component. The same handler counts once.</summary>
    public void Listen<T>(Action<T> handler) where T : IAnnouncement<T>
    {
        if (Destroyed || (listening ??= []).ContainsKey(handler)) return;
        listening[handler] = T.Subscribe(handler);
    }

    public void ListenNoMore()
    {
        if (listening is null) return;
        foreach (var stop in listening.Values) stop();
        listening = null;
    }
}
