using System.Numerics;
using static Art.Painting.IconDrawings.Paints;
using static Art.Painting.Shapes;

namespace Art.Painting.IconDrawings;

/// <summary>
/// What players are paid with and most glad to get. Each is clear in its own colour, with one hard white light at its upper left and a
/// deep shade in its own hue, so that it is brighter than any frame around it.
/// </summary>
internal static class Currencies
{
    private static readonly Vector3 night = Colour.Hex("5638E8"), honey = Colour.Hex("FFB42E"), cocoa = Colour.Hex("8A3416");

    /// <summary>Stones are purer than what is dyed.</summary>
    private static Vector3 Stone(Vector3 tint) =>
        tint == Red ? Colour.Hex("FF2142") : tint == Blue ? Colour.Hex("1F83FF") : tint == Green ? Colour.Hex("14CF74") : Clear(tint);

    /// <summary>Cut in facets that grow darker away from the light.</summary>
    public static void Gem(Canvas c, Vector3 tint)
    {
        Vector3 stone = Stone(tint), deep = Deep(stone), wine = Deep(deep) * new Vector3(.86f, .8f, .96f), pale = Colour.Lighter(stone, .36f), white = Colour.Lighter(stone, .84f);
        Shape cut = Polygon(1, -16, -20, 16, -20, 27, -6, 0, 25, -27, -6);
        c.Solid(cut, stone, 3);
        // In a heap there is only room for the stone's own colour.
        Face(Colour.Lighter(stone, c.Scale * 76 < c.Width ? .4f : .72f), -16, -20.5f, -27.5f, -6, -11, -6);
        Face(pale, -16, -20.5f, 0, -20.5f, -11, -6);
        Face(Colour.Lighter(stone, .12f), 0, -20.5f, 11, -6, -11, -6);
        Face(Colour.Lighter(stone, .3f), 0, -20.5f, 16, -20.5f, 11, -6);
        Face(stone, 16, -20.5f, 27.5f, -6, 11, -6);
        Face(Colour.Lighter(stone, .2f), -27.5f, -6, -11, -6, 0, 25.5f);
        Face(stone, -11, -6, 2, -6, 0, 25.5f);
        Face(deep, 2, -6, 11, -6, 0, 25.5f);
        Face(wine, 11, -6, 27.5f, -6, 0, 25.5f);
        c.Fill(Box(0, -6, 26, .5f), white, .5f).InnerGlow(cut, white, 1.9f, .8f)
            .Fill(Polygon(.5f, -14, -17.5f, -4.5f, -17.5f, -10, -9.5f, -19.5f, -9.5f), White);

        void Face(Vector3 colour, params float[] corners) => c.Fill(Polygon(.15f, corners), colour);
    }

    public static void Coin(Canvas c, Vector3 tint)
    {
        Vector3 metal = Clear(tint), deep = Deep(metal), bright = Bright(metal);
        c.Solid(Circle(0, 0, 24.5f), metal, 4).Fill(Arc(0, 0, 21.2f, 2, 130, 320), bright, .9f)
            .Fill(Circle(0, 0, 17.8f), Deep(deep)).Gradient(Circle(0, 0, 16.8f), deep, Vector3.Lerp(metal, bright, .35f), -15, 17)
            .Solid(Star(0, 0, 4, 14.5f, 5.6f, .5f), Vector3.Lerp(metal, bright, .7f), 3, 1.3f).Fill(Star(0, 0, 4, 10, 3.2f, .3f), Colour.Lighter(bright, .5f), .9f)
            .Fill(Arc(0, 0, 21.2f, 1.7f, 196, 250), White);
    }

