public sealed class CSVDataLoader<TValue> : TableLoader<TValue> where TValue : class, IDesignTable, new()
{
    public override void LoadData(Stream stream, Func<TValue, bool> take)
    {
        string table = typeof(TValue).Name;
        int line = 1;
        try
        {
            using (stream)
            using (var reader = new CsvReader(stream, table, TValue.ColumnNames))
            {
                reader.SkipHeader();
                while (reader.Read())
                {
                    line = reader.Line;
                    var row = new TValue();
                    row.SetData(reader.Current);
                    if (!take(row)) throw reader.Error(0, "this key is already taken");
                }
            }
        }
        catch (Exception e) when (e is IOException or InvalidDataException)
        {
            throw new TableException(table, line, null, "the file can't be read beyond this line", e);
        }
    }

    public override bool LoadData(string tablePath, string tableName, Func<TValue, bool> take)
    {
        string file = tablePath + tableName + ".csv";
        if (!File.Exists(file)) return false;
        LoadData(File.OpenRead(file), take);
        return true;
    }

    public override void ReadData(string tableName, Func<TValue, bool> take) =>
        LoadData(DataHost.OpenBuiltInText("Table/" + tableName) ?? throw new FileNotFoundException("There is no built-in table " + tableName), take);
}
