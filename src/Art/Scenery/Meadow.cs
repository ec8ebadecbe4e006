/*
 * Builds a round clearing with its ground, ruins, forest, sky and light, and returns it as one
 * Place. Build fills two builders at the same time: Ground with what stands on the earth, Crowns
 * with the leaves above. Both take heights from the one shared terrain, which gets its shape and
 * tint from Height and Colours. TrunkAt ties the two halves together, since both ask it for the
 * same 26 trees. Scattering goes by Noise.Hash of an index, with another second number for each
 * property.
 */
using System.Numerics;
using Art.Meshes;
using Art.Painting;

namespace Art.Scenery;

/// <summary>An old paved circle among broken pillars in a bright forest.</summary>
internal static class Meadow
{
    private static readonly Vector3 stone = Colour.Hex("D2CDBE"), slab = Colour.Hex("B9B6A4"), moss = Colour.Hex("7DBB4E"), stoneShade = new(.62f, .66f, .66f);
    private static readonly Terrain terrain = new(Height, Colours);

    public static Place Build()
    {
        GeometryBuilder ground = new(), crowns = new();
        // Each action writes to a builder of its own and the two share the terrain, so neither may
        // change anything the other reads. Invoke returns when both are done, and only then may
        // the builders be handed on.
        Parallel.Invoke(() => Ground(ground), () => Crowns(crowns));
        SkyLook sky = new(Colour.Hex("9AD0C0"), Colour.Hex("C6E8CC"), Colour.Hex("F4F6D2"), Vector3.Normalize(new(.25f, .35f, .9f)), new(.8f, .74f, .48f), ImageData.Empty(1, 1), default);
        LightRig light = new(Vector3.Normalize(new(-.46f, .78f, -.42f)), new(1.25f, 1.08f, .72f), new(.46f, .62f, .70f), new(.44f, .46f, .40f), new(1, .92f, .62f))
        {
            Fog = Colour.Hex("B4EBDA"), FogTowardsSun = Colour.Hex("FFF6CC"), FogDensity = .022f, FogHeight = .015f,
        };
        return Arena.Place("meadow", ground, crowns, sky, light,
            new("glow", Colour.Hex("FFF3C9"), 14, new(6, 16), new(8, -10), true),
            new("petal", Colour.Hex("CDEB8A"), 8, new(8, 14), new(26, 18))) with { Shafts = Colour.Hex("FFF4C0") };
    }

    /// <summary>
    /// The first factor keeps the circle level up to a distance of 5.8 and lets the hills rise to
    /// their full height at 16. There the ground lies 1.1 up plus twice the noise.
    /// </summary>
    private static float Height(float x, float z) =>
        Curve.Smooth(5.8f, 16, Arena.Distance(x, z)) * (1.1f + 2 * Noise.Fractal(x * .12f + 9, z * .12f, 3, 4));

    private static Vector3 Colours(float x, float z)
    {
        // Halving x * x stretches the worn ground sideways around (0, 1), the middle of the
        // paving: 4 to the side counts as 2.83, 4 to the back as 4. The noise then shifts the edge
        // of the grass by up to 1.3 either way, so that it looks ragged.
        float patch = Noise.Fractal(x * .5f, z * .5f, 3, 2), distance = MathF.Sqrt(x * x * .5f + (z - 1) * (z - 1));
        Vector3 grass = Vector3.Lerp(Colour.Hex("4FA552"), Colour.Hex("A6D654"), patch * 1.3f);
        grass = Vector3.Lerp(Colour.Hex("A8A06A"), grass, Curve.Smooth(2.4f, 5.2f, distance + (patch - .5f) * 2.6f));
        return Vector3.Lerp(grass, Colour.Hex("3F7F6A"), Curve.Smooth(9, 22, z) * .5f);
    }

