/*
 * Builds a mirrored battlefield: ground, river, bridge, ten castles, two armies and the woods
 * around them, together with lights, camera and drifting air. Build fills two geometry builders at
 * the same time, through Near and Far, and turns them into the meshes of one Place. Height and
 * Colours shape the ground through terrain; they rest on River, Hill and FromRoad, which also tell
 * the planting loops where nothing may stand. Castles and roads are listed with negative x but
 * camps with positive x, so a lookup first folds x to the sign of its list.
 */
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
    /// <summary>
    /// An X below Crossed in Camps, which is 9, means that the troop has passed the river and wears
    /// the cloth of the opposite side.
    /// </summary>
    private static readonly (float X, float Z, int Ranks)[] troops =
        [(2.5f, .4f, 3), (4.6f, -2.7f, 2), (8.3f, .2f, 3), (10.6f, -1.2f, 2), (13.9f, 1.3f, 2), (16.2f, -5.2f, 3)];
    private static readonly (float X, float Z)[] fires = [(3.4f, -3.1f), (12.9f, 3.1f), (16.2f, -4.4f), (6.9f, 3.1f)];

    /// <summary>
    /// Places of the right side again, with z kept in Y. Camps and IsCamp both read them, so a
    /// moved thrower takes its clearing with it.
    /// </summary>
    private static readonly Vector2[] throwers = [new(6.95f, 1.5f), new(13.55f, 2.4f)];

    private static readonly Vector3 azure = Colour.Hex("3F78D8"), coral = Colour.Hex("DC5040"), gold = Colour.Hex("F7C95C"), stone = Colour.Hex("E4D8CF"), fir = Colour.Hex("3F8C58");
    /// <summary>
    /// Castles, camps and plants ask this for the height under them, so a change to Height carries
    /// them along. Water and Bridge have fixed levels and do not follow.
    /// </summary>
    private static readonly Terrain terrain = new(Height, Colours);

    public static Place Build()
    {
        GeometryBuilder near = new(), far = new();
        // Each half writes to its own builder, so no lock is needed. Both read terrain at once, so
        // Height, Colours and what they call must keep no changing state. Invoke returns when both
        // are done, and the meshes are made after that.
        Parallel.Invoke(() => Near(near), () => Far(far));
        // One direction serves both Light and UnitLight, so that scene and units are lit from the
        // same side.
        Vector3 sun = Vector3.Normalize(new(-.50f, .70f, -.40f));
        return new Place
        {
            Name = "warfield",
            Near = near.ToMesh(),
            Far = far.ToMesh(),
            Sky = new(Colour.Hex("6A86D8"), Colour.Hex("B9C8EE"), Colour.Hex("FFE2C0"), Vector3.Normalize(new(0, .3f, .95f)), new(.6f, .42f, .3f), null, default),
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

    /// <summary>
    /// Gives the x of the river's middle at a z. The two waves together stray at most 1.6 to either
    /// side; at z = -.2 the result is about .3. Ground, water, bridge and planting all ask here, so
    /// they move together.
    /// </summary>
    private static float River(float z) => 1.1f * MathF.Sin(z * .34f) + .5f * MathF.Sin(z * .8f + 1);

    /// <summary>
    /// Height of the castle mounds alone, 0 away from them. Distance counts in units of 1.9 times
    /// the castle's size: a mound is full up to .85 and gone from 1.35. Size 1.26 gives .3 + .63 =
    /// .93 of height, level to about 2.0 from the middle and ending at about 3.2.
    /// </summary>
    private static float Hill(float x, float z)
    {
        float best = 0;
        foreach (var (at, size) in Castles)
        {
            float distance = (new Vector2(-MathF.Abs(x), z) - at).Length() / (1.9f * size);
            // Where two mounds meet the higher one wins; a sum would raise a bump between them.
            best = MathF.Max(best, Curve.Smooth(1.35f, .85f, distance) * (.3f + .5f * size));
        }
        return best;
    }

    /// <summary>
    /// Distance to the nearest road, measured on the left half of the map. The sine bends the
    /// straight roads by up to .2; it is 0 at x = 0, so both halves meet there without a step.
    /// </summary>
    private static float FromRoad(float x, float z)
    {
        Vector2 at = new(-MathF.Abs(x), z + .2f * MathF.Sin(x * 1.5f));
        float nearest = float.MaxValue;
        foreach (var (from, to) in roads)
        {
            Vector2 way = to - from;
            // Projects the point onto the road and clamps it, so that past an end the distance to
            // that end counts. The two ends of a road must differ: equal ones give 0 / 0, and the
            // NaN would spoil the minimum.
            float along = Math.Clamp(Vector2.Dot(at - from, way) / way.LengthSquared(), 0, 1);
            nearest = MathF.Min(nearest, Vector2.Distance(at, from + along * way));
        }
        return nearest;
    }

    /// <summary>Trees would hide who stands there.</summary>
    private static bool IsCamp(Vector2 at)
    {
        const float Room = 1.3f;
        // IsNear reads this changed copy, so the fold has to come before the tests.
        at.X = MathF.Abs(at.X);
        return throwers.Any(IsNear) || tents.Any(tent => IsNear(new(tent.X, tent.Z)))
            || troops.Any(troop => IsNear(new(troop.X + .4f, troop.Z))) || fires.Any(fire => IsNear(new(fire.X, fire.Z)));

        bool IsNear(Vector2 other) => Vector2.Distance(at, other) < Room;
    }

    private static float Height(float x, float z)
    {
        float away = MathF.Abs(x - River(z));
        // The large waves set in between 6 and 13 from the line z = 0, so the ground between the
        // castles keeps to the small bumps.
        float rough = .22f * Noise.Fractal(x * .35f, z * .35f, 3, 4) + Curve.Smooth(6, 13, MathF.Abs(z)) * 2.2f * Noise.Fractal(x * .10f + 2, z * .10f, 3, 6);
        // Mounds and bumps fade towards the river, from full at 2.2 from its middle to nothing at
        // .9, and the bed is dug .34 deep within .6. At .5 away this gives 0 - .34 = -.34, below
        // the water's levels of .04 to .07.
        return MathF.Max(Hill(x, z), rough) * Curve.Smooth(.9f, 2.2f, away) - .34f * Curve.Smooth(1.15f, .6f, away);
    }

    private static Vector3 Colours(float x, float z)
    {
        float patch = Noise.Fractal(x * .45f, z * .45f, 3, 2), away = MathF.Abs(x - River(z));
        Vector3 grass = Vector3.Lerp(Colour.Hex("3F8A40"), Colour.Hex("84B440"), patch * 1.3f);
        // Where armies march nothing grows.
        grass = Vector3.Lerp(grass, Colour.Hex("C89A62"), Curve.Smooth(.5f, .2f, FromRoad(x, z)));
        // Sand is blended in last and so covers the roads at the banks: all sand up to 1.15 from
        // the river's middle, none from 1.6 on.
        grass = Vector3.Lerp(Colour.Hex("E8D3A2"), grass, Curve.Smooth(1.15f, 1.6f, away));
        return grass;
    }

    private static void Near(GeometryBuilder shape)
    {
        // The strips share their edges, so a bound must be changed in both neighbours or a gap
        // opens. The side pieces below end at 23.9 and overlap the outer strips by .1.
        foreach (var (from, to) in (ReadOnlySpan<(float, float)>)[(-24, -10), (-10, -3.4f), (-3.4f, 3.4f), (3.4f, 10), (10, 24)]) terrain.Lay(shape, from, -10, to, 12, 76);
        foreach (float side in (ReadOnlySpan<float>)[-44, 23.9f]) terrain.Lay(shape, side, -10, side + 20.1f, 12, 30);
        // The index is also the kind of castle, so the order of Castles decides which outline
        // stands where. The right castle is the left one with x negated.
        for (int kind = 0; kind < Castles.Length; kind++)
        {
            var (at, size) = Castles[kind];
            Keep(shape, at, size, azure, kind);
            Keep(shape, at with { X = -at.X }, size, coral, kind);
        }
        Water(shape, -10, 12, 180);
        Bridge(shape);
        // A place on a mound, in the river, near a road or in a camp is dropped and not replaced,
        // so 56 is an upper limit.
        for (int i = 0; i < 56; i++)
        {
            Vector2 at = new(-20 + 40 * Noise.Hash(i, 21), -5.6f + 11 * Noise.Hash(i, 22));
            if (Hill(at.X, at.Y) > .1f || MathF.Abs(at.X - River(at.Y)) < 1.5f || FromRoad(at.X, at.Y) < .8f || IsCamp(at)) continue;
            // Counting i from 0, the order is boulder, tree, pine, tree, then again. The foot is
            // sunk by .05 so that it does not hang free on a slope.
            if (i % 4 == 0) Rocks.Boulder(shape, terrain.At(at.X, at.Y, -.05f), new Vector3(.30f, .22f, .26f), Colour.Hex("A6A8A2"), i);
            else if (i % 2 == 0) Plants.Pine(shape, terrain.At(at.X, at.Y, -.05f), .34f + .14f * Noise.Hash(i, 23), i, colour: fir);
            else Plants.Tree(shape, terrain.At(at.X, at.Y, -.05f), .42f + .16f * Noise.Hash(i, 23), Colour.Hex("6CA83C"), i + 300, 70);
        }
        Camps(shape);
        // The callback must return a place for an i and has no way to refuse, so unwanted grass is
        // sent to z = -7.5, outside the band from -6.5 to 6 where the rest grows.
        terrain.Grass(shape, 2600, .15f, 9, static i =>
        {
            Vector2 at = new(-19 + 38 * Noise.Hash(i, 41), -6.5f + 12.5f * Noise.Hash(i, 42));
            return MathF.Abs(at.X - River(at.Y)) < 1.7f || Hill(at.X, at.Y) > .25f || FromRoad(at.X, at.Y) < .6f ? at with { Y = -7.5f } : at;
        });
    }

    /// <summary>Ribbons along the river, so that its banks are smooth lines: wet sand, foam, shallow and deep water.</summary>
    private static void Water(GeometryBuilder shape, float from, float to, int steps)
    {
        // Each ribbon is narrower and .01 higher than the one before, so the wider ones show as
        // rims at its sides. Equal levels would make them flicker through each other.
        foreach (var (half, level, colour) in (ReadOnlySpan<(float, float, Vector3)>)
            [(1.16f, .04f, Colour.Hex("C9A878")), (1.04f, .05f, Colour.Hex("F2FBFF")), (.98f, .06f, Colour.Hex("7FD6EE")), (.66f, .07f, Colour.Hex("4FB4E2"))])
            shape.Paint(colour, gloss: .5f).Surface(1, steps, false, (across, along) =>
            {
                // The ripple is at most .05 and shifts with half and across, so the rims vary in
                // width and the banks differ. It depends on z, not on along, so the near and far
                // water follow the same line where they overlap.
                float z = float.Lerp(from, to, along), ripple = .05f * MathF.Sin(z * 5 + half * 9 + across * 4);
                return new(River(z) + (across * 2 - 1) * (half + ripple), level, z);
            });
    }

    /// <summary>Each of a side's castles has an outline of its own, by which it is known from afar.</summary>
    private static void Keep(GeometryBuilder shape, Vector2 at, float size, Vector3 roof, int kind)
    {
        const float Larger = 1.16f;
        int seed = kind * 10 + (at.X < 0 ? 1 : 5);
        // From here until Pop the castle is built in its own space: floor at y = 0, front towards
        // -z, turned by 14 degrees and scaled. The plinth below reaches 1.3 * 1.16 = 1.51 times
        // the size, within the mound's level top of .85 * 1.9 = 1.62; a greater Larger can push it
        // over the edge.
        shape.Push(terrain.At(at.X, at.Y, -.04f), 0, at.X < 0 ? 14 : -14, 0, size * Larger);
        shape.Paint(Colour.Hex("C4A888"), Colour.Hex("A08890")).Lathe(new LatheShape(1, 1, Straight: true), 24, 2, new(1.3f, -.1f), new(1.3f, .06f), new(0, .07f));
        switch (kind)
        {
            case 0: HighKeep(shape, roof, seed); break;
            case 1: RoundCourt(shape, roof, seed); break;
            case 2: Gatehouse(shape, roof, seed); break;
            case 3: Donjon(shape, roof, seed); break;
            // A sixth entry in Castles would land here too and look like the fifth.
            default: HallAndBeacon(shape, roof, seed); break;
        }
        shape.Pop();
    }

    /// <summary>The tallest of all, with three great towers around its hall.</summary>
    private static void HighKeep(GeometryBuilder shape, Vector3 roof, int seed)
    {
        Walls(shape, 4, 1.05f, .34f);
        Gate(shape, -1.16f);
        House(shape, new(.06f, 0, .1f), new(.52f, .62f, .34f), roof);
        // Bit 0 of corner picks left or right, bit 1 front or back. Corner 0 is front left at .95
        // high, corner 3 back right at 1.25.
        for (int corner = 0; corner < 4; corner++)
            Castle.Tower(shape, new((corner & 1) == 0 ? -1.05f : 1.05f, 0, corner < 2 ? -1.05f : 1.05f), .25f, .95f + .3f * (corner >> 1), roof, seed + corner);
        Castle.Tower(shape, new(.56f, 0, .6f), .34f, 1.75f, roof, seed + 7);
        Castle.Tower(shape, new(-.5f, 0, .62f), .36f, 2.4f, roof, seed + 8);
    }

    /// <summary>A ring of eight walls around a domed tower and its garden.</summary>
    private static void RoundCourt(GeometryBuilder shape, Vector3 roof, int seed)
    {
        const float Reach = 1.16f, High = 1.2f;
        Walls(shape, 8, Reach, .28f);
        Gate(shape, -Reach - .1f);
        for (int i = 0; i < 4; i++)
        {
            // Eight walls have corners at 22.5 degrees and every 45 after it; 67.5 plus steps of
            // 90 hits every second one. A corner lies 1 / cos 22.5 = 1.08 times Reach from the
            // middle, hence the factor below.
            var (sin, cos) = MathF.SinCos((i * 90 + 67.5f) * Curve.Degree);
            Castle.Tower(shape, new(sin * Reach * 1.08f, 0, cos * Reach * 1.08f), .19f, .8f, roof, seed + i);
        }
        shape.Paint(stone, stone * new Vector3(.72f, .68f, .74f))
            .Lathe(new LatheShape(1, 1, Straight: true), 24, 5, new(.6f, 0), new(.54f, .2f), new(.52f, High - .16f), new(.62f, High - .08f), new(.62f, High));
        shape.Paint(Colour.Lighter(roof, .12f), roof * new Vector3(.66f, .56f, .70f))
            .Lathe(24, 8, new(.64f, High), new(.60f, High + .26f), new(.44f, High + .5f), new(.2f, High + .64f), new(0, High + .68f));
        shape.Paint(gold, gold * .7f, .8f).Lathe(8, 3, new(.07f, High + .66f), new(.04f, High + .82f), new(0, High + 1.1f)).Ball(new(0, High + .74f, 0), .1f, 10, 7);
        foreach (float side in (ReadOnlySpan<float>)[-.74f, .74f]) Plants.Tree(shape, new(side, .04f, -.5f), .2f, Colour.Hex("7CB444"), seed + 40, 60);
    }

    /// <summary>Two stout towers with a great gate between them, and a house behind.</summary>
    private static void Gatehouse(GeometryBuilder shape, Vector3 roof, int seed)
    {
        Walls(shape, 4, 1.02f, .24f);
        foreach (float side in (ReadOnlySpan<float>)[-.62f, .62f])
        {
            Castle.Tower(shape, new(side, 0, -1.02f), .42f, 1.3f, roof, seed + (side > 0 ? 1 : 2));
            // 1.66 * .62 = 1.03 puts the rear towers at the corners of the walls, which reach
            // 1.02.
            Castle.Tower(shape, new(side * 1.66f, 0, 1.02f), .2f, .7f, roof, seed + (side > 0 ? 3 : 4));
        }
        shape.Paint(stone, stone * new Vector3(.72f, .68f, .74f)).Box(new(0, .56f, -1.02f), new(.34f, .56f, .3f), .03f);
        for (int i = 0; i < 3; i++) shape.Box(new(-.2f + i * .2f, 1.18f, -1.28f), new(.06f, .08f, .05f), .02f);
        Gate(shape, -1.34f, 1.35f);
        House(shape, new(0, 0, .36f), new(.6f, .36f, .34f), roof);
    }

    /// <summary>One broad square tower behind six low walls.</summary>
    private static void Donjon(GeometryBuilder shape, Vector3 roof, int seed)
    {
        const float High = .82f;
        Walls(shape, 6, 1.1f, .26f);
        Gate(shape, -1.2f);
        // High is half the tower's height, since Box takes a centre and half sizes: the tower
        // spans 0 to 1.64.
        shape.Paint(stone, stone * new Vector3(.72f, .68f, .74f)).Box(new(0, High, .14f), new(.54f, High, .54f), .05f).Box(new(0, 2 * High, .14f), new(.64f, .1f, .64f), .03f);
        for (int side = 0; side < 4; side++)
        {
            // The origin moves to the tower's axis at z = .14 before turning, so one row of teeth
            // serves all four sides.
            shape.Push(new Vector3(0, 2 * High + .16f, .14f), 0, side * 90, 0);
            for (int i = 0; i < 4; i++) shape.Box(new(-.54f + i * .36f, .06f, -.58f), new(.1f, .1f, .06f), .02f);
            shape.Pop();
        }
        // Four segments make the lathe a pyramid, and the 45 degrees line its faces up with the
        // square tower.
        shape.Paint(Colour.Lighter(roof, .12f), roof * new Vector3(.66f, .56f, .70f))
            .Push(new Vector3(0, 2 * High + .1f, .14f), 0, 45, 0).Lathe(new LatheShape(1, 1, Straight: true), 4, 2, new(.66f, 0), new(0, .74f)).Pop();
        // A long cloth in the colour of the guild hangs down its front.
        shape.Paint(roof * 1.1f, roof * .8f).Box(new(0, High + .12f, -.42f), new(.2f, .52f, .02f), .01f);
        shape.Paint(gold, gold * .7f, .6f).Box(new(0, High + .66f, -.43f), new(.26f, .03f, .03f), .01f);
        foreach (float side in (ReadOnlySpan<float>)[-.64f, .64f]) Castle.Tower(shape, new(side, 0, -1.1f), .2f, .72f, roof, seed + (side > 0 ? 1 : 2));
    }

    /// <summary>A long hall, and a slender tower with a fire on it.</summary>
    private static void HallAndBeacon(GeometryBuilder shape, Vector3 roof, int seed)
    {
        const float High = 1.85f;
        Walls(shape, 4, 1.05f, .26f);
        Gate(shape, -1.16f);
        House(shape, new(.1f, 0, .42f), new(.86f, .5f, .38f), roof);
        // Starts at 1 because the beacon takes corner 0, front left.
        for (int corner = 1; corner < 4; corner++)
            Castle.Tower(shape, new((corner & 1) == 0 ? -1.05f : 1.05f, 0, corner < 2 ? -1.05f : 1.05f), .2f, .66f, roof, seed + corner);
        shape.Push(new Vector3(-.98f, 0, -.98f)).Paint(stone, stone * new Vector3(.72f, .68f, .74f))
            .Lathe(new LatheShape(1, 1, Straight: true), 16, 6, new(.36f, 0), new(.3f, .3f), new(.22f, High - .2f), new(.34f, High - .08f), new(.34f, High), new(.2f, High));
        shape.Paint(Colour.Hex("FFC24A"), Colour.Hex("F06A22"), 0, .95f).Lathe(10, 4, new(.2f, High), new(.22f, High + .14f), new(.1f, High + .36f), new(0, High + .6f)).Pop();
    }

    /// <summary>A ring of walls with their battlements, the first across the front.</summary>
    private static void Walls(GeometryBuilder shape, int sides, float reach, float half)
    {
        // Half the length of a wall, so that neighbours meet at the corners: with 4 sides and
        // reach 1.05 it is 1.05, with 8 and 1.16 about .48. At least 3 sides are needed, as the
        // tangent runs off at 2.
        float wide = reach * MathF.Tan(MathF.PI / sides);
        int teeth = Math.Max(2, (int)(wide * 5.6f));
        for (int side = 0; side < sides; side++)
        {
            shape.Push(default, 0, side * 360f / sides, 0);
            shape.Paint(stone, stone * new Vector3(.66f, .62f, .72f)).Box(new(0, half - .02f, -reach), new(wide, half, .10f), .03f);
            // Spreads the teeth evenly about the middle: 5 teeth on a half length of 1.05 stand at
            // -.84, -.42, 0, .42 and .84. Their feet sink .03 into the wall, whose paint they
            // keep.
            for (int i = 0; i < teeth; i++) shape.Box(new((2 * i + 1 - teeth) * wide / teeth, 2 * half + .03f, -reach), new(wide / teeth * .54f, .08f, .10f), .02f);
            shape.Pop();
        }
    }

    /// <summary>
    /// z should be the outer face of the wall, its reach plus .10, so that half the thickness of
    /// the door stands out.
    /// </summary>
    private static void Gate(GeometryBuilder shape, float z, float size = 1) =>
        shape.Paint(Colour.Hex("6B4550"), Colour.Hex("402A40")).Box(new(0, .24f * size, z), new(.22f * size, .26f * size, .04f), .04f);

    /// <summary>With a gabled roof whose ridge runs from left to right.</summary>
    private static void House(GeometryBuilder shape, Vector3 at, Vector3 half, Vector3 roof)
    {
        const float Over = 1.16f;
        // The slope is about 46 degrees for any depth, as rise follows half.Z. length is half the
        // way from eave to ridge: for half.Z = .34 the rise is .357, the whole way .493 and length
        // .247.
        float rise = half.Z * 1.05f, slope = MathF.Atan(rise / half.Z) / Curve.Degree, length = half.Z / MathF.Cos(slope * Curve.Degree) / 2;
        shape.Push(at).Paint(Colour.Lighter(stone, .04f), stone * .74f).Box(new(0, half.Y, 0), half, .03f);
        // Below the ridge the gable narrows.
        for (int i = 0; i < 4; i++) shape.Box(new(0, 2 * half.Y + rise * (i + .5f) / 4, 0), new(half.X * .97f, rise / 8, half.Z * (1 - (i + .6f) / 4)), .01f);
        // In rows of tiles, darker than the round roofs, which turn from the sun.
        const int Rows = 4;
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            // The origin sits in the middle of the slope and is tilted with it, so the rows below
            // are laid along a flat z.
            shape.Push(new Vector3(0, 2 * half.Y + rise / 2 + .03f, side * half.Z / 2), side * slope, 0, 0);
            for (int row = 0; row < Rows; row++)
            {
                // Rows centre at -.75, -.25, .25 and .75 of the stretched half length and touch
                // without gaps. Over carries them past eave and ridge; odd rows are darker and .02
                // higher.
                float tone = row % 2 == 0 ? .80f : .68f, along = ((2 * row + 1f) / Rows - 1) * length * Over;
                shape.Paint(roof * tone, roof * tone * new Vector3(.8f, .7f, .84f)).Box(new(0, .02f * (row % 2), along), new(half.X * 1.06f, .04f, length * Over / Rows), .015f);
            }
            shape.Pop();
        }
        shape.Paint(gold, gold * .7f, .6f).Box(new(0, 2 * half.Y + rise + .05f, 0), new(half.X * 1.1f, .035f, .035f), .015f);
        shape.Paint(Colour.Hex("FFD07A"), Colour.Hex("FF9E4A"), 0, .7f);
        for (int i = 0; i < 3; i++) shape.Box(new((i - 1) * half.X * .58f, half.Y * 1.1f, -half.Z - .01f), new(.06f, .11f, .02f), .01f);
        shape.Pop();
    }

    /// <summary>Both armies before their castles; what stands at the left stands mirrored at the right.</summary>
    private static void Camps(GeometryBuilder shape)
    {
        // Metres from the river to the camps of those who have crossed it.
        const float Crossed = 9;
        Vector3 ours = Colour.Hex("3C84F0"), theirs = Colour.Hex("E8503C");
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            foreach (var (x, z, size) in tents) Armies.Tent(shape, terrain.At(x * side, z, -.03f), side * 40 * (x - 8), ClothAt(x), size);
            // Each army faces one way on both banks: those in blue get -90 whether at home on the
            // left or across on the right, those in red get 90.
            foreach (var (x, z, ranks) in troops) Armies.Troop(shape, terrain.At(x * side, z, -.02f), (x < Crossed ? -side : side) * 90, ClothAt(x), ranks);

            // Left and not crossed, or right and crossed, is blue. A troop at x = 2.5 is blue on
            // the right and red on the left.
            Vector3 ClothAt(float x) => side < 0 == x >= Crossed ? ours : theirs;

            foreach (var (x, z) in fires) Armies.Fire(shape, terrain.At(x * side, z, 0));
            foreach (var at in throwers) Armies.Thrower(shape, terrain.At(at.X * side, at.Y, 0), side * 75);
            // Castles hold negative x, unlike the camp lists, so the sign is turned here: side 1
            // gives the right castle.
            foreach (var (at, size) in Castles)
                Armies.Stakes(terrain, shape, at with { X = -at.X * side }, 1.95f * size, side * -128, side * -168, (int)(at.X * 7));
        }
    }

    private static void Bridge(GeometryBuilder shape)
    {
        // The -.2 matches the z at which the last road ends, so road and bridge must be moved
        // together.
        float x = River(-.2f);
        Vector3 wood = Colour.Hex("B07A50");
        shape.Push(new Vector3(x, .12f, -.2f));
        for (int i = 0; i < 13; i++)
        {
            float t = i / 12f * 2 - 1;
            // Planks follow an arch, 0 high at the ends and .24 in the middle. Its steepness at
            // the ends is .48 / 1.45, about 18 degrees, which is where the tilt comes from.
            shape.Paint(wood * (i % 2 == 0 ? 1.06f : .92f), wood * .6f).Push(new Vector3(t * 1.45f, .24f * (1 - t * t), 0), 0, 0, -t * 18).Box(default, new(.115f, .04f, .46f), .02f).Pop();
        }
        foreach (float side in (ReadOnlySpan<float>)[-.46f, .46f])
            shape.Paint(wood * .9f, wood * .6f).Tube(6, 14, [new(-1.5f, .26f, side), new(0, .56f, side), new(1.5f, .26f, side)], [.035f, .035f]);
        shape.Pop();
    }

    private static void Far(GeometryBuilder shape)
    {
        // Begins at 11 while the near ground ends at 12, so the two overlap and leave no seam; the
        // water does the same.
        terrain.Lay(shape, -44, 11, 44, 40, 40);
        // Woods close the valley on both sides.
        for (int i = 0; i < 90; i++)
        {
            // Even i goes left and odd i right, 19.4 to 34.4 from the middle and so outside the
            // castles.
            float x = (i % 2 == 0 ? -1 : 1) * (19.4f + 15 * Noise.Hash(i, 71)), z = -6.5f + 16 * Noise.Hash(i, 72);
            if (i % 5 < 3) Plants.Tree(shape, terrain.At(x, z, -.2f), .6f + .3f * Noise.Hash(i, 73), Colour.Hex("6CA83C"), i + 200, 70);
            else Plants.Pine(shape, terrain.At(x, z, -.1f), .5f + .25f * Noise.Hash(i, 74), i + 40, colour: fir);
        }
        Water(shape, 11, 40, 90);
        for (int i = 0; i < 90; i++)
        {
            // Every third one is a pine in front, at z from -6.6 to -9; the others are trees
            // behind the field, up to 15.6. Those in the river are skipped.
            float x = -23 + 46 * Noise.Hash(i, 61), z = i % 3 == 0 ? -6.6f - 2.4f * Noise.Hash(i, 62) : 6.6f + 9 * Noise.Hash(i, 63);
            if (MathF.Abs(x - River(z)) < 1.6f) continue;
            if (i % 3 != 0) Plants.Tree(shape, terrain.At(x, z, -.2f), .6f + .25f * Noise.Hash(i, 64), Colour.Hex("6CA83C"), i + 90, 70);
            else Plants.Pine(shape, terrain.At(x, z, -.2f), .55f + .25f * Noise.Hash(i, 65), i, colour: fir);
        }
    }
}
