using System.Globalization;
using FileSystem;
using Qel.Patch;

namespace BundleSystem.Datas;

/// <summary>Every pack of a patch, or those that are on the device: what is needed to fetch and to check each.</summary>
public partial class BundleList : Table<BundleList.Record>
{
    public class Record : TableRecord
    {
        public int id;
        public int type;
        public uint crc;
        public int ver;
        public int group;

        /// <summary>In megabytes.</summary>
        public float size;

        /// <summary>Still to be downloaded.</summary>
        public bool update;
        public string path = "";

        public Record Clone() => (Record)MemberwiseClone();

        public override void Serialize(BinaryWriter writer)
        {
            writer.Write(id);
            writer.Write(type);
            writer.Write(crc);
            writer.Write(ver);
            writer.Write(group);
            writer.Write(size);
            writer.Write(update);
            writer.Write(path);
        }

        public override void DeSerialize(BinaryReader reader)
        {
            id = reader.ReadInt32();
            type = reader.ReadInt32();
            crc = reader.ReadUInt32();
            ver = reader.ReadInt32();
            group = reader.ReadInt32();
            size = reader.ReadSingle();
            update = reader.ReadBoolean();
            path = reader.ReadString();
        }

        public override void Decord(string[] line)
        {
            if (line.Length < 8) throw new FormatException($"The bundle \"{string.Join(',', line)}\" has {line.Length} fields, not 8.");
            id = int.Parse(line[0], CultureInfo.InvariantCulture);
            type = int.Parse(line[1], CultureInfo.InvariantCulture);
            crc = uint.Parse(line[2], CultureInfo.InvariantCulture);
            ver = int.Parse(line[3], CultureInfo.InvariantCulture);
            group = int.Parse(line[4], CultureInfo.InvariantCulture);
            size = float.Parse(line[5], CultureInfo.InvariantCulture);
            update = bool.Parse(line[6]);
            path = line[7];
        }

        public override string Encord() => FormattableString.Invariant($"{id},{type},{crc},{ver},{group},{size},{update},{path}");
        public override string GetColumnNames() => "Id,Type,CRC,Ver,Group,Size,Update,Path";
        public override int GetKey() => id;
    }

    /// <summary>Adds a copy; two records with one id are an error.</summary>
    public void AddRecord(Record record) => records.Add(record.id, record.Clone());

    public Record? GetRecordByPath(string path) => records.Values.FirstOrDefault(r => r.path == path);

    /// <summary>Finds the record of a pack by that of another list; nothing when the device lacks its file.</summary>
    public Record? FindByBundlePath(Record record) =>
        File.Exists(PatchSystem.Instance!.setting.CombineBundlePath(record)) ? GetRecordByPath(record.path) : null;

    /// <summary>Marks the packs of a group that the device lacks or has in another state. No group stands for all without the
    /// voices.</summary>
    public void MarkForUpdate(BundleList oldList, eBundleGroup group)
    {
        foreach (var record in records.Values)
        {
            var own = (eBundleGroup)record.group;
            bool wanted =
                group == eBundleGroup.None
                    ? own is not (eBundleGroup.Voice_Kor or eBundleGroup.Voice_Eng or eBundleGroup.Voice_Jpn)
                    : own == group;
            record.update = wanted && oldList.FindByBundlePath(record)?.crc != record.crc;
        }
    }

    public List<Record> GetUpdateMarkRecords() => [.. records.Values.Where(static r => r.update)];

    /// <summary>Writes a list of the packs that aren't marked: those that the device has, and those nobody has asked for yet.</summary>
    public bool SerializeUnMarked(string filePath)
    {
        var list = new BundleList();
        foreach (var record in records.Values.Where(static r => !r.update)) list.AddRecord(record);
        return list.Serialize(filePath);
    }
}
