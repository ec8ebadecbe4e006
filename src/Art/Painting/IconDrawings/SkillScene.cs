/*
 * Turns a scene's name into a picture by splitting it into a light, a movement, a subject and a
 * kind, and painting these in layers. Draw lays down the rim and the light, then calls Behind,
 * Subject and Before in that order, so that a movement can pass on both sides of what it carries.
 * Behind and Before read the same movement word and cut nearly all they paint to the tile, while
 * the subject isn't cut and may reach over the edge. Subject looks in SkillSubjects first and
 * hands other words to the caller's sketch.
 */
using System.Numerics;
using static Art.Painting.IconDrawings.Paints;
using static Art.Painting.Shapes;

namespace Art.Painting.IconDrawings;

/// <summary>
/// A hero's skill as a small picture: what he does it with, in a light and a movement of its own. That of an ultimate steps out
/// of a golden frame.
/// </summary>
internal static class SkillScene
{
    /// <summary>
    /// Below this scale a subject is drawn 5% larger: .86 becomes .903, and 1.02 becomes 1.071.
    /// </summary>
    private const float Small = 1.6f;

    private static readonly Shape square = Box(0, 0, 28, 28, 8), round = Circle(0, 0, 28.5f);

    /// <summary>At the edge, around the subject and behind it.</summary>
    private static readonly Dictionary<string, (Vector3 Edge, Vector3 Middle, Vector3 Heart)> lights = new()
    {
        ["fire"] = Light("5E0F22", "E2491C", "FFE27A"), ["water"] = Light("0D2C78", "1F86E6", "A4F2FF"), ["wood"] = Light("0B4438", "2FA050", "E6FF94"),
        ["sun"] = Light("8C4310", "F2A21E", "FFF8C4"), ["dark"] = Light("1D1048", "6C36C0", "E6B4FF"), ["rose"] = Light("6C1248", "E8508E", "FFD6E2"),
        ["ice"] = Light("17507C", "58C2EC", "F6FFFF"), ["storm"] = Light("1A2150", "4A60CC", "D0E4FF"), ["earth"] = Light("4A261C", "B46E38", "FFE2A6"),
        ["blood"] = Light("3E081E", "BC1E38", "FFA07C"), ["night"] = Light("0B0F30", "2C3A92", "A4BAFF"), ["mint"] = Light("08484E", "1FB4A0", "D6FFF0"),
    };

    /// <param name="name">"scene_fire_burst_lantern_ultimate": the light, the movement, the subject and the kind.</param>
    /// <param name="sketch">Draws what a word stands for.</param>
    public static void Draw(Canvas canvas, string name, Action<Canvas, string> sketch)
    {
        // The example gives "fire", "burst" and "lantern" at 1 to 3, and the kind is read from the
        // end. A name needs at least four words, and a subject of several words joins them with
        // hyphens.
        string[] words = name.Split('_');
        // A light that isn't in the table throws here, before anything is painted.
        var (edge, middle, heart) = lights[words[1]];
        bool isUltimate = words[^1] == "ultimate", isSmall = canvas.Scale < Small;
        Shape tile = words[^1] == "passive" ? round : square;
        canvas.Fill(tile.Grow(isUltimate ? 4 : 2.4f), Palette.Ink);
        // Gold ends 1.4 inside the ink laid before it, which leaves a dark line around the frame.
        if (isUltimate) canvas.Solid(tile.Grow(2.6f), Gold, 3, .6f);
        canvas.Around(tile, 0, 60, (p, d) =>
        {
            // Both halves meet in the middle colour at .5, which is 17 units out. The edge colour
            // is full at 1.05, or 35.7 units, so on a square tile it gathers in the corners: the
            // sides, at 28, reach only .82.
            float far = p.Length() / 34;
            Vector3 colour = far < .5f ? Vector3.Lerp(heart, middle, Curve.Smooth(.08f, .5f, far)) : Vector3.Lerp(middle, edge, Curve.Smooth(.5f, 1.05f, far));
            return Canvas.Over(colour, canvas.Cover(d));
        });
        if (isUltimate)
        {
            for (int i = 0; i < 12; i++) canvas.Fill(Polygon(0, 0, 0, -3.4f, -44, 3.4f, -44).Turn(i * 30 + 15).And(tile), Colour.Hex("FFF0A8"), .30f);
        }
        Behind(canvas, words[2], tile, heart);
        // After Behind, so that the movement doesn't cover the glow, but before the subject, which
        // may cover it.
        canvas.InnerGlow(tile, isUltimate ? Colour.Hex("FFF2B0") : Colour.Lighter(middle, .6f), 2.2f, .9f);
        float size = isUltimate ? 1.02f : .86f;
        // Flames, waves and rings fill the bottom of the tile, so their subject moves up. The
        // floats in the last arm give the whole switch its type; whole numbers there would leave
        // the arms without a common one.
        var (x, y, turn) = words[2] switch
        {
            "slash" => (0, 0, 12f),
            "dash" => (2.5f, 0, 8),
            "ring" or "waves" or "flames" => (0, -3.5f, 0),
            _ => (0f, 0f, 0f),
        };
        Subject(canvas, words[3], x, y, isSmall ? size * 1.05f : size, turn, sketch);
        Before(canvas, words[2], tile, middle, heart);
        if (!isUltimate) return;
        foreach (var (x1, y1) in ((float, float)[])[(-26, -26), (26, -26), (-26, 26), (26, 26)]) canvas.Solid(Star(x1, y1, 4, 5.2f, 3.4f, .8f), Colour.Hex("FFE08A"), 3, 1.2f);
    }

