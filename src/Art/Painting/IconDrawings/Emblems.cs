/*
 * Gives a table of named marks, each with a default colour and a function that paints it on a
 * canvas in the tint it is handed. The elements take their default from the palette, and "fire"
 * and "bolt" leave the painting to Currencies. Within a function each call paints over the ones
 * before it, so large bodies come first and glints last. Details with a colour of their own, such
 * as the white shine on "water", stay the same under any tint.
 */
using System.Numerics;
using Art.Units;
using static Art.Painting.IconDrawings.Paints;
using static Art.Painting.Shapes;

namespace Art.Painting.IconDrawings;

/// <summary>Elements, stars and other marks.</summary>
internal static class Emblems
{
    /// <summary>
    /// Names use a hyphen, as in "star-off", because Marked splits a name at underscores. The three
    /// stars share centre and proportions so that they can stand in for one another in a row;
    /// "star-lost" is only a faint fill with a rim. In "dark" the second circle is cut from the
    /// first at the upper right, which leaves the crescent's hollow where the small star sits.
    /// </summary>
    public static readonly IconDrawing[] All =
    [
        new("fire", Palette.Of(Element.Fire), Currencies.Flame),
        new("water", Palette.Of(Element.Water), (c, tint) => c
            .Solid(Union(Circle(0, 8, 17), Polygon(2, 0, -25, 14, 1, -14, 1)), tint, 7)
            .Fill(Ellipse(-7, 9, 3, 7, 15), White, .7f)),
        new("wood", Palette.Of(Element.Wood), (c, tint) => c
            .Solid(Circle(-12, 8, 31).And(Circle(12, -8, 31)), tint, 7)
            .Fill(Line(-15, 16, 14, -16, 1.6f, .6f), Colour.Hex("E8FFD8"), .8f)),
        new("light", Palette.Of(Element.Light), (c, tint) => c
            .Solid(Star(0, 0, 8, 28, 17, 1), tint, 5)
            .Solid(Circle(0, 0, 12), Colour.Hex("FFF0B0"), 5, 1)),
        new("dark", Palette.Of(Element.Dark), (c, tint) => c
            .Solid(Circle(-1, 0, 25).Without(Circle(11, -6, 20)), tint, 7)
            .Solid(Star(13, -7, 4, 9, 3, .5f), Colour.Hex("E9D4FF"), 3, 1.2f)),
        new("star", Gold, (c, tint) => c.Solid(Star(0, 1, 5, 26, 13, 2.5f), tint, 7)),
        new("star-off", Colour.Hex("3A3366"), (c, tint) => c.Solid(Star(0, 1, 5, 26, 13, 2.5f), tint, 4, 2, -.4f)),
        new("star-lost", Colour.Hex("5C5478"), (c, tint) => c
            .Fill(Star(0, 1, 5, 25, 12.5f, 2.5f), White, .22f)
            .Fill(Star(0, 1, 5, 25, 12.5f, 2.5f).Edge(1.7f), tint, .8f)),
        new("heart", Red, (c, tint) => c.Solid(Union(Circle(-10, -7, 12.5f), Circle(10, -7, 12.5f), Polygon(2, -18, 1, 18, 1, 0, 22)), tint, 6)),
        new("bolt", Colour.Hex("7BE0FF"), Currencies.Bolt),
        new("note", Colour.Hex("FFB0D0"), (c, tint) => c
            .Solid(Union(Ellipse(-10, 17, 8.5f, 6.5f, -20), Ellipse(13, 12, 8.5f, 6.5f, -20), Box(-3.5f, -2, 2.4f, 19, 1), Box(19.5f, -7, 2.4f, 19, 1), Polygon(2, -4, -19, 20, -24, 20, -16, -4, -11)), tint, 5)),
        new("someone", Colour.Hex("C99A64"), (c, tint) => c
            .Solid(Ellipse(0, 26, 23, 21).And(Box(0, 12, 26, 13, 4)), tint, 5).Solid(Circle(0, -9, 14), tint, 6)),
        new("gate", Colour.Hex("4E46A0"), (c, tint) => c
            .Solid(Circle(0, 0, 25), tint, 5).Solid(Circle(0, 0, 19).Edge(2), Gold, 2, 1)
            .Solid(Star(0, 0, 6, 17, 7, .5f), Colour.Hex("8FE6FF"), 4, 1.2f).Fill(Circle(0, 0, 4), White, .9f)),
    ];
}
