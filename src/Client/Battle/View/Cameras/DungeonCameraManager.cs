using System.Collections;
using System.Numerics;
using DesignConfig;
using Host;
using Qel.Shared;
using Rendering;
using Move = BattleSystem.Actions.CameraActor.PositionEventIDs;

/// <summary>The camera of all battles but raids: the player's choice of view, and the moves that the battle asks for.</summary>
public partial class DungeonCameraManager : CameraManager
{
    public const eCameraViewType InitViewType = eCameraViewType.QuaterView;

    private const string StoredView = "CameraViewType";
    private const float Nearest = -8, Furthest = -18, GreyPace = 2;

    [Set] private float zoomSpeed_ = 1, rotateSpeed_ = 1, followSpeed_ = 2;
    [Set] private float focusTime_ = 0.5f, waitTime_ = 1, outFocusTime_ = 1.5f, zoomTime_ = 0.5f;

    /// <summary>A scene's own views count before the common ones.</summary>
    [Set] public bool useSceneDataToCamera_;
    [Set] public List<CameraViewData> cameraViewDatas_ = [];

    public static new DungeonCameraManager? instance => CameraManager.instance as DungeonCameraManager;

    public eCameraViewType CurrentViewType { get; private set; } = InitViewType;
    public float ZoomSpeed => zoomSpeed_;
    public float RotateSpeed => rotateSpeed_;
    public float FocusTime => focusTime_;
    public float WaitTime => waitTime_;
    public float OutFocusTime => outFocusTime_;
    public float ZoomTime => zoomTime_;

    private static bool IsScenario => Qel.Scene.SceneManager.instance is { currentScene.currentView: eMainViewType.BattleScenarioView };

    /// <summary>Closes in on a caster, if the player wants that and the camera has nothing better to do.</summary>
    public static void BattleZoomInEvent(ZORBattleObject target, SkillDirection type)
    {
        var (manager, zoom) = (instance, GlobalPropertiesConfig.Config.battleZoomInEventProperties);
        if (manager == null || GameOptionManager.instance == null || !GameOptionManager.instance.GameOption.showSkillDirection_) return;
        if (zoom.OnlyHeroUse && !target.IsMyMainHero || zoom.GetZoomData(type) is null || manager.IsOutCamera(target.transform)) return;
        if (manager.Actor.Machine?.Current?.Id is Move.CheckTargetInBattle or Move.BattleZoomOutEvent or Move.BattleZoomInEvent)
            manager.Actor.Sequence_BattleZoomInEvent(target, type);
    }

    public override void StartUp()
    {
        base.StartUp();
        SetFirstFieldView();
    }

    public void SetFirstFieldView()
    {
        var start = Qel.Logics.Battle.instance.GetStartPosition(0);
        if (start != null) SetPositionFieldView(start.Transform.Position);
        var stored = (eCameraViewType)QelPlayerPrefs.GetInt(StoredView, (int)InitViewType);
        SetView(IsScenario || stored is < 0 or >= eCameraViewType.Max ? InitViewType : stored);
        ZoomTrans.LocalPosition = Vector3.Zero;
    }

    /// <summary>The choice is kept for later battles, also where this one has a view of its own.</summary>
    public void SetView(eCameraViewType view)
    {
        if (!IsScenario) QelPlayerPrefs.SetInt(StoredView, (int)view);
        CurrentViewType = BattleSystem.BattleMode.IsDuel ? eCameraViewType.BattleView : view;
        Aim();
        QelNotify.Battle.SetDungeonCamera.TempInstance.BroadCast();
    }

    /// <summary>A place has a view of its own.</summary>
    public void Prefer(CameraViewData view)
    {
        useSceneDataToCamera_ = true;
        cameraViewDatas_.Add(view);
        Aim();
    }

    public void ChangeView() => SetView((eCameraViewType)(((int)CurrentViewType + 1) % (int)eCameraViewType.Max));

