using System.Globalization;
using System.Text;

namespace Qel.Tables;

/// <summary>A row as one line for logs: the table's name, then each column with its value.</summary>
public sealed class RowText : ICellWriter
{
    readonly StringBuilder text = new();
    readonly IReadOnlyList<string> columns;
    int column;

    RowText(string table, IReadOnlyList<string> columnNames)
    {
        text.Append(table);
        columns = columnNames;
    }

    public static string Of<TRow>(TRow row) where TRow : IDesignTable
    {
        var text = new RowText(typeof(TRow).Name, TRow.ColumnNames);
        row.WriteCells(text);
        return text.text.ToString();
    }

    public void Write(int value) => Add(value);
    public void Write(float value) => Add(value);
    public void Write(double value) => Add(value);
    public void Write(bool value) => Add(value);
    public void Write(string value) => Add(value);

    void Add<T>(T value) => text.Append(CultureInfo.InvariantCulture, $", {columns[column++]}:{value}");
}
