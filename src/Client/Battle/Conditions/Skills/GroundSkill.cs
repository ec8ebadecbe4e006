/*
 * Keeps a striking area at a point on the ground for as long as an entity lives on its host unit.
 * Apply stores the point, places a visible mark and derives the interval; OnUpdate counts time and
 * calls HitArea, which finds targets through the caster's SkillManager and sends them the added
 * hit. The mark doubles as a switch, since without it no strike happens. WorldGroundSkill shares
 * none of this: it hands each aimed range to the area system from within Accepts.
 */
using System.Numerics;
using BattleSystem.Events;
using Rendering;

namespace BattleSystem.Conditions.Actor;

/// <summary>Marks a place and strikes all who stand there, again and again, with the hit that follows this one. The unit only hosts
/// it.</summary>
[Kind(Traits.ReachesOthers | Traits.DealsAddedHit)]
public class GroundSkill(int id) : ActorCondition<GroundSkill.Entity>(id)
{
    public GroundSkill() : this(IDs.GroundSkill) { }

    public class Entity : ActorEntity
    {
        /// <summary>
        /// A progress of exactly 0 means that a strike is due on the next update.
        /// </summary>
        private float intervalTime_, progressTime_;
        private Vector3 centre;
        private Host.Color hitColor_;
        private HitMethodType.Type hitMethodType_;
        private GroundSkillObject? groundskillObject_;

        protected override Shows Look => Shows.Nothing;

        public override bool OnUpdate(float deltaTime)
        {
            // Without this, a step of 0 would leave the progress at 0 and strike again on each
            // call.
            if (deltaTime <= 0) return true;
            if (progressTime_ == 0) HitArea();
            // With an interval of 1 and steps of 0.4, the first update strikes and the progress
            // runs 0.4, 0.8, then back to 0, so the fourth update strikes again.
            progressTime_ = progressTime_ + deltaTime >= intervalTime_ ? 0 : progressTime_ + deltaTime;
            return true;
        }

        protected override void Apply(BattleActorSkillAffect affect)
        {
            // A hit applied anew must first destroy the old mark, because the field that refers to
            // it is about to be overwritten.
            Undo();
            centre = affect.hitPoint with { Y = 1 };
            // If there is no manager or no mark, groundskillObject_ stays null and HitArea returns
            // early. The interval set below is the life time over the apply count, so 6 and 3 give
            // 2; a count of 0 is taken as 1.
            var mark = GroundSkillObjectManager.instance == null ? null : GroundSkillObjectManager.instance.PopGroundSkill(Hit, centre);
            if (mark != null) groundskillObject_ = mark.GetComponent<GroundSkillObject>();
            (progressTime_, intervalTime_) = (0, LifeTime / Math.Max(Hit.SkillApplyCount, 1));
            (hitColor_, hitMethodType_) = (affect.hitColor, affect.hitMethodType);
        }

        protected override void Undo()
        {
            if (groundskillObject_ != null) groundskillObject_.Destroy();
            groundskillObject_ = null;
        }

        private void HitArea()
        {
            var caster = Caster;
            // An added hit with the same index as this one is refused, or the area would go on
            // applying its own hit to the targets.
            if (groundskillObject_ == null || caster == null || Hit.GetAddHitTable() is not { } blow || blow.Index == Hit.Index) return;
            var place = BattleTrans.Pop(centre);
            var targets = caster.Agent.SkillManager.GetTargetsInArea(Hit, place, false);
            // The pooled transform serves only the search, so it goes back before the blows are
            // dealt.
            place.PushSelf();
            if (targets == null) return;
            foreach (var target in targets)
                target.BattleActor.Sequence_BattleActorSkillAffect(
                    caster, SkillInfo.SkillTable, blow, SkillInfo.IsCritical, true, new HitFlash(centre, hitColor_, hitMethodType_));
        }
    }
}

[Kind(Traits.ReachesOthers | Traits.DealsAddedHit)]
public class GroundSkillProjectile() : GroundSkill(IDs.GroundSkillProjectile);

/// <summary>Sets the places that a boss has just aimed at on fire. The areas do the rest, so nothing stays on the boss.</summary>
[Kind(Traits.ReachesOthers | Traits.DealsAddedHit)]
public class WorldGroundSkill() : ActorCondition<WorldGroundSkill.Entity>(IDs.WorldGroundSkill)
{
    public class Entity : ActorEntity
    {
        private const string AreaName = "lava_ground";

        /// <summary>
        /// The work is done here and each path returns false, so acceptance is refused even when
        /// the areas were made.
        /// </summary>
        protected override bool Accepts(BattleActorSkillAffect affect)
        {
            if (Owner is not BattleActorForSeq boss)
            {
                QelDebug.LogError("Need implementation - WorldGroundSkill for normal hero usage.");
                return false;
            }
            // A boss without skill info or chosen ranges gets no areas.
            foreach (var range in boss.SequenceParam.skillInfo?.SelectedSkillRanges ?? [])
            {
                var area = BattleGame.Instance!.SkillSystem.AreaSystem.CreateAreaSkill<SkillSystem.DamageArea>();
                area.Init(boss.Param.Guid, affect.skillTable!.Index, affect.skillHitTable!.Index, Vector3.Zero, Quaternion.Identity);
                area.SetAreaInfo(range, AreaName);
            }
            return false;
        }
    }
}