    private static (Vector3 Edge, Vector3 Middle, Vector3 Heart) Light(string edge, string middle, string heart) =>
        (Colour.Hex(edge), Colour.Hex(middle), Colour.Hex(heart));

    /// <param name="name">A number in front stands for so many of them, fanned out.</param>
    private static void Subject(Canvas canvas, string name, float x, float y, float size, float turn, Action<Canvas, string> sketch)
    {
        // "3needle" means three of "needle". One digit is read, and it is taken off only from 2
        // upwards: a leading 1 stays part of the name, and 0 draws nothing.
        int count = char.IsDigit(name[0]) ? name[0] - '0' : 1;
        if (count > 1) name = name[1..];
        string[] words = name.Split('-');
        // Words after the first hyphen can only choose a tint for an own subject. When none is
        // found, sketch gets the name with its hyphens.
        var own = Array.Find(SkillSubjects.All, s => s.Name == words[0]);
        for (int i = 0; i < count; i++)
        {
            float aside = count == 1 ? 0 : i - (count - 1) / 2f;
            // Three give aside = -1, 0 and 1: the outer two stand 11 to the side, 4 lower and 20
            // degrees tilted. Two give -.5 and .5, so half of that.
            var part = canvas.Part(x + aside * 11, y + MathF.Abs(aside) * 4, count == 1 ? size : size * .72f, turn + aside * 20);
            if (own is null) sketch(part, name);
            else own.Draw(part, Icons.TintIn(words[1..]) ?? own.Tint);
        }
    }

