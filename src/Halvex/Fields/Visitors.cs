using System.Text;

namespace Halvex;

/// <summary>Is shown the fields of a cell one after the other, each beside the same field of a second cell.</summary>
public interface IFieldVisitor
{
    /// <param name="name">Null for what must not be described.</param>
    void Field<T, TForm>(int bit, string? name, ref T value, ref T other) where TForm : struct, IForm<T>;
}

public struct FieldSizer(in Fingerprint present, Cell.Tag? target) : IFieldVisitor
{
    readonly Fingerprint present = present;
    readonly int end = target?.End ?? int.MaxValue;

    public int Length { get; private set; } = present.GetLength();

    /// <summary>Whether the properties from this bit on are wanted, too.</summary>
    public readonly bool Reaches(int bit) => bit < end;

    public void Field<T, TForm>(int bit, string? name, ref T value, ref T other) where TForm : struct, IForm<T>
    {
        if (present.Holds(bit))
            Length += TForm.GetLength(value);
    }
}

/// <summary>Compares all fields, or only those of a fingerprint.</summary>
public struct FieldComparer : IFieldVisitor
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

    public bool Equal { get; private set; } = true;

    public void Field<T, TForm>(int bit, string? name, ref T value, ref T other) where TForm : struct, IForm<T>
    {
        if (Equal && (everything || properties.Has(bit)))
            Equal = TForm.Same(value, other);
    }
}

public struct FieldHasher(in Fingerprint properties) : IFieldVisitor
{
    readonly Fingerprint properties = properties;

    public int Code { get; private set; } = Hash.Seed;

    public void Field<T, TForm>(int bit, string? name, ref T value, ref T other) where TForm : struct, IForm<T>
    {
        if (properties.Has(bit))
            Code = TForm.Mix(Hash.Update(Code, bit), value);
    }
}

public readonly struct FieldDescriber(StringBuilder text) : IFieldVisitor
{
    public void Field<T, TForm>(int bit, string? name, ref T value, ref T other) where TForm : struct, IForm<T>
    {
        if (name == null)
            return;
        text.Append(' ').Append(name).Append(':');
        TForm.Describe(text, value);
    }
}

/// <summary>Sets in one cell what is set in another.</summary>
public readonly struct FieldCopier(Cell to, Cell from) : IFieldVisitor
{
    public void Field<T, TForm>(int bit, string? name, ref T value, ref T other) where TForm : struct, IForm<T>
    {
        if (!from.GetFingerprint().Holds(bit))
            return;
        to.Touch(bit);
        value = other;
    }
}
