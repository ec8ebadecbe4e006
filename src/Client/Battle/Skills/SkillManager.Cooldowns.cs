using BattleSystem.Conditions.Actor;
using Qel.Events.ActiveSkill;
using Qel.Helpers;
using Qel.Shared;
using QelNotify.Battle;
using ActorTag = BattleSystem.Tags.Actor.IDs;

namespace SkillSystem;

/// <summary>The unit's clocks: cooldowns, and the delays before a ready skill is used automatically.</summary>
public partial class SkillManager
{
    private readonly Timer ultimateAutoTimer_ = new();
    private readonly Timer activeAutoTimer_ = new();
    private readonly Timer active2AutoTimer_ = new();
    private readonly Timer attackIdleTimer_ = new();
    private readonly Timer globalCoolTimer_ = new();

    /// <summary>The pause that all active skills share after one of them was used.</summary>
    public bool PlayGlobalCooltime { get; private set; }

    public bool IsReadyAutoUltimate => ultimateAutoTimer_.IsReady;

    public void OnReadyUltimateSkill() => ultimateAutoTimer_.Enabled = true;
    public void OnUltimateSkill() => ultimateAutoTimer_.Stop();

    public bool IsReadyAutoActive(int position) => AutoTimer(position).IsReady;
    public void OnReadyActiveSkill(int position) => AutoTimer(position).Enabled = true;
    public void OnActiveSkill(int position) => AutoTimer(position).Stop();

    public void ClearAttackIdle()
    {
        attackIdleTimer_.Enabled = true;
        attackIdleTimer_.SetReady();
    }

    public void Update()
    {
        if (!IsOnTag(ActorTag.Battle) || IsOnTag(ActorTag.IsDead) || Actor.Machine.IsInAction(BattleSystem.Actions.Actor.IDs.Dead)) return;
        float deltaTime = QelTime.StageDeltaTime * Unit.TimeScale;

        if (PlayGlobalCooltime) UpdateGlobalCooltime(deltaTime);
        attackIdleTimer_.Update(deltaTime);
        ultimateAutoTimer_.Update(deltaTime);
        activeAutoTimer_.Update(deltaTime);
        active2AutoTimer_.Update(deltaTime);
        UltimateSkill?.Update(deltaTime);
        UpdateActiveSkills(deltaTime);
        foreach (var skill in NormalSkills) skill.Update(deltaTime);
        foreach (var skill in ChangeSkills) skill.Update(deltaTime);
        UpdateSkillAction();
        if (deltaTime > 0) ProcessImmediatelySkill();
    }

    /// <summary>Works a skill's cooldown out anew. One that is cooling down changes only if asked to, and keeps its share.</summary>
    public void SetSkillCooltime(SkillData skillData, bool isImmediately)
    {
        if (!HasActor || skillData.SkillTable is not { CooldownFixed: false }) return;
        float time = CalcCoolTime(skillData);
        float share = skillData.SkillCoolTime > 0 ? skillData.LeftTime / skillData.SkillCoolTime : 0;

        Rescale(skillData, skillData.IsReadySkill());
        if (CheckChangeSkill(skillData) is { } changed && changed != skillData) Rescale(changed, skillData.IsReadySkill());
        if (GetSkillData(skillData.RootSkillIndex) is { } root) Rescale(root, root.IsReadySkill());

        void Rescale(SkillData skill, bool ready)
        {
            if (!ready && !isImmediately) return;
            skill.SkillCoolTime = time;
            if (ready) skill.SetReady();
            else SetCoolTimeElapsedTime(skill, share);
        }
    }

    public void ApplySkillCooltimeRateAll()
    {
        if (BattleObject == null)
        {
            QelDebug.LogError("SkillManager.ApplySkillCoolTimeRateAll - BattleObject is null");
            return;
        }
        foreach (var skill in skillDatas_)
            if (skill.Enabled && HasDivision(skill)) SetSkillCooltime(skill, true);
    }

    /// <summary>Leaves that share of the cooldown to wait.</summary>
    public void SetCoolTimeElapsedTime(SkillData skillData, float rate)
    {
        float leftTime = skillData.SkillCoolTime * rate;
        if (leftTime > 0) skillData.LeftTime = leftTime;
        else MakeReady(skillData);
    }

