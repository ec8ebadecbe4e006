using System.Numerics;
using BattleSystem.Util;
using Ask = BattleSystem.BattleMainCamera.Events;

namespace BattleSystem.Actions.CameraActor;

/// <summary>Flies somewhere, pulling back in the first half and closing in in the second, and stays for a while.</summary>
public abstract class CameraFlight<TRequest>(int id) : CameraMove<TRequest>(id) where TRequest : Ask.Flight
{
    protected Vector3 lastPosition_;

    private float accumTime_;

    /// <summary>Where the aim is now; nothing when it is gone.</summary>
    protected abstract Vector3? Aim { get; }

    public sealed override void OnUpdate(float deltaTime)
    {
        float playTime = Manager.FocusTime, half = playTime / 2;
        if (progressTime < playTime)
        {
            Position = Lerp(FirstPosition, lastPosition_, Eased(EaseType.OutSin, progressTime, playTime));
            if (progressTime <= half) Zoom(FirstOffset, Asked.cameraOut_, Eased(EaseType.InOutSin, progressTime, half));
            else Zoom(FirstOffset with { Z = Asked.cameraOut_ }, Asked.cameraZoom_, Eased(EaseType.InSin, progressTime - half, half));
            return;
        }
        Position = Aim ?? Position;
        if (Asked.spawnTime_ >= 0 && progressTime >= Asked.spawnTime_ && (accumTime_ += deltaTime) >= Manager.WaitTime) GoOn();
    }

    protected sealed override void Begin() => (lastPosition_, accumTime_) = (Aim ?? Position, 0);

    protected abstract void GoOn();
}

public sealed class MoveToCamera() : CameraFlight<Ask.MoveToCamera>(PositionEventIDs.MoveToCamera)
{
    protected override Vector3? Aim => Asked.postion_;

    protected override void GoOn() => BackToFight();
}

/// <summary>A boss's entrance begins with the flight to him.</summary>
public sealed class BossCameraWork_Step01() : CameraFlight<Ask.BossCameraWork_Step01>(PositionEventIDs.BossCameraWork_Step01)
{
    protected override Vector3? Aim => Asked.targetTransform_ != null ? Asked.targetTransform_.Point(Asked.targetTransformOffset_) : null;

    protected override void GoOn() =>
        Actor.Sequence_BossCameraWork_Step02((FirstPosition + lastPosition_) / 2, Asked.cameraOut_, Asked.stopTime_);
}

/// <summary>The second step of a boss's entrance: the camera withdraws half-way.</summary>
public sealed class BossCameraWork_Step02() : CameraMove<Ask.BossCameraWork_Step02>(PositionEventIDs.BossCameraWork_Step02)
{
    public override void OnUpdate(float deltaTime)
    {
        Position = Lerp(FirstPosition, Asked.halfPosition_, Eased(EaseType.OutSin, progressTime, Manager.OutFocusTime));
        Zoom(FirstOffset, Asked.cameraOut_, Eased(EaseType.InOutSin, progressTime, Manager.OutFocusTime));
        if (progressTime >= Manager.OutFocusTime) Actor.Sequence_BossCameraWork_Step03(Asked.stopTime_);
    }
}

/// <summary>The last step of a boss's entrance: the camera returns to its usual distance, and the game may stand still for a
/// moment.</summary>
public sealed class BossCameraWork_Step03() : CameraMove<Ask.BossCameraWork_Step03>(PositionEventIDs.BossCameraWork_Step03)
{
    private float accumTime_;

    public override void OnUpdate(float deltaTime)
    {
        if (progressTime - deltaTime < Manager.ZoomTime)
        {
            Zoom(Offset, BattleCameraUtil.GetZoomValueByLevel(0), progressTime / Manager.ZoomTime);
        }
        else if (accumTime_ >= Asked.stopTime_)
        {
            BackToFight();
        }
        else
        {
            if (accumTime_ == 0) QelTime.instance!.SetGlobalTimeScale(0);
            accumTime_ += QelTime.UnscaledDeltaTime;
        }
    }

    public override void OnLeave()
    {
        if (accumTime_ > 0 && QelTime.instance != null) QelTime.instance.SetGlobalTimeScale(1);
        accumTime_ = 0;
    }
}
