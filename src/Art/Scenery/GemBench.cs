using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>A gem cutter's bench: his wheel, his lens, a cloth for what he is at work on, and a cabinet with what he has found.</summary>
internal static class GemBench
{
    private static readonly Vector3 plaster = Colour.Hex("5068B0"), wood = Colour.Hex("9C5E48"), brass = Colour.Hex("FFC858"), stone = Colour.Hex("B8B4CC");
    private static readonly Vector3 day = Colour.Hex("8CD8FF"), flame = Colour.Hex("FFBC60");
    private static readonly Vector3[] gems = [.. "F2485C 4C9CF8 FFC23C A468F0 3CCC9C F468B4".Split(' ').Select(Colour.Hex)];

    public static Place Build()
    {
        var shape = new GeometryBuilder();
        Workroom.Stones(shape, plaster);
        Rose(shape);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) Cabinet(shape, side);
        Workroom.Table(shape, wood);
        Cloth(shape);
        Wheel(shape.Push(new Vector3(-1.9f, Workroom.Top, .3f), 0, 30, 0, 1.3f));
        shape.Pop();
        Lens(shape.Push(new Vector3(2.05f, Workroom.Top, .3f), 0, -10, 0, 1.2f));
        shape.Pop();
        var lit = shape.Since(0);
        Workroom.Shine(lit, new(0, 2, Workroom.Wall - .8f), day, .66f, 1.05f);
        Workroom.Shine(lit, new(2.2f, 1.75f, -.2f), flame, .85f, .8f);
        for (int i = 0; i < 12; i++)
        {
            float x = (i % 2 == 0 ? -1 : 1) * (1.24f + .12f * (i / 2) + .2f * Noise.Hash(i, 3));
            Gem(shape, new(x, Workroom.Top, -.72f + .5f * Noise.Hash(i, 4)), .075f + .04f * Noise.Hash(i, 5), gems[i % gems.Length], i);
        }
        return Workroom.Build("gembench", shape, new(.6f, .86f, 1));
    }

    /// <summary>Cut, with its flat side up.</summary>
    private static void Gem(GeometryBuilder shape, Vector3 at, float size, Vector3 colour, int seed) =>
        shape.Push(at + new Vector3(0, size * .5f, 0), 18 * MathF.Sin(seed * 2), seed * 47, 16 * MathF.Cos(seed)).Paint(Colour.Lighter(colour, .5f), colour * .8f, .95f, .3f)
            .Lathe(new LatheShape(1, 1, Straight: true), 8, 4, new(0, -size * .7f), new(size, size * .12f), new(size * .62f, size * .5f), new(0, size * .5f)).Pop();

    /// <summary>A round window with a star of lead in it.</summary>
    private static void Rose(GeometryBuilder shape)
    {
        const float Radius = 1.02f;
        shape.Push(new Vector3(0, 1.94f, Workroom.Wall - .22f)).Paint("3C6CC8", "7CD0F8", 0, .72f).Plate(Outline.Circle(36, Radius), .03f, .01f);
        for (int i = 0; i < 8; i++)
        {
            shape.Push(default, 0, 0, i * 45).Paint(gems[i % gems.Length] * .9f + new Vector3(.1f), gems[i % gems.Length], .3f, .8f)
                .Push(new Vector3(0, Radius * .74f, -.045f)).Plate([new(0, .17f), new(.13f, 0), new(0, -.17f), new(-.13f, 0)], .012f, .01f).Pop();
            shape.Paint(brass, brass * .6f, .6f).Box(new(0, Radius * .5f, -.06f), new(.018f, Radius * .5f, .02f), .01f).Pop();
        }
        shape.Push(new Vector3(0, 0, -.07f)).Paint("FFF8D0", "FFD468", .3f, .9f).Plate(Outline.Star(8, .34f, .17f), .02f, .015f, .02f).Pop();
        for (int i = 0; i < 18; i++)
        {
            float tone = 1.16f + .14f * Noise.Hash(i, 8);
            shape.Push(default, 0, 0, i * 20).Paint(plaster * tone, plaster * tone * .76f).Box(new(0, Radius + .12f, -.06f), new(.182f, .14f, .2f), .04f, new(1.22f, 1)).Pop();
        }
        shape.Pop();
    }

    /// <summary>Drawers with brass knobs, and crystals as they grew on top.</summary>
    private static void Cabinet(GeometryBuilder shape, int side)
    {
        shape.Push(new Vector3(side * 2.36f, 0, Workroom.Wall - .5f)).Paint(wood * .8f, wood * .5f).Box(new(0, 1.02f, 0), new(.94f, 1.02f, .3f), .04f);
        shape.Paint(Colour.Lighter(wood, .14f), wood * .66f, .2f).Box(new(0, 2.06f, 0), new(1.02f, .05f, .36f), .025f);
        for (int i = 0; i < 9; i++)
        {
            var at = new Vector3((i % 3 - 1) * .58f, 1.82f - i / 3 * .4f, -.3f);
            shape.Paint(wood * 1.2f, wood * .8f, .2f).Box(at, new(.265f, .17f, .03f), .02f).Paint(brass, brass * .6f, .8f).Ball(at + new Vector3(0, 0, -.06f), .04f, 10, 7);
        }
        for (int i = 0; i < 3; i++)
            Rocks.Crystals(shape, new((i - 1) * .56f, 2.1f, -.04f), i == 1 ? .5f : .34f, gems[(i * 2 + side + 1) % gems.Length], i + side + 3);
        shape.Pop();
    }

    /// <summary>Velvet with a golden hem, where the work lies.</summary>
    private static void Cloth(GeometryBuilder shape)
    {
        shape.Paint("FFCB52", "B87C3C", .5f).Box(new(0, Workroom.Top + .004f, -.5f), new(.92f, .008f, .74f), .006f);
        shape.Paint("8C3C78", "6C2C64").Box(new(0, Workroom.Top + .012f, -.5f), new(.87f, .008f, .69f), .006f);
    }

    /// <summary>A grindstone in its frame, with a crank.</summary>
    private static void Wheel(GeometryBuilder shape)
    {
        shape.Paint(wood * 1.14f, wood * .7f, .2f).Box(new(0, .05f, 0), new(.42f, .05f, .2f), .025f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            shape.Tube(6, 3, [new(-.3f, .08f, side * .15f), new(0, .52f, side * .13f)], [.035f, .035f]).Tube(6, 3, [new(.3f, .08f, side * .15f), new(0, .52f, side * .13f)], [.035f, .035f]);
        shape.Push(new Vector3(0, .5f, 0), 90, 0, 0).Paint(stone * 1.06f, stone * .7f, .15f)
            .Lathe(new LatheShape(1, 1, Straight: true), 36, 5, new(0, -.085f), new(.38f, -.085f), new(.4f, -.06f), new(.4f, .06f), new(.38f, .085f), new(0, .085f)).Pop();
        shape.Paint(brass, brass * .6f, .8f).Push(new Vector3(0, .5f, 0), 90, 0, 0).Lathe(18, 4, new(0, -.15f), new(.08f, -.15f), new(.09f, -.1f), new(.09f, .15f)).Pop()
            .Tube(7, 3, [new(0, .5f, -.16f), new(.2f, .6f, -.18f)], [.025f, .025f]).Tube(8, 2, [new(.2f, .6f, -.16f), new(.2f, .6f, -.3f)], [.035f, .035f]);
    }

    /// <summary>A glass on a jointed arm, with a small lamp beside it.</summary>
    private static void Lens(GeometryBuilder shape)
    {
        shape.Paint(brass, brass * .55f, .8f).Lathe(20, 6, new(.2f, 0), new(.21f, .03f), new(.06f, .07f), new(.035f, .12f), new(0, .13f))
            .Tube(8, 8, [new(0, .08f, 0), new(.08f, .5f, 0), new(-.1f, .78f, -.06f), new(-.34f, .74f, -.12f)], [.03f, .028f, .025f]);
        shape.Push(new Vector3(-.52f, .7f, -.16f), 12, 0, 16).Surface(34, 8, true, static (u, v) =>
        {
            (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
            (float high, float wide) = MathF.SinCos(v * MathF.Tau);
            return new(cos * (.2f + .03f * wide), sin * (.2f + .03f * wide), .03f * high);
        });
        shape.Paint("F4FCFF", "A4D8F4", .95f, .5f).Plate(Outline.Circle(26, .19f), .012f, .06f, .03f).Pop();
        shape.Push(new Vector3(.42f, 0, .16f));
        Workroom.Candle(shape, default, 1.3f);
        shape.Pop();
    }
}
