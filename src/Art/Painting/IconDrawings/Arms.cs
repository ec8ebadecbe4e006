using System.Numerics;
using static Art.Painting.IconDrawings.Paints;
using static Art.Painting.Shapes;

namespace Art.Painting.IconDrawings;

/// <summary>
/// Weapons, armour and jewels by kind and make: "sword_gold". The colour names the maker, and the better he is, the more his pieces
/// have of their own: wood and copper are plain, the sun's have flames, the dawn's a star and a moon, the storyweaver's feathers and quills.
/// </summary>
internal static class Arms
{
    private enum Make { Plain, Sun, Star, Quill }

    private static readonly Vector3 light = Colour.Hex("FFF6D0"), night = Colour.Hex("4B3B8F");

    private static readonly Dictionary<string, Make> makes = new()
    {
        ["copper"] = Make.Plain, ["orange"] = Make.Plain, ["gold"] = Make.Sun, ["blue"] = Make.Sun, ["sky"] = Make.Star, ["teal"] = Make.Star, ["violet"] = Make.Quill,
    };

    private static readonly Dictionary<string, Action<Canvas, Make, Vector3>> kinds = new()
    {
        ["sword"] = Sword, ["spear"] = Spear, ["staff"] = Staff, ["wand"] = Sceptre, ["bow"] = Bow, ["armour"] = Coat, ["helmet"] = Helmet, ["ring"] = Ring, ["necklace"] = Amulet,
    };

    /// <returns>False, and nothing is drawn, for what has no form of its own: pieces of the middle makers look as their kind does.</returns>
    public static bool Draw(Canvas canvas, string name)
    {
        if (name.Split('_') is not [var kind, var colour] || !kinds.TryGetValue(kind, out var draw) || !makes.TryGetValue(colour, out var make)) return false;
        var tint = Icons.TintIn([colour]) ?? Steel;
        bool slants = kind is "sword" or "spear" or "staff" or "wand" or "bow";
        draw(make == Make.Plain ? canvas.Part(0, 0, 1, slants ? 45 : 0) : kind switch
        {
            "sword" or "spear" => canvas.Part(0, 0, 1, 45),
            "staff" or "wand" => canvas.Part(-2.5f, 2.5f, .88f, 45),
            "bow" => canvas.Part(-1, -1, make == Make.Quill ? .74f : .84f, 45),
            _ => canvas.Part(0, 1, .92f),
        }, make, tint);
        return true;
    }

    /// <summary>The maker's sign, where a piece is joined.</summary>
    private static void Emblem(Canvas c, float x, float y, float size, Make make, Vector3 tint)
    {
        if (make == Make.Sun) c.Solid(Star(x, y, 8, size * 1.35f, size * .85f, .4f), Gold, 3, 1.6f).Solid(Circle(x, y, size * .55f), tint == Paints.Blue ? tint : Red, 3, .9f);
        else if (make == Make.Star) c.Solid(Star(x, y, 5, size * 1.5f, size * .72f, .6f), light, 3, 1.7f);
        else c.Solid(Polygon(1, x, y - size * 1.4f, x + size, y, x, y + size * 1.4f, x - size, y), Colour.Hex("FF7FD0"), 3, 1.7f).Fill(Polygon(0, x, y - size, x, y, x - size * .7f, y), White, .6f);
    }

    /// <summary>Three feathers to each side, the longest above.</summary>
    private static void Wings(Canvas c, float x, float y, float size, Vector3 colour)
    {
        foreach (int s in (ReadOnlySpan<int>)[-1, 1])
            for (int i = 2; i >= 0; i--)
            {
                float half = size * (.54f - i * .09f), turn = -34 + i * 33;
                var (sin, cos) = MathF.SinCos(turn * Curve.Degree);
                float middle = half + 2;
                c.Solid(Ellipse(x + s * cos * middle, y + sin * middle + i * 1.5f, half, size * .15f, s * turn), Colour.Lighter(colour, .12f * i), 3, 1.5f);
            }
    }

    private static void Pole(Canvas c, float top, Make make)
    {
        c.Solid(Box(0, (top + 38) / 2, 2.5f, (38 - top) / 2, 2), make switch { Make.Star => night, Make.Quill => Cream, _ => Wood }, 3, 2);
        if (make > Make.Plain) c.Solid(Box(0, 14, 3.6f, 1.8f, 1), Gold, 2, 1.2f).Solid(Polygon(1, -3, 34, 3, 34, 0, 42), Gold, 3, 1.6f);
    }

