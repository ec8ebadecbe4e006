using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>Duels end at a table with a very large pot of tea.</summary>
internal sealed class TeaGarden(Land land) : Yard(land)
{
    private static readonly Vector3 china = Colour.Hex("FFF8EE"), shade = Colour.Hex("B8C4E8"), blue = Colour.Hex("4A7AD0");

    protected override int Sign => 12;

    protected override void Floor(GeometryBuilder shape, Vector2 corner, int seed) =>
        Lay(shape, corner, 8, 8, seed, colour: (x, z) => Vector3.Lerp(Land.Earth, Land.Stone, (x + z) % 2 * .6f));

    // Trees in blossom close behind the guests, so that there is little sky.
    protected override void Back(GeometryBuilder shape, int number)
    {
        for (int i = 0; i < 2; i++)
        {
            float x = i * 4 - 2 + Noise.Hash(number, i), z = 5 + 3 * Noise.Hash(number, i, 1);
            var leaf = (number + i) % 3 == 0 ? Vector3.Lerp(Land.Dark, Land.Light, .3f) : Vector3.Lerp(Colour.Hex("FF9CB8"), Land.Leaf, Noise.Hash(number, i, 3));
            DistantProps.Tree(shape, new(x, -Drop, z), 2.35f + .6f * Noise.Hash(number, i, 2), leaf, number + i * 50, isNear: true);
        }
        DistantProps.Pennants(shape, new(-4, 4.7f, 3.6f), new(4, 4.7f, 3.6f), 14, .45f);
    }

    /// <summary>Rounder than the guests who pour from it.</summary>
    private static void Pot(GeometryBuilder shape)
    {
        shape.Paint(china, shade, .6f).Lathe(26, 12, new(.7f, 0), new(.62f, .1f), new(1, .35f), new(1.22f, .8f), new(1.12f, 1.25f), new(.78f, 1.58f), new(.7f, 1.62f));
        shape.Tube(14, 18, [new(1, .5f, 0), new(1.55f, .62f, 0), new(1.75f, 1.15f, 0), new(2.05f, 1.62f, 0)], [.34f, .26f, .17f, .15f]);
        shape.Tube(12, 26, [new(-.95f, 1.3f, 0), new(-1.5f, 1.5f, 0), new(-1.9f, 1.1f, 0), new(-1.7f, .6f, 0), new(-1.1f, .5f, 0)], [.11f, .13f, .14f, .13f, .11f]);
        shape.Lathe(24, 6, new(.8f, 1.58f), new(.72f, 1.72f), new(.42f, 1.9f), new(0, 1.96f)).Paint(blue, null, .5f).Ball(new(0, 2.05f, 0), .17f, 12, 8);
        shape.Lathe(26, 3, new(1.17f, .56f), new(1.215f, .64f), new(1.2f, .7f)).Lathe(26, 3, new(1.0f, 1.36f), new(1.0f, 1.44f), new(.9f, 1.48f));
        for (int i = 0; i < 7; i++)
            shape.Push(default, 0, i * 28 - 84, 0).Push(new Vector3(0, 1.02f, -1.2f)).Plate(Outline.Star(5, .19f, .1f), .03f, .02f).Pop().Pop();
    }

    protected override void Mark(GeometryBuilder shape)
    {
        const float Top = .95f;
        Furnishings.Crowd(shape, new(0, .75f, 1.9f), 2.9f, 2, Land.Earth, 77);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) shape.Paint(china, shade).Pole(new(side * 5.8f, 0, 1.7f), new(side * 5.8f, 3.5f, 1.7f), .09f, .07f);
        DistantProps.Pennants(shape, new(-5.8f, 3.4f, 1.7f), new(5.8f, 3.4f, 1.7f), 22, .5f);
        Pot(shape.Push(new Vector3(0, Top, .5f), 0, 0, 0, .8f));
        shape.Pop();
        string[] cakes = ["FF9CB4", "FFD878", "B8E0A0", "C8A0F0"];
        for (int i = 0; i < 6; i++)
        {
            float x = (i < 3 ? -4.1f : 2.2f) + i % 3 * .95f;
            shape.Push(new Vector3(x, Top, -.05f + i % 2 * .5f)).Paint(china, shade, .5f).Lathe(16, 3, new(0, .02f), new(.42f, .07f), new(.4f, .1f));
            if (i % 2 == 0)
                shape.Lathe(14, 5, new(.12f, .08f), new(.27f, .2f), new(.32f, .46f), new(.28f, .46f), new(.2f, .38f)).Paint("B8703A").Ball(new(0, .38f, 0), new Vector3(.27f, .015f, .27f), 10, 3);
            else
                for (int storey = 0; storey < 3; storey++)
                    shape.Paint(cakes[(i + storey) % 4]).Push(new Vector3(0, .1f + storey * .24f, 0)).Lathe(Straight, 14, 3, new(.36f - storey * .1f, 0), new(.36f - storey * .1f, .2f), new(0, .24f)).Pop();
            shape.Pop();
        }
        Furnishings.Table(shape, new(0, 0, .4f), 4.9f, 1.1f, Top, Land.Accent);
        // A runner over the cloth, with lace along its edge.
        shape.Paint(china, shade).Box(new(0, Top - .12f, -.72f), new(4.92f, .1f, .02f), .01f);
        for (int i = 0; i < 12; i++) shape.Push(new Vector3(i * .8f - 4.4f, Top - .22f, -.73f)).Plate([new(-.38f, .05f), new(.38f, .05f), new(0, -.2f)], .01f, .01f).Pop();
    }
}
