using System.Text.Json.Serialization;

namespace Server.Storage;

/// <summary>
/// Nobody calls this: it names the kinds of values in records, so that the code that reads them is compiled with the program. The
/// reader finds its classes only while it runs, and hundreds of methods were compiled at each start.
/// </summary>
[JsonSourceGenerationOptions(GenerationMode = JsonSourceGenerationMode.Metadata)]
[JsonSerializable(typeof(RecordValues))]
internal sealed partial class RecordCode : JsonSerializerContext;

internal sealed class RecordValues
{
    public byte Byte { get; set; }
    public sbyte SignedByte { get; set; }
    public short Short { get; set; }
    public int Int { get; set; }
    public long Long { get; set; }
    public long? PerhapsLong { get; set; }
    public DateTime Time { get; set; }
    public DateTime? PerhapsTime { get; set; }
    public List<int> Ints { get; set; } = [];
    public List<long> Longs { get; set; } = [];
    public Dictionary<string, long> LongByName { get; set; } = [];
    public Dictionary<string, DateTime> TimeByName { get; set; } = [];
    public Dictionary<int, DateTime> TimeByNumber { get; set; } = [];
}
