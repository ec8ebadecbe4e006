/*
 * Keeps the actors of a battle by guid and answers who can be found, who is hostile and who is
 * nearest. Lookups and searches share the filters CanBeChosen and IsEnemy and the distance in Gap,
 * so a change there reaches several of them at once. Actors stay in the registry after death,
 * which is why the filters test for it. FleeMove, in contrast, rewrites a walker's velocity.
 */
using System.Numerics;
using Host;
using Qel.Shared;
using ActorTag = BattleSystem.Tags.Actor.IDs;
using Team = BattleSystem.BattleActor.Team;

namespace BattleSystem;

/// <summary>The actors of one battle, the fallen ones too. Ties in all searches go to the actor who comes first here.</summary>
public partial class BattleActorAgent(BattleGame game) : Events.IEventProc
{
    private const float FleeMargin = 0.2f;

    public BattleGame Game { get; set; } = game;
    public Dictionary<int, BattleActor> Actors { get; } = [];

    /// <summary>Somebody has searched for a destination in this frame.</summary>
    public bool CheckDestination { get; set; }

    /// <summary>
    /// Empties the registry only; the actors themselves are not reset.
    /// </summary>
    public void Reset() => Actors.Clear();

    /// <summary>
    /// Returns the fallen too; FindAliveActor and FindValidTarget are stricter.
    /// </summary>
    public BattleActor? Find(int guid) => Actors.TryGetValue(guid, out var actor) ? actor : null;

    public static BattleActor? FindActor(int guid) => BattleGame.Instance == null ? null : BattleGame.Instance.BattleActorAgent.Find(guid);

    public BattleActor? FindAliveActor(int guid) => Actors.TryGetValue(guid, out var actor) && CanBeChosen(actor) ? actor : null;

    public BattleActor? FindValidTarget(int guid) =>
        Actors.TryGetValue(guid, out var actor) && CanBeChosen(actor) && actor.Has(ActorTag.EnableBeAttack) ? actor : null;

    /// <summary>Who has taunted the actor, as long as he lives.</summary>
    public BattleActor? GetFocusObject(BattleActor actor)
    {
        int guid = actor.ConditionStatus.FocusCasterGuid;
        var focus = guid == BattleActor.Params.NoTarget ? null : Find(guid);
        return focus != null && !focus.Agent.IsDead ? focus : null;
    }

    /// <summary>On the ground, up to the target's body; negative within it.</summary>
    public static float GetDist(BattleActor actor, BattleActor target) => Gap(actor.Transform.Position, target);

    public static bool CheckAgressive(BattleActor actor, BattleActor target)
    {
        // Two allies are no foes, nor is an enemy to another enemy or to a spirit; other pairs are
        // hostile.
        bool hostile =
            !(actor.IsTeam(Team.Ally) && target.IsTeam(Team.Ally))
            && !(actor.IsTeam(Team.Enemy) && target.IsTeam(Team.Enemy | Team.Spirit));
        // MindControl on the actor turns the result round: allies become hostile to him, and his
        // real foes don't count.
        return hostile != actor.Has(ActorTag.MindControl);
    }

    /// <summary>The nearest enemy within a distance. Those who can't be attacked count only when there is nobody else at all.</summary>
    public BattleActor? FindEnemy(BattleActor actor, float limitDistance)
    {
        bool deathMatch = BattleMode.Type == DungeonType.DeathMatch;
        // A death match ignores the limit. Elsewhere the strict comparison below leaves out an
        // enemy exactly at the limit.
        float nearest = deathMatch ? float.MaxValue : limitDistance, nearestSpared = nearest;
        BattleActor? best = null, spared = null;
        bool anyAttackable = false;
        var from = actor.Transform.Position;
        foreach (var other in Actors.Values)
        {
            if (!IsEnemy(actor, other) || (deathMatch && !MeetsInStage(actor, other))) continue;
            float distance = Gap(from, other);
            if (other.Has(ActorTag.EnableBeAttack))
            {
                // Set even for an enemy out of reach. With a limit of 5, an attackable one at 8
                // and a spared one at 3, the result is null, not the spared one.
                anyAttackable = true;
                if (distance < nearest) (best, nearest) = (other, distance);
            }
            else if (distance < nearestSpared) (spared, nearestSpared) = (other, distance);
        }
        return anyAttackable ? best : spared;
    }

