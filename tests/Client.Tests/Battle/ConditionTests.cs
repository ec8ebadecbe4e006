using BattleSystem;
using BattleSystem.Conditions.Actor;
using BattleSystem.Tags.Actor;
using Qel.Shared;
using QelNotify.Battle;
using ActionId = BattleSystem.Actions.Actor.IDs;
using ActorTag = BattleSystem.Tags.Actor.IDs;
using GameTag = BattleSystem.Tags.Game.IDs;

namespace Client.Tests.Battle;

public class ConditionTests : ConditionWorld
{
    [Fact]
    public void Every_kind_takes_hold_and_leaves_status_and_tags_as_they_were()
    {
        var blow = Row(SkillType.Damage, 1);
        var factory = new ConditionFactory();
        var kinds = Enum.GetValues<SkillType>().Distinct().Where(kind => factory.Create(new(), (int)kind) != null).ToList();
        Assert.NotEmpty(kinds);
        var endsWithRound = DesignConfig.BattleSkillConfig.Config.inGameSkillRemove.RemoveTypes;
        HashSet<int> ended = [];
        SkillAffectNotify.Regist(message =>
        {
            if (message is SkillAffectNotify { state: SkillAffectNotify.eState.remove, skillAffect: { } effect }) ended.Add(effect.SkillHitIndex);
        });

        // The one needs a boss with a sequence, the other a fallen unit.
        foreach (var kind in kinds.Except([SkillType.WorldGroundSkill, SkillType.Revival]))
        {
            var hit = Row(kind, 2, 0.4f, row => Furnish(row, blow));
            if (kind == SkillType.LockOn) Foe.SkillManager.PreTargets.Add(OtherFoe);
            string before = kind + State();

            Cast(Foe, hit, Knight, times: 2);
            var machine = Knight.BattleActor.Machine;
            bool isReaction = SkillTypeAffecter.IsReactionType(kind);
            Assert.True(
                (isReaction, isReaction) == (machine.Tag.IsOn(ActorTag.InReaction), machine.Current is BattleSystem.Actions.Actor.Reaction),
                $"{kind} lacks a ReactionEntity, its Reaction in [Kind], or that state in BattleActor.CreateActions."
            );
            Assert.True(!isReaction || ConditionUtil.IsInSkillTypeGroup(Knight.BattleActor, 0), $"Group 0 of battleskillflagconfig.json lacks {kind}.");
            Assert.True(!SkillTypeAffecter.IsAbnormalType(kind) || endsWithRound.Contains(kind), $"RemoveTypes in battleskillconfig.json lacks {kind}.");
            if (kind == SkillType.Burn) Assert.NotEqual(0, LastingEffects());
            if (kind == SkillType.On_Hit) Strike(Knight, 1, Foe);
            Rig.Play(1.5f);

            Assert.True(ended.Contains(hit.Index), $"{kind} didn't run.");
            Assert.Equal(before, kind + State());
        }
        Assert.All(Errors, static error => Assert.Contains("Not found second model", error)); // the knight has only one shape
    }

    [Fact]
    public void Shields_take_blows_in_turn_until_their_value_or_their_count_is_used_up()
    {
        Cast(Healer, Row(SkillType.Protect, 100, 9), Knight);
        Cast(Healer, Row(SkillType.Protect, 100, 9, static row => row.SkillApplyCount = 2), Knight);

        Strike(Foe, 150, Knight);
        Assert.Equal((0, 50), (Lost(Knight), Running<Protect>(Knight)!.GetProtectValue()));
        Strike(Foe, 10, Knight);
        Strike(Foe, 10, Knight);
        Assert.Equal(10, Lost(Knight));
    }

    [Fact]
    public void Kept_HP_holds_the_rest_back_and_deals_it_at_the_end()
    {
        Cast(Healer, Row(SkillType.HpKeep, 0, 1, static row => (row.AddResultValue01, row.AddResultValue02) = (90, 1)), Knight);
        Strike(Foe, Knight.MaxHP / 2, Knight);
        Assert.Equal(Knight.MaxHP * 0.9, Knight.HP, 1.0);

        Rig.Play(1.2f);
        Assert.Equal(Knight.MaxHP / 2, Lost(Knight));
    }

