using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>The tower's ground floor: somebody has just polished the stairs.</summary>
internal sealed class GrandStairs(Land land) : Hall(land)
{
    private const int Steps = 9;

    protected override int Sign => 0;

    protected override IEnumerable<Patch> Patches() => Windows();

    protected override void Floor(GeometryBuilder shape, Vector2 corner, int seed) =>
        Lay(shape, corner, 4, 4, seed, colour: (x, z) => (x + z) % 2 == 0 ? Land.Earth : Vector3.Lerp(Land.Earth, Land.Leaf, .45f));

    // Where guests leave what they don't need upstairs.
    protected override void First(GeometryBuilder shape)
    {
        string[] coats = ["D8505C", "4C9C94", "F0B448", "6C68C0", "5CA0D0"];
        shape.Paint("A8683C", "5A3830").Box(new(0, 2.5f, 1.4f), new(3.2f, .16f, .12f), .05f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            shape.Lathe(10, 4, new(.4f, 0), new(.12f, .2f), new(.1f, 2.9f), new(.2f, 3)).Move(new Vector3(side * 3.2f, 0, 1.4f));
        for (int i = 0; i < 5; i++)
        {
            var cloth = Colour.Hex(coats[i]);
            shape.Push(new Vector3(i * 1.2f - 2.4f, .7f, 1.1f)).Paint(Colour.Lighter(cloth, .12f), cloth * .62f)
                .Lathe(new LatheShape(1, .6f, .12f, 5), 20, 5, new(.56f, 0), new(.42f, .9f), new(.46f, 1.35f), new(.1f, 1.7f));
            shape.Paint(cloth * .6f, cloth * .4f).Push(new Vector3(0, 1.95f, 0))
                .Lathe(16, 4, new(.5f, 0), new(.3f, .06f), new(.26f, .4f), new(0, .42f)).Pop().Pop();
        }
    }

    // The front door, with a mat.
    protected override void Last(GeometryBuilder shape)
    {
        Vector3 wood = Colour.Hex("8C5C48"), green = Colour.Hex("3C8C84");
        shape.Push(new Vector3(0, 0, 2.8f)).Paint("F4ECE4", "B0A4B8", .4f).Box(new(0, 1.85f, .1f), new(2.3f, 1.85f, .2f), .08f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            shape.Paint(Colour.Lighter(green, .12f), green * .6f, .3f).Box(new(side * .95f, 1.65f, -.15f), new(.9f, 1.6f, .1f), .05f)
                .Paint(green * .8f, green * .55f);
            foreach (float y in (ReadOnlySpan<float>)[.9f, 2.3f]) shape.Box(new(side * .95f, y, -.27f), new(.6f, .52f, .03f), .02f);
            shape.Paint("FFD468", "C0803A", .7f).Push(new Vector3(side * .95f, 2.1f, -.36f), -90, 0, 0)
                .Lathe(16, 4, new(.26f, 0), new(.34f, .05f), new(.26f, .1f), new(.2f, .05f)).Pop()
                .Ball(new(side * .2f, 1.5f, -.36f), .11f, 9, 6);
            shape.Push(new Vector3(side * 3.2f, 0, -.6f)).Paint("D87850", "8C4844").Lathe(14, 4, new(.4f, 0), new(.56f, .7f), new(.5f, .7f))
                .Pop();
            Plants.Bush(shape, new(side * 3.2f, .6f, -.6f), 1.1f, side + 5, flowers: true);
        }
        shape.Paint(wood, wood * .7f).Box(new(0, .05f, -1.4f), new(1.5f, .05f, .6f), .03f).Pop();
    }

    protected override void Wayside(GeometryBuilder shape)
    {
        Furnishings.Armour(shape, new(0, 0, .8f), Land.Accent);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            shape.Paint("D87850", "8C4844").Lathe(14, 4, new(.4f, 0), new(.56f, .7f), new(.5f, .7f)).Move(new Vector3(side * 2.2f, 0, .6f));
            Plants.Bush(shape, new(side * 2.2f, .6f, .6f), 1.1f, side + 9, flowers: true);
        }
    }

    protected override void Mark(GeometryBuilder shape)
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
