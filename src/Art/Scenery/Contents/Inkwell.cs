/*
 * Furnishes a hall around spilled ink: shelves in the bays, stacks of books and a sealed letter at
 * the two ends, and a toppled inkwell with a quill as the landmark. Books, sheets, candles and
 * shelves come from Furnishings; the letter, seal stamp, inkwell and quill are modelled here.
 * These are built upright or flat in their own pushed frame, which then gives them their tilt, so
 * every Push needs its Pop before the next object begins.
 */
using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>Ink Day: somebody left a very large inkwell open, and it fell over.</summary>
internal sealed class Inkwell(Land land) : Hall(land)
{
    private static readonly Vector3 ink = Colour.Hex("3A3CA8"), deep = Colour.Hex("1E2068");

    protected override int Sign => 9;

    protected override void Floor(GeometryBuilder shape, Vector2 corner, int seed) => Lay(shape, corner, 2, 7, seed, .5f);

    protected override void Bay(GeometryBuilder shape, int number) =>
        Furnishings.Shelf(shape, new(0, 0, -.35f), 3, 6, Land.Leaf, number * 100);

    // Books that somebody reads by candle.
    protected override void First(GeometryBuilder shape)
    {
        string[] covers = ["D8505C", "4C9C94", "F0B448", "6C68C0"];
        // Each book lies .52 higher, is turned 17 degrees further and is .12 smaller than the one
        // below. The fourth lies at 1.56, which is why the candle starts at 2.05.
        for (int i = 0; i < 4; i++) Furnishings.Book(shape, new(0, i * .52f, .6f), i * 17 - 20, 1.5f - i * .12f, covers[i]);
        Furnishings.Candle(shape, new(.1f, 2.05f, .6f), 1.1f);
        Furnishings.Book(shape, new(-3.4f, 0, .3f), 30, 1.1f, covers[2]);
        for (int i = 0; i < 3; i++) Furnishings.Sheet(shape, new(2.8f + i * .8f, .1f + i * .04f, .4f), i * 34, 80, 1.3f);
    }

    // A letter, and the seal for it.
    protected override void Last(GeometryBuilder shape)
    {
        // The letter's frame stays open for the flap lines, the seal and the star on the seal. The
        // three Pops after the star close star, seal and letter in that order.
        shape.Push(new Vector3(-1.1f, 1.4f, .9f), -14, 12, 3).Paint("FFF6E0", "E0CCA8").Box(default, new(2, 1.3f, .08f), .04f)
            .Paint("D8C4A0");
        // Two thin strips, mirrored by side, run from the upper corners down to the middle and
        // draw the fold of the envelope; the seal covers the spot where they meet.
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            shape.Push(new Vector3(side * .98f, .6f, -.1f), 0, 0, side * 33).Box(default, new(1.16f, .03f, .02f), .01f).Pop();
        shape.Paint("E8384C", "A02440", .7f).Push(new Vector3(0, -.05f, -.12f)).Plate(Outline.Star(9, .52f, .44f), .08f, .05f);
        shape.Push(new Vector3(0, 0, -.1f)).Paint("FF7C84").Plate(Outline.Spark(.3f), .03f, .02f).Pop().Pop().Pop();
        shape.Push(new Vector3(2.7f, 0, .4f)).Paint("FFD468", "B87838", .7f)
            .Lathe(18, 4, new(.85f, 0), new(.85f, .4f), new(.4f, .6f), new(.3f, .7f));
        shape.Paint("8C4C54", "54304C", .6f).Lathe(18, 7, new(.3f, .7f), new(.5f, 1.3f), new(.3f, 1.9f), new(.55f, 2.5f), new(0, 2.9f))
            .Pop();
    }

    protected override void Wayside(GeometryBuilder shape)
    {
        for (int i = 0; i < 4; i++) Furnishings.Book(shape, new(-1.4f, i * .5f, .6f), i * 17 - 20, 1.2f, i % 2 == 0 ? "5C64E0" : "D8505C");
        Furnishings.Book(shape, new(1.5f, 0, .4f), -16, 1.3f, "4C9C94");
        Furnishings.Candle(shape, new(1.5f, .6f, .4f), 1.1f);
    }

    protected override void Mark(GeometryBuilder shape)
    {
        // Balls pressed almost flat serve as puddles. They lie towards -x because that is where
        // the mouth of the tipped inkwell points.
        shape.Paint(Colour.Lighter(ink, .15f), deep, .9f).Ball(new(-1.9f, .04f, -.4f), new Vector3(2.6f, .09f, 1.1f), 24, 4)
            .Ball(new(-3.9f, .03f, -.9f), new Vector3(1, .07f, .5f), 16, 4);
        // Leans the whole frame by 78 degrees, so the glass, the ink in its neck and the label can
        // all be described as if the inkwell stood upright. It stays open until after the label.
        shape.Push(new Vector3(.9f, 1.12f, .6f), 0, -14, 78).Paint("B8D8F8", "5C74C0", .8f, .12f);
        shape.Lathe(24, 9, new(0, -1.2f), new(1, -1.2f), new(1.14f, -.9f), new(1.14f, .5f), new(.9f, .85f), new(.5f, 1), new(.5f, 1.3f),
            new(.66f, 1.4f), new(.55f, 1.5f));
        shape.Paint(deep, null, .8f).Ball(new(0, 1.4f, 0), new Vector3(.48f, .1f, .48f), 14, 5).Paint(ink, deep, .6f)
            .Lathe(24, 3, new(1.17f, -.8f), new(1.18f, -.2f), new(1.17f, .3f)).Pop();
        // The quill still stands in its stone.
        shape.Push(new Vector3(3.6f, 0, .6f)).Paint(Land.Leaf, Land.Leaf * .6f)
            .Lathe(14, 4, new(.7f, 0), new(.62f, .3f), new(.3f, .5f), new(0, .5f));
        // Nested in the stone's frame, hence two Pops. The radii run from .03 up to .46 and back
        // to .03, which gives the feather its narrow ends.
        shape.Push(new Vector3(.1f, .4f, 0), 0, 0, -14).Paint("FFFFFF", "B8C0F0")
            .Tube(8, 12, [default, new(.05f, 1, 0), new(.3f, 2.2f, 0), new(.2f, 3.1f, 0)], [.03f, .3f, .46f, .03f], 1, .16f, Vector3.UnitZ)
            .Pop().Pop();
        // Each sheet lies .04 above the one before, so that overlapping paper doesn't share a
        // plane.
        for (int i = 0; i < 3; i++) Furnishings.Sheet(shape, new(-5 + i * .9f, .1f + i * .04f, .9f), i * 34, 80, 1.3f);
    }
}
