using System.Numerics;
using BattleSystem.Util;
using Qel.Shared;
using Seen = BattleSystem.Util.BattleCameraUtil.eBattleObjectScreenPos;

namespace BattleSystem.Actions.CameraActor;

/// <summary>The camera of the fight, to which all other moves return: it follows the middle, turns to the round's direction and keeps
/// everybody in view.</summary>
public sealed class CheckTargetInBattle() : CameraMove<BattleMainCamera.Events.CheckTargetInBattle>(PositionEventIDs.CheckTargetInBattle)
{
    private const float maxBattleObjectScreenPosZoom_ = -6.3f, minBattleObjectScreenPosZoom_ = 1.7f;

    // The camera hurries to have everybody in the picture, and comes closer gently.
    private const float SidePace = 3.5f, BackPace = 3.5f, CloserPace = 1.8f;

    private const float MiddleClearing = 70, BetweenClearings = 30;

    // Squared distances: the camera has arrived, and it lags so far that it hurries.
    private const float Arrived = 0.1f, Lagging = 3;

    private float speed_, addSpeed_ = 1;
    private eCameraViewType viewType_;
    private CameraViewData? cameraViewData_;
    private Vector3 battleRotaionY_, targetPosition_;

    public override void OnUpdate(float deltaTime)
    {
        if (BattleGame.Instance == null) return;
        if (BattleGame.Instance.IsBattleResultAction)
        {
            Actor.Sequence_None();
            return;
        }
        if (viewType_ != Manager.CurrentViewType) SetBattleRotationY();
        targetPosition_ = BattleCameraUtil.GetCenterPositionByBattleObjectsWeight(out _) ?? targetPosition_;
        float apart = Vector3.DistanceSquared(Position, targetPosition_);
        if (apart <= Arrived) speed_ = addSpeed_ = 1;
        else addSpeed_ = Math.Clamp(addSpeed_ + (apart > Lagging ? 0.05f : -0.05f), 0.6f, 1.2f);
        float share = deltaTime * speed_ * addSpeed_;
        if (apart > Arrived) Position = Lerp(Position, targetPosition_, share);
        if (cameraViewData_ is not null)
        {
            Turn(deltaTime * Manager.RotateSpeed);
            var way = BattleCameraUtil.Frame(Manager, Offset, cameraViewData_.position_) - Offset;
            float pace = MathF.Min(deltaTime, 1 / SidePace);
            Offset += way * new Vector3(SidePace, SidePace, way.Z < 0 ? BackPace : CloserPace) * pace;
        }
        else Dolly(MathF.Min(deltaTime * Manager.ZoomSpeed, 1));
    }

    protected override void Begin()
    {
        (speed_, targetPosition_) = (Asked.speed_, Position);
        Manager.SetOrvaneWorking(false);
        SetBattleRotationY();
    }

    private void SetBattleRotationY()
    {
        (viewType_, cameraViewData_) = (Manager.CurrentViewType, Manager.GetCurrentCameraViewData());
        if (cameraViewData_ is not { } view || BattleGame.Instance == null) return;
        int round = BattleGame.Instance.BattleInfo.roundIdx;
        // The arena has a pair of triggers for each round.
        var trigger = Qel.Logics.Battle.instance.GetRoundTrigger(
            Qel.Logics.Dungeon.instance.BattleDungeonType == DungeonType.GrandArena ? round * 2 : round
        );
        if (trigger == null)
            battleRotaionY_ = view.rotation_;
        else
            battleRotaionY_ = view.rotation_ with
            {
                Y = trigger.Transform.LocalAngles.Y + view.battleRotationY_ + view.turn_ * Clearing(trigger.Transform.Position.X),
            };
    }

    /// <summary>-1 for the first clearing of a field, 1 for the last.</summary>
    private static float Clearing(float x) => Math.Clamp((x - MiddleClearing) / BetweenClearings, -1, 1);

    private void Turn(float share)
    {
        var now = Actor.transform.LocalAngles;
        var way = battleRotaionY_ - now;
        way = new(MathF.IEEERemainder(way.X, 360), MathF.IEEERemainder(way.Y, 360), MathF.IEEERemainder(way.Z, 360));
        if (way.LengthSquared() > Arrived) Actor.transform.LocalAngles = Lerp(now, now + way, share);
    }

    private void Dolly(float step)
    {
        var node = Actor.Agent.ZoomTrans;
        var seen = BattleCameraUtil.CheckCameraView(Actor.Agent.MainCamera);
        if (seen == Seen.InSide && node.LocalPosition.Z < minBattleObjectScreenPosZoom_) node.LocalPosition += new Vector3(0, 0, step);
        if (seen == Seen.OutSide && node.LocalPosition.Z > maxBattleObjectScreenPosZoom_) node.LocalPosition -= new Vector3(0, 0, step);
    }
}

/// <summary>Keeps to the player's heroes while they walk to a round, and looks ahead as soon as they are near those who wait there.
/// </summary>
public sealed class FollowTarget() : CameraMoveUnderTimeline<BattleMainCamera.Events.FollowTarget>(PositionEventIDs.FollowTarget)
{
    // From the heroes to the middle of all fighters: where the camera begins to look ahead, and where it looks at that middle alone.
    private const float TurnDistance = 13, ArrivalDistance = 2;

    public override void OnUpdate(float deltaTime)
    {
        if (BattleCameraUtil.GetCenterPositionByBattleHeros() is not { } party) return;
        var all = BattleCameraUtil.GetCenterPositionByBattleObjectsWeight(out _) ?? party;
        float near = (TurnDistance - Vector3.Distance(party, all)) / (TurnDistance - ArrivalDistance);
        Position = Lerp(Position, Lerp(party, all, near), progressTime * Asked.speed_);
    }
}
