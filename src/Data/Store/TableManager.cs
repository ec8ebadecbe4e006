/// <summary>The registered design tables in their fixed order.</summary>
public sealed class TableManager
{
    readonly IReadOnlyList<ITableData> tableList = TableList.Registered;
    readonly Dictionary<string, ITableData> tableDic;

    TableManager() => tableDic = tableList.ToDictionary(table => table.GetTableName() + ".csv");

    public static TableManager Instance => field ??= new();

    /// <summary>Replaces the rows of the table with that file name. False when no table has it.</summary>
    /// <exception cref="TableException">The file can't be used; the table keeps its rows.</exception>
    public static bool LoadTable(string tableName, Stream stream)
    {
        if (!Instance.tableDic.TryGetValue(tableName, out var table)) return false;
        table.LoadData(stream);
        return true;
    }

    public static void UnloadAll()
    {
        foreach (var table in Instance.tableList) table.UnLoad();
    }
}
