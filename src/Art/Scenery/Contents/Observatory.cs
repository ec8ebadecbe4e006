using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>The Professor's trial: questions below the great telescope, and comets.</summary>
internal sealed class Observatory(Land land) : Hall(land)
{
    protected override int Sign => 15;

    protected override void Floor(GeometryBuilder shape, Vector2 corner, int seed) => Lay(shape, corner, 5, 5, seed, .5f);

    // Slits in the dome, through which comets are seen.
    protected override void Bay(GeometryBuilder shape, int number)
    {
        shape.Paint("2C2C7C", "5C5CC8", 0, .6f).Box(new(0, 3.3f, .1f), new(2.9f, 2.7f, .05f), .02f);
        for (int i = 0; i < 8; i++)
            shape.Paint("FFF8D8", null, 0, 1)
                .Ball(new(Noise.Hash(number, i, 1) * 5.4f - 2.7f, .9f + 4 * Noise.Hash(number, i, 2), 0),
                .05f + .05f * Noise.Hash(number, i, 3), 5, 4);
        Vector3 head = new(Noise.Hash(number, 1) * 2 - 2, 1.7f + 1.4f * Noise.Hash(number, 2), -.05f);
        shape.Paint("FFF4C0", "7CD8FF", 0, 1)
            .Tube(8, 8, [head, head + new Vector3(1, .7f, 0), head + new Vector3(2.3f, 1.3f, 0)], [.3f, .2f, .01f], 1, .3f)
            .Ball(head, .27f, 10, 7);
        shape.Paint(Land.Leaf, Land.Leaf * .7f).Box(new(0, .55f, 0), new(3, .1f, .2f), .04f);
    }

    protected override void Wayside(GeometryBuilder shape)
    {
        Vector3 brass = Colour.Hex("F6C458"), copper = Colour.Hex("B46C3C");
        // A globe of stars, and what has been written about them.
        shape.Push(new Vector3(-1.2f, 0, .7f)).Paint(brass, copper, .6f).Lathe(14, 4, new(.8f, 0), new(.2f, .25f), new(.14f, .8f))
            .Paint("6C80E8", "2C2C7C", .6f).Ball(new(0, 1.6f, 0), .9f, 18, 12).Paint(brass, copper, .6f)
            .Lathe(24, 3, new(.95f, 1.55f), new(1.08f, 1.6f), new(.95f, 1.65f)).Pop();
        for (int i = 0; i < 3; i++) Furnishings.Book(shape, new(1.7f, i * .5f, .5f), i * 15 - 12, 1.1f, i == 1 ? "F0B448" : "5C64E0");
    }

    protected override void Mark(GeometryBuilder shape)
    {
        Vector3 brass = Colour.Hex("F6C458"), copper = Colour.Hex("B46C3C"), blue = Colour.Hex("4C60B8");
        shape.Push(new Vector3(-.2f, 0, 1)).Paint(copper, copper * .6f, .4f);
        for (int i = 0; i < 3; i++)
            shape.Push(default, 0, i * 120 + 30, 0).Tube(7, 2, [new(0, 0, 1.2f), new(0, 1.7f, 0)], [.13f, .1f]).Pop();
        shape.Push(new Vector3(0, 2, 0), 0, 14, -62).Paint(Colour.Lighter(blue, .2f), blue * .6f, .6f)
            .Lathe(20, 3, new(.42f, -1.5f), new(.5f, .3f)).Paint(brass, copper, .7f).Lathe(20, 3, new(.62f, .3f), new(.72f, 2.1f));
        foreach (float y in (ReadOnlySpan<float>)[-1.5f, .25f, 2])
            shape.Lathe(20, 3, new(.5f + y * .06f, y), new(.66f + y * .07f, y + .1f), new(.5f + y * .06f, y + .2f));
        shape.Lathe(14, 3, new(.16f, -2.1f), new(.26f, -1.9f), new(.3f, -1.4f)).Paint("C8F4FF", "6CC0F0", .8f, .6f)
            .Lathe(20, 2, new(.7f, 2.15f), new(0, 2.2f)).Pop().Pop();
        // A model of the planets.
        shape.Push(new Vector3(4, 0, .5f)).Paint(brass, copper, .6f).Lathe(12, 4, new(.6f, 0), new(.12f, .2f), new(.08f, 1.5f))
            .Paint("FFE080", "FF9C3C", 0, .8f).Ball(new(0, 1.75f, 0), .4f, 14, 9);
        for (int i = 0; i < 3; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * 2.2f);
            float far = .75f + i * .32f;
            shape.Paint(brass, copper, .6f).Tube(4, 2, [new(0, 1.5f, 0), new(sin * far, 1.5f, cos * far)], [.03f, .03f])
                .Paint(i == 0 ? "FF7C6C" : i == 1 ? "6CD0B8" : "B08CF0", null, .4f)
                .Ball(new(sin * far, 1.7f, cos * far), .17f + i * .04f, 10, 7);
        }
        shape.Pop();
        Furnishings.Shelf(shape, new(-4.2f, 0, .9f), 1.1f, 3, Land.Leaf, 9);
    }
}
