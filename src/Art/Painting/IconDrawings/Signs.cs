/*
 * Holds a table of named button signs, each a drawing with a default colour. Sign turns one shape
 * into a raised sign in the given colour, while Mark lays white parts on a disc in that colour; a
 * few entries paint themselves because they need several colours or layers. Thumb and Chevron
 * build shapes that serve more than one entry by mirroring or turning. The drawings work around
 * the origin with y growing downwards, and nearly all of them stay within about 30 units of it.
 */
using System.Numerics;
using static Art.Painting.IconDrawings.Paints;
using static Art.Painting.Shapes;

namespace Art.Painting.IconDrawings;

/// <summary>Plain one-coloured signs for buttons.</summary>
internal static class Signs
{
    /// <summary>
    /// Without cuts through whatever was joined before it, so its place in the chain matters. In
    /// "talk" the back bubble loses a box of 15 by 10.5 before the front one of 12.5 by 8 is added,
    /// which leaves a gap of 2.5 where the disc shows between them; "friends" parts its two figures
    /// in the same way. Angles start at the right and grow clockwise, and may pass 360: the arc of
    /// "question" runs from 180 to 400, so it ends at 40 degrees, close to where its line begins.
    /// "none" has a name and a colour but paints nothing.
    /// </summary>
    public static readonly IconDrawing[] All =
    [
        new("none", Cream, static (_, _) => { }),
        Sign("plus", Union(Box(0, 0, 20, 6.5f, 3), Box(0, 0, 6.5f, 20, 3))),
        Sign("minus", Box(0, 0, 20, 6.5f, 3)),
        Sign("close", Union(Box(0, 0, 22, 6, 3), Box(0, 0, 6, 22, 3)).Turn(45)),
        Sign("back", Chevron(-1)),
        Sign("next", Chevron(1)),
        Sign("up", Chevron(-1).Turn(90)),
        Sign("down", Chevron(1).Turn(90)),
        Sign("swap", Union(Line(-19, -9, 8, -9, 3.4f), Polygon(1, 6, -19, 21, -9, 6, 1), Line(19, 10, -8, 10, 3.4f), Polygon(1, -6, 0, -21, 10, -6, 20))),
        Sign("like", Thumb(1)),
        Sign("dislike", Thumb(-1)),
        new("hand", Cream, static (c, tint) => c
            .Solid(Polygon(2, -17, -4, -31, -9, -31, 27, -17, 22), Violet).Solid(Box(-18, 9, 2.4f, 14, 1.5f), Gold, 2).Solid(Union(Box(-7, 9, 12, 13, 6), Line(-2, 0, 25, 0, 5.4f), Line(-11, -4, 1, -12, 5)), tint, 4)
            .Solid(Box(8, 18, 7, 4.6f, 4), tint).Solid(Box(9, 10, 8, 4.8f, 4), tint)),
        Sign("pause", Union(Box(-10, 0, 6, 19, 3), Box(10, 0, 6, 19, 3))),
        Sign("play", Polygon(3, -11, -17, 17, 0, -11, 17)),
        Sign("fast", Union(Polygon(2, -20, -15, 0, 0, -20, 15), Polygon(2, 2, -15, 22, 0, 2, 15))),
        Sign("auto", Union(Arc(0, 0, 17, 4.4f, -60, 150), Arc(0, 0, 17, 4.4f, 170, 275), Polygon(1, -4, -27, 13, -17, -4, -7))),
        Sign("check", Union(Line(-16, 2, -5, 14, 6), Line(-5, 14, 17, -13, 6)), Colour.Hex("8BEA7A")),
        Sign("cross", Union(Box(0, 0, 22, 7.5f, 3), Box(0, 0, 7.5f, 22, 3)), Colour.Hex("7CE08C"), 6),
        Sign("dot", Circle(0, 0, 22), Dark, 5),
        Sign("loading", Arc(0, 0, 20, 5.5f, -70, 200), Colour.Hex("F7C95C")),
        Sign("camera", Union(Box(-7, 0, 16, 14, 5), Polygon(2, 12, 0, 24, -11, 24, 11))),
        Sign("eye", Union(Circle(0, 13, 29).And(Circle(0, -13, 29)).Without(Circle(0, 0, 12)), Circle(0, 0, 6))),
        Sign("endless", Union(Circle(-11, 0, 10).Edge(3.6f), Circle(11, 0, 10).Edge(3.6f))),
        Sign("skull", Union(Ellipse(0, -6, 22, 19), Box(0, 14, 13, 10, 3))
            .Without(Union(Circle(-9, -3, 7), Circle(9, -3, 7), Box(-5, 22, 2.4f, 7), Box(5, 22, 2.4f, 7)))),
        Sign("list", Union(Box(0, -14, 21, 4.4f, 3), Box(0, 0, 21, 4.4f, 3), Box(0, 14, 21, 4.4f, 3))),
        Sign("squares", Union(Box(-11, -11, 8, 8, 3), Box(11, -11, 8, 8, 3), Box(-11, 11, 8, 8, 3), Box(11, 11, 8, 8, 3))),
        Sign("info", Union(Circle(0, -17, 5.6f), Box(0, 7, 5, 14, 3))),
        Sign("sort", Union(Box(-7, -14, 14, 4, 3), Box(-10, 0, 11, 4, 3), Box(-13, 14, 8, 4, 3), Line(14, -12, 14, 10, 3), Polygon(1, 5, 8, 23, 8, 14, 20))),
        Sign("home", Union(Polygon(3, -24, 0, 0, -22, 24, 0), Box(0, 9, 16, 13, 2)).Without(Box(0, 15, 5, 8, 1))),
        Sign("male", Union(Circle(-6, 6, 13).Edge(4), Line(4, -4, 17, -17, 4), Polygon(2, 6, -19, 19, -19, 19, -6)), Colour.Hex("7BD1F0")),
        Sign("female", Union(Circle(0, -9, 13).Edge(4), Line(0, 6, 0, 24, 4), Line(-9, 15, 9, 15, 4)), Colour.Hex("FFA3C4")),
        new("search", Cream, (c, tint) => c.Solid(Union(Circle(-5, -5, 16).Edge(4), Line(8, 8, 21, 21, 5.5f)), tint, 4)),
        Mark("globe", Blue, Union(Circle(0, 0, 16).Edge(1.8f), Ellipse(0, 0, 7, 16).Edge(1.5f), Box(0, 0, 16, 1.5f))),
        Mark("friends", Violet, Union(Circle(-7.5f, -6, 6), Circle(8.5f, -4, 5), Ellipse(-7.5f, 13, 9.5f, 10).And(Above(12)), Ellipse(10, 12, 7, 8).And(Above(12)).Without(Ellipse(-7.5f, 13, 11.5f, 12)))),
        Mark("megaphone", Teal, Union(Polygon(1, -15, -5, -4, -5, 9, -14, 9, 12, -4, 4, -15, 4), Box(-8, 10, 3, 6, 1.5f), Arc(9, -1, 8, 1.8f, -50, 50))),
        Mark("talk", Green, Union(Box(5, 6, 12, 8, 6), Polygon(1, 8, 11, 15, 11, 15, 19)).Without(Box(-5, -5, 15, 10.5f, 7)), Union(Box(-5, -5, 12.5f, 8, 6), Polygon(1, -13, 0, -6, 0, -14, 8))),
        Mark("gamepad", Orange, Union(Box(0, 0, 17, 9, 8), Circle(-12, 4, 7.5f), Circle(12, 4, 7.5f)).Without(Union(Box(-9, 0, 5, 1.7f), Box(-9, 0, 1.7f, 5), Circle(7, 2, 2.3f), Circle(12, -2, 2.3f)))),
        Mark("letter-g", Red, Union(Arc(0, 0, 12, 3.4f, 0, 312), Line(2, 0, 12, 0, 3.4f))),
        Mark("letter-f", Blue, Union(Line(-2, 15, -2, -7, 3.4f), Arc(5, -7, 7, 3.4f, 180, 290), Line(-9, 0, 6, 0, 3.2f))),
        Mark("bird", Colour.Hex("2FB4EE"), Union(Ellipse(-2, 4, 11, 8, 18), Circle(7, -5, 6.2f), Polygon(1, 12, -8, 19, -5, 12, -2), Polygon(1, -9, 0, -19, -7, -17, 3, -8, 8))
            .Without(Union(Circle(8.5f, -6.5f, 1.5f), Arc(-3, 0, 7, 1, 20, 130)))),
        Mark("passkey", Teal, Union(Circle(-8, 0, 6.4f).Edge(2.6f), Line(0, 0, 16, 0, 2.6f), Box(8, 5, 2, 4, .8f), Box(14, 4, 2, 3.4f, .8f)).Turn(-38)),
        Mark("device", Steel * .75f, Box(0, 0, 10, 17, 3).Without(Box(0, -2, 7, 11, 1)).Without(Circle(0, 13, 1.6f))),
        new("ball", Red, (c, tint) => c
            .Solid(Circle(0, 0, 25), Cream, 9).Fill(Ellipse(-17, 0, 8, 25).And(Circle(0, 0, 24.4f)).Turn(24), tint, .95f).Fill(Ellipse(17, 0, 8, 25).And(Circle(0, 0, 24.4f)).Turn(24), Blue, .95f)
            .Fill(Ellipse(0, 0, 5, 24).Turn(24), Gold, .95f).Fill(Circle(0, -21, 4.5f).Turn(24), White).InnerGlow(Circle(0, 0, 25), Palette.Ink, 8, .3f).Fill(Ellipse(-9, -12, 6, 3.6f, -35), White, .7f)),
        new("question", Cream, (c, tint) => c.Solid(Union(Arc(0, -9, 11, 4.6f, 180, 400), Line(6, -1, 0, 8, 4.6f), Circle(0, 20, 5)), tint, 4)),
    ];

