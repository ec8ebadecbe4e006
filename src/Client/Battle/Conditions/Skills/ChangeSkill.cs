using System.Diagnostics.CodeAnalysis;
using BattleSystem.Events;
using SkillSystem;

namespace BattleSystem.Conditions.Actor;

/// <summary>The unit uses one skill in place of another, for a time or a number of uses.</summary>
public class ChangeSkill() : ActorCondition<ChangeSkill.Entity>(IDs.ChangeSkill)
{
    /// <summary>The effect that names the skill, on either side.</summary>
    public static IActorSkillInfo? GetChangeSkillInfo(BattleActor actor, int skillIndex)
    {
        foreach (var entity in On(actor.Machine, IDs.ChangeSkill))
            if (entity.Source == skillIndex || entity.Replacement == skillIndex) return entity.SkillInfo;
        return null;
    }

    /// <summary>What to run instead; the skill itself when nothing replaces it or the unit doesn't know the replacement.</summary>
    [return: NotNullIfNotNull(nameof(skill))]
    public SkillData? ProcessChangeSkill(SkillData? skill)
    {
        var chosen = skill;
        foreach (var entity in Entities)
            if (entity.Source == skill?.SkillIndex) chosen = Owner.Agent.SkillManager.GetSkillData(entity.Replacement) ?? skill;
        return chosen;
    }

    public void ProcessUseChangedSkill(SkillData used)
    {
        foreach (var entity in Entities)
        {
            if (entity.Replacement != used.SkillIndex || entity.Hit.SkillApplyCount <= 0) continue;
            if (--entity.RemainValue <= 0) OnLeave(entity.Key);
            return;
        }
    }

    public class Entity : ActorEntity
    {
        public int Source => Hit.AddResultValue01;
        public int Replacement => Hit.AddResultValue02;
        public int RemainValue { get; set; } = -1;

        protected override Stacking Stacks => Stacking.UpToOverlap;

        public override string GetDescription() => $"change skill : {(Source < 1 ? "일반공격" : Source)} to {Replacement}";

        protected override void Apply(BattleActorSkillAffect affect) => RemainValue = Hit.SkillApplyCount * EnterCount;
    }
}
