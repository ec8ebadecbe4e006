namespace Qel.Tables;

/// <summary>
/// Marks the row class of a design table. Its partial properties are the columns, in the order of the file, and the first one is the key.
/// The rest of the class is generated: store, default row, constructors, readers and writer.
/// </summary>
/// <param name="position">The table's place in the table manager's list; none for a table that the manager doesn't load.</param>
[AttributeUsage(AttributeTargets.Class)]
public sealed class TableAttribute(int position = -1) : Attribute
{
    public int Position => position;
}

/// <summary>Marks the texts of a language, whose four tables are generated.</summary>
/// <param name="language">The end of their names.</param>
[AttributeUsage(AttributeTargets.Class)]
public sealed class TextsAttribute(string language) : Attribute
{
    public string Language => language;
}

/// <summary>The column's value in the row that stands in for a missing one, where it isn't 0, false or empty.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class DefaultAttribute(object value) : Attribute
{
    public object Value => value;
}
