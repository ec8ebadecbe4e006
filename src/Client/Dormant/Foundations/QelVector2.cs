/*
 * Gives names to common two-part vectors, as properties and as extension methods, and builds or
 * shifts vectors by value.
 */
using System.Numerics;

public static class QelVector2
{
    public static Vector2 Zero => Vector2.Zero;
    public static Vector2 One => Vector2.One;
    public static Vector2 Up => Vector2.UnitY;
    public static Vector2 Down => -Vector2.UnitY;
    public static Vector2 Left => -Vector2.UnitX;
    public static Vector2 Right => Vector2.UnitX;

    /// <summary>
    /// The extension forms ignore v and return the constant: (3, 4).QelZero() is (0, 0).
    /// </summary>
    public static Vector2 QelZero(this Vector2 v) => Zero;
    public static Vector2 QelOne(this Vector2 v) => One;
    public static Vector2 QelUp(this Vector2 v) => Up;
    public static Vector2 QelDown(this Vector2 v) => Down;
    public static Vector2 QelLeft(this Vector2 v) => Left;
    public static Vector2 QelRight(this Vector2 v) => Right;

    public static Vector2 NewVector() => Zero;
    public static Vector2 NewVector(float x, float y) => new(x, y);

    /// <summary>
    /// Returns a shifted copy: (1, 2).PlusX(3) is (4, 2), while the caller's vector stays (1, 2).
    /// </summary>
    public static Vector2 PlusX(this Vector2 v, float value) => v with { X = v.X + value };
    public static Vector2 PlusY(this Vector2 v, float value) => v with { Y = v.Y + value };
}