    private static void Behind(Canvas c, string gesture, Shape tile, Vector3 heart)
    {
        Shape In(Shape shape) => shape.And(tile);
        // A movement may have a case here, in Before or in both; a word without one paints nothing
        // and raises no error.
        switch (gesture)
        {
            case "burst":
                for (int i = 0; i < 10; i++) c.Fill(In(Polygon(0, 0, 0, -4.4f, -44, 4.4f, -44).Turn(i * 36 + 9)), heart, .42f);
                break;
            case "slash":
                // A circle less a shifted one leaves a crescent on the side away from the shift:
                // here upper left, then lower right.
                c.Fill(In(Circle(8, 12, 36).Without(Circle(13, 17, 36))), White, .9f).Fill(In(Circle(-14, -18, 44).Without(Circle(-17, -21, 44.5f))), heart, .8f);
                break;
            case "rain":
                for (int i = 0; i < 11; i++)
                {
                    // The remainder scatters the drops without chance: the first four start from y
                    // = -26, -9, 8 and -13.
                    float x = -34 + i * 7.4f, y = -26 + i * 17 % 38;
                    c.Fill(In(Line(x + 5, y - 10, x - 3, y + 8, .5f, 1.5f)), White, .75f);
                }
                break;
            case "swirl":
                for (int i = 0; i < 3; i++)
                    c.Fill(In(Circle(0, -13, 15).Without(Circle(3.5f, -11, 15)).Turn(i * 120)), White, .65f).Fill(In(Circle(0, -20, 20).Without(Circle(3, -18, 20)).Turn(i * 120 + 50)), heart, .55f);
                break;
            case "rise":
                for (int i = 0; i < 5; i++) c.Gradient(In(Box(-22 + i * 11, 4 - i % 2 * 8, 2.6f, 26, 2)), White, heart, -28, 10, .45f);
                break;
            case "dash":
                for (int i = 0; i < 6; i++) c.Fill(In(Line(-30, -22 + i * 9, -2 + i * 7 % 16, -25 + i * 9, .4f, 1.9f)), White, .7f);
                break;
            case "beam":
                c.Gradient(In(Polygon(0, -7, -30, 7, -30, 20, 30, -20, 30)), White, heart, -28, 28, .72f);
                break;
            case "ring" or "waves" or "flames":
                c.Fill(In(Ellipse(0, 19, 26, 8).Edge(1.5f)), White, .8f).Fill(In(Ellipse(0, 19, 35, 13).Edge(1.2f)), heart, .7f);
                break;
            case "stars":
                foreach (var (x, y, size) in ((float, float, float)[])[(-20, -18, 5.5f), (19, -20, 4), (22, 5, 5), (-22, 8, 3.6f), (-9, 23, 4), (12, 21, 5.5f), (1, -24, 3)])
                    c.Fill(In(Star(x, y, 4, size, size * .28f)), White, .95f);
                break;
            case "dome":
                c.Fill(In(Circle(0, 0, 26)), heart, .30f);
                break;
        }
    }

    private static void Before(Canvas c, string gesture, Shape tile, Vector3 middle, Vector3 heart)
    {
        Shape In(Shape shape) => shape.And(tile.Grow(-.6f));
        switch (gesture)
        {
            case "dome":
                // Behind has filled the bubble faintly; this rim and shine in front put the
                // subject inside it.
                c.Fill(In(Circle(0, 0, 25.4f).Edge(1.2f)), White, .9f).InnerGlow(Circle(0, 0, 25), White, 9, .5f).Fill(Ellipse(-13, -14, 7, 3, -45), White, .85f);
                break;
            case "flames":
                // The tips alternate between y = 7 and y = 12, and the colours change with them.
                for (int i = 0; i < 6; i++) c.Solid(In(Union(Circle(-25 + i * 10, 25, 6.4f), Polygon(1, -31 + i * 10, 24, -19 + i * 10, 24, -23 + i * 10, 7 + i % 2 * 5))), i % 2 == 0 ? Orange : Colour.Hex("FFC23A"), 4, 1);
                break;
            case "waves":
                for (int i = 0; i < 4; i++) c.Solid(In(Circle(-24 + i * 16, 27, 10.5f)), Colour.Lighter(middle, .2f), 4, 1.2f).Fill(In(Arc(-24 + i * 16, 27, 9.4f, .9f, 200, 330)), White, .9f);
                break;
            case "burst" or "rise" or "slash":
                foreach (var (x, y, size) in ((float, float, float)[])[(-21, -17, 4.6f), (21, -13, 3.4f), (18, 20, 4.6f)]) c.Fill(In(Star(x, y, 4, size, size * .26f)), White, .95f);
                break;
            case "smoke":
                foreach (var (x, y, r) in ((float, float, float)[])[(-20, 23, 9), (-6, 27, 8), (9, 26, 9), (22, 22, 9)]) c.Solid(In(Circle(x, y, r)), Vector3.Lerp(heart, White, .4f), 5, .9f);
                break;
        }
    }
}
