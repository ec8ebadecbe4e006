using System.Numerics;
using Host;
using Qel.Shared;

// What is shot flies from the chest of whoever shoots to the body that it strikes, both as they are seen: what leads in the arc of its
// arrow, the rest flat. Whoever is in its way all the same is before it.
public partial class ElbowRoom
{
    private const string Shot = "shot/", Arrow = "arrow_head";

    // It is slim on its way, so that nobody else seems to be meant, and full at its target.
    private const float Slim = 0.55f, Grows = 0.75f;

    // Of what leads.
    private const float Thick = 0.7f, Thickest = 1.4f, PlainAtTarget = 0.95f, AtWeapon = 0.4f, GrowsWithin = 2.6f;

    // Of what comes down from the sky.
    private const float Steep = 2.4f;

    private const float Barrel = 0.9f, OutOfSight = -100, Entry = 0.35f, HalfShot = 0.5f;

    // So far from somebody it is still seen beside him, in metres.
    private const float ArrowsReach = 0.9f;

    // The arrow begins and ends so far from the two. A shot's tail leads back to whoever has shot it, however high it flies.
    private const float BesideBody = 0.55f, Slope = 0.35f;

    /// <returns>Where it points; nothing for what goes its own way, such as a shot that pierces or bounces.</returns>
    private Vector3 Fly(QelProjectile shot, Transform node, ref Vector3 shown, out float size)
    {
        size = 1;
        var place = node.Position;
        if (shot.IsInVain) shown.Y += OutOfSight;
        if (Find(shot.CasterData.BattleObject) is not { } from || Find(shot.TargetData.BattleObject) is not { } to) return default;
        float flown = ((place - from.Stands) with { Y = 0 }).Length();
        float left = MathF.Max(((to.Stands - place) with { Y = 0 }).Length() - to.Radius, 0);
        // It comes out of the weapon, not of the body.
        if (flown < Barrel && flown < left) shown.Y += OutOfSight;
        if (shown.Y < OutOfSight / 2 || shot.SkillHitTable is not { eProjectile: Projectile.Target or Projectile.Guide }) return default;
        var (start, end) = (ChestOf(shot.CasterData, from), ChestOf(shot.TargetData, to));
        end -= (end - start).Normalized() * to.Radius * Entry;
        float share = flown / MathF.Max(flown + left, Least);
        var by = shot.CasterData.BattleObject!;
        if (by.ShootsUp)
        {
            size = Thickest;
            shown = start + Vector3.UnitY * (flown * Steep) + (end - start) * (share * Half);
            return (end - start).Normalized() + Vector3.UnitY * Steep;
        }
        bool leads = by.LoudnessOf(shot) == 1;
        float full = !leads ? 1 : LeadsWithSkill(by) ? Thickest : PlainAtTarget;
        size = float.Lerp(leads ? Thick : Slim, full, Math.Clamp((share - Grows) / (1 - Grows), 0, 1));
        size *= float.Lerp(AtWeapon, 1, MathF.Min(flown / GrowsWithin, 1));
        float length = (end - start).Length(), seen = MathF.Max(length - 2 * BesideBody, Least);
        float along = Math.Clamp((share * length - BesideBody) / seen, 0, 1), bow = by.Loudness == 1 ? 4 * to.Arc * seen : 0;
        shown = Vector3.Lerp(start, end, share) + new Vector3(0, along * (1 - along) * bow, 0);
        return end - start + new Vector3(0, (1 - 2 * along) * bow * Slope, 0);
    }

    private static bool LeadsWithSkill(ZORBattleObject unit) => DamagePlotter.instance is { Leading: { } leader } && leader == unit;

    // Before anybody but its target it would seem to strike him, so it passes behind him, however near to the eye it flies. It is seen
    // beyond whoever shoots; and of an arrow behind a body only the ends would be left, as if it stuck in him.
    private void Cover(Effect part, QelProjectile shot, ref Vector3 shown)
    {
        if (CameraManager.instance is not { } rig || shown.Y < OutOfSight / 2) return;
        if (Find(shot.CasterData.BattleObject) is not { } from || Find(shot.TargetData.BattleObject) is not { } to) return;
        var there = Seen(rig.MainCamera.Transform, shown);
        var place = new Vector2(there.X, there.Y) * UsualDepth;
        bool isHidden = false;
        foreach (var (mate, (area, depth, scale)) in drawn)
        {
            if (mate != from && !IsInWay(mate, from, to)) continue;
            float beside = MathF.Abs(place.X - area.Center.X) - area.Width / 2;
            if (beside > ArrowsReach * scale || place.Y < area.Y || place.Y > area.Top + HalfShot * scale) continue;
            part.Passes = true;
            part.Before = MathF.Min(part.Before, there.Z - depth);
            isHidden |= beside < 0 && place.Y < area.Top && (mate == from || part.Path.Contains(Arrow, StringComparison.Ordinal));
        }
        if (isHidden) shown.Y += OutOfSight;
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
