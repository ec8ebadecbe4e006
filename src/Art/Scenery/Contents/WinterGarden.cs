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

    // The fountain has stopped in the middle of a leap.
    protected override void First(GeometryBuilder shape)
    {
        shape.Push(new Vector3(0, 0, .9f)).Paint("D8DCF0", "8C94C0", .3f)
            .Lathe(28, 5, new(1.9f, 0), new(2.1f, .5f), new(1.9f, .6f), new(1.7f, .4f), new(0, .4f)).Paint("F4FCFF", "6CB8F0", .8f, .25f);
        for (int i = 0; i < 10; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 10);
            shape.Tube(6, 9,
                [new(sin * .1f, .4f, cos * .1f), new(sin * .2f, 2.2f, cos * .2f), new(sin * .8f, 3, cos * .8f),
                new(sin * 1.4f, 2.1f, cos * 1.4f), new(sin * 1.5f, 1.1f, cos * 1.5f)], [.2f, .16f, .15f, .12f, .01f]);
        }
        shape.Pop();
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) Rose(shape, new(side * 3.8f, 0, .6f), .8f, "FF90B0", side + 3);
    }

    // The gardener is a man of snow.
    protected override void Last(GeometryBuilder shape)
    {
        shape.Push(new Vector3(0, 0, .9f)).Paint("FFFFFF", "B8CCF0").Ball(new(0, .8f, 0), 1.05f, 20, 12).Ball(new(0, 2.1f, 0), .72f, 18, 11)
            .Ball(new(0, 3.1f, 0), .5f, 16, 10);
        shape.Paint("E8404C", "A02C40").Lathe(20, 4, new(.5f, 2.55f), new(.62f, 2.68f), new(.5f, 2.82f))
            .Box(new(.3f, 2.2f, -.66f), new(.15f, .42f, .06f), .04f);
        shape.Paint("FF8C30").Push(new Vector3(0, 3.1f, -.45f), -90, 0, 0).Lathe(8, 2, new(.1f, 0), new(0, .5f)).Pop().Paint("3C3450");
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            shape.Ball(new(side * .17f, 3.25f, -.44f), .06f, 7, 5)
                .Tube(5, 4, [new(side * .6f, 2.2f, 0), new(side * 1.3f, 2.5f, -.2f), new(side * 1.7f, 2.9f, -.2f)], [.07f, .05f]);
        for (int i = 0; i < 3; i++) shape.Ball(new(0, 2.35f - i * .3f, -.72f), .07f, 7, 5);
        shape.Paint("E8C468", "A87C40").Lathe(18, 4, new(.85f, 3.4f), new(.5f, 3.46f), new(.42f, 3.78f), new(0, 3.82f)).Pop();
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            Rose(shape, new(side * 3.2f, 0, .7f), .9f, side < 0 ? "F0385C" : "FFF0F4", side + 7);
    }

    protected override void Wayside(GeometryBuilder shape)
    {
        for (int i = -1; i <= 1; i++) Rose(shape, new(i * 2.2f, 0, .6f), i == 0 ? 1 : .75f, i == 0 ? "FFF0F4" : "F0385C", i + 12);
    }

    protected override void Mark(GeometryBuilder shape)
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
