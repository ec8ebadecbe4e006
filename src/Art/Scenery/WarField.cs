using System.Numerics;
using Art.Meshes;
using Art.Painting;

namespace Art.Scenery;

/// <summary>A valley from above, with a river in the middle and five castles on either side.</summary>
internal static class WarField
{
    /// <summary>The castles of the left side: the high one, the inner one, three at the front. The right side mirrors them.</summary>
    public static readonly (Vector2 At, float Size)[] Castles =
        [(new(-16.8f, 1.1f), 1.26f), (new(-13.3f, -3.1f), 1), (new(-10.3f, 2.5f), .8f), (new(-5.1f, 1.4f), .8f), (new(-7.9f, -3.3f), .8f)];

    /// <summary>From castle to castle, and from the foremost one to the bridge.</summary>
    private static readonly (Vector2 From, Vector2 To)[] roads =
    [
        (Castles[0].At, Castles[1].At), (Castles[0].At, Castles[2].At), (Castles[1].At, Castles[4].At), (Castles[2].At, Castles[3].At),
        (Castles[4].At, Castles[3].At), (Castles[3].At, new(0, -.2f)),
    ];

    /// <summary>On the right side: where tents, troops and fires are.</summary>
    private static readonly (float X, float Z, float Size)[] tents =
        [(2.7f, -2.4f, .8f), (2.9f, 2.5f, .9f), (4, 3.3f, .8f), (12.7f, .5f, 1), (13.4f, 4, 1.1f), (11.9f, 3.9f, .9f), (17, -3.6f, 1.1f), (18.2f, -3.1f, .9f), (5.4f, -4.4f, .8f)];
    private static readonly (float X, float Z, int Ranks)[] troops =
        [(2.5f, .4f, 2), (8.3f, .2f, 2), (10.6f, -1.2f, 2), (13.9f, 1.3f, 2), (16.2f, -5.2f, 3)];
    private static readonly (float X, float Z)[] fires = [(3.4f, -3.1f), (12.9f, 3.1f), (16.2f, -4.4f), (6.9f, 3.1f)];

    private static readonly Vector2[] throwers = [new(6.95f, 1.5f), new(13.55f, 2.4f)];

    private static readonly Vector3 plum = Colour.Hex("7C6BC4"), coral = Colour.Hex("E8705C"), stone = Colour.Hex("E4D8CF"), fir = Colour.Hex("5FA860");
    private static readonly Terrain terrain = new(Height, Colours);

    public static Place Build()
    {
        GeometryBuilder near = new(), far = new();
        Parallel.Invoke(() => Near(near), () => Far(far));
        Vector3 sun = Vector3.Normalize(new(-.50f, .70f, -.40f));
        return new Place
        {
            Name = "warfield",
            Near = near.ToMesh(),
            Far = far.ToMesh(),
            Sky = new(Colour.Hex("6A86D8"), Colour.Hex("B9C8EE"), Colour.Hex("FFE2C0"), Vector3.Normalize(new(0, .3f, .95f)), new(.6f, .42f, .3f), ImageData.Empty(1, 1), default),
            Light = new(sun, new(1.14f, .90f, .62f), new(.48f, .54f, .82f), new(.50f, .44f, .46f), new(1, .86f, .6f))
            {
                Fog = Colour.Hex("D4CCEC"), FogTowardsSun = Colour.Hex("FFDDB4"), FogDensity = .004f, FogHeight = .02f,
            },
            UnitLight = new(sun, new(1.10f, .96f, .76f), new(.66f, .68f, .86f), new(.58f, .50f, .52f), new(1, .86f, .6f)),
            Camera = new(new(0, 13.6f, -13.4f), new(0, 0, 0), 30),
            ShadowCentre = new(0, 0, 1),
            ShadowReach = 20,
            Air = [new("leaf", Colour.Hex("E8C46A"), 9, new(8, 16), new(30, 14)), new("glow", Colour.Hex("FFE9B8"), 8, new(8, 16), new(18, -6), true)],
        };
    }

    private static float River(float z) => 1.1f * MathF.Sin(z * .34f) + .5f * MathF.Sin(z * .8f + 1);

    private static float Hill(float x, float z)
    {
        float best = 0;
        foreach (var (at, size) in Castles)
        {
            float distance = (new Vector2(-MathF.Abs(x), z) - at).Length() / (1.9f * size);
            best = MathF.Max(best, Curve.Smooth(1.35f, .85f, distance) * (.3f + .5f * size));
        }
        return best;
    }

    private static float FromRoad(float x, float z)
    {
        Vector2 at = new(-MathF.Abs(x), z + .2f * MathF.Sin(x * 1.5f));
        float nearest = float.MaxValue;
        foreach (var (from, to) in roads)
        {
            Vector2 way = to - from;
            float along = Math.Clamp(Vector2.Dot(at - from, way) / way.LengthSquared(), 0, 1);
            nearest = MathF.Min(nearest, Vector2.Distance(at, from + along * way));
        }
        return nearest;
    }

