using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>A smithy: the hearth burns so high that it is seen behind whoever stands at the anvil.</summary>
internal sealed class Smithy(Land land) : Hall(land)
{
    private static readonly Vector3 iron = Colour.Hex("6C6890"), wood = Colour.Hex("A06C4C");

    protected override int Sign => 10;

    protected override void Floor(GeometryBuilder shape, Vector2 corner, int seed) => Lay(shape, corner, 4, 5, seed, .5f);

    // Tools on their hooks.
    protected override void Bay(GeometryBuilder shape, int number)
    {
        shape.Paint(wood, wood * .7f).Box(new(0, 2.9f, .05f), new(3, .1f, .1f), .03f);
        for (int i = 0; i < 5; i++)
        {
            shape.Push(new Vector3(i * 1.2f - 2.4f, 2.8f, 0)).Paint(wood, wood * .7f)
                .Tube(6, 2, [default, new(0, -1.1f, 0)], [.07f, .06f]);
            shape.Paint(Colour.Lighter(iron, .2f), iron, .6f);
            if ((i + number) % 2 == 0) shape.Box(new(0, -1.2f, 0), new(.34f, .17f, .15f), .05f);
            else shape.Tube(6, 8, [new(-.22f, -.9f, 0), new(-.3f, -1.3f, 0), new(0, -1.55f, 0), new(.3f, -1.3f, 0), new(.22f, -.9f, 0)],
                [.08f, .08f]);
            shape.Pop();
        }
    }

    protected override void Mark(GeometryBuilder shape)
    {
        Hearth(shape.Push(new Vector3(0, 0, 1.3f)));
        shape.Pop();
        Anvil(shape.Push(new Vector3(2.7f, 0, -.2f), 0, -20, 0));
        shape.Pop();
    }

    private void Hearth(GeometryBuilder shape)
    {
        Vector3 stone = Land.Stone;
        shape.Paint(stone, stone * .7f).Box(new(0, 1.9f, .8f), new(2, 1.9f, .8f), .15f).Box(new(0, 4.4f, .8f), new(1.4f, .8f, .6f), .1f);
        shape.Push(new Vector3(0, 1.9f, -.02f)).Paint(Colour.Lighter(stone, .25f), stone * .85f)
            .Plate(Outline.Mirrored(new(0, 1.55f), new(.85f, 1.25f), new(1.35f, .5f), new(1.35f, -1.8f)), .3f, .08f);
        shape.Paint("F87838", "D8341C", 0, 1)
            .Push(new Vector3(0, -.06f, -.36f))
            .Plate(Outline.Mirrored(new(0, 1.25f), new(.65f, 1), new(1.05f, .36f), new(1.05f, -1.7f)), .06f, .02f).Pop();
        for (int i = 0; i < 3; i++)
        {
            float x = i * .56f - .56f, high = i == 1 ? 2.6f : 1.9f - i * .2f;
            Flame("FFA63C", "FF7424", high, .42f, -.46f);
            Flame("FFD460", "FFA83C", high * .55f, .24f, -.8f);

            void Flame(string top, string foot, float height, float thick, float z) => shape.Paint(top, foot, 0, 1)
                .Tube(8, 10,
                    [new(x, -1.6f, z), new(x + .08f, height * .3f - 1.6f, z), new(x - .1f, height * .7f - 1.6f, z), new(x * .8f + .1f, height - 1.6f, z)],
                    [thick * .9f, thick, thick * .5f, .02f]);
        }
        shape.Pop();
    }

    private static void Anvil(GeometryBuilder shape)
    {
        shape.Paint(wood, wood * .6f).Lathe(14, 3, new(.62f, 0), new(.55f, .7f), new(0, .72f));
        shape.Paint(Colour.Lighter(iron, .25f), iron, .7f).Box(new(0, .86f, 0), new(.42f, .14f, .3f), .05f)
            .Box(new(0, 1.05f, 0), new(.26f, .14f, .2f), .04f).Box(new(.05f, 1.3f, 0), new(.62f, .15f, .28f), .05f);
        shape.Push(new Vector3(-.5f, 1.32f, 0), 0, 0, 90).Lathe(10, 3, new(.17f, 0), new(.12f, .4f), new(0, .62f)).Pop();
    }
}
