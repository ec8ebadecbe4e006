using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>Swept ice before an old bridge: first the inn and the rope bridge, then the middle arch, at last the frozen fall.</summary>
internal sealed class FrozenLake(Land land) : StoryPlace(land)
{
    private const float Span = 6.4f, Deck = 2.3f, Away = 8.5f;
    private static readonly Vector3 ice = Colour.Hex("B4D0EC"), clear = Colour.Hex("88B0E0"), lamp = Colour.Hex("FFC468");

    protected override SkyLook Sky => Clear(peaks: true);
    protected override float Drop => 1.3f;

    // The shore is a bank of snow, wide enough for a house.
    protected override float Height(float x, float z) => -Drop * Curve.Smooth(4, 7, Past(x, z)) - Bend(x, z);

    protected override Vector3 Colours(float x, float z)
    {
        float drift =
            Noise.Fractal(x * .16f, z * .3f, 3, 2)
            + .5f * Curve.Smooth(4.5f, 7.5f, MathF.Abs(z)) * Curve.Smooth(11, 8, z)
            + .9f * Curve.Smooth(-7, -9, z) * Curve.Smooth(-14, -11, z);
        var frozen = Vector3.Lerp(clear, ice, Noise.Value(x * .5f, z * .5f, 6));
        return Past(x, z) > 5 ? frozen * .8f : Vector3.Lerp(frozen, Land.Light, Curve.Smooth(.55f, .82f, drift));
    }

    protected override void Pave(GeometryBuilder shape, Vector2 corner, int seed)
    {
        base.Pave(shape, corner, seed);
        Drifts(shape, corner, seed);
        // Cracks that branch over the ice.
        for (int i = 0; i < 3 && corner.Y > Front; i++)
        {
            Vector2 at = corner + new Vector2(Noise.Hash(i, seed, 1), Noise.Hash(i, seed, 2)) * Square;
            float turn = Noise.Hash(i, seed, 3) * 6;
            for (int k = 0; k < 5; k++)
            {
                var next = at + new Vector2(MathF.Cos(turn), MathF.Sin(turn) * .7f) * (.5f + Noise.Hash(k, i, seed));
                if (next.Y < Edge + 5) Line(shape, at, next, .03f);
                (at, turn) = (next, turn + Noise.Hash(k, i, seed + 1) * 1.6f - .8f);
            }
        }
    }

    // Where the wind has swept the ice, one sees into the deep. It blows from the view towards the camera.
    protected override IEnumerable<Patch> Patches()
    {
        foreach (float x in Squares())
            for (int i = 0; i < 5; i++)
            {
                var at = new Vector2(x - 4 + i * 1.7f + Noise.Hash((int)x, i, 1), 11 * Noise.Hash((int)x, i, 2) - 6);
                var half = new Vector2(.5f + .5f * Noise.Hash((int)x, i, 3), 1.4f + 1.3f * Noise.Hash((int)x, i, 4));
                yield return Swept(at, half * 1.25f, new(.86f, .93f, .99f), i);
                yield return Swept(at, half, new(.8f, .91f, 1), i);
            }

        static Patch Swept(Vector2 at, Vector2 half, Vector3 tint, int seed)
        {
            var round = Patch.Round(default, 1, Vector3.One, seed, 9).Outline;
            return new([.. round.Select(corner => at + new Vector2(corner.X * half.X + corner.Y * half.Y * .6f, corner.Y * half.Y))], tint);
        }
    }

    /// <summary>Snow that the wind has laid down in long heaps, too low to stumble over.</summary>
    private void Drifts(GeometryBuilder shape, Vector2 corner, int seed)
    {
        if (corner.Y is <= Front or > Edge) return;
        for (int i = 0; i < 5; i++)
        {
            Vector2 at = corner + new Vector2(Noise.Hash(i, seed, 4), Noise.Hash(i, seed, 5)) * Square;
            if (at.Y > Edge - .5f || new Vector2(Strip.FromClearing(at.X), at.Y).Length() < 3.7f) continue;
            float size = .6f + .7f * Noise.Hash(i, seed, 6), high = Strip.Outside(at.X, at.Y) > 0 ? .24f : .06f;
            shape.Push(new Vector3(at.X, 0, at.Y), 0, 31, 0, size).Paint(Vector3.One, Land.Light * .93f)
                .Ball(default, new Vector3(.55f, high, 1.9f), 14, 4).Ball(new(.45f, 0, .5f), new Vector3(.4f, high * .7f, 1.2f), 12, 4).Pop();
        }
    }

