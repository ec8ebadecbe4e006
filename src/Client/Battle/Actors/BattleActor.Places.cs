using System.Collections;
using System.Numerics;
using Host;
using Qel.Shared;
using ActionId = BattleSystem.Actions.Actor.IDs;
using ActorTag = BattleSystem.Tags.Actor.IDs;

namespace BattleSystem;

// Who may stand where, so that attackers spread around their target.
public partial class BattleActor
{
    internal const float SnapRadius = 5;
    internal static readonly Vector3 Nowhere = new(float.NegativeInfinity);
    private const float OverlapRate = 0.8f, RoundMoveOverlapRate = 1.2f, SnapTolerance = 0.1f, LongestSearch = 1.5f;

    private BattleActorAgent? searchingIn;

    /// <summary>How long it has stood in another's way. Summed up, for a difference of times would depend on how long the game has
    /// run.</summary>
    private float? crowdedFor;

    public StepTask? FindDestinationCoroutine { get; set; }

    private static float RaidOverlapRate => DesignConfig.GlobalDataConfig.Config.raidHeroPositionOverlapRate;
    private static float OccupancyRate => BattleMode.IsRaid ? OverlapRate * RaidOverlapRate : OverlapRate;

    /// <summary>Those who are never in this actor's way: in raids the parties walk through each other.</summary>
    internal Team Passable => Team.Spirit | Team.Natural | BattleMode.Type switch
    {
        DungeonType.Raid or DungeonType.Guild_Raid => Team.AllyHero,
        DungeonType.WorldRaid when IsTeam(Team.Hero) => Team.SubHero,
        DungeonType.WorldRaid when IsTeam(Team.SubHero) => Team.Hero,
        _ => Team.None,
    };

    public Vector3 GetDestinationOrPosition() => Machine.IsInAction(ActionId.BattleMove) ? Vehicle.Destination : Transform.Position;

    public bool PossessActorPosition(Vector3 position, BattleActor actor, float radiusRate) =>
        !actor.Has(ActorTag.IsDead) && Apart(actor.GetDestinationOrPosition(), position) < (actor.Agent.Radius + Agent.Radius) * radiusRate;

    /// <summary>Whether another actor stands on a point or heads for it.</summary>
    public bool PossessPosition(Vector3 position, BattleActor? target = null)
    {
        var (rate, passable) = (OccupancyRate, Passable);
        foreach (var other in BattleGame.Instance!.BattleActorAgent.Actors.Values)
        {
            if (!IsObstacle(other, passable) || other.Has(ActorTag.IsDead) || other.Has(ActorTag.ForDirecting)) continue;
            other.ReportIfHidden(nameof(PossessPosition));
            if (PossessActorPosition(position, other, rate)) return true;
        }
        return false;
    }

    /// <summary>Who stands in another's way looks for a free place before he strikes. Where there is none he strikes from where he
    /// is.</summary>
    public bool LooksForRoom()
    {
        if (PossessPosition(Transform.Position)) return (crowdedFor ??= 0) < LongestSearch;
        crowdedFor = null;
        return false;
    }

    /// <summary>Whether another actor wins a point: the longer range gives way, and among equals the one who is farther from it.</summary>
    public bool PossessDestination(Vector3 destination, BattleActor? target, out BattleActor? overlap)
    {
        var (rate, passable) = (OccupancyRate, Passable);
        foreach (var other in BattleGame.Instance!.BattleActorAgent.Actors.Values)
        {
            if (!IsObstacle(other, passable)) continue;
            other.ReportIfHidden(nameof(PossessDestination));
            if (!PossessActorPosition(destination, other, rate)) continue;
            float mine = Agent.AttackRange, his = other.Agent.AttackRange;
            if (mine < his || (mine == his && Apart(Transform.Position, destination) <= other.WayLeft)) continue;
            overlap = other;
            return true;
        }
        overlap = null;
        return false;
    }

