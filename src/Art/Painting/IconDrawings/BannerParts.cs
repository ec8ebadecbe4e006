using System.Numerics;
using Art.Scenery;
using static Art.Painting.Shapes;

namespace Art.Painting.IconDrawings;

/// <summary>
/// The three layers of a guild's emblem, cut like its <see cref="Flags"/> and named as they are: "cloth_3", "trim_3", "symbol_7".
/// Cloth and symbol are nearly white, to be dyed.
/// </summary>
internal static class BannerParts
{
    private const float Scale = 32, Lower = 2.5f;

    public static void Draw(Canvas canvas, string name)
    {
        if (name.Split('_') is not [var part, var digits] || !int.TryParse(digits, out int number)) return;
        Shape cloth = Flat(Flags.Edge(number, 1), Scale, Lower);
        switch (part)
        {
            case "cloth":
                canvas.Gradient(cloth, Vector3.One, new(.78f, .75f, .82f), -10, 30).InnerGlow(cloth, Palette.Ink, 3, .3f);
                break;
            case "trim":
                canvas.Solid(cloth.Grow(1.2f).Edge(1.5f), Paints.Gold, 1.5f, 1.1f)
                    .Solid(Union(Line(-24, -24, 24, -24, 2), Circle(-26, -24, 3.2f), Circle(26, -24, 3.2f)), Paints.Gold, 2, 1.2f);
                break;
            case "symbol":
                EmblemSymbols.Draw(canvas, number);
                break;
        }
    }

    private static Shape Flat(Vector2[] outline, float scale, float down) =>
        Polygon(.4f, Array.ConvertAll(outline, p => new Vector2(p.X * scale, down - p.Y * scale)));
}
