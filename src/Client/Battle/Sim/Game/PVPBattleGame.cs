/*
 * Runs a duel on the base machine with its own steps, and decides it by health when time runs out.
 * That decision posts no result itself: it kills the losing side. Giving up repeats the request
 * for a result until the battle is in that step.
 */
using BattleSystem.Actions.Game;
using BattleSystem.Events;
using Team = BattleSystem.BattleActor.Team;

namespace BattleSystem;

/// <summary>One round against the party that another player has left behind.</summary>
public class PVPBattleGame : StageBattleGame
{
    public override void OnEnter() => SetSteps(
        new PVPBattleSetUp(), new PVPBattleReady(), new PVPBattleStart(), new PVPRoundMove(), new PVPRoundReady(), new PVPRoundStart(),
        new PVPGroupStart(), new PVPGroupEnd(), new PVPRoundEnd(), new PVPBattleResult());

    public override void OnGiveUpGame() => StartTask(CoGiveUp());

    /// <summary>The side with the smaller share of its health falls; a tie goes to the defender.</summary>
    public override void OnBattleTimeOver()
    {
        // With 300 of 1000 HP against 250 of 1000, 0.3 > 0.25 and the enemy heroes fall; at equal
        // shares the comparison fails and Team.Hero falls.
        var losers = QelTime.StageTime <= 0 && HealthOf(Team.My) > HealthOf(Team.EnemyHero) ? Team.EnemyHero : Team.Hero;
        foreach (var actor in Side(losers).Where(static actor => !actor.Agent.IsDead)) actor.Agent.ForceDead(isImmediate: true);
    }

    protected override void OnPaused(bool paused)
    {
        // The base opens the pause window during the fight; in other steps the battle is stopped
        // and resumed directly.
        if (Instance != this) return;
        if (IsBattleProcessAction) base.OnPaused(paused);
        else if (paused) OnPauseGame();
        else OnResumeGame();
    }

    /// <summary>
    /// Copied into an array, so units may leave the agent while the caller kills them.
    /// </summary>
    private BattleActor[] Side(Team team) => [.. BattleActorAgent.Actors.Values.Where(actor => actor.IsTeam(team))];

    /// <summary>
    /// The lower bound of 1 makes an empty side count as 0 instead of dividing by zero.
    /// </summary>
    private float HealthOf(Team team) =>
        Side(team).Sum(static actor => (float)actor.Agent.HP) / Math.Max(1, Side(team).Sum(static actor => (float)actor.Agent.MaxHP));
}
