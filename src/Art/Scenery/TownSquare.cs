/*
 * Builds a town scene as a Place made of a near and a far mesh, with light, sky, camera, residents
 * and drifting air. Build fills two builders at the same time: Square lays the paved middle with
 * houses and props, Distance the hills, roofs, woods and castle behind. Both take their ground
 * from one shared terrain, which is given Height and Colours to shape and tint it. Placement rests
 * on fixed numbers and Noise hashes of the loop index, not on a random source.
 */
using System.Numerics;
using Art.Meshes;
using Art.Units;

namespace Art.Scenery;

/// <summary>A paved square with a fountain between timbered houses; a road leads up to the castle.</summary>
internal static class TownSquare
{
    private static readonly Vector3 coral = Colour.Hex("E87A5C"), teal = Colour.Hex("4FA3A0"), plum = Colour.Hex("8C72B8"), ochre = Colour.Hex("E6A24C");
    /// <summary>
    /// The second component holds z. This must stay above terrain, since static fields are set in
    /// textual order and the functions handed to terrain measure from here.
    /// </summary>
    private static readonly Vector2 centre = new(0, 5);
    private static readonly Terrain terrain = new(Height, Colours);

    public static Place Build()
    {
        GeometryBuilder near = new(), far = new();
        // Each task writes to its own builder, while terrain is shared and must not change as they
        // run. Invoke returns once both are done, which ToMesh below relies on.
        Parallel.Invoke(() => Square(near), () => Distance(far));
        Vector3 sun = Vector3.Normalize(new(-.38f, .60f, -.70f));
        // The Floor corner at (-1.4, 7) turns inward and leaves the fountain at (-3.3, 9) outside,
        // so the outline has to follow if that is moved. The wolf and the priest bypass Who, which
        // takes no species and puts everybody at height 0.
        return new Place
        {
            Name = "town",
            Near = near.ToMesh(),
            Far = far.ToMesh(),
            Sky = new(Colour.Hex("4A8FE0"), Colour.Hex("93CCF4"), Colour.Hex("FFE9C8"), Vector3.Normalize(new(-.35f, .22f, .9f)), new(.6f, .49f, .33f), static () => Panorama.Paint(1536, 512, Colour.Hex("F4E3D2"), 7), new(.52f, .46f, -.02f, 2)),
            Light = new(sun, new(1.04f, .86f, .60f), new(.50f, .56f, .80f), new(.60f, .46f, .42f), new(1, .86f, .6f))
            {
                Fog = Colour.Hex("CFE0F2"), FogTowardsSun = Colour.Hex("FFE6C4"), FogDensity = .008f, FogHeight = .012f,
            },
            UnitLight = new(sun, new(1.06f, .92f, .70f), new(.60f, .64f, .84f), new(.58f, .48f, .46f), new(1, .88f, .62f)),
            Camera = new(new(.1f, 1.30f, -4.9f), new(.1f, 1.32f, 0), 34),
            ShadowCentre = new(0, 0, 8),
            ShadowReach = 15,
            Floor = [new(-4.4f, -2.4f), new(4.4f, -2.4f), new(5.0f, 3.0f), new(4.2f, 8.0f), new(1.6f, 11.5f), new(-1.4f, 11.5f), new(-1.4f, 7.0f), new(-5.0f, 6.0f), new(-5.2f, 3.0f)],
            Residents =
            [
                // By the fountain somebody plays, a child jumps about with his dog, and two have much to tell each other.
                Who(431, UnitClass.Bard, Element.Fire, -4.35f, 6.3f, 150, "idle"), Who(433, UnitClass.Rogue, Element.Wood, -2.8f, 4.2f, 205, "win", .68f),
                new(new UnitSpec { Seed = 5, Kind = UnitKind.Monster, Species = "wolf", Size = .42f }, new(-2.0f, 0, 4.5f), 262, "idle"),
                Who(424, UnitClass.Ranger, Element.Wood, -1.95f, 7.1f, 128, "chat"), Who(427, UnitClass.Mage, Element.Dark, -.95f, 7.35f, 250, "chat"),
                // Behind the stall, and before it.
                new(new UnitSpec { Seed = 426, Class = UnitClass.Priest, Element = Element.Fire }, new(5.2f, .38f, 11.45f), 194, "chat"), Who(429, UnitClass.Ranger, Element.Light, 3.95f, 10.2f, 64, "chat"),
            ],
            Air = [new("petal", Colour.Hex("FFB3C7"), 17, new(9, 20), new(35, 14)), new("glow", Colour.Hex("FFF3C9"), 9, new(10, 20), new(24, -4), true)],
        };
    }

