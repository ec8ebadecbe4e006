namespace Host;

/// <summary>What an <see cref="IDesigned"/> window or part looks like from outside. A class with a look needs none.</summary>
public enum Frame
{
    /// <summary>Nothing is drawn and nothing is reserved: for screens over the world.</summary>
    Bare,
    /// <summary>A panel in the middle; the rest of the screen is dimmed.</summary>
    Popup,
    /// <summary>A line of a list.</summary>
    Row,
    /// <summary>An upright cell of a grid.</summary>
    Card,
    /// <summary>A part of a window.</summary>
    Panel,
    /// <summary>A small panel that is as large as its text.</summary>
    Tip,
}

/// <summary>
/// The class is the source of the template at a path. Its marked fields become elements, its marked
/// operations are called by clicks.
/// </summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public sealed class TemplateAttribute(string path, Frame frame = Frame.Panel) : Attribute
{
    public string Path => path;
    public Frame Frame => frame;

    /// <summary>Size in canvas units; 0 leaves it to the content.</summary>
    public float Width { get; init; }
    public float Height { get; init; }
}

/// <summary>
/// The field is an element of the template; copies of the template find their own elements in it. In a class with a look,
/// the look fills it and the values of this mark say nothing. Elsewhere it is made here, a list with so many elements.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class UiAttribute(int count = 0) : SetAttribute
{
    public int Count => count;

    /// <summary>Name of the field whose element holds this one. Of two lists, each holds its counterpart.</summary>
    public string? In { get; init; }

    /// <summary>Name of the field on whose element this component sits.</summary>
    public string? On { get; init; }

    /// <summary>Holds everything else of the class: the part of a window that is shown and hidden.</summary>
    public bool Body { get; init; }

    /// <summary>The panel on which the elements lie, for windows that change its size.</summary>
    public bool Sheet { get; init; }

    /// <summary>Shown from the beginning or not, where the name alone would say something else.</summary>
    public Shown Shown { get; init; }

    /// <summary>Width and height in canvas units, where the usual ones don't do.</summary>
    public float Width { get; init; }
    public float Height { get; init; }
}

public enum Shown { ByName, Yes, No }

/// <summary>
/// A click calls the operation: on the element of the named field, or on a button made for it. Of a
/// list, each element hands over its own number.
/// </summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class ClickAttribute(string? on = null) : Attribute
{
    /// <summary>In place of a field's name: the whole element of the class.</summary>
    public const string Self = "this";

    public string? On => on;

    /// <summary>The number of a list's first element.</summary>
    public int First { get; init; }

    /// <summary>Always handed over.</summary>
    public object? Value { get; init; }

    /// <summary>Name of the field whose element holds the button that is made.</summary>
    public string? In { get; init; }
}
