using System.Numerics;
using Art.Meshes;
using Art.Painting;

namespace Art.Scenery;

/// <summary>A frozen shrine among snowy pines in the light of a low sun.</summary>
internal static class Snowfield
{
    private static readonly Vector3 snow = Colour.Hex("E6EDFA"), stone = Colour.Hex("AEB8D2"), ice = Colour.Hex("A8DDF6");
    private static readonly Terrain terrain = new(Height, Colours);

    public static Place Build()
    {
        GeometryBuilder ground = new(), forest = new();
        ImageData? panorama = null;
        Parallel.Invoke(() => Ground(ground), () => Forest(forest), () => panorama = Panorama.Paint(1024, 342, Colour.Hex("F6DDE4"), 12));
        SkyLook sky = new(Colour.Hex("7FB2E8"), Colour.Hex("B9D4F4"), Colour.Hex("FFDCD2"), Vector3.Normalize(new(.45f, .20f, .9f)), new(.7f, .42f, .34f), panorama!, new(.42f, .5f, .02f, 1.9f));
        LightRig light = new(Vector3.Normalize(new(-.52f, .66f, -.46f)), new(.92f, .72f, .62f), new(.44f, .54f, .80f), new(.48f, .50f, .68f), new(1, .90f, .82f))
        {
            Fog = Colour.Hex("D6E2F6"), FogTowardsSun = Colour.Hex("FFE2D4"), FogDensity = .018f, FogHeight = .014f,
        };
        return Arena.Place("snow", ground, forest, sky, light, new("snow", Vector3.One, 22, new(6, 15), new(-22, 38)), new("glow", Vector3.One, 10, new(5, 10), new(-14, 26)));
    }

    private static float Height(float x, float z) => Curve.Smooth(5.8f, 16, Arena.Distance(x, z)) * (1.0f + 2.4f * Noise.Fractal(x * .14f + 2, z * .14f, 3, 8));

    private static Vector3 Colours(float x, float z)
    {
        float drift = Noise.Fractal(x * .35f, z * .6f, 3, 3), far = Arena.Distance(x, z);
        Vector3 cover = Vector3.Lerp(Colour.Hex("B9C8E6"), snow, Curve.Smooth(.25f, .6f, drift));
        return Vector3.Lerp(Colour.Hex("B4BCD2"), cover, Curve.Smooth(2.2f, 4.6f, far + (drift - .5f) * 2.2f));
    }

    private static void Ground(GeometryBuilder shape)
    {
        terrain.Lay(shape, -24, -9, 24, 42, 64);
        terrain.Paving(shape, new(0, 1), .34f, 2.6f, .50f, stone, 15);
        for (int i = 0; i < 46; i++)
        {
            Vector2 at = Arena.Ring(Noise.Hash(i, 111) * MathF.Tau, 2.9f + 2.4f * Noise.Hash(i, 112));
            terrain.Stone(shape, at.X, at.Y, Noise.Hash(i, 113) * 360, .15f + .14f * Noise.Hash(i, 114), .13f + .09f * Noise.Hash(i, 115), i % 3 == 0 ? snow : stone, i);
        }
        Gate(shape, terrain.At(-4.9f, 7.0f), 18);
        foreach ((float x, float z) in (ReadOnlySpan<(float, float)>)[(-6.6f, 4.4f), (6.4f, 4.6f), (3.4f, 6.8f), (-2.2f, 8.4f)]) Lantern(shape, terrain.At(x, z, -.04f));
        for (int i = 0; i < 34; i++)
        {
            Vector2 at = Arena.Ring(i * 1.1f, 5.4f + 7 * Noise.Hash(i, 116));
            if (at.Y < -3.5f) continue;
            float size = Arena.InTheWay(at) ? .28f : .4f + .7f * Noise.Hash(i, 117);
            Vector3 on = terrain.At(at.X, at.Y, -.08f);
            if (i % 4 == 1) Rocks.Crystals(shape, on, size * .8f, ice, i);
            else
            {
                Rocks.Boulder(shape, on, new Vector3(.8f, .62f, .7f) * size, stone, i);
                shape.Paint(snow, Colour.Hex("C4D2EE")).Ball(on + new Vector3(0, size * .48f, 0), new Vector3(.74f, .24f, .64f) * size, 12, 6);
            }
        }
        for (int i = 0; i < 40; i++) // drifts
        {
            Vector2 at = Arena.Ring(i * 2.4f, 4.6f + 8 * Noise.Hash(i, 118));
            if (at.Y > -4) shape.Paint(snow, Colour.Hex("C9D6F0")).Ball(terrain.At(at.X, at.Y, -.06f), new Vector3(.7f + Noise.Hash(i, 119), .16f, .4f + .4f * Noise.Hash(i, 120)), 12, 6);
        }
    }

