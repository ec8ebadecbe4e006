/*
 * Changes skill points in two ways: Mana pays a whole number out at once, while Mana_SumSkill
 * keeps a rate on the unit's Param until it ends. Both take the team check and the value from
 * SkillPointEntity, whose Apply has to run first because it writes the SkillValue that they then
 * read.
 */
using BattleSystem.Events;

namespace BattleSystem.Conditions.Actor;

/// <summary>Only heroes have skill points.</summary>
public abstract class SkillPointEntity : ActorEntity
{
    protected override Shows Look => Shows.Nothing;

    protected override bool Accepts(BattleActorSkillAffect affect) =>
        Owner.IsTeam(BattleActor.Team.My) || Owner.IsTeam(BattleActor.Team.EnemyHero);
    protected override void Apply(BattleActorSkillAffect affect) => SkillInfo.SkillValue = HitValue() * affect.overlapArea;
}

/// <summary>Gives or takes skill points at once.</summary>
public class Mana() : ActorCondition<Mana.Entity>(IDs.Mana)
{
    public class Entity : SkillPointEntity
    {
        protected override bool IsListed => false;

        protected override float Duration(BattleActorSkillAffect affect) => 0;

        protected override void Apply(BattleActorSkillAffect affect)
        {
            base.Apply(affect);
            // The cast cuts towards zero: 2.9 gives 2, and 0.9 gives 0, which changes and shows
            // nothing.
            int points = (int)SkillInfo.SkillValue;
            if (points == 0) return;
            if (Unit is BattleHero hero) hero.UpdateSkillPointImmediate(points);
            else if (Unit is BattlePVPHero rival) rival.UpdateSkillPointImmediate(points);
            ShowOnce();
        }
    }
}

/// <summary>Multiplies every gain of skill points. Of several, the one that came last holds.</summary>
public class Mana_SumSkill() : ActorCondition<Mana_SumSkill.Entity>(IDs.Mana_sumskill)
{
    /// <summary>
    /// Runs from the earliest applied to the latest and is shared by the entities of this
    /// condition.
    /// </summary>
    private readonly List<Entity> byAge = [];

    public class Entity : SkillPointEntity
    {
        private List<Entity> ByAge => ((Mana_SumSkill)Condition).byAge;

        protected override void Apply(BattleActorSkillAffect affect)
        {
            base.Apply(affect);
            // Removing before adding moves an entity that is applied again to the end, and keeps
            // it from being listed twice.
            ByAge.Remove(this);
            ByAge.Add(this);
            Owner.Param.SetSumSkillRate(SkillInfo.SkillValue);
            if (SkillInfo.SkillValue >= 1) ShowOnce();
        }

        /// <summary>
        /// With 1.5 and then 2 applied, the end of the 2 brings back 1.5, and the end of that one
        /// brings back the neutral rate 1.
        /// </summary>
        protected override void Undo()
        {
            ByAge.Remove(this);
            Owner.Param.SetSumSkillRate(ByAge is [.., var latest] ? latest.SkillInfo.SkillValue : 1);
        }
    }
}
