using System.Numerics;
using Art.Meshes;
using Art.Painting;

namespace Art.Scenery;

/// <summary>A round dais in a quiet hall, for looking at one unit.</summary>
internal static class HeroStage
{
    /// <param name="Stone">The hue of floor, columns and air.</param>
    /// <param name="Cloth">The hue of the banners.</param>
    /// <param name="Chroma">How colourful the stone is; its light is a little more so.</param>
    private readonly record struct Hues(string Name, float Stone, float Cloth, float Chroma);

    private static readonly Vector3 gold = Colour.Hex("F7C95C");

    public static Place Violet() => Build(new("stage", 290, 288, .11f));
    public static Place Green() => Build(new("greenstage", 160, 155, .066f));
    public static Place Blue() => Build(new("bluestage", 250, 262, .085f));
    public static Place Golden() => Build(new("goldenstage", 70, 20, .078f));

    private static Place Build(Hues hues)
    {
        var shape = new GeometryBuilder();
        var ground = Stone(hues, .54f);
        shape.Paint(ground, ground).Surface(40, 10, true, (u, v) => new(MathF.Cos(u * MathF.Tau) * v * 16, -.36f, MathF.Sin(u * MathF.Tau) * v * 16));
        Slabs(shape, hues);
        Dais(shape, hues);
        var hall = new GeometryBuilder();
        Walls(hall, hues);
        Hall(hall, hues);
        Vector3 sky = Colour.Perceptual(.64f, hues.Chroma * 1.25f, hues.Stone), shade = Colour.Perceptual(.52f, hues.Chroma, hues.Stone);
        LightRig light = new(Vector3.Normalize(new(-.40f, .80f, -.45f)), new(.86f, .74f, .72f), sky, shade, new(1, .84f, .6f))
        {
            Fog = Stone(hues, .40f), FogTowardsSun = Stone(hues, .52f), FogDensity = .045f, FogHeight = .01f,
        };
        return new Place
        {
            Name = hues.Name,
            Near = shape.ToMesh(),
            // Their shadows would lie about on the floor without what casts them.
            Far = hall.ToMesh(),
            Sky = new(Stone(hues, .28f), Stone(hues, .40f), Stone(hues, .54f), new(0, .25f, .968f), sky * .5f, ImageData.Empty(1, 1), default),
            Light = light,
            UnitLight = new(Vector3.Normalize(new(-.45f, .66f, -.60f)), new(1.08f, .94f, .74f), new(.62f, .64f, .86f), new(.56f, .48f, .50f), new(1, .82f, .52f)),
            Camera = new(new(0, 1.30f, -6.4f), new(0, .88f, 0), 24),
            ShadowCentre = new(0, 0, 1),
            ShadowReach = 6,
            Floor = [new(-1.1f, -1.1f), new(1.1f, -1.1f), new(1.1f, 1.1f), new(-1.1f, 1.1f)],
            Air = [new("spark", Colour.Hex("FFF1C0"), 12, new(6, 20), new(0, -6), true), new("glow", Colour.Hex("D8C0FF"), 10, new(6, 14), new(3, -9), true)],
        };
    }

    private static Vector3 Stone(Hues hues, float lightness) => Colour.Perceptual(lightness, hues.Chroma, hues.Stone);

    /// <summary>Light and dark slabs in rings around the dais, with a band of gold among them.</summary>
    private static void Slabs(GeometryBuilder shape, Hues hues)
    {
        const float Height = -.35f, First = 2.31f, Growth = 1.25f, Joint = .022f, Band = .07f;
        const int Rings = 7, InRing = 28, GoldenRing = 3;
        float inner = First;
        for (int ring = 0; ring < Rings; ring++, inner *= Growth)
        {
            float from = inner + Joint, to = inner * Growth - Joint;
            if (ring == GoldenRing)
            {
                shape.Paint(gold * .92f, gold * .92f, .6f).Lathe(new(1, 1, Straight: true), 84, 1, new(from + Band, Height), new(from, Height));
                from += Band + Joint * 2;
            }
            for (int i = 0; i < InRing; i++)
            {
                float tone = ((i + ring) % 2 == 0 ? .60f : .545f) + .014f * (Noise.Hash(i, ring) - .5f);
                Slab(shape, Stone(hues, tone), Height, new(from, to), new Vector2(i, i + 1) * (MathF.Tau / InRing), Joint);
            }
        }
    }

