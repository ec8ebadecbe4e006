using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>What all battlefields share: a fight is seen from the same place and in the same light everywhere.</summary>
internal static class Arena
{
    /// <summary>Distance from the middle of the fight, less wide than deep.</summary>
    public static float Distance(float x, float z) => MathF.Sqrt(x * x * .55f + (z - 1) * (z - 1));

    /// <summary>A place on an ellipse around the fight.</summary>
    public static Vector2 Ring(float angle, float radius, float wide = 1.35f)
    {
        (float sin, float cos) = MathF.SinCos(angle);
        return new(sin * radius * wide, 1 + cos * radius);
    }

    /// <summary>Whether something high there would stand between the camera and the fight.</summary>
    public static bool InTheWay(Vector2 at) => at.Y < -3.5f || at.Y < 5.2f && MathF.Abs(at.X) < 6.8f;

    public static Place Place(string name, GeometryBuilder near, GeometryBuilder far, SkyLook sky, LightRig light, params Drift[] air) => new()
    {
        Name = name,
        Near = near.ToMesh(),
        Far = far.VertexCount == 0 ? null : far.ToMesh(),
        Sky = sky,
        Light = light,
        UnitLight = new(Vector3.Normalize(new(-.30f, .74f, -.60f)), new(1.08f, .94f, .72f), new(.62f, .68f, .86f), new(.56f, .48f, .50f), new(1, .88f, .55f)),
        Camera = new(new(0, 3.55f, -10.2f), new(0, 1.12f, 1), 31),
        ShadowCentre = new(0, 0, 4),
        ShadowReach = 12,
        Floor = [new(-6, -2.6f), new(6, -2.6f), new(6.4f, 1), new(5, 4.4f), new(-5, 4.4f), new(-6.4f, 1)],
        Air = air,
    };
}
