using BattleSystem.Events;
using BattleSystem.Tags.Actor;
using DesignConfig;
using QelNotify.Battle;
using ActorTag = BattleSystem.Tags.Actor.IDs;

namespace BattleSystem.Actions.Actor;

/// <summary>The cut-in before an ultimate skill, during which nothing can harm the unit. The unit and the camera post what follows.</summary>
public sealed class UltimateSkillEvent() : Base(IDs.UltimateSkillEvent)
{
    private bool isPresenting;

    public static void ShowIllustration(ZORBattleObject unit)
    {
        UltimateSkill_Illustration.TempInstance.heroId_ = unit.HeroId;
        UltimateSkill_Illustration.TempInstance.BroadCast();
    }

    public override bool CanExecute() => IsFighting;
    public override bool OnTransaction(int id, bool force) => id == IDs.UltimateSkill || !isPresenting;

    public override bool OnEnter(object? data)
    {
        Skills.SetExecuteSkill((data as BattleActorUseUltimateSkillEvent)?.skillTable);
        isPresenting = TryPlay(eAniPrefix.cutscene);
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
        if (!Animation.IsAnimationEnd) return;
        Complete = true;
        Unit.OnUltimateSkillEventEnd();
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
