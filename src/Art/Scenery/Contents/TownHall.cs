using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>Mayor Mildew's office: the town hall, on which mushrooms grow since he was elected by nobody.</summary>
internal sealed class TownHall(Land land) : Yard(land)
{
    private static readonly Vector3 mildew = Colour.Hex("5CB070"), deep = Colour.Hex("2C6C5C");

    protected override int Sign => 9;

    // Puddles: it rains wherever the mayor is.
    protected override IEnumerable<Patch> Patches()
    {
        foreach (float x in Strip.Clearings.ToArray())
        {
            foreach (var (at, size) in new (Vector2, float)[] { (new(-8.2f, 4.6f), 1.1f), (new(-7.2f, 5.2f), .7f), (new(8.6f, 5.4f), .9f), (new(-8.8f, -4.6f), 1.2f) })
                yield return Patch.Round(new Vector2(x, 0) + at * ViewSide, size, new(.78f, .86f, .98f), corners: 14);
        }
    }

    protected override void Floor(GeometryBuilder shape, Vector2 corner, int seed)
    {
        // Moss grows in cushions where nobody walks.
        for (int i = 0; i < 9; i++)
        {
            var at = corner + new Vector2(Noise.Hash(i, seed, 1), Noise.Hash(i, seed, 2)) * Square;
            if (Strip.Outside(at.X, at.Y) < -.5f || at.Y * ViewSide > Rear) continue;
            float half = .16f + .3f * Noise.Hash(i, seed, 3);
            shape.Paint(Vector3.Lerp(Land.Earth, mildew, .6f), Vector3.Lerp(Land.Earth, deep, .4f))
                .Ball(new(at.X, .05f, at.Y), new Vector3(half, .07f, half * .6f), 9, 3)
                .Ball(new(at.X + half, .05f, at.Y + .1f), new Vector3(half * .5f, .05f, half * .4f), 8, 3);
        }
        Crack(shape, corner, seed);
        Lay(shape, corner, 5, 6, seed, .5f, (x, z) => Noise.Hash(x + seed, z) switch
        {
            < .14f => Vector3.Lerp(Land.Earth, mildew, .32f),
            < .34f => Vector3.Lerp(Land.Earth, Colour.Hex("C0704C"), .36f),
            < .52f => Vector3.Lerp(Land.Earth, Colour.Hex("7C84A8"), .28f),
            < .70f => Land.Earth * 1.08f,
            _ => Land.Earth * .96f,
        });
    }

    // The town dances in rounds here, or used to.
    protected override void Emblem(GeometryBuilder shape, int round)
    {
        const float Joints = .062f, Outer = 4.25f, Stones = .88f;
        Vector3 pale = Vector3.Lerp(Land.Earth, Colour.Hex("FFF0D0"), .42f), green = Vector3.Lerp(Land.Earth, mildew, .62f) * .84f;
        // A carpet for whoever comes out of the town hall, which is he alone.
        Vector2 steps = new(1.2f * ViewSide, (Rear - .1f) * ViewSide), end = new(.5f * ViewSide, 4.1f * ViewSide);
        foreach (var (half, colour, layer) in (ReadOnlySpan<(float, string, int)>)[(1.3f, "E8B450", 0), (1.18f, "4C4C94", 1), (.92f, "E8B450", 2), (.86f, "5C60B0", 3)])
            Stripe(shape, steps, end, half, Colour.Hex(colour), .07f + layer * .008f);
        shape.Paint(Land.Earth * .66f).Lathe(Straight, 40, 1, new(Outer, Joints), new(0, Joints)).Push(new Vector3(0, Joints / 2, 0));
        for (int ring = 0; ring < 5; ring++)
            Terrain.Paving(shape, default, .8f + ring * .75f, .9f + ring * .75f, Stones, ring % 2 == 0 ? pale : green, ring + round * 9);
        shape.Pop().Paint(green, green * .7f).Lathe(Straight, 16, 2, new(.5f, Joints), new(.44f, .085f), new(0, .085f));
    }

