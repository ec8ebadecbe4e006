/*
 * Builds the cave as a place with a near hall and a far roof, filled at the same time into
 * separate builders. Both stand on one static Terrain, which takes its shape from Height and its
 * paint from Colours. Crystals and braziers are placed by the same data that Colours reads, so the
 * painted glow lies where the lights stand. Arena.Place then turns the two builders into meshes
 * and adds the shared camera and floor.
 */
using System.Numerics;
using Art.Meshes;
using Art.Painting;

namespace Art.Scenery;

/// <summary>A hall under the mountain, lit by crystals and braziers.</summary>
internal static class Cave
{
    private static readonly Vector3 rock = Colour.Hex("6E6492"), slab = Colour.Hex("9C90B4");
    private static readonly Vector3[] glows = [Colour.Hex("5FE3F0"), Colour.Hex("E07BE8"), Colour.Hex("7FA0FF")];
    private static readonly Vector2[] braziers = [new(-5.6f, 5.6f), new(5.6f, 5.6f), new(-2.0f, 7.4f), new(2.2f, 7.6f)];
    /// <summary>
    /// Static fields are set in the order in which they are written, so this one has to stay below
    /// glows and braziers, which Colours reads.
    /// </summary>
    private static readonly Terrain terrain = new(Height, Colours);

    public static Place Build()
    {
        GeometryBuilder hall = new(), roof = new();
        // Invoke returns only when both are finished, so the meshes below are complete. The two
        // share the terrain, hence Height and Colours must not write to shared state.
        Parallel.Invoke(() => Hall(hall), () => Roof(roof));
        SkyLook sky = new(Colour.Hex("2A2350"), Colour.Hex("4A3F86"), Colour.Hex("8A6FC0"), Vector3.UnitY, new(.2f, .16f, .4f), ImageData.Empty(1, 1), default);
        LightRig light = new(Vector3.Normalize(new(-.34f, .86f, -.38f)), new(.98f, .86f, .94f), new(.44f, .44f, .84f), new(.46f, .32f, .52f), new(.7f, .8f, 1))
        {
            Fog = Colour.Hex("4A4088"), FogTowardsSun = Colour.Hex("6A58B4"), FogDensity = .026f, FogHeight = .012f,
        };
        return Arena.Place("cave", hall, roof, sky, light,
            new("glow", Colour.Hex("8FE6FF"), 16, new(5, 14), new(5, -9), true), new("glow", Colour.Hex("F0A8FF"), 8, new(5, 12), new(-6, -7), true));
    }

    private static float Height(float x, float z)
    {
        float far = Arena.Distance(x, z);
        // Two rises added together: rough slopes between distances 6.2 and 13, and the wall of the
        // hall, 9 high, from 12 to 24. Because Arena.Distance shortens x, the level floor reaches
        // about 8.4 to the side but only to z = 7.2 at the back.
        return Curve.Smooth(6.2f, 13, far) * (1.4f + 2.4f * Noise.Fractal(x * .3f + 5, z * .3f, 3, 6)) + Curve.Smooth(12, 24, far) * 9;
    }

    private static Vector3 Colours(float x, float z)
    {
        float patch = Noise.Fractal(x * .6f, z * .6f, 3, 12);
        Vector3 ground = Vector3.Lerp(Colour.Hex("4E4574"), Colour.Hex("7268A0"), patch * 1.2f);
        // The noise shifts the distance before the blend, so the trodden ground ends in a ragged
        // line and not in an ellipse. A patch of .75 counts as .6 farther out.
        ground = Vector3.Lerp(Colour.Hex("7A6C8E"), ground, Curve.Smooth(2.4f, 5.2f, Arena.Distance(x, z) + (patch - .5f) * 2.4f));
        // Light around fires and crystals is painted on, so it costs nothing to draw.
        foreach (Vector2 fire in braziers) ground += Colour.Hex("FF9A4A") * (.42f * Curve.Bell((new Vector2(x, z) - fire).Length(), 0, 1.7f));
        for (int i = 0; i < CrystalCount; i++)
        {
            (Vector2 at, float size) = CrystalAt(i);
            ground += glows[i % 3] * (.34f * Curve.Bell((new Vector2(x, z) - at).Length(), 0, .5f + size * 1.3f));
        }
        // The glows are added up and may pass 1 where several overlap.
        return Vector3.Min(ground, Vector3.One);
    }

    private const int CrystalCount = 26;

    /// <summary>
    /// Depends on nothing but the index, so Colours and Hall get the same answer without storing a
    /// list. A crystal that would hide the fight is kept but made small, at .26.
    /// </summary>
    private static (Vector2 At, float Size) CrystalAt(int i)
    {
        Vector2 at = Arena.Ring(i * 1.3f + .4f, 5.4f + 7 * Noise.Hash(i, 90));
        return (at, Arena.InTheWay(at) ? .26f : .5f + .9f * Noise.Hash(i, 91));
    }

