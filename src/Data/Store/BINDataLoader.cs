/// <summary>Reads tables from their binary form: the rows back to back, with nothing around them.</summary>
public sealed class BINDataLoader<TValue> : TableLoader<TValue> where TValue : class, IDesignTable, new()
{
    public override void LoadData(Stream stream, Func<TValue, bool> take) { }

    public override bool LoadData(string tablePath, string tableName, Func<TValue, bool> take)
    {
        string file = tablePath + "database/" + tableName + ".bin";
        if (!File.Exists(file)) return false;
        using var reader = new BinaryReader(new MemoryStream(File.ReadAllBytes(file)));
        for (int number = 1; reader.BaseStream.Position < reader.BaseStream.Length; number++)
        {
            var row = new TValue();
            try
            {
                row.SetData(reader);
            }
            catch (Exception e) when (e is EndOfStreamException or FormatException)
            {
                throw new TableException(tableName, number, null, "the file ends inside this row", e);
            }
            if (!take(row)) throw new TableException(tableName, number, TValue.ColumnNames[0], "this key is already taken");
        }
        return true;
    }

    public override void ReadData(string tableName, Func<TValue, bool> take) { }
}
