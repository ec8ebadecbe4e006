using System.Numerics;
using BattleSystem.Conditions.Actor;
using BattleSystem.Tags.Actor;
using Host;

namespace SkillSystem;

/// <summary>Draws the caster's opponents to its middle.</summary>
public sealed class GravityArea : BaseAreaSkill
{
    // All of the ground but two kinds of area, and how far beside it somebody may be drawn.
    private const int Ground = -7;
    private const float Beside = 1;

    private ZORGlint? effect;

    public override void Init(int caster, int skillIndex, int skillHitIndex, Vector3 position, Quaternion rotation)
    {
        base.Init(caster, skillIndex, skillHitIndex, position, rotation);
        if (Qel.Logics.Skill.GetAddSkillResultTable(skillHitIndex) is { } result)
            effect = ConditionUtil.DequeueSkillEffect(result.Effect, position, rotation);
    }

    public override void Update(float deltaTime)
    {
        leftTime = MathF.Max(0, leftTime - deltaTime);
        var caster = Caster;
        if (caster == null) return;
        foreach (var enemy in BattleIdentify.GetEnemyList(caster.Agent, true))
        {
            var tags = enemy.BattleActor.Machine.Tag;
            if (tags.IsOn(BattleSystem.Tags.Actor.IDs.EnableSkillProtect) || !tags.IsOn(BattleSystem.Tags.Actor.IDs.EnableReaction))
                continue;
            Vector3 from = enemy.transform.Position, to = from + CalcOffset(from) * deltaTime;
            if (WalkGround.Nearest(to, out var reached, Beside, Ground) || WalkGround.Blocked(from, to, out reached, Ground))
                enemy.transform.Position = reached;
        }
    }

    /// <summary>The pull in a second. The row gives its strength in hundredths at an inner and at an outer distance.</summary>
    public Vector3 CalcOffset(Vector3 target)
    {
        var (way, row) = (position - target, skillHitTable);
        float share =
            way.Length() <= row.ExpRange01 ? 0
            : way.Length() >= row.ExpRange02 ? 1
            : (way.Length() - row.ExpRange01) / (row.ExpRange02 - row.ExpRange01);
        return way.Normalized() * (float.Lerp(row.AddResultValue01, row.AddResultValue02, share) / 100);
    }

    public override void Clear()
    {
        if (effect != null) ConditionUtil.EnqueueSkillEffect(effect, EffectFade);
        effect = null;
    }
}
