using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>Furniture of a town.</summary>
internal static class Props
{
    private static readonly Vector3[] cloths = [Colour.Hex("F2685C"), Colour.Hex("FFD05A"), Colour.Hex("58B9A8"), Colour.Hex("FFF4DC"), Colour.Hex("A88AE8")];
    private static readonly Vector3[] fruits = [Colour.Hex("F4553F"), Colour.Hex("FFB43C"), Colour.Hex("8CCB4A"), Colour.Hex("B56AE0")];

    public static void Lamp(GeometryBuilder shape, Vector3 at, bool lit = true)
    {
        Vector3 iron = Colour.Hex("3E3A5E");
        var hexagon = new LatheShape(1, 1, Straight: true);
        shape.Push(at);
        shape.Paint(iron, iron * .7f, .3f).Lathe(8, 7, new(0, 0), new(.16f, .02f), new(.07f, .18f), new(.045f, .5f), new(.04f, 1.9f), new(.09f, 2.0f), new(0, 2.05f));
        (lit ? shape.Paint("FFE6A0", "FFB555", 0, .9f) : shape.Paint("8C94C0", "5C6498", .5f)).Lathe(hexagon, 6, 3, new(0, 2.05f), new(.12f, 2.06f), new(.16f, 2.38f), new(0, 2.40f));
        shape.Paint(iron, iron * .7f, .3f).Lathe(hexagon, 6, 3, new(0, 2.38f), new(.22f, 2.38f), new(.10f, 2.50f), new(0, 2.62f));
        shape.Pop();
    }