    /// <summary>
    /// Unlike FindEnemy, this has no limit, no fallback to those who can't be attacked, and no
    /// regard for the stages of a death match.
    /// </summary>
    public BattleActor? FindEnemyNear(BattleActor actor)
    {
        BattleActor? best = null;
        float nearest = float.PositiveInfinity;
        var from = actor.Transform.Position;
        foreach (var other in Actors.Values)
        {
            if (!IsEnemy(actor, other) || !other.Has(ActorTag.EnableBeAttack)) continue;
            float distance = Gap(from, other);
            if (distance < nearest) (best, nearest) = (other, distance);
        }
        return best;
    }

    public Vector3 CalcTeamCenterPosition(Team team)
    {
        var (sum, count) = (Vector3.Zero, 0);
        foreach (var actor in Actors.Values)
        {
            if (actor.IsTeam(team) && !actor.Has(ActorTag.IsDead)) (sum, count) = (sum + actor.Transform.Position, count + 1);
        }
        // Nobody alive in the team gives the zero vector instead of a division by zero.
        return count == 0 ? sum : sum / count;
    }

    /// <summary>Bends a walker's way around those who overlap him in front, but never so far that he turns back.</summary>
    public void FleeMove(BattleActor actor, Team fleeTeam)
    {
        var walker = actor.Vehicle.NavAgent;
        // Without a velocity there is no direction to bend.
        if (walker == null || walker.Velocity == Vector3.Zero) return;
        Vector3 ahead = walker.Velocity.Normalized(), way = ahead, from = actor.Transform.Position;
        foreach (var other in Actors.Values)
        {
            if (other == actor || !other.IsTeam(fleeTeam) || other.Has(ActorTag.IsDead)) continue;
            var towards = other.Transform.Position - from;
            if (towards.Length() >= actor.Agent.Radius + other.Agent.Radius + FleeMargin || Vector3.Dot(ahead, towards) < 0) continue;
            // Adds the difference between the course and the direction to the other. Heading (1,
            // 0) with somebody towards (0.6, 0.8) gives (1.4, -0.8), away from him; somebody
            // straight ahead gives (1, 0), no bend.
            var bent = way + ahead - towards.Normalized();
            if (Vector3.Dot(way, bent) <= 0) continue;
            way = bent.Normalized();
            // The length becomes Speed, whatever the velocity was before.
            walker.Velocity = way * walker.Speed;
        }
    }

    private static float Gap(Vector3 from, BattleActor target) => BattleActor.Apart(from, target.Transform.Position) - target.Agent.Radius;

    private static bool CanBeChosen(BattleActor actor) =>
        actor.Has(ActorTag.Battle) && actor.Has(ActorTag.EnableBeTarget) && !actor.Has(ActorTag.IsDead);

    /// <summary>
    /// The last test matters under MindControl, where an ally counts as hostile to himself.
    /// </summary>
    private static bool IsEnemy(BattleActor actor, BattleActor other) =>
        CheckAgressive(actor, other) && !other.IsTeam(Team.Spirit) && CanBeChosen(other) && !ReferenceEquals(actor, other);

    /// <summary>A death match is several fights side by side.</summary>
    private bool MeetsInStage(BattleActor actor, BattleActor other)
    {
        // Without a stage nobody is met. An actor of no team meets everybody, an ally the stage's
        // enemy players, and others its ally players.
        if (Game.BattleInfo.GetBattleStage(actor) is not { } stage) return false;
        if (!actor.IsTeam(Team.All)) return true;
        foreach (var player in actor.IsTeam(Team.Ally) ? stage.enemyPlayers : stage.allyPlayers)
        {
            if (player.id == other.Param.UserID) return true;
        }
        return false;
    }
}
