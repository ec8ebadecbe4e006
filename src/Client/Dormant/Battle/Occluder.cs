/*
 * OnEnabled gathers the renderers of the listed objects, and OnFrame switches them on or off at
 * most once per Interval. It does so only after finding out on which side of the wall the camera
 * stands; IsHidden and IsCulling then decide for each renderer.
 */
using System.Numerics;
using Host;

/// <summary>An upright wall that faces along its object. What it hides wholly from the battle's camera isn't drawn.</summary>
public sealed class Occluder : Component
{
    private const float Interval = 0.05f, Reach = 5, Parallel = 0.001f;

    [Set] private List<SceneObject> occludes_ = [];

    /// <summary>Half its width and height.</summary>
    [Set] private Vector2 radius_ = Vector2.One;

    /// <summary>How far the hidden things reach around their objects.</summary>
    [Set] private float margin_ = 1;

    private Renderer[] renderers = [];
    private float prevTime_;

    /// <summary>
    /// Follows the line from the eye to where it meets the wall's plane, then compares that spot
    /// with the half width and height. With the eye 2 before the wall and the point 8 behind it,
    /// the factor is 0.2.
    /// </summary>
    public bool IsCulling(Vector3 point, Vector3 eye)
    {
        var (normal, center) = (Transform.Forward, Transform.Position);
        float along = Vector3.Dot(point - eye, normal);
        // A line along the wall has no usable meeting point, and dividing would blow up.
        if (MathF.Abs(along) < Parallel) return true;
        var hit = eye + (point - eye) * (Vector3.Dot(center - eye, normal) / along) - center;
        return MathF.Abs(Vector3.Dot(hit, Transform.Right)) <= radius_.X && MathF.Abs(Vector3.Dot(hit, Transform.Up)) <= radius_.Y;
    }

    protected override void OnEnabled() =>
        renderers = [.. occludes_.SelectMany(static thing => thing.GetComponentsInChildren<Renderer>(includeInactive: true))];

    protected override void OnFrame()
    {
        if (Clock.Time - prevTime_ < Interval || Camera.Main is not { Transform: var lens }) return;
        prevTime_ = Clock.Time;
        var toEye = lens.Position - Transform.Position;
        float distance = Vector3.Dot(toEye, Transform.Forward);
        // Signed: positive on the side the wall faces. With a half width of 1, nothing is updated
        // beyond 5.
        if (distance > radius_.X * Reach) return;
        bool isInFront = distance > 0 && MathF.Abs(Vector3.Dot(toEye, Transform.Right)) <= radius_.X;
        // From behind or from the side, this draws them all again.
        foreach (var renderer in renderers)
            if (renderer != null) renderer.Enabled = !(isInFront && IsHidden(renderer.Transform.Position, lens));
    }

    /// <summary>
    /// All four points around the object must be covered, so one that sticks out stays drawn.
    /// </summary>
    private bool IsHidden(Vector3 at, Transform lens) =>
        IsCulling(at + lens.Right * margin_, lens.Position) && IsCulling(at - lens.Right * margin_, lens.Position)
        && IsCulling(at + lens.Up * margin_, lens.Position) && IsCulling(at - lens.Up * margin_, lens.Position);
}
