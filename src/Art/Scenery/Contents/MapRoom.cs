using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>The tower's map room: a globe, and maps on which the stairs are always elsewhere.</summary>
internal sealed class MapRoom(Land land) : Hall(land)
{
    protected override int Sign => 7;

    protected override void Floor(GeometryBuilder shape, Vector2 corner, int seed) => Lay(shape, corner, 9, 2, seed, .5f);

    protected override void Bay(GeometryBuilder shape, int number)
    {
        Chart(shape.Push(new Vector3(0, 2.9f, -.1f)), Land.Leaf, number);
        shape.Pop();
    }

    /// <summary>A framed map, 6.2 wide, around its middle.</summary>
    public static void Chart(GeometryBuilder shape, Vector3 frame, int number)
    {
        var paper = Colour.Hex("F4DCA4");
        shape.Paint(frame, frame * .7f).Box(default, new(3.1f, 1.75f, .07f), .04f)
            .Paint(paper, paper * .9f).Box(new(0, 0, -.08f), new(2.9f, 1.55f, .04f), .02f);
        for (int i = 0; i < 6; i++)
        {
            var land = Colour.Hex((i % 3) switch { 0 => "7CB05C", 1 => "D88C54", _ => "5CA0B8" });
            Vector2 at = new(Noise.Hash(number, i, 1) * 4.4f - 2.2f, Noise.Hash(number, i, 2) * 1.9f - .95f);
            shape.Paint(land).Push(new Vector3(at.X, at.Y, -.13f))
                .Plate(Coast(.42f + .3f * Noise.Hash(number, i, 3), number * 9 + i), .015f, .01f).Pop();
        }
        // A way that leads nowhere, and a cross.
        for (int i = 0; i < 9; i++)
            shape.Push(new Vector3(i * .52f - 2.1f, MathF.Sin(i * 1.1f + number) * .5f, -.16f), 0, 0, MathF.Atan(MathF.Cos(i * 1.1f + number) * 1.06f) / Curve.Degree)
                .Paint("D8443C").Box(default, new(.15f, .045f, .01f), .005f).Pop();
        foreach (int turn in (ReadOnlySpan<int>)[45, -45])
            shape.Push(new Vector3(2.5f, MathF.Sin(9.9f + number) * .5f, -.17f), 0, 0, turn).Box(default, new(.28f, .06f, .01f), .005f)
                .Pop();
    }

    /// <summary>Bays and capes all round.</summary>
    private static Vector2[] Coast(float size, int seed)
    {
        var coast = new Vector2[28];
        for (int i = 0; i < coast.Length; i++)
        {
            float angle = i * MathF.Tau / coast.Length;
            (float sin, float cos) = MathF.SinCos(angle);
            float far = size * (.8f + .22f * MathF.Sin(angle * 2 + seed) + .14f * MathF.Sin(angle * 5 + seed * 2) + .08f * MathF.Sin(angle * 9 + seed * 3));
            coast[i] = new Vector2(cos * 1.2f, sin) * far;
        }
        return coast;
    }

