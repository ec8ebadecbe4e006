using System.Numerics;
using Host;

/// <summary>Where event cameras get their flights.</summary>
public sealed class EventCameraManager : QelSingleton<EventCameraManager>
{
    public static CameraClip? LoadClip(string name) => CameraClip.Named(name);
}

/// <summary>A camera of its own that sees one unit and flies around it. Below it lie the nodes "Rotation" and "Position", and then the
/// camera.</summary>
public partial class EventCamera : QelScenelet
{
    private CameraClip? aniClip_;
    private float cameraPlayTime_;

    public ZORBattleObject? TargetBattleObject { get; set; }
    public Transform CameraRotationTransform => transform.Find("Rotation")!;
    public Transform CameraPositionTransform => transform.Find("Rotation/Position")!;

    private Camera Eye => GetComponentInChildren<Camera>(includeInactive: true)!;

    public void Initialize(ZORBattleObject unit)
    {
        TargetBattleObject = unit;
        transform.SetParent(unit.transform);
        (transform.LocalPosition, transform.LocalRotation) = (Vector3.Zero, Quaternion.Identity);
        Eye.SceneObject.SetActive(false);
        Eye.Mask = 1 << unit.gameObject.Layer;
        this.SetLayerRecursively(unit.gameObject.Layer);
    }

    public void Play(string clipName)
    {
        if (EventCameraManager.LoadClip(clipName) is { } clip) Play(clip);
        else QelDebug.LogError("[QEL] : EventCamera : SetAnimationClip : Not found anmation clip asset : " + clipName);
    }

    public void Play(CameraClip clip)
    {
        if (TargetBattleObject == null)
        {
            QelDebug.LogError("[QEL] : EventCamera : Play : Not found target battle object");
            return;
        }
        (aniClip_, cameraPlayTime_) = (clip, 0);
        Eye.SceneObject.SetActive(true);
        clip.Sample(0, CameraRotationTransform, CameraPositionTransform);
    }

    public void Stop()
    {
        aniClip_ = null;
        Eye.SceneObject.SetActive(false);
    }

    protected override void OnFrame()
    {
        if (aniClip_ is null || TargetBattleObject == null || cameraPlayTime_ >= aniClip_.Length) return;
        cameraPlayTime_ += QelTime.DeltaTime * TargetBattleObject.TimeScale;
        aniClip_.Sample(cameraPlayTime_, CameraRotationTransform, CameraPositionTransform);
    }
}
