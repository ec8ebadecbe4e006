/*
 * Works out a blow and hands it on to be dealt, in two steps that may lie apart in time. Apply
 * fixes the damage from the state at arrival; RequestDamage runs at once or at the time-out and
 * settles misses, reflection, guardians and suction before PostHP. HP isn't written here; the
 * static ApplyDamage of the same class does that when the event comes back. The classes below
 * reuse this course under other ids, and LinkDamage also changes how hits enter and who shares in
 * them.
 */
using System.Numerics;
using BattleSystem.Events;
using Host;
using Rendering;

namespace BattleSystem.Conditions.Actor;

/// <summary>One blow. It is worked out when the hit arrives, and dealt then or when the hit's time is over.</summary>
[Kind(Name = 9005)]
public partial class Damage(int id) : ActorCondition<Damage.Entity>(id)
{
    /// <summary>
    /// Derived kinds pass their own id to the main constructor and keep the same Entity.
    /// </summary>
    public Damage() : this(IDs.Damage) { }

    public class Entity : ActorEntity
    {
        /// <summary>
        /// One flash per entity, filled anew by each Apply.
        /// </summary>
        private readonly HitElement flash = new() { range_ = 2 };
        private decimal damageValue;
        private bool isMissed, isMainTarget, isApplyDamage;

        protected override Shows Look => Shows.Nothing;

        /// <summary>Guardians take their share of it, and its effects give way when there are too many.</summary>
        protected virtual bool IsPlainBlow => true;

        /// <summary>
        /// Does nothing if the blow was already dealt.
        /// </summary>
        public override void OnTimeOut() => RequestDamage();

        /// <summary>
        /// Clears isApplyDamage, so an entity that receives another hit can deal again.
        /// </summary>
        protected override void Apply(BattleActorSkillAffect affect)
        {
            (isApplyDamage, isMissed, isMainTarget) = (false, affect.isMissed, affect.isMainTarget);
            (flash.targetPosition_, flash.color_, flash.methodType_) = (affect.hitPoint, affect.hitColor, affect.hitMethodType);
            var caster = Caster;
            // The chain factor comes last, on top of everything in CalcBaseDamage.
            damageValue =
                caster == null ? 0 : ConditionUtil.GetCalcChainValueForDamage(CalcBaseDamage(caster, affect), Hit, affect.chainNumber);
            if (EndsAtOnce()) RequestDamage();
        }

        /// <summary>
        /// On-hit damage is multiplied by the overlap too: (100 + 20) with an overlapArea of 2
        /// gives 240, and a chain factor of 1.5 makes that 360.
        /// </summary>
        private decimal CalcBaseDamage(BattleActor caster, BattleActorSkillAffect affect) =>
            (ConditionUtil.CalcSkillHitDamage(Owner, caster, SkillInfo.SkillTable, Hit, affect.critical) + GetOnHitDamage(caster))
            * affect.overlapArea;

        private decimal GetOnHitDamage(BattleActor caster) =>
            (caster.Machine.GetCondition(IDs.On_Hit) as On_Hit)?.GetOnHitDamage(Owner) ?? 0;

        /// <summary>
        /// Deals the blow at most once for each Apply. A caster who is gone by then lets it lapse
        /// without a post.
        /// </summary>
        private void RequestDamage()
        {
            var caster = isApplyDamage ? null : Caster;
            if (caster == null) return;
            isApplyDamage = true;
            // Outside the running battle the blow is still posted, but with a value of 0.
            if (!BattleGame.Instance!.IsBattleProcessAction) damageValue = 0;
            // Reflection gets the full value, before guardians take their share.
            if (damageValue > 0 && !isMissed)
            {
                if (isMainTarget) ShowBlow(caster);
                Reflect.ProcessReflect(Owner, caster, (float)damageValue);
            }
            // The fraction is cut off, so 99.9 becomes 99 and 0.5 becomes 0.
            int damage = ConditionUtil.ToHP(damageValue);
            bool critical = SkillInfo.IsCritical;
            var type = Unit.GetDamageType(ref damage, caster.Agent, isMissed, true);
            // Taken after GetDamageType may have changed the damage, but before guardians lower
            // it. If they take 30 of 100, 70 is posted while the caster's suction still starts
            // from 100.
            int dealt = damage;
            if (IsPlainBlow)
                DMGTransfer.ProcessDamageTransfer(
                    Owner,
                    caster,
                    SkillInfo.Caster,
                    SkillInfo.SkillIndex,
                    Hit.Index,
                    type,
                    critical,
                    ref damage
                );
            // Worked out from the remaining damage before PostHP, while this blow hasn't been
            // posted yet.
            dealt -= HpSuction.Swallowed(Unit, damage);
            PostHP(damage, type, critical);
            if (dealt > 0) CheckHpSuction(caster, dealt);
            if (!Owner.IsTeam(BattleActor.Team.Ally)) RenderManager.ApplyHitEffect(Unit.ModelData, flash);
        }

