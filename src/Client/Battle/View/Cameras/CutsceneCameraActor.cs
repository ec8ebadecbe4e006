using System.Numerics;
using Host;

/// <summary>Flies a node along a <see cref="CameraClip"/> around a unit, in that unit's time.</summary>
public class CutsceneCameraActor : QelScenelet
{
    // Clips are made for somebody of this height, and grow with whoever is taller.
    private const float HeroHeight = 1.8f;

    private Transform actorRotationTransform_ = null!, actorPositionTransform_ = null!;
    private ZORBattleObject? targetBattleObject_;
    private CameraClip? aniClip_;
    private float playTime_;

    /// <summary>Where the camera belongs.</summary>
    public Transform ActorTransform { get; private set; } = null!;

    public void Init()
    {
        actorRotationTransform_ = transform.Find("Rotation")!;
        actorPositionTransform_ = actorRotationTransform_.Find("Position")!;
        ActorTransform = actorPositionTransform_.Find("EventCamera")!;
        gameObject.SetActive(false);
    }

    /// <summary>Flies the camera around the unit, alone in the light of a dark field; false without a clip.</summary>
    public bool Play(ZORBattleObject unit, CameraClip? clip)
    {
        // Of several who present themselves the latest is named, and seen alone.
        if (clip is not null && targetBattleObject_ is { } last && last != null && last != unit) last.SetLayerRecursively((int)eLayer.Hero);
        if (!PlayBoss(unit, clip)) return false;
        CameraManager.IForceDarkCircleOn(unit);
        return true;
    }

    /// <summary>Flies the camera around the unit, on a field that stays light.</summary>
    public bool PlayBoss(ZORBattleObject unit, CameraClip? clip)
    {
        (targetBattleObject_, aniClip_, playTime_) = (unit, clip, 0);
        if (clip is null) return false;
        transform.LocalScale = new(MathF.Max(1, unit.Height / HeroHeight));
        gameObject.SetActive(true);
        if (CameraManager.instance != null) CameraManager.instance.Stage(unit);
        Show();
        return true;
    }

    public void Stop()
    {
        CameraManager.IForceDarkCircleOff(targetBattleObject_);
        (targetBattleObject_, aniClip_) = (null, null);
        gameObject.SetActive(false);
    }

    protected override void OnFrame()
    {
        if (aniClip_ is null || targetBattleObject_ == null) return;
        playTime_ += QelTime.DeltaTime * targetBattleObject_.TimeScale;
        Show();
    }

    // It keeps to the unit without hanging on it, since the unit may go back to its pool.
    private void Show()
    {
        (transform.Position, transform.Rotation) = (targetBattleObject_!.transform.Position, targetBattleObject_.transform.Rotation);
        aniClip_!.Sample(playTime_, actorRotationTransform_, actorPositionTransform_);
        (ActorTransform.LocalPosition, ActorTransform.LocalRotation) = (Vector3.Zero, Quaternion.Identity);
    }
}
