using System.Runtime.CompilerServices;

namespace Host;

/// <summary>
/// Base of everything that the host owns. A destroyed object compares as empty, so code tests
/// <c>x == null</c>; pattern tests and <c>?.</c> would not see that and are compile errors.
/// </summary>
public abstract class HostObject
{
    private static int lastId;

    protected HostObject() => Id = ++lastId;

    public int Id { get; }

    public virtual string Name { get; set; } = "";

    public bool Destroyed { get; internal set; }

    /// <summary>Destroys at the end of this frame, or after a delay in game seconds.</summary>
    public static void Destroy(HostObject? target, float delay = 0)
    {
        if (target != null) DestructionQueue.Add(target, delay);
    }

    public static void DestroyNow(HostObject? target)
    {
        if (target != null) target.Release();
    }

    internal virtual void Release() => Destroyed = true;

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static bool operator ==(HostObject? a, HostObject? b)
    {
        bool noA = a is null || a.Destroyed, noB = b is null || b.Destroyed;
        return noA || noB ? noA && noB : ReferenceEquals(a, b);
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static bool operator !=(HostObject? a, HostObject? b) => !(a == b);

    public override bool Equals(object? obj) => ReferenceEquals(this, obj);

    public override int GetHashCode() => Id;

    public override string ToString() => $"{Name} ({GetType().Name})";
}

public static class Liveness
{
    /// <summary>For references typed as an interface or object, where <c>== null</c> can't see destruction.</summary>
    public static bool Alive([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] object? x) =>
        x is HostObject host ? !host.Destroyed : x is not null;
}