    private static Resident Who(int seed, UnitClass c, Element element, float x, float z, float yaw, string clip, float size = 1) =>
        new(new UnitSpec { Seed = seed, Class = c, Element = element, Size = size }, new(x, 0, z), yaw, clip);

    private static float FromCentre(float x, float z) => (new Vector2(x, z) - centre).Length();

    /// <summary>
    /// Gives 1 on the winding middle line and falls off to both sides. At one width away it is 1/e,
    /// about .37, for either sharpness; at half a width it is .78 for 2 but .94 for 4, a flatter
    /// middle with steeper edges.
    /// </summary>
    private static float Road(float x, float z, float width, int sharpness) => MathF.Exp(-MathF.Pow(MathF.Abs(x - 3.5f - MathF.Sin(z * .09f) * 3) / width, sharpness));

    private static float Height(float x, float z)
    {
        // The hills rise between 10 and 42 from the centre, so the square stays level and its
        // props can be placed at height 0.
        float distance = FromCentre(x, z), hill = Curve.Smooth(10, 42, distance) * (2.2f + 4.5f * Noise.Fractal(x * .05f + 3, z * .05f, 3, 4));
        // On the middle of the road the full cut leaves 45% of the hill. The bounds 60 and 12 run
        // backwards, so the cut fades with distance.
        return hill * (1 - .55f * Road(x, z, 3.2f, 2) * Curve.Smooth(60, 12, z)) - (distance < 9 ? .03f : 0);
    }

    private static Vector3 Colours(float x, float z)
    {
        float patch = Noise.Fractal(x * .35f, z * .35f, 3, 2);
        Vector3 grass = Vector3.Lerp(Colour.Hex("84BC4C"), Colour.Hex("B4D460"), patch * 1.3f);
        grass = Vector3.Lerp(grass, Colour.Hex("5FA66A"), Curve.Smooth(25, 60, z) * .6f);
        // At 1.5 the path is narrower than the 3.2 of the dip in Height, so it runs along the
        // bottom of a wider trough.
        grass = Vector3.Lerp(grass, Colour.Hex("E3C893"), Curve.Saturate(Road(x, z, 1.5f, 4) * Curve.Smooth(10, 14, z)));
        // The patch noise frays the edge of the grass: a patch of .75 adds .3 to the distance, so
        // grass starts that much nearer to the centre.
        return Vector3.Lerp(Colour.Hex("8F7A70"), grass, Curve.Smooth(8.6f, 9.6f, FromCentre(x, z) + (patch - .5f) * 1.2f));
    }

    private static void Square(GeometryBuilder shape)
    {
        terrain.Lay(shape, -26, -8, 26, 34, 60);
        terrain.Paving(shape, centre, .32f, 8.8f, .46f, Colour.Hex("C3AE9C"), 3);
        Houses(shape);
        Props.Fountain(shape, new(-3.3f, 0, 9.0f));
        Props.Stall(shape, new(5.0f, 0, 10.7f), 202);
        Props.Cat(shape, new(-4.2f, .60f, 7.85f), 200);
        Props.Barrel(shape, new(6.55f, 0, 8.6f), .9f);
        Props.Barrel(shape, new(6.9f, 0, 8.1f), .8f);
        Props.Crate(shape, new(-5.6f, 0, 9.2f), 24, .9f);
        Props.Crate(shape, new(-5.45f, .49f, 9.25f), 52, .7f);

        (float X, float Z, float Size, string Leaf)[] trees =
        [
            (-6.6f, 4.6f, 1.25f, "F7A8BE"), (-13.5f, 9, 1.5f, "8CC04C"), (13.6f, 12.5f, 1.35f, "79B84E"), (5.4f, 14.6f, 1, "F2B45C"),
            (-8.4f, 20, 1.2f, "F7A8BE"), (17, 20, 1.5f, "8CC04C"), (-16, 21, 1.6f, "79B84E"), (3.8f, 27, 1.1f, "F2B45C"),
        ];
        foreach ((float x, float z, float size, string leaf) in trees) Plants.Tree(shape, terrain.At(x, z), size, Colour.Hex(leaf), (int)(x * 10 + z), 170);

        (float X, float Z, float Size, bool Flowers)[] bushes =
        [
            (-5.2f, 7.4f, .8f, true), (-7.4f, 6.6f, 1, true), (7.4f, 5.4f, .95f, true), (8.3f, 7.6f, .8f, false), (-5.8f, 12.9f, .9f, true),
            (6.6f, 12.2f, .8f, true), (-9.6f, 7.7f, .9f, false), (5.0f, 3.2f, .6f, true), (-5.6f, 2.4f, .62f, true),
        ];
        // The number comes from the position, so moving a bush changes it too. The mask keeps it
        // from being negative: the first bush gives -14, which becomes 1010.
        foreach ((float x, float z, float size, bool flowers) in bushes) Plants.Bush(shape, terrain.At(x, z), size, (int)(x * 7 + z * 3) & 1023, flowers);

        foreach ((float x, float z) in (ReadOnlySpan<(float, float)>)[(-5.1f, 5.6f), (2.5f, 11.2f), (1.0f, 13.9f), (6.4f, 17)]) Props.Lamp(shape, terrain.At(x, z));
        // Both strings end at (1.0, 2.6, 13.9), above the lamp at (1.0, 13.9); move the three
        // together.
        Props.Bunting(shape, new(-6.4f, 4.3f, 9.2f), new(1.0f, 2.6f, 13.9f));
        Props.Bunting(shape, new(1.0f, 2.6f, 13.9f), new(7.4f, 4.2f, 9.0f));
        terrain.Grass(shape, 2600, .22f, 7, i =>
        {
            (float sin, float cos) = MathF.SinCos(Noise.Hash(i, 41) * MathF.Tau);
            // Multiplying two hashes crowds the tufts towards the paving: .5 and .5 give a radius
            // of 12.25, not 15.5.
            return centre + new Vector2(sin, cos) * (9 + 13 * Noise.Hash(i, 42) * Noise.Hash(i, 43));
        });
    }