    // Rings that skates have left.
    protected override void Emblem(GeometryBuilder shape, int round)
    {
        shape.Paint(Vector3.Lerp(ice, Vector3.One, .28f));
        foreach (float radius in (ReadOnlySpan<float>)[1.5f, 3.1f, 3.5f]) Ring(shape, radius, radius + .09f, .015f);
        for (int i = 0; i < 6; i++)
        {
            Vector2 way = new(MathF.Sin(i * MathF.Tau / 6), MathF.Cos(i * MathF.Tau / 6));
            Line(shape, way * .5f, way * 2.9f, .05f);
            foreach (int side in Sides) Line(shape, way * 2, way * 2.55f + new Vector2(way.Y, -way.X) * (side * .45f), .05f);
        }
    }

    protected override void Rim(GeometryBuilder shape, float x, int seed)
    {
        for (int i = 0; i < 4; i++)
            shape
                .Paint(Land.Light, Land.Dark)
                .Ball(
                    new(x + i * 2 + Noise.Hash(i, seed), -.05f, Edge + .4f + Noise.Hash(i, seed, 1)),
                    new Vector3(1.5f, .28f + .25f * Noise.Hash(i, seed, 2), .7f),
                    14,
                    6
                );
        // The bridge is built arch by arch and its piers stand where the arches meet.
        for (float pier = MathF.Ceiling(x / Span) * Span; pier < x + Square; pier += Span)
            Arch(shape.Push(new Vector3(pier, -Drop - .1f, Edge + Away))).Pop();
        for (int i = 0; i < 4; i++)
        {
            Vector3 at = new(x + i * 2 + Noise.Hash(i, seed, 3), 0, Edge + 17 + 5 * Noise.Hash(i, seed, 4));
            DistantProps.Fir(
                shape,
                at with
                {
                    Y = Height(at.X, at.Z),
                },
                .9f + .5f * Noise.Hash(i, seed, 5),
                Vector3.Lerp(Land.Leaf, Land.Fog, .35f),
                Land.Light
            );
        }
        shape.Paint(Land.Light, Land.Dark).Ball(new(x + 4, -Drop - 1.2f, Edge + 20), new Vector3(7, 1.2f, 4), 14, 6);
    }

    private GeometryBuilder Arch(GeometryBuilder shape)
    {
        const int Stones = 11;
        const float Half = Span / 2 - .6f, Rise = 1.6f;
        Vector3 stone = Land.Stone;
        // The ice in the bridge's shadow is dark, which lets the arches be seen from afar.
        shape.Paint(Colour.Hex("4C74B4")).Box(new(Span / 2, .1f, 2.6f), new(Span / 2, .02f, 3.4f), .01f);
        shape.Paint(stone, stone * .6f).Box(new(0, .9f, 0), new(.64f, 1.4f, 1.2f), .06f).Box(new(0, .2f, 0), new(.9f, .35f, 1.5f), .1f);
        shape
            .Paint(stone, stone * .8f)
            .Surface(
                16,
                2,
                false,
                (u, v) =>
                    new(
                        Span / 2 + (u * 2 - 1) * (Half + .1f),
                        float.Lerp(MathF.Sqrt(1 - MathF.Pow(u * 2 - 1, 2)) * Rise, Deck, v),
                        -1 - .05f * MathF.Sin(u * MathF.PI)
                    )
            );
        for (int i = 0; i < Stones; i++)
        {
            float angle = (i + .5f) / Stones * MathF.PI;
            int start = shape.VertexCount;
            shape
                .Paint(stone * 1.16f, stone * .95f)
                .Push(
                    new Vector3(Span / 2 - MathF.Cos(angle) * Half, MathF.Sin(angle) * Rise + .1f, -1.06f),
                    0,
                    0,
                    90 - angle / Curve.Degree
                )
                .Box(default, new(.36f, .2f, .12f), .04f)
                .Pop()
                .Vary(start, .16f, i);
        }
        shape.Paint(stone, stone * .7f).Box(new(Span / 2, Deck, 0), new(Span / 2, .1f, 1.1f), .03f);
        shape.Paint(stone * 1.1f, stone * .75f).Box(new(Span / 2, Deck + .18f, -1), new(Span / 2, .24f, .14f), .04f);
        shape.Paint(Land.Light, Land.Dark).Box(new(Span / 2, Deck + .48f, -1), new(Span / 2, .09f, .2f), .07f);
        shape
            .Paint(stone, stone * .7f)
            .Box(new(0, Deck + .4f, -1), new(.26f, .5f, .26f), .05f)
            .Paint(Colour.Hex("FFDC98"), lamp, 0, .75f)
            .Box(new(0, Deck + 1.05f, -1), new(.17f, .2f, .17f), .04f);
        return shape.Paint(Land.Light, Land.Dark).Lathe(Straight, 4, 2, new(.36f, Deck + 1.25f), new(0, Deck + 1.6f));
    }

