using System.Runtime.CompilerServices;

namespace Halvex;

/// <summary>
/// The presence bits of a cell, one for each property of its whole class chain. A plain copy shares the bits from 32 up
/// with its original; the copying constructor makes an independent one.
/// </summary>
public struct Fingerprint : IIndexable<bool>, IEquatable<Fingerprint>, IComparable<Fingerprint>
{
    uint block;
    readonly uint[]? blocks;
    readonly int length;

    public Fingerprint(int length)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(length);
        this.length = length;
        if (length > 32)
            blocks = new uint[((length - 33) >> 5) + 1];
    }

    public Fingerprint(in Fingerprint other)
    {
        length = other.length;
        block = other.block;
        blocks = (uint[]?)other.blocks?.Clone();
    }

    public readonly int Length => length;

    /// <summary>The bits 0 to 31.</summary>
    internal uint First { readonly get => block; set => block = value; }

    internal readonly int LengthInBytes => ((length - 1) >> 3) + 1;

    public readonly bool this[int index] => Get(index);

    public readonly bool Get(int index)
    {
        Check(index);
        return Holds(index);
    }

    public void Touch(int index)
    {
        Check(index);
        if (index < 32)
            block |= 1u << index;
        else
            blocks![(index - 32) >> 5] |= 1u << index;
    }

    public void Wipe(int index)
    {
        Check(index);
        if (index < 32)
            block &= ~(1u << index);
        else
            blocks![(index - 32) >> 5] &= ~(1u << index);
    }

    public void Clear()
    {
        block = 0;
        blocks.AsSpan().Clear();
    }

    /// <summary>Whether the bit is set; a bit beyond the end is not.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    internal readonly bool Has(int index) => (uint)index < (uint)length && Holds(index);

    /// <summary>The bit at an index that is known to lie within the length.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    internal readonly bool Holds(int index) => ((index < 32 ? block : blocks![(index - 32) >> 5]) >> index & 1) != 0;

    /// <summary>Whether every bit of this pattern is set in the other one too.</summary>
    public readonly bool Equivalent(in Fingerprint other)
    {
        if (other.length < length || (block & ~other.block) != 0)
            return false;
        for (int i = 0; i < (blocks?.Length ?? 0); i++)
            if ((blocks![i] & ~other.blocks![i]) != 0)
                return false;
        return true;
    }

    public readonly bool Equals(Fingerprint other) =>
        length == other.length && block == other.block && blocks.AsSpan().SequenceEqual(other.blocks);

    public override readonly bool Equals(object? obj) => obj is Fingerprint other && Equals(other);

    public override readonly int GetHashCode()
    {
        var hash = new Hash(Hash.Seed);
        hash.Update(length);
        hash.Update(block);
        foreach (uint word in blocks.AsSpan())
            hash.Update(word);
        return hash.Code;
    }

    /// <summary>The shorter one comes first; of equally long ones the smaller, read as one large number.</summary>
    public readonly int CompareTo(Fingerprint other)
    {
        int order = length.CompareTo(other.length);
        for (int i = (blocks?.Length ?? 0) - 1; order == 0 && i >= 0; i--)
            order = blocks![i].CompareTo(other.blocks![i]);
        return order != 0 ? order : block.CompareTo(other.block);
    }

    public static bool operator ==(Fingerprint a, Fingerprint b) => a.Equals(b);

    public static bool operator !=(Fingerprint a, Fingerprint b) => !a.Equals(b);

    public readonly int GetLength() => Varint.GetLength((uint)length) + LengthInBytes;

    public readonly void Serialize(Serializer serializer) => serializer.Write(this);

    public void Deserialize(Deserializer deserializer) => deserializer.Read(ref this);

    internal readonly void CopyTo(Span<byte> bytes)
    {
        for (int i = 0; i < bytes.Length; i++)
            bytes[i] = (byte)((i < 4 ? block : blocks![(i - 4) >> 2]) >> (i * 8));
    }

    /// <summary>Takes over the sender's bits. A newer sender may have more of them than this class knows.</summary>
    internal void Take(ReadOnlySpan<byte> bytes)
    {
        if (bytes.Length > LengthInBytes)
            bytes = bytes[..LengthInBytes];
        block = Word(bytes);
        for (int i = 0; i < (blocks?.Length ?? 0); i++)
            blocks![i] = Word(bytes[Math.Min(bytes.Length, (i + 1) * sizeof(uint))..]);
    }

    static uint Word(ReadOnlySpan<byte> bytes)
    {
        uint word = 0;
        for (int i = Math.Min(bytes.Length, sizeof(uint)) - 1; i >= 0; i--)
            word = word << 8 | bytes[i];
        return word;
    }

    readonly void Check(int index)
    {
        if ((uint)index >= (uint)length)
            throw new IndexOutOfRangeException();
    }
}