    private static void Houses(GeometryBuilder shape)
    {
        // Turns stay below 180 on the left and above it on the right, so the fronts face inwards.
        One(-8.2f, 10.5f, 148, 4.2f, 3.4f, 2, coral, 5);
        One(-4.2f, 15.8f, 168, 3.8f, 3.2f, 2, teal, 8);
        One(9.0f, 10.2f, 214, 4.2f, 3.4f, 2, plum, 12);
        One(10.4f, 17.5f, 205, 4.4f, 3.4f, 3, coral, 17);
        One(-11.5f, 16.5f, 150, 4, 3.4f, 3, ochre, 21);
        One(.2f, 22, 180, 3.6f, 3.2f, 2, ochre, 31);
        One(-6.5f, 25, 170, 4, 3, 3, plum, 32, false);
        One(13.5f, 26, 200, 4, 3, 2, teal, 33, false);

        void One(float x, float z, float turn, float width, float depth, int storeys, Vector3 roof, int seed, bool detailed = true) =>
            House.Build(shape, new(x, 0, z), turn, new(width, depth), storeys, roof, seed, detailed);
    }

    private static void Distance(GeometryBuilder shape)
    {
        // Starts at z = 33, one unit before the near ground ends, so no gap opens between them.
        terrain.Lay(shape, -110, 33, 110, 150, 40);
        for (int i = 0; i < 16; i++)
        {
            float x = -34 + i * 4.6f + Noise.Hash(i, 2) * 2, z = 36 + Noise.Hash(i, 1) * 16;
            // Keeps the view from the camera to the castle open: that line passes x = 5.4 at z =
            // 44. With hashes from 0 to 1 it drops houses 8 and 9.
            if (MathF.Abs(x - 6) < 4) continue;
            Vector3 roof = (i % 4) switch { 0 => coral, 1 => teal, 2 => plum, _ => ochre };
            House.Build(shape, terrain.At(x, z, -.4f), 150 + Noise.Hash(i, 4) * 60, new(4, 3.4f), 1 + i % 3, roof, 50 + i, false);
        }
        Castle.Build(shape, terrain.At(12, 104, 5), plum, coral);
        for (int i = 0; i < 60; i++)
        {
            float x = -60 + Noise.Hash(i, 91) * 120, z = 40 + Noise.Hash(i, 92) * 60;
            // The same opening for the woods, wider because the castle lies behind them.
            if (MathF.Abs(x - 7) < 13 && z > 50) continue;
            if (i % 3 > 0) Plants.Pine(shape, terrain.At(x, z, -.2f), 1.6f + Noise.Hash(i, 93), i);
            else Plants.Tree(shape, terrain.At(x, z, -.2f), 1.7f, Colour.Hex("7DB552"), i, 0);
        }
    }
}
