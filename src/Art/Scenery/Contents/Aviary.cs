/*
 * Furnishes a hall of ducks by overriding pieces of the base class Hall. All birds come from one
 * helper, Bird, which draws at the origin and neither pushes nor pops; callers push place, turn
 * and size in the argument and pop after the call. The builder keeps its last paint, which the
 * cage uses for bars and ring.
 */
using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>The tower's aviary: a golden cage with the largest duck of the house. The others fly free.</summary>
internal sealed class Aviary(Land land) : Hall(land)
{
    private static readonly string[] plumage = ["5AA8F0", "FF7A6C", "8CCB4A", "FFF4DC", "B48AE8"];

    protected override int Sign => 14;

    protected override IEnumerable<Patch> Patches() => Windows();

    protected override void Floor(GeometryBuilder shape, Vector2 corner, int seed) => Lay(shape, corner, 5, 10, seed, .5f);

    protected override void Bay(GeometryBuilder shape, int number)
    {
        // The base's own bay is kept and the perch is added in front of it.
        base.Bay(shape, number);
        shape.Paint("A8704A", "6A4438").Push(new Vector3(0, 1.1f, -1), 0, 0, 90).Lathe(6, 2, new(.08f, -3.4f), new(.08f, 3.4f)).Pop();
        for (int i = 0; i < 4; i++)
        {
            // The perch has its top at 1.18 and a bird's belly hangs slightly below its origin, so
            // a height of 1.2 lets them sit on it. Four following numbers modulo five give a bay
            // four different colours, moved on by one in the next.
            shape.Push(new Vector3(i * 1.7f - 2.6f + Noise.Hash(number, i), 1.2f, -1), 0, i * 70 - 90, 0, .55f);
            Bird(shape, plumage[(number + i) % 5]);
            shape.Pop();
        }
    }

    // A nest, not yet empty.
    protected override void First(GeometryBuilder shape)
    {
        Vector3 twig = Colour.Hex("A8744C");
        for (int i = 0; i < 30; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * .7f);
            (float next, float ahead) = MathF.SinCos(i * .7f + 1);
            // Each twig is a chord that spans one radian of an oval, so the middle stays open for
            // the eggs. Remainders by 3 and by 4 give the two ends different heights, and that
            // crosses the twigs like wickerwork.
            shape.Paint(twig * (.75f + .4f * Noise.Hash(i)), twig * .5f)
                .Tube(5, 4, [new(sin * 1.9f, .5f + i % 3 * .28f, .8f + cos * 1.2f),
                new(next * 2.1f, .5f + i % 4 * .26f, .8f + ahead * 1.3f)], [.14f, .1f]);
        }
        // The eggs reach up to 2.35, about a unit above the highest twig ends, so they are seen
        // over the rim. The middle one is blue.
        for (int i = 0; i < 3; i++)
            shape.Paint(i == 1 ? "A8E4F0" : "FFF4DC", i == 1 ? "5CA0C8" : "D8BC98", .3f)
                .Ball(new(i * 1.1f - 1.1f, 1.5f, .7f), new Vector3(.6f, .85f, .6f), 16, 10);
        Bird(shape.Push(new Vector3(3.5f, 0, .2f), 0, 40, 0, 1.1f), "5AA8F0");
        shape.Pop();
    }

    // Ducklings on parade.
    protected override void Last(GeometryBuilder shape)
    {
        for (int i = 0; i < 6; i++)
        {
            // Six in a row from x = -3.2 to 3.55. The last is twice as large as the rest, and the
            // third is pale.
            Bird(shape.Push(new Vector3(i * 1.35f - 3.2f, 0, .7f), 0, 76, 0, i == 5 ? 1.7f : .85f), i == 2 ? "FFF4DC" : "FFD23C");
            shape.Pop();
        }
    }

    protected override void Wayside(GeometryBuilder shape)
    {
        string[] coats = ["5AA8F0", "FFD23C", "F07C8C"];
        for (int i = 0; i < 3; i++)
        {
            // Odd numbers stand .6 farther back and are smaller, 0.9 against 1.2. Coats needs an
            // entry for each step of the loop.
            Bird(shape.Push(new Vector3(i * 2.1f - 2, 0, .3f + i % 2 * .6f), 0, i * 50 - 60, 0, 1.2f - i % 2 * .3f), coats[i]);
            shape.Pop();
        }
    }

    protected override void Mark(GeometryBuilder shape)
    {
        // Stands on the base, whose top is at .45. At size 1.5 the tail reaches 1.73 from the
        // duck's middle, just inside the bars at 1.85, so a larger bird would poke through.
        Bird(shape.Push(new Vector3(.1f, .5f, .8f), 0, -60, 0, 1.5f), "FFD23C");
        shape.Pop();
        shape.Push(new Vector3(0, 0, .8f)).Paint("FFD868", "B87838", .6f)
            .Lathe(28, 5, new(1.7f, 0), new(1.95f, .15f), new(1.95f, .4f), new(1.8f, .45f), new(0, .45f));
        for (int i = 0; i < 14; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 14);
            // All fourteen bars start inside the base and bend to one point at 3.6. The ball on
            // top hides where they meet, and the ring below ties them at 1.97.
            shape.Tube(5, 9,
                [new(sin * 1.85f, .4f, cos * 1.85f), new(sin * 1.85f, 2.1f, cos * 1.85f), new(sin * 1.2f, 3.2f, cos * 1.2f),
                new(0, 3.6f, 0)], [.05f, .05f]);
        }
        shape.Lathe(28, 3, new(1.84f, 1.9f), new(1.92f, 1.97f), new(1.84f, 2.04f)).Ball(new(0, 3.7f, 0), .2f, 10, 7).Pop();
    }

    /// <summary>About 1.4 high, looks towards negative z.</summary>
    private static void Bird(GeometryBuilder shape, string colour)
    {
        var feather = Colour.Hex(colour);
        // The body dips to -.03, so a bird rests on its belly and needs no feet.
        shape.Paint(Colour.Lighter(feather, .2f), feather * .75f).Ball(new(0, .45f, .1f), new Vector3(.55f, .48f, .75f), 14, 9)
            .Ball(new(0, 1.1f, -.35f), .36f, 12, 8);
        shape.Tube(7, 5, [new(0, .55f, .5f), new(0, .8f, 1), new(0, 1.1f, 1.15f)], [.26f, .2f, .02f]);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            shape.Paint(feather * .92f, feather * .65f).Ball(new(side * .5f, .52f, .2f), new Vector3(.13f, .3f, .5f), 10, 6);
            // The centre of the eye lies almost on the surface of the head, so about half of it
            // stands out.
            shape.Paint("2E2440").Ball(new(side * .2f, 1.2f, -.62f), .07f, 7, 5);
        }
        // Reaches from -.52 to -1 and is sunk into the head, whose front is at -.71.
        shape.Paint("FF9A30", "E0682C").Ball(new(0, 1.04f, -.76f), new Vector3(.2f, .08f, .24f), 10, 5);
    }
}
