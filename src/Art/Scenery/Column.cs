using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

internal static class Column
{
    /// <summary>A fluted shaft with flat ends.</summary>
    /// <param name="broken">How uneven its upper end is.</param>
    public static GeometryBuilder Shaft(this GeometryBuilder shape, float from, float to, float radius, int flutes, float broken = 0) =>
        shape.Surface(flutes * 4, 8, true, (u, v) =>
        {
            // The first and the last row only close the ends.
            float along = Curve.Saturate((v * 8 - 1) / 6), angle = u * MathF.Tau;
            float r = v is 0 or 1 ? 0 : radius * (1 - .08f * along) * (1 + .05f * MathF.Cos(angle * flutes));
            return new(MathF.Cos(angle) * r, float.Lerp(from, to, along) + (along == 1 ? broken * MathF.Sin(angle + from + to) : 0), MathF.Sin(angle) * r);
        });
}
