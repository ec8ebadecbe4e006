using System.Numerics;
using BattleSystem;
using Host;

// Whoever leads has the stage: with a blow by hand he is at his target, and everybody else who is near it steps aside, off the way between
// the two, so that no other weapon seems to have struck.
public partial class ElbowRoom
{
    // Between a bystander and whoever is struck, and between him and the way there.
    private const float ClearOfPrey = 1.4f, ClearOfMate = 0.4f, ClearOfWay = 0.6f, ClearOfLeader = 0.9f, FarthestYield = 2.8f;
    private const float YieldPace = 14;

    // Whoever comes nearer to the eye becomes larger than those who count.
    private const float Nearwards = 0.4f, OwnSide = 0.5f;

    // Of more victims none is touched.
    private const int MostTouched = 2;

    // Figures in the picture, with their weapons and hats.
    private const float WithWeapon = 1.55f, WithHat = 1.12f;

    // So far whoever strikes from afar bends towards his target.
    private const float BendsOver = 0.35f;

    private readonly List<Fighter> victims = [];

    // Whom the leader strikes or is about to; nobody while he helps.
    private Fighter? SeeVictims()
    {
        victims.Clear();
        if (DamagePlotter.instance is not { Told: { } leader } numbers || Find(leader) is not { DeadFor: 0, Guest: null } by) return null;
        if (numbers.Blow.Prey is { } prey) Add(prey);
        else
            for (int i = 0; i < leader.MeantFor.Count; i++) Add(leader.MeantFor[i]);
        // The one before comes first, and stays there.
        if (victims.Count != MostTouched) return by;
        bool isSecond = victims[1].Depth < victims[0].Depth;
        if (LeapBy(by) is { IsBack: false } leap && victims.Contains(leap.Prey)) isSecond = leap.Prey == victims[1];
        if (isSecond) victims.Reverse();
        return by;

        void Add(ZORBattleObject unit)
        {
            if (Find(unit) is { Guest: null } victim && victim.IsFoe != by.IsFoe && !victims.Contains(victim)) victims.Add(victim);
        }
    }

    private void ComeToGrips()
    {
        var by = SeeVictims();
        if (DamagePlotter.instance is not { Told: { } leader }) return;
        Leap? own = null;
        // Whoever means two sets out from his own place, so that one sees both arrows, and comes with the blow.
        bool comes = victims.Count == 1 || leader.HasStruck || by != null && LeapBy(by) is { IsBack: false, IsStriking: true };
        if (by is { Leaps: true, Holds: false } && victims.Count is > 0 and <= MostTouched && comes && !leader.Dares)
            own = Begin(by, victims[0], leader, victims.Count > 1 ? victims[1] : null);
        foreach (var leap in leaps)
        {
            if (leap.By == by && (comes || victims.Count == 0)) continue;
            // Who is struck where he has come to waits there for it.
            if (own is { Stays: true } && leap.By == own.Prey) leap.Linger();
            else leap.TurnBack();
        }
    }

    private void StepAside(float share)
    {
        var by = DamagePlotter.instance is { Told: { } leader } ? Find(leader) : null;
        if (by is { Leaps: false } && victims.Count > 0)
        {
            float side = SideOf(by, victims[0]);
            by.Swing += across * (side * MathF.Max(0, BendsOver - side * (Vector3.Dot(by.Swing, across) + by.Thrown)));
        }
        // While a hero leads the ground only warns.
        bool isMarked = IsRaid && by is not { IsFoe: false } && GroundMark.Visible.Any(static mark => mark.Body > 0 && mark.Tint.A > 0);
        foreach (var fighter in fighters)
        {
            var way = Vector3.Zero;
            if (by != null && fighter != by && fighter is { DeadFor: 0, Guest: null, Holds: false })
                way = victims.Contains(fighter) ? WayTo(by, fighter) : WayOff(by, fighter);
            float nearer = -Vector3.Dot(way, Away);
            if (nearer > 0) way += Away * (nearer * (1 - Nearwards));
            float length = way.Length();
            if (length > FarthestYield) way *= FarthestYield / length;
            // Nobody leaves the picture for it.
            float aside = Vector3.Dot(way, across), at = (fighter.Across + fighter.Aside) / fighter.Size, side = edge / fighter.Size;
            way += across * (Math.Clamp(at + aside, MathF.Min(at, -side), MathF.Max(at, side)) - at - aside);
            if (isMarked && !fighter.IsFoe)
            {
                // Nor does anybody seem to stand beside the ground on which he will be struck.
                way = across * Vector3.Dot(way, across);
                if (CrossesEdge(fighter, fighter.Aside + Vector3.Dot(way, across) * fighter.Size)) way = default;
            }
            if (by != null && fighter != by && fighter is { DeadFor: 0, Guest: null, Holds: false } && !victims.Contains(fighter))
                way += StepOf(fighter);
            fighter.Yields = Vector3.Lerp(fighter.Yields, way, share);
        }
    }

