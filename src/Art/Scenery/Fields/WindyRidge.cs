/*
 * Builds the ground and scenery of one ridge-top place by filling in the steps of its base class,
 * StoryPlace. Height and Colours both go by the distance past the edge, so that fall and tint
 * agree, while the drawing methods add solids to the GeometryBuilder they are handed. That builder
 * carries a running state: paint stays until it is changed, and each Push here is matched by a Pop
 * before the method ends, so that the caller gets its own frame back.
 */
using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>The crest of a ridge, high above the clouds: first the great mill, then the tree that catches kites, at last the
/// weathercocks.</summary>
internal sealed class WindyRidge(Land land) : StoryPlace(land)
{
    private static readonly Vector3 cream = Colour.Hex("FFF6E4"), red = Colour.Hex("D9584E"), wood = Colour.Hex("9A6A4A");
    private static readonly Vector3 gold = Colour.Hex("F6C44E"), teal = Colour.Hex("3E9AA0");

    protected override SkyLook Sky => Clear(peaks: true);
    /// <summary>
    /// Height sinks the ground by this much, reaching the full depth 4 past the edge.
    /// </summary>
    protected override float Drop => 4.5f;
    protected override float Grass => .14f;

    // Crests of other ridges rise out of the clouds.
    protected override float Height(float x, float z) => Past(x, z) <= 0 ? 0 : -Drop * Curve.Smooth(0, 4, Past(x, z)) - Bend(x, z);

    protected override Vector3 Colours(float x, float z)
    {
        // The noise runs far more slowly along x than along z (.12 against .8), so its patches
        // stretch into long streaks; the x * .1 sets them slightly aslant.
        float wind = Noise.Fractal(x * .12f, z * .8f + x * .1f, 3, 2);
        var grass = Vector3.Lerp(Land.Dark, Land.Light, .2f + .4f * Curve.Smooth(.35f, .6f, wind));
        // Beyond 4 the fall in Height is complete, and only pale fog colour is left. Nearer, a
        // band of earth runs along z = -.6: the limits stand in falling order, so it is strongest
        // (.55) within 1.2 of that line and gone at 2.4.
        return Past(x, z) > 4
            ? Vector3.Lerp(Land.Fog, Vector3.One, .5f)
            : Vector3.Lerp(grass, Land.Earth, Curve.Smooth(2.4f, 1.2f, MathF.Abs(z + .6f)) * .55f);
    }

    // The four sails of a mill, in white stone.
    protected override void Emblem(GeometryBuilder shape, int round)
    {
        var pale = Vector3.Lerp(Land.Earth, cream, .6f);
        Ring(shape.Paint(pale * .94f), 3.4f, 3.7f, .05f);
        // The sails lie flat at 20, 110, 200 and 290 degrees. Sizes of a Box are half sizes, so
        // each spar runs from the middle out to 3.2 and ends inside the ring.
        for (int i = 0; i < 4; i++)
        {
            shape.Push(new Vector3(0, .05f, 0), 0, i * 90 + 20, 0).Paint(pale * .85f).Box(new(0, 0, 1.6f), new(.09f, .012f, 1.6f), .01f);
            // The panels start at x = .13, just clear of the spar's .09, and so lie on one side of
            // it. At a pitch of .8 and a length of .72 they leave gaps of .08.
            for (int k = 0; k < 3; k++) shape.Paint(pale).Box(new(.55f, 0, 1.05f + k * .8f), new(.42f, .012f, .36f), .01f);
            shape.Pop();
        }
        // The hub's disc lies at .07, above the spars' top at .062, and so covers the place where
        // the four meet.
        shape.Paint(pale).Lathe(Straight, 16, 2, new(.4f, .07f), new(0, .07f));
    }

