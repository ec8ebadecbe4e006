/*
 * Carries out active and ultimate skills. OnBaseEnter clears the timing, then the subclass's
 * OnEnter calls Begin, which locks the button, executes the skill, turns the unit to its first
 * target and shows the backdrop. OnUpdate announces the last hit, lifts the backdrop and goes back
 * to BattleLogic when the skill is over. OnLeave undoes what Begin has set up and makes up for an
 * announcement that hasn't come yet.
 */
using BattleSystem.Events;
using BattleSystem.Tags.Actor;
using DesignConfig;
using QelNotify.Battle;
using ActorTag = BattleSystem.Tags.Actor.IDs;

namespace BattleSystem.Actions.Actor;

/// <summary>A skill that has a button: the button rests while it runs, the screen hears of its last hit, and the scene darkens around the
/// player's own.</summary>
public abstract class ButtonSkill(int id) : Striking(id)
{
    /// <summary>The share of the clip after which the last hit has fallen.</summary>
    private float skillUnlockTime_;

    /// <summary>
    /// Keeps the announcement to one per run, since both OnUpdate and OnLeave ask for it.
    /// </summary>
    private bool onLastHitPoint_;

    protected Backdrop Backdrop { get; } = new();

    protected abstract bool Darkens { get; }

    public override bool OnTransaction(int id, bool force) => id is not (IDs.BattleMove or IDs.PassiveSkill) && IdleBefore(id);

    /// <summary>
    /// Begin only raises skillUnlockTime_, so a value left from an earlier run would delay the
    /// announcement. It has to be 0 again before OnEnter.
    /// </summary>
    public override void OnBaseEnter()
    {
        base.OnBaseEnter();
        (onLastHitPoint_, skillUnlockTime_) = (false, 0);
    }

    public override void OnUpdate(float deltaTime)
    {
        // Under a skill action the clip's time isn't watched here, and the announcement waits for
        // OnLeave.
        if (!IsLedBySkillAction)
        {
            Animation.UpdateAnimationSpeed();
            if (Animation.NormalizedTime >= skillUnlockTime_) AnnounceLastHitPoint();
        }
        if (
            Backdrop.IsShown
            && (Backdrop.MustGiveWay || progressTime > BattleSkillConfig.Config.ultimateSkillEventProperties.fadeOutStartTime_)
        )
            Backdrop.Hide();
        if (IsOver) HandOver(IDs.BattleLogic);
    }

    public override void OnLeave()
    {
        Tag.Reset(ActorTag.EnableSkillProtect);
        base.OnLeave();
        LockUIForUsingSkill.OnUnLockUI(Unit.HeroId);
        // A skill cut short before its last hit must still tell the screen; after a normal run
        // this does nothing.
        AnnounceLastHitPoint();
        Backdrop.Hide();
    }

    protected abstract void OnLastHitPoint();

    protected SkillTable? Begin(int skillIndex)
    {
        LockUIForUsingSkill.OnLockUI(Unit.HeroId);
        if (Execute(skillIndex) is not { } skill) return null;
        // Hit points at 0.3 and 0.7 of the clip give 0.7. A name that is no known clip, or a clip
        // without hit points, leaves 0, and the announcement comes with the first update.
        if (!IsLedBySkillAction && Enum.TryParse(skill.AnimClip, true, out eAniPrefix clip))
        {
            foreach (var hitPoint in Animation.GetActiveHitorShotPointEventList(clip))
                skillUnlockTime_ = MathF.Max(skillUnlockTime_, hitPoint.time_);
        }
        TakeAttackSpeed();

        var targets = Skills.GetTargets(Skills.ExecuteSkill.SkillData, 0);
        if (targets is [var first, ..]) ActionUtil.LookAtTarget(Owner, first.BattleActor.Guid);
        if (Darkens) Backdrop.Show(Owner, targets);
        Protect(skill);
        return skill;
    }

    private void AnnounceLastHitPoint()
    {
        if (onLastHitPoint_) return;
        onLastHitPoint_ = true;
        OnLastHitPoint();
    }
}

public sealed class ActiveSkill() : ButtonSkill(IDs.ActiveSkill)
{
    protected override bool Darkens =>
        Backdrop.Switches.useActiveSkillDarkEffect_ && (Unit.IsMyMainHero || Unit is BattleSpirit { IsMySpirit: true });

    public override bool OnEnter(object? data)
    {
        if (IsBossAppearing)
        {
            if (QelDebug.Tracing) QelDebug.Log("액티브 enter에서 취소");
            return HandOver(IDs.BattleLogic);
        }
        if (Begin((data as BattleActorUseActiveSkill)?.skillTableIndex ?? 0) is not { } skill) return HandOver(IDs.BattleLogic);
        if (skill.Index == Unit.UnitTable?.ActSkill2) ActionUtil.ZoomIn(Unit, skill);
        return true;
    }

    public override void OnUpdate(float deltaTime)
    {
        if (BattleGame.Instance == null) Complete = true;
        else if (IsBossAppearing) HandOver(IDs.BattleLogic);
        else base.OnUpdate(deltaTime);
    }

    protected override void OnLastHitPoint() => SkillHitPointEnd.OnActiveSkillLastHitPoint(Unit.HeroId);
}

public sealed class UltimateSkill() : ButtonSkill(IDs.UltimateSkill)
{
    protected override bool Darkens => Backdrop.Switches.useUltimateSkillDarkEffect_ && Unit.IsMyMainHero;

    /// <summary>
    /// An ultimate that is still running can't be started over until it is Complete.
    /// </summary>
    public override bool CanExecute() => IsFighting && (Machine.Current != this || Complete);

    public override bool OnEnter(object? data)
    {
        if (Begin((data as BattleActorUseUltimateSkill)?.skillTable?.Index ?? 0) is not { } skill) return HandOver(IDs.BattleLogic);
        // Has to follow Begin: it needs the caster that Show sets, and adds nobody once direct
        // targets are darkened.
        Backdrop.AddGroundTargets(skill);
        return true;
    }

    protected override void OnLastHitPoint() => SkillHitPointEnd.OnUltimateSkillLastHitPoint(Unit.HeroId);
}
