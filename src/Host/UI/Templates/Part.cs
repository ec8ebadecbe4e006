using System.Numerics;

namespace Host;

/// <summary>What kind of element a widget is, which says how it shares the room of a row or column.</summary>
public enum PartKind
{
    /// <summary>Nothing is seen of it.</summary>
    Unseen,
    Text, Picture, Tab, Gauge, Input, List, Panel,
    /// <summary>Several elements of one kind.</summary>
    Group,
}

/// <summary>An element of a class on its way into the template.</summary>
public sealed class Part
{
    internal Part(string name, SceneObject o, Part? outer) => (Name, Object, Body, Outer) = (name, o, o, outer);

    public string Name { get; }

    public SceneObject Object { get; }

    /// <summary>The part whose element holds this one.</summary>
    public Part? Outer { get; }

    public PartKind Kind { get; set; }

    /// <summary>The class that the part is an instance of.</summary>
    public required Type Type { get; init; }

    /// <summary>The component on the object, or the plain object that the field gets.</summary>
    public object? Value { get; internal set; }

    /// <summary>How large it wants to be; 0 takes what there is.</summary>
    public Vector2 Size { get; set; }

    public List<Part> Inner { get; } = [];

    /// <summary>Where the inner parts hang: the element itself or the body in it.</summary>
    internal SceneObject Body { get; set; }

    /// <summary>Key of the text that stands on it; see <see cref="Captions"/>.</summary>
    public string Caption { get; init; } = "";

    /// <summary>Called when the size is known, for what depends on it.</summary>
    public Action<Vector2>? Placed { get; set; }

    /// <summary>For a class with a look: what it asks of its place, and its elements that aren't seen at first.</summary>
    internal Box? Look { get; set; }
    internal List<SceneObject> Hidden { get; } = [];

    /// <summary>What suits itself to the size that an element of the look got.</summary>
    internal List<(SceneObject Element, Action<Vector2> Suit)> Suited { get; } = [];

    internal bool HasBackdrop { get; set; }
    internal bool FillsScreen => HasBackdrop || Body != Object;

    public T Get<T>() where T : Component => Object.GetComponent<T>() ?? throw new InvalidOperationException($"'{Name}' has no {typeof(T).Name}.");
}
