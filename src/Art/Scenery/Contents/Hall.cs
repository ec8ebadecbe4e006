using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>Indoors: a wall closes off the floor.</summary>
internal abstract class Hall(Land land) : Venue(land)
{
    /// <summary>How far the wall stands behind the front.</summary>
    protected const float Wall = 3.4f;

    private const float Half = 3.7f;

    /// <summary>The sun shines in through all of them.</summary>
    protected static IEnumerable<Patch> Windows() =>
        Squares().SelectMany(static x => Patch.Window(new(x, Rear + Wall - 2), new(1.32f, 1.24f, 1.04f)));

    protected override void Back(GeometryBuilder shape, int number)
    {
        Vector3 wall = Land.Stone, trim = Land.Leaf;
        shape.Paint(trim, trim * .7f).Box(new(-4, Half, Wall), new(.34f, Half, .34f), .06f)
            .Box(new(-4, .3f, Wall - .1f), new(.5f, .3f, .4f), .06f);
        Bay(shape.Push(new Vector3(0, 0, Wall)), number);
        shape.Pop();
        shape.Paint(trim * .95f, trim * .66f).Box(new(0, .22f, Wall + .1f), new(4, .22f, .16f), .04f);
        shape.Paint(wall, wall * .8f).Box(new(0, Half, Wall + .5f), new(4, Half, .3f), .01f);
    }

    /// <summary>What the wall has between two pillars.</summary>
    protected virtual void Bay(GeometryBuilder shape, int number) => Furnishings.Window(shape, new(0, 1.3f, .1f), Land.Sun, Land.Leaf);
}
