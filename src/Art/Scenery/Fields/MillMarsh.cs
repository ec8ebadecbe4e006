using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>Wet turf beside a still millpond: first the ferry, then the mill, at last the bridge that sank.</summary>
internal sealed class MillMarsh(Land land) : StoryPlace(land)
{
    private const float Pond = .35f;
    private static readonly Vector3 reed = Colour.Hex("8FA050"), wood = Colour.Hex("8A6448"), cream = Colour.Hex("F4ECD8");
    private static readonly Vector3 lamp = Colour.Hex("FFD078"), slate = Colour.Hex("5E7090");

    protected override SkyLook Sky => Clear(peaks: false);
    protected override bool HasCountry => true;
    protected override float Drop => Pond + 1;
    protected override float Grass => .2f;
    protected override float Haze => .015f;
    protected override (float, float)? Liquid => (Pond, .2f);

    protected override Vector3 Depths(float x, float z) =>
        Vector3.Lerp(Colour.Hex("4E9CA4"), Colour.Hex("90CCC4"), Curve.Smooth(.35f, .7f, Noise.Fractal(x * .12f, z * .5f, 2, 3)));

    protected override Vector3 Colours(float x, float z)
    {
        float patch = Noise.Fractal(x * .3f, z * .3f, 3, 2), puddle = Noise.Fractal(x * .16f + 4, z * .32f, 2, 8);
        var turf = Vector3.Lerp(Vector3.Lerp(Land.Dark, Land.Light, .45f + patch * .5f), Land.Earth, Curve.Smooth(.5f, .62f, puddle) * .7f);
        return Vector3.Lerp(turf, Colour.Hex("7AA8AC"), Curve.Smooth(.63f, .66f, puddle) * .8f);
    }

