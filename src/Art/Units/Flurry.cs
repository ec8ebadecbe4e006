using System.Numerics;
using Art.Meshes;

namespace Art.Units;

/// <summary>What drifts through a large picture of somebody: feathers of whoever has awakened, else petals in his colours.</summary>
public static class Flurry
{
    private static readonly Vector2[] feather =
    [
        new(-.008f, -.115f), new(.008f, -.115f), new(.036f, -.075f), new(.050f, -.015f), new(.052f, .045f), new(.036f, .095f), new(.006f, .120f), new(-.026f, .100f), new(-.042f, .050f),
        new(-.042f, -.010f), new(-.030f, -.070f),
    ];
    private static readonly Vector2[] petal =
    [
        new(-.005f, -.050f), new(.005f, -.050f), new(.026f, -.026f), new(.036f, .004f), new(.032f, .030f), new(.016f, .044f), new(.002f, .036f), new(-.014f, .046f),
        new(-.031f, .032f), new(-.036f, .004f), new(-.026f, -.026f),
    ];

    /// <summary>To the left of who is looked at, above the ground and towards the eye; none before a face or a name.</summary>
    private static readonly Vector3[] places =
    [
        new(1.20f, .62f, .70f), new(1.62f, 1.50f, .10f), new(1.30f, 1.98f, -.50f), new(-.30f, 1.92f, -.30f), new(-.62f, .78f, .75f),
        new(-1.10f, 1.30f, -.40f), new(-.85f, 1.62f, .30f), new(-1.75f, 1.05f, -.30f), new(.98f, .30f, .95f), new(-.20f, .36f, 1.05f),
    ];

    /// <summary>Around the middle of a picture in which the ground is at 0.</summary>
    public static MeshData Build(UnitModel model)
    {
        var shape = new GeometryBuilder();
        var c = model.Colours;
        for (int i = 0; i < places.Length; i++)
        {
            shape.Push(places[i], -20 + 50 * Noise.Hash(i, 3), -35 + 70 * Noise.Hash(i, 5), 360 * Noise.Hash(i, 7), .8f + .5f * Noise.Hash(i, 9));
            if (model.Spec.IsAwakened)
                shape.Paint(c.Pale, c.Pale * new Vector3(.74f, .72f, .88f)).Leaf(feather, .010f).Paint(c.Trim, c.Trim, .2f, .3f).Leaf([new(-.004f, -.150f), new(.004f, -.150f), new(.002f, .095f)], .012f);
            else
            {
                var colour = i % 2 == 0 ? Colour.Lighter(c.Second, .25f) : Colour.Lighter(c.Glow, .2f);
                shape.Paint(colour, colour * .8f).Leaf(petal, .010f);
            }
            shape.Pop();
        }
        return shape.ToMesh();
    }
}
