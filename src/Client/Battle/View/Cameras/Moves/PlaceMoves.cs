using System.Numerics;
using BattleSystem.Util;
using Ask = BattleSystem.BattleMainCamera.Events;

namespace BattleSystem.Actions.CameraActor;

/// <summary>Jumps to a new place, further away than before, and glides in.</summary>
public sealed class TeleportZoomOutLerpZoomIn() : CameraMove<Ask.TeleportZoomOutLerpZoomIn>(PositionEventIDs.TeleportZoomOutLerpZoomIn)
{
    private const float PullBack = 5, GlideTo = -14, CloseEnough = -15, Hurry = 0.02f;

    public override void OnUpdate(float deltaTime)
    {
        if (deltaTime > 0) Zoom(Offset, GlideTo, progressTime * Hurry);
        if (Offset.Z < CloseEnough) return;
        Asked.finishCallback_?.Invoke();
        BackToFight();
    }

    protected override void Begin() => (Position, Offset) = (Asked.position_, Offset - new Vector3(0, 0, PullBack));
}

/// <summary>Goes to a point and a distance at a speed.</summary>
public sealed class MoveToCameraAtTargetPosition()
    : CameraMove<Ask.MoveToCameraAtTargetPosition>(PositionEventIDs.MoveToCameraAtTargetPosition)
{
    private const float Arrived = 0.1f;

    public override void OnUpdate(float deltaTime)
    {
        float wanted = BattleCameraUtil.GetZoomValueByLevel(Asked.zoomLevel_), before = Offset.Z;
        Position = Lerp(Position, Asked.toPosition_, progressTime * Asked.speed_);
        Zoom(Offset, wanted, Asked.speed_);
        if (Vector3.DistanceSquared(Position, Asked.toPosition_) < Arrived && MathF.Abs(before - wanted) < Arrived) BackToFight();
    }
}

/// <summary>Goes to a point and a distance within a time.</summary>
public sealed class MoveToCameraAtTargetPositionZoom()
    : CameraMove<Ask.MoveToCameraAtTargetPositionZoom>(PositionEventIDs.MoveToCameraAtTargetPositionZoom)
{
    public override void OnUpdate(float deltaTime)
    {
        float share = Eased(EaseType.OutSin, progressTime, Asked.playTime_);
        Position = Lerp(FirstPosition, Asked.toPosition_, share);
        Zoom(Offset, Asked.zoomValue_, share);
        if (progressTime >= Asked.playTime_) BackToFight();
    }
}
