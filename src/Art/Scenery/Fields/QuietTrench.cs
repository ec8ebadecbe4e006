using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>Black sand at the bottom of everything: first the diving bell, then the garden of anchors, at last the sunken
/// theatre.</summary>
internal sealed class QuietTrench(Land land) : StoryPlace(land)
{
    private const float Wall = 13;
    private static readonly Vector3 brass = Colour.Hex("E0A850"), iron = Colour.Hex("6C7494"), lamp = Colour.Hex("FFE08C");
    private static readonly Vector3 glow = Colour.Hex("5CF0D0"), velvet = Colour.Hex("C8445C"), rust = Colour.Hex("B07860");

    protected override float Drop => 1.4f;
    protected override float Haze => .032f;

    protected override float Height(float x, float z) => Past(x, z) <= 0 ? 0 : -Drop * Curve.Smooth(0, 4, Past(x, z)) - Bend(x, z);

    // Very little comes down from above.
    protected override IEnumerable<Patch> Patches()
    {
        foreach (float x in Strip.Clearings.ToArray())
            for (int i = 0; i < 6; i++)
            {
                float narrow = .25f + .5f * Noise.Hash(i, 3), wide = .4f + .5f * Noise.Hash(i, 4);
                yield return Patch.Band(new(x + i * 2.7f - 10, -7), new(x + i * 3.1f - 5, 9), narrow, new(1.24f, 1.3f, 1.2f), wide);
            }
    }

    // The sand remembers every step.
    protected override Vector3 Colours(float x, float z)
    {
        float ripple = MathF.Sin(x * 2.6f + 1.4f * MathF.Sin(z * .5f) + 4 * Noise.Fractal(x * .15f, z * .15f, 2, 5));
        return Vector3.Lerp(Land.Earth, Land.Light, .3f + .16f * ripple) * .9f;
    }

    // The winding of a shell.
    protected override void Emblem(GeometryBuilder shape, int round)
    {
        var pale = Vector3.Lerp(Land.Earth, glow, .35f);
        Vector3[] path =
        [
            .. Enumerable
                .Range(0, 40)
                .Select(static i =>
                    new Vector3(MathF.Sin(i * .36f), 0, MathF.Cos(i * .36f)) * (.25f + i * .086f) + new Vector3(0, .05f, 0)
                ),
        ];
        shape.Paint(pale, null, 0, .15f).Tube(5, 90, path, [.05f, .14f, .2f], 1, .2f, Vector3.UnitY);
    }

    protected override void Rim(GeometryBuilder shape, float x, int seed)
    {
        for (int i = 0; i < 5; i++)
        {
            Vector3 at = new(x + i * 1.6f + Noise.Hash(i, seed), -.3f, Edge + .6f);
            if (i % 2 == 0) Rocks.Boulder(shape, at, new Vector3(.9f, .55f, .7f), Land.Stone * .8f, seed % 100 + i);
            // Weeds whose tips shine.
            else for (int k = 0; k < 3; k++)
                shape
                    .Paint(glow, Land.Dark, 0, .5f)
                    .Tube(
                        5,
                        6,
                        [
                            at + new Vector3(k * .25f, 0, 0),
                            at + new Vector3(k * .25f - .15f, .6f, 0),
                            at + new Vector3(k * .25f + .12f, 1.1f + k * .2f, 0),
                        ],
                        [.08f, .07f, .02f],
                        1,
                        .4f
                    );
        }
        Landmarks.Cliff(shape, x, Square, Edge + Wall, -5, 9, Land.Stone * .8f, Land.Dark);
        LanternFish(
            shape.Push(
                new Vector3(x + 2 + 4 * Noise.Hash(seed, 1), 1 + 1.6f * Noise.Hash(seed, 2), Edge + 7 + 3 * Noise.Hash(seed, 3)),
                0,
                seed % 2 * 180,
                0,
                .8f + .4f * Noise.Hash(seed, 4)
            )
        );
        shape.Pop();
    }

    private static void LanternFish(GeometryBuilder shape)
    {
        shape
            .Paint(Colour.Hex("7C88D8"), Colour.Hex("3C4890"))
            .Ball(default, new Vector3(.62f, .42f, .3f), 14, 8)
            .Plate([new(.5f, 0), new(1, .34f), new(.88f, 0), new(1, -.34f)], .05f, .03f);
        shape
            .Paint(Vector3.One)
            .Ball(new(-.34f, .12f, -.23f), .1f, 7, 5)
            .Paint(iron)
            .Tube(4, 5, [new(-.2f, .35f, 0), new(-.6f, .8f, 0), new(-.95f, .55f, 0)], [.025f, .02f]);
        shape.Paint(Vector3.One, lamp, 0, 1).Ball(new(-.97f, .46f, 0), .17f, 9, 6);
    }

    // The oldest of them, as large as a house, carries the brightest light.
    protected override void Sight(GeometryBuilder shape)
    {
        LanternFish(shape.Push(new Vector3(.5f, 1.35f, 0), 0, 0, -4, 2.3f));
        shape.Paint("2A2040").Ball(new(-.37f, .12f, -.32f), new Vector3(.05f, .06f, .03f), 9, 6);
        shape.Tube(5, 8, [new(-.57f, -.08f, -.14f), new(-.42f, -.17f, -.23f), new(-.2f, -.14f, -.3f)], [.012f, .018f, .012f]);
        shape.Plate([new(.05f, .36f), new(.3f, .62f), new(.5f, .3f)], .04f, .02f).Pop();
    }