    private static void Sword(Canvas c, Make make, Vector3 tint)
    {
        c.Solid(Box(0, 21, 3, 8, 2), make == Make.Star ? night : Wood, 3, 2);
        if (make == Make.Plain)
        {
            c.Solid(Polygon(1.5f, -5, 9, -5, -17, 0, -24, 5, -17, 5, 9), tint, 5).Solid(Box(0, 11, 10, 3, 2.5f), Wood, 3);
            return;
        }
        if (make == Make.Sun) // a tongue of flame
            c.Solid(Polygon(1, -6, 9, -9, 1, -5, -7, -9, -16, -5, -24, 1, -39, 5, -26, 10, -18, 5, -9, 9, -1, 6, 9), tint, 6).Fill(Polygon(.5f, -2, 8, -3, -2, 0, -10, -2, -18, 1, -30, 2, -18, 3, -9, 1, 0, 2, 8), light, .75f);
        else if (make == Make.Star) // broad towards the tip, with light in its middle
            c.Solid(Polygon(1, -7, 9, -5, -10, -11, -24, 0, -41, 11, -24, 5, -10, 7, 9), tint, 6).Fill(Polygon(.4f, 0, 8, -2, -12, 0, -33, 2, -12), White, .9f);
        else // a feather of steel
            c.Solid(Polygon(.8f, -5, 9, -11, 0, -7, -1, -13, -11, -8, -12, -12, -23, -6, -24, 2, -42, 9, -28, 12, -15, 8, -14, 12, -3, 7, -3, 5, 9), tint, 6)
                .Fill(Line(0, 8, 1, -34, 1.6f, .5f), light).Fill(Union(Line(0, -2, -8, -8, .7f), Line(0, -14, -8, -20, .7f), Line(0, -6, 8, -11, .7f), Line(0, -18, 7, -24, .7f)), light, .8f);
        if (make == Make.Star) c.Solid(Arc(0, 0, 15, 3, 20, 160), Gold, 3, 2);
        else if (make == Make.Sun) c.Solid(Polygon(1.5f, -19, 6, -8, 9, 8, 9, 19, 6, 14, 15, -14, 15), Gold, 4, 2);
        else Wings(c, 0, 12, 21, Gold);
        c.Solid(Circle(0, 32, 4.6f), Gold, 3, 2);
        Emblem(c, 0, 12.5f, 6, make, tint);
    }

    private static void Spear(Canvas c, Make make, Vector3 tint)
    {
        Pole(c, -12, make);
        if (make == Make.Plain)
        {
            c.Solid(Polygon(1, 0, -30, 6, -17, 3, -8, -3, -8, -6, -17), tint, 5).Solid(Box(0, -6, 4, 2.4f, 1), Brown, 2, 1.6f);
            return;
        }
        if (make == Make.Sun)
            c.Solid(Polygon(1, -4, -8, -13, -4, -15, -17, -8, -14, -8, -24, 1, -42, 8, -25, 8, -14, 15, -17, 13, -4, 4, -8), tint, 6).Fill(Polygon(.4f, 0, -10, -3, -20, 1, -34, 3, -20), light, .75f);
        else if (make == Make.Star)
            c.Solid(Arc(0, -20, 14, 3, -20, 200), Gold, 3, 2).Solid(Polygon(1, 0, -43, 8, -24, 4, -6, -4, -6, -8, -24), tint, 6).Fill(Polygon(.3f, 0, -37, 2, -23, 0, -8, -2, -23), White, .9f);
        else // a giant's pen
        {
            Wings(c, 0, -3, 19, tint);
            c.Solid(Polygon(1, 0, -43, 11, -21, 6, -5, -6, -5, -11, -21), Gold, 6).Fill(Line(0, -40, 0, -22, .9f), Brown).Fill(Circle(0, -20, 2.6f), Brown);
        }
        Emblem(c, 0, -4, 5, make, tint);
    }

