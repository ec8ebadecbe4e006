/*
 * Walks the living party to its places for the coming round. MoveBattleHero waits until everyone
 * may move, sends the start order, waits for the departure, then sends the path and waits for the
 * arrival before it posts the round's ready step. Info.reachHeroCount serves both waits, so it is
 * reset between them. OnLeave stops the walk and wakes the conditions that OnEnter put to rest.
 */
using System.Collections;
using BattleSystem.Actions.Actor;
using BattleSystem.Tags.Actor;
using Host;
using QelNotify.Battle;
using ActorTag = BattleSystem.Tags.Actor.IDs;

namespace BattleSystem.Actions.Game;

/// <summary>The party walks along the level's path to its places in the next round. Its conditions rest meanwhile.</summary>
public class DungeonRoundMove : RoundMove
{
    /// <summary>
    /// Kept so that leaving or releasing the step can stop the task, which could otherwise post the
    /// next step later.
    /// </summary>
    private StepTask? walk;

    public override bool OnTransaction(int id, bool force) => true;

    public override bool OnEnter(object? data)
    {
        Info.reachHeroCount = Info.reachEnemyCount = 0;
        foreach (var actor in LivingAllies)
        {
            actor.Agent.UpdateHPBar();
            SetAwake(actor, false);
        }
        GameActionEvent.OnCurrentIDBroadCast();
        walk = Game.StartTask(MoveBattleHero());
        return true;
    }

    // Who gives up on the way leaves nobody waiting for his party.
    public override void OnLeave()
    {
        // The walk stops first, so it can't give further orders while the party is being woken.
        OnRelease();
        UIManager.CloseUI(eUIType.battle_BattleMoving);
        foreach (var actor in LivingAllies) SetAwake(actor, true);
        OnStopSound();
    }

    public override void OnRelease() => walk?.Stop();

    protected virtual IEnumerator MoveBattleHero()
    {
        while (Info.roundIdx == 0 && Qel.Scene.SceneManager.instance is { transaction: true }) yield return null;
        // A hero who dies during the wait counts as done; otherwise he would hold up the whole
        // party.
        foreach (var actor in LivingAllies)
            yield return Game.WaitFor("A hero's freedom to move", () => !IsAlive(actor) || actor.Machine.Tag.IsOn(ActorTag.EnableMove));

        // Fixed here so that the departure is measured against the same heroes who get the order.
        var party = LivingAllies;
        foreach (var actor in party) actor.Sequence_BattleActorRoundMove(RoundMoveData.Status.Start);
        if (Info.roundIdx > 0) BattleHeroManager.instance!.NotifyNextRoundRecoverEffect();
        BattleScreens.Follow(BattleHeroManager.instance!.GetFirstPartyPositionHero());
        BattleScreens.TellWayOn();
        PlayBattleUIAnimation.OnPlayAnimation(uBattleMain.eUIAnimationType.AllHide);
        yield return Game.WaitFor("The party's departure", () => Info.reachHeroCount >= party.Length);

        // Three departed heroes leave the counter at 3; without the reset the arrival of three
        // would be taken as done at once.
        Info.reachHeroCount = 0;
        int moveHeroCount = SendParty();
        OnPlaySound();
        bool paused = false, isThere = false;
        yield return Game.WaitFor("The party's arrival", () =>
        {
            // The sound is touched only when the pause changes, not at each check.
            if (paused != Info.BattlePause) SetQuiet(paused = Info.BattlePause);
            // The first to arrive closes the moving screen and, if no boss is present, shows the
            // fight's display; the wait itself goes on for the rest.
            if (!isThere && Info.reachHeroCount > 0 && !paused)
            {
                isThere = true;
                UIManager.CloseUI(eUIType.battle_BattleMoving);
                // A boss presents himself first.
                if (!Actors.Any(static actor => actor.Agent is BattleMonster { IsBoss: true })) BattleScreens.ShowFight();
            }
            return Info.reachHeroCount >= moveHeroCount;
        });
        OnResumeSound();
        OnStopSound();
        TellStep();
        yield return null;
        yield return WaitOutPause();
        Game.Sequence_BattleGameRoundReady();
    }

    /// <summary>All go the same way, and at its end each to his own place.</summary>
    private int SendParty()
    {
        // The round must have a trigger here; a level without one would throw.
        var places = Level.GetRoundTrigger(Info.roundIdx)!.GetHeroPositions(Qel.Logics.User.MyId);
        var path = Level.GetRoundPath(Info.roundIdx);
        var party = LivingAllies;
        foreach (var actor in party)
        {
            // A hero's HeroPos is his index, and any other ally takes the last place: of four
            // places, HeroPos 1 gets the second and a spirit the fourth.
            var place = actor.Agent is BattleHero hero ? places[hero.HeroPos] : places[^1];
            actor.Sequence_BattleActorRoundMove(
                [.. path, new MoveInfo { moveType = MoveInfo.Walk, destPos = place }],
                RoundMoveData.Status.Move
            );
        }
        // The number of orders given, which is how many arrivals the caller waits for.
        return party.Length;
    }

    private static void SetQuiet(bool quiet)
    {
        if (quiet) OnPauseSound();
        else OnResumeSound();
    }
}
