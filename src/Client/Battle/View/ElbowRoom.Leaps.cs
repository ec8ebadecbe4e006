using System.Numerics;
using BattleSystem;
using Host;

// Fighters are drawn further apart than their weapons reach. Whoever strikes by hand therefore leaps in until he touches his target, holds
// still there for a moment, and is back before anybody misses him.
public partial class ElbowRoom
{
    private const float LeapIn = 0.1f, Touch = 0.48f, Still = 0.24f, LeapBack = 0.18f, FarthestLeap = 6, ArmsLength = 3;

    // Between the two bodies, for blade or fist; and how much of the way towards or from the eye is made.
    private const float Between = 0.35f, DepthShare = 0.5f, Before = 0.3f;

    // At somebody in the air he jumps; a giant only bends forward, and is narrower at his feet.
    private const float JumpShare = 0.6f, GiantShare = 0.45f, GiantsFeet = 0.6f;

    // At somebody who is busy a creature only lunges: this share of the way. What is further than this is a dash.
    private const float Lunge = 0.5f, Dash = 1.2f;

    // So much of somebody else may be hidden while he strikes.
    private const float ForABlow = 0.35f;

    // What shines this close to his place goes with him.
    private const float OnBody = 0.4f;

    private readonly List<Leap> leaps = [];

    /// <summary>To be called shortly before the blow lands.</summary>
    /// <returns>To which side he strikes, as the picture shows it.</returns>
    public static Vector3 LeapAt(ZORBattleObject attacker, ZORBattleObject target)
    {
        var way = (target.Transform.Position - attacker.Transform.Position) with { Y = 0 };
        if (way != default) way = Vector3.Normalize(way);
        if (CameraManager.instance is not { } rig || rig.GetComponent<ElbowRoom>() is not { } room) return way;
        if (room.Find(attacker) is not { } by || room.Find(target) is not { } prey) return way;
        if (by.Holds) return room.across * room.SideOf(by, prey);
        room.leaps.RemoveAll(static leap => leap.IsOver);
        if (room.leaps.Find(leap => leap.By == by) is { } last && !by.IsGiant) return room.across * last.End.Side;
        var landing = room.LandingOf(by, prey);
        if (landing.Far > 0)
        {
            var leap = new Leap(by, prey, (float)Clock.Time, landing, landing.Side != room.SideOf(by, prey));
            room.leaps.Add(leap);
            if (!by.IsGiant && MathF.Abs(landing.Across - by.Wanted) > Dash) Trail(attacker);
        }
        return room.across * landing.Side;
    }

    // Whoever comes from far away leaves some dust. An image of him would look like one more fighter.
    private static void Trail(ZORBattleObject runner)
    {
        string dust = StrokeEffects.Named(StrokeEffects.Dash, "white");
        GlintManager.SpawnEffectWithOption(runner.ModelData, 1, dust, false, eModelBone.Dummy_Root, default, default, 1, null);
    }

    private Landing LandingOf(Fighter by, Fighter prey)
    {
        float side = SideOf(by, prey);
        if (prey.Holds)
        {
            by.Leaps = true;
            var spot = SpotAt(prey, by, side, ToStand);
            return new(side, 1, 1, prey.Wanted + Vector3.Dot(spot, across) * prey.Size, prey.Depth + Vector3.Dot(spot, Away));
        }
        var stays = new Landing(side, 0, 0, by.Wanted, by.Depth);
        bool isBusy = false;
        foreach (var other in leaps)
        {
            // Several find room around a giant.
            if (!other.Concerns(by) && (prey.IsGiant || !other.Concerns(prey))) continue;
            // He has come near already.
            if (other.By == prey && other.Prey == by && !by.IsGiant) return stays;
            // Nobody runs off while he is struck, and whoever has done so comes back for it.
            if (other.Prey == by && !by.IsGiant && !prey.IsGiant) return stays;
            if (other.By == prey && by.IsFoe) other.TurnBack();
            // Giants strike seldom. Everybody makes way for that.
            if (by.IsGiant) other.TurnBack();
            else isBusy = true;
        }
        if (by.Partner == prey && isBusy) return stays;
        by.Leaps = true;
        var landing = ChooseLanding(by, prey, side);
        bool claws = by.IsFoe && !BattleMode.IsDuel;
        if (by.IsGiant || claws && !isBusy) return landing;
        // A creature only lunges at somebody who is busy. Nobody hides others for that.
        if (claws)
            landing = new(side, 1, Lunge, float.Lerp(by.Wanted, prey.Wanted, Lunge), float.Lerp(by.Depth, prey.Depth, Lunge));
        return fighters.Exists(other => CountsFor(by, other) && CoveredAt(landing, by, other) > ForABlow) ? stays : landing;
    }

