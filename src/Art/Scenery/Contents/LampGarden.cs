using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>The Lady's trial: a hundred lamps in the evening, and one that isn't lit.</summary>
internal sealed class LampGarden(Land land) : Yard(land)
{
    private static readonly string[] papers = ["FFB050", "FF7C6C", "FFD86C", "FF94B8"];

    protected override int Sign => 10;

    protected override void Floor(GeometryBuilder shape, Vector2 corner, int seed) => Lay(shape, corner, 6, 8, seed, .5f);

    protected override void Back(GeometryBuilder shape, int number)
    {
        for (int i = 0; i < 7; i++)
            Lamp(shape, new(i * 1.15f - 3.5f, 2.2f + 1.3f * Noise.Hash(number, i), 2.6f + 2 * Noise.Hash(number, i, 1)),
                .3f + .12f * Noise.Hash(number, i, 2), papers[(number + i) % 4]);
        shape.Paint(Land.Stone, Land.Stone * .6f).Box(new(0, .2f, 3), new(4, .22f, .3f), .07f);
        base.Back(shape, number);
    }

    protected override void Wayside(GeometryBuilder shape)
    {
        for (int i = -1; i <= 1; i++)
            Lamp(shape, new(i * 1.9f, .75f, .5f + i * i * .3f), i == 0 ? .85f : .6f, papers[i + 1]);
    }

    protected override void Mark(GeometryBuilder shape)
    {
        Vector3 wood = Colour.Hex("B0485C");
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            shape.Paint(wood, wood * .55f).Lathe(10, 3, new(.24f, 0), new(.17f, .3f), new(.15f, 3.5f))
                .Move(new Vector3(side * 3.6f, 0, .9f));
        shape.Tube(10, 10, [new(-4.4f, 3.75f, .9f), new(0, 3.45f, .9f), new(4.4f, 3.75f, .9f)], [.19f, .17f, .19f]);
        Lamp(shape, new(-2.2f, 2.15f, .7f), .78f, papers[0]);
        Lamp(shape, new(2.2f, 2.15f, .7f), .78f, papers[1]);
        Lamp(shape, new(0, 1.85f, .6f), 1.02f, null);
    }

    /// <summary>A paper lamp with a rod at its top; grey when it isn't lit.</summary>
    private static void Lamp(GeometryBuilder shape, Vector3 at, float size, string? paper)
    {
        var light = Colour.Hex(paper ?? "6C6C98");
        shape.Push(at, 0, 0, 0, size)
            .Paint(Colour.Lighter(light, paper is null ? .05f : .45f), light * (paper is null ? .6f : 1), 0, paper is null ? 0 : .85f)
            .Ball(default, new Vector3(1, .82f, 1), 16, 9);
        shape.Paint("5C3448").Lathe(12, 2, new(.42f, .72f), new(.42f, .9f)).Lathe(12, 2, new(.42f, -.9f), new(.42f, -.72f))
            .Tube(4, 2, [new(0, .9f, 0), new(0, 1.7f, 0)], [.04f, .04f]).Tube(5, 2, [new(0, -.85f, 0), new(0, -1.4f, 0)], [.07f, .1f])
            .Pop();
    }
}
