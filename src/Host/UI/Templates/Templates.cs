using System.Reflection;

namespace Host;

/// <summary>
/// All templates that come from classes, by path and by class. Each is built when it is first asked for
/// and kept; whoever wants one copies it.
/// </summary>
public static class Templates
{
    private static readonly Dictionary<string, Type> paths = new(StringComparer.OrdinalIgnoreCase);
    private static readonly Dictionary<(Type, string), SceneObject> built = [];

    /// <summary>Gets every template when it is built, for what the game has on all of them.</summary>
    public static Action<SceneObject>? Finish { get; set; }

    /// <summary>The paths that classes stand for.</summary>
    public static IReadOnlyCollection<string> Paths => paths.Keys;

    /// <summary>Adds the marked classes of an assembly. Of several classes at one path the first one is its template.</summary>
    public static void AddFrom(Assembly assembly)
    {
        foreach (var type in assembly.GetTypes())
            foreach (var mark in type.GetCustomAttributes<TemplateAttribute>(inherit: false)) paths.TryAdd(mark.Path, type);
    }

    /// <summary>Answers the paths of marked classes for <see cref="BuiltIn"/> and bundles.</summary>
    public static IAssetSource Source { get; } = new ClassSource();

    public static bool Has(string path) => paths.ContainsKey(path);

    public static Type? TypeOf(string path) => paths.GetValueOrDefault(path);

    /// <summary>The template at a path, or nothing when no class stands for it.</summary>
    public static SceneObject? Find(string path) => paths.TryGetValue(path, out var type) ? Get(type, path) : null;

    public static SceneObject Get(Type type) => Get(type, type.GetCustomAttributes<TemplateAttribute>().FirstOrDefault()?.Path);

    public static SceneObject Get<T>() where T : Component => Get(typeof(T));

    private static SceneObject Get(Type type, string? path)
    {
        var key = (type, path ?? "");
        if (built.TryGetValue(key, out var template)) return template;
        built[key] = template = TemplateBuilder.Build(type, path);
        Finish?.Invoke(template);
        return template;
    }

    internal static void Reset()
    {
        // Classes stay as they are; only what was built may hold on to the old world.
        built.Clear();
    }

    private sealed class ClassSource : IAssetSource
    {
        public object? Load(string path, Type kind) => kind.IsAssignableFrom(typeof(SceneObject)) ? Find(path) : null;
    }
}
