using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>The missing page itself: first ink and quill, then the world as it unfolds, at last the author's chair.</summary>
internal sealed class LastPage(Land land) : StoryPlace(land)
{
    private static readonly Vector3 paper = Colour.Hex("F6EEDC"), ink = Colour.Hex("3C4878"), rule = Colour.Hex("A8BCE0");
    private static readonly Vector3 red = Colour.Hex("D86058"), gold = Colour.Hex("F2C458"), leather = Colour.Hex("A0564C");

    protected override float Drop => 1.4f;
    protected override float Haze => .01f;

    protected override Vector3 Colours(float x, float z) =>
        Past(x, z) > 0
            ? Vector3.Lerp(paper, Land.Dark, .35f)
            : Vector3.Lerp(paper, Land.Earth, .24f + .1f * Noise.Fractal(x * .2f, z * .2f, 2, 2));

    protected override void Pave(GeometryBuilder shape, Vector2 corner, int seed)
    {
        base.Pave(shape, corner, seed);
        if (corner.Y <= Front || corner.Y >= Edge) return;
        // Ruled like a school book, with a few lines already written.
        Vector3 faint = Vector3.Lerp(paper, rule, .7f), written = Vector3.Lerp(paper, ink, .45f);
        for (float z = corner.Y + .8f; z < MathF.Min(corner.Y + Square, Edge); z += 1.6f)
        {
            Stripe(shape, new(corner.X, z), new(corner.X + Square, z), .03f, faint);
            if (MathF.Abs(z) < 4.2f) continue;
            for (float x = corner.X + .2f; x < corner.X + Square - .9f;)
            {
                float word = .35f + .9f * Noise.Hash((int)(x * 9), (int)(z * 9));
                for (float letter = 0; letter < word; letter += .2f)
                {
                    float high = .24f + .2f * Noise.Hash((int)(x * 20 + letter * 20), 7);
                    Stripe(shape, new(x + letter, z + .1f), new(x + letter + .12f, z + .1f + high), .03f, written);
                    Stripe(shape, new(x + letter + .12f, z + .1f + high), new(x + letter + .2f, z + .1f), .03f, written);
                }
                x += word + .35f;
            }
        }
    }

    // A blot that was a word once.
    protected override void Emblem(GeometryBuilder shape, int round)
    {
        var faded = Vector3.Lerp(paper, ink, .3f);
        shape.Paint(faded).Surface(40, 3, true, (u, v) =>
        {
            float turn = u * MathF.Tau, rough = 3.1f + .45f * MathF.Sin(turn * 5 + round) + .3f * MathF.Sin(turn * 9 + 1);
            return new(MathF.Cos(turn) * rough * (1 - v), v == 0 ? -.02f : .03f, MathF.Sin(turn) * rough * (1 - v));
        });
        for (int i = 0; i < 7; i++)
            shape
                .Paint(faded)
                .Ball(
                    new(MathF.Sin(i * 2.1f) * (3.9f + i % 3 * .3f), .01f, MathF.Cos(i * 2.1f) * (3.9f + i % 3 * .3f)),
                    new Vector3(.2f, .03f, .2f) * (.6f + i % 3 * .4f),
                    9,
                    4
                );
    }

    protected override void Rim(GeometryBuilder shape, float x, int seed)
    {
        // Here it was torn out.
        for (int i = 0; i < 10; i++)
        {
            float wide = Square / 10f, up = .1f + .32f * Noise.Hash(i, seed);
            shape
                .Push(new Vector3(x + (i + .5f) * wide, 0, Edge + .1f), 22, 0, 0)
                .Paint(Vector3.One, paper * .9f)
                .Plate(
                    [
                        new(-wide * .55f, -.3f),
                        new(wide * .55f, -.3f),
                        new(wide * .4f, up * .7f),
                        new(0, up + .1f),
                        new(-wide * .4f, up * .5f),
                    ],
                    .03f,
                    .015f
                )
                .Pop();
        }
        // Hills, trees and clouds, cut out and drawn around with ink.
        for (int i = 0; i < 2; i++)
        {
            float z = Edge + 9 + i * 5, high = 2.2f + i * 1.3f + 1.3f * Noise.Hash(i, seed, 1);
            Cut(
                shape.Push(new Vector3(x + 4 + i * 3, -1.6f, z)),
                [.. Enumerable.Range(0, 11).Select(k => new Vector2(k * 1.2f - 6, high * MathF.Sin(k * MathF.PI / 10) - .1f))],
                Vector3.Lerp(paper, i == 0 ? Colour.Hex("A8CC98") : rule, .45f)
            );
            shape.Pop();
        }
        Tree(shape.Push(new Vector3(x + 1 + 5 * Noise.Hash(seed, 2), -1.5f, Edge + 7), 0, 0, 0, 1 + .4f * Noise.Hash(seed, 3)));
        shape.Pop();
    }