    [Fact]
    public void Heals_follow_the_rates_on_the_one_who_gets_them()
    {
        Strike(Foe, 1000, Knight);
        Cast(Healer, Row(SkillType.Increase_Heal, 25, 9), Knight);
        Cast(Foe, Row(SkillType.Decrease_Heal, 50, 9), Knight);
        Cast(Healer, Row(SkillType.Heal, 400), Knight);
        Assert.Equal(700, Lost(Knight));

        Cast(Foe, Row(SkillType.Heal_Immune, 0, 9), Knight);
        Cast(Healer, Row(SkillType.Heal, 400), Knight);
        Assert.Equal(700, Lost(Knight));
    }

    [Fact]
    public void Ticks_fall_in_the_middle_of_their_intervals_and_stack_up_to_the_limit()
    {
        Cast(Knight, Row(SkillType.DOT_HpSuction, 100, 3, static row => (row.SkillApplyCount, row.SkillOverlap, row.AddResultValue01) = (3, 2, 50)), Foe, times: 3);
        Strike(Foe, 1000, Knight);
        List<int> lost = [];
        foreach (float seconds in (float[])[0.3f, 0.4f, 1, 1, 1])
        {
            Rig.Play(seconds);
            lost.Add(Lost(Foe));
        }
        Assert.Equal([0, 200, 400, 600, 600], lost);
        Assert.Equal(700, Lost(Knight));
    }

    [Fact]
    public void A_giant_shows_the_latest_three_kinds_of_effect_small_and_low()
    {
        Foe.ObjectScaler.SetSpawnScale(3);
        int[] burnPoisonPoisonBleedFrost = [38, 39, 140, 40, 100];
        var rows = Array.ConvertAll(burnPoisonPoisonBleedFrost, look => Row(SkillType.DOT_HpSuction, 1, 30, row => row.AddSkillResult1 = look));
        foreach (var row in rows) Cast(Knight, row, Foe);
        Assert.Equal(["bleed", "frost", "poison"], Looks());
        Assert.All(Seen(), effect => Assert.InRange(effect.Transform.Position.Y - Foe.Transform.Position.Y, 0, Foe.Height));
        Assert.All(Seen(), static effect => Assert.InRange(effect.Scale * effect.Transform.WorldScale.Y, 0.5f, 1.5f));

        Foe.BattleActor.ConditionHitEffect.EffectOff(rows[4]);
        Assert.Equal(["bleed", "burn", "poison"], Looks());

        IEnumerable<Glint> Seen() => Foe.GetComponentsInChildren<Glint>(includeInactive: false).Where(static effect => effect.lifeTime <= 0);
        IEnumerable<string> Looks() => Seen().Select(static effect => effect.Name).Order();
    }

    [Fact]
    public void A_waiting_blow_is_replaced_by_the_same_hit_and_a_linked_one_is_not()
    {
        Cast(Knight, Row(SkillType.Damage, 100, 1), Foe, times: 2);
        Cast(Knight, Row(SkillType.LinkDamage, 100, 1, static row => row.AddResultValue02 = 1), OtherFoe, times: 2);
        Assert.Equal(0, Lost(Foe) + Lost(OtherFoe));

        Rig.Play(1.2f);
        Assert.Equal((100, 200), (Lost(Foe), Lost(OtherFoe)));
    }

    [Fact]
    public void A_charged_blow_is_reflected_whole_and_then_shared_with_the_guardian()
    {
        var bonus = Row(SkillType.Damage, 200);
        Cast(Foe, Row(SkillType.On_Hit, more: row => row.AddResultValue01 = bonus.Index), Foe);
        Cast(Healer, Row(SkillType.Reflect, 20, 9), Healer);
        Cast(Knight, Row(SkillType.DMGTransfer, 20, 9), Healer);
        Cast(Knight, Row(SkillType.DMGTransfer, 40, 9), Healer);

        Strike(Foe, 800, Healer);

        Assert.Equal((600, 400, 200), (Lost(Healer), Lost(Knight), Lost(Foe)));
        Assert.Null(Running<On_Hit>(Foe));
    }