        // The effect sprays to the side of the screen that the blow goes to.
        private void ShowBlow(BattleActor caster)
        {
            var right = Vector3.Transform(Vector3.UnitX, Angles.ToRotation(new(0, ConditionUtil.CameraYaw, 0)));
            // Only the camera's yaw counts. With the screen's right along positive X, a caster who
            // faces negative X gives 360; one who faces right, or straight along the view, gives
            // 180.
            float angle = Vector3.Dot(caster.Agent.transform.Forward, right) < 0 ? 360 : 180;
            // Only plain blows give way when effects are limited; sounds and shakes play
            // regardless. The angle and the caster go to the first slot alone.
            if (!IsPlainBlow || GlintManager.IsEffectRender(isAlly: true, isHit: false))
                for (int slot = 0; slot < ConditionHitEffect.MaxResult; slot++)
                    ConditionUtil.DequeueBlowEffect(
                        Owner, ConditionUtil.ResultOf(Hit, slot), slot == 0 ? angle : 0, slot == 0 ? caster : null, IsPlainBlow);
            PlaySoundsAndShakes(Hit);
        }

        private void CheckHpSuction(BattleActor caster, float damage)
        {
            HpSuction.ProcessHpSuction(caster, damage);
            // The row's own share comes on top of the suction that any dealt blow can bring.
            if (Condition.Id is IDs.Damage_Suction or IDs.SplashDamage_Suction) HpSuction.PostShareOfHit(caster, Hit, damage);
        }
    }
}

/// <summary>
/// Runs like Damage; only the id and the name differ.
/// </summary>
[Kind(Name = 9008)]
public class SplashDamage() : Damage(IDs.SplashDamage);

/// <summary>A blow that heals its caster by a share.</summary>
[Kind(Name = 9005)]
public class Damage_Suction() : Damage(IDs.Damage_Suction);

/// <summary>
/// Its id is what makes CheckHpSuction post the share.
/// </summary>
[Kind(Name = 9008)]
public class SplashDamage_Suction() : Damage(IDs.SplashDamage_Suction);

/// <summary>A blow that waits on its target. The same hit again doesn't replace it, and no guardian takes any of it.</summary>
public class LinkDamage : Damage
{
    /// <summary>
    /// The list is replaced so that it holds this class's Entity; the one from the base class would
    /// create plain blows.
    /// </summary>
    public LinkDamage() : base(IDs.LinkDamage) => EntityList = new FSMachine.ConditionEntityList<Entity>();

    /// <summary>
    /// Each waiting hit keeps its own damage and time.
    /// </summary>
    protected override Entering Enters => Entering.AlwaysNew;

    /// <summary>
    /// Serves LinkHeal as well. It only logs, and a row of the wrong type isn't examined further.
    /// </summary>
    public static void CheckRow(SkillHitTable hit)
    {
        if (hit.SkillType is not (IDs.LinkHeal or IDs.LinkDamage))
            QelDebug.LogError($"SkillType is not LinkHeal/LinkDamage type. (Index: {hit.Index})");
        else if (hit.AddResultValue02 is not (1 or 2))
            QelDebug.LogError($"Invalid skillHitTable data. check the AddResultValue02 column (Index: {hit.Index})");
    }

    public new class Entity : Damage.Entity
    {
        protected override bool IsPlainBlow => false;

        protected override void Begin() => CheckRow(Hit);
    }
}
