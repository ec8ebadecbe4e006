using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>The tower's kitchen: a pot of soup that nobody may criticise.</summary>
internal sealed class Kitchen(Land land) : Hall(land)
{
    protected override int Sign => 13;

    protected override void Floor(GeometryBuilder shape, Vector2 corner, int seed) =>
        Lay(shape, corner, 6, 6, seed, colour: (x, z) => (x + z) % 2 == 0 ? Land.Earth : Vector3.Lerp(Land.Earth, Land.Accent, .28f));

    protected override void Bay(GeometryBuilder shape, int number)
    {
        Furnishings.Shelf(shape, new(0, 2.5f, -.35f), 2.9f, 2, Land.Leaf, number * 100, round: true);
        shape.Paint("7A7490").Push(new Vector3(0, 2.2f, -.4f), 0, 0, 90).Lathe(6, 2, new(.05f, -2.9f), new(.05f, 2.9f)).Pop();
        for (int i = 0; i < 5; i++)
        {
            // Pans on hooks.
            float size = .34f + .16f * Noise.Hash(number, i);
            shape.Push(new Vector3(i * 1.15f - 2.3f, 2.1f, -.45f)).Paint("E89A5C", "A8583C", .7f)
                .Tube(5, 2, [default, new(0, -.7f, 0)], [.05f, .05f]);
            shape.Push(new Vector3(0, -.7f - size, 0), -90, 0, 0)
                .Lathe(16, 4, new(0, .1f), new(size, .1f), new(size * 1.12f, -.1f), new(size, -.1f)).Pop().Pop();
        }
    }

    // The oven, with today's loaves.
    protected override void First(GeometryBuilder shape)
    {
        shape.Push(new Vector3(0, 0, 1.5f)).Paint("E09870", "94544C").Ball(new(0, 1, .3f), new Vector3(2.2f, 2, 1.4f), 24, 12)
            .Paint("B86C54", "74404C").Box(new(0, 3, .5f), new(.45f, .7f, .45f), .05f);
        shape.Push(new Vector3(0, 1.15f, -1.05f)).Paint("F4D8B8", "B08870")
            .Plate(Outline.Mirrored(new(0, 1.05f), new(.8f, .75f), new(1.1f, .1f), new(1.1f, -.8f)), .16f, .06f);
        shape.Push(new Vector3(0, -.06f, -.16f)).Paint("FFC850", "F0502A", 0, 1)
            .Plate(Outline.Mirrored(new(0, .75f), new(.56f, .52f), new(.78f, .06f), new(.78f, -.68f)), .04f, .02f).Pop().Pop().Pop();
        Furnishings.Table(shape, new(3.7f, 0, .3f), 1.2f, .7f, .8f, Colour.Hex("F0E4D0"));
        for (int i = 0; i < 5; i++)
            shape.Paint("F0B060", "B8703C").Ball(new(3 + i % 3 * .7f, .98f + i / 3 * .3f, .3f), new Vector3(.36f, .22f, .26f), 10, 7);
        shape.Paint("C8884C", "8A5A3C").Tube(6, 2, [new(-2.7f, 0, .4f), new(-3.4f, 2.8f, 1.2f)], [.07f, .07f])
            .Push(new Vector3(-3.5f, 3, 1.3f), 0, 0, 14).Box(default, new(.42f, .5f, .05f), .04f).Pop();
    }

    // The plates of a whole week.
    protected override void Last(GeometryBuilder shape)
    {
        for (int pile = 0; pile < 5; pile++)
            for (int i = 0; i < 6 + pile * 3 % 7; i++)
            {
                float lean = .03f * i * MathF.Sin(pile * 2.1f + 1);
                shape.Push(new Vector3(pile * 1.6f - 3.2f + lean, .06f + i * .25f, .6f + pile % 2 * .5f), 0, 0, -lean * 40)
                    .Paint(i % 3 == 1 ? "6CB0E0" : "FFFBF4", "B0B4D8", .6f);
                shape.Lathe(20, 4, new(.4f, 0), new(.8f, .2f), new(.7f, .22f), new(0, .1f)).Pop();
            }
    }

    protected override void Wayside(GeometryBuilder shape)
    {
        Props.Barrel(shape, new(-2.2f, 0, .5f), 1.8f);
        Props.Crate(shape, new(-.6f, 0, .3f), 14, 1.5f);
        for (int i = 0; i < 4; i++)
            shape.Paint(i % 2 == 0 ? "F08A3C" : "D8B060", "A8583C")
                .Ball(new(i * .95f + .8f, .42f, .2f + i % 2 * .5f), new Vector3(.52f, .42f, .5f), 12, 7)
                .Paint("5C9050").Box(new(i * .95f + .8f, .9f, .2f + i % 2 * .5f), new(.07f, .12f, .07f), .03f);
    }

    protected override void Mark(GeometryBuilder shape)
    {
        shape.Push(new Vector3(0, .55f, .6f)).Paint("6C7498", "343858", .6f)
            .Lathe(28, 8, new(.8f, 0), new(1.5f, .3f), new(1.75f, 1), new(1.6f, 1.7f), new(1.78f, 1.85f), new(1.6f, 1.88f));
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            shape.Tube(8, 10, [new(side * 1.6f, 1.5f, 0), new(side * 2.2f, 1.5f, 0), new(side * 2.1f, 1, 0), new(side * 1.7f, 1, 0)],
                [.1f, .12f, .12f, .1f]);
        shape.Paint("FFB454", "E8743A", .5f, .15f).Ball(new(0, 1.8f, 0), new Vector3(1.6f, .18f, 1.6f), 24, 5);
        for (int i = 0; i < 9; i++)
            shape.Paint(i % 3 == 0 ? "8CCB4A" : i % 3 == 1 ? "FF7A3C" : "FFF0C0")
                .Ball(new(MathF.Sin(i * 2.4f) * 1.15f, 1.93f, MathF.Cos(i * 2.4f) * 1.1f), new Vector3(.22f, .1f, .18f), 8, 5);
        shape.Paint("C8884C", "8A5A3C").Tube(8, 4, [new(.3f, 1.6f, 0), new(1, 3, .2f)], [.12f, .1f]).Pop();
        for (int i = 0; i < 5; i++)
        {
            // They lick at the pot from the front.
            float x = i * .52f - 1.04f, high = 1.75f - MathF.Abs(i - 2) * .3f - i % 2 * .3f;
            Flame("FFA238", "F0542C", high, .36f, -1.1f);
            Flame("FFD860", "FFA038", high * .55f, .2f, -1.4f);

            void Flame(string top, string foot, float height, float thick, float z) => shape.Paint(top, foot, 0, 1)
                .Tube(8, 10, [new(x, .02f, z), new(x + .06f, height * .3f, z), new(x - .08f, height * .7f, z), new(x + .1f, height, z)],
                    [thick * .8f, thick, thick * .5f, .02f]);
        }
        for (int i = 0; i < 5; i++)
            shape.Paint("9A6644", "5A3838").Push(new Vector3(0, .12f, .1f), 0, i * 37 - 70, 90)
                .Lathe(8, 2, new(.15f, -1.5f), new(.15f, 1.5f)).Pop();
    }
}
