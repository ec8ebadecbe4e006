namespace Halvex;

public interface IIndexable<out T>
{
    int Length { get; }

    T this[int index] { get; }
}

/// <summary>Views a sequence from an offset on. Outside the sequence there are default values.</summary>
public readonly struct Capo<T>(IIndexable<T> indexable, int offset) : IIndexable<T?>
{
    public int Length => indexable.Length - offset;

    public T? this[int index] =>
        index + offset >= 0 && index + offset < indexable.Length ? indexable[index + offset] : default;
}
