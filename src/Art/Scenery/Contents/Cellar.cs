using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>Shield Day: the cellar in which the old guardians' armour is kept.</summary>
internal sealed class Cellar(Land land) : Hall(land)
{
    protected override int Sign => 5;

    protected override void Floor(GeometryBuilder shape, Vector2 corner, int seed) => Lay(shape, corner, 5, 5, seed, .5f);

    protected override void Bay(GeometryBuilder shape, int number)
    {
        // Barrels lie in the niches.
        for (int i = 0; i < 5; i++)
        {
            shape.Push(new Vector3(i % 3 * 1.7f - 1.7f + i / 3 * .85f, .75f + i / 3 * 1.4f, -.6f), -90, 0, 0, 1.5f)
                .Paint("B07850", "704A3C");
            shape.Lathe(14, 4, new(0, .4f), new(.4f, .4f), new(.5f, 0), new(.4f, -.4f)).Paint("5A5672")
                .Lathe(14, 2, new(.43f, .36f), new(.46f, .28f)).Pop();
        }
    }

    protected override void First(GeometryBuilder shape)
    {
        for (int i = 0; i < 6; i++) Props.Barrel(shape, new(i % 3 * 1.5f - 1.5f + i / 3 % 2 * .7f, i / 3 * 1.5f, .7f), 2.1f);
        Props.Barrel(shape, new(-3.6f, 0, -.1f), 1.7f);
        Furnishings.Armour(shape, new(3.7f, 0, .3f), Land.Accent, 14);
    }

    protected override void Last(GeometryBuilder shape)
    {
        for (int i = -2; i <= 2; i++)
            Furnishings.Armour(shape, new(i * 1.75f, 0, 1 - i * i * .12f), i % 2 == 0 ? Land.Accent : Colour.Hex("F06858"), i * 7);
    }

    protected override void Wayside(GeometryBuilder shape)
    {
        for (int i = 0; i < 3; i++) Props.Barrel(shape, new(i * 1.5f - 2.2f, 0, .4f + i % 2 * .4f), 2);
        Furnishings.Armour(shape, new(2.7f, 0, .6f), Land.Accent, 10);
    }

    protected override void Mark(GeometryBuilder shape)
    {
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) Furnishings.Armour(shape, new(side * 2.9f, 0, .4f), Land.Accent, side * 12);
        shape.Push(new Vector3(0, 1.75f, 1), -8, 0, 0).Push(default, -90, 0, 0).Paint("E8EEF8", "8C98C0", .6f);
        shape.Lathe(32, 6, new(0, .3f), new(.5f, .26f), new(1.25f, .1f), new(1.45f, -.1f)).Paint("FFD460", "C8843A", .6f)
            .Lathe(32, 4, new(1.4f, .1f), new(1.62f, .06f), new(1.66f, -.1f)).Pop();
        shape.Paint(Land.Accent, Land.Accent * .7f, .3f).Push(new Vector3(0, 0, -.24f)).Plate(Outline.Spark(1.1f), .08f, .05f, .08f).Pop()
            .Pop();
        shape.Paint(Land.Leaf, Land.Leaf * .7f).Box(new(0, .12f, 1), new(1.6f, .14f, .8f), .04f);
    }
}
