using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>A friendly match on the village green, around the pole with its ribbons.</summary>
internal sealed class Maypole(Land land) : Yard(land)
{
    private const float Reach = 2.9f;

    protected override bool IsPaved => false;
    protected override int Sign => 11;

    protected override void Floor(GeometryBuilder shape, Vector2 corner, int seed)
    {
        var spots = Spots(corner, 14, seed).ToArray();
        Terrain.Grass(shape, spots.Length, .13f, seed, i => spots[i]);
        for (int i = 0; i < spots.Length; i += 13)
            shape.Paint(i % 2 == 0 ? Land.Accent : Vector3.One)
                .Ball(Terrain.At(spots[i].X, spots[i].Y, .08f), new Vector3(.08f, .04f, .08f), 6, 4);
    }

    protected override void Middle(GeometryBuilder shape) => base.Middle(shape.Paint(Chalk));

    protected override void Mark(GeometryBuilder shape)
    {
        shape.Push(new Vector3(0, 0, 1.4f)).Paint("FFF4DC", "D8B88C").Lathe(10, 2, new(.2f, 0), new(.15f, 3.8f));
        shape.Paint(Land.Leaf, Land.Dark).Push(new Vector3(0, 3.2f, 0))
            .Lathe(20, 4, new(.5f, -.12f), new(.68f, 0), new(.5f, .12f), new(.4f, 0)).Pop();
        for (int i = 0; i < 8; i++)
            shape.Paint(Ribbon(i)).Ball(new(MathF.Sin(i * .79f) * .62f, 3.25f, MathF.Cos(i * .79f) * .62f), .15f, 8, 5);
        for (int i = 0; i < 12; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 12);
            Vector3 end = new(sin * Reach, .9f, cos * Reach * .6f), side = new(cos * .34f, 0, -sin * .34f);
            shape.Paint(Ribbon(i), Ribbon(i) * .8f).Surface(2, 7, false, (u, v) =>
                Vector3.Lerp(new(0, 3.65f, 0), end, v) - new Vector3(0, .9f * v * (1 - v), 0) + side * ((u * 2 - 1) * (.35f + .65f * v)));
            shape.Paint("B07A4C", "7A5040").Lathe(6, 2, new(.07f, 0), new(.06f, 1)).Move(end with { Y = 0 });
        }
        shape.Pop();
    }

    private static Vector3 Ribbon(int i) => Colour.Hex((i % 4) switch { 0 => "F2585C", 1 => "FFD05A", 2 => "4AA8D8", _ => "FFF4DC" });
}
