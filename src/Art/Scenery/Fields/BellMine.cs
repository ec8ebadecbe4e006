/*
 * Dresses a copper mine for the StoryPlace base class, which it serves only through overrides.
 * Some give the floor its colours, patches, rails and emblem, Rim builds the timbered back wall
 * for one stretch starting at x, and First, Second and Third each build one large set piece. All
 * of them draw into the builder they are handed, where paint lasts until the next Paint and frames
 * nest. Each Push therefore needs its Pop before the method returns, also where a helper such as
 * Landmarks.Bell draws in between.
 */
using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>A hall in the copper, with rails through it: first the bucket, then cart number seven, at last the seam of bells.</summary>
internal sealed class BellMine(Land land) : StoryPlace(land)
{
    /// <summary>
    /// How far the back wall lies behind Edge. The timber and the lantern in Rim, the cliff, the
    /// veins and the tunnel mouth in Second are all placed from it, so they move together.
    /// </summary>
    private const float Wall = 7;
    private static readonly Vector3 copper = Colour.Hex("E88A4C"), green = Colour.Hex("58B8A0"), wood = Colour.Hex("A8764C");
    private static readonly Vector3 iron = Colour.Hex("5A5470");
    private static readonly Vector3 lamp = Colour.Hex("FFC860"), hole = Colour.Hex("241824");

    protected override float Drop => 5;

    // Under each lamp.
    protected override IEnumerable<Patch> Patches() => Squares().SelectMany(static x => (Patch[])
    [
        Patch.Round(new(x, 5), 2.6f, new(1.14f, 1.08f, .96f), corners: 16),
        Patch.Round(new(x, 5), 1.5f, new(1.2f, 1.12f, .94f), corners: 14),
    ]);

    /// <summary>
    /// Ground past the edge gets one flat dark tone; in front of it, noise mixes at most a little
    /// over half of the dark into the earth.
    /// </summary>
    protected override Vector3 Colours(float x, float z) =>
        Past(x, z) > 0 ? Land.Dark * .5f : Vector3.Lerp(Land.Earth, Land.Dark, Noise.Fractal(x * .3f, z * .5f, 3, 2) * .55f);

    protected override void Pave(GeometryBuilder shape, Vector2 corner, int seed)
    {
        base.Pave(shape, corner, seed);
        // Only the row of squares at Y = 0 carries rails; the others keep the plain paving that
        // the base has just laid.
        if (corner.Y != 0) return;
        // The line to the next hall; carts turn on the plates between.
        for (int i = 0; i < 10; i++) Terrain.Stone(shape, corner.X + i * .8f + .4f, 4.9f, 0, .15f, 1.05f, wood * .8f, seed + i, Joint);
        // Box takes half sizes, so each rail covers the square from end to end and meets the rail
        // of the next one.
        foreach (int side in Sides)
            shape
                .Paint(Colour.Lighter(iron, .25f), iron, .4f)
                .Box(new(corner.X + Square / 2, .1f, 4.9f + side * .6f), new(Square / 2, .05f, .05f), .02f);
    }

    // A bell, let into the floor.
    protected override void Emblem(GeometryBuilder shape, int round)
    {
        var old = Vector3.Lerp(Land.Earth, copper, .3f);
        Ring(shape.Paint(old * .8f), 3.2f, 3.6f, .04f);
        shape.Push(new Vector3(0, .05f, 0));
        // Corners run once around the outline, from the 4 wide mouth up to the 1.4 wide crown. The
        // disc drawn afterwards sits at -1.85, half below the mouth, as the clapper.
        Vector2[] bell =
        [
            new(-2, -1.5f),
            new(2, -1.5f),
            new(1.5f, -.9f),
            new(1.25f, .7f),
            new(.7f, 1.6f),
            new(-.7f, 1.6f),
            new(-1.25f, .7f),
            new(-1.5f, -.9f),
        ];
        Inlay(shape.Paint(old), bell);
        shape.Lathe(Straight, 16, 2, new(.42f, .01f), new(0, .01f)).Move(new Vector3(0, 0, -1.85f)).Pop();
        // Twelve studs, 30 degrees apart, at 3.4: the middle of the ring that runs from 3.2 to
        // 3.6.
        for (int i = 0; i < 12; i++)
            shape.Push(new Vector3(0, .045f, 0), 0, i * 30, 0).Box(new(0, 0, 3.4f), new(.1f, .02f, .14f), .01f).Pop();
    }

