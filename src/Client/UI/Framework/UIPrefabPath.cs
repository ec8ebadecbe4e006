using System.Reflection;
using Host;

/// <summary>Finds the template of a part of a window by its class. The paths are those of the Korean edition.</summary>
public static partial class UIPrefabPath
{
    private static readonly Dictionary<Type, string?> markedPaths = [];

    public static string GetPrefabPath<T>() => GetPrefabPath(typeof(T));
    public static string GetPrefabPath<T>(int index) => GetPrefabPath(typeof(T), index);

    public static string GetPrefabPath(Type typeUI) =>
        uiPrefabPath.GetValueOrDefault(typeUI.Name) ?? MarkedPath(typeUI) ?? GetPrefabPath(typeUI, 0);

    /// <summary>One of the class's templates; empty, and an error, when there is none of that number.</summary>
    public static string GetPrefabPath(Type typeUI, int index)
    {
        string failed = $"Cannot find [PrefabPaths] about <color=orange>{typeUI.Name}</color> class.";
        if (!uiPrefabPaths.TryGetValue(typeUI.Name, out var paths)) QelDebug.LogError(failed);
        else if (index >= paths.Count) QelDebug.LogError($"{failed} (index: {index})");
        else return paths[index];
        return "";
    }

    /// <summary>The path of the class's own template, when it has just one.</summary>
    private static string? MarkedPath(Type typeUI)
    {
        if (markedPaths.TryGetValue(typeUI, out string? path)) return path;
        var marks = typeUI.GetCustomAttributes<TemplateAttribute>(inherit: false).ToArray();
        return markedPaths[typeUI] = marks.Length == 1 ? marks[0].Path : null;
    }
}
