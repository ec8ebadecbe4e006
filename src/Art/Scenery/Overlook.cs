/*
 * Builds the title scene as a Place with a near mesh of the cliff top, a far mesh of valley,
 * castle and peaks, and the sky, lights and camera around them. Build runs Cliff and Valley side
 * by side, each filling a GeometryBuilder of its own. One Terrain, made from Height and Colours,
 * lays the ground in both meshes and gives the spots on which plants, boulders and the castle
 * stand. A change to Height therefore moves those too, but not the peaks or the camera, whose
 * positions are fixed numbers.
 */
using System.Numerics;
using Art.Meshes;
using Art.Painting;
using Art.Units;

namespace Art.Scenery;

/// <summary>The title: a cliff at daybreak where friends meet, the castle across the valley.</summary>
internal static class Overlook
{
    private static readonly Vector3 plum = Colour.Hex("8C72B8"), coral = Colour.Hex("E87A5C");
    /// <summary>
    /// Valley sets them all at y -6, so the first has its rock summit at 36. X, cut to a whole
    /// number, is also the seed of Peak: moving a mountain sideways reshapes its ridges.
    /// </summary>
    private static readonly (float X, float Z, float Radius, float Height)[] peaks =
    [
        (-78, 132, 30, 42), (-52, 120, 24, 34), (-18, 138, 34, 50), (8, 122, 22, 30), (32, 136, 32, 46), (58, 122, 26, 36), (84, 134, 32, 44),
    ];
    private static readonly Vector3[] blooms = [Colour.Hex("FFF6EC"), Colour.Hex("F59AB8"), Colour.Hex("B79AF0"), Colour.Hex("FFF6EC")];
    private static readonly Terrain terrain = new(Height, Colours);

    public static Place Build()
    {
        GeometryBuilder cliff = new(), valley = new();
        // Both threads use the same terrain, so Height and Colours must go on changing no shared
        // state. Invoke returns only when both builders are full, which ToMesh below relies on.
        Parallel.Invoke(() => Cliff(cliff), () => Valley(valley));
        Vector3 sun = Vector3.Normalize(new(-.62f, .66f, .20f));
        return new Place
        {
            Name = "title",
            Near = cliff.ToMesh(),
            Far = valley.ToMesh(),
            Sky = new(Colour.Hex("5A7FD8"), Colour.Hex("A9B8EE"), Colour.Hex("FFD6A8"), Vector3.Normalize(new(-.42f, .12f, .9f)), new(.62f, .36f, .20f), static () => Panorama.Paint(2304, 768, Colour.Hex("FBD9C4"), 21, peaks: false), new(.52f, .44f, -.05f, 1.9f)),
            Light = new(sun, new(1.16f, .80f, .52f), new(.50f, .52f, .84f), new(.58f, .44f, .50f), new(1, .8f, .55f))
            {
                Fog = Colour.Hex("DCCDEC"), FogTowardsSun = Colour.Hex("FFD9A8"), FogDensity = .005f, FogHeight = .02f,
            },
            UnitLight = new(Vector3.Normalize(new(-.48f, .62f, -.62f)), new(1.10f, .90f, .68f), new(.58f, .58f, .86f), new(.58f, .46f, .50f), new(1.2f, .86f, .5f)),
            Camera = new(new(0, 1.45f, -7.2f), new(0, 1.5f, 0), 36),
            ShadowCentre = new(0, 0, 2),
            ShadowReach = 9,
            Floor = [new(-3, -2), new(3, -2), new(3, 2.2f), new(-3, 2.2f)],
            Air = [new("petal", Colour.Hex("FFC3B0"), 16, new(8, 18), new(46, 12)), new("glow", Colour.Hex("FFE9B8"), 12, new(8, 18), new(18, -6), true)],
        };
    }

    /// <summary>Flat near the camera, then the edge, the valley and the far hills.</summary>
    private static float Height(float x, float z)
    {
        // Where the drop begins: at x 0 the top ends at z 3.2 and has turned wholly into valley at
        // 5.4. The edge waves by .5 and lies farther back as x grows.
        float edge = 3.2f + .5f * MathF.Sin(x * .8f) + .10f * x;
        float top = .12f * Noise.Fractal(x * .4f, z * .4f, 3, 31), hills = -9 + 6 * Noise.Fractal(x * .03f + 4, z * .03f, 4, 33) + Curve.Smooth(60, 130, z) * 8;
        return float.Lerp(top, hills, Curve.Smooth(edge, edge + 2.2f, z));
    }

