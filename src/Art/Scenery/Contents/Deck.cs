using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>The Admiral's trial: the deck of his ship, behind its great wheel.</summary>
internal sealed class Deck(Land land) : Yard(land)
{
    private static readonly Vector3 wood = Colour.Hex("B0703E"), gold = Colour.Hex("F6C44E");

    protected override int Sign => 13;
    protected override float Depth => 1;
    protected override (float, float)? Liquid => (2.6f, .35f);

    protected override Vector3 Depths(float x, float z) =>
        Vector3.Lerp(Colour.Hex("2C7CB8"), Colour.Hex("5CC0DC"), Curve.Smooth(.3f, .7f, Noise.Fractal(x * .22f, z * .7f, 2, 3)));

    protected override void Floor(GeometryBuilder shape, Vector2 corner, int seed) => Lay(shape, corner, 2, 12, seed, .5f);

    protected override void Back(GeometryBuilder shape, int number)
    {
        shape.Paint(wood, wood * .6f).Box(new(0, 1.05f, .6f), new(4, .1f, .2f), .05f).Box(new(0, .1f, .6f), new(4, .14f, .24f), .04f)
            .Paint("FFF4DC", "D0B090");
        for (int i = 0; i < 8; i++)
            shape.Lathe(8, 4, new(.1f, .2f), new(.06f, .4f), new(.13f, .62f), new(.06f, .98f)).Move(new Vector3(i - 3.5f, 0, .6f));
        if (number % 3 == 0) Ships.Boat(shape.Push(new Vector3(0, -2.9f, 13), 0, number * 30, 0, 1.3f), Land.Accent);
        if (number % 3 == 0) shape.Pop();
    }

    protected override void Wayside(GeometryBuilder shape)
    {
        Props.Barrel(shape, new(-1.8f, 0, -.2f), 1.6f);
        Props.Crate(shape, new(-.3f, 0, -.2f), 12, 1.6f);
        Props.Crate(shape, new(1.3f, 0, -.1f), -18, 1.3f);
    }

    protected override void Mark(GeometryBuilder shape)
    {
        shape.Push(new Vector3(0, 1.9f, -.1f)).Paint(Colour.Lighter(wood, .15f), wood * .6f, .3f);
        Clockwork.Wheel(shape.Push(default, 0, 0, 0, 1.35f), 0, wood);
        shape.Pop();
        for (int i = 0; i < 6; i++)
            shape.Push(default, 0, 0, i * 60).Paint(wood, wood * .6f)
                .Lathe(8, 4, new(.08f, 1.2f), new(.06f, 1.4f), new(.12f, 1.65f), new(0, 1.8f)).Pop();
        shape.Paint(gold, gold * .6f, .6f).Ball(new(0, 0, -.28f), .24f, 12, 8).Pop();
        shape.Paint(wood, wood * .55f).Box(new(0, .9f, .25f), new(.3f, .95f, .22f), .06f).Box(new(0, .1f, .2f), new(.8f, .12f, .6f), .04f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            // A cannon looks out to sea, with its balls beside it.
            shape.Push(new Vector3(side * 3.6f, .6f, .1f), 0, side * 8, 0).Paint("5A5878", "2E2C48", .7f).Push(default, 84, 0, 0)
                .Lathe(14, 6, new(0, -.9f), new(.36f, -.75f), new(.32f, .2f), new(.26f, .9f), new(.34f, 1.05f), new(.2f, 1.1f)).Pop();
            shape.Paint(wood, wood * .6f).Box(new(0, -.3f, 0), new(.4f, .2f, .6f), .05f);
            for (int i = 0; i < 3; i++) shape.Paint("5A5878", "2E2C48", .6f).Ball(new(side * 1.1f + i * .36f - .3f, -.4f, -.2f), .2f, 9, 6);
            shape.Pop();
        }
        Props.Barrel(shape, new(-5.4f, 0, 0), 1.4f);
        Props.Barrel(shape, new(5.6f, 0, 0), 1.3f);
    }
}
