using Host;
using Qel.Shared;

namespace Qel.Helpers;

[Pending("lookups about heroes")]
public static class HeroHelper
{
    private static readonly string[] tierColors = ["#50595BC2", "#187324C2", "#3D8795C2", "#6D3797C2", "#A26E05C2", "#A50008C2", "#D52788C2"];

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

    public static string GetHeroTypeDesc(BattleType type) => (2300 + ((int)type is >= 1 and <= 5 ? (int)type : 5)).zorSystemString();

    public static string GetHeroTierDescText(int tier) => (tier is >= 1 and <= 7 ? 2400 + tier : 0).zorSystemString();

    /// <summary>Dark colours, for letters on a light ground.</summary>
    public static Color GetHeroTierColor(int tier) => tier is >= 1 and <= 7 ? Color.Hex(tierColors[tier - 1]) : Color.White;
}