    // Whoever strikes two at once comes to the first, and the other comes along.
    private Vector3 WayTo(Fighter by, Fighter victim)
    {
        if (LeapBy(by) is not { Second: { } second, IsBack: false } leap || victim != second) return default;
        var apart = (ShownOf(by.Stands, by) + leap.Whole - ShownOf(victim.Stands, victim)) with { Y = 0 };
        float left = apart.Length() - GapOf(by, victim);
        var way = left > 0 ? Vector3.Normalize(apart) * left : default;
        // He stands behind the first, not behind his back in the picture.
        float side = leap.End.Side, beside = BodyOf(victim) + BodyOf(leap.Prey);
        float past = side * Vector3.Dot(ShownOf(victim.Stands, victim) + way - ShownOf(leap.Prey.Stands, leap.Prey), across);
        return way + across * (side * MathF.Max(0, beside - past));
    }

    private Vector3 WayOff(Fighter by, Fighter fighter)
    {
        var way = Vector3.Zero;
        var stands = ShownOf(fighter.Stands, fighter) with { Y = 0 };
        var from = (ShownOf(by.Stands, by) + (LeapBy(by)?.Whole ?? default)) with { Y = 0 };
        if (LeapBy(by) is { IsBack: false }) way += Out(from, by.Radius + ClearOfLeader);
        foreach (var victim in victims)
        {
            var to = (ShownOf(victim.Stands, victim) + victim.Yields) with { Y = 0 };
            way += Out(to, victim.Radius + (fighter.IsFoe == victim.IsFoe ? ClearOfMate : ClearOfPrey));
            if (victims.Count > MostTouched) continue;
            var line = to - from;
            float along = Math.Clamp(Vector3.Dot(stands - from, line) / MathF.Max(line.LengthSquared(), Least), 0, 1);
            if (along is > 0 and < 1) way += Out(from + line * along, ClearOfWay, ownSide: 0);
        }
        return way;

        Vector3 Out(Vector3 point, float room, float ownSide = OwnSide)
        {
            var apart = stands - point;
            float length = apart.Length(), missing = fighter.Radius + room - length;
            if (missing <= 0) return default;
            // Rather to his own side.
            apart += across * ((fighter.IsFoe ? front : -front) * ownSide);
            return apart.Normalized() * missing;
        }
    }

    // Two of a kind in one another would seem to be one.
    private static bool AreAlike(Fighter a, Fighter b) => a.IsFoe && b.IsFoe && a.Wide > 0 && a.Wide == b.Wide;

    // In the picture, in metres at the usual depth.
    private (float Across, float Half, float Low, float High, float Depth) FrameOf(Transform eye, Fighter fighter, Vector3 way)
    {
        var feet = ShownOf(fighter.Stands, fighter) + way + new Vector3(0, fighter.Hover, 0);
        var (foot, head) = (Seen(eye, feet), Seen(eye, feet + new Vector3(0, fighter.Top * fighter.Grown * WithHat, 0)));
        float size = UsualDepth / foot.Z, across = foot.X * UsualDepth + Vector3.Dot(fighter.Swing, this.across) * size;
        float half = MathF.Max(SlimOf(fighter) * WithWeapon, MathF.Max(fighter.Wide, fighter.Girth)) * fighter.Grown;
        return (across, half * size, foot.Y * UsualDepth, head.Y * UsualDepth, foot.Z);
    }
}
