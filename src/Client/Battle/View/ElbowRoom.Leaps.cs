using System.Numerics;
using BattleSystem;
using Host;

// Fighters are drawn further apart than their weapons reach. Whoever leads by hand therefore comes to his target as soon as he draws back,
// and is seen there, body against body, until another one leads. Nobody else leaps, or they would all be in one heap.
public partial class ElbowRoom
{
    private const float LeapIn = 0.07f, Touch = 0.48f, Still = 0.2f, LeapBack = 0.18f, Instant = 0.001f, ArmsLength = 3;
    private const float TowardsSecond = 0.3f;

    // Between the two bodies, for blade or fist.
    private const float Between = 0.35f, Before = 0.3f, Bodies = 0.6f, Stout = 0.28f, Broad = 0.9f;

    // So far he steps back from whom he is about to strike, so that one sees him come.
    private const float StepBack = 0.75f, FoesStepBack = 0.95f;

    private const float FarBeyond = 1.2f;

    // The share of his target's way back that he makes too.
    private const float Pursues = 0.65f;

    // At somebody in the air he jumps, and whoever flies comes down; a raid's boss is narrower at his feet.
    private const float JumpShare = 0.6f, GiantsFeet = 0.6f;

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
        if (attacker.Loudness < 1 || attacker.Dares) return room.across * room.SideOf(by, prey);
        var leap = room.LeapBy(by) is { IsBack: false } last ? last : room.Begin(by, prey, attacker);
        leap.Strike();
        if (!by.IsGiant) Rush(attacker, room.across * leap.Looks);
        return room.across * leap.Looks;
    }

    /// <summary>To be called when a blow by hand has landed: whoever hasn't come for it does so now.</summary>
    public static void Meet(ZORBattleObject attacker, ZORBattleObject target)
    {
        if (CameraManager.instance is not { } rig || rig.GetComponent<ElbowRoom>() is not { } room) return;
        if (room.Find(attacker) is { Leaps: true, Holds: false, Guest: null } by && room.LeapBy(by) is not { IsBack: false })
            LeapAt(attacker, target);
    }

    /// <returns>To which side one strikes the other by hand, as the picture shows them; nothing for whoever strikes from afar.</returns>
    public static Vector3 WayTo(ZORBattleObject attacker, ZORBattleObject target)
    {
        if (CameraManager.instance is not { } rig || rig.GetComponent<ElbowRoom>() is not { } room) return default;
        if (room.Find(attacker) is not { } by || room.Find(target) is not { } prey) return default;
        if (room.LeapBy(by) is { IsBack: false } leap) return room.across * leap.Looks;
        return by.Leaps ? room.across * room.SideOf(by, prey) : default;
    }

    /// <summary>From where it strikes the other: whoever does so by hand comes to his side.</summary>
    public static Vector3 StrikesFrom(ZORBattleObject attacker, ZORBattleObject target)
    {
        var way = WayTo(attacker, target);
        return way == default ? Home(attacker) : Home(target) - way * (target.Radius + attacker.Radius);
    }

    /// <summary>Whether one is drawn so far from the other that nobody would guess whom he is about to strike.</summary>
    public static bool IsFar(ZORBattleObject attacker, ZORBattleObject target)
    {
        if (CameraManager.instance is not { } rig || rig.GetComponent<ElbowRoom>() is not { } room || IsRaid) return false;
        if (room.Find(attacker) is not { } by || room.Find(target) is not { } prey) return false;
        var way = room.ShownOf(prey.Stands, prey) + room.LeapOf(prey) - room.ShownOf(by.Stands, by) - room.LeapOf(by);
        return (way with { Y = 0 }).Length() > GapOf(by, prey) + FarBeyond;
    }

    private Leap Begin(Fighter by, Fighter prey, ZORBattleObject attacker, Fighter? second = null)
    {
        leaps.RemoveAll(static leap => leap.IsOver);
        // He comes from his own side.
        float side = IsRaid ? SideOf(by, prey) : by.IsFoe ? -front : front, now = (float)Clock.Time;
        float since = now - MathF.Min(QelTime.DeltaTime, LeapIn / 2);
        var last = LeapBy(by);
        if (last is { IsBack: false } && last.Prey == prey && last.Second == second)
        {
            last.Linger();
            return last;
        }
        // Whoever has come to him is struck where he stands.
        bool isNear = second == null && LeapBy(prey) is { IsBack: false, Stays: false } away && away.Prey == by;
        if (last != null) leaps.Remove(last);
        var leap = isNear
            ? new Leap(by, prey, since, new(side, 1, 0, by.Wanted, by.Depth)) { Stays = true }
            : new Leap(by, prey, since, prey.Holds ? AtFeetOf(prey, by, side) : ChooseLanding(by, prey, side)) { Second = second };
        leap.From = last?.Way ?? default;
        // He has struck already.
        if (DamagePlotter.instance is { } numbers && numbers.HasMet(attacker)) leap.Hurry();
        leaps.Add(leap);
        if (!isNear && !by.IsGiant && MathF.Abs(leap.End.Across - by.Wanted) > Dash) Trail(attacker);
        return leap;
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

    // Whoever comes from far away leaves some dust. An image of him would look like one more fighter.
    private static void Trail(ZORBattleObject runner)
    {
        string dust = StrokeEffects.Named(StrokeEffects.Dash, "white");
        GlintManager.SpawnAtFeet(runner.ModelData, dust);
    }

    private static void Rush(ZORBattleObject attacker, Vector3 way)
    {
        string lines = StrokeEffects.Named(
            StrokeEffects.Rush,
            attacker.IsTeam(BattleActor.Team.Enemy) ? StrokeEffects.Enemy : StrokeEffects.Own
        );
        // As high as his body, or they would be of whoever stands behind him.
        float size = MathF.Min(attacker.Height * attacker.Transform.WorldScale.Y / HeroHeight, 1);
        var shown = GlintManager.SpawnAtFeet(attacker.ModelData, lines, size, follows: true);
        if (shown == null) return;
        shown.Striker = attacker;
        shown.Transform.Forward = way;
    }

    // 1 while he strikes to the right, -1 to the left.
    private float SideOf(Fighter by, Fighter prey)
    {
        float aside = Vector3.Dot(ShownOf(prey.Stands, prey) + LeapOf(prey) - ShownOf(by.Stands, by) - LeapOf(by), across);
        return MathF.Abs(aside) > Before ? MathF.Sign(aside) : by.IsFoe ? -front : front;
    }

    // From the first moment on he looks at whom he strikes, also on the other's far side.
    private bool Turns(Fighter fighter, Vector3 looks) =>
        LeapBy(fighter) is { Prey.Holds: false } leap
        && (!leap.IsBack || leap.Share > 0.5f)
        && !fighter.IsGiant
        && Vector3.Dot(looks, across) * leap.Looks < 0;

    // The moment of the blow stands still.
    private void HoldTouch(Fighter by, ZORBattleObject unit)
    {
        if (LeapBy(by) is not { Touches: false } leap || Clock.Time < leap.StrikesAt + LeapIn) return;
        leap.Touches = true;
        foreach (var body in unit.ModelData.usedMeshRenderer_) body.StillUntil = leap.StrikesAt + LeapIn + Still;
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
        var way = (ShownOf(prey.Stands, prey) + prey.Kept - ShownOf(by.Stands, by) - by.Kept) with { Y = 0 };
        // Whom he throws back he follows so far that his weapon still reaches him.
        float flees = prey.Thrown * (prey.DeadFor > 0 ? 1 : 1 - Pursues);
        way += across * (by.Thrown / by.Size - flees / prey.Size);
        if (prey.Holds) return way + SpotAt(prey, by, leap.End.Side, ToStand + StepBack * by.Retreats);
        // Of two he touches the one before, and the other comes along.
        float deep = leap.Second != null ? TowardsSecond : leap.End.Deep;
        float high = (prey.Hover - by.Hover) * JumpShare;
        // However far their movements take the two towards each other, they stay side by side.
        float closer = MathF.Max(0, Vector3.Dot(by.Swing - prey.Swing, across) * leap.End.Side);
        float apart = GapOf(by, prey) * leap.End.Apart + closer + (by.IsFoe ? FoesStepBack : StepBack) * by.Retreats;
        return way - across * (leap.End.Side * apart) + Away * deep + new Vector3(0, high, 0);
    }

    // From the middle of one to the middle of the other when they touch.
    private static float GapOf(Fighter by, Fighter prey) => BodyOf(by) + BodyOf(prey) + Between;

    // Half the width that is seen, without the arms.
    private static float BodyOf(Fighter fighter) => MathF.Max(SlimOf(fighter), MathF.Max(fighter.Wide, fighter.Girth) * Broad);

    private static float SlimOf(Fighter fighter) => MathF.Max(fighter.Radius * Bodies, fighter.Top * Stout);

    private Vector3 LeapOf(Fighter fighter)
    {
        var way = fighter.Yields + fighter.Kept + fighter.Clears + fighter.Room;
        foreach (var leap in leaps)
            if (leap.By == fighter) return leap.Way + way;
        return way;
    }

    private Vector3 LeapNear(Vector3 place)
    {
        foreach (var fighter in fighters)
            if (((place - fighter.Place) with { Y = 0 }).Length() < fighter.Radius + OnBody && LeapOf(fighter) is var way && way != default)
                return way;
        return default;
    }

    private sealed class Leap(Fighter by, Fighter prey, float since, Landing end)
    {
        public Fighter By => by;
        public Fighter Prey => prey;

        /// <summary>Whom he strikes with the same blow.</summary>
        public Fighter? Second { get; init; }

        public float Since { get; private set; } = since;
        public float Time => (float)Clock.Time - Since;
        public bool IsOver => Time is < 0 or > LeapIn + Touch + LeapBack;
        public bool IsBack => Time >= LeapIn + Touch;
        public Landing End => end;

        /// <summary>When his blade or claw begins its way, and whether its moment has been held.</summary>
        public float StrikesAt { get; private set; } = float.PositiveInfinity;
        public bool Touches { get; set; }
        public bool IsStriking => Clock.Time >= StrikesAt && Clock.Time < StrikesAt + StrikesFor;

        /// <summary>The other has come to him.</summary>
        public bool Stays { get; init; }

        /// <summary>1 while he looks to the right, -1 to the left.</summary>
        public float Looks { get; set; } = end.Side;

        /// <summary>From his place: where his last leap has taken him, where he is now, and where he touches the other.</summary>
        public Vector3 From { get; set; }
        public Vector3 Way { get; set; }
        public Vector3 Whole { get; set; }

        public float Share
        {
            get
            {
                // Most of the way is behind him in the next picture already.
                if (Time < LeapIn) return 1 - (1 - Time / LeapIn) * (1 - Time / LeapIn);
                float share = Math.Clamp(1 - (Time - LeapIn - Touch) / LeapBack, 0, 1);
                return share * share * (3 - 2 * share);
            }
        }

        public void Strike() => (StrikesAt, Touches) = ((float)Clock.Time, false);

        public void Hurry() => Since = (float)Clock.Time - LeapIn;

        /// <summary>For as long as he leads.</summary>
        public void Linger()
        {
            if (Time > LeapIn) Since = (float)Clock.Time - LeapIn;
        }

        /// <summary>From where he is now.</summary>
        public void TurnBack()
        {
            if (!IsBack) Since = (float)Clock.Time - LeapIn - Touch - MathF.Max(LeapBack * (1 - Time / LeapIn), Instant);
        }
    }
}
