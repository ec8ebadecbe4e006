using System.Numerics;
using Host;

/// <summary>A view that a <see cref="CameraDirector"/> can take: its object's own, or one that follows somebody and looks at
/// somebody.</summary>
public sealed class VirtualCamera : Component
{
    private static readonly List<VirtualCamera> running = [];

    [Set] public Transform? Follow, LookAt;

    /// <summary>Where it stands as seen from whom it follows, and how far above whom it looks at it aims.</summary>
    [Set] public Vector3 FollowOffset, LookAtOffset;

    /// <summary>Where the aim is in the picture, from 0 at the left to 1.</summary>
    [Set] public float ScreenX = 0.5f;
    [Set] public float FieldOfView = 30;
    [Set] public int Priority;

    /// <summary>The one with the highest priority; of equals, the one that was switched on last.</summary>
    public static VirtualCamera? Live
    {
        get
        {
            VirtualCamera? best = null;
            foreach (var view in running)
                if (best == null || view.Priority >= best.Priority) best = view;
            return best;
        }
    }

    public (Vector3 Position, Quaternion Rotation) Pose(float aspect)
    {
        var position = Follow != null ? Follow.Position + Follow.Direction(FollowOffset) : Transform.Position;
        if (LookAt == null) return (position, Transform.Rotation);
        float aside = MathF.Atan((1 - 2 * ScreenX) * aspect * MathF.Tan(FieldOfView / 2 * Angles.Degree)) / Angles.Degree;
        return (position, Angles.LookRotation(LookAt.Position + LookAtOffset - position) * Angles.ToRotation(0, aside, 0));
    }

    protected override void OnEnabled() => running.Add(this);
    protected override void OnDisabled() => running.Remove(this);
}

/// <summary>Puts its camera where the live <see cref="VirtualCamera"/> is, and glides over when another takes its turn.</summary>
public sealed class CameraDirector : Component
{
    private VirtualCamera? shown;
    private (Vector3 Position, Quaternion Rotation, float FieldOfView) from;
    private float blended;

    /// <summary>Seconds; 0 cuts.</summary>
    [Set] public float BlendTime = 0.9f;

    protected override void OnDisabled() => shown = null;

    protected override void OnLateFrame()
    {
        var (live, camera) = (VirtualCamera.Live, GetComponent<Camera>()!);
        if (live == null) return;
        if (live != shown) (shown, from, blended) = (live, (Transform.Position, Transform.Rotation, camera.FieldOfView), 0);
        blended += Clock.Delta;
        float share = blended >= BlendTime ? 1 : Ease.Evaluate(EaseType.InOutSin, blended / BlendTime);
        var (position, rotation) = live.Pose(camera.Aspect);
        Transform.Position = Vector3.Lerp(from.Position, position, share);
        Transform.Rotation = Quaternion.Slerp(from.Rotation, rotation, share);
        camera.FieldOfView = float.Lerp(from.FieldOfView, live.FieldOfView, share);
    }
}
