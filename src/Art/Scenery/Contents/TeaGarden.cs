using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>Duels end at a table with a very large pot of tea.</summary>
internal sealed class TeaGarden(Land land) : Yard(land)
{
    private static readonly Vector3 china = Colour.Hex("FFF8EE"), shade = Colour.Hex("B8C4E8"), blue = Colour.Hex("4A7AD0");

    protected override int Sign => 12;

    protected override void Floor(GeometryBuilder shape, Vector2 corner, int seed) =>
        Lay(shape, corner, 8, 8, seed, colour: (x, z) => Vector3.Lerp(Land.Earth, Land.Stone, (x + z) % 2 * .6f));

    protected override void Mark(GeometryBuilder shape)
    {
        shape.Push(new Vector3(0, .95f, .6f)).Paint(china, shade, .5f).Ball(new(0, .95f, 0), new Vector3(1.3f, 1, 1.2f), 22, 14);
        shape.Tube(10, 12, [new(1, .6f, 0), new(1.8f, .9f, 0), new(2.2f, 1.9f, 0)], [.34f, .22f, .16f]);
        shape.Tube(8, 14, [new(-1, 1.5f, 0), new(-2, 1.6f, 0), new(-2, .6f, 0), new(-1.1f, .4f, 0)], [.13f, .15f, .15f, .13f]);
        shape.Lathe(20, 5, new(.75f, 1.8f), new(.5f, 2.02f), new(0, 2.1f)).Paint(blue, null, .5f).Ball(new(0, 2.2f, 0), .17f, 10, 7);
        shape.Push(new Vector3(0, 1, -1.16f)).Plate(Outline.Star(8, .5f, .3f), .05f, .03f).Pop()
            .Lathe(24, 3, new(1.26f, .66f), new(1.33f, .73f), new(1.3f, .82f)).Pop();
        foreach (float x in (ReadOnlySpan<float>)[-3.1f, 3.1f])
        {
            shape.Push(new Vector3(x, .95f, -.1f)).Paint(china, shade, .5f).Lathe(20, 3, new(0, .02f), new(.75f, .08f), new(.7f, .1f));
            shape.Lathe(20, 6, new(.2f, .08f), new(.45f, .3f), new(.56f, .75f), new(.5f, .75f), new(.3f, .62f)).Paint("B8703A")
                .Ball(new(0, .62f, 0), new Vector3(.46f, .02f, .46f), 12, 3).Pop();
        }
        Furnishings.Table(shape, new(0, 0, .4f), 4.4f, 1.3f, .95f, Land.Accent);
    }
}
