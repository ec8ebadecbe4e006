/*
 * Names a block by its array and start, without a length or any ownership; two segments are equal
 * when they start at the same place in the same array object.
 */
using System.Runtime.CompilerServices;

namespace Halvex;

/// <summary>A block of the configured size within a chunk.</summary>
public readonly struct Segment : IEquatable<Segment>
{
    public Segment(byte[] array, int offset)
    {
        ArgumentNullException.ThrowIfNull(array);
        ArgumentOutOfRangeException.ThrowIfNegative(offset);
        Array = array;
        Offset = offset;
    }

    public byte[] Array { get; }

    public int Offset { get; }

    public bool Equals(Segment other) => ReferenceEquals(Array, other.Array) && Offset == other.Offset;

    public override bool Equals(object? obj) => obj is Segment other && Equals(other);

    /// <summary>
    /// Hashes the array's identity, in keeping with ReferenceEquals above, so writing into the
    /// block doesn't change the hash.
    /// </summary>
    public override int GetHashCode() => RuntimeHelpers.GetHashCode(Array) ^ Offset;

    public static bool operator ==(Segment a, Segment b) => a.Equals(b);

    public static bool operator !=(Segment a, Segment b) => !a.Equals(b);
}
