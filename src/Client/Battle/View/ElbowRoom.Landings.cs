using BattleSystem;
using Host;

// Where a leap ends: beside whom he strikes, a little behind or before him, or on his far side, wherever he hides the fewest faces.
public partial class ElbowRoom
{
    // What counts like a face that is covered whole: to pass the other, each metre outside the picture, each towards the eye or away from
    // it; a body without its face.
    private const float ToPass = 3, ToLeave = 2, ToComeNearer = 0.12f, ToGoAway = 0.08f, ToCoverBody = 0.3f;

    // Both must be seen.
    private const float OfPrey = 2;

    // A head begins at this share of the height.
    private const float Neck = 0.4f;

    // A figure with its arms and weapon is wider than its room on the ground.
    private const float WithArms = 1.25f;

    // How much of the usual distance between the two is kept, and how far he is from the other's depth.
    private static readonly (float Apart, float Deep)[] spots = [(1, 0), (1, -0.5f), (1, 0.5f)];

    private Landing ChooseLanding(Fighter by, Fighter prey, float side)
    {
        var (at, depth) = EndOf(prey);
        float apart = GapOf(by, prey) * by.Size;
        var best = new Landing(side, 1, 0, at - side * apart, depth);
        float least = float.PositiveInfinity;
        foreach (var (near, deep) in spots)
        {
            Try(side, near, deep);
            Try(-side, near, deep);
        }
        return best;

        void Try(float to, float near, float deep)
        {
            var landing = new Landing(to, near, deep, at - to * apart * near, depth + deep);
            float cost = (to != side ? ToPass : 0) + (deep < 0 ? -deep * ToComeNearer : deep * ToGoAway);
            cost += (MathF.Max(0, MathF.Abs(landing.Across) - edge) + MathF.Max(0, nearest - landing.Depth)) * ToLeave;
            foreach (var other in fighters)
                if (other != by && other is { DeadFor: 0, Guest: null })
                    cost += CoveredAt(landing, by, other) * (other == prey ? OfPrey : 1);
            if (cost < least) (best, least) = (landing, cost);
        }
    }

    // A raid's boss is narrower at his feet.
    private static float WidthOf(Fighter prey) => prey.Half * (prey.Holds ? GiantsFeet : 1);

    // Where he is at the end of his own leap.
    private (float Across, float Depth) EndOf(Fighter fighter) =>
        LeapBy(fighter) is { IsBack: false, Stays: false } leap ? (leap.End.Across, leap.End.Depth) : (fighter.Wanted, fighter.Depth);

    // How much of whoever is further away is hidden, above all of his face.
    private float CoveredAt(in Landing landing, Fighter by, Fighter other)
    {
        var (across, depth) = EndOf(other);
        float wide = BodyOf(by) * by.Size, others = BodyOf(other) * other.Size, beside = wide + others - MathF.Abs(landing.Across - across);
        if (beside <= 0) return 0;
        var (before, behind) = landing.Depth < depth ? (by, other) : (other, by);
        float rise = MathF.Abs(landing.Depth - depth) * slope + behind.Hover - before.Hover, tall = MathF.Max(behind.Top, 1);
        if (rise + tall < 0) return 0;
        float body = Math.Clamp((before.Top - rise) / tall, 0, 1), face = Math.Clamp((body - Neck) / (1 - Neck), 0, 1);
        return MathF.Min(1, beside / (2 * MathF.Min(wide, others))) * (face + body * ToCoverBody);
    }

    /// <param name="Side">1 while he strikes to the right, -1 to the left.</param>
    /// <param name="Apart">The share of the usual distance to the other that he keeps.</param>
    /// <param name="Deep">How much further from the eye than the other he is.</param>
    private readonly record struct Landing(float Side, float Apart, float Deep, float Across, float Depth);
}
