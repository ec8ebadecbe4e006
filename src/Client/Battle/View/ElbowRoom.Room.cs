using System.Numerics;
using Host;

// The last word on where bodies are drawn, after all that has moved them: whoever leads and whom he means have their places to themselves,
// and everybody else makes way. Whoever hasn't done so yet, or has no room for it, is see-through meanwhile.
public partial class ElbowRoom
{
    private const float RoomPace = 26, FarthestRoom = 2.8f;

    // Steps to either side that are tried, and in metres away from the eye, each of which counts like so much to the side.
    private const float RoomStep = 0.35f, ToGoDeeper = 0.7f;
    private static readonly float[] deeper = [0, 0.8f, 1.6f, 2.4f, -0.8f, -1.6f];

    // What counts like so many metres: to leave a place that he has taken, to be where he must not be, to be close to whoever counts, and
    // to hide another bystander.
    private const float Stays = 0.6f, ToHinder = 5, ToCrowd = 1.2f, ToHide = 1.6f;

    // The same if hardly anything of him is left to be seen, and to pass somebody who counts.
    private const float ToBury = 1.5f, ToCross = 4;

    // In metres at the usual depth: what whoever counts has free on each side, and what stays free where the leader's arrow ends. Heroes
    // and enemies who stand closer than the last would seem to fight.
    private const float ClearSide = 0.35f, ArrowsEnd = 0.8f, Fights = 0.9f;

    // Over whoever leads are his bar and the sign of what he does, in metres at the usual depth: on another one's head they would be his.
    private const float SignsHeight = 0.5f, SignsHalf = 0.55f;

    // So far whoever is struck will be thrown.
    private const float BehindStruck = 1.1f;

    // Two are in one place if so much of the slimmer one is in the other and their feet are so close, as a share of the lower one's height;
    // and so much of those who count may be hidden. Whoever looks for a place keeps to this share of it.
    private const float MostShared = 0.36f, SameHeight = 0.42f, MostHidden = 0.3f, WithCare = 0.7f;

    // Whoever hides so much of somebody who must be seen is see-through, until he hides less than this. Of people the
    // feet don't count, and of two of a kind the one before would seem to be the other.
    private const float Hides = 0.18f, StillHides = 0.08f, HidesFallen = 0.3f, HidesFor = 0.05f, Feet = 0.25f, OfTwin = 0.3f;

    // In metres at the usual depth.
    private const float CloseToLeader = 0.7f;

    // On the screen: this close to somebody else a number would seem to be his.
    private const float CloseBy = 14;

    // What is laid over the field is so large for a metre at a metre's distance.
    private float sheetSize;

    // In this frame, once they have made way, in metres at the usual depth.
    private readonly Dictionary<Fighter, (Area Area, float Depth)> settled = [];

    private readonly Dictionary<Fighter, (Area Area, float Depth, float Scale)> drawn = [];

    private void GiveRoom(Camera camera, float share)
    {
        settled.Clear();
        var eye = camera.Transform;
        sheetSize = BattleOverlays.Size.Y / 2 / MathF.Tan(camera.FieldOfView / 2 * Angles.Degree);
        float lowest = (2 * LowestFree - 1) * MathF.Tan(camera.FieldOfView / 2 * Angles.Degree) * UsualDepth;
        bool isMarked = IsRaid
            && onStage is not [{ IsFoe: false }, ..]
            && GroundMark.Visible.Any(static mark => mark.Body > 0 && mark.Tint.A > 0);
        // A raid's boss has his place, and those whom he means stand beside him.
        bool isBosses = onStage is [{ Holds: true }, ..];
        foreach (var fighter in fighters)
            if (IsFalling(fighter) && !IsRaid) Settle(fighter, stays: true);
        if (isBosses || IsBesidePrey) Settle(onStage[0], stays: true);
        for (int i = 1; i < onStage.Count; i++) Settle(onStage[i], stays: i == 1 && !isBosses);
        if (onStage.Count > 0 && !isBosses && !IsBesidePrey) Settle(onStage[0], stays: false);
        foreach (var fighter in fighters)
            if (!settled.ContainsKey(fighter)) Settle(fighter, stays: onStage.Count == 0);

        void Settle(Fighter fighter, bool stays)
        {
            bool isFree = fighter is { DeadFor: 0, Guest: null, Holds: false };
            var way = stays || !isFree ? default : WayToRoom(eye, fighter, lowest, isMarked && !fighter.IsFoe);
            if (IsBesidePrey && fighter == onStage[0]) way = fighter.Room;
            else fighter.Room = Vector3.Lerp(fighter.Room, way, share);
            if (fighter is { DeadFor: 0, Guest: null }) settled[fighter] = BodyAt(eye, fighter, EndOfWay(fighter) + way);
            else if (IsFalling(fighter) && !IsRaid) settled[fighter] = WhereHeLies(eye, fighter);
        }
    }

