using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>Feather Day: the archers' range, with arrows in the straw and feathers on a heap.</summary>
internal sealed class Targets(Land land) : Yard(land)
{
    private static readonly string[] rings = ["FFF8E8", "4A78C8", "E8483C", "FFD24A"];

    protected override bool IsPaved => false;
    protected override int Sign => 14;

    protected override void Floor(GeometryBuilder shape, Vector2 corner, int seed)
    {
        var spots = Spots(corner, 11, seed).ToArray();
        Terrain.Grass(shape, spots.Length, .14f, seed, i => spots[i]);
        // White lines to shoot from.
        shape.Paint(Vector3.Lerp(Land.Earth, Vector3.One, .5f)).Box(new(corner.X + 2, .02f, corner.Y + 4), new(.07f, .02f, 4), .01f);
    }

    protected override void Middle(GeometryBuilder shape) => base.Middle(shape.Paint(Chalk));

    // A bow that nobody can bend.
    protected override void First(GeometryBuilder shape)
    {
        shape.Paint("B0703E", "6A4030", .4f)
            .Tube(10, 20,
            [new(-3.1f, .5f, .8f), new(-2.2f, 1.5f, .8f), new(-.5f, 2.4f, .8f), new(0, 2.25f, .8f), new(.5f, 2.4f, .8f),
            new(2.2f, 1.5f, .8f), new(3.1f, .5f, .8f)],
            [.08f, .19f, .22f, .24f, .22f, .19f, .08f]);
        shape.Paint("FFF8E8").Tube(4, 2, [new(-3.05f, .55f, .8f), new(3.05f, .55f, .8f)], [.03f, .03f]).Paint("C88A50", "8A5A3C")
            .Tube(7, 2, [new(0, .3f, .7f), new(0, 3.2f, .7f)], [.07f, .06f]);
        shape.Paint("DCE4F4", "8C98C0", .7f).Push(new Vector3(0, 3.2f, .7f)).Lathe(4, 2, new(.24f, 0), new(0, .55f)).Pop();
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            shape.Push(new Vector3(side * 4.3f, 0, .5f)).Paint("A05C44", "5C3438")
                .Lathe(12, 3, new(.42f, 0), new(.52f, 1.3f), new(.44f, 1.3f));
            for (int i = 0; i < 5; i++)
                shape.Paint("C88A50").Tube(5, 2, [new(i * .15f - .3f, 1, 0), new(i * .2f - .4f, 2.1f, i % 2 * .2f)], [.035f, .035f])
                    .Paint(i % 2 == 0 ? Land.Accent : Vector3.One).Box(new(i * .2f - .4f, 2.05f, i % 2 * .2f), new(.11f, .2f, .02f), .01f);
            shape.Pop();
        }
    }

    protected override void Last(GeometryBuilder shape)
    {
        // Bales, one on the other.
        for (int i = 0; i < 6; i++)
        {
            int row = i < 3 ? 0 : i < 5 ? 1 : 2;
            float x = (i - (row == 0 ? 1 : row == 1 ? 3.5f : 5)) * 2.3f;
            shape.Push(new Vector3(x, .5f + row * .98f, 1.3f), 0, i * 5 - 12, 0).Paint("F4D080", "C8944C")
                .Box(default, new(1.08f, .48f, .7f), .12f).Paint("C8644C");
            foreach (float band in (ReadOnlySpan<float>)[-.5f, .5f]) shape.Box(new(band, 0, 0), new(.05f, .5f, .72f), .02f);
            shape.Pop();
        }
        Target(shape, new(0, .3f, -.1f), .85f, 0);
        Target(shape, new(-3.7f, 0, .4f), .8f, -14);
    }

    protected override void Wayside(GeometryBuilder shape)
    {
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) Target(shape, new(side * 1.6f, 0, .6f), side < 0 ? .9f : .7f, side * 10);
    }

    protected override void Mark(GeometryBuilder shape)
    {
        for (int i = -1; i <= 1; i++) Target(shape, new(i * 3.1f, 0, 1.2f - i * i * .5f), i == 0 ? 1.25f : .95f, i * 12);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            for (int k = 0; k < 12; k++)
                shape.Paint(k % 3 == 0 ? Land.Accent : Vector3.One, Colour.Hex("C0CCE8"))
                    .Push(new Vector3(side * 5 + k % 4 * .4f - .6f, .2f + k / 4 * .22f, k % 3 * .3f - .3f), 0, k * 57, k * 31)
                    .Tube(5, 5, [new(-.5f, 0, 0), default, new(.5f, .1f, 0)], [.02f, .15f, .02f], 1, .3f).Pop();
    }

    private static void Target(GeometryBuilder shape, Vector3 at, float size, float turn)
    {
        shape.Push(at, 0, turn, 0, size).Paint("A8704A", "6A4438");
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            shape.Tube(6, 2, [new(side * 1.1f, 0, 0), new(side * .3f, 2.7f, .4f)], [.1f, .08f]);
        shape.Push(new Vector3(0, 1.45f, 0), -82, 0, 0).Paint("F0CC78", "C89450")
            .Lathe(28, 4, new(0, -.3f), new(1.16f, -.3f), new(1.2f, 0), new(0, .05f));
        for (int ring = 0; ring < rings.Length; ring++)
            shape.Paint(rings[ring]).Lathe(28, 2, new(1.02f - ring * .26f, .06f + ring * .02f), new(0, .08f + ring * .02f));
        for (int arrow = 0; arrow < 3; arrow++)
        {
            Vector3 tip = new(MathF.Sin(arrow * 2.3f + size) * .38f, .1f, MathF.Cos(arrow * 2.3f + size) * .38f);
            shape.Paint("8A5A40").Tube(5, 2, [tip, tip + new Vector3(.1f, 1, .05f)], [.035f, .03f]).Paint("E8F0FF", "90B0E8")
                .Box(tip + new Vector3(.1f, .92f, .05f), new(.13f, .18f, .02f), .01f);
        }
        shape.Pop().Pop();
    }
}
