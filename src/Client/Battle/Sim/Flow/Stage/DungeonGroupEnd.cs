/*
 * Closes the fight of a round. OnUpdate polls the actors until nobody is fighting and then posts
 * the round's end; those who take longer than ForceExitTime are sent out once by ForceExit. After
 * the last round a slow motion runs as well, and the ani field holds the round's end back until it
 * is over.
 */
using System.Collections;
using ActorStep = BattleSystem.Actions.Actor.IDs;

namespace BattleSystem.Actions.Game;

/// <summary>The last enemy has fallen; waits until everybody has finished what he was doing.</summary>
public class DungeonGroupEnd : GroupEnd
{
    public const float ForceExitTime = 15;
    private const float Interval = 0.02f;

    private bool isForceExit;
    private bool ani;

    public override bool OnTransaction(int id, bool force) => id is IDs.GroupStart or IDs.RoundEnd;

    public override bool OnEnter(object? data)
    {
        // BeginFight turns this tag on only when it is off, so it is given back here for the next
        // fight.
        Machine.Tag.Off(Tags.Game.IDs.Battle);
        isForceExit = ani = false;
        UpdateTime = Interval;
        TellStep();
        if (Info.IsLastRound()) Game.StartTask(StartLastMonsterDead());
        else BattleScreens.TellWayOn();
        return true;
    }

    public override void OnUpdate(float deltaTime)
    {
        bool allLeft = HaveAllLeft();
        // Taken once: after 15 seconds this update forces the exit, and later ones go back to
        // asking whether all have left.
        if (progressTime > ForceExitTime && !isForceExit)
        {
            ForceExit();
        }
        else if (allLeft && !Info.BattlePause)
        {
            RunStageTime(false);
            // The stage clock has stopped by now, so the slow motion doesn't cost the player time.
            if (ani) return;
            QelDebug.Log("<color=cyan>StageGroupEnd</color> -> <color=orange>Sequence_BattleGameRoundEnd</color>");
            Game.Sequence_BattleGameRoundEnd();
        }
    }

    private IEnumerator StartLastMonsterDead()
    {
        ani = true;
        yield return SlowMotion();
        ani = false;
    }

    private bool HaveAllLeft()
    {
        foreach (var actor in Actors)
        {
            if (IsFighting(actor)) return false;
            if (IsAlive(actor)) actor.Agent.UpdateHPBar();
        }
        return true;
    }

    private void ForceExit()
    {
        isForceExit = true;
        foreach (var actor in Actors.Where(IsFighting).ToArray())
        {
            // Actors in these actions aren't told to leave the battle, even when they still count
            // as fighting.
            if (actor.Machine.Current?.Id is ActorStep.None or ActorStep.BattleMove or ActorStep.Dead) continue;
            EndShortConditions(actor);
            actor.Sequence_BattleActorBattleLeave();
        }
    }
}
