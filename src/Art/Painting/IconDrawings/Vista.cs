using System.Numerics;
using static Art.Painting.IconDrawings.Paints;
using static Art.Painting.Shapes;

namespace Art.Painting.IconDrawings;

/// <summary>A place on the map: sky, hills and a landmark, all from the seed.</summary>
internal static class Vista
{
    private static readonly (string Top, string Low, string Hill, string Near)[] moods =
    [
        ("6FB8F0", "FFE9C8", "8CC56A", "5FA052"), ("7A6BD0", "FFB48A", "B06A8C", "6B4A7A"), ("A9D8F2", "F4F8FF", "D8E6F6", "A8C2DE"), ("3B3474", "7A5BB8", "4A4280", "2E2858"),
        ("F29A5A", "FFE0A0", "C9844A", "8A5638"), ("5FC2B6", "E6F6D2", "4E9A72", "2F6F62"), ("5A2A3C", "F2704A", "6B3540", "3A1F2E"),
    ];

    public static void Draw(Canvas canvas, int seed)
    {
        float Chance(int k) => Noise.Hash(seed, k, 47);
        (string top, string low, string hill, string near) = moods[(int)(Chance(1) * moods.Length)];
        Shape frame = Box(0, 0, 29, 24, 7);
        canvas.Fill(frame.Grow(2), Palette.Ink).Gradient(frame, Colour.Hex(top), Colour.Hex(low), -24, 10);
        float sunX = Chance(2) * 36 - 18;
        canvas.Around(frame, 0, 90, (p, d) => Canvas.Over(Vector3.One, canvas.Cover(d) * .8f * MathF.Pow(Curve.Saturate(1 - (p - new Vector2(sunX, -9)).Length() / 17), 2))).Fill(Circle(sunX, -9, 4.6f).And(frame), Colour.Hex("FFF6D8"));
        Hills(2, 9, 5, hill, .75f);
        Landmark(canvas, frame, (int)(Chance(3) * 6), Chance(4) * 22 - 11, Colour.Hex(near) * .72f, Colour.Hex("FFD98A"));
        Hills(11, 5, 7, near, 1);
        canvas.InnerGlow(frame, Gold, 2.4f, .9f);

        void Hills(float y, float height, int key, string colour, float solid)
        {
            float shift = Chance(key) * 9;
            Shape ground = p => y - height * (.5f * MathF.Sin(p.X * .09f + shift) + .4f * MathF.Sin(p.X * .21f + shift * 2)) - p.Y;
            canvas.Gradient(ground.And(frame), Colour.Lighter(Colour.Hex(colour), .22f), Colour.Hex(colour) * .8f, y - height, 24, solid);
        }
    }

    private static void Landmark(Canvas canvas, Shape frame, int kind, float x, Vector3 colour, Vector3 light)
    {
        Shape landmark = kind switch
        {
            0 => Union(Box(x, 2, 9, 9, 0), Box(x - 9, 0, 4, 12, 0), Box(x + 9, -2, 4, 14, 0), Polygon(0, x - 15, -11, x - 9, -20, x - 3, -11), Polygon(0, x + 3, -15, x + 9, -25, x + 15, -15)), // castle
            1 => Union(Polygon(0, x - 8, 8, x, -17, x + 8, 8), Polygon(0, x - 20, 10, x - 13, -8, x - 6, 10), Polygon(0, x + 6, 10, x + 13, -9, x + 20, 10)), // pines
            2 => Polygon(1, x - 22, 12, x - 5, -19, x + 3, -12, x + 22, 12), // mountain
            3 => Union(Box(x, -2, 5.5f, 16, 1), Box(x, -18, 8, 3, 1), Polygon(0, x - 8, -20, x, -29, x + 8, -20)), // tower
            4 => Union(Box(x - 11, -2, 3, 14, 0), Box(x + 11, -2, 3, 14, 0), Box(x, -15, 17, 3, 1), Box(x, 0, 2.6f, 12, 0)), // ruin
            _ => Circle(x, 8, 17).Without(Ellipse(x, 12, 8, 11)), // cave
        };
        canvas.Gradient(landmark.And(frame), Colour.Lighter(colour, .16f), colour, -20, 12);
        if (kind is 0 or 3) canvas.Fill(Union(Box(x, -3, 1.4f, 2.6f, 1), Box(x + (kind == 0 ? 9 : 0), -8, 1.3f, 2.4f, 1)), light);
    }
}
