using System.Numerics;

namespace Host;

/// <summary>What an element is to the rules that place it.</summary>
public enum PartKind
{
    /// <summary>Takes no place: effects, groups, animators.</summary>
    Unseen,
    Text, Picture,
    /// <summary>A small sign that comes and goes in a corner.</summary>
    Mark,
    /// <summary>A message in place of content that is missing.</summary>
    Notice,
    /// <summary>A place into which code puts something.</summary>
    Holder,
    Button, Tab, Gauge, Input, List, Panel,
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

    /// <summary>What its field gets: the object, a component on it or a plain object.</summary>
    public object? Value { get; set; }

    /// <summary>For panels: how they look and are laid out.</summary>
    public Frame Frame { get; set; }

    /// <summary>How large it wants to be; 0 takes what there is.</summary>
    public Vector2 Size { get; set; }

    public List<Part> Inner { get; } = [];

    /// <summary>Where the inner parts hang: the element itself or the body in it.</summary>
    public SceneObject Body { get; set; }

    /// <summary>Key of the text that stands on it; see <see cref="Captions"/>.</summary>
    public string Caption { get; init; } = "";

    /// <summary>Called when the size is known, for what depends on it.</summary>
    public Action<Vector2>? Placed { get; set; }

    internal Box Area { get; set; }

    /// <summary>Elements beside or behind this one that belong to it: a caption, a frame.</summary>
    internal List<(UIRect Element, Func<Box, Box> Place)> Company { get; } = [];

    /// <summary>Free space at the left and the right of a row's middle: the part keeps its share of what lies between.</summary>
    internal (float Left, float Right)? Between { get; set; }

    /// <summary>What its company leaves of the area.</summary>
    internal Func<Box, Box>? Share { get; set; }

    public T Get<T>() where T : Component => Object.GetComponent<T>() ?? throw new InvalidOperationException($"'{Name}' has no {typeof(T).Name}.");
}

/// <summary>A rectangle on the way down the page: y grows downwards from the upper left corner of the element around it.</summary>
internal readonly record struct Box(float X, float Y, float W, float H)
{
    public Box Inset(float x, float y) => new(X + x, Y + y, MathF.Max(0, W - 2 * x), MathF.Max(0, H - 2 * y));

    /// <summary>Cuts a piece off and leaves a gap behind it; the piece and the rest.</summary>
    public (Box Piece, Box Others) Top(float h, float gap = 0) => (this with { H = MathF.Min(h, H) }, new(X, Y + h + gap, W, MathF.Max(0, H - h - gap)));
    public (Box Piece, Box Others) Left(float w, float gap = 0) => (this with { W = MathF.Min(w, W) }, new(X + w + gap, Y, MathF.Max(0, W - w - gap), H));
    public (Box Piece, Box Others) Bottom(float h, float gap = 0) => (new(X, Y + MathF.Max(0, H - h), W, MathF.Min(h, H)), this with { H = MathF.Max(0, H - h - gap) });
    public (Box Piece, Box Others) Right(float w, float gap = 0) => (new(X + MathF.Max(0, W - w), Y, MathF.Min(w, W), H), this with { W = MathF.Max(0, W - w - gap) });

    public Box Middle(float w, float h) => new(X + (W - w) / 2, Y + (H - h) / 2, w, h);
}
