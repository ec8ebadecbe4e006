using System.Numerics;

namespace Host.Desktop.Bodies;

/// <summary>Where a picture is seen from. The world is left-handed and stays so up to the card: nothing else mirrors it.</summary>
internal readonly record struct Eye(Vector3 At, Matrix4x4 View, Matrix4x4 Projection)
{
    public Matrix4x4 ToClip { get; } = View * Projection;

    public static Eye Of(Camera camera) => new(camera.Transform.Position, camera.View, camera.Projection);

    /// <summary>This eye for things whose origin lies at that point.</summary>
    public Eye From(Vector3 origin) => new(At - origin, Matrix4x4.CreateTranslation(origin) * View, Projection);

    /// <summary>This eye for somebody who covers those that stand up to some metres before him.</summary>
    public Eye Before(Vector3 at, float metres)
    {
        float far = Vector3.Transform(at, View).Z, near = MathF.Max(far - metres, 1);
        var projection = Projection;
        projection.M43 *= far / near;
        return new(At, View, projection);
    }

    /// <summary>False if a box lies wholly to one side of the picture.</summary>
    public static bool Sees(in Matrix4x4 toClip, Vector3 low, Vector3 high)
    {
        int beside = 0b1111;
        for (int i = 0; i < 8 && beside != 0; i++)
        {
            var p = Vector4.Transform(new Vector3((i & 1) == 0 ? low.X : high.X, (i & 2) == 0 ? low.Y : high.Y, (i & 4) == 0 ? low.Z : high.Z), toClip);
            beside &= (p.X < -p.W ? 1 : 0) | (p.X > p.W ? 2 : 0) | (p.Y < -p.W ? 4 : 0) | (p.Y > p.W ? 8 : 0);
        }
        return beside == 0;
    }

    /// <summary>
    /// Looks straight ahead, so that the horizon lies as high as the eye, however high the middle of the picture is. Pictures of
    /// people and of their place that are taken so can be laid over each other: all stand on the same ground.
    /// </summary>
    /// <param name="at">Its height is above the ground.</param>
    /// <param name="ahead">1 towards greater Z, -1 the other way.</param>
    /// <param name="seen">How much height the picture shows at that distance.</param>
    public static Eye Level(Vector3 at, float ahead, float distance, float middle, float seen, float aspect, float far)
    {
        const float Near = .3f;
        float h = 2 * distance / seen, range = far - Near;
        var projection = new Matrix4x4(h / aspect, 0, 0, 0, 0, h, 0, 0, 0, -h * (middle - at.Y) / distance, (far + Near) / range, 1, 0, 0, -2 * far * Near / range, 0);
        return new(at, Matrix4x4.CreateLookAtLeftHanded(at, at + new Vector3(0, 0, ahead), Vector3.UnitY), projection);
    }

    /// <summary>From a point towards another, seeing so much height at that distance.</summary>
    public static Eye LookingAt(Vector3 from, Vector3 to, float height, float aspect)
    {
        float far = Vector3.Distance(from, to), near = MathF.Max(.1f, far - 12), end = far + 12, h = 2 * far / height;
        var projection = new Matrix4x4(h / aspect, 0, 0, 0, 0, h, 0, 0, 0, 0, (end + near) / (end - near), 1, 0, 0, -2 * end * near / (end - near), 0);
        return new(from, Matrix4x4.CreateLookAtLeftHanded(from, to, Vector3.UnitY), projection);
    }
}