    // At the end of his flight.
    private (Area Area, float Depth) WhereHeLies(Transform eye, Fighter fallen)
    {
        var flies = across * ((fallen.FliesAside - FlungOf(fallen)) / fallen.Size) + Away * (fallen.FliesOff - FlungOffOf(fallen));
        var (area, depth) = BodyAt(eye, fallen, LeapOf(fallen) + (fallen.IsGiant ? default : flies));
        return (area with { Height = MathF.Max(area.Height, area.Width * Half) }, depth);
    }

    // Whoever leads strikes by hand, and is close to whom he strikes.
    private bool IsBesidePrey => onStage.Count > 0 && LeapBy(onStage[0]) is { IsBack: false };

    // As he is seen so far from his place, however he leans.
    private (Area Area, float Depth) BodyAt(Transform eye, Fighter fighter, Vector3 way)
    {
        var place = ShownOf(fighter.Stands, fighter) + way + new Vector3(0, fighter.Hover, 0);
        var (aside, up) = MathF.SinCos(fighter.Tilt * Angles.Degree);
        var body = (across * aside + new Vector3(0, up, 0)) * (fighter.Top * fighter.Grown * FigureOf(fighter));
        var carried = fighter.Body is { Carried: var by } ? by : default;
        var foot = Seen(eye, place + Vector3.Transform(carried.Feet, fighter.Turned)) * UsualDepth;
        var head = Seen(eye, place + body + Vector3.Transform(carried.Head, fighter.Turned)) * UsualDepth;
        float depth = foot.Z / UsualDepth;
        float half = MathF.Max(SlimOf(fighter), MathF.Max(fighter.Wide, fighter.Girth)) * fighter.Grown * UsualDepth / depth;
        var (left, right) = (MathF.Min(foot.X, head.X) - half, MathF.Max(foot.X, head.X) + half);
        return (Area.Corners(left, MathF.Min(foot.Y, head.Y), right, MathF.Max(foot.Y, head.Y)), depth);
    }

    // Without the room that he gives.
    private Vector3 EndOfWay(Fighter fighter) =>
        (LeapBy(fighter) is { IsBack: false } leap ? leap.Whole : default)
        + fighter.Yields
        + fighter.Kept
        + fighter.Clears
        + RiseOf(fighter);

