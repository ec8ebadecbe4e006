using FileSystem;

namespace BattleSystem;

/// <summary>Notes on a battle for its developers, saved under the minute in which they were begun.</summary>
public class BattleLogs : Table<BattleLogs.Record>
{
    public const float FlushTime = 0;

    private readonly string timeStamp = DateTime.Now.ToString("yyyy-M-d(H-m)", System.Globalization.CultureInfo.InvariantCulture);

    public void FlushLog() => Save($"battlelog - {timeStamp}.csv");

    /// <summary>Only ever written.</summary>
    public class Record : TableRecord
    {
        public int index;
        public string time = "", logType = "", log = "";

        public override int GetKey() => index;
        public override string GetColumnNames() => "Index,Time,LogType,Log,Detail";
        public override string Encord() => $"{index},{time},{logType},{log},";
        public override void Decord(string[] line) { }
        public override void Serialize(BinaryWriter writer) { }
        public override void DeSerialize(BinaryReader reader) { }
    }
}
