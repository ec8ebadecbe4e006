/*
 * Holds two kinds of counting conditions. Stack and the ExSkillType classes only exist on the unit
 * with a stack count, under different ids. The transform classes count the buffs or debuffs on the
 * unit and send it another hit that many times, either from Apply when the effect ends at once or
 * from OnTimeOut, with a flag to keep the two from both firing.
 */
using BattleSystem.Events;
using Qel.Shared;

namespace BattleSystem.Conditions.Actor;

/// <summary>A counted mark that does nothing by itself: skills ask for it.</summary>
[Kind(Sign = "rune-bad")]
public class Stack(int id) : ActorCondition<Stack.Entity>(id)
{
    public Stack() : this(IDs.Stack) { }

    public class Entity : ActorEntity
    {
        protected override Stacking Stacks => Stacking.UpToOverlap;
    }
}

[Kind(Sign = "rune-bad")]
public class ExSkillType01() : Stack(IDs.ExSkillType01);

[Kind(Sign = "rune-bad")]
public class ExSkillType02() : Stack(IDs.ExSkillType02);

[Kind(Sign = "rune-bad")]
public class ExSkillType03() : Stack(IDs.ExSkillType03);

/// <summary>At the end of its time, repeats the hit that its value names once for each effect of some classes on the unit.</summary>
public abstract class CountTransformEntity(BuffType counted, BuffType alsoCounted) : ActorEntity
{
    /// <summary>
    /// Set once the repeated hits are sent, and cleared by Apply so that a new hit can fire again.
    /// </summary>
    private bool isApplySkill;

    protected override Shows Look => Shows.Nothing;

    public override void OnTimeOut() => ApplySkill();

    protected override void Apply(BattleActorSkillAffect affect)
    {
        isApplySkill = false;
        // When this fires, the flag makes a later OnTimeOut do nothing.
        if (EndsAtOnce()) ApplySkill();
    }

    private void ApplySkill()
    {
        if (isApplySkill) return;
        // The value column holds the index of another hit here, not an amount, so anything below 1
        // is an error in the row.
        int index = Hit.SkillValue.Atoi();
        if (index < 1)
        {
            QelDebug.LogError(
                $"{Condition.GetType().Name} skillValue is error! : [ skillHitIndex : {Hit.Index}, skillValue : {Hit.SkillValue} ]"
            );
            return;
        }
        var caster = Caster;
        if (caster == null || SkillHitTable.table_.FindData(index) is not { } repeated) return;
        // Effects are counted at the moment of firing, so those gained or lost since Apply make a
        // difference.
        int count = ConditionUtil.GetConditionBuffCount(Owner, counted) + ConditionUtil.GetConditionBuffCount(Owner, alsoCounted);
        // The count is raised to AddResultValue01 and then cut to AddResultValue02, so the upper
        // bound wins. With bounds 1 and 3, no effects give 1 hit, 2 give 2 and 5 give 3.
        for (int left = Math.Min(Math.Max(count, Hit.AddResultValue01), Hit.AddResultValue02); left > 0; left--)
            Owner.Sequence_BattleActorSkillAffect(caster, SkillInfo.SkillTable, repeated, false, true, false);
        isApplySkill = true;
    }
}

public class BuffCountTransform() : ActorCondition<BuffCountTransform.Entity>(IDs.BuffCountTransform)
{
    public class Entity() : CountTransformEntity(BuffType.Buff, BuffType.Buff_RemoveImmune);
}

public class DebuffCountTransform() : ActorCondition<DebuffCountTransform.Entity>(IDs.DebuffCountTransform)
{
    public class Entity() : CountTransformEntity(BuffType.DeBuff, BuffType.Debuff_RemoveImmune);
}
