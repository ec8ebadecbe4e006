using System.Numerics;
using Host;
using Qel.Shared;

// What is shot flies straight from the chest of whoever shoots to the body that it strikes, both as they are seen.
public partial class ElbowRoom
{
    private const string Shot = "shot/";
    private const float Barrel = 0.9f, OutOfSight = -100, Entry = 0.35f;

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
        shown = Vector3.Lerp(start, end, flown / MathF.Max(flown + left, Least));
        return end - start;
    }

    // Fighters are moved before their shots.
    private static Vector3 ChestOf(in QelProjectileObjectData unit, Fighter fighter)
    {
        var chest = unit.ModelData!.GetHitPoint();
        return chest + fighter.CarriedAt(chest.Y);
    }
}