    // Stepping stones in a ring of water.
    protected override void Emblem(GeometryBuilder shape, int round)
    {
        Ring(shape.Paint(Colour.Hex("6FA0A4")), 2.3f, 3.9f, .02f);
        for (int i = 0; i < 11; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 11);
            shape
                .Paint(Land.Stone, Land.Stone * .7f)
                .Lathe(9, 3, new(.68f, .01f), new(.6f, .07f), new(0, .08f))
                .Move(new Vector3(sin * 3.1f, 0, cos * 3.1f));
        }
        shape.Paint(Land.Stone * 1.04f, Land.Stone * .7f).Lathe(14, 3, new(1.5f, .01f), new(1.4f, .06f), new(0, .07f));
    }

    protected override void Rim(GeometryBuilder shape, float x, int seed)
    {
        for (int i = 0; i < 16; i++)
        {
            // Reeds stand in bunches, with room to look between them.
            if (Noise.Value(x * .4f + i * .2f, 3) < .4f) continue;
            Vector3 root = new(x + i * .5f, -Pond, Edge + .3f + Noise.Hash(i, seed)),
                tip = root + new Vector3(.3f * Noise.Hash(i, seed, 1), .9f + .7f * Noise.Hash(i, seed, 2), 0);
            shape.Paint(reed * 1.2f, reed * .6f).Pole(root, tip, .045f, .02f).Paint(wood).Ball(tip, new Vector3(.075f, .2f, .075f), 6, 4);
        }
        for (int i = 0; i < 5; i++)
        {
            float z = Edge + 2.5f + 9 * Noise.Hash(i, seed, 3), at = x + 8 * Noise.Hash(i, seed, 4);
            shape
                .Paint(Land.Leaf * 1.15f, Land.Leaf * .8f)
                .Ball(new(at, -Pond - Bend(at, z) + .02f, z), new Vector3(.65f, .05f, .5f), 10, 4);
            if (i % 2 == 0)
                shape.Paint(Land.Accent, cream, 0, .2f).Ball(new(at, -Pond - Bend(at, z) + .16f, z), new Vector3(.22f, .16f, .22f), 8, 5);
        }
        // Willows on the far bank.
        DistantProps.Hill(shape, new(x + 4, -2.6f, Edge + 22), new(7, 1.6f, 3), Land.Light, Land.Dark);
        for (int i = 0; i < 2; i++)
            Willow(
                shape,
                new(x + 1.5f + i * 4 + Noise.Hash(i, seed, 5), -1.5f, Edge + 20 + i * 2),
                1.2f + .4f * Noise.Hash(i, seed, 6),
                seed + i
            );
    }

    private void Willow(GeometryBuilder shape, Vector3 at, float size, int seed)
    {
        shape
            .Push(at, 0, seed * 50, 0, size)
            .Paint(wood, wood * .6f)
            .Lathe(6, 2, new(.25f, -.3f), new(.16f, 1.8f))
            .Paint(Land.Leaf * 1.2f, Land.Leaf * .55f);
        shape.Lathe(new LatheShape(1, 1, .16f, 9), 18, 5, new(1.35f, .5f), new(1.4f, 1.4f), new(1, 2.5f), new(0, 2.9f)).Pop();
    }

    // The angler's hut stands on legs.
    protected override void Sight(GeometryBuilder shape)
    {
        shape.Push(default, 0, 0, 0, .76f).Paint(wood * 1.25f, wood * .6f).Box(new(0, .95f, 0), new(1.9f, .09f, 1.1f), .03f);
        foreach (int side in Sides)
            foreach (float z in (ReadOnlySpan<float>)[-.9f, .9f]) shape.Pole(new(side * 1.6f, -.3f, z), new(side * 1.55f, 1, z), .12f, .1f);
        for (int i = 0; i < 4; i++) shape.Box(new(-1.2f, .1f + i * .25f, -1.25f), new(.32f, .04f, .05f), .01f);
        House.Build(shape, new(.25f, 1, .25f), 180, new(2.3f, 1.4f), 1, Colour.Hex("E08858"), 5, detailed: false);
        shape.Paint(wood).Pole(new(-1.7f, 1, -.8f), new(-2.6f, 2.7f, -1), .05f, .03f).Paint(cream)
            .Pole(new(-2.6f, 2.7f, -1), new(-2.6f, .05f, -1), .015f);
        shape.Paint(Colour.Hex("E2584E")).Ball(new(-2.6f, .1f, -1), .14f).Pop();
    }

    protected override void Nearby(GeometryBuilder shape, int number)
    {
        for (int i = 0; i < 9; i++)
        {
            Vector3 root = new(i * .26f - 1.2f, 0, Noise.Hash(i, number) - .5f),
                tip = root + new Vector3(.3f * Noise.Hash(i, number, 1) - .1f, 1 + .8f * Noise.Hash(i, number, 2), 0);
            shape.Paint(reed * 1.2f, reed * .6f).Pole(root, tip, .045f, .02f).Paint(wood).Ball(tip, new Vector3(.08f, .22f, .08f), 6, 4);
        }
        if (number % 2 == 0) Props.Barrel(shape, new(1.5f, 0, -.3f), 1.2f);
        else Rocks.Boulder(shape, new(1.5f, .1f, -.3f), new(.6f, .4f, .5f), Land.Stone, number);
    }

    protected override void First(GeometryBuilder shape)
    {
        // The ferry has come to its landing.
        shape.Paint(wood * 1.2f, wood * .6f).Box(new(-3.2f, -.1f, 1.4f), new(.9f, .08f, 2), .03f);
        foreach (int side in Sides) shape.Pole(new(-3.2f + side * .9f, -1, 3.2f), new(-3.2f + side * .9f, .9f, 3.2f), .12f, .1f);
        shape
            .Push(new Vector3(1.2f, -Pond + .1f, 3.4f), 0, 10, 0)
            .Paint(wood * 1.25f, wood * .6f)
            .Box(new(0, .1f, 0), new(2.6f, .3f, 1.1f), .1f, new(1.1f, 1.1f))
            .Paint(cream * .9f, wood)
            .Box(new(0, .42f, 0), new(2.6f, .05f, 1), .02f);
        foreach (int side in Sides) shape.Paint(wood).Pole(new(side * 2, .4f, .7f), new(side * 2, 2.9f, .7f), .09f, .07f);
        shape.Paint(slate * 1.2f, slate * .8f).Push(new Vector3(0, 2.95f, .2f), 12, 0, 0).Box(default, new(2.5f, .09f, 1.25f), .05f).Pop();
        shape
            .Paint(lamp, null, 0, 1)
            .Ball(new(-1.4f, 2.3f, -.3f), new Vector3(.2f, .26f, .2f), 10, 7)
            .Paint(wood)
            .Pole(new(2.7f, -.6f, -.4f), new(3.6f, 3.4f, -.4f), .06f, .05f)
            .Pop();
        Props.Barrel(shape, new(-2.7f, 0, .6f), 1.1f);
    }

    protected override void Second(GeometryBuilder shape)
    {
        House.Build(shape, new(1, -.5f, 5.4f), 180, new(4.2f, 2.6f), 2, slate, 8, detailed: false);
        // The wheel dips into the pond, two metres across.
        shape.Push(new Vector3(-2.3f, 1, 3.7f), 0, 0, 0, 1.9f).Paint(wood * 1.1f, wood * .6f);
        foreach (float z in (ReadOnlySpan<float>)[-.2f, .2f])
        {
            shape
                .Push(new Vector3(0, 0, z), -90, 0, 0)
                .Lathe(Straight, 24, 5, new(1, -.04f), new(1, .04f), new(.84f, .04f), new(.84f, -.04f), new(1, -.04f))
                .Pop();
            for (int i = 0; i < 4; i++) shape.Push(new Vector3(0, 0, z), 0, 0, i * 45).Box(default, new(.92f, .05f, .04f), .01f).Pop();
        }
        for (int i = 0; i < 12; i++) shape.Push(default, 0, 0, i * 30).Box(new(.98f, 0, 0), new(.14f, .03f, .24f), .01f).Pop();
        shape.Paint(wood * .7f).Pole(new(0, 0, -.4f), new(0, 0, 1), .1f).Pop();
    }

    protected override void Third(GeometryBuilder shape)
    {
        Vector3 stone = Land.Stone * .96f;
        // Two arches lean towards the water between them.
        foreach (int side in Sides)
        {
            shape.Push(new Vector3(side * 3.2f, -1.1f, 4.6f), 0, 0, side * 11);
            shape
                .Paint(stone, stone * .6f)
                .Tube(
                    8,
                    12,
                    [new(-1.9f, -.4f, 0), new(-1.5f, 1.5f, 0), new(0, 2.3f, 0), new(1.5f, 1.5f, 0), new(1.9f, -.4f, 0)],
                    [.5f, .42f, .36f, .42f, .5f],
                    1.9f,
                    1
                );
            shape.Box(new(0, 2.75f, 0), new(2.5f, .2f, .95f), .06f);
            for (int i = -2; i <= 2; i++)
                shape.Paint(stone * 1.1f, stone * .7f).Box(new(i * 1.05f, 3.15f, -.8f), new(.4f, .28f, .14f), .05f);
            shape.Paint(Land.Leaf, Land.Dark).Ball(new(side * .8f, 2.95f, -.3f), new Vector3(1.1f, .16f, .6f), 10, 5).Pop();
        }
        Props.Lamp(shape, new(-3.6f, 1.8f, 4.2f));
        for (int i = 0; i < 4; i++) Rocks.Boulder(shape, new(i * .9f - 1.4f, -Pond, 4.2f + i % 2), new Vector3(.6f, .4f, .5f), stone, i);
    }
}