    // The shortest way to where he is in nobody's way, inside the picture: to the sides, or further from the eye or nearer to it.
    private Vector3 WayToRoom(Transform eye, Fighter fighter, float lowest, bool isMarked)
    {
        var best = Vector3.Zero;
        float least = float.PositiveInfinity, ownSide = fighter.IsFoe ? front : -front;
        float wasAside = Vector3.Dot(fighter.Room, across), wasDeeper = Vector3.Dot(fighter.Room, Away);
        var (home, _) = BodyAt(eye, fighter, EndOfWay(fighter));
        foreach (float deep in deeper)
        {
            float toGo = MathF.Abs(deep) * ToGoDeeper + MathF.Abs(deep - wasDeeper) * Stays;
            if (toGo >= least || deep != 0 && isMarked) continue;
            var (body, depth) = BodyAt(eye, fighter, EndOfWay(fighter) + Away * deep);
            if (deep < 0 && body.Y < lowest) continue;
            float size = UsualDepth / depth, widest = (edge + Margin) * (1 - 2 * LeftFree) - body.Width / 2;
            for (int i = 0; i <= 2 * FarthestRoom / RoomStep; i++)
            {
                float aside = (i + 1) / 2 * RoomStep * (i % 2 == 0 ? ownSide : -ownSide);
                // Rather to his own side, and to where he is already.
                float cost = toGo + MathF.Abs(aside) + MathF.Abs(aside - wasAside) * Stays + (aside * ownSide < 0 ? OwnSide : 0);
                if (cost >= least) continue;
                var there = body with { X = body.X + aside * size };
                // Further aside he would be cut off.
                if (MathF.Abs(there.Center.X) > MathF.Max(widest, MathF.Abs(home.Center.X))) continue;
                foreach (var (one, (area, at)) in settled)
                    if (cost < least) cost += HindersAt(eye, fighter, there, depth, one, area, at);
                if (cost >= least) continue;
                var way = across * aside + Away * deep;
                float drawnAt = fighter.Aside + Vector3.Dot(EndOfWay(fighter) + way, across) * fighter.Size;
                if (isMarked && CrossesEdge(fighter, drawnAt)) continue;
                (best, least) = (way, cost);
            }
        }
        return best;
    }

    private float HindersAt(Transform eye, Fighter fighter, Area body, float depth, Fighter one, Area other, float at)
    {
        bool isBefore = depth < at;
        // Nobody is behind another one either, if a small step is enough.
        float hidden = isBefore ? ShareOf(other, body) : ShareOf(body, other);
        float toHide = hidden * ToHide + (hidden > MostHidden * WithCare && !IsRaid ? ToBury : 0);
        if (!MustBeSeen(one))
        {
            bool wouldFight = !IsRaid && fighter.IsFoe != one.IsFoe;
            float both = Inside(body, wouldFight ? Widened(other, Fights) : other, SameHeight) * ToHide;
            return toHide + (wouldFight || AreAlike(fighter, one) ? 2 * both : both);
        }
        bool isLeader = one == onStage[0], counts = onStage.Contains(fighter);
        // Whom he strikes by hand stands close to him.
        if (isLeader && counts && IsBesidePrey) return 0;
        // Nor does he land on anybody, however high he is thrown.
        float sameHeight = SameHeight / WithCare;
        var room = IsRaid || counts ? other : Widened(other, ClearSide);
        if (!isLeader && one.DeadFor == 0 && one.IsFoe != onStage[0].IsFoe && !one.IsGiant)
        {
            sameHeight = 1;
            bool isToRight = one.IsFoe == front > 0;
            float behind = !counts && IsThrown(one) ? 0 : BehindStruck;
            room = room with { X = room.X - (isToRight ? 0 : behind), Width = room.Width + behind };
        }
        bool passes = false;
        // Of two who count the smaller one is drawn before a giant.
        if (counts && one.IsGiant && !isBefore) hidden = toHide = 0;
        float inside = Inside(body, room, sameHeight), covered = isBefore || counts && !IsRaid ? hidden : 0;
        if (!counts && !IsRaid)
        {
            passes = drawn.TryGetValue(fighter, out var now) && Passes(now.Area.Center.X, body.Center.X, other);
            // Whoever counts is drawn before him, and would stand on his head.
            var head = body with { Y = body.Center.Y, Height = body.Height / 2 };
            var feet = other with { Y = other.Y - OverHead, Height = other.Height + OverHead };
            if (isBefore) covered = MathF.Max(covered, ShareOf(head, feet));
            if (!isLeader && EndOfArrow(one, other) is { } end) covered = MathF.Max(covered, ShareOf(end, body));
        }
        float cost = (inside + covered) * ToCrowd + (isBefore || IsRaid ? 0 : toHide) + (passes ? ToCross : 0);
        if (inside > MostShared * WithCare || covered > MostHidden * WithCare) cost += ToHinder * (1 + inside + covered);
        bool isBelow = MathF.Abs(body.Center.X - other.Center.X) < SignsHalf + body.Width / 2;
        if (isLeader && (isBelow && IsUnderSign(eye, body.Y, body.Y + body.Height) || IsSigned(body))) cost += ToHinder;
        return cost;
    }

