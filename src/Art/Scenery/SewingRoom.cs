using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>A seamstress's table with a cloth for what she is at work on, before a sunny window between shelves of fabric.</summary>
internal static class SewingRoom
{
    private static readonly Vector3 wall = Colour.Hex("A486CC"), wood = Colour.Hex("B87850"), white = Colour.Hex("FFF4E4"), rose = Colour.Hex("F0749C");
    private static readonly Vector3 day = Colour.Hex("FFDCA4"), gold = Colour.Hex("FFCB52");
    private static readonly Vector3[] dyes = [.. "F2688C FFD05A 58C4B0 8C78E8 FFF0D4 5CA4EC F49858".Split(' ').Select(Colour.Hex)];

    public static Place Build()
    {
        var shape = new GeometryBuilder();
        Workroom.Planks(shape, wall);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            for (int board = 0; board < 3; board++) Shelf(shape, side, board);
        Workroom.Table(shape, wood);
        Workroom.Shine(shape.Since(0), new(0, 2, Workroom.Wall - .8f), day, .6f, 1.1f);
        Window(shape);
        Workroom.Cloth(shape, Colour.Hex("C8508A"), Colour.Hex("963468"));
        return Workroom.Build("sewing", shape, new(1, .86f, .7f));
    }

    /// <summary>White bars before the roofs of the town, and curtains drawn aside.</summary>
    private static void Window(GeometryBuilder shape)
    {
        const float Half = .96f, Low = 1.1f, High = 2.74f, Middle = (Low + High) / 2;
        shape.Push(new Vector3(0, 0, Workroom.Wall - .2f)).Paint("4E9CE0", "A8D8F4", 0, .42f).Box(new(0, Middle, 0), new(Half, (High - Low) / 2, .03f), .01f);
        shape.Paint(Colour.Hex("E4EEFA"), Colour.Hex("B4D0EC"), 0, .42f);
        foreach (var (x, y, size) in (ReadOnlySpan<(float, float, float)>)[(-.5f, 2.2f, .17f), (-.26f, 2.26f, .22f), (.02f, 2.2f, .15f), (.46f, 1.8f, .14f), (.66f, 1.84f, .18f)])
            shape.Ball(new(x, y, -.04f), new Vector3(size * 1.2f, size * .7f, .02f), 14, 8);
        Town(shape, Low);
        shape.Paint(white, white * .76f, .2f).Box(new(0, Middle, -.09f), new(.035f, (High - Low) / 2, .03f), .012f).Box(new(0, Middle, -.09f), new(Half, .035f, .03f), .012f)
            .Box(new(0, Low, -.1f), new(Half + .14f, .06f, .1f), .02f).Box(new(0, High, -.1f), new(Half + .1f, .06f, .06f), .02f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            shape.Paint(white, white * .76f, .2f).Box(new(side * Half, Middle, -.1f), new(.06f, (High - Low) / 2, .06f), .02f);
            for (int fold = 0; fold < 4; fold++)
            {
                float x = side * (Half - .2f + fold * .14f), drawn = side * (Half + .06f + fold * .07f);
                shape.Paint(rose * (1 - fold % 2 * .12f), rose * .66f)
                    .Tube(10, 12, [new(x, High + .12f, -.2f), new(drawn, Middle - .1f, -.22f), new(x + side * .04f, Low - .1f, -.2f)], [.09f, .075f, .1f]);
            }
            shape.Paint(gold, gold * .6f, .7f).Ball(new(side * (Half + .17f), Middle - .1f, -.3f), new Vector3(.2f, .05f, .06f), 14, 8);
        }
        shape.Pop();
    }

    /// <summary>A green hill, and before it gables that reach into the window.</summary>
    private static void Town(GeometryBuilder shape, float sill)
    {
        const float Flat = .012f;
        shape.Paint("7CBE6A", "4E9660", 0, .34f).Ball(new(.3f, sill + .16f, -.045f), new Vector3(.64f, .4f, Flat), 20, 8);
        foreach (var (x, high, half, roof) in (ReadOnlySpan<(float, float, float, string)>)
            [(-.62f, .46f, .27f, "E8744E"), (.64f, .36f, .25f, "9A74D0"), (-.1f, .28f, .25f, "3CA89C")])
        {
            shape.Push(new Vector3(x, sill, -.06f)).Paint("F4DEBE", "C8A08C", 0, .34f).Box(new(0, high / 2, 0), new(half * .8f, high / 2, Flat), .004f);
            shape.Paint("FFD98A", "FFB25A", 0, .5f).Box(new(0, high * .62f, -.014f), new(.045f, .06f, Flat), .004f);
            shape.Paint(Colour.Hex(roof), Colour.Hex(roof) * .74f, 0, .34f)
                .Plate([new(-half, high - .04f), new(half, high - .04f), new(half * .12f, high + half * 1.05f), new(-half * .12f, high + half * 1.05f)], .02f, .006f).Pop();
        }
    }

    /// <summary>Bolts of fabric and folded cloth by turns.</summary>
    private static void Shelf(GeometryBuilder shape, int side, int board)
    {
        float height = 1.22f + board * .62f;
        Workroom.Board(shape, side * 2.42f, height, .9f, wood);
        for (int i = 0; i < 6; i++)
        {
            var dye = dyes[(i * 3 + board * 2 + side + 1) % dyes.Length];
            shape.Push(new Vector3(side * 2.42f + (i - 2.5f) * .29f, height, Workroom.Wall - .36f));
            if ((i + board) % 2 == 0)
                for (int fold = 0; fold < 4; fold++)
                {
                    var cloth = dyes[(i + fold * 2 + board) % dyes.Length];
                    shape.Paint(Colour.Lighter(cloth, .1f), cloth * .7f).Box(new(0, .05f + fold * .095f, 0), new(.125f, .045f, .14f), .035f);
                }
            else
                shape.Paint(Colour.Lighter(dye, .14f), dye * .68f).Lathe(16, 5, new(.1f, 0), new(.115f, .03f), new(.115f, .4f), new(.1f, .43f))
                    .Paint(white, white * .7f).Lathe(12, 3, new(.1f, .43f), new(.03f, .435f), new(.03f, .48f), new(0, .48f));
            shape.Pop();
        }
    }
}
