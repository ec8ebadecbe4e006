using System.Numerics;
using Host;
using Qel.Shared;

// What is shot flies from the chest of whoever shoots to the body that it strikes, both as they are seen: straight, or in an arc over the
// heads of others.
public partial class ElbowRoom
{
    private const string Shot = "shot/", Arrow = "arrow_head";
    // It is slim on its way, so that nobody else seems to be meant, and full at its target.
    private const float Slim = 0.55f, Grows = 0.75f;

    // Of what leads.
    private const float Thick = 0.7f, Thickest = 1.4f, PlainAtTarget = 0.95f, AtWeapon = 0.4f, GrowsWithin = 2.6f;

    // Of what comes down from the sky.
    private const float Steep = 2.4f;

    private const float FromHand = 1.5f, BesideShooter = 3, Barrel = 0.9f, OutOfSight = -100, Entry = 0.35f;

    // Of the arc over others: its highest point in the curve, the last share of the way that counts, the greatest
    // height, how much of it is left at the target, and how fast it rises over who comes into its way.
    private const float Summit = 0.4725f, Steepest = 0.88f, Highest = 0.9f, Lands = 0.12f, Evades = 10, OverHead = 0.12f, HalfShot = 0.5f;

    // So far from somebody it is still seen beside him, in metres.
    private const float ArrowsReach = 0.9f;

    // A spell that leads goes the way that its arrow shows, which begins and ends so far from the two.
    private const float BesideBody = 0.55f, Slope = 0.35f;

    private readonly Dictionary<Transform, float> rises = [];

    /// <returns>Where it points; nothing for what goes its own way, such as a shot that pierces or bounces.</returns>
    private Vector3 Fly(QelProjectile shot, Transform node, ref Vector3 shown, out float size)
    {
        size = 1;
        var place = node.Position;
        if (shot.IsInVain) shown.Y += OutOfSight;
        if (Find(shot.CasterData.BattleObject) is not { } from || Find(shot.TargetData.BattleObject) is not { } to) return default;
        float flown = ((place - from.Stands) with { Y = 0 }).Length();
        float left = MathF.Max(((to.Stands - place) with { Y = 0 }).Length() - to.Radius, 0);
        if (flown < Barrel) rises.Remove(node);
        // It comes out of the weapon, not of the body.
        if (flown < Barrel && flown < left) shown.Y += OutOfSight;
        if (shown.Y < OutOfSight / 2 || shot.SkillHitTable is not { eProjectile: Projectile.Target or Projectile.Guide }) return default;
        var (start, end) = (ChestOf(shot.CasterData, from), ChestOf(shot.TargetData, to));
        end -= (end - start).Normalized() * to.Radius * Entry;
        float share = flown / MathF.Max(flown + left, Least);
        bool leads = shot.CasterData.BattleObject is { Loudness: 1 };
        if (shot.CasterData.BattleObject is { ShootsUp: true })
        {
            size = Thickest;
            shown = start + Vector3.UnitY * (flown * Steep) + (end - start) * (share * Half);
            return (end - start).Normalized() + Vector3.UnitY * Steep;
        }
        float full = !leads ? 1 : LeadsWithSkill(shot.CasterData.BattleObject!) ? Thickest : PlainAtTarget;
        size = float.Lerp(leads ? Thick : Slim, full, Math.Clamp((share - Grows) / (1 - Grows), 0, 1));
        size *= float.Lerp(AtWeapon, 1, MathF.Min(flown / GrowsWithin, 1));
        if (IsLeadingSpell(shot))
        {
            // The arrow shows already whose it is.
            if (shot.CasterData.BattleObject!.PointsAhead && threads.GetValueOrDefault(node) is { } hand)
            {
                shown = hand.Position;
                return default;
            }
            float length = (end - start).Length(), seen = MathF.Max(length - 2 * BesideBody, Least), bow = 4 * to.Arc * seen;
            shown = At(share);
            // Its tail leads back to him, however high it flies.
            return end - start + new Vector3(0, (1 - 2 * Along(share)) * bow * Slope, 0);

            float Along(float part) => Math.Clamp((part * length - BesideBody) / seen, 0, 1);
            Vector3 At(float part) => Vector3.Lerp(start, end, part) + new Vector3(0, Along(part) * (1 - Along(part)) * bow, 0);
        }
        float rise = rises[node] = Climbed(node, RiseOver(from, to, start, end));
        shown = Vector3.Lerp(start, end, share) + new Vector3(0, rise * Arc(share), 0);
        return end - start + new Vector3(0, rise * Climb(share), 0);
    }

