/*
 * Furnishes a kitchen hall: panelled bays with a lamp, a stocked larder and hanging pans, an oven
 * at one end, piles of plates at the other, and a soup pot over a fire as the landmark. Bay calls
 * Lamp and Larder, and Larder pushes a frame for each place on its boards and lets Ware fill it.
 * The number of the bay is the source of all variation, so the same bay comes out the same each
 * time. Frames and paint live on the shared builder; pieces that omit Paint rely on the colour set
 * just before them.
 */
using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>The tower's kitchen: a pot of soup that nobody may criticise.</summary>
internal sealed class Kitchen(Land land) : Hall(land)
{
    private const int Boards = 10, PerBoard = 9, Rings = 9;

    private static readonly string[] preserves = ["E8484C", "F4A03C", "8C58B8", "F0C848", "D8587C", "6CA850", "5C84C8"];

    protected override int Sign => 13;

    protected override void Floor(GeometryBuilder shape, Vector2 corner, int seed) =>
        Lay(shape, corner, 6, 6, seed, colour: (x, z) => (x + z) % 2 == 0 ? Land.Earth : Vector3.Lerp(Land.Earth, Land.Accent, .2f));

    protected override void Bay(GeometryBuilder shape, int number)
    {
        // Boards below, and above them the light of a lamp on the plaster.
        for (int i = 0; i < Boards; i++)
            shape.Paint(Land.Leaf * (1.12f + i % 3 * .08f), Land.Leaf * .8f)
                .Box(new((i - (Boards - 1) / 2f) * .74f, 1.05f, .16f), new(.35f, 1.05f, .07f), .03f);
        shape.Paint(Land.Leaf * 1.3f, Land.Leaf * .9f).Box(new(0, 2.14f, .1f), new(3.7f, .09f, .14f), .03f);
        Lamp(shape);
        // Larder works in this frame, with its lowest board at y = 0. It divides the seed by 100
        // again, so the bay's number is what shifts its wares; it must not be negative, or the
        // index into preserves could be.
        Larder(shape.Push(new Vector3(0, 2.5f, -.35f)), number * 100);
        shape.Pop();
        shape.Paint("7A7490").Push(new Vector3(0, 2.2f, -.4f), 0, 0, 90).Lathe(6, 2, new(.05f, -2.9f), new(.05f, 2.9f)).Pop();
        for (int i = 0; i < 5; i++)
        {
            // Pans on hooks.
            float size = .34f + .16f * Noise.Hash(number, i);
            // The frame sits at the hook, and the pan hangs from it by .7 plus its own radius, so
            // large and small pans meet the handle alike. At most size is .5 and the rim 1.12
            // times that, .56, which keeps neighbours 1.15 apart from touching.
            shape.Push(new Vector3(i * 1.15f - 2.3f, 2.1f, -.45f)).Paint("E89A5C", "A8583C", .7f)
                .Tube(5, 2, [default, new(0, -.7f, 0)], [.05f, .05f]);
            shape.Push(new Vector3(0, -.7f - size, 0), -90, 0, 0)
                .Lathe(40, 6, new(0, .1f), new(size, .1f), new(size * 1.12f, -.1f), new(size, -.1f))
                .Paint("FFC08A", "C87848", .7f).Lathe(32, 4, new(size * .84f, .1f), new(size * .79f, .135f), new(size * .74f, .1f))
                .Paint("B8683C", "8C4830", .5f).Lathe(32, 2, new(size * .72f, .104f), new(0, .108f)).Pop().Pop();
        }
    }

    private void Lamp(GeometryBuilder shape)
    {
        // Nine discs, from radius 2.9 down to .58, fake a soft pool of light. Squaring near keeps
        // the outer ones faint: the third has near = 1/3, so about 6% of the sun's colour and a
        // glow of .03, while the last gets 50% and .3. Each lies .008 in front of the larger one
        // and bulges by just .004, so they neither coincide nor cross.
        for (int ring = 0; ring < Rings; ring++)
        {
            float near = (ring + 1f) / Rings;
            var plaster = Vector3.Lerp(Land.Stone * .93f, Land.Sun, near * near * .5f);
            shape.Paint(plaster, plaster, 0, near * near * .3f)
                .Push(new Vector3(0, 4.95f, .19f - ring * .008f), -90, 0, 0).Lathe(32, 1, new(2.9f - ring * .29f, 0), new(0, .004f)).Pop();
        }
        shape.Paint("6A4A48").Tube(5, 2, [new(0, 7, -.5f), new(0, 5.2f, -.5f)], [.03f, .03f])
            .Paint("F6C44E", "B8803A", .5f).Push(new Vector3(0, 4.7f, -.5f))
            .Lathe(14, 3, new(.24f, .42f), new(.1f, .54f), new(0, .56f)).Lathe(14, 2, new(.2f, -.04f), new(.2f, .02f), new(0, .03f))
            .Paint("FFF0B0", "FFB850", 0, 1).Lathe(14, 4, new(.15f, .03f), new(.21f, .2f), new(.17f, .42f)).Pop();
    }

