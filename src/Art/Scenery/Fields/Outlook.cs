using System.Numerics;
using Art.Painting;

namespace Art.Scenery;

/// <summary>From where a picture of a place is painted.</summary>
/// <param name="Width">Of the whole picture, in the measure of a canvas.</param>
/// <param name="Away">How far the target is, in metres.</param>
/// <param name="Pitch">How steeply one looks down, in degrees.</param>
/// <param name="Breadth">How many metres are seen from side to side at the target.</param>
internal sealed record Outlook(float Width, Vector3 Target, float Pitch, float Away, float Breadth)
{
    private readonly float sin = MathF.Sin(Pitch * Curve.Degree), cos = MathF.Cos(Pitch * Curve.Degree);

    private float Focus => Width * Away / Breadth;

    /// <param name="at">The canvas's middle, counted from that of the whole picture.</param>
    public Relief On(Canvas canvas, Vector2 at = default) =>
        new(canvas, Target + new Vector3(0, sin, -cos) * Away, Target, Focus * canvas.Scale, at * canvas.Scale);

    /// <summary>The ground that is seen at a spot of the picture.</summary>
    public Vector3 Ground(Vector2 at)
    {
        float ahead = -at.Y * Away / (Focus * sin + at.Y * cos);
        return Target + new Vector3(at.X * (Away + ahead * cos) / Focus, 0, ahead);
    }
}
