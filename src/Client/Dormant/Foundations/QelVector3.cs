/*
 * Gives names to common three-part vectors, as properties and as extension methods, builds vectors
 * from fewer parts and measures distances, with or without height.
 */
using System.Numerics;

/// <summary>x points right, y up, z forward.</summary>
public static class QelVector3
{
    public static Vector3 Zero => Vector3.Zero;
    public static Vector3 One => Vector3.One;
    public static Vector3 Forward => Vector3.UnitZ;
    public static Vector3 Back => -Vector3.UnitZ;
    public static Vector3 Right => Vector3.UnitX;
    public static Vector3 Left => -Vector3.UnitX;
    public static Vector3 Up => Vector3.UnitY;
    public static Vector3 Down => -Vector3.UnitY;

    /// <summary>
    /// The extension forms read nothing from v; it only lets the constant be reached from a vector
    /// at hand.
    /// </summary>
    public static Vector3 QelZero(this Vector3 v) => Zero;
    public static Vector3 QelOne(this Vector3 v) => One;
    public static Vector3 QelForward(this Vector3 v) => Forward;
    public static Vector3 QelBack(this Vector3 v) => Back;
    public static Vector3 QelRight(this Vector3 v) => Right;
    public static Vector3 QelLeft(this Vector3 v) => Left;
    public static Vector3 QelUp(this Vector3 v) => Up;
    public static Vector3 QelDown(this Vector3 v) => Down;

    public static Vector3 NewVector() => Zero;
    /// <summary>
    /// The missing z becomes 0, so (3, 4) turns into (3, 4, 0).
    /// </summary>
    public static Vector3 NewVector(Vector2 v) => new(v, 0);
    public static Vector3 NewVector(float x, float y) => new(x, y, 0);
    public static Vector3 NewVector(float x, float y, float z) => new(x, y, z);

    /// <summary>
    /// Height counts here: from (0, 0, 0) to (3, 4, 0) is 5. The overload with isTop true gives 3,
    /// as it first sets the target's Y to that of the start.
    /// </summary>
    public static float CalcDistance(Vector3 from, Vector3 to) => Vector3.Distance(from, to);

    /// <summary>The distance, with <paramref name="isTop"/> as seen from above.</summary>
    public static float CalcDistance(Vector3 from, Vector3 to, bool isTop) =>
        Vector3.Distance(from, isTop ? to with { Y = from.Y } : to);
}