    private static void Staff(Canvas c, Make make, Vector3 tint)
    {
        Pole(c, -10, make);
        if (make == Make.Plain) c.Solid(Arc(0, -18, 8, 2.8f, -160, 90), Wood, 3, 2).Solid(Circle(0, -18, 4.4f), tint, 4, 1.6f);
        else if (make == Make.Sun)
            c.Solid(Star(0, -21, 10, 21, 12, .5f), tint, 4).Solid(Circle(0, -21, 10.5f), light, 3, 1.6f).Solid(Polygon(.8f, 0, -30, 6, -21, 0, -12, -6, -21), tint == Paints.Blue ? tint : Red, 4, 1.4f).Solid(Box(0, -3, 6, 2.6f, 2), Gold, 2, 1.8f);
        else if (make == Make.Star) // a moon holds the star
            c.Solid(Circle(0, -20, 19).Without(Circle(6, -26, 15.5f)), tint, 5).Solid(Star(6, -25, 5, 12, 5.4f, .8f), light, 4, 2).Solid(Box(0, -1, 6, 2.6f, 2), Gold, 2, 1.8f);
        else
        {
            Wings(c, 0, -14, 25, Gold);
            c.Solid(Polygon(1, 0, -42, 10, -25, 0, -6, -10, -25), tint, 5).Fill(Polygon(0, 0, -38, 0, -25, -8, -25), White, .7f).Fill(Polygon(0, 0, -25, 8, -25, 0, -10), White, .25f).Solid(Box(0, -4, 6, 2.8f, 2), Gold, 2, 1.8f);
        }
    }

    private static void Sceptre(Canvas c, Make make, Vector3 tint)
    {
        Pole(c, -6, make);
        if (make == Make.Plain) c.Solid(Star(0, -14, 5, 13, 7.5f, 2), tint, 5);
        else if (make == Make.Sun)
            c.Solid(Star(0, -17, 5, 23, 11.5f, 1.5f), tint, 5).Solid(Star(0, -17, 5, 13, 6.5f, 1), light, 3, 1.2f).Solid(Circle(0, -17, 4.4f), tint == Paints.Blue ? tint : Red, 3, 1.2f).Solid(Polygon(1, -10, 4, 0, 8, 10, 4, 0, 12), Gold, 3, 1.8f);
        else if (make == Make.Star) // a star on its way round another
            c.Solid(Star(0, -18, 8, 24, 8.5f, .8f), tint, 5).Solid(Star(0, -18, 4, 13, 4.6f, .5f), White, 3, 0).Solid(Ellipse(0, -18, 22, 7, -28).Edge(1.5f), Gold, 2, 1.3f).Solid(Circle(18, -28, 3.6f), light, 2, 1.4f);
        else // a heart of crystal under a crown
        {
            Wings(c, 0, -8, 26, tint);
            c.Solid(Union(Circle(-6, -19, 8.5f), Circle(6, -19, 8.5f), Polygon(1, -13, -15, 13, -15, 0, 1)), Colour.Hex("FF7FD0"), 6).Fill(Ellipse(-7, -21, 3, 4, 30), White, .8f)
                .Solid(Polygon(1, -10, -29, -12, -40, -5, -35, 0, -43, 5, -35, 12, -40, 10, -29), Gold, 4, 2);
        }
    }