    /// <summary>Two boards with what a kitchen needs, each thing as one knows it.</summary>
    private void Larder(GeometryBuilder shape, int seed)
    {
        const float Storey = .86f, Half = 2.9f;
        Vector3 wood = Land.Leaf * 1.25f;
        // The back is centred at Storey and reaches Storey up and down, so it spans the three
        // boards at 0, .86 and 1.72. Wares go on the lower two; the third is the lid.
        shape.Paint(Land.Leaf * .62f).Box(new(0, Storey, .3f), new(Half, Storey, .06f), .02f).Paint(wood, wood * .7f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) shape.Box(new(side * Half, Storey + .05f, 0), new(.08f, Storey + .1f, .36f), .03f);
        for (int board = 0; board <= 2; board++) shape.Paint(wood, wood * .7f).Box(new(0, board * Storey, 0), new(Half, .05f, .38f), .02f);
        for (int i = 0; i < 2 * PerBoard; i++)
        {
            // The places are centred and end at 2.48 on each side, clear of the uprights at 2.9.
            shape.Push(new Vector3((i % PerBoard - (PerBoard - 1) / 2f) * .62f, i / PerBoard * Storey + .05f, -.06f));
            // Steps of 5 modulo 6 and 3 modulo 7 make neighbours on a board differ in both kind
            // and colour. In bay 4, i = 10 gives (50 + 2 + 4) % 6 = 2, a basket, and colour (30 +
            // 4) % 7 = 6.
            Ware(shape, (i * 5 + i / PerBoard * 2 + seed / 100) % 6, Colour.Hex(preserves[(i * 3 + seed / 100) % preserves.Length]));
            shape.Pop();
        }
    }

    /// <summary>
    /// Builds one thing standing on y = 0 of the current frame. Jam answers to two of the six kinds
    /// and so turns up twice as often; 5 falls to the flour. Jam and flour alone use colour, the
    /// others have fixed paints.
    /// </summary>
    private static void Ware(GeometryBuilder shape, int kind, Vector3 colour)
    {
        switch (kind)
        {
            case 0 or 3: // Jam, under a cloth.
                shape.Paint(Colour.Lighter(colour, .15f), colour * .8f, .8f).Lathe(14, 6, new(.19f, 0), new(.24f, .06f), new(.24f, .4f), new(.17f, .48f));
                shape.Paint("FFF4DC", "E0C8A8").Box(new(0, .23f, -.235f), new(.11f, .09f, .02f), .01f)
                    .Lathe(14, 4, new(.25f, .44f), new(.2f, .5f), new(.18f, .58f), new(0, .61f));
                break;
            case 1: // Oil and vinegar.
                foreach (int side in (ReadOnlySpan<int>)[-1, 1])
                    shape.Push(new Vector3(side * .14f, 0, side * .05f)).Paint(side < 0 ? "7CBC6C" : "E8A040", side < 0 ? "3C7C54" : "A8583C", .9f)
                        .Lathe(12, 6, new(.11f, 0), new(.125f, .05f), new(.12f, .34f), new(.045f, .46f), new(.045f, .6f))
                        .Paint("D8A870", "A87850").Lathe(8, 2, new(.035f, .58f), new(.04f, .68f), new(0, .68f)).Pop();
                break;
            case 2: // A basket of rolls.
                shape.Paint("D8A060", "94603C").Lathe(14, 4, new(.2f, 0), new(.27f, .2f), new(.29f, .24f), new(.25f, .24f));
                // Three rolls side by side, and the fourth, where i / 3 becomes 1, on top of the
                // first.
                for (int i = 0; i < 4; i++)
                    shape.Paint("F4BC68", "C07C40", .2f).Ball(new(i % 3 * .17f - .17f, .28f + i / 3 * .14f, i % 2 * .08f - .05f), new Vector3(.14f, .11f, .13f), 16, 10);
                break;
            case 4: // Cheese.
                shape.Paint("FFD468", "E0A040", .3f).Lathe(18, 4, new(.25f, 0), new(.28f, .05f), new(.28f, .2f), new(.25f, .25f), new(0, .25f))
                    .Paint("E8604C", "A83C40", .4f).Lathe(16, 4, new(.19f, .25f), new(.22f, .3f), new(.22f, .42f), new(.19f, .47f), new(0, .47f));
                break;
            default: // Flour.
                shape.Paint("FFF0D8", "CCA888").Lathe(14, 6, new(.2f, 0), new(.27f, .12f), new(.22f, .38f), new(.09f, .48f), new(.16f, .6f), new(0, .56f))
                    .Paint(colour).Lathe(10, 2, new(.11f, .45f), new(.11f, .51f));
                break;
        }
    }

