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

    protected override void Mark(GeometryBuilder shape, int round)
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
