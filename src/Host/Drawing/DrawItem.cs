using System.Numerics;

namespace Host;

public enum DrawKind : byte
{
    /// <summary>One image stretched over the area, or the part of it that <see cref="DrawItem.Part"/> names.</summary>
    Image,
    /// <summary>An image whose borders keep their size.</summary>
    Sliced,
    /// <summary>An image cut by a filled share.</summary>
    Filled,
    /// <summary>An image repeated in its own size.</summary>
    Tiled,
    /// <summary>One line of text in one style; the area says where its first letter starts and how high it is.</summary>
    Text,
    /// <summary>What a camera sees, as a picture.</summary>
    View,
    /// <summary>The blurred picture of everything below.</summary>
    Blur,
    /// <summary>A particle effect, drawn by its own time at the place given here.</summary>
    Effect,
}

/// <summary>Where the filled part begins; radial parts turn clockwise from the top.</summary>
public enum FillWay : byte { Left, Right, Bottom, Top, Radial }

[Flags]
/// <remarks>Great letters are for the few large words of a screen: heavier than bold ones, and with a body of their own.</remarks>
public enum LetterStyle : byte { Plain = 0, Bold = 1, Italic = 2, BoldItalic = 3, Great = 5 }

/// <summary>
/// One thing on the flat picture over the world. Coordinates are canvas units with y up; the place
/// turns, scales and moves the area on the canvas.
/// </summary>
public struct DrawItem
{
    /// <summary>Canvas order in the upper half, order of submission in the lower.</summary>
    public long Key;
    public DrawKind Kind;
    public FillWay Way;
    public Matrix3x2 Place;
    public Area Area;
    /// <summary>In canvas units, after all masks above the element.</summary>
    public Area Clip;
    /// <summary>Name of the image, as "icons/item/potion" or "panel/popup".</summary>
    public string? Image;
    /// <summary>The colour that the image is worn in, where it exists in that colour.</summary>
    public string? ThemeColour;
    /// <summary>The part of the image that is shown, 0 to 1, y up; empty for all of it.</summary>
    public Area Part;
    public Color Upper, Lower;
    /// <summary>The upper colour is the left one, and the lower one the right one.</summary>
    public bool Sideways;
    /// <summary>How far one corner is moved, and which one: 0 or 1 from the left and from below.</summary>
    public Vector2 Bend, BentCorner;
    /// <summary>0 covers what is below, 1 adds light to it.</summary>
    public float Additive;
    /// <summary>Share of the area that is filled; 1 for a blurred picture that isn't taken again.</summary>
    public float Fill;
    /// <summary>0 coloured, 1 grey.</summary>
    public float Grey;
    public string? Text;
    public int TextStart, TextLength;
    /// <summary>Height of a line, from the highest letter to the lowest; also the height of the area.</summary>
    public float FontSize;
    public LetterStyle Letters;
    public Color Outline;
    public float OutlineWidth;
    public Color Shadow;
    public Vector2 ShadowOffset;
    public Camera? View;
    public Effect? Effect;

    /// <summary>Where on the canvas it is seen.</summary>
    public readonly Area SeenArea
    {
        get
        {
            Vector2 a = Corner(Area.X, Area.Y), b = Corner(Area.Right, Area.Y), c = Corner(Area.X, Area.Top), d = Corner(Area.Right, Area.Top);
            Vector2 low = Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d)), high = Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d));
            return Clip.Shared(Area.Corners(low.X, low.Y, high.X, high.Y));
        }
    }

    private readonly Vector2 Corner(float x, float y) => Vector2.Transform(new(x, y), Place);
}