    // Posters that nobody asked for.
    protected override void First(GeometryBuilder shape)
    {
        shape.Paint("A8704A", "6A4438").Box(new(0, 1.9f, 1), new(2.9f, 1.1f, .08f), .05f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) shape.Box(new(side * 2.6f, 1.2f, 1.1f), new(.12f, 1.3f, .12f), .04f);
        for (int i = 0; i < 4; i++)
        {
            shape.Push(new Vector3(i * 1.35f - 2, 1.9f + .1f * MathF.Sin(i * 2), .86f), 0, 0, i * 7 - 9).Paint("FFF4D8", "E8D0A8")
                .Box(default, new(.56f, .8f, .02f), .01f);
            shape.Paint(mildew, deep).Push(new Vector3(0, .1f, -.04f))
                .Plate(Outline.Mirrored(new(0, .45f), new(.36f, .3f), new(.44f, 0), new(.12f, 0), new(.12f, -.35f)), .02f, .01f).Pop()
                .Paint("D8445C").Box(new(0, -.55f, -.03f), new(.4f, .07f, .01f), .005f).Pop();
        }
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            Plants.Toadstool(shape, new(side * 4.1f, 0, .7f), 5, side < 0 ? mildew : Land.Accent, side + 4);
    }

    // The town around its square: houses shoulder to shoulder, behind a hedge that nobody trims.
    protected override void Back(GeometryBuilder shape, int number)
    {
        string[] roofs = ["E88450", "3CA094", "8C64C0", "E8B040", "5084C8", "D85C60"];
        Vector3 plaster = Colour.Hex("FFEED0");
        // The town hall hides what is behind it.
        if (number is not (99 or 100))
        {
            DistantProps.Cottage(shape, new(-2.1f + Noise.Hash(number), -.5f, 5 + Noise.Hash(number, 1)), 14 * Noise.Hash(number, 2) - 7, 1.5f, plaster, Colour.Hex(roofs[number % 6]));
            DistantProps.Cottage(shape, new(2.5f, -.4f, 6.6f + Noise.Hash(number, 3)), 16 * Noise.Hash(number, 4) - 8, 1.65f, plaster * new Vector3(.98f, .9f, .86f), Colour.Hex(roofs[(number + 2) % 6]));
        }
        else base.Back(shape, number);
        for (int i = 0; i < 4; i++)
        {
            float size = .5f + .45f * Noise.Hash(number, i, 5);
            var leaf = Vector3.Lerp(Land.Leaf, mildew, .5f * Noise.Hash(number, i, 6));
            shape.Paint(Colour.Lighter(leaf, .08f), deep)
                .Ball(new(i * 2 - 3, size * .35f, 3.1f + .3f * Noise.Hash(number, i, 7)), new Vector3(1.15f, size, .6f), 12, 7);
            // What nobody trims blooms.
            for (int flower = 0; flower < 5; flower++)
            {
                float aside = (flower - 2) * .36f, up = .2f + .5f * Noise.Hash(number, i, flower + 10);
                float front = MathF.Sqrt(MathF.Max(0, 1 - aside * aside - up * up));
                var petals = (flower + i + number) % 3 == 0 ? Colour.Hex("FFF4E4") : flower % 2 == 0 ? Land.Accent : Colour.Hex("FFD05A");
                DistantProps.Blossom(shape, new(i * 2 - 3 + aside * 1.15f, size * (.35f + up), 3.12f - .62f * front), .13f, petals);
            }
            // Moss creeps over the last stones.
            float low = .12f + .3f * Noise.Hash(number, i, 8);
            Vector3 cushion = new(i * 2 - 3.2f, Step, .1f - .6f * Noise.Hash(number, i, 9));
            shape.Paint(Colour.Lighter(leaf, .08f), deep).Ball(cushion, new Vector3(.4f + low * .8f, low * .7f, .34f), 10, 5);
            for (int flower = 0; flower < 3; flower++)
                DistantProps.Blossom(shape, cushion + new Vector3((flower - 1) * .27f, low * (flower == 1 ? .66f : .5f), -.2f), .09f, flower == 1 ? Colour.Hex("FFF4E4") : Land.Accent);
        }
        shape.Paint("8A5A44", "54384C").Pole(new(-4, 0, 2.3f), new(-4, 3.3f, 2.3f), .1f, .07f);
        DistantProps.Pennants(shape, new(-4, 3.2f, 2.3f), new(4, 3.2f, 2.3f), 14, .5f);
    }

