using System.Numerics;
using BattleSystem.Util;
using Host;
using QelMessenger;
using QelNotify;

namespace BattleSystem.Actions.CameraActor;

public static class PositionEventIDs
{
    public const int None = 0, Idle = 1, FollowTarget = 2, CheckTargetInBattle = 3, MoveToCameraAtTargetPosition = 4;
    public const int MoveToCameraAtTargetPositionZoom = 5;
    public const int SlowZoomInTeleportZoomOut = 6, TeleportZoomOutLerpZoomIn = 7, BattleZoomInEvent = 8, UltimateSkillCameraWork = 9;
    public const int BossCameraWork_Step01 = 10, BossCameraWork_Step02 = 11, BossCameraWork_Step03 = 12;
    public const int BattleEndHeroView = 13, RaidBattleView = 14, MoveToCamera = 15, BattleZoomOutEvent = 16, Count = 17;
}

/// <summary>The camera stays where it is.</summary>
public sealed class None() : FSMachine.Action(PositionEventIDs.None)
{
    public override bool CanExecute() => true;
    public override bool OnEnter(object? data) => true;
    public override void OnLeave() { }
    public override void OnUpdate(float deltaTime) { }
    public override bool OnTransaction(int id, bool force) => true;
}

/// <summary>One way of moving the camera's rig, begun by its own kind of request. Its clock is <see
/// cref="FSMachine.Action.progressTime"/>.</summary>
public abstract class CameraMove<TRequest>(int id) : FSMachine.Action(id) where TRequest : BattleMainCamera.Events.Base
{
    protected TRequest Asked { get; private set; } = null!;

    /// <summary>Where the rig and its offset were when the move began.</summary>
    protected Vector3 FirstPosition { get; private set; }
    protected Vector3 FirstOffset { get; set; }

    protected BattleCameraActor Actor => (BattleCameraActor)Machine.Owner!;
    protected static DungeonCameraManager Manager => DungeonCameraManager.instance!;
    protected Vector3 Position { get => Actor.transform.Position; set => Actor.transform.Position = value; }
    protected Vector3 Offset
    {
        get => Actor.Agent.OffsetFromTargetPos.LocalPosition;
        set => Actor.Agent.OffsetFromTargetPos.LocalPosition = value;
    }

    public sealed override bool CanExecute() => true;

    public sealed override bool OnEnter(object? data)
    {
        (Asked, FirstPosition, FirstOffset) = ((TRequest)data!, Position, Offset);
        Begin();
        return true;
    }

    public override void OnLeave() { }
    public override bool OnTransaction(int id, bool force) => true;

    protected virtual void Begin() { }

    protected void BackToFight(float speed = 1) => Actor.Sequence_CheckTargetInBattle(speed);

    protected void Zoom(Vector3 from, float to, float share) => Offset = BattleCameraUtil.ZoomPosition(to, from, share);

    protected static Vector3 Lerp(Vector3 from, Vector3 to, float share) => Vector3.Lerp(from, to, Math.Clamp(share, 0, 1));

    /// <summary>How far a move of that length has got; one without any is over at once.</summary>
    protected static float Eased(EaseType curve, float time, float length) => time >= length ? 1 : Ease.Evaluate(curve, time / length);
}

/// <summary>A move that gives way to nothing while a boss's entrance plays.</summary>
public abstract class CameraMoveUnderTimeline<TRequest>(int id) : CameraMove<TRequest>(id) where TRequest : BattleMainCamera.Events.Base
{
    protected bool onTimeline_;

    public override bool OnTransaction(int id, bool force) => !onTimeline_;

    public override void OnLeave() => Messenger<TimeLineEvent>.UnRegist(OnTimeLineEvent);

    protected override void Begin()
    {
        onTimeline_ = false;
        Messenger<TimeLineEvent>.Regist(OnTimeLineEvent);
    }

    private void OnTimeLineEvent(IMessenger message)
    {
        if (message is TimeLineEvent { eventType_: QelTimeline.eEventType.BossSpawn } entrance) onTimeline_ = entrance.start_;
    }
}
