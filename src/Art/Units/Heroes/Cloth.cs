using System.Numerics;

namespace Art.Units.Heroes;

internal static class Cloth
{
    /// <summary>What the lower end of a coloured cloth is multiplied with: darker and a little violet.</summary>
    public static readonly Vector3 Shade = new(.62f, .54f, .68f);
}
