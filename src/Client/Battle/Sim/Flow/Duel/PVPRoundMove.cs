/*
 * Walks both sides of a duel to their places in one coroutine and then asks for the round-ready
 * step. It has two legs, a departure and a move, and each ends when the two reach counters in the
 * shared battle info add up to the number of units. The counters are raised elsewhere, so they are
 * zeroed before the orders of each leg go out. Leaving the step stops the coroutine and the
 * footsteps and starts the stage time.
 */
using System.Collections;
using Host;
using Team = BattleSystem.BattleActor.Team;

namespace BattleSystem.Actions.Game;

/// <summary>Both parties walk up to each other.</summary>
public class PVPRoundMove : RoundMove
{
    private StepTask? walk;

    /// <summary>The opponent's is the next one.</summary>
    protected virtual int OwnTrigger => 0;
    protected virtual long OpponentId => Qel.Logics.OccupyPvP.instance.SelectedPVPPlayerId;

    public override bool OnTransaction(int id, bool force) => true;

    public override bool OnEnter(object? data)
    {
        walk = Game.StartTask(MoveBattleHero());
        return true;
    }

    public override void OnLeave()
    {
        OnRelease();
        OnStopSound();
        RunStageTime(true);
    }

    public override void OnRelease() => walk?.Stop();

    private IEnumerator MoveBattleHero()
    {
        yield return BattleScreens.Unveil();
        // The copy fixes who gets orders and how many arrivals are awaited, even if units join or
        // go meanwhile.
        var everybody = Actors.ToArray();
        foreach (var actor in everybody) yield return Game.WaitFor("A hero's freedom to move", () => actor.Has(Tags.Actor.IDs.EnableMove));

        Info.reachHeroCount = Info.reachEnemyCount = 0;
        foreach (var actor in everybody) actor.Sequence_BattleActorRoundMove(RoundMoveData.Status.Start);
        yield return Game.WaitFor("The parties' departure", HaveAllReached);

        Info.reachHeroCount = Info.reachEnemyCount = 0;
        OnPlaySound();
        Send(everybody.Where(static actor => actor.IsTeam(Team.Hero) || actor.IsTeam(Team.Spirit)), OwnTrigger, Qel.Logics.User.MyId);
        Send(everybody.Where(static actor => actor.IsTeam(Team.EnemyHero)), OwnTrigger + 1, OpponentId);
        yield return Game.WaitFor("The parties' arrival", HaveAllReached);
        Game.Sequence_BattleGameRoundReady();

        // The sides are summed, so with five units on each it takes ten arrivals, in whatever
        // order they come.
        bool HaveAllReached() => Info.reachHeroCount + Info.reachEnemyCount >= everybody.Length;
    }

    /// <summary>
    /// The trigger must exist and have at least one place. Spirits stand on the last one and use up
    /// no turn; the others take places in order and wrap round, so with five places the sixth hero
    /// shares the first.
    /// </summary>
    private static void Send(IEnumerable<BattleActor> side, int trigger, long userId)
    {
        var places = Level.GetRoundTrigger(trigger)!.GetHeroPositions(userId);
        int next = 0;
        foreach (var actor in side)
            actor.Sequence_BattleActorRoundMove(
                actor.IsTeam(Team.Spirit) ? places[^1] : places[next++ % places.Count],
                RoundMoveData.Status.Move
            );
    }
}
