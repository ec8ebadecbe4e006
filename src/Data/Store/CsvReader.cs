using nietras.SeparatedValues;

namespace Qel.Tables;

/// <summary>Reads a table file record by record.</summary>
public sealed class CsvReader(Stream stream, string table, IReadOnlyList<string> columns) : IDisposable
{
    readonly SepReader reader = Sep.New(',').Reader(o => o with
    {
        HasHeader = false, DisableColCountCheck = true, Unescape = true, CreateToString = SepToString.OnePool(maximumStringLength: 64)
    }).From(stream);

    public CsvRecord Current => new(this, reader.Current);
    public int Line => reader.Current.LineNumberFrom;

    /// <summary>Passes over the first line, whatever it holds.</summary>
    public void SkipHeader() => reader.MoveNext();

    /// <summary>Moves to the next record that isn't an empty line. It must have a cell for every column; further ones are passed over.</summary>
    public bool Read()
    {
        while (reader.MoveNext())
        {
            var row = reader.Current;
            if (row.ColCount == 1 && row.Span.IsEmpty) continue;
            if (row.Span.Count('"') % 2 != 0) throw Error(row.ColCount - 1, "a quote is left open");
            if (row.ColCount < columns.Count) throw Error(row.ColCount, "the record ends before this column");
            return true;
        }
        return false;
    }

    public TableException Error(int column, string problem) => new(table, Line, columns[Math.Min(column, columns.Count - 1)], problem);

    public void Dispose() => reader.Dispose();
}

/// <summary>The cells of a record by their position, each as the type of its column.</summary>
public readonly ref struct CsvRecord(CsvReader reader, SepReader.Row row)
{
    readonly SepReader.Row row = row;

    public int Int32(int column) => (int)Whole(column, int.MinValue, int.MaxValue);
    public short Int16(int column) => (short)Whole(column, short.MinValue, short.MaxValue);
    public sbyte SByte(int column) => (sbyte)Whole(column, sbyte.MinValue, sbyte.MaxValue);
    public float Single(int column) => row[column].TryParse(out float value) && float.IsFinite(value) ? value : throw NotA("number", column);
    public double Double(int column) => row[column].TryParse(out double value) && double.IsFinite(value) ? value : throw NotA("number", column);
    public string String(int column) => row[column].ToString();

    public bool Boolean(int column) => row[column].Span switch
    {
        "1" => true,
        "0" => false,
        var cell => bool.TryParse(cell, out bool value) ? value : throw NotA("true, false, 1 or 0", column)
    };

    /// <summary>Tables are almost nothing but whole numbers, and this takes half the time of the general way.</summary>
    long Whole(int column, int least, int greatest)
    {
        var cell = row[column].Span;
        int first = cell.Length > 0 && cell[0] == '-' ? 1 : 0;
        int i = first;
        long value = 0;
        for (uint digit; i < cell.Length && (digit = (uint)(cell[i] - '0')) <= 9; i++) value = value * 10 + digit;
        if (first > 0) value = -value;
        bool isNumber = i == cell.Length && i - first is > 0 and <= 10;
        return isNumber && value >= least && value <= greatest ? value : throw NotA($"whole number from {least} to {greatest}", column);
    }

    TableException NotA(string kind, int column) => reader.Error(column, $"\"{row[column].Span}\" is no {kind}");
}
