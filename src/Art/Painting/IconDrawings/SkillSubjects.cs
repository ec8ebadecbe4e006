/*
 * Holds a table of named pictures for skill scenes, each with a default tint and a function that
 * paints it around the origin, y growing downwards. SkillScene finds an entry by name, gives it a
 * part of the canvas already moved, scaled and turned, and passes either the default tint or one
 * taken from the scene's name. Within an entry later calls cover earlier ones, so the order of the
 * calls is the depth of the picture. The tint colours the main body as a rule, while fixed colours
 * mark details that should stay the same.
 */
using System.Numerics;
using static Art.Painting.IconDrawings.Paints;
using static Art.Painting.Shapes;

namespace Art.Painting.IconDrawings;

/// <summary>What only skills show: creatures, weather and tools of the heroes.</summary>
internal static class SkillSubjects
{
    /// <summary>
    /// These must stand above the table. Static fields are set in the order of the text, and
    /// entries such as "tree" and "eclipse" read leaf and ink as their tint while the table is
    /// being built; below it they would still be zero, which is black.
    /// </summary>
    private static readonly Vector3 ink = new(.14f, .07f, .16f), leaf = Colour.Hex("6CCB4E");
    /// <summary>
    /// Mirrors a part: x values and turns are multiplied by the side, y values are not.
    /// </summary>
    private static readonly int[] sides = [-1, 1];