    // On the side on which the leader is drawn. Of more than two their rings are enough.
    private Area? EndOfArrow(Fighter to, Area body)
    {
        if (IsBesidePrey || to.DeadFor > 0 || onStage.Count > 1 + MostShown || !settled.TryGetValue(onStage[0], out var by)) return null;
        return body with { X = by.Area.Center.X < body.Center.X ? body.X - ArrowsEnd : body.Right, Width = ArrowsEnd };
    }

    // From one side of him to the other.
    private static bool Passes(float from, float to, Area other) =>
        MathF.Abs(from - other.Center.X) > other.Width / 2 && from < other.Center.X != to < other.Center.X;

    private static Area Widened(Area area, float by) => area with { X = area.X - by, Width = area.Width + 2 * by };

    // How much of the slimmer of two is in the other, if their feet are close.
    private static float Inside(Area own, Area other, float sameHeight)
    {
        var shared = own.Shared(other);
        bool isSame = shared.Height > 0 && MathF.Abs(own.Y - other.Y) < sameHeight * MathF.Min(own.Height, other.Height);
        return isSame ? shared.Width / MathF.Min(own.Width, other.Width) : 0;
    }

    private static float ShareOf(Area whole, Area by)
    {
        var shared = whole.Shared(by);
        return shared.Width * shared.Height / MathF.Max(whole.Width * whole.Height, Unseen);
    }

    // Whether the upper half of somebody is as high as what stands over the leader.
    private bool IsUnderSign(Transform eye, float low, float high)
    {
        var leader = onStage[0];
        var top = ShownOf(leader.Stands, leader) + EndOfWay(leader) + new Vector3(0, leader.Tag, 0);
        float sign = Seen(eye, top).Y * UsualDepth;
        return high > sign && float.Lerp(low, high, Half) < sign + SignsHeight;
    }

    // The same as it is drawn now: bars and signs step out of each other's way.
    private bool IsSigned(Area body)
    {
        if (DamagePlotter.instance is not { Told.HPBar: { } bar }) return false;
        float wide = body.Width / WithCare;
        return bar.IsSignedOver(OnSheet(new(body.Center.X - wide / 2, body.Center.Y, wide, body.Height / 2)));
    }

    /// <summary>What a body takes up of the screen, from its middle.</summary>
    internal static Area? AreaOf(ZORBattleObject unit) =>
        CameraManager.instance is { } rig
        && rig.GetComponent<ElbowRoom>() is { } room
        && room.Find(unit) is { } fighter
        && room.drawn.TryGetValue(fighter, out var own)
            ? room.OnSheet(own.Area)
            : null;

    /// <summary>Whether somebody who stands is hidden for a moment, because he would seem to be the ghost of whoever has fallen.</summary>
    internal static bool IsHidden(ZORBattleObject unit) =>
        CameraManager.instance is { } rig && rig.GetComponent<ElbowRoom>() is { } room && room.Find(unit) is { IsUnseen: true, DeadFor: 0 };

    /// <summary>Whether a fallen one is hardly to be seen any more.</summary>
    internal static bool HasGone(ZORBattleObject unit) =>
        CameraManager.instance is { } rig && rig.GetComponent<ElbowRoom>() is { } room && room.Find(unit) is { IsGone: true };

