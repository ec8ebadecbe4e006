using System.Collections;
using QelNotify.Battle;

namespace BattleSystem.Actions.Game;

/// <summary>What the steps of a battle tell cameras, weather and screens. Any of those may be absent.</summary>
public static class BattleScreens
{
    public static uBattleMain? Hud => UIManager.GetUI<uBattleMain>(eUIType.battle_mainUI);
    public static uPVPBattleVersus? Versus => UIManager.GetUI<uPVPBattleVersus>(eUIType.battle_PVPVersus);

    /// <summary>A quick set-up is done before the change of scene has laid its last picture over the screen.</summary>
    public static IEnumerator Unveil()
    {
        while (Qel.Scene.SceneManager.instance is { transaction: true }) yield return null;
        Qel.Scene.SceneManager.HideScreenShot(Rendering.ScreenFadeUpdator.FadeType.Short);
    }

    public static void AllowPause(bool allow)
    {
        if (Hud != null) Hud.PauseButton.Interactable = allow;
    }

    /// <summary>Health bars and numbers above the units.</summary>
    public static void ShowInGameUI(bool show)
    {
        if (UISystem.Instance == null) return;
        var camera = UISystem.Instance.UICamera;
        camera.Mask = show ? Utill.CullingMaskAdd(camera.Mask, eLayer.InGameUI) : Utill.CullingMaskDel(camera.Mask, eLayer.InGameUI);
    }

    public static void ShowHPBars(bool show)
    {
        HPBarShowEvent.TempInstance.show = show;
        HPBarShowEvent.TempInstance.BroadCast();
    }

    /// <summary>All that tells of a fight is there before its first blow.</summary>
    public static void ShowFight()
    {
        ShowHPBars(true);
        PlayBattleUIAnimation.OnPlayAnimation(uBattleMain.eUIAnimationType.AllShow);
    }

    /// <summary>Says that the round is won, and stays while the party walks on.</summary>
    public static void TellWayOn()
    {
        if (CameraManager.instance is { MainCamera: { } camera } && camera.SceneObject.ActiveSelf)
            UIManager.OpenUI(eUIType.battle_BattleMoving);
    }

    public static void StartCamera()
    {
        if (CameraManager.instance != null) CameraManager.instance.StartUp();
    }

    public static void Follow(ZORBattleObject? unit)
    {
        if (unit != null && DungeonCameraManager.instance != null) DungeonCameraManager.instance.FollowTarget(unit);
    }

    public static void WatchFight()
    {
        if (DungeonCameraManager.instance != null) DungeonCameraManager.instance.CheckTargetInBattle();
    }

    public static void ReadyCutscenes()
    {
        if (CutsceneCameraActorController.instance != null) CutsceneCameraActorController.instance.Initialize();
    }

    /// <summary>The fight is over: nothing of its skills stays on the screen.</summary>
    public static void EndFight()
    {
        // The end of an ultimate brings back the bars.
        EndSkillShots();
        UIManager.CloseUI(eUIType.battle_BuffInfo);
        ShowInGameUI(false);
        if (CameraManager.instance != null) CameraManager.instance.WarningEffect(false);
    }

    /// <summary>Puts camera, weather and screens back, before the fight goes on or begins again.</summary>
    public static void Reset()
    {
        EndSkillShots();
        if (DungeonCameraManager.instance != null) DungeonCameraManager.instance.Reset();
        if (WeatherManager.instance != null) WeatherManager.instance.Init();
        ShowInGameUI(true);
    }

    /// <summary>Takes a frame where there is weather.</summary>
    public static IEnumerator StartWeather(bool isRestart)
    {
        if (WeatherManager.instance == null) yield break;
        WeatherManager.instance.StartUp(isRestart);
        yield return null;
    }

    private static void EndSkillShots()
    {
        if (CutsceneCameraActorController.instance != null) CutsceneCameraActorController.instance.StopAll();
        if (CameraManager.instance != null) CameraManager.instance.ClearSkillDarkEffect();
    }
}
