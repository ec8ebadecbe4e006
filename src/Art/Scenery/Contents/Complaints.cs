using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>The Grumble King's hall: a throne far too large, among all the letters that nobody answered.</summary>
internal sealed class Complaints(Land land) : Hall(land)
{
    protected override int Sign => 6;

    protected override (Vector3, Vector3, Vector3)? Rug => (Colour.Hex("E4D4DC"), Colour.Hex("5C3C88"), Colour.Hex("E8B450"));

    protected override void Floor(GeometryBuilder shape, Vector2 corner, int seed) =>
        Lay(shape, corner, 5, 5, seed, colour: (x, z) => (x + z) % 2 == 0 ? Land.Earth : Land.Earth * .84f);

    protected override void Bay(GeometryBuilder shape, int number)
    {
        Furnishings.Curtain(shape, new(-2.4f, 4.4f, -.25f), 4.8f, 3.6f, Land.Accent, 5);
        shape.Paint("FFD460", "C07C34", .5f).Push(new Vector3(0, 2.8f, -.5f))
            .Plate([new(-.7f, -.5f), new(.7f, -.5f), new(.85f, .5f), new(.36f, .05f), new(0, .7f), new(-.36f, .05f), new(-.85f, .5f)],
            .05f, .03f).Pop();
    }

    // The box for suggestions has been full for years.
    protected override void First(GeometryBuilder shape)
    {
        shape.Push(new Vector3(0, 0, 1)).Paint("F0505C", "943048", .5f).Box(new(0, 1.5f, 0), new(1.15f, 1.5f, .75f), .14f)
            .Ball(new(0, 3, 0), new Vector3(1.2f, .4f, .8f), 18, 8, .8f).Paint("3C2038")
            .Box(new(0, 2.3f, -.76f), new(.8f, .12f, .05f), .03f);
        shape.Paint("FFD468", "C07C34", .6f).Push(new Vector3(0, 1.3f, -.78f)).Plate(Outline.Circle(20, .5f), .05f, .03f).Pop().Pop();
        for (int i = 0; i < 26; i++)
            Furnishings.Sheet(shape, new((Noise.Hash(i, 1) * 2 - 1) * 3.6f, .1f + i % 4 * .12f, -.2f + Noise.Hash(i, 2)), i * 33,
                62 + i * 29 % 30, 1);
        for (int i = 0; i < 3; i++) Furnishings.Sheet(shape, new(i * .5f - .5f, 2.35f + i % 2 * .12f, .05f), i * 12 - 12, 60, .8f);
    }

    protected override void Mark(GeometryBuilder shape)
    {
        Furnishings.Throne(shape, new(0, 0, 1.4f), .94f, Colour.Hex("D03C58"));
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
