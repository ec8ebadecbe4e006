/*
 * Dresses a yard for honey: a floor of six-sided combs, hives with bees at one end, a wall of
 * cells at the other, and an overflowing pot as the landmark. Pot and Bee are the shared pieces,
 * built around the origin of whatever frame is current. The hooks place and scale a pot by pushing
 * a frame before the call and popping it afterwards.
 */
using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>Honey Day: a pot that runs over, with its dipper.</summary>
internal sealed class HoneyPot(Land land) : Yard(land)
{
    private static readonly Vector3 honey = Colour.Hex("FFC030"), amber = Colour.Hex("E07A1C");

    protected override int Sign => 2;

    protected override void Floor(GeometryBuilder shape, Vector2 corner, int seed)
    {
        // Combs: every other row is shifted by half a cell.
        for (int i = 0; i < 30; i++)
        {
            // Five cells in each of six rows. For i = 7 the column is 2 and the row 1, which is
            // odd, so x lies (2 + .5 + .5) * 1.6 = 4.8 from the corner.
            float x = corner.X + (i % 5 + .5f + i / 5 % 2 * .5f) * 1.6f, z = corner.Y + (i / 5 + .5f) * Square / 6f;
            // Must be read before the cell is added: Vary gets it as the place to start from, so
            // the tint falls on this cell and not on earlier ones.
            int start = shape.VertexCount;
            shape.Push(new Vector3(x, 0, z), 0, 30, 0).Paint(Land.Earth * 1.04f, Land.Earth * .8f)
                .Lathe(new LatheShape(1, 1, Straight: true), 6, 2, new(.92f, -.01f), new(.88f, .045f), new(0, .045f));
            shape.Pop().Vary(start, .17f, seed + i);
        }
    }

    protected override void First(GeometryBuilder shape)
    {
        Landmarks.Hives(shape.Push(new Vector3(0, 0, 1.2f), 0, 0, 0, 1.35f), Land);
        shape.Pop();
        for (int i = 0; i < 4; i++) Bee(shape, new(i * 1.9f - 2.9f, 2.5f + .5f * MathF.Sin(i * 2), -.4f), i * 60);
    }

    // A comb as large as a house, and who built it.
    protected override void Last(GeometryBuilder shape)
    {
        // Rows of 6, 6 and 5 cells, the last one left incomplete. Row 1 is shifted by half a cell,
        // .575, so that its cells sit in the gaps.
        for (int i = 0; i < 17; i++)
        {
            (int column, int row) = (i % 6, i / 6);
            Vector3 cell = new((column - 2.5f + row % 2 * .5f) * 1.15f, .65f + row * 1, 1.2f);
            // The first frame tips the lathe's upright axis to the horizontal; the second turns
            // the hexagon about that axis. Both stay open for the filling and are popped after it.
            shape.Push(cell, -90, 0, 0).Push(default, 0, 30, 0).Paint("E89428", "C06C1C", .3f)
                .Lathe(new LatheShape(1, 1, Straight: true), 6, 3, new(.66f, -.2f), new(.66f, .3f), new(.52f, .3f));
            shape.Paint(i % 4 == 1 ? "A85C1C" : "FFD048", i % 4 == 1 ? "7C3C18" : "FFB030", .9f, .2f)
                .Lathe(new LatheShape(1, 1, Straight: true), 6, 2, new(.54f, .18f), new(0, .22f)).Pop().Pop();
        }
        Bee(shape, new(-2.9f, 2.9f, 0), 40);
        Bee(shape, new(2.7f, 1.6f, -.5f), 150);
    }

    private static void Bee(GeometryBuilder shape, Vector3 at, float turn)
    {
        // Four balls along x make the striped body, the inner two a little fatter (.28 and .27
        // against .23 and .22).
        shape.Push(at, 0, turn, 0);
        for (int i = 0; i < 4; i++)
            shape.Paint(i % 2 == 0 ? "FFD040" : "4A3444")
                .Ball(new(i * .2f - .3f, 0, 0), new Vector3(.19f, .3f - MathF.Abs(i - 1.4f) * .05f, .28f), 9, 6);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            shape.Paint("F4FCFF", null, .5f, .3f).Ball(new(0, .36f, side * .26f), new Vector3(.17f, .05f, .3f), 8, 5);
        shape.Pop();
    }

    /// <summary>A pot that runs over, with a dipper that is nearly 4 high.</summary>
    public static void Pot(GeometryBuilder shape)
    {
        // Pops just the frame it pushes itself, for the dipper, so the caller's frame is intact on
        // return and the caller has to pop it.
        shape.Paint("F09A5C", "A85640", .4f)
            .Lathe(26, 9, new(.9f, 0), new(1.45f, .5f), new(1.6f, 1.2f), new(1.35f, 1.9f), new(1.1f, 2.1f), new(1.25f, 2.35f),
            new(1.1f, 2.4f));
        shape.Paint("FFF0D0", "F0C890").Lathe(26, 3, new(1.61f, .95f), new(1.64f, 1.2f), new(1.58f, 1.5f))
            .Paint(Colour.Lighter(honey, .3f), honey, .8f, .25f).Ball(new(0, 2.38f, 0), new Vector3(1.14f, .22f, 1.14f), 20, 6);
        // Seven runs of honey spread from -1.9 to 1.82 radians around the side facing -z. The
        // radii 1.1 to 1.56 follow the pot's belly outwards, and low ends each run somewhere
        // between .7 and 1.9.
        for (int i = 0; i < 7; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * .62f - 1.9f);
            float low = 1.9f - 1.2f * Noise.Hash(i, 4);
            shape.Paint(honey, amber, .8f, .2f)
                .Tube(8, 7, [new(sin * 1.1f, 2.42f, -cos * 1.1f), new(sin * 1.34f, 2.2f, -cos * 1.34f),
                new(sin * 1.5f, low + .3f, -cos * 1.5f), new(sin * 1.56f, low, -cos * 1.56f)], [.2f, .22f, .16f, .2f]);
        }
        shape.Push(new Vector3(.2f, 2.3f, 0), 0, 0, -24).Paint("C88A50", "8A5A3C").Lathe(8, 2, new(.1f, 0), new(.08f, 1.5f)).Pop();
    }

    protected override void Wayside(GeometryBuilder shape)
    {
        Pot(shape.Push(new Vector3(-1.2f, 0, .6f), 0, 0, 0, .55f));
        shape.Pop();
        Pot(shape.Push(new Vector3(1.3f, 0, .4f), 0, 50, 0, .4f));
        shape.Pop();
    }

    protected override void Mark(GeometryBuilder shape)
    {
        Pot(shape.Push(new Vector3(0, 0, .8f)));
        shape.Pop();
        shape.Paint(Colour.Lighter(honey, .2f), amber, .9f, .2f).Ball(new(.3f, .05f, -.6f), new Vector3(2.4f, .1f, 1), 22, 4);
        Landmarks.Hives(shape.Push(new Vector3(4.4f, 0, 1.4f), 0, 0, 0, .62f), Land);
        shape.Pop();
        Landmarks.Hives(shape.Push(new Vector3(-4.4f, 0, 1.4f), 0, 0, 0, .62f), Land);
        shape.Pop();
    }
}
