using System.Numerics;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;
using DesignConfig;
using Host;
using Qel.GameTrigger;

/// <summary>
/// Reads what is in content/scripts: JSON in which "is" names the class of a trigger, condition, action, step or clip, and comes first.
/// Only classes of the kind that belongs in a place are accepted there.
/// </summary>
public static class ScriptFiles
{
    private const string Folder = "scripts/";

    private static readonly Type[] families =
    [
        typeof(GameTrigger),
        typeof(GameCondition),
        typeof(GameAction),
        typeof(BaseDialogueAction),
        typeof(TimelineClip),
    ];

    private static readonly JsonSerializerOptions options = new()
    {
        IncludeFields = true,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        ReadCommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { NameKinds } },
        Converters = { new JsonStringEnumConverter(), new ColorConverter(), new VectorConverter() },
    };

    /// <summary>The paths of all files below a folder.</summary>
    public static IEnumerable<string> In(string folder) =>
        from name in typeof(ScriptFiles).Assembly.GetManifestResourceNames()
        where name.StartsWith(Folder + folder + "/", StringComparison.Ordinal)
        select name[Folder.Length..];

    /// <summary>New objects each time, so nothing is left of an earlier run; none without such a file.</summary>
    public static T? Load<T>(string path) where T : class
    {
        using var stream = typeof(ScriptFiles).Assembly.GetManifestResourceStream(Folder + path);
        return stream == null ? null : JsonSerializer.Deserialize<T>(stream, options);
    }

    public static T Parse<T>(string text) => JsonSerializer.Deserialize<T>(text, options)!;

    private static void NameKinds(JsonTypeInfo info)
    {
        if (!families.Contains(info.Type)) return;
        info.PolymorphismOptions = new() { TypeDiscriminatorPropertyName = "is" };
        foreach (var kind in typeof(ScriptFiles).Assembly.GetTypes().Where(kind => kind.IsSubclassOf(info.Type) && !kind.IsAbstract))
            info.PolymorphismOptions.DerivedTypes.Add(new(kind, kind.Name));
    }

    /// <summary>[x, y] or [x, y, z].</summary>
    private sealed class VectorConverter : JsonConverter<Vector3>
    {
        public override Vector3 Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            JsonSerializer.Deserialize<float[]>(ref reader) is [var x, var y, .. var z]
                ? new(x, y, z.FirstOrDefault())
                : throw new JsonException("A place needs two or three numbers.");

        public override void Write(Utf8JsonWriter writer, Vector3 value, JsonSerializerOptions options) =>
            JsonSerializer.Serialize(writer, (float[])[value.X, value.Y, value.Z]);
    }
}
