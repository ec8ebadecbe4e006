using System.Numerics;
using static Art.Painting.IconDrawings.Paints;
using static Art.Painting.Shapes;

namespace Art.Painting.IconDrawings;

/// <summary>A storey of the endless tower, seen through its doorway. The name says which: "room_kitchen".</summary>
internal static class TowerRoom
{
    private const float Floor = 17, Thin = .45f;

    private static readonly Shape doorway = Union(Circle(0, -3, 27), Box(0, 13, 27, 16, 1));

    private static readonly Dictionary<string, (string Wall, string Low, string Ground, Action<Canvas> Furnish)> rooms = new()
    {
        ["hall"] = ("6A5E9E", "B9A8D6", "8A6A52", Hall), ["laundry"] = ("5C9CC4", "CDE8F0", "7C8CA8", Laundry), ["aviary"] = ("4E9A84", "D8EEC0", "B49A62", Aviary),
        ["ballroom"] = ("5A2A58", "C0688A", "E8CFA0", Ballroom), ["kitchen"] = ("6B4034", "E0A062", "6E5248", Kitchen), ["garden"] = ("35558E", "A9D0EE", "EEF5FF", Garden),
        ["maps"] = ("2F5A5E", "6FA596", "7A5238", Maps), ["attic"] = ("2E2446", "7A5A78", "6B4A38", Attic), ["roof"] = ("3C6FD0", "FFD9B0", "9A92B8", Roof),
    };

    /// <returns>False, and nothing is drawn, for a name that is no room's.</returns>
    public static bool Draw(Canvas canvas, string name)
    {
        if (name.Split('_') is not ["room", var kind, ..] || !rooms.TryGetValue(kind, out var room)) return false;
        canvas.Gradient(doorway, Colour.Hex(room.Wall), Colour.Hex(room.Low), -28, Floor);
        if (kind != "roof") LayBricks(canvas);
        var ground = Colour.Hex(room.Ground);
        canvas.Gradient(Below(Floor).And(doorway), ground * .75f, ground, Floor, 29);
        room.Furnish(canvas);
        canvas.InnerGlow(doorway, Palette.Ink, 5, .4f);
        canvas.Visit(p => -doorway(p), 0, 0, (ref pixel, _, distance) => pixel *= 1 - canvas.Cover(distance));
        canvas.Solid(doorway.Edge(1.3f), Gold, 1.3f, .7f);
        return true;
    }

    private static void LayBricks(Canvas canvas)
    {
        for (int i = 0; i < 16; i++)
            canvas.Fill(Box(Noise.Hash(i, 1) * 50 - 25, -26 + i * 2.6f, 3.2f, 1.1f, .5f).And(doorway), White, .09f);
    }

    private static Canvas Put(this Canvas canvas, Shape shape, Vector3 colour) => canvas.Solid(shape, colour, 1.6f, Thin, .35f);

    private static void Hall(Canvas c)
    {
        c.Put(Union(Circle(15, -16, 5.5f), Box(15, -10, 5.5f, 6)), Colour.Hex("FFE9A8")).Glow(Circle(15, -12, 4), Gold, 12, .5f);
        for (int step = 6; step >= 0; step--)
            c.Put(Box(2 + step * 4.6f, 21 - step * 3.8f, 22, 2, .4f), Steel * .9f).Fill(Box(-12 + step * 4.6f, 21 - step * 3.8f, 5, 2), Red);
        for (int post = 0; post < 4; post++) c.Put(Line(-19 + post * 7, 19 - post * 5.8f, -19 + post * 7, 11 - post * 5.8f, .5f), Wood);
        c.Put(Line(-20, 11.5f, 4, -8.3f, .9f), Gold).Put(Circle(-20, 10.5f, 1.8f), Gold).Put(Star(-11, -14, 4, 4, 1.2f), White);
    }

    private static void Laundry(Canvas c)
    {
        Vector3[] wool = [Red, Gold, Green, Violet, Cream, Pink, Orange, Teal];
        foreach (var (row, y) in (ReadOnlySpan<(int, float)>)[(0, -18), (1, -5)])
        {
            c.Fill(Line(-28, y, 28, y, .3f), Brown);
            for (int i = 0; i < 4 + row; i++)
            {
                float x = -14 - row * 5 + i * 9.2f;
                c.Put(Union(Box(x, y + 4, 1.8f, 4, .5f), Line(x, y + 7, x + 2.6f, y + 8, 1.8f)), wool[(row * 4 + i) % wool.Length]).Fill(Box(x, y + 1.6f, 1.8f, .6f), White, .85f);
            }
        }
        for (int i = 0; i < 6; i++) c.Put(Circle(-10 + i * 4, 13 - i % 2 * 1.6f, 3.2f), White);
        c.Put(Polygon(.8f, -13, 15, 13, 15, 10, 25, -10, 25), Wood).Fill(Box(0, 20, 12, .7f), Steel);
    }

