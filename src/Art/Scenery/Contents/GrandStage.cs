using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>A stage before a thousand neighbours, and the cup that is played for.</summary>
internal sealed class GrandStage(Land land) : Yard(land)
{
    protected override int Sign => 1;

    protected override IEnumerable<Patch> Patches() => Limelight();

    protected override void Floor(GeometryBuilder shape, Vector2 corner, int seed) => Lay(shape, corner, 2, 10, seed, .5f);

    protected override void Back(GeometryBuilder shape, int number)
    {
        Furnishings.Crowd(shape, new(0, 0, 2.2f), 4, 4, Land.Stone, number * 300);
        shape.Paint(Land.Accent, Land.Accent * .6f).Box(new(0, .35f, 1.4f), new(4, .4f, .12f), .04f).Paint("F6C44E", "C88A3C", .5f)
            .Box(new(0, .8f, 1.4f), new(4, .06f, .16f), .03f);
        shape.Paint(Land.Accent, Land.Accent * .7f).Lathe(8, 2, new(.1f, 0), new(.08f, 4.4f)).Move(new Vector3(-4, 0, 5.4f));
        Props.Bunting(shape, new(-4, 4.3f, 5.4f), new(4, 4.3f, 5.4f));
    }

    protected override void Mark(GeometryBuilder shape)
    {
        shape.Paint("FFE07A", "C87A34", .7f, .12f).Push(new Vector3(0, .9f, .4f));
        shape.Lathe(28, 10, new(.62f, 0), new(.55f, .14f), new(.16f, .4f), new(.2f, .7f), new(.75f, 1), new(1, 1.6f), new(1.1f, 2.2f),
            new(1, 2.2f), new(.8f, 1.6f));
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            shape.Tube(8, 14, [new(side * .95f, 2, 0), new(side * 1.7f, 2, 0), new(side * 1.5f, 1.2f, 0), new(side * .7f, 1, 0)],
                [.1f, .12f, .12f, .1f]);
        shape.Paint("E8584A", null, .5f).Push(new Vector3(0, 1.65f, -1.02f)).Plate(Outline.Star(5, .4f, .18f), .06f, .03f).Pop().Pop();
        shape.Paint(Land.Stone, Land.Stone * .7f).Box(new(0, .2f, .4f), new(2.1f, .2f, 1), .05f)
            .Box(new(0, .62f, .4f), new(1.3f, .26f, .8f), .05f);
    }
}
