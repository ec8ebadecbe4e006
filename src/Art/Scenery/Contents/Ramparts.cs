using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>Two guilds' walls, and a great deal of trumpets.</summary>
internal sealed class Ramparts(Land land) : Yard(land)
{
    private static readonly Vector3 blue = Colour.Hex("4A78D0"), red = Colour.Hex("E0544A");

    private static readonly LatheShape flat = new(1, 1, Straight: true);

    protected override int Sign => 8;

    protected override void Floor(GeometryBuilder shape, Vector2 corner, int seed) => Lay(shape, corner, 5, 7, seed, .5f);

    protected override void Back(GeometryBuilder shape, int number)
    {
        Vector3 stone = Land.Stone;
        shape.Push(new Vector3(0, 0, 3));
        for (int i = 0; i < 4; i++) shape.Paint(stone * 1.06f, stone * .8f).Box(new(i * 2 - 3, 2.35f, -.2f), new(.62f, .42f, .4f), .06f);
        shape.Paint(stone, stone * .68f).Box(new(0, 1, .2f), new(4, 1, .7f), .03f).Box(new(0, 1.85f, 0), new(4, .14f, .8f), .04f);
        shape.Pop();
        base.Back(shape, number);
    }

    protected override void Mark(GeometryBuilder shape)
    {
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            Vector3 team = side < 0 ? blue : red;
            for (int i = 0; i < 3; i++)
            {
                Trumpet(shape.Push(new Vector3(side * (.95f + i * 1.15f), 1.9f, 1.5f), 40, side * (14 + i * 12), 0), team);
                shape.Pop();
            }
            Castle.Tower(shape, new(side * 5, 0, 2.4f), .75f, 2.5f, team, side + 3);
        }
        shape.Paint("6B4550", "402A40").Box(new(0, .9f, 2.2f), new(.8f, 1, .12f), .1f);
    }

    /// <summary>A trumpet with its mouth towards the fight and a cloth that hangs from it.</summary>
    private static void Trumpet(GeometryBuilder shape, Vector3 team)
    {
        shape.Push(default, -90, 0, 0).Paint("FFE07A", "C8803A", .7f, .1f)
            .Lathe(28, 8, new(.05f, -1.3f), new(.09f, .2f), new(.13f, 1.1f), new(.3f, 1.6f), new(.62f, 1.85f), new(.5f, 1.8f), new(0, 1.3f));
        // One looks into it, past a bright rim.
        shape.Paint("C88434", "A4601F").Lathe(flat, 28, 3, new(.5f, 1.7f), new(.5f, 1.84f), new(0, 1.84f));
        shape.Paint("5E2E1C", "4A2218").Lathe(flat, 28, 3, new(.31f, 1.7f), new(.31f, 1.86f), new(0, 1.86f)).Pop();
        shape.Flag = 90;
        shape.Paint(team, team * .7f).Push(new Vector3(0, -.55f, -.5f), 0, 90, 0)
            .Plate([new(-.5f, .5f), new(.5f, .5f), new(.5f, -.5f), new(0, -.2f), new(-.5f, -.5f)], .02f, .01f).Pop();
        shape.Flag = 0;
    }
}
