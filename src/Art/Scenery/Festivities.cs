using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>What the windows of events are about, and what stands around a market square: seen large, from the side of negative z.</summary>
internal static class Festivities
{
    private static readonly Vector3 wood = Colour.Hex("B87848"), gold = Colour.Hex("FFCB52"), iron = Colour.Hex("4A4668");

    /// <summary>Which of nine places have a pip on each side of a die, row by row.</summary>
    private static readonly int[][] pips = [[4], [2, 6], [2, 4, 6], [0, 2, 6, 8], [0, 2, 4, 6, 8], [0, 2, 3, 5, 6, 8]];

    /// <summary>What is seen at the left and the right below each side.</summary>
    private static readonly (int Left, int Right)[] beside = [(2, 3), (6, 3), (1, 2), (1, 5), (4, 6), (5, 4)];

    private static ReadOnlySpan<int> Sides => [-1, 1];

    /// <summary>Each of its points has a side in the light and one in the shade. It looks straight at who sees goods on a table.</summary>
    public static void Star(GeometryBuilder shape)
    {
        const float Deep = .16f, Ridge = .34f;
        Vector3 rim = Colour.Hex("F59A1E"), light = Colour.Hex("FFE272"), shade = Colour.Hex("FFB22C"), heart = new(0, 0, -Ridge);
        var outer = Outline.Star(5, 1, .56f);
        var inner = Outline.Scaled(outer, .84f);
        shape.Push(new Vector3(0, .9f, 0), 16, -10, 0).Paint(rim, rim * .72f, .7f).Plate(outer, Deep, .07f);
        for (int i = 0; i < inner.Length; i++)
        {
            Vector2 a = inner[i], b = inner[(i + 1) % inner.Length];
            shape.Paint(i % 2 == 0 ? shade : light, null, .4f, .1f);
            Vector3 from = new(a, -Deep - .01f), to = new(b, -Deep - .01f), facing = Vector3.Normalize(Vector3.Cross(to - heart, from - heart));
            if (facing.Z > 0) facing = -facing;
            int first = shape.Vertex(heart, facing, i % 2 == 0 ? shade : light);
            shape.Vertex(from, facing, i % 2 == 0 ? shade : light);
            shape.Vertex(to, facing, i % 2 == 0 ? shade : light);
            shape.Triangle(first, first + 1, first + 2);
        }
        shape.Pop();
        GoodsShading.Apply(shape);
    }

    /// <summary>A lantern of pleated paper between two caps of wood, with a tassel.</summary>
    public static void Lampion(GeometryBuilder shape)
    {
        const float Middle = 1.22f, Wide = 1, High = .78f;
        Vector3 paper = Colour.Hex("FF8A2C"), rib = Colour.Hex("C8461C"), red = Colour.Hex("E23A34");
        shape.Paint(Colour.Lighter(paper, .25f), paper * .86f, .25f, .22f).Ball(new(0, Middle, 0), new Vector3(Wide, High, Wide), 44, 26);
        shape.Paint(rib, rib * .8f, .2f);
        for (int i = -3; i <= 3; i++)
        {
            float up = i * .21f, radius = Wide * MathF.Sqrt(1 - up * up / (High * High));
            shape.Push(new Vector3(0, Middle + up, 0)).Lathe(44, 4, new(radius - .03f, -.018f), new(radius + .016f, 0), new(radius - .03f, .018f)).Pop();
        }
        shape.Paint(wood, wood * .5f, .4f).Lathe(30, 5, new(.4f, Middle + High - .1f), new(.44f, Middle + High - .04f), new(.42f, Middle + High + .1f), new(0, Middle + High + .12f));
        shape.Paint(gold, gold * .6f, .8f).Lathe(30, 5, new(0, .38f), new(.36f, .4f), new(.42f, .5f), new(.4f, .58f)).Ball(new(0, Middle + High + .17f, 0), .09f);
        shape.Paint(red, red * .6f, .2f).Lathe(new LatheShape(1, 1, .08f, 9), 36, 6, new(.17f, 0), new(.13f, .2f), new(.09f, .36f), new(.06f, .4f));
        GoodsShading.Apply(shape);
    }