    private static void Ground(GeometryBuilder shape)
    {
        terrain.Lay(shape, -24, -9, 24, 42, 64);
        terrain.Paving(shape, new(0, 1), .34f, 2.6f, .50f, slab, 5);
        for (int i = 0; i < 70; i++)
        {
            Vector2 at = Arena.Ring(Noise.Hash(i, 1) * MathF.Tau, 2.9f + 2.6f * Noise.Hash(i, 2));
            terrain.Stone(shape, at.X, at.Y, Noise.Hash(i, 3) * 360, .16f + .13f * Noise.Hash(i, 4), .14f + .08f * Noise.Hash(i, 5), slab, i);
        }
        // Arch rests on this pillar and the next: its middle (-5.3, 6.4) is halfway between them
        // and its half width 1.30 is half their distance in x. Moving or shortening them means
        // changing the numbers there.
        Pillar(shape, -6.6f, 5.8f, 3.2f, 1);
        Pillar(shape, -4.0f, 7.0f, 3.2f, 2);
        Pillar(shape, 4.6f, 7.0f, 1.7f, 3, true);
        Pillar(shape, 7.2f, 5.4f, 2.9f, 4);
        Pillar(shape, 1.2f, 8.0f, .9f, 5, true);
        Arch(shape);
        for (int i = 0; i < 26; i++)
        {
            // The place and the turn i * 40 must stay the same as in GreatCrown, or the crowns
            // leave their trunks.
            shape.Push(TrunkAt(i, out float radius), 0, i * 40, 0);
            Plants.Trunk(shape, 12, radius, Colour.Hex("8C5F4A"), i);
            shape.Pop();
        }
        for (int i = 0; i < 26; i++)
        {
            Vector2 at = Arena.Ring(i * .7f + Noise.Hash(i, 8), 6 + 5 * Noise.Hash(i, 9), 1.35f);
            // This keeps the front open. && binds before ||, so (3, -2) is dropped, (7, -2) stays
            // and (7, -4.5) is dropped.
            if (at.Y < -4 || at.Y < -1.5f && MathF.Abs(at.X) < 6.5f) continue;
            Plants.Bush(shape, terrain.At(at.X, at.Y), .7f + .5f * Noise.Hash(i, 10), i * 5 + 1, i % 2 == 0);
        }
        for (int i = 0; i < 22; i++) GlowingMushroom(shape, i);
        // The product of two hashes is small more often than large, so the grass is thick near the
        // circle and thins out from 3.2 to about 13.
        terrain.Grass(shape, 3600, .24f, 7, i => Arena.Ring(Noise.Hash(i, 41) * MathF.Tau, 3.2f + 9 * Noise.Hash(i, 42) * Noise.Hash(i, 43) + 1.2f * Noise.Hash(i, 44), 1.4f));
    }

    private static Vector3 TrunkAt(int i, out float radius)
    {
        float x = (Noise.Hash(i, 71) - .5f) * 34, z = 9.5f + 20 * Noise.Hash(i, 72);
        // Keeps the view down the middle free: a near trunk at x = -1 moves to 4.
        if (MathF.Abs(x) < 2.8f && z < 17) x += 5;
        radius = .45f + .35f * Noise.Hash(i, 73);
        return terrain.At(x, z, -.3f);
    }

