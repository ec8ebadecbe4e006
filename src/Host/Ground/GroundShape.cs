using System.Numerics;

namespace Host;

/// <summary>A shape on the ground, as seen from its own origin: x to the right, y forward.</summary>
/// <param name="Degrees">How wide a piece of a ring opens, half to each side; 0 for a shape with straight sides.</param>
public readonly record struct GroundShape(float Near, float Far, float Degrees, float NearWidth, float FarWidth)
{
    public static GroundShape Circle(float radius) => Sector(0, radius, 360);
    public static GroundShape Sector(float near, float far, float degrees) => new(near, far, MathF.Min(degrees, 360), 0, 0);
    public static GroundShape Strip(float near, float far, float nearWidth, float farWidth) => new(near, far, 0, nearWidth, farWidth);

    public bool IsRound => Degrees > 0;
    public bool IsClosed => Degrees >= 360;

    /// <summary>A point by its shares of the way from left to right and from near to far.</summary>
    public Vector2 At(float across, float outwards)
    {
        float distance = float.Lerp(Near, Far, outwards);
        if (!IsRound) return new((across - 0.5f) * float.Lerp(NearWidth, FarWidth, outwards), distance);
        var (sin, cos) = MathF.SinCos((across - 0.5f) * Degrees * Angles.Degree);
        return new Vector2(sin, cos) * distance;
    }

    /// <summary>Whether a round body at that point reaches into the shape.</summary>
    public bool Touches(Vector2 point, float radius)
    {
        if (IsRound)
        {
            if (point.Length() > Far + radius || point.Length() < Near - radius) return false;
            if (MathF.Abs(MathF.Atan2(point.X, point.Y)) / Angles.Degree <= Degrees / 2 || IsClosed) return true;
        }
        else
        {
            float share = (point.Y - Near) / (Far - Near);
            if (share is > 0 and < 1 && MathF.Abs(point.X) < float.Lerp(NearWidth, FarWidth, share) / 2) return true;
            if (Distance(point, At(0, 0), At(1, 0)) < radius || Distance(point, At(0, 1), At(1, 1)) < radius) return true;
        }
        return Distance(point, At(0, 0), At(0, 1)) < radius || Distance(point, At(1, 0), At(1, 1)) < radius;
    }

    private static float Distance(Vector2 point, Vector2 from, Vector2 to)
    {
        var way = to - from;
        return Vector2.Distance(point, from + way * Math.Clamp(Vector2.Dot(point - from, way) / MathF.Max(way.LengthSquared(), 1e-9f), 0, 1));
    }
}

/// <summary>Draws a shape on the ground where its object stands, with an edge, and filled from near to far.</summary>
public sealed class GroundMark : Component
{
    private static readonly List<GroundMark> visible = [];

    [Set] public GroundShape Shape = GroundShape.Circle(1);
    [Set] public Color Tint = Color.Hex("FF3B2E");
    [Set] public float Fill, Border = 0.1f;

    public static Listing<GroundMark> Visible => new(visible);

    public bool Touches(Vector3 world, float radius)
    {
        var local = Transform.InverseDirection(world - Transform.Position);
        return Shape.Touches(new(local.X, local.Z), radius);
    }

    protected override void OnEnabled() => visible.Add(this);
    protected override void OnDisabled() => visible.Remove(this);
}