    /// <summary>A piece of card with a dark edge.</summary>
    private static void Cut(GeometryBuilder shape, Vector2[] outline, Vector3 colour)
    {
        var middle = outline.Aggregate(Vector2.Zero, static (sum, p) => sum + p) / outline.Length;
        float size = outline.Max(p => Vector2.Distance(p, middle));
        shape
            .Paint(ink)
            .Push(new Vector3(0, 0, .06f))
            .Plate([.. outline.Select(p => middle + (p - middle) * (1 + .1f / size) + Vector2.Normalize(p - middle) * .03f)], .03f, .01f)
            .Pop();
        shape.Paint(colour, colour * .93f).Plate(outline, .04f, .01f);
    }

    private static void Tree(GeometryBuilder shape)
    {
        Cut(shape, [new(-.16f, 0), new(.16f, 0), new(.12f, 1.3f), new(-.12f, 1.3f)], Vector3.Lerp(paper, leather, .5f));
        Cut(
            shape.Push(new Vector3(0, 2, -.1f)),
            [
                .. Enumerable
                    .Range(0, 12)
                    .Select(static i => new Vector2(MathF.Sin(i * MathF.PI / 6), MathF.Cos(i * MathF.PI / 6)) * (i % 2 == 0 ? 1 : .88f)),
            ],
            Vector3.Lerp(paper, Colour.Hex("78B47C"), .7f)
        );
        shape.Pop();
    }

    // Every story can be folded so that it swims.
    protected override void Sight(GeometryBuilder shape)
    {
        Cut(shape.Push(new Vector3(0, .7f, .25f), 0, 0, 0, 1.15f), [new(-.95f, 0), new(.95f, 0), new(0, 1.75f)],
            Vector3.Lerp(paper, rule, .3f));
        shape.Pop();
        Cut(shape.Push(new Vector3(0, -.05f, 0), 0, 0, 0, 1.15f),
            [new(-1.2f, 0), new(1.2f, 0), new(2.1f, 1.05f), new(0, .72f), new(-2.1f, 1.05f)], paper);
        shape.Pop();
        for (int i = 0; i < 3; i++) shape.Paint(ink).Box(new(0, .2f + i * .18f, -.1f), new(.9f - i * .12f, .025f, .02f), .01f);
        shape.Paint(ink).Pole(new(0, 2.6f, .25f), new(0, 3.05f, .25f), .04f).Paint(red)
            .Plate([new(0, 2.7f), new(.7f, 2.87f), new(0, 3.05f)], .03f, .01f);
    }

    protected override void Nearby(GeometryBuilder shape, int number)
    {
        Tree(shape.Push(new Vector3(-1, 0, .3f), 0, 0, 0, .7f));
        shape.Pop();
        for (int i = 0; i < 2; i++)
            Furnishings.Book(shape, new(.6f, i * .34f, 0), i * 30 + number * 40, .72f, i == number % 2 ? "D86058" : "3C4878");
        Furnishings.Sheet(shape, new(1.7f, .05f, -.6f), number * 50, 90);
    }

    protected override void First(GeometryBuilder shape)
    {
        shape
            .Push(new Vector3(0, -.1f, 2.6f), 0, 0, 0, 1.3f)
            .Paint(ink * 1.5f, ink * .8f, .8f)
            .Lathe(Straight, 8, 6, new(1.15f, 0), new(1.2f, .9f), new(.75f, 1.25f), new(.6f, 1.3f), new(.6f, 1.55f), new(.75f, 1.62f));
        shape
            .Paint(gold, null, .5f)
            .Lathe(20, 3, new(.7f, 1.5f), new(.82f, 1.6f), new(.66f, 1.7f))
            .Paint(paper)
            .Box(new(0, .5f, -1.12f), new(.55f, .26f, .05f), .03f)
            .Paint(ink)
            .Box(new(0, .5f, -1.18f), new(.36f, .03f, .02f), .01f);
        // The feather leans to the right, out of the way of the clock.
        shape
            .Push(new Vector3(.1f, 1.3f, 0), 0, 0, -38)
            .Paint(Vector3.One, rule)
            .Plate([new(0, .3f), new(.36f, .9f), new(.42f, 1.9f), new(.1f, 2.9f), new(-.26f, 2.1f), new(-.3f, 1)], .05f, .02f)
            .Paint(ink)
            .Box(new(0, 1.1f, -.06f), new(.025f, 1.5f, .02f), .01f)
            .Pop()
            .Pop();
        for (int i = 0; i < 3; i++)
            shape
                .Paint(i == 1 ? red : leather)
                .Box(new(-3.3f, i * .42f, 2.2f), new(1.1f - i * .12f, .2f, .7f), .04f)
                .Paint(paper)
                .Box(new(-3.24f, i * .42f, 2.12f), new(1.06f - i * .12f, .14f, .7f), .02f);
    }

