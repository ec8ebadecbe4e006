using BattleSystem;
using Host;
using Qel;
using QelNotify.Battle;

/// <summary>
/// The short scene before an ultimate skill: everybody but the casters stands still, the HUD is gone and the camera flies
/// around the latest of them. When the last has finished, all cast their skills.
/// </summary>
public class CutsceneCameraActorController : QelSingleton<CutsceneCameraActorController>
{
    private const string PathTemplate = "Battle/CutsceneCameraActor";

    private readonly List<ZORBattleObject> battleObjects_ = [];
    private CutsceneCameraActor? cutsceneCameraActor_;
    private bool isValidCameraActor_, frozen;

    /// <summary>Whom the camera shows.</summary>
    public ZORBattleObject? BattleObject { get; private set; }
    public bool isActive => battleObjects_.Count > 0;

    private static bool UsesEventCamera =>
        !Qel.Flags.MultiplayGame.Instance.IsOn()
        && GameOptionManager.instance != null
        && GameOptionManager.instance.GameOption.ShowUltimateSkillEventInGame;

    public void Initialize()
    {
        if (cutsceneCameraActor_ == null)
        {
            cutsceneCameraActor_ = ResourcesManager.LoadPrefab(PathTemplate)!.GetComponent<CutsceneCameraActor>()!;
            cutsceneCameraActor_.Init();
            cutsceneCameraActor_.Transform.SetParent(Transform, keepWorldPlace: false);
        }
        Release();
    }

    /// <summary>An ultimate without a cut-scene: nothing stands still. Where others have one, it isn't announced either.</summary>
    public void PlayUnseen(ZORBattleObject caster)
    {
        if (!UsesEventCamera) Announce(caster);
    }

    /// <summary>Comes when the caster's movement brings the flight.</summary>
    public void Play(ZORBattleObject? caster, CameraClip? clip)
    {
        if (caster == null) return;
        if (UsesEventCamera && cutsceneCameraActor_ != null)
        {
            Freeze();
            QelTime.instance!.Remove(0, caster);
            if (clip is not null || !isValidCameraActor_)
                (BattleObject, isValidCameraActor_) = (caster, cutsceneCameraActor_.Play(caster, clip));
        }
        Announce(caster);
    }

    private void Announce(ZORBattleObject caster)
    {
        if (battleObjects_.Contains(caster)) return;
        battleObjects_.Add(caster);
        Flag.On(eAdder.hero_ultimate_skill);
        UltimateCutscene.OnStartUltimateCutscene();
    }

    public void Stop(ZORBattleObject caster)
    {
        if (!Flag.IsOn(eAdder.hero_ultimate_skill) || !battleObjects_.Contains(caster) || Flag.Off(eAdder.hero_ultimate_skill) > 0) return;
        if (frozen)
        {
            if (BattleGame.Instance != null && !BattleGame.Instance.BattleInfo.BattlePause) QelTime.instance!.StartStageTime();
            foreach (var listed in battleObjects_)
                if (listed != null)
                    listed.BattleActor.Sequence_BattleActorSkillCasting(listed.SkillManager.GetChangedUltimateSkill()?.SkillTable, false);
        }
        Release();
        UltimateCutscene.OnEndUltimateCutscene();
        SetLockHeroesUI.OnUnlockUI();
    }

    /// <summary>Flies the camera around a boss, while nothing else stands still.</summary>
    public void PlayBossCamera(ZORBattleObject? boss, CameraClip? clip)
    {
        if (boss == null || cutsceneCameraActor_ == null) return;
        (BattleObject, isValidCameraActor_) = (boss, cutsceneCameraActor_.PlayBoss(boss, clip));
    }

    public void StopBoss()
    {
        if (!frozen) StopCamera();
    }

    /// <summary>Ends the scene without any skill.</summary>
    public void StopAll()
    {
        bool ran = isActive;
        Release();
        if (ran) UltimateCutscene.OnEndUltimateCutscene();
        SetLockHeroesUI.OnUnlockUI();
    }

    protected override void OnLateFrame()
    {
        var rig = CameraManager.instance;
        if (!isValidCameraActor_ || BattleObject == null || rig == null) return;
        var (camera, path) = (rig.MainCamera.Transform, cutsceneCameraActor_!.ActorTransform);
        (camera.Position, camera.Rotation) = (path.Position, path.Rotation);
    }

    // The rig goes on following the fight as if the camera were on it.
    protected override void OnFrame()
    {
        if (isValidCameraActor_ && CameraManager.instance != null) CameraManager.instance.RestCamera();
    }

    protected override void OnDestroyed()
    {
        if (frozen) ShowHud(true);
        base.OnDestroyed();
    }

    private void Freeze()
    {
        if (frozen) return;
        frozen = true;
        ShowHud(false);
        QelTime.instance!.StopStageTime();
        QelTime.instance.Add(0, null);
    }

    private void Release()
    {
        StopCamera();
        battleObjects_.Clear();
        Flag.Reset(eAdder.hero_ultimate_skill);
        if (!frozen) return;
        frozen = false;
        ShowHud(true);
        QelTime.instance!.Remove(0, null);
    }

    private void StopCamera()
    {
        if (cutsceneCameraActor_ != null) cutsceneCameraActor_.Stop();
        if (isValidCameraActor_ && CameraManager.instance != null) CameraManager.instance.RestCamera();
        (BattleObject, isValidCameraActor_) = (null, false);
    }

    private static void ShowHud(bool seen)
    {
        const int Hud = 1 << (int)eLayer.InGameUI;
        if (UISystem.Instance == null) return;
        var camera = UISystem.Instance.UICamera;
        camera.Mask = seen ? camera.Mask | Hud : camera.Mask & ~Hud;
    }
}
