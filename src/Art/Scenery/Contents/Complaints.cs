using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>The Grumble King's hall: a throne far too large, among all the letters that nobody answered.</summary>
internal sealed class Complaints(Land land, bool isRaid) : Hall(land, isRaid)
{
    protected override int Sign => 6;

    protected override void Floor(GeometryBuilder shape, Vector2 corner, int seed) =>
        Lay(shape, corner, 5, 5, seed, colour: (x, z) => (x + z) % 2 == 0 ? Land.Earth : Land.Earth * .84f);

    protected override void Bay(GeometryBuilder shape, int number)
    {
        Furnishings.Curtain(shape, new(-2.4f, 4.4f, -.25f), 4.8f, 3.6f, Land.Accent, 5);
        shape.Paint("FFD460", "C07C34", .5f).Push(new Vector3(0, 2.8f, -.5f))
            .Plate([new(-.7f, -.5f), new(.7f, -.5f), new(.85f, .5f), new(.36f, .05f), new(0, .7f), new(-.36f, .05f), new(-.85f, .5f)],
            .05f, .03f).Pop();
    }

    protected override void Mark(GeometryBuilder shape, int round)
    {
        Vector3 gold = Colour.Hex("FFD060"), bronze = Colour.Hex("B46C34"), velvet = Colour.Hex("D03C58");
        shape.Push(new Vector3(0, 0, 1.4f));
        for (int i = 0; i < 2; i++)
            shape.Paint(Land.Leaf, Land.Leaf * .6f).Box(new(0, .12f + i * .24f, -.3f + i * .2f), new(2.5f - i * .4f, .13f, 1.2f), .04f);
        shape.Paint(gold, bronze, .6f).Box(new(0, 2.2f, .5f), new(1.3f, 1.7f, .2f), .12f, new(.86f, 1))
            .Box(new(0, .85f, -.1f), new(1.3f, .4f, .75f), .08f);
        shape.Paint(Colour.Lighter(velvet, .1f), velvet * .65f).Box(new(0, 2.2f, .28f), new(1, 1.3f, .1f), .09f, new(.84f, 1))
            .Ball(new(0, 1.3f, -.1f), new Vector3(1.05f, .22f, .7f), 16, 7, .7f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            shape.Paint(gold, bronze, .6f).Box(new(side * 1.38f, 1.45f, -.1f), new(.18f, .5f, .75f), .08f)
                .Ball(new(side * 1.38f, 2, -.75f), .27f, 12, 8).Ball(new(side * 1.12f, 4, .5f), .28f, 12, 8);
        }
        shape.Pop();
        Furnishings.Crown(shape, new(0, 3.75f, 1.9f), .62f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            Vector3 heap = new(side * 3.6f, 0, .7f);
            shape.Paint("F4E4C4", "C0A490").Ball(heap, new Vector3(1.35f, 1.5f, 1), 12, 7);
            for (int i = 0; i < 17; i++)
            {
                (float sin, float cos) = MathF.SinCos(i * 2.4f);
                float up = 1.5f - i * .085f, out_ = MathF.Sqrt(MathF.Max(0, 1 - up * up / 2.4f)) * 1.35f;
                Furnishings.Sheet(shape, heap + new Vector3(sin * out_, up, -MathF.Abs(cos) * out_), i * 33, 30 + i * 29 % 50, .85f);
            }
        }
    }
}
