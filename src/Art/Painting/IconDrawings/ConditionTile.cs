using static Art.Painting.IconDrawings.Paints;
using static Art.Painting.Shapes;

namespace Art.Painting.IconDrawings;

/// <summary>A drawing on a blue tile for what helps or a red one for what harms, with an arrow where it raises or lowers a value.</summary>
internal static class ConditionTile
{
    /// <param name="kind">"good", "bad", "up" or "down".</param>
    public static void Draw(Canvas canvas, string kind, Action drawing)
    {
        bool helps = kind is "good" or "up";
        Shape tile = Box(0, 0, 30, 30, 9);
        canvas.Fill(tile.Grow(3), Palette.Ink).Gradient(tile, Colour.Hex(helps ? "4FB0F0" : "E0566A"), Colour.Hex(helps ? "1F4FA0" : "7A1838"), -30, 30);
        drawing();
        Arrow(canvas, kind, 17, 16);
    }

    /// <summary>For "up" and "down"; nothing for other words.</summary>
    public static void Arrow(Canvas canvas, string kind, float x, float y)
    {
        Shape arrow = Polygon(1.5f, 0, -14, 14, 3, 6, 3, 6, 14, -6, 14, -6, 3, -14, 3);
        if (kind == "up") canvas.Solid(arrow.Move(x, y), Colour.Hex("8BFF7A"), 2, 3);
        else if (kind == "down") canvas.Solid(arrow.Turn(180).Move(x, y), Gold, 2, 3);
    }
}
