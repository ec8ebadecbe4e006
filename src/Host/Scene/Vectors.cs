using System.Numerics;

namespace Host;

/// <summary>Moves and turns of points and directions.</summary>
public static class Vectors
{
    private const float Tiny = 1e-5f;

    /// <summary>Of length 1, or zero where there is no direction.</summary>
    public static Vector3 Normalized(this Vector3 v) => v.Length() is var length && length > Tiny ? v / length : Vector3.Zero;

    public static Vector3 MoveTowards(Vector3 from, Vector3 to, float most)
    {
        float distance = Vector3.Distance(from, to);
        return distance <= most || distance == 0 ? to : from + (to - from) * (most / distance);
    }

    /// <summary>Turns a direction by at most so many radians; its length stays.</summary>
    public static Vector3 RotateTowards(Vector3 from, Vector3 to, float radians)
    {
        if (from.Length() < Tiny || to.Length() < Tiny) return from;
        float apart = Angles.Between(from, to) * Angles.Degree;
        return apart <= radians ? to.Normalized() * from.Length() : Turned(from, to, radians);
    }

    /// <summary>Direction and length change evenly, so points move on a curve around the origin. The share is kept within 0 and 1.</summary>
    public static Vector3 Slerp(Vector3 from, Vector3 to, float share)
    {
        share = Math.Clamp(share, 0, 1);
        if (share == 1) return to;
        float a = from.Length(), b = to.Length();
        if (a < Tiny || b < Tiny) return Vector3.Lerp(from, to, share);
        float apart = MathF.Atan2(Vector3.Cross(from, to).Length(), Vector3.Dot(from, to));
        return apart < Tiny ? Vector3.Lerp(from, to, share) : Turned(from, to, apart * share) * (float.Lerp(a, b, share) / a);
    }

    /// <summary>Turns by at most so many degrees.</summary>
    public static Quaternion RotateTowards(Quaternion from, Quaternion to, float degrees)
    {
        float apart = 2 * MathF.Acos(MathF.Min(MathF.Abs(Quaternion.Dot(from, to)), 1)) / Angles.Degree;
        return apart <= degrees ? to : Quaternion.Slerp(from, to, degrees / apart);
    }

    private static Vector3 Turned(Vector3 from, Vector3 towards, float radians)
    {
        var start = from.Normalized();
        var axis = Vector3.Cross(start, towards.Normalized()).Normalized();
        // Opposite directions leave the way open; upright things turn sideways.
        if (axis == Vector3.Zero) axis = (Vector3.UnitY - start * start.Y).Normalized();
        if (axis == Vector3.Zero) axis = Vector3.UnitX;
        return Vector3.Transform(from, Quaternion.CreateFromAxisAngle(axis, radians));
    }

    /// <summary>One step of a spring that comes to rest at a point in about the given time, without swinging past it.</summary>
    public static Vector3 SmoothDamp(Vector3 from, Vector3 to, ref Vector3 velocity, float time, float topSpeed, float seconds)
    {
        float stiffness = 2 / MathF.Max(time, Tiny), decay = MathF.Exp(-stiffness * seconds);
        var goal = MoveTowards(from, to, topSpeed * time);
        Vector3 offset = from - goal, push = (velocity + stiffness * offset) * seconds;
        velocity = (velocity - stiffness * push) * decay;
        var next = goal + (offset + push) * decay;
        if (Vector3.Dot(to - from, next - to) <= 0) return next;
        velocity = Vector3.Zero;
        return to;
    }
}
