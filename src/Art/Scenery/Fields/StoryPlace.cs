using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>A battlefield of the story. Its camera turns from one round to the next, and the views stand where it looks.</summary>
internal abstract class StoryPlace(Land land) : Vista(land)
{
    protected static ReadOnlySpan<int> Sides => [-1, 1];

    protected override float Aside(int round) => 3.9f + (round - 1) * 2.2f;

    protected sealed override void View(GeometryBuilder shape, int round)
    {
        if (round == 0) First(shape);
        else if (round == 1) Second(shape);
        else Third(shape);
    }

    protected abstract void First(GeometryBuilder shape);
    protected abstract void Second(GeometryBuilder shape);
    protected abstract void Third(GeometryBuilder shape);
}
