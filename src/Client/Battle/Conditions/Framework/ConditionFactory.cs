namespace BattleSystem.Conditions.Actor;

/// <summary>Takes the handlers of units' conditions from their pools.</summary>
public class ConditionFactory : FSMachine.IConditionFactory
{
    public FSMachine.Condition? Create(FSMachine.Machine machine, int id)
    {
        var condition = Take(id);
        condition?.Create(machine);
        return condition;
    }

    public void Destroy(FSMachine.Condition condition)
    {
        condition.Destroy();
        Qel.Data.Push(condition);
    }

    private static ActorCondition? Take(int id) => id switch
    {
        IDs.Damage => Qel.Data.Pop<Damage>(),
        IDs.Heal => Qel.Data.Pop<Heal>(),
        IDs.Protect => Qel.Data.Pop<Protect>(),
        IDs.StatusUp => Qel.Data.Pop<StatusUp>(),
        IDs.StatusDown => Qel.Data.Pop<StatusDown>(),
        IDs.Immolation => Qel.Data.Pop<Immolation>(),
        IDs.DamageOverTime => Qel.Data.Pop<DamageOverTime>(),
        IDs.HealOverTime => Qel.Data.Pop<HealOverTime>(),
        IDs.ChangeSkill => Qel.Data.Pop<ChangeSkill>(),
        IDs.SplashDamage => Qel.Data.Pop<SplashDamage>(),
        IDs.Revival => Qel.Data.Pop<Revival>(),
        IDs.Summons => Qel.Data.Pop<Summons>(),
        IDs.Metamorphoses => Qel.Data.Pop<Metamorphoses>(),
        IDs.On_Hit => Qel.Data.Pop<On_Hit>(),
        IDs.GroundSkill => Qel.Data.Pop<GroundSkill>(),
        IDs.WorldGroundSkill => Qel.Data.Pop<WorldGroundSkill>(),
        IDs.Stack => Qel.Data.Pop<Stack>(),
        IDs.Stun => Qel.Data.Pop<Stun>(),
        IDs.Knockback => Qel.Data.Pop<Knockback>(),
        IDs.Pulling => Qel.Data.Pop<Pulling>(),
        IDs.Focus => Qel.Data.Pop<Focus>(),
        IDs.Sleep => Qel.Data.Pop<Sleep>(),
        IDs.Silence => Qel.Data.Pop<Silence>(),
        IDs.Invincible => Qel.Data.Pop<Invincible>(),
        IDs.Grow => Qel.Data.Pop<Grow>(),
        IDs.Entangle => Qel.Data.Pop<Entangle>(),
        IDs.MindControl => Qel.Data.Pop<MindControl>(),
        IDs.Escape => Qel.Data.Pop<Escape>(),
        IDs.Airborne => Qel.Data.Pop<Airborne>(),
        IDs.Down => Qel.Data.Pop<Down>(),
        IDs.Blind => Qel.Data.Pop<Blind>(),
        IDs.Gravity => Qel.Data.Pop<Gravity>(),
        IDs.RearMove => Qel.Data.Pop<RearMove>(),
        IDs.FrontMove => Qel.Data.Pop<FrontMove>(),
        IDs.ReturnMove => Qel.Data.Pop<ReturnMove>(),
        IDs.RemoveBuff => Qel.Data.Pop<RemoveBuff>(),
        IDs.RemoveDeBuff => Qel.Data.Pop<RemoveDeBuff>(),
        IDs.Reflect => Qel.Data.Pop<Reflect>(),
        IDs.HpKeep => Qel.Data.Pop<HpKeep>(),
        IDs.HpSuction => Qel.Data.Pop<HpSuction>(),
        IDs.Damage_Suction => Qel.Data.Pop<Damage_Suction>(),
        IDs.SplashDamage_Suction => Qel.Data.Pop<SplashDamage_Suction>(),
        IDs.SplashPulling => Qel.Data.Pop<SplashPulling>(),
        IDs.ConveySkillCaster => Qel.Data.Pop<ConveySkillCaster>(),
        IDs.Mana => Qel.Data.Pop<Mana>(),
        IDs.Mana_sumskill => Qel.Data.Pop<Mana_SumSkill>(),
        IDs.Steal_Buff => Qel.Data.Pop<Steal_Buff>(),
        IDs.Immune => Qel.Data.Pop<Immune>(),
        IDs.Increase_Heal => Qel.Data.Pop<Increase_Heal>(),
        IDs.Decrease_Heal => Qel.Data.Pop<Decrease_Heal>(),
        IDs.Heal_Immune => Qel.Data.Pop<Heal_Immune>(),
        IDs.Debuff_Immune => Qel.Data.Pop<Debuff_Immune>(),
        IDs.Buff_Immune => Qel.Data.Pop<Buff_Immune>(),
        IDs.Burn => Qel.Data.Pop<Burn>(),
        IDs.Poison => Qel.Data.Pop<Poison>(),
        IDs.Bleed => Qel.Data.Pop<Bleed>(),
        IDs.Frostbite => Qel.Data.Pop<Frostbite>(),
        IDs.Shock => Qel.Data.Pop<Shock>(),
        IDs.CooltimeControl => Qel.Data.Pop<CooltimeControl>(),
        IDs.DOT_HpSuction => Qel.Data.Pop<DOT_HpSuction>(),
        IDs.DurationUpRate => Qel.Data.Pop<DurationUpRate>(),
        IDs.DurationDownRate => Qel.Data.Pop<DurationDownRate>(),
        IDs.SkillCoolupRate => Qel.Data.Pop<SkillCoolupRate>(),
        IDs.SkillCooldownRate => Qel.Data.Pop<SkillCooldownRate>(),
        IDs.LinkHeal => Qel.Data.Pop<LinkHeal>(),
        IDs.LinkDamage => Qel.Data.Pop<LinkDamage>(),
        IDs.ExSkillType01 => Qel.Data.Pop<ExSkillType01>(),
        IDs.ExSkillType02 => Qel.Data.Pop<ExSkillType02>(),
        IDs.ExSkillType03 => Qel.Data.Pop<ExSkillType03>(),
        IDs.DMGTransfer => Qel.Data.Pop<DMGTransfer>(),
        IDs.BuffCountTransform => Qel.Data.Pop<BuffCountTransform>(),
        IDs.DebuffCountTransform => Qel.Data.Pop<DebuffCountTransform>(),
        IDs.LockOn => Qel.Data.Pop<LockOn>(),
        IDs.RangeChange => Qel.Data.Pop<RangeChange>(),
        IDs.BuffDurationRate01 => Qel.Data.Pop<BuffDurationRate01>(),
        IDs.DebuffDurationRate01 => Qel.Data.Pop<DebuffDurationRate01>(),
        IDs.Escape_Mob => Qel.Data.Pop<Escape_Mob>(),
        IDs.GroundSkillProjectile => Qel.Data.Pop<GroundSkillProjectile>(),
        IDs.StatusGiver => Qel.Data.Pop<StatusGiver>(),
        IDs.StatusTaker => Qel.Data.Pop<StatusTaker>(),
        IDs.StatusStealGiver => Qel.Data.Pop<StatusStealGiver>(),
        IDs.Fear => Qel.Data.Pop<Fear>(),
        IDs.RemoveSkillHitIDX => Qel.Data.Pop<RemoveSkillHitIDX>(),
        _ => null,
    };
}
