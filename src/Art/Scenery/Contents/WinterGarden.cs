using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>The tower's winter garden: roses in the snow, which also falls inside.</summary>
internal sealed class WinterGarden(Land land) : Hall(land)
{
    protected override int Sign => 11;

    protected override void Floor(GeometryBuilder shape, Vector2 corner, int seed) =>
        Lay(shape, corner, 6, 6, seed, .5f, (x, z) => Noise.Hash(x + seed, z) < .4f ? Land.Light : Land.Earth);

    // Walls of glass, with snow on their frames.
    protected override void Bay(GeometryBuilder shape, int number)
    {
        shape.Paint("E4F4FF", "8CC0EC", .6f, .5f).Box(new(0, 3.2f, .1f), new(3.6f, 2.8f, .05f), .02f).Paint(Land.Leaf, Land.Leaf * .8f);
        for (int i = 0; i < 4; i++) shape.Box(new(i * 1.8f - 2.7f, 3.2f, 0), new(.07f, 2.8f, .07f), .02f);
        foreach (float y in (ReadOnlySpan<float>)[1.9f, 3.6f]) shape.Box(new(0, y, 0), new(3.6f, .07f, .07f), .02f);
        for (int i = 0; i < 5; i++)
            shape.Paint(Vector3.One, Land.Dark)
                .Ball(new(i * 1.6f - 3.2f, .35f, -.6f), new Vector3(1.1f, .45f + .2f * Noise.Hash(number, i), .6f), 10, 6);
    }

    protected override void Mark(GeometryBuilder shape, int round)
    {
        Rose(shape, new(0, 0, .7f), 1.25f, "F0385C", 1);
        Rose(shape, new(-3.4f, 0, .9f), .85f, "FF90B0", 5);
        Rose(shape, new(3.4f, 0, .9f), .85f, "FFF0F4", 9);
    }

    /// <summary>A ball of leaves on a stem, in a pot, full of flowers and with a cap of snow.</summary>
    private static void Rose(GeometryBuilder shape, Vector3 at, float size, string petals, int seed)
    {
        shape.Push(at, 0, 0, 0, size).Paint("E0785C", "A04C44")
            .Lathe(16, 5, new(.42f, 0), new(.6f, .55f), new(.68f, .56f), new(.66f, .72f), new(0, .7f)).Paint("7A5040")
            .Lathe(7, 2, new(.09f, .6f), new(.07f, 1.5f));
        shape.Paint("4CA060", "28604C").Ball(new(0, 1.95f, 0), new Vector3(.98f, .85f, .9f), 16, 10)
            .Paint(Vector3.One, Colour.Hex("C8DCF8")).Ball(new(0, 2.48f, .05f), new Vector3(.78f, .38f, .7f), 14, 7);
        var colour = Colour.Hex(petals);
        for (int i = 0; i < 13; i++)
        {
            float around = i * 2.4f + seed, up = -.75f + i * .1f, ring = MathF.Sqrt(1 - up * up);
            Vector3 outward = new(MathF.Sin(around) * ring, up, -MathF.Abs(MathF.Cos(around)) * ring);
            Vector3 spot = new Vector3(0, 1.95f, 0) + outward * new Vector3(1, .88f, .93f);
            shape.Paint(Colour.Lighter(colour, .12f), colour * .8f, 0, .1f).Ball(spot, .21f, 9, 6).Paint(colour * .72f)
                .Ball(spot + outward * .1f, .13f, 7, 5);
        }
        shape.Pop();
    }
}
