using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>Between tall hedges, before a gate of roses with a sleeping statue on either side.</summary>
internal sealed class HedgeMaze(Land land) : Yard(land)
{
    protected override int Sign => 4;

    protected override void Floor(GeometryBuilder shape, Vector2 corner, int seed) => Lay(shape, corner, 7, 7, seed, .5f, (x, z) =>
        Vector3.Lerp(Land.Earth, Land.Light, Noise.Hash(x + seed, z) < .16f ? .7f : 0));

    protected override void Back(GeometryBuilder shape, int number)
    {
        // Rows of different depth, with corners that lead on.
        for (int row = 0; row < 3; row++)
        {
            Vector3 leaf = Vector3.Lerp(Land.Leaf, Land.Fog, row * .2f);
            float gap = Noise.Hash(number, row) * 4 - 2, high = 1.15f + row * .3f, z = 3.4f + row * 3;
            shape.Paint(Vector3.Lerp(leaf, Land.Light, .4f), leaf * .55f).Box(new(gap - 2.9f, high, z), new(2.3f, high, .5f), .22f)
                .Box(new(gap + 2.9f, high, z), new(2.3f, high, .5f), .22f).Box(new(gap - .9f, high, z + 1.3f), new(.4f, high, 1.2f), .2f);
        }
        for (int i = 0; i < 9; i++)
            shape.Paint(Land.Accent, null, 0, .3f)
                .Ball(new(Noise.Hash(number, i, 1) * 8 - 4, .4f + 1.7f * Noise.Hash(number, i, 2), 2.85f), .13f, 7, 5);
    }

    protected override void Mark(GeometryBuilder shape)
    {
        Vector3[] bow = [.. Enumerable.Range(0, 13)
            .Select(static i => new Vector3(-1.45f * MathF.Cos(i * MathF.PI / 12), 1.2f + 1.75f * MathF.Sin(i * MathF.PI / 12), .9f))];
        shape.Paint(Land.Light, Land.Leaf * .6f).Tube(12, 18, [new(-1.45f, 0, .9f), .. bow, new(1.45f, 0, .9f)], [.48f, .48f]);
        for (int i = 0; i < 34; i++)
        {
            Vector3 spot = bow[i % 13] + new Vector3(.5f * Noise.Hash(i, 1) - .25f, .7f * Noise.Hash(i, 2) - .3f, -.42f);
            var rose = Colour.Hex((i % 3) switch { 0 => "FF5C84", 1 => "FFB0C8", _ => "FFF0F4" });
            shape.Paint(rose, rose * .78f, 0, .12f).Ball(spot, .17f + .07f * Noise.Hash(i, 3), 9, 6);
        }
        shape.Paint(Land.Accent, Land.Fog, 0, .7f).Box(new(0, 1.4f, 2), new(1.2f, 1.4f, .05f), .02f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) Sleeper(shape, new(side * 3.3f, 0, .7f), side);
    }

    /// <summary>A stone cat that has rolled itself up on its plinth.</summary>
    private void Sleeper(GeometryBuilder shape, Vector3 at, int side)
    {
        Vector3 stone = Land.Stone, shade = stone * .62f;
        shape.Push(at, 0, side * 14, 0).Paint(stone * .95f, shade).Box(new(0, .5f, 0), new(.95f, .5f, .7f), .08f)
            .Box(new(0, 1.02f, 0), new(1.08f, .1f, .82f), .05f).Paint(Colour.Lighter(stone, .2f), shade);
        shape.Ball(new(side * .15f, 1.5f, .05f), new Vector3(.85f, .48f, .6f), 16, 9)
            .Ball(new(side * -.6f, 1.55f, -.3f), new Vector3(.4f, .36f, .36f), 12, 8);
        foreach (int ear in (ReadOnlySpan<int>)[-1, 1])
            shape.Push(new Vector3(side * -.6f + ear * .2f, 1.85f, -.28f)).Lathe(5, 2, new(.15f, 0), new(0, .26f)).Pop();
        shape.Tube(8, 10, [new(side * .9f, 1.3f, 0), new(side * .7f, 1.3f, -.6f), new(0, 1.28f, -.72f), new(side * -.5f, 1.25f, -.7f)],
            [.13f, .15f, .14f, .08f]).Pop();
    }
}
