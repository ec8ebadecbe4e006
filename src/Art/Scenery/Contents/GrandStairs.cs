using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>The tower's ground floor: somebody has just polished the stairs.</summary>
internal sealed class GrandStairs(Land land) : Hall(land)
{
    private const int Steps = 9;

    protected override int Sign => 0;

    protected override void Floor(GeometryBuilder shape, Vector2 corner, int seed) =>
        Lay(shape, corner, 4, 4, seed, colour: (x, z) => (x + z) % 2 == 0 ? Land.Earth : Vector3.Lerp(Land.Earth, Land.Leaf, .45f));

    protected override void Mark(GeometryBuilder shape, int round)
    {
        Vector3 marble = Colour.Hex("F4ECE4"), carpet = Land.Accent;
        for (int i = Steps - 1; i >= 0; i--)
        {
            float y = i * .3f + .15f, z = i * .32f, half = 2.6f - i * .09f;
            shape.Paint(carpet, carpet * .72f, .2f).Box(new(0, y + .02f, z - .02f), new(.95f, .17f, .18f), .03f);
            shape.Paint(marble, marble * .7f, .7f).Box(new(0, y / 2 + .08f, z), new(half, y / 2 + .08f, .17f), .03f);
        }
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            shape.Paint("FFD468", "C0803A", .7f).Tube(8, 4, [new(side * 2.7f, 1.25f, -.1f), new(side * 2, 3.7f, 2.8f)], [.1f, .1f]);
            for (int i = 0; i < Steps; i++)
                shape.Push(new Vector3(side * (2.65f - i * .08f), i * .29f + .1f, i * .32f))
                    .Lathe(6, 3, new(.07f, 0), new(.11f, .5f), new(.05f, 1.1f)).Pop();
            shape.Push(new Vector3(side * 2.9f, 0, -.3f)).Paint(marble, marble * .7f, .5f)
                .Lathe(14, 4, new(.42f, 0), new(.34f, .2f), new(.3f, 1.3f), new(.4f, 1.4f)).Paint("FFD468", "C0803A", .7f)
                .Ball(new(0, 1.65f, 0), .3f).Pop();
        }
        // Whoever did it is just fetching fresh water.
        shape.Push(new Vector3(4.2f, 0, -.4f)).Paint("6CA8D8", "3C6498", .5f).Lathe(14, 3, new(.3f, 0), new(.44f, .7f), new(.38f, .7f))
            .Paint("F4FCFF").Ball(new(0, .7f, 0), new Vector3(.38f, .16f, .38f), 12, 5);
        shape.Paint("B07A4C").Tube(6, 2, [new(.6f, 0, 0), new(.2f, 2.6f, .5f)], [.05f, .05f]).Paint("F4E8C8", "C8B890")
            .Ball(new(.64f, .15f, 0), new Vector3(.34f, .2f, .2f), 10, 6).Pop();
    }
}
