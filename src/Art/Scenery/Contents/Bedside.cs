using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>Nightcap's bed: the great pillow, under a moon that has a cap as well.</summary>
internal sealed class Bedside(Land land) : Yard(land)
{
    protected override int Sign => 1;

    // Patches of a quilt, with seams between them.
    protected override void Floor(GeometryBuilder shape, Vector2 corner, int seed) =>
        Lay(shape, corner, 6, 6, seed, colour: (x, z) => ((x + z * 2) % 6) switch
        {
            0 => Land.Earth, 1 => Land.Stone * .94f, 2 => Land.Earth * .78f, 3 => Vector3.Lerp(Land.Earth, Land.Accent, .34f),
            4 => Land.Earth * .92f, _ => Vector3.Lerp(Land.Earth, Colour.Hex("7C9CE8"), .5f),
        });

    protected override void Back(GeometryBuilder shape, int number)
    {
        for (int i = 0; i < 3; i++)
            Landmarks.Cloud(shape, new(i * 3 - 3 + Noise.Hash(number, i), -1.4f, 5 + i * 2), 2 + Noise.Hash(number, i, 1), number + i);
        for (int i = 0; i < 2; i++)
            shape.Paint("FFF8D8", "FFE08C", 0, .9f).Push(new Vector3(i * 4 - 2, 2.2f + 1.2f * Noise.Hash(number, i, 2), 6), 0, 0, i * 24)
                .Plate(Outline.Star(5, .3f, .14f), .05f, .03f).Pop();
    }

    protected override void First(GeometryBuilder shape)
    {
        // Sheep, which have been counted.
        for (int i = 0; i < 5; i++)
        {
            shape.Push(new Vector3(i * 1.9f - 3.8f, i == 2 ? 1.2f : 0, .9f), 0, 70, i == 2 ? 12 : 0, 1.1f).Paint("FFFFFF", "B8BCE8");
            for (int k = 0; k < 7; k++)
                shape.Ball(new(MathF.Sin(k * 2.4f) * .25f, .95f + MathF.Cos(k * 1.7f) * .18f, k * .16f - .45f), .42f, 10, 7);
            shape.Paint("6C5C8C", "443C68").Ball(new(0, 1.05f, -.95f), new Vector3(.24f, .3f, .32f), 10, 7);
            for (int leg = 0; leg < 4; leg++) shape.Box(new(leg % 2 * .5f - .25f, .28f, leg / 2 * .7f - .35f), new(.08f, .3f, .08f), .03f);
            shape.Pop();
        }
    }

    protected override void Mark(GeometryBuilder shape)
    {
        Vector3 wood = Colour.Hex("A86C50"), linen = Colour.Hex("FFF8FF"), shade = Colour.Hex("A8ACE8");
        shape.Push(new Vector3(0, 0, 1.2f)).Paint(Colour.Lighter(linen, .1f), shade).Push(new Vector3(0, 1.45f, 0), -16, 0, 4)
            .Ball(default, new Vector3(2.3f, 1.35f, .75f), 64, 22, .72f);
        // Striped ticking.
        foreach (ref Vertex v in shape.LastShape)
            v.Colour = Colour.Pack(Colour.Unpack(v.Colour) * Vector3.Lerp(Vector3.One, new(.66f, .68f, .95f), Curve.Smooth(.1f, .6f, MathF.Sin(v.Position.X * 4.4f))));
        shape.Paint(Land.Accent, Land.Accent * .7f);
        var piping = new Vector3[17];
        for (int i = 0; i < 17; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 16);
            piping[i] = new(MathF.Sign(cos) * MathF.Pow(MathF.Abs(cos), .72f) * 2.31f, MathF.Sign(sin) * MathF.Pow(MathF.Abs(sin), .72f) * 1.36f, 0);
        }
        shape.Tube(6, 48, piping, [.07f, .07f]);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            foreach (int up in (ReadOnlySpan<int>)[-1, 1])
                shape.Tube(6, 5, [new(side * 2.05f, up * 1.1f, 0), new(side * 2.4f, up * 1.35f, 0), new(side * 2.5f, up * 1.05f, 0)],
                    [.08f, .16f, .05f]);
        shape.Push(new Vector3(0, .1f, -.78f)).Plate(Outline.Star(5, .55f, .25f), .05f, .03f).Pop().Pop();
        shape.Paint(wood, wood * .6f).Box(new(0, 1.4f, 1), new(3.3f, 1.4f, .15f), .08f)
            .Push(new Vector3(0, 2.6f, 1)).Plate(Outline.Mirrored(new(0, 1.15f), new(1.3f, .95f), new(2.4f, .5f), new(3.2f, .15f), new(3.2f, -.2f)), .14f, .05f).Pop();
        // Carved through, so that the night shines in.
        for (int i = -2; i <= 2; i++)
            shape.Paint("FFF2B4", "FFD468", 0, .8f).Push(new Vector3(i * 1.1f, 3.12f - i * i * .14f, .82f), 0, 0, i * 14)
                .Plate(Outline.Star(5, i == 0 ? .34f : .22f, i == 0 ? .15f : .1f), .03f, .02f).Pop();
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            shape.Push(new Vector3(side * 3.4f, 0, .9f)).Lathe(12, 6, new(.34f, 0), new(.24f, .4f), new(.24f, 2.6f), new(.36f, 2.8f))
                .Paint("FFD468", "C8843C", .6f).Ball(new(0, 3.1f, 0), .34f, 12, 8).Paint(wood, wood * .6f).Pop();
        shape.Pop();
        // A candle for whoever must stay awake.
        shape.Push(new Vector3(-4.8f, 0, .3f)).Paint("8C7CD0", "54488C", .5f)
            .Lathe(16, 4, new(.8f, 0), new(.85f, .2f), new(.3f, .25f), new(.3f, .5f)).Paint("FFF8E8", "E0C8B8")
            .Lathe(12, 2, new(.27f, .3f), new(.25f, 1.7f)).Paint("FFF0A0", "FF9C38", 0, 1)
            .Ball(new(0, 2.1f, 0), new Vector3(.2f, .42f, .2f), 10, 8).Pop();
    }
}
