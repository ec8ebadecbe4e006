/*
 * Holds sixteen banner emblems as pairs of shapes and either paints one or hands the pair out. The
 * table is built once; its entries are put together from basic shapes and from the helpers below
 * it, which return parts centred on x = 0 or one half of a mirrored pair. Draw and Of pick an
 * entry in the same way, by the remainder of the number, so both give the same emblem for the same
 * number. Draw paints the figure nearly white and the lines over it in ink, while Of leaves
 * colour, size and place to its caller. Coordinates reach about 20 from the origin, with y growing
 * downwards.
 */
using System.Numerics;
using static Art.Painting.Shapes;

namespace Art.Painting.IconDrawings;

/// <summary>
/// What guilds wear on their banners: beasts, and things of the hearth. Each is a figure and the lines drawn into it.
/// </summary>
internal static class EmblemSymbols
{
    /// <summary>
    /// Must equal the number of entries in the table below, since numbers are wrapped by it: 18 %
    /// 16 = 2 gives the lion. An entry added without raising this is never reached, and a larger
    /// value than the table has would index past its end.
    /// </summary>
    public const int Count = 16;

    /// <summary>How large the drawing is on a flag of cloth.</summary>
    public const float ToFlag = .42f / 19;

    /// <summary>
    /// The place in the table is the emblem's number, so a new entry belongs at the end; put in
    /// between, it would change what the later numbers show. The lines are no outline of the figure
    /// but a second shape laid upon it, and so should stay within it to be read.
    /// </summary>
    private static readonly (Shape Figure, Shape Lines)[] all =
    [
        // A loaf of bread.
        (Union(Ellipse(0, 2, 20, 12), Ellipse(0, -3, 15, 10)),
            Union(Line(-12, -4, -8, 5, 1.5f), Line(-4, -7, 0, 4, 1.5f), Line(5, -7, 9, 3, 1.5f))),
        // A lantern with its flame.
        (Union(Box(0, 4, 11, 11, 3), Polygon(1, -8, -8, -4, -13, 4, -13, 8, -8), Box(0, 17, 13, 2, 1), Arc(0, -15, 4.5f, 1.5f, 180, 360)),
            Box(0, 4, 7.5f, 8, 2).Without(Union(Circle(0, 7, 4), Polygon(.8f, 0, -3, -3, 5, 3, 5)))),
        // A lion.
        (Star(0, 0, 11, 20, 15.5f, 1.2f),
            Union(Union(Circle(0, 2, 10), Circle(-7.5f, -6, 3.4f), Circle(7.5f, -6, 3.4f)).Edge(.8f), Snout(6), Eyes(4.2f, 0, 1.5f))),
        // A key.
        (Union(Circle(0, -10, 9), Box(0, 7, 2.7f, 13, 1), Box(5.5f, 17, 4.5f, 2.3f, .8f), Box(5, 10.5f, 4, 2.2f, .8f)),
            Union(Circle(-2.9f, -10, 2.1f), Circle(2.9f, -10, 2.1f), Circle(0, -13, 2.1f), Circle(0, -7.2f, 1.8f))),
        // A bear.
        (Union(Ellipse(0, 3, 17, 15), Circle(-12, -10, 6.5f), Circle(12, -10, 6.5f)),
            Union(Ellipse(0, 8, 7.5f, 6).Edge(.8f), Snout(6), Eyes(6.5f, -1, 1.9f), Circle(-12, -10, 2.6f), Circle(12, -10, 2.6f))),
        // A fox.
        (Polygon(1.2f, 0, 18, -18, 2, -16, -18, -6, -9, 6, -9, 16, -18, 18, 2),
            Union(Circle(0, 15, 2.8f), Line(-10, 0, -5, 3, 1.5f), Line(10, 0, 5, 3, 1.5f), Line(-15, 5, -3, 12, .7f), Line(15, 5, 3, 12, .7f))),
        // A crown.
        (Union(Polygon(1.2f, -17, 14, -19, -9, -9, 1, 0, -15, 9, 1, 19, -9, 17, 14), Circle(-19, -10, 2.8f), Circle(0, -16, 3), Circle(19, -10, 2.8f)),
            Union(Box(0, 7, 16, .8f), Circle(0, 11, 1.8f), Circle(-9, 11, 1.5f), Circle(9, 11, 1.5f))),
        // An owl.
        (Union(Ellipse(0, 3, 15, 16), Polygon(1, -14, -18, -13, 0, 0, -10), Polygon(1, 14, -18, 13, 0, 0, -10)),
            Union(Circle(-6, -3, 5.2f).Edge(1), Circle(6, -3, 5.2f).Edge(1), Eyes(6, -3, 2.1f), Polygon(.6f, -2, 1, 2, 1, 0, 5),
                Arc(-5, 8, 2.4f, .7f, 20, 160), Arc(0, 11, 2.4f, .7f, 20, 160), Arc(5, 8, 2.4f, .7f, 20, 160))),
        // Crossed swords.
        (Union(Sword(), Sword().Flip()), Circle(0, 0, .9f)),
        // A paw.
        (Union(Ellipse(0, 8, 11, 9), Ellipse(-14, -1, 4.4f, 6, -20), Ellipse(-5.5f, -10, 4.6f, 6.6f, -6), Ellipse(5.5f, -10, 4.6f, 6.6f, 6),
            Ellipse(14, -1, 4.4f, 6, 20)), Arc(0, 13, 5, .9f, 200, 340)),
        // A flame.
        (Union(Polygon(1.5f, 3, -20, 10, -4, -6, 3), Circle(0, 6, 13), Polygon(1, -11, -8, -4, 5, -12, 8), Polygon(1, 12, -6, 12, 7, 5, 3)),
            Union(Circle(0, 11, 5.5f), Polygon(1, 1, -1, 4.6f, 9, -4.6f, 9)).Edge(1)),
        // The sun.
        (Union(Star(0, 0, 12, 20, 12, .6f), Circle(0, 0, 12.5f)),
            Union(Circle(0, 0, 10.5f).Edge(.7f), Eyes(4, -2, 1.6f), Arc(0, 1, 5, .9f, 25, 155))),
        // A hare.
        (Union(Ellipse(0, 8, 13, 11), Ellipse(-7, -9, 4.6f, 11, -8), Ellipse(7, -9, 4.6f, 11, 8)),
            Union(Ellipse(-7, -9, 1.7f, 7, -8), Ellipse(7, -9, 1.7f, 7, 8), Eyes(5.5f, 6, 1.7f), Polygon(.7f, -1.8f, 10, 1.8f, 10, 0, 12), Line(0, 12, 0, 15, .7f))),
        // A tower.
        (Union(Polygon(.8f, -11, -4, 11, -4, 13, 18, -13, 18), Box(0, -8, 14, 5, .8f), Box(-11, -15, 3.2f, 4, .6f), Box(0, -15, 3.2f, 4, .6f), Box(11, -15, 3.2f, 4, .6f)),
            Union(Box(0, 14, 4, 4), Circle(0, 10, 4), Box(-6, 1, 1.3f, 2.6f, 1), Box(6, 1, 1.3f, 2.6f, 1), Box(0, -4, 12, .6f))),
        // An oak.
        (Union(Circle(0, -9, 10), Circle(-10, -2, 8.5f), Circle(10, -2, 8.5f), Polygon(1, -3, 0, 3, 0, 4, 14, 8, 18, -8, 18, -4, 14)),
            Union(Arc(-9, -2, 4.5f, .8f, 90, 220), Arc(1, -10, 5, .8f, 200, 330), Arc(10, -2, 4.5f, .8f, 320, 450), Line(0, 5, 0, 13, .8f))),
        // A stag.
        (Union(Ellipse(0, 10, 6.5f, 10), Ellipse(-9, 1, 5, 2.4f, 20), Ellipse(9, 1, 5, 2.4f, -20), Antler(), Antler().Flip()),
            Union(Eyes(3.6f, 6, 1.3f), Ellipse(0, 17, 2.6f, 1.7f))),
    ];

