using DesignConfig;

public partial class GlintManager
{
    private static Budget ally = new(), enemy = new();

    /// <summary>How many effects of a side are shown at once, as a part of what the configuration allows.</summary>
    public enum eEffectCountMode { Default, Count_80Percent, Count_Half, Count_20Percent }

    public static void ResetEffectCount() =>
        ally.battleEfectCount = ally.battleHitEfectCount = enemy.battleEfectCount = enemy.battleHitEfectCount = 0;

    public static void SetEffectCount(bool isAlly, bool plus, bool isHit)
    {
        var side = isAlly ? ally : enemy;
        ref int count = ref isHit ? ref side.battleHitEfectCount : ref side.battleEfectCount;
        count = Math.Max(0, count + (plus ? 1 : -1));
    }

    public static bool IsEffectRender(bool isAlly, bool isHit)
    {
        var side = isAlly ? ally : enemy;
        return isHit ? side.battleHitEfectCount < side.maxbattleHitEfectCount : side.battleEfectCount < side.maxbattleEfectCount;
    }

    public static void SetEffectCountMode(bool isAlly, eEffectCountMode mode)
    {
        float part = mode switch
        {
            eEffectCountMode.Default => 1,
            eEffectCountMode.Count_80Percent => 0.8f,
            eEffectCountMode.Count_Half => 0.5f,
            eEffectCountMode.Count_20Percent => 0.2f,
            _ => -1,
        };
        if (part < 0) return;
        var side = isAlly ? ally : enemy;
        var config = OptimizationConfig.Config;
        side.maxbattleEfectCount = (int)(config.maxBattleEffectCount_ * part);
        side.maxbattleHitEfectCount = (int)(config.maxBattleHitEffectCount_ * part);
    }

    /// <summary>Without a mode nothing that is counted is shown.</summary>
    private sealed class Budget
    {
        public int battleEfectCount, battleHitEfectCount, maxbattleEfectCount, maxbattleHitEfectCount;
    }
}