    /// <summary>Two posts under a snow-covered beam.</summary>
    private static void Gate(GeometryBuilder shape, Vector3 at, float turn)
    {
        Vector3 red = Colour.Hex("C9584E");
        shape.Push(at, 0, turn, 0);
        foreach (int s in (ReadOnlySpan<int>)[1, -1]) shape.Paint(red, red * .55f).Push(new Vector3(s * 1.5f, -.2f, 0), 0, 0, s * 2.4f).Lathe(new LatheShape(1, 1, Straight: true), 16, 4, new(0, 0), new(.20f, 0), new(.16f, 3.95f), new(0, 3.95f)).Pop();
        shape.Box(new(0, 2.9f, 0), new(1.7f, .11f, .12f), .03f).Tube(12, 10, [new(-2.3f, 3.95f, 0), new(0, 3.72f, 0), new(2.3f, 3.95f, 0)], [.18f, .19f, .18f], 1, 1.1f);
        shape.Paint(snow, Colour.Hex("C9D6F0")).Tube(12, 10, [new(-2.3f, 4.14f, 0), new(0, 3.92f, 0), new(2.3f, 4.14f, 0)], [.16f, .20f, .16f], 1.2f, .7f).Pop();
    }

    private static void Lantern(GeometryBuilder shape, Vector3 at)
    {
        var square = new LatheShape(1, 1, Straight: true);
        shape.Push(at, 0, 45, 0);
        shape.Paint(stone, stone * .62f).Lathe(square, 4, 4, new(.34f, 0), new(.30f, .14f), new(.13f, .20f), new(.11f, .74f), new(.28f, .82f), new(.26f, .92f));
        shape.Paint(Colour.Hex("FFE3A0"), Colour.Hex("FFA95A"), 0, .9f).Box(new(0, 1.06f, 0), new(.14f, .15f, .14f), .02f);
        shape.Paint(stone, stone * .62f);
        for (int i = 0; i < 4; i++) shape.Box(new((i & 1) == 0 ? .16f : -.16f, 1.06f, i < 2 ? .16f : -.16f), new(.035f, .16f, .035f), .01f);
        shape.Lathe(square, 4, 3, new(.42f, 1.20f), new(.38f, 1.25f), new(.08f, 1.50f), new(0, 1.56f));
        shape.Paint(snow, Colour.Hex("CFDBF2")).Lathe(12, 4, new(.34f, 1.28f), new(.26f, 1.40f), new(.08f, 1.56f), new(0, 1.58f)).Pop();
    }

    private static void Forest(GeometryBuilder shape)
    {
        for (int i = 0; i < 90; i++)
        {
            float x = (Noise.Hash(i, 121) - .5f) * 42, z = 8.5f + 24 * Noise.Hash(i, 122);
            if (MathF.Abs(x) < 2.4f && z < 15) continue;
            Plants.Pine(shape, terrain.At(x, z, -.3f), 1.2f + 1.3f * Noise.Hash(i, 123), i, true);
        }
    }
}
