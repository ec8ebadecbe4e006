using System.Numerics;
using BattleSystem.Util;
using Host;

namespace BattleSystem.Actions.CameraActor;

/// <summary>The last blow: the game slows down while the camera closes in on the one who falls.</summary>
public sealed class SlowZoomInTeleportZoomOut()
    : CameraMove<BattleMainCamera.Events.SlowZoomInTeleportZoomOut>(PositionEventIDs.SlowZoomInTeleportZoomOut)
{
    private const float zoomValue_ = 4, zoomTime_ = 1, holdTime_ = 1.5f, SettleSpeed = 0.05f;

    private Transform? toTransform_;
    private bool slowed;

    public override void OnUpdate(float deltaTime)
    {
        if (progressTime < zoomTime_)
        {
            float share = Eased(EaseType.InOutCubic, progressTime, zoomTime_);
            Zoom(FirstOffset, Manager.GetZoomInValue() + zoomValue_, share);
            if (toTransform_ != null) Position = Lerp(FirstPosition, toTransform_.Position with { Y = FirstPosition.Y }, share);
            return;
        }
        EndSlowMotion();
        if (progressTime >= zoomTime_ + holdTime_) Actor.Sequence_BattleEndHeroView(SettleSpeed);
    }

    public override void OnLeave() => EndSlowMotion();

    protected override void Begin()
    {
        (toTransform_, slowed) = (Asked.toObject_.ModelData[eModelBone.Bip001_Spine1], true);
        QelTime.instance!.SetGlobalTimeScale(Asked.timeScale_);
    }

    // A game that is paused stays so.
    private void EndSlowMotion()
    {
        if (slowed && QelTime.TimeScale > 0 && QelTime.instance != null) QelTime.instance.SetGlobalTimeScale(1);
        slowed = false;
    }
}

/// <summary>After the last blow the camera settles on the survivors. The camera is locked from that blow until this is left.</summary>
public sealed class BattleEndHeroView() : CameraMove<BattleMainCamera.Events.BattleEndHeroView>(PositionEventIDs.BattleEndHeroView)
{
    private const float Closer = 1.6f;
    private static readonly Vector3 aboveGround = new(0, 1.5f, 0);

    public override void OnUpdate(float deltaTime)
    {
        if (Manager.GetCurrentCameraViewData() is not { } view) return;
        if (BattleHeroManager.instance == null || BattleHeroManager.instance.AliveObjects.Count == 0)
        {
            Actor.Sequence_None();
            return;
        }
        Offset = Lerp(Offset, BattleCameraUtil.Frame(Manager, Offset, view.position_), MathF.Min(deltaTime * Closer, 1));
        Position = Lerp(Position, BattleCameraUtil.GetCenterOfSurvivors() + aboveGround ?? Position, progressTime * Asked.speed_);
    }

    public override void OnLeave() => Machine.Tag.Reset(Tags.Camera.IDs.Lock);

    protected override void Begin()
    {
        if (Manager.GetCurrentCameraViewData() is null) QelDebug.LogError("[QEL] : BattleEndHeroView : Not found current view data");
    }
}
