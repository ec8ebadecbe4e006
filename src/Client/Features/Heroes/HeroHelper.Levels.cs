/*
 * Looks up growth and level rows and converts between a level within an evolve step and one
 * counted through all steps. GetAccumLevel adds the caps of the earlier steps, and SetAccumLevel
 * takes them off again. GetExpInfo finds a level's start as AccumExp less NeedExp: with 300 and
 * 100, an experience of 250 is 50 of 100.
 */
using Qel.Consts;
using Qel.Shared;

namespace Qel.Helpers;

public static partial class HeroHelper
{
    public static UnitGrowthTable? GetUnitGrowthTable(GrowthType type, int step) => HeroRules.GrowthRow(type, step);

    public static UnitGrowthTable? GetUnitGrowthTable(GrowthType type, BattleType battleType, int step, int? itemValue = null) =>
        HeroRules.GrowthRow(type, battleType, step, itemValue);

    public static UnitLevelTable? GetUnitLevelTable(int evolve, int level) => HeroRules.LevelRow(evolve, level);

    public static bool IsEnableRankUp(int rank) => rank <= HeroConst.MaxRank;

    /// <summary>The level with those of all earlier evolve steps.</summary>
    public static int GetAccumLevel(int currentEvolve, int level)
    {
        // Steps count from 1 and the current one adds no cap. With caps of 30 and 40, level 5 of
        // evolve 3 gives 30 + 40 + 5 = 75.
        for (int evolve = 1; evolve < currentEvolve; evolve++) level += HeroConst.GetMaxLevel(evolve);
        return level;
    }

    /// <summary>The last level of an evolve step counts as the first of the next.</summary>
    public static void SetAccumLevel(int accumLevel, out int evolve, out int level)
    {
        int last = HeroConst.MaxEvolve;
        // Holds the total to the top of the last step without upgrades. The loop then takes off
        // one cap per step but never goes below level 1. With a first cap of 30, both 30 and 31
        // become level 1 of evolve 2, so 30 doesn't survive a round trip.
        level = Math.Min(accumLevel, GetAccumLevel(last, HeroConst.GetMaxLevel(last, 0)));
        for (evolve = 1; evolve < last && level >= HeroConst.GetMaxLevel(evolve); evolve++)
            level = Math.Max(level - HeroConst.GetMaxLevel(evolve), 1);
    }

    public static int CheckLevelUp(int evolve, int upgrade, int level, long exp) => HeroRules.LevelsGained(evolve, upgrade, level, exp);

    /// <summary>How far the experience reaches into the level.</summary>
    public static void GetExpInfo(int evolve, int level, long exp, out long currentExp, out long needExp) =>
        (currentExp, needExp) = GetUnitLevelTable(evolve, level) is { } row ? (exp - (row.AccumExp - row.NeedExp), row.NeedExp) : (0, 0);
}
