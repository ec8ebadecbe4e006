using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>Outdoors: the ground falls away behind trees, and the sky begins.</summary>
internal abstract class Yard(Land land, bool isRaid = false) : Venue(land, isRaid)
{
    /// <summary>For signs on a lawn.</summary>
    protected Vector3 Chalk => Vector3.Lerp(Land.Earth, Vector3.One, .3f);

    protected override SkyLook Sky => Clear(peaks: false);

    protected override Vector3 Depths(float x, float z) => Vector3.Lerp(Land.Dark, Land.Light, Noise.Fractal(x * .16f, z * .3f, 2, 3));

    protected override void Back(GeometryBuilder shape, int number)
    {
        for (int i = 0; i < 2; i++)
        {
            float x = i * 4 - 2 + 2 * Noise.Hash(number, i), z = 7 + 6 * Noise.Hash(number, i, 1);
            var leaf = Vector3.Lerp(Land.Leaf, Land.Fog, .12f + z * .02f);
            Plants.Tree(shape, new(x, -Drop - .4f, z), 1.15f + .5f * Noise.Hash(number, i, 2), leaf, number + i * 50, leaves: 0);
        }
    }
}
