using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>Feather Day: the archers' range, with arrows in the straw and feathers on a heap.</summary>
internal sealed class Targets(Land land) : Yard(land)
{
    private static readonly string[] rings = ["FFF8E8", "4A78C8", "E8483C", "FFD24A"];

    protected override int Sign => 14;

    protected override void Floor(GeometryBuilder shape, Vector2 corner, int seed)
    {
        var spots = Spots(corner, 11, seed).ToArray();
        Terrain.Grass(shape, spots.Length, .14f, seed, i => spots[i]);
        // White lines to shoot from.
        shape.Paint(Vector3.Lerp(Land.Earth, Vector3.One, .5f)).Box(new(corner.X + 2, .02f, corner.Y + 4), new(.07f, .02f, 4), .01f);
    }

    protected override void Mark(GeometryBuilder shape, int round)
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
