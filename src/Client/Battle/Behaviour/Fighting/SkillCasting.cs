/*
 * Counts down the cast of an active or ultimate skill and then posts the event that sets it off.
 * OnEnter makes the skill the one to execute, tells the two kinds apart, and starts clip, bar,
 * effect and backdrop. OnUpdate runs the clock. When another action wants to follow, OnTransaction
 * refuses it, lets it pass or cancels the skill, and OnLeave then clears away what the cast has
 * shown.
 */
using BattleSystem.Events;
using BattleSystem.Tags.Actor;
using Host;
using Pool;
using Qel.Shared;
using QelNotify.Battle;
using ActorTag = BattleSystem.Tags.Actor.IDs;
using CastBar = QelNotify.Battle.SkillCasting;

namespace BattleSystem.Actions.Actor;

/// <summary>The time before an active or ultimate skill goes off. A cast that anything else replaces has used its skill up.</summary>
public sealed class SkillCasting() : Base(IDs.SkillCasting)
{
    private readonly Backdrop backdrop = new();
    private SkillTable? skillTable_;
    private float castTime_;
    /// <summary>
    /// Runs from castTime_ down to 0; the two together give the bar its share.
    /// </summary>
    private float leftTime_;
    private Glint? castingEffect_;

    public bool IsUltimateSkill { get; private set; } = true;
    public int SkillIndex => skillTable_?.Index ?? 0;

    public override bool CanExecute() => IsFighting;

    public override bool OnEnter(object? data)
    {
        var cast = data as BattleActorSkillCasting;
        skillTable_ = cast?.skillTable;
        // Must come before ExecuteSkill is read below. Without a skill it sets 0.
        Skills.SetExecuteSkill(SkillIndex);
        Unit.TagOff_ReadyExcuteSkill();
        if (skillTable_ is not { } skill) return HandOver(IDs.BattleLogic);

        var entry = Skills.ExecuteSkill.SkillData;
        // Goes by the root of the skill where that has data of its own, else by the skill itself,
        // so that a variant is recognised as its root's kind. What isn't found among the active
        // skills counts as ultimate.
        var active = Skills.GetActiveSkillData((Skills.GetSkillData(entry?.RootSkillIndex ?? 0) ?? entry)?.SkillIndex ?? 0);
        IsUltimateSkill = active == null;
        if (active != null) BeginActive(skill, active.SkillIndex);
        else BeginUltimate(skill, cast!.isSkipCutScene);

        LockUIForUsingSkill.OnLockUI(Unit.HeroId);
        // Only an ultimate with cut scenes shown uses CastTime. This needs IsUltimateSkill from
        // above, and ShowCast needs the result.
        leftTime_ = castTime_ = IsUltimateSkill && SkillSystem.SkillSystem.ShowsCutScenes ? skill.CastTime : skill.CastTimeNoCut;
        ShowCast();
        Unit.Announce(skill);
        if (IsUltimateSkill && Unit.IsMyMainHero && !SkillSystem.SkillSystem.ShowsCutScenes) UltimateSkillEvent.ShowIllustration(Unit);

        var targets = Skills.GetTargets(entry, 0);
        if (targets is [var first, ..]) ActionUtil.LookAtTarget(Owner, first.BattleActor.Guid);
        if (
            Unit.IsMyMainHero
            && (IsUltimateSkill ? Backdrop.Switches.useUltimateSkillDarkEffect_ : Backdrop.Switches.useActiveSkillDarkEffect_)
        )
        {
            backdrop.Show(Owner, targets);
            backdrop.AddGroundTargets(skill);
        }
        if (skill.eSkillProtect is SkillProtect.All or SkillProtect.Cast) Tag.On(ActorTag.EnableSkillProtect);
        return true;
    }

    public override void OnUpdate(float deltaTime)
    {
        // The step only tells whether time has passed; the unit's own clock gives the amount. A
        // cast time of 0 therefore goes off at the first real step.
        if (deltaTime > 0) leftTime_ -= Unit.DeltaTime;
        if (leftTime_ < 0)
        {
            // Back to 0, so that the bar ends at exactly full.
            leftTime_ = 0;
            if (IsUltimateSkill) Owner.Sequence_BattleActorUseUltimateSkill(skillTable_!);
            else Owner.Sequence_BattleActorUseActiveSkill(SkillIndex);
            Complete = true;
        }
        // With a cast of 2 and 0.5 left the bar stands at 0.75. A cast time of 0 would divide by
        // zero.
        if (castTime_ > 0) CastBar.UpdateSkillCast(Unit.HeroId, (castTime_ - leftTime_) / castTime_);
        if (backdrop.IsShown && Backdrop.MustGiveWay) backdrop.Hide();
        Animation.UpdateAnimationSpeed();
    }

