/*
 * Winds up a decided dungeon battle. OnEnter stops the skills and the stage clock, raises the
 * battle_end flag and hands the outcome to Setup, which reports it to a continuous run, closes the
 * scene and settles the actors. A defeat outside Hero, Raid and Guild_Raid closes through
 * BattleDefeat, which shows the camera's fail effect first.
 */
using System.Collections;
using BattleSystem.Events;
using BattleSystem.Tags.Actor;
using Qel;
using Qel.Shared;
using QelNotify;
using ActorTag = BattleSystem.Tags.Actor.IDs;
using Team = BattleSystem.BattleActor.Team;

namespace BattleSystem.Actions.Game;

/// <summary>The battle is decided. Only a revival leads out of this step.</summary>
public class DungeonBattleResult : Result
{
    public override bool OnEnter(object? data)
    {
        Game.SkillSystem.OnRoundEnd();
        RunStageTime(false);
        Flag.On(eFlag.battle_end);
        UIManager.CloseUI(eUIType.common_Chat);
        UIManager.CloseUI(eUIType.battle_BattleMoving);
        // This step can't be entered without a BattleGameResult: null or another type throws here,
        // after the clock has stopped.
        var result = (BattleGameResult)data!;
        Game.StartTask(Setup(result.win, result.eLoseReason_));
        return true;
    }

    protected virtual IEnumerator Setup(bool win, LoseReason reason)
    {
        if (win)
        {
            TellStep();
            yield return null;
        }
        if (Flag.IsOn(eFlag.continuousBattle))
        {
            var run = Qel.Logics.ContinuousBattle.instance;
            // Giving up ends the automatic repetition before the run hears of the result.
            if (reason == LoseReason.GiveUp) run.CancelAutoContinuousBattle(true);
            run.OnBattleResult(win);
        }
        BattleScreens.EndFight();
        // BattleDefeat is a task of its own, so the actors below are settled without waiting for
        // the fail effect.
        if (win || Content is DungeonType.Hero or DungeonType.Raid or DungeonType.Guild_Raid)
            BattleSceneCloser.instance!.BattleClose(win, win ? LoseReason.None : reason);
        else
            Game.StartTask(BattleDefeat(reason));
        // The loop goes over a copy, so an actor that leaves the list while being settled can't
        // break it.
        foreach (var actor in Actors.ToArray()) Settle(actor, win);
    }

    protected static IEnumerator BattleDefeat(LoseReason eLoseReason)
    {
        if (DungeonCameraManager.instance != null) yield return DungeonCameraManager.instance.StartFailEffect();
        BattleSceneCloser.instance!.BattleClose(false, eLoseReason);
    }

    internal static void TellBossDamage(BattleActor actor)
    {
        if (!actor.IsTeam(Team.Enemy) || actor.Agent is not BattleMonster { MonsterRoleType: eMonsterRoleType.Boss } boss) return;
        // The share is of damage done, not of HP left: a boss with 250 of 1000 HP gives 0.75. The
        // cast to float keeps the division from giving 0.
        var damage = BattleHeroDungeonDamage.TempInstance;
        (damage.percentDamage, damage.maxHp) = (1 - (float)boss.HP / boss.MaxHP, boss.MaxHP);
        damage.BroadCast();
    }

    internal static void Settle(BattleActor actor, bool win)
    {
        actor.Machine.StopUpdateCondition = true;
        actor.Machine.ConditionOffAll();
        TellBossDamage(actor);
        // Natural actors have their conditions stopped like the others but keep their action.
        if (actor.IsTeam(Team.Natural)) return;
        if (actor.IsTeam(Team.Ally))
        {
            if (IsAlive(actor)) actor.Sequence_BattleActorResult(win);
            actor.Machine.Tag.Off(ActorTag.EnableHPRecovery);
        }
        else
        {
            actor.Sequence_DoAction(Actor.IDs.Idle);
        }
    }
}
