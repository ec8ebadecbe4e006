using System.Numerics;
using BattleSystem;
using Host;

// The arrow from whoever leads begins at his edge and passes over the heads of those who stand between him and his target. What he sends
// flies the same way.
public partial class ElbowRoom
{
    // As shares of the way.
    private const float FlatArc = 0.12f, HighestArc = 0.3f, NearEnd = 0.14f;

    private const float ArcPace = 9, GiantsEdge = 0.8f, InGiant = 0.5f;

    private ZORBattleObject? pointing;

    private void ChooseArcs(Transform eye)
    {
        var leader = DamagePlotter.instance is { } numbers ? numbers.Told : null;
        bool isNew = leader != pointing;
        pointing = leader;
        if (Find(leader) is not { } by) return;
        float share = isNew ? 1 : MathF.Min(1, ArcPace * QelTime.DeltaTime);
        if (DamagePlotter.instance!.Blow.Prey is { } prey) Choose(prey);
        else
            for (int i = 0; i < leader!.MeantFor.Count; i++) Choose(leader.MeantFor[i]);

        void Choose(ZORBattleObject unit)
        {
            if (Find(unit) is { } to && to != by) to.Arc = float.Lerp(to.Arc, ArcOver(eye, by, to), share);
        }
    }

    private float ArcOver(Transform eye, Fighter by, Fighter to)
    {
        Vector3 start = MiddleOf(by), end = MiddleOf(to);
        var (first, last) = (Seen(eye, start), Seen(eye, end));
        float arc = FlatArc, length = (end - start).Length();
        if (MathF.Abs(last.X - first.X) < Least / UsualDepth || length < Least) return arc;
        foreach (var mate in fighters)
        {
            if (!IsInWay(mate, by, to)) continue;
            var feet = FeetOf(mate);
            var foot = Seen(eye, feet);
            float crosses = (foot.X - first.X) / (last.X - first.X);
            if (crosses is <= 0 or >= 1) continue;
            float share = Math.Clamp(crosses * first.Z / float.Lerp(last.Z, first.Z, crosses), NearEnd, 1 - NearEnd);
            var there = Seen(eye, Vector3.Lerp(start, end, share));
            float head = Seen(eye, feet + new Vector3(0, mate.Top * WithHat + OverHead + HalfShot / 2, 0)).Y;
            if (there.Y < foot.Y || there.Y > head) continue;
            arc = MathF.Max(arc, (head - there.Y) * there.Z / (eye.Up.Y * 4 * share * (1 - share) * length));
        }
        return MathF.Min(arc, HighestArc);
    }

    private Vector3 FeetOf(Fighter fighter) => ShownOf(fighter.Stands, fighter) + LeapOf(fighter) + new Vector3(0, fighter.Hover, 0);

    private Vector3 MiddleOf(Fighter fighter) => FeetOf(fighter) + new Vector3(0, fighter.Top * Half, 0);

    // Fighters are known already.
    private void BendArrow(Effect arrow)
    {
        if (arrow.Target is not { } end || arrow.GetComponentInParent<Glint>() is not { } whole) return;
        if (Find(whole.battleObject_) is not { } by || HolderOf(end) is not { } holder || nodes[holder].Owner is not { } to) return;
        // It begins at him, also when he has been thrown far from his place.
        if (by.Guest == null) struckBy[arrow.Transform] = by;
        float edge = by.IsGiant ? by.Radius * FigureOf(by) * GiantsEdge : BesideBody;
        arrow.Arc = (to.Arc, edge, to.IsGiant ? to.Radius * InGiant : BesideBody);
    }
}
