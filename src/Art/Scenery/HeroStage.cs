using System.Numerics;
using Art.Meshes;
using Art.Painting;

namespace Art.Scenery;

/// <summary>How a hall of the order is coloured.</summary>
/// <param name="Tone">The hue of floor, walls and air.</param>
/// <param name="Chroma">How colourful the stone is.</param>
/// <param name="Cloth">The hue of the banners.</param>
/// <param name="Night">The hue of the light behind the glass.</param>
/// <param name="IsDay">The sun stands before the great window, and all is lighter and more colourful.</param>
internal readonly record struct HallHues(string Name, float Tone, float Chroma, float Cloth, float Night, bool IsDay = true)
{
    public Vector3 Stone(float lightness) => IsDay ? Colour.Perceptual(lightness + .15f, Chroma * 1.35f, Tone) : Colour.Perceptual(lightness, Chroma, Tone);
}

/// <summary>A round dais in a quiet hall, for looking at one unit. The stone is cool, so that skin, hair and gold stand out.</summary>
internal static class HeroStage
{
    private static readonly Vector3 gold = Colour.Hex("F7C95C");

    public static Place Violet() => Build(new("stage", 290, .075f, 318, 262));

    /// <summary>Where the old book brings heroes.</summary>
    public static Place Book() => Build(new("bookstage", 285, .085f, 338, 262, IsDay: false), HeroHall.Book);

    public static Place Green() => Build(new("greenstage", 195, .045f, 158, 205));
    public static Place Blue() => Build(new("bluestage", 258, .065f, 250, 232));
    public static Place Golden() => Build(new("goldenstage", 280, .066f, 22, 250));

    public static Place Teal() => Build(new("tealstage", 222, .055f, 196, 200));
    public static Place Rose() => Build(new("rosestage", 332, .06f, 352, 310));

    private static Place Build(HallHues hues, Action<GeometryBuilder>? centre = null)
    {
        var shape = new GeometryBuilder();
        var ground = hues.Stone(.40f);
        shape.Paint(ground, ground).Surface(40, 10, true, (u, v) => new(MathF.Cos(u * MathF.Tau) * v * 16, -.36f, MathF.Sin(u * MathF.Tau) * v * 16));
        Slabs(shape, hues);
        Dais(shape, hues);
        HeroHall.Shine(shape.Since(0), hues);
        if (hues.IsDay) HeroHall.LightFloor(shape, hues);
        var hall = new GeometryBuilder();
        HeroHall.Build(hall, hues);
        centre?.Invoke(hall);
        HeroHall.Shine(hall.Since(0), hues);
        Vector3 sky = Colour.Perceptual(.66f, hues.Chroma, hues.Night), shade = Colour.Perceptual(.50f, hues.Chroma, hues.Tone);
        LightRig light = new(Vector3.Normalize(new(-.40f, .80f, -.45f)), hues.IsDay ? new(.92f, .80f, .64f) : new(.74f, .66f, .66f), sky, shade, new(1, .84f, .6f))
        {
            Fog = hues.Stone(.30f), FogTowardsSun = hues.Stone(.36f), FogDensity = .016f, FogHeight = .01f,
        };
        return new Place
        {
            Name = hues.Name,
            Near = shape.ToMesh(),
            // The hall's shadows would lie about on the floor without what casts them.
            Far = hall.ToMesh(),
            Sky = new(hues.Stone(.16f), hues.Stone(.22f), hues.Stone(.30f), new(0, .25f, .968f), sky * .2f, null, default),
            Light = light,
            UnitLight = new(Vector3.Normalize(new(-.45f, .66f, -.60f)), new(1.08f, .94f, .74f), new(.62f, .64f, .86f), new(.56f, .48f, .50f), hues.IsDay ? new(1.7f, 1.45f, 1) : new(1, .82f, .52f)),
            Camera = new(new(0, 1.30f, -6.4f), new(0, .88f, 0), 24),
            ShadowCentre = new(0, 0, 1),
            ShadowReach = 6,
            Floor = [new(-1.1f, -1.1f), new(1.1f, -1.1f), new(1.1f, 1.1f), new(-1.1f, 1.1f)],
            Air = [new("spark", Colour.Hex("FFF1C0"), 12, new(6, 20), new(0, -6), true), new("glow", Colour.Hex("D8C0FF"), 10, new(6, 14), new(3, -9), true)],
        };
    }

    /// <summary>Light and dark slabs in rings around the dais, with a band of gold among them.</summary>
    private static void Slabs(GeometryBuilder shape, HallHues hues)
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
            // No joint runs straight across the hall: from above it would look like the edge of a light.
            for (int i = 0; i < InRing; i++)
            {
                float tone = ((i + ring) % 2 == 0 ? .45f : .37f) + .03f * (Noise.Hash(i, ring) - .5f);
                Slab(shape, hues.Stone(tone), Height, new(from, to), new Vector2(i - .5f, i + .5f) * (MathF.Tau / InRing), Joint);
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

    private static void Dais(GeometryBuilder shape, HallHues hues)
    {
        var stone = hues.Stone(.50f);
        var steps = new LatheShape(1, 1, Straight: true);
        shape.Paint(stone * 1.05f, stone * .62f).Lathe(steps, 48, 9, new(2.3f, -.36f), new(2.26f, -.20f), new(1.95f, -.20f), new(1.92f, -.02f), new(1.5f, 0), new(0, 0));
        shape.Paint(gold, gold * .7f, .7f).Lathe(steps, 48, 2, new(1.86f, -.02f), new(1.94f, .004f), new(1.86f, .022f)).Lathe(steps, 48, 2, new(1.42f, .002f), new(1.38f, .012f), new(1.34f, .002f));
        for (int i = 0; i < 8; i++)
            shape.Paint(i % 2 == 0 ? gold : Colour.Hex("8FE6FF"), gloss: .5f, glow: .25f).Push(default, 0, i * 45, 0).Push(new Vector3(0, .006f, 1.62f), 90, 0, 0).Plate(Outline.Spark(i % 2 == 0 ? .17f : .10f), .008f, .01f, .006f).Pop().Pop();
    }
}