    // Somebody has built a friend on the floe.
    protected override void Sight(GeometryBuilder shape)
    {
        Vector3 coal = Colour.Hex("3C3450"), scarf = Colour.Hex("E0574C");
        shape.Paint(Land.Light, ice).Ball(new(0, -.05f, 0), new Vector3(2.3f, .3f, 1.1f), 20, 6).Push(default, 0, 0, 0, .8f);
        foreach (var (y, size) in (ReadOnlySpan<(float, float)>)[(.85f, .85f), (1.95f, .62f), (2.75f, .45f)])
            shape.Paint(Vector3.One, Land.Dark).Ball(new(0, y, 0), size, 18, 12);
        shape.Paint(scarf, scarf * .7f).Lathe(16, 4, new(.46f, 2.3f), new(.58f, 2.4f), new(.42f, 2.5f))
            .Box(new(.35f, 2, -.52f), new(.13f, .38f, .06f), .03f);
        foreach (int side in Sides)
        {
            shape.Paint(coal).Ball(new(side * .16f, 2.85f, -.4f), .06f);
            shape.Paint(Colour.Hex("86605A")).Pole(new(side * .5f, 2.05f, 0), new(side * 1.4f, 2.6f, -.1f), .05f, .03f);
        }
        shape.Paint("FF9A3C", "E07028").Pole(new(0, 2.74f, -.4f), new(.06f, 2.7f, -.95f), .09f, .01f);
        shape.Paint(coal).Lathe(Straight, 16, 4, new(.52f, 3.1f), new(.52f, 3.17f), new(.34f, 3.17f), new(.34f, 3.65f), new(0, 3.65f));
        Props.Lamp(shape.Push(new Vector3(1.5f, .1f, 0), 0, 0, 0, .8f), default);
        shape.Pop().Pop();
    }

    protected override void Nearby(GeometryBuilder shape, int number)
    {
        shape.Paint(Land.Light, Land.Dark).Ball(new(0, 0, 0), new Vector3(1.9f, .3f, .8f), 16, 6);
        DistantProps.Fir(shape, new(-.9f, .1f, .1f), .62f, Land.Leaf, Land.Light);
        if (number % 2 == 0) Rocks.Crystals(shape, new(.7f, .1f, -.1f), .9f, ice, number);
        else Props.Crate(shape, new(.7f, .22f, -.1f), 20, 1.3f);
    }

    protected override void First(GeometryBuilder shape)
    {
        shape.Paint(Land.Light, Land.Dark).Ball(new(0, -.25f, 3.2f), new Vector3(6, .6f, 2.6f), 20, 6);
        House.Build(shape, new(-6.4f, .2f, 3.8f), 172, new(3.6f, 2.2f), 1, Colour.Hex("F2F6FF"), 11, detailed: false);
        Props.Lamp(shape, new(-8.6f, .1f, 1.6f));
        Plants.Pine(shape, new(6.4f, .1f, 3.4f), 1.05f, 5, snow: true, Land.Leaf);
        RopeBridge(shape.Push(new Vector3(.6f, .1f, 1.9f), 0, -6, 0, 1.15f));
        shape.Pop();
    }

