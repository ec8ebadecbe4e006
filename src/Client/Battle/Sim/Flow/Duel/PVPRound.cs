/*
 * Plays the single round of a duel, from the announcement to the request for the result.
 * RoundStart shows "Ready" and "Fight", readies the skills and pays the ticket before the fight is
 * allowed. GroupStart then checks on each update whether a side has fallen: a cleared round goes
 * on through GroupEnd and RoundEnd, while a defeat goes straight to the result. GroupEnd waits for
 * the actors to finish and forces them if that takes too long.
 */
using System.Collections;
using BattleSystem.Events;
using Qel.Shared;
using GameTag = BattleSystem.Tags.Game.IDs;

namespace BattleSystem.Actions.Game;

// The one round of a duel.

public class PVPRoundReady : DungeonRoundReady
{
    public override bool OnEnter(object? data)
    {
        if (BattleScreens.Hud is var hud && hud != null) hud.PlayAnimation(uBattleMain.eUIAnimationType.AllShow);
        return base.OnEnter(data);
    }
}

/// <summary>"Ready", "Fight", and the entry is paid.</summary>
public class PVPRoundStart : RoundStart
{
    public override bool OnTransaction(int id, bool force) => id == IDs.GroupStart;

    public override bool OnEnter(object? data)
    {
        var versus = BattleScreens.Versus;
        // Without the versus window there is no animation to call back, so the round begins
        // directly.
        if (versus == null) Begin();
        else Announce(versus, Begin);
        return true;
    }

    /// <summary>
    /// A friendly duel costs no entry.
    /// </summary>
    protected virtual bool TakesTicket => Content != DungeonType.Friendly;

    /// <summary>
    /// The two animations are chained: the second starts when the first calls back, and begin runs
    /// after the second.
    /// </summary>
    protected virtual void Announce(uPVPBattleVersus versus, Action begin) => versus.PlayReadyAni(() => versus.PlayStartAni(begin));

    private void Begin()
    {
        for (int i = 0; i < Info.killRecord.Count; i++) Info.killRecord[i] = 0;
        foreach (var actor in Actors) actor.Agent.SkillManager.OnBattleStart();
        BattleObjectEventManager.instance!.ClearEvents();
        Game.StartTask(TicketUse());
    }

    private IEnumerator TicketUse()
    {
        // The fight is requested only after the ticket's coroutine has ended, so no fight starts
        // ahead of its payment.
        if (TakesTicket) yield return Game.UseEntryTicket();
        Game.Sequence_BattleGameGroupStart();
    }
}

public class PVPGroupStart : GroupStart
{
    private const int PatienceKey = 3108;

    public override bool OnTransaction(int id, bool force) => id is IDs.GroupEnd or IDs.Result;

    public override bool OnEnter(object? data)
    {
        Machine.Tag.On(GameTag.Battle);
        // The record opens with the number of opponents alive at this moment, so it is taken
        // before anybody fights.
        Info.Record_Start(BattlePVPHeroManager.instance!.GetAliveBattleObjectCount());
        foreach (var actor in Actors) actor.Sequence_BattleActorBattleEnter();
        BattleScreens.ShowHPBars(true);
        BattleScreens.AllowPause(true);
        BattleScreens.WatchFight();
        // Comes last, because it may give up the game, and the fight should be fully set up by
        // then.
        CheckKeepTime();
        return true;
    }

    public override void OnUpdate(float deltaTime)
    {
        // While a revival is pending, an empty party is not yet a defeat, so neither outcome is
        // tested.
        if (Machine.Tag.IsOn(GameTag.WaitForRevival)) return;
        // The win is tested first: if the last hero and the last opponent fall together, the duel
        // is won.
        if (Info.IsClearRound()) Game.Sequence_BattleGameGroupEnd();
        else if (Info.GetHeroSpwanCount() < 1) Game.Sequence_BattleGameResult(false, LoseReason.AllDead);
    }

    public override void OnLeave() => BattleScreens.ShowHPBars(false);

    // Nobody may hold an opponent's place by staying away.
    private void CheckKeepTime()
    {
        // Only a ranked duel is checked, and a time exactly at the limit is still allowed.
        if (Content != DungeonType.PVP || QelTime.StageKeepTime <= Global.Value(PatienceKey)) return;
        Dialog.Note(Texts.AwayTooLong);
        Game.OnGiveUpGame();
    }
}

/// <summary>The last opponent has fallen; waits until everybody has finished what he was doing.</summary>
public class PVPGroupEnd : GroupEnd
{
    /// <summary>
    /// Seconds that the actors get to finish by themselves.
    /// </summary>
    public const float ForceExitTime = 15;
    private const float Interval = 0.02f;

    /// <summary>
    /// Keeps the forced end to a single time for each entry; afterwards the updates go back to
    /// checking whether anybody still fights.
    /// </summary>
    private bool isForceExit;

    public override bool OnTransaction(int id, bool force) => id == IDs.RoundEnd;

    public override bool OnEnter(object? data)
    {
        Machine.Tag.Off(GameTag.Battle);
        (isForceExit, UpdateTime) = (false, Interval);
        return true;
    }

    public override void OnUpdate(float deltaTime)
    {
        // After a forced end, the round is closed by a later update, once no actor counts as
        // fighting.
        if (progressTime > ForceExitTime && !isForceExit) ForceExit();
        else if (!Actors.Any(IsFighting)) Game.Sequence_BattleGameRoundEnd();
    }

    private void ForceExit()
    {
        isForceExit = true;
        // Copied, as leaving battle changes who counts as fighting while the loop runs.
        foreach (var actor in Actors.Where(IsFighting).ToArray())
        {
            QelDebug.LogError("name : " + actor.Agent.ModelData.Name);
            // Conditions are lifted before the actor is told to leave, so that none of them can
            // hold him in the fight.
            actor.Machine.ConditionOffAll();
            actor.Sequence_BattleActorBattleLeave();
        }
    }
}

public class PVPRoundEnd : RoundEnd
{
    public override bool OnTransaction(int id, bool force) => id == IDs.Result;

    public override bool OnEnter(object? data)
    {
        // Defeat leaves from PVPGroupStart directly, so a duel that comes this way has been won.
        Game.Sequence_BattleGameResult(true, LoseReason.None);
        Game.SkillSystem.OnRoundEnd();
        return true;
    }
}