    private static bool LeadsWithSkill(ZORBattleObject unit) => DamagePlotter.instance is { Leading: { } leader } && leader == unit;

    private static bool IsLeadingSpell(QelProjectile shot) => shot.CasterData.BattleObject is { Loudness: 1, SendsSpells: true };

    // Somebody may leap into its way.
    private float Climbed(Transform node, float wanted) =>
        !rises.TryGetValue(node, out float rise) ? wanted : MathF.Max(rise, MathF.Min(wanted, rise + Evades * QelTime.DeltaTime));

    // It climbs slowly and comes down steeply, since those who fight by hand stand close to its target.
    private static float Arc(float share) => share * ((1 - share * share * share) / Summit + Lands);

    private static float Climb(float share) => (1 - 4 * share * share * share) / Summit + Lands;

    // How high it must fly to be seen over the heads of others. Who is higher than that covers it.
    private float RiseOver(Fighter from, Fighter to, Vector3 start, Vector3 end)
    {
        if (CameraManager.instance is not { } rig) return 0;
        var eye = rig.MainCamera.Transform;
        var (first, last) = (Seen(eye, start), Seen(eye, end));
        if (MathF.Abs(last.X - first.X) < Least / UsualDepth) return 0;
        float rise = 0;
        foreach (var mate in fighters)
        {
            if (!IsInWay(mate, from, to)) continue;
            var feet = Seen(eye, mate.Node.Position);
            float crosses = (feet.X - first.X) / (last.X - first.X);
            if (crosses is <= 0 or >= 1) continue;
            float share = MathF.Min(crosses * first.Z / float.Lerp(last.Z, first.Z, crosses), Steepest);
            var there = Seen(eye, Vector3.Lerp(start, end, share));
            float head = Seen(eye, mate.Node.Position + new Vector3(0, mate.Height + OverHead, 0)).Y;
            if (there.Y > feet.Y && there.Y < head) rise = MathF.Max(rise, (head - there.Y) * there.Z / (eye.Up.Y * Arc(share)));
        }
        return MathF.Min(rise, Highest);
    }

    // Of an arrow that is mostly behind somebody nothing is seen: its ends would look as if it stuck in his head.
    private void Cover(Effect part, QelProjectile shot, bool isAimed, ref Vector3 shown)
    {
        bool isBehind = isAimed && !IsLeadingSpell(shot) && IsBehind(shot, shown, HalfShot);
        part.Passes = isBehind || isAimed && (LeavesHand(shot, shown) || PassesEnemy(shot, shown));
        if (isAimed && IsAtShooter(shot, shown)) shown.Y += OutOfSight;
        if (isBehind && part.Path.Contains(Arrow, StringComparison.Ordinal) && IsBehind(shot, shown, 0)) shown.Y += OutOfSight;
        if (isAimed) PassFriends(part, shot, ref shown);
    }

    // Behind those of its own side, however near to the eye it flies: before them it would seem to strike them.
    private void PassFriends(Effect part, QelProjectile shot, ref Vector3 shown)
    {
        if (CameraManager.instance is not { } rig || shown.Y < OutOfSight / 2) return;
        if (Find(shot.CasterData.BattleObject) is not { } from || Find(shot.TargetData.BattleObject) is not { } to) return;
        var there = Seen(rig.MainCamera.Transform, shown);
        var place = new Vector2(there.X, there.Y) * UsualDepth;
        bool isHidden = false;
        foreach (var (mate, (area, depth, scale)) in drawn)
        {
            if (mate.IsFoe != from.IsFoe || !IsInWay(mate, from, to)) continue;
            float beside = MathF.Abs(place.X - area.Center.X) - area.Width / 2;
            if (beside > ArrowsReach * scale || place.Y < area.Y || place.Y > area.Top + HalfShot * scale) continue;
            part.Passes = true;
            part.Before = MathF.Min(part.Before, there.Z - depth);
            isHidden |= beside < 0 && part.Path.Contains(Arrow, StringComparison.Ordinal);
        }
        if (isHidden) shown.Y += OutOfSight;
    }