    /// <summary>Trees would hide who stands there.</summary>
    private static bool IsCamp(Vector2 at)
    {
        const float Room = 1.3f;
        at.X = MathF.Abs(at.X);
        return throwers.Any(IsNear) || tents.Any(tent => IsNear(new(tent.X, tent.Z)))
            || troops.Any(troop => IsNear(new(troop.X + .4f, troop.Z))) || fires.Any(fire => IsNear(new(fire.X, fire.Z)));

        bool IsNear(Vector2 other) => Vector2.Distance(at, other) < Room;
    }

    private static float Height(float x, float z)
    {
        float away = MathF.Abs(x - River(z));
        float rough = .22f * Noise.Fractal(x * .35f, z * .35f, 3, 4) + Curve.Smooth(6, 13, MathF.Abs(z)) * 2.2f * Noise.Fractal(x * .10f + 2, z * .10f, 3, 6);
        return MathF.Max(Hill(x, z), rough) * Curve.Smooth(.9f, 2.2f, away) - .34f * Curve.Smooth(1.15f, .6f, away);
    }

    private static Vector3 Colours(float x, float z)
    {
        float patch = Noise.Fractal(x * .45f, z * .45f, 3, 2), away = MathF.Abs(x - River(z));
        Vector3 grass = Vector3.Lerp(Colour.Hex("70AC4A"), Colour.Hex("AACC5A"), patch * 1.3f);
        // Where armies march nothing grows.
        grass = Vector3.Lerp(grass, Colour.Hex("D9BE8C"), Curve.Smooth(.5f, .2f, FromRoad(x, z)));
        grass = Vector3.Lerp(Colour.Hex("E8D3A2"), grass, Curve.Smooth(1.15f, 1.6f, away));
        return grass;
    }

    private static void Near(GeometryBuilder shape)
    {
        foreach (var (from, to) in (ReadOnlySpan<(float, float)>)[(-24, -10), (-10, -3.4f), (-3.4f, 3.4f), (3.4f, 10), (10, 24)]) terrain.Lay(shape, from, -10, to, 12, 76);
        foreach (float side in (ReadOnlySpan<float>)[-44, 23.9f]) terrain.Lay(shape, side, -10, side + 20.1f, 12, 30);
        foreach (var (at, size) in Castles)
        {
            Keep(shape, at, size, plum, (int)(at.X * 10));
            Keep(shape, at with { X = -at.X }, size, coral, (int)(at.X * 20));
        }
        Water(shape, -10, 12, 180);
        Bridge(shape);
        for (int i = 0; i < 56; i++)
        {
            Vector2 at = new(-20 + 40 * Noise.Hash(i, 21), -5.6f + 11 * Noise.Hash(i, 22));
            if (Hill(at.X, at.Y) > .1f || MathF.Abs(at.X - River(at.Y)) < 1.5f || FromRoad(at.X, at.Y) < .8f || IsCamp(at)) continue;
            if (i % 4 == 0) Rocks.Boulder(shape, terrain.At(at.X, at.Y, -.05f), new Vector3(.30f, .22f, .26f), Colour.Hex("A6A8A2"), i);
            else if (i % 2 == 0) Plants.Pine(shape, terrain.At(at.X, at.Y, -.05f), .34f + .14f * Noise.Hash(i, 23), i, colour: fir);
            else Plants.Tree(shape, terrain.At(at.X, at.Y, -.05f), .42f + .16f * Noise.Hash(i, 23), Colour.Hex("8CC04C"), i + 300, 70);
        }
        Camps(shape);
        terrain.Grass(shape, 2600, .15f, 9, static i =>
        {
            Vector2 at = new(-19 + 38 * Noise.Hash(i, 41), -6.5f + 12.5f * Noise.Hash(i, 42));
            return MathF.Abs(at.X - River(at.Y)) < 1.7f || Hill(at.X, at.Y) > .25f || FromRoad(at.X, at.Y) < .6f ? at with { Y = -7.5f } : at;
        });
    }

    /// <summary>Ribbons along the river, so that its banks are smooth lines: wet sand, foam, shallow and deep water.</summary>
    private static void Water(GeometryBuilder shape, float from, float to, int steps)
    {
        foreach (var (half, level, colour) in (ReadOnlySpan<(float, float, Vector3)>)
            [(1.16f, .04f, Colour.Hex("C9A878")), (1.04f, .05f, Colour.Hex("F2FBFF")), (.98f, .06f, Colour.Hex("7FD6EE")), (.66f, .07f, Colour.Hex("4FB4E2"))])
            shape.Paint(colour, gloss: .5f).Surface(1, steps, false, (across, along) =>
            {
                float z = float.Lerp(from, to, along), ripple = .05f * MathF.Sin(z * 5 + half * 9 + across * 4);
                return new(River(z) + (across * 2 - 1) * (half + ripple), level, z);
            });
    }

