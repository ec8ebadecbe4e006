using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>The road in the night on which its lanterns went out: one still glows.</summary>
internal sealed class LanternRoad(Land land) : Yard(land)
{
    protected override int Sign => 0;

    protected override void Floor(GeometryBuilder shape, Vector2 corner, int seed) => Lay(shape, corner, 7, 9, seed, .5f);

    protected override void Back(GeometryBuilder shape, int number)
    {
        shape.Paint(Land.Stone, Land.Stone * .6f).Box(new(0, .2f, 3), new(4, .3f, .25f), .08f);
        if (number % 2 == 0) Lantern(shape, new(-1, 0, 2.4f), .62f, lit: false);
        base.Back(shape, number);
    }

    protected override void Mark(GeometryBuilder shape)
    {
        Lantern(shape, new(0, 0, 1), 1, lit: true);
        for (int i = 0; i < 3; i++)
            House.Build(shape, new(i * 5.4f - 6.4f, -Drop - .6f, 7 + i % 2), 176, new(3.6f, 2.4f), 1 + i % 2,
                Colour.Hex(i == 1 ? "5A5090" : "4A5C94"), i + 3, detailed: false);
    }

    /// <summary>3.6 high, with a panel of glass on each of six sides.</summary>
    private static void Lantern(GeometryBuilder shape, Vector3 at, float size, bool lit)
    {
        var six = new LatheShape(1, 1, Straight: true);
        shape.Push(at, 0, 0, 0, size).Paint("5C5688", "2E2A50", .4f)
            .Lathe(12, 6, new(.6f, 0), new(.5f, .2f), new(.16f, .5f), new(.12f, 1.6f), new(.4f, 1.75f), new(0, 1.8f));
        shape.Lathe(six, 6, 3, new(.95f, 2.9f), new(.3f, 3.4f), new(0, 3.6f)).Lathe(six, 6, 2, new(.5f, 1.72f), new(.62f, 1.86f));
        for (int i = 0; i < 6; i++)
            shape.Push(default, 0, i * 60, 0).Tube(4, 2, [new(.6f, 1.8f, 0), new(.82f, 2.95f, 0)], [.05f, .05f]).Pop();
        if (lit) shape.Paint("FFF2B8", "FFA840", 0, 1);
        else shape.Paint("6A74A8", "464E80", .5f);
        shape.Lathe(six, 6, 2, new(.55f, 1.85f), new(.75f, 2.9f)).Pop();
    }
}
