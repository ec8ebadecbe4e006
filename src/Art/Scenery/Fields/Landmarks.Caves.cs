using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

internal static partial class Landmarks
{
    public static void Pithead(GeometryBuilder shape, Land land)
    {
        Rocks.Boulder(shape, new(0, .6f, 2.7f), new(2.6f, 2.6f, 1.7f), land.Stone, 3);
        shape.Paint(hole).Box(new(0, 1.1f, .9f), new(1.1f, 1.1f, 1)).Paint(wood).Box(new(0, 2.3f, -.1f), new(1.6f, .17f, .22f), .04f);
        foreach (int side in Sides)
            shape.Paint(wood).Box(new(side * 1.2f, 1.1f, -.1f), new(.16f, 1.1f, .18f), .04f).Paint(iron).Box(new(side * .4f, .04f, -1), new(.04f, .04f, 1.3f));
        shape.Paint(Colour.Lighter(iron, .2f), iron, .4f).Box(new(0, .55f, -1.2f), new(.5f, .32f, .6f), .05f, new(1.2f, 1.2f));
        Rocks.Crystals(shape, new(0, .75f, -1.2f), .6f, gold, 1);
    }

    public static void Forge(GeometryBuilder shape, Land land)
    {
        Pool(shape, Colour.Hex("FF6A24"), .7f, land);
        shape.Paint(Colour.Lighter(iron, .2f), iron * .7f, .5f).Box(new(0, .5f, 0), new(.85f, .5f, .55f), .06f, new(.45f, .6f)).Box(new(0, 1.3f, 0), new(1, .32f, .5f), .08f);
        shape.Tube(12, 8, [new(-.9f, 1.35f, 0), new(-1.9f, 1.5f, 0)], [.3f, .02f]).Paint(gold, red, 0, .9f).Box(new(.1f, 1.68f, 0), new(.5f, .06f, .14f));
    }

    public static void Clam(GeometryBuilder shape, Land land)
    {
        foreach (int tilt in (ReadOnlySpan<int>)[0, 70])
        {
            shape.Push(new Vector3(0, .3f, .9f), tilt, 0, 0).Paint(Colour.Lighter(land.Leaf, .5f), land.Leaf);
            for (int i = -4; i <= 4; i++) shape.Tube(10, 5, [default, Around(i * .27f, -1.6f), Around(i * .27f, -2.1f)], [.1f, .32f, .1f]);
            shape.Pop();
        }
        shape.Paint(Vector3.One, land.Accent, .8f, .4f).Ball(new(0, .95f, -.3f), .5f, 24, 14);
    }

    public static void Anchor(GeometryBuilder shape, Land land)
    {
        shape.Push(new Vector3(0, .1f, 0), 0, 0, -16).Paint(Colour.Hex("B08868"), iron, .4f).Box(new(0, 1.2f, 0), new(.14f, 1.1f, .14f), .06f).Box(new(0, 1.9f, 0), new(.7f, .1f, .1f), .05f);
        shape.Push(new Vector3(0, 1.2f, 0), 0, 0, 180).Tube(10, 16, Bow(1.3f, 1.1f), [.04f, .24f, .16f, .2f, .16f, .24f, .04f]).Pop();
        foreach (int turn in (ReadOnlySpan<int>)[0, 180]) shape.Push(new Vector3(0, 2.55f, 0), 0, 0, turn).Tube(8, 10, Bow(.28f, .28f), [.07f, .07f]).Pop();
        shape.Pop();
        foreach (int side in Sides) Plants.Toadstool(shape, new(side * 2, 0, -.4f), 3, land.Leaf, side + 2);
    }

    public static void Crescent(GeometryBuilder shape, Land land)
    {
        Plinth(shape, land);
        shape.Paint(land.Leaf, gold, 0, .55f).Push(new Vector3(.2f, 1.8f, 0), 0, 0, 115).Tube(14, 24, Bow(1.05f, 1.15f), [.01f, .3f, .42f, .3f, .01f]).Pop();
    }
}
