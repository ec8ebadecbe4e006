/*
 * Holds limits on what is drawn: distances for scenery, highest counts for damage numbers, health
 * bars and effects, and switches. JSON overrides them one by one, and without it printLog_ is on.
 */
namespace DesignConfig;

/// <summary>How much is shown at once.</summary>
public sealed class OptimizationConfig : ConfigAsset<OptimizationConfig>
{
    public float backgroundMipMapDistance_ = 50;
    public float smallTreeCullDistance_ = 25;
    public float smallObjectCullDistance_ = 25;
    public float plantCullDistance_ = 25;
    public int multiDamagefontCount_ = 45;
    public int singleDamagefontCount_ = 45;
    public int maxHPCount_ = 12;
    public bool useEffectViewOptimize_;
    public int maxBattleEffectCount_ = 15;
    public int maxBattleHitEffectCount_ = 15;
    public bool onlyViewPlayerEffect_;
    public bool printLog_ = true;
}