    protected override void Second(GeometryBuilder shape)
    {
        // A castle that stands up when the book is opened.
        shape.Push(new Vector3(0, -.1f, 2.8f), 0, 0, 0, 1.1f).Paint(leather, leather * .6f).Box(new(0, .1f, 0), new(3.5f, .1f, 1.5f), .04f);
        foreach (int side in Sides)
            shape
                .Push(new Vector3(side * 1.7f, .32f, 0), 0, 0, side * 5)
                .Paint(Vector3.One, paper * .85f)
                .Box(default, new(1.68f, .14f, 1.4f), .06f)
                .Pop();
        foreach (
            var (x, z, high, colour) in (ReadOnlySpan<(float, float, float, Vector3)>)
                [(0, .6f, 2, Colour.Hex("F2B8A8")), (-1.3f, .2f, 1.35f, rule), (1.3f, .2f, 1.35f, rule)]
        )
        {
            Cut(
                shape.Push(new Vector3(x, .4f, z)),
                [new(-.55f, 0), new(.55f, 0), new(.55f, high), new(-.55f, high)],
                Vector3.Lerp(paper, colour, .8f)
            );
            Cut(shape.Push(new Vector3(0, high, -.08f)), [new(-.72f, 0), new(.72f, 0), new(0, .95f)], red);
            shape.Pop().Paint(ink).Box(new(0, high * .6f, -.08f), new(.12f, .2f, .02f), .01f).Pop();
        }
        Cut(
            shape.Push(new Vector3(0, .4f, -.25f)),
            [new(-1.9f, 0), new(1.9f, 0), new(1.9f, .7f), new(-1.9f, .7f)],
            Vector3.Lerp(paper, gold, .6f)
        );
        shape.Paint(ink).Box(new(0, .25f, -.08f), new(.26f, .3f, .03f), .02f).Pop().Pop();
        foreach (int side in Sides)
        {
            Tree(shape.Push(new Vector3(side * 4.6f, -.4f, 2.4f), 0, side * 10, 0, .95f));
            shape.Pop();
        }
    }

    protected override void Third(GeometryBuilder shape)
    {
        shape
            .Push(new Vector3(0, 0, 2.4f), 0, 24, 0, 1.2f)
            .Paint(red * 1.05f, red * .6f)
            .Box(new(0, .85f, 0), new(.95f, .25f, .8f), .16f)
            .Box(new(0, 1.9f, .75f), new(1, 1, .2f), .18f);
        for (int i = 0; i < 6; i++) shape.Paint(gold).Ball(new(i % 3 * .55f - .55f, 1.7f + i / 3 * .55f, .54f), .07f, 6, 4);
        foreach (int side in Sides)
            shape
                .Paint(leather * 1.2f, leather * .6f)
                .Box(new(side * 1.08f, 1.25f, .05f), new(.17f, .2f, .85f), .1f)
                .Box(new(side * .9f, .3f, -.6f), new(.1f, .32f, .1f), .03f)
                .Box(new(side * .9f, .3f, .7f), new(.1f, .32f, .1f), .03f);
        shape.Pop();
        Props.Lamp(shape, new(-2.6f, 0, 1.8f));
        // Still warm: his tea, on the last of the manuscripts.
        for (int i = 0; i < 4; i++)
            shape
                .Push(new Vector3(2.7f, .1f + i * .2f, 2), 0, i * 14 - 20, 0)
                .Paint(Vector3.One, paper * .85f)
                .Box(default, new(.75f, .08f, .55f), .02f)
                .Pop();
        shape
            .Paint(rule, ink, .4f)
            .Lathe(14, 6, new(.18f, .8f), new(.34f, 1), new(.36f, 1.25f), new(.3f, 1.2f))
            .Move(new Vector3(2.7f, 0, 2));
    }
}
