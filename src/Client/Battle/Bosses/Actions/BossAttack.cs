using BattleSystem.Events;
using QelAI.Skill;
using QelMessenger;
using QelNotify.Battle;
using SkillSystem;

namespace BattleSystem.Actions.Actor;

/// <summary>The next of a boss's regular attacks. After its wait, all clients are told to show it.</summary>
public sealed class BossAttack() : BossCast(IDs.Attack)
{
    private int selectedIndex;
    private float delayTime_;
    private bool reqActorShowAttack, isPlayedAnim_;

    public override void OnInit()
    {
        base.OnInit();
        HitPointEvent.Regist(OnHitPoint);
    }

    public override void OnRelease()
    {
        HitPointEvent.UnRegist(OnHitPoint);
        base.OnRelease();
    }

    public override bool OnEnter(object? data)
    {
        if (data is BattleActorAttack attack)
        {
            if (attack.attackPhase >= 0 && attack.attackPhase != State.phase) ChangePhase(attack.attackPhase);
            if (attack.attackSequence >= 0) State.attackSequence = attack.attackSequence;
            if (attack.seed != 0 && State.NextSkill is { } next) (Boss.Agent.Random.Seed, next.Turn) = (attack.seed, attack.turn);
        }
        isPlayedAnim_ = reqActorShowAttack = isComplete_ = false;
        if (!Choose()) Fail("OnEnter validSkill == false");
        return true;
    }

    public override void OnUpdate(float deltaTime)
    {
        Clips.UpdateAnimationSpeed();
        if (isComplete_) return;
        if (isPlayedAnim_)
        {
            StepClips();
        }
        else if (IsMainActor && !reqActorShowAttack && (delayTime_ -= Boss.Agent.TimeScale * deltaTime) <= 0)
        {
            Boss.Sequence_BattleActorShowAttack();
            reqActorShowAttack = true;
        }
    }

    public override void OnLeave()
    {
        State.attackSequence++;
        base.OnLeave();
    }

    public void ShowAttack()
    {
        if (!BeginClips()) Fail("ShowAttack PlayAnimation() == false");
        isPlayedAnim_ = true;
    }

    // A plain attack has no wind-up of its own, and strikes three times.
    protected override (string Before, string After) SuffixesOf(string clip) =>
        clip.Contains("skill", StringComparison.Ordinal) ? base.SuffixesOf(clip) : ("", "");

    private bool Choose()
    {
        if (State.NextAttack is not { } turn || !Prepare(turn.SkillInfo_Guid)) return false;
        delayTime_ = turn.DelayTime;
        if (delayTime_ >= 0) Clips.Play(eAniPrefix.idle);
        selectedIndex = Boss.Agent.Random.Range(skillInfo_!.SkillRanges.Count);
        return true;
    }

    private void Fail(string why)
    {
        Finish();
        if (QelDebug.Tracing) QelDebug.Log("[레이드 테스트] false BossAttack " + why);
    }

    // Skills that pick their ground at each hit lay a warning there, which strikes a little later. What may not overlap falls in several
    // places at once, one for each strike of the skill.
    private void OnHitPoint(IMessenger message)
    {
        if (Machine.Current != this || message is not HitPointEvent hit || hit.guid != Boss.Param.Guid) return;
        if (
            skillInfo_
            is not {
                RangeSelection: SkillRangeSelection.Random_Multi or SkillRangeSelection.Random_Not_Overlap,
                SkillRanges: [_, ..] ranges
            } info
        )
            return;
        if (info.GetSkillTable() is not { } skill) return;
        if (info.RangeSelection == SkillRangeSelection.Random_Multi)
        {
            Lay(skill, skill.SkillHit01, ranges[Math.Min(selectedIndex, ranges.Count - 1)]);
            return;
        }
        foreach (int strike in skill.SkillHit)
            if (strike > 0) Lay(skill, strike, ranges[info.GetRandomSkillRangeHitArea(Boss.Agent.Random)]);
    }

    private void Lay(SkillTable skill, int strike, SkillRange range)
    {
        var area = BattleGame.Instance!.SkillSystem.AreaSystem.CreateAreaSkill<ReadyDamageArea>();
        area.Init(Boss.Param.Guid, skill.Index, strike, range.transform.Position, range.transform.Rotation);
        area.SetAreaInfo(range);
    }
}
