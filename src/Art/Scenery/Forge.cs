/*
 * Builds the still picture of a smithy as one mesh, together with its lights and camera. Build
 * adds the room, bakes the fire's warmth into the vertices made so far, then adds the anvil and
 * warms it more weakly, and at last adds the embers, which get no such pass. The order of these
 * calls therefore decides what is lit and how strongly. All parts share the measures of the
 * hearth, and the wall lies at positive z, facing a camera at negative z.
 */
using System.Numerics;
using Art.Meshes;
using Art.Painting;

namespace Art.Scenery;

/// <summary>An anvil before the open hearth, seen by whoever works there. What lies on the anvil is drawn over the picture.</summary>
internal static class Forge
{
    /// <summary>
    /// ArchWidth is half the opening's width and also the radius of its round top, whose centre
    /// lies at ArchHeight. The opening is thus 2.6 wide and 2.72 high. Wall is a depth along z,
    /// Sill a height.
    /// </summary>
    private const float Wall = 2.5f, ArchHeight = 1.42f, ArchWidth = 1.3f, Sill = .62f;

    private static readonly Vector3 stone = Colour.Hex("7C6E94"), iron = Colour.Hex("6E7AA4"), wood = Colour.Hex("8C5A40");
    private static readonly Vector3 glow = Colour.Hex("FF9440"), gold = Colour.Hex("FFC458");

    /// <summary>Where the fire's light comes from, before its own wall.</summary>
    private static readonly Vector3 fire = new(0, 1.25f, Wall - .75f);

