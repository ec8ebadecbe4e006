using System.Numerics;
using Host;

// The last word on where bodies are drawn, after all that has moved them: whoever leads and whom he means have their places to themselves,
// and everybody else makes way. Whoever hasn't done so yet, or has no room for it, is a ghost meanwhile, and his bar is gone.
public partial class ElbowRoom
{
    private const float RoomPace = 18, FarthestRoom = 2.8f;

    // Where there isn't room for all, each has less of it.
    private const float Tightest = 0.6f, Tighter = 0.2f, Stays = 0.6f;

    // So much of a body's height may be behind another one's; and whoever is behind it needs this share of the room.
    private const float MayReach = 0.08f, RoomBehind = 0.6f;

    // Bystanders don't hide each other either, if a small step is enough: of more than this share of their height, at this cost.
    private const float MayHide = 0.4f, ToHide = 2.4f, SmallStep = 1.2f;

    // Over whoever leads are his bar and the sign of what he does, in metres at the usual depth: on another one's head they would be his.
    private const float SignsHeight = 0.5f, SignsHalf = 0.55f, SignsAside = 0.15f;

    // So far whoever is struck will be thrown.
    private const float BehindStruck = 0.6f;

    // Two are in one place if so much of the slimmer one is in the other and their feet are so close, as a share of the lower one's height;
    // and so much of those who count may be hidden.
    private const float MostShared = 0.36f, SameHeight = 0.42f, MostHidden = 0.3f, MostOfFallen = 0.5f;

    private readonly List<(float Across, float Room)> taken = [], hidden = [];

    // In this frame, once they have made way.
    private readonly Dictionary<Fighter, (float Across, float Half, float Low, float High, float Depth)> settled = [];

    /// <summary>Whether he is seen only as a ghost, because he is in the way.</summary>
    public static bool IsGhost(ZORBattleObject unit) =>
        CameraManager.instance is { } rig && rig.GetComponent<ElbowRoom>() is { } room && room.Find(unit) is { Faint: > Half * InWay };

    private readonly Dictionary<Fighter, (Area Area, float Depth, float Scale)> drawn = [];

    private void GiveRoom(Transform eye, float share)
    {
        settled.Clear();
        bool isMarked = IsRaid
            && onStage is not [{ IsFoe: false }, ..]
            && GroundMark.Visible.Any(static mark => mark.Body > 0 && mark.Tint.A > 0);
        // Whom a raid's boss means is seen where he stands.
        for (int i = 0; i < onStage.Count; i++) Settle(onStage[i], stays: i < 2 || IsRaid);
        foreach (var fighter in fighters)
            if (!settled.ContainsKey(fighter)) Settle(fighter, stays: onStage.Count == 0);

        void Settle(Fighter fighter, bool stays)
        {
            bool isFree = fighter is { DeadFor: 0, Guest: null, Holds: false };
            float aside = stays || !isFree ? 0 : ClearOf(eye, fighter, isMarked && !fighter.IsFoe);
            if (onStage.Count == 0 || fighter != onStage[0]) fighter.Room = float.Lerp(fighter.Room, aside, share);
            if (isFree) settled[fighter] = FrameOf(eye, fighter, EndOfWay(fighter) + across * aside);
        }
    }

    // Where he will be in a moment, without the room that he gives.
    private Vector3 EndOfWay(Fighter fighter) =>
        (LeapBy(fighter) is { IsBack: false } leap ? leap.Whole : default) + fighter.Yields + fighter.Kept + fighter.Clears;

