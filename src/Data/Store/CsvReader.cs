using System.Globalization;
using nietras.SeparatedValues;

namespace Qel.Tables;

/// <summary>Reads a table file record by record; each call for a value takes the record's next cell.</summary>
public sealed class CsvReader(Stream stream, string table, IReadOnlyList<string> columns) : IDisposable
{
    readonly SepReader reader = Sep.New(',').Reader(o => o with { HasHeader = false, DisableColCountCheck = true, Unescape = true }).From(stream);
    readonly Dictionary<string, string>.AlternateLookup<ReadOnlySpan<char>> texts = new Dictionary<string, string>().GetAlternateLookup<ReadOnlySpan<char>>();
    int next;

    /// <summary>Moves to the next record that isn't an empty line.</summary>
    public bool Read()
    {
        next = 0;
        while (reader.MoveNext())
            if (reader.Current.ColCount > 1 || reader.Current.Span.Length > 0) return true;
        return false;
    }

    public sbyte ReadSByte() => sbyte.TryParse(Cell(), NumberStyles.Integer, CultureInfo.InvariantCulture, out var value) ? value : throw NotA("whole number from -128 to 127");
    public short ReadInt16() => short.TryParse(Cell(), NumberStyles.Integer, CultureInfo.InvariantCulture, out var value) ? value : throw NotA("whole number from -32768 to 32767");
    public int ReadInt32() => int.TryParse(Cell(), NumberStyles.Integer, CultureInfo.InvariantCulture, out var value) ? value : throw NotA("whole number");
    public float ReadSingle() => float.TryParse(Cell(), NumberStyles.Float, CultureInfo.InvariantCulture, out var value) && float.IsFinite(value) ? value : throw NotA("number");
    public double ReadDouble() => double.TryParse(Cell(), NumberStyles.Float, CultureInfo.InvariantCulture, out var value) && double.IsFinite(value) ? value : throw NotA("number");

    public bool ReadBoolean() => Cell() switch
    {
        "1" => true,
        "0" => false,
        var cell => bool.TryParse(cell, out bool value) ? value : throw NotA("true, false, 1 or 0")
    };

    /// <summary>The cell's text. Equal texts of a table are one object.</summary>
    public string ReadString()
    {
        var cell = Cell();
        if (cell.IsEmpty) return "";
        if (!texts.TryGetValue(cell, out string? text)) texts[cell] = text = cell.ToString();
        return text;
    }

    public TableException Error(int column, string problem) => new(table, reader.Current.LineNumberFrom, columns[column], problem);

    public void Dispose() => reader.Dispose();

    ReadOnlySpan<char> Cell()
    {
        if (next >= reader.Current.ColCount) throw Error(next, "the record ends before this column");
        return reader.Current[next++].Span;
    }

    TableException NotA(string kind) => Error(next - 1, $"\"{reader.Current[next - 1].Span}\" is no {kind}");
}
