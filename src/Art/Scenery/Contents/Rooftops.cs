using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>The Thief's trial: over the roofs by night, where he counts what he has borrowed.</summary>
internal sealed class Rooftops(Land land) : Yard(land)
{
    protected override bool HasCountry => false;
    protected override int Sign => 3;
    protected override float Depth => 2;

    protected override void Floor(GeometryBuilder shape, Vector2 corner, int seed) => Lay(shape, corner, 8, 10, seed, .5f);

    protected override void Back(GeometryBuilder shape, int number)
    {
        string[] roofs = ["5C5494", "4C6C9C", "7C5488"];
        for (int i = 0; i < 2; i++)
            House.Build(shape, new(i * 4.2f - 2, -3.6f - Noise.Hash(number, i), 6 + i % 2 * 2), 176, new(3.6f, 2.6f), 2,
                Colour.Hex(roofs[(number + i) % 3]), number * 2 + i, detailed: false);
        shape.Paint(Land.Stone, Land.Stone * .6f).Box(new(0, .16f, 2), new(4, .18f, .24f), .05f);
    }

    protected override void Wayside(GeometryBuilder shape)
    {
        Vector3 brick = Colour.Hex("A8607C");
        for (int i = -1; i <= 1; i++)
        {
            float high = i == 0 ? 1 : .7f;
            shape.Push(new Vector3(i * 1.5f, 0, .7f)).Paint(brick, brick * .6f).Box(new(0, high, 0), new(.5f, high, .45f), .05f)
                .Box(new(0, high * 2, 0), new(.62f, .12f, .56f), .04f).Paint("E0805C", "8C4C50")
                .Lathe(8, 3, new(.24f, high * 2), new(.2f, high * 2 + .6f), new(.26f, high * 2 + .66f)).Pop();
        }
    }

    protected override void Mark(GeometryBuilder shape)
    {
        Vector3 brick = Colour.Hex("A8607C"), sack = Colour.Hex("E0B478");
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            shape.Push(new Vector3(side * 3.4f, 0, .9f)).Paint(brick, brick * .6f).Box(new(0, 1.2f, 0), new(.62f, 1.2f, .5f), .05f)
                .Box(new(0, 2.4f, 0), new(.78f, .14f, .64f), .04f).Paint("E0805C", "8C4C50");
            foreach (float x in (ReadOnlySpan<float>)[-.3f, .3f])
                shape.Push(new Vector3(x, 2.5f, 0)).Lathe(8, 3, new(.2f, 0), new(.17f, .5f), new(.22f, .55f)).Pop();
            shape.Pop();
        }
        shape.Push(new Vector3(0, 0, .4f)).Paint(Colour.Lighter(sack, .1f), sack * .6f)
            .Lathe(new LatheShape(1, .9f, .05f, 7), 24, 8, new(1.1f, 0), new(1.5f, .45f), new(1.35f, 1.3f), new(.5f, 2.05f),
            new(.7f, 2.5f), new(.3f, 2.45f));
        shape.Paint("D8485C").Lathe(20, 4, new(.62f, 1.90f), new(.76f, 2.04f), new(.62f, 2.18f)).Paint("FFD45C", "D08A34", .6f, .1f)
            .Push(new Vector3(0, .95f, -1.28f), -8, 0, 0).Plate(Outline.Star(5, .5f, .24f), .05f, .03f).Pop().Pop();
        for (int i = 0; i < 26; i++)
        {
            Vector3 spot = new((Noise.Hash(i, 1) * 2 - 1) * 2.9f, .07f + .1f * Noise.Hash(i, 2), -.9f + .9f * Noise.Hash(i, 3));
            shape.Paint("FFE070", "D8903A", .7f, .12f).Push(spot, i * 13 % 40 - 20, i * 40, 0)
                .Lathe(new LatheShape(1, 1, Straight: true), 10, 3, new(.24f, -.04f), new(.24f, .04f), new(0, .04f)).Pop();
        }
        Moon(shape.Push(new Vector3(-4.9f, 2.45f, 6), 0, 0, 0, .72f));
        shape.Pop();
    }

    private static void Moon(GeometryBuilder shape)
    {
        Vector3 light = Colour.Hex("F2D690"), shade = Colour.Hex("D8B474");
        shape.Paint(light, shade, 0, .55f).Ball(default, new Vector3(1, 1, .2f), 32, 16);
        foreach (var (x, y, size) in (ReadOnlySpan<(float, float, float)>)[(-.35f, .3f, .22f), (.36f, .42f, .13f), (.3f, -.25f, .26f), (-.25f, -.42f, .14f)])
            shape.Paint(shade, shade, 0, .5f).Ball(new(x, y, -.17f), new Vector3(size, size, .05f), 14, 6);
    }
}
