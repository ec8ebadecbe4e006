/*
 * Draws the small things of an army camp into a builder that the caller passes in, so one mesh can
 * hold many of them. The public methods push their own place and pop it again, which leaves the
 * caller's coordinates as they were. Troop calls Soldier for its figures; the others stand alone.
 * Stakes also needs a Terrain, because its pieces follow the ground one by one, while the rest
 * stand level at a single given point.
 */
using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>What an army leaves on a field, as small as toys: troops in their ranks, tents, fires, stakes and engines.</summary>
internal static class Armies
{
    private static readonly Vector3 wood = Colour.Hex("A8744C"), steel = Colour.Hex("C9D2E6"), skin = Colour.Hex("FFD9BE"), gold = Colour.Hex("F7C95C");

    /// <summary>Soldiers in ranks of three, who look to where z is negative, with their banner in front.</summary>
    public static void Troop(GeometryBuilder shape, Vector3 at, float turn, Vector3 cloth, int ranks)
    {
        shape.Push(at, 0, turn, 0);
        for (int i = 0; i < ranks * 3; i++)
        {
            // The division is between integers and comes before the factor, so it counts full
            // ranks: soldier 4 gets aside 0 and back .46, the middle of the second rank. The noise
            // below shifts them a little out of line.
            float aside = (i % 3 - 1) * .42f, back = i / 3 * .46f;
            Soldier(shape, new(aside + .05f * Noise.Hash(i, 3), 0, back + .06f * Noise.Hash(i, 4)), cloth);
        }
        shape.Push(new Vector3(0, 0, -.42f));
        shape.Paint(wood).Tube(6, 2, [default, new(0, .7f, 0), new(0, 1.35f, 0)], [.03f, .03f]).Paint(gold, gold * .7f, .7f).Ball(new(0, 1.38f, 0), .06f, 8, 6);
        // The flag is a state of the builder, like the paint, and marks only the cloth of the
        // banner. It must return to 0, or whatever is built next would carry it too.
        shape.Flag = 120;
        shape.Paint(cloth, cloth * .74f).Box(new(.27f, 1.10f, 0), new(.25f, .17f, .02f), .01f);
        shape.Flag = 0;
        shape.Pop().Pop();
    }

    private static void Soldier(GeometryBuilder shape, Vector3 at, Vector3 cloth)
    {
        shape.Push(at);
        shape.Paint(cloth, cloth * .62f).Lathe(10, 3, new(.15f, 0), new(.13f, .2f), new(.07f, .34f), new(0, .36f));
        shape.Paint(skin, skin * .9f).Ball(new(0, .44f, 0), .125f, 10, 7);
        // Begins at .45, just above the middle of the head, and is wider than it, so the lower
        // half of the face stays free.
        shape.Paint(steel, steel * .72f, .7f).Lathe(10, 3, new(.15f, .45f), new(.13f, .54f), new(.05f, .61f), new(0, .66f));
        shape.Paint(wood).Tube(5, 2, [new(.17f, .02f, -.05f), new(.17f, .4f, -.05f), new(.17f, .8f, -.05f)], [.016f, .016f]);
        // A lathe turns its profile about the upright axis in the middle, so the point is made
        // there and then moved onto the shaft. It starts at .78, inside the shaft that ends at .8.
        shape.Paint(steel, steel * .8f, .8f).Lathe(new LatheShape(), 6, 2, new(.035f, .78f), new(0, .9f)).Move(new Vector3(.17f, 0, -.05f));
        shape.Paint(cloth * 1.15f, cloth * .8f).Ball(new(-.12f, .22f, -.12f), new Vector3(.1f, .12f, .035f), 10, 6).Pop();
    }

    public static void Tent(GeometryBuilder shape, Vector3 at, float turn, Vector3 cloth, float size)
    {
        Vector3 canvas = Colour.Hex("F2E0BC");
        shape.Push(at, 0, turn, 0, size);
        // The first pass is the whole tent in canvas. The second starts only at height .30, so the
        // army's colour lies on the roof and the walls stay pale.
        for (int stripe = 0; stripe < 2; stripe++)
            shape.Paint(stripe == 0 ? canvas : cloth, (stripe == 0 ? canvas : cloth) * .74f)
                .Lathe(new LatheShape(1, 1, .08f, 6), 18, 4, new(.5f - .06f * stripe, .30f * stripe), new(.42f - .1f * stripe, .28f + .12f * stripe), new(.12f, .70f), new(0, .78f));
        shape.Paint(Colour.Hex("4A3040"), Colour.Hex("2C1C30")).Box(new(0, .16f, -.46f), new(.11f, .17f, .04f), .03f);
        shape.Paint(gold, gold * .7f, .7f).Ball(new(0, .82f, 0), .05f, 8, 6).Pop();
    }

