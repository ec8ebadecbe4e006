using System.Numerics;
using QelAI.Skill;

namespace SkillSystem;

/// <summary>Strikes everybody in it at even intervals.</summary>
public sealed class DamageArea : BaseAreaSkill
{
    private const float FadeTime = 0.25f;

    private SkillAreaObject? areaObject;
    private float intervalTime, progressTime;

    public override void Init(int caster, int skillIndex, int skillHitIndex, Vector3 position, Quaternion rotation)
    {
        base.Init(caster, skillIndex, skillHitIndex, position, rotation);
        (progressTime, intervalTime) = (0, durationTime / skillHitTable.SkillApplyCount);
    }

    public void SetAreaInfo(SkillRange? skillRange, string areaName)
    {
        if (skillRange != null && areaObject == null) areaObject = IndicatorSystem.Pop(areaName);
        if (areaObject == null) return;
        if (skillRange != null) areaObject.CopyForm(skillRange);
        areaObject.SetAlpha(0);
        areaObject.SetProgress(1);
        areaObject.Active(skillRange != null);
    }

    public override void Update(float deltaTime)
    {
        if (areaObject != null) areaObject.SetAlpha(Math.Clamp(MathF.Min(durationTime - leftTime, leftTime) / FadeTime, 0, 1));
        leftTime = MathF.Max(0, leftTime - deltaTime);
        progressTime += deltaTime;
        if (durationTime == 0 || !(progressTime >= intervalTime)) return;
        progressTime -= intervalTime;
        OnDamage();
    }

    public override void Clear()
    {
        IndicatorSystem.Push(areaObject);
        areaObject = null;
    }

    private void OnDamage()
    {
        var caster = Caster;
        if (caster == null || areaObject == null) return;
        foreach (var enemy in BattleIdentify.GetEnemyList(caster.Agent, true))
            if (areaObject.CheckCollision(enemy.transform.Position, enemy.Radius))
                Affect(enemy, caster, SkillHitTable.GetData(skillHitTable.AddSkillHit));
    }
}
