using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>The weekend's piggy bank, on all that it has been fed.</summary>
internal sealed class Savings(Land land) : Hall(land)
{
    private static readonly Vector3 pink = Colour.Hex("FF9CB4"), rose = Colour.Hex("D05C84");

    protected override int Sign => 3;

    protected override void Floor(GeometryBuilder shape, Vector2 corner, int seed) =>
        Lay(shape, corner, 5, 5, seed, colour: (x, z) => Land.Earth * ((x + z) % 2 == 0 ? 1 : .88f));

    protected override void Bay(GeometryBuilder shape, int number)
    {
        // The door of a safe.
        shape.Push(new Vector3(0, 2.1f, 0), -90, 0, 0).Paint(Land.Leaf, Land.Leaf * .7f, .5f)
            .Lathe(28, 4, new(1.7f, 0), new(1.7f, .2f), new(1.4f, .3f), new(0, .3f)).Paint("F6C44E", "C88A3C", .6f);
        shape.Lathe(16, 3, new(.5f, .3f), new(.4f, .5f), new(0, .5f));
        for (int i = 0; i < 4; i++) shape.Push(default, 0, i * 45, 0).Box(new(0, .45f, 0), new(.06f, .06f, .95f), .03f).Pop();
        shape.Pop();
    }

    protected override void First(GeometryBuilder shape)
    {
        // Bars in a pyramid.
        for (int row = 0; row < 4; row++)
            for (int i = 0; i < 4 - row; i++)
                shape.Paint("FFE07A", "D08A34", .8f, .1f)
                    .Box(new((i - (3 - row) / 2f) * 1.5f, .34f + row * .66f, .8f), new(.7f, .32f, .6f), .07f, new(.82f, .8f));
        for (int i = 0; i < 20; i++)
        {
            Coin(shape.Push(new Vector3((Noise.Hash(i, 1) * 2 - 1) * 4.4f, .08f, -.6f + .6f * Noise.Hash(i, 2)), i * 9 % 30 - 15, 0, 0),
                .34f);
            shape.Pop();
        }
    }

    protected override void Last(GeometryBuilder shape)
    {
        // Towers of coins, each as high as it was patient.
        for (int tower = 0; tower < 7; tower++)
            for (int i = 0; i < 3 + tower * 5 % 9 * 1.6f; i++)
            {
                Coin(shape.Push(new Vector3(tower * 1.3f - 3.9f + .06f * Noise.Hash(tower, i), .12f + i * .2f, .7f + tower % 2 * .5f), 0,
                    0, 0, 1.6f), .36f);
                shape.Pop();
            }
    }

    protected override void Wayside(GeometryBuilder shape)
    {
        for (int tower = 0; tower < 5; tower++)
            for (int i = 0; i < 3 + tower * 3 % 5; i++)
            {
                Coin(shape.Push(new Vector3(tower * 1.1f - 2.2f, .12f + i * .2f, .4f + tower % 2 * .5f), 0, 0, 0, 1.5f), .36f);
                shape.Pop();
            }
    }

    protected override void Mark(GeometryBuilder shape)
    {
        shape.Push(new Vector3(0, .5f, .6f), 0, -24, 0).Paint(Colour.Lighter(pink, .2f), rose, .6f)
            .Ball(new(0, 1.35f, 0), new Vector3(1.75f, 1.25f, 1.3f), 24, 14);
        shape.Lathe(16, 4, new(.55f, 0), new(.5f, .3f), new(0, .34f))
            .Move(Matrix4x4.CreateRotationZ(90 * Curve.Degree) * Matrix4x4.CreateTranslation(new(-1.55f, 1.85f, .6f)));
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            shape.Paint(pink, rose, .4f).Push(new Vector3(-.95f, 2.45f, side * .62f), 0, 90, side * 16)
                .Plate([new(-.36f, -.2f), new(.36f, -.2f), new(0, .6f)], .08f, .05f).Pop();
            foreach (float x in (ReadOnlySpan<float>)[-.8f, .9f])
                shape.Push(new Vector3(x, 0, side * .66f)).Lathe(10, 3, new(.3f, 0), new(.32f, .3f), new(.4f, .6f)).Pop();
            shape.Paint("3A2440").Ball(new(-1.5f, 1.75f, side * .46f), new Vector3(.13f, .17f, .13f), 10, 7)
                .Ball(new(-1.98f, 1.35f, side * .17f), new Vector3(.06f, .12f, .08f), 8, 5);
        }
        shape.Paint(pink, rose, .5f).Ball(new(-1.75f, 1.3f, 0), new Vector3(.28f, .44f, .5f), 14, 8)
            .Tube(8, 12, [new(1.7f, 1.5f, 0), new(2.1f, 1.9f, .1f), new(2, 1.4f, -.1f), new(2.3f, 1.6f, 0)], [.1f, .09f, .08f, .03f]);
        shape.Paint("7A2C50").Box(new(.1f, 2.58f, 0), new(.45f, .04f, .09f), .02f);
        shape.Push(new Vector3(.1f, 2.95f, 0), 90, 0, 0);
        Coin(shape, .5f);
        shape.Pop();
        // Stamped, so that it is a coin from afar, too.
        shape.Push(new Vector3(.1f, 2.95f, 0)).Paint("FFF4C0", "FFC858", .8f, .2f).Plate(Outline.Star(5, .32f, .15f), .085f, .02f).Pop().Pop();
        for (int i = 0; i < 46; i++)
        {
            float out_ = Noise.Hash(i, 1) * 3.6f, side = Noise.Hash(i, 2) * 2 - 1;
            Coin(shape.Push(new Vector3(side * (1 + out_), .1f + (1 - out_ / 3.6f) * .6f * Noise.Hash(i, 4),
                -.7f + 1.5f * Noise.Hash(i, 3)), 24 * side, i * 40, 18 * side), .34f);
            shape.Pop();
        }
    }

    private static void Coin(GeometryBuilder shape, float radius) =>
        shape.Paint("FFE070", "D8903A", .7f, .1f)
            .Lathe(new LatheShape(1, 1, Straight: true), 14, 4, new(0, -.06f), new(radius, -.06f), new(radius, .06f), new(0, .06f));
}