    public static Place Build()
    {
        var shape = new GeometryBuilder();
        Floor(shape);
        Stones(shape);
        Arch(shape);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) Tools(shape, side);
        // Takes in everything built up to here, so floor, wall, arch and tools must come before
        // it.
        Light(shape.Since(0), 1);
        // Marks where the anvil's vertices begin, so that the second pass does not warm the room
        // twice.
        int cold = shape.VertexCount;
        Anvil(shape);
        Light(shape.Since(cold), .45f);
        // Comes after both passes, because the embers are the fire itself and bring their own
        // colours and glow.
        Embers(shape);
        return new Place
        {
            Name = "forge",
            Near = shape.ToMesh(),
            Sky = new(default, default, default, new(0, .25f, .968f), default, null, default),
            Light = new(Vector3.Normalize(new(-.5f, .75f, -.62f)), new(.50f, .42f, .48f), new(.22f, .21f, .44f), new(.20f, .14f, .24f), new(1, .62f, .3f)),
            UnitLight = new(Vector3.Normalize(new(-.45f, .66f, -.60f)), new(1.08f, .88f, .66f), new(.62f, .56f, .76f), new(.56f, .44f, .44f), new(1, .7f, .4f)),
            Camera = new(new(0, 1.9f, -4.3f), new(0, 1.35f, 0), 42),
            ShadowCentre = new(0, 0, 1),
            ShadowReach = 5,
        };
    }

    /// <summary>The fire warms what is near to it, most what faces it.</summary>
    private static void Light(Span<Vertex> lit, float strength)
    {
        // Changes the builder's vertices in place, through the reference.
        foreach (ref var v in lit)
        {
            var way = fire - v.Position;
            float far = way.Length(), facing = Curve.Saturate(Vector3.Dot(v.Normal, way / far));
            // Even a face turned away keeps the .28. Facing the fire at a distance of 2, the sum
            // is 1.18 * .507 * 1.6 = .96; turned aside, only .23. The limit of 1 is applied before
            // the strength, so the anvil never gets past .45.
            float warmth = strength * Curve.Saturate((.28f + .9f * facing) * MathF.Exp(-far * far * .17f) * 1.6f);
            var colour = Colour.Unpack(v.Colour);
            // Multiplying by the surface's own colour keeps stones of different tone apart, and
            // the cap of one holds each channel in range before it is packed.
            v.Colour = Colour.Pack(Vector3.Lerp(colour, Vector3.Min(Vector3.One, colour * glow * 1.7f), warmth));
            // Keeps whichever glow is stronger. Warmth is at most 1, so the new value stays within
            // 150 and fits the byte.
            v.Glow = (byte)Math.Max(v.Glow, warmth * 150);
        }
    }

    private static void Floor(GeometryBuilder shape)
    {
        for (int row = 0; row < 8; row++)
            for (int i = -6; i <= 6; i++)
            {
                // Tones come from a hash of the slab's place, so each build gives the same floor.
                // Odd rows shift by .47, about half a slab, so that the joints do not line up.
                float tone = .62f + .16f * Noise.Hash(i, row), x = i * .95f + (row % 2) * .47f;
                shape.Paint(stone * tone, stone * tone * .6f, .25f).Box(new(x, -.06f, row * .62f - 2.1f), new(.455f, .06f, .29f), .03f);
            }
    }

    private static void Stones(GeometryBuilder shape)
    {
        const float High = .36f, Long = .62f;
        // A dark sheet behind the wall, seen through the narrow joints between the stones.
        shape.Paint(stone * .3f).Box(new(0, 2, Wall + .5f), new(7, 2.6f, .1f), .01f);
        for (int row = 0; row < 12; row++)
            for (int i = -9; i <= 9; i++)
            {
                // Below ArchHeight only the sideways distance counts, above it the distance from
                // the arch's centre, so the gap left in the wall has the arch's own form. In row 0
                // the stone at x = 1.24 is left out, being within 1.42, and the one at 1.86 stays.
                float x = (i + row % 2 * .5f) * Long, y = (row + .5f) * High, tone = .56f + .22f * Noise.Hash(i, row);
                // The hearth has stones of its own.
                if (new Vector2(x, MathF.Max(0, y - ArchHeight)).Length() < ArchWidth + .12f) continue;
                // The hash takes row and column the other way round than for the tone, so that how
                // far a stone juts out does not follow its brightness.
                float out_ = .05f * Noise.Hash(row, i);
                shape.Paint(stone * (tone + .06f), stone * tone * .74f)
                    .Box(new(x, y, Wall - out_), new(Long / 2 - .014f, High / 2 - .014f, .2f), .045f);
            }
    }

    private static void Arch(GeometryBuilder shape)
    {
        // Must be odd, or no stone would sit at the top: of 13, number 6 gets (6.5 / 13) * 180 -
        // 90 = 0 degrees.
        const int Count = 13;
        for (int i = 0; i < Count; i++)
        {
            float angle = (i + .5f) / Count * 180 - 90;
            bool isKey = i == Count / 2;
            float tone = .98f + .14f * Noise.Hash(i, 77);
            // The frame turns about the arch's centre, so each stone can be placed as if it were
            // the topmost.
            shape.Push(new Vector3(0, ArchHeight, Wall - .22f), 0, 0, -angle);
            shape.Paint(isKey ? gold : stone * tone, isKey ? gold * .6f : stone * tone * .74f, isKey ? .6f : 0)
                .Box(new(0, ArchWidth + .17f, isKey ? -.08f : 0), new(isKey ? .18f : .158f, isKey ? .25f : .2f, .26f), .04f, new(1.16f, 1));
            shape.Pop();
        }
        // Four blocks on each side carry the arch. The side goes into the hash, so that left and
        // right differ.
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            for (int i = 0; i < 4; i++)
            {
                float tone = .92f + .16f * Noise.Hash(i, side + 5);
                shape.Paint(stone * tone, stone * tone * .74f)
                    .Box(new(side * (ArchWidth + .18f), .19f + i * .376f, Wall - .22f), new(.215f, .178f, .27f), .045f);
            }
        // The slab's top comes to .61, just under Sill. The five blocks below reach up to .495,
        // past its underside at .43, which leaves no slit.
        shape.Paint(stone * 1.12f, stone * .72f).Box(new(0, Sill - .1f, Wall - .42f), new(ArchWidth + .44f, .09f, .34f), .04f);
        for (int i = 0; i < 5; i++)
            shape.Paint(stone * (.7f + .1f * Noise.Hash(i, 3))).Box(new((i - 2) * .53f, .26f, Wall - .3f), new(.255f, .235f, .22f), .04f);
    }

    /// <summary>The depth of the hearth, white hot at its foot, and the coals in it.</summary>
    private static void Embers(GeometryBuilder shape)
    {
        Vector3 low = Colour.Hex("FFD068"), middle = Colour.Hex("F0702A"), high = Colour.Hex("A4301C");
        // The sheet is 2.9 wide and reaches from .42 to 2.92, more than the opening on every side,
        // so its edges stay behind the stones.
        shape.Paint(Vector3.One, Vector3.One, 0, 1)
            .Surface(24, 24, false, static (u, v) => new((u - .5f) * 2.9f, Sill - .2f + v * 2.5f, Wall + .22f));
        // Has to run before the coals are added, since LastShape would then no longer be this
        // sheet.
        foreach (ref var v in shape.LastShape)
        {
            // The x * x term makes the sides count as higher, so the heat forms a mound. In the
            // middle, the colour is low at the sill, middle at y = 1.34 and high from 2.34 on.
            float height = (v.Position.Y - Sill) / 2 + v.Position.X * v.Position.X * .22f;
            var colour = height < .36f
                ? Vector3.Lerp(low, middle, Curve.Saturate(height / .36f))
                : Vector3.Lerp(middle, high, Curve.Saturate((height - .36f) / .5f));
            v.Colour = Colour.Pack(colour * .82f);
        }
        for (int i = 0; i < 64; i++)
        {
            float x = (Noise.Hash(i, 1) - .5f) * 2.45f, z = Noise.Hash(i, 2) * .42f, heat = Noise.Hash(i, 3);
            // The heap is highest in the middle and towards the back. Since x stays within 1.225,
            // the bracket does not fall below about .1; a much wider spread would turn it negative
            // and sink the outer coals.
            float heap = .26f * (1 - x * x * .6f) * (.4f + z);
            shape.Paint(Vector3.Lerp(Colour.Hex("E8481C"), Colour.Hex("FFD070"), heat), Vector3.Lerp(Colour.Hex("7A1C1C"), Colour.Hex("FF7A28"), heat), 0, .9f)
                .Ball(new(x, Sill + .02f + heap, Wall - .36f + z), new Vector3(.1f + .05f * heat, .075f, .09f), 8, 6, .7f);
        }
    }

    /// <summary>
    /// Stacked from the ground up, each piece reaching a little into the one below: the block ends
    /// at .48, for example, and the foot starts at .47.
    /// </summary>
    private static void Anvil(GeometryBuilder shape)
    {
        shape.Paint(wood * 1.05f, wood * .45f).Lathe(new(1, 1, Straight: true), 28, 4, new(.60f, 0), new(.55f, .46f), new(.52f, .48f), new(0, .48f));
        foreach (float band in (ReadOnlySpan<float>)[.1f, .36f])
            shape.Paint(iron * .9f, iron * .5f, .6f).Lathe(28, 3, new(.59f, band - .04f), new(.62f, band), new(.585f, band + .04f));
        shape.Paint(iron, iron * .55f, .55f).Box(new(0, .55f, 0), new(.50f, .08f, .30f), .035f, new(.86f, .86f))
            .Box(new(0, .70f, 0), new(.29f, .10f, .19f), .03f, new(.9f, .9f));
        shape.Paint(iron * .92f, iron * .6f, .6f).Box(new(0, .84f, 0), new(.44f, .07f, .25f), .03f, new(1.2f, 1.12f))
            .Box(new(.04f, .98f, 0), new(.60f, .085f, .29f), .035f);
        // Turned by 90 degrees, the outline's height points to negative x. The horn starts at
        // -.49, inside the body that ends at -.56, and comes to its tip at -1.1.
        shape.Push(new Vector3(-.54f, .985f, 0), 0, 0, 90).Lathe(18, 8, new(.085f, -.05f), new(.09f, .1f), new(.065f, .34f), new(0, .56f));
        // Widens the round horn to an oval. This works because the anvil is centred on z = 0;
        // elsewhere the factor would also shift the horn.
        foreach (ref var v in shape.LastShape) v.Position.Z *= 2.3f;
        shape.Pop();
        shape.Paint(iron * .72f, iron * .6f, .8f).Box(new(.04f, 1.07f, 0), new(.58f, .012f, .27f), .01f);
    }

    /// <summary>What hangs beside the hearth, by its head, and what stands there.</summary>
    private static void Tools(GeometryBuilder shape, int side)
    {
        shape.Push(new Vector3(side * 2.35f, 0, Wall - .34f));
        shape.Paint(wood, wood * .6f).Box(new(0, 2.5f, 0), new(.72f, .06f, .06f), .02f);
        for (int i = 0; i < 3; i++)
        {
            shape.Push(new Vector3((i - 1) * .46f, 2.44f, -.08f)).Paint(wood * 1.2f, wood * .8f).Box(new(0, -.52f, 0), new(.034f, .4f, .034f), .014f);
            shape.Paint(Colour.Lighter(iron, .2f), iron * .7f, .7f);
            // As side is odd, the sum is even only for i = 1: on both sides a hammer hangs in the
            // middle, with tongs to its left and right.
            if ((i + side) % 2 == 0) shape.Box(new(0, -.14f, 0), new(.19f, .085f, .085f), .03f);
            else
                foreach (int arm in (ReadOnlySpan<int>)[-1, 1])
                    shape.Tube(8, 8, [new(0, -.46f, 0), new(arm * .13f, -.3f, 0), new(arm * .1f, -.1f, 0), new(arm * .02f, -.02f, 0)], [.035f, .04f, .035f, .02f]);
            shape.Pop();
        }
        // Left before the barrel and the bars, whose places are given in the room's own measures.
        shape.Pop();
        // On the right, six gold bars are piled three, two and one, at heights .08, .23 and .38;
        // the upper rows are centred over the one below.
        if (side < 0) Props.Barrel(shape, new(-2.1f, 0, 1.2f), .8f);
        else
            for (int i = 0; i < 6; i++)
                shape.Paint(gold, gold * .55f, .7f).Box(new(2.05f + (i < 3 ? i * .34f - .34f : i < 5 ? (i - 3) * .34f - .17f : 0), .08f + (i < 3 ? 0 : i < 5 ? .15f : .3f), 1.1f),
                    new(.15f, .07f, .26f), .025f, new(.8f, .9f));
    }
}
