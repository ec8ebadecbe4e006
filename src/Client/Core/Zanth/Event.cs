namespace Zanth;

public interface IEvent
{
    void OnExcuteEvent();
}

/// <summary>Base of events whose objects are used again. One callback hears each class.</summary>
public abstract class Event<T> where T : Event<T>, new()
{
    public static Action<T>? callback;

    public static T Pop() => ReusableDataSet.Pop<T>();

    public static void Push(T data)
    {
        data.OnResetEvent();
        ReusableDataSet.Push(data);
    }

    public void Broad() => callback?.Invoke((T)this);

    protected virtual void OnResetEvent() { }
}

/// <summary>Callbacks by the class of event that they want to hear.</summary>
public static class Event
{
    private static readonly Dictionary<Type, Delegate> dic = [];

    public static void Regist<T>(Action<T> callback) where T : IEvent =>
        dic[typeof(T)] = Delegate.Combine(dic.GetValueOrDefault(typeof(T)), callback);

    public static void UnRegist<T>(Action<T> callback) where T : IEvent
    {
        if (!dic.TryGetValue(typeof(T), out var all)) return;
        if (Delegate.Remove(all, callback) is { } rest) dic[typeof(T)] = rest;
        else dic.Remove(typeof(T));
    }

    public static void Broad(IEvent e)
    {
        if (dic.TryGetValue(e.GetType(), out var all)) all.DynamicInvoke(e);
    }
}