    // A compass that points to lunch.
    protected override void First(GeometryBuilder shape)
    {
        shape.Push(new Vector3(0, 1.75f, 1), -72, 0, 0).Paint("FFD868", "B87838", .7f)
            .Lathe(36, 5, new(1.5f, -.25f), new(1.75f, 0), new(1.7f, .25f), new(1.45f, .2f)).Paint("FFF8E4", "F0DCB0")
            .Lathe(36, 2, new(1.5f, .1f), new(0, .12f)).Paint("4C5C8C");
        for (int i = 0; i < 8; i++)
            shape.Push(default, 0, i * 45, 0).Box(new(0, .15f, 1.15f), new(.07f, .03f, i % 2 == 0 ? .24f : .12f), .01f).Pop();
        foreach (int half in (ReadOnlySpan<int>)[0, 180])
            shape.Push(new Vector3(0, .24f, 0), 90, 34 + half, 0).Paint(half == 0 ? "E8384C" : "5C6CB0")
                .Plate([new(-.22f, 0), new(.22f, 0), new(0, 1.1f)], .05f, .03f, .03f).Pop();
        shape.Pop().Paint("A8683C", "5A3830").Box(new(0, .2f, 1.2f), new(1.7f, .2f, .8f), .06f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            Furnishings.Book(shape, new(side * 3.4f, 0, .4f), side * 20, 1.2f, side < 0 ? "D8505C" : "4C9C94");
    }

    // A ship that has been round the table twice.
    protected override void Last(GeometryBuilder shape)
    {
        Ships.Galleon(shape.Push(new Vector3(0, 1.2f, .9f), 0, 6, 0, .33f), Colour.Hex("E0574C"));
        shape.Pop();
        Furnishings.Table(shape, new(0, 0, .9f), 3, 1, .9f, Colour.Hex("6CB4D8"));
        for (int i = 0; i < 4; i++)
            shape.Push(new Vector3(3.8f + i * .32f, 0, .3f), 0, 0, i * 3).Paint("FFF4D8", "D8BC88")
                .Lathe(8, 2, new(.15f, 0), new(.15f, 1.9f + i % 2 * .4f)).Pop();
    }

    protected override void Wayside(GeometryBuilder shape)
    {
        for (int i = 0; i < 3; i++) Furnishings.Book(shape, new(-1.8f, i * .5f, .6f), i * 14 - 10, 1.15f, i == 1 ? "D8505C" : "4C9C94");
        for (int i = 0; i < 5; i++)
            shape.Push(new Vector3(.6f + i * .45f, 0, .5f + i % 2 * .3f), 0, 0, i * 4 - 8).Paint("FFF4D8", "D8BC88")
                .Lathe(8, 2, new(.17f, 0), new(.17f, 1.7f + i % 3 * .3f)).Pop();
    }

    protected override void Mark(GeometryBuilder shape)
    {
        shape.Push(new Vector3(0, 0, .7f)).Paint("A8683C", "5A3830", .4f)
            .Lathe(18, 6, new(1.1f, 0), new(.9f, .15f), new(.2f, .35f), new(.16f, .6f), new(.3f, .7f));
        shape.Push(new Vector3(0, 2.05f, 0), 0, 0, 22).Paint("6CC4F0", "3474C0", .6f).Ball(default, 1.35f, 28, 18)
            .Paint("FFD868", "C0803A", .7f).Push(default, -90, 0, 0);
        shape.Lathe(36, 4, new(1.46f, -.08f), new(1.62f, -.08f), new(1.62f, .08f), new(1.46f, .08f)).Pop();
        for (int i = 0; i < 11; i++)
        {
            float around = i * 2.4f, up = i * .16f - .8f, ring = MathF.Sqrt(1 - up * up);
            Vector3 outward = new(MathF.Sin(around) * ring, up, MathF.Cos(around) * ring);
            Vector3 east = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, outward)), north = Vector3.Cross(outward, east);
            var coast = Coast(.34f + .2f * Noise.Hash(i), i);
            // A continent lies flat on the ball.
            shape.Paint(i % 3 == 0 ? "F0D080" : "7CC058").Surface(coast.Length, 4, true, (u, v) =>
            {
                Vector2 at = coast[(int)MathF.Round(u * coast.Length) % coast.Length] * (1 - v);
                return Vector3.Normalize(outward + east * at.X + north * at.Y) * (1.36f + .03f * MathF.Min(v * 4, 1));
            });
        }
        shape.Pop().Pop();
        for (int i = 0; i < 9; i++)
        {
            float side = i % 2 * 2 - 1;
            shape.Push(new Vector3(side * (2.7f + i / 2 * .4f), .2f + i / 6 * .34f, -.1f + i % 3 * .3f), 0, 20 * side + i * 5, 90)
                .Paint("FFF4D8", "D8BC88").Lathe(8, 2, new(.17f, -.8f), new(.17f, .8f)).Paint("E0503C")
                .Lathe(8, 2, new(.185f, -.08f), new(.185f, .08f)).Pop();
        }
    }
}