    /// <summary>Where the top of a giant's head is on the screen, from its middle, even if he leans or lies; and half his width.</summary>
    internal static (Vector2 Top, float Half)? HeadOf(ZORBattleObject giant)
    {
        if (CameraManager.instance is not { } rig || rig.GetComponent<ElbowRoom>() is not { } room) return null;
        if (room.Find(giant) is not { } one || !room.drawn.TryGetValue(one, out var own)) return null;
        var (aside, up) = MathF.SinCos(LeanOf(one) + one.Tilt * Angles.Degree);
        var body = (room.across * aside + new Vector3(0, up, 0)) * (one.Top * one.Grown * FigureOf(one));
        var head = Seen(rig.MainCamera.Transform, room.ShownOf(one.Stands, one) + room.LeapOf(one) + body) * room.sheetSize;
        return (new(head.X, head.Y), MathF.Max(SlimOf(one), one.Girth) * one.Grown * room.sheetSize / UsualDepth * own.Scale);
    }

    /// <summary>How much of something would lie on others than its owner or right beside them. Their heads count twice.</summary>
    /// <param name="isOnOwner">He hides whoever stands behind him anyway.</param>
    internal static float ShareOnOthers(Area area, ZORBattleObject owner, bool isOnOwner = false)
    {
        if (CameraManager.instance is not { } rig || rig.GetComponent<ElbowRoom>() is not { } room) return 0;
        var own = room.Find(owner);
        float farthest = isOnOwner && own != null && room.drawn.TryGetValue(own, out var his) ? his.Depth : float.PositiveInfinity, sum = 0;
        var near = area.Inset(-CloseBy);
        foreach (var (fighter, (part, depth, _)) in room.drawn)
        {
            if (fighter == own || fighter.DeadFor > 0 || depth > farthest) continue;
            var body = room.OnSheet(part);
            float least = MathF.Min(near.Width * near.Height, body.Width * body.Height);
            sum += (Covers(body) + Covers(body with { Y = body.Center.Y, Height = body.Height / 2 })) / MathF.Max(1, least);
        }
        return sum;

        float Covers(Area other)
        {
            var shared = near.Shared(other);
            return shared.Width * shared.Height;
        }
    }

    /// <summary>On which side of somebody the nearest one of his own stands, or the other party if he is alone: -1 for the left, or 1. A
    /// number there might be taken for that one's.</summary>
    internal static float CrowdedSideOf(ZORBattleObject unit)
    {
        float side = SideOf(unit), nearest = float.PositiveInfinity;
        if (CameraManager.instance is not { } rig || rig.GetComponent<ElbowRoom>() is not { } room) return side;
        if (room.Find(unit) is not { } own || !room.drawn.TryGetValue(own, out var his)) return side;
        foreach (var (fighter, (body, _, _)) in room.drawn)
        {
            float aside = body.Center.X - his.Area.Center.X;
            if (fighter == own || fighter.DeadFor > 0 || fighter.IsFoe != own.IsFoe || MathF.Abs(aside) >= nearest) continue;
            (side, nearest) = (aside < 0 ? -1 : 1, MathF.Abs(aside));
        }
        return side;
    }

    private Area OnSheet(Area area)
    {
        float size = sheetSize / UsualDepth;
        return new(area.X * size, area.Y * size, area.Width * size, area.Height * size);
    }

    // As they are drawn now.
    private void SeeBodies(Transform eye)
    {
        drawn.Clear();
        var closer = CloserBy(eye);
        foreach (var fighter in fighters)
        {
            if (fighter is not { IsGone: false, Guest: null }) continue;
            var (area, depth) = BodyAt(eye, fighter, LeapOf(fighter) + new Vector3(0, HighOf(fighter), 0) - closer);
            drawn[fighter] = (area, depth, UsualDepth / depth);
        }
    }

