namespace Data.Tests.World;

/// <summary>All tables of the sample world and its texts in both languages, loaded from their files.</summary>
public sealed class WorldFiles : IDisposable
{
    static readonly string folder = Path.Combine(AppContext.BaseDirectory, "World");

    readonly Dictionary<string, ITableData> tables = [];
    readonly Dictionary<string, HashSet<int>> keys = [];

    public WorldFiles()
    {
        foreach (var table in TableList.Registered.Concat(TableList.Others))
        {
            string file = Path.Combine(folder, table.GetTableName() + ".csv");
            if (!File.Exists(file)) continue;
            table.LoadData(File.OpenRead(file));
            tables[table.GetTableName()] = table;
        }
    }

    public static string Text(string file) => File.ReadAllText(Path.Combine(folder, file));

    public IEnumerable<ITableData> Tables => tables.Values;

    public IEnumerable<object> Rows(string table) => ((dynamic)tables[table]).Values;

    /// <summary>The numbers in a column of a table, by default its key.</summary>
    public HashSet<int> Keys(string source)
    {
        if (keys.TryGetValue(source, out var known)) return known;
        string[] parts = source.Split('.');
        return keys[source] = Rows(parts[0]).Select(row => Number(row, parts.Length > 1 ? parts[1] : Columns(parts[0])[0])).ToHashSet();
    }

    public IReadOnlyList<string> Columns(string table) =>
        (IReadOnlyList<string>)typeof(UnitTable).Assembly.GetType(table, true)!.GetProperty(nameof(UnitTable.ColumnNames))!.GetValue(null)!;

    public static int Number(object row, string column) => Convert.ToInt32(row.GetType().GetProperty(column)!.GetValue(row));

    public void Dispose()
    {
        foreach (var table in tables.Values) table.UnLoad();
    }
}