    [Fact]
    public void A_guardians_own_defence_lowers_his_share()
    {
        Cast(Knight, Row(SkillType.DMGTransfer, 50, 9), Healer);
        Cast(Foe, Row(SkillType.Damage, 800, more: static row => row.ReferenceType = (short)ReferenceType.AppDef), Healer);
        Assert.InRange(Lost(Knight), 1, Lost(Healer) - 1);
    }

    [Fact]
    public void What_follows_a_hit_comes_also_when_its_target_is_immune_to_it()
    {
        var blow = Row(SkillType.Damage, 100);
        Cast(Healer, Row(SkillType.Immune, 0, 9, static row => row.Immune = "Stun;Immolation"), Knight);
        Cast(Foe, Row(SkillType.Stun, 0, 9, row => row.AddSkillHit = blow.Index), Knight);
        // Flames are no hit with another one after it: they deal that one out themselves.
        Cast(Foe, Row(SkillType.Immolation, 0, 9, row => row.AddSkillHit = blow.Index), Knight);
        Rig.Play(0.2f);
        Assert.Equal((null, 100), (Running<Stun>(Knight), Lost(Knight)));
    }

    [Fact]
    public void A_blow_heals_by_all_of_its_damage_also_what_a_shield_took_but_not_when_it_was_dodged()
    {
        Strike(Foe, 500, Knight);
        Cast(Knight, Row(SkillType.HpSuction, 100, 9), Knight);
        Cast(Foe, Row(SkillType.Protect, 130, 9), Foe);
        Strike(Knight, 100, Foe);
        Assert.Equal((400, 0), (Lost(Knight), Lost(Foe)));
        Cast(Foe, Row(SkillType.StatusUp, 300, 9, static row => row.StatusType = (short)StatusType.DodgeProb), Foe);
        Strike(Knight, 100, Foe);
        Assert.Equal((400, 0), (Lost(Knight), Lost(Foe)));
    }

    [Fact]
    public void Status_changes_stack_and_carry_HP_along()
    {
        var (attack, maxHP) = (Knight.Status[StatusType.Attack], Knight.MaxHP);
        Cast(Healer, Row(SkillType.StatusUp, 10, 1, static row => (row.StatusType, row.SkillOverlap) = ((short)StatusType.Attack, 3)), Knight, times: 4);
        Strike(Foe, 200, Knight);
        Cast(Healer, Row(SkillType.StatusUp, 500, 1, static row => row.StatusType = (short)StatusType.HP), Knight);
        Assert.Equal((attack + 30, maxHP + 500, maxHP + 300), (Knight.Status[StatusType.Attack], Knight.MaxHP, Knight.HP));

        Rig.Play(1.2f);
        Assert.Equal((attack, maxHP, maxHP), (Knight.Status[StatusType.Attack], Knight.MaxHP, Knight.HP));
    }

    [Fact]
    public void A_repeated_steal_takes_its_value_once_and_nothing_from_a_status_of_zero()
    {
        var (own, foes) = (Knight.Status[StatusType.Attack], Foe.Status[StatusType.Attack]);
        var steal = Row(SkillType.StatusStealGiver, 10, 9, static row => row.StatusType = (short)StatusType.Attack);
        var take = Row(SkillType.StatusTaker, 50, 9, static row => (row.StatusType, row.AddResultValue01, row.SkillTarget) = ((short)StatusType.Attack, 100, 0));
        Cast(Knight, steal, Foe, times: 3);
        Knight.BattleActor.Sequence_BattleActorSkillAffect(Knight.BattleActor, SkillTable.GetData(steal.Index), take, false, true, false);
        Cast(Knight, Row(SkillType.StatusStealGiver, 10, 9, static row => row.StatusType = (short)StatusType.Resist), Foe);

        Assert.Equal(foes - 10, Foe.Status[StatusType.Attack], 0.001);
        Assert.Equal(own + 5, Knight.Status[StatusType.Attack], 0.001);
        Assert.Equal(0, Foe.Status[StatusType.Resist]);
    }

