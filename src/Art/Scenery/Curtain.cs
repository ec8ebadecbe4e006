using System.Numerics;
using Art.Meshes;
using Art.Painting;

namespace Art.Scenery;

/// <summary>Velvet that parts before a bright stage, where a magician's hat waits. It covers a whole screen.</summary>
internal static class Curtain
{
    private const int Folds = 11;
    private const float Top = 3.6f, Reach = 5.4f, Tie = .66f, Opening = 1.55f;

    private static readonly Vector3 silk = Colour.Hex("E0567E"), fold = Colour.Hex("6E1C50"), lamp = Colour.Hex("FFDD94"), night = Colour.Hex("5A2A78"), gold = Colour.Hex("F7C95C");
    private static readonly Vector3 ivory = Colour.Hex("FFF4E2"), shade = Colour.Hex("C9A2C8");
    private static readonly Vector3 velvet = Colour.Hex("7A58C8"), dark = Colour.Hex("46307E");

    public static Place Build()
    {
        var shape = new GeometryBuilder();
        Stage(shape);
        Hat(shape);
        var cloth = new GeometryBuilder();
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) Drape(cloth, side);
        Valance(cloth);
        Sparks(cloth);
        return new Place
        {
            Name = "curtain",
            Near = shape.ToMesh(),
            // Folds would throw ragged shadows on each other.
            Far = cloth.ToMesh(),
            Sky = new(default, default, default, new(0, .25f, .968f), default, ImageData.Empty(1, 1), default),
            Light = new(Vector3.Normalize(new(-.45f, .7f, -.7f)), new(.62f, .54f, .46f), new(.56f, .54f, .72f), new(.50f, .42f, .52f), new(1, .86f, .66f)),
            UnitLight = new(Vector3.Normalize(new(-.45f, .66f, -.60f)), new(1.08f, .94f, .74f), new(.62f, .64f, .86f), new(.56f, .48f, .50f), new(1, .82f, .52f)),
            Camera = new(new(0, 2.35f, -5.5f), new(0, 1.5f, 0), 36),
            ShadowCentre = new(0, 0, 1),
            ShadowReach = 5,
        };
    }

    /// <summary>Boards below, and light behind the gap.</summary>
    private static void Stage(GeometryBuilder shape)
    {
        for (int i = -12; i <= 12; i++)
        {
            var wood = Vector3.Lerp(Colour.Hex("C98E62"), Colour.Hex("AE7250"), Noise.Hash(i, 3));
            shape.Paint(wood, wood * .7f, .3f).Box(new(i * .5f, -.05f, 0), new(.24f, .05f, 4), .015f);
        }
        // A wall that is bright behind the hat and lost in the dark at its edges.
        int start = shape.VertexCount;
        shape.Paint(lamp, lamp, 0, .3f).Surface(72, 48, false, static (u, v) => new((u - .5f) * 12, 5.2f * (1 - v) - .4f, 2.2f + 1.6f * (u - .5f) * (u - .5f)));
        foreach (ref var vertex in shape.Since(start))
        {
            float away = new Vector2(vertex.Position.X, (vertex.Position.Y - 1.45f) * 1.1f).Length();
            float turn = MathF.Atan2(vertex.Position.Y - 1.2f, vertex.Position.X), ray = .5f + .5f * MathF.Sin(turn * 18);
            float near = MathF.Exp(-away * away * .55f) + .22f * ray * MathF.Exp(-away * .7f);
            vertex.Colour = Colour.Pack(Vector3.Lerp(night, lamp, Curve.Saturate(near)));
        }
    }

    private static void Sparks(GeometryBuilder shape)
    {
        for (int i = 0; i < 16; i++)
        {
            float turn = i * 2.4f, away = .75f + .95f * Noise.Hash(i, 7), size = .05f + .08f * Noise.Hash(i, 9);
            shape.Paint(i % 3 == 0 ? Colour.Hex("FF9CCB") : gold, glow: .5f)
                .Push(new Vector3(MathF.Cos(turn) * away, 1.75f + MathF.Sin(turn) * away * .75f, .9f + .5f * Noise.Hash(i, 5)))
                .Plate(Outline.Spark(size), .015f, .015f, .015f).Pop();
        }
    }

    private static void Hat(GeometryBuilder shape)
    {
        var steps = new LatheShape(1, 1, Straight: true);
        shape.Push(new Vector3(0, 0, .5f));
        // A cushion on a round table.
        shape.Paint(ivory, shade).Lathe(steps, 44, 6, new(.6f, 0), new(.58f, .1f), new(.4f, .16f), new(.36f, .52f), new(.66f, .6f), new(.66f, .68f), new(0, .68f))
            .Paint(gold, gold * .7f, .7f).Lathe(40, 3, new(.66f, .6f), new(.7f, .64f), new(.66f, .68f)).Lathe(40, 3, new(.59f, .05f), new(.63f, .09f), new(.57f, .13f))
            .Paint(Colour.Hex("E8608C"), Colour.Hex("8C3468"), .2f).Ball(new(0, .76f, 0), new Vector3(.58f, .13f, .5f), 36, 12, .8f);
        shape.Push(new Vector3(0, .87f, 0), -4, 0, -4);
        shape.Paint(velvet * 1.1f, dark).Lathe(44, 7, new(.3f, .04f), new(.62f, .01f), new(.8f, .07f), new(.79f, .1f), new(.6f, .07f), new(.34f, .1f), new(.3f, .16f));
        shape.Tube(28, 16, [new(0, .05f, 0), new(0, .42f, 0), new(.05f, .78f, 0), new(.22f, 1.06f, 0), new(.5f, 1.12f, 0)], [.36f, .29f, .2f, .12f, .02f]);
        shape.Paint(gold, gold * .75f, .7f).Lathe(40, 3, new(.36f, .1f), new(.385f, .17f), new(.345f, .25f));
        shape.Push(new Vector3(0, .19f, -.39f), 8, 0, 0).Plate(Outline.Spark(.2f), .04f, .03f, .03f).Pop();
        shape.Pop().Pop();
    }

    /// <summary>One half: gathered by a golden cord at the side, and open below it.</summary>
    private static void Drape(GeometryBuilder shape, int side)
    {
        int start = shape.VertexCount;
        shape.Paint(silk, silk).Surface(Folds * 12, 40, false, (u, v) => Cloth(side, u, v));
        // What lies deep in a fold is in the shade of its neighbours.
        foreach (ref var vertex in shape.Since(start))
        {
            float deep = Curve.Saturate(.5f + vertex.Position.Z * 2.6f), low = 1 - Curve.Saturate(vertex.Position.Y / Top);
            vertex.Colour = Colour.Pack(Vector3.Lerp(silk, fold, Curve.Saturate(deep * .8f + low * .16f)));
        }
        var at = Cloth(side, .42f, Tie);
        shape.Paint(gold, gold * .7f, .7f).Tube(10, 14,
            [Cloth(side, 0, Tie) + new Vector3(0, .02f, -.1f), at + new Vector3(0, -.1f, -.24f), Cloth(side, .8f, Tie - .08f) + new Vector3(0, 0, -.1f)], [.05f, .06f, .05f]);
        shape.Push(at + new Vector3(0, -.14f, -.3f)).Ball(default, .1f).Lathe(18, 4, new(.05f, -.06f), new(.1f, -.16f), new(.13f, -.5f), new(0, -.5f)).Pop();
    }

    private static Vector3 Cloth(int side, float u, float v)
    {
        float fall = v < Tie ? MathF.Pow(v / Tie, 2.2f) : 1 - .16f * MathF.Sin((v - Tie) / (1 - Tie) * MathF.PI / 2);
        float inner = .06f + Opening * fall, gather = v < Tie ? MathF.Pow(v / Tie, 3) : 1 - (v - Tie) / (1 - Tie) * .7f;
        float across = inner + (Reach - inner) * MathF.Pow(u, 1 + .5f * gather);
        float depth = .17f * MathF.Cos(u * Folds * MathF.Tau) * (.55f + .45f * v) - .1f * gather;
        return new(side * across, Top * (1 - v) + .22f * gather * u, depth);
    }

    private static void Valance(GeometryBuilder shape)
    {
        const int Bows = 7;
        const float Width = 10.5f;
        shape.Paint(velvet, dark, .2f).Surface(Bows * 14, 8, false, (u, v) => Bow(u, v));
        shape.Paint(gold, gold * .8f, .6f).Surface(Bows * 14, 1, false, (u, v) => Bow(u, .94f + v * .1f) + new Vector3(0, 0, -.02f));
        for (int i = 0; i <= Bows; i++)
        {
            shape.Push(new Vector3((i / (float)Bows - .5f) * Width, 2.98f, -.42f)).Ball(default, .07f)
                .Lathe(14, 3, new(.04f, -.04f), new(.08f, -.14f), new(.1f, -.36f), new(0, -.36f)).Pop();
        }

        Vector3 Bow(float u, float v)
        {
            float within = u * Bows % 1, sag = MathF.Sin(within * MathF.PI);
            return new((u - .5f) * Width, 3.9f - v * (.9f + .26f * sag), -.36f - .1f * sag * v + .035f * MathF.Sin(v * 16) * sag);
        }
    }
}
