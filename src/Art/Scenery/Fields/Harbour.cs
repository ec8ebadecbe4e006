using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>The bottom of a harbour at low tide: first the town above its quay, then a great ship, at last the lighthouse.</summary>
internal sealed class Harbour(Land land) : StoryPlace(land)
{
    private const float Bed = .03f;
    private static readonly Vector3 red = Colour.Hex("E0574C"), cream = Colour.Hex("FFF4DC"), gold = Colour.Hex("F6C44E");
    private static readonly Vector3 iron = Colour.Hex("4E4A68"), teal = Colour.Hex("3E9AA0");
    private static readonly Vector3 mud = Colour.Hex("A88468"), sand = Colour.Hex("D8B888"), weed = Colour.Hex("46582C");

    /// <summary>Before the fight: how far right of a clearing's middle, how far away from it, and how wide.</summary>
    private static readonly (float Aside, float Before, float Wide)[] pools = [(-7.4f, -4.9f, 1.9f), (6.9f, -5.6f, 1.5f), (-1.2f, -8.2f, 1.7f), (12.4f, -4.1f, 1.6f)];

    private static readonly Terrain floor = new(static (_, _) => .01f, static (_, _) => Vector3.One);

    protected override SkyLook Sky => Clear(peaks: false);
    protected override float Drop => Bed + .2f;
    protected override (float, float)? Liquid => (Bed, .2f);
    protected override float Haze => .006f;

    protected override Vector3 Depths(float x, float z)
    {
        float wave = Noise.Fractal(x * .22f, z * .7f, 2, 3), past = z - Edge;
        var sea = Vector3.Lerp(
            Vector3.Lerp(Colour.Hex("2C8FC0"), Colour.Hex("5CC6DC"), Curve.Smooth(.3f, .7f, wave)),
            Land.Fog,
            Curve.Smooth(6, 30, past) * .5f
        );
        // Wet sand in ripples, as the sea has left it. It has gone far out.
        float ripple = Curve.Smooth(.42f, .58f, Noise.Fractal(x * .25f, z * 1.1f, 2, 6)), gone = Curve.Smooth(14, 15.5f, past + 3 * wave);
        return Vector3.Lerp(Vector3.Lerp(mud, sand, ripple), sea, gone);
    }

    // Dry where the fight is, and wet towards the sea.
    protected override Vector3 Colours(float x, float z) =>
        Vector3.Lerp(Land.Earth * (1 - .24f * Curve.Smooth(.4f, .62f, Noise.Fractal(x * .22f, z * .34f, 2, 9))), Depths(x, z), .8f * Curve.Smooth(4, Edge, z + Noise.Value(x * .3f, z * .3f, 4)));

    protected override void Pave(GeometryBuilder shape, Vector2 corner, int seed)
    {
        base.Pave(shape, corner, seed);
        if (corner.Y is <= Front or > Edge) return;
        // What the sea has left: ripples, shells and weeds.
        for (int i = 0; i < 16; i++)
        {
            Vector2 at = corner + new Vector2(Noise.Hash(i, seed, 1), Noise.Hash(i, seed, 2)) * Square;
            float size = .7f + .6f * Noise.Hash(i, seed, 3);
            if (i < 9) shape.Paint(Land.Earth * 1.07f, Land.Earth * .97f).Ball(new(at.X, 0, at.Y), new Vector3(size, .03f, .09f), 8, 2);
            else if (at.Y > 3.5f && i < 11) Starfish(shape, at, size * .36f, i % 2 == 0 ? red : gold);
            else if (i > 11) Shells(shape, at, i + seed);
            else if (at.Y > 4) shape.Paint(weed * 1.5f, weed).Ball(new(at.X, 0, at.Y), new Vector3(size * .6f, .07f, .16f), 8, 2);
        }
        Planks(shape, corner);
        shape.Paint(Vector3.One);
    }

    /// <summary>A way of old boards over the soft ground, from the quay to each compass and on.</summary>
    private static void Planks(GeometryBuilder shape, Vector2 corner)
    {
        const float Step = .5f;
        Vector3 wood = Colour.Hex("BC9470"), old = Colour.Hex("A08470"), way = Vector3.Normalize(new(.58f, 0, 1));
        foreach (float clearing in Strip.Clearings)
            for (int i = -17; i <= 16; i++)
            {
                float chance = Noise.Hash(i, (int)clearing, 7), along = i * Step;
                var at = new Vector2(clearing + way.X * along, way.Z * along);
                if (!Holds(corner, at) || chance < .08f || MathF.Abs(along) < 3.9f || at.Y > Edge - .2f) continue;
                floor.Stone(shape, at.X, at.Y, 30 + 7 * (chance - .5f), .85f + .14f * chance, Step * .43f, Vector3.Lerp(wood, old, chance), i + (int)clearing * 50, .03f);
            }
    }

