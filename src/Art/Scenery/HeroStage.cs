using System.Numerics;
using Art.Meshes;
using Art.Painting;

namespace Art.Scenery;

/// <summary>A round dais in a quiet hall, for looking at one unit.</summary>
internal static class HeroStage
{
    private static readonly Vector3 stone = Colour.Hex("8F84C6"), gold = Colour.Hex("F7C95C"), cloth = Colour.Hex("5A4BA6");

    public static Place Build()
    {
        var shape = new GeometryBuilder();
        shape.Paint(Colour.Hex("6F64AE"), Colour.Hex("6F64AE")).Surface(40, 10, true, (u, v) => new(MathF.Cos(u * MathF.Tau) * v * 16, -.36f, MathF.Sin(u * MathF.Tau) * v * 16));
        Paving(shape);
        Dais(shape);
        Hall(shape);
        LightRig light = new(Vector3.Normalize(new(-.40f, .80f, -.45f)), new(.86f, .74f, .72f), new(.52f, .50f, .90f), new(.42f, .36f, .62f), new(1, .84f, .6f))
        {
            Fog = Colour.Hex("5A4BA0"), FogTowardsSun = Colour.Hex("8A6FC8"), FogDensity = .045f, FogHeight = .01f,
        };
        return new Place
        {
            Name = "stage",
            Near = shape.ToMesh(),
            Sky = new(Colour.Hex("2E2760"), Colour.Hex("5A4BA0"), Colour.Hex("9A7FD0"), new(0, .25f, .968f), new(.5f, .34f, .5f), ImageData.Empty(1, 1), default),
            Light = light,
            UnitLight = new(Vector3.Normalize(new(-.45f, .66f, -.60f)), new(1.08f, .94f, .74f), new(.62f, .64f, .86f), new(.56f, .48f, .50f), new(1, .82f, .52f)),
            Camera = new(new(0, 1.30f, -6.4f), new(0, .88f, 0), 24),
            ShadowCentre = new(0, 0, 1),
            ShadowReach = 6,
            Floor = [new(-1.1f, -1.1f), new(1.1f, -1.1f), new(1.1f, 1.1f), new(-1.1f, 1.1f)],
            Air = [new("spark", Colour.Hex("FFF1C0"), 12, new(6, 20), new(0, -6), true), new("glow", Colour.Hex("D8C0FF"), 10, new(6, 14), new(3, -9), true)],
        };
    }

    /// <summary>Rings of light and dark stone around the dais, with joints between the slabs.</summary>
    private static void Paving(GeometryBuilder shape)
    {
        const float Floor = -.35f;
        const int Slabs = 20;
        var flat = new LatheShape(1, 1, Straight: true);
        shape.Paint(Colour.Hex("8479C4")).Lathe(flat, 60, 1, new(4.3f, Floor), new(2.9f, Floor));
        shape.Paint(Colour.Hex("7B70BA")).Lathe(flat, 60, 1, new(6.6f, Floor), new(4.5f, Floor));
        for (int i = 0; i < Slabs; i++)
            shape.Paint(Colour.Hex("6F64AE")).Push(default, 0, i * 360f / Slabs, 0).Box(new(0, Floor, 4.75f), new(.035f, .004f, 1.85f), .001f).Pop();
    }

    private static void Dais(GeometryBuilder shape)
    {
        var steps = new LatheShape(1, 1, Straight: true);
        shape.Paint(stone * 1.05f, stone * .62f).Lathe(steps, 48, 9, new(2.3f, -.36f), new(2.26f, -.20f), new(1.95f, -.20f), new(1.92f, -.02f), new(1.5f, 0), new(0, 0));
        shape.Paint(gold, gold * .7f, .7f).Lathe(steps, 48, 2, new(1.86f, -.02f), new(1.94f, .004f), new(1.86f, .022f)).Lathe(steps, 48, 2, new(1.42f, .002f), new(1.38f, .012f), new(1.34f, .002f));
        for (int i = 0; i < 8; i++)
            shape.Paint(i % 2 == 0 ? gold : Colour.Hex("8FE6FF"), gloss: .5f, glow: .25f).Push(default, 0, i * 45, 0).Push(new Vector3(0, .006f, 1.62f), 90, 0, 0).Plate(Outline.Spark(i % 2 == 0 ? .17f : .10f), .008f, .01f, .006f).Pop().Pop();
    }

    /// <summary>Columns with hanging banners in a half circle.</summary>
    private static void Hall(GeometryBuilder shape)
    {
        for (int i = 0; i < 9; i++)
        {
            float angle = (i - 4) * 17;
            (float sin, float cos) = MathF.SinCos(angle * Curve.Degree);
            shape.Push(new Vector3(sin * 7.5f, -.36f, cos * 7.5f), 0, angle + 180, 0);
            if (i % 2 == 0)
            {
                shape.Paint(stone * 1.05f, stone * .6f).Box(new(0, .22f, 0), new(.52f, .22f, .52f), .05f).Shaft(.40f, 5.8f, .36f, 10);
                shape.Paint(gold, gold * .7f, .7f).Lathe(20, 3, new(.40f, .46f), new(.45f, .52f), new(.40f, .58f));
            }
            else
            {
                shape.Paint(Colour.Lighter(cloth, .18f), cloth * .7f).Surface(14, 8, false, (u, v) => Banner(u, v));
                shape.Paint(gold, gold * .75f, .5f).Surface(14, 1, false, (u, v) => Banner(u, .95f + v * .05f) + new Vector3(0, 0, .03f));
                shape.Paint(gold, gold * .75f, .6f).Push(new Vector3(0, 2.3f, .10f)).Plate(Outline.Spark(.24f), .02f, .02f, .02f).Pop().Box(new(0, 5.02f, 0), new(.9f, .05f, .05f), .02f);
            }
            shape.Pop();
        }
    }

    /// <summary>Cloth with a point at its lower end.</summary>
    private static Vector3 Banner(float u, float v) =>
        new((u - .5f) * 1.5f, 5 - v * 3.6f - .35f * (1 - MathF.Abs(u * 2 - 1)) * v, .06f * MathF.Sin(u * 12));
}