    /// <summary>
    /// The first nine stones make the lower row; the other five lie .38 higher and .45 further
    /// along, over the joints. Stone 9, for one, starts the upper row at x + .45.
    /// </summary>
    protected override void Rim(GeometryBuilder shape, float x, int seed)
    {
        // A wall of loose stones.
        for (int i = 0; i < 14; i++)
            Rocks.Boulder(
                shape,
                new(x + i % 9 * .95f + i / 9 * .45f, i / 9 * .38f + .08f, Edge + .2f),
                new Vector3(.56f, .27f, .34f),
                Land.Stone,
                seed % 100 + i
            );
        // A sea of clouds, and hills like islands in it.
        for (int i = 0; i < 4; i++)
            shape
                .Paint(Vector3.One, Colour.Hex("CFDcf4"), 0, .1f)
                .Ball(
                    new(x + i * 2.2f + Noise.Hash(i, seed), -3.6f, Edge + 6 + 9 * Noise.Hash(i, seed, 1)),
                    new Vector3(2.6f, 1 + Noise.Hash(i, seed, 2), 2),
                    12,
                    7
                );
        // Only squares with an even number go on to get a hill and mill, so this must stay behind
        // the wall and clouds, which all squares get. Testing against 0 also works left of the
        // middle, where the remainder of -1 is -1.
        if ((int)(x / Square) % 2 != 0) return;
        float far = Edge + 17 + 3 * Noise.Hash(seed, 3), size = .62f + .15f * Noise.Hash(seed, 4);
        DistantProps.Hill(shape, new(x + 3, -5.2f, far), new(6.5f, 3.6f, 4), Land.Light, Land.Dark);
        Mill(shape.Push(new Vector3(x + 3, -1.9f, far), 0, 0, 0, size), seed % 2 == 0 ? red : teal, turn: seed % 80);
        shape.Pop();
    }

    /// <summary>
    /// Adds a coloured roof and still sails to the plain mill. The caller pushes the frame that
    /// sets place and size, and pops it afterwards; only the sails' frame is popped here.
    /// </summary>
    private void Mill(GeometryBuilder shape, Vector3 roof, float turn)
    {
        Landmarks.Mill(shape, Land);
        // The outline goes out along 2.6 before it climbs to the tip, which closes the cone from
        // below.
        shape.Paint(roof).Lathe(Straight, 12, 3, new(0, 2.6f), new(1.2f, 2.6f), new(0, 3.8f));
        Landmarks.Sails(shape.Push(new Vector3(0, 2.2f, -1.5f), 0, 0, turn));
        shape.Pop();
    }

    // A mill on a hill of its own, with nothing but clouds around it.
    protected override void Sight(GeometryBuilder shape)
    {
        Rocks.Boulder(shape, new(0, -.4f, .2f), new(1.9f, .7f, 1), Land.Stone, 4);
        DistantProps.Hill(shape, new(0, .05f, .1f), new(1.9f, .5f, 1), Land.Light, Land.Dark);
        // Scaled by .72, the sails come to stand at z = .2 - 1.5 * .72 = -.88, well in front of
        // the hill.
        Mill(shape.Push(new Vector3(0, .4f, .2f), 0, 0, 0, .72f), red, turn: 28);
        shape.Pop();
        Landmarks.Cloud(shape, new(-1.7f, -.1f, -.7f), .6f, 2);
        Landmarks.Cloud(shape, new(1.6f, -.15f, -.9f), .75f, 5);
    }

    // The mill has no sails here: those turn, so they are a thing of their own.
    protected override void Nearby(GeometryBuilder shape, int number)
    {
        // Odd stones lie .1 higher and .4 nearer, which breaks the row. Adding the number to the
        // seed varies the stones from one call to the next.
        for (int i = 0; i < 4; i++)
            Rocks.Boulder(shape, new(i * .7f - 1.1f, .15f + i % 2 * .1f, i % 2 * -.4f), new(.5f, .35f, .4f), Land.Stone, i + number);
        Plants.Bush(shape, new(1.5f, 0, -.2f), .7f, number, flowers: true);
        // The number also sets the kite's lean: 24 degrees for 0, -20 for 1.
        Landmarks.Kite(shape.Push(new Vector3(-.2f, 1.15f, -.3f), 14, 0, 24 - number * 44, 1.1f), number % 2 == 0 ? red : teal);
        shape.Pop();
    }

