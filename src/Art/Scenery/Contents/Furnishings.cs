using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>What several places have in common.</summary>
internal static class Furnishings
{
    private static readonly LatheShape straight = new(1, 1, Straight: true);
    private static readonly Vector3[] covers = [.. "E0604E F2B844 4FA39A 7C6BC4 F0E2C0 D9849C 5B8FD0".Split(' ').Select(Colour.Hex)];

    /// <summary>Round-headed, 1.8 wide and 3 high, with the light of another sky in it.</summary>
    public static void Window(GeometryBuilder shape, Vector3 at, Vector3 light, Vector3 frame)
    {
        Vector2[] pane = Outline.Mirrored(new(0, 1.5f), new(.5f, 1.34f), new(.82f, .9f), new(.9f, .4f), new(.9f, -1.5f));
        shape.Push(at + new Vector3(0, 1.5f, 0)).Paint(frame, frame * .75f).Plate(Outline.Scaled(pane, 1.16f), .1f, .04f);
        shape.Push(new Vector3(0, 0, -.1f)).Paint(Colour.Lighter(light, .35f), light, 0, .7f).Plate(pane, .05f, .02f).Pop();
        shape.Paint(frame).Box(new(0, 0, -.17f), new(.05f, 1.4f, .03f), .01f);
        foreach (float y in (ReadOnlySpan<float>)[-.7f, .2f]) shape.Box(new(0, y, -.17f), new(.86f, .04f, .03f), .01f);
        shape.Pop();
    }

    /// <summary>Waves of cloth that hang from a rod along x.</summary>
    public static void Curtain(GeometryBuilder shape, Vector3 from, float width, float height, Vector3 colour, int folds = 6)
    {
        shape.Push(from).Paint(Colour.Lighter(colour, .1f), colour * .62f).Surface(folds * 4, 3, false, (u, v) =>
            new(u * width, -v * height, .14f * MathF.Sin(u * folds * MathF.Tau) * (.6f + .4f * v)));
        shape.Paint("F6C44E", "B8803A", .5f).Push(default, 0, 0, -90).Lathe(8, 2, new(.07f, -.2f), new(.07f, width + .2f)).Pop().Pop();
    }

