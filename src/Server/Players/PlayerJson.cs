/*
 * Converts a player to indented JSON and back with one shared set of options, whose modifier
 * reshapes the types derived from Cell.
 */
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;
using Halvex;

namespace Server.Players;

/// <summary>Players as readable JSON. Records write the fields that were set, as they do on the wire.</summary>
internal static class PlayerJson
{
    private static readonly JsonSerializerOptions options = new()
    {
        WriteIndented = true,
        IgnoreReadOnlyProperties = true,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { WriteSetFieldsOnly } },
    };

    public static byte[] Write(Player player) => JsonSerializer.SerializeToUtf8Bytes(player, options);

    public static Player? Read(byte[] text) => JsonSerializer.Deserialize<Player>(text, options);

    private static void WriteSetFieldsOnly(JsonTypeInfo type)
    {
        if (!typeof(Cell).IsAssignableFrom(type.Type)) return;
        for (int i = type.Properties.Count - 1; i >= 0; i--)
        {
            var property = type.Properties[i];
            // A property X stays only if the class also has HasX, and is written only while HasX
            // is true. The lookup takes the JSON name for the C# name, so a camel-case naming
            // policy would drop them.
            if (type.Type.GetProperty("Has" + property.Name) is not { } isSet) type.Properties.RemoveAt(i);
            else property.ShouldSerialize = (record, _) => (bool)isSet.GetValue(record)!;
        }
    }
}
