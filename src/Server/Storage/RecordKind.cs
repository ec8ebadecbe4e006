using System.Reflection;
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;
using Halvex;

namespace Server.Storage;

/// <summary>A saved class, and how its objects become JSON. Wire records write the fields that were set, as they do on the wire.</summary>
internal sealed class RecordKind
{
    private static readonly JsonSerializerOptions options = new()
    {
        IncludeFields = true,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { KeepStateOnly } },
    };

    private static readonly Dictionary<string, RecordKind> known = [];

    /// <summary>Finds out how all kinds become JSON. The first player to come in would wait for it.</summary>
    public static readonly Lazy<Task> Ahead = new(static () => Task.Run(static () =>
    {
        options.MakeReadOnly();
        foreach (var type in typeof(RecordKind).Assembly.GetTypes())
            if (type.IsDefined(typeof(SavedAttribute))) options.GetTypeInfo(type);
    }));

    private readonly Type type;

    private RecordKind(Type type)
    {
        var saved = type.GetCustomAttribute<SavedAttribute>() ?? throw new InvalidOperationException($"{type.Name} lacks [Saved].");
        (this.type, Name, OnDisk) = (type, saved.Kind, saved.OnDisk);
        lock (known)
        {
            if (!known.TryAdd(Name, this)) throw new InvalidOperationException($"{type.Name} and {known[Name].type.Name} are both saved as {Name}.");
        }
    }

    public string Name { get; }

    public bool OnDisk { get; }

    /// <summary>A record that was looked at but never changed; it needs no place in the file.</summary>
    public byte[] Untouched => field ??= Write(Activator.CreateInstance(type)!);

    public static RecordKind Of<T>() => Cached<T>.Kind;

    public byte[] Write(object record) => JsonSerializer.SerializeToUtf8Bytes(record, type, options);

    public object Read(byte[] text) => JsonSerializer.Deserialize(text, type, options)!;

    /// <summary>Leaves out what is computed, and lets properties without a setter come back too.</summary>
    private static void KeepStateOnly(JsonTypeInfo info)
    {
        if (info.Kind != JsonTypeInfoKind.Object) return;
        for (int i = info.Properties.Count - 1; i >= 0; i--)
        {
            var property = info.Properties[i];
            bool keep = typeof(Cell).IsAssignableFrom(info.Type) ? WriteWhenSet(info.Type, property) : MakeSettable(property);
            if (!keep) info.Properties.RemoveAt(i);
        }
    }

    private static bool WriteWhenSet(Type cell, JsonPropertyInfo property)
    {
        if (cell.GetProperty("Has" + property.Name) is not { } isSet) return false;
        property.ShouldSerialize = (record, _) => (bool)isSet.GetValue(record)!;
        return true;
    }

    private static bool MakeSettable(JsonPropertyInfo property)
    {
        if (property.Set is not null || property.DeclaringType.IsValueType) return true;
        var storage = property.AttributeProvider as FieldInfo
            ?? property.DeclaringType.GetField($"<{property.Name}>k__BackingField", BindingFlags.Instance | BindingFlags.NonPublic);
        if (storage is not null) property.Set = storage.SetValue;
        return storage is not null;
    }

    private static class Cached<T>
    {
        public static readonly RecordKind Kind = new(typeof(T));
    }
}