    private static void Aviary(Canvas c)
    {
        Shape cage = Union(Circle(0, -9, 11), Box(0, 0, 11, 9));
        c.Fill(Line(0, -30, 0, -20, .5f), Brown).Fill(cage, Cream, .3f).Fill(Line(-7, 5, 7, 5, .5f), Brown);
        Bird(0, 0, Red);
        for (float x = -7.5f; x < 8; x += 5) c.Fill(Box(x, -5, .3f, 15).And(cage), Gold);
        c.Put(cage.Edge(.6f), Gold).Put(Box(0, 9.5f, 12.5f, 1.3f, 1), Gold);
        Bird(-19, -3, Blue);
        Bird(18, -10, Gold);
        Bird(13, 21, Cream);

        void Bird(float x, float y, Vector3 feathers) => c
            .Put(Polygon(0, x + 4, y - 4, x + 7.4f, y - 2.8f, x + 4, y - 1.6f), Orange)
            .Put(Union(Ellipse(x, y + 1, 4, 3.2f), Circle(x + 2.4f, y - 2.8f, 2.4f), Polygon(0, x - 2, y, x - 7, y - 2, x - 3, y + 3)), feathers)
            .Fill(Ellipse(x - .6f, y + 1, 2.3f, 1.3f, 20), feathers * .7f).Fill(Circle(x + 3, y - 3.2f, .5f), Palette.Ink);
    }

