using System.Collections;

namespace Halvex;

/// <summary>Lends the integers of a range, both ends included.</summary>
public sealed class RangedIntPool
{
    readonly int minValue, maxValue;
    readonly bool advancing;
    readonly BitArray bitArray;
    int offset;

    public RangedIntPool(int maxValue, bool advancing = false) : this(0, maxValue, advancing) { }

    /// <param name="advancing">Go round the whole range before a returned value is lent again.</param>
    public RangedIntPool(int minValue, int maxValue, bool advancing = false)
    {
        if (maxValue < minValue)
            throw new ArgumentException("The range is empty.", nameof(maxValue));
        this.minValue = minValue;
        this.maxValue = maxValue;
        this.advancing = advancing;
        bitArray = new BitArray(checked(maxValue - minValue + 1));
    }

    public int Length => bitArray.Length;

    public int Acquire()
    {
        lock (bitArray)
        {
            for (int i = 0; i < Length; i++)
            {
                int index = (int)((uint)(offset + i) % (uint)Length);
                if (bitArray[index])
                    continue;
                bitArray[index] = true;
                if (advancing)
                    offset = (index + 1) % Length;
                return minValue + index;
            }
        }
        throw new OutOfResourceException();
    }

    /// <summary>Takes a certain value; false when it is lent already.</summary>
    public bool Claim(int value)
    {
        int index = IndexOf(value);
        lock (bitArray)
        {
            bool free = !bitArray[index];
            bitArray[index] = true;
            return free;
        }
    }

    public void Release(int value)
    {
        int index = IndexOf(value);
        lock (bitArray)
            bitArray[index] = false;
    }

    int IndexOf(int value)
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(value, minValue);
        ArgumentOutOfRangeException.ThrowIfGreaterThan(value, maxValue);
        return value - minValue;
    }
}