    private static void Pillar(GeometryBuilder shape, float x, float z, float height, int seed, bool broken = false)
    {
        shape.Push(terrain.At(x, z, -.1f), broken ? 4 : 0, Noise.Hash(seed) * 90, broken ? 5 : 0);
        shape.Paint(stone, stone * stoneShade).Box(new(0, .16f, 0), new(.58f, .18f, .58f), .05f).Shaft(.32f, .32f + height, .40f, 8, broken ? .16f : 0);
        if (!broken) shape.Box(new(0, .36f + height, 0), new(.50f, .12f, .50f), .04f).Box(new(0, .58f + height, 0), new(.60f, .12f, .60f), .04f);
        shape.Paint(moss, moss * .6f).Ball(new(.12f, (broken ? .34f : .72f) + height, 0), new Vector3(.42f, .08f, .40f), 10, 5);
        for (int i = 0; i < 14; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * .7f);
            Plants.Leaf(shape, new(cos * .42f, .5f + height * (i % 7) / 8f, sin * .42f), new(cos, .2f, sin), .10f + .05f * (i % 3), moss * (i % 2 == 0 ? 1 : .7f), i);
        }
        shape.Pop();
    }

    /// <summary>Stones of an arch between the two pillars on the left.</summary>
    private static void Arch(GeometryBuilder shape)
    {
        shape.Paint(stone, stone * stoneShade);
        for (int i = 0; i < 9; i++)
        {
            // t runs from 0 at the left pillar to 1 at the right. The middle stone, i = 4, lies at
            // x = -5.3 and height 5.10 without a tilt; the outer ones tilt 75 degrees either way.
            float t = i / 8f;
            (float sin, float cos) = MathF.SinCos(MathF.PI * t);
            shape.Push(new Vector3(-5.3f - cos * 1.30f, 4.15f + sin * .95f, 6.4f), 0, 24, -(t - .5f) * 150).Box(default, new(.27f, .24f, .34f), .05f).Pop();
        }
    }

    private static void GlowingMushroom(GeometryBuilder shape, int i)
    {
        Vector2 at = Arena.Ring(Noise.Hash(i, 31) * MathF.Tau, 4.9f + 3 * Noise.Hash(i, 32), 1.3f);
        if (at.Y < -3) return;
        shape.Push(terrain.At(at.X, at.Y), 0, 0, Noise.Hash(i, 34) * 20 - 10, .5f + .6f * Noise.Hash(i, 33));
        shape.Paint(Colour.Hex("F4F0DC"), Colour.Hex("BFD2C0")).Lathe(8, 3, new(.07f, 0), new(.05f, .25f), new(.05f, .34f));
        shape.Paint(Colour.Hex("8FF3E4"), Colour.Hex("3FBFC9"), .1f, .55f).Lathe(12, 5, new(0, .28f), new(.20f, .27f), new(.17f, .38f), new(0, .48f)).Pop();
    }

    /// <summary>Leaves of the great trees and of the forest's edge.</summary>
    private static void Crowns(GeometryBuilder shape)
    {
        Vector3[] leaves = [Colour.Hex("7CC653"), Colour.Hex("A9D64E"), Colour.Hex("4FB56A"), Colour.Hex("F5B25A"), Colour.Hex("8FD05A")];
        for (int i = 0; i < 26; i++) GreatCrown(shape, i);
        for (int i = 0; i < 20; i++)
            Plants.Tree(shape, terrain.At((i - 9.5f) * 1.75f + Noise.Hash(i, 62), 11.5f + 9 * Noise.Hash(i, 61), -.3f), 1.25f + .5f * Noise.Hash(i, 63), leaves[i % 5], i + 90, 130);
    }

    private static void GreatCrown(GeometryBuilder shape, int i)
    {
        Vector3 leaf = Vector3.Lerp(Colour.Hex("6DBB5A"), Colour.Hex("A8CF58"), Noise.Hash(i, 74)), sunny = Colour.Hex("E9F28A");
        shape.Push(TrunkAt(i, out _), 0, i * 40, 0);
        // Stays on the builder until it is set back to 0 below; without that, later shapes would
        // be built with it too.
        shape.Flag = 120;
        for (int k = 0; k < 3; k++)
        {
            Vector3 middle = new((k - 1) * 1.9f, 5.3f + k % 2 * 1.2f, -.4f + k * .3f);
            shape.Paint(Vector3.Lerp(leaf, Colour.Hex("F4F59A"), .2f), leaf * new Vector3(.45f, .55f, .6f)).Ball(middle, new Vector3(2.2f, 1.4f, 1.9f), 14, 8);
            for (int q = 0; q < 60; q++)
            {
                // A height chosen evenly and the ring that belongs to it spread points evenly over
                // a ball. Heights stop at .9, which leaves the very top bare. Max keeps rounding
                // from putting a negative number under the root, which would give NaN.
                float up = Noise.Hash(q, i, k + 9) * 1.9f - 1, ring = MathF.Sqrt(MathF.Max(0, 1 - up * up)), turn = Noise.Hash(q, i, k) * MathF.Tau;
                Vector3 outward = new(ring * MathF.Cos(turn), up, ring * MathF.Sin(turn));
                Plants.Leaf(shape, middle + outward * new Vector3(2.25f, 1.45f, 1.95f), outward, .26f, Vector3.Lerp(leaf * .62f, sunny, .2f + .5f * (up * .5f + .5f)), turn * 3);
            }
        }
        shape.Flag = 0;
        shape.Pop();
    }
}
