/// <summary>A row that is a text and its number.</summary>
public interface IStringRow
{
    string Text { get; }
}

/// <summary>One kind of text of one language, whatever its row class is called.</summary>
public sealed record TextKind(ITableData Table, Func<int, string> Text, string Missing)
{
    public static TextKind Of<TRow>(TableData<int, TRow> table, TRow missing) where TRow : class, IDesignTable<int>, IStringRow, new() =>
        new(table, index => table.GetData(index).Text, missing.Text);
}
