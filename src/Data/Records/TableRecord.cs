namespace FileSystem;

/// <summary>A record of a <see cref="Table{RecordType}"/>.</summary>
public abstract class TableRecord
{
    /// <summary>The table that read the record.</summary>
    public FileAccessor? table { get; set; }

    public abstract void Serialize(BinaryWriter writer);
    public abstract void DeSerialize(BinaryReader reader);

    /// <summary>Takes the fields of one line of text.</summary>
    public abstract void Decord(string[] line);

    /// <summary>The record as a line of text. No field can hold a comma.</summary>
    public abstract string Encord();
    public abstract string GetColumnNames();
    public abstract int GetKey();
}
