/*
 * Builds the gem cutter's workroom as one mesh: Build adds walls, window, cabinets and table to a
 * single GeometryBuilder and hands it to Workroom.Build for the finished Place. Rose and Cabinet
 * push a place of their own and pop it again, so what follows starts from the room's origin. The
 * order counts at the light: Shine works on the vertices present when it is called, and the cloth
 * is added after it.
 */
using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>A gem cutter's bench with a cloth for what he is at work on, before his cabinets with what he has found.</summary>
internal static class GemBench
{
    private static readonly Vector3 plaster = Colour.Hex("5068B0"), wood = Colour.Hex("9C5E48"), brass = Colour.Hex("FFC858");
    private static readonly Vector3 day = Colour.Hex("8CD8FF");
    private static readonly Vector3[] gems = [.. "F2485C 4C9CF8 FFC23C A468F0 3CCC9C F468B4".Split(' ').Select(Colour.Hex)];

    public static Place Build()
    {
        var shape = new GeometryBuilder();
        Workroom.Stones(shape, plaster);
        Rose(shape);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) Cabinet(shape, side);
        Workroom.Table(shape, wood);
        Workroom.Shine(shape.Since(0), new(0, 2, Workroom.Wall - .8f), day, .66f, 1.05f);
        Workroom.Cloth(shape, Colour.Hex("6E3484"), Colour.Hex("54286C"));
        return Workroom.Build("gembench", shape, new(.6f, .86f, 1));
    }

    /// <summary>A round window with a star of lead in it.</summary>
    private static void Rose(GeometryBuilder shape)
    {
        const float Radius = 1.02f;
        // This push stays open until the end of the method, so gems, lead, star and stones are
        // placed from the middle of the window.
        shape.Push(new Vector3(0, 1.94f, Workroom.Wall - .22f)).Paint("3C6CC8", "7CD0F8", 0, .72f).Plate(Outline.Circle(36, Radius), .03f, .01f);
        for (int i = 0; i < 8; i++)
        {
            // Eight spokes stand 45 degrees apart. With six gem colours, spokes 6 and 7 take
            // colours 0 and 1 again.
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
            // Remainder and whole division make three columns and three rows: drawer 5 is column 2
            // of row 1, at x .58 and y 1.42.
            var at = new Vector3((i % 3 - 1) * .58f, 1.82f - i / 3 * .4f, -.3f);
            shape.Paint(wood * 1.2f, wood * .8f, .2f).Box(at, new(.265f, .17f, .03f), .02f).Paint(brass, brass * .6f, .8f).Ball(at + new Vector3(0, 0, -.06f), .04f, 10, 7);
        }
        // Adding side + 1 keeps the colour index from going below 0: side -1 takes colours 0, 2, 4
        // and side 1 takes 2, 4, 0.
        for (int i = 0; i < 3; i++)
            Rocks.Crystals(shape, new((i - 1) * .56f, 2.1f, -.04f), i == 1 ? .5f : .34f, gems[(i * 2 + side + 1) % gems.Length], i + side + 3);
        shape.Pop();
    }
}
