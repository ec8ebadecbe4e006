using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>For a fair contest: a great pair of scales that hangs level.</summary>
internal sealed class Scales(Land land) : Yard(land)
{
    protected override int Sign => 4;

    protected override void Floor(GeometryBuilder shape, Vector2 corner, int seed) => Lay(shape, corner, 6, 6, seed, .5f);

    protected override void Mark(GeometryBuilder shape)
    {
        shape.Paint("FFD868", "C07A3A", .6f, .08f)
            .Lathe(24, 8, new(1.3f, 0), new(1.2f, .3f), new(.32f, .55f), new(.17f, 1.4f), new(.15f, 3), new(0, 3.1f));
        shape.Ball(new(0, 3.25f, 0), .3f).Tube(10, 12, [new(-2.7f, 2.85f, 0), new(0, 3.05f, 0), new(2.7f, 2.85f, 0)], [.09f, .2f, .09f]);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            shape.Push(new Vector3(side * 2.7f, 0, 0)).Paint("F6E2A0");
            foreach (float x in (ReadOnlySpan<float>)[-1, 0, 1])
                shape.Tube(4, 2, [new(0, 2.85f, 0), new(x, 1.2f, MathF.Abs(x) - 1)], [.035f, .035f]);
            shape.Paint("FFD868", "B86A34", .6f)
                .Lathe(24, 6, new(0, .72f), new(.75f, .85f), new(1.15f, 1.2f), new(1.08f, 1.22f), new(0, .95f));
            Vector3 team = Colour.Hex(side < 0 ? "4A86E0" : "E8584A");
            for (int i = 0; i < 4; i++)
                shape.Paint(Colour.Lighter(team, .2f), team * .75f, .4f)
                    .Ball(new(i % 3 * .5f - .5f, 1.25f + i / 3 * .45f, i % 2 * .2f), .34f, 12, 8);
            shape.Pop();
        }
    }
}
