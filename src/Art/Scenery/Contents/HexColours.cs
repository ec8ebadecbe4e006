/*
 * Lets callers paint with hex strings by parsing them through Colour.Hex; a null bottom is passed
 * on as null.
 */
using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

internal static class HexColours
{
    /// <summary>Colours as RRGGBB.</summary>
    public static GeometryBuilder Paint(this GeometryBuilder shape, string top, string? bottom = null, float gloss = 0, float glow = 0) =>
        shape.Paint(Colour.Hex(top), bottom is null ? null : Colour.Hex(bottom), gloss, glow);
}
