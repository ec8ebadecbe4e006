using BattleSystem;
using Host;

// Where a leap ends: beside whom he strikes, and where he hides nobody and is hidden by nobody. In a crowd he rather stops short.
// Others count where they are and where they will have made way, which matters while they run into each other.
public partial class ElbowRoom
{
    // What counts like a body that is covered whole: to pass the other, to stay in another depth, to stay where he is.
    private const float ToPass = 0.5f, ToStayAside = 0.1f, ToStay = 0.4f;

    // So much of a body may be covered for a moment.
    private const float Brushed = 0.05f;

    private static readonly float[] depths = [1, 0.5f, 0], besideGiant = [DepthShare, 0], shares = [1, 0.75f, 0.5f, 0.25f, 0];

    private Landing ChooseLanding(Fighter by, Fighter prey, float side)
    {
        var best = new Landing(side, 1, 1, by.Wanted, by.Depth);
        bool claws = by.IsFoe && !BattleMode.IsDuel;
        if (by.IsGiant) return best;
        float least = float.PositiveInfinity;
        foreach (float deep in prey.IsGiant ? besideGiant : depths)
        {
            foreach (float far in shares)
            {
                Try(side, deep, far);
                if (far == 1 && !prey.IsGiant) Try(-side, deep, far);
            }
        }
        return best;

        void Try(float to, float deep, float far)
        {
            float start = by.Wanted, way = prey.Wanted - to * (WidthOf(prey) + by.Half + Between) - start;
            bool passes = to != side;
            if (passes && (MathF.Abs(way) > FarthestLeap || MathF.Abs(start + way) > edge)) return;
            way = Math.Clamp(way, -FarthestLeap, FarthestLeap);
            // Nobody runs half of a long way and strikes there.
            if (!claws && far is > 0 and < 1 && MathF.Abs(way) * (1 - far) > Dash) return;
            var landing = new Landing(to, deep, far, start + way * far, float.Lerp(by.Depth, prey.Depth, deep * far));
            float cost = (passes ? ToPass : 0) + ToStayAside * (1 - deep) + ToStay * (1 - far);
            foreach (var other in fighters)
                if (CountsFor(by, other)) cost += MathF.Max(0, CoveredAt(landing, by, other) - Brushed);
            if (cost < least) (best, least) = (landing, cost);
        }
    }

    private static bool CountsFor(Fighter by, Fighter other) => other != by && other is { DeadFor: 0, Guest: null };

    // A raid's boss is narrower at his feet.
    private static float WidthOf(Fighter prey) => prey.Half * (prey.Holds ? GiantsFeet : 1);

    // How much of the smaller of the two is behind the other, or before him.
    private float CoveredAt(in Landing landing, Fighter by, Fighter other)
    {
        float depth = other.Depth;
        float apart = MathF.Min(MathF.Abs(landing.Across - other.Across - other.Aside), MathF.Abs(landing.Across - other.Wanted));
        foreach (var leap in leaps)
            if (leap.By == other && !leap.IsOver) (apart, depth) = (MathF.Abs(landing.Across - leap.End.Across), leap.End.Depth);
        float beside = by.Half + WidthOf(other) - apart;
        float above = HeroHeight - MathF.Abs((depth - landing.Depth) * slope + other.Hover - by.Hover);
        if (beside <= 0 || above <= 0) return 0;
        return MathF.Min(1, beside / (2 * MathF.Min(by.Half, other.Half))) * above / HeroHeight;
    }

    /// <param name="Side">1 while he strikes to the right, -1 to the left.</param>
    /// <param name="Deep">The share of the way towards or from the eye that he makes.</param>
    /// <param name="Far">The share of the whole way.</param>
    private readonly record struct Landing(float Side, float Deep, float Far, float Across, float Depth);
}
