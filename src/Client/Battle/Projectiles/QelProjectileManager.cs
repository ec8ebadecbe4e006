using System.Collections;
using System.Numerics;
using Host;

/// <summary>Reports the hits that take effect after a wait, since their projectile may be gone by then.</summary>
public class QelProjectileManager : QelSingleton<QelProjectileManager>
{
    public readonly record struct HitInfo(
        QelProjectile owner_, ZORBattleObject? caster_, ZORBattleObject? target_, SkillTable? skillTable_, SkillHitTable? skillHitTable_,
        float hitDelay_, bool isCritical_, Vector3 hitPosition_, Color hitColor_, Rendering.HitMethodType.Type hitMethodType_)
    {
        /// <summary>A hit without caster, target or row is only shown.</summary>
        internal void Report()
        {
            var events = SkillEventManager.instance;
            if (caster_ == null || target_ == null || skillTable_ is null || skillHitTable_ is null || events == null) return;
            events.AddEvent(caster_, target_, skillTable_, skillHitTable_, 0, isCritical_, new(hitPosition_, hitColor_, hitMethodType_));
        }
    }

    public void OnHitOfDelay(HitInfo hit) => StartTask(CoOnHit(hit));

    public IEnumerator CoOnHit(HitInfo hit)
    {
        yield return Qel.Util.WaitForSeconds(hit.hitDelay_, hit.caster_);
        hit.Report();
    }
}