    [Fact]
    public void Buffs_are_stolen_and_removed_oldest_first_unless_they_are_immune_to_it()
    {
        var buffs = Array.ConvertAll([BuffType.Buff_RemoveImmune, BuffType.Buff, BuffType.Buff], kind => Row(SkillType.Stack, 0, 9, row => row.BuffType = (short)kind));
        foreach (var buff in buffs) Cast(OtherFoe, buff, Foe);
        Cast(Knight, Row(SkillType.Buff_Immune, 0, 9), Knight);

        Cast(Knight, Row(SkillType.Steal_Buff, 1.7f, 0, static row => row.AddResultValue01 = 1), Foe);
        Assert.Equal([false, true, false], On(Knight));
        Assert.Equal([true, false, true], On(Foe));

        Cast(Knight, Row(SkillType.RemoveBuff), Foe);
        Cast(Healer, buffs[2], Knight);
        Assert.Equal([true, false, false], On(Foe));
        Assert.Equal([false, true, false], On(Knight));

        bool[] On(ZORBattleObject unit) => Array.ConvertAll(buffs, buff => unit.BattleActor.Machine.HasConditionEntity(buff.Index));
    }

    [Fact]
    public void A_unit_fights_on_when_its_last_reaction_is_over_and_duration_rates_stretch_that()
    {
        var machine = Foe.BattleActor.Machine;
        Cast(Knight, Row(SkillType.DurationUpRate, 50, 9, static row => row.Immune = "Sleep;STUN"), Foe);
        Cast(Knight, Row(SkillType.Stun, 0, 1), Foe);
        Cast(Knight, Row(SkillType.Knockback, 1, 0.5f), Foe);

        Rig.Play(1.7f);
        Assert.True(machine.IsInAction(ActionId.Knockback) && machine.Tag.IsOn(ActorTag.InReaction), Rig.ToString());
        Rig.Play(0.5f);
        Assert.False(machine.IsInAction(ActionId.Knockback) || machine.Tag.IsOn(ActorTag.InReaction), Rig.ToString());
    }

    [Fact]
    public void Those_who_were_drawn_together_are_let_go()
    {
        Cast(Knight, Row(SkillType.SplashPulling, 1, 0.5f), Foe);
        Assert.True(OtherFoe.BattleActor.Machine.IsInAction(ActionId.Pulling));
        Rig.Play(0.7f);
        Assert.False(OtherFoe.BattleActor.Machine.IsInAction(ActionId.Pulling));
    }

    [Fact]
    public void Of_several_gain_rates_the_latest_that_is_left_holds()
    {
        Cast(Healer, Row(SkillType.Mana_sumskill, 1.5f, 3), Knight);
        Cast(Healer, Row(SkillType.Mana_sumskill, 3, 1), Knight);
        Cast(Healer, Row(SkillType.Mana_sumskill, 2, 2), Knight);
        foreach (float rate in (float[])[2, 1.5f, 1])
        {
            Rig.Play(1.1f);
            Assert.Equal(rate, Knight.BattleActor.Param.SumSkillRate);
        }
    }

    [Fact]
    public void The_battle_waits_for_a_revival_but_not_for_one_that_is_refused()
    {
        var heal = Row(SkillType.Heal, 300, more: static row => row.SkillTarget = (short)SkillTarget.Ally);
        var revival = Row(SkillType.Revival, more: row => row.AddSkillHit = heal.Index);
        var game = Rig.Game.Machine.Tag;

        Cast(Healer, revival, Knight);
        Rig.Play(0.2f);
        Assert.Equal(0, game.GetValue(GameTag.WaitForRevival));

        Strike(Foe, 99_999, Knight);
        Rig.Play(3);
        Cast(Healer, revival, Knight);
        Rig.Step(5);
        Assert.True(game.IsOn(GameTag.WaitForRevival));
        Rig.Until(() => game.GetValue(GameTag.WaitForRevival) == 0, 5);
        Assert.InRange(Knight.HP, 300, 601);
    }

