using System.Numerics;
using BattleSystem.Tags.Actor;
using Qel.Shared;
using ActionId = BattleSystem.Actions.Actor.IDs;
using ActorTag = BattleSystem.Tags.Actor.IDs;

namespace Client.Tests.Battle;

/// <summary>What units do when they are pushed about, interrupted, or asked for what they can't do.</summary>
public class BehaviourTests : ConditionWorld
{
    private FSMachine.Machine Machine => Knight.BattleActor.Machine;
    private int[] Tags => [.. Enumerable.Range(0, (int)ActorTag.Count).Select(Machine.Tag.GetValue)];
    private float Apart => Vector3.Distance(Knight.Transform.Position, Foe.Transform.Position);

    [Fact]
    public void A_push_goes_as_far_as_its_value_and_a_pull_no_further_than_to_the_body()
    {
        float before = Apart;
        Cast(Foe, Row(SkillType.Knockback, 3, 1), Knight);
        Rig.Play(1.2f);
        Assert.Equal(before + 3, Apart, 0.05f);

        Cast(Foe, Row(SkillType.Pulling, 99, 1), Knight);
        Rig.Play(1.2f);
        Assert.Equal(Knight.Radius + Foe.Radius, Apart, 0.05f);
    }

    [Fact]
    public void Who_is_tossed_up_comes_down_lies_and_stands_again()
    {
        var root = Knight.ModelData[eModelBone.Dummy_Root];
        List<eAniPrefix> clips = [];
        float highest = 0;
        Cast(Foe, Row(SkillType.Airborne, 2, 3), Knight);
        Rig.Until(() =>
        {
            highest = MathF.Max(highest, root.LocalPosition.Y);
            clips.Add(Knight.AnimPlayer.CurrentAniInfo.AniType);
            return !Machine.IsInAction(ActionId.Airborne);
        });
        Assert.Equal([eAniPrefix.dstart, eAniPrefix.dstay, eAniPrefix.dend, eAniPrefix.idle], clips.Distinct());
        Assert.Equal((2f, 0f), (MathF.Round(highest, 1), root.LocalPosition.Y));
    }

    [Theory]
    [InlineData(ActionId.Knockback)]
    [InlineData(ActionId.Pulling)]
    [InlineData(ActionId.Airborne)]
    [InlineData(ActionId.Fear)]
    public void Without_a_caster_a_unit_reacts_where_it_stands(int reaction)
    {
        var place = Knight.Transform.Position;
        Knight.BattleActor.Sequence_BattleActorSkillReaction(reaction, 9999, Row(SkillType.Fear, 3, 1, static hit => hit.SkillValue = "100").Index);
        Rig.Play(1);
        Assert.True(Machine.IsInAction(reaction));
        Assert.InRange(Vector3.Distance(place, Knight.Transform.Position), 0, 0.01f);
    }

    [Fact]
    public void Actions_that_fail_to_begin_leave_the_tags_alone()
    {
        int[] before = Tags;
        Cast(Foe, Row(SkillType.Fear, seconds: 0.2f), Knight);
        Rig.Play(0.5f);
        Knight.BattleActor.Sequence_BattleActorUsePassiveSkill(1);
        Rig.Play(0.2f);
        Knight.BattleActor.Sequence_BattleActorUseActiveSkill(1);
        Rig.Play(0.2f);
        Assert.Equal(before, Tags);
        Assert.Contains("Cannot parse SkillHitTable.SkillValue", Assert.Single(Errors));
    }

    [Fact]
    public void What_a_unit_asked_for_before_it_was_stunned_doesnt_free_it()
    {
        var stun = Row(SkillType.Stun, seconds: 1);
        Knight.BattleActor.Sequence_BattleActorSkillAffect(Foe.BattleActor, SkillTable.GetData(stun.Index), stun, false, true, false);
        Knight.BattleActor.Sequence_DoAction(ActionId.BattleLogic);
        Rig.Play(0.5f);
        Assert.True(Machine.IsInAction(ActionId.Stun));
    }

    [Theory]
    [InlineData(SkillProtect.None, false)]
    [InlineData(SkillProtect.Cast, true)]
    public void A_stun_breaks_a_cast_and_uses_its_skill_up_unless_the_row_protects_it(SkillProtect protection, bool goesOff)
    {
        int[] before = Tags;
        var skill = Knight.SkillManager.ActiveSkills[0];
        (skill.SkillTable!.CastTimeNoCut, skill.SkillTable.SkillProtect) = (1, (short)protection);
        skill.SetReady();
        Knight.BattleActor.Sequence_BattleActorSkillCasting(skill.SkillTable, true);
        Rig.Play(0.5f);
        Cast(Foe, Row(SkillType.Stun, seconds: 0.2f), Knight);
        Rig.Play(2.5f);
        Assert.Equal((goesOff, false), (Machine.HasConditionEntity(skill.SkillTable.SkillHit01), skill.IsReadySkill()));
        Assert.Equal(before, Tags);
    }

    [Fact]
    public void A_shocked_attacker_whom_the_stun_cannot_touch_goes_back_to_deciding()
    {
        var stun = Row(SkillType.Stun, seconds: 9);
        Cast(Foe, Row(SkillType.Shock, 0, 9, hit => hit.AddResultValue01 = stun.Index), Knight);
        Knight.SkillManager.SetExecuteSkill(Knight.SkillManager.GetFirstNormalAttackData());
        Knight.SkillManager.OnFinishSkill();
        foreach (bool canReact in (bool[])[false, true])
        {
            if (canReact) Machine.Tag.On(ActorTag.EnableReaction);
            else Machine.Tag.Off(ActorTag.EnableReaction);
            Knight.BattleActor.Sequence_BattleActorAttack(Foe.BattleActor);
            Rig.Step(4);
            Assert.Equal(canReact ? ActionId.Stun : ActionId.BattleLogic, Machine.Current!.Id);
        }
    }

    [Fact]
    public void A_training_target_walks_back_to_its_post()
    {
        var post = Knight.Transform.Position;
        Knight.BattleActor.Param.SetMovePosition(post);
        Machine.Tag.On(ActorTag.SandBag);
        Machine.Tag.On(ActorTag.EnableMove);
        Cast(Foe, Row(SkillType.Knockback, 3, 0.6f), Knight);
        Rig.Until(() => Machine.IsInAction(ActionId.ComeBack), 2);
        Rig.Until(() => Machine.IsInAction(ActionId.SandBag), 3);
        Assert.InRange(Vector3.Distance(post, Knight.Transform.Position), 0, 0.1f);
    }

    [Fact]
    public void A_combo_stops_the_battle_and_sets_all_its_ultimates_off_together()
    {
        var combo = BattleUltimateSkillController.instance!;
        combo.OnStartUltimateSkillEvent(Knight);
        combo.OnStartUltimateSkillEvent(Healer);
        Assert.Equal((1f, 1f, 0f), (Knight.TimeScale, Healer.TimeScale, Foe.TimeScale));

        combo.OnEndUltimateSkillEvent();
        combo.OnEndUltimateSkillEvent();
        Rig.Until(() => Rig.Heroes.All(static hero => hero.BattleActor.Machine.IsInAction(ActionId.UltimateSkill)), 1);
        Assert.Equal((false, 1f, 1f), (combo.IsProgress, Knight.TimeScale, Foe.TimeScale));
    }
}
