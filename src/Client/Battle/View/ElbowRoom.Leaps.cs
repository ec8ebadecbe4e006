using System.Numerics;
using BattleSystem;
using Host;

// Fighters are drawn further apart than their weapons reach. Whoever strikes by hand therefore leaps in until he touches his target, holds
// still there for a moment, and is back before anybody misses him. If his target has leapt away, it waits for him there or comes back.
// Only whoever leads does so, or they would all be in one heap; the others strike from their places.
public partial class ElbowRoom
{
    private const float LeapIn = 0.1f, Touch = 0.48f, Still = 0.24f, LeapBack = 0.18f, LongestStay = 0.6f, Instant = 0.001f, ArmsLength = 3;

    // Between the two bodies, for blade or fist.
    private const float Between = 0.12f, Before = 0.3f;

    // At somebody in the air he jumps; a giant only bends forward, and is narrower at his feet.
    private const float JumpShare = 0.6f, GiantShare = 0.45f, GiantsFeet = 0.6f, FarthestLunge = 6;

    // What is further than this is a dash.
    private const float Dash = 1.2f;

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
        by.Leaps = true;
        if (!prey.Holds && attacker.Loudness < 1 && room.LeapBy(by) is not { IsBack: false }) return room.across * room.SideOf(by, prey);
        return room.across * room.Begin(by, prey, attacker).Looks;
    }

    /// <summary>To be called when a blow by hand has landed: whoever hasn't come for it does so now.</summary>
    public static void Meet(ZORBattleObject attacker, ZORBattleObject target)
    {
        if (CameraManager.instance is not { } rig || rig.GetComponent<ElbowRoom>() is not { } room) return;
        if (room.Find(attacker) is { Leaps: true, Holds: false, Guest: null } by && room.LeapBy(by) is not { IsBack: false })
            LeapAt(attacker, target);
    }

    private Leap Begin(Fighter by, Fighter prey, ZORBattleObject attacker)
    {
        leaps.RemoveAll(static leap => leap.IsOver);
        float side = SideOf(by, prey), now = (float)Clock.Time;
        var last = LeapBy(by);
        if (last is { IsBack: false } && last.Prey == prey)
        {
            last.Linger();
            return last;
        }
        bool isNear = HasComeTo(by, prey);
        if (isNear && last is { IsBack: false })
        {
            LeapBy(prey)!.Linger();
            last.Linger();
            last.Looks = side;
            return last;
        }
        // Whoever has been seen to strike needn't wait to be struck.
        if (LeapBy(prey) is { IsBack: false, Stays: false } away)
        {
            if (isNear || !away.HasStruck && !by.IsGiant) away.Linger();
            else away.TurnBack();
        }
        if (last != null) leaps.Remove(last);
        var leap = isNear ? new Leap(by, prey, now, new(side, 1, 0, by.Wanted, by.Depth)) { Stays = true } : LeapTo(by, prey, side);
        leap.From = last?.Way ?? default;
        leaps.Add(leap);
        if (isNear) return leap;
        if (!by.IsGiant && MathF.Abs(leap.End.Across - by.Wanted) > Dash) Trail(attacker);
        // Whoever has just come to strike him comes along.
        for (int i = 0; i < leaps.Count; i++)
        {
            var other = leaps[i];
            if (other.Prey != by || other.IsBack) continue;
            if (other.HasStruck || other.By.IsGiant || other.By == prey) other.TurnBack();
            else leaps[i] = LeapTo(other.By, by, other.End.Side, other);
        }
        return leap;
    }

    private Leap LeapTo(Fighter by, Fighter prey, float side, Leap? last = null)
    {
        var landing = prey.Holds ? AtFeetOf(prey, by, side) : ChooseLanding(by, prey, side);
        var away = LeapBy(prey) is { IsBack: false } preys ? WholeWay(preys) : default;
        return new(by, prey, (float)Clock.Time, landing) { Away = away, From = last?.Way ?? default };
    }

    private Landing AtFeetOf(Fighter giant, Fighter by, float side)
    {
        var spot = SpotAt(giant, by, side, ToStand);
        return new(side, 1, 0, giant.Wanted + Vector3.Dot(spot, across) * giant.Size, giant.Depth + Vector3.Dot(spot, Away));
    }

    private Leap? LeapBy(Fighter fighter)
    {
        foreach (var leap in leaps)
            if (leap.By == fighter && !leap.IsOver) return leap;
        return null;
    }

    // Also by having leapt at somebody who has done so.
    private bool HasComeTo(Fighter fighter, Fighter other)
    {
        for (int i = 0; i < leaps.Count && LeapBy(other) is { IsBack: false, Stays: false } leap; i++)
        {
            other = leap.Prey;
            if (other == fighter) return true;
        }
        return false;
    }

    // Whoever comes from far away leaves some dust. An image of him would look like one more fighter.
    private static void Trail(ZORBattleObject runner)
    {
        string dust = StrokeEffects.Named(StrokeEffects.Dash, "white");
        GlintManager.SpawnEffectWithOption(runner.ModelData, 1, dust, false, eModelBone.Dummy_Root, default, default, 1, null);
    }

    // 1 while he strikes to the right, -1 to the left.
    private float SideOf(Fighter by, Fighter prey)
    {
        float aside = Vector3.Dot(ShownOf(prey.Stands, prey) + LeapOf(prey) - ShownOf(by.Stands, by) - LeapOf(by), across);
        return MathF.Abs(aside) > Before ? MathF.Sign(aside) : by.IsFoe ? -front : front;
    }

    // While he strikes he looks at whom he strikes, also on the other's far side.
    private bool Turns(Fighter fighter, Vector3 looks) =>
        LeapBy(fighter) is { Share: > 0.5f, Prey.Holds: false } leap && !fighter.IsGiant && Vector3.Dot(looks, across) * leap.Looks < 0;

    private void HoldTouch(Fighter by, ZORBattleObject unit)
    {
        foreach (var leap in leaps)
        {
            if (leap.By != by) continue;
            if (leap.HasStruck && DamagePlotter.instance is { } numbers && numbers.IsLatest(unit)) leap.Stay();
            if (leap.Touches || leap.Time < LeapIn) continue;
            leap.Touches = true;
            foreach (var body in unit.ModelData.usedMeshRenderer_) body.StillUntil = leap.Since + LeapIn + Still;
        }
    }

    private void MoveLeaps()
    {
        foreach (var leap in leaps)
        {
            leap.Way = default;
            if (leap.IsOver || leap.By.DeadFor > 0 || !fighters.Contains(leap.By)) continue;
            if (!leap.IsBack && fighters.Contains(leap.Prey)) leap.Whole = WholeWay(leap);
            leap.Way = Vector3.Lerp(leap.IsBack || leap.Time > LeapIn ? default : leap.From, leap.Whole, leap.Share);
        }
    }

    private Vector3 WholeWay(Leap leap)
    {
        if (leap.Stays) return default;
        var (by, prey) = (leap.By, leap.Prey);
        var way = (ShownOf(prey.Stands, prey) + leap.Away - ShownOf(by.Stands, by)) with { Y = 0 };
        if (prey.Holds) return way + SpotAt(prey, by, leap.End.Side, ToStand);
        float apart = (WidthOf(prey) / prey.Size + by.Half / by.Size + Between) * leap.End.Apart;
        if (by.IsGiant)
        {
            float left = leap.End.Side * Vector3.Dot(way, across) - apart;
            return across * (leap.End.Side * MathF.Min(left, FarthestLunge) * GiantShare);
        }
        return way - across * (leap.End.Side * apart) + Away * leap.End.Deep + new Vector3(0, prey.Hover * JumpShare, 0);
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

    private sealed class Leap(Fighter by, Fighter prey, float since, Landing end)
    {
        private float stayed;

        public Fighter By => by;
        public Fighter Prey => prey;
        public float Since { get; private set; } = since;
        public float Time => (float)Clock.Time - Since;
        public bool IsOver => Time is < 0 or > LeapIn + Touch + LeapBack;
        public bool IsBack => Time >= LeapIn + Touch;
        public bool HasStruck => Time > LeapIn + Still;
        public bool Touches { get; set; }
        public Landing End => end;

        /// <summary>The other has come to him.</summary>
        public bool Stays { get; init; }

        /// <summary>1 while he looks to the right, -1 to the left.</summary>
        public float Looks { get; set; } = end.Side;

        /// <summary>How far the other has leapt himself.</summary>
        public Vector3 Away { get; init; }

        /// <summary>From his place: where his last leap has taken him, where he is now, and where he touches the other.</summary>
        public Vector3 From { get; set; }
        public Vector3 Way { get; set; }
        public Vector3 Whole { get; set; }

        public float Share
        {
            get
            {
                float share = Time < LeapIn ? Time / LeapIn : Math.Clamp(1 - (Time - LeapIn - Touch) / LeapBack, 0, 1);
                return share * share * (3 - 2 * share);
            }
        }

        /// <summary>For one more blow.</summary>
        public void Linger()
        {
            if (Time > LeapIn) Since = (float)Clock.Time - LeapIn;
        }

        /// <summary>While his number is read.</summary>
        public void Stay()
        {
            float more = QelTime.DeltaTime;
            if (IsBack || prey.DeadFor > 0 || stayed + more > LongestStay) return;
            (stayed, Since) = (stayed + more, Since + more);
        }

        /// <summary>From where he is now.</summary>
        public void TurnBack()
        {
            if (!IsBack) Since = (float)Clock.Time - LeapIn - Touch - MathF.Max(LeapBack * (1 - Time / LeapIn), Instant);
        }
    }
}
