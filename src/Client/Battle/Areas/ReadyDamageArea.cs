using System.Numerics;
using BattleSystem.Conditions.Actor;
using Host;
using QelAI.Skill;

namespace SkillSystem;

/// <summary>A warning that fills up, and then strikes once whoever is still in it.</summary>
public sealed class ReadyDamageArea : BaseAreaSkill
{
    // What burns the ground falls onto it, and is seen for this many seconds before it lands.
    private const string Fire = "effect/burst_fire";
    private const float FallTime = 1.6f;

    // Where several fall they land one after the other: the first this many seconds before the blow, so that the last one lands with it.
    private const float FirstLead = 0.4f, BetweenFalls = 0.1f;
    private static float nextFall;

    private SkillRange? skillRange;
    private ZORGlint? effect;
    private bool hasFallen;

    public override void Init(int caster, int skillIndex, int skillHitIndex, Vector3 position, Quaternion rotation)
    {
        base.Init(caster, skillIndex, skillHitIndex, position, rotation);
        durationTime = leftTime = skillHitTable.HitDelayTime;
    }

    public void SetAreaInfo(SkillRange? range)
    {
        if (range == null) return;
        skillRange = range;
        range.Active(true);
    }

    public override void Update(float deltaTime)
    {
        if (IsComplete) return;
        leftTime = MathF.Max(0, leftTime - deltaTime);
        if (skillRange != null) skillRange.SetProgress(1 - leftTime / durationTime);
        if (leftTime <= FallTime + FirstLead && !hasFallen && Clock.Time >= nextFall) ShowFall();
        if (leftTime > 0) return;
        // A duration below 0 would otherwise strike in every step.
        durationTime = 0;
        OnDamage();
    }

    public override void Clear()
    {
        if (skillRange != null)
        {
            skillRange.SetProgress(0);
            skillRange.Active(false);
        }
        if (effect != null) ConditionUtil.EnqueueSkillEffect(effect, EffectFade);
        (skillRange, effect) = (null, null);
    }

    private void ShowFall()
    {
        hasFallen = true;
        if (ConditionUtil.ResultOf(skillHitTable, 0)?.Effect != Fire) return;
        nextFall = Clock.Time + BetweenFalls;
        ConditionUtil.DequeueSkillEffect(StrokeEffects.Comet, position, rotation);
    }

    private void OnDamage()
    {
        var caster = Caster;
        if (caster == null || skillRange == null) return;
        var result = skillHitTable.AddSkillResult1 >= 1 ? SkillResultTable.GetData(skillHitTable.AddSkillResult1) : null;
        if (result is not null) effect = ConditionUtil.DequeueSkillEffect(result.ExtraEffect, position, rotation);
        if (effect != null) effect.Glint.caster_ = caster.Agent.ModelData;
        // A blow shows its result itself.
        bool isBlow = skillHitTable.eSkillType == Qel.Shared.SkillType.Damage;
        foreach (var enemy in BattleIdentify.GetEnemyList(caster.Agent, true))
        {
            if (!skillRange.CheckCollision(enemy.transform.Position, enemy.Radius)) continue;
            if (result is not null && !isBlow) ConditionUtil.ShowResultOnce(enemy.BattleActor, result);
            Affect(enemy, caster, skillHitTable);
        }
    }
}
