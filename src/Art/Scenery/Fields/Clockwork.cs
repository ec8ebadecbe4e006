using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>A gallery inside a clock: first the great wheels, then the dial from behind, at last the bells.</summary>
internal sealed class Clockwork(Land land) : StoryPlace(land)
{
    private const float Wall = 5.6f;
    private static readonly Vector3 brass = Colour.Hex("E8B04A"), copper = Colour.Hex("C47A4A"), iron = Colour.Hex("3C3858");
    private static readonly Vector3 milk = Colour.Hex("FFF2C8"), lamp = Colour.Hex("FFB85A");

    protected override float Drop => 9;

    protected override IEnumerable<Patch> Patches() =>
        Squares().SelectMany(static x => Patch.Window(new(x, Edge - .6f), new(1.1f, 1.26f, 1.42f)));

    protected override Vector3 Colours(float x, float z) => z > Edge ? Land.Dark * .5f : Land.Earth * .86f;

    protected override void Pave(GeometryBuilder shape, Vector2 corner, int seed)
    {
        base.Pave(shape, corner, seed);
        const int Boards = 10;
        for (int i = 0; i < Boards * 2 && corner.Y is > Front and < Edge; i++)
        {
            float z = corner.Y + (i % Boards + .5f) * Square / Boards;
            if (z < Edge)
                Terrain.Stone(
                    shape,
                    corner.X + (i / Boards + .5f) * 4 + (i % 2 - .5f),
                    z,
                    0,
                    2,
                    Square / (float)Boards * .5f,
                    Land.Earth,
                    seed + i,
                    Joint
                );
        }
    }

    // A wheel of brass, let into the floor.
    protected override void Emblem(GeometryBuilder shape, int round)
    {
        Vector3 old = Vector3.Lerp(brass, Land.Earth, .55f);
        Ring(shape.Paint(old), 2.9f, 3.35f, .05f);
        Ring(shape, .5f, .9f, .05f);
        for (int i = 0; i < 20; i++)
            shape.Push(new Vector3(0, .045f, 0), 0, i * 18, 0).Box(new(0, 0, 3.5f), new(.22f, .015f, .2f), .01f).Pop();
        for (int i = 0; i < 6; i++)
            shape.Push(new Vector3(0, .045f, 0), 0, i * 60, 0).Box(new(0, 0, 1.9f), new(.13f, .012f, 1.05f), .01f).Pop();
    }

    protected override void Rim(GeometryBuilder shape, float x, int seed)
    {
        Vector3 stone = Land.Stone, beam = Colour.Hex("8A5A58");
        shape.Push(new Vector3(x + Square / 2, 0, Edge));
        shape.Paint(beam, beam * .5f).Box(new(0, -.05f, .1f), new(Square / 2, .12f, .2f), .04f);
        // A low rail, and behind the depth a wall of great blocks.
        shape.Paint(brass, copper).Box(new(0, .62f, .1f), new(Square / 2, .05f, .06f), .03f);
        for (int i = 0; i < 8; i++)
            shape.Lathe(8, 4, new(.09f, .02f), new(.04f, .2f), new(.07f, .4f), new(.035f, .6f)).Move(new Vector3(i - 3.5f, 0, .1f));
        for (int row = 0; row < 5; row++)
            for (int i = 0; i < 4; i++)
            {
                int start = shape.VertexCount;
                shape
                    .Paint(stone, stone * .8f)
                    .Box(new(i * 2 - 3 + (row % 2 - .5f) * .9f, row * 1.6f - 1.2f, Wall + .6f), new(.99f, .79f, .5f), .06f);
                shape.Vary(start, .16f, seed + row * 7 + i);
            }
        shape.Paint(beam, beam * .6f).Box(new(-4, 2, Wall - .1f), new(.4f, 4, .5f), .08f);
        shape
            .Push(new Vector3(-4, 1.2f, Wall - 1.1f))
            .Paint(iron)
            .Box(new(0, .42f, .3f), new(.06f, .05f, .45f), .02f)
            .Lathe(Straight, 6, 2, new(.3f, .25f), new(0, .5f));
        shape.Paint(milk, lamp, 0, 1).Lathe(Straight, 6, 3, new(.12f, -.25f), new(.22f, .25f), new(0, .26f)).Pop();
        Window(shape.Push(new Vector3(0, -.4f, Wall - .1f)));
        shape.Pop();
        shape.Pop();
    }