    // To the right, by the shortest way to where he covers none of those who count, inside the picture.
    private float ClearOf(Transform eye, Fighter fighter, bool isMarked)
    {
        taken.Clear();
        hidden.Clear();
        var own = FrameOf(eye, fighter, EndOfWay(fighter));
        bool isStruckByHand = onStage.Contains(fighter) && LeapBy(onStage[0]) is { IsBack: false };
        // Further aside he would be cut off.
        float widest = (edge + Margin) * (1 - 2 * LeftFree) - own.Half;
        foreach (var (one, other) in settled)
        {
            if (isStruckByHand && one == onStage[0]) continue;
            if (!onStage.Contains(one))
            {
                var (far, near) = other.Depth > own.Depth ? (other, own) : (own, other);
                bool hides = MathF.Min(near.High, far.High) - MathF.Max(near.Low, far.Low) > MayHide * (far.High - far.Low);
                if (hides) hidden.Add((other.Across, (own.Half + other.Half) * (AreAlike(fighter, one) ? 1 : RoomBehind)));
                continue;
            }
            float reach = MathF.Min(own.High, other.High) - MathF.Max(own.Low, other.Low);
            if (reach < MayReach * (other.High - other.Low))
            {
                if (one == onStage[0] && IsUnderSign(eye, own.Low, own.High))
                    taken.Add((other.Across + (one.IsFoe ? front : -front) * SignsAside, SignsHalf + own.Half / WithWeapon));
                continue;
            }
            float room = (own.Half + other.Half) * (own.Depth < other.Depth || AreAlike(fighter, one) ? 1 : RoomBehind);
            taken.Add((other.Across, room));
            if (one != onStage[0] && one.IsFoe != onStage[0].IsFoe && !one.IsGiant)
                taken.Add((other.Across + BehindStruck * (one.IsFoe ? front : -front), room));
        }
        float best = float.PositiveInfinity, least = best, size = UsualDepth / own.Depth;
        float now = fighter.Room * size, ownSide = fighter.IsFoe ? front : -front;
        for (float share = 1; share >= Tightest && !float.IsFinite(best); share -= Tighter)
        {
            Try(own.Across, share);
            foreach (var (at, room) in taken)
            {
                Try(at - room * share, share);
                Try(at + room * share, share);
            }
            foreach (var (at, room) in hidden)
            {
                Try(at - room, share);
                Try(at + room, share);
            }
        }
        return float.IsFinite(best) ? best / size : 0;

        void Try(float to, float share)
        {
            float aside = to - own.Across;
            // Rather to his own side, and to where he is already.
            float cost = MathF.Abs(aside) + MathF.Abs(aside - now) * Stays + (aside * ownSide < 0 ? OwnSide : 0);
            foreach (var (at, room) in hidden) cost += Math.Clamp(room - MathF.Abs(to - at), 0, SmallStep) * ToHide;
            if (cost >= least || aside != 0 && (MathF.Abs(to) > widest || MathF.Abs(aside) > FarthestRoom)) return;
            foreach (var (at, room) in taken)
                if (MathF.Abs(to - at) < room * share - Unseen) return;
            float way = Vector3.Dot(EndOfWay(fighter), across) + aside / size;
            if (isMarked && CrossesEdge(fighter, fighter.Aside + way * fighter.Size)) return;
            (best, least) = (aside, cost);
        }
    }

    // Whether the upper half of somebody is as high as what stands over the leader.
    private bool IsUnderSign(Transform eye, float low, float high)
    {
        var leader = onStage[0];
        var top = ShownOf(leader.Stands, leader) + EndOfWay(leader) + new Vector3(0, leader.Tag, 0);
        float sign = Seen(eye, top).Y * UsualDepth;
        return high > sign && float.Lerp(low, high, Half) < sign + SignsHeight;
    }

    /// <summary>What a body takes up of the screen, from its middle.</summary>
    internal static Area? AreaOf(ZORBattleObject unit) =>
        CameraManager.instance is { } rig
        && rig.GetComponent<ElbowRoom>() is { } room
        && room.Find(unit) is { } fighter
        && room.drawn.TryGetValue(fighter, out var own)
            ? own.Area
            : null;

    /// <summary>How much of something would lie on the heads of those who stand, also while they have no bars.</summary>
    internal static float ShareOnHeads(Area area)
    {
        if (CameraManager.instance is not { } rig || rig.GetComponent<ElbowRoom>() is not { } room) return 0;
        float sum = 0;
        foreach (var (fighter, (body, _, _)) in room.drawn)
        {
            if (fighter.DeadFor > 0) continue;
            var shared = area.Shared(body with { Y = body.Center.Y, Height = body.Height / 2 });
            sum += shared.Width * shared.Height;
        }
        return sum / (area.Width * area.Height);
    }

