/// <summary>A design table whatever its rows are.</summary>
public abstract class ITableData
{
    public abstract int Count { get; }
    public abstract string GetTableName();
    public abstract void UnLoad();

    /// <summary>Loads the patched file. False when there is none: the table then keeps its rows.</summary>
    public abstract bool LoadData();
    public abstract void LoadData(Stream stream);

    /// <summary>Loads the patched file, or empties the table when there is none.</summary>
    public void LoadOrEmpty()
    {
        if (!LoadData()) UnLoad();
    }

    /// <summary>Loads the text that the program was built with.</summary>
    public abstract void ReadData();

    /// <summary>Writes the header and all rows as a table file.</summary>
    public abstract void WriteData(TextWriter writer);
}