    /// <summary>A pointed window into the night.</summary>
    private static void Window(GeometryBuilder shape)
    {
        Vector2[] pane = [new(-.9f, 0), new(.9f, 0), new(.9f, 2.3f), new(.6f, 3), new(0, 3.5f), new(-.6f, 3), new(-.9f, 2.3f)];
        shape
            .Paint(Colour.Hex("6A64A4"))
            .Push(new Vector3(0, 1.7f, .02f))
            .Plate([.. pane.Select(static p => (p - new Vector2(0, 1.7f)) * 1.2f)], .16f, .04f);
        shape
            .Paint(Colour.Hex("5C8CE0"), Colour.Hex("A8E8FF"), 0, .8f)
            .Push(new Vector3(0, 0, -.14f))
            .Plate([.. pane.Select(static p => p - new Vector2(0, 1.7f))], .06f, .02f)
            .Pop()
            .Pop();
        shape.Paint(iron).Box(new(0, 1.7f, -.22f), new(.05f, 1.75f, .03f), .01f);
        for (int i = 0; i < 3; i++) shape.Box(new(0, .65f + i * .8f, -.22f), new(.9f, .035f, .03f), .01f);
    }

    /// <summary>A wheel that stands upright, with a radius of 1.</summary>
    public static void Wheel(GeometryBuilder shape, int teeth, Vector3 colour)
    {
        shape.Push(default, -90, 0, 0).Paint(Colour.Lighter(colour, .15f), colour * .7f, .5f);
        shape
            .Lathe(Straight, 40, 5, new(.9f, -.1f), new(.9f, .1f), new(.72f, .1f), new(.72f, -.1f), new(.9f, -.1f))
            .Lathe(Straight, 16, 4, new(.24f, -.14f), new(.24f, .14f), new(.1f, .2f), new(0, .2f));
        for (int i = 0; i < 6; i++) shape.Push(default, 0, i * 60, 0).Box(new(0, 0, .48f), new(.075f, .06f, .28f), .02f).Pop();
        for (int i = 0; i < teeth; i++)
            shape
                .Push(default, 0, i * 360f / teeth, 0)
                .Box(new(0, 0, .95f), new(.62f / teeth * 2.2f, .09f, .09f), .02f, new(.9f, .9f))
                .Pop();
        shape.Pop();
    }

    // What the tower has lost: its cuckoo, house and all.
    protected override void Sight(GeometryBuilder shape)
    {
        Wheel(shape.Push(new Vector3(0, 1.2f, .7f), 0, 0, 8, 1.85f), 16, brass);
        shape.Pop();
        shape.Paint(Colour.Hex("A8705C"), Colour.Hex("6C4450")).Box(new(0, 1.1f, 0), new(.8f, .95f, .5f), .05f);
        foreach (int side in Sides)
            shape.Push(new Vector3(side * .52f, 2.3f, -.05f), 0, 0, side * -38).Paint(copper, copper * .6f)
                .Box(default, new(.82f, .09f, .72f), .04f).Pop();
        shape.Push(new Vector3(0, .75f, -.52f), -90, 0, 0).Paint("FFF4DC").Lathe(Straight, 20, 2, new(.48f, .03f), new(0, .04f)).Pop();
        shape.Paint(iron).Box(new(0, .9f, -.6f), new(.035f, .17f, .02f), .01f).Box(new(.11f, .75f, -.6f), new(.13f, .03f, .02f), .01f);
        shape.Paint(iron).Box(new(0, 1.65f, -.5f), new(.3f, .3f, .03f), .02f).Paint("6CC0F0", "4078C0")
            .Ball(new(0, 1.62f, -.75f), new Vector3(.23f, .25f, .34f));
        shape.Paint("FFC040").Pole(new(0, 1.64f, -1), new(0, 1.6f, -1.3f), .09f, .01f);
    }