    [Fact]
    public void A_ground_skill_has_one_mark_and_strikes_as_often_as_its_row_says()
    {
        var blow = Row(SkillType.Damage, 10);
        var ground = Row(SkillType.GroundSkill, 0, 1.5f, row => (row.AddSkillHit, row.SkillApplyCount, row.Scale, row.ExpRange02) = (blow.Index, 3, (short)ScaleType.Circle, 200));
        Cast(Knight, ground, Foe);
        int before = Lost(OtherFoe);
        Cast(Knight, ground, Foe);
        Assert.Single(GroundSkillObjectManager.instance!.UsedGroundSkillObjects);

        Rig.Play(2);
        Assert.Equal(30, Lost(OtherFoe) - before);
        Assert.Empty(GroundSkillObjectManager.instance.UsedGroundSkillObjects);
    }

    [Fact]
    public void A_replacement_that_the_unit_lacks_leaves_it_its_own_skill()
    {
        var own = Knight.SkillManager.GetFirstNormalAttackData()!;
        Cast(Knight, Row(SkillType.ChangeSkill, 0, 9, row => (row.AddResultValue01, row.AddResultValue02) = (own.SkillIndex, 77)), Knight);
        Assert.Same(own, Running<ChangeSkill>(Knight)!.ProcessChangeSkill(own));
    }

    private static T? Running<T>(ZORBattleObject unit) where T : ActorCondition =>
        unit.BattleActor.Machine.Conditions.OfType<T>().FirstOrDefault(static condition => condition.HasEntity());

    /// <summary>Fills the columns that a kind needs in order to do anything.</summary>
    private static void Furnish(SkillHitTable row, SkillHitTable blow)
    {
        (row.StatusType, row.SkillApplyCount, row.SkillOverlap, row.AddResultValue02, row.Immune) = ((short)StatusType.Defence, 2, 2, 1, "Stun");
        (row.AddSkillResult1, row.ExpRange02) = (SkillResultTable.table_.Values.First(static result => result.eConditionMark == SkillType.Burn).Index, 3);
        switch (row.eSkillType)
        {
            case SkillType.Immolation or SkillType.GroundSkill or SkillType.GroundSkillProjectile or SkillType.ConveySkillCaster: row.AddSkillHit = blow.Index; break;
            case SkillType.BuffCountTransform or SkillType.DebuffCountTransform: row.SkillValue = $"{blow.Index}"; break;
            case SkillType.SkillCooldownRate or SkillType.SkillCoolupRate: row.AddResultValue01 = (int)SkillDirection.Active1; break;
            case SkillType.Fear: row.SkillValue = "100"; break;
            case SkillType.Metamorphoses: row.AddSkillResult1 = -1; break;
            case SkillType.StatusTaker: row.AddResultValue01 = 100; break;
        }
    }

    // What says that a skill is ready, on the screen and on the ground, belongs to no condition.
    private static int LastingEffects() => Host.SceneObject.FindAll<Glint>().Count(static effect =>
        effect.lifeTime <= 0 && UIBase.FindParentUI(effect.Transform) == null && !effect.Name.StartsWith("gridring", StringComparison.Ordinal));

    private string State() => $", {LastingEffects()} lasting effects" + string.Concat(((ZORBattleObject[])[Knight, Healer, Foe, OtherFoe]).Select(static unit =>
    {
        var actor = unit.BattleActor;
        var status = Enumerable.Range(1, (int)StatusType.CriticalDefence).Select(type => MathF.Round(unit.Status[(StatusType)type], 2) + 0);
        var tags = Enumerable.Range(0, (int)ActorTag.Count).Select(actor.Machine.Tag.GetValue);
        return $"\n{string.Join(' ', status)}, tags {string.Join(' ', tags)}, {actor.ConditionStatus.skillAffectList.Count} effects, "
            + $"focus {actor.ConditionStatus.FocusCasterGuid}, gain {actor.Param.SumSkillRate}";
    }));
}
