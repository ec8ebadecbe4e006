/*
 * Picks the point on a ring around a target where an attacker is to stand. Both FindDestination
 * overloads go through Search: StartOf gives the ring's radius and a first point, ObstaclesOf
 * collects the actors whose bodies reach that far, and two sweeps push the point past them in
 * opposite directions. Choose then ranks the two results. The obstacle list is one shared buffer,
 * so a search must finish before the next one begins on the same object.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Host;
using static BattleSystem.BattleActor;
using ActionId = BattleSystem.Actions.Actor.IDs;
using ActorTag = BattleSystem.Tags.Actor.IDs;

namespace BattleSystem;

// A place on the ring around a target: on the attacker's side, or beside those who are there already.
public partial class BattleActorAgent
{
    private const float ArrivalTolerance = 0.01f;

    private readonly List<AngleBattleActor> sortByAngleBattleActors_ = new(20);

    public readonly record struct AngleBattleActor(float Angle, BattleActor BattleActor);

    /// <summary>A point that is pushed around the ring in one direction, obstacle by obstacle.</summary>
    private struct Sweep(bool isRight, Vector3 start)
    {
        public Vector3 Point = start;
        public int Detours, Corrections;

        public readonly bool IsLost => IsNowhere(Point);

        /// <summary>
        /// Must run on the variable itself, because a copy of this struct would keep the new point
        /// and counts to itself.
        /// </summary>
        public void Pass(BattleActor owner, BattleActor obstacle, Vector3 centre, float ring)
        {
            Point = owner.CalcDestination(isRight, ring, Point, obstacle, centre, out bool detour, out bool corrected);
            if (detour) Detours++;
            if (corrected) Corrections++;
        }
    }

    /// <returns>False when there is no place, or the owner stands on it already.</returns>
    public bool FindDestination(BattleActor owner, BattleActor? target, out Vector3 destination) =>
        Search(owner, target, null, out destination);

    /// <summary>Looks for another place, after another actor has won the first one.</summary>
    public bool FindDestination(BattleActor owner, BattleActor? target, BattleActor overlap, out Vector3 destination) =>
        Search(owner, target, overlap, out destination);

    private bool Search(BattleActor owner, BattleActor? target, BattleActor? overlap, out Vector3 destination)
    {
        destination = Nowhere;
        if (target == null)
            return false;
        Vector3 centre = target.Transform.Position,
            from = owner.Transform.Position;
        // The ring keeps this radius even if the start is moved below, while ObstaclesOf measures
        // its reach from the moved point.
        var start = StartOf(owner, target, out float ring);
        // Only a first search against a target who is no raid boss tests the line to the centre.
        // Otherwise, or if that line is free, the start snaps to ground nearby; where that fails
        // the raw point is used.
        if (overlap == null && !target.IsTeam(Team.RaidBoss) && WalkGround.Blocked(start, centre, out var edge, Vehicle.AreaMask))
            start = edge;
        else if (WalkGround.Nearest(start, out var onGround, SnapRadius, Vehicle.AreaMask))
            start = onGround;
        else if (overlap == null)
            QelDebug.LogError(start);

        Sweep right = new(true, start),
            left = new(false, start);
        if (overlap != null)
        {
            // The winner of the first place is passed before the others, and ObstaclesOf leaves
            // him out so that he isn't passed twice.
            right.Pass(owner, overlap, centre, ring);
            left.Pass(owner, overlap, centre, ring);
        }
        var obstacles = ObstaclesOf(owner, overlap, centre, start - centre);
        for (int i = 0; i < obstacles.Length; i++)
        {
            // The list runs by rising angle, so the sweeps read it from opposite ends: with A, B
            // and C, right passes C, B, A and left passes A, B, C.
            right.Pass(owner, obstacles[^(i + 1)].BattleActor, centre, ring);
            left.Pass(owner, obstacles[i].BattleActor, centre, ring);
        }

        bool anyDetour = right.Detours + left.Detours > 0;
        destination = start;
        // Both ways are lost, so the answer is false although destination holds the start.
        if (anyDetour && right.IsLost && left.IsLost)
            return false;
        (destination, var other) =
            !anyDetour ? (start, start)
            : left.IsLost ? (right.Point, start)
            : right.IsLost ? (left.Point, start)
            : Choose(owner, right, left, start, again: overlap != null);
        // Nearer than the tolerance, the owner is there already: without a detour that means
        // false, with one he is sent to the second choice.
        if (Apart(destination, from) >= ArrivalTolerance)
            return !IsNowhere(destination);
        if (overlap != null && QelDebug.Tracing)
        {
            QelDebug.LogError(
                (anyDetour ? "찾아봤는데 찾은 목적지가 현재 자리와 같아서 다른자리 줌" : "Overlap Find")
                    + $" - findLeft :{left.Detours} , findRight : {right.Detours}, outLeft : {left.Corrections}, outRight : {right.Corrections}, "
                    + $"desLeft : {left.Point}, desRight : {right.Point}, current : {destination}"
            );
        }
        if (anyDetour)
            destination = other;
        return anyDetour;
    }

    /// <summary>Who is on his way already keeps his ring and his point.</summary>
    private static Vector3 StartOf(BattleActor owner, BattleActor target, out float ring)
    {
        Vector3 centre = target.Transform.Position, from = owner.Transform.Position;
        if (owner.Machine.IsInAction(ActionId.BattleMove))
        {
            ring = Apart(centre, owner.Vehicle.Destination);
            return owner.Vehicle.Destination;
        }
        float his = target.Agent.Radius, mine = owner.Agent.Radius;
        // As far out as the attack range allows, but not farther than he stands now, and not so
        // near that the bodies overlap. With radii 1 and 0.5 and range 3, the ring is 3.5 from a
        // distance of 10, 2 from 2, and 1.5 from 1.
        ring = MathF.Max(MathF.Min(his + owner.Agent.AttackRange - mine, Apart(from, centre)), his + mine);
        return BattleUtil.RotateDirection(centre, BattleUtil.CalcDirectionBetweenAngle(Vector3.UnitX, from - centre), ring);
    }

    /// <summary>Those who reach the ring, by their angle from the start.</summary>
    private ReadOnlySpan<AngleBattleActor> ObstaclesOf(BattleActor owner, BattleActor? overlap, Vector3 centre, Vector3 toStart)
    {
        var sorted = sortByAngleBattleActors_;
        sorted.Clear();
        var passable = owner.Passable;
        // An actor counts if his near edge lies within this reach. With the start 3.5 out and an
        // own radius of 0.5 it is 4: a body of radius 1 counts at 4.8 but not at 5.5.
        float reach = Apart(toStart, default) + owner.Agent.Radius;
        foreach (var other in Actors.Values)
        {
            if (ReferenceEquals(other, overlap) || !owner.IsObstacle(other, passable)) continue;
            if (!other.Has(ActorTag.EnableBeTarget) || !other.Has(ActorTag.EnableBeAttack)) continue;
            var place = other.GetDestinationOrPosition();
            if (reach < Apart(place, centre) - other.Agent.Radius) continue;
            float angle = BattleUtil.CalcDirectionBetweenAngle(toStart, place - centre);
            // Inserts from the back, so actors at the same angle stay in the order of Actors.
            int at = sorted.Count;
            while (at > 0 && sorted[at - 1].Angle > angle) at--;
            sorted.Insert(at, new(angle, other));
        }
        return CollectionsMarshal.AsSpan(sorted);
    }

    /// <summary>The side that stays on the ground, then the one with fewer detours, then the nearer one.</summary>
    private static (Vector3 Chosen, Vector3 Other) Choose(BattleActor owner, Sweep right, Sweep left, Vector3 start, bool again)
    {
        bool even = right.Corrections == left.Corrections && right.Detours == left.Detours;
        bool takeRight = even ? Apart(right.Point, owner.Transform.Position) < Apart(left.Point, owner.Transform.Position)
            : right.Corrections != left.Corrections ? right.Corrections < left.Corrections
            : right.Detours < left.Detours;
        // Overrides the ranking above: a side without detours gives way to the other, which must
        // have some, since Search calls this only after a detour. With 0 on the right and 2 on the
        // left, left is taken.
        if ((takeRight ? right : left).Detours == 0) takeRight = !takeRight;
        var (chosen, other) = takeRight ? (right.Point, left.Point) : (left.Point, right.Point);
        if (!again || !even) return (chosen, other);
        return owner.PossessPosition(chosen) ? (other, chosen) : (chosen, start);
    }
}
