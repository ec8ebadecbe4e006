using System.Numerics;
using Art.Painting;

namespace Art.Scenery;

/// <summary>From where a picture of a place is painted.</summary>
/// <param name="Pitch">How steeply one looks down, in degrees.</param>
/// <param name="Breadth">How many metres are seen from side to side at the target, which is so far away.</param>
internal sealed record Outlook(Vector3 Target, float Pitch, float Away, float Breadth)
{
    public Relief On(Canvas canvas)
    {
        (float sin, float cos) = MathF.SinCos(Pitch * Curve.Degree);
        return new(canvas, Target + new Vector3(0, sin, -cos) * Away, Target, Breadth);
    }
}
