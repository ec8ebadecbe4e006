using System.Numerics;
using Host;
using Qel.Shared;
using Move = BattleSystem.Actions.CameraActor.PositionEventIDs;

namespace BattleSystem.BattleMainCamera.Events;

/// <summary>A request for a move of the camera, with what that move needs to know.</summary>
public abstract record Base(int ActionId);

public sealed record None() : Base(Move.None);
public sealed record CheckTargetInBattle(float speed_) : Base(Move.CheckTargetInBattle);
public sealed record FollowTarget(ZORBattleObject? target_, float speed_, int zoomLevel_) : Base(Move.FollowTarget);
public sealed record MoveToCameraAtTargetPosition(Vector3 toPosition_, float speed_, int zoomLevel_)
    : Base(Move.MoveToCameraAtTargetPosition);
public sealed record MoveToCameraAtTargetPositionZoom(Vector3 toPosition_, float playTime_, float zoomValue_)
    : Base(Move.MoveToCameraAtTargetPositionZoom);
public sealed record SlowZoomInTeleportZoomOut(ZORBattleObject toObject_, float timeScale_) : Base(Move.SlowZoomInTeleportZoomOut);
public sealed record TeleportZoomOutLerpZoomIn(Vector3 position_, Action? finishCallback_) : Base(Move.TeleportZoomOutLerpZoomIn);
public sealed record BattleZoomInEvent(ZORBattleObject target_, SkillDirection type_) : Base(Move.BattleZoomInEvent);
public sealed record BattleZoomOutEvent(float zoomOutTime_) : Base(Move.BattleZoomOutEvent);
public sealed record BattleEndHeroView(float speed_) : Base(Move.BattleEndHeroView);
public sealed record RaidBattleView() : Base(Move.RaidBattleView);

/// <param name="followSpeedDelay_">After this time the speed changes to the last one; below 0 it never does.</param>
public sealed record UltimateSkillCameraWork(
    Transform targetTransform_, Vector3 targetTransformOffset_, float playTime_, float followSpeed_, float zoomValue_,
    float followSpeedDelay_, float lastFollowSpeed_, bool returnInBattle_) : Base(Move.UltimateSkillCameraWork);

/// <summary>A flight that pulls back to one distance and closes in to another.</summary>
/// <param name="spawnTime_">The camera stays until this time; below 0, until it is asked for something else.</param>
public abstract record Flight(int ActionId, float cameraZoom_, float cameraOut_, float spawnTime_, float stopTime_) : Base(ActionId);

public sealed record BossCameraWork_Step01(
    float cameraZoom_, float cameraOut_, float spawnTime_, Transform targetTransform_, Vector3 targetTransformOffset_, float stopTime_)
    : Flight(Move.BossCameraWork_Step01, cameraZoom_, cameraOut_, spawnTime_, stopTime_);

public sealed record MoveToCamera(float cameraZoom_, float cameraOut_, float spawnTime_, Vector3 postion_, float stopTime_)
    : Flight(Move.MoveToCamera, cameraZoom_, cameraOut_, spawnTime_, stopTime_);

public sealed record BossCameraWork_Step02(Vector3 halfPosition_, float cameraOut_, float stopTime_) : Base(Move.BossCameraWork_Step02);
public sealed record BossCameraWork_Step03(float stopTime_) : Base(Move.BossCameraWork_Step03);
