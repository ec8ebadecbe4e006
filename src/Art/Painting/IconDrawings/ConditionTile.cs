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
        Shape tile = Box(0, 0, 30, 30, 9), arrow = Polygon(1.5f, 17, 2, 31, 19, 23, 19, 23, 30, 11, 30, 11, 19, 3, 19);
        canvas.Fill(tile.Grow(3), Palette.Ink).Gradient(tile, Colour.Hex(helps ? "4FB0F0" : "E0566A"), Colour.Hex(helps ? "1F4FA0" : "7A1838"), -30, 30);
        drawing();
        if (kind is "up" or "down") canvas.Solid(helps ? arrow : arrow.Turn(180, 17, 16), helps ? Colour.Hex("8BFF7A") : Gold, 2, 3);
    }
}