    // 1 while he strikes to the right, -1 to the left.
    private float SideOf(Fighter by, Fighter prey)
    {
        float aside = Vector3.Dot(ShownOf(prey.Stands, prey) - ShownOf(by.Stands, by), across);
        return MathF.Abs(aside) > Before ? MathF.Sign(aside) : by.IsFoe ? -front : front;
    }

    private bool Turns(Fighter fighter)
    {
        foreach (var leap in leaps)
            if (leap.By == fighter && leap.Passes) return leap.Share > 0.5f;
        return false;
    }

    private void HoldTouch(Fighter by, ZORBattleObject unit)
    {
        foreach (var leap in leaps)
        {
            if (leap.By != by || leap.Touches || leap.Time < LeapIn) continue;
            leap.Touches = true;
            foreach (var body in unit.ModelData.usedMeshRenderer_) body.StillUntil = leap.Since + LeapIn + Still;
        }
    }

    private void MoveLeaps()
    {
        foreach (var leap in leaps)
        {
            var (by, prey) = (leap.By, leap.Prey);
            leap.Way = default;
            if (leap.IsOver || by.DeadFor > 0 || !fighters.Contains(by)) continue;
            var way = (ShownOf(prey.Stands, prey) - ShownOf(by.Stands, by)) with { Y = 0 };
            if (prey.Holds)
            {
                leap.Way = (way + SpotAt(prey, by, leap.End.Side, ToStand)) * leap.Share;
                continue;
            }
            float aside = Vector3.Dot(way, across), width = WidthOf(prey) / prey.Size;
            float left = leap.End.Side * aside - width - by.Half / by.Size - Between;
            // He ends beside him, or he would hide whom he strikes. Giants are wide enough to be seen behind him.
            if (prey.IsGiant) left = MathF.Max(left, 0);
            way =
                across * (leap.End.Side * left)
                + (way - across * aside)
                    * (
                        by.IsGiant ? 0
                        : !prey.IsGiant ? leap.End.Deep
                        : left > 0 ? MathF.Min(leap.End.Deep, DepthShare)
                        : 0
                    );
            way *= leap.End.Far * MathF.Min(1, FarthestLeap / MathF.Max(way.Length(), Least));
            leap.Way = (way + new Vector3(0, prey.Hover * JumpShare, 0)) * (leap.Share * (by.IsGiant ? GiantShare : 1));
        }
    }

    private Vector3 LeapOf(Fighter fighter)
    {
        foreach (var leap in leaps)
            if (leap.By == fighter) return leap.Way;
        return default;
    }

    private Vector3 LeapNear(Vector3 place)
    {
        foreach (var leap in leaps)
            if (((place - leap.By.Place) with { Y = 0 }).Length() < leap.By.Radius + OnBody) return leap.Way;
        return default;
    }

    private sealed class Leap(Fighter by, Fighter prey, float since, Landing end, bool passes)
    {
        public Fighter By => by;
        public Fighter Prey => prey;
        public float Since { get; private set; } = since;
        public float Time => (float)Clock.Time - Since;
        public bool IsOver => Time is < 0 or > LeapIn + Touch + LeapBack;
        public bool Touches { get; set; }
        public Landing End => end;
        public bool Passes => passes;
        public Vector3 Way { get; set; }

        public float Share
        {
            get
            {
                float share = Time < LeapIn ? Time / LeapIn : Math.Clamp(1 - (Time - LeapIn - Touch) / LeapBack, 0, 1);
                return share * share * (3 - 2 * share);
            }
        }

        /// <summary>From where he is now.</summary>
        public void TurnBack()
        {
            float way = MathF.Min(1, Time / LeapIn);
            if (Time < LeapIn + Touch) Since = (float)Clock.Time - LeapIn - Touch - LeapBack * (1 - way);
        }

        public bool Concerns(Fighter fighter) => by == fighter || prey == fighter && end.Far != Lunge;
    }
}
