namespace Qel;

/// <summary>Base of a kind of mark; its one object is shared.</summary>
public abstract class TFlag<T> : Flag where T : TFlag<T>, new()
{
    public static T Instance { get; private set; } = new();

    static TFlag() => Host.World.OnReset(static () => Instance = new T());
}
