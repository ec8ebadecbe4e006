using System.Text.Json;
using System.Text.Json.Serialization;

namespace DesignConfig;

/// <summary>Reads design configs from the built-in texts: JSON that names only the values that differ from the defaults.</summary>
public static class DesignConfigLoader
{
    static readonly JsonSerializerOptions options = new()
    {
        IncludeFields = true,
        PreferredObjectCreationHandling = JsonObjectCreationHandling.Populate,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        ReadCommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
        Converters = { new JsonStringEnumConverter(), new RgbaConverter() }
    };

    /// <summary>Null when there is no such config.</summary>
    public static T? Load<T>(string directory, string fileName) where T : class
    {
        using var stream = DataHost.OpenBuiltInText(directory + "/" + fileName);
        return stream == null ? null : JsonSerializer.Deserialize<T>(stream, options);
    }

    sealed class RgbaConverter : JsonConverter<Rgba>
    {
        public override Rgba Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => Rgba.Parse(reader.GetString());
        public override void Write(Utf8JsonWriter writer, Rgba value, JsonSerializerOptions options) => writer.WriteStringValue(value.ToString());
    }
}

/// <summary>Values that designers set beside the tables. Each config is loaded when it is first asked for; without a file it has its defaults.</summary>
public abstract class ConfigAsset<T> where T : ConfigAsset<T>, new()
{
    const string DIRECTORY = "designconfig";
    static readonly string FILE_NAME = typeof(T).Name.ToLowerInvariant();
    static T? config_;

    public static T Config => config_ ??= DesignConfigLoader.Load<T>(DIRECTORY, FILE_NAME) ?? new T();
}
