/*
 * Runs a battle on a StageBattleServer with this client as master, and can replay it in place.
 * Begin clears old state, registers for the restart message and returns the level batch, which
 * AddMonsters can fill. Start then builds the game and waits for a given step. A restart message
 * runs Restart on the scene: it empties the unit managers, sets the UI up again and restarts the
 * same BattleGame. OnDestroy undoes the registration made in Begin.
 */
using System.Collections;
using BattleSystem;
using BattleSystem.Component;
using BattleSystem.Servers;
using Qel.GameTrigger;
using Qel.Scene;
using QelMessenger;
using QelNotify;
using QelNotify.Battle;
using Rendering;
using Step = BattleSystem.Actions.Game.IDs;

namespace Qel.View.Action;

/// <summary>A battle of the player's party against monsters, which can begin again without leaving the scene.</summary>
public abstract class SoloBattleView : BattleViewAction
{
    private const float RestartProgress = 0.1f;

    protected SoloBattleView(ViewSystem viewSystem, eMainViewType viewType) : base(viewSystem, viewType) => renderType = ZoneType.Game;

    public override void OnDestroy()
    {
        // Without this, a restart message could still reach a view that has been destroyed.
        BattleRestart.UnRegist(OnBattleRestart);
        Logics.Battle.CleanUp();
        if (QelTime.instance != null) QelTime.instance.ResetStageTime();
        base.OnDestroy();
    }

    public void OnBattleRestart(IMessenger message)
    {
        if (viewSystem.scene != null) viewSystem.scene.StartTask(Restart());
        else QelDebug.LogError($"[QEL] scene is null!!! [ viewSystem : {viewSystem} ]");
    }

    protected QelResources.Batch Begin()
    {
        Logics.Battle.CleanUp();
        BattleRestart.Regist(OnBattleRestart);
        return CreateLevelBatch();
    }

    /// <summary>The dungeon's monsters up to a kind, and then all whom anybody in the batch summons.</summary>
    internal static void AddMonsters(QelResources.Batch batch, MonsterKind last, List<int> summons)
    {
        // The monsters go in before the summons are walked, so the list holds what they summon
        // besides what the caller put there. With Monster_1 as the last kind, one monster is
        // added.
        var monsters = Logics.Battle.instance.GetBattleLevelTable();
        for (var kind = MonsterKind.Monster_1; kind <= last; kind++)
            AddCharacterAssetToBatch(batch, Helpers.BattleHelper.GetMonsterIndex(monsters, kind), summons);
        // The loop passes null because a List that grows during its own foreach throws. What these
        // units summon in turn is therefore not collected here.
        foreach (int unit in summons) AddCharacterAssetToBatch(batch, unit, null);
    }

    protected IEnumerator Start<TGame>(int shownFrom) where TGame : BattleGame, new()
    {
        InitBattle<TGame, StageBattleServer>();
        ResetTouches();
        BattleServer!.MasterServer = true;
        // The task stays here until the game reaches the caller's step, so the delta time limit is
        // set only after that.
        yield return WaitForStep(shownFrom);
        QelTime.instance!.SetMaximumDeltaTime();
    }

    /// <summary>The new battle stands ready, still behind the picture of the old one.</summary>
    protected virtual void OnRestarted() { }

    /// <summary>Takes the old battle apart and begins the next, a little in each frame.</summary>
    private IEnumerator Restart()
    {
        GameTriggerManager.Instance.Release();
        SceneManager.ShowScreenShot(ScreenFadeUpdator.FadeType.Long);
        yield return null;
        UIManager.CloseUI(eUIType.battle_BattleDefeat);
        UIManager.CloseUI(eUIType.battle_mainUI);
        Scene_LoadingView.BroadCast(true, RestartProgress);
        // The machine gets None as its default action, and a frame passes, before the units are
        // queued away.
        BattleGame!.Machine.SetDefaultAction(Step.None);
        yield return null;
        BattleHeroManager.instance!.EnqueueAll();
        BattleSpiritManager.instance!.EnqueueAll();
        BattleMonsterManager.instance!.EnqueueAll();
        BattleSummonManager.instance!.EnqueueAll();
        Logics.Battle.CleanUp();
        // Four frames lie between queueing the units away and resetting their managers; keep
        // EnqueueAll ahead of Reset.
        for (int i = 0; i < 4; i++) yield return null;
        BattleHeroManager.instance.Reset();
        BattleSpiritManager.instance.Reset();
        BattleMonsterManager.instance.Reset();
        BattleSummonManager.instance.Reset();
        yield return null;
        yield return UISystem.Resetup(eScene.battle);
        Flags.MultiplayGame.Instance.Off();
        ResetTouches();
        // The game object is kept, so InitBattle isn't called again and BattleServer.MasterServer
        // isn't set anew here.
        BattleGame.Restart();
        yield return WaitForStep(Step.BattleReady);
        OnRestarted();
        SceneManager.HideScreenShot(ScreenFadeUpdator.FadeType.Short);
        GC.Collect();
    }
}