    /// <summary>Lies on the table with one of its corners ahead.</summary>
    /// <param name="side">The one that is up, from 1 to 6.</param>
    public static void Die(GeometryBuilder shape, int side)
    {
        const float Half = .5f, Pip = .3f;
        Vector3 ivory = Colour.Hex("FFF6E4"), red = Colour.Hex("E02E3C");
        side = Math.Clamp(side, 1, pips.Length);
        var (left, right) = beside[side - 1];
        shape.Push(new Vector3(0, .5f, 0), -14, 28, 0).Paint(ivory, ivory * new Vector3(.86f, .78f, .80f), .6f).Box(default, new(Half), .1f).Paint(red, red * .8f, .5f);
        foreach (var at in PipsOf(side)) shape.Ball(new(at.X * Pip, Half, at.Y * Pip), new Vector3(side == 1 ? .16f : .1f, .022f, side == 1 ? .16f : .1f), 18, 6);
        foreach (var at in PipsOf(left)) shape.Ball(new(at.X * Pip, at.Y * Pip, -Half), new Vector3(.1f, .1f, .022f), 18, 6);
        foreach (var at in PipsOf(right))
            foreach (int x in Sides) shape.Ball(new(x * Half, at.Y * Pip, at.X * Pip), new Vector3(.022f, .1f, .1f), 18, 6);
        shape.Pop();
        GoodsShading.Apply(shape);
    }

    private static IEnumerable<Vector2> PipsOf(int side) => pips[side - 1].Select(static pip => new Vector2(pip % 3 - 1, pip / 3 - 1));

    /// <summary>Nobody knows what is in it.</summary>
    public static void Surprise(GeometryBuilder shape)
    {
        SingleGoods.Gift(shape.Push(default, 0, 14, 0), .4f, Colour.Hex("8C58E0"), Colour.Hex("FFD45C"));
        shape.Pop();
        GoodsShading.Apply(shape);
    }

    public static void Well(GeometryBuilder shape)
    {
        MazeSights.Well(shape);
        GoodsShading.Apply(shape);
    }

    public static void Signpost(GeometryBuilder shape)
    {
        MazeSights.Signpost(shape);
        GoodsShading.Apply(shape);
    }

    public static void Stall(GeometryBuilder shape)
    {
        Props.Stall(shape, default, 180);
        GoodsShading.Apply(shape);
    }

    /// <summary>With a pot of flowers at its end.</summary>
    public static void Bench(GeometryBuilder shape)
    {
        shape.Paint(wood, wood * .62f, .2f);
        for (int i = 0; i < 3; i++) shape.Box(new(0, .46f, -.2f + i * .17f), new(.8f, .04f, .075f), .02f);
        for (int i = 0; i < 2; i++) shape.Box(new(0, .68f + i * .2f, .27f), new(.8f, .08f, .035f), .02f);
        shape.Paint(iron, iron * .6f, .5f);
        foreach (int side in Sides)
            shape.Box(new(side * .66f, .22f, -.18f), new(.05f, .22f, .05f), .02f).Box(new(side * .66f, .48f, .24f), new(.05f, .48f, .04f), .02f);
        Flowers(shape.Push(new Vector3(1.05f, 0, -.1f), 0, 0, 0, .62f));
        shape.Pop();
        GoodsShading.Apply(shape);
    }

    /// <summary>A tub of them.</summary>
    public static void Planter(GeometryBuilder shape)
    {
        Flowers(shape);
        GoodsShading.Apply(shape);
    }

    private static void Flowers(GeometryBuilder shape)
    {
        ReadOnlySpan<Vector3> petals = [Colour.Hex("FF6C8C"), Colour.Hex("FFD45C"), Colour.Hex("FFF4EC")];
        Vector3 leaf = Colour.Hex("4FAE55");
        shape.Paint(wood, wood * .6f, .2f).Lathe(28, 4, new(.34f, 0), new(.46f, .44f), new(.46f, .5f), new(.3f, .5f))
            .Paint(gold, gold * .6f, .7f).Lathe(28, 3, new(.41f, .28f), new(.445f, .32f), new(.425f, .36f));
        shape.Paint(Colour.Lighter(leaf, .1f), leaf * .55f).Ball(new(0, .68f, 0), new Vector3(.5f, .34f, .46f), 22, 14);
        for (int i = 0; i < 22; i++)
        {
            float turn = i * 2.4f, up = .1f + i % 11 * .085f, around = MathF.Sqrt(1 - up * up);
            var petal = petals[i % petals.Length];
            shape.Paint(petal, petal * .8f).Ball(new(MathF.Sin(turn) * around * .5f, .68f + up * .34f, MathF.Cos(turn) * around * .46f), .095f, 10, 7);
        }
    }
}
