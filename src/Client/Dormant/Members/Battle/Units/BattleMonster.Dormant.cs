/*
 * Plays the entrance of a boss and hands the battle back to the actors. The coroutine stops stage
 * time, sets the BossSpawn tag, starts the camera work and hides the UI, then undoes the pause
 * after the wait. It has to run to its end, because the steps that restore the UI, the tag and the
 * stage time come after the wait.
 */
using System.Collections;
using BattleSystem;
using Qel;
using QelNotify.Battle;
using GameTag = BattleSystem.Tags.Game.IDs;

public partial class BattleMonster
{
    /// <summary>The longer way: the fight stands still while the camera looks at the boss.</summary>
    public IEnumerator BossSpawnProcess(float playTime)
    {
        // Leaves before anything is stopped or hidden, so there is nothing to restore.
        if (BattleGame.Instance == null) yield break;
        if (QelTime.instance != null) QelTime.instance.StopStageTime();
        BattleGame.Instance.Machine.Tag.On(GameTag.BossSpawn);
        if (DungeonCameraManager.instance != null) DungeonCameraManager.instance.BossCameraWork(Transform, default, playTime, 0, 0, 0);
        PlayBattleUIAnimation.OnPlayAnimation(uBattleMain.eUIAnimationType.AllHide);
        yield return Util.WaitForSeconds(playTime);
        PlayBattleUIAnimation.OnPlayAnimation(uBattleMain.eUIAnimationType.AllShow);
        BossSpawn();
        // Clears the tag set above and restarts the actors before stage time runs again.
        BossSpawnEnd();
        if (QelTime.instance != null) QelTime.instance.StartStageTime();
    }

    public static void BossSpawnEnd()
    {
        if (BattleGame.Instance is not { } game) return;
        game.Machine.Tag.Reset(GameTag.BossSpawn);
        foreach (var actor in game.BattleActorAgent.Actors.Values)
        {
            // The dead are skipped, so they aren't sent back into battle logic.
            if (actor.Agent.IsDead) continue;
            actor.Sequence_DoAction(BattleSystem.Actions.Actor.IDs.BattleLogic);
            actor.Agent.UpdateHPBar();
        }
    }

    public void SetEvolve(int evolve) => evolve_ = evolve;
}
