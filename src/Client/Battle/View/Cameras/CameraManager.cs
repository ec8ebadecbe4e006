using System.Collections;
using System.Numerics;
using BattleSystem;
using Host;
using Rendering;

public enum eCameraShakeType { XYZ, XY, X, Y }

/// <summary>Owns the battle's camera rig, its shakes and what is laid over its picture.</summary>
public abstract partial class CameraManager : Component
{
    private const float ShakeReach = 0.25f;
    private const float WarningPace = 0.7f, WarningFaint = 0.1f, WarningStrong = 0.6f;

    private static CameraManager? live;

    [Set] private Camera mainCamera_ = null!;
    [Set] private Transform offsetTrans_ = null!, zoomTrans_ = null!;
    [Set] private eCameraShakeType cameraShakeType_;

    private BattleCamera battleCamera_ = null!;
    private StepTask? warningPulse;

    public static CameraManager? instance => live != null ? live : null;

    public Camera MainCamera => mainCamera_;
    public Transform OffsetTrans => offsetTrans_;
    public Transform ZoomTrans => zoomTrans_;
    public float DefaultFOV { get; set; } = 30;

    /// <summary>The view of the rig itself, from which and to which the director blends.</summary>
    public VirtualCamera VirtualCamera { get; private set; } = null!;
    public CameraDirector Director { get; private set; } = null!;

    public CameraShaker CameraShake => OnCamera<CameraShaker>();
    public ScreenGrayScale CameraGrayScale => OnCamera<ScreenGrayScale>();
    public ScreenWarning ScreenWarning => OnCamera<ScreenWarning>();
    public ScreenTvNoise ScreenTvNoise => OnCamera<ScreenTvNoise>();

    protected BattleCameraActor Actor => battleCamera_.Actor;

    /// <summary>At each set-up of a battle or a round.</summary>
    public virtual void StartUp()
    {
        ResetBattleResultCameraEvent();
        CameraShake.Stop();
    }

    /// <summary>The slow motion of the last blow, where the battle has one.</summary>
    public virtual void SlowZoomInTeleportZoomOut(ZORBattleObject unit, float timeScale) { }

    public void ShakeCamera(eCameraShakeType type, float magnitude, float roughness, float shakeTime, bool ignoreOption)
    {
        if (!ignoreOption && GameOptionManager.instance != null && !GameOptionManager.instance.GameOption.showCameraShake_) return;
        var axes = type switch
        {
            eCameraShakeType.XYZ => Vector3.One,
            eCameraShakeType.XY => new(1, 1, 0),
            eCameraShakeType.X => Vector3.UnitX,
            eCameraShakeType.Y => Vector3.UnitY,
            _ => Vector3.Zero,
        };
        CameraShake.ShakeOnce(axes * (ShakeReach * magnitude), roughness, shakeTime);
    }

    public void Shake() => ShakeCamera(cameraShakeType_, 1, 7, 0.5f, ignoreOption: false);

    /// <summary>Hands the picture to the virtual cameras, or back to the rig.</summary>
    public void SetOrvaneWorking(bool working)
    {
        if (!working && Director.Enabled) mainCamera_.FieldOfView = DefaultFOV;
        Director.Enabled = VirtualCamera.Enabled = working;
        if (!working) RestCamera();
    }

    /// <summary>Puts the main camera back where the rig holds it.</summary>
    public void RestCamera() =>
        (mainCamera_.Transform.LocalPosition, mainCamera_.Transform.LocalRotation) = (Vector3.Zero, Quaternion.Identity);

    public void ShowBattleResultEvent() => SetOrvaneWorking(true);

    public void ResetBattleResultCameraEvent()
    {
        if (BattleResultCameraController.instance != null) BattleResultCameraController.instance.Initialize();
        SetOrvaneWorking(false);
    }

    /// <summary>The red pulse at the picture's edge.</summary>
    public void WarningEffect(bool start)
    {
        if (warningPulse is not null) StopTask(warningPulse);
        ScreenWarning.Enabled = start;
        warningPulse = start ? StartTask(Pulse(ScreenWarning)) : null;
    }

    public void CameraNoiseOn(float lifetime, float noiseSpeed)
    {
        if (lifetime <= 0) return;
        ScreenTvNoise.Enabled = true;
        ScreenTvNoise.InitTvNoise(lifetime, noiseSpeed);
    }

    protected override void OnCreated()
    {
        live = this;
        DefaultFOV = mainCamera_.FieldOfView;
        Show(eLayer.UIEffect, false);
        mainCamera_.SetLayerRecursively((int)eLayer.Map);
        battleCamera_ = SceneObject.GetOrAddComponent<BattleCamera>();
        VirtualCamera = zoomTrans_.SceneObject.GetOrAddComponent<VirtualCamera>();
        VirtualCamera.FieldOfView = DefaultFOV;
        Director = mainCamera_.SceneObject.GetOrAddComponent<CameraDirector>();
        Director.Enabled = VirtualCamera.Enabled = false;
        SceneObject.AddComponent<FightPicture>();
        AddCameraFilter();
    }

    private static IEnumerator Pulse(ScreenWarning warning)
    {
        for (float alpha = 0, pace = WarningPace; ; alpha += pace * QelTime.DeltaTime)
        {
            if (alpha >= WarningStrong) (alpha, pace) = (WarningStrong, -WarningPace);
            else if (alpha <= WarningFaint && pace < 0) (alpha, pace) = (WarningFaint, WarningPace);
            warning.Alpha = alpha;
            yield return null;
        }
    }

    // Whatever is added here shows nothing until it is switched on.
    private T OnCamera<T>() where T : Component, new()
    {
        var found = mainCamera_.GetComponent<T>();
        if (found != null) return found;
        found = mainCamera_.SceneObject.AddComponent<T>();
        found.Enabled = false;
        return found;
    }

    private void Show(eLayer layer, bool seen) =>
        mainCamera_.Mask = seen ? mainCamera_.Mask | 1 << (int)layer : mainCamera_.Mask & ~(1 << (int)layer);
}
