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

    public static Place Build() => Around("curtain", Hat);

    /// <summary>The stage with a dais for whoever tries something on, in place of the hat.</summary>
    public static Place Fitting() => Around("fitting", Dais);

    private static Place Around(string name, Action<GeometryBuilder> middle)
    {
        var shape = new GeometryBuilder();
        Stage(shape);
        Parcels(shape);
        middle(shape);
        var cloth = new GeometryBuilder();
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) Drape(cloth, side);
        Valance(cloth);
        Sparks(cloth);
        return new Place
        {
            Name = name,
            Near = shape.ToMesh(),
            // Folds would throw ragged shadows on each other.
            Far = cloth.ToMesh(),
            Sky = new(default, default, default, new(0, .25f, .968f), default, null, default),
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
        // What is seen between them.
        shape.Paint(Colour.Hex("7A4A3A"), Colour.Hex("7A4A3A")).Box(new(0, -.16f, 0), new(6.4f, .05f, 5), .01f);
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

    /// <summary>What came in the post: hat boxes with a bow, and a parcel that has just been opened.</summary>
    private static void Parcels(GeometryBuilder shape)
    {
        Vector3 mint = Colour.Hex("63C7B2"), rose = Colour.Hex("F08BA8"), paper = Colour.Hex("9C86E6");
        Box(new(-1.10f, 0, 1.05f), .36f, .36f, mint, ivory);
        Box(new(-1.14f, .42f, 1.05f), .28f, .27f, rose, gold);
        Bow(new(-1.14f, .75f, 1.05f), gold);
        // An open box: the lid leans against it, and silk looks out.
        shape.Push(new Vector3(1.22f, 0, 1.0f), 0, 18, 0)
            .Paint(paper, paper * .7f).Box(new(0, .22f, 0), new(.34f, .22f, .26f), .02f)
            .Paint(rose, rose * .7f).Box(new(0, .22f, 0), new(.05f, .226f, .267f), .01f)
            .Paint(ivory, ivory * .86f).Ball(new(-.12f, .46f, 0), new Vector3(.15f, .10f, .17f), 16, 9).Ball(new(.13f, .47f, -.04f), new Vector3(.17f, .11f, .17f), 16, 9)
            .Paint(mint, mint * .7f, .3f).Tube(12, 12, [new(.02f, .44f, -.05f), new(.05f, .56f, -.16f), new(.10f, .42f, -.31f), new(.08f, .20f, -.34f)], [.10f, .11f, .10f, .07f], 1, .3f)
            .Pop();
        shape.Push(new Vector3(.90f, .20f, .74f), -66, 24, 0).Paint(paper * 1.06f, paper * .8f).Box(default, new(.30f, .035f, .24f), .02f)
            .Paint(rose, rose * .7f).Box(default, new(.045f, .041f, .246f), .01f).Pop();

        void Box(Vector3 at, float radius, float height, Vector3 colour, Vector3 ribbon)
        {
            var straight = new LatheShape(1, 1, Straight: true);
            shape.Push(at).Paint(colour, colour * .66f, .1f).Lathe(straight, 40, 6, new(0, 0), new(radius, 0), new(radius, height * .8f), new(0, height * .8f))
                .Paint(Colour.Lighter(colour, .15f), colour * .8f, .1f).Lathe(straight, 40, 8, new(0, height * .72f), new(radius * 1.06f, height * .72f), new(radius * 1.06f, height), new(radius, height * 1.05f), new(0, height * 1.05f))
                .Paint(ribbon, ribbon * .76f, .3f).Lathe(40, 3, new(radius * 1.07f, height * .80f), new(radius * 1.085f, height * .86f), new(radius * 1.07f, height * .92f))
                .Box(new(0, height * .53f, -radius * 1.02f), new(.04f, height * .54f, .06f), .01f).Pop();
        }

        void Bow(Vector3 at, Vector3 colour)
        {
            shape.Push(at).Paint(colour, colour * .7f, .4f).Ball(default, new Vector3(.05f, .045f, .05f), 12, 8);
            foreach (int side in (ReadOnlySpan<int>)[1, -1])
                shape.Push(new Vector3(side * .115f, .035f, 0), 0, 0, side * 24).Ball(default, new Vector3(.115f, .062f, .05f), 16, 9).Pop()
                    .Tube(8, 7, [new(0, 0, -.03f), new(side * .09f, -.05f, -.12f), new(side * .16f, -.16f, -.24f)], [.03f, .045f, .04f], 1, .3f);
            shape.Pop();
        }
    }

    /// <summary>Two low steps with a carpet, studded with lamps.</summary>
    private static void Dais(GeometryBuilder shape)
    {
        var steps = new LatheShape(1.22f, .62f, Straight: true);
        Vector3 carpet = Colour.Hex("B8407C");
        shape.Push(new Vector3(0, 0, -.20f))
            .Paint(ivory, shade).Lathe(steps, 72, 5, new(.98f, 0), new(.98f, .085f), new(.95f, .10f), new(0, .10f))
            .Lathe(steps, 72, 5, new(.80f, .09f), new(.80f, .165f), new(.77f, .18f), new(0, .18f))
            .Paint(carpet, carpet, .1f).Lathe(steps, 72, 3, new(.70f, .17f), new(.70f, .190f), new(0, .190f))
            .Paint(gold, gold * .7f, .7f).Lathe(steps, 72, 4, new(.97f, .070f), new(1.0f, .085f), new(.96f, .108f)).Lathe(steps, 72, 4, new(.79f, .15f), new(.82f, .165f), new(.78f, .188f))
            .Lathe(steps, 72, 3, new(.69f, .18f), new(.71f, .197f), new(.67f, .197f));
        for (int i = 0; i < 22; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 22);
            shape.Paint(lamp, lamp, 0, .8f).Ball(new(sin * .985f * 1.22f, .040f, cos * .985f * .62f), .024f, 10, 7);
        }
        shape.Pop();
    }

    private static void Sparks(GeometryBuilder shape)
    {
        for (int i = 0; i < 34; i++)
        {
            float turn = i * 2.4f, away = .72f + 1.05f * Noise.Hash(i, 7), size = .025f + .085f * MathF.Pow(Noise.Hash(i, 9), 2);
            shape.Paint(i % 4 == 0 ? Colour.Hex("FF9CCB") : i % 4 == 1 ? ivory : gold, glow: .6f)
                .Push(new Vector3(MathF.Cos(turn) * away, 1.8f + MathF.Sin(turn) * away * .75f, .9f + .5f * Noise.Hash(i, 5)), 0, 0, 40 * Noise.Hash(i, 4))
                .Plate(Outline.Spark(size), .015f, .015f, .015f).Pop();
        }
    }

    private static void Hat(GeometryBuilder shape)
    {
        var steps = new LatheShape(1, 1, Straight: true);
        shape.Push(new Vector3(0, 0, .5f));
        // A cushion on a round table of fluted marble.
        shape.Paint(ivory, shade).Lathe(steps, 44, 4, new(.62f, 0), new(.62f, .09f), new(.50f, .13f), new(0, .13f))
            .Lathe(new LatheShape(1, 1, .055f, 14), 112, 8, new(.40f, .12f), new(.36f, .24f), new(.345f, .42f), new(.40f, .54f), new(.50f, .60f))
            .Lathe(steps, 44, 5, new(.50f, .58f), new(.66f, .60f), new(.68f, .68f), new(.64f, .70f), new(0, .70f))
            .Paint(gold, gold * .7f, .7f).Lathe(44, 3, new(.67f, .60f), new(.705f, .64f), new(.67f, .69f)).Lathe(44, 3, new(.61f, .02f), new(.65f, .06f), new(.60f, .11f)).Lathe(44, 3, new(.40f, .13f), new(.43f, .155f), new(.39f, .18f))
            .Paint(Colour.Hex("E8608C"), Colour.Hex("8C3468"), .2f).Ball(new(0, .78f, 0), new Vector3(.58f, .14f, .5f), 40, 14, .8f);
        // Piping around it, and a tassel at each corner in front.
        shape.Paint(gold, gold * .7f, .5f).Surface(52, 6, true, static (u, v) => Round(u, v, .575f, .495f, .016f) + new Vector3(0, .785f, 0));
        foreach (int side in (ReadOnlySpan<int>)[1, -1]) Tassel(shape, new(side * .44f, .74f, -.36f), .42f);
        shape.Push(new Vector3(0, .88f, 0), -4, 0, -4);
        shape.Paint(velvet * 1.1f, dark).Surface(60, 10, true, static (u, v) => Brim(u, v));
        shape.Paint(gold, gold * .72f, .7f).Surface(60, 6, true, static (u, v) => Brim(u, .5f) + Bead(u, v, .018f));
        Vector3[] cone = [new(0, .05f, 0), new(0, .38f, 0), new(-.03f, .62f, 0), new(.08f, .86f, 0), new(.26f, 1.06f, 0), new(.52f, 1.05f, -.02f)];
        // Soft felt lies in folds where it bends.
        int start = shape.VertexCount;
        shape.Paint(velvet * 1.12f, dark).Tube(48, 44, cone, [.365f, .295f, .235f, .165f, .10f, .03f]);
        foreach (ref var vertex in shape.Since(start))
        {
            float high = vertex.Position.Y - .88f;
            float fold = MathF.Sin((high * 2.9f + vertex.Position.X * .8f) * MathF.Tau) * Curve.Smooth(.30f, .55f, high) * (1 - Curve.Smooth(1.0f, 1.15f, high));
            vertex.Position += vertex.Normal * (.016f * fold);
            vertex.Colour = Colour.Pack(Colour.Unpack(vertex.Colour) * (1 + .17f * fold));
        }
        shape.Paint(gold, gold * .75f, .7f).Ball(cone[^1] + new Vector3(.03f, -.01f, 0), .065f, 16, 11);
        shape.Paint(Colour.Hex("E8608C"), Colour.Hex("A23E72"), .2f).Lathe(44, 5, new(.352f, .09f), new(.380f, .11f), new(.362f, .24f), new(.325f, .26f));
        shape.Paint(gold, gold * .75f, .7f).Lathe(44, 3, new(.372f, .085f), new(.392f, .10f), new(.372f, .118f)).Lathe(44, 3, new(.345f, .235f), new(.362f, .25f), new(.335f, .266f));
        shape.Push(new Vector3(0, .18f, -.385f), 8, 0, 0).Plate(Outline.Spark(.17f), .04f, .03f, .03f).Paint(ivory, ivory, .4f, .5f).Ball(new(0, 0, -.05f), .035f, 12, 8).Pop();
        // Stars sewn on, and a feather behind the band.
        foreach (var (x, y, z, size) in (ReadOnlySpan<(float, float, float, float)>)[(-.10f, .40f, -.272f, .055f), (.115f, .50f, -.235f, .042f), (-.09f, .64f, -.212f, .040f), (.05f, .76f, -.185f, .034f)])
            shape.Paint(gold, gold * .85f, .5f, .2f).Push(new Vector3(x, y, z), 14, 0, x * 90).Plate(Outline.Star(5, size, size * .46f), .012f, .008f, .006f).Pop();
        Feather(shape);
        shape.Pop().Pop();
    }

    private static Vector3 Bead(float u, float v, float thick) =>
        thick * new Vector3(MathF.Cos(u * MathF.Tau) * MathF.Cos(v * MathF.Tau), MathF.Sin(v * MathF.Tau), MathF.Sin(u * MathF.Tau) * MathF.Cos(v * MathF.Tau));

    private static Vector3 Round(float u, float v, float wide, float deep, float thick) =>
        new Vector3(MathF.Cos(u * MathF.Tau) * wide, 0, MathF.Sin(u * MathF.Tau) * deep) + Bead(u, v, thick);

    /// <summary>Out along the lower side and back along the upper one, in a gentle wave.</summary>
    private static Vector3 Brim(float u, float v)
    {
        float out1 = v < .5f ? v * 2 : 2 - v * 2, far = float.Lerp(.30f, .81f, out1), thin = v is 0 or .5f or 1 ? 0 : v < .5f ? -.014f : .014f;
        float wave = .055f * MathF.Cos(u * MathF.Tau * 3 + .7f) * out1 * out1;
        return new(MathF.Cos(u * MathF.Tau) * far, .075f - .03f * MathF.Sin(out1 * MathF.PI) + thin + wave, MathF.Sin(u * MathF.Tau) * far);
    }

    private static void Feather(GeometryBuilder shape)
    {
        Vector3[] quill = [new(.32f, .16f, -.14f), new(.50f, .46f, -.16f), new(.72f, .66f, -.12f), new(.92f, .62f, -.08f)];
        shape.Paint(ivory, Colour.Hex("F4A8C0")).Tube(12, 16, quill, [.02f, .085f, .095f, 0], 1, .25f, Vector3.UnitZ);
        for (int i = 0; i < 13; i++)
        {
            float t = .2f + .72f * i / 12;
            Vector3 at = Spline.At(quill, t), along = Vector3.Normalize(Spline.At(quill, MathF.Min(1, t + .04f)) - Spline.At(quill, t - .04f)), across = new(-along.Y, along.X, 0);
            foreach (int side in (ReadOnlySpan<int>)[1, -1])
                shape.Tube(6, 5, [at, at + across * (side * .07f) + along * .04f, at + across * (side * .115f * (1 - .4f * t)) + along * .10f], [.015f, .026f, .004f], 1, .5f, Vector3.UnitZ);
        }
        shape.Paint(gold, gold).Tube(6, 12, Array.ConvertAll(quill, static p => p + new Vector3(0, 0, -.022f)), [.011f, .009f, .007f, .004f]);
    }

    /// <summary>A knob with a skirt of threads.</summary>
    private static void Tassel(GeometryBuilder shape, Vector3 at, float size)
    {
        shape.Push(at, 0, 0, 0, size).Paint(gold, gold * .7f, .7f).Ball(default, new Vector3(.085f, .075f, .085f), 16, 11).Ball(new(0, -.085f, 0), new Vector3(.06f, .03f, .06f), 14, 8)
            .Paint(gold * 1.05f, gold * .62f, .4f).Lathe(new LatheShape(1, 1, .13f, 13), 104, 5, new(.105f, -.46f), new(.125f, -.38f), new(.105f, -.20f), new(.05f, -.09f)).Pop();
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
        Tassel(shape, at + new Vector3(0, -.14f, -.3f), 1.15f);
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
        // Threads below the hem.
        shape.Paint(gold * .95f, gold * .6f, .3f).Surface(Bows * 84, 1, false, (u, v) => Bow(u, 1.03f + v * (.075f + .02f * MathF.Cos(u * Bows * 42 * MathF.Tau))) + new Vector3(0, 0, -.012f + .012f * MathF.Cos(u * Bows * 42 * MathF.Tau)));
        for (int i = 0; i <= Bows; i++)
        {
            Tassel(shape, new((i / (float)Bows - .5f) * Width, 2.98f, -.42f), .85f);
        }

        Vector3 Bow(float u, float v)
        {
            float within = u * Bows % 1, sag = MathF.Sin(within * MathF.PI);
            return new((u - .5f) * Width, 3.9f - v * (.9f + .26f * sag), -.36f - .1f * sag * v + .035f * MathF.Sin(v * 16) * sag);
        }
    }
}