    private static Vector3 Colours(float x, float z)
    {
        float patch = Noise.Fractal(x * .4f, z * .4f, 3, 35);
        Vector3 grass = Vector3.Lerp(Colour.Hex("86C255"), Colour.Hex("D3DE6C"), patch * 1.3f), rock = Colour.Hex("A98A8C");
        // Deeper where it is near, so that those on it stand out.
        grass = Vector3.Lerp(grass, Colour.Hex("5C9C44"), Curve.Smooth(1.5f, -2.6f, z) * (.35f + .45f * patch));
        // Compares two heights .8 apart along z only, so a slope along x doesn't count. Rock
        // begins at a difference of .5 and is complete at 1.6.
        float steep = MathF.Abs(Height(x, z + .4f) - Height(x, z - .4f));
        grass = Vector3.Lerp(grass, Colour.Hex("7FA88E"), Curve.Smooth(20, 90, z));
        // The river winds about x = 9 + 8 sin(.07 z), coming in from z 12 to 20 and fading out
        // from 70 to 95. Valley keeps its trees away by the same formula, so change both together.
        float river = Curve.Bell(x, 9 + 8 * MathF.Sin(z * .07f), 1.6f) * Curve.Smooth(12, 20, z) * Curve.Smooth(95, 70, z);
        return Vector3.Lerp(Vector3.Lerp(grass, rock, Curve.Smooth(.5f, 1.6f, steep) * Curve.Smooth(14, 8, z)), Colour.Hex("A8DCF4"), Curve.Saturate(river * 1.6f));
    }

    private static void Cliff(GeometryBuilder shape)
    {
        terrain.Lay(shape, -14, -8, 16, 12, 90);
        Plants.Tree(shape, terrain.At(8.4f, 2.3f, -.1f), 1.7f, Colour.Hex("F7A8BE"), 77, 1100, .55f);
        Plants.Tree(shape, terrain.At(-8.2f, 2.2f, -.1f), 1.3f, Colour.Hex("F2B45C"), 41, 200);
        for (int i = 0; i < 16; i++)
        {
            // The second number of each Hash picks its own series; with the same one for x and z
            // the boulders would lie in a straight line.
            float x = -9 + 18 * Noise.Hash(i, 131), z = 2.2f + 1.6f * Noise.Hash(i, 132);
            Rocks.Boulder(shape, terrain.At(x, z, -.1f), new Vector3(.42f, .3f, .36f) * (.6f + Noise.Hash(i, 133)), Colour.Hex("B79A9C"), i);
        }
        // Bushes in front leave the middle to the friends.
        for (int i = 0; i < 9; i++)
        {
            // Odd ones stand in front at z -1.8, and these two would begin at x -2 and 2, before
            // the friends. Number 4 is in the middle as well, but at z 2.3 behind them.
            if (i is 3 or 5) continue;
            Plants.Bush(shape, terrain.At(-8 + i * 2.0f + Noise.Hash(i, 134), i % 2 == 0 ? 2.3f : -1.8f), .5f + .3f * Noise.Hash(i, 135), i * 3 + 2, true);
        }
        // Low where the friends stand, so that their feet are seen.
        terrain.Grass(shape, 900, .20f, 17, i => new(-11 + 22 * Noise.Hash(i, 136), -5 + 1.8f * Noise.Hash(i, 137)));
        terrain.Grass(shape, 1500, .07f, 18, i => new(-4 + 8 * Noise.Hash(i, 138), -3.2f + 4.2f * Noise.Hash(i, 139)));
        // Higher at the sides and before them all, with flowers in it.
        terrain.Grass(shape, 1300, .15f, 20, i => new(-5.5f + 11 * Noise.Hash(i, 151), -3.5f + .75f * Noise.Hash(i, 152)));
        for (int i = 0; i < 34; i++)
        {
            // The power draws the flowers towards the camera: a hash of .5 becomes about .33 and
            // gives z -2.1 instead of -1.5.
            Vector3 at = terrain.At(-4.6f + 9.2f * Noise.Hash(i, 153), -3.3f + 3.6f * MathF.Pow(Noise.Hash(i, 154), 1.6f), 0);
            Bloom(shape, at, .030f + .014f * Noise.Hash(i, 155), blooms[i % blooms.Length], i);
        }
        terrain.Grass(shape, 1100, .22f, 19, i => new(-11 + 22 * Noise.Hash(i, 143), 1 + 1.6f * Noise.Hash(i, 144)));
    }