    public override bool OnTransaction(int id, bool force)
    {
        if (id == IDs.Attack && QelDebug.Tracing)
            QelDebug.LogWarning(
                $"<color=cyan>SkillCastring.OnTransaction</color> (Unit: {Unit.UnitTable?.Index}, Id: {id}, Force: {force}, IsUltimate: {IsUltimateSkill})"
            );
        // A player may walk out of an active cast, which cancels it, but not out of an ultimate
        // one.
        if (id is IDs.PassiveSkill or IDs.Attack || (id == IDs.BattleMove && IsUltimateSkill))
            return false;
        // Protection is kept for the actions in this range of ids, which can carry the skill on,
        // and dropped for the others.
        if (id is < IDs.ActiveSkill or > IDs.UltimateSkillEvent)
            Tag.Reset(ActorTag.EnableSkillProtect);

        // Going back to BattleLogic cancels nothing. An active cast that gives way to another cast
        // or to an ultimate's event only drops its ready skill, and the skill's own action needs
        // no clearing up. Whatever is left cancels the skill.
        if (id == IDs.BattleLogic)
        {
            Play(eAniPrefix.idle);
        }
        else if (!IsUltimateSkill && id is IDs.SkillCasting or IDs.UltimateSkillEvent)
            Skills.ResetReadyExcuteSkillData();
        else if (id != (IsUltimateSkill ? IDs.UltimateSkill : IDs.ActiveSkill))
            Cancel(id, force);
        return true;
    }

    public override void OnLeave()
    {
        // A protection of the whole skill stays on; the skill's own action ends it.
        if (skillTable_?.eSkillProtect == SkillProtect.Cast) Tag.Reset(ActorTag.EnableSkillProtect);
        // Cleared after despawning, or a later run without an effect would despawn the old one
        // again.
        if (castingEffect_ != null) PoolAgent.Despawn(castingEffect_.Transform, false);
        castingEffect_ = null;
        if (CutsceneCameraActorController.instance != null) CutsceneCameraActorController.instance.Stop(Unit);
        // Paired with the lock in OnEnter; the skill's own action locks the button again for
        // itself.
        LockUIForUsingSkill.OnUnLockUI(Unit.HeroId);
        CastBar.OffSkillCast(Unit.HeroId);
        Unit.OutlineStop();
        backdrop.Hide();
    }

    private void BeginActive(SkillTable skill, int activeIndex)
    {
        ActionUtil.ZoomIn(Unit, skill);
        Skills.OnActiveSkill(Skills.GetActiveSkillPos(activeIndex));
        if (Unit.IsMyMainHero) UnitVoices.Active(Unit, activeIndex);
    }

    /// <summary>An ultimate that skips its cut-in begins here.</summary>
    private void BeginUltimate(SkillTable skill, bool isSkipCutScene)
    {
        if (!SkillSystem.SkillSystem.Options.showUltimateSkillEvent_) ActionUtil.ZoomIn(Unit, skill);
        // With a cut-in, none of the calls below are made from here.
        if (!isSkipCutScene) return;
        Unit.StartUltimateSkill();
        if (CutsceneCameraActorController.instance != null) CutsceneCameraActorController.instance.PlayUnseen(Unit);
        Skills.OnUltimateSkill();
        if (Unit.IsMyMainHero) UnitVoices.CutIn(Unit);
    }

    private void ShowCast()
    {
        var clip = IsUltimateSkill ? eAniPrefix.casting1 : eAniPrefix.casting2;
        Animation.Play(clip, 1, castTime_ > 0, false);
        // Stretches the clip over the cast: a length of 1.5 and a cast of 3 give a speed of 0.5.
        // Without a cast time or a length the speed is left alone.
        if (castTime_ > 0 && Animation.GetAnimationLength(clip) is > 0 and var length) Animation.UpdateAnimationSpeed(length / castTime_);

        // A model without a root bone casts without an effect.
        var root = Unit.ModelData[eModelBone.Dummy_Root];
        if (root != null && GlintManager.instance != null)
            castingEffect_ = GlintManager.instance.SpawnEffectToTransform(
                PoolItem.Type.Effect,
                GlintManager.eEffectTag.Casting,
                root,
                -1,
                1,
                false,
                null
            );
        if (castingEffect_ != null) castingEffect_.caster_ = Unit.ModelData;
        CastBar.OnSkillCast(Unit.HeroId);
    }

    /// <summary>
    /// The skill's own action, which would announce the last hit, won't run, so the screen is told
    /// here. After that the skill is finished and the critical mark taken off, so neither reaches
    /// the next action.
    /// </summary>
    private void Cancel(int nextId, bool force)
    {
        if (IsUltimateSkill) SkillHitPointEnd.OnUltimateSkillLastHitPoint(Unit.HeroId);
        else SkillHitPointEnd.OnActiveSkillLastHitPoint(Unit.HeroId);
        Skills.OnFinishSkill();
        Unit.BattleStatus.IsCritical = false;
        if (!QelDebug.Tracing) return;
        QelDebug.Log($"Skillcasting OnTransaction 다음 Action 에서 {(IsUltimateSkill ? "궁극기" : "액티브")}가 사용이 되지 않고 다른 행동을 취할 때 Skill 취소 처리 "
            + $"{Unit.GetName().zorLevelString()} id:{nextId} force : {force}");
    }
}
