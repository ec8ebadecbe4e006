using System.Numerics;
using System.Runtime.CompilerServices;

namespace Host;

/// <summary>An element of a look, with what it asks of the box that takes it in.</summary>
public sealed partial class Box
{
    private readonly Part part;
    private Vector2 exact;
    private float growth, most;

    /// <summary>An empty element.</summary>
    public Box(string name) : this(new Part(name, new SceneObject(name, Current.Root, ui: true), null) { Type = typeof(SceneObject) }) { }

    internal Box(Part made) => part = made;

    public SceneObject Element => part.Object;

    /// <summary>The size that it has unless its content or its place make it larger.</summary>
    public Vector2 Least { get; set; }

    /// <summary>In a row it takes a share of the free width.</summary>
    public bool FillsWidth { get; set; }

    /// <summary>In a column it takes a share of the free height, and so does the column.</summary>
    public bool FillsHeight { get; set; }

    /// <summary>In a row it is as high as the row.</summary>
    public bool Stretches { get; set; }

    /// <summary>The box is or holds something without a height of its own, such as a list.</summary>
    public bool NeedsRoom { get; set; }

    /// <summary>What lies in it has places of its own. As the outermost box it just fills its class, where code may then put more.</summary>
    public bool HasPlaces { get; init; }

    public Box Width(float width) => With(() => (exact.X, most) = (width, 0));

    /// <summary>As wide as the room that it lies in, within these limits.</summary>
    public Box Width(float least, float most) => With(() => (exact.X, this.most) = (least, most));

    public Box Height(float height) => With(() => exact.Y = height);

    public Box Size(float side) => Width(side).Height(side);

    /// <summary>Takes the room that is left in its row or column; several share it by their weights.</summary>
    public Box Grow(float weight = 1) => With(() => growth = weight);

    /// <summary>Only as large as its content, where it would take a share.</summary>
    public Box Hug() => With(() => (FillsWidth, FillsHeight, Stretches, growth) = (false, false, false, 0));

    /// <summary>Not there until code shows it; its neighbours close the gap.</summary>
    public Box Hidden() => With(() =>
    {
        Element.SetActive(false);
        Current.Part.Hidden.Add(Element);
    });

    /// <summary>Hears how large the element has become, for what depends on it; maybe several times.</summary>
    public Box Suits(Action<Vector2> size) => With(() => Current.Part.Suited.Add((Element, size)));

    /// <summary>Hands out the element, its transform or a component on it, which is added if need be.</summary>
    /// <remarks>The element takes the name of the field; a button keeps that of its operation.</remarks>
    public Box As<T>(out T field, [CallerArgumentExpression(nameof(field))] string name = "") where T : HostObject?
    {
        if (Element.GetComponent<Button>() is not { OnClick.Bound.Count: > 0 } && TemplateBuilder.Fields(Owner).Any(f => f.Name == name)) Element.Name = name;
        field = (T)TemplateBuilder.FitTo(typeof(T), Element);
        return this;
    }

    public Box Named(string name) => With(() => Element.Name = name);

    /// <summary>A click calls an operation of the component; a toggle calls it when it is turned on.</summary>
    public Box OnClick(Action operation) => Calls(operation, null);

    public Box OnClick<T>(Action<T> operation, T value) => Calls(operation, value);

    /// <summary>For toggles: both changes are told.</summary>
    public Box OnChange(Action<bool> operation) => Calls(operation, null);

    /// <summary>Lays another box over this one, where it takes no room: a dot in a corner, a cover, a notice.</summary>
    public Box Over(Box above, Alignment at = Alignment.MiddleCenter, float inset = 0)
    {
        var layer = new SceneObject("over", Element, ui: true);
        layer.Rect.Fill(inset);
        layer.AddComponent<LayoutElement>().IgnoresLayout = true;
        layer.AddComponent<StackLayout>().ChildAlignment = at;
        above.PutInto(layer, along: null, hugs: at != Alignment.MiddleCenter);
        return this;
    }

    /// <summary>The component whose operation that is. Templates keep calls by name, so nothing else can be called.</summary>
    public static Component TargetOf(Delegate operation) => operation.Target as Component ?? throw new InvalidOperationException(
        $"{Owner.Name}: '{operation.Method.Name}' must be an operation of the component, or a lambda that uses its members and no local values.");

    private Box Calls(Delegate operation, object? value) => With(() => TemplateBuilder.Call(part, TargetOf(operation), operation.Method, value));

    private Box With(Action change)
    {
        change();
        return this;
    }
}
