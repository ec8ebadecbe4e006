using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>Outdoors: the ground falls away behind trees, and the sky begins.</summary>
internal abstract class Yard(Land land) : Venue(land)
{
    /// <summary>For signs on a lawn.</summary>
    protected Vector3 Chalk => Vector3.Lerp(Land.Earth, Vector3.One, .3f);

    protected override SkyLook Sky => Clear(peaks: false);
    protected override bool HasCountry => Liquid is null;

    protected override void Frame(GeometryBuilder shape)
    {
        if (HasCountry) DistantProps.Foreground(shape, Land.Leaf);
    }

    protected override Vector3 Depths(float x, float z) => Vector3.Lerp(Land.Dark, Land.Light, Noise.Fractal(x * .16f, z * .3f, 2, 3));

    protected override void Back(GeometryBuilder shape, int number)
    {
        for (int i = 0; i < 3; i++)
        {
            float x = i * 2.6f - 3.2f + 1.6f * Noise.Hash(number, i), z = 5 + 8 * Noise.Hash(number, i, 1), kind = Noise.Hash(number, i, 3);
            var leaf = kind < .28f ? Vector3.Lerp(Colour.Hex(kind < .14f ? "F0B84C" : "FF9CB0"), Land.Leaf, .35f) : Vector3.Lerp(Land.Leaf, Land.Dark, kind);
            DistantProps.Tree(shape, new(x, -Drop - .4f, z), 1.1f + .8f * Noise.Hash(number, i, 2), Vector3.Lerp(leaf, Land.Fog, z * .014f), number + i * 50);
        }
        if (number % 4 != 1) DistantProps.Bed(shape, new(1.5f * Noise.Hash(number, 4), 0, 3.1f), 2.2f, Land.Leaf * .7f, [Land.Accent, Colour.Hex("FFF4E4"), Colour.Lighter(Land.Accent, .4f)], number, 14);
    }
}