    private static void Slab(GeometryBuilder shape, Vector3 colour, float height, Vector2 radii, Vector2 angles, float joint)
    {
        const int Steps = 3;
        shape.Paint(colour, colour, .3f);
        int before = 0;
        for (int i = 0; i <= Steps; i++)
        {
            int inner = Corner(radii.X, i / (float)Steps), outer = Corner(radii.Y, i / (float)Steps);
            if (i > 0)
            {
                shape.Triangle(before, before + 1, outer);
                shape.Triangle(before, outer, inner);
            }
            before = inner;
        }

        int Corner(float radius, float share)
        {
            (float sin, float cos) = MathF.SinCos(float.Lerp(angles.X + joint / radius, angles.Y - joint / radius, share));
            return shape.Vertex(new(sin * radius, height, cos * radius), Vector3.UnitY, colour);
        }
    }

    /// <summary>Behind the columns, which hide where one wall meets the next.</summary>
    private static void Walls(GeometryBuilder shape, Hues hues)
    {
        const float Distance = 8.5f, Half = 2.62f;
        for (int i = 0; i < 6; i++)
        {
            float angle = (i - 2.5f) * 34;
            (float sin, float cos) = MathF.SinCos(angle * Curve.Degree);
            shape.Push(new Vector3(sin * Distance, -.36f, cos * Distance), 0, angle + 180, 0);
            shape.Paint(Stone(hues, .57f), Stone(hues, .48f)).Box(new(0, 4, -.2f), new(Half, 4, .2f), .01f);
            shape.Paint(Stone(hues, .64f), Stone(hues, .55f)).Box(new(0, .16f, .04f), new(Half, .16f, .08f), .03f);
            shape.Paint(Stone(hues, .68f), Stone(hues, .60f)).Box(new(0, 1.12f, .03f), new(Half, .05f, .07f), .03f);
            foreach (float side in (ReadOnlySpan<float>)[-1.25f, 0, 1.25f])
                shape.Paint(Stone(hues, .62f), Stone(hues, .53f)).Box(new(side, .70f, .01f), new(.50f, .24f, .04f), .03f);
            shape.Pop();
        }
    }

    private static void Dais(GeometryBuilder shape, Hues hues)
    {
        var stone = Stone(hues, .65f);
        var steps = new LatheShape(1, 1, Straight: true);
        shape.Paint(stone * 1.05f, stone * .62f).Lathe(steps, 48, 9, new(2.3f, -.36f), new(2.26f, -.20f), new(1.95f, -.20f), new(1.92f, -.02f), new(1.5f, 0), new(0, 0));
        shape.Paint(gold, gold * .7f, .7f).Lathe(steps, 48, 2, new(1.86f, -.02f), new(1.94f, .004f), new(1.86f, .022f)).Lathe(steps, 48, 2, new(1.42f, .002f), new(1.38f, .012f), new(1.34f, .002f));
        for (int i = 0; i < 8; i++)
            shape.Paint(i % 2 == 0 ? gold : Colour.Hex("8FE6FF"), gloss: .5f, glow: .25f).Push(default, 0, i * 45, 0).Push(new Vector3(0, .006f, 1.62f), 90, 0, 0).Plate(Outline.Spark(i % 2 == 0 ? .17f : .10f), .008f, .01f, .006f).Pop().Pop();
    }

    /// <summary>Columns with hanging banners in a half circle.</summary>
    private static void Hall(GeometryBuilder shape, Hues hues)
    {
        Vector3 stone = Stone(hues, .65f), cloth = Colour.Perceptual(.39f, .16f, hues.Cloth);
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
