using Host;
using Qel.Shared;

namespace Qel.Helpers;

[Pending("lookups about heroes")]
public static class HeroHelper
{
    public static string GetRankText(int rank) => StringTable.GetData(eZorStringType.Level, Consts.HeroConst.MaxRank - rank + 90003);

    [Pending("lookups about heroes")]
    public static long GetPrevHero(long heroId)
    {
        Pending.Note();
        return heroId;
    }

    [Pending("lookups about heroes")]
    public static long GetNextHero(long heroId)
    {
        Pending.Note();
        return heroId;
    }

    [Pending("lookups about heroes")]
    public static UnitGrowthTable? GetUnitGrowthTable(GrowthType type, BattleType battleType, int step)
    {
        Pending.Note();
        return null;
    }

    [Pending("lookups about heroes")]
    public static UnitGrowthTable? GetUnitGrowthTable(GrowthType type, BattleType battleType, int step, int itemValue)
    {
        Pending.Note();
        return null;
    }

    [Pending("lookups about heroes")]
    public static UnitGrowthTable? GetUnitGrowthTable(GrowthType type, int step)
    {
        Pending.Note();
        return null;
    }

    [Pending("lookups about heroes")]
    public static UnitLevelTable? GetUnitLevelTable(int evolve, int level)
    {
        Pending.Note();
        return null;
    }

    /// <summary>Material that the player may want to keep.</summary>
    public static bool IsLockAndUpgradeMaterialHero(long heroId) => Logics.Hero.instance.GetHero(heroId) is { } hero && (hero.Lock || hero.Rank > 0);

    [Pending("lookups about heroes")]
    public static string GetHeroTypeDesc(BattleType type)
    {
        Pending.Note();
        return "";
    }

    [Pending("lookups about heroes")]
    public static string GetHeroTierDescText(int tier)
    {
        Pending.Note();
        return "";
    }

    [Pending("lookups about heroes")]
    public static Color GetHeroTierColor(int tier)
    {
        Pending.Note();
        return Color.White;
    }
}
