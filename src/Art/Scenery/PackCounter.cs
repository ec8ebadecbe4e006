/*
 * Builds the outfitter's room as one mesh: plank wall, three filled shelves, a table with satchel,
 * scales and coins, and two hanging lanterns. Each helper draws into the shared builder, in
 * whatever frame its caller has pushed, and Build hands the result to Workroom. Light is worked
 * into what exists before the lanterns are added, so the order of the steps in Build matters.
 * Satchel is also used by Offers, which sets it smaller on its own table.
 */
using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>A traveller's satchel on the counter of an outfitter, whose shelves stand behind it.</summary>
internal static class PackCounter
{
    private static readonly Vector3 wall = Colour.Hex("A8745C"), wood = Colour.Hex("B4764A"), leather = Colour.Hex("C0643C"), gold = Colour.Hex("FFCB52");
    private static readonly Vector3 flame = Colour.Hex("FFC070");
    private static readonly Vector3[] dyes = [.. "F2685C FFD05A 58B9A8 8C78E0 FFF0D4 5C9CE4".Split(' ').Select(Colour.Hex)];

    public static Place Build()
    {
        var shape = new GeometryBuilder();
        Workroom.Planks(shape, wall);
        for (int board = 0; board < 3; board++) Shelf(shape, 1.3f + board * .66f, board);
        Workroom.Table(shape, wood);
        // Push returns the builder, so the frame is set within the argument. Satchel leaves that
        // frame open, and the Pop after it must stay, or the scales would be placed relative to
        // the satchel.
        Satchel(shape.Push(new Vector3(-1.08f, Workroom.Top, .34f), 0, 14, 0, 1.16f));
        shape.Pop();
        Scales(shape.Push(new Vector3(1.3f, Workroom.Top, .3f), 0, -16, 0, 1.24f));
        shape.Pop();
        Coins(shape);
        var lit = shape.Since(0);
        // These glows sit close to the lanterns at x 1.85 to either side. Shine has to run before
        // Lantern, so that the lanterns keep the colours they are painted with.
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) Workroom.Shine(lit, new(side * 1.75f, 2.3f, .3f), flame, .5f, .9f);
        Workroom.Shine(lit, new(0, 2.7f, -1.2f), flame, .26f, 1);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) Lantern(shape, new(side * 1.85f, 2.24f, .9f));
        return Workroom.Build("packcounter", shape, new(1, .8f, .5f));
    }

    /// <summary>Rolled maps, folded cloth, pots and boxes by turns.</summary>
    private static void Shelf(GeometryBuilder shape, float height, int number)
    {
        Workroom.Board(shape, 0, height, 3.5f, wood);
        for (int i = 0; i < 15; i++)
        {
            // On one shelf i * 2 reaches only every second of the six dyes: shelves 0 and 2 take
            // 0, 2 and 4, shelf 1 takes 3, 5 and 1. Folded cloth picks its own below.
            var dye = dyes[(i * 2 + number * 3) % dyes.Length];
            shape.Push(new Vector3((i - 7) * .46f, height, Workroom.Wall - .36f)).Paint(Colour.Lighter(dye, .1f), dye * .66f, .2f);
            // Each shelf is shifted by two kinds against the one beneath, so rolls come above
            // folded cloth and pots above boxes, never the same above itself.
            switch ((i + number * 2) % 4)
            {
                case 0:
                    // The turn by 90 tips the lathe's upright axis, so that the rolls lie with
                    // their ends to front and back. Two lie side by side and the last on top.
                    for (int roll = 0; roll < 3; roll++)
                        shape.Paint(Colour.Lighter(dye, .3f), dye * .8f).Push(new Vector3((roll - 1) * .12f + (roll == 2 ? -.12f : 0), roll == 2 ? .16f : .06f, 0), 90, 0, 0)
                            .Lathe(12, 3, new(.058f, -.17f), new(.058f, .17f), new(0, .17f)).Pop();
                    break;
                case 1:
                    shape.Lathe(16, 7, new(.1f, 0), new(.17f, .08f), new(.16f, .22f), new(.09f, .29f), new(.11f, .33f), new(0, .33f));
                    break;
                case 2:
                    for (int fold = 0; fold < 3; fold++)
                        shape.Paint(dyes[(i + fold) % dyes.Length], dyes[(i + fold) % dyes.Length] * .7f).Box(new(0, .05f + fold * .1f, 0), new(.18f, .046f, .14f), .035f);
                    break;
                default:
                    shape.Box(new(0, .15f, 0), new(.16f, .15f, .13f), .03f).Paint(gold, gold * .6f, .7f).Box(new(0, .17f, -.13f), new(.035f, .045f, .02f), .01f);
                    break;
            }
            shape.Pop();
        }
    }

    /// <summary>Packed for a long way: a rolled blanket under the strap, a map and a flask at its sides.</summary>
    internal static void Satchel(GeometryBuilder shape)
    {
        var seam = Colour.Lighter(leather, .3f);
        // The ribbon's two points lie on the map's own line and its radius is .096 against .085,
        // so it wraps the map. If the map moves, they must follow.
        shape.Paint("FFF4D8", "D8B888").Tube(14, 3, [new(-.44f, .5f, .22f), new(-.6f, 1.34f, .26f)], [.085f, .085f])
            .Paint("F2685C", "B04450").Tube(14, 3, [new(-.535f, 1, .243f), new(-.555f, 1.1f, .247f)], [.096f, .096f]);
        shape.Paint("58B9A8", "2C7478").Push(new Vector3(0, 1, .1f), 0, 0, 90).Lathe(20, 4, new(.15f, -.5f), new(.165f, -.46f), new(.165f, .46f), new(.15f, .5f)).Pop();
        // The blanket's radius is .165, so bands of .17 just cover it.
        foreach (float band in (ReadOnlySpan<float>)[-.34f, .34f])
            shape.Paint("FFF0D4", "C8A888").Push(new Vector3(band, 1, .1f), 0, 0, 90).Lathe(20, 2, new(.17f, -.05f), new(.17f, .05f)).Pop();
        // The strap's middle at height 1.3 clears the blanket, whose top is at 1.165, even with
        // its own thickness of .05.
        shape.Paint(leather * .84f, leather * .5f, .2f).Tube(10, 18, [new(-.34f, .72f, .12f), new(-.36f, 1.1f, .12f), new(0, 1.3f, .12f), new(.36f, 1.1f, .12f), new(.34f, .72f, .12f)], [.05f, .05f, .05f, .05f, .05f]);
        shape.Paint(leather, leather * new Vector3(.56f, .48f, .56f), .28f).Ball(new(0, .44f, 0), new Vector3(.62f, .45f, .34f), 40, 18, .5f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            shape.Paint(leather * 1.08f, leather * .6f, .28f).Ball(new(side * .64f, .27f, -.02f), new Vector3(.17f, .25f, .24f), 22, 12, .5f);
            shape.Paint(seam, leather * .8f).Ball(new(side * .64f, .5f, -.02f), new Vector3(.185f, .035f, .255f), 22, 6, .5f);
        }
        shape.Paint("8CE0B0", "3C9C84", .9f, .2f).Push(new Vector3(.68f, .46f, 0), 0, 0, -6).Lathe(14, 7, new(.1f, 0), new(.11f, .18f), new(.045f, .28f), new(.045f, .36f), new(0, .37f)).Pop();
        // The flap over its front, with a golden hem and a star for a clasp.
        shape.Paint(seam, leather * .78f, .28f).Ball(new(0, .74f, -.02f), new Vector3(.65f, .18f, .37f), 36, 10, .5f);
        // One half, from the top down, which is mirrored to the other side. The plates below scale
        // this outline, so hem and flap keep the same shape.
        Vector2[] flap = Outline.Mirrored(new(0, .14f), new(.62f, .14f), new(.63f, -.08f), new(.5f, -.3f), new(0, -.42f));
        shape.Push(new Vector3(0, .68f, -.37f)).Paint(gold, gold * .58f, .6f).Plate(Outline.Scaled(flap, 1.05f), .02f, .015f);
        // The leather is .97 of the outline against the hem's 1.05 and lies before it, which
        // leaves a golden rim in view.
        shape.Push(new Vector3(0, .006f, -.03f)).Paint(seam, leather * .84f, .28f).Plate(Outline.Scaled(flap, .97f), .02f, .03f, .02f).Pop();
        // The first Pop ends the star's frame, the second the one in which hem, leather and star
        // are all placed.
        shape.Push(new Vector3(0, -.2f, -.07f)).Paint(gold, gold * .62f, .9f).Plate(Outline.Star(5, .15f, .075f), .02f, .015f, .02f).Pop().Pop();
    }

    private static void Scales(GeometryBuilder shape)
    {
        shape.Paint(gold, gold * .55f, .8f).Lathe(20, 7, new(.2f, 0), new(.2f, .04f), new(.05f, .08f), new(.035f, .3f), new(.03f, .72f), new(.06f, .76f), new(0, .8f))
            .Tube(8, 6, [new(-.36f, .66f, 0), new(0, .7f, 0), new(.36f, .74f, 0)], [.022f, .03f, .022f]);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            // Matches the tilted beam, whose ends are at .66 and .74. Cords and pan hang from this
            // value, so change it together with the beam.
            float high = .7f + side * .04f;
            shape.Paint(gold * .9f, gold * .5f, .5f);
            // 2.1 radians is nearly a third of a turn, which spreads three cords evenly. They end
            // .13 from the middle, inside the pan's rim of .17.
            for (int i = 0; i < 3; i++)
                shape.Tube(4, 2, [new(side * .36f, high, 0), new(side * .36f + .13f * MathF.Sin(i * 2.1f), high - .4f, .13f * MathF.Cos(i * 2.1f))], [.007f, .007f]);
            shape.Paint(gold, gold * .6f, .8f).Push(new Vector3(side * .36f, high - .46f, 0)).Lathe(20, 5, new(.04f, 0), new(.11f, .02f), new(.17f, .07f), new(.15f, .07f), new(0, .03f)).Pop();
        }
    }

    private static void Coins(GeometryBuilder shape)
    {
        // High counts coins. Each is .04 thick and .045 above the last, and the lowest rests with
        // its underside on the table.
        ReadOnlySpan<(float X, float Z, int High)> piles = [(2.1f, .1f, 5), (2.34f, .24f, 8), (1.94f, .3f, 3), (1.86f, -.14f, 2), (-2.2f, -.1f, 4), (-2.42f, .1f, 6)];
        foreach (var (x, z, high) in piles)
            for (int i = 0; i < high; i++)
                shape.Push(new Vector3(x + .012f * MathF.Sin(i * 3 + x), Workroom.Top + .02f + i * .045f, z)).Paint(gold, gold * new Vector3(.8f, .58f, .4f), .9f)
                    .Lathe(20, 4, new(.1f, -.02f), new(.11f, 0), new(.1f, .02f), new(0, .02f)).Pop();
    }

    private static void Lantern(GeometryBuilder shape, Vector3 at)
    {
        var hexagon = new LatheShape(1, 1, Straight: true);
        shape.Push(at, 0, 0, 0, 1.4f).Paint("5C4A6C").Tube(5, 2, [new(0, .3f, 0), new(0, 1.4f, 0)], [.014f, .014f]);
        shape.Paint(gold, gold * .55f, .6f).Lathe(hexagon, 6, 3, new(0, -.03f), new(.14f, -.03f), new(.14f, .02f)).Lathe(hexagon, 6, 4, new(.15f, .24f), new(.06f, .33f), new(0, .36f));
        // The glass runs from .02 to .24, just the gap between the base and the roof above. Pop
        // ends the enlarged frame opened with the chain.
        shape.Paint("FFF4BC", "FFB04C", 0, .95f).Lathe(hexagon, 6, 2, new(.11f, .02f), new(.12f, .24f)).Pop();
    }
}