    /// <summary>Nearly white, to be dyed.</summary>
    public static void Draw(Canvas canvas, int number)
    {
        // The number must not be negative, because % keeps the sign and -1 would stay -1, outside
        // the table. The figure goes first, as the lines would vanish beneath it.
        var (figure, lines) = all[number % Count];
        canvas.Solid(figure, new(.97f), 4.5f, 1.8f, .85f).Fill(lines, Palette.Ink, .82f);
    }

    /// <summary>The figure and the lines in it.</summary>
    public static (Shape Figure, Shape Lines) Of(int number) => all[number % Count];

    /// <summary>
    /// The first value is the distance of each eye from the middle, not from one eye to the other:
    /// 4.2 puts them at -4.2 and 4.2, which is 8.4 apart.
    /// </summary>
    private static Shape Eyes(float apart, float y, float size) => Union(Circle(-apart, y, size), Circle(apart, y, size));

    /// <summary>
    /// A nose that points down and two arcs below it for the mouth, all hung on y: 6 gives a nose
    /// from 5 to 7.6 and arcs around 8.6. The angles mirror each other about 90 degrees, 10 to 130
    /// against 50 to 170, so a change to one arc needs its counterpart in the other.
    /// </summary>
    private static Shape Snout(float y) =>
        Union(Polygon(.8f, -2.4f, y - 1, 2.4f, y - 1, 0, y + 1.6f), Arc(-2, y + 2.6f, 2, .7f, 10, 130), Arc(2, y + 2.6f, 2, .7f, 50, 170));

    /// <summary>
    /// One sword only, from its tip at the upper left to its pommel at the lower right; the table
    /// adds the flipped copy that crosses it. The guard's middle, (6.5, 8), lies on the end of the
    /// blade, and the grip starts there too, so the parts join without a gap.
    /// </summary>
    private static Shape Sword() =>
        Union(Polygon(.6f, -17, -19, -12, -17, 8, 7, 5, 10, -15, -13), Line(1, 13, 12, 3, 1.8f), Line(7, 8, 14, 15, 1.9f), Circle(15, 16, 2.8f));

    /// <summary>
    /// The left antler, which the table flips for the right one. Two branches leave the fork at
    /// (-9, -6), and the last tine starts at (-10.5, -12), halfway up the longer branch, so it must
    /// move when that branch does. Two widths at the end of a line make it taper, here towards the
    /// tips.
    /// </summary>
    private static Shape Antler() =>
        Union(Line(-3, 1, -9, -6, 1.9f), Line(-9, -6, -12, -18, 1.7f, .9f), Line(-9, -6, -18, -9, 1.6f, .9f), Line(-10.5f, -12, -5, -17, 1.4f, .9f));
}