    // However far his movement takes him, the leader stays beside whom he strikes, and is never in a raid's boss.
    private void StayBeside(float share)
    {
        if (!IsBesidePrey) return;
        var leader = onStage[0];
        float way = 0;
        if (!leader.Holds && drawn.TryGetValue(leader, out var own))
        {
            var area = own.Area with { X = own.Area.X - Vector3.Dot(leader.Room, across) * own.Scale };
            foreach (var one in onStage)
            {
                if (one == leader || one.DeadFor > 0 || one.IsFoe == leader.IsFoe) continue;
                if (!drawn.TryGetValue(one, out var other)) continue;
                float low = MathF.Min(area.Height, other.Area.Height), slim = MathF.Min(area.Width, other.Area.Width);
                float mayShare = one.Holds ? 0 : MostShared * slim;
                if (area.Shared(other.Area).Width <= mayShare) continue;
                if (!one.Holds && MathF.Abs(area.Y - other.Area.Y) > SameHeight * low) continue;
                float side = LeapBy(leader) is { } leap ? -leap.End.Side : leader.IsFoe ? front : -front;
                float missing = side < 0 ? area.Right - other.Area.X : other.Area.Right - area.X;
                float free = (missing - mayShare) / own.Scale;
                if (free > MathF.Abs(way)) way = side * MathF.Min(free, FarthestRoom);
            }
        }
        leader.Room = Vector3.Lerp(leader.Room, across * way, share);
    }

    // Whoever leads, whom he means, and whoever has just been felled.
    private bool MustBeSeen(Fighter fighter) => onStage.Contains(fighter) || IsFalling(fighter);

    private static bool IsFalling(Fighter fighter) => fighter is { IsFoe: true, Holds: false, DeadFor: > 0 and < FallSeen };

    // How faint he is because he stands before somebody who must be seen, and has nothing to do with it. Before whoever has fallen he
    // would seem to be that one's ghost, so he goes altogether.
    private float FaintBeforeOthers(Fighter fighter)
    {
        float faint = 0;
        if (fighter.Holds || MustBeSeen(fighter) || !drawn.TryGetValue(fighter, out var own)) return faint;
        foreach (var (one, other) in drawn)
        {
            if (other.Depth <= own.Depth || !MustBeSeen(one)) continue;
            var (body, feet) = (other.Area, one is { Wide: 0, IsGiant: false } ? Feet * other.Area.Height : 0);
            body = body with { Y = body.Y + feet, Height = body.Height - feet };
            float most = one.DeadFor > 0 ? HidesFallen : fighter.Faint > 0 ? StillHides : Hides;
            if (ShareOf(body, own.Area) <= most * (AreAlike(fighter, one) ? OfTwin : 1)) continue;
            faint = MathF.Max(faint, one.DeadFor > 0 ? 1 : (1 - InWaySeen) / (1 - FallenSeen));
        }
        return faint;
    }

    // In raids they may truly stand on the other side of the boss than they are drawn.
    private float SeenFront
    {
        get
        {
            if (!IsRaid) return front;
            float toRight = 0;
            foreach (var (boss, his) in drawn)
                if (boss.Holds)
                    foreach (var (hero, own) in drawn)
                        if (!hero.IsFoe) toRight += own.Area.Center.X - his.Area.Center.X;
            return toRight == 0 ? front : -MathF.Sign(toRight);
        }
    }

    // Whoever is of the leader's side and larger in the picture, right beside him, even if he hides nothing of him.
    private bool IsCloseBeforeLeader(Fighter fighter) =>
        onStage is [var leader, ..]
        && leader.IsFoe == fighter.IsFoe
        && drawn.TryGetValue(leader, out var his)
        && drawn.TryGetValue(fighter, out var own)
        && own.Depth < his.Depth
        && own.Area.Inset(-CloseToLeader).Overlaps(his.Area);

    /// <summary>How much of something would lie on somebody who must be seen, of a giant on his head.</summary>
    internal static float ShareOnStage(Area area)
    {
        if (CameraManager.instance is not { } rig || rig.GetComponent<ElbowRoom>() is not { } room) return 0;
        float most = 0;
        foreach (var (fighter, (body, _, _)) in room.drawn)
        {
            if (!room.MustBeSeen(fighter)) continue;
            var shared = area.Shared(room.OnSheet(fighter.IsGiant ? body with { Y = body.Center.Y, Height = body.Height / 2 } : body));
            most = MathF.Max(most, shared.Width * shared.Height);
        }
        return most / (area.Width * area.Height);
    }
}
