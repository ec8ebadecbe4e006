/// <summary>
/// The rows of one design table, found by key and listed in the order of the file. A load that fails leaves the rows in use as they were.
/// </summary>
public class TableData<TKey, TValue> : ITableData where TKey : notnull where TValue : class, IDesignTable<TKey>, new()
{
    public delegate void NotFoundLog(string tableName, TKey index);

    readonly string tableName_;
    readonly TValue defaultValue_;
    readonly TableLoader<TValue> tableLoader_ = TableLoader<TValue>.GetLoader();
    OrderedDictionary<TKey, TValue> table_ = [];
    NotFoundLog? onNotFoundDelegate_;

    public TableData(string tableName, TValue defaultValue)
    {
        tableName_ = tableName;
        defaultValue_ = defaultValue;
        onNotFoundDelegate_ = DefaultNotFoundLog;
    }

    public override int Count => table_.Count;
    public OrderedDictionary<TKey, TValue>.ValueCollection Values => table_.Values;
    public NotFoundLog? OnNotFoundDelegate { set => onNotFoundDelegate_ = value; }

    public override string GetTableName() => tableName_;

    /// <summary>The row of the key, or the default row: never null.</summary>
    public TValue GetData(TKey key)
    {
        if (table_.TryGetValue(key, out var row)) return row;
        onNotFoundDelegate_?.Invoke(tableName_, key);
        return defaultValue_;
    }

    public void AddData(TKey key, TValue value) => table_.Add(key, value);

    public override void UnLoad() => table_ = [];

    public override bool LoadData()
    {
        OrderedDictionary<TKey, TValue> rows = [];
        if (!tableLoader_.LoadData(DataHost.DocumentsFolder(), tableName_, row => rows.TryAdd(row.Key, row))) return false;
        table_ = rows;
        return true;
    }

    public override void LoadData(Stream stream)
    {
        OrderedDictionary<TKey, TValue> rows = [];
        tableLoader_.LoadData(stream, row => rows.TryAdd(row.Key, row));
        table_ = rows;
    }

    public override void ReadData()
    {
        OrderedDictionary<TKey, TValue> rows = [];
        tableLoader_.ReadData(tableName_, row => rows.TryAdd(row.Key, row));
        table_ = rows;
    }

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

    void DefaultNotFoundLog(string tableName, TKey key) =>
        DataHost.LogError($"- 테이블[<color=orange>{tableName}</color>] 데이터 [<color=cyan>{key}</color>] - 메모리에 해당 데이터가 없음");
}
