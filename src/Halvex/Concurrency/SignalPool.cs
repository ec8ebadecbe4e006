namespace Halvex;

/// <summary>Signals by key. Whoever asks for a key first creates its signal, so one side may set it before the other waits.</summary>
public static class SignalPool
{
    static readonly Pool<ManualResetEventSlim> pooled = new();
    static readonly Dictionary<int, ManualResetEventSlim> active = [];

    public static ManualResetEventSlim Acquire(int key)
    {
        lock (active)
        {
            if (!active.TryGetValue(key, out var signal))
                active.Add(key, signal = pooled.Pop() ?? new ManualResetEventSlim());
            return signal;
        }
    }

    public static void Release(int key)
    {
        lock (active)
        {
            if (!active.Remove(key, out var signal))
                return;
            signal.Reset();
            pooled.Push(signal);
        }
    }
}
