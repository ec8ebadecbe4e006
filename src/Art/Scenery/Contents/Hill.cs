using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>A fort of logs on the hill that everybody wants to hold, with the holder's flag.</summary>
internal sealed class Hill(Land land) : Yard(land)
{
    private static readonly Vector3 log = Colour.Hex("B07A4C");

    protected override float Inlaid => .12f;
    protected override float Haze => .004f;

    protected override void Floor(GeometryBuilder shape, Vector2 corner, int seed)
    {
        var spots = Spots(corner, 12, seed).ToArray();
        Terrain.Grass(shape, spots.Length, .13f, seed, i => spots[i]);
    }

    // The hilltop: the sun has bleached its grass, and stones mark how far it goes.
    protected override void Emblem(GeometryBuilder shape, int round)
    {
        const float Top = 2.75f;
        const int Stones = 30;
        Vector3 bleached = Vector3.Lerp(Land.Earth, Colour.Hex("F4EC9C"), .5f);
        // Mown towards the fort, in short pieces, as each takes its own light.
        Vector2 from = new(-6, -7), piece = new(.7f, 1.8f);
        for (int row = 0; row < 8; row++)
            for (int i = 0; i < 10; i++)
            {
                var at = from + piece * i + new Vector2(row * 3 - 7, 0);
                Stripe(shape, at, at + piece, .72f, Colours(at.X, at.Y) * new Vector3(.86f, .93f, .84f), .01f);
            }
        shape.Paint(bleached, Vector3.Lerp(Land.Earth, bleached, .45f))
            .Lathe(new LatheShape(1, 1, Straight: true), 40, 3, new(Top, .03f), new(Top * .6f, .055f), new(0, .06f));
        for (int i = 0; i < Stones; i++)
        {
            (float sin, float cos) = MathF.SinCos((i + .5f * Noise.Hash(i, round)) * MathF.Tau / Stones);
            float size = .13f + .09f * Noise.Hash(i, round, 1);
            shape.Paint(Land.Stone * (.9f + .15f * Noise.Hash(i, round, 2)), Land.Stone * .7f)
                .Ball(new(sin * Top, .03f, cos * Top), new Vector3(size * 1.2f, size * .7f, size), 7, 4);
        }
    }

    protected override void Back(GeometryBuilder shape, int number)
    {
        for (int i = 0; i < 10; i++) Stake(shape, new(i * .8f - 3.6f, 0, 3.2f), .3f, 1.3f + .2f * Noise.Hash(number, i));
        base.Back(shape, number);
    }

    protected override void Mark(GeometryBuilder shape)
    {
        shape.Push(new Vector3(0, 0, 1.2f));
        for (int i = 0; i < 9; i++) if (i != 4) Stake(shape, new(i * .62f - 2.5f, 0, -.9f), .32f, 1.7f);
        shape.Paint("5A3838", "3A2438").Box(new(0, .7f, -.8f), new(.34f, .8f, .1f), .04f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            shape.Push(new Vector3(side * 2.7f, 0, -.6f)).Paint(log, log * .6f).Box(new(0, 1.1f, 0), new(.7f, 1.1f, .7f), .08f)
                .Box(new(0, 2.25f, 0), new(.9f, .22f, .9f), .05f);
            shape.Paint(Land.Accent, Land.Accent * .65f).Push(new Vector3(0, 2.45f, 0), 0, 45, 0)
                .Lathe(new LatheShape(1, 1, Straight: true), 4, 2, new(1.3f, 0), new(0, 1)).Pop().Pop();
        }
        shape.Paint(log).Lathe(8, 2, new(.1f, 0), new(.07f, 3.9f));
        shape.Flag = 160;
        shape.Paint(Colour.Lighter(Land.Accent, .15f), Land.Accent * .75f).Push(new Vector3(1.05f, 3.05f, 0))
            .Plate([new(-1, .7f), new(1, .55f), new(.55f, 0), new(1, -.55f), new(-1, -.7f)], .03f, .02f);
        shape.Paint("FFF4DC").Push(new Vector3(-.25f, 0, -.05f)).Plate(Outline.Star(5, .42f, .2f), .03f, .02f).Pop().Pop();
        shape.Flag = 0;
        shape.Pop();
    }

    private static void Stake(GeometryBuilder shape, Vector3 at, float radius, float height) =>
        shape.Push(at).Paint(Colour.Lighter(log, .15f), log * .6f)
            .Lathe(new LatheShape(1, 1, Straight: true), 7, 3, new(radius, 0), new(radius, height), new(0, height + .4f)).Pop();
}
