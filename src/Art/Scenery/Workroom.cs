using System.Numerics;
using Art.Meshes;
using Art.Painting;

namespace Art.Scenery;

/// <summary>
/// What the rooms have in common in which something is made or sold: a wall with something bright in its middle, and a table before it.
/// The middle of the table stays free for what is drawn over the picture.
/// </summary>
internal static class Workroom
{
    /// <summary>How high the table is, how far it reaches to whoever works there, and where the wall is.</summary>
    public const float Top = .9f, Front = -1.86f, Behind = .86f, Wall = 2.3f;

    private const float Half = 4.2f;

    /// <param name="lamp">What lights the room beside the daylight.</param>
    public static Place Build(string name, GeometryBuilder shape, Vector3 lamp) => new()
    {
        Name = name,
        Near = shape.ToMesh(),
        Sky = new(default, default, default, new(0, .25f, .968f), default, null, default),
        Light = new(Vector3.Normalize(new(-.42f, .85f, -.5f)), new(.44f, .39f, .42f), new(.17f, .16f, .34f), new(.16f, .12f, .21f), lamp),
        UnitLight = new(Vector3.Normalize(new(-.45f, .66f, -.60f)), new(1.08f, .96f, .8f), new(.62f, .58f, .76f), new(.56f, .44f, .44f), lamp),
        Camera = new(new(0, 2.02f, -4.1f), new(0, 1.27f, 0), 36),
        ShadowCentre = new(0, .6f, .3f),
        ShadowReach = 4.4f,
    };

    /// <summary>Warms what is near to a lamp, most what faces it.</summary>
    public static void Shine(Span<Vertex> lit, Vector3 lamp, Vector3 colour, float strength, float reach = 1)
    {
        foreach (ref var v in lit)
        {
            if (v.Glow > 120) continue;
            var way = lamp - v.Position;
            float far = way.Length(), facing = Curve.Saturate(Vector3.Dot(v.Normal, way / far));
            float warmth = strength * Curve.Saturate((.28f + .9f * facing) * MathF.Exp(-far * far * .17f / (reach * reach)) * 1.6f);
            var own = Colour.Unpack(v.Colour);
            v.Colour = Colour.Pack(Vector3.Lerp(own, Vector3.Min(Vector3.One, own * colour * 1.7f), warmth));
            v.Glow = (byte)Math.Max(v.Glow, warmth * 150);
        }
    }

    /// <summary>Boards from the left to the right, with a bright edge to the front.</summary>
    public static void Table(GeometryBuilder shape, Vector3 wood)
    {
        const int Boards = 6;
        float deep = (Behind - Front) / Boards;
        for (int i = 0; i < Boards; i++)
            for (int part = 0; part < 3; part++)
            {
                float from = -Half + (part - (i % 2 * .5f)) * 3.4f, tone = .9f + .16f * Noise.Hash(i, part, 3);
                shape.Paint(wood * tone, wood * tone * .66f, .18f)
                    .Box(new(from + 1.7f, Top - .06f, Front + (i + .5f) * deep), new(1.69f, .06f, deep / 2 - .006f), .016f);
            }
        shape.Paint(Colour.Lighter(wood, .14f), wood * .6f, .25f).Box(new(0, Top - .12f, Front - .02f), new(Half + 1, .125f, .05f), .03f);
    }

    /// <summary>Velvet with a golden hem, where the work lies.</summary>
    public static void Cloth(GeometryBuilder shape, Vector3 top, Vector3 bottom)
    {
        shape.Paint("FFCB52", "B87C3C", .5f).Box(new(0, Top + .004f, -.5f), new(2.34f, .008f, .7f), .006f);
        shape.Paint(top, bottom).Box(new(0, Top + .012f, -.5f), new(2.28f, .008f, .65f), .006f);
    }