    protected override void Nearby(GeometryBuilder shape, int number)
    {
        if (number % 2 == 0)
        {
            Landmarks.Bell(shape.Push(new Vector3(-.3f, .1f, 0), 0, 0, 12, .85f), brass, copper * .7f);
            shape.Pop();
            Furnishings.Sheet(shape, new(1.3f, .1f, -.5f), 30, 90);
            return;
        }
        Wheel(shape.Push(new Vector3(-.5f, .75f, .2f), 0, 20, 0, .85f), 12, brass);
        shape.Pop();
        Wheel(shape.Push(new Vector3(.9f, .5f, -.1f), 0, -14, 0, .55f), 9, copper);
        shape.Pop();
    }

    protected override void First(GeometryBuilder shape)
    {
        shape.Paint(iron, iron * .6f);
        foreach (var at in (ReadOnlySpan<Vector3>)[new(-3.2f, .3f, 4.4f), new(1, 1.2f, 4.2f), new(4.2f, .2f, 4.5f)])
            shape.Tube(8, 3, [at, at + new Vector3(0, 0, 1.4f)], [.2f, .2f]);
    }

    protected override void Second(GeometryBuilder shape)
    {
        shape.Push(new Vector3(0, .75f, Wall - 1.1f), -90, 0, 0, .74f);
        shape.Paint(milk, Colour.Hex("FFDF9A"), 0, .85f).Lathe(Straight, 48, 3, new(3.3f, 0), new(3.2f, .06f), new(0, .08f));
        shape.Paint(brass, copper, .5f).Lathe(Straight, 48, 5, new(3.6f, -.1f), new(3.6f, .3f), new(3.15f, .3f), new(3.15f, .05f));
        shape.Paint(iron).Lathe(Straight, 40, 3, new(2.2f, .1f), new(2.15f, .13f), new(2.1f, .1f));
        for (int i = 0; i < 12; i++)
            shape.Push(default, 0, i * 30, 0).Box(new(0, .12f, 2.65f), new(i % 3 == 0 ? .17f : .09f, .04f, .36f), .02f).Pop();
        shape
            .Push(default, 0, 52, 0)
            .Box(new(0, .2f, 1), new(.13f, .05f, 1.3f), .03f)
            .Pop()
            .Push(default, 0, -28, 0)
            .Box(new(0, .26f, 1.2f), new(.09f, .05f, 1.7f), .03f)
            .Pop();
        shape.Paint(brass, copper, .5f).Ball(new(0, .3f, 0), new Vector3(.3f, .12f, .3f)).Pop();
    }

    // Out of the book that the clock reads from.
    protected override void View(GeometryBuilder shape, int round)
    {
        base.View(shape, round);
        const int Lying = 10, Drifting = 3;
        for (int i = 0; i < Lying; i++)
            Furnishings.Sheet(
                shape,
                new(i * 1.75f - 9.5f + Noise.Hash(i, round), .06f, -1 - 3.2f * Noise.Hash(i, round, 1)),
                i * 67,
                90,
                1.15f
            );
        shape.Flag = 90;
        for (int i = 0; i < Drifting; i++)
            Furnishings.Sheet(shape, new(i == 2 ? 3.6f : i * 2.6f - 6.8f, 1.5f + .6f * Noise.Hash(i, round, 2), .6f), i * 50 - 40, 35 + i * 12, 1.1f);
        shape.Flag = 0;
    }

    protected override void Third(GeometryBuilder shape)
    {
        shape.Paint(Colour.Hex("8A5A58")).Box(new(0, 3.5f, 3), new(7, .25f, .3f), .06f);
        for (int i = 0; i < 3; i++)
        {
            float size = i == 1 ? 1.5f : 1.05f;
            shape.Push(new Vector3((i - 1) * 3.7f, 3.3f - size * 2.1f, 3), 0, 0, (i - 1) * 9, size);
            Landmarks.Bell(shape, Colour.Hex("FFE08A"), Colour.Hex("B8643C"));
            shape.Pop();
        }
    }
}