    private static void Hall(GeometryBuilder shape)
    {
        terrain.Lay(shape, -24, -9, 24, 34, 72);
        terrain.Paving(shape, new(0, 1), .34f, 2.6f, .50f, slab, 9);
        for (int i = 0; i < 60; i++)
        {
            Vector2 at = Arena.Ring(Noise.Hash(i, 81) * MathF.Tau, 2.9f + 2.8f * Noise.Hash(i, 82));
            terrain.Stone(shape, at.X, at.Y, Noise.Hash(i, 83) * 360, .15f + .14f * Noise.Hash(i, 84), .13f + .09f * Noise.Hash(i, 85), slab, i);
        }
        for (int i = 0; i < 120; i++)
        {
            Vector2 at = Arena.Ring(i * .9f, 5.6f + 9 * Noise.Hash(i, 86));
            // Spikes and boulders in the view are dropped altogether, unlike the crystals, which
            // shrink. Skipping does not change the others, since their noise hangs on i and not on
            // a running count.
            if (Arena.InTheWay(at)) continue;
            Vector3 ground = terrain.At(at.X, at.Y, -.1f);
            if (i % 3 == 0) Rocks.Spike(shape, ground, .5f + .5f * Noise.Hash(i, 87), 1.2f + 2.6f * Noise.Hash(i, 88), rock, i);
            else Rocks.Boulder(shape, ground, new Vector3(.7f, .55f, .65f) * (.35f + 1.2f * Noise.Hash(i, 89)), rock, i);
        }
        for (int i = 0; i < CrystalCount; i++)
        {
            (Vector2 at, float size) = CrystalAt(i);
            if (at.Y > -3) Rocks.Crystals(shape, terrain.At(at.X, at.Y), size, glows[i % 3], i);
        }
        foreach (Vector2 fire in braziers) Brazier(shape, terrain.At(fire.X, fire.Y));
    }

    /// <summary>Hanging dripstone and the far vault.</summary>
    private static void Roof(GeometryBuilder shape)
    {
        for (int i = 0; i < 60; i++)
        {
            float x = (Noise.Hash(i, 101) - .5f) * 34, z = 7 + 18 * Noise.Hash(i, 102);
            // A negative height makes the spike hang. The root rises with the depth, from 9.3 at z
            // = 7 to 12.2 at z = 25, so that the vault climbs away from the camera.
            Rocks.Spike(shape, new(x, 8.2f + z * .16f, z), .5f + .6f * Noise.Hash(i, 103), -(1.4f + 3.4f * Noise.Hash(i, 104)), rock * .8f, i);
        }
        for (int i = 0; i < 9; i++) // pillars where roof and ground have met
        {
            float x = (i - 4) * 4.1f + Noise.Hash(i, 105), z = 12 + 5 * Noise.Hash(i, 106);
            // Starts 3.5 below the ground and is 14 high, so it ends 10.5 above it and shows
            // neither end on uneven floor.
            shape.Paint(rock, rock * .55f).Push(terrain.At(x, z, -3.5f)).Surface(18, 12, true, (u, v) =>
            {
                (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
                // Radius 0 in the first and last row closes the ends. Between them the pillar is
                // .55 thick at half height and swells towards 1.65; the cosine cuts six ribs that
                // wind upwards, turned differently for each i.
                float r = v is 0 or 1 ? 0 : (.55f + 1.1f * MathF.Pow(MathF.Abs(v * 2 - 1), 2.4f)) * (1 + .10f * MathF.Cos(u * MathF.Tau * 6 + v * 7 + i));
                return new(cos * r, v * 14, sin * r);
            }).Pop();
            // Three boulders a little towards the camera cover the line where pillar and floor
            // meet.
            for (int k = -1; k <= 1; k++) Rocks.Boulder(shape, terrain.At(x + k * 1.1f, z - 1.3f + .3f * MathF.Abs(k), .1f), new Vector3(.75f, .55f, .6f) * (.8f + .5f * Noise.Hash(i, k, 107)), rock, i * 3 + k);
        }
    }

    private static void Brazier(GeometryBuilder shape, Vector3 at)
    {
        Vector3 iron = Colour.Hex("4A4066");
        shape.Push(at);
        for (int i = 0; i < 3; i++) shape.Paint(iron, iron * .6f, .4f).Push(default, 0, i * 120, 0).Tube(6, 4, [new(0, 0, .34f), new(0, .5f, .16f), new(0, .95f, .26f)], [.035f, .03f, .03f]).Pop();
        // Keeps the iron paint of the legs, so it must come before the flames change it.
        shape.Lathe(16, 5, new(0, .84f), new(.20f, .86f), new(.34f, 1.02f), new(.31f, 1.03f), new(0, .95f));
        for (int i = 0; i < 6; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * 2.4f);
            // The first tongue stands in the middle and is the tallest, with its tip at 1.6; later
            // ones move outwards and get lower, down to 1.3 for the sixth. Together they form a
            // pointed fire.
            float height = .55f - i * .06f, out_ = i * .035f;
            shape.Paint(Colour.Hex("FFE9A0"), Colour.Hex("FF8A3A"), 0, .95f).Tube(8, 6, [new(sin * out_, .95f, cos * out_), new(sin * out_ * 1.8f, 1.08f + height * .3f, cos * out_ * 1.8f), new(sin * out_ * .8f, 1.05f + height, cos * out_ * .8f)], [.10f, .10f, 0]);
        }
        shape.Pop();
    }
}
