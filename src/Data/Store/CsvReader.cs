using nietras.SeparatedValues;

namespace Qel.Tables;

/// <summary>Reads a table file record by record.</summary>
public sealed class CsvReader(Stream stream, string table, IReadOnlyList<string> columns) : IDisposable
{
    const string OpenQuote = "a quote is left open";

    readonly SepReader reader = Sep.New(',').Reader(o => o with
    {
        HasHeader = false, DisableColCountCheck = true, Unescape = true
    }).From(new StreamReader(stream, bufferSize: 16 * 1024));

    internal RecentTexts Texts { get; } = new();

    public CsvRecord Current => new(this, reader.Current);
    public int Line => reader.Current.LineNumberFrom;

    /// <summary>Passes over the first line, whatever it holds.</summary>
    public void SkipHeader()
    {
        if (reader.MoveNext() && HasOpenQuote(reader.Current)) throw new TableException(table, 1, null, OpenQuote);
    }

    /// <summary>Moves to the next record that isn't an empty line. It must have a cell for every column; further ones are passed over.</summary>
    public bool Read()
    {
        while (reader.MoveNext())
        {
            var row = reader.Current;
            if (row.ColCount == 1 && row.Span.IsEmpty) continue;
            if (HasOpenQuote(row)) throw Error(row.ColCount - 1, OpenQuote);
            if (row.ColCount < columns.Count) throw Error(row.ColCount, "the record ends before this column");
            return true;
        }
        return false;
    }

    public TableException Error(int column, string problem) => new(table, Line, columns[Math.Min(column, columns.Count - 1)], problem);

    public void Dispose() => reader.Dispose();

    // An open quote would swallow the rest of the file.
    static bool HasOpenQuote(SepReader.Row row) => row.Span.Count('"') % 2 != 0;
}
