/*
 * Gives a table of icon drawings, each a name, a default colour and a function that paints the
 * thing in the tint it is handed. The functions run only when a caller picks an entry and calls
 * it; "ticket", "ore" and "rune" pass the work on to Currencies. The others call Solid, Fill and
 * Glow on shapes around the origin, with y growing downwards, and what is painted later covers
 * what came before, so the order of calls is the order of depth. The tint goes to the part that
 * may vary, while parts in Wood, Gold or White keep those colours.
 */
using System.Numerics;
using static Art.Painting.IconDrawings.Paints;
using static Art.Painting.Shapes;

namespace Art.Painting.IconDrawings;

/// <summary>Equipment, materials, food and keepsakes. Most look well in any colour.</summary>
internal static class Goods
{
    /// <summary>
    /// Marked asks for such names as "key", "boots" and "compass" as signs for its tickets, so a
    /// rename must be made there too. In "ring" the band is gold under any tint and the gem takes
    /// the tint; if that is Gold itself the gem turns red, or it would look like the band. In "egg"
    /// the ellipse is made anew for each point: at y = -20 its half width is 18 - 3.6 = 14.4, while
    /// from y = 0 downwards it stays 18, which makes the top the narrow end.
    /// </summary>
    public static readonly IconDrawing[] All =
    [
        new("armour", Steel, (c, tint) => c
            .Solid(Polygon(3, -13, -20, -23, -12, -18, 2, -14, 0, -15, 21, 15, 21, 14, 0, 18, 2, 23, -12, 13, -20, 6, -14, -6, -14), tint, 6)
            .Fill(Box(0, 4, 1, 15), tint * .55f, .6f).Solid(Polygon(1, 0, -10, 7, -2, 0, 7, -7, -2), Gold, 3, 1.2f).Solid(Box(0, 17, 15, 3, 1.5f), Wood, 2, 1)),
        new("robe", Violet, (c, tint) => c
            .Solid(Polygon(3, -9, -22, -21, -8, -17, 1, -11, -3, -18, 23, 18, 23, 11, -3, 17, 1, 21, -8, 9, -22), tint, 6)
            .Fill(Polygon(0, -4, -22, 4, -22, 6, 24, -6, 24), Cream, .85f).Solid(Box(0, 0, 12, 2.6f, 1.5f), Gold, 2, 1).Solid(Circle(0, 0, 3.6f), Gold, 2, 1)),
        new("boots", Colour.Hex("B9703C"), (c, tint) =>
        {
            // The sign only shifts the boot and does not mirror it, so both toes point to the
            // right. The feet lie around x = 10 and x = -8 with a half width of 12, so they
            // overlap from -2 to 4; the left boot comes second and therefore stands in front.
            foreach (int s in (ReadOnlySpan<int>)[1, -1])
                c.Solid(Union(Box(s * 9 - 4, -6, 6.5f, 14, 3), Box(s * 9 + 1, 13, 12, 6.5f, 5)), tint, 5).Solid(Box(s * 9 - 4, -17, 8.5f, 4.5f, 3), Cream, 3, 1.6f);
        }),
        new("gloves", Colour.Hex("C98345"), (c, tint) => c
            .Solid(Union(Box(2, -4, 12, 14, 6), Box(-12, 2, 5, 9, 4).Turn(-28, -12, 2), Box(-6, -18, 3.6f, 8, 3.4f), Box(2, -20, 3.6f, 8, 3.4f), Box(10, -18, 3.6f, 8, 3.4f)), tint, 5)
            .Solid(Box(2, 17, 14, 6.5f, 3), Gold, 3, 1.6f)),
        new("ring", Gold, (c, tint) => c
            .Solid(Circle(0, 8, 15).Edge(4), Gold, 4).Solid(Polygon(1, -8, -23, 8, -23, 13, -15, 0, -4, -13, -15), tint == Gold ? Red : tint, 4).Fill(Polygon(0, -7, -21, 0, -21, -4, -16, -10, -16), White, .5f)),
        new("necklace", Teal, (c, tint) => c
            .Solid(Union(Line(-23, -26, -15, -9, 1.6f), Line(-15, -9, 0, 1, 1.6f), Line(23, -26, 15, -9, 1.6f), Line(15, -9, 0, 1, 1.6f)), Gold, 2, 1.6f)
            .Solid(Circle(0, 0, 3.4f), Gold, 2, 1.4f).Solid(Polygon(3, 0, 2, 11, 13, 0, 26, -11, 13), Gold, 4).Solid(Polygon(1, 0, 6, 7.5f, 13.5f, 0, 22, -7.5f, 13.5f), tint, 4, 1.2f)
            .Fill(Polygon(0, -1, 9, -1, 14, -5, 14), White, .6f)),
        new("crown", Gold, (c, tint) => c
            .Solid(Polygon(1.5f, -23, -12, -12, 1, 0, -20, 12, 1, 23, -12, 18, 17, -18, 17), tint, 5).Solid(Box(0, 17, 20, 4.5f, 2), tint, 3, 1.4f)
            .Solid(Circle(0, -21, 3.6f), Red, 2, 1.4f).Solid(Circle(-23, -13, 3.2f), Blue, 2, 1.4f).Solid(Circle(23, -13, 3.2f), Blue, 2, 1.4f).Solid(Circle(0, 7, 4.2f), Red, 3, 1.2f)),
        new("axe", Steel, (c, tint) => c
            .Solid(Box(0, 6, 3, 25, 2).Turn(35), Wood).Solid(Polygon(1, 2, -18, 20, -27, 25, -12, 20, 2, 2, -6).Turn(35), tint, 5).Solid(Polygon(1, -2, -15, -12, -12, -2, -9).Turn(35), tint, 4).Solid(Box(0, -12, 4, 7.5f, 2).Turn(35), Gold, 2, 1.2f)),
        new("wand", Pink, (c, tint) => c
            .Solid(Line(-18, 20, 5, -3, 3.2f, 2.4f), Wood).Solid(Star(11, -10, 5, 17, 8, 1.5f, 20), tint, 5).Fill(Circle(-14, -14, 2.4f), White, .9f).Fill(Circle(-4, -24, 1.6f), White, .8f).Fill(Circle(20, 12, 2), White, .8f)),
        new("arrows", Green, (c, tint) =>
        {
            // The middle arrow comes last so that it lies on top of the two outer ones. Each is
            // built upright, with its tip at y = -29, and its shaft, head and feathers are then
            // turned by the same angle, 28, 62 or 45 degrees. A part with another angle would
            // break away from its arrow.
            foreach (int i in (ReadOnlySpan<int>)[-1, 1, 0])
                c.Solid(Box(0, 2, 1.5f, 20).Turn(45 + i * 17), Wood, 2, 1.8f).Solid(Polygon(.5f, 0, -29, 6, -17, 0, -19, -6, -17).Turn(45 + i * 17), Steel, 3, 1.8f).Solid(Polygon(.5f, 0, 13, 5, 17, 5, 27, 0, 23, -5, 27, -5, 17).Turn(45 + i * 17), tint, 3, 1.8f);
        }),
        new("lute", Colour.Hex("C98345"), (c, tint) => c
            .Solid(Line(-4, 4, 20, -20, 3), Wood).Solid(Polygon(1, 16, -25, 27, -18, 23, -13, 14, -18), Gold).Solid(Ellipse(-9, 10, 17, 14, -45), tint, 6).Fill(Circle(-6, 7, 4.6f), Brown).Fill(Line(-17, 18, 18, -18, .8f), Cream, .9f)),
        new("key", Gold, (c, tint) => c
            .Solid(Union(Circle(-11, -11, 10).Edge(4), Line(-4, -4, 19, 19, 3.6f), Line(12, 12, 19, 6, 3.2f), Line(19, 19, 26, 13, 3.2f)), tint, 4)),
        new("ticket", Orange, Currencies.Ticket),
        new("orb", Violet, (c, tint) => c
            .Solid(Polygon(2, -14, 14, 14, 14, 19, 24, -19, 24), Gold, 4).Solid(Circle(0, -3, 20), tint, 9).Fill(Ellipse(-7, -11, 6, 4, -30), White, .75f).Solid(Star(3, 1, 4, 9, 3, .4f), Colour.Lighter(tint, .6f), 3, 0)),
        new("crystal", Colour.Hex("6FDCF2"), (c, tint) => c
            .Solid(Polygon(1, -13, -8, -6, 2, -8, 24, -19, 20, -21, 4), tint * .9f, 5).Solid(Polygon(1, 13, -14, 20, -2, 17, 22, 8, 24, 6, 0), tint * .95f, 5).Solid(Polygon(1, 0, -27, 9, -12, 7, 25, -7, 25, -9, -12), tint, 5)
            .Fill(Polygon(0, -1, -23, -1, 22, -5, 22, -6, -11), White, .38f)),
        new("ore", Colour.Hex("FFC94A"), Currencies.Ore),
        new("ingot", Gold, (c, tint) =>
        {
            // Each pair is the middle of one bar, which is 18 wide at the top and 26 at the
            // bottom. The two lower bars overlap from x = -2 to 3, where the second covers the
            // first, and the third sits above them in the middle. The glint is 16 wide, a little
            // less than the top edge, so it stays on the bar.
            foreach ((int x, int y) in (ReadOnlySpan<(int, int)>)[(-10, 12), (11, 12), (0, -5)])
                c.Solid(Polygon(1.5f, x - 9, y - 7, x + 9, y - 7, x + 13, y + 8, x - 13, y + 8), tint, 4, 2).Fill(Box(x, y - 5, 8, 1.4f, 1), White, .5f);
        }),
        new("feather", Cream, (c, tint) => c
            .Solid(Circle(-14, 10, 34).And(Circle(14, -10, 34)).Turn(8), tint, 6).Fill(Line(-20, 24, 15, -18, 1.4f, .6f), tint * .55f, .9f).Fill(Line(-2, 4, -12, 0, .8f), tint * .55f, .7f).Fill(Line(4, -4, 14, 0, .8f), tint * .55f, .7f)),
        new("cloth", Teal, (c, tint) => c
            .Solid(Box(0, 13, 24, 8, 4), tint * .82f, 4).Solid(Box(0, 0, 24, 8, 4), tint, 4).Solid(Box(0, -13, 24, 8, 4), Colour.Lighter(tint, .2f), 4).Fill(Box(-12, 0, 2, 20, 1), Cream, .7f)),
        new("hide", Colour.Hex("B5713C"), (c, tint) => c
            .Solid(Polygon(4, -18, -20, -6, -14, 6, -14, 18, -20, 15, -4, 20, 14, 8, 12, 0, 22, -8, 12, -20, 14, -15, -4), tint, 6).Fill(Ellipse(0, 0, 8, 10), Colour.Lighter(tint, .3f), .5f)),
        new("bone", Cream, (c, tint) => c.Solid(Union(Line(-12, 12, 12, -12, 5), Circle(-17, 10, 6.5f), Circle(-10, 17, 6.5f), Circle(17, -10, 6.5f), Circle(10, -17, 6.5f)), tint, 5)),
        new("claw", Cream, (c, tint) => c
            .Solid(Polygon(1.5f, -15, -16, 4, -20, 14, -10, 17, 6, 11, 25, 5, 12, -5, 2), tint, 7).Fill(Line(-2, -8, 8, 10, 1.2f, .5f), Brown, .25f).Solid(Box(-6, -19, 12, 5, 3).Turn(-14, -6, -19), Gold, 3, 1.8f)),
        new("shell", Pink, (c, tint) =>
        {
            // The ellipse would reach down to y = 19, but only what is above 12 is kept, which
            // gives the fan a flat lower edge. The foot starts at 9 and is painted afterwards, so
            // it hides the middle of that edge.
            c.Solid(Ellipse(0, -2, 24, 21).And(Above(12)), tint, 7).Solid(Polygon(2, -8, 9, 8, 9, 12, 20, -12, 20), tint, 4);
            // Five ribs spread from the foot to the rim. The square of i lowers the outer ends to
            // follow the curve: the middle rib ends at y = -20, the next ones at (9, -17.5) and
            // (-9, -17.5), the outermost at (18, -10) and (-18, -10). With all ends at -20 the
            // outermost would stick out, since the fan's edge is at about -16 there.
            for (int i = -2; i <= 2; i++) c.Fill(Line(i * 2.5f, 14, i * 9, -20 + i * i * 2.5f, .9f), tint * .62f, .8f);
        }),
        new("egg", Cream, (c, tint) => c
            .Solid(p => Ellipse(0, 2, 18 + MathF.Min(0, p.Y) * .18f, 23)(p), tint, 8).Solid(Star(-6, 5, 4, 6, 2.6f, .5f), Teal, 2, 0).Solid(Star(8, -4, 4, 5, 2.2f, .5f), Pink, 2, 0).Fill(Circle(5, 13, 2.6f), Violet, .8f)),
        new("apple", Red, (c, tint) => c
            .Solid(Line(0, -10, 4, -22, 2), Wood, 2, 1.6f).Solid(Circle(4, -14, 15).And(Circle(16, -26, 15)), Green, 3, 1.6f).Solid(Union(Circle(-8, 4, 15), Circle(8, 4, 15), Circle(0, 9, 14)), tint, 8).Fill(Ellipse(-10, -2, 4, 6, 25), White, .6f)),
        new("berry", Violet, (c, tint) =>
        {
            // The leaf is what two circles have in common, a lens with pointed ends. It comes
            // before the berries because its lower tip, near (11.6, -6.2), has to disappear behind
            // the right one.
            c.Solid(Circle(-6, -10, 18).And(Circle(14, -24, 18)), Green, 3, 1.8f);
            // The upper two are 20 apart with a radius of 10.5, so they just overlap, and the
            // lower one is painted last to lie in front of both. Each glint is shifted by the same
            // 3.5 to the left and upwards, so the light falls on all three from one side.
            foreach ((int x, int y) in (ReadOnlySpan<(int, int)>)[(-10, 2), (10, 2), (0, 15)]) c.Solid(Circle(x, y, 10.5f), tint, 6).Fill(Circle(x - 3.5f, y - 3.5f, 2.4f), White, .6f);
        }),
        new("mushroom", Red, (c, tint) => c
            .Solid(Box(0, 12, 8, 12, 5), Cream, 4).Solid(Ellipse(0, -1, 25, 21).And(Above(5)), tint, 7).Fill(Circle(-9, -8, 4.5f), Cream, .9f).Fill(Circle(6, -13, 3.6f), Cream, .9f).Fill(Circle(14, -3, 3.6f), Cream, .9f)),
        new("herb", Green, (c, tint) =>
        {
            // The stem goes first, so that the leaves painted after it cover its upper part and
            // seem to grow from it.
            c.Fill(Line(0, 24, 0, -6, 1.8f), tint * .5f);
            // The two side leaves are one lens turned two ways: the sum comes to 54 degrees for 1
            // and -54 for -1. It is turned while it still lies around the origin and only then
            // moved to x = 11 or -11; the other way round, the turn could carry it off its place.
            foreach (int s in (ReadOnlySpan<int>)[1, -1])
                c.Solid(Circle(-7, 6, 15).And(Circle(7, -6, 15)).Turn(s * 42 + 12 * s).Move(s * 11, 6), tint, 5, 1.8f);
            // The top leaf is 20 wide and about 32 high, and after the move it spans roughly y =
            // -28 to 4. That covers the end of the stem at -6 and the inner ends of the side
            // leaves, which is why it comes last. Its slightly lighter tint sets it off from them.
            c.Solid(Circle(-8, 0, 18).And(Circle(8, 0, 18)).Move(0, -12), Colour.Lighter(tint, .1f), 5, 1.8f);
        }),
        new("meat", Colour.Hex("D9693F"), (c, tint) => c
            .Solid(Union(Line(6, 8, 19, 21, 3.4f), Circle(22, 18, 4), Circle(18, 23, 4)), Cream).Solid(Ellipse(-4, -4, 20, 16, 45), tint, 8).Fill(Ellipse(-10, -11, 7, 4, -45), White, .35f)),
        new("bread", Colour.Hex("E2A25A"), (c, tint) =>
        {
            // The loaf's tilt of -18 degrees raises its right end, and the cuts below are placed
            // to fit it, so the two have to be changed together.
            c.Solid(Ellipse(0, 2, 26, 15, -18), tint, 7);
            // Each cut lies 11 further right and 3.5 higher than the one before, a slope of about
            // 18 degrees like the loaf's own. The first runs from (-14, -1.5) to (-8, 9.5), the
            // last from (8, -8.5) to (14, 2.5), so they stay in line along the crust.
            for (int i = -1; i <= 1; i++) c.Fill(Line(i * 11 - 3, -5 - i * 3.5f, i * 11 + 3, 6 - i * 3.5f, 1.8f), Cream, .75f);
        }),
        new("fish", Blue, (c, tint) => c
            .Solid(Polygon(2, 10, 0, 25, -12, 22, 0, 25, 12), tint * .9f, 4).Solid(Ellipse(-4, 0, 20, 12), tint, 7).Fill(Ellipse(-4, 6, 14, 4), Cream, .45f).Fill(Circle(-14, -2, 3), White).Fill(Circle(-14.5f, -2, 1.6f), Brown)),
        new("candy", Pink, (c, tint) => c
            .Solid(Polygon(1, -12, 0, -26, -9, -23, 0, -26, 9), tint, 3).Solid(Polygon(1, 12, 0, 26, -9, 23, 0, 26, 9), tint, 3).Solid(Circle(0, 0, 14), tint, 6).Fill(Arc(0, 0, 7, 1.6f, 0, 250), White, .8f)),
        new("lantern", Orange, (c, tint) => c
            .Solid(Arc(0, -18, 7, 1.8f, 180, 360), Dark, 2).Solid(Box(0, -13, 12, 3.5f, 2), Dark).Solid(Box(0, 3, 13, 14, 4), Colour.Lighter(tint, .3f), 5).Fill(Ellipse(0, 5, 6, 9), White, .7f).Solid(Box(0, 19, 14, 4, 2), Dark)),
        new("candle", Cream, (c, tint) => c
            .Glow(Circle(0, -18, 7), Orange, 12, .5f).Solid(Ellipse(0, 22, 19, 6), Gold, 3).Solid(Circle(19, 21, 4.5f).Edge(1.6f), Gold, 2)
            .Solid(Union(Box(0, 6, 9, 15, 3), Ellipse(-7, 2, 3.4f, 9)), tint, 5).Fill(Line(0, -8, 0, -12, 1.1f), Brown)
            .Solid(Union(Circle(0, -16, 6.2f), Polygon(1, -5.6f, -18, 0, -30, 5.6f, -18)), Orange, 4, 1.4f).Fill(Ellipse(0, -15, 2.8f, 4.6f), White, .9f)),
        new("hourglass", Colour.Hex("F0C98A"), (c, tint) => c
            .Solid(Union(Polygon(2, -12, -18, 12, -18, 2, 0, 12, 18, -12, 18, -2, 0)), Colour.Hex("D6E6F5"), 4).Fill(Polygon(0, -7, -8, 7, -8, 0, 0), tint).Fill(Polygon(0, 0, 6, 10, 17, -10, 17), tint)
            .Solid(Box(0, -22, 17, 4, 2), Wood).Solid(Box(0, 22, 17, 4, 2), Wood)),
        new("compass", Gold, (c, tint) => c
            .Solid(Circle(0, 2, 22), tint, 5).Solid(Circle(0, 2, 16), Cream, 3, 1).Fill(Polygon(0, 8, -10, 3, 5, -3, -1), Red).Fill(Polygon(0, -8, 14, 3, 5, -3, -1), Dark).Solid(Circle(0, -23, 4).Edge(1.4f), tint, 2, 1.4f)),
        new("bomb", Dark, (c, tint) => c
            .Solid(Arc(8, -16, 9, 1.8f, 200, 320), Cream, 2, 1.6f).Solid(Box(10, -10, 5, 4, 1).Turn(35, 10, -10), Steel).Solid(Circle(-2, 5, 18), tint, 9).Fill(Ellipse(-8, -2, 5, 3, -35), White, .6f).Solid(Star(18, -20, 6, 9, 4, .5f), Orange, 3, 1.4f)),
        new("mask", Cream, (c, tint) => c
            .Solid(Polygon(7, -15, -14, 15, -14, 14, 6, 0, 19, -14, 6), tint, 7).Fill(Ellipse(-8, -5, 5, 3.4f, 15), Brown).Fill(Ellipse(8, -5, 5, 3.4f, -15), Brown).Fill(Arc(0, 4, 7, 1.5f, 30, 150), Red).Solid(Star(0, -20, 4, 8, 3, .5f), Gold, 3, 1.4f)),
        new("medal", Gold, (c, tint) => c
            .Solid(Polygon(1, -14, -26, -2, -26, 5, -4, -7, -2), Red, 3).Solid(Polygon(1, 14, -26, 2, -26, -5, -4, 7, -2), Blue, 3).Solid(Circle(0, 8, 16), tint, 5).Solid(Star(0, 8, 5, 10, 4.8f, .6f), Colour.Lighter(tint, .45f), 3, 1)),
        new("card", Violet, (c, tint) => c
            .Solid(Box(-7, 2, 14, 20, 3).Turn(-14, -7, 2), tint * .8f, 4).Solid(Box(6, 0, 14, 20, 3).Turn(10, 6, 0), tint, 4).Fill(Box(6, 0, 10.5f, 16.5f, 2).Edge(.8f).Turn(10, 6, 0), Gold, .9f).Solid(Star(6, 0, 4, 9, 3.6f, .4f, 10), Gold, 3, 1)),
        new("stamp", Red, (c, tint) => c
            .Fill(Ellipse(0, 21, 22, 5), tint * .75f, .9f).Solid(Polygon(2, -6, -12, 6, -12, 9, 8, -9, 8), Wood, 4).Solid(Ellipse(0, -16, 12, 9), Wood, 5)
            .Solid(Box(0, 10, 20, 7, 3), tint, 4).Solid(Box(0, 3, 14, 3, 1.5f), Gold, 2, 1.4f)),
        new("dice", Cream, (c, tint) =>
        {
            // A single face seen from the front, with a half side of 19, so the pips at 9 with
            // their radius of 3.4 keep well clear of the edge.
            c.Solid(Box(0, 0, 19, 19, 6).Turn(12), tint, 6);
            // The pips are given as they lie on an upright face and take the same 12 degrees as
            // the box, which swings them round with it. If the box is turned differently, this
            // angle must follow, or the pips no longer line up with its sides.
            foreach ((int x, int y) in (ReadOnlySpan<(int, int)>)[(-9, -9), (9, 9), (0, 0), (9, -9), (-9, 9)]) c.Fill(Circle(x, y, 3.4f).Turn(12), Red);
        }),
        new("rune", Colour.Hex("6FF0FF"), Currencies.Rune),
        new("keystone", Violet, (c, tint) =>
        {
            // The outline is kept in a variable because it is painted three times at different
            // sizes, and the star because its glow and its body must have the same form.
            Shape stone = Polygon(2.5f, 0, -28, 22, -15, 22, 13, 0, 27, -22, 13, -22, -15), star = Star(0, -1, 6, 15, 6, .6f);
            // The stone goes from large to small, since a larger layer painted later would hide
            // the others. Shrunk by 5.4 it is gold and by 7 dark, which leaves a violet border and
            // inside it a gold rim 1.6 wide. The violet is fixed, so the tint shows only in the
            // star, its glow and, mixed in at three tenths, the dark middle.
            c.Solid(stone, Colour.Hex("A47CFF"), 6).Fill(stone.Grow(-5.4f), Gold).Fill(stone.Grow(-7), Vector3.Lerp(Deep(Clear(tint)), Colour.Hex("3A1A90"), .7f))
                .Glow(star, Clear(tint), 8, .8f).Solid(star, Colour.Lighter(Clear(tint), .3f), 4, .8f).Fill(Polygon(.6f, -18, -13.6f, -6, -20.6f, -6, -18.4f, -16, -12.6f), White);
        }),
        new("horn", Cream, (c, tint) => c
            .Solid(Union(Line(-21, -13, -15, 3, 2.2f, 3.8f), Line(-15, 3, -4, 12, 3.8f, 6), Line(-4, 12, 9, 8, 6, 8.6f), Line(9, 8, 16, -8, 8.6f, 11.5f)), tint, 6)
            .Solid(Line(-10, 13, -5, 4, 2), Gold, 2, 1).Solid(Ellipse(17.5f, -13, 12, 6.5f, 18), Gold, 3).Fill(Ellipse(17.5f, -13.5f, 8.6f, 4, 18), Brown).Solid(Circle(-21, -15, 3.6f), Gold, 2)),
        new("jar", Colour.Hex("6FC3F0"), (c, tint) => c
            .Solid(Union(Box(0, 6, 18, 18, 8), Box(0, -14, 11, 5, 2)), Colour.Hex("D6E6F5"), 4).Fill(Box(0, 9, 14.5f, 12, 6), tint, .85f).Fill(Circle(-5, 6, 3), White, .7f).Fill(Circle(5, 12, 2), White, .7f).Solid(Box(0, -20, 13, 4.5f, 2), Wood)),
        new("bottle", Colour.Hex("7FDCC8"), (c, tint) => c
            .Solid(Box(0, -25, 4.6f, 5, 1.6f).Turn(14), Wood, 3).Solid(Union(Box(0, 11, 15, 17, 7), Ellipse(0, -3, 12, 9), Box(0, -14, 5, 9, 2), Box(0, -18, 7, 2.4f, 1.2f)).Turn(14), tint, 6)
            .Solid(Union(Box(0, 10, 6, 12, 2), Box(0, -2, 7.4f, 2.6f, 2.4f), Box(0, 22, 7.4f, 2.6f, 2.4f)).Turn(14), Cream, 4, 1.2f).Solid(Box(0, 10, 6.8f, 2, 1).Turn(14), Red, 2, 1).Fill(Ellipse(-11, 8, 1.6f, 8).Turn(14), White, .85f)),
        new("pouch", Colour.Hex("C98345"), (c, tint) => c
            .Solid(Polygon(4, -11, -22, 11, -22, 6, -11, -6, -11), tint, 4).Solid(Union(Circle(0, 8, 17), Polygon(4, -7, -8, 7, -8, 14, 4, -14, 4)), tint, 7).Solid(Box(0, -11, 9, 3, 2.5f), Gold, 2, 1.4f).Solid(Circle(0, 8, 8), Gold, 3, 1.4f).Fill(Star(0, 8, 4, 5, 2), Brown, .7f)),
        new("hat", Violet, (c, tint) => c
            .Solid(Ellipse(0, 15, 27, 7), tint, 4).Solid(Polygon(2, -14, 13, -7, -12, 6, -24, 18, -20, 9, -12, 14, 13), tint, 6).Solid(Polygon(.5f, -14.5f, 12, -13, 5, 12.5f, 5, 14.5f, 12), Gold, 2, 1).Solid(Star(0, 7, 5, 6, 3, .4f), Cream, 2, 1)),
    ];
}
