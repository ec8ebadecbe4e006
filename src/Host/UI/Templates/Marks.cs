namespace Host;

/// <summary>The class is the source of the template at a path.</summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public sealed class TemplateAttribute(string path) : Attribute
{
    public string Path => path;
}

/// <summary>The class's look fills the field with an element of the template; copies of the template find their own elements in it.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class UiAttribute : SetAttribute
{
    /// <summary>Holds everything else of the class: the part of a window that is shown and hidden. It is there before the look.</summary>
    public bool Body { get; init; }
}
