using BattleObjectEvent;
using Qel.Shared;
using QelNotify.Battle;
using SkillSystem;
using SkillType = Qel.Shared.SkillType;

namespace Client.Tests.Battle;

/// <summary>Which skill a unit picks, at whom, and what triggers one.</summary>
public class SkillChoiceTests : ConditionWorld
{
    private SkillManager Skills => Knight.SkillManager;

    [Fact]
    public void The_cycle_of_attacks_skips_those_that_the_unit_lacks()
    {
        Skills.NormalAttacks[1].Enabled = Skills.NormalAttacks[2].Enabled = false;
        Assert.All([-1, 0, 1, 2], sequence => Assert.Same(Skills.NormalAttacks[0], Skills.GetNormalAttackData(sequence)));
    }

    [Fact]
    public void A_cooldown_that_is_worked_out_anew_keeps_its_share()
    {
        var skill = Skills.ActiveSkills[0];
        skill.OnFinishSkill();
        float full = skill.SkillTable!.Cooldown;
        skill.LeftTime = full / 2;
        Knight.BattleStatus.AddConditionStatusValue(StatusType.CooldownRate, 20);
        Skills.ApplySkillCooltimeRateAll();
        Assert.Equal(full * 0.8f, skill.SkillCoolTime, 0.001f);
        Assert.Equal(full * 0.4f, skill.LeftTime, 0.001f);
    }

    [Fact]
    public void A_second_tap_takes_a_reservation_back_and_the_next_unit_inherits_none()
    {
        var skill = Skills.ActiveSkills[0];
        skill.SetReady();
        Skills.SetUserReserveSkill(true, skill);
        Assert.Same(skill, Skills.QueryNextSkill());
        Skills.SetUserReserveSkill(true, skill);
        Assert.Equal(eSkillGroup.NormalAttack, Skills.QueryNextSkill()!.SkillGroup);

        Skills.SetUserReserveSkill(true, skill);
        Skills.ReserveSkills.Add(skill);
        Skills.SetExecuteSkill(skill);
        Skills.OnFinishSkill();
        Skills.InitSkillDatas(Knight);
        Assert.Equal((null, 0, false), (Skills.UserReserveSkill, Skills.ReserveSkills.Count, Skills.PlayGlobalCooltime));
    }

    [Fact]
    public void A_level_that_the_battle_demands_is_not_kept_as_the_players_choice()
    {
        Assert.Equal(SkillAutoLevel.Semi, ToggleAutoSkill.OnToggleAutoSkill());
        Qel.Flag.On(eFlag.continuousBattle);
        Rig.Game.SkillSystem.Refresh_AutoSkill();
        Assert.True(Skills.IsAutoUltimateSkill);

        Qel.Flag.Off(eFlag.continuousBattle);
        Rig.Game.SkillSystem.Refresh_AutoSkill();
        Assert.Equal((true, false), (Skills.IsAutoActiveSkill, Skills.IsAutoUltimateSkill));
    }

    [Fact]
    public void Triggers_tell_whom_an_event_concerns()
    {
        Healer.HP = Healer.MaxHP / 4;
        (SkillFlagKey Key, int Value, BattleObjectEvent.BattleEvent Event, bool Fires)[] cases =
        [
            (SkillFlagKey.Self_Dodge, 10000, new OnDodgeEvent { target = Knight }, true),
            (SkillFlagKey.Self_Dodge, 10000, new OnDodgeEvent { target = Healer }, false),
            (SkillFlagKey.Party_Death, 0, new OnDeadEvent { actor = Healer }, true),
            (SkillFlagKey.Party_Death, 0, new OnDeadEvent { actor = Healer, isDoneDead = true }, false),
            (SkillFlagKey.Party_Death, 0, new OnDeadEvent { actor = Foe }, false),
            (SkillFlagKey.Enemy_Death, 0, new OnDeadEvent { actor = Foe }, true),
            (SkillFlagKey.Party_HP_Down, 2500, new OnDamageEvent { actor = Healer }, true),
            (SkillFlagKey.Party_HP_Down, 2400, new OnDamageEvent { actor = Healer }, false),
            (SkillFlagKey.Self_HP_Down, 2500, new OnDamageEvent { actor = Healer }, false),
            (SkillFlagKey.Critical_Attack, 0, new OnDamageEvent { actor = Foe, caster = Knight, isCritical = true }, true),
            (SkillFlagKey.Critical_Hit, 0, new OnDamageEvent { actor = Foe, caster = Knight, isCritical = true }, false),
            (SkillFlagKey.Enemy_Receive_SkillTypeCount, (int)SkillType.Stun, new OnSkillHitEvent { target = Foe, skillType = SkillType.Stun }, true),
            (SkillFlagKey.Enemy_Receive_SkillTypeCount, (int)SkillType.Stun, new OnSkillHitEvent { target = Healer, skillType = SkillType.Stun }, false),
            (SkillFlagKey.Enemy_StackCount, 7, new OnConditionOnEvent { actor = Foe, caster = Knight, skillHitTableIndex = 7, overlapCount = 1 }, true),
            (SkillFlagKey.Enemy_StackCount, 7, new OnConditionOnEvent { actor = Foe, caster = Healer, skillHitTableIndex = 7, overlapCount = 1 }, false),
        ];
        Assert.All(cases, one => Assert.Equal(one.Fires, SkillConditionChecker.CheckSkillFlag(Knight, one.Event, Triggered(one.Key, one.Value))));
    }

