using Host;
using static Kit;

/// <summary>Who a line is about: from the hips up at its left end, cut by its edge, on a tint of his own colour.</summary>
public class LineFigure : Component, ILook
{
    public const float Width = 146;

    private const float Beyond = 1.3f, Below = 0.1f, Edge = 12;

    /// <summary>By what the names of models say of their element.</summary>
    private static readonly (string Element, Color Tint)[] tints =
    [
        ("fire", Color.Hex("F0703C")), ("water", Color.Hex("3C9CE8")), ("wood", Color.Hex("4CB060")), ("light", Color.Hex("F2B42C")),
        ("dark", Color.Hex("8A5CD0")),
    ];

    [Ui] private Image tint_, figure_;

    Box ILook.Look()
    {
        var tint = new Box("tint").On("stripe-left").As(out tint_).Inside();
        tint_.Type = ImageType.Simple;
        return Place(tint, Picture(out figure_)).Clipped();
    }

    /// <summary>At the left end, where the rest of the line begins beside it.</summary>
    /// <param name="height">Of the line.</param>
    internal static void Stand(Box line, Box figure, LineFigure made, float height, float width)
    {
        float size = height * Beyond;
        made.figure_.Rect.Hold(Alignment.LowerCenter, 0, -height * Below, size, size);
        figure.Element.Fill(line.Element);
        figure.Element.GetOrAddComponent<LayoutElement>().IgnoresLayout = true;
        // The colour of a line's edge stays to be seen.
        var edge = line.Element.Transform.Find("outcome");
        figure.Element.Transform.SiblingIndex = edge == null ? 0 : 1;
        float from = edge == null ? 0 : Edge;
        var rect = figure.Element.Rect;
        (rect.AnchorMax, rect.OffsetMin, rect.OffsetMax) = (new(0, 1), new(from, 0), new(from + width, 0));
        var around = line.Element.GetComponent<LayoutGroup>()!;
        around.Padding = around.Padding with { Left = from + width + 8 };
    }

    /// <param name="skin">None where nobody is known.</param>
    /// <param name="size">In a line that is higher than the others.</param>
    public void Show(int skin, float size = 1)
    {
        figure_.Transform.LocalScale = new(size);
        var row = UnitSkinTable.table_.FindData(skin);
        SceneObject.SetActive(row is not null);
        if (row is null) return;
        Looks.Show(figure_, PictureKinds.HalfFigure.Of(skin));
        tint_.Color = ColourOf(row) with { A = 0.9f };
    }

    /// <summary>The colour of a unit's element.</summary>
    public static Color ColourOf(UnitSkinTable row) =>
        Array.Find(tints, one => row.Model.Contains(one.Element, StringComparison.Ordinal)).Tint;
}
