using Host;

// Marks and settings for tools that edit the game's values. The game itself reads none of them.

/// <summary>A curve in a field of that place and size.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class CurveAttribute(float posX, float posY, float rangeX, float rangeY, string name) : Attribute
{
    public float PosX = posX, PosY = posY, RangeX = rangeX, RangeY = rangeY;
    public string name = name;
}

/// <summary>An enumeration of which several values can be chosen.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class EnumFlagsAttribute : Attribute;

/// <summary>A range of colours that may be brighter than white.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class GradientHDRAttribute : Attribute;

/// <summary>An object of the scene that a timeline finds when it plays.</summary>
public class ExposedReferenceHolder<T> where T : HostObject
{
    [Set] public T? ExposedReference;
}

public class QelGUIStyleSet
{
    public List<Sprite> icons = [];
    public List<LetterStyle> styles = [];
}
