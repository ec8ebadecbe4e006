/*
 * Plays the cutscene clip of an ultimate skill and then posts its cast. OnEnter sets the skill to
 * execute, starts the clip, and puts up the tags, UI lock and dark effect that OnLeave takes down
 * again. OnUpdate waits first for the clip to end and then for the hero_ultimate_skill flag to
 * clear. isPresenting ties these together: it is true only if the clip started, and it decides
 * both what may interrupt and whether there is anything to undo.
 */
using BattleSystem.Events;
using BattleSystem.Tags.Actor;
using DesignConfig;
using QelNotify.Battle;
using ActorTag = BattleSystem.Tags.Actor.IDs;

namespace BattleSystem.Actions.Actor;

/// <summary>The cut-in before an ultimate skill, during which nothing can harm the unit. The end of the cut scene posts the cast.</summary>
public sealed class UltimateSkillEvent() : Base(IDs.UltimateSkillEvent)
{
    private bool isPresenting, hasEnded;

    public static void ShowIllustration(ZORBattleObject unit)
    {
        UltimateSkill_Illustration.TempInstance.heroId_ = unit.HeroId;
        UltimateSkill_Illustration.TempInstance.BroadCast();
    }

    public override bool CanExecute() => IsFighting;
    /// <summary>
    /// While presenting, only UltimateSkill gets through, even when force is set.
    /// </summary>
    public override bool OnTransaction(int id, bool force) => id == IDs.UltimateSkill || !isPresenting;

    public override bool OnEnter(object? data)
    {
        Skills.SetExecuteSkill((data as BattleActorUseUltimateSkillEvent)?.skillTable);
        (isPresenting, hasEnded) = (TryPlay(eAniPrefix.cutscene), false);
        // This check must come before the tags and the UI lock, because OnLeave undoes them only
        // when isPresenting is true.
        if (!isPresenting)
        {
            QelDebug.LogError($"UltimateSkillEvent don't play animation TYPE[{eAniPrefix.cutscene}]{Unit.Name}");
            return HandOver(IDs.BattleLogic);
        }

        Tag.On(ActorTag.Invincible);
        Tag.Off(ActorTag.EnableReaction);
        Unit.TagOff_ReadyExcuteSkill();
        Unit.StartUltimateSkill();
        Unit.UltimateSkillStart();
        Skills.OnUltimateSkill();
        LockUIForUsingSkill.OnLockUI(Unit.HeroId);
        if (BattleSkillConfig.Config.ultimateSkillIllustrationProperties.useUltimateSkillIllustration_) ShowIllustration(Unit);
        if (!Unit.IsMyHero) return true;
        UnitVoices.CutIn(Unit);
        ActionUtil.SetDarkEffect(true, true, Owner, Owner);
        return true;
    }

    public override void OnUpdate(float deltaTime)
    {
        Animation.UpdateAnimationSpeed();
        // hasEnded makes the end call run once; the cast follows in a later update at the
        // earliest, and not while deltaTime is zero.
        if (!hasEnded)
        {
            hasEnded = Animation.IsAnimationEnd;
            if (hasEnded) Unit.OnUltimateSkillEventEnd();
        }
        else if (deltaTime > 0 && !Qel.Flag.IsOn(eAdder.hero_ultimate_skill))
        {
            // No cut scene is left that would set the skill off.
            Owner.Sequence_BattleActorSkillCasting(Skills.ExecuteSkill.SkillTable, false);
            Complete = true;
        }
    }

    public override void OnLeave()
    {
        if (!isPresenting) return;
        isPresenting = false;
        LockUIForUsingSkill.OnUnLockUI(Unit.HeroId);
        if (Unit.IsMyHero) ActionUtil.SetDarkEffect(false, true, Owner, Owner);
        Tag.Off(ActorTag.Invincible);
        Tag.On(ActorTag.EnableReaction);
    }
}