    /// <summary>A suit of armour, 2.6 high, with a shield before it.</summary>
    public static void Armour(GeometryBuilder shape, Vector3 at, Vector3 plume, float turn = 0)
    {
        shape.Push(at, 0, turn, 0).Paint("8A7C94", "5A5070").Box(new(0, .16f, 0), new(.6f, .16f, .5f), .05f);
        shape.Paint("DCE4F0", "8690B4", .6f).Lathe(12, 6, new(.26f, .3f), new(.24f, .9f), new(.44f, 1.15f), new(.5f, 1.6f), new(.2f, 1.86f))
            .Ball(new(0, 2.1f, 0), new Vector3(.3f, .34f, .32f), 12, 8);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) shape.Ball(new(side * .5f, 1.6f, 0), new Vector3(.24f, .2f, .24f), 10, 6);
        shape.Paint("2E2A48").Box(new(0, 2.1f, -.3f), new(.2f, .035f, .05f), .01f);
        shape.Paint(plume, plume * .7f).Tube(8, 6, [new(0, 2.4f, -.1f), new(0, 2.75f, .1f), new(0, 2.5f, .45f)], [.08f, .16f, .04f]);
        shape.Push(new Vector3(.1f, 1, -.6f))
            .Plate(Outline.Mirrored(new(0, .5f), new(.42f, .42f), new(.4f, -.1f), new(0, -.6f)), .05f, .04f, .05f);
        shape.Paint("F6C44E", "C88A3C", .6f).Push(new Vector3(0, 0, -.1f)).Plate(Outline.Spark(.26f), .03f, .02f).Pop().Pop().Pop();
    }

    /// <summary>Boards full of books, jars or whatever small and coloured is wanted.</summary>
    public static void Shelf(GeometryBuilder shape, Vector3 at, float halfWidth, int boards, Vector3 wood, int seed, bool round = false)
    {
        const float Storey = .78f;
        shape.Push(at).Paint(wood * .55f).Box(new(0, boards * Storey / 2, .3f), new(halfWidth, boards * Storey / 2, .06f), .02f);
        shape.Paint(wood, wood * .7f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            shape.Box(new(side * halfWidth, boards * Storey / 2 + .05f, 0), new(.08f, boards * Storey / 2 + .1f, .34f), .03f);
        for (int board = 0; board <= boards; board++)
            shape.Paint(wood, wood * .7f).Box(new(0, board * Storey, 0), new(halfWidth, .05f, .34f), .02f);
        for (int board = 0; board < boards; board++)
        {
            for (float x = -halfWidth + .24f; x < halfWidth - .2f;)
            {
                int thing = seed + board * 40 + (int)(x * 20 + 100);
                float half = (round ? .17f : .07f) + .07f * Noise.Hash(thing, 1), height = .2f + .12f * Noise.Hash(thing, 2);
                Vector3 colour = covers[(int)(Noise.Hash(thing, 3) * 6.99f)], foot = new(x + half, board * Storey + .05f, -.06f);
                shape.Paint(colour, colour * .7f);
                if (round)
                    shape.Push(foot)
                        .Lathe(8, 4, new(half * .9f, 0), new(half, height), new(half * .5f, height * 1.6f), new(0, height * 1.7f)).Pop();
                else shape.Box(foot + new Vector3(0, height, 0), new(half, height, .22f), .02f);
                x += half * 2 + (Noise.Hash(thing, 4) < .2f ? .2f : .015f);
            }
        }
        shape.Pop();
    }

    public static void Table(GeometryBuilder shape, Vector3 at, float halfWidth, float halfDepth, float height, Vector3 cloth)
    {
        shape.Push(at).Paint(Colour.Lighter(cloth, .15f), cloth * .9f).Box(new(0, height - .07f, 0), new(halfWidth, .07f, halfDepth), .04f);
        shape.Paint(cloth, cloth * .7f).Box(new(0, height - .35f, 0), new(halfWidth - .04f, .3f, halfDepth - .04f), .03f)
            .Paint("8A5A40", "5A3838");
        for (int i = 0; i < 4; i++)
            shape.Box(new((i % 2 * 2 - 1) * (halfWidth - .2f), height / 2 - .2f, (i / 2 * 2 - 1) * (halfDepth - .2f)),
                new(.1f, height / 2 - .1f, .1f), .03f);
        shape.Pop();
    }

    /// <summary>A band with five points, its foot on the spot.</summary>
    public static void Crown(GeometryBuilder shape, Vector3 at, float size, float lean = 0)
    {
        shape.Push(at, 0, 0, lean, size).Paint("FFD860", "D08A34", .7f, .1f);
        shape.Lathe(straight, 20, 4, new(.86f, 0), new(.94f, .5f), new(.84f, .5f), new(.78f, .02f));
        for (int i = 0; i < 7; i++)
        {
            shape.Push(default, 0, i * 360f / 7, 0).Paint("FFD860", "E09A3C", .7f, .1f).Push(new Vector3(0, .48f, -.88f))
                .Plate([new(-.34f, -.02f), new(.34f, -.02f), new(0, .62f)], .05f, .03f).Pop();
            shape.Ball(new(0, 1.12f, -.88f), .11f, 8, 6).Paint(covers[i % 5], null, .6f, .25f).Ball(new(0, .25f, -.92f), .11f, 8, 6).Pop();
        }
        shape.Pop();
    }

    /// <summary>Neighbours on steps, who look towards the fight. They sit in the shade, so that the fighters stand out.</summary>
    public static void Crowd(GeometryBuilder shape, Vector3 at, float halfWidth, int rows, Vector3 step, int seed)
    {
        shape.Push(at);
        for (int row = 0; row < rows; row++)
        {
            float y = row * .62f, z = row * .8f;
            for (float x = -halfWidth + .3f; x < halfWidth - .2f; x += .66f)
            {
                int who = seed + row * 50 + (int)(x * 10 + 200);
                Vector3 coat = Shaded(covers[(int)(Noise.Hash(who, 1) * 6.99f)]), hat = Shaded(covers[(int)(Noise.Hash(who, 5) * 6.99f)] * .7f),
                    skin = Shaded(Colour.Hex(Noise.Hash(who, 4) < .6f ? "FFDCBC" : "B87850")),
                    foot = new(x + .2f * Noise.Hash(who, 2), y + .3f + .12f * Noise.Hash(who, 3), z - .05f);
                shape.Paint(coat, coat * .75f).Push(foot).Lathe(6, 3, new(.26f, 0), new(.2f, .35f), new(0, .5f)).Pop();
                shape.Paint(skin).Ball(foot + new Vector3(0, .62f, 0), .2f, 8, 5);
                shape.Paint(hat).Ball(foot + new Vector3(0, .72f, .06f), new Vector3(.21f, .16f, .2f), 8, 4);
                float mood = Noise.Hash(who, 6);
                // A pointed hat, a brim, or an arm in the air, some with a flag.
                if (mood < .2f) shape.Push(foot + new Vector3(0, .76f, .04f)).Lathe(6, 2, new(.2f, 0), new(0, .36f)).Pop();
                else if (mood < .36f) shape.Push(foot + new Vector3(0, .72f, .02f)).Lathe(8, 2, new(.34f, 0), new(.2f, .05f)).Pop();
                if (mood is < .3f or > .7f) continue;
                float side = mood < .5f ? -.24f : .24f;
                Vector3 hand = foot + new Vector3(side * 1.5f, .86f, -.06f);
                shape.Paint(coat).Tube(5, 2, [foot + new Vector3(side * .6f, .34f, 0), hand], [.075f, .06f]).Paint(skin).Ball(hand, .075f, 6, 4);
                if (mood is < .44f or > .56f) continue;
                shape.Paint(hat).Tube(4, 2, [hand, hand + new Vector3(0, .5f, 0)], [.02f, .02f]);
                shape.Paint(coat).Push(hand + new Vector3(0, .3f, 0)).Plate([new(0, 0), new(.36f, .1f), new(0, .22f)], .02f, .005f).Pop();
            }
            shape.Paint(Shaded(row % 2 == 0 ? step : step * .9f), Shaded(step * .7f)).Box(new(0, y + .1f, z), new(halfWidth, .24f, .42f), .04f);
        }
        shape.Pop();
    }

    private static Vector3 Shaded(Vector3 colour) => Vector3.Lerp(colour, Colour.Hex("5A4E78"), .30f) * .88f;

    /// <summary>A ring of candles on three chains.</summary>
    public static void Chandelier(GeometryBuilder shape, Vector3 at, float size)
    {
        shape.Push(at, 0, 0, 0, size).Paint("FFD468", "C88A3C", .6f, .1f).Lathe(20, 3, new(1, -.07f), new(1.08f, 0), new(1, .07f))
            .Lathe(12, 4, new(0, -.45f), new(.22f, -.2f), new(.1f, .3f), new(0, 1.8f));
        for (int i = 0; i < 8; i++)
        {
            shape.Push(default, 0, i * 45, 0).Paint("FFF6E0").Lathe(6, 2, new(.08f, .05f), new(.07f, .42f)).Move(new Vector3(0, 0, -1.02f));
            shape.Paint("FFF2B0", "FFB040", 0, 1).Ball(new(0, .58f, -1.02f), new Vector3(.08f, .16f, .08f), 6, 5).Pop();
        }
        shape.Pop();
    }

    /// <summary>A written sheet that lies or flies.</summary>
    public static void Sheet(GeometryBuilder shape, Vector3 at, float turn, float lean, float size = 1)
    {
        shape.Push(at, lean, turn, 6, size).Paint("FFFBEA", "E8DCC0", 0, .1f).Box(default, new(.36f, .48f, .015f), .01f).Paint("8C86A8");
        for (int i = 0; i < 4; i++) shape.Box(new(-.04f * i, .28f - i * .17f, -.02f), new(.26f - .04f * (i % 2), .025f, .005f), .003f);
        shape.Pop();
    }

    /// <summary>Lies on its back, with its pages to the front; .46 high when its size is 1.</summary>
    public static void Book(GeometryBuilder shape, Vector3 at, float turn, float size, string cover)
    {
        shape.Push(at, 0, turn, 0, size).Paint("FFF8E4", "E0CCA4").Box(new(0, .2f, -.02f), new(.92f, .14f, .64f), .02f).Paint(cover);
        foreach (float y in (ReadOnlySpan<float>)[.04f, .36f]) shape.Box(new(0, y, 0), new(1, .04f, .7f), .03f);
        shape.Box(new(0, .2f, .68f), new(1, .2f, .06f), .04f).Pop();
    }

    public static void Candle(GeometryBuilder shape, Vector3 at, float size)
    {
        shape.Push(at, 0, 0, 0, size).Paint("FFF8EC", "E0C8B8").Lathe(12, 2, new(.24f, 0), new(.22f, .7f)).Paint("FFF2A8", "FF9C38", 0, 1);
        shape.Ball(new(0, 1, 0), new Vector3(.15f, .3f, .15f), 9, 7).Pop();
    }

    /// <summary>On two steps, 4.3 high with its crown.</summary>
    public static void Throne(GeometryBuilder shape, Vector3 at, float size, Vector3 velvet)
    {
        Vector3 gold = Colour.Hex("FFD060"), bronze = Colour.Hex("B46C34");
        shape.Push(at, 0, 0, 0, size);
        for (int i = 0; i < 2; i++)
            shape.Paint("8C5C7C", "543C5C").Box(new(0, .12f + i * .24f, -.3f + i * .2f), new(2.5f - i * .4f, .13f, 1.2f), .04f);
        shape.Paint(gold, bronze, .6f).Box(new(0, 2, .5f), new(1.3f, 1.5f, .2f), .12f, new(.86f, 1))
            .Box(new(0, .85f, -.1f), new(1.3f, .4f, .75f), .08f);
        shape.Paint(Colour.Lighter(velvet, .1f), velvet * .65f).Box(new(0, 2, .28f), new(1, 1.15f, .1f), .09f, new(.84f, 1))
            .Ball(new(0, 1.3f, -.1f), new Vector3(1.05f, .22f, .7f), 16, 7, .7f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            shape.Paint(gold, bronze, .6f).Box(new(side * 1.38f, 1.45f, -.1f), new(.18f, .5f, .75f), .08f)
                .Ball(new(side * 1.38f, 2, -.75f), .27f, 12, 8).Ball(new(side * 1.12f, 3.55f, .5f), .26f, 12, 8);
        Crown(shape, new(0, 3.4f, .5f), .6f);
        shape.Pop();
    }
}