    // As they are drawn now, in the units of what is laid over the field.
    private void SeeBodies(Camera camera)
    {
        drawn.Clear();
        var eye = camera.Transform;
        var closer = CloserBy(eye);
        float size = BattleOverlays.Size.Y / 2 / MathF.Tan(camera.FieldOfView / 2 * Angles.Degree);
        foreach (var fighter in fighters)
        {
            if (fighter is not { IsGone: false, Guest: null, Body.Carried: var carried }) continue;
            var place = ShownOf(fighter.Stands, fighter) + LeapOf(fighter) + new Vector3(0, HighOf(fighter) + fighter.Hover, 0) - closer;
            var (aside, up) = MathF.SinCos(fighter.Tilt * Angles.Degree);
            var body = (across * aside + new Vector3(0, up, 0)) * (fighter.Top * fighter.Grown * FigureOf(fighter));
            var foot = Seen(eye, place + Vector3.Transform(carried.Feet, fighter.Turned));
            var head = Seen(eye, place + body + Vector3.Transform(carried.Head, fighter.Turned));
            float half = MathF.Max(SlimOf(fighter), MathF.Max(fighter.Wide, fighter.Girth)) * fighter.Grown / foot.Z;
            var (left, right) = (MathF.Min(foot.X, head.X) - half, MathF.Max(foot.X, head.X) + half);
            var area = Area.Corners(left * size, MathF.Min(foot.Y, head.Y) * size, right * size, MathF.Max(foot.Y, head.Y) * size);
            drawn[fighter] = (area, foot.Z - fighter.Before, size / foot.Z);
        }
    }

    // However far his movement takes him, the leader stays beside whom he strikes.
    private void StayBeside(float share)
    {
        if (onStage.Count == 0) return;
        var leader = onStage[0];
        float way = 0;
        if (!leader.Holds && drawn.TryGetValue(leader, out var own))
        {
            var area = own.Area with { X = own.Area.X - leader.Room * own.Scale };
            foreach (var one in onStage)
            {
                if (one == leader || one.Holds || one.DeadFor > 0 || one.IsFoe == leader.IsFoe) continue;
                if (!drawn.TryGetValue(one, out var other)) continue;
                float low = MathF.Min(area.Height, other.Area.Height), slim = MathF.Min(area.Width, other.Area.Width);
                float shared = area.Shared(other.Area).Width - MostShared * slim;
                if (shared <= 0 || MathF.Abs(area.Y - other.Area.Y) > SameHeight * low) continue;
                float side = LeapBy(leader) is { } leap ? -leap.End.Side : leader.IsFoe ? front : -front;
                float missing = side < 0 ? area.Right - other.Area.X : other.Area.Right - area.X;
                float free = (missing - MostShared * slim) / own.Scale;
                if (free > MathF.Abs(way)) way = side * MathF.Min(free, FarthestRoom);
            }
        }
        leader.Room = float.Lerp(leader.Room, way, share);
    }

    private bool IsInPlace(Fighter fighter)
    {
        if (fighter.Holds || fighter.DeadFor > 0 || !drawn.TryGetValue(fighter, out var own)) return false;
        foreach (var (fallen, body) in drawn)
            if (fallen is { IsFoe: true, Holds: false, DeadFor: > LastBlowStays and < FallSeen } && Hides(body, MostOfFallen)) return true;
        if (onStage.Count == 0) return false;
        var head = own.Area with { Y = own.Area.Center.Y, Height = own.Area.Height / 2 };
        if (DamagePlotter.instance is { Told.HPBar: { } bar } && bar.IsSignedOver(head)) return true;
        foreach (var one in onStage)
        {
            if (one.Holds || one.DeadFor > 0 || !drawn.TryGetValue(one, out var other)) continue;
            var shared = own.Area.Shared(other.Area);
            float low = MathF.Min(own.Area.Height, other.Area.Height), slim = MathF.Min(own.Area.Width, other.Area.Width);
            if (MathF.Abs(own.Area.Y - other.Area.Y) < SameHeight * low && shared.Width > MostShared * slim) return true;
            if (Hides(other, MostHidden)) return true;
        }
        return false;

        bool Hides((Area Area, float Depth, float Scale) other, float most)
        {
            var shared = own.Area.Shared(other.Area);
            return own.Depth < other.Depth && shared.Width * shared.Height > most * other.Area.Width * other.Area.Height;
        }
    }
}
