using Host;
using Qel.Helpers;
using Qel.Shared;
using QelAI.Skill;

namespace BattleSystem.Actions.Actor;

/// <summary>A boss uses a skill of his sequence: a wind-up, the blow and a rest, while its ranges fill up towards the hit.</summary>
public abstract class BossCast(int id) : BossAction(id)
{
    // The ranges are full this much before the hit.
    private const float HitLead = 0.08f;

    // What his last skill has left on the heroes would hide the next ground that he marks.
    private const string Trace = "/burst_";
    private const float TraceFade = 0.35f;

    private const float GroundFade = 0.2f;

    private readonly Queue<eAniPrefix> aniTypes = new();
    private readonly HashSet<Effect> fading = [];
    private readonly GroundWave wave = new();
    private bool hasLanded;
    private float hitTime_, accumAnimTime_;

    protected SkillInfo? skillInfo_;
    protected bool isComplete_;

    public override void OnLeave() => ClearInfos();

    /// <summary>False when the sequence has no such skill.</summary>
    protected bool Prepare(int guid)
    {
        State.skillInfo = skillInfo_ = State.aiSequence == null ? null : State.aiSequence.GetSkillInfoByGuid(guid);
        if (skillInfo_ is not { } info) return false;
        info.InitSkillRangeArea();
        info.SelectSkillRanges(Boss.Agent.Random);
        Boss.Param.SetAttackSkill(info.SkillIndex);
        if (!State.useSkills.Contains(info.SkillIndex)) State.useSkills.Add(info.SkillIndex);
        if (info.DurationShowDesc > 0) uBossRaid_SimplePopup.Announce(info.GetSkillTable()?.SkillText01 ?? 0, info.DurationShowDesc);
        return true;
    }

    /// <summary>Shows the ranges and begins the clips; false when the model has none for this skill.</summary>
    protected bool BeginClips()
    {
        aniTypes.Clear();
        hitTime_ = accumAnimTime_ = 0;
        string name = skillInfo_?.GetSkillTable()?.AnimClip ?? "";
        var (before, after) = SuffixesOf(name);
        if (Queue(name + before) is { } windUp) hitTime_ += Clips.GetAnimationLength(windUp);
        if (Queue(name) is { } blow) hitTime_ += FirstHitTime(blow);
        Queue(name + after);
        ShowRanges(true);
        GroundWave.ClearGround(GroundFade);
        Boss.Agent.Announce(skillInfo_?.GetSkillTable());
        return PlayNext();
    }

    protected virtual (string Before, string After) SuffixesOf(string clip) => ("start", "end");

    protected void StepClips()
    {
        if (Clips.IsAnimationEnd)
        {
            accumAnimTime_ += Clips.Length;
            if (!PlayNext()) Finish();
        }
        if (skillInfo_ is not { SelectedSkillRanges: { Count: > 0 } ranges }) return;
        float progress = (accumAnimTime_ + Clips.Time) / hitTime_;
        foreach (var range in ranges) range.SetProgress(progress);
        if (progress < 1) FadeTraces();
        else if (!hasLanded) wave.Begin(skillInfo_.GetSkillTable(), ranges);
        hasLanded = progress >= 1;
        wave.Run(ranges);
    }

    protected void Finish()
    {
        ClearInfos();
        isComplete_ = true;
        Clips.Play(eAniPrefix.idle);
        if (IsMainActor) Boss.Sequence_DoAction(IDs.BattleLogic);
    }

    protected virtual void ClearInfos()
    {
        ShowRanges(false);
        (skillInfo_, State.skillInfo, isComplete_) = (null, null, false);
    }

    private void FadeTraces()
    {
        foreach (var effect in Effect.Visible)
        {
            if (!effect.Path.Contains(Trace, StringComparison.Ordinal) || !fading.Add(effect)) continue;
            var glint = effect.GetComponentInParent<Glint>();
            if (glint != null && glint.battleObject_ is BattleHero) glint.StopSmoothly(TraceFade);
        }
    }

    private void ShowRanges(bool shown)
    {
        fading.Clear();
        wave.Clear();
        hasLanded = false;
        if (skillInfo_ is null) return;
        foreach (var range in skillInfo_.SelectedSkillRanges)
        {
            if (range == null) continue;
            range.Active(shown);
            range.Show(skillInfo_.IsShowSkillRange);
        }
    }

    private eAniPrefix? Queue(string name)
    {
        if (!Enum.TryParse(name, out eAniPrefix clip) || clip == eAniPrefix.idle || !Clips.GetAnimation(clip, out _)) return null;
        aniTypes.Enqueue(clip);
        return clip;
    }

    private bool PlayNext() => aniTypes.TryDequeue(out var clip) && Clips.Play(clip, 1, true);

    private float FirstHitTime(eAniPrefix clip)
    {
        float first =
            Clips.GetActiveHitorShotPointEventList(clip).Select(static e => e.time_).DefaultIfEmpty().Min()
            * Clips.GetAnimationLength(clip);
        return first > HitLead ? first - HitLead : first;
    }
}

/// <summary>A skill that one of the boss's rules has ordered. The rule goes on when it is over.</summary>
public sealed class BossSkill() : BossCast(IDs.PassiveSkill)
{
    private QelAI.Action.ActionNode? actionNode_;

    public override bool OnEnter(object? data)
    {
        int guid = (data as Events.BattleActorUseBossSkill)?.skillInfo_Guid ?? 0;
        (isComplete_, actionNode_) = (false, State.reserveActionNodes.Find(node => node.SkillInfo_Guid == guid));
        if (QelDebug.Tracing) QelDebug.Log("<color=red>BossSkill</color>.OnEnter()");
        if (!Prepare(guid) || !BeginClips()) Finish();
        return true;
    }

    public override void OnUpdate(float deltaTime)
    {
        Clips.UpdateAnimationSpeed();
        if (!isComplete_) StepClips();
    }

    protected override void ClearInfos()
    {
        base.ClearInfos();
        if (actionNode_ is not null) State.reserveActionNodes.Remove(actionNode_);
        actionNode_ = null;
    }
}
