using System.Numerics;
using Art.Units;
using static Art.Painting.IconDrawings.Paints;
using static Art.Painting.Shapes;

namespace Art.Painting.IconDrawings;

/// <summary>A skill: a bright sign on a glowing tile. Sign, colours and details follow from the seed.</summary>
internal static class SkillTile
{
    private static readonly Shape[] signs =
    [
        Crescent(0), // one cut
        Union(Crescent(-24), Crescent(24).Flip()), // two cuts
        Polygon(1, 0, -22, 9, -4, 4, -5, 4, 20, -4, 20, -4, -5, -9, -4).Turn(45), // thrust
        Star(0, 0, 8, 20, 8, 1), // burst
        Union(Polygon(2, 2, -21, 11, -3, -5, 1), Circle(0, 6, 13), Polygon(1, -11, -8, -3, 4, -12, 7)), // flame
        Union(Circle(0, 6, 13), Polygon(2, 0, -20, 11, 1, -11, 1)), // drop
        Circle(-9, 6, 24).And(Circle(9, -6, 24)), // leaf
        Polygon(1.5f, 4, -21, -13, 3, -2, 3, -6, 21, 13, -5, 2, -5, 10, -21), // lightning
        Polygon(3, -14, -15, 0, -19, 14, -15, 13, 3, 0, 17, -13, 3), // shield
        Union(Circle(-7, -5, 9), Circle(7, -5, 9), Polygon(1.5f, -13, 0, 13, 0, 0, 16)), // heart
        Union(Polygon(1, 0, -20, 14, -4, 6, -4, 6, 4, -6, 4, -6, -4, -14, -4), Box(0, 10, 6, 2.6f, 1), Box(0, 17, 6, 2.6f, 1)), // strengthened
        Union(Polygon(1, 0, 20, 14, 4, 6, 4, 6, -4, -6, -4, -6, 4, -14, 4), Box(0, -10, 6, 2.6f, 1), Box(0, -17, 6, 2.6f, 1)), // weakened
        Circle(-1, 0, 18).Without(Circle(8, -5, 14)), // moon
        Union(Box(0, 0, 16, 5.5f, 2), Box(0, 0, 5.5f, 16, 2)), // healing
        Union(Arc(0, 0, 17, 2.6f, -60, 160), Arc(0, 0, 10, 2.6f, 100, 330), Circle(0, 0, 4)), // whirl
        Union(Arc(-12, 0, 10, 2.6f, -50, 50), Arc(-12, 0, 19, 2.6f, -46, 46), Arc(-12, 0, 28, 2.6f, -40, 40), Circle(-12, 0, 4)), // cry
        Union(Ellipse(0, 0, 19, 11).Edge(2.4f), Circle(0, 0, 6)), // eye
        Union(Polygon(1, -4, 14, -20, -4, -10, -4, -16, -16, -2, -6), Polygon(1, 4, 14, 20, -4, 10, -4, 16, -16, 2, -6)), // wings
    ];

    public static void Draw(Canvas canvas, int seed)
    {
        float Chance(int k) => Noise.Hash(seed, k, 41);
        Vector3 colour = Chance(1) < .6f ? Palette.Of((Element)(int)(Chance(2) * 5)) : Colour.Perceptual(.66f, .17f, Chance(2) * 360);
        Shape tile = Box(0, 0, 28, 28, 8), sign = signs[(int)(Chance(3) * signs.Length)];
        canvas.Fill(tile.Grow(2), Palette.Ink).Gradient(tile, Colour.Lighter(colour, .15f) * .82f, colour * new Vector3(.30f, .22f, .40f), -28, 28);
        canvas.Around(tile, 0, 60, (p, d) => Canvas.Over(Colour.Lighter(colour, .5f), canvas.Cover(d) * .75f * MathF.Pow(Curve.Saturate(1 - p.Length() / 30), 1.5f)));
        Rays(canvas, tile, colour, Chance(4));
        canvas.Glow(sign, Colour.Lighter(colour, .55f), 6, .7f).Fill(sign.Grow(1.6f), colour * new Vector3(.24f, .15f, .30f), .9f).Gradient(sign, White, Colour.Lighter(colour, .62f), -18, 20);
        for (int i = 0; i < 4; i++) canvas.Fill(Star(Chance(10 + i) * 46 - 23, Chance(20 + i) * 46 - 23, 4, 3 + 3 * Chance(30 + i), 1.1f), White, .8f);
        canvas.InnerGlow(tile, Colour.Lighter(colour, .6f), 2.2f, .8f);
    }

    private static void Rays(Canvas canvas, Shape tile, Vector3 colour, float turn)
    {
        for (int i = 0; i < 7; i++)
        {
            (float sin, float cos) = MathF.SinCos((turn + i / 7f) * MathF.Tau);
            canvas.Fill(Line(cos * 6, sin * 6, cos * 38, sin * 38, .4f, 4.5f).And(tile), Colour.Lighter(colour, .5f), .16f);
        }
    }

    private static Shape Crescent(float turn) => Circle(-4, 3, 21).Without(Circle(-11, -3, 22)).Turn(turn);
}
