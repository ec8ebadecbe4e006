using System.Text.Json.Serialization;
using System.Text.Json;
using Host;

namespace DesignConfig;

/// <summary>Reads design configs from the built-in texts: JSON that names only the values that differ from the defaults.</summary>
public static class DesignConfigLoader
{
    public static readonly JsonSerializerOptions Options = new()
    {
        IncludeFields = true,
        PreferredObjectCreationHandling = JsonObjectCreationHandling.Populate,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        ReadCommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
        Converters = { new JsonStringEnumConverter(), new ColorConverter() }
    };

    /// <summary>Null when there is no such config.</summary>
    public static T? Load<T>(string directory, string fileName) where T : class =>
        BuiltIn.Load<TextAsset>($"{directory}/{fileName}") is { } asset ? JsonSerializer.Deserialize<T>(asset.Text, Options) : null;

    /// <summary>"#RRGGBB" or "#RRGGBBAA".</summary>
    sealed class ColorConverter : JsonConverter<Color>
    {
        public override Color Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => Color.Hex(reader.GetString());
        public override void Write(Utf8JsonWriter writer, Color value, JsonSerializerOptions options) =>
            writer.WriteStringValue("#" + value.ToHex());
    }
}