    private static void Ballroom(Canvas c)
    {
        for (int i = 0; i < 15; i++) c.Fill(Box(-26 + i % 5 * 12 + i / 5 % 2 * 6, Floor + 2 + i / 5 * 4, 3, 2), Brown, .45f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) c.Put(Polygon(1, side * 30, -26, side * 13, -26, side * 23, 2, side * 20, Floor, side * 30, Floor), Red * .85f);
        c.Glow(Circle(0, -14, 5), Gold, 18, .5f).Put(Line(0, -30, 0, -8, .6f), Gold).Put(Circle(0, -16, 10).Edge(.7f).And(Below(-14)), Gold).Put(Circle(0, -5, 1.6f), Steel);
        foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(-10, -15), (-5, -9.5f), (5, -9.5f), (10, -15)])
            c.Put(Box(x, y - 1, .8f, 2.2f, .3f), Cream).Fill(Ellipse(x, y - 4.8f, .9f, 1.6f), Gold);
        foreach (var (x, y, turn) in (ReadOnlySpan<(float, float, float)>)[(-7, 11, -20), (7, 14, 14)])
            c.Put(Polygon(.7f, -5, -4, -2.5f, -4, 1, 0, 6, 2, 5, 3, 0, 3, -3, 0, -3.6f, 3, -4.4f, 3).Turn(turn).Move(x, y), Pink);
    }

    private static void Kitchen(Canvas c)
    {
        c.Put(Box(0, -20, 19, .8f, .4f), Wood);
        foreach (float x in (ReadOnlySpan<float>)[-14, 14]) c.Put(Union(Line(x, -19, x, -10, .6f), Circle(x, -8, 3.2f)), x < 0 ? Steel : Orange);
        for (int i = 0; i < 5; i++) c.Fill(Circle(MathF.Sin(i * 2) * 4, -1 - i * 3.4f, 4.4f - i * .5f), White, .4f);
        c.Glow(Circle(0, 22, 6), Orange, 14, .6f).Put(Line(-12, 25, 12, 24, 1.3f), Wood).Put(Line(6, 4, 15, -3, .8f), Wood);
        c.Put(Circle(0, 9, 12.5f).And(Below(3)), Dark).Put(Ellipse(0, 3.5f, 13, 3), Dark).Fill(Ellipse(0, 3.4f, 11, 2), Green).Put(Circle(-4, 2, 1.6f), Green);
        for (int i = -2; i <= 2; i++) c.Put(Polygon(.6f, i * 4 - 2, 24, i * 4, 16.5f + MathF.Abs(i), i * 4 + 2, 24), i % 2 == 0 ? Orange : Gold);
    }

    private static void Garden(Canvas c)
    {
        foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(-14, 2), (14, 0), (0, -9)])
            c.Put(Line(x * .7f, 23, x, y, .7f), Green * .8f).Put(Ellipse(x * .85f + 3.4f, y + 11, 3.4f, 1.5f, -30), Green).Put(Circle(x, y, 5.6f), Red)
                .Fill(Circle(x, y + .6f, 3).Edge(.3f), Red * .6f).Fill(Circle(x, y + .6f, 1), Red * .6f).Put(Ellipse(x, y - 4.4f, 5, 2), White);
        c.Put(Union(Ellipse(-9, 24, 11, 3), Ellipse(8, 24, 13, 3.6f)), White);
        for (int i = 0; i < 26; i++) c.Fill(Circle(Noise.Hash(i, 2) * 50 - 25, Noise.Hash(i, 3) * 42 - 27, .7f), White, .9f);
    }

    private static void Maps(Canvas c)
    {
        c.Put(Box(-3, -8, 16, 10.5f, .5f), Paper).Fill(Union(Ellipse(-10, -11, 6, 4, 25), Ellipse(3, -5, 7, 4, -15), Circle(-12, -4, 2.4f)), Green, .75f);
        for (int i = 0; i < 7; i++) c.Fill(Circle(-12 + i * 2.4f, -10 + MathF.Sin(i * .9f) * 2.6f, .5f), Brown);
        c.Fill(Union(Line(4, -14, 8, -10, .6f), Line(8, -14, 4, -10, .6f)), Red).Put(Box(-3, -19, 18, .9f, .9f), Wood).Put(Box(-3, 3, 18, .9f, .9f), Wood);
        Shape globe = Circle(13, 11, 7);
        c.Put(Union(Line(13, 18, 13, 24, .8f), Ellipse(13, 24.5f, 5, 1.2f)), Gold).Put(globe, Blue).Fill(Union(Ellipse(10, 9, 3, 4, 20), Circle(17, 14, 3)).And(globe), Green);
        c.Put(Line(-20, 23, -7, 24, 1.8f), Cream).Put(Line(-18, 19.5f, -5, 20.5f, 1.8f), Paper).Fill(Box(-12, 20, .7f, 1.9f), Red);
    }

    private static void Attic(Canvas c)
    {
        c.Put(Circle(0, -16, 5), Colour.Hex("CFE4FF")).Fill(Union(Box(0, -16, 5, .3f), Box(0, -16, .3f, 5)), Brown).Fill(Polygon(0, -4, -13, 4, -13, 15, 24, -15, 24), White, .12f);
        c.Put(Union(Line(-30, 2, 0, -29, 1.6f), Line(30, 2, 0, -29, 1.6f)), Wood * .8f);
        c.Put(Box(0, 17, 13, 7, 1.5f), Wood).Fill(Union(Box(-8, 17, 1, 7), Box(8, 17, 1, 7), Box(0, 15, 13, .4f)), Brown).Put(Box(0, 16.5f, 1.8f, 2.2f, .5f), Gold);
        Shape crown = Polygon(.4f, -9, -6, -4.5f, -1, 0, -9, 4.5f, -1, 9, -6, 7, 4, -7, 4);
        c.Put(crown.Move(0, 5.5f), Gold).Put(Circle(0, 6, 1.5f), Red).Put(new Shape(p => crown(p * 2) / 2).Turn(-25).Move(-19, 22), Steel);
    }

    private static void Roof(Canvas c)
    {
        c.Glow(Circle(-12, -12, 4), Cream, 16, .7f).Fill(Circle(-12, -12, 5), Colour.Hex("FFF6D8"));
        for (int i = 0; i < 9; i++) c.Gradient(Circle(-28 + i * 7, 12 - i % 3 * 2.4f, 6.4f).And(Above(Floor)), White, Pink, 4, 24);
        c.Put(Line(9, 20, 9, -21, .6f), Wood).Put(Polygon(.3f, 9.6f, -20, 21, -15.5f, 9.6f, -10), Red).Put(Circle(9, -22, 1.3f), Gold);
        c.Put(Union([Box(0, 20, 30, 3), .. Enumerable.Range(-2, 5).Select(static i => Box(i * 11, 15.5f, 3.4f, 3, .4f))]), Steel * .8f);
    }
}
