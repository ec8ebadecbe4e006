using System.Collections;
using System.Numerics;
using Host;
using Behaviour = BattleSystem.Actions.Actor.Base;

// Jumps, which move only what is seen, and recoils, which move the unit.
public partial class ModelData
{
    private const float jumpCenterPoint_ = 0.566f;
    private const float CameraJumpTime = 0.5f, CameraJumpGap = 4, KnockbackSnap = 1;

    private StepTask? jumpProcess_, eventProcess_;

    /// <summary>A jump that is under way lands at once.</summary>
    public bool StopJumpCoroutine { private get; set; }

    private Transform Moved => BattleObject != null ? BattleObject.Transform : Transform;
    private bool IsJumping => jumpProcess_ is { Done: false };

    /// <summary>During a jump this only ends it.</summary>
    public void PlayJump(Vector3 offset, float time)
    {
        StopJumpCoroutine = IsJumping;
        if (StopJumpCoroutine) return;
        Jump(
            time,
            (body, share) =>
                body.LocalPosition =
                    Vector3.UnitY
                    * offset.Y
                    * (
                        share <= jumpCenterPoint_
                            ? Ease.Evaluate(EaseType.OutCirc, share / jumpCenterPoint_)
                            : Ease.Evaluate(EaseType.InExp, 1, 0, share)
                    )
        );
    }

    /// <summary>Leaps at the lens and back.</summary>
    public void PlayJumpCamera()
    {
        if (IsJumping || BattleObject == null || Camera.Main is not { } camera) return;
        BattleObject.BattleActor.Vehicle.Pause = true;
        Jump(CameraJumpTime, (body, share) =>
        {
            var lens = Vectors.MoveTowards(camera.Transform.Position, Moved.Position, CameraJumpGap);
            body.Position =
                share <= jumpCenterPoint_
                    ? Vector3.Lerp(body.Position, lens, Ease.Evaluate(EaseType.InSin, share / jumpCenterPoint_))
                    : Vector3.Lerp(
                        body.Position,
                        Moved.Position,
                        Ease.Evaluate(EaseType.InSin, (share - jumpCenterPoint_) / (1 - jumpCenterPoint_))
                    );
        });
    }

    public void PlayKnockback(Vector3 offset, float time, EaseType easing)
    {
        eventProcess_?.Stop();
        eventProcess_ = StartTask(KnockbackProcess(offset, time, easing));
    }

    // A model that goes to its pool in the air comes back on the ground.
    protected override void OnDisabled()
    {
        base.OnDisabled();
        if (IsJumping && ChildModelTransform is { } body) body.LocalPosition = Vector3.Zero;
        jumpProcess_?.Stop();
        eventProcess_?.Stop();
    }

    private void Jump(float time, Action<Transform, float> place)
    {
        StopJumpCoroutine = false;
        if (ChildModelTransform is { } body) jumpProcess_ = StartTask(JumpUp(body, time, place));
    }

    private IEnumerator JumpUp(Transform body, float time, Action<Transform, float> place)
    {
        for (float elapsed = 0; elapsed < time && !StopJumpCoroutine; elapsed += QelTime.DeltaTime)
        {
            place(body, elapsed / time);
            yield return null;
        }
        body.LocalPosition = Vector3.Zero;
    }

    private IEnumerator KnockbackProcess(Vector3 offset, float time, EaseType easing)
    {
        var (start, wanted) = (Moved.Position, Moved.Position + Moved.Direction(offset));
        if (
            !WalkGround.Nearest(wanted, out var target, KnockbackSnap, Behaviour.OpenGround)
            && !WalkGround.Blocked(start, wanted, out target, Behaviour.OpenGround)
        )
            target = start;
        for (float elapsed = 0; elapsed < time;)
        {
            yield return null;
            elapsed = MathF.Min(elapsed + QelTime.DeltaTime, time);
            Moved.Position = Vector3.Lerp(start, target, Math.Clamp(Ease.Evaluate(easing, elapsed / time), 0, 1));
        }
    }
}
