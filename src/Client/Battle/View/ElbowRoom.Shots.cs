using System.Numerics;
using Host;
using Qel.Shared;

// What is shot flies from the chest of whoever shoots to the body that it strikes, both as they are seen.
public partial class ElbowRoom
{
    private const string Shot = "shot/";
    private const float Barrel = 0.9f, OutOfSight = -100, Entry = 0.6f;

    // It rises only over a head of its own side, which would seem to be struck, and no higher than it can come down again.
    private const float NeckShare = 0.45f, Clearance = 0.3f, HighestRise = 1.25f, Steepest = 0.1f;

    /// <returns>Where it points; nothing for what goes its own way, such as a shot that pierces or bounces.</returns>
    private Vector3 Fly(QelProjectile shot, Vector3 place, ref Vector3 shown)
    {
        if (Find(shot.CasterData.BattleObject) is not { } from || Find(shot.TargetData.BattleObject) is not { } to) return default;
        float flown = ((place - from.Stands) with { Y = 0 }).Length();
        float left = MathF.Max(((to.Stands - place) with { Y = 0 }).Length() - to.Radius, 0);
        // It comes out of the weapon, not of the body.
        if (shot.IsInVain || flown < Barrel && flown < left)
        {
            shown.Y += OutOfSight;
            return default;
        }
        if (shot.SkillHitTable is not { eProjectile: Projectile.Target or Projectile.Guide }) return default;
        var (start, end) = (ChestOf(shot.CasterData, from), ChestOf(shot.TargetData, to));
        end -= (end - start).Normalized() * to.Radius * Entry;
        float share = flown / MathF.Max(flown + left, Least), ahead = 1 - 2 * share, steep = ahead * ahead * ahead;
        float height = RiseOverHeads(from, to, start.Y, end.Y);
        shown = Vector3.Lerp(start, end, share) + new Vector3(0, height * (1 - steep * ahead), 0);
        return end - start + new Vector3(0, 8 * height * steep, 0);
    }

    // Fighters are moved before their shots.
    private static Vector3 ChestOf(in QelProjectileObjectData unit, Fighter fighter)
    {
        var chest = unit.ModelData!.GetHitPoint();
        return chest + fighter.CarriedAt(chest.Y);
    }

    private float RiseOverHeads(Fighter from, Fighter to, float startHeight, float endHeight)
    {
        float height = 0, way = to.Across + to.Aside - from.Across - from.Aside;
        if (from.IsFoe == to.IsFoe || MathF.Abs(way) < Least) return 0;
        foreach (var friend in fighters)
        {
            if (friend == from || friend.IsFoe != from.IsFoe || friend.DeadFor > 0) continue;
            float passed = (friend.Across + friend.Aside - from.Across - from.Aside) / way;
            if (passed is < Steepest or > 1 - Steepest) continue;
            // What flies behind him is seen higher.
            float behind = float.Lerp(from.Depth, to.Depth, passed) - friend.Depth, ahead = 1 - 2 * passed;
            float seen = float.Lerp(startHeight, endHeight, passed) + behind * slope - friend.Place.Y;
            if (seen < friend.Top * NeckShare) continue;
            height = MathF.Max(height, (friend.Top + Clearance - seen) / (1 - ahead * ahead * ahead * ahead));
        }
        return MathF.Min(height, HighestRise);
    }
}