    public static void Fountain(GeometryBuilder shape, Vector3 at)
    {
        Vector3 stone = Colour.Hex("DDD3D0");
        shape.Push(at);
        shape.Paint(stone, stone * new Vector3(.7f, .66f, .74f)).Lathe(new LatheShape(1, 1, Straight: true), 28, 8, new(1.55f, 0), new(1.5f, .42f), new(1.62f, .50f), new(1.58f, .60f), new(1.34f, .60f), new(1.30f, .30f));
        shape.Paint(Colour.Hex("9BE4F2"), Colour.Hex("6CC4E6"), .5f, .12f).Lathe(22, 2, new(1.34f, .44f), new(.7f, .45f), new(0, .46f));
        shape.Paint(stone, stone * .7f)
            .Lathe(14, 8, new(.34f, .3f), new(.20f, .8f), new(.16f, 1.1f), new(.75f, 1.34f), new(.78f, 1.42f), new(.2f, 1.36f))
            .Lathe(10, 6, new(.12f, 1.3f), new(.10f, 1.7f), new(.20f, 1.85f), new(0, 2.1f));
        for (int i = 0; i < 12; i++)
        {
            (float sin, float cos) = MathF.SinCos((i + .5f) * MathF.Tau / 12);
            shape.Paint(stone * 1.02f, stone * .78f).Push(new Vector3(sin * 1.51f, .22f, cos * 1.51f), 0, (i + .5f) * 30, 0).Plate([new(-.16f, -.13f), new(.16f, -.13f), new(.16f, .13f), new(-.16f, .13f)], .05f, .03f).Pop();
        }
        shape.Paint(Colour.Hex("C9F4FF"), Colour.Hex("9BDCF4"), .2f, .35f);
        for (int i = 0; i < 9; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 9);
            shape.Tube(5, 6, [new(sin * .74f, 1.42f, cos * .74f), new(sin * .98f, 1.15f, cos * .98f), new(sin * 1.06f, .46f, cos * 1.06f)], [.025f, .035f, .05f]);
        }
        shape.Pop();
    }

    /// <summary>A fruit stall under a striped awning.</summary>
    public static void Stall(GeometryBuilder shape, Vector3 at, float turn)
    {
        Vector3 wood = Colour.Hex("A26A44");
        shape.Push(at, 0, turn, 0);
        shape.Paint(wood, wood * .65f).Box(new(0, .45f, 0), new(1.15f, .45f, .45f), .04f);
        for (int i = 0; i < 7; i++) shape.Paint(wood * (i % 2 == 0 ? 1.08f : .94f), wood * .62f).Box(new(-.99f + i * .33f, .43f, .46f), new(.155f, .40f, .02f), .014f);
        shape.Paint(wood, wood * .65f);
        for (int corner = 0; corner < 4; corner++) shape.Box(new((corner & 1) == 0 ? -1.15f : 1.15f, 1.05f, corner < 2 ? -.45f : .45f), new(.05f, 1.05f, .05f), .02f);
        for (int i = 0; i < 8; i++)
        {
            Vector3 stripe = Colour.Hex(i % 2 == 0 ? "F2685C" : "FFF2DC");
            shape.Paint(stripe, stripe * .86f).Push(new Vector3(-1.22f + i * .348f, 2.12f, .18f), 20, 0, 0).Box(default, new(.174f, .03f, .82f), .015f).Box(new(0, -.09f, .81f), new(.174f, .10f, .02f), .015f).Pop();
        }
        for (int i = 0; i < 22; i++)
        {
            Vector3 fruit = fruits[i % 11 / 3 % 4];
            shape.Paint(Colour.Lighter(fruit, .15f), fruit * .7f, .2f).Ball(new(-.95f + i % 11 * .19f, .98f + i / 11 * .05f, .15f - i / 11 * .22f), .10f, 8, 6);
        }
        shape.Pop();
    }

    /// <summary>Little flags on a sagging rope.</summary>
    public static void Bunting(GeometryBuilder shape, Vector3 from, Vector3 to)
    {
        Vector3 On(float t) => Vector3.Lerp(from, to, t) - new Vector3(0, 4.4f * t * (1 - t), 0);
        var rope = new Vector3[9];
        for (int i = 0; i < rope.Length; i++) rope[i] = On(i / 8f);
        shape.Paint(Colour.Hex("6B4A44")).Tube(4, 12, rope, [.014f, .014f]);
        Vector3 along = to - from;
        float turn = -MathF.Atan2(along.Z, along.X) / Curve.Degree;
        shape.Flag = 120;
        for (int i = 1; i < 15; i++)
        {
            Vector3 cloth = cloths[i % cloths.Length];
            shape.Paint(cloth, cloth * .85f).Push(On(i / 15f), 0, turn, 0).Plate([new(-.15f, 0), new(.15f, 0), new(0, -.36f)], .008f, .006f).Pop();
        }
        shape.Flag = 0;
    }

    /// <summary>A cat that sits and looks about, its tail around its feet.</summary>
    public static void Cat(GeometryBuilder shape, Vector3 at, float turn)
    {
        Vector3 fur = Colour.Hex("F0A050"), pale = Colour.Hex("FFF2DC"), dark = Colour.Hex("3A2A3E");
        shape.Push(at, 0, turn, 0, 1.25f);
        shape.Paint(fur, fur * .72f).Ball(new(0, .13f, 0), new Vector3(.11f, .14f, .13f), 14, 9).Ball(new(0, .22f, .05f), new Vector3(.075f, .11f, .075f), 12, 8).Ball(new(0, .36f, .08f), new Vector3(.105f, .09f, .09f), 16, 10);
        shape.Tube(8, 12, [new(0, .05f, -.10f), new(.16f, .04f, -.06f), new(.18f, .04f, .08f), new(.08f, .04f, .17f)], [.03f, .035f, .032f, .015f]);
        shape.Paint(pale, pale * .85f).Ball(new(0, .20f, .10f), new Vector3(.045f, .08f, .04f), 10, 7).Ball(new(0, .335f, .155f), new Vector3(.04f, .028f, .025f), 10, 6);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            shape.Paint(fur, fur * .8f).Tube(6, 4, [new(side * .060f, .41f, .08f), new(side * .085f, .50f, .07f)], [.038f, 0], 1, .6f).Tube(7, 5, [new(side * .045f, .18f, .10f), new(side * .045f, .02f, .12f)], [.028f, .032f]);
            shape.Paint(dark, gloss: .7f).Ball(new(side * .042f, .37f, .158f), new Vector3(.015f, .02f, .012f), 8, 6);
        }
        shape.Pop();
    }

    public static void Barrel(GeometryBuilder shape, Vector3 at, float size)
    {
        Vector3 wood = Colour.Hex("A8704A"), iron = Colour.Hex("5A5672");
        shape.Push(at, 0, at.X * 40, 0, size);
        shape.Paint(wood, wood * .62f).Lathe(new LatheShape(1, 1, .02f, 10), 20, 6, new(0, 0), new(.26f, .005f), new(.32f, .30f), new(.32f, .42f), new(.26f, .72f), new(.22f, .72f), new(0, .69f));
        shape.Paint(iron, iron * .7f, .4f);
        foreach (float y in (ReadOnlySpan<float>)[.14f, .57f]) shape.Lathe(18, 2, new(.295f, y), new(.318f, y + .03f), new(.30f, y + .06f));
        shape.Pop();
    }

    public static void Crate(GeometryBuilder shape, Vector3 at, float turn, float size)
    {
        Vector3 wood = Colour.Hex("C08A58");
        shape.Push(at, 0, turn, 0, size);
        shape.Paint(wood * .88f, wood * .58f).Box(new(0, .28f, 0), new(.26f, .26f, .26f), .01f);
        shape.Paint(wood * 1.08f, wood * .70f);
        for (int side = 0; side < 4; side++)
        {
            shape.Push(default, 0, side * 90, 0);
            shape.Box(new(0, .05f, .27f), new(.29f, .04f, .025f), .012f).Box(new(0, .51f, .27f), new(.29f, .04f, .025f), .012f).Box(new(.25f, .28f, .27f), new(.04f, .19f, .025f), .012f).Box(new(-.25f, .28f, .27f), new(.04f, .19f, .025f), .012f);
            shape.Push(new Vector3(0, .28f, .262f), 0, 0, 44).Box(default, new(.035f, .27f, .014f), .008f).Pop().Pop();
        }
        shape.Pop();
    }
}
