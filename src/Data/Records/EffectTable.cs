using System.Globalization;

/// <summary>Effect or projectile templates, how many of each to prepare, and when.</summary>
public sealed class EffectTable : FileSystem.Table<EffectTable.Record>
{
    public sealed class Record : FileSystem.TableRecord
    {
        public int id { get; set; }
        public string path { get; set; } = "";
        public int preload { get; set; }
        public string summary { get; set; } = "";

        /// <summary>Holds "LOBBY" for the effects of the lobby and "BATTLE" for those that a battle loads in advance.</summary>
        public string producetime { get; set; } = "";

        public override void Serialize(BinaryWriter writer)
        {
            writer.Write(id);
            writer.Write(path);
            writer.Write(preload);
            writer.Write(summary);
            writer.Write(producetime);
        }

        public override void DeSerialize(BinaryReader reader)
        {
            id = reader.ReadInt32();
            path = reader.ReadString();
            preload = reader.ReadInt32();
            summary = reader.ReadString();
            producetime = reader.ReadString();
        }

        public override void Decord(string[] line)
        {
            if (line.Length < 5) throw new FormatException($"The effect \"{string.Join(',', line)}\" has {line.Length} fields, not 5.");
            id = int.Parse(line[0], CultureInfo.InvariantCulture);
            path = line[1];
            preload = int.Parse(line[2], CultureInfo.InvariantCulture);
            summary = line[3];
            producetime = line[4];
        }

        public override string Encord() => $"{id},{path},{preload},{summary},{producetime},";
        public override string GetColumnNames() => "Index,Path,Preload,Summary,Produce_time";
        public override int GetKey() => id;
    }
}