    public void SetPositionFieldView(Vector3 position) => Transform.Position = position;

    public CameraViewData? GetCameraViewData(eCameraViewType view)
    {
        var own = useSceneDataToCamera_ ? cameraViewDatas_.Find(data => data.type_ == view) : null;
        return own ?? GlobalPropertiesConfig.Config.defaultCameraViewData.viewDatas_.Find(data => data.type_ == view);
    }

    public CameraViewData? GetCurrentCameraViewData() => GetCameraViewData(CurrentViewType);

    public float GetZoomInValue() => GetCurrentCameraViewData()?.position_.Z ?? 0;

    public bool IsOutCamera(Transform node) => MainCamera.WorldToViewport(node.Position) is not { X: >= 0 and <= 1, Y: >= 0 and <= 1 };

    /// <summary>For a battle that begins anew or goes on after a defeat.</summary>
    public void Reset()
    {
        MainCamera.FieldOfView = DefaultFOV;
        (CameraGrayScale.Enabled, CameraGrayScale.Fade) = (false, 0);
        Actor.Sequence_None();
        Actor.Machine?.Tag.Reset(BattleSystem.Tags.Camera.IDs.Lock);
    }

    /// <summary>The picture of a defeat loses its colours.</summary>
    public IEnumerator StartFailEffect()
    {
        var grey = CameraGrayScale;
        grey.Enabled = true;
        for (grey.Fade = 0; grey.Fade < 1; grey.Fade = MathF.Min(grey.Fade + GreyPace * QelTime.DeltaTime, 1)) yield return null;
    }

    public void FollowTarget(ZORBattleObject? target)
    {
        if (IsFree(nameof(FollowTarget))) Actor.Sequence_FollowTarget(target, 1, 0);
    }

    public void CheckTargetInBattle()
    {
        if (IsFree(nameof(CheckTargetInBattle))) Actor.Sequence_CheckTargetInBattle(followSpeed_);
    }

    public void TeleportZoomOutLerpZoomIn(Vector3 position, Action? finishCallback)
    {
        if (IsFree(nameof(TeleportZoomOutLerpZoomIn))) Actor.Sequence_TeleportZoomOutLerpZoomIn(position, finishCallback);
    }

    public override void SlowZoomInTeleportZoomOut(ZORBattleObject unit, float timeScale)
    {
        Actor.Sequence_SlowZoomInTeleportZoomOut(unit, timeScale);
        if (Actor.Machine is { } moves && moves.IsInAction(Move.SlowZoomInTeleportZoomOut)) moves.Tag.On(BattleSystem.Tags.Camera.IDs.Lock);
    }

    public void BossCameraWork(Transform target, Vector3 offset, float spawnTime, float cameraZoom, float cameraOut, float stopTime) =>
        Actor.Sequence_BossCameraWork_Step01(Allowed(cameraZoom), Allowed(cameraOut), spawnTime, target, offset, stopTime);

    public void PointMoveCamera(Vector3 position, float spawnTime, float cameraZoom, float cameraOut, float stopTime) =>
        Actor.Sequence_CameraPointFocus(Allowed(cameraZoom), Allowed(cameraOut), spawnTime, position, stopTime);

    protected override void OnCreated()
    {
        base.OnCreated();
        if (PictureFilter != PrismatelType.None) PrismatelManager.AddFilter(MainCamera, PictureFilter);
    }

    private void Aim()
    {
        if (GetCurrentCameraViewData() is { } data) (Transform.WorldAngles, OffsetTrans.LocalPosition) = (data.rotation_, data.position_);
    }

    private static float Allowed(float zoom) => Math.Clamp(zoom, Furthest, Nearest);

    private bool IsFree(string request)
    {
        bool locked = Actor.Machine is { } moves && moves.Tag.IsOn(BattleSystem.Tags.Camera.IDs.Lock);
        if (locked) QelDebug.Log(request);
        return !locked;
    }
}