    /// <summary>Between two rocks over a dark cleft.</summary>
    private void RopeBridge(GeometryBuilder shape)
    {
        const float Half = 3, Deck = 1.5f, Sag = .75f, Rail = .95f;
        Vector3 plank = Colour.Hex("B27B5D"), post = Colour.Hex("86605A"), rope = Colour.Hex("DEBD8D");
        shape.Paint(Colour.Hex("2C4C90"), Colour.Hex("1C3468")).Ball(new(0, .1f, .4f), new Vector3(Half, .5f, 1), 18, 6);
        foreach (int side in Sides)
        {
            Rocks.Boulder(shape, new(side * (Half + .9f), .3f, .3f), new(1.5f, Deck * .9f, 1.2f), Land.Stone, side + 6);
            shape.Paint(Land.Light, Land.Dark).Ball(new(side * (Half + .9f), Deck, .3f), new Vector3(1.15f, .26f, 1), 14, 6);
            foreach (float z in (ReadOnlySpan<float>)[-.5f, .7f])
            {
                shape.Push(new Vector3(side * Half, Deck - .1f, z)).Paint(post * 1.2f, post).Lathe(8, 3, new(.13f, 0), new(.11f, 1.35f), new(0, 1.4f));
                shape.Paint(Land.Light).Ball(new(0, 1.4f, 0), .15f, 8, 5).Pop();
            }
        }
        for (int i = -8; i <= 8; i++)
        {
            float x = i * Half / 8.5f;
            shape.Paint(plank * (i % 2 == 0 ? 1.1f : .92f), plank * .7f).Box(new(x, Hang(x), .1f), new(.145f, .05f, .62f), .02f);
            if (i % 2 == 0) shape.Paint(rope).Tube(5, 2, [new(x, Hang(x), -.5f), new(x, Hang(x) + Rail, -.5f)], [.05f, .05f]);
        }
        foreach (float z in (ReadOnlySpan<float>)[-.5f, .7f])
            foreach (float up in (ReadOnlySpan<float>)[0, Rail])
                shape
                    .Paint(rope, rope * .8f)
                    .Tube(6, 12, [.. Enumerable.Range(-4, 9).Select(i => new Vector3(i * Half / 4, Hang(i * Half / 4) + up, z))], [.085f, .085f]);

        static float Hang(float x) => Deck - Sag * (1 - x * x / (Half * Half));
    }

    protected override void Second(GeometryBuilder shape)
    {
        Landmarks.Gate(shape.Push(new Vector3(0, -.1f, 2.4f), 0, 8, 0), Land);
        shape.Pop();
        foreach (int side in Sides)
        {
            Props.Lamp(shape, new(side * 3.1f, 0, 1.4f));
            Plants.Pine(shape, new(side * 5.6f, 0, 3), .9f, side + 8, snow: true, Land.Leaf);
        }
    }

    protected override void Third(GeometryBuilder shape)
    {
        Vector3 frozen = Colour.Hex("5CAEE8");
        for (int i = 0; i < 26; i++)
        {
            // Curtains of ice before each other, the nearer ones shorter.
            float row = i % 3,
                x = i * .27f - 3.5f,
                top = 3.7f - row * .9f + .5f * Noise.Hash(i),
                z = 3.6f - row * .55f,
                wide = .3f + .3f * Noise.Hash(i, 1);
            shape
                .Paint(Colour.Hex("D4EEFF"), frozen, .5f, .08f)
                .Tube(
                    7,
                    7,
                    [new(x * 1.15f, -.3f, z - .5f), new(x * 1.05f, top * .5f, z - .15f), new(x, top, z + .2f), new(x, top + .1f, z + 1)],
                    [wide * 1.5f, wide * .8f, wide * 1.2f, wide]
                );
        }
        foreach (int side in Sides)
            for (int i = 0; i < 3; i++)
            {
                Vector3 at = new(side * (4.3f + i * 1.5f), .8f - i * .5f, 3.7f - i * .3f), size = new(1.6f, 2.7f - i * .7f, 1.5f);
                Rocks.Boulder(shape, at, size, Land.Stone, i + side + 1);
                shape.Paint(Land.Light, Land.Dark).Ball(at + new Vector3(0, size.Y * .86f, -.1f), new Vector3(1.25f, .35f, 1.2f), 12, 6);
            }
        shape.Paint(Land.Light, Land.Dark).Ball(new(0, 3.75f, 4.6f), new Vector3(4.2f, .5f, 1.3f), 16, 6);
        foreach (int side in Sides) Rocks.Crystals(shape, new(side * 3.6f, 0, 1.2f), 1.1f, frozen, side + 2);
    }

    private static void Line(GeometryBuilder shape, Vector2 from, Vector2 to, float halfWidth) =>
        Stripe(shape, from, to, halfWidth, Vector3.Lerp(ice, Vector3.One, .28f));
}
