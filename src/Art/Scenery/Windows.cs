/*
 * Builds one window of a house, with frame, pane and crossbars, and adds shutters and a flower box
 * depending on hashes of the seed. Build sets place and scale with Push, so Shutters and FlowerBox
 * work around the window's middle and must be called before its Pop.
 */
using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

internal static class Windows
{
    private static readonly Vector3[] flowers = [Colour.Hex("F2657A"), Colour.Hex("FFC24D"), Colour.Hex("FFFFFF"), Colour.Hex("B98AF0")];

    /// <summary>Most are lit; shutters and flower boxes by chance.</summary>
    public static void Build(GeometryBuilder shape, Vector3 at, int floor, int seed, Vector3 timber, float size = 1)
    {
        bool lit = Noise.Hash(seed, 8) < .7f;
        shape.Push(at, 0, 0, 0, size);
        shape.Paint(timber * .95f, timber * .7f).Box(default, new(.25f, .34f, .05f), .015f);
        shape.Paint(Colour.Hex(lit ? "FFD98A" : "6D8FB8"), Colour.Hex(lit ? "FFB25A" : "9CC3DC"), .2f, lit ? .62f : 0).Box(new(0, 0, .03f), new(.19f, .28f, .035f), .01f);
        shape.Paint(timber * .95f).Box(new(0, 0, .055f), new(.016f, .28f, .02f), .005f).Box(new(0, .04f, .055f), new(.19f, .016f, .02f), .005f);
        // Dividing by 5 lets neighbouring seeds share a colour: 10 to 14 ask the same hash.
        if (Noise.Hash(seed, 9) < .7f) Shutters(shape, Colour.Hex(Noise.Hash(seed / 5, 2) < .5f ? "4E9C9A" : "C8635A"));
        if (Noise.Hash(seed, 10) < .65f && floor < 3) FlowerBox(shape, timber, seed);
        shape.Pop();
    }

    private static void Shutters(GeometryBuilder shape, Vector3 colour)
    {
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            shape.Paint(colour, colour * .72f).Box(new(side * .37f, 0, .03f), new(.105f, .33f, .025f), .012f);
            shape.Paint(colour * .84f, colour * .66f);
            for (int i = -1; i <= 1; i++) shape.Box(new(side * .37f, i * .19f, .058f), new(.075f, .070f, .006f), .004f);
        }
    }

    private static void FlowerBox(GeometryBuilder shape, Vector3 timber, int seed)
    {
        shape.Paint(timber * 1.1f, timber * .7f).Box(new(0, -.41f, .12f), new(.30f, .06f, .09f), .02f);
        for (int i = 0; i < 6; i++)
        {
            shape.Paint(Colour.Hex("5FA84A"), Colour.Hex("3C7A44")).Ball(new(-.25f + i * .10f, -.35f, .13f), new Vector3(.07f, .05f, .07f), 6, 4);
            // One or two of the six blossoms are white, the rest share one colour: seed 5 gives
            // the second colour, with white at i = 3. The seed must not be negative, since its
            // remainder would index outside the list.
            shape.Paint(flowers[(seed + i) % 4 == 0 ? 2 : seed % 4]).Ball(new(-.25f + i * .10f, -.30f + i % 2 * .03f, .15f), .04f, 6, 4);
        }
    }
}