    protected override void Mark(GeometryBuilder shape)
    {
        Vector3 wall = Colour.Hex("F4E4C4"), roof = Colour.Hex("8A64B4"), gold = Colour.Hex("FFCB52");
        shape.Push(new Vector3(0, 0, 1.6f));
        for (int i = 0; i < 3; i++)
            shape.Paint(wall, wall * .72f).Box(new(0, .1f + i * .18f, -1.1f + i * .22f), new(3 - i * .2f, .1f, .5f), .03f);
        Hall(shape, wall);
        for (int i = 0; i < 6; i++)
            shape.Paint(wall, wall * new Vector3(.74f, .7f, .78f)).Push(new Vector3(i * .92f - 2.3f, .5f, -.5f))
                .Lathe(12, 5, new(.24f, 0), new(.18f, .16f), new(.15f, 1.5f), new(.23f, 1.62f)).Box(new(0, 1.69f, 0), new(.26f, .05f, .26f), .02f).Pop();
        shape.Paint(wall, wall * .8f).Box(new(0, 2.32f, -.1f), new(2.9f, .13f, .75f), .04f);
        for (int i = 0; i < 17; i++) shape.Paint(wall * .86f, wall * .62f).Box(new(i * .34f - 2.72f, 2.23f, -.88f), new(.09f, .06f, .05f), .01f);
        Roof(shape, roof);
        Gable(shape, wall, roof, gold);
        Moss(shape);
        shape.Pop();
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            Props.Lamp(shape, new(side * 2.75f, 0, -.35f));
            Plants.Toadstool(shape, new(side * 3.6f, 0, 1), 5.6f, mildew, side + 4);
            Plants.Toadstool(shape, new(side * 4.7f, 0, .2f), 3.2f, Land.Accent, side + 8);
            Plants.Toadstool(shape, new(side * 2.3f, 2.5f, 1.2f), 1.7f, side < 0 ? Land.Accent : mildew, side + 6);
        }
    }

    /// <summary>Behind the columns: a great door between lit windows, and his colours.</summary>
    private static void Hall(GeometryBuilder shape, Vector3 wall)
    {
        Vector3 wood = Colour.Hex("7A4A52"), cloth = Colour.Hex("5C60B0"), gold = Colour.Hex("E8B450");
        shape.Paint(wall * .86f, wall * new Vector3(.58f, .54f, .62f)).Box(new(0, 1.3f, .5f), new(2.75f, 1, .6f), .03f);
        shape.Paint(wall, wall * .7f).Box(new(0, 1.18f, -.12f), new(.44f, .78f, .05f), .03f)
            .Paint(wood, wood * .55f).Box(new(0, 1.08f, -.17f), new(.34f, .66f, .05f), .03f)
            .Paint(wood * .5f).Box(new(0, 1.08f, -.225f), new(.012f, .62f, .01f), .004f)
            .Paint(gold, gold * .7f, .7f).Ball(new(-.07f, 1.02f, -.24f), .04f, 8, 6).Ball(new(.07f, 1.02f, -.24f), .04f, 8, 6);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            shape.Push(new Vector3(side * .92f, 1.28f, -.12f)).Paint(wall, wall * .7f).Box(default, new(.27f, .5f, .04f), .02f)
                .Paint("FFF0B0", "FFC05C", 0, .6f).Box(new(0, 0, -.04f), new(.2f, .42f, .02f), .01f)
                .Paint(wood * .8f).Box(new(0, 0, -.065f), new(.016f, .42f, .01f), .004f).Box(new(0, .1f, -.065f), new(.2f, .016f, .01f), .004f).Pop();
            shape.Push(new Vector3(side * 1.84f, 1.4f, -.2f)).Paint(gold, gold * .7f).Plate([new(-.25f, .62f), new(.25f, .62f), new(.25f, -.5f), new(0, -.72f), new(-.25f, -.5f)], .02f, .01f)
                .Push(new Vector3(0, .02f, -.02f)).Paint(cloth, cloth * .7f).Plate([new(-.2f, .57f), new(.2f, .57f), new(.2f, -.46f), new(0, -.64f), new(-.2f, -.46f)], .02f, .01f).Pop()
                // The mayor's sign is a mushroom, of course.
                .Paint(mildew, deep).Ball(new(0, .1f, -.05f), new Vector3(.14f, .1f, .03f), 12, 6).Paint("FFF4DC", "D8C8A8").Box(new(0, -.05f, -.05f), new(.045f, .1f, .02f), .01f).Pop();
        }
    }

    /// <summary>A slope that looks to the square, with each tile for itself.</summary>
    private static void Roof(GeometryBuilder shape, Vector3 roof)
    {
        const int Rows = 6;
        const float Steep = 52;
        shape.Paint(roof * .7f, roof * .5f).Push(new Vector3(0, 2.42f, .5f)).Plate([new(-3.05f, 0), new(3.05f, 0), new(2.2f, 1.3f), new(-2.2f, 1.3f)], .2f, .02f).Pop();
        for (int row = 0; row < Rows; row++)
        {
            float half = 3.1f - row * .15f, up = row * .245f;
            shape.Push(new Vector3(0, 2.66f + up, -.62f + up / MathF.Tan(Steep * Curve.Degree)), -Steep, 0, 0);
            shape.Paint(roof * .74f, roof * .5f).Box(default, new(half, .045f, .2f), .02f);
            DistantProps.Tiles(shape, half, 15 - row / 2, row, Colour.Lighter(roof, .26f), roof * .92f);
            shape.Pop();
        }
        // Boards along its edges, where the rows end.
        shape.Paint(roof * .86f, roof * .5f).Box(new(0, 4.12f, .58f), new(2.3f, .08f, .12f), .04f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            shape.Tube(6, 2, [new(side * 3.12f, 2.5f, -.8f), new(side * 2.28f, 4.12f, .52f)], [.1f, .09f]);
    }

    /// <summary>In front of the roof, with the clock that he has stopped.</summary>
    private static void Gable(GeometryBuilder shape, Vector3 wall, Vector3 roof, Vector3 gold)
    {
        const float Half = 1.62f, High = 1.32f;
        float slope = MathF.Atan2(High, Half) / Curve.Degree, length = MathF.Sqrt(Half * Half + High * High) / 2;
        shape.Push(new Vector3(0, 2.45f, -.82f)).Paint(wall * .96f, wall * new Vector3(.78f, .72f, .8f)).Plate([new(-Half, 0), new(Half, 0), new(0, High)], .3f, .03f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            shape.Push(new Vector3(side * Half / 2, High / 2 + .05f, -.05f), 0, 0, side * -slope)
                .Paint(wall, wall * .76f).Box(new(0, .02f, 0), new(length + .12f, .06f, .28f), .02f);
            for (int i = 0; i < 7; i++)
                shape.Paint(Colour.Lighter(roof, .1f + .16f * Noise.Hash(i, side)), roof * .64f)
                    .Box(new((i - 3) * (length * 2 + .2f) / 7, .12f, -.02f), new(length / 7 + .01f, .055f, .34f), .03f);
            shape.Pop();
        }
        shape.Paint(gold, gold * .6f, .8f).Ball(new(0, High + .3f, -.02f), .1f, 12, 8).Lathe(8, 3, new(.05f, High + .1f), new(.03f, High + .6f), new(0, High + .66f));
        Clock(shape.Push(new Vector3(0, .5f, -.2f)), gold);
        shape.Pop().Pop();
    }

    private static void Clock(GeometryBuilder shape, Vector3 gold)
    {
        Vector3 ink = Colour.Hex("3A2E50");
        shape.Push(default, -90, 0, 0).Paint(gold, gold * new Vector3(.72f, .52f, .42f), .8f).Lathe(36, 5, new(.46f, 0), new(.46f, .08f), new(.42f, .12f), new(.36f, .1f), new(.36f, .05f))
            .Paint("FFFAEA", "FFE8B8", 0, .3f).Lathe(36, 2, new(.37f, .05f), new(.36f, .07f), new(0, .07f)).Pop();
        for (int hour = 0; hour < 12; hour++)
            shape.Push(default, 0, 0, hour * 30).Paint(ink).Box(new(0, .3f, -.085f), hour % 3 == 0 ? new(.034f, .055f, .02f) : new(.02f, .034f, .02f), .004f).Pop();
        shape.Push(default, 0, 0, 52).Paint(ink).Box(new(0, .08f, -.1f), new(.026f, .12f, .012f), .006f).Pop()
            .Push(default, 0, 0, -8).Box(new(0, .11f, -.11f), new(.018f, .17f, .012f), .006f).Pop()
            .Paint("E8506C", "A02C4C").Ball(new(0, 0, -.12f), .04f, 10, 6);
    }

    /// <summary>In cushions on the steps and around the columns, and in strands from the ledge.</summary>
    private static void Moss(GeometryBuilder shape)
    {
        for (int i = 0; i < 12; i++)
        {
            float x = Noise.Hash(i, 1) * 5.6f - 2.8f, size = .1f + .12f * Noise.Hash(i, 3);
            shape.Paint(Vector3.Lerp(mildew, Colour.Hex("A8D860"), .5f * Noise.Hash(i, 2)), deep)
                .Ball(new(x, .24f + i % 3 * .18f, i % 3 * .22f - 1.5f), new Vector3(size * 1.6f, size * .7f, size), 9, 5)
                .Ball(new(x * .98f, 2.44f, -.86f), new Vector3(size * 1.9f, size * .6f, size * .8f), 9, 5);
            shape.Tube(5, 4, [new(x * .98f, 2.42f, -.9f), new(x * .98f + .03f, 2.3f - size, -.93f), new(x * .98f, 2.2f - size * 2.4f, -.92f)], [size * .3f, size * .22f, .01f]);
        }
    }
}
