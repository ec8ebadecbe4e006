using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>Mayor Mildew's office: the town hall, on which mushrooms grow since he was elected by nobody.</summary>
internal sealed class TownHall(Land land, bool isRaid) : Yard(land, isRaid)
{
    private static readonly Vector3 mildew = Colour.Hex("5CB070"), deep = Colour.Hex("2C6C5C");

    protected override int Sign => 9;

    // It has rained, as it does for him.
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
            Afar.Cottage(shape, new(-2.1f + Noise.Hash(number), -.5f, 5 + Noise.Hash(number, 1)), 14 * Noise.Hash(number, 2) - 7, 1.5f, plaster, Colour.Hex(roofs[number % 6]));
            Afar.Cottage(shape, new(2.5f, -.4f, 6.6f + Noise.Hash(number, 3)), 16 * Noise.Hash(number, 4) - 8, 1.65f, plaster * new Vector3(.98f, .9f, .86f), Colour.Hex(roofs[(number + 2) % 6]));
        }
        else base.Back(shape, number);
        for (int i = 0; i < 4; i++)
        {
            float size = .5f + .45f * Noise.Hash(number, i, 5);
            var leaf = Vector3.Lerp(Land.Leaf, mildew, .5f * Noise.Hash(number, i, 6));
            shape.Paint(Colour.Lighter(leaf, .08f), deep)
                .Ball(new(i * 2 - 3, size * .35f, 3.1f + .3f * Noise.Hash(number, i, 7)), new Vector3(1.15f, size, .6f), 12, 7);
            // Moss creeps over the last stones.
            float low = .12f + .3f * Noise.Hash(number, i, 8);
            shape.Ball(new(i * 2 - 3.2f, Step, .1f - .6f * Noise.Hash(number, i, 9)), new Vector3(.6f + low, low, .4f), 10, 5);
        }
        shape.Paint("8A5A44", "54384C").Pole(new(-4, 0, 2.3f), new(-4, 3.3f, 2.3f), .1f, .07f);
        Afar.Pennants(shape, new(-4, 3.2f, 2.3f), new(4, 3.2f, 2.3f), 14, .5f);
    }

    protected override void Mark(GeometryBuilder shape)
    {
        Vector3 wall = Colour.Hex("F0E0C0"), roof = Colour.Hex("7C5C90");
        shape.Push(new Vector3(0, 0, 1.6f));
        for (int i = 0; i < 3; i++)
            shape.Paint(wall, wall * .72f).Box(new(0, .1f + i * .18f, -1.1f + i * .22f), new(3 - i * .2f, .1f, .5f), .03f);
        for (int i = 0; i < 6; i++)
            shape.Push(new Vector3(i * .92f - 2.3f, .5f, -.5f))
                .Lathe(10, 5, new(.24f, 0), new(.18f, .16f), new(.16f, 1.55f), new(.25f, 1.7f)).Pop();
        shape.Paint(wall * .82f, wall * .55f).Box(new(0, 1.3f, .5f), new(2.75f, 1, .6f), .03f).Paint("5A3848", "3A2438")
            .Box(new(0, 1.05f, -.14f), new(.4f, .65f, .06f), .05f);
        shape.Paint(wall, wall * .8f).Box(new(0, 2.32f, -.1f), new(2.9f, .13f, .75f), .04f).Paint(roof, roof * .65f)
            .Push(new Vector3(0, 2.44f, -.4f)).Plate([new(-2.9f, 0), new(2.9f, 0), new(0, 1.15f)], .55f, .06f).Pop();
        shape.Paint("FFF6DC", "FFE0A0", 0, .5f).Push(new Vector3(0, 2.86f, -1), -90, 0, 0)
            .Lathe(36, 3, new(.4f, 0), new(.36f, .07f), new(0, .08f)).Pop();
        shape.Paint("3A2E50").Box(new(0, 2.98f, -1.1f), new(.035f, .14f, .02f), .01f)
            .Box(new(.1f, 2.86f, -1.1f), new(.12f, .03f, .02f), .01f);
        for (int i = 0; i < 15; i++)
        {
            Vector3 spot = new(Noise.Hash(i, 1) * 5.6f - 2.8f, .6f + 2 * Noise.Hash(i, 2), -.62f);
            shape.Paint(mildew, deep).Ball(spot, new Vector3(.3f + .3f * Noise.Hash(i, 3), .22f, .16f), 9, 5);
        }
        shape.Pop();
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            Plants.Toadstool(shape, new(side * 3.6f, 0, 1), 5.6f, mildew, side + 4);
            Plants.Toadstool(shape, new(side * 4.7f, 0, .2f), 3.2f, Land.Accent, side + 8);
            Plants.Toadstool(shape, new(side * 1.9f, 2.5f, 1.4f), 2.4f, mildew, side + 6);
        }
    }
}
