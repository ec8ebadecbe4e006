/// <summary>
/// The rows of one design table, found by key and listed in the order of the file. A load that fails leaves the rows in use as they were.
/// </summary>
public class TableData<TKey, TValue> : ITableData where TKey : notnull where TValue : class, IDesignTable<TKey>, new()
{
    public delegate void NotFoundLog(string tableName, TKey index);

    readonly string tableName_;
    readonly TValue defaultValue_;
    readonly TableLoader<TValue> tableLoader_ = TableLoader<TValue>.GetLoader();
    TableRows<TKey, TValue> table_ = new();
    NotFoundLog? onNotFoundDelegate_;

    public TableData(string tableName, TValue defaultValue)
    {
        tableName_ = tableName;
        defaultValue_ = defaultValue;
        onNotFoundDelegate_ = DefaultNotFoundLog;
    }

    public override int Count => table_.Values.Count;
    public IReadOnlyList<TValue> Values => table_.Values;
    public NotFoundLog? OnNotFoundDelegate { set => onNotFoundDelegate_ = value; }

    public override string GetTableName() => tableName_;

    public TValue DefaultRow => defaultValue_;

    /// <summary>The row of the key, or the default row: never null.</summary>
    public TValue GetData(TKey key)
    {
        if (table_.TryGetValue(key, out var row)) return row;
        onNotFoundDelegate_?.Invoke(tableName_, key);
        return defaultValue_;
    }

    /// <summary>The row of the key, or null: for keys that may have none.</summary>
    public TValue? FindData(TKey key) => table_.TryGetValue(key, out var row) ? row : null;

    public void AddData(TKey key, TValue value)
    {
        if (!table_.TryAdd(key, value)) throw new ArgumentException($"{tableName_} already has a row {key}");
    }

    public override void UnLoad() => table_ = new();

    public override bool LoadData() => Replace(take => tableLoader_.LoadData(DataHost.DocumentsFolder(), tableName_, take));

    public override void LoadData(Stream stream) => Replace(take =>
    {
        tableLoader_.LoadData(stream, take);
        return true;
    });

    public override void ReadData() => Replace(take =>
    {
        tableLoader_.ReadData(tableName_, take);
        return true;
    });

    public override void WriteData(TextWriter writer)
    {
        var csv = new CsvWriter(writer);
        foreach (string column in TValue.ColumnNames) csv.Write(column);
        csv.EndRecord();
        foreach (var row in table_.Values)
        {
            row.WriteCells(csv);
            csv.EndRecord();
        }
    }

    bool Replace(Func<Func<TValue, bool>, bool> load)
    {
        var rows = new TableRows<TKey, TValue>();
        if (!load(row => rows.TryAdd(row.Key, row))) return false;
        rows.Trim();
        table_ = rows;
        return true;
    }

    void DefaultNotFoundLog(string tableName, TKey key) =>
        DataHost.LogError($"- 테이블[<color=orange>{tableName}</color>] 데이터 [<color=cyan>{key}</color>] - 메모리에 해당 데이터가 없음");
}
