using System.Numerics;
using Host;
using QelNotify.Battle;

/// <summary>How far a head follows what it looks at, in degrees.</summary>
public sealed record BendingSegment(float maxAngleDifference = 30, float maxBendingAngle = 40, float bendingMultiplier = 0.6f)
{
    public const float responsiveness = 5;

    public float Bend(float angle) =>
        MathF.CopySign(
            MathF.Min(MathF.Max(MathF.Abs(angle) * bendingMultiplier, MathF.Abs(angle) - maxAngleDifference), maxBendingAngle),
            angle
        );
}

/// <summary>Turns a model's head towards a point for a while, on top of its movement. The head is the only bone that bends.</summary>
public class HeadLookController : QelScenelet
{
    private const float disableSpeed = 2.7f;

    public ModelData? modelData;
    public float HeadLookTime_ = 1;

    /// <summary>Without one the head stays as it is.</summary>
    public BendingSegment? segment;

    private Vector3 target;
    private Vector2 turn;
    private float HeadLookDeltaTime_, disableDeltaTime = 1;

    public void StartHeadLook(Vector3 pos)
    {
        if (modelData != null) modelData.SetHeadRotationTarget(pos);
        (target, HeadLookDeltaTime_, disableDeltaTime) = (pos, HeadLookTime_, 0);
    }

    public void EndHeadLook() => HeadLookDeltaTime_ = 0;

    /// <summary>Until it is destroyed, the model looks at what the battle tells it to.</summary>
    public void RegistNotify() => Listen<LookAtPoint>(OnLookAtPoint);

    /// <summary>Straight ahead at once, as before it gets another model.</summary>
    public void ResetData()
    {
        (turn, HeadLookDeltaTime_, disableDeltaTime) = (Vector2.Zero, 0, 1);
        Show(turn);
        if (modelData != null) modelData.SetHeadRotationTarget(Vector3.Zero);
    }

    protected override void OnLateFrame()
    {
        if (disableDeltaTime >= 1 || modelData == null || segment == null) return;
        if (HeadLookDeltaTime_ > 0)
        {
            HeadLookDeltaTime_ -= Clock.Delta;
            var goal = Vector3.Transform(
                target - modelData[eModelBone.Bip001_Head].Position,
                Quaternion.Inverse(modelData.Transform.Rotation)
            );
            var angles =
                new Vector2(MathF.Atan2(-goal.Y, float.Hypot(goal.X, goal.Z)), MathF.Atan2(goal.X, goal.Z)) * float.RadiansToDegrees(1);
            turn = Vector2.Lerp(
                turn,
                new(segment.Bend(angles.X), segment.Bend(angles.Y)),
                MathF.Min(Clock.Delta * BendingSegment.responsiveness, 1)
            );
        }
        else disableDeltaTime += Clock.Delta * disableSpeed;
        if (disableDeltaTime < 1) Show(turn * (1 - disableDeltaTime));
        else ResetData();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        ResetData();
    }

    private void OnLookAtPoint(LookAtPoint look)
    {
        if (look.lookAtPoint != null) StartHeadLook(look.lookAtPoint.Position);
        else EndHeadLook();
    }

    private void Show(Vector2 angles)
    {
        if (modelData == null) return;
        foreach (var body in modelData.usedMeshRenderer_) body.HeadTurn = angles;
    }
}

/// <summary>While it is on, bosses look at its object.</summary>
public sealed class HeadLookAtPoint : Component
{
    [Set] private bool deactiveWhenLastHit_ = true;

    protected override void OnEnabled() => LookAtPoint.ActiveLookAtPoint(Transform);

    protected override void OnDisabled()
    {
        if (deactiveWhenLastHit_) LookAtPoint.DeactiveLookAtPoint();
    }
}