    protected override void First(GeometryBuilder shape)
    {
        DistantProps.Hill(shape, new(0, -1.8f, 4), new(6, 1.7f, 3), Land.Light, Land.Dark);
        // Calls Landmarks.Mill directly, since this class's own Mill would build fixed sails into
        // the mesh.
        Landmarks.Mill(shape.Push(new Vector3(0, -.4f, 3.6f), 0, 0, 0, 1.15f), Land);
        shape.Pop();
        // Two balls lie at .15 and the middle one at .5, as a small heap.
        for (int i = 0; i < 3; i++)
            shape.Paint(cream, Land.Earth).Ball(new(-2.6f + i * .7f, .15f + i % 2 * .35f, 2.2f), new Vector3(.42f, .34f, .34f), 10, 7, .8f);
    }

    protected override void Second(GeometryBuilder shape)
    {
        DistantProps.Hill(shape, new(0, -1.8f, 4), new(6, 1.7f, 3), Land.Light, Land.Dark);
        shape
            .Push(new Vector3(0, -.3f, 3.2f))
            .Paint(wood, wood * .6f)
            .Tube(10, 8, [new(-.4f, -.3f, 0), new(-.1f, 1.3f, 0), new(.5f, 2.9f, 0)], [.36f, .24f, .12f]);
        // Every branch starts at 1.4 with a radius of .16, inside the thicker trunk, so its root
        // does not show. The trunk's paint still holds, and so does its frame, up to the last Pop.
        foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(-2.2f, 2.6f), (2.6f, 2.3f), (-.9f, 3.4f), (1.7f, 3.4f)])
            shape.Tube(7, 5, [new(0, 1.4f, 0), new(x * .5f, y * .75f, 0), new(x, y, 0)], [.16f, .1f, .04f]);
        for (int i = 0; i < 5; i++)
        {
            // Heights alternate between 1.7 and 2.6, the lean goes from -70 to 70 degrees, and the
            // hue steps from 25 to 305, short of a full circle, so that no two kites share one.
            Landmarks.Kite(
                shape.Push(new Vector3(i * 1.25f - 2.4f, 1.7f + i % 2 * .9f, -.4f), 0, 0, i * 35 - 70, 1.2f),
                Colour.Perceptual(.7f, .17f, 25 + i * 70)
            );
            shape.Pop();
        }
        shape.Pop();
    }

    protected override void Third(GeometryBuilder shape)
    {
        DistantProps.Hill(shape, new(0, -1.8f, 4), new(6, 1.7f, 3), Land.Light, Land.Dark);
        for (int i = -1; i <= 1; i++)
        {
            // The middle tower is taller and stands .5 further back than its neighbours.
            float high = i == 0 ? 1.5f : .7f;
            shape
                .Push(new Vector3(i * 2.4f, -.2f, 3 - MathF.Abs(i) * .5f), 0, i * 10, 0)
                .Paint(cream, Land.Stone * .8f)
                .Lathe(Straight, 10, 2, new(.75f, -.3f), new(.6f, high))
                .Paint(red, red * .7f)
                .Lathe(Straight, 10, 3, new(.9f, high), new(.1f, high + .8f), new(0, high + .8f));
            // The cock sits in the tower's frame and takes on its turn. Its pole reaches .9 down
            // times the scale: at .85 that is high + .735, just inside the roof's top at high +
            // .8. A scale under about .78 would leave it floating.
            Cock(shape.Push(new Vector3(0, high + 1.5f, 0), 0, 0, 0, i == 0 ? 1.15f : .85f));
            shape.Pop().Pop();
        }
    }

    /// <summary>All of them point the same way.</summary>
    private static void Cock(GeometryBuilder shape)
    {
        shape.Paint(wood).Pole(new(0, -.9f, 0), new(0, 0, 0), .05f).Box(new(0, -.45f, 0), new(.75f, .035f, .035f), .01f);
        shape
            .Paint(gold, Colour.Hex("C08030"), .5f, .15f)
            .Plate(
                [
                    new(-.5f, .1f),
                    new(-.2f, -.2f),
                    new(.25f, -.2f),
                    new(.5f, .15f),
                    new(.62f, .6f),
                    new(.35f, .62f),
                    new(.1f, .2f),
                    new(-.3f, .3f),
                    new(-.75f, .72f),
                    new(-.8f, .35f),
                ],
                .06f,
                .03f
            );
        // The comb's lower end, at .59, dips into the head, whose upper edge is at about .61.
        shape.Paint(red).Ball(new(.5f, .72f, 0), new Vector3(.16f, .13f, .05f), 7, 5);
    }
}
