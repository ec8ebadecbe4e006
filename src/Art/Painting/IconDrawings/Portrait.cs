/*
 * Paints a unit's head on a rounded tile from back to front: ground, then a hero's hair and
 * shoulders or another unit's two side points, then head, features and a hero's fringe. Draw
 * chooses between the two kinds of unit and leaves the features to Face, whose fixed points serve
 * both heads. The variations hang on the unit's seed together with a fixed number for each choice.
 */
using System.Numerics;
using Art.Units;
using static Art.Painting.IconDrawings.Paints;
using static Art.Painting.Shapes;

namespace Art.Painting.IconDrawings;

/// <summary>A quick drawn face in a unit's own colours, for where no picture of the model itself is at hand.</summary>
internal static class Portrait
{
    public static void Draw(Canvas canvas, UnitSpec spec)
    {
        // Each choice needs a number of its own: 1 to 3 are taken below, and 8 to 12 by the
        // fringe.
        float Chance(int k) => Noise.Hash(spec.Seed, k, 53);
        UnitColours colours = UnitColours.For(spec);
        bool hero = spec.Kind == UnitKind.Hero;
        Vector3 back = Palette.Of(spec.Element), skin = hero ? colours.Skin : Colour.Perceptual(.66f, .13f, colours.Hue), hair = colours.Hair;
        Shape tile = Box(0, 0, 29, 29, 8);
        // Shoulders run down to y = 40 but the tile ends at 29, so figure parts are cut to it.
        Shape Inside(Shape s) => s.And(tile);

        canvas.Fill(tile.Grow(1.5f), Palette.Ink).Gradient(tile, Colour.Lighter(back, .35f), back * new Vector3(.42f, .34f, .52f), -29, 29);
        if (hero)
        {
            canvas.Solid(Inside(Union(Ellipse(0, -2, 23, 22), Chance(1) < .5f ? Box(0, 12, 21, 16, 8) : Circle(Chance(2) < .5f ? 20 : -20, 4, 9))), hair * .82f, 5, 1.8f);
            canvas.Solid(Inside(Polygon(6, -16, 26, 16, 26, 22, 40, -22, 40)), colours.Main, 5, 1.8f);
        }
        else foreach (int s in (ReadOnlySpan<int>)[1, -1]) canvas.Solid(Inside(Polygon(2, s * 9, -15, s * 20, -24, s * 19, -7)), Chance(3) < .5f ? Cream : skin * .9f, 5, 1.8f);
        canvas.Solid(Inside(hero ? Ellipse(0, 4, 18, 16.5f) : Ellipse(0, 4, 22, 20)), skin, 9, 1.8f, .3f);
        Face(canvas, colours.Iris, hero);
        if (!hero) return;
        // The fringe comes after the face to hang over it. Outer locks sit lower and are longer: i
        // = 2 gives x = 14.8 and a half-height of 10.7, against 0 and 7.5 in the middle.
        for (int i = -2; i <= 2; i++)
            canvas.Gradient(Inside(Ellipse(i * 7.4f, -13.5f + MathF.Abs(i) * 3.4f - Chance(10 + i) * 3, 6.4f, 7.5f + MathF.Abs(i) * 1.6f, i * 9)), Colour.Lighter(hair, .25f), hair, -22, -2);
        canvas.InnerGlow(tile, Colour.Lighter(back, .6f), 2, .8f);
    }

    private static void Face(Canvas canvas, Vector3 iris, bool hero)
    {
        Vector3 ink = new(.17f, .08f, .12f);
        foreach (int s in (ReadOnlySpan<int>)[1, -1])
        {
            float x = s * 7.8f;
            canvas.Fill(Ellipse(x, 6, 4.4f, 5.6f), White).Fill(Ellipse(x, 6.4f, 3.7f, 5), iris).Fill(Ellipse(x, 6.6f, 1.9f, 3), ink).Fill(Circle(x - 1.3f, 4.2f, 1.4f), White);
            // Others get slanted brows, with the inner end lower: 1.6 against -2.2.
            canvas.Fill(hero ? Arc(x, 6, 5.2f, .9f, 205, 335) : Line(x - s * 4.5f, 1.6f, x + s * 4.5f, -2.2f, 1.1f), ink);
            if (hero) canvas.Fill(Ellipse(s * 12.5f, 12, 3, 1.8f), new(.95f, .42f, .40f), .4f);
        }
        canvas.Fill(Arc(0, 12, 3.2f, .7f, 25, 155), ink);
        if (!hero) canvas.Fill(Polygon(0, 2, 14, 4.4f, 13.2f, 3.4f, 17.5f), White);
    }
}
