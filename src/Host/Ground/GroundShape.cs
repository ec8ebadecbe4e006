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
    /// <param name="body">With it, of the wider shape in which such a round body's middle stands as soon as it touches this one.</param>
    public Vector2 At(float across, float outwards, float body = 0)
    {
        float side = 2 * across - 1;
        if (!IsRound)
        {
            float ahead = float.Lerp(Near - body, Far + body, outwards);
            return new(side * HalfWidth(ahead, body), ahead);
        }
        float distance = float.Lerp(MathF.Max(Near - body, 0), Far + body, outwards);
        var (sin, cos) = MathF.SinCos(side * HalfAngle(distance, body));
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

    // In radians. Beside the shape's straight side runs another one, with a round corner at each end.
    private float HalfAngle(float distance, float body)
    {
        float half = Degrees / 2 * Angles.Degree;
        if (body <= 0 || IsClosed) return half;
        float foot = MathF.Sqrt(MathF.Max(distance * distance - body * body, 0)), end = Math.Clamp(foot, Near, Far);
        if (distance * end <= 0) return MathF.PI;
        float cos = foot == end ? foot / distance : (distance * distance + end * end - body * body) / (2 * distance * end);
        return MathF.Min(half + MathF.Acos(Math.Clamp(cos, -1, 1)), MathF.PI);
    }

    private float HalfWidth(float ahead, float body)
    {
        float slant = (FarWidth - NearWidth) / 2 / (Far - Near);
        float beside = Math.Clamp(ahead + body * slant / MathF.Sqrt(1 + slant * slant), Near, Far), along = ahead - beside;
        return NearWidth / 2 + (beside - Near) * slant + MathF.Sqrt(MathF.Max(body * body - along * along, 0));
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
    [Set] public Color Tint = Color.Hex("F5202A");
    [Set] public float Fill, Border = 0.15f;

    /// <summary>No mark but bare earth with a ragged edge, on which its colour glows.</summary>
    [Set] public bool IsTorn;

    /// <summary>The radius of those whom it warns. Whoever's middle is outside the drawn edge doesn't touch the shape.</summary>
    public float Body { get; set; }

    /// <summary>From 0 to 1: how strongly it is drawn. Quiet, it is a thin line around faintly coloured ground, and at 0 nothing.</summary>
    public float Strength { get; set; } = 1;

    /// <summary>In the world; what is open has it further out.</summary>
    public Vector3 Middle
    {
        get
        {
            var at = Shape.IsClosed ? default : Shape.At(0.5f, 0.6f);
            return Transform.Position + Transform.Direction(new(at.X, 0, at.Y));
        }
    }

    public static Listing<GroundMark> Visible => new(visible);

    public bool Touches(Vector3 world, float radius)
    {
        var local = Transform.InverseDirection(world - Transform.Position);
        return Shape.Touches(new(local.X, local.Z), radius);
    }

    protected override void OnEnabled() => visible.Add(this);
    protected override void OnDisabled() => visible.Remove(this);
}