    // The oven, with today's loaves.
    protected override void First(GeometryBuilder shape)
    {
        // Dome, mouth and fire are nested frames, closed together by three Pops after the fire.
        // The fire repeats the outline of the mouth at about .7 of its size and lies in front of
        // it, which leaves the rest as a rim.
        shape.Push(new Vector3(0, 0, 1.5f)).Paint("E09870", "94544C").Ball(new(0, 1, .3f), new Vector3(2.2f, 2, 1.4f), 24, 12)
            .Paint("B86C54", "74404C").Box(new(0, 3, .5f), new(.45f, .7f, .45f), .05f);
        shape.Push(new Vector3(0, 1.15f, -1.05f)).Paint("F4D8B8", "B08870")
            .Plate(Outline.Mirrored(new(0, 1.05f), new(.8f, .75f), new(1.1f, .1f), new(1.1f, -.8f)), .16f, .06f);
        shape.Push(new Vector3(0, -.06f, -.16f)).Paint("FFC850", "F0502A", 0, 1)
            .Plate(Outline.Mirrored(new(0, .75f), new(.56f, .52f), new(.78f, .06f), new(.78f, -.68f)), .04f, .02f).Pop().Pop().Pop();
        Furnishings.Table(shape, new(3.7f, 0, .3f), 1.2f, .7f, .8f, Colour.Hex("F0E4D0"));
        // Three loaves on the table and two in a second layer .3 higher, above the first two.
        for (int i = 0; i < 5; i++)
            shape.Paint("F0B060", "B8703C").Ball(new(3 + i % 3 * .7f, .98f + i / 3 * .3f, .3f), new Vector3(.36f, .22f, .26f), 10, 7);
        shape.Paint("C8884C", "8A5A3C").Tube(6, 2, [new(-2.7f, 0, .4f), new(-3.4f, 2.8f, 1.2f)], [.07f, .07f])
            .Push(new Vector3(-3.5f, 3, 1.3f), 0, 0, 14).Box(default, new(.42f, .5f, .05f), .04f).Pop();
    }

    // The plates of a whole week.
    protected override void Last(GeometryBuilder shape)
    {
        // The remainder gives uneven piles without chance: 6, 9, 12, 8 and 11 plates.
        for (int pile = 0; pile < 5; pile++)
            for (int i = 0; i < 6 + pile * 3 % 7; i++)
            {
                // Grows with each plate, so a pile bends steadily to the side that its sine picks.
                // Plate 5 of the first pile is shifted by .13 and tilted by about 5 degrees the
                // opposite way in sign.
                float lean = .03f * i * MathF.Sin(pile * 2.1f + 1);
                shape.Push(new Vector3(pile * 1.6f - 3.2f + lean, .06f + i * .25f, .6f + pile % 2 * .5f), 0, 0, -lean * 40)
                    .Paint(i % 3 == 1 ? "6CB0E0" : "FFFBF4", "B0B4D8", .6f);
                shape.Lathe(20, 4, new(.4f, 0), new(.8f, .2f), new(.7f, .22f), new(0, .1f)).Pop();
            }
    }

    protected override void Wayside(GeometryBuilder shape)
    {
        Props.Barrel(shape, new(-2.2f, 0, .5f), 1.8f);
        Props.Crate(shape, new(-.6f, 0, .3f), 14, 1.5f);
        for (int i = 0; i < 4; i++)
            shape.Paint(i % 2 == 0 ? "F08A3C" : "D8B060", "A8583C")
                .Ball(new(i * .95f + .8f, .42f, .2f + i % 2 * .5f), new Vector3(.52f, .42f, .5f), 12, 7)
                .Paint("5C9050").Box(new(i * .95f + .8f, .9f, .2f + i % 2 * .5f), new(.07f, .12f, .07f), .03f);
    }