    /// <summary>Moves a point of the ring around a target past one obstacle.</summary>
    /// <param name="isFind">The obstacle forced a detour, or the point was lost already.</param>
    /// <param name="outArea">The detour had to be pulled back onto the ground.</param>
    public Vector3 CalcDestination(
        bool isRight,
        float dist,
        Vector3 destination,
        BattleActor actor,
        Vector3 targetPos,
        out bool isFind,
        out bool outArea
    )
    {
        isFind = outArea = false;
        if (actor.Has(ActorTag.IsDead)) return destination;
        if (IsNowhere(destination))
        {
            isFind = true;
            return destination;
        }
        if (PossessActorPosition(destination, actor, 1) && Apart(Transform.Position, destination) >= actor.WayLeft)
        {
            float rate = BattleMode.IsRoomRaid ? RaidOverlapRate : 1;
            isFind = BattleUtil.FindNewDestPos(
                isRight,
                targetPos,
                actor.GetDestinationOrPosition(),
                rate * actor.Agent.Radius,
                rate * Agent.Radius,
                dist,
                destination,
                out var detour
            );
            if (isFind) destination = detour;
        }
        if (!BattleMode.HasRaidTrigger && WalkGround.Blocked(destination, targetPos, out var edge, Vehicle.AreaMask))
        {
            outArea = isFind;
            return edge;
        }
        if (!WalkGround.Nearest(destination, out var onGround, SnapRadius, Vehicle.AreaMask)) return Nowhere;
        outArea = isFind && Apart(onGround, destination) > SnapTolerance;
        return onGround;
    }

    /// <summary>Counts the heroes who come after this one in the player's party and stand on a point. The leader never gives way.</summary>
    public bool RoundMoveOverlapPosition(Vector3 position, out int overlapCount)
    {
        overlapCount = 0;
        if (BattleGame.Instance == null || Qel.Logics.Battle.instance.GetMyInfo()?.Heroes is not { } heroes) return false;
        int mine = PlaceOf(this);
        if (mine < 1) return false;
        foreach (var other in BattleGame.Instance.BattleActorAgent.Actors.Values)
        {
            if (other == this || !other.SceneObject.ActiveInHierarchy || other.Has(ActorTag.ForDirecting)) continue;
            if (PlaceOf(other) > mine && PossessActorPosition(position, other, RoundMoveOverlapRate)) overlapCount++;
        }
        return overlapCount > 0;

        int PlaceOf(BattleActor actor)
        {
            for (int i = 0; i < heroes.Count; i++)
            {
                if (heroes[i]?.HeroId == actor.Agent.HeroId) return i;
            }
            return -1;
        }
    }

    /// <summary>Looks for a place beside the target and sets out for it. Outside duels in real time only one actor searches in a
    /// frame.</summary>
    public void CheckBattleMove(BattleActor target, bool isFocus)
    {
        if (BattleGame.Instance == null) return;
        if (BattleMode.Type == DungeonType.Competition) MoveTowards(BattleGame.Instance.BattleActorAgent, target, isFocus);
        else FindDestinationCoroutine ??= StartTask(CoCheckBattleMove(target, isFocus));
    }

    public IEnumerator CoCheckBattleMove(BattleActor target, bool isFocus)
    {
        var registry = searchingIn = BattleGame.Instance!.BattleActorAgent;
        while (registry.CheckDestination) yield return null;
        registry.CheckDestination = true;
        MoveTowards(registry, target, isFocus);
        yield return null;
        registry.CheckDestination = false;
        FindDestinationCoroutine = null;
    }

    public void StopBattleMoveCoroutine()
    {
        if (FindDestinationCoroutine == null) return;
        StopTask(FindDestinationCoroutine);
        FindDestinationCoroutine = null;
        searchingIn!.CheckDestination = false;
    }

    internal static bool IsNowhere(Vector3 point) => float.IsNegativeInfinity(point.Y);

    internal static float Apart(Vector3 a, Vector3 b) => new Vector2(a.X - b.X, a.Z - b.Z).Length();

    internal bool IsObstacle(BattleActor other, Team passable) =>
        !ReferenceEquals(other, this) && !other.IsTeam(passable) && other.Has(ActorTag.Battle);

    private float WayLeft => Apart(Transform.Position, GetDestinationOrPosition());

    private void MoveTowards(BattleActorAgent registry, BattleActor target, bool isFocus)
    {
        if (BattleGame.Instance == null || !registry.FindDestination(this, target, out var place)) return;
        if (PossessDestination(place, target, out var winner) && !registry.FindDestination(this, target, winner!, out place)) return;
        Sequence_BattleActorBattleMove(place, target.Guid, isFocus);
    }

    private void ReportIfHidden(string test)
    {
        if (!SceneObject.ActiveInHierarchy) QelDebug.LogError($"{test} [{Name}] Battle tag On but activeInHierarchy false");
    }
}