    [Fact]
    public void A_triggered_skill_answers_the_one_who_struck()
    {
        var answer = Row(SkillType.Damage, 100, more: static hit => hit.TargetCount = 9);
        var row = SkillTable.GetData(answer.Index);
        (row.SkillGroup, row.SkillFlagKey, row.FlagKeyValue01, row.FlagTarget) = ((int)eSkillGroup.ImmediateSkill, (short)SkillFlagKey.Receive_Hit, 10000, true);
        Skills.ParseSkill(row.Index);
        Skills.GetSkillData(row)!.Enabled = true;

        Strike(OtherFoe, 1, Knight);
        Rig.Play(0.5f);
        Assert.Equal((0, 100), (Lost(Foe), Lost(OtherFoe)));
    }

    [Fact]
    public void A_skill_for_the_time_of_an_effect_ends_with_it()
    {
        var (skills, skill) = (Foe.SkillManager, Triggered(SkillFlagKey.Self_Receive_Buff, 0));
        skills.ReserveSkills.Add(skill);
        Cast(Foe, Row(SkillType.Invincible, seconds: 2, more: static hit => hit.BuffType = (short)BuffType.Buff), Foe);
        Assert.Same(skill, skills.QueryReserveSkills());
        Rig.Play(3);
        Assert.Null(skills.QueryReserveSkills());
    }

    [Fact]
    public void A_loop_of_added_hits_goes_round_once()
    {
        SkillHitTable first = Row(SkillType.Damage, 1), second = Row(SkillType.Damage, 10), third = Row(SkillType.Damage, 100);
        (first.AddSkillHit, second.AddSkillHit, third.AddSkillHit) = (second.Index, third.Index, second.Index);
        Cast(Knight, first, Foe);
        Rig.Play(1);
        Assert.Equal(111, Lost(Foe));
    }

    [Fact]
    public void Targets_come_in_the_order_of_the_row_and_a_taunt_takes_the_last_place()
    {
        OtherFoe.HP--;
        var weakest = Row(SkillType.Damage, more: static hit => hit.TargetType = (short)TargetType.HPMin);
        Assert.Equal([OtherFoe], Skills.GetTargets(weakest, null));

        // A requirement that nobody meets is a wish in soft priority, and empties the list in strict.
        (weakest.StatusTarget, weakest.StatusTargetType) = ((short)StatusTarget.SkillType, "Burn");
        Assert.Equal([OtherFoe], Skills.GetTargets(weakest, null));
        weakest.TargetPriority = (short)TargetPriority.TargetType;
        Assert.Empty(Skills.GetTargets(weakest, null)!);

        weakest.StatusTarget = 0;
        Cast(Foe, Row(SkillType.Focus, seconds: 5), Knight);
        Assert.Equal([Foe], Skills.GetTargets(weakest, null));
    }

    [Fact]
    public void A_summon_is_listed_once()
    {
        Cast(Foe, Row(SkillType.Summons, 1, 20, static hit => hit.AddResultValue01 = Golem), Foe);
        Rig.Until(() => Rig.Actors.Any(static actor => actor.Agent is BattleSummon));
        Assert.All([BattleIdentify.GetEnemyList(Knight, true), BattleIdentify.GetAllyList(Foe, true), BattleIdentify.GetEnemyListByHero()], list => Assert.Equal(3, list.Count));
    }

    [Fact]
    public void A_hit_at_one_party_after_the_other_finds_one_from_the_first_sequence_on()
    {
        var hit = Row(SkillType.Damage, more: static hit => (hit.SkillTarget, hit.TargetCount) = ((short)SkillTarget.EnemyParty_Seq, 9));
        Assert.All([1, 2], _ => Assert.Equal(2, Foe.SkillManager.GetTargets(hit, null)!.Count));
    }

    private static SkillData Triggered(SkillFlagKey key, int value)
    {
        var data = new Qel.Objects.SkillTableData();
        data.InitData(new() { Index = 1, AnimClip = "none", SkillFlagKey = (short)key, FlagKeyValue01 = value, FlagKeyValue02 = 1 });
        var skill = new SkillData();
        skill.InitSkillData(data, 1, true);
        return skill;
    }
}
