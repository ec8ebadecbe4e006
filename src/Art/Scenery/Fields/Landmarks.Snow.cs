using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

internal static partial class Landmarks
{
    /// <summary>Two posts under a snow-covered beam.</summary>
    public static void Gate(GeometryBuilder shape, Land land)
    {
        foreach (int side in Sides) shape.Paint(red, red * .55f).Tube(16, 20, [new(side * 1.5f, -.2f, 0), new(side * 1.35f, 2.8f, 0)], [.2f, .16f]);
        shape.Box(new(0, 2.1f, 0), new(1.7f, .11f, .12f), .03f).Tube(12, 10, [new(-2.3f, 2.95f, 0), new(0, 2.72f, 0), new(2.3f, 2.95f, 0)], [.18f, .19f, .18f], 1, 1.1f);
        shape.Paint(land.Light, land.Dark).Tube(12, 10, [new(-2.3f, 3.14f, 0), new(0, 2.92f, 0), new(2.3f, 3.14f, 0)], [.16f, .20f, .16f], 1.2f, .7f);
    }

    public static void Rainbow(GeometryBuilder shape, Land land)
    {
        for (int i = 0; i < 6; i++)
        {
            var colour = Colour.Perceptual(.76f, .15f, 20 + i * 56);
            shape.Paint(colour, colour, 0, .15f).Tube(8, 28, Bow(2.9f - i * .2f, 2.9f - i * .2f), [.12f, .12f]);
        }
        foreach (int side in Sides) Cloud(shape, new(side * 2.4f, .1f, -.3f), 1, side);
    }

    public static void Book(GeometryBuilder shape, Land land)
    {
        Plinth(shape, land);
        foreach (int side in Sides)
        {
            shape.Push(new Vector3(0, 1.6f, .3f), 24, side * 14, 0).Paint(red).Box(new(side * .95f, 0, .14f), new(.98f, 1.2f, .05f), .03f);
            shape.Paint(Vector3.One, cream).Box(new(side * .9f, 0, 0), new(.88f, 1.1f, .12f), .06f).Paint(land.Leaf);
            for (int line = 0; line < 6; line++) shape.Box(new(side * .9f, .75f - line * .3f, -.12f), new(.45f + .2f * Noise.Hash(line, side), .03f, .01f), .005f);
            shape.Pop();
        }
    }
}