    private static void Bloom(GeometryBuilder shape, Vector3 at, float size, Vector3 colour, int seed)
    {
        Vector3 heart = at + new Vector3(0, .13f + .05f * Noise.Hash(seed, 156), 0);
        shape.Paint(Colour.Hex("5C9C44")).Tube(4, 2, [at, heart], [.006f, .005f]).Paint(colour, colour * .86f);
        // Five petals repeat after a fifth of a turn, so .1 * seed yields just two poses, one for
        // even seeds and one for odd.
        for (int petal = 0; petal < 5; petal++)
        {
            (float sin, float cos) = MathF.SinCos((petal / 5f + .1f * seed) * MathF.Tau);
            shape.Ball(heart + new Vector3(cos, sin * .8f, -.2f) * size, new Vector3(size * .68f, size * .62f, size * .4f), 7, 5);
        }
        shape.Paint(Colour.Hex("FFD257")).Ball(heart - new Vector3(0, 0, size * .5f), size * .55f, 7, 5);
    }

    /// <summary>Sharp edges run down from its summit, and snow lies on the upper third.</summary>
    private static void Peak(GeometryBuilder shape, Vector3 at, float radius, float height, int seed)
    {
        const float Snow = .62f;
        shape.Push(at).Paint(Colour.Hex("8F8BD0"), Colour.Hex("6C8DB8")).Surface(44, 12, true, (u, v) => Side(u, v));
        shape.Paint(Colour.Hex("FFFDF6"), Colour.Hex("DCE2FA")).Surface(44, 8, true, (u, v) =>
        {
            // The snow's lower edge hangs in tongues between the ridges.
            float low = Snow + .09f * MathF.Sin(u * MathF.Tau * 9 + seed) + .05f * MathF.Sin(u * MathF.Tau * 17 + seed);
            // Slightly wider and higher than the rock, or the two surfaces would coincide and show
            // through each other.
            return Side(u, float.Lerp(low, 1, v)) * new Vector3(1.03f, 1, 1.03f) + new Vector3(0, .25f, 0);
        }).Pop();

        Vector3 Side(float u, float v)
        {
            (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
            // Folding the sine with Abs makes 2.5 and 5.5 waves into 5 and 11 ridges that still
            // meet where u passes from 1 to 0. The terms with v let them run aslant.
            float ridge = MathF.Abs(MathF.Sin(u * MathF.Tau * 2.5f + seed + v * 1.1f)) * .34f + MathF.Abs(MathF.Sin(u * MathF.Tau * 5.5f + seed * 2 - v * 2)) * .16f;
            // Shrinks to nothing at v 1, which closes the summit. v mustn't exceed 1, as the power
            // of a negative number is NaN.
            float r = radius * MathF.Pow(1 - v, 1.12f) * (.72f + ridge);
            return new(cos * r, v * height, sin * r * .6f);
        }
    }

    private static void Valley(GeometryBuilder shape)
    {
        terrain.Lay(shape, -120, 11, 130, 170, 70);
        Castle.Build(shape, terrain.At(-23, 58, 6.5f), plum, coral);
        foreach (var (x, z, radius, height) in peaks) Peak(shape, new(x, -6, z), radius, height, (int)x);
        for (int i = 0; i < 130; i++)
        {
            float x = -60 + 130 * Noise.Hash(i, 141), z = 16 + 80 * Noise.Hash(i, 142);
            // Leaves free the castle's ground, x -36 to -10 beyond z 40, and 3 to each side of the
            // river. Fewer than 130 trees may therefore stand.
            if (MathF.Abs(x + 23) < 13 && z > 40 || MathF.Abs(x - 9 - 8 * MathF.Sin(z * .07f)) < 3) continue;
            Vector3 at = terrain.At(x, z, -.3f);
            if (i % 4 == 0) Plants.Tree(shape, at, 1.6f, Colour.Hex("8DB552"), i, 0);
            else Plants.Pine(shape, at, 1.4f + Noise.Hash(i, 143), i);
        }
    }
}