    /// <summary>Stones in courses, the lower ones darker.</summary>
    public static void Stones(GeometryBuilder shape, Vector3 stone)
    {
        const float High = .38f, Long = .74f;
        shape.Paint(stone * .4f).Box(new(0, 2, Wall + .4f), new(7, 2.6f, .1f), .01f);
        for (int row = 1; row < 10; row++)
            for (int i = -8; i <= 8; i++)
            {
                float tone = .82f + .2f * Noise.Hash(i, row), proud = .05f * Noise.Hash(row, i);
                shape.Paint(stone * (tone + .06f), stone * tone * .78f)
                    .Box(new((i + row % 2 * .5f) * Long, (row + .5f) * High, Wall - proud), new(Long / 2 - .012f, High / 2 - .012f, .18f), .045f);
            }
    }

    /// <summary>Upright boards.</summary>
    public static void Planks(GeometryBuilder shape, Vector3 wood)
    {
        for (int i = -14; i <= 14; i++)
        {
            float tone = .86f + .2f * Noise.Hash(i, 41);
            shape.Paint(wood * tone, wood * tone * .74f).Box(new(i * .44f, 2, Wall), new(.212f, 2.2f, .1f), .03f);
        }
    }

    /// <summary>A board on two brackets, whose top lies at the height that is given.</summary>
    public static void Board(GeometryBuilder shape, float x, float height, float half, Vector3 wood)
    {
        shape.Paint(Colour.Lighter(wood, .1f), wood * .62f, .2f).Box(new(x, height - .04f, Wall - .34f), new(half, .04f, .2f), .02f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            shape.Paint(wood * .8f, wood * .5f).Box(new(x + side * half * .72f, height - .16f, Wall - .28f), new(.035f, .1f, .13f), .02f);
    }

    /// <summary>A round-bellied, a tall or a pointed bottle with something in it, about .4 high when its size is 1.</summary>
    public static void Bottle(GeometryBuilder shape, Vector3 at, float size, Vector3 colour, int kind)
    {
        float round = (kind % 3) switch { 0 => .16f, 1 => .105f, _ => .112f };
        shape.Push(at, 0, 0, 0, size).Paint(Colour.Lighter(colour, .12f), colour * .7f, .8f, .34f);
        shape = (kind % 3) switch
        {
            0 => shape.Lathe(18, 10, new(.06f, 0), new(.15f, .05f), new(.165f, .14f), new(.11f, .24f), new(.045f, .29f)),
            1 => shape.Lathe(18, 8, new(.09f, 0), new(.105f, .03f), new(.105f, .25f), new(.05f, .31f)),
            _ => shape.Lathe(18, 8, new(.14f, 0), new(.15f, .03f), new(.09f, .2f), new(.045f, .29f)),
        };
        shape.Paint("EAF4FF", "A8BCE0", .95f, .12f).Lathe(14, 4, new(.046f, .28f), new(.046f, .37f), new(.062f, .38f), new(.05f, .4f))
            .Paint("D8A468", "9C6844").Lathe(10, 3, new(.04f, .37f), new(.048f, .44f), new(0, .445f))
            .Paint(Vector3.One, Vector3.One, 0, .8f).Push(new Vector3(-.52f * round, .15f, -.85f * round)).Ball(default, new Vector3(.018f, .04f, .012f), 8, 6).Pop().Pop();
    }

    /// <summary>A candle on its plate; its flame lights nothing by itself.</summary>
    public static void Candle(GeometryBuilder shape, Vector3 at, float size)
    {
        shape.Push(at, 0, 0, 0, size).Paint("FFCB52", "A8683C", .7f).Lathe(20, 5, new(.1f, 0), new(.15f, .01f), new(.17f, .045f), new(.1f, .03f), new(0, .03f));
        shape.Paint("FFF6E4", "E8C8A8", 0, .25f).Lathe(12, 5, new(.062f, .02f), new(.066f, .24f), new(.05f, .28f), new(0, .27f))
            .Paint("FFF6B8", "FF9C38", 0, 1).Ball(new(0, .36f, 0), new Vector3(.032f, .075f, .032f), 9, 8).Pop();
    }
}
