using System.Collections;
using Host;
using Team = BattleSystem.BattleActor.Team;

namespace BattleSystem.Actions.Game;

/// <summary>Both parties walk up to each other.</summary>
public class PVPRoundMove : RoundMove
{
    private StepTask? walk;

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
        var everybody = Actors.ToArray();
        foreach (var actor in everybody) yield return Game.WaitFor("A hero's freedom to move", () => actor.Has(Tags.Actor.IDs.EnableMove));

        Info.reachHeroCount = Info.reachEnemyCount = 0;
        foreach (var actor in everybody) actor.Sequence_BattleActorRoundMove(RoundMoveData.Status.Start);
        yield return Game.WaitFor("The parties' departure", HaveAllReached);

        Info.reachHeroCount = Info.reachEnemyCount = 0;
        OnPlaySound();
        Send(everybody.Where(static actor => actor.IsTeam(Team.Hero)), 0, Qel.Logics.User.MyId);
        Send(everybody.Where(static actor => !actor.IsTeam(Team.Hero)), 1, Qel.Logics.OccupyPvP.instance.SelectedPVPPlayerId);
        yield return Game.WaitFor("The parties' arrival", HaveAllReached);
        Game.Sequence_BattleGameRoundReady();

        bool HaveAllReached() => Info.reachHeroCount + Info.reachEnemyCount >= everybody.Length;
    }

    private static void Send(IEnumerable<BattleActor> side, int trigger, long userId)
    {
        var places = Level.GetRoundTrigger(trigger)!.GetHeroPositions(userId);
        foreach (var (i, actor) in side.Index()) actor.Sequence_BattleActorRoundMove(places[i % places.Count], RoundMoveData.Status.Move);
    }
}
