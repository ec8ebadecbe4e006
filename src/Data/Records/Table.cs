using System.Collections;

namespace FileSystem;

/// <summary>Records sorted by their keys: one line each below a line of column names, or their number and then one after the other.</summary>
public class Table<RecordType> : FileAccessor where RecordType : TableRecord, new()
{
    public SortedDictionary<int, RecordType> records { get; private set; } = [];

    public RecordType? GetRecord(int key) => records.GetValueOrDefault(key);

    public void Insert(RecordType record)
    {
        if (!records.TryAdd(record.GetKey(), record)) DataHost.LogError("exist key : " + record.GetKey());
    }

    public void Remove(int key) => records.Remove(key);
    public void Clear() => records.Clear();
    public int GetRecordCount() => records.Count;

    /// <summary>Replaces all records by those of the text. The first of two with the same key counts.</summary>
    protected override bool OnLoad(string[] lines)
    {
        SortedDictionary<int, RecordType> loaded = [];
        foreach (string line in lines.Skip(1).Where(line => line != ""))
        {
            var record = new RecordType { table = this };
            record.Decord(line.Split(','));
            if (!loaded.TryAdd(record.GetKey(), record))
                DataHost.LogError($"Table records has already same key! (key: {record.GetKey()}, data: {line})");
        }
        records = loaded;
        return true;
    }

    protected override bool OnSave(TextWriter writer)
    {
        writer.WriteLine((records.Values.FirstOrDefault() ?? new RecordType { table = this }).GetColumnNames());
        foreach (var record in records.Values) writer.WriteLine(record.Encord());
        return true;
    }

    protected override void OnSerialize(BinaryWriter writer)
    {
        writer.Write(records.Count);
        foreach (var record in records.Values) record.Serialize(writer);
    }

    /// <summary>Adds the records of the binary form to those that the table holds.</summary>
    protected override void OnDeSerialize(BinaryReader reader)
    {
        for (var reading = OnDeSerializeAsync(reader, 0); reading.MoveNext();) { }
    }

    protected override IEnumerator OnDeSerializeAsync(BinaryReader reader, int count)
    {
        var loaded = new SortedDictionary<int, RecordType>(records);
        int total = reader.ReadInt32();
        if (total < 0) throw new InvalidDataException($"A file of {typeof(RecordType)} claims to hold {total} records.");
        for (int read = 1; read <= total; read++)
        {
            var record = new RecordType { table = this };
            record.DeSerialize(reader);
            loaded.Add(record.GetKey(), record);
            if (count > 0 && read % count == 0) yield return null;
        }
        records = loaded;
    }
}
