using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>Story Day: a library whose great book lets go of its pages.</summary>
internal sealed class Tales(Land land) : Hall(land)
{
    protected override int Sign => 15;

    protected override void Floor(GeometryBuilder shape, Vector2 corner, int seed) => Lay(shape, corner, 8, 4, seed, .5f);

    protected override void Bay(GeometryBuilder shape, int number)
    {
        if (number % 3 == 0) base.Bay(shape, number);
        else Furnishings.Shelf(shape, new(0, 0, -.35f), 3.2f, 7, Land.Leaf, number * 100);
    }

    // A chair beside a pile that will last the winter.
    protected override void First(GeometryBuilder shape)
    {
        Vector3 velvet = Colour.Hex("3C9C8C"), wood = Colour.Hex("8A5A48");
        shape.Push(new Vector3(-.6f, 0, .9f), 0, 16, 0).Paint(Colour.Lighter(velvet, .12f), velvet * .6f)
            .Box(new(0, 1.7f, .5f), new(1.05f, 1.25f, .26f), .2f).Box(new(0, .75f, -.1f), new(1, .28f, .8f), .16f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            shape.Box(new(side * 1.12f, 1, -.05f), new(.25f, .55f, .8f), .16f).Paint(wood)
                .Box(new(side * .9f, .18f, -.6f), new(.1f, .2f, .1f), .04f).Paint(Colour.Lighter(velvet, .12f), velvet * .6f);
        shape.Pop();
        string[] covers = ["D8505C", "F0B448", "6C68C0", "5CA0D0", "F08C54", "7CB868"];
        for (int i = 0; i < 6; i++)
            Furnishings.Book(shape, new(2.4f + .15f * MathF.Sin(i * 2), i * .4f, .7f), i * 23, 1.15f - i % 2 * .14f, covers[i]);
        Furnishings.Candle(shape, new(2.45f, 2.35f, .7f), .8f);
        Furnishings.Book(shape, new(-3.4f, 0, 0), 24, 1, covers[0]);
    }

    // The sand of "once upon a time".
    protected override void Last(GeometryBuilder shape)
    {
        shape.Push(new Vector3(0, 0, .9f)).Paint("F0BC58", "A8683C", .6f);
        foreach (float y in (ReadOnlySpan<float>)[0, 3.15f])
            shape.Lathe(24, 4, new(1.35f, y), new(1.45f, y + .14f), new(1.3f, y + .28f), new(0, y + .28f));
        for (int i = 0; i < 4; i++)
            shape.Push(default, 0, i * 90 + 45, 0)
                .Lathe(8, 5, new(.1f, .25f), new(.15f, 1), new(.09f, 1.7f), new(.15f, 2.4f), new(.1f, 3.2f)).Move(new Vector3(1.2f, 0, 0))
                .Pop();
        shape.Paint("FFE49C", "F0A850", 0, .35f).Lathe(20, 5, new(.95f, .32f), new(.85f, .7f), new(.2f, 1.3f), new(0, 1.35f))
            .Lathe(20, 4, new(.05f, 1.7f), new(.7f, 2.3f), new(.8f, 2.6f), new(0, 2.65f)).Pop();
        for (int i = 0; i < 6; i++)
            Furnishings.Sheet(shape, new(i * 1.5f - 3.7f, 2.1f + MathF.Sin(i * 1.9f), 0), i * 47, i * 23 % 60 - 30, .9f);
    }

    protected override void Wayside(GeometryBuilder shape)
    {
        for (int i = 0; i < 4; i++) Furnishings.Book(shape, new(1.4f, i * .5f, .6f), 20 - i * 13, 1.2f, i % 2 == 0 ? "4C9C94" : "F0B448");
        Furnishings.Book(shape, new(-1.5f, 0, .4f), 14, 1.3f, "6C68C0");
        Furnishings.Candle(shape, new(-1.5f, .6f, .4f), 1.1f);
    }

    protected override void Mark(GeometryBuilder shape)
    {
        Landmarks.Book(shape.Push(new Vector3(0, 0, .6f), 0, 0, 0, 1.16f), Land);
        shape.Pop();
        for (int i = 0; i < 11; i++)
        {
            float t = i / 10f, angle = t * 4.2f;
            Furnishings.Sheet(shape,
                new(MathF.Cos(angle) * (1.2f + t * 3.6f), 2.1f + .9f * MathF.Sin(i * 1.7f), -.4f + .5f * MathF.Sin(angle)), i * 47,
                i * 23 % 60 - 30, .8f);
        }
    }
}
