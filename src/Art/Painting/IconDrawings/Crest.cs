using System.Numerics;
using static Art.Painting.IconDrawings.Paints;
using static Art.Painting.Shapes;

namespace Art.Painting.IconDrawings;

/// <summary>A guild's coat of arms: outline, division of the field, two colours and a charge, all from the seed.</summary>
internal static class Crest
{
    private static readonly Vector3[] fields = [Red, Blue, Green, Violet, Teal, Orange, Dark, Colour.Hex("B03A5B"), Colour.Hex("2F6FB0"), Colour.Hex("3E8A5A")];

    private static readonly Shape[] outlines =
    [
        Polygon(4, -20, -20, 0, -25, 20, -20, 19, 4, 0, 25, -19, 4),
        Polygon(3, -21, -21, 21, -21, 21, 4, 0, 26, -21, 4),
        Circle(0, 0, 25),
        Union(Box(0, -6, 21, 17, 4), Circle(0, 3, 21)),
        Polygon(4, 0, -26, 22, -13, 22, 13, 0, 26, -22, 13, -22, -13),
    ];

    private static readonly Shape[] charges =
    [
        Star(0, 0, 5, 14, 6.5f, 1), Star(0, 0, 4, 15, 5, 1), Union(Circle(-5, -4, 7), Circle(5, -4, 7), Polygon(1, -10, 0, 10, 0, 0, 13)), Polygon(1, 3, -15, -9, 2, -1, 2, -4, 15, 9, -4, 2, -4, 8, -15),
        Polygon(1, -13, -7, -7, 1, 0, -12, 7, 1, 13, -7, 10, 10, -10, 10), Circle(-1, 0, 13).Without(Circle(6, -3, 10)), Union(Box(0, 2, 2.6f, 13, 1), Box(0, 5, 9, 2.4f, 1), Polygon(1, 0, -17, 4, -10, -4, -10)),
        Union(Polygon(2, 1, -15, 8, -2, -4, 1), Circle(0, 5, 10)), Polygon(1, -12, -6, 0, -13, 12, -6, 12, 7, 0, 14, -12, 7), Circle(-6, 5, 17).And(Circle(6, -5, 17)),
        Union(Polygon(1, -2, 12, -16, -2, -8, -3, -13, -12, -2, -4), Polygon(1, 2, 12, 16, -2, 8, -3, 13, -12, 2, -4)), Union(Line(-10, 11, 10, -11, 2.6f), Line(10, 11, -10, -11, 2.6f), Circle(0, 0, 4)),
    ];

    public static void Draw(Canvas canvas, int seed)
    {
        float Chance(int k) => Noise.Hash(seed, k, 43);
        T Pick<T>(int k, T[] from) => from[(int)(Chance(k) * from.Length)];
        Shape outline = Pick(1, outlines), field = outline.Grow(-5), charge = Pick(2, charges);
        Vector3 first = Pick(3, fields), second = Pick(4, fields);
        if (first == second) second = Cream;
        canvas.Solid(outline, Chance(5) < .7f ? Gold : Steel, 5).Solid(field, first, 5, 1.2f);
        Shape? part = (int)(Chance(6) * 6) switch
        {
            0 => p => p.X,
            1 => p => (p.X - p.Y) * .7f,
            2 => p => MathF.Abs(p.X) - 7,
            3 => p => MathF.Abs(p.Y - MathF.Abs(p.X) * .7f) - 6,
            4 => p => -p.X * MathF.Sign(p.Y),
            _ => null,
        };
        if (part != null) canvas.Gradient(field.And(part), Colour.Lighter(second, .2f), second * .8f, -22, 22).InnerGlow(field, Palette.Ink, 3, .35f);
        canvas.Solid(charge, Vector3.Dot(first, Vector3.One) > 2 ? Dark : Cream, 4, 1.8f);
    }
}
