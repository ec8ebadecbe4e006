using System.Numerics;
using Host;
using Qel.Shared;

// What is shot flies from the chest of whoever shoots to the body that it strikes, both as they are seen.
public partial class ElbowRoom
{
    private const string Shot = "shot/";
    private const float Barrel = 0.9f, OutOfSight = -100, Entry = 0.35f;

    // It rises only over those of its own side who would seem to be struck, and no higher than it can come down again.
    private const float WaistShare = 0.25f, Clearance = 0.1f, HighestRise = 1.25f, Steepest = 0.1f;

    /// <returns>Where it points; nothing for what goes its own way, such as a shot that pierces or bounces.</returns>
    private Vector3 Fly(QelProjectile shot, Vector3 place, ref Vector3 shown)
    {
        if (shot.IsInVain) shown.Y += OutOfSight;
        if (Find(shot.CasterData.BattleObject) is not { } from || Find(shot.TargetData.BattleObject) is not { } to) return default;
        float flown = ((place - from.Stands) with { Y = 0 }).Length();
        float left = MathF.Max(((to.Stands - place) with { Y = 0 }).Length() - to.Radius, 0);
        // It comes out of the weapon, not of the body.
        if (flown < Barrel && flown < left) shown.Y += OutOfSight;
        if (shown.Y < OutOfSight / 2 || shot.SkillHitTable is not { eProjectile: Projectile.Target or Projectile.Guide }) return default;
        var (start, end) = (ChestOf(shot.CasterData, from), ChestOf(shot.TargetData, to));
        end -= (end - start).Normalized() * to.Radius * Entry;
        float share = flown / MathF.Max(flown + left, Least), ahead = 1 - 2 * share, steep = ahead * ahead * ahead;
        float height = RiseOverHeads(from, to, start, end);
        shown = Vector3.Lerp(start, end, share) + new Vector3(0, height * (1 - steep * ahead), 0);
        return end - start + new Vector3(0, 8 * height * steep, 0);
    }

    // Fighters are moved before their shots.
    private static Vector3 ChestOf(in QelProjectileObjectData unit, Fighter fighter)
    {
        var chest = unit.ModelData!.GetHitPoint();
        return chest + fighter.CarriedAt(chest.Y);
    }

    private float RiseOverHeads(Fighter from, Fighter to, Vector3 start, Vector3 end)
    {
        if (from.IsFoe == to.IsFoe) return 0;
        var camera = CameraManager.instance!.MainCamera;
        Vector3 first = camera.WorldToViewport(start), way = camera.WorldToViewport(end) - first;
        float height = 0;
        foreach (var friend in fighters)
        {
            if (friend == from || friend.IsFoe != from.IsFoe || friend.DeadFor > 0) continue;
            var feet = camera.WorldToViewport(friend.Node.Position);
            float passed = (feet.X - first.X) / way.X, ahead = 1 - 2 * passed;
            if (!(passed is > Steepest and < 1 - Steepest)) continue;
            float figure = camera.WorldToViewport(friend.Node.Position + friend.Top * Vector3.UnitY).Y - feet.Y;
            float seen = friend.Top * (first.Y + passed * way.Y - feet.Y) / figure;
            if (seen < friend.Top * WaistShare) continue;
            height = MathF.Max(height, (friend.Top + Clearance - seen) / (1 - ahead * ahead * ahead * ahead));
        }
        return MathF.Min(height, HighestRise);
    }
}
