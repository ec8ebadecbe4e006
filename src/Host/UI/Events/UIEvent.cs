namespace Host;

/// <summary>
/// Something a widget tells. Calls bound in its template come first and go with every copy; listeners
/// added while the game runs belong to this one only.
/// </summary>
public abstract class UIEventBase : ICopied
{
    private readonly List<BoundCall> bound = [];

    /// <summary>The calls of the template, in their order.</summary>
    public IReadOnlyList<BoundCall> Bound => bound;

    public void Bind(Component target, string method, object? constant = null) => bound.Add(new(target, method, constant));

    /// <summary>Switches all calls of the template on or off.</summary>
    public void EnableBound(bool enabled)
    {
        foreach (var call in bound) call.Enabled = enabled;
    }

    object ICopied.CopyFor(CopyMap map)
    {
        var copy = (UIEventBase)Activator.CreateInstance(GetType())!;
        foreach (var call in bound) copy.bound.Add((BoundCall)map.Map(call)!);
        return copy;
    }

    protected void CallBound(object? value)
    {
        for (int i = 0; i < bound.Count; i++) bound[i].Invoke(value);
    }

    protected static void Report(Exception e) => Log.Exception(e);
}

public sealed class UIEvent : UIEventBase
{
    private Action? listeners;

    public void Add(Action listener) => listeners += listener;
    public void Remove(Action listener) => listeners -= listener;

    /// <summary>Forgets the listeners that were added while running; bound calls stay.</summary>
    public void Clear() => listeners = null;

    /// <summary>Makes the calls of the template and leaves out the listeners.</summary>
    public void InvokeBound() => CallBound(null);

    public void Invoke()
    {
        CallBound(null);
        try { listeners?.Invoke(); }
        catch (Exception e) { Report(e); }
    }
}

public sealed class UIEvent<T> : UIEventBase
{
    private Action<T>? listeners;

    public void Add(Action<T> listener) => listeners += listener;
    public void Remove(Action<T> listener) => listeners -= listener;

    /// <summary>Forgets the listeners that were added while running; bound calls stay.</summary>
    public void Clear() => listeners = null;

    /// <summary>Makes the calls of the template and leaves out the listeners.</summary>
    public void InvokeBound(T value) => CallBound(value);

    public void Invoke(T value)
    {
        if (Bound.Count > 0) CallBound(value);
        try { listeners?.Invoke(value); }
        catch (Exception e) { Report(e); }
    }
}
