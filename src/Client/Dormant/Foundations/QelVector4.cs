/*
 * Gives the zero and one vectors of four parts, also as extensions that ignore their argument, and
 * a constructor shorthand.
 */
using System.Numerics;

public static class QelVector4
{
    public static Vector4 Zero => Vector4.Zero;
    public static Vector4 One => Vector4.One;

    public static Vector4 QelZero(this Vector4 v) => Zero;
    public static Vector4 QelOne(this Vector4 v) => One;

    public static Vector4 NewVector(float x, float y, float z, float w) => new(x, y, z, w);
}