    // It is seen beyond his face and whoever stands beside him, or it would seem to strike them.
    private bool IsAtShooter(QelProjectile shot, Vector3 shown)
    {
        if (CameraManager.instance is not { } rig || Find(shot.CasterData.BattleObject) is not { } from) return false;
        if (((shown - ShownOf(from.Stands, from)) with { Y = 0 }).Length() > BesideShooter) return false;
        var eye = rig.MainCamera.Transform;
        var there = Seen(eye, shown);
        foreach (var mate in fighters)
            if (mate is { DeadFor: 0, Guest: null } && mate.IsFoe == from.IsFoe && IsAt(eye, mate, there)) return true;
        return false;
    }

    // On another one's body it would seem to strike him, unless the arrow goes on to whom it is meant for.
    private bool PassesEnemy(QelProjectile shot, Vector3 shown)
    {
        if (CameraManager.instance is not { } rig || !IsLeadingSpell(shot) || shot.CasterData.BattleObject!.SendsAlongArrow) return false;
        if (Find(shot.CasterData.BattleObject) is not { } from || Find(shot.TargetData.BattleObject) is not { } to) return false;
        var eye = rig.MainCamera.Transform;
        var there = Seen(eye, shown);
        foreach (var mate in fighters)
            if (mate.IsFoe == to.IsFoe && IsInWay(mate, from, to) && IsAt(eye, mate, there)) return true;
        return false;
    }

    // It doesn't fly over the face of whoever shoots.
    private bool LeavesHand(QelProjectile shot, Vector3 shown) =>
        Find(shot.CasterData.BattleObject) is { } from
        && ((shown - ShownOf(from.Stands, from)) with { Y = 0 }).Length() < FromHand;

    /// <param name="reach">How far from his outline it may be.</param>
    private bool IsBehind(QelProjectile shot, Vector3 shown, float reach)
    {
        if (CameraManager.instance is not { } rig) return false;
        if (Find(shot.CasterData.BattleObject) is not { } from || Find(shot.TargetData.BattleObject) is not { } to) return false;
        var eye = rig.MainCamera.Transform;
        var there = Seen(eye, shown);
        foreach (var mate in fighters)
            if (IsInWay(mate, from, to) && Covers(eye, mate, there, reach)) return true;
        return false;
    }

    private static bool Covers(Transform eye, Fighter mate, Vector3 there, float reach)
    {
        var feet = Seen(eye, mate.Node.Position);
        float head = Seen(eye, mate.Node.Position + new Vector3(0, mate.Height + reach / 2, 0)).Y;
        float beside = MathF.Abs(there.X - feet.X) * feet.Z - mate.Half / mate.Size;
        return beside < reach && there.Y > feet.Y && there.Y < head;
    }

    private static bool IsInWay(Fighter mate, Fighter from, Fighter to) =>
        mate != from && mate != to && mate.DeadFor == 0 && mate is { Guest: null, IsGiant: false };

    // In the picture, and how far from the eye.
    private static Vector3 Seen(Transform eye, Vector3 point)
    {
        var way = point - eye.Position;
        float depth = MathF.Max(Vector3.Dot(way, eye.Forward), 1);
        return new(Vector3.Dot(way, eye.Right) / depth, Vector3.Dot(way, eye.Up) / depth, depth);
    }

    // Fighters are moved before their shots.
    private static Vector3 ChestOf(in QelProjectileObjectData unit, Fighter fighter)
    {
        var chest = unit.ModelData!.GetHitPoint();
        return chest + fighter.CarriedAt(chest.Y);
    }
}