    // The archer aims at the upper left, so the limbs stand across the slant.
    private static void Bow(Canvas c, Make make, Vector3 tint)
    {
        c.Fill(Box(13, 0, .9f, make == Make.Plain ? 23 : 32), light);
        if (make == Make.Plain)
        {
            c.Solid(Arc(24, 0, 27, 2.6f, 122, 238), tint, 3).Solid(Box(-3, 0, 3.2f, 5, 2), Brown, 2, 1.6f);
            return;
        }
        foreach (int s in (ReadOnlySpan<int>)[-1, 1])
        {
            if (make == Make.Sun) c.Solid(Polygon(1, 15, s * 36, 4, s * 31, 6, s * 27, -6, s * 25, -3, s * 20, -13, s * 15, -10, 0, -4, 0, -4, s * 10, 3, s * 20, 11, s * 27), tint, 5, 2);
            else if (make == Make.Star) c.Solid(Polygon(1.5f, 17, s * 37, 3, s * 32, -9, s * 20, -13, s * 5, -10, 0, -5, 0, -5, s * 8, 0, s * 18, 9, s * 27), tint, 5, 2).Fill(Line(-8, s * 7, 4, s * 27, 1.2f, .5f), White, .9f).Solid(Star(15, s * 36, 4, 6, 2.4f, .3f), light, 2, 1.4f);
            else
            {
                // Feathers along the limb, each a little away from it.
                for (int i = 3; i >= 0; i--)
                {
                    float at = 166 - i * 23, along = at - 62;
                    var (sin, cos) = MathF.SinCos(at * Curve.Degree);
                    var (rise, run) = MathF.SinCos(along * Curve.Degree);
                    c.Solid(Ellipse(14 + cos * 25 + run * 6, s * (sin * 28 + rise * 6), 10.5f, 4.6f, s * along), Colour.Lighter(tint, i * .1f), 3, 1.7f);
                }
                c.Solid(Polygon(1, 15, s * 34, 4, s * 28, -6, s * 16, -9, 0, -5, 0, -2, s * 14, 7, s * 25), Gold, 3, 1.7f);
            }
        }
        c.Solid(Union(Box(-6, 0, 21, 1.4f), Polygon(.4f, -26, -6, -39, 0, -26, 6)), make == Make.Sun ? Steel : light, 2, 1.8f);
        foreach (int s in (ReadOnlySpan<int>)[-1, 1]) c.Solid(Polygon(.4f, 10, 0, 16, s * 6, 24, s * 6, 18, 0), make == Make.Sun ? Red : Gold, 2, 1.5f);
        Emblem(c, -9, 0, 5.4f, make, tint);
    }

    private static void Coat(Canvas c, Make make, Vector3 tint)
    {
        Shape body = Polygon(3, -13, -20, -23, -12, -18, 2, -14, 0, -15, 21, 15, 21, 14, 0, 18, 2, 23, -12, 13, -20, 6, -14, -6, -14);
        if (make == Make.Plain)
        {
            c.Solid(body, tint, 6).Fill(Line(0, -13, 0, 14, .9f), Brown, .7f);
            for (int i = 0; i < 3; i++) c.Fill(Union(Line(-4, -8 + i * 7, 4, -4 + i * 7, .9f), Line(4, -8 + i * 7, -4, -4 + i * 7, .9f)), Cream, .9f);
            c.Solid(Box(0, 17, 15, 2.6f, 1.5f), Brown, 2, 1);
            return;
        }
        if (make == Make.Quill) Wings(c, 0, -14, 34, Gold);
        if (make == Make.Star) c.Solid(Polygon(2, -14, -16, 14, -16, 26, 28, 0, 23, -26, 28), night, 5);
        c.Solid(body, tint, 6).Solid(Polygon(1, -12, 4, 12, 4, 15, 25, 5, 22, 0, 27, -5, 22, -15, 25), Colour.Lighter(tint, .15f), 4, 1.4f).Solid(Box(0, 5, 14, 2.8f, 1.5f), Gold, 2, 1.3f);
        foreach (int s in (ReadOnlySpan<int>)[-1, 1])
        {
            if (make == Make.Sun) c.Solid(Ellipse(s * 20, -14, 10, 7.5f, s * 25), Gold, 4, 2).Solid(Circle(s * 20, -14, 2.6f), Red, 2, 1);
            else if (make == Make.Star) c.Solid(Polygon(1.5f, s * 10, -18, s * 20, -21, s * 33, -29, s * 29, -8, s * 15, -7), light, 4, 2).Solid(Star(s * 21, -14, 4, 5, 2, .3f), Gold, 2, 1);
            else c.Solid(Polygon(1, s * 5, -14, s * 10, -32, s * 18, -20, s * 12, -12), Gold, 4, 1.8f);
        }
        Emblem(c, 0, -6, 6.5f, make, tint);
    }