    protected override void Nearby(GeometryBuilder shape, int number)
    {
        Landmarks.Anchor(shape.Push(new Vector3(0, -.1f, .2f), 0, number * 30, 14, .5f), Land);
        shape.Pop();
        for (int i = 0; i < 4; i++)
            Rocks.Boulder(shape, new(i * .8f - 1.2f, .05f, -.5f), new(.4f, .25f, .35f), Land.Stone * 1.1f, i + number);
    }

    protected override void First(GeometryBuilder shape)
    {
        shape
            .Push(new Vector3(0, .1f, 2.9f), 0, 0, 0, 1.25f)
            .Paint(brass, Colour.Hex("A8643C"), .6f, .1f)
            .Lathe(24, 10, new(1.35f, 0), new(1.3f, .9f), new(1.05f, 1.7f), new(.5f, 2.1f), new(0, 2.15f));
        foreach (float y in (ReadOnlySpan<float>)[.08f, 1.45f])
            shape
                .Paint(brass * 1.1f, rust, .6f)
                .Lathe(24, 3, new(y < 1 ? 1.35f : 1.16f, y), new(y < 1 ? 1.48f : 1.28f, y + .1f), new(y < 1 ? 1.34f : 1.1f, y + .2f));
        for (int i = -1; i <= 1; i++)
        {
            shape
                .Push(new Vector3(0, .85f, 0), 0, i * 48, 0)
                .Push(new Vector3(0, 0, -1.27f), -84, 0, 0)
                .Paint(brass, rust, .6f)
                .Lathe(Straight, 16, 3, new(.38f, -.1f), new(.36f, .1f), new(.26f, .1f));
            shape.Paint(Vector3.One, lamp, 0, 1).Lathe(Straight, 14, 2, new(.28f, .07f), new(0, .08f)).Pop().Pop();
        }
        // The chain goes up to where the light is.
        for (int i = 0; i < 7; i++)
            shape
                .Push(new Vector3(0, 2.3f + i * .42f, 0), 0, i % 2 * 90, 0)
                .Paint(iron, iron * .7f)
                .Tube(5, 10, [new(0, -.2f, 0), new(.14f, 0, 0), new(0, .2f, 0), new(-.14f, 0, 0), new(0, -.2f, 0)], [.045f, .045f])
                .Pop();
        shape.Pop();
    }

    protected override void Second(GeometryBuilder shape)
    {
        foreach (
            var (x, z, size, lean) in (ReadOnlySpan<(float, float, float, float)>)
                [(0, 2.6f, 1.05f, 0), (-3.4f, 3.6f, .85f, 12), (3.2f, 3.4f, .9f, -14), (-5.6f, 4.6f, .75f, -8)]
        )
        {
            Landmarks.Anchor(shape.Push(new Vector3(x, -.2f, z), 0, lean, lean, size), Land);
            shape.Pop();
        }
    }

    protected override void Third(GeometryBuilder shape)
    {
        // The second act is late by a hundred years.
        shape
            .Push(new Vector3(0, -.3f, 2.6f))
            .Paint(rust * 1.1f, rust * .6f)
            .Box(new(0, .3f, .6f), new(3.2f, .32f, 1.4f), .06f)
            .Paint(brass * .9f, rust, .3f);
        foreach (int side in Sides) shape.Box(new(side * 2.9f, 1.9f, .2f), new(.3f, 1.6f, .3f), .08f);
        shape.Tube(
            10,
            14,
            [new(-3.2f, 3.1f, .2f), new(-1.5f, 3.35f, .2f), new(0, 3.6f, .2f), new(1.5f, 3.35f, .2f), new(3.2f, 3.1f, .2f)],
            [.26f, .3f, .4f, .3f, .26f]
        );
        shape.Paint(Land.Dark * 1.2f, Land.Dark * .6f).Box(new(0, 1.9f, 1.5f), new(2.8f, 1.5f, .1f));
        foreach (int side in Sides)
            for (int i = 0; i < 4; i++)
                shape
                    .Paint(velvet * 1.1f, velvet * .55f)
                    .Tube(
                        8,
                        6,
                        [
                            new(side * (2.55f - i * .42f), 3.2f, .5f),
                            new(side * (2.6f - i * .34f), 1.7f, .5f),
                            new(side * (2.62f - i * .14f), .65f, .5f),
                        ],
                        [.27f, .24f, .18f]
                    );
        for (int i = 0; i < 5; i++)
            shape
                .Paint(Vector3.One, lamp, 0, .9f)
                .Lathe(new LatheShape(1, .6f, .1f, 6), 12, 4, new(.1f, .6f), new(.26f, .72f), new(.2f, .95f), new(0, .95f))
                .Move(new Vector3(i * 1.2f - 2.4f, 0, -.7f));
        shape.Paint(Vector3.One, glow, 0, .6f).Ball(new(0, 1.35f, .5f), .42f, 14, 9).Pop();
    }
}
