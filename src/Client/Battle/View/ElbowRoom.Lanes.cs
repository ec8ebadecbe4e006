using Host;

// Whoever stands before others who exchange blows is drawn nearer to the eye, so low in the picture that they are seen over his head.
public partial class ElbowRoom
{
    // How much of a body may be covered; how far beside a lane is its own; and where the feet of the nearest may be seen.
    private const float CoveredInLane = 0.3f, LaneWide = 2.6f, LaneEdge = 1, FarthestNearer = 3, LowestFeet = 0.22f;

    // Two in the same depth keep their order.
    private const float KeepsLane = 0.8f;

    // Who stands in line in raids, and how far he steps for it.
    private const float InLine = 1.5f, LineEdge = 0.5f, FarthestStep = 1.1f;

    private readonly List<Fighter> lanes = [];

    // Whoever is nearer to the eye stands behind the cards.
    private float nearest;

    private void ChooseLanes(Camera eye)
    {
        lanes.Clear();
        foreach (var fighter in fighters)
            if (fighter.DeadFor == 0) lanes.Add(fighter);
        if (IsRaid)
        {
            Stagger();
            return;
        }
        lanes.Sort(static (a, b) => OrderOf(b).CompareTo(OrderOf(a)));
        float below = MathF.Atan((1 - 2 * LowestFeet) * MathF.Tan(eye.FieldOfView / 2 * Angles.Degree)) + MathF.Atan(slope);
        for (int i = 0; i < lanes.Count; i++)
        {
            var fighter = lanes[i];
            float own = fighter.Depth + fighter.Nearer;
            fighter.Lane = fighter.IsGiant ? Math.Clamp(own - MiddleOfOthers(fighter), 0, FarthestNearer) : 0;
            if (fighter.IsGiant || fighter.Hover > 0 && fighter.Partner == null || !fighter.Leaps) continue;
            for (int j = 0; j < i; j++)
            {
                var behind = lanes[j];
                if (!behind.Leaps || behind.Hover > 0 || behind.IsFoe != fighter.IsFoe) continue;
                float beside = MathF.Abs(behind.Across / behind.Size - fighter.Across / fighter.Size);
                float room = (1 - CoveredInLane) * HeroHeight / slope * Math.Clamp((LaneWide - beside) / LaneEdge, 0, 1);
                fighter.Lane = MathF.Max(fighter.Lane, own - (behind.Depth + behind.Nearer - behind.Lane) + room);
            }
            nearest = (eye.Transform.Position.Y - fighter.Place.Y) / MathF.Tan(below);
            fighter.Lane = Math.Clamp(fighter.Lane, 0, Math.Clamp(own - nearest, 0, FarthestNearer));
            if (fighter.Partner is { } partner && lanes.IndexOf(partner) < i) Align(fighter, partner);
        }
    }

    // Behind all others a giant would keep the camera far away from them.
    private float MiddleOfOthers(Fighter giant)
    {
        var (sum, count) = (0f, 0);
        foreach (var other in lanes)
            if (!other.IsGiant) (sum, count) = (sum + other.Depth + other.Nearer, count + 1);
        return count > 0 ? sum / count : giant.Depth + giant.Nearer;
    }

    // In raids heroes stand where the ground wants them. Of two in line the nearer one comes a little closer and the other steps back.
    private void Stagger()
    {
        foreach (var fighter in lanes) fighter.Lane = 0;
        for (int i = 0; i < lanes.Count; i++)
        {
            for (int j = i + 1; j < lanes.Count; j++)
            {
                var (a, b) = (lanes[i], lanes[j]);
                if (a.IsFoe || b.IsFoe || a.Guest != null || b.Guest != null) continue;
                float beside = MathF.Abs(a.Across + a.Aside - b.Across - b.Aside), apart = KeptBy(b) - KeptBy(a);
                float missing = (1 - CoveredInLane) * HeroHeight / slope - MathF.Abs(b.Depth + b.Nearer - a.Depth - a.Nearer);
                float step = MathF.Max(0, missing) / 2 * Math.Clamp((InLine - beside) / LineEdge, 0, 1) * (apart < 0 ? -1 : 1);
                a.Lane = Math.Clamp(a.Lane + step, -FarthestStep, FarthestStep);
                b.Lane = Math.Clamp(b.Lane - step, -FarthestStep, FarthestStep);
            }
        }
    }

    // Two who fight each other take a lane together.
    private static float OrderOf(Fighter fighter) =>
        fighter.Partner is { } partner ? MathF.Min(KeptBy(fighter), KeptBy(partner)) : KeptBy(fighter);

    private static float KeptBy(Fighter fighter) => fighter.Depth + fighter.Nearer * (1 - KeepsLane);
}