    /// <summary>White-hot in the middle, and it lights what is around it.</summary>
    public static void Bolt(Canvas c, Vector3 tint)
    {
        Vector3 light = Clear(tint), deep = Deep(light);
        Shape bolt = Polygon(1.5f, 5, -27, -17, 4, -3, 4, -8, 27, 17, -7, 3, -7, 13, -27);
        c.Glow(bolt, Colour.Lighter(light, .7f), 6.5f, .8f, 1.6f).Solid(bolt, light, 5)
            .Gradient(bolt.Grow(-.4f), Colour.Lighter(light, .88f), light, -24, 20)
            // The sides that face away from the light.
            .Fill(Polygon(0, 17.5f, -7.5f, -8.5f, 27.5f, -5.2f, 15, 9, -3.5f, 3, -3.5f, 2.5f, -7.5f), deep, .62f)
            .Fill(Polygon(0, 13.8f, -28, 3, -7, -1, -7, 9, -28), deep, .4f)
            .InnerGlow(bolt, White, 1.8f, .75f).Fill(Polygon(.8f, 4.4f, -23, -11.5f, .5f, -7, .5f, 7, -23), White);
    }

    /// <summary>A flame with a drop of light in it.</summary>
    public static void Flame(Canvas c, Vector3 tint)
    {
        // What is warm burns yellow inside, what is cold white.
        Vector3 clear = Clear(tint), heart = Vector3.Lerp(Colour.Lighter(Bright(clear), .45f), Colour.Hex("FFEC6E"), Curve.Saturate((clear.X - clear.Z) * 1.1f));
        Shape drop = Union(Circle(0, 13, 9), Polygon(1, 1, -5, 8, 10, -8, 10));
        c.Solid(Union(Polygon(2, 2, -26, 14, -4, -6, 2), Circle(0, 8, 17), Polygon(1, -14, -10, -4, 6, -15, 10)), tint, 6)
            .Glow(drop, heart, 5, .6f).Fill(drop, heart).Fill(Ellipse(0, 16, 5, 4.4f), White, .95f)
            .Fill(Ellipse(-11.2f, 4.5f, 2, 4.6f, 22), White);
    }

    /// <summary>Night blue, with a sign that glows.</summary>
    public static void Rune(Canvas c, Vector3 tint)
    {
        Shape stone = Polygon(4, -14, -17, 12, -20, 18, 4, 8, 20, -15, 17), sign = Union(Line(0, -12, 0, 13, 1.9f), Line(0, -12, 8, -4, 1.9f), Line(0, 0, -8, 7, 1.9f));
        Vector3 light = Clear(tint);
        c.Solid(stone, night, 5).Fill(stone.Grow(-5.2f).Edge(.6f), Colour.Lighter(night, .5f), .8f)
            .Glow(sign, light, 9, .85f, 1.5f).Fill(sign.Grow(.9f), light).Fill(sign.Grow(-.5f), Colour.Lighter(light, .88f))
            .Fill(Polygon(1, -13.5f, -16, -4, -17.2f, -13.8f, -5.5f), White);
    }

    /// <summary>Baked with honey, which glistens.</summary>
    public static void Biscuit(Canvas c, Vector3 tint)
    {
        Vector3 crust = Vector3.Lerp(Clear(tint), honey, .5f);
        c.Solid(Circle(0, 0, 24), crust, 6).Gradient(Circle(0, 0, 18.6f), Bright(crust), Vector3.Lerp(crust, Bright(crust), .3f), -18, 16);
        foreach ((int x, int y) in (ReadOnlySpan<(int, int)>)[(-8, -8), (7, -11), (0, 1), (-11, 6), (11, 5), (1, 13)])
            c.Solid(Circle(x, y, 3.5f), cocoa, 2, .8f).Fill(Circle(x - 1, y - 1.1f, 1), Colour.Hex("FFC890"));
        c.Fill(Arc(0, 0, 20.6f, 1.7f, 196, 246), White);
    }

