namespace Qel.Tables;

/// <summary>A table file that can't be used, and where it goes wrong.</summary>
public sealed class TableException(string table, int line, string? column, string problem, Exception? inner = null)
    : Exception($"{table}, line {line}{(column == null ? "" : ", column " + column)}: {problem}", inner)
{
    public string Table => table;
    public int Line => line;
    public string? Column => column;
}