    /// <summary>A few shells and pebbles side by side, none of them high enough to stumble over.</summary>
    private static void Shells(GeometryBuilder shape, Vector2 at, int seed)
    {
        for (int i = 0; i < 6; i++)
        {
            var colour = i % 3 == 0 ? Vector3.Lerp(red, cream, .6f) : i % 3 == 1 ? cream : iron * 1.5f;
            Vector3 spot = new(at.X + 1.3f * Noise.Hash(i, seed, 1) - .6f, .01f, at.Y + .8f * Noise.Hash(i, seed, 2) - .4f);
            shape.Paint(colour, colour * .7f).Ball(spot, new Vector3(.06f + .07f * Noise.Hash(i, seed, 3), .04f, .07f), 6, 3);
        }
    }

    private static void Starfish(GeometryBuilder shape, Vector2 at, float size, Vector3 colour)
    {
        var arms = new Vector2[10];
        for (int i = 0; i < arms.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / arms.Length + at.X);
            arms[i] = new Vector2(sin, cos) * (i % 2 == 0 ? size : size * .42f);
        }
        Inlay(shape.Paint(colour, colour * .8f).Push(new Vector3(at.X, .05f, at.Y)), arms);
        shape.Pop();
    }

    // Pools, which show the sky. They lie behind the fight, as rings among the fighters mean something.
    protected override IEnumerable<Patch> Patches()
    {
        // Where the water has run off, the sand is still dark.
        const int Bends = 18;
        for (int run = 0; run < 6; run++)
        {
            float x = Strip.Clearings[run / 2] + (run % 2 == 0 ? -3.2f : 9.6f), bend = 1.7f * run;
            for (int i = 0; i < Bends; i++)
            {
                Vector2 at = Run(i), next = Run(i + 1);
                yield return Patch.Band(at, next, Wide(i, .85f), new(.86f, .85f, .9f), Wide(i + 1, .85f));
                yield return Patch.Band(at, next, Wide(i, .38f), new(.8f, .95f, 1.14f), Wide(i + 1, .38f));
            }

            Vector2 Run(int i) => new(x - i * .34f + 1.1f * MathF.Sin(i * .55f + bend), Edge - i * .8f);
            static float Wide(int i, float half) => half * (1 - i / (Bends + 2f));
        }
        foreach (float x in Squares())
            for (int i = 0; i < 3; i++)
            {
                var at = new Vector2(x + 2.8f * i - 3.6f + Noise.Hash((int)x, i, 1), 6.2f + 2.1f * i * (3 - i) / 2 + Noise.Hash((int)x, i, 2));
                yield return Pool(at, new Vector2(1.5f + .8f * Noise.Hash((int)x, i, 3), .42f + .1f * i), new(1.06f, 1.12f, 1.14f));
                yield return Pool(at, new Vector2(1.36f + .8f * Noise.Hash((int)x, i, 3), .34f + .1f * i), new(.62f, .96f, 1.36f));
            }

        // Larger ones are left before the fight, each in a rim of wet sand.
        for (int round = 0; round < Strip.Clearings.Length; round++)
            foreach (var (aside, before, wide) in pools)
                for (int ring = 0; ring < 4; ring++)
                {
                    var tint = ring switch { 0 => new Vector3(.86f, .85f, .9f), 1 => new(.9f, .9f, .94f), 2 => new(.74f, .98f, 1.3f), _ => new Vector3(1.12f, 1.12f, 1.08f) };
                    float size = ring switch { 0 => 1.3f, 1 => 1.14f, 2 => 1, _ => .5f };
                    yield return Pool(new(Strip.Clearings[round] + aside + (ring == 3 ? -.3f : 0), before + (ring == 3 ? .12f : 0)), new Vector2(wide, wide * .4f) * size, tint);
                }

        static Patch Pool(Vector2 at, Vector2 half, Vector3 tint)
        {
            var round = Patch.Round(default, 1, Vector3.One, corners: 16).Outline;
            return new([.. round.Select(corner => at + corner * half)], tint);
        }
    }

    // A compass, drawn into the sand.
    protected override void Emblem(GeometryBuilder shape, int round)
    {
        Vector3 pale = Vector3.Lerp(Land.Earth, cream, .6f), dry = Vector3.Lerp(Land.Earth, cream, .1f), damp = Land.Earth * .95f;
        foreach (float radius in (ReadOnlySpan<float>)[3.2f, 3.6f]) Ring(shape.Paint(pale), radius, radius + .12f, .02f);
        for (int i = 0; i < 8; i++)
        {
            // The long points lie over the short ones.
            bool isLong = i >= 4;
            float length = isLong ? 3 : 1.9f, wide = isLong ? .55f : .6f;
            shape.Push(new Vector3(0, isLong ? .045f : .032f, 0));
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
                Inlay(shape.Paint(side < 0 ? dry : damp), [default, new(side * wide, wide), new(0, length)], i * 90 + (isLong ? 0 : 45));
            shape.Pop();
        }
    }

    protected override void Rim(GeometryBuilder shape, float x, int seed)
    {
        for (int i = 0; i < 2; i++)
            Pile(shape, new(x + 1 + i * 3.6f + 2 * Noise.Hash(i, seed), -Bed, Edge + 3 + 5 * Noise.Hash(i, seed, 1)));
    }

    /// <summary>A post for ships. Weeds show how high the water stands at other times.</summary>
    private static void Pile(GeometryBuilder shape, Vector3 at) =>
        shape
            .Push(at, 0, 0, at.X * 7 % 9 - 4)
            .Paint(weed, weed * .6f)
            .Lathe(Straight, 8, 2, new(.2f, -.1f), new(.18f, .95f))
            .Paint(cream * .9f, Colour.Hex("A07C60"))
            .Lathe(Straight, 8, 3, new(.14f, .9f), new(.14f, 1.5f), new(0, 1.55f))
            .Pop();

    /// <summary>A boat that the sea has left on its side, its keel towards the fight.</summary>
    private static void Aground(GeometryBuilder shape, Vector3 at, float turn, float lean, float size, Vector3 colour)
    {
        Ships.Boat(shape.Push(at, 0, turn, 0, size).Push(default, lean, 0, 0), colour, sails: false);
        shape.Pop().Pop();
    }

    // Tables float, and a cloth makes a sail.
    protected override void Sight(GeometryBuilder shape)
    {
        Furnishings.Table(shape, new(-.95f, 0, 0), .95f, .8f, .65f, Colour.Hex("C88850"));
        Furnishings.Table(shape, new(.98f, 0, 0), .95f, .8f, .65f, Colour.Hex("B87848"));
        shape.Paint("8A5A40").Pole(new(0, .6f, 0), new(0, 3.6f, 0), .09f, .06f).Pole(new(-1.2f, 3.1f, -.05f), new(1.2f, 3.1f, -.05f), .05f);
        for (int i = 0; i < 6; i++)
        {
            var cloth = i % 2 == 0 ? red : cream;
            shape.Paint(cloth, cloth * .85f)
                .Push(new Vector3(i * .4f - 1, 0, 0))
                .Tube(6, 8, [new(0, 3.05f, -.1f), new(0, 2.2f, -.4f), new(0, 1.35f, -.15f)], [.21f, .21f], 1, .25f)
                .Pop();
        }
        shape.Paint(gold).Plate([new(0, 3.6f), new(.7f, 3.78f), new(0, 3.95f)], .03f, .01f);
        Props.Barrel(shape, new(-1.4f, .62f, -.1f), .8f);
        Props.Crate(shape, new(1.45f, .62f, -.1f), 20, .8f);
        shape.Paint(cream, cream * .8f).Ball(new(0, -.02f, -.2f), new Vector3(2.3f, .06f, 1), 20, 4);
    }

    protected override void Nearby(GeometryBuilder shape, int number)
    {
        Props.Crate(shape, new(-.9f, 0, .1f), 12 + number * 25, 1.5f);
        Props.Crate(shape, new(-.7f, .8f, .1f), 40, 1);
        if (number % 2 == 0) Props.Barrel(shape, new(.2f, 0, -.1f), 1.4f);
        // A rope, laid up in rings.
        for (int i = 0; i < 3; i++)
            shape
                .Paint(cream * .9f, cream * .6f)
                .Lathe(20, 4, new(.5f - i * .04f, .02f + i * .13f), new(.6f - i * .04f, .09f + i * .13f), new(.5f - i * .04f, .16f + i * .13f), new(.4f - i * .04f, .09f + i * .13f))
                .Move(new Vector3(1.2f, 0, -.3f));
    }

    protected override void First(GeometryBuilder shape)
    {
        Vector3[] roofs = [red, teal, gold, Colour.Hex("8A78C8"), Colour.Hex("F0905C"), teal];
        Town(shape.Push(new Vector3(0, 1.35f, 5)), roofs);
        shape.Pop();
        for (int i = 0; i < 4; i++)
            Aground(shape, new(-9.4f + i * 5.3f, -Bed + .3f, 6.4f + i % 2 * 1.8f), i % 2 * -34 + 38 - i * 6, 56 + i % 2 * 8, 1.05f, roofs[i]);
        Props.Crate(shape, new(6.6f, 0, -.8f), 20, 1.4f);
        Props.Barrel(shape, new(7.5f, 0, -.7f), 1.3f);
    }

    /// <summary>Two rows of houses, the farther one on a terrace. Steps lead down to the boats.</summary>
    private void Town(GeometryBuilder shape, Vector3[] roofs)
    {
        var wall = Vector3.Lerp(Land.Stone, Land.Earth, .4f);
        shape.Paint(wall * 1.08f, wall * .9f).Box(new(-.6f, -1.75f, 12.3f), new(14.4f, .8f, 2), .1f);
        // Up to here the water stands at other times.
        shape.Paint(weed, mud * .4f).Box(new(-.6f, -1.7f, 12.28f), new(14.45f, .45f, 2.03f), .02f);
        shape.Paint(wall * 1.02f, wall * .65f).Box(new(-1, -.9f, 14.8f), new(10.5f, .8f, 2), .2f);
        Props.Stall(shape.Push(new Vector3(-6.6f, -.95f, 10.9f), 0, 0, 0, .66f), default, 180);
        shape.Pop();
        foreach (int x in (ReadOnlySpan<int>)[-6, 5])
            for (int i = 0; i < 5; i++)
                shape.Paint(cream * .92f, wall * .7f).Box(new(x, -2.16f + i * .28f, 8.9f + i * .3f), new(.9f, .15f, .35f), .02f);
        foreach (
            var (x, z, turn, size, storeys) in (ReadOnlySpan<(float, float, float, float, int)>)
                [
                    (-13, 12, 8, .74f, 1), (-9.5f, 11.7f, -6, .62f, 2), (-2.4f, 11.9f, 5, .8f, 1), (1.4f, 11.6f, -9, .58f, 2),
                    (8.4f, 12, 7, .78f, 1), (11.8f, 11.7f, -12, .6f, 1), (-6, 14.8f, -4, .72f, 1), (4.9f, 14.9f, 10, .68f, 1),
                ]
        )
        {
            int number = (int)(x + 14);
            shape.Push(new Vector3(x, z < 13 ? -.95f : -.1f, z), 0, 0, 0, size);
            House.Build(shape, default, 180 + turn, new(3.3f + number % 3 * .5f, 2.4f), storeys, roofs[number % 6], number,
                detailed: false);
            shape.Pop();
        }
        foreach (float x in (ReadOnlySpan<float>)[-11.3f, -4.3f, 3.4f, 6.7f])
            DistantProps.Tree(shape, new(x, -1, 13), .62f, Land.Leaf, (int)x + 20);
    }

    protected override void Second(GeometryBuilder shape)
    {
        Ships.Galleon(shape.Push(new Vector3(.5f, 0, 8.6f), 0, 8, 0, .74f).Push(default, -7, 0, 3), red);
        shape.Pop().Pop();
        Aground(shape, new(-10, -Bed, 10), 30, 46, 1.2f, teal);
        Props.Barrel(shape, new(6.8f, 0, -.8f), 1.4f);
        Props.Barrel(shape, new(7.6f, 0, -.6f), 1.2f);
    }

    protected override void Third(GeometryBuilder shape)
    {
        for (int i = 0; i < 9; i++)
            Rocks.Boulder(
                shape,
                new(MathF.Sin(i * 2.4f) * (1 + i * .32f), -.75f, 15 + MathF.Cos(i * 2.4f) * (1 + i * .2f)),
                new Vector3(1.5f, 1.2f - i * .09f, 1.3f),
                Land.Stone * .92f,
                i
            );
        shape.Push(new Vector3(0, -.5f, 15), 0, 0, 0, .6f);
        for (int i = 0; i < 5; i++)
        {
            Vector3 band = i % 2 == 0 ? cream : red;
            shape
                .Paint(band, band * new Vector3(.84f, .78f, .84f))
                .Lathe(Straight, 20, 2, new(1.25f - i * .1f, i * .78f), new(1.15f - i * .1f, i * .78f + .78f));
        }
        shape.Paint(iron, iron * .6f).Lathe(Straight, 20, 4, new(.7f, 3.8f), new(1.05f, 3.95f), new(1.05f, 4.1f), new(0, 4.1f));
        shape.Paint(Colour.Hex("FFF6C0"), gold, 0, 1).Lathe(Straight, 14, 3, new(.55f, 4.1f), new(.55f, 4.85f), new(0, 4.85f));
        shape.Paint(red, red * .6f).Lathe(Straight, 16, 3, new(.85f, 4.8f), new(.1f, 5.6f), new(0, 5.7f)).Pop();
        House.Build(shape.Push(new Vector3(2.6f, -.6f, 14.4f), 0, 0, 0, .7f), default, 170, new(2.8f, 1.8f), 1, red, 3, detailed: false);
        shape.Pop();
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            Aground(shape, new(side * 8 - 1, -Bed + .3f, 8 - side * 2), 15 - side * 20, 60, 1.25f, side < 0 ? gold : teal);
        }
    }
}
