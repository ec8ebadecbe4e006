/// <summary>Reads the rows of a table from one form of file and hands them over in its order.</summary>
/// <remarks>A row that is handed over but not taken has a key that an earlier row holds: the load ends there with an error.</remarks>
public abstract class TableLoader<TValue> where TValue : class, IDesignTable, new()
{
    public static TableLoader<TValue> GetLoader() => new CSVDataLoader<TValue>();

    public abstract void LoadData(Stream stream, Func<TValue, bool> take);

    /// <summary>False when there is no such file.</summary>
    public abstract bool LoadData(string tablePath, string tableName, Func<TValue, bool> take);

    public abstract void ReadData(string tableName, Func<TValue, bool> take);
}
