using System.Text;

namespace Halvex;

/// <summary>Adds up the lengths of the fields that are set.</summary>
public readonly struct FieldSizer : IFieldVisitor
{
    public int Field<T, TForm>(int sum, bool present, int bit, string? name, ref T value, ref T other) where TForm : struct, IForm<T> =>
        present ? sum + TForm.GetLength(value) : sum;
}

/// <summary>Tells 1 when the cells differ in any field, or in any of a fingerprint.</summary>
public readonly struct FieldComparer : IFieldVisitor
{
    readonly Fingerprint properties;
    readonly bool everything;

    public FieldComparer(Cell other)
    {
        Other = other;
        everything = true;
    }

    public FieldComparer(Cell other, in Fingerprint properties)
    {
        Other = other;
        this.properties = properties;
    }

    public Cell Other { get; }

    public int Field<T, TForm>(int sum, bool present, int bit, string? name, ref T value, ref T other) where TForm : struct, IForm<T> =>
        sum == 0 && (everything || properties.Has(bit)) && !TForm.Same(value, other) ? 1 : sum;
}

/// <summary>Mixes the positions and values of the fields of a fingerprint.</summary>
public readonly struct FieldHasher(in Fingerprint properties) : IFieldVisitor
{
    readonly Fingerprint properties = properties;

    public int Field<T, TForm>(int sum, bool present, int bit, string? name, ref T value, ref T other) where TForm : struct, IForm<T> =>
        properties.Has(bit) ? TForm.Mix(Hash.Update(sum, bit), value) : sum;
}

public readonly struct FieldDescriber(StringBuilder text) : IFieldVisitor
{
    public int Field<T, TForm>(int sum, bool present, int bit, string? name, ref T value, ref T other) where TForm : struct, IForm<T>
    {
        if (name != null)
            TForm.Describe(text.Append(' ').Append(name).Append(':'), value);
        return sum;
    }
}

/// <summary>Sets in one cell what is set in another.</summary>
public readonly struct FieldCopier(Cell to, Cell from) : IFieldVisitor
{
    public int Field<T, TForm>(int sum, bool present, int bit, string? name, ref T value, ref T other) where TForm : struct, IForm<T>
    {
        if (from.GetFingerprint().Holds(bit))
        {
            to.Touch(bit);
            value = other;
        }
        return sum;
    }
}