    protected override void Rim(GeometryBuilder shape, float x, int seed)
    {
        for (int i = 0; i < 5; i++)
            Rocks.Boulder(
                shape,
                new(x + i * 1.6f + .8f, -.3f, Edge + .35f),
                new Vector3(.95f, .5f + .25f * Noise.Hash(i, seed), .6f),
                Land.Stone * .8f,
                seed % 100 + i
            );
        Landmarks.Cliff(shape, x, Square, Edge + Wall + 2, -5, 10, Land.Stone * 1.25f, Land.Stone * .6f);
        // Timber holds the roof, a lamp hangs from each beam.
        shape
            .Push(new Vector3(x, 0, Edge + Wall - 2))
            .Paint(wood, wood * .5f)
            .Box(new(0, 1, 0), new(.32f, 5, .32f), .06f)
            .Box(new(Square / 2, 4.3f, 0), new(Square / 2 + .6f, .3f, .35f), .06f);
        // Each brace leans 45 degrees away from the post. With a half length of 1.2 it reaches
        // about .85 both ways from its centre, so it starts at the post and ends at 4.35, inside
        // the beam.
        foreach (int side in Sides)
            shape.Push(new Vector3(side * .9f, 3.5f, 0), 0, 0, side * -45).Box(default, new(.14f, 1.2f, .2f), .04f).Pop();
        shape
            .Paint(iron)
            .Pole(new(0, 1.9f, -.9f), new(0, 2.6f, -.9f), .03f)
            .Box(new(0, 2.6f, -.5f), new(.05f, .05f, .45f), .02f)
            .Pop();
        // Drawn after the Pop, so the place is given in the outer frame: Wall - 2.9 is the post's
        // Wall - 2 less the .9 by which the hook stands out.
        Landmarks.Lantern(shape, new(x, .72f, Edge + Wall - 2.9f), .36f, iron, lit: true);
        // Veins of copper, green where they are old.
        for (int i = 0; i < 3; i++)
        {
            // Three heights, -1.4, -.5 and .4, keep the veins from sharing a level. Place and size
            // use different last arguments to Hash, so that one does not follow from the other.
            float at = x + 1 + 6 * Noise.Hash(i, seed, 1), high = -1.4f + i * .9f, size = .9f + .5f * Noise.Hash(i, seed, 2);
            // Starts .2 nearer than the cliff and adds Depth for the same spot, so the root
            // follows the rock. The boulder below covers its foot.
            var root = new Vector3(at, high, Edge + Wall + 1.8f + Landmarks.Depth(at, high));
            Rocks.Crystals(shape, root, size, i % 2 == 0 ? copper : green, seed % 9 + i);
            Rocks.Boulder(shape, root - new Vector3(0, .3f * size, 0), new Vector3(.8f, .42f, .6f) * size, Land.Stone, seed % 100 + i);
        }
    }

    // The heart of the vein.
    protected override void Sight(GeometryBuilder shape)
    {
        Rocks.Crystals(shape, new(0, -.1f, .4f), 2.7f, green * 1.1f, 3);
        Rocks.Crystals(shape, new(-1.2f, -.1f, -.1f), 1.6f, copper, 1);
        Rocks.Crystals(shape, new(1.3f, -.1f, -.2f), 1.5f, Colour.Hex("FFD890"), 6);
        for (int i = 0; i < 7; i++)
            Rocks.Boulder(shape, new(i * .62f - 1.9f, 0, -.6f + i % 2 * .2f), new(.46f, .28f, .4f), Land.Stone * 1.15f, i);
    }

    protected override void Nearby(GeometryBuilder shape, int number)
    {
        for (int i = 0; i < 4; i++)
            Rocks.Boulder(shape, new(i * .8f - 1.2f, .1f, -.4f), new(.36f, .26f, .3f), i % 2 == 0 ? copper : Land.Stone, i);
        // Even numbers get a lantern and a crystal and leave here; odd ones get two bells that
        // lean apart.
        if (number % 2 == 0)
        {
            Landmarks.Lantern(shape, new(-.3f, 0, .1f), .62f, iron, lit: true);
            Rocks.Crystals(shape, new(1, 0, .2f), 1, green, number);
            return;
        }
        foreach (int side in Sides)
        {
            Landmarks.Bell(shape.Push(new Vector3(side * .8f, .1f, 0), 0, 0, side * -14, side < 0 ? .8f : .55f), copper,
                Colour.Hex("9A4A34"));
            shape.Pop();
        }
    }

