using System.Numerics;
using BattleSystem;
using Host;

// Fighters are drawn further apart than their weapons reach. Whoever strikes by hand therefore leaps in until he touches his target, holds
// still there for a moment, and is back before anybody misses him.
public partial class ElbowRoom
{
    private const float LeapIn = 0.1f, Touch = 0.42f, Still = 0.36f, LeapBack = 0.18f, FarthestLeap = 4.5f, ArmsLength = 3;

    // Between the two bodies, for blade or fist; and how much of the way towards or from the eye is made.
    private const float Between = 0.35f, DepthShare = 0.5f, Before = 0.3f;

    // At somebody in the air he jumps; a giant only bends forward, and is narrower at his feet.
    private const float JumpShare = 0.6f, GiantShare = 0.45f, GiantsFeet = 0.6f;

    // At somebody who is busy he only lunges: this share of the way. From further away than this no stroke is seen.
    private const float Lunge = 0.5f, FarthestStroke = 1;

    // What shines this close to his place goes with him.
    private const float OnBody = 0.4f;

    private readonly List<Leap> leaps = [];

    /// <summary>To be called shortly before the blow lands.</summary>
    /// <param name="passes">He strikes from the other side than the one on which he stands.</param>
    /// <param name="missing">So far from his target his leap ends.</param>
    /// <returns>False while one of the two has to do with another, and he can't come near: that blow is being followed.</returns>
    public static bool LeapAt(ZORBattleObject attacker, ZORBattleObject target, out bool passes, out float missing)
    {
        (passes, missing) = (false, 0);
        if (CameraManager.instance is not { } rig || rig.GetComponent<ElbowRoom>() is not { } room) return true;
        if (room.Find(attacker) is not { Holds: false } by || room.Find(target) is not { } prey) return true;
        room.leaps.RemoveAll(static leap => leap.IsOver);
        foreach (var other in room.leaps)
        {
            if (!other.Concerns(by) && !other.Concerns(prey)) continue;
            if (by.Partner == prey && other.Concerns(by) && other.Concerns(prey)) return true;
            // He has come near already.
            if (!by.IsGiant && other.By == prey && other.Prey == by) return true;
            // Giants strike seldom. Everybody makes way for that.
            if (!by.IsGiant) return room.LungeAt(by, prey, out missing);
            other.TurnBack();
        }
        by.Leaps = true;
        float side = room.SideOf(by, prey);
        var landing = room.ChooseLanding(by, prey, side);
        passes = landing.Side != side;
        missing = Missing(by, prey, landing);
        room.leaps.Add(new(by, prey, (float)Clock.Time, landing, passes));
        return true;
    }

    private static float Missing(Fighter by, Fighter prey, in Landing landing) =>
        MathF.Max(MathF.Abs(prey.Wanted - landing.Across) - prey.Half - by.Half - Between, 0);

    private bool LungeAt(Fighter by, Fighter prey, out float missing)
    {
        missing = 0;
        if (IsRaid || leaps.Exists(leap => leap.By == by)) return false;
        if (by.Partner == prey) return true;
        var landing = new Landing(
            SideOf(by, prey),
            1,
            Lunge,
            float.Lerp(by.Wanted, prey.Wanted, Lunge),
            float.Lerp(by.Depth, prey.Depth, Lunge)
        );
        // Where that would hide somebody claws are enough, and whoever has a weapon strikes from where he is, if he is near.
        bool claws = by.IsFoe && !BattleMode.IsDuel;
        foreach (var other in fighters)
        {
            if (other == by || other.DeadFor > 0 || CoveredAt(landing, by, other) <= Brushed) continue;
            missing = Missing(by, prey, landing with { Across = by.Wanted });
            return claws || missing < FarthestStroke;
        }
        missing = Missing(by, prey, landing);
        if (!claws && missing > FarthestStroke) return false;
        leaps.Add(new(by, prey, (float)Clock.Time, landing, false));
        return true;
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
            float aside = Vector3.Dot(way, across), width = prey.Half / prey.Size * (prey.Holds ? GiantsFeet : 1);
            float left = leap.End.Side * aside - width - by.Half / by.Size - Between;
            // He ends beside him, or he would hide whom he strikes. Giants are wide enough to be seen behind him.
            if (prey.IsGiant) left = MathF.Max(left, 0);
            way = across * (leap.End.Side * left) + (way - across * aside) * (!prey.IsGiant ? leap.End.Deep : left > 0 ? DepthShare : 0);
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
