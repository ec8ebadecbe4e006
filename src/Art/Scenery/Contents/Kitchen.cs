using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>The tower's kitchen: a pot of soup that nobody may criticise.</summary>
internal sealed class Kitchen(Land land) : Hall(land)
{
    protected override int Sign => 13;

    protected override void Floor(GeometryBuilder shape, Vector2 corner, int seed) =>
        Lay(shape, corner, 6, 6, seed, colour: (x, z) => (x + z) % 2 == 0 ? Land.Earth : Vector3.Lerp(Land.Earth, Land.Accent, .28f));

    protected override void Bay(GeometryBuilder shape, int number)
    {
        Furnishings.Shelf(shape, new(0, 2.5f, -.35f), 2.9f, 2, Land.Leaf, number * 100, round: true);
        shape.Paint("7A7490").Push(new Vector3(0, 2.2f, -.4f), 0, 0, 90).Lathe(6, 2, new(.05f, -2.9f), new(.05f, 2.9f)).Pop();
        for (int i = 0; i < 5; i++)
        {
            // Pans on hooks.
            float size = .34f + .16f * Noise.Hash(number, i);
            shape.Push(new Vector3(i * 1.15f - 2.3f, 2.1f, -.45f)).Paint("E89A5C", "A8583C", .7f)
                .Tube(5, 2, [default, new(0, -.7f, 0)], [.05f, .05f]);
            shape.Push(new Vector3(0, -.7f - size, 0), -90, 0, 0)
                .Lathe(16, 4, new(0, .1f), new(size, .1f), new(size * 1.12f, -.1f), new(size, -.1f)).Pop().Pop();
        }
    }

    protected override void Mark(GeometryBuilder shape, int round)
    {
        shape.Push(new Vector3(0, .55f, .6f)).Paint("6C7498", "343858", .6f)
            .Lathe(28, 8, new(.8f, 0), new(1.5f, .3f), new(1.75f, 1), new(1.6f, 1.7f), new(1.78f, 1.85f), new(1.6f, 1.88f));
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            shape.Tube(8, 10, [new(side * 1.6f, 1.5f, 0), new(side * 2.2f, 1.5f, 0), new(side * 2.1f, 1, 0), new(side * 1.7f, 1, 0)],
                [.1f, .12f, .12f, .1f]);
        shape.Paint("FFB454", "E8743A", .5f, .15f).Ball(new(0, 1.8f, 0), new Vector3(1.6f, .18f, 1.6f), 24, 5);
        for (int i = 0; i < 9; i++)
            shape.Paint(i % 3 == 0 ? "8CCB4A" : i % 3 == 1 ? "FF7A3C" : "FFF0C0")
                .Ball(new(MathF.Sin(i * 2.4f) * 1.15f, 1.93f, MathF.Cos(i * 2.4f) * 1.1f), new Vector3(.22f, .1f, .18f), 8, 5);
        shape.Paint("C8884C", "8A5A3C").Tube(8, 4, [new(.3f, 1.6f, 0), new(1, 3, .2f)], [.12f, .1f]).Pop();
        for (int i = 0; i < 9; i++)
            shape.Paint("FFD860", "F0502A", 0, 1)
                .Tube(6, 5, [new(i * .36f - 1.44f, .1f, -.3f + i % 2 * .4f), new(i * .36f - 1.4f, .4f, -.4f),
                new(i * .36f - 1.3f, .72f, -.3f)], [.16f, .17f, .02f]);
        for (int i = 0; i < 5; i++)
            shape.Paint("9A6644", "5A3838").Push(new Vector3(0, .12f, .1f), 0, i * 37 - 70, 90)
                .Lathe(8, 2, new(.15f, -1.5f), new(.15f, 1.5f)).Pop();
    }
}
