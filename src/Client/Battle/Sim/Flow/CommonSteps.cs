/*
 * Gives the steps of a battle their shared work on entry, such as telling listeners, starting the
 * round's clock, and waking or resting the fighters. That work sits in OnBaseEnter, apart from
 * OnEnter, so a kind can override OnEnter without replacing it. OnTransaction answers whether the
 * step with the given id may follow; None and Idle let every step follow.
 */
using DesignConfig;

namespace BattleSystem.Actions.Game;

// What every kind of battle does at each step. A kind derives from these and says which step may follow.

public class None() : GameAction(IDs.None)
{
    public override bool OnTransaction(int id, bool force) => true;
}

public class Idle() : GameAction(IDs.Idle)
{
    public override bool OnTransaction(int id, bool force) => true;
}

public class BattleReady() : GameAction(IDs.BattleReady);

public class BattleStartReady() : GameAction(IDs.BattleStartReady)
{
    public override void OnBaseEnter() => QelNotify.BattleStartReady.TempInstance.BroadCast();
}

public class RoundReady() : GameAction(IDs.RoundReady);

public class RoundStart() : GameAction(IDs.RoundStart)
{
    public override void OnBaseEnter()
    {
        if (QelTime.instance != null) QelTime.instance.StartRoundTime();
    }
}

public class GroupStart() : GameAction(IDs.GroupStart)
{
    public override void OnBaseEnter()
    {
        // Events left from before are dropped before any fighter is awake to act on them.
        SkillEventManager.instance!.ClearEvents();
        foreach (var actor in Actors.Where(IsFighting))
        {
            actor.Agent.UpdateHPBar();
            SetAwake(actor, true);
        }
    }
}

public class GroupEnd() : GameAction(IDs.GroupEnd)
{
    public override void OnBaseEnter()
    {
        SkillEventManager.instance!.ClearEvents();
        // Copied first, so the loop is not disturbed if ending a condition changes the actors or
        // who counts as fighting.
        foreach (var actor in Actors.Where(IsFighting).ToArray())
        {
            actor.Agent.UpdateHPBar();
            SetAwake(actor, false);
            EndShortConditions(actor);
        }
    }

    /// <summary>Ends the conditions that must not outlast a round.</summary>
    protected static void EndShortConditions(BattleActor actor)
    {
        // The list comes from the configuration, so a condition that must end with the round is
        // added there and not here.
        foreach (var type in BattleSkillConfig.Config.inGameSkillRemove.RemoveTypes) actor.Machine.ConditionOff((int)type);
    }
}

public class RoundEnd() : GameAction(IDs.RoundEnd);

public class NextRoundSetUp() : GameAction(IDs.NextRoundSetUp);

public class Result() : GameAction(IDs.Result)
{
    public override void OnBaseEnter() => QelNotify.BattleResult.TempInstance.BroadCast();
}

public class Revival() : GameAction(IDs.Revival)
{
    // For the screens it is as if the battle began again.
    public override void OnBaseEnter() => QelNotify.BattleStart.TempInstance.BroadCast();
}