    protected override void Mark(GeometryBuilder shape)
    {
        // Raises the pot by .55 to leave room for the fire. The frame lasts until the spoon;
        // embers, flames and logs come after its Pop and are measured from the floor.
        shape.Push(new Vector3(0, .55f, .6f)).Paint("6C7498", "343858", .6f)
            .Lathe(28, 8, new(.8f, 0), new(1.5f, .3f), new(1.75f, 1), new(1.6f, 1.7f), new(1.78f, 1.85f), new(1.6f, 1.88f));
        // Riveted bands hold it together.
        shape.Paint("98A0C4", "4C5278", .7f).Lathe(28, 4, new(1.62f, 1.66f), new(1.86f, 1.74f), new(1.88f, 1.86f), new(1.62f, 1.92f))
            .Lathe(28, 3, new(1.66f, .62f), new(1.76f, .7f), new(1.78f, .82f));
        // Sixteen rivets at 22.5 degrees close the circle. Turning the frame lets each use the
        // same position, on the lower band between .62 and .82.
        for (int i = 0; i < 16; i++)
            shape.Paint("C4CCE4", "6C749C", .8f).Push(default, 0, i * 22.5f, 0).Ball(new(0, .74f, -1.78f), .07f, 8, 6).Pop();
        shape.Paint("6C7498", "343858", .6f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            shape.Tube(8, 10, [new(side * 1.6f, 1.5f, 0), new(side * 2.2f, 1.5f, 0), new(side * 2.1f, 1, 0), new(side * 1.7f, 1, 0)],
                [.1f, .12f, .12f, .1f]);
        shape.Paint("FFB454", "E8743A", .5f, .15f).Ball(new(0, 1.8f, 0), new Vector3(1.6f, .18f, 1.6f), 24, 5);
        // Steps of 2.4 radians, about 137.5 degrees, scatter the nine pieces around the soup
        // without any two falling in line.
        for (int i = 0; i < 9; i++)
            shape.Paint(i % 3 == 0 ? "8CCB4A" : i % 3 == 1 ? "FF7A3C" : "FFF0C0")
                .Ball(new(MathF.Sin(i * 2.4f) * 1.15f, 1.93f, MathF.Cos(i * 2.4f) * 1.1f), new Vector3(.22f, .1f, .18f), 8, 5);
        shape.Paint("C8884C", "8A5A3C").Tube(8, 4, [new(.3f, 1.6f, 0), new(1, 3, .2f)], [.12f, .1f]).Pop();
        shape.Paint("FFB040", "E8502C", 0, .9f).Ball(new(0, .06f, -.7f), new Vector3(1.5f, .2f, .8f), 24, 6);
        for (int i = 0; i < 5; i++)
        {
            // Flames lick at the foot of the pot.
            float x = i * .56f - 1.12f, high = 1.3f - MathF.Abs(i - 2) * .22f - i % 2 * .12f, lean = (i % 2 - .5f) * .3f;
            // An outer flame and, in front of it, a brighter one of .6 the height. The heights are
            // .86, .96, 1.3, .96 and .86, tallest in the middle, and lean alternates between -.15
            // and .15.
            Flame("F87828", "E04424", high, .36f, -1.1f);
            Flame("FFC84C", "FF9830", high * .6f, .22f, -1.36f);

            // Takes x and lean from the current pass, so both layers of a flame bend alike: first
            // against the lean, then with it at the tip, where the radius shrinks to .01.
            void Flame(string top, string foot, float height, float thick, float z) => shape.Paint(top, foot, 0, .7f).Tube(20, 36,
                [new(x, .04f, z), new(x - lean * .4f, height * .2f, z), new(x - lean, height * .5f, z), new(x, height * .8f, z), new(x + lean, height, z)],
                [thick * .6f, thick, thick * .85f, thick * .34f, .01f]);
        }
        // Five logs, each laid flat by the 90 degrees and centred on the same point, so they cross
        // under the pot like spokes, from -70 to 78 degrees.
        for (int i = 0; i < 5; i++)
            shape.Paint("9A6644", "5A3838").Push(new Vector3(0, .12f, .1f), 0, i * 37 - 70, 90)
                .Lathe(8, 2, new(.15f, -1.5f), new(.15f, 1.5f)).Pop();
    }
}