    /// <summary>Leaves that share of their cooldown to the active skills that are cooling down.</summary>
    public void SetActiveSkillCooltime(float rate)
    {
        if (BattleObject == null) return;
        for (int position = 0; position < ActiveSkills.Count; position++)
        {
            var skill = ActiveSkills[position];
            if (skill.IsReadySkill()) continue;
            if (!skill.Enabled) return;
            if (rate <= 0)
            {
                MakeActiveReady(skill, position);
                continue;
            }
            var status = Unit.Status;
            skill.LeftTime =
                ((1 - status[StatusType.CooldownRate] * 0.01f) * skill.SkillCoolTime - status[StatusType.CooldownAmount]) * rate;
            SendProgress(skill);
        }
        if (rate <= 0) MakeChangeSkillsReady();
    }

    public void SetReadyActiverSkill()
    {
        if (BattleObject == null) return;
        for (int position = 0; position < ActiveSkills.Count; position++)
        {
            if (!ActiveSkills[position].Enabled) return;
            MakeActiveReady(ActiveSkills[position], position);
        }
        MakeChangeSkillsReady();
    }

    /// <summary>Gives a skill back whose cast had to make way for another.</summary>
    public void ResetReadyExcuteSkillData()
    {
        if (executeSkill_.SkillData is { } skill) MakeActiveReady(skill, GetActiveSkillPos(skill.SkillIndex));
    }

    private Timer AutoTimer(int position) => position == 0 ? activeAutoTimer_ : active2AutoTimer_;

    private float CalcCoolTime(SkillData skill)
    {
        float cooldown = skill.SkillTable!.Cooldown;
        if (skill.IsFirstCoolTime)
        {
            return SkillHelper.CalcCoolTime(
                cooldown,
                StatusUp.GetRoundStartSkillCooldownRate(Actor) + StatusDown.GetRoundStartSkillCooldownRate(Actor),
                StatusUp.GetRoundStartSkillCooldownAmount(Actor) + StatusDown.GetRoundStartSkillCooldownAmount(Actor),
                0,
                0
            );
        }
        return SkillHelper.CalcCoolTime(
            cooldown,
            Unit.Status[StatusType.CooldownRate],
            Unit.Status[StatusType.CooldownAmount],
            SkillCooldownRate.GetSkillCoolDownRateValue(Actor, skill.SkillIndex),
            SkillCoolupRate.GetSkillCoolUpRateValue(Actor, skill.SkillIndex)
        );
    }

    private void UpdateGlobalCooltime(float deltaTime)
    {
        globalCoolTimer_.Update(deltaTime);
        bool over = globalCoolTimer_.IsReady || globalCoolTimer_.Time <= 0;
        var message = SkillGlobalCooltime.TempInstance;
        message.heroId = Unit.HeroId;
        message.leftTime = over ? 0 : globalCoolTimer_.LeftTime;
        message.BroadCast();
        if (!over) return;
        globalCoolTimer_.Stop();
        PlayGlobalCooltime = false;
    }

    private void UpdateActiveSkills(float deltaTime)
    {
        for (int position = 0; position < ActiveSkills.Count; position++)
        {
            var skill = ActiveSkills[position];
            bool wasReady = skill.IsReadySkill();
            if (!wasReady) skill.Update(deltaTime);
            SendProgress(skill);
            if (!skill.IsReadySkill()) continue;
            if (!wasReady) SendReady(skill);
            OnReadyActiveSkill(position);
        }
    }

    private void MakeActiveReady(SkillData skill, int position)
    {
        OnReadyActiveSkill(position);
        MakeReady(skill);
    }

    private void MakeReady(SkillData skill)
    {
        skill.SetReady();
        SendProgress(skill);
        SendReady(skill);
    }

    private void MakeChangeSkillsReady()
    {
        foreach (var skill in ChangeSkills) skill.SetReady();
    }

    private void SendProgress(SkillData skill) =>
        ActiveSkillEvent.OnProgressActiveSkill(Unit.GetLayer(), Unit.HeroId, skill.SkillIndex, skill.LeftTime, skill.CoolTimeRate);

    private void SendReady(SkillData skill) => ActiveSkillEvent.OnReadyActiveSkill(Unit.GetLayer(), Unit.HeroId, skill.SkillIndex);
}
