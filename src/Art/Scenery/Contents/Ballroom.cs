using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>The tower's ballroom: the harp is silent, but the shoes go on dancing.</summary>
internal sealed class Ballroom(Land land) : Hall(land)
{
    protected override int Sign => 2;

    protected override void Floor(GeometryBuilder shape, Vector2 corner, int seed) =>
        Lay(shape, corner, 5, 5, seed, colour: (x, z) => (x + z) % 2 == 0 ? Land.Earth : Vector3.Lerp(Land.Earth, Land.Stone, .5f));

    protected override void Bay(GeometryBuilder shape, int number)
    {
        base.Bay(shape, number);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            Furnishings.Curtain(shape, new(side < 0 ? -2.7f : 1.4f, 4.6f, -.3f), 1.3f, 4.2f, Land.Accent, 3);
        Furnishings.Chandelier(shape, new(0, 3.9f, -2.6f), .8f);
    }

    protected override void Mark(GeometryBuilder shape, int round)
    {
        shape.Push(new Vector3(0, .2f, 1)).Paint("FFE07A", "B87030", .7f, .1f);
        shape.Tube(10, 18, [new(-1, .2f, 0), new(-1.1f, 2, 0), new(-1, 3.2f, 0), new(-.2f, 2.9f, 0), new(.7f, 3, 0), new(1.2f, 2.5f, 0)],
            [.24f, .18f, .22f, .16f, .17f, .2f]);
        shape.Tube(10, 8, [new(-1, .2f, 0), new(.3f, 1.1f, 0), new(1.25f, 2.5f, 0)], [.3f, .34f, .2f])
            .Box(new(-.7f, .1f, 0), new(1, .14f, .6f), .06f).Paint("FFFDF0");
        for (int i = 0; i < 8; i++)
            shape.Tube(4, 2, [new(-.8f + i * .24f, .55f + i * .22f, 0), new(-.8f + i * .24f, 2.92f - .1f * MathF.Sin(i), 0)],
                [.022f, .022f]);
        shape.Pop();
        for (int pair = 0; pair < 5; pair++)
        {
            var leather = Colour.Hex(pair % 2 == 0 ? "F0445C" : "3C64D8");
            float x = pair * 1.9f - 3.8f + (pair > 1 ? .8f : -.8f);
            foreach (int foot in (ReadOnlySpan<int>)[-1, 1])
                Shoe(shape, new(x + foot * .3f, foot * .16f + .18f, -.5f + pair % 2 * .5f), pair * 50 + foot * 24, leather);
        }
    }

    private static void Shoe(GeometryBuilder shape, Vector3 at, float turn, Vector3 leather)
    {
        shape.Push(at, 10, turn, 0, 1.5f).Paint(Colour.Lighter(leather, .25f), leather * .7f, .8f)
            .Ball(new(0, .12f, -.2f), new Vector3(.15f, .12f, .28f), 12, 7);
        shape.Lathe(10, 3, new(.12f, .05f), new(.15f, .26f), new(.12f, .28f)).Move(new Vector3(0, 0, .12f))
            .Box(new(0, -.04f, .16f), new(.07f, .1f, .06f), .02f);
        shape.Paint("FFD868", null, .8f).Ball(new(0, .24f, -.2f), .06f, 8, 5).Pop();
    }
}
