using System.Numerics;
using Host;
using Qel.Shared;
using Ask = BattleSystem.BattleMainCamera.Events;
using Moves = BattleSystem.Actions.CameraActor;

namespace BattleSystem;

/// <summary>Runs the camera's moves as the states of a machine. A request that the running move refuses is dropped.</summary>
public class BattleCameraActor : QelScenelet
{
    public BattleCamera Agent { get; private set; } = null!;
    public FSMachine.Machine? Machine { get; private set; }

    public void Regist(BattleCamera agent)
    {
        (Agent, Machine) = (agent, new());
        Machine.Setup(this, null);
        FSMachine.Action[] moves =
        [
            new Moves.None(),
            new Moves.FollowTarget(),
            new Moves.CheckTargetInBattle(),
            new Moves.MoveToCameraAtTargetPosition(),
            new Moves.MoveToCameraAtTargetPositionZoom(),
            new Moves.SlowZoomInTeleportZoomOut(),
            new Moves.TeleportZoomOutLerpZoomIn(),
            new Moves.BattleZoomInEvent(),
            new Moves.UltimateSkillCameraWork(),
            new Moves.BossCameraWork_Step01(),
            new Moves.BossCameraWork_Step02(),
            new Moves.BossCameraWork_Step03(),
            new Moves.BattleEndHeroView(),
            new Moves.RaidBattleView(),
            new Moves.MoveToCamera(),
            new Moves.BattleZoomOutEvent(),
        ];
        foreach (var move in moves) Machine.Add(move);
        Machine.Tag.SetUp(Tags.Camera.IDs.Count);
        Reset();
    }

    /// <summary>The running move is left, so that it listens no longer and gives back what it has slowed down.</summary>
    public void UnRegist()
    {
        Machine?.ImmediatelyForceAction(Moves.PositionEventIDs.None);
        Machine = null;
    }

    public void Reset() => Machine?.SetDefaultAction(Moves.PositionEventIDs.None);

    public void DoAction(Ask.Base evt) => Machine?.ImmediatelyAction(evt.ActionId, evt, force: false);

    public void Sequence_None() => DoAction(new Ask.None());
    public void Sequence_RaidBattleView() => DoAction(new Ask.RaidBattleView());
    public void Sequence_FollowTarget(ZORBattleObject? target, float speed, int zoomOutLevel) =>
        DoAction(new Ask.FollowTarget(target, speed, zoomOutLevel));
    public void Sequence_CheckTargetInBattle(float speed) => DoAction(new Ask.CheckTargetInBattle(speed));
    public void Sequence_SlowZoomInTeleportZoomOut(ZORBattleObject toObject, float timeScale) =>
        DoAction(new Ask.SlowZoomInTeleportZoomOut(toObject, timeScale));
    public void Sequence_TeleportZoomOutLerpZoomIn(Vector3 position, Action? finishCallback) =>
        DoAction(new Ask.TeleportZoomOutLerpZoomIn(position, finishCallback));
    public void Sequence_BattleZoomInEvent(ZORBattleObject target, SkillDirection type) =>
        DoAction(new Ask.BattleZoomInEvent(target, type));
    public void Sequence_BattleZoomOutEvent(float zoomOutTime) => DoAction(new Ask.BattleZoomOutEvent(zoomOutTime));
    public void Sequence_BattleEndHeroView(float speed) => DoAction(new Ask.BattleEndHeroView(speed));

    public void Sequence_UltimateSkillCameraWork(
        Transform targetTransform,
        Vector3 offset,
        float playTime,
        float followSpeed,
        float zoomValue,
        float followSpeedDelay,
        float lastFollowSpeed,
        bool returnInBattle
    ) =>
        DoAction(
            new Ask.UltimateSkillCameraWork(
                targetTransform,
                offset,
                playTime,
                followSpeed,
                zoomValue,
                followSpeedDelay,
                lastFollowSpeed,
                returnInBattle
            )
        );

    public void Sequence_CameraPointFocus(float cameraZoom, float cameraOut, float spawnTime, Vector3 position, float stopTime) =>
        DoAction(new Ask.MoveToCamera(cameraZoom, cameraOut, spawnTime, position, stopTime));

    public void Sequence_BossCameraWork_Step01(
        float cameraZoom,
        float cameraOut,
        float spawnTime,
        Transform targetTransform,
        Vector3 offset,
        float stopTime
    ) => DoAction(new Ask.BossCameraWork_Step01(cameraZoom, cameraOut, spawnTime, targetTransform, offset, stopTime));

    public void Sequence_BossCameraWork_Step02(Vector3 halfPosition, float cameraOut, float stopTime) =>
        DoAction(new Ask.BossCameraWork_Step02(halfPosition, cameraOut, stopTime));

    public void Sequence_BossCameraWork_Step03(float stopTime) => DoAction(new Ask.BossCameraWork_Step03(stopTime));

    protected override void OnCreated() => Regist(GetComponent<BattleCamera>()!);
    protected override void OnLateFrame() => Machine?.Update();
    protected override void OnDestroyed() => UnRegist();
}
