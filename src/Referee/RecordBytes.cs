/*
 * Turns a record into bytes and back through a buffer, because the worlds share no record types
 * and only bytes can cross.
 */
using Halvex;
using Buffer = Halvex.Buffer;

namespace Referee;

/// <summary>A record on its way from one world to the other.</summary>
internal static class RecordBytes
{
    public static byte[] Wrap(Cell record)
    {
        using var buffer = new Buffer();
        record.Serialize(new Serializer(buffer));
        return buffer.ToArray();
    }

    public static T Unwrap<T>(byte[] bytes) where T : Cell, new()
    {
        using var buffer = new Buffer();
        buffer.Write(bytes);
        // Writing leaves the position at the end, and reading must begin at the start.
        buffer.Rewind();
        var record = new T();
        record.Deserialize(new Deserializer(buffer));
        return record;
    }
}
