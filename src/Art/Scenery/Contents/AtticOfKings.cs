/*
 * Furnishes one kind of hall, an attic full of crowns, by overriding the pieces that the base
 * class Hall leaves to its heirs. Each override draws one set of things into the builder it is
 * given, in that piece's own coordinates. Chest is the only helper here; crowns, armour and throne
 * come from Furnishings. Crowns on chests are placed by hand, so size and height of such a pair
 * belong together.
 */
using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>The tower's attic: old crowns on old chests, under the beams of the roof.</summary>
internal sealed class AtticOfKings(Land land) : Hall(land)
{
    protected override int Sign => 6;

    protected override void Floor(GeometryBuilder shape, Vector2 corner, int seed) => Lay(shape, corner, 2, 12, seed, .5f);

    protected override void Bay(GeometryBuilder shape, int number)
    {
        // Kings who look past each other.
        for (int i = 0; i < 2; i++)
        {
            // Two neighbours get following remainders and so never the same robe: bay 2 shows
            // green and then red.
            var robe = Colour.Hex(((number + i) % 3) switch { 0 => "C83C50", 1 => "4A68C0", _ => "5C9A68" });
            // The picture hangs slightly askew, by -5 or 4 degrees, and this push holds until the
            // second Pop after the crown. Its parts are stacked towards negative z, from the frame
            // at 0 to beard and crown at -.2, so that each covers the one behind.
            shape.Push(new Vector3(i * 3.2f - 1.6f, 2.5f, -.1f), 0, 0, i * 9 - 5).Paint("F0BC58", "A8683C", .5f)
                .Box(default, new(1.15f, 1.4f, .1f), .06f).Paint("6C5468", "44344C").Box(new(0, 0, -.08f), new(.95f, 1.2f, .05f), .02f);
            shape.Paint(robe, robe * .7f).Ball(new(0, -.75f, -.12f), new Vector3(.75f, .5f, .08f), 14, 8).Paint("FFD8B8")
                .Ball(new(0, .1f, -.14f), new Vector3(.38f, .46f, .08f), 12, 8);
            shape.Paint("F4F0F0").Ball(new(0, -.25f, -.2f), new Vector3(.34f, .36f, .05f), 12, 7).Paint("FFD860", "D08A34", .6f)
                .Push(new Vector3(0, .62f, -.2f))
                .Plate([new(-.4f, -.2f), new(.4f, -.2f), new(.48f, .26f), new(.2f, .06f), new(0, .34f), new(-.2f, .06f), new(-.48f, .26f)],
                .04f, .02f).Pop().Pop();
        }
        shape.Paint(Land.Leaf, Land.Leaf * .6f).Push(new Vector3(-4, 4, -1.6f), 52, 0, 0).Box(default, new(.26f, .26f, 2.6f), .06f).Pop();
    }

    // Nobody has sat there since the quarrel.
    protected override void First(GeometryBuilder shape)
    {
        Furnishings.Throne(shape, new(0, 0, 1), .78f, Colour.Hex("4A68C0"));
        Chest(shape, new(-3, 0, .4f), 1.2f, -14, "7C8C58");
        // A chest's lid ends at .75 of its size, here .75 * 1.2 = .9, which is the height of the
        // crown. Whoever resizes a chest has to move its crown as well.
        Furnishings.Crown(shape, new(-3, .9f, .4f), .7f, -12);
        Furnishings.Armour(shape, new(3.1f, 0, .7f), Land.Accent, 16);
    }

    // Each king wanted a higher pile.
    protected override void Last(GeometryBuilder shape)
    {
        // Five crowns, .62 apart, shrink from 1.35 to .55. The sines are 0 for the lowest, which
        // stands straight, and let the others sway; the piles at the sides have three and stay
        // lower.
        for (int i = 0; i < 5; i++)
            Furnishings.Crown(shape, new(.12f * MathF.Sin(i * 2), i * .62f, .9f), 1.35f - i * .2f, 5 * MathF.Sin(i * 3));
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            for (int i = 0; i < 3; i++) Furnishings.Crown(shape, new(side * 3.1f, i * .6f, .6f), 1 - i * .2f, side * 6 * i);
    }

    protected override void Wayside(GeometryBuilder shape)
    {
        Chest(shape, new(-1.6f, 0, .5f), 1.3f, 12, "5C6C98");
        Furnishings.Crown(shape, new(-1.6f, .95f, .5f), .75f, 10);
        Furnishings.Armour(shape, new(1.6f, 0, .8f), Land.Accent, -10);
    }

    protected override void Mark(GeometryBuilder shape)
    {
        // Sits a little into the lid, which ends at 1.7 * .75 = 1.275, so no gap shows beneath it.
        Furnishings.Crown(shape, new(0, 1.2f, .5f), 1.55f, 6);
        Chest(shape, new(0, 0, .5f), 1.7f, 4, "A0583C");
        Chest(shape, new(-3.5f, 0, .4f), 1.1f, -18, "5C6C98");
        Furnishings.Crown(shape, new(-3.5f, .84f, .4f), .7f, -10);
        Chest(shape, new(3.5f, 0, .5f), 1.2f, 16, "7C8C58");
        Furnishings.Crown(shape, new(3.4f, .9f, .5f), .75f, 12);
        Furnishings.Crown(shape, new(1.9f, .1f, -.7f), .55f, 40);
    }

    /// <summary>
    /// At is the middle of the chest's underside, and size scales about that point, so it stays on
    /// the floor. The lid reaches .07 down over the body.
    /// </summary>
    private static void Chest(GeometryBuilder shape, Vector3 at, float size, float turn, string colour)
    {
        var wood = Colour.Hex(colour);
        shape.Push(at, 0, turn, 0, size).Paint(wood, wood * .6f).Box(new(0, .32f, 0), new(.85f, .32f, .5f), .04f)
            .Box(new(0, .66f, 0), new(.88f, .09f, .53f), .06f).Paint("E8B44C", "A8703A", .5f);
        // Uses the brass paint set at the end of the chain above. The bands are .02 deeper than
        // the lid on either side and so stand out from it.
        foreach (float x in (ReadOnlySpan<float>)[-.55f, .55f]) shape.Box(new(x, .38f, 0), new(.07f, .38f, .55f), .03f);
        shape.Box(new(0, .5f, -.52f), new(.13f, .16f, .05f), .03f).Pop();
    }
}
