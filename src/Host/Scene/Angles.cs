/*
 * Converts between angles in degrees, quaternions and directions. Angles read back from a rotation
 * lie from 0 up to 360, so a pitch of -10 returns as 350.
 */
using System.Numerics;

namespace Host;

/// <summary>Rotations as angles in degrees: x pitch, y yaw, z roll.</summary>
public static class Angles
{
    public const float Degree = MathF.PI / 180;

    public static Quaternion ToRotation(Vector3 angles) =>
        Quaternion.CreateFromYawPitchRoll(angles.Y * Degree, angles.X * Degree, angles.Z * Degree);

    public static Quaternion ToRotation(float x, float y, float z) => ToRotation(new Vector3(x, y, z));

    public static Vector3 Of(Quaternion q)
    {
        var m = Matrix4x4.CreateFromQuaternion(q);
        // Rows are the turned axes; looking straight up or down leaves the roll to the yaw.
        float pitch = MathF.Asin(Math.Clamp(-m.M32, -1, 1));
        // Beyond 0.99999, about a quarter of a degree from vertical, yaw and roll turn about the
        // same axis, so roll is fixed at 0.
        var (yaw, roll) = MathF.Abs(m.M32) > 0.99999f
            ? (MathF.Atan2(-m.M13, m.M11), 0f)
            : (MathF.Atan2(m.M31, m.M33), MathF.Atan2(m.M12, m.M22));
        return new Vector3(Full(pitch), Full(yaw), Full(roll));

        static float Full(float radians)
        {
            float degrees = radians / Degree;
            // Rounding noise such as -0.00005 becomes 0 instead of almost 360.
            return degrees < -0.0001f ? degrees + 360 : MathF.Max(degrees, 0);
        }
    }

    public static Quaternion LookRotation(Vector3 forward, Vector3? up = null)
    {
        // Normalising a zero vector would give NaN.
        if (forward.LengthSquared() < 1e-12f) return Quaternion.Identity;
        var z = Vector3.Normalize(forward);
        var x = Vector3.Cross(up ?? Vector3.UnitY, z);
        // A forward parallel to up leaves no cross product to normalise, so X serves as right:
        // forward (0, 1, 0) then gets y = (0, 0, -1).
        x = x.LengthSquared() < 1e-9f ? Vector3.UnitX : Vector3.Normalize(x);
        var y = Vector3.Cross(z, x);
        return Quaternion.CreateFromRotationMatrix(new Matrix4x4(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, 0, 0, 0, 1));
    }

    public static float Between(Vector3 a, Vector3 b)
    {
        float lengths = MathF.Sqrt(a.LengthSquared() * b.LengthSquared());
        // Rounding can push the quotient just past 1, where Acos gives NaN; hence the clamp.
        return lengths < 1e-15f ? 0 : MathF.Acos(Math.Clamp(Vector3.Dot(a, b) / lengths, -1, 1)) / Degree;
    }
}
