using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>What a land is known by. Each stands on the origin, faces negative z, and shows its best below a height of 3, where the fight's picture ends.</summary>
internal static partial class Landmarks
{
    private static readonly Vector3 wood = Colour.Hex("A26A44"), iron = Colour.Hex("5A5672"), gold = Colour.Hex("F6C44E"), cream = Colour.Hex("FFF4DC");
    private static readonly Vector3 red = Colour.Hex("D9584E"), water = Colour.Hex("5AB8D8"), hole = Colour.Hex("2E2030");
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

    public static void Toadstools(GeometryBuilder shape, Land land)
    {
        Plants.Toadstool(shape, default, 6.4f, red, 1);
        Plants.Toadstool(shape, new(-1.9f, 0, -.8f), 3.6f, land.Accent, 2);
        Plants.Toadstool(shape, new(1.8f, 0, -1), 2.6f, gold, 3);
    }

    public static void Pond(GeometryBuilder shape, Land land)
    {
        Pool(shape, water * .85f, 0, land);
        for (int i = 0; i < 6; i++)
        {
            var pad = Around(i * 2.4f, .7f + i * .3f) * new Vector3(1, 1, .55f) + new Vector3(0, .09f, 0);
            shape.Paint(land.Light).Ball(pad, new Vector3(.36f, .02f, .3f)).Paint(land.Accent, null, 0, .3f).Ball(pad + new Vector3(0, .1f, 0), .13f, 8, 5);
        }
        for (int i = 0; i < 22; i++)
        {
            Vector3 root = Around(i * .17f - 1.8f, 2.9f) * new Vector3(1, 1, .6f), tip = root + new Vector3(Noise.Hash(i) * .4f - .2f, 1.2f + Noise.Hash(i, 1), 0);
            shape.Paint(land.Light, land.Dark).Tube(4, 2, [root, tip], [.04f, .02f]).Paint(wood).Ball(tip, new Vector3(.07f, .2f, .07f), 6, 4);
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

    public static void Market(GeometryBuilder shape, Land land)
    {
        Props.Stall(shape, default, 180);
        Props.Barrel(shape, new(-1.9f, 0, -.5f), 1.3f);
        Props.Crate(shape, new(1.9f, 0, -.6f), 20, 1.3f);
        Props.Lamp(shape, new(2.7f, 0, 0));
    }

    public static void Bottle(GeometryBuilder shape, Land land)
    {
        shape.Push(new Vector3(-2.2f, .7f, .4f), 0, 0, -78);
        shape.Paint(Colour.Hex("A8F0DC"), Colour.Hex("3FA894"), .8f, .15f).Lathe(24, 14, new(0, 0), new(.95f, .1f), new(1, 1), new(1, 2.4f), new(.4f, 3.2f), new(.36f, 4), new(.45f, 4.1f));
        shape.Paint(cream).Lathe(straight, 24, 2, new(1.06f, .9f), new(1.07f, 2)).Paint(wood).Lathe(straight, 12, 3, new(.3f, 4), new(.36f, 4.5f), new(0, 4.5f)).Pop();
        Boat(shape.Push(new Vector3(1.6f, .1f, -1), 0, -20, 8, .8f));
        shape.Pop();
    }

    public static void Kites(GeometryBuilder shape, Land land)
    {
        for (int i = 0; i < 4; i++)
        {
            Vector3 peg = new(i * 1.3f - 2.4f, 0, -.8f), kite = peg + new Vector3(.6f, 1.7f + i % 2 * .6f, .3f);
            shape.Paint(cream).Tube(4, 2, [peg, kite], [.015f, .015f]);
            Kite(shape.Push(kite, 0, 0, -20), Colour.Perceptual(.7f, .17f, 25 + i * 85));
            shape.Pop();
        }
    }

    public static void LightningRod(GeometryBuilder shape, Land land)
    {
        Plinth(shape, land);
        shape.Paint(iron, null, .6f).Tube(8, 8, [new(0, .5f, .3f), new(0, 4, .3f)], [.12f, .04f]);
        shape.Paint(gold, land.Accent, 0, .8f).Push(new Vector3(0, 1.8f, 0));
        shape.Plate([new(.45f, 1.1f), new(-.6f, -.1f), new(.15f, -.1f)], .1f, .03f).Plate([new(-.45f, -1.1f), new(.6f, .2f), new(-.15f, .2f)], .1f, .03f).Pop();
    }

    public static void Cloud(GeometryBuilder shape, Vector3 at, float size, int seed)
    {
        shape.Paint(Vector3.One, Colour.Hex("D8D8F4"), 0, .12f).Push(at, 0, 0, 0, size);
        for (int i = -2; i <= 2; i++) shape.Ball(new(i * .5f, .2f - i * i * .04f, Noise.Hash(i, seed) * .4f), .62f - Math.Abs(i) * .14f + .1f * Noise.Hash(i, seed, 1), 14, 8);
        shape.Pop();
    }

    private static void Pool(GeometryBuilder shape, Vector3 colour, float glow, Land land)
    {
        shape.Paint(Colour.Lighter(colour, .15f), colour, .5f, glow).Ball(default, new Vector3(3, .08f, 1.8f), 28, 6);
        for (int i = 0; i < 20; i++)
            Rocks.Boulder(shape, Around(i * MathF.Tau / 20, 3) * new Vector3(1, 1, .6f), new Vector3(.3f, .17f, .25f) * (.7f + .7f * Noise.Hash(i)), land.Stone, i);
    }

    private static void Boat(GeometryBuilder shape)
    {
        shape.Paint(wood).Lathe(new LatheShape(1, .42f), 16, 5, new(0, -.1f), new(.8f, .05f), new(1.05f, .4f), new(0, .3f)).Tube(6, 8, [default, new(0, 2, 0)], [.05f, .03f]);
        shape.Paint(cream).Plate([new(.08f, .6f), new(.95f, .6f), new(.08f, 1.95f)], .015f, .01f);
    }

    private static void Plinth(GeometryBuilder shape, Land land) =>
        shape.Paint(land.Stone).Box(new(0, .12f, 0), new(1.5f, .16f, 1.2f), .06f).Box(new(0, .42f, 0), new(1, .16f, .8f), .06f);

    private static Vector3 Around(float angle, float radius) => new(MathF.Sin(angle) * radius, 0, MathF.Cos(angle) * radius);

    /// <summary>From the ground on the left to the ground on the right.</summary>
    private static Vector3[] Bow(float halfWidth, float height) =>
        [.. Enumerable.Range(0, 9).Select(i => new Vector3(-MathF.Cos(i * MathF.PI / 8) * halfWidth, MathF.Sin(i * MathF.PI / 8) * height, 0))];
}
