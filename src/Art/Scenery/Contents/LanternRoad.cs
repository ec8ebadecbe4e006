using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>The road in the night on which its lanterns went out: one still glows.</summary>
internal sealed class LanternRoad(Land land) : Yard(land)
{
    private static readonly Vector3 iron = Colour.Hex("5C5688");

    protected override int Sign => 0;

    protected override void Floor(GeometryBuilder shape, Vector2 corner, int seed) => Lay(shape, corner, 7, 9, seed, .5f);

    protected override void Back(GeometryBuilder shape, int number)
    {
        shape.Paint(Land.Stone, Land.Stone * .6f).Box(new(0, .2f, 3), new(4, .3f, .25f), .08f);
        if (number % 2 == 0) Landmarks.Lantern(shape, new(-1, 0, 2.4f), .62f, iron, lit: false);
        else
        {
            Props.Crate(shape, new(-1.2f, 0, 2), 18, 1.25f);
            Props.Crate(shape, new(-.45f, 0, 2.2f), -8, .95f);
            Props.Barrel(shape, new(.5f, 0, 1.9f), 1.1f);
        }
        Props.Bunting(shape, new(-4, 3.1f, 2.6f), new(4, 3.1f, 2.6f));
        base.Back(shape, number);
    }

    protected override void Mark(GeometryBuilder shape)
    {
        Landmarks.Lantern(shape, new(0, 0, 1), 1, iron, lit: true);
        for (int i = 0; i < 3; i++)
            House.Build(shape, new(i * 5.4f - 6.4f, -Drop - .6f, 7 + i % 2), 176, new(3.6f, 2.4f), 1 + i % 2,
                Colour.Hex(i == 1 ? "5A5090" : "4A5C94"), i + 3, detailed: false);
    }
}