    protected override void First(GeometryBuilder shape)
    {
        shape.Push(new Vector3(0, -.2f, 2.6f)).Paint(wood * 1.1f, wood * .6f);
        foreach (int side in Sides) shape.Pole(new(side * 2, -2, 0), new(side * .5f, 3.1f, 0), .2f, .16f);
        // The bar ends at 1.3 because the slanting legs are about 1.29 from the middle at that
        // height.
        shape.Box(new(0, .4f, 0), new(1.3f, .12f, .14f), .04f);
        Clockwork.Wheel(shape.Push(new Vector3(0, 3, -.3f), 0, 0, 0, .85f), 0, copper);
        shape.Pop().Paint(Colour.Hex("E8D0A0")).Pole(new(-.7f, 3, -.3f), new(-.7f, 1.5f, -.3f), .05f);
        // Room for two, who keep their arms inside.
        shape
            .Paint(wood * 1.25f, wood * .6f)
            .Lathe(Straight, 16, 4, new(.5f, .1f), new(.78f, 1.05f), new(.68f, 1.05f), new(0, .5f))
            .Move(new Vector3(-.7f, 0, -.3f));
        shape
            .Paint(iron, null, .4f)
            .Lathe(Straight, 16, 2, new(.6f, .3f), new(.66f, .45f))
            .Move(new Vector3(-.7f, 0, -.3f))
            .Tube(6, 8, [new(-1.45f, 1, -.3f), new(-.7f, 1.75f, -.3f), new(.05f, 1, -.3f)], [.05f, .05f])
            .Pop();
    }

    protected override void Second(GeometryBuilder shape)
    {
        shape
            .Push(new Vector3(0, -.1f, 1.9f), 0, 12, 0, 1.25f)
            .Paint(Colour.Lighter(iron, .25f), iron * .7f, .4f)
            .Box(new(0, .95f, 0), new(1.15f, .55f, .75f), .08f, new(1.2f, 1.2f));
        foreach (int side in Sides)
        {
            Clockwork.Wheel(shape.Push(new Vector3(side * .7f, .35f, -.75f), 0, 0, 0, .38f), 0, copper);
            shape.Pop();
        }
        // A little more than 1.2 times the body's 1.15 by .75, so the rim stands out all round.
        shape.Paint(copper, null, .3f).Box(new(0, 1.5f, 0), new(1.42f, .07f, .95f), .03f);
        // The number on its side.
        shape
            .Paint(lamp, null, 0, .4f)
            .Push(new Vector3(0, 1, -.88f))
            .Box(new(0, .28f, 0), new(.26f, .06f, .03f), .01f)
            .Push(new Vector3(.05f, -.05f, 0), 0, 0, -22)
            .Box(default, new(.06f, .34f, .03f), .01f)
            .Pop()
            .Pop();
        // Whole-number division piles the ore in two layers: four lumps at 1.65, then three at
        // 1.9. Numbers 0, 3 and 6 are green.
        for (int i = 0; i < 7; i++)
            Rocks.Boulder(
                shape,
                new(i % 4 * .55f - .85f, 1.65f + i / 4 * .25f, i % 2 * .4f - .2f),
                new Vector3(.42f, .34f, .38f),
                i % 3 == 0 ? green : copper,
                i
            );
        shape.Pop();
        // The cart came out of a tunnel.
        shape.Paint(hole).Ball(new(4.6f, .4f, Wall - 2.2f), new Vector3(1.9f, 2.4f, .8f), 18, 9);
        // The frame stands at 4.2, near the front of the dark ball, which reaches from 4 to 5.6.
        // Its feet at 2.5 and 6.7 lie just outside the ball's sides and so cover its outline.
        shape
            .Paint(wood, wood * .6f)
            .Tube(
                7,
                12,
                [new(2.5f, -1.5f, 4.2f), new(2.9f, 1.9f, 4.2f), new(4.6f, 3.1f, 4.2f), new(6.3f, 1.9f, 4.2f), new(6.7f, -1.5f, 4.2f)],
                [.25f, .25f]
            );
    }

    protected override void Third(GeometryBuilder shape)
    {
        for (int i = 0; i < 7; i++)
        {
            // The first bell is the big one in the middle. The rest go in pairs, odd numbers to
            // the right and even ones to the left, at 2.55, 3.7 and 4.85, since (i + 1) / 2 drops
            // the remainder.
            float size = i == 0 ? 1.55f : .62f + .3f * Noise.Hash(i, 4);
            Vector3 at =
                i == 0 ? new(0, .3f, 2.8f) : new((i % 2 * 2 - 1) * (1.4f + (i + 1) / 2 * 1.15f), 1.1f + .9f * Noise.Hash(i, 5), 3.2f);
            Landmarks.Bell(
                shape.Push(at, 0, 0, i * 5 % 14 - 7, size),
                i % 3 == 2 ? green : copper,
                i % 3 == 2 ? green * .6f : Colour.Hex("9A4A34")
            );
            // The bell's frame must be popped first, because at is a place in the outer frame. The
            // bar starts two sizes above it and ends at 7, so every bell hangs from the same
            // height.
            shape.Pop().Paint(iron).Pole(at + new Vector3(0, size * 2, 0), at with { Y = 7 }, .05f);
        }
    }
}
