using System.Numerics;
using BattleSystem;
using Host;

// Everybody is whole in the picture: not cut by its edges, nor by the panels at the bottom.
public partial class ElbowRoom
{
    // Shares of the picture that are free. A great blow pushes it, so there is some room beside them.
    private const float LeftFree = 0.03f, RightFree = 0.965f, RightOfWings = 0.92f, LowestFree = 0.225f, LowestInRaid = 0.265f;

    // So much of a strip's width over somebody's head counts. The least share of a leap that is drawn, and in metres what isn't one yet.
    private const float BelowStrip = 90, LowLeap = 0.3f, LeastLeap = 0.3f;

    private const float InsidePace = 12, FarthestInside = 2.4f, OfLean = 0.6f;

    private readonly List<Fighter> onStage = [];

    // Whoever leads and whom he means, also where there are too many for anything but rings.
    private void SeeWhoCounts()
    {
        onStage.Clear();
        if (DamagePlotter.instance is not { Told: { } leader } numbers || Find(leader) is not { } by) return;
        onStage.Add(by);
        if (Find(numbers.Blow.Prey) is { } prey) onStage.Add(prey);
        for (int i = 0; i < leader.MeantFor.Count && numbers.Leading != null; i++)
            if (Find(leader.MeantFor[i]) is { } one && one.DeadFor <= FallSeen && !onStage.Contains(one)) onStage.Add(one);
    }

    private void KeepInside(Camera camera)
    {
        SeeWhoCounts();
        float tall = MathF.Tan(camera.FieldOfView / 2 * Angles.Degree) * UsualDepth, wide = tall * camera.Aspect;
        float left = (2 * MathF.Max(LeftFree, uBattleChain.Covers) - 1) * wide;
        float right = (2 * (IsRaid ? RightOfWings : RightFree) - 1) * wide;
        float ofWings = (2 * RightOfWings - 1) * wide;
        float share = MathF.Min(1, InsidePace * QelTime.DeltaTime), lowest = (2 * (IsRaid ? LowestInRaid : LowestFree) - 1) * tall;
        // Until the blow everybody is seen exactly where he stands.
        bool isTheirs = IsRaid && onStage is [{ IsFoe: true }, ..] && DamagePlotter.instance is { IsGroundMarked: true };
        bool isMarked = isTheirs && GroundMark.Visible.Any(static mark => mark.Body > 0 && mark.Tint.A > 0);
        foreach (var fighter in fighters)
        {
            var way = Vector3.Zero;
            // An enemy is seen to fall, and lies where he has fallen.
            bool falls = !IsRaid && fighter is { IsFoe: true, IsGiant: false, DeadFor: > 0 };
            if (falls && fighter.DeadFor > FallSeen) way = fighter.Misses;
            else if (!isMarked && fighter is { Guest: null, Holds: false } && (falls || fighter.DeadFor == 0))
            {
                // Whoever strikes by hand is where the other one is drawn.
                var kept = !IsRaid && LeapBy(fighter) is { IsBack: false, Stays: false } leap ? leap.Prey.Kept : fighter.Kept;
                var leapt = LeapOf(fighter) - kept - fighter.Room;
                var frame = FrameOf(camera.Transform, fighter, leapt - (falls ? CloserBy(camera.Transform) : default));
                // Whoever shoots or is struck leans, and his head is beside his feet.
                float size = UsualDepth / frame.Depth, lean = OfLean * size * fighter.Top * MathF.Sin(fighter.Tilt * Angles.Degree);
                float over = MathF.Max(0, frame.Across + MathF.Max(lean, 0) + frame.Half - (fighter.Hover > 0 ? ofWings : right));
                over += MathF.Min(0, frame.Across + MathF.Min(lean, 0) - frame.Half - left);
                float below = MathF.Max(0, lowest - frame.Low);
                // Whoever goes away from the eye rises in the picture.
                way = -across * (over / size) + Away * (below / (size * (slope - frame.Low / UsualDepth)));
                float length = way.Length();
                if (length > FarthestInside) way *= FarthestInside / length;
            }
            fighter.Misses = way;
        }
        // At the edge both come inside, or one would be pushed into the other.
        foreach (var leap in leaps)
            if (!IsRaid && leap is { IsBack: false, Stays: false, Prey.DeadFor: 0 })
                leap.By.Misses = leap.Prey.Misses = Farther(leap.By.Misses, leap.Prey.Misses);
        // Nor is he pushed into whoever fights him hand to hand.
        foreach (var fighter in fighters)
            if (fighter is { Prey: { DeadFor: 0 } prey } && LeapBy(fighter) is not { IsBack: false })
                fighter.Misses = prey.Misses = Farther(fighter.Misses, prey.Misses);
        foreach (var fighter in fighters) fighter.Kept = Vector3.Lerp(fighter.Kept, fighter.Misses, share);
    }

    // How far it is on the screen from somebody's feet to his hat, and how far up he may reach: to the panels, and whoever leads only to
    // the strip that names what he does.
    private static (float Tall, float Room)? RoomOf(ZORBattleObject unit)
    {
        var foot = unit.Transform.Position;
        var head = foot + new Vector3(0, unit.Height * unit.Transform.WorldScale.Y * WithHat, 0);
        if (BattleOverlays.PlaceOf(foot, unit) is not { } low || BattleOverlays.PlaceOf(head, unit) is not { } high) return null;
        float highest = unit.Leads ? BattleOverlays.CeilingAt(high.X, BelowStrip) : BattleOverlays.Ceiling;
        return (MathF.Max(high.Y - low.Y, 1), highest - low.Y);
    }

    // The share of his leap with which he stays below it.
    private static float LeapInside(ZORBattleObject unit, Fighter fighter)
    {
        float leaps = fighter.Swing.Y / MathF.Max(fighter.Leapt, LowLeap);
        if (!unit.Leads || leaps < LeastLeap || RoomOf(unit) is not var (tall, room)) return 1;
        return Math.Clamp((room - tall) * fighter.Top * WithHat / (leaps * tall), LowLeap, 1);
    }

    private static Vector3 Farther(Vector3 a, Vector3 b) => a.LengthSquared() > b.LengthSquared() ? a : b;
}
