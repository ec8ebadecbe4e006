using System.Collections.Concurrent;
using System.Reflection;

namespace Host;

/// <summary>Finds components and their values by name, for content that is written as text.</summary>
public static class ComponentNames
{
    private static readonly Dictionary<string, Type> types = [];
    private static readonly ConcurrentDictionary<(Type, string), (Type, Action<Component, object?>)> members = new();

    static ComponentNames() => AddFrom(typeof(ComponentNames).Assembly);

    /// <summary>Adds the components of an assembly. Of several with one name the first counts.</summary>
    public static void AddFrom(Assembly assembly)
    {
        foreach (var type in assembly.GetTypes())
            if (type.IsSubclassOf(typeof(Component)) && !type.IsAbstract && !type.ContainsGenericParameters) types.TryAdd(type.Name, type);
    }

    public static Type Find(string name) => types.GetValueOrDefault(name) ?? throw new FormatException($"There is no component '{name}'.");

    /// <summary>The property or marked field of that name, whatever the case of its letters.</summary>
    internal static (Type Kind, Action<Component, object?> Set) Member(Type type, string name) => members.GetOrAdd((type, name), static key =>
    {
        var (type, name) = key;
        if (type.GetProperty(name, BindingFlags.Public | BindingFlags.Instance | BindingFlags.IgnoreCase) is { CanWrite: true } property)
            return (property.PropertyType, property.SetValue);
        var field = Array.Find(Copier.SetFields(type), f => f.Name.Equals(name, StringComparison.OrdinalIgnoreCase));
        return field is not null ? (field.FieldType, field.SetValue) : throw new FormatException($"{type.Name} has no '{name}'.");
    });
}
