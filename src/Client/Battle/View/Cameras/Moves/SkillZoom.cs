using System.Numerics;
using BattleSystem.Util;
using DesignConfig;
using Qel;
using Qel.Shared;

namespace BattleSystem.Actions.CameraActor;

/// <summary>Closes in on the caster of a skill, while all others may be slowed down.</summary>
public sealed class BattleZoomInEvent()
    : CameraMoveUnderTimeline<BattleMainCamera.Events.BattleZoomInEvent>(PositionEventIDs.BattleZoomInEvent)
{
    private const float objTimeScale_ = 0.05f;

    // For a skill that isn't an ultimate the camera goes only this share of the way to the caster, since the others fight on.
    private const float ShareForSkill = 0.2f;

    private CameraZoomData zoom = null!;
    private Vector3 toPos_;
    private float zoomValue_, elapsedTime_;

    private static GlobalPropertiesConfig.BattleZoomInEventProperties Properties =>
        GlobalPropertiesConfig.Config.battleZoomInEventProperties;

    public override void OnUpdate(float deltaTime)
    {
        if (onTimeline_) return;
        elapsedTime_ += deltaTime;
        float share = Eased(EaseType.InOutCubic, elapsedTime_, zoom.zoomInTime_);
        Zoom(Offset with { Z = FirstOffset.Z }, zoomValue_, share);
        Position = Lerp(FirstPosition, toPos_, share);
        if (elapsedTime_ >= zoom.zoomInTime_ + zoom.zoomHoldTime_) Actor.Sequence_BattleZoomOutEvent(zoom.zoomOutTime_);
    }

    public override void OnLeave()
    {
        if (Properties.UseTimeScale && QelTime.instance != null) QelTime.instance.Remove(objTimeScale_, null);
        base.OnLeave();
    }

    protected override void Begin()
    {
        base.Begin();
        (elapsedTime_, zoom) = (0, Properties.GetZoomData(Asked.type_) ?? new());
        toPos_ =
            Asked.target_.ModelData[Properties.UseDummyBOne ? eModelBone.Dummy_Root : eModelBone.Bip001_Spine].Position
            + new Vector3(0, Properties.OffsetY, 0);
        float share = Asked.type_ == SkillDirection.Ultimate ? 1 : ShareForSkill;
        toPos_ = Lerp(FirstPosition, toPos_, share);
        float closer = Manager.GetZoomInValue() + zoom.zoomCalcValue_ - MathF.Max(0, Actor.Agent.ZoomTrans.LocalPosition.Z);
        zoomValue_ = MathF.Max(closer, FirstOffset.Z + zoom.zoomCalcValue_ * share);
        if (!Properties.UseTimeScale || Qel.Flags.MultiplayGame.Instance.IsOn()) return;
        QelTime.instance!.Add(objTimeScale_, null);
        QelTime.instance.Remove(objTimeScale_, Asked.target_);
    }
}

/// <summary>Glides back from a caster to the fight.</summary>
public sealed class BattleZoomOutEvent()
    : CameraMoveUnderTimeline<BattleMainCamera.Events.BattleZoomOutEvent>(PositionEventIDs.BattleZoomOutEvent)
{
    private float elapsedTime_;

    public override void OnUpdate(float deltaTime)
    {
        if (onTimeline_) return;
        elapsedTime_ += deltaTime;
        float share = Eased(EaseType.InOutCubic, elapsedTime_, Asked.zoomOutTime_);
        Position = Lerp(Position, BattleCameraUtil.GetCenterPositionByBattleObjectsWeight(out _) ?? Position, share);
        if (Manager.GetCurrentCameraViewData() is { } view)
            Offset = Lerp(Offset, BattleCameraUtil.Frame(Manager, Offset, view.position_), share);
        if (elapsedTime_ >= Asked.zoomOutTime_) BackToFight();
    }

    protected override void Begin()
    {
        base.Begin();
        elapsedTime_ = 0;
    }
}

/// <summary>Follows a node, first at an offset and then ever more closely.</summary>
public sealed class UltimateSkillCameraWork()
    : CameraMove<BattleMainCamera.Events.UltimateSkillCameraWork>(PositionEventIDs.UltimateSkillCameraWork)
{
    private Vector3 lastPosition;

    public override void OnUpdate(float deltaTime)
    {
        float delay = Asked.followSpeedDelay_;
        float change = delay >= 0 && progressTime > delay ? Eased(EaseType.OutSin, progressTime - delay, Asked.playTime_ - delay) : 0;
        float speed = float.Lerp(Asked.followSpeed_, Asked.lastFollowSpeed_, change);
        Position = Lerp(Position, lastPosition, progressTime * speed);
        Zoom(Offset, Asked.zoomValue_, Asked.playTime_ > 0 ? progressTime / Asked.playTime_ * speed : 1);
        if (Asked.targetTransform_ != null) lastPosition = Asked.targetTransform_.Point(Asked.targetTransformOffset_ * (1 - change));
        if (progressTime >= Asked.playTime_ && Asked.returnInBattle_) BackToFight(speed: 4);
    }

    protected override void Begin() => lastPosition = Asked.targetTransform_.Point(Asked.targetTransformOffset_);
}
