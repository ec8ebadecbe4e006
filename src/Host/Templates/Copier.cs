using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;

namespace Host;

/// <summary>A value of a component that belongs to its template: copies start with it, filled before their creation step.</summary>
[AttributeUsage(AttributeTargets.Field)]
public class SetAttribute : Attribute;

/// <summary>A value that needs care when it is copied with its owner.</summary>
public interface ICopied
{
    object CopyFor(CopyMap map);
}

/// <summary>Finds for an object of the source tree its counterpart in the copy; others stay as they are.</summary>
public sealed class CopyMap
{
    private readonly Dictionary<object, object> counterparts = new(ReferenceEqualityComparer.Instance);

    internal void Add(object from, object to) => counterparts[from] = to;

    public object? Map(object? value) => value switch
    {
        HostObject o => counterparts.GetValueOrDefault(o, o),
        ICopied c => c.CopyFor(this),
        Array a => MapArray(a),
        IList { IsFixedSize: false } list => MapList(list),
        null or string => value,
        _ when !value.GetType().IsValueType && Copier.SetFields(value.GetType()).Length > 0 => MapPlain(value),
        _ => value,
    };

    // A plain object with marked fields belongs to its component, like a list.
    private object MapPlain(object from)
    {
        if (counterparts.TryGetValue(from, out var known)) return known;
        var to = Activator.CreateInstance(from.GetType(), nonPublic: true)!;
        Add(from, to);
        foreach (var field in Copier.SetFields(from.GetType())) field.SetValue(to, Map(field.GetValue(from)));
        return to;
    }

    private Array MapArray(Array from)
    {
        var to = (Array)from.Clone();
        if (to.Rank == 1 && !from.GetType().GetElementType()!.IsValueType)
            for (int i = 0; i < to.Length; i++) to.SetValue(Map(from.GetValue(i)), i);
        return to;
    }

    private IList MapList(IList from)
    {
        var to = (IList)Activator.CreateInstance(from.GetType())!;
        foreach (var item in from) to.Add(Map(item));
        return to;
    }
}

/// <summary>
/// Copies a tree of objects. References that point into the tree point into the copy afterwards,
/// and no hook of the copy runs before all its values are filled.
/// </summary>
public static class Copier
{
    private static readonly ConcurrentDictionary<Type, FieldInfo[]> fields = new();

    public static SceneObject Copy(SceneObject source, SceneObject? parent = null)
    {
        var map = new CopyMap();
        bool intoTemplate = parent is not null && parent.Dormant;
        var scene = parent is not null ? parent.Scene : Scenes.Active;
        var copy = Shape(source, scene, map);
        Fill(source, copy, map);
        if (parent is not null) copy.Transform.SetParent(parent.Transform, keepWorldPlace: false);
        if (!intoTemplate)
        {
            Wake(copy);
            if (parent is null) scene.AddRoot(copy);
            copy.UpdateActive();
        }
        return copy;
    }

    private static SceneObject Shape(SceneObject from, Scene scene, CopyMap map)
    {
        var to = new SceneObject(from.Name, scene, from.Transform is UIRect, dormant: true) { Layer = from.Layer, Tag = from.Tag };
        to.SetActive(from.ActiveSelf);
        map.Add(from, to);
        map.Add(from.Transform, to.Transform);
        foreach (var c in from.Components)
        {
            if (c is Transform) continue;
            var made = to.Attach((Component)Activator.CreateInstance(c.GetType(), nonPublic: true)!);
            made.Enabled = c.Enabled;
            map.Add(c, made);
        }
        foreach (var child in from.Transform.Children)
            Shape(child.SceneObject, scene, map).Transform.SetParent(to.Transform, keepWorldPlace: false);
        return to;
    }

    private static void Fill(SceneObject from, SceneObject to, CopyMap map)
    {
        to.Transform.CopyPlace(from.Transform);
        for (int i = 1; i < from.Components.Count; i++)
            foreach (var field in SetFields(from.Components[i].GetType()))
                field.SetValue(to.Components[i], map.Map(field.GetValue(from.Components[i])));
        for (int i = 0; i < from.Transform.ChildCount; i++)
            Fill(from.Transform.GetChild(i).SceneObject, to.Transform.GetChild(i).SceneObject, map);
    }

    private static void Wake(SceneObject o)
    {
        o.Dormant = false;
        for (int i = 0; i < o.Transform.ChildCount; i++) Wake(o.Transform.GetChild(i).SceneObject);
    }

    internal static FieldInfo[] SetFields(Type type) => fields.GetOrAdd(type, static t =>
    {
        var found = new List<FieldInfo>();
        for (Type? at = t; at is not null && at != typeof(HostObject); at = at.BaseType)
            found.AddRange(at.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
                .Where(f => f.IsDefined(typeof(SetAttribute), inherit: true)));
        return [.. found];
    });
}
