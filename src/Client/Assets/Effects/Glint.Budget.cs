using BattleSystem;
using DesignConfig;

public partial class Glint
{
    private bool isAllyEffect_, isEnemyEffect_, isHitEffect_, isNotCheckEffectCount_;
    private bool shown = true;

    /// <summary>The unit on which the effect shows a blow, until it vanishes.</summary>
    public ZORBattleObject? Struck { get; set; }

    /// <summary>Whose blow or shot it belongs to, until it goes. While another one leads it is faint and small, and nothing ties it to
    /// him.</summary>
    public ZORBattleObject? Striker
    {
        get;
        set
        {
            field = value;
            strength = value != null ? value.Loudness : 1;
        }
    }

    /// <summary>Counts among the effects of hits.</summary>
    public void SetHitEffect() => isHitEffect_ = true;

    /// <summary>Marks are always shown.</summary>
    public void SetNotCheckEffectCount(SkillResultTable row) => isNotCheckEffectCount_ = row.Sign == "Mark";

    private bool IsCounted => OptimizationConfig.Config.useEffectViewOptimize_ && GlintAtlasManager.InBattle
        && battleObject_ != null && battleObject_.BattleActor != null;

    private void CountIn()
    {
        shown = true;
        if (!IsCounted) return;
        var unit = battleObject_!;
        bool ally = unit.IsTeam(BattleActor.Team.Ally), enemy = unit.IsTeam(BattleActor.Team.Enemy);
        if (ally && OptimizationConfig.Config.onlyViewPlayerEffect_ && !unit.IsMyMainHero)
        {
            Show(false);
            return;
        }
        if (isNotCheckEffectCount_ || !ally && !enemy) return;
        (isAllyEffect_, isEnemyEffect_) = (ally, !ally);
        GlintManager.SetEffectCount(ally, true, isHitEffect_);
        Show(GlintManager.IsEffectRender(ally, isHitEffect_));
    }

    // Takes back exactly what was counted, even if the battle has ended or the unit is gone.
    private void CountOut()
    {
        if (isAllyEffect_ || isEnemyEffect_) GlintManager.SetEffectCount(isAllyEffect_, false, isHitEffect_);
        isAllyEffect_ = isEnemyEffect_ = isHitEffect_ = false;
        Struck = null;
        Striker = null;
    }

    private void Show(bool visible)
    {
        shown = visible;
        foreach (var layer in Layers) layer.Show(visible);
    }
}
