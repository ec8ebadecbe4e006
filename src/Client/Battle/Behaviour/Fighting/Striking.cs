using BattleSystem.Tags.Actor;
using Qel.Shared;
using ActorTag = BattleSystem.Tags.Actor.IDs;

namespace BattleSystem.Actions.Actor;

/// <summary>
/// What attacks and skills share: the skill is the one being executed, its clip plays, and the unit doesn't flinch. The hits come from the
/// clip's events.
/// </summary>
public abstract class Striking(int id) : Base(id)
{
    private bool isSteady, wasLed;

    /// <summary>A scripted move has taken over: it plays the clips and says when the skill is over.</summary>
    protected bool IsLedBySkillAction => wasLed |= Skills.SkillAction is { AnimControlBySkilAction: true };

    protected bool IsOver => IsLedBySkillAction ? Skills.SkillAction is not { IsFinished: false } : Animation.IsAnimationEnd;

    public override bool CanExecute() => IsFighting;
    public override bool OnTransaction(int id, bool force) => IdleBefore(id);

    public override void OnLeave()
    {
        Unit.BattleStatus.IsCritical = false;
        Skills.OnFinishSkill();
        if (isSteady) Tag.Off(ActorTag.DisableHitReaction);
        isSteady = wasLed = false;
    }

    /// <summary>Starts the skill; none when the unit doesn't have it or its model lacks the clip.</summary>
    protected SkillTable? Execute(int skillIndex)
    {
        Skills.SetExecuteSkill(skillIndex);
        Skills.OnExecuteSkill();
        Unit.BattleStatus.IsCritical = Unit.BattleStatus.ChanceCritical();
        if (Skills.ExecuteSkill.SkillTable is not { } skill) return null;

        if (!IsLedBySkillAction && skill.AnimClip != "" && !(Enum.TryParse(skill.AnimClip, true, out eAniPrefix clip) && TryPlay(clip)))
            return null;

        isSteady = true;
        Tag.On(ActorTag.DisableHitReaction);
        return skill;
    }

    protected void TakeAttackSpeed()
    {
        if (!IsLedBySkillAction) Animation.UpdateAnimationSpeed(Unit.Status[StatusType.AttackSpeed] * 0.01f);
    }

    /// <summary>Crowd control can't break a skill that its row protects.</summary>
    protected void Protect(SkillTable skill)
    {
        if (skill.eSkillProtect is SkillProtect.All or SkillProtect.Skill) Tag.On(ActorTag.EnableSkillProtect);
    }
}
