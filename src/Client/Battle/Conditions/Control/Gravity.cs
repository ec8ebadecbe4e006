using System.Numerics;
using BattleSystem.Events;
using Host;

namespace BattleSystem.Conditions.Actor;

/// <summary>Opens a well that draws the unit's enemies. The row gives its distance and its angle from where the unit looks.</summary>
[Kind(Sign = "orb-bad")]
public class Gravity() : ActorCondition<Gravity.Entity>(IDs.Gravity)
{
    public class Entity : ActorEntity
    {
        protected override Shows Look => Shows.Nothing;

        protected override float Duration(BattleActorSkillAffect affect) => 0;

        protected override void Apply(BattleActorSkillAffect affect)
        {
            var body = Unit.transform;
            var centre = body.Position + Vector3.Transform(body.Forward, Angles.ToRotation(new(0, Hit.ScaleRange02, 0))) * Hit.ScaleRange01;
            BattleGame.Instance!.SkillSystem.AreaSystem.CreateAreaSkill<SkillSystem.GravityArea>()
                .Init(Owner.Param.Guid, SkillInfo.SkillIndex, Hit.Index, centre, body.Rotation);
        }
    }
}
