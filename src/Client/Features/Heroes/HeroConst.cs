/*
 * Gives the limits of a hero's growth and names what keeps him from a wanted skill level. The caps
 * come from HeroRules, asked anew at each call. CheckSkillLevel sends the ultimate skill to a
 * check that goes by rank, and the other skills to one that goes by evolve and upgrade. Both
 * answer Enough when the cap covers the wanted level, and otherwise the step that is missing or
 * MaxLevel.
 */
using Host;
using Qel.Shared;

namespace Qel.Consts;

/// <summary>Limits and colours of heroes. The limits always follow the design tables that are loaded.</summary>
public static partial class HeroConst
{
    public enum SkillLevelLimit { Enough, NeedEvolve, NeedUpgrade, NeedRank, MaxLevel }

    public const int MaxUpgrade = HeroRules.MaxUpgrade;
    public const int HeroBookMaxEvolve = HeroRules.HighestStartingEvolve;
    public const int MythologyTier = TableExtended.MythologyTier;
    public const string HeroDefaultIcon = "99999";
    public const string HeroSmallIconFolder = "herolist_small";

    private const int InventoryKey = 1602;
    /// <summary>
    /// The position that CheckSkillLevel takes for the ultimate skill; any other counts as a normal
    /// one.
    /// </summary>
    private const int UltimatePosition = 0;

    /// <summary>What the panels of growth show, in their order.</summary>
    public static IReadOnlyList<StatusType> GrowthStatusType { get; } =
    [StatusType.BattlePower, StatusType.Attack, StatusType.Defence, StatusType.HP];

    public static int MaxEvolve => HeroRules.MaxEvolve;
    public static int MaxRank => HeroRules.MaxRank;
    public static int MaxLimitTranscend => HeroRules.MaxLimitTranscend;
    public static int HeroInvenDefault => Global.Int(InventoryKey, 200);

    /// <summary>The level cap of the last evolve step for each number of upgrades.</summary>
    public static List<int> BeyoundLevel =>
        [.. Enumerable.Range(0, 2 * MaxEvolve + 1).Select(static upgrade => GetMaxLevel(MaxEvolve, upgrade))];

    public static int GetMaxLevel(int evolve) => HeroRules.LevelCap(evolve);
    public static int GetMaxLevel(int evolve, int upgrade) => HeroRules.LevelCap(evolve, upgrade);
    public static int GetMaxRank(int evolve) => HeroRules.RankCap(evolve);
    public static int GetMaxSkillLevel(int evolve, int upgrade = 0) => HeroRules.SkillCap(evolve, upgrade);
    public static int GetMaxUltimateSkillLevel(int rank) => HeroRules.UltimateSkillCap(rank);

    /// <summary>How often he can be transcended. The Japanese edition has no limit transcend.</summary>
    public static int GetMaxUpgrade(Objects.Hero hero) =>
        hero.Tier >= GrowthRules.TopTier && UILocalization.UILocalizeType != eResourceLocalizeType.jpn ? MaxLimitTranscend : MaxUpgrade;

    public static SkillLevelLimit CheckSkillLevel(Objects.Hero hero, int skillPos, int destSkillLevel) =>
        skillPos == UltimatePosition ? CheckUltimateSkillLevel(hero, destSkillLevel) : CheckNormalSkillLevel(hero, destSkillLevel);

    /// <summary>
    /// The cap itself is still allowed. If a rank's cap is 3, level 3 gives Enough, while level 4
    /// gives NeedRank below MaxRank and MaxLevel once that rank is reached.
    /// </summary>
    public static SkillLevelLimit CheckUltimateSkillLevel(Objects.Hero hero, int destSkillLevel) =>
        GetMaxUltimateSkillLevel(hero.Rank) >= destSkillLevel ? SkillLevelLimit.Enough
        : hero.Rank < MaxRank ? SkillLevelLimit.NeedRank : SkillLevelLimit.MaxLevel;

    public static SkillLevelLimit CheckNormalSkillLevel(Objects.Hero hero, int destSkillLevel)
    {
        if (GetMaxSkillLevel(hero.Evolve, hero.Upgrade) >= destSkillLevel) return SkillLevelLimit.Enough;
        // The order decides the answer. With a limit of 5 upgrades, a hero with 5 gets MaxLevel
        // before his evolve is looked at. With 3 he gets NeedUpgrade at his last evolve step and
        // NeedEvolve before it.
        return hero.Upgrade >= GetMaxUpgrade(hero) ? SkillLevelLimit.MaxLevel
            : hero.IsMaxEvolve() ? SkillLevelLimit.NeedUpgrade
            : SkillLevelLimit.NeedEvolve;
    }
}
