using DesignConfig;
using Qel.Helpers;

namespace BattleSystem.Actions.Actor;

/// <summary>The scene darkened around a caster and his targets for as long as a skill is presented.</summary>
public sealed class Backdrop
{
    private readonly List<ZORBattleObject> targetEffectList_ = [];
    private BattleActor? caster;

    public static BattleSkillConfig.SkillDarkEffectProperties Switches => BattleSkillConfig.Config.skillDarkEffectProperties;

    /// <summary>A cut scene has begun that wants to be seen in full light.</summary>
    public static bool MustGiveWay =>
        Qel.Flag.IsOn(eAdder.hero_ultimate_skill)
        && !Switches.useUltimateCutSceneDarkEffect_
        && SkillSystem.SkillSystem.Options.ShowUltimateSkillEventInGame;

    public bool IsShown => !ReferenceEquals(caster, null);

    public void Show(BattleActor by, List<ZORBattleObject>? targets)
    {
        caster = by;
        ActionUtil.SetDarkEffect(true, false, by, by);
        Add(targets);
    }

    /// <summary>A skill without direct targets shows those who stand where it hits the ground.</summary>
    public void AddGroundTargets(SkillTable skill)
    {
        if (caster == null || targetEffectList_.Count > 0) return;
        var skills = caster.Agent.SkillManager;
        foreach (int index in skill.SkillHit)
        {
            if (
                SkillHelper.GetSkillHitTable(index) is { } hit
                && BattleIdentify.IsGroundSkill(hit.eSkillType)
                && skills.GetTargets(hit, null) is [var first, ..]
            )
                Add(skills.GetTargetsInArea(hit, first, false));
        }
    }

    public void Hide()
    {
        if (caster != null)
        {
            ActionUtil.SetDarkEffect(false, false, caster, caster);
            foreach (var target in targetEffectList_)
                if (target != null && target.BattleActor != null) ActionUtil.SetDarkEffect(false, false, caster, target.BattleActor);
        }
        caster = null;
        targetEffectList_.Clear();
    }

    private void Add(List<ZORBattleObject>? targets)
    {
        if (targets == null) return;
        foreach (var target in targets)
        {
            if (target == caster!.Agent || targetEffectList_.Contains(target)) continue;
            targetEffectList_.Add(target);
            ActionUtil.SetDarkEffect(true, false, caster, target.BattleActor);
        }
    }
}
