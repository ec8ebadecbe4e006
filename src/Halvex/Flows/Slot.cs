namespace Halvex;

/// <summary>A set of properties that patterns of one event type use, with the number of bindings that use it.</summary>
sealed class Slot(in Fingerprint fingerprint) : IComparable<Slot>
{
    int refCount = 1;

    public Fingerprint Fingerprint { get; } = new(fingerprint);

    public int AddRef() => Interlocked.Increment(ref refCount);

    public int RemoveRef() => Interlocked.Decrement(ref refCount);

    public int CompareTo(Slot? other) => other == null ? 1 : Fingerprint.CompareTo(other.Fingerprint);
}
