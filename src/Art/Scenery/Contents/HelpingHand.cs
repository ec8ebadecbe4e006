/*
 * Builds the scenery of a raid yard: a floor of large slabs, a coloured flag on a pole behind each
 * stretch, and a giant stone hand as the landmark. The class fills in hooks that Yard declares,
 * and each hook writes into the GeometryBuilder it is handed. That builder carries pushed frames
 * and the Flag value from one call to the next, so the hooks restore both before they end.
 */
using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>Where the whole world lends a hand: a great one of stone, and the flags of all who came.</summary>
internal sealed class HelpingHand(Land land) : Yard(land, isRaid: true)
{
    private static readonly string[] flags = ["F2585C", "FFD050", "4AA8D8", "7CC45C", "B08AE8", "FF9A5C"];

    protected override int Sign => 11;

    // Large slabs: fifteen heroes and a boss leave little time for the floor.
    protected override void Floor(GeometryBuilder shape, Vector2 corner, int seed) => Lay(shape, corner, 3, 3, seed, .5f);

    protected override void Back(GeometryBuilder shape, int number)
    {
        // The remainder repeats the six cloths: number 7 takes flags[1]. The 6 has to match the
        // length of flags, and number must not be negative.
        var cloth = Colour.Hex(flags[number % 6]);
        shape.Push(new Vector3(0, 0, 2.6f)).Paint("C8A078", "7C5848").Lathe(6, 2, new(.09f, 0), new(.07f, 4))
            .Paint(Colour.Lighter(cloth, .15f), cloth * .75f);
        shape.Flag = 160;
        shape.Push(new Vector3(.95f, 3.2f, 0)).Plate([new(-.9f, .65f), new(.9f, .5f), new(.9f, -.5f), new(-.9f, -.65f)], .03f, .02f).Pop()
            .Pop();
        shape.Flag = 0;
    }

    protected override void Mark(GeometryBuilder shape)
    {
        Vector3 stone = Land.Stone, shade = stone * new Vector3(.62f, .6f, .74f);
        shape.Push(new Vector3(0, 0, 1.4f), 0, 0, -6).Paint(Colour.Lighter(stone, .2f), shade)
            .Lathe(new LatheShape(1, .62f), 18, 5, new(1.15f, -.3f), new(.95f, .5f), new(1, 1))
            .Ball(new(0, 1.75f, 0), new Vector3(1.35f, 1.15f, .55f), 18, 10, .8f);
        for (int i = 0; i < 4; i++)
        {
            // Four fingers, .68 apart from -1.02 to 1.02. The middle pair ends at 2.4 + 1.9 = 4.3,
            // the outer pair at 3.9, and the factors 1.2 and 1.4 fan them out.
            float x = i * .68f - 1.02f, high = i is 1 or 2 ? 1.9f : 1.5f;
            shape.Tube(9, 8, [new(x, 2.1f, 0), new(x * 1.2f, 2.6f + high * .4f, -.05f), new(x * 1.4f, 2.4f + high, -.25f)],
                [.34f, .36f, .33f, .27f]);
        }
        shape.Tube(9, 8, [new(1, 1.4f, 0), new(1.9f, 1.9f, -.1f), new(2.2f, 2.7f, -.3f)], [.42f, .4f, .3f]);
        shape.Paint(Land.Accent, Land.Accent * .7f).Lathe(new LatheShape(1, .66f), 18, 4, new(1.1f, .55f), new(1.2f, .7f), new(1.12f, .9f))
            .Pop();
    }
}
