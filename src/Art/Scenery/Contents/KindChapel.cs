/*
 * Furnishes a chapel hall with a chequered floor, flower urns and candles along the way, and a
 * round glass window between two angels as the landmark. Patches hands on what Windows returns,
 * and the other hooks add shapes to the builder. Mark stacks the window from back to front in one
 * frame, then builds each side from a single description mirrored by a sign of -1 or 1.
 */
using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>The Saint's trial: a chapel with a heart of coloured glass, and a kettle for everybody.</summary>
internal sealed class KindChapel(Land land) : Hall(land)
{
    /// <summary>
    /// The right half of the heart, from the notch at the top down to the tip; Mirrored supplies
    /// the left. The first and last points have x = 0 so that the halves meet.
    /// </summary>
    private static readonly Vector2[] heart = Outline.Mirrored(new(0, .62f), new(.3f, .95f), new(.72f, .9f), new(.95f, .5f),
        new(.78f, .02f), new(0, -.95f));

    protected override int Sign => 9;

    protected override IEnumerable<Patch> Patches() => Windows();

    /// <summary>
    /// Tiles whose x and z add up to an even number take plain earth, the others a half mix with
    /// stone. A negative odd sum leaves -1, which isn't 0 either, so the pattern holds on both
    /// sides of zero.
    /// </summary>
    protected override void Floor(GeometryBuilder shape, Vector2 corner, int seed) =>
        Lay(shape, corner, 5, 5, seed, colour: (x, z) => (x + z) % 2 == 0 ? Land.Earth : Vector3.Lerp(Land.Earth, Land.Stone, .5f));

    protected override void Wayside(GeometryBuilder shape)
    {
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            shape.Paint(Land.Stone, Land.Stone * .65f).Lathe(14, 4, new(.45f, 0), new(.3f, .3f), new(.6f, .9f), new(.5f, .9f))
                .Move(new Vector3(side * 1.9f, 0, .6f));
            Plants.Bush(shape, new(side * 1.9f, .8f, .6f), 1.1f, side + 6, flowers: true);
        }
        // Squaring i makes the row symmetrical: 1.3 in the middle and .95 on both sides.
        for (int i = -1; i <= 1; i++) Furnishings.Candle(shape, new(i * .6f, 0, .4f), 1.3f - i * i * .35f);
    }

    protected override void Mark(GeometryBuilder shape)
    {
        // The ring is a lathe and needs the extra frame of -90 degrees to face the hall. That
        // frame is popped before the glass, since plates already face that way; the outer one
        // stays open for petals and heart.
        shape.Push(new Vector3(0, 2.2f, Wall - .9f)).Paint("F6D88C", "B8844C", .4f).Push(default, -90, 0, 0)
            .Lathe(36, 4, new(1.95f, -.1f), new(1.95f, .12f), new(1.7f, .12f)).Pop().Paint("B8E4FF", "6C9CF0", 0, .7f)
            .Plate(Outline.Circle(32, 1.75f), .04f, .02f);
        // Twelve panes at 30 degrees close the circle, and the even count lets the two colours
        // alternate all the way round. They lie .06 in front of the glass and the heart .12, so
        // that no layers coincide.
        for (int i = 0; i < 12; i++)
            shape.Push(new Vector3(0, 0, -.06f), 0, 0, i * 30).Paint(i % 2 == 0 ? "FFE48C" : "A8F0C8", null, 0, .7f)
                .Plate([new(-.28f, 1.66f), new(.28f, 1.66f), new(.14f, 1.05f), new(-.14f, 1.05f)], .02f, .01f).Pop();
        shape.Push(new Vector3(0, 0, -.12f)).Paint("FF7C98", "E83C68", 0, .75f).Plate(heart, .05f, .03f, .05f).Pop().Pop();
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            // Wings of an angel, and candles around it.
            shape.Push(new Vector3(side * 3.1f, 0, .7f)).Paint(Land.Stone * 1.05f, Land.Stone * .65f)
                .Box(new(0, .3f, 0), new(.65f, .3f, .5f), .06f)
                .Lathe(14, 6, new(.62f, .6f), new(.4f, 1.3f), new(.34f, 1.9f), new(.12f, 2.1f)).Ball(new(0, 2.3f, 0), .3f, 12, 8);
            // The inner loop mirrors the wings about the angel, while side mirrors the angel about
            // the window.
            foreach (int wing in (ReadOnlySpan<int>)[-1, 1])
                shape.Tube(8, 8,
                    [new(wing * .2f, 1.8f, .2f), new(wing * .8f, 2.4f, .3f), new(wing * 1.1f, 1.9f, .35f), new(wing * .9f, 1.1f, .35f)],
                    [.12f, .3f, .28f, .04f], 1, .4f);
            shape.Paint("FFE07A", null, .6f, .5f).Push(new Vector3(0, 2.72f, 0))
                .Lathe(20, 3, new(.26f, 0), new(.33f, .03f), new(.26f, .06f)).Pop().Pop();
            for (int i = 0; i < 4; i++)
            {
                // side + 2 is 1 on the left and 3 on the right, so the two groups of candles get
                // different heights, each between .5 and .9.
                float high = .5f + .4f * Noise.Hash(i, side + 2);
                shape.Push(new Vector3(side * (1.1f + i * .3f), 0, -.2f + i % 2 * .3f)).Paint("FFF8EC", "E0CCC0")
                    .Lathe(8, 2, new(.11f, 0), new(.1f, high)).Paint("FFF0A0", "FF9C38", 0, 1)
                    .Ball(new(0, high + .16f, 0), new Vector3(.08f, .16f, .08f), 7, 5).Pop();
            }
        }
    }
}