    /// <summary>
    /// SkillScene splits its names at underscores and hyphens and takes a leading digit from 2
    /// upwards as a count, so a name here can have none of these and still be found. Of two entries
    /// with one name the first wins. An entry also goes before a drawing of the same name
    /// elsewhere, as "eye" does before the button sign. "planet" paints its ring twice: whole
    /// behind the ball, then the lower half again in front.
    /// </summary>
    public static readonly IconDrawing[] All =
    [
        new("anchor", Steel, (c, tint) => c
            .Solid(Union(Box(0, 2, 3.4f, 21, 2), Box(0, -9, 12, 3, 2.5f), Arc(0, 2, 20, 3.4f, 15, 165), Polygon(1, -26, 4, -12, 9, -22, 18), Polygon(1, 26, 4, 12, 9, 22, 18), Circle(0, -22, 7).Without(Circle(0, -22, 3))), tint, 4)),
        new("ship", Wood, (c, tint) =>
        {
            // Mast and sails come before the hull, which hides the mast's foot: the mast reaches
            // down to y = 14 and the hull begins at 9.
            c.Solid(Box(1, -6, 1.6f, 20, 1), tint * .7f, 2).Solid(Polygon(1.5f, -2, -24, -2, 6, -22, 6, -14, -12), Cream, 5).Solid(Polygon(1.5f, 4, -24, 23, 2, 23, 6, 4, 6), White, 5);
            c.Solid(Polygon(2, -26, 9, 27, 9, 18, 25, -17, 25), tint, 6).Fill(Box(0, 13, 21, 1.4f, 1), Gold);
        }),
        new("wave", Blue, (c, tint) =>
        {
            // The smaller circle hollows out the curl, and the box cuts off what lies right of x =
            // 14 down to y = 6. The foot of the wave begins at y = 9 and so stays whole.
            Shape crest = Union(Circle(-3, -1, 23), Box(6, 17, 22, 8, 5)).Without(Circle(11, -4, 15.5f)).Without(Box(28, -14, 14, 20));
            c.Solid(crest, tint, 7).Fill(Arc(-2, 0, 18, 1.6f, 130, 290), White, .6f).Fill(Arc(0, 4, 13, 1.2f, 120, 230), White, .4f);
            // Foam goes on last, over the cut edge of the crest.
            foreach (var (x, y, r) in ((float, float, float)[])[(11, -20, 6), (17, -14, 5), (19, -7, 3.6f), (4, -24, 5)]) c.Solid(Circle(x, y, r), White, 3, 1.6f);
        }),
        new("tree", leaf, (c, tint) => c
            .Solid(Union(Box(0, 15, 5, 13, 2), Polygon(1, -13, 28, -4, 16, 4, 16, 13, 28)), Wood, 4)
            .Solid(Union(Circle(-12, -2, 13), Circle(12, -2, 13), Circle(0, -13, 15)), tint, 8).Fill(Circle(-6, -15, 5), White, .3f).Fill(Circle(9, -4, 2.6f), Red).Fill(Circle(-11, 2, 2.6f), Red)),
        new("snowflake", Colour.Hex("D6F6FF"), (c, tint) =>
        {
            // Six arms of three lines each: a stem and two twigs. Arm 2 fills places 6 to 8 and is
            // turned by 120 degrees.
            var arms = new Shape[18];
            for (int i = 0; i < 6; i++)
            {
                arms[i * 3] = Line(0, 0, 0, -26, 2.6f).Turn(i * 60);
                arms[i * 3 + 1] = Line(0, -14, 8, -21, 2).Turn(i * 60);
                arms[i * 3 + 2] = Line(0, -14, -8, -21, 2).Turn(i * 60);
            }
            // Joined first and painted once, so no arm lies on top of another where they meet in
            // the middle.
            c.Solid(Union(arms), tint, 3);
        }),
        new("comet", Colour.Hex("FFE27A"), (c, tint) =>
        {
            // Both tails narrow towards the upper right. The head comes after them and hides their
            // blunt ends.
            c.Solid(Polygon(2, -16, 2, 29, -29, -1, 17), Orange, 9, 1.8f).Solid(Polygon(1, -12, 6, 16, -18, -4, 14), tint, 7, 0);
            c.Solid(Circle(-10, 11, 14), Colour.Hex("FFF3C4"), 7).Solid(Star(-10, 11, 5, 9, 4.4f, 1), tint, 3, 1.2f);
        }),
        new("cloud", Colour.Hex("DDE6FF"), (c, tint) => c
            .Solid(Union(Circle(-13, 4, 12), Circle(13, 3, 13), Circle(-2, -7, 15), Box(0, 9, 22, 7, 6)), tint, 9).Fill(Circle(-6, -11, 4.5f), White, .7f)),
        new("storm", Colour.Hex("A9B6E8"), (c, tint) => c
            .Solid(Polygon(1, 3, -2, -11, 14, -1, 13, -7, 31, 13, 8, 3, 8, 10, -2), Colour.Hex("FFE24A"), 4)
            .Solid(Union(Circle(-14, -9, 11), Circle(13, -10, 12), Circle(-1, -17, 13), Box(0, -5, 21, 6, 5)), tint, 8).Fill(Circle(-6, -21, 4), White, .6f)),
        new("bee", Gold, (c, tint) =>
        {
            // Wings first, so that body and head cover their roots.
            foreach (int s in sides) c.Solid(Ellipse(s * 15, -12, 13, 7.5f, s * -28), Colour.Hex("E4FAFF"), 5, 1.6f);
            c.Solid(Polygon(1, -4, 22, 4, 22, 0, 31), ink, 2).Solid(Ellipse(0, 7, 13, 18), tint, 7);
            // The stripes are cut with the same ellipse as the body, and the two must change
            // together. At y = 19 the body is only about 9.7 wide to each side, while a stripe is
            // 14.
            foreach (float y in (ReadOnlySpan<float>)[3, 11, 19]) c.Fill(Box(0, y, 14, 2.2f).And(Ellipse(0, 7, 13, 18)), ink);
            c.Solid(Circle(0, -12, 9), tint, 5);
            foreach (int s in sides) c.Fill(Circle(s * 3.8f, -12, 2.4f), ink).Fill(Line(s * 3, -20, s * 8, -27, 1.2f), ink);
        }),
        new("moth", Colour.Hex("D7B8FF"), (c, tint) =>
        {
            foreach (int s in sides)
            {
                // The lower wing is darker and comes first, so the upper one overlaps it.
                c.Solid(Ellipse(s * 11, 13, 10, 13, s * -25), tint * .82f, 5).Solid(Ellipse(s * 16, -8, 15, 12, s * 25), tint, 6);
                c.Solid(Circle(s * 17, -8, 5.5f), Gold, 2, 1.2f).Fill(Circle(s * 17, -8, 2.4f), ink).Fill(Line(s * 2, -17, s * 9, -28, 1.2f), Cream);
            }
            // Painted after both pairs of wings, to cover the place where they meet.
            c.Solid(Ellipse(0, 2, 4.6f, 19), Cream, 4);
        }),
        new("raven", Colour.Hex("4A4470"), (c, tint) => c
            .Solid(Polygon(2, -4, 4, -20, 28, -8, 26, 2, 18), tint * .8f, 4).Solid(Ellipse(2, 4, 14, 17, 25), tint, 7).Solid(Circle(7, -13, 11), tint, 6)
            .Solid(Polygon(1, 15, -17, 30, -9, 15, -7), Gold, 3).Fill(Circle(9, -15, 3.2f), Colour.Hex("FFE46A")).Fill(Circle(9.6f, -15, 1.5f), ink)
            .Solid(Polygon(2, -2, -4, -24, -20, -27, -6, -22, 6, -8, 14), Colour.Lighter(tint, .18f), 5)),
        new("hood", Violet, (c, tint) =>
        {
            c.Solid(Union(Polygon(4, 3, -28, 18, -6, 15, 14, -15, 14, -16, -6), Polygon(4, -12, 12, 12, 12, 23, 28, -23, 28)), tint, 8).Fill(Ellipse(0, 3, 12.5f, 15), ink);
            // The glow goes under an eye of the same shape, so the light spreads from its edge
            // over the dark opening.
            foreach (int s in sides) c.Glow(Ellipse(s * 5.4f, 1, 3.4f, 2, s * 18), Colour.Hex("FFE46A"), 5, .7f).Fill(Ellipse(s * 5.4f, 1, 3.4f, 2, s * 18), Colour.Hex("FFF3B0"));
        }),
        new("oar", Wood, (c, tint) => c.Solid(Line(-19, 20, 10, -10, 2.6f), tint, 3).Solid(Ellipse(14, -14, 14, 7.5f, -45), tint, 5).Solid(Ellipse(18, -18, 7, 5, -45), Cream, 3, 1)),
        new("pin", Colour.Hex("E8B070"), (c, tint) => c.Solid(Line(-25, 25, 25, -25, 3.2f), Red, 3).Solid(Line(-12, 12, 12, -12, 10), tint, 8).Fill(Line(-13, 6, 6, -13, 1.4f), White, .5f)),
        new("kite", Red, (c, tint) => c
            .Fill(Line(-4, 10, -20, 29, 1), Cream).Solid(Polygon(1.5f, 12, -27, 24, -4, -7, 15, -16, -13), tint, 5)
            .Solid(Polygon(1, 12, -27, 24, -4, 4, -6), Gold, 4, 0).Solid(Polygon(1, -7, 15, -16, -13, 4, -6), Teal, 4, 0)
            .Solid(Circle(-12, 20, 3.6f), Pink, 2, 1.4f).Solid(Circle(-18, 27, 3), Gold, 2, 1.4f)),
        new("rocket", Red, (c, tint) => c.Part(0, 0, 1, 40).Solid(Polygon(2, -8, 12, 8, 12, 0, 33), Orange, 5, 1.4f).Solid(Polygon(1, -4, 12, 4, 12, 0, 24), Colour.Hex("FFF0A0"), 3, 0)
            .Solid(Polygon(2, -18, 15, -9, -2, 9, -2, 18, 15), tint * .8f, 4).Solid(Ellipse(0, -6, 10, 21), Cream, 7).Solid(Ellipse(0, -6, 10, 21).And(Above(-14)), tint, 5, 0).Solid(Circle(0, -5, 4.6f), Blue, 3, 1.6f)),
        new("pepper", Red, (c, tint) => c
            .Solid(Union(Line(13, -11, 6, 7, 10.5f, 9), Line(6, 7, -8, 18, 9, 5.5f), Line(-8, 18, -25, 19, 5.5f, 1)), tint, 7).Fill(Line(15, -9, 9, 5, 1.8f), White, .6f)
            .Solid(Arc(22, -20, 8, 2.4f, 160, 280), leaf, 3).Solid(Polygon(2, 3, -14, 7, -23, 14, -20, 21, -22, 24, -11, 14, -14), leaf, 4)),
        new("pot", Colour.Hex("55508A"), (c, tint) => c
            .Solid(Union(Ellipse(0, 9, 23, 18), Box(-13, 25, 3, 4, 1), Box(13, 25, 3, 4, 1)), tint, 8).Solid(Ellipse(0, -6, 24, 6), Colour.Lighter(tint, .2f), 3).Fill(Ellipse(0, -7, 20, 4), Colour.Hex("9CFF6A"))
            .Solid(Circle(-7, -12, 6), Colour.Hex("B8FF86"), 3, 1.4f).Solid(Circle(6, -17, 4.6f), Colour.Hex("B8FF86"), 3, 1.4f).Solid(Circle(-1, -24, 3), Colour.Hex("B8FF86"), 2, 1.2f)),
        new("yarn", Pink, (c, tint) =>
        {
            // The loose end lies under the ball, which hides where it starts.
            c.Solid(Arc(17, 17, 11, 2, 20, 170), tint, 2, 1.6f).Solid(Circle(-3, -1, 22), tint, 9);
            // Each strand is the left side of a large circle, so it bends only a little: its
            // leftmost points are x = -18, -9 and 0. The cut at 21 keeps the strands just inside
            // the ball's radius of 22.
            foreach (float x in (ReadOnlySpan<float>)[-11, -2, 7]) c.Fill(Arc(x + 20, -1, 27, 1.1f, 140, 220).And(Circle(-3, -1, 21)), tint * .55f);
            // The same idea across: the tops of circles, highest at y = -6 and 2.
            foreach (float y in (ReadOnlySpan<float>)[2, 10]) c.Fill(Arc(-3, y + 18, 26, 1.1f, 230, 310).And(Circle(-3, -1, 21)), tint * .55f);
        }),
        new("beanstalk", leaf, (c, tint) =>
        {
            // The vein has to slope with its leaf. Leaves on the left turn by 28 and their vein
            // falls towards the right; on the right both are reversed.
            foreach (var (x, y, turn) in ((float, float, float)[])[(-14, 14, 28), (15, 3, -28), (-14, -9, 28), (14, -19, -28)]) c.Solid(Ellipse(x, y, 12.5f, 7, turn), tint, 5).Fill(Line(x - 7, y + (x < 0 ? -4 : 4), x + 7, y + (x < 0 ? 4 : -4), .9f), tint * .6f);
            // The stem comes last and covers the inner ends of the leaves.
            c.Solid(Union(Arc(-12, 20, 14, 3.2f, -50, 30), Arc(13, 3, 14, 3.2f, 130, 215), Arc(-11, -14, 13, 3, -50, 35), Line(-3, -23, 3, -30, 3, 1.4f)), tint * .72f, 4);
        }),
        new("flower", Pink, (c, tint) =>
        {
            // One petal above the middle is turned six times about the origin. The two shades
            // alternate, which closes without two equal neighbours only if the count is even.
            for (int i = 0; i < 6; i++) c.Solid(Ellipse(0, -16, 9, 12).Turn(i * 60), i % 2 == 0 ? tint : Colour.Lighter(tint, .2f), 5);
            // Petals reach in to 4 units from the middle, so this disc hides their ends.
            c.Solid(Circle(0, 0, 9.5f), Gold, 5);
        }),
        new("planet", Orange, (c, tint) => c
            .Solid(Ellipse(0, 0, 31, 9, -22).Edge(2.2f), Cream, 2).Solid(Circle(0, 0, 17), tint, 9).Fill(Ellipse(-1, 5, 15, 3, -22).And(Circle(0, 0, 17)), tint * .6f, .6f)
            .Solid(Ellipse(0, 0, 31, 9, -22).Edge(2.2f).And(Below(0).Turn(-22)), Cream, 2)),
        new("eclipse", ink, (c, tint) => c.Glow(Circle(0, 0, 21), Colour.Hex("FFE9A0"), 13, 1, 1.4f).Fill(Circle(0, 0, 23.4f), White).Gradient(Circle(1.6f, 1.6f, 21), Colour.Hex("3A2A66"), tint, -20, 20)),
        new("eye", Gold, (c, tint) => c
            .Solid(Circle(0, 17, 31).And(Circle(0, -17, 31)), Cream, 5).Solid(Circle(0, 0, 11.5f), tint, 5, 1.4f).Fill(Ellipse(0, 0, 3.2f, 9), ink).Fill(Circle(-4, -4.5f, 2.8f), White)),
        new("wind", Colour.Hex("E4FFFA"), (c, tint) => c
            .Solid(Union(Line(-26, -6, 10, -6, 3), Arc(10, -14, 8, 3, -140, 90), Line(-20, 5, 16, 5, 3), Arc(16, 13, 8, 3, -90, 140), Line(-27, 16, 0, 16, 2.6f)), tint, 3)),
        new("splat", Colour.Hex("3A2C78"), (c, tint) => c
            .Solid(Union(Circle(0, 0, 16), Circle(-17, -10, 6), Circle(15, -15, 7), Circle(20, 5, 5), Circle(-13, 16, 7), Circle(7, 20, 6), Line(0, 0, -17, -10, 5), Line(0, 0, 15, -15, 5), Line(0, 0, 20, 5, 4), Line(0, 0, -13, 16, 5), Line(0, 0, 7, 20, 4)), tint, 7)
            .Fill(Ellipse(-5, -6, 6, 3, -35), White, .6f)),
        new("bramble", leaf, (c, tint) =>
        {
            // Place 0 is the ring itself and 1 to 8 are thorns 45 degrees apart; another number of
            // thorns needs a new array size, loop end and angle.
            var ring = new Shape[9];
            ring[0] = Circle(0, 0, 19).Edge(3.6f);
            for (int i = 1; i < 9; i++) ring[i] = Polygon(.6f, -5, -20, 5, -20, 3, -31).Turn(i * 45 + 15);
            c.Solid(Union(ring), tint, 4);
            // The blossoms sit at radius 19, the ring's own, and come after it to lie on top.
            for (int i = 0; i < 3; i++) c.Solid(Star(0, -19, 5, 7.5f, 4.4f, 1.5f).Turn(i * 120), Pink, 3, 1.4f);
        }),
        new("stag", Colour.Hex("C98A52"), (c, tint) =>
        {
            // Antlers and ears go before the head, which then covers their roots.
            foreach (int s in sides) c.Solid(Union(Line(s * 5, -6, s * 15, -26, 2.6f), Line(s * 9, -14, s * 25, -18, 2.2f), Line(s * 13, -21, s * 5, -28, 2), Line(s * 19, -16, s * 24, -26, 2)), Cream, 3).Solid(Ellipse(s * 15, 1, 8, 4, s * 15), tint, 3);
            c.Solid(Polygon(4, -9, -6, 9, -6, 6, 22, -6, 22), tint, 7).Solid(Ellipse(0, 21, 6, 4.4f), ink, 3, 1);
            foreach (int s in sides) c.Fill(Circle(s * 5.6f, 3, 2.6f), ink).Fill(Circle(s * 5 - .6f, 2.2f, .9f), White);
        }),
        new("wings", Cream, (c, tint) =>
        {
            // Feathers run from the top one down, so each lies over the one above it. The top one
            // (i = 3) is 18 long, at y = -14.8, and tilts by -38 degrees; the lowest is 15 long,
            // at y = 8, and tilts by 28.
            foreach (int s in sides)
                for (int i = 3; i >= 0; i--) c.Solid(Ellipse(s * (13 + i * .8f), 8 - i * 7.6f, 15 + i, 5.4f, s * (28 - i * 22)), i % 2 == 0 ? tint : Colour.Lighter(tint, .3f), 4);
        }),
        new("needle", Steel, (c, tint) => c
            .Solid(Union(Arc(-8, 8, 16, 1.7f, 40, 250), Arc(10, 10, 9, 1.7f, -60, 120)), Red, 2, 1.6f).Solid(Line(-22, 24, 20, -20, 1.6f, 3.4f).Without(Ellipse(17, -17, 4.6f, 1.2f, -45)), tint, 3)),
        new("sprout", leaf, (c, tint) => c.Solid(Arc(12, 14, 12, 2.6f, 170, 270), tint * .8f, 3).Solid(Ellipse(-10, -7, 15, 8, 28), tint, 6).Solid(Ellipse(14, -11, 14, 8, -28), Colour.Lighter(tint, .15f), 6).Solid(Ellipse(0, 21, 15, 9), Wood, 6)),
        new("fist", Colour.Hex("F2B98A"), (c, tint) =>
        {
            c.Solid(Box(-1, 14, 12, 13, 4), Red, 5).Solid(Box(0, -3, 20, 15, 8), tint, 7);
            // Fingers stand 9.4 apart but are 10.8 wide, so neighbours overlap by 1.4 and leave no
            // gap.
            for (int i = 0; i < 4; i++) c.Solid(Box(-14 + i * 9.4f, -12, 5.4f, 9, 5), tint, 4, 1.6f);
            // The thumb comes last, to lie across the palm.
            c.Solid(Box(-3, 2, 14, 5.6f, 5), Colour.Lighter(tint, .1f), 4, 1.6f);
        }),
        new("mountain", Colour.Hex("A67C62"), (c, tint) => c
            .Solid(Polygon(2, -29, 23, -9, -10, 0, 2, 11, -22, 29, 23), tint, 6).Solid(Polygon(1, 11, -22, 18, -7, 12, -10, 7, -5, 4, -9), White, 3, 1)),
        new("sunrise", Gold, (c, tint) =>
        {
            // Rays turn about the sun's own centre at (0, 8), not the origin. Seven steps of 28
            // degrees less 84 run from -84 to 84, with the fourth upright; another count needs
            // another start to stay even on both sides.
            for (int i = 0; i < 7; i++) c.Solid(Polygon(1, -3.4f, -20, 3.4f, -20, 0, -31).Turn(i * 28 - 84, 0, 8), tint, 3, 1.6f);
            // The disc is cut at y = 10, just where the upper bar begins, so the sun seems to sink
            // behind it.
            c.Solid(Circle(0, 8, 17).And(Above(10)), Colour.Hex("FFF0A8"), 7).Solid(Box(0, 13, 27, 3, 2), Orange, 3).Solid(Box(0, 21, 19, 2.6f, 2), Orange, 3);
        }),
        new("drops", Blue, (c, tint) =>
        {
            // One drop is written at full size and each part scales it: at .52 the round end's
            // radius of 17 becomes about 8.8.
            foreach (var (x, y, size) in ((float, float, float)[])[(-11, -10, .52f), (12, -5, .6f), (-5, 14, .62f)])
                c.Part(x, y, size).Solid(Union(Circle(0, 8, 17), Polygon(2, 0, -25, 14, 1, -14, 1)), tint, 7).Fill(Ellipse(-7, 9, 3, 7, 15), White, .7f);
        }),
        new("drum", Red, (c, tint) =>
        {
            // Sticks come first, so the drum's top, painted last, covers part of their heads.
            foreach (int s in sides) c.Solid(Line(s * 25, -26, s * 5, -11, 2), Wood, 2).Solid(Circle(s * 5, -11, 4), Cream, 3);
            c.Solid(Union(Box(0, 9, 21, 13, 2), Ellipse(0, 21, 21, 7)), tint, 7);
            // Each step draws one V of the lacing: the first goes from x = -18 down to -12 and up
            // to -6, where the next begins.
            for (int i = 0; i < 4; i++) c.Fill(Line(-18 + i * 12, 4, -12 + i * 12, 23, 1.3f), Gold).Fill(Line(-12 + i * 12, 23, -6 + i * 12, 4, 1.3f).And(Box(0, 9, 20, 16)), Gold);
            c.Solid(Ellipse(0, -3, 22.5f, 8), Gold, 3).Solid(Ellipse(0, -4, 19, 5.8f), Cream, 3, 1);
        }),
        new("catcher", Colour.Hex("C79BFF"), (c, tint) =>
        {
            // The ring's lower edge is at y = 11 and the outer feathers begin near 8.5, so they go
            // first and seem to hang from behind it.
            foreach (var (x, y, turn) in ((float, float, float)[])[(-14, 18, 14), (0, 22, 0), (14, 18, -14)]) c.Solid(Ellipse(x, y, 4.4f, 9.5f, turn), x == 0 ? Pink : Teal, 3, 1.6f);
            c.Fill(Circle(0, -7, 18), ink, .45f);
            // The threads turn about the ring's centre at (0, -7). They are 17 long, and the ring,
            // at radius 18, is painted later over their ends.
            for (int i = 0; i < 8; i++) c.Fill(Line(0, -7, 0, -24, .9f).Turn(i * 45, 0, -7), Cream);
            c.Fill(Circle(0, -7, 11).Edge(.8f), Cream);
            c.Solid(Circle(0, -7, 18).Edge(2.8f), tint, 3).Solid(Star(0, -7, 5, 7, 3.4f, .6f), Gold, 3, 1.4f);
        }),
        new("cuts", Colour.Hex("F4E6FF"), (c, tint) =>
        {
            // Two large circles overlap in a thin blade. With radius 49 and centres 42 to each
            // side it is 7 wide each way and about 25 long each way; the white core, from 48 and
            // 44, comes to 4 and about 19.
            foreach (var (x, y, size) in ((float, float, float)[])[(-13, 3, .8f), (0, 0, 1), (13, -3, .8f)])
                c.Part(x, y, size, 28).Solid(Circle(-42, 0, 49).And(Circle(42, 0, 49)), tint, 4, 3).Fill(Circle(-44, 0, 48).And(Circle(44, 0, 48)), White);
        }),
        new("firework", Gold, (c, tint) =>
        {
            Vector3[] sparks = [Red, Gold, Teal, Pink];
            for (int i = 0; i < 12; i++)
            {
                // Long and short rays alternate. As the four colours repeat with the same rhythm,
                // red and teal fall on the long ones, gold and pink on the short.
                float far = i % 2 == 0 ? 25 : 18;
                // The trail stops 3 short of the bead's centre and the bead's radius is 3.6, so
                // the bead hides its end.
                c.Solid(Line(0, -7, 0, -far + 3, .8f, 2.4f).Turn(i * 30), sparks[i % 4], 2, 1.4f).Solid(Circle(0, -far, 3.6f).Turn(i * 30), Colour.Lighter(sparks[i % 4], .3f), 2, 1.4f);
            }
            c.Solid(Star(0, 0, 6, 9, 4.4f, .6f), Cream, 3, 1.2f);
        }),
        new("bubbles", Colour.Hex("8FE6FF"), (c, tint) =>
        {
            // Bevel and shine grow with the radius, so the bubbles look alike at any size: r = 16
            // gives a bevel of 8 and a shine of 4.8 by 3.2.
            foreach (var (x, y, r) in ((float, float, float)[])[(-9, 7, 16), (13, -9, 12), (-8, -20, 6.5f), (17, 15, 7)])
                c.Solid(Circle(x, y, r), tint, r * .5f).Fill(Ellipse(x - r * .35f, y - r * .4f, r * .3f, r * .2f, -35), White, .9f);
        }),
    ];
}