    private static void Helmet(Canvas c, Make make, Vector3 tint)
    {
        Shape dome = Union(Circle(0, -1, 19), Box(0, 10, 19, 11, 4)), slit = Polygon(2, -12, 0, 12, 0, 10, 7, 3, 7, 3, 20, -3, 20, -3, 7, -10, 7);
        if (make == Make.Plain)
        {
            c.Solid(Circle(0, 4, 21).And(Above(8)), tint, 6).Solid(Box(0, 9, 25, 4, 3), tint * .85f, 3, 2).Solid(Box(0, -4, 2.4f, 13, 1.5f), Brown, 2, 1.2f);
            return;
        }
        if (make == Make.Sun)
            for (int i = -3; i <= 3; i++) c.Solid(Polygon(1, -4, -16, 0, i % 2 == 0 ? -32 : -28, 4, -16).Turn(i * 22, 0, 0), i % 2 == 0 ? Red : Gold, 3, 1.7f);
        else if (make == Make.Star) Wings(c, 0, -6, 35, light);
        else
            foreach (int s in (ReadOnlySpan<int>)[-1, 1]) c.Solid(Polygon(1.5f, s * 12, -14, s * 25, -10, s * 33, -20, s * 30, -33, s * 25, -22, s * 15, -21), Cream, 5, 2);
        c.Solid(dome, tint, 6).Fill(slit, Colour.Hex("2A2150")).Solid(Box(0, -5, 20, 3, 2), Gold, 2, 1.5f);
        if (make == Make.Quill) c.Solid(Polygon(1, -15, -15, -17, -28, -8, -23, 0, -33, 8, -23, 17, -28, 15, -15), Gold, 4, 2).Fill(Union(Circle(-6, 4, 1.8f), Circle(6, 4, 1.8f)), Colour.Hex("FF9FE0"));
        Emblem(c, 0, make == Make.Quill ? -18 : -9, 5.6f, make, tint);
    }

    private static void Ring(Canvas c, Make make, Vector3 tint)
    {
        if (make == Make.Plain)
        {
            c.Solid(Circle(0, 6, 17).Edge(4.4f), tint, 4).Solid(Circle(0, -12, 6), Cream, 4, 1.8f);
            return;
        }
        if (make == Make.Quill) Wings(c, 0, -10, 27, Gold);
        c.Solid(Circle(0, 11, 15).Edge(4), make == Make.Star ? light : Gold, 4).Fill(Arc(0, 11, 15, 1, 20, 160), tint * .7f, .8f);
        if (make == Make.Sun) c.Solid(Star(0, -13, 10, 18, 11.5f, .5f), Gold, 4).Solid(Circle(0, -13, 9), tint == Paints.Blue ? tint : Red, 5, 1.6f).Fill(Ellipse(-3, -17, 3, 2, -30), White, .8f);
        else if (make == Make.Star)
        {
            foreach (int s in (ReadOnlySpan<int>)[-1, 1]) c.Solid(Star(s * 17, -2, 4, 7, 3, .4f), Gold, 2, 1.6f);
            c.Solid(Star(0, -14, 5, 19, 9.5f, 1), tint, 5).Fill(Polygon(0, 0, -31, 0, -14, -6, -21), White, .7f);
        }
        else c.Solid(Polygon(1, 0, -34, 12, -16, 0, 2, -12, -16), tint, 5).Fill(Polygon(0, 0, -30, 0, -16, -9, -16), White, .65f).Fill(Polygon(0, 0, -16, 9, -16, 0, -2), White, .25f);
    }

    private static void Amulet(Canvas c, Make make, Vector3 tint)
    {
        Shape chain = Union(Line(-23, -28, -15, -9, 1.7f), Line(-15, -9, 0, 1, 1.7f), Line(23, -28, 15, -9, 1.7f), Line(15, -9, 0, 1, 1.7f));
        c.Solid(chain, make == Make.Plain ? Brown : Gold, 2, 1.6f);
        if (make == Make.Plain) c.Solid(Circle(0, 11, 11), tint, 5).Fill(Circle(0, 11, 6).Edge(1), Brown, .7f);
        else if (make == Make.Sun) c.Solid(Star(0, 11, 10, 21, 13.5f, .5f), Gold, 4).Solid(Circle(0, 11, 10), tint == Paints.Blue ? tint : Red, 5, 1.6f).Fill(Ellipse(-3, 7, 3.4f, 2.2f, -30), White, .8f);
        else if (make == Make.Star) c.Solid(Circle(0, 11, 19).Without(Circle(4, 5, 15)), light, 4).Solid(Star(4, 6, 5, 14, 6.6f, 1), tint, 5, 2).Fill(Polygon(0, 4, -6, 4, 6, 0, 1), White, .7f);
        else
        {
            Wings(c, 0, 8, 30, Gold);
            c.Solid(Polygon(1, 0, -7, 11, 10, 0, 31, -11, 10), tint, 5).Fill(Polygon(0, 0, -3, 0, 10, -8, 10), White, .65f).Fill(Polygon(0, 0, 10, 8, 10, 0, 26), White, .25f);
        }
    }
}