    /// <summary>Pointed stakes in a bow around a middle, aslant against whoever comes.</summary>
    public static void Stakes(Terrain ground, GeometryBuilder shape, Vector2 middle, float reach, float from, float to, int seed)
    {
        // From and to are degrees; their arc length divided by .23 gives the number of gaps. A
        // quarter circle with reach 3 is 4.71 long, which makes 20 gaps and, as the loop includes
        // both ends, 21 stakes.
        int count = (int)(MathF.Abs(to - from) * Curve.Degree * reach / .23f);
        for (int i = 0; i <= count; i++)
        {
            float turn = float.Lerp(from, to, i / (float)count) * Curve.Degree;
            var (sin, cos) = MathF.SinCos(turn);
            // Push wants degrees, hence the division. The turn is the one that gave the stake its
            // place on the bow, so the lean of 14 degrees goes with it, and the foot is sunk by
            // .06 to leave no gap on uneven ground.
            shape.Push(ground.At(middle.X + sin * reach, middle.Y + cos * reach, -.06f), 14, turn / Curve.Degree, 0, .9f + .25f * Noise.Hash(i, seed));
            shape.Paint(Colour.Lighter(wood, .1f), wood * .62f).Lathe(7, 3, new(.085f, 0), new(.08f, .46f), new(0, .66f)).Pop();
        }
    }

    /// <summary>Logs and embers; their smoke belongs to the scene.</summary>
    public static void Fire(GeometryBuilder shape, Vector3 at)
    {
        shape.Push(at);
        for (int i = 0; i < 9; i++) shape.Paint(Colour.Hex("A09AA4")).Push(default, 0, i * 40, 0).Ball(new(0, .04f, .3f), new Vector3(.09f, .07f, .07f), 7, 5).Pop();
        // Each log passes through the middle and shows two ends, so four steps of 45 degrees
        // already fill the star, where the nine stones above need steps of 40 for the full circle.
        for (int i = 0; i < 4; i++) shape.Paint(wood * .7f).Push(default, 0, i * 45, 0).Box(new(0, .08f, 0), new(.035f, .035f, .22f), .01f).Pop();
        shape.Paint(Colour.Hex("FFC24A"), Colour.Hex("F06A22"), 0, .9f).Lathe(8, 3, new(.14f, .06f), new(.10f, .22f), new(0, .42f)).Pop();
    }

    /// <summary>A thrower on wheels, whose arm points to where z is positive.</summary>
    public static void Thrower(GeometryBuilder shape, Vector3 at, float turn)
    {
        shape.Push(at, 0, turn, 0, 1.25f);
        shape.Paint(wood, wood * .6f);
        foreach (float side in (ReadOnlySpan<float>)[-.26f, .26f])
        {
            shape.Box(new(side, .18f, 0), new(.05f, .05f, .5f), .02f).Box(new(side, .42f, -.05f), new(.04f, .24f, .05f), .02f);
            // Turning by 90 degrees lays the lathe's axis across the engine. The axle height
            // equals the wheel's radius of .15, so the wheels touch the ground, and the factor
            // 1.32 sets them against the outside of the beams.
            foreach (float end in (ReadOnlySpan<float>)[-.36f, .36f])
                shape.Push(new Vector3(side * 1.32f, .15f, end), 0, 0, 90).Lathe(12, 2, new(.15f, -.035f), new(.15f, .035f), new(0, .04f)).Pop();
        }
        shape.Box(new(0, .62f, -.05f), new(.32f, .045f, .045f), .02f);
        // The middle point is the centre of the crossbar above, so the arm appears to swing on it.
        shape.Tube(6, 4, [new(0, .3f, -.45f), new(0, .62f, -.05f), new(0, 1.02f, .46f)], [.05f, .035f]);
        shape.Paint(Colour.Hex("8C8A98")).Ball(new(0, 1.12f, .5f), .13f, 9, 7).Pop();
    }
}
