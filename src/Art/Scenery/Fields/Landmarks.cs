using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>What a land is known by. Each stands on the origin, faces negative z, and shows its best below a height of 3, where the fight's picture ends.</summary>
internal static partial class Landmarks
{
    private static readonly Vector3 wood = Colour.Hex("A26A44"), iron = Colour.Hex("5A5672"), gold = Colour.Hex("F6C44E"), cream = Colour.Hex("FFF4DC");
    private static readonly Vector3 red = Colour.Hex("D9584E"), hole = Colour.Hex("2E2030");
    private static readonly LatheShape straight = new(1, 1, Straight: true);

    private static ReadOnlySpan<int> Sides => [-1, 1];

    public static void Hives(GeometryBuilder shape, Land land)
    {
        for (int i = -1; i <= 1; i++)
        {
            shape.Push(new Vector3(i * 1.75f, 0, -i * i * .6f), 0, i * 14, 0, 1.3f - i * i * .4f);
            shape.Paint(wood).Lathe(straight, 14, 4, new(.7f, 0), new(.55f, .4f), new(.85f, .42f), new(.85f, .52f), new(0, .52f));
            for (int k = 0; k < 6; k++)
                shape.Paint(gold, gold * new Vector3(.8f, .62f, .5f)).Ball(new(0, .66f + k * .23f, 0), new Vector3(.76f - k * k * .021f, .19f, .76f - k * k * .021f), 20, 8);
            shape.Paint(hole).Ball(new(0, .82f, -.7f), new Vector3(.17f, .19f, .1f)).Pop();
        }
    }

    /// <summary>Without its sails, which turn and so are a thing of their own.</summary>
    public static void Mill(GeometryBuilder shape, Land land)
    {
        shape.Paint(cream, land.Stone * .8f).Lathe(straight, 12, 2, new(1.3f, 0), new(.9f, 2.6f));
        shape.Paint(red).Lathe(straight, 12, 3, new(0, 2.55f), new(1.15f, 2.55f), new(0, 3.7f));
        shape.Paint(wood).Box(new(0, .5f, -1.2f), new(.32f, .55f, .1f), .08f).Tube(8, 8, [new(0, 2.2f, -.8f), new(0, 2.2f, -1.5f)], [.1f, .1f]);
    }

    public static void Sails(GeometryBuilder shape)
    {
        for (int i = 0; i < 4; i++)
            shape.Push(default, 0, 0, i * 90).Paint(wood).Box(new(0, .9f, 0), new(.05f, .9f, .04f)).Paint(cream).Box(new(.28f, 1.1f, 0), new(.23f, .65f, .015f), .01f).Pop();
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

    public static void Cloud(GeometryBuilder shape, Vector3 at, float size, int seed)
    {
        shape.Paint(Vector3.One, Colour.Hex("D8D8F4"), 0, .12f).Push(at, 0, 0, 0, size);
        for (int i = -2; i <= 2; i++) shape.Ball(new(i * .5f, .2f - i * i * .04f, Noise.Hash(i, seed) * .4f), .62f - Math.Abs(i) * .14f + .1f * Noise.Hash(i, seed, 1), 14, 8);
        shape.Pop();
    }

    private static void Plinth(GeometryBuilder shape, Land land) =>
        shape.Paint(land.Stone).Box(new(0, .12f, 0), new(1.5f, .16f, 1.2f), .06f).Box(new(0, .42f, 0), new(1, .16f, .8f), .06f);

    private static Vector3 Around(float angle, float radius) => new(MathF.Sin(angle) * radius, 0, MathF.Cos(angle) * radius);

    /// <summary>From the ground on the left to the ground on the right.</summary>
    private static Vector3[] Bow(float halfWidth, float height) =>
        [.. Enumerable.Range(0, 9).Select(i => new Vector3(-MathF.Cos(i * MathF.PI / 8) * halfWidth, MathF.Sin(i * MathF.PI / 8) * height, 0))];
}