    /// <summary>A bow of silk.</summary>
    public static void Ribbon(Canvas c, Vector3 tint)
    {
        Vector3 silk = Colour.Lighter(tint * new Vector3(1.1f, .8f, 1.06f), .04f), deep = Deep(silk), sheen = Colour.Lighter(silk, .55f);
        foreach (int s in (ReadOnlySpan<int>)[-1, 1])
        {
            Shape end = Polygon(1, s * 1, -4, s * 9, -2, s * 20, 20, s * 12, 19, s * 7, 27);
            c.Solid(end, Vector3.Lerp(silk, deep, .35f), 5).Fill(Line(s * 5, 3, s * 11.5f, 17, 1.3f), sheen, .85f);
        }
        foreach (int s in (ReadOnlySpan<int>)[-1, 1])
        {
            c.Solid(Ellipse(s * 15, -9, 14, 9.5f, s * -18), silk, 5).Fill(Ellipse(s * 16.5f, -7.4f, 7, 3.6f, s * -18), Deep(deep))
                .Fill(Ellipse(s * 17, -6, 5, 1.4f, s * -18), Vector3.Lerp(deep, silk, .5f)).Fill(Line(s * 5, -10.5f, s * 9, -12, 1), sheen, .7f);
        }
        c.Solid(Box(0, -6, 5.8f, 7.2f, 3.4f), Colour.Lighter(silk, .22f), 4)
            .Fill(Line(-21, -15.4f, -12, -15.2f, 1.5f), White).Fill(Ellipse(-1.8f, -9.4f, 1.7f, 1.3f), White).Fill(Line(13, -15, 19, -15.8f, 1), sheen);
    }

    /// <summary>Printed on both ends, with a gilded frame around its middle.</summary>
    public static void Ticket(Canvas c, Vector3 tint)
    {
        const float Lean = -14;
        Vector3 paper = Clear(tint), deep = Deep(paper), print = Vector3.Lerp(Gold, Cream, .6f);
        Shape whole = Box(0, 0, 26, 15, 3).Without(Circle(-26, 0, 5)).Without(Circle(26, 0, 5)), card = whole.Turn(Lean);
        c.Solid(card, paper, 4).Fill(Polygon(0, -22, 16, -10, -16, -1, -16, -13, 16).And(whole.Grow(-1.6f)).Turn(Lean), Colour.Lighter(paper, .6f), .62f)
            .Fill(Polygon(0, 4, 16, 16, -16, 27, -16, 27, 16).And(whole.Grow(-1.6f)).Turn(Lean), deep, .34f)
            .Fill(Box(0, 0, 17.4f, 10.4f, 2).Edge(1).Turn(Lean), print);
        for (int i = -1; i <= 1; i++)
            foreach (int s in (ReadOnlySpan<int>)[-1, 1])
                if (i != 0) c.Fill(Circle(s * 21.4f, i * 8.6f, 1.3f).Turn(Lean), print);
        c.Solid(Star(0, 0, 5, 8.4f, 4, .5f, Lean), Colour.Hex("FFF3C4"), 3, 1.2f).Fill(Line(-21.5f, -12.2f, -12, -12.2f, 1.1f).Turn(Lean), White);
    }

    /// <summary>Where the sign of a ticket lies: a seal with a golden rim.</summary>
    public static void Seal(Canvas c) =>
        c.Solid(Circle(0, 0, 15), Gold, 3, 1.3f).Fill(Circle(0, 0, 12.4f), Colour.Hex("FFF8E6")).Fill(Arc(0, 0, 13.7f, .9f, 190, 255), White);

    /// <summary>Rock with clear crystals in it.</summary>
    public static void Ore(Canvas c, Vector3 tint)
    {
        Vector3 rock = Colour.Hex("5F6BE0"), stone = Stone(tint), white = Colour.Lighter(stone, .8f);
        Crystal(-12, -1, -24, 1.15f);
        Crystal(12, 0, 25, 1.05f);
        Crystal(0, -5, 3, 1.4f);
        c.Solid(Polygon(3, -22, 12, -14, 3, -3, 7, 9, 2, 22, 11, 18, 21, -17, 21), rock, 5).Fill(Polygon(.5f, -18, 12, -12.5f, 5.5f, -5, 9, -8, 14), Colour.Lighter(rock, .5f), .8f);
        Crystal(6, 13, 10, .6f);

        void Crystal(float x, float y, float lean, float size)
        {
            Shape whole = Polygon(.6f, 0, -17, 6, -9, 5, 9, -5, 9, -6, -9);
            var part = c.Part(x, y, size, lean);
            part.Solid(whole, stone, 4, 1.9f).Fill(Polygon(.2f, 0, -17, 6, -9, 5, 9, 1.5f, 9, 1.5f, -8), Deep(stone), .7f)
                .Fill(Polygon(.2f, 0, -16, -5.4f, -8.6f, -4.5f, 8, -1.2f, 8, -1.2f, -7.5f), white, .9f);
        }
    }
}
