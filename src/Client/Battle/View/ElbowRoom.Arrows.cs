using System.Numerics;
using BattleSystem;
using Host;

// The arrow from whoever leads begins at his edge and passes over the heads of those who stand between him and his target. What he sends
// flies the same way.
public partial class ElbowRoom
{
    // As shares of the way.
    private const float FlatArc = 0.12f, Flattest = 0.04f, CrossesMeant = 4, HighestArc = 0.3f, HighestBow = 2.2f;
    private const int ArcSteps = 8;
    private static readonly float[] arcs = [FlatArc, 0.18f, 0.24f, 0.3f, Flattest, 0.4f, 0.5f, -0.08f, -0.14f, -0.2f];

    // Where there is no room over their heads it passes before their feet, hardly lower than this share of a body. That looks less like an
    // arrow's way.
    private const float LowestBow = 0.5f, PassesLow = 0.3f;

    // It stays below the buttons and the strips that name the skills.
    private const float BelowButtons = 44;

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

    // The flattest that crosses nobody, above all no other one who could be meant.
    private float ArcOver(Transform eye, Fighter by, Fighter to)
    {
        Vector3 start = MiddleOf(by), end = MiddleOf(to);
        float best = FlatArc, least = float.PositiveInfinity, length = (end - start).Length();
        if (length < Least) return best;
        float top = MathF.Max(TopOfField(), MathF.Max(Seen(eye, start).Y, Seen(eye, end).Y));
        foreach (float arc in arcs)
        {
            // From far away it would leave the picture.
            if (arc > HighestArc && arc * length > HighestBow || -arc * length > LowestBow * (by.Top + to.Top) / 2) continue;
            if (arc > Flattest && LeavesField(arc)) continue;
            float cost = arc < 0 ? PassesLow - arc : arc;
            foreach (var mate in fighters)
                if (IsInWay(mate, by, to) && Crosses(mate, arc)) cost += mate.IsFoe == to.IsFoe ? CrossesMeant : 1;
            if (cost < least) (best, least) = (arc, cost);
        }
        return best;

        bool LeavesField(float arc)
        {
            for (int i = 1; i < ArcSteps; i++)
                if (Seen(eye, At(arc, (float)i / ArcSteps)).Y > top) return true;
            return false;
        }

        Vector3 At(float arc, float share) =>
            Vector3.Lerp(start, end, share) + new Vector3(0, 4 * share * (1 - share) * arc * length, 0);

        bool Crosses(Fighter mate, float arc)
        {
            for (int i = 1; i < ArcSteps; i++)
            {
                if (IsAt(eye, mate, Seen(eye, At(arc, (float)i / ArcSteps)))) return true;
            }
            return false;
        }
    }

    private static float TopOfField() =>
        CameraManager.instance is { MainCamera.FieldOfView: var degrees }
            ? (BattleOverlays.Ceiling - BelowButtons) / (BattleOverlays.Size.Y / 2) * MathF.Tan(degrees / 2 * Angles.Degree)
            : float.PositiveInfinity;

    // Whether a point of the picture is on somebody's body or hat.
    private bool IsAt(Transform eye, Fighter mate, Vector3 there)
    {
        var feet = FeetOf(mate);
        var foot = Seen(eye, feet);
        if (MathF.Abs(there.X - foot.X) * foot.Z > BodyOf(mate) + HalfShot / 2 || there.Y < foot.Y) return false;
        return there.Y < Seen(eye, feet + new Vector3(0, mate.Top * WithHat + OverHead, 0)).Y;
    }

    private Vector3 FeetOf(Fighter fighter) => ShownOf(fighter.Stands, fighter) + LeapOf(fighter) + new Vector3(0, fighter.Hover, 0);

    private Vector3 MiddleOf(Fighter fighter) => FeetOf(fighter) + new Vector3(0, fighter.Top * Half, 0);

    // Fighters are known already.
    private void BendArrow(Effect arrow)
    {
        if (arrow.Target is not { } end || arrow.GetComponentInParent<Glint>() is not { } whole) return;
        if (whole.battleObject_ is { IsDead: true }) arrow.Shade = Color.Clear;
        if (Find(whole.battleObject_) is not { } by || HolderOf(end) is not { } holder || nodes[holder].Owner is not { } to) return;
        // It begins at him, also when he has been thrown far from his place.
        if (by.Guest == null) struckBy[arrow.Transform] = by;
        float edge = by.IsGiant ? by.Radius * FigureOf(by) * GiantsEdge : BesideBody;
        arrow.Arc = (to.Arc, edge, to.IsGiant ? to.Radius * InGiant : BesideBody);
    }
}
