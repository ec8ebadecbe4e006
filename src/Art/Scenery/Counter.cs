using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>A shop's counter with a lantern, sapphires and sweets on it. Whoever serves stands behind it.</summary>
internal static class Counter
{
    private const float Half = .52f, Deep = .3f, High = .48f, Wide = 1.04f, Point = .277f;
    private const int Planks = 4, Points = 3;

    private static readonly Vector3 wood = Colour.Hex("B4764A"), cloth = Colour.Hex("6A58B4"), gold = Colour.Hex("FFCB52");
    private static readonly string[] sweets = ["F4553F", "FFD05A", "8CCB4A", "F58CB8", "6CC4F0"];

    public static void Build(GeometryBuilder shape)
    {
        Rug(shape);
        shape.Paint(wood * .62f, wood * .36f).Box(new(0, .05f, 0), new(Half + .05f, .05f, Deep + .07f), .02f);
        shape.Paint(wood * .8f, wood * .5f).Box(new(0, High / 2 - .03f, 0), new(Half - .06f, High / 2 - .03f, Deep - .05f), .02f);
        for (int i = 0; i < Planks; i++)
            shape.Paint(wood * (i % 2 == 0 ? 1.06f : .94f), wood * .62f)
                .Box(new((i - (Planks - 1) / 2f) * .22f, High / 2 - .04f, -Deep + .04f), new(.104f, High / 2 - .05f, .02f), .014f);
        shape.Paint(wood * 1.2f, wood * .8f, .2f).Box(new(0, High - .03f, 0), new(Half, .035f, Deep), .02f);
        Runner(shape);
        Lantern(shape.Push(new Vector3(-.37f, High, 0), 0, 0, 0, .92f));
        shape.Pop();
        Gems(shape.Push(new Vector3(-.06f, High, -.12f), 0, 0, 0, .95f));
        shape.Pop();
        Jar(shape.Push(new Vector3(.36f, High, .04f), 0, 0, 0, .85f));
        shape.Pop();
    }

    /// <summary>Woven in bands, two of them golden.</summary>
    private static void Rug(GeometryBuilder shape)
    {
        ReadOnlySpan<(float Radius, string Dye)> rounds =
            [(Wide, "B88438"), (Wide - .045f, "46307C"), (.9f, "7A5CB8"), (.82f, "46307C"), (.73f, "B88438"), (.70f, "5A4094"), (.4f, "46307C")];
        int start = shape.VertexCount;
        float high = .012f;
        foreach (var (radius, dye) in rounds)
        {
            // The side tells which way is up.
            shape.Paint(dye, dye).Lathe(new LatheShape(1, 1, Straight: true), 64, 3, new(radius, 0), new(radius - .004f, high), new(radius * .5f, high), new(0, high));
            high += .003f;
        }
        // The eye is low above the ground, where what lies flat would only shine.
        foreach (ref Vertex v in shape.Since(start)) v.Normal = Vector3.Normalize(new(0, .7f, -.7f));
    }

    /// <summary>A cloth whose points hang over the front.</summary>
    private static void Runner(GeometryBuilder shape)
    {
        shape.Paint(cloth * .5f, cloth * .4f).Box(new(0, High + .008f, 0), new(Half - .08f, .008f, Deep + .012f), .005f);
        for (int i = 0; i < Points; i++)
        {
            shape.Push(new Vector3((i - (Points - 1) / 2f) * Point, High, -Deep - .012f)).Paint(cloth, cloth * .65f)
                .Plate([new(-.138f, .012f), new(-.138f, -.08f), new(0, -.2f), new(.138f, -.08f), new(.138f, .012f)], .012f, .006f);
            shape.Paint(gold, gold * .7f, .7f).Ball(new(0, -.21f, 0), .024f, 8, 6).Pop();
        }
    }

    private static void Lantern(GeometryBuilder shape)
    {
        var hexagon = new LatheShape(1, 1, Straight: true);
        shape.Paint(gold, gold * .55f, .6f).Lathe(hexagon, 6, 3, new(.13f, 0), new(.13f, .04f), new(0, .05f))
            .Lathe(hexagon, 6, 4, new(0, .26f), new(.14f, .26f), new(.06f, .34f), new(0, .36f));
        shape.Paint("FFB84A", "F07C30", 0, .6f).Lathe(hexagon, 6, 2, new(.095f, .05f), new(.105f, .26f));
        shape.Paint(gold, gold * .6f, .6f)
            .Tube(6, 10, [new(-.05f, .34f, 0), new(-.05f, .43f, 0), new(.05f, .43f, 0), new(.05f, .34f, 0)], [.012f, .012f]);
    }

    private static void Gems(GeometryBuilder shape)
    {
        shape.Paint("FFF4DC", "D8A878", .4f).Lathe(20, 5, new(.06f, 0), new(.07f, .02f), new(.16f, .1f), new(.15f, .1f), new(0, .06f));
        for (int i = 0; i < 8; i++)
        {
            float turn = i * 2.4f, out_ = i == 7 ? 0 : .085f;
            shape.Push(new Vector3(MathF.Sin(turn) * out_, i == 7 ? .15f : .11f, MathF.Cos(turn) * out_), 20 * MathF.Sin(i), i * 50, 25)
                .Paint(i % 3 == 0 ? "8CE0FF" : "5AB4F8", "2C70D8", .9f, .15f)
                .Lathe(new LatheShape(1, 1, Straight: true), 6, 3, new(0, -.05f), new(.05f, .01f), new(.03f, .035f), new(0, .035f)).Pop();
        }
    }

    private static void Jar(GeometryBuilder shape)
    {
        for (int i = 0; i < 30; i++)
        {
            float turn = i * 2.4f;
            shape.Paint(sweets[i % sweets.Length], null, .5f)
                .Ball(new(MathF.Sin(turn) * .095f, .04f + i / 6 * .05f, MathF.Cos(turn) * .095f), .036f, 8, 6);
        }
        shape.Paint("D8ECF8", "9CB8DC", .8f).Lathe(18, 3, new(.13f, 0), new(.14f, .015f), new(0, .02f))
            .Lathe(18, 3, new(.12f, .28f), new(.13f, .295f), new(.12f, .31f));
        shape.Paint(wood * 1.1f, wood * .7f, .2f).Lathe(16, 4, new(.12f, .3f), new(.12f, .34f), new(.03f, .35f), new(0, .35f))
            .Ball(new(0, .37f, 0), .03f, 8, 6);
    }
}