    /// <summary>A sign on a coloured disc: one of several ways that stand side by side.</summary>
    private static IconDrawing Mark(string name, Vector3 colour, params Shape[] parts) =>
        new(name, colour, (c, tint) => c.Solid(Circle(0, 0, 28), tint, 6).Fill(Union(parts), White));

    /// <param name="up">1 for a thumb that points up, -1 for one that points down.</param>
    private static Shape Thumb(int up) => Union(Box(7, 6 * up, 14, 13, 6), Line(-1, -3 * up, 4, -20 * up, 5.5f), Box(-17, 7 * up, 5, 14, 2))
        .Without(Union(Box(15, 2 * up, 8, 1), Box(15, 10 * up, 8, 1)));

    /// <summary>
    /// With 1 the two strokes meet at (10, 0) and point right; with -1 the x values change sign and
    /// they meet at (-10, 0). A quarter turn takes (-10, 0) to (0, -10), which is why "up" is made
    /// from the chevron that points left and "down" from the one that points right. The y values
    /// stay as they are, since the two strokes mirror each other across the x axis.
    /// </summary>
    private static Shape Chevron(int direction) => Union(Line(-10 * direction, -18, 10 * direction, 0, 6), Line(10 * direction, 0, -10 * direction, 18, 6));

    /// <summary>
    /// The tint given here is the default that goes with the name, Cream if there is none; the
    /// drawing itself uses the colour it is handed when it is painted, so a caller can pass
    /// another. The shape is built once, with the table, and used again for each painting. A lower
    /// bevel suits thin shapes, and "cross" and "dot" ask for more than the usual 4.
    /// </summary>
    private static IconDrawing Sign(string name, Shape shape, Vector3? tint = null, float bevel = 4) => new(name, tint ?? Cream, (c, colour) => c.Solid(shape, colour, bevel));
}
