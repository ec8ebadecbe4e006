using System.Numerics;
using BattleSystem.Events;
using Rendering;

namespace BattleSystem.Conditions.Actor;

/// <summary>Marks a place and strikes all who stand there, again and again, with the hit that follows this one. The unit only hosts it.</summary>
public class GroundSkill(int id) : ActorCondition<GroundSkill.Entity>(id)
{
    public GroundSkill() : this(IDs.GroundSkill) { }

    public class Entity : ActorEntity
    {
        private float intervalTime_, progressTime_;
        private Host.Color hitColor_;
        private HitMethodType.Type hitMethodType_;
        private GroundSkillObject? groundskillObject_;

        protected override Shows Look => Shows.Nothing;

        public override bool OnUpdate(float deltaTime)
        {
            if (deltaTime <= 0) return true;
            if (progressTime_ == 0) HitArea();
            progressTime_ = progressTime_ + deltaTime >= intervalTime_ ? 0 : progressTime_ + deltaTime;
            return true;
        }

        protected override void Apply(BattleActorSkillAffect affect)
        {
            Undo();
            if (GroundSkillObjectManager.instance != null) groundskillObject_ = GroundSkillObjectManager.instance.PopGroundSkill(Hit, affect.hitPoint with { Y = 1 });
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
            if (groundskillObject_ == null || caster == null || Hit.GetAddHitTable() is not { } blow || blow.Index == Hit.Index) return;
            Vector3 centre = groundskillObject_.Position;
            if (caster.Agent.SkillManager.GetTargetsInArea(Hit, groundskillObject_.BattleTrans, false) is not { } targets) return;
            foreach (var target in targets)
                target.BattleActor.Sequence_BattleActorSkillAffect(caster, SkillInfo.SkillTable, blow, SkillInfo.IsCritical, true, centre, hitColor_, hitMethodType_, 1, false);
        }
    }
}

public class GroundSkillProjectile() : GroundSkill(IDs.GroundSkillProjectile);

/// <summary>Sets the places that a boss has just aimed at on fire. The areas do the rest, so nothing stays on the boss.</summary>
public class WorldGroundSkill() : ActorCondition<WorldGroundSkill.Entity>(IDs.WorldGroundSkill)
{
    public class Entity : ActorEntity
    {
        private const string AreaName = "lava_ground";

        protected override bool Accepts(BattleActorSkillAffect affect)
        {
            if (Owner is not BattleActorForSeq boss)
            {
                QelDebug.LogError("Need implementation - WorldGroundSkill for normal hero usage.");
                return false;
            }
            foreach (var range in boss.SequenceParam.skillInfo?.selectedSkillRanges_ ?? [])
            {
                var area = BattleGame.Instance!.SkillSystem.AreaSkillSystem.CreateAreaSkill<SkillSystem.DamageArea>();
                area.Init(boss.Param.Guid, affect.skillTable!.Index, affect.skillHitTable!.Index, Vector3.Zero, Quaternion.Identity);
                area.SetAreaInfo(range, AreaName);
            }
            return false;
        }
    }
}
