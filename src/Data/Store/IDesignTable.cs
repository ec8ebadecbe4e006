/// <summary>A row of a design table.</summary>
public interface IDesignTable
{
    static abstract IReadOnlyList<string> ColumnNames { get; }

    /// <summary>Takes the columns from the reader's current record.</summary>
    void SetData(in CsvRecord csvRecord);

    /// <summary>Takes the columns from their binary form.</summary>
    void SetData(BinaryReader reader);

    /// <summary>Hands over the columns in their order.</summary>
    void WriteCells(ICellWriter writer);
}

public interface IDesignTable<TKey> : IDesignTable
{
    TKey Key { get; }
}
