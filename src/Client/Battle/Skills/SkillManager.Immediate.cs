/*
 * Runs the skills that take effect without the unit going into an action. ProcessImmediatelySkill
 * picks one due skill per call and hands it to OnImmediatelySkill, which checks it, plays its hits
 * and then does all the bookkeeping of a use: cost, mana, cooldown, voice and event. The buff
 * methods skip that path and talk to the battle actor directly, so they cost nothing and start no
 * cooldown.
 */
using Qel.Helpers;
using Rendering;

namespace SkillSystem;

/// <summary>Skills that act without an action of their own: immediate skills, and buffs that a unit lays on itself.</summary>
public partial class SkillManager
{
    public void ProcessImmediatelySkill()
    {
        // A reserved immediate skill goes before one that is merely ready; at most one runs per
        // call.
        if ((TakeReserved(static skill => skill.IsImmediateGroup) ?? FirstUntriggeredImmediate()) is { } due)
            OnImmediatelySkill(due, false);
    }

    public void OnImmediatelySkill(SkillData? skillData, bool force)
    {
        // Every check stands before the first hit, so a refused skill has spent nothing. The force
        // flag lifts only the group check, not readiness or targets.
        if (skillData is not { IsValid: true, SkillTable: { } row } || !skillData.IsReadySkill()) return;
        if (!force && !skillData.IsImmediateGroup && skillData.SkillGroup != eSkillGroup.AutoSkill) return;
        if (!CheckTargetList_SkillExcute(skillData)) return;

        // Hit columns of 0 or less are empty and skipped, but the sequence number still counts
        // them: hits {501, 0, 503} run as sequences 0 and 2.
        for (int sequence = 0; sequence < row.SkillHit.Length; sequence++)
            if (row.SkillHit[sequence] > 0)
                Unit.ProcessSkill(row, sequence, 1, HitFlash.At(default));

        Spend(skillData);
        AddManaPoint(skillData);
        ShowSkillDesc(skillData);
        StartCooldown(skillData);
        // A change skill shares its cooldown with the skill it stands in for, or the root would be
        // ready again at once.
        if (GetSkillData(skillData.RootSkillIndex) is { } root) StartCooldown(root);
        UnitVoices.Passive(Unit, row.Index);
        SendExecuteEvent(skillData);
    }

    /// <summary>Lays every hit of a skill on the unit itself.</summary>
    public void ApplySkillBuff(int skillIndex)
    {
        if (!HasActor || !IsAllowedHere(skillIndex)) return;
        var data = SkillData.TableDataOf(skillIndex)!;
        foreach (var hit in SkillData.HitsOf(data)) AffectSelf(data.SkillTable!, hit);
    }

    public void ApplyLinePassiveSkillBuff(int skillIndex, int skillHitIndex)
    {
        if (HasActor && IsAllowedHere(skillIndex) && SkillHelper.GetSkillHitTable(skillHitIndex) is { } hit)
            AffectSelf(SkillTable.GetData(skillIndex), hit);
    }

    /// <summary>One revoke for each hit, because each takes only one stack off.</summary>
    public void RemoveSkillBuff(int skillIndex)
    {
        if (!HasActor || !IsAllowedHere(skillIndex)) return;
        var data = SkillData.TableDataOf(skillIndex)!;
        foreach (var _ in SkillData.HitsOf(data)) Actor.Sequence_BattleActorSkillRevoke(data.SkillTable!);
    }

    private void AffectSelf(SkillTable skill, SkillHitTable hit) =>
        Actor.Sequence_BattleActorSkillAffect(Actor, skill, hit, false, true, true);

    private void StartCooldown(SkillData skill)
    {
        skill.OnFinishSkill();
        SetSkillCooltime(skill, true);
    }

    private SkillData? FirstUntriggeredImmediate()
    {
        // Skills with a trigger are left out here; they come in through the reservation.
        foreach (var skill in NormalSkills)
            if (skill.IsImmediateGroup && !skill.HasTrigger && skill.IsReadySkill()) return CheckChangeSkill(skill);
        return null;
    }
}
