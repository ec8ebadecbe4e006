using System.Text;

namespace Halvex;

/// <summary>
/// How values of one type travel, compare, hash and read in descriptions. The forms are empty structs, so that each
/// walk over the fields is compiled for exactly their types.
/// </summary>
public interface IForm<T>
{
    static abstract int Write(ref FieldWriter writer, int at, T value);

    static abstract int Read(ref FieldReader reader, int at, out T value);

    static abstract int GetLength(T value);

    static virtual bool Same(T a, T b) => EqualityComparer<T>.Default.Equals(a, b);

    static virtual int Mix(int hash, T value) => Hash.Update(hash, value);

    static virtual void Describe(StringBuilder text, T value) => text.Append(value.ToStringEx());
}
