using System.Numerics;
using static Art.Painting.IconDrawings.Paints;
using static Art.Painting.Shapes;

namespace Art.Painting.IconDrawings;

/// <summary>
/// A skill. The drawing says what it does, a small one what comes on top, the colour of which kind that is, a ring that it reaches many,
/// and the frame whether it is an ultimate (gold), an active (square) or a passive one (round). A small tile has
/// larger drawings on a darker ground, and no ring.
/// </summary>
internal static class SkillTile
{
    /// <summary>The scale of a tile of about 50 pixels, which is painted in twice its size.</summary>
    private const float SmallScale = 1.6f;

    private static readonly Shape square = Box(0, 0, 28, 28, 8), round = Circle(0, 0, 28.5f);

    /// <param name="name">"sword_star-bad_many_ultimate": one or two drawings, the reach and the kind.</param>
    /// <param name="sketch">Draws what a word stands for.</param>
    public static void Draw(Canvas canvas, string name, Action<Canvas, string> sketch)
    {
        string[] words = name.Split('_');
        if (words[0] == "scene")
        {
            SkillScene.Draw(canvas, name, sketch);
            return;
        }
        bool isUltimate = words[^1] == "ultimate", isSmall = canvas.Scale < SmallScale, isForMany = !isSmall && words.Contains("many");
        Shape tile = words[^1] == "passive" ? round : square;
        Vector3 colour = words[^1] == "passive" ? ColourOfSubject(words[0]) : ColourOf(words[0]);
        canvas.Fill(tile.Grow(2), Palette.Ink).Gradient(tile, Colour.Lighter(colour, .10f), colour * new Vector3(.34f, .27f, .44f), -28, 28);
        float glow = isSmall ? .25f : .65f;
        canvas.Around(tile, 0, 60, (p, d) => Canvas.Over(Colour.Lighter(colour, .6f), canvas.Cover(d) * glow * MathF.Pow(Curve.Saturate(1 - p.Length() / 30), 1.4f)));
        if (isForMany) Waves(canvas, tile, Colour.Lighter(colour, .65f));
        string? second = words.Length > 3 ? words[1] : null;
        float aside = second == null ? 0 : isSmall ? -4.5f : -3;
        canvas.Inset(aside, aside, isSmall ? .90f : .76f, c => Sign(c, words[0], -15));
        canvas.InnerGlow(tile, Colour.Lighter(colour, .6f), 2.2f, .8f);
        if (isUltimate) canvas.Solid(tile.Edge(1.9f), Gold, 2, .8f);
        if (second == null) return;
        var (corner, radius, size) = isSmall ? (16.5f, 13.5f, .42f) : (17.5f, 11.5f, .32f);
        canvas.Solid(Circle(corner, corner, radius), ColourOf(second) * .72f, 2, 2).Inset(corner, corner, size, c => Sign(c, second, 15));

        void Sign(Canvas c, string deed, float arrow)
        {
            sketch(c, deed);
            // A mastery is known by what it is about, not by its arrow.
            if (words[^1] == "passive") c.Inset(20, 17, .62f, small => ConditionTile.Arrow(small, deed.Split('-')[^1], 0, 0));
            else ConditionTile.Arrow(c, deed.Split('-')[^1], 19, arrow);
        }
    }

    /// <summary>Rings that run out over the tile, as from a stone in water.</summary>
    private static void Waves(Canvas canvas, Shape tile, Vector3 colour)
    {
        canvas.Fill(Circle(0, 0, 25).Edge(1.1f).And(tile), colour, .8f).Fill(Circle(0, 0, 32).Edge(1.1f).And(tile), colour, .45f);
        for (int i = 0; i < 8; i++) canvas.Fill(Box(0, -25, 2, 2).Turn(45, 0, -25).Turn(i * 45 + 22.5f).And(tile), White, .9f);
    }

    /// <summary>What a passive skill strengthens: red for blows, blue for cover, green for health; the others are as they are.</summary>
    private static Vector3 ColourOfSubject(string deed) => deed.Split('-')[0] switch
    {
        "sword" or "axe" or "fist" or "die" or "dice" or "eye" or "claw" => Colour.Hex("C8404A"),
        "shield" or "helmet" or "armour" => Colour.Hex("3B78D8"),
        "heart" or "cross" or "herb" or "potion" => Colour.Hex("3FA058"),
        _ => ColourOf(deed),
    };

    /// <summary>Green heals, blue protects, amber strengthens, violet hinders, red strikes.</summary>
    private static Vector3 ColourOf(string deed) => deed.Split('-') switch
    {
        ["cross" or "herb", .., "good" or "up"] or ["feather", .., "good"] => Colour.Hex("3FA962"),
        [.., "good"] => Colour.Hex("3B86DC"),
        [.., "up"] => Colour.Hex("E0992E"),
        [.., "bad" or "down"] => Colour.Hex("8A55CE"),
        _ => Colour.Hex("B8363C"),
    };
}
