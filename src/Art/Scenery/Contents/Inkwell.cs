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

    protected override void Mark(GeometryBuilder shape, int round)
    {
        shape.Paint(Colour.Lighter(ink, .15f), deep, .9f).Ball(new(-1.9f, .04f, -.4f), new Vector3(2.6f, .09f, 1.1f), 24, 4)
            .Ball(new(-3.9f, .03f, -.9f), new Vector3(1, .07f, .5f), 16, 4);
        shape.Push(new Vector3(.9f, 1.12f, .6f), 0, -14, 78).Paint("B8D8F8", "5C74C0", .8f, .12f);
        shape.Lathe(24, 9, new(0, -1.2f), new(1, -1.2f), new(1.14f, -.9f), new(1.14f, .5f), new(.9f, .85f), new(.5f, 1), new(.5f, 1.3f),
            new(.66f, 1.4f), new(.55f, 1.5f));
        shape.Paint(deep, null, .8f).Ball(new(0, 1.4f, 0), new Vector3(.48f, .1f, .48f), 14, 5).Paint(ink, deep, .6f)
            .Lathe(24, 3, new(1.17f, -.8f), new(1.18f, -.2f), new(1.17f, .3f)).Pop();
        // The quill still stands in its stone.
        shape.Push(new Vector3(3.6f, 0, .6f)).Paint(Land.Leaf, Land.Leaf * .6f)
            .Lathe(14, 4, new(.7f, 0), new(.62f, .3f), new(.3f, .5f), new(0, .5f));
        shape.Push(new Vector3(.1f, .4f, 0), 0, 0, -14).Paint("FFFFFF", "B8C0F0")
            .Tube(8, 12, [default, new(.05f, 1, 0), new(.3f, 2.2f, 0), new(.2f, 3.1f, 0)], [.03f, .3f, .46f, .03f], 1, .16f, Vector3.UnitZ)
            .Pop().Pop();
        for (int i = 0; i < 3; i++) Furnishings.Sheet(shape, new(-5 + i * .9f, .1f + i * .04f, .9f), i * 34, 80, 1.3f);
    }
}