    /// <summary>A small castle: walls, a keep and towers; the larger it is, the more of them.</summary>
    private static void Keep(GeometryBuilder shape, Vector2 at, float size, Vector3 roof, int seed)
    {
        shape.Push(terrain.At(at.X, at.Y, -.04f), 0, at.X < 0 ? 14 : -14, 0, size);
        for (int side = 0; side < 4; side++)
        {
            shape.Push(default, 0, side * 90, 0);
            shape.Paint(stone, stone * new Vector3(.66f, .62f, .72f)).Box(new(0, .30f, -1.05f), new(1.05f, .32f, .10f), .03f);
            for (int i = 0; i < 6; i++) shape.Box(new(-.88f + i * .35f, .67f, -1.05f), new(.10f, .08f, .10f), .02f);
            shape.Pop();
        }
        shape.Paint(Colour.Hex("C9B8A8"), Colour.Hex("A8949A")).Box(new(0, .05f, 0), new(1, .05f, 1), .01f);
        shape.Paint(Colour.Hex("6B4550"), Colour.Hex("402A40")).Box(new(0, .24f, -1.16f), new(.22f, .26f, .04f), .04f);
        for (int corner = 0; corner < 4; corner++)
            Castle.Tower(shape, new((corner & 1) == 0 ? -1.05f : 1.05f, 0, corner < 2 ? -1.05f : 1.05f), .24f, .95f + .18f * (corner >> 1), roof, seed + corner);
        Castle.Tower(shape, new(.48f, 0, .55f), .34f, size > 1 ? 1.7f : 1.15f, roof, seed + 7);
        if (size > 1.2f) Castle.Tower(shape, new(-.48f, 0, .6f), .32f, 2.3f, roof, seed + 8);
        shape.Pop();
    }

    /// <summary>Both armies before their castles; what stands at the left stands mirrored at the right.</summary>
    private static void Camps(GeometryBuilder shape)
    {
        Vector3 ours = Colour.Hex("8878DC"), theirs = Colour.Hex("EC6A56");
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            Vector3 cloth = side < 0 ? ours : theirs;
            foreach (var (x, z, size) in tents) Armies.Tent(shape, terrain.At(x * side, z, -.03f), side * 40 * (x - 8), cloth, size);
            foreach (var (x, z, ranks) in troops) Armies.Troop(shape, terrain.At(x * side, z, -.02f), side * 90, cloth, ranks);
            foreach (var (x, z) in fires) Armies.Fire(shape, terrain.At(x * side, z, 0));
            foreach (var at in throwers) Armies.Thrower(shape, terrain.At(at.X * side, at.Y, 0), side * 75);
            foreach (var (at, size) in Castles)
                Armies.Stakes(terrain, shape, at with { X = -at.X * side }, 1.95f * size, side * -128, side * -168, (int)(at.X * 7));
        }
    }

    private static void Bridge(GeometryBuilder shape)
    {
        float x = River(-.2f);
        Vector3 wood = Colour.Hex("B07A50");
        shape.Push(new Vector3(x, .12f, -.2f));
        for (int i = 0; i < 13; i++)
        {
            float t = i / 12f * 2 - 1;
            shape.Paint(wood * (i % 2 == 0 ? 1.06f : .92f), wood * .6f).Push(new Vector3(t * 1.45f, .24f * (1 - t * t), 0), 0, 0, -t * 18).Box(default, new(.115f, .04f, .46f), .02f).Pop();
        }
        foreach (float side in (ReadOnlySpan<float>)[-.46f, .46f])
            shape.Paint(wood * .9f, wood * .6f).Tube(6, 14, [new(-1.5f, .26f, side), new(0, .56f, side), new(1.5f, .26f, side)], [.035f, .035f]);
        shape.Pop();
    }

    private static void Far(GeometryBuilder shape)
    {
        terrain.Lay(shape, -44, 11, 44, 40, 40);
        // Woods close the valley on both sides.
        for (int i = 0; i < 90; i++)
        {
            float x = (i % 2 == 0 ? -1 : 1) * (19.4f + 15 * Noise.Hash(i, 71)), z = -6.5f + 16 * Noise.Hash(i, 72);
            if (i % 5 < 3) Plants.Tree(shape, terrain.At(x, z, -.2f), .6f + .3f * Noise.Hash(i, 73), Colour.Hex("8CC04C"), i + 200, 70);
            else Plants.Pine(shape, terrain.At(x, z, -.1f), .5f + .25f * Noise.Hash(i, 74), i + 40, colour: fir);
        }
        Water(shape, 11, 40, 90);
        for (int i = 0; i < 90; i++)
        {
            float x = -23 + 46 * Noise.Hash(i, 61), z = i % 3 == 0 ? -6.6f - 2.4f * Noise.Hash(i, 62) : 6.6f + 9 * Noise.Hash(i, 63);
            if (MathF.Abs(x - River(z)) < 1.6f) continue;
            if (i % 3 != 0) Plants.Tree(shape, terrain.At(x, z, -.2f), .6f + .25f * Noise.Hash(i, 64), Colour.Hex("8CC04C"), i + 90, 70);
            else Plants.Pine(shape, terrain.At(x, z, -.2f), .55f + .25f * Noise.Hash(i, 65), i, colour: fir);
        }
    }
}
