namespace Halvex;

/// <summary>
/// Is shown the fields of a cell one after the other, each beside the same field of a second cell. What it gathers is a
/// number, such as its place in the bytes, that goes along from field to field and so can stay in a register.
/// </summary>
public interface IFieldVisitor
{
    /// <param name="sum">The number so far.</param>
    /// <param name="present">Whether the field is set in the first cell.</param>
    /// <param name="name">Null for what must not be described.</param>
    /// <returns>The number with this field.</returns>
    int Field<T, TForm>(int sum, bool present, int bit, string? name, ref T value, ref T other) where TForm : struct, IForm<T>;
}
