/*
 * Holds the states that carry one arena round from the units' move through the fight to its
 * result. When the fight is decided, GrandArenaGroupStart records the winner in Arena and asks for
 * the group's end; that state clears the field and asks for the round's end. GrandArenaRoundEnd
 * then goes back to the set-up of the next round or on to the match result. The states share the
 * score through Arena.instance and the round's number through Info.roundIdx.
 */
using System.Collections;
using BattleSystem.Events;
using Qel.Logics;
using GameTag = BattleSystem.Tags.Game.IDs;

namespace BattleSystem.Actions.Game;

// A round of the grand arena, and what follows it.

public class GrandArenaRoundMove : PVPRoundMove
{
    /// <summary>
    /// Rounds 0, 1 and 2 give 0, 2 and 4.
    /// </summary>
    protected override int OwnTrigger => 2 * Info.roundIdx;
    protected override long OpponentId => Arena.instance.GetEnemyPlayer()!.Id;
}

public class GrandArenaRoundReady : PVPRoundReady;

/// <summary>"Ready", the round's number and "Fight". Only the first round takes the ticket.</summary>
public class GrandArenaRoundStart : PVPRoundStart
{
    protected override bool TakesTicket => Arena.instance.CurrentRound == 0;

    /// <summary>
    /// Each step starts in the callback of the animation before it, so begin runs only after both
    /// animations have played.
    /// </summary>
    protected override void Announce(uPVPBattleVersus versus, Action begin) => versus.PlayReadyAni(() =>
    {
        versus.SetRound(Arena.instance.CurrentRound);
        versus.PlayStartAni(() =>
        {
            versus.SetRound(-1);
            begin();
        });
    });
}

public class GrandArenaGroupStart : PVPGroupStart
{
    private bool finished_;

    public override bool OnEnter(object? data)
    {
        finished_ = false;
        QelDebug.Log($"***====GrandArenaGroupStart CurrentRound : {Arena.instance.CurrentRound}*****=====");
        return base.OnEnter(data);
    }

    public override void OnUpdate(float deltaTime)
    {
        // The fight goes on while a revival is pending, or while the round isn't cleared and
        // heroes are left. If the round is cleared just as the last hero falls, it counts as a
        // win, since only IsClearRound is passed on.
        if (finished_ || Machine.Tag.IsOn(GameTag.WaitForRevival) || !Info.IsClearRound() && Info.GetHeroSpwanCount() > 0) return;
        // Updates keep coming while the task waits for the result window, so this keeps a second
        // task from counting the round twice.
        finished_ = true;
        Game.StartTask(CoRequestGameEnd(Info.IsClearRound()));
    }

    private IEnumerator CoRequestGameEnd(bool isWin)
    {
        var arena = Arena.instance;
        BattleScreens.AllowPause(false);
        BattleScreens.EndFight();
        UIManager.HideUI(eUIType.battle_mainUI);
        RunStageTime(false);
        // Must come before SetWinCount and IsRemainRounds below, which are to reflect this round
        // too.
        arena.IncreaseWinCount(arena.CurrentRound, isWin);
        BattleSceneCloser.instance!.GrandArenaGroundEnd(isWin);
        if (BattleScreens.Versus is var versus && versus != null) versus.SetWinCount();
        if (arena.IsRemainRounds)
        {
            bool isClosedResult = false;
            UIManager.OpenUI<uBattleResult_GrandArena>(eUIType.battle_Result_GrandArena, window =>
            {
                if (window != null) window.Init(() => isClosedResult = true);
            });
            yield return Game.WaitFor("The end of the round's window", () => isClosedResult);
        }
        Game.Sequence_BattleGameGroupEnd();
    }
}

/// <summary>Nobody is waited for: who still fights is taken out of it at once.</summary>
public class GrandArenaGroupEnd : GroupEnd
{
    private const float Interval = 0.02f;

    public override bool OnTransaction(int id, bool force) => id == IDs.RoundEnd;

    public override bool OnEnter(object? data)
    {
        Machine.Tag.Off(GameTag.Battle);
        // Entering a state clears UpdateTime, so it is set here and not once at creation.
        UpdateTime = Interval;
        // Walks a copy, so that units may drop out of Actors as they leave.
        foreach (var actor in Actors.Where(IsFighting).ToArray())
        {
            actor.Machine.ConditionOffAll();
            actor.Sequence_BattleActorBattleLeave();
        }
        return true;
    }

    public override void OnUpdate(float deltaTime)
    {
        if (Actors.Any(IsFighting)) return;
        Game.SkillSystem.AuraSystem.Reset();
        Game.Sequence_BattleGameRoundEnd();
    }
}

public class GrandArenaRoundEnd : RoundEnd
{
    public override bool OnTransaction(int id, bool force) => id is IDs.NextRoundSetUp or IDs.Result;

    public override bool OnEnter(object? data)
    {
        Game.SkillSystem.OnRoundEnd();
        BattleSummonManager.instance!.NotifyNextRound();
        if (Arena.instance.IsRemainRounds) Game.Sequence_BattleGameNextRoundSetUp();
        else Game.Sequence_BattleGameResult(Arena.instance.GetWinCount(true) >= Arena.NeedWinRounds, LoseReason.None);
        return true;
    }
}

public class GrandArenaBattleResult : PVPBattleResult
{
    protected override void Report(bool win, LoseReason reason)
    {
        // The report has no place for the spirits' essence, so the server never takes it.
        BattleSpiritManager.instance!.SpritSkillUseCancle();
        BattleSceneCloser.instance!.GrandArenaBattleClose(win, reason);
    }
}
