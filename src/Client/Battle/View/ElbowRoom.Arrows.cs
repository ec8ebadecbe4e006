using System.Numerics;
using BattleSystem;
using Host;

// The arrow from whoever leads begins at the end of his staff or at his edge, passes over the heads of those who stand between him and his
// target, and ends on its body. What he sends flies the same way.
public partial class ElbowRoom
{
    // As shares of the way; and in metres, how high it may rise, and how far over a head it passes.
    private const float FlatArc = 0.12f, Flattest = 0.04f, HighestBow = 2.2f, OverHead = 0.35f;

    // Whoever stands closer to either end than this share of the way would make it too steep.
    private const float AtEnds = 0.14f;

    // It stays below the buttons and the strips that name the skills.
    private const float BelowButtons = 44;

    private const float ArcPace = 9;

    // How far from the middle of the two it begins and ends, in metres and in shares of the body.
    private const float BesideBody = 0.3f, GiantsEdge = 0.8f, InGiant = 0.5f, InBody = 0.4f;

    // A great arrow comes down steeply.
    private const float Lobbed = 0.26f;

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

    // As flat as it can be over the heads of all for whom there is room below the buttons, as they are drawn.
    private float ArcOver(Transform eye, Fighter by, Fighter to)
    {
        Vector3 start = MiddleOf(by), end = MiddleOf(to);
        var (first, last, middle) = (Seen(eye, start), Seen(eye, end), Seen(eye, (start + end) / 2));
        float length = (end - start).Length(), wide = last.X - first.X;
        if (MathF.Abs(wide) < Least / UsualDepth) return FlatArc;
        float most = MathF.Min(HighestBow / length, (TopOfField() - middle.Y) * middle.Z / (eye.Up.Y * length));
        float arc = Math.Clamp(most, Flattest, pointing is { LobsGreatArrow: true } ? Lobbed : FlatArc);
        for (float next = arc; next > 0; arc = MathF.Max(arc, next))
        {
            next = 0;
            // A higher one may cross somebody who stands further away.
            foreach (var (mate, (area, _, scale)) in drawn)
                if (IsInWay(mate, by, to) && Over(area, scale) is var over && over > arc && over <= most) next = MathF.Max(next, over);
        }
        return arc;

        // The arc that passes over him; 0 if this one doesn't cross him.
        float Over(Area body, float scale)
        {
            float top = (body.Top + OverHead * scale) / UsualDepth, over = 0;
            float from = (body.X / UsualDepth - first.X) / wide, to = (body.Right / UsualDepth - first.X) / wide;
            if (MathF.Max(from, to) < 0 || MathF.Min(from, to) > 1) return 0;
            bool crosses = false;
            foreach (float across in (ReadOnlySpan<float>)[from, to])
            {
                float seen = Math.Clamp(across, AtEnds, 1 - AtEnds), share = seen * first.Z / float.Lerp(last.Z, first.Z, seen);
                var line = Seen(eye, Vector3.Lerp(start, end, share));
                float rises = 4 * share * (1 - share) * length * eye.Up.Y / line.Z, high = line.Y + arc * rises;
                crosses |= high > body.Y / UsualDepth && high < top;
                over = MathF.Max(over, (top - line.Y) / rises);
            }
            return crosses ? over : 0;
        }
    }

    private static float TopOfField() =>
        CameraManager.instance is { MainCamera.FieldOfView: var degrees }
            ? (BattleOverlays.Ceiling - BelowButtons) / (BattleOverlays.Size.Y / 2) * MathF.Tan(degrees / 2 * Angles.Degree)
            : float.PositiveInfinity;

    private Vector3 FeetOf(Fighter fighter) => ShownOf(fighter.Stands, fighter) + LeapOf(fighter) + new Vector3(0, fighter.Hover, 0);

    private Vector3 MiddleOf(Fighter fighter) => FeetOf(fighter) + new Vector3(0, fighter.Top * Half, 0);

    // Fighters are known already.
    private void BendArrow(Effect arrow)
    {
        if (arrow.Target is not { } end || arrow.GetComponentInParent<Glint>() is not { } whole) return;
        if (whole.battleObject_ is { IsDead: true }) arrow.Shade = Color.Clear;
        if (Find(whole.battleObject_) is not { } by || HolderOf(end) is not { } holder || nodes[holder].Owner is not { } to) return;
        // It begins at him, also when he has been thrown far from his place.
        if (by.Guest == null) sent[arrow.Transform] = (arrow, by, to);
    }

    private static (float From, float To) EndsOf(Fighter by, Fighter to, bool isOfStaff) =>
        (
            by.IsGiant ? by.Radius * FigureOf(by) * GiantsEdge
                : isOfStaff ? 0
                : BesideBody,
            to.IsGiant ? to.Radius * InGiant : BodyOf(to) * InBody
        );
}
