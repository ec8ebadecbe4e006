/*
 * Brings a beaten party back into the same fight. OnEnter closes the result's screens and takes
 * back the battle_end flag; CoRevival then restarts the screens and skill events, raises the
 * heroes, recalls the spirit and reopens the main screen. It ends by posting the group start
 * marked as a revival, which lets the fight keep its waves.
 */
using System.Collections;
using Qel;
using Qel.Helpers;
using QelNotify.Battle;
using Team = BattleSystem.BattleActor.Team;

namespace BattleSystem.Actions.Game;

/// <summary>The beaten party gets up again, and the fight goes on where it was.</summary>
public class DungeonBattleRevival : Revival
{
    private const float DelayTime = 0.5f, RisingTime = 1.5f;

    public override bool OnTransaction(int id, bool force) => true;

    public override bool OnEnter(object? data)
    {
        UIManager.CloseUI(eUIType.battle_mainUI);
        UIManager.CloseUI(eUIType.battle_End);
        UIManager.CloseUI(eUIType.battle_Result_Defeat);
        BattleHelper.InitBattleSpeed();
        Flag.Reset(eFlag.battle_end);
        Game.StartTask(CoRevival());
        return true;
    }

    private IEnumerator CoRevival()
    {
        yield return null;
        BattleScreens.Reset();
        yield return null;
        yield return BattleScreens.StartWeather(isRestart: true);
        SkillEventManager.instance!.StartUp(true);
        yield return null;
        yield return new WaitForSecondsQelTime(DelayTime);
        BattleActor? spirit = null;
        foreach (var actor in Actors.ToArray())
        {
            // Undoes the stop that DungeonBattleResult.Settle put on every actor, enemies
            // included.
            actor.ReSetStopUpdateCondition();
            // A hero who outlived the defeat stands in the Result action and has to be brought out
            // of it too, so being alive isn't enough to be passed over. The spirit is only noted,
            // to follow after the heroes.
            if (actor.IsTeam(Team.Spirit)) spirit = actor;
            else if (actor.IsTeam(Team.My) && (!IsAlive(actor) || actor.Machine.IsInAction(Actor.IDs.Result))) Revive(actor);
        }
        if (spirit != null) Recall(spirit);
        // Gives the heroes time to rise before the screen and the fight return; with the earlier
        // delay that makes 2 seconds.
        yield return new WaitForSecondsQelTime(RisingTime);
        UIManager.OpenUI<uBattleMain>(eUIType.battle_mainUI, static hud =>
        {
            if (hud == null) return;
            hud.PlayAnimation(uBattleMain.eUIAnimationType.AllShow);
            hud.ResetStageTimer();
        });
        PlayMusic();
        Game.Sequence_BattleGameGroupStart(isRevival: true);
    }

    private static void Revive(BattleActor hero)
    {
        hero.Sequence_BattleActorRevival(hero, null, null);
        Actor.ActionUtil.RecoveryDarkEffect(hero);
    }

    private static void Recall(BattleActor spirit)
    {
        spirit.Sequence_DoAction(Actor.IDs.BattleLogic);
        Actor.ActionUtil.RecoveryDarkEffect(spirit);
        // The action and the effect go to any actor of the Spirit team, the message only for one
        // that has a SpiritId.
        if (spirit.Agent is not BattleSpirit unit) return;
        RevivalSpirit.TempInstance.spiritId = unit.SpiritId;
        RevivalSpirit.TempInstance.BroadCast();
    }
}
