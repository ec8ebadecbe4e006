using System.Text.Json.Serialization;
using System.Text.Json;
using Host;

namespace DesignConfig;

/// <summary>Reads design configs from the built-in texts.</summary>
public static class DesignConfigLoader
{
    /// <summary>Null when there is no such config.</summary>
    public static T? Load<T>(string directory, string fileName) where T : class =>
        BuiltIn.Load<TextAsset>($"{directory}/{fileName}") is { } asset
            ? (T?)JsonSerializer.Deserialize(asset.Text, typeof(T), DesignConfigs.Default) : null;
}

/// <summary>"#RRGGBB" or "#RRGGBBAA".</summary>
internal sealed class ColorConverter : JsonConverter<Color>
{
    public override Color Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => Color.Hex(reader.GetString());
    public override void Write(Utf8JsonWriter writer, Color value, JsonSerializerOptions options) =>
        writer.WriteStringValue("#" + value.ToHex());
}
