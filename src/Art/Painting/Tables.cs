/*
 * Paints a table pixel by pixel, without shapes: the height alone decides whether a point belongs
 * to the top or to the front. Both take their planks from Wood and, when covered, lay Cloth over
 * the result, which needs the wood's colour for the shadow beside it. Lengths are in units about
 * the picture's middle, and scale only sets how many pixels a unit gets.
 */
using System.Numerics;

namespace Art.Painting;

/// <summary>A table as who stands before it sees it: planks that run away from him, and over those of a narrow one a cloth with a golden hem.
/// </summary>
internal static class Tables
{
    private const int Width = 512, Height = 128, Planks = 7;

    /// <summary>Where the top ends and the front begins, and how much narrower its far edge is.</summary>
    private const float Edge = 20, Away = .24f, ClothHalf = 168, Hem = 9;

    private static readonly Vector3 lit = Colour.Hex("D9A06A"), deep = Colour.Hex("A0663F"), front = Colour.Hex("8A553A"), foot = Colour.Hex("5C3530");
    private static readonly Vector3 cloth = Colour.Hex("7C64CC"), fall = Colour.Hex("5A45A6"), shadow = Colour.Hex("3E2F78");

    public static readonly (string Name, Func<float, NineSlice> Paint)[] All = 
        [("table", static scale => Table(scale, true)), ("table-bare", static scale => Table(scale, false))];

    private static NineSlice Table(float scale, bool covered)
    {
        var canvas = new Canvas((int)(Width * scale), (int)(Height * scale), scale);
        canvas.Each(p => new(p.Y < Edge ? Top(p, covered) : Front(p, covered), 1));
        return new(canvas.ToImage(), 1, 0);
    }

    private static Vector3 Top(Vector2 p, bool covered)
    {
        // near is 0 at the far edge and 1 at the front one. Dividing by .76 at the far edge
        // spreads x there, so planks and cloth draw together: 190 becomes 250.
        float near = (p.Y + Height / 2) / (Edge + Height / 2), x = p.X / (1 - Away * (1 - near));
        Vector3 colour = Colour.Lighter(Wood(x, near * 14, Vector3.Lerp(deep, lit, near)), .10f * Curve.Smooth(.93f, 1, near));
        if (covered) colour = Cloth(colour, x, Vector3.Lerp(fall, cloth, near), near > .94f ? .22f : 0);
        return colour * float.Lerp(.72f, 1, Curve.Smooth(0, .3f, near));
    }

    private static Vector3 Front(Vector2 p, bool covered)
    {
        float down = (p.Y - Edge) / (Height / 2 - Edge);
        Vector3 wood = Wood(p.X, 40 + down * 5, Vector3.Lerp(front, foot, down)) * (down < .06f ? .72f : 1);
        if (!covered) return wood;
        // end is the height above the picture's lower edge, so the golden hem lies 9 to 14 units
        // up and darkens with the folds.
        float fold = .93f + .07f * MathF.Cos(p.X * .11f), end = (1 - down) * (Height / 2 - Edge);
        Vector3 hanging = Vector3.Lerp(fall, shadow, down * .8f) * fold;
        return Cloth(wood, p.X, end is > Hem and < Hem + 5 ? Palette.Gold * fold : hanging, 0);
    }

    private static Vector3 Wood(float x, float along, Vector3 colour)
    {
        // The half centres plank 0 on x 0. For x = 40, plank is 1.047: plank 1, with a gap of .047
        // * 512 / 7 = 3.4 units to the joint. Floor, unlike a plain cast, also numbers the planks
        // left of the middle rightly.
        float plank = x * Planks / Width + .5f, across = plank - MathF.Floor(plank);
        int which = (int)MathF.Floor(plank);
        float grain = Noise.Value(x * .22f, along * .22f, 5 + which) - .5f, gap = MathF.Min(across, 1 - across) * Width / Planks;
        return colour * ((.95f + .1f * Noise.Hash(which, 3) + .14f * grain) * float.Lerp(.58f, 1, Curve.Smooth(.4f, 2, gap)));
    }

    private static Vector3 Cloth(Vector3 below, float x, Vector3 colour, float light)
    {
        // Negative beyond the cloth's side, where it darkens the wood over 9 units as a shadow.
        float inside = ClothHalf - MathF.Abs(x);
        if (inside < 0) return below * float.Lerp(.7f, 1, Curve.Smooth(0, 9, -inside));
        return Colour.Lighter(inside is > Hem and < Hem + 4 ? Palette.Gold : colour, light);
    }
}
