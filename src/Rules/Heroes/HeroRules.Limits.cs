namespace Qel.Shared;

/// <summary>How far heroes grow. Until the design tables are there, built-in values hold.</summary>
public static partial class HeroRules
{
    /// <summary>A hero that comes without an evolve step of its own starts at its tier, but at most here.</summary>
    public const int HighestStartingEvolve = 4;
    public const int MaxUpgrade = 6;

    // Keys of design values. Those that begin with First are followed by one for each further step.
    private const int MaxEvolveKey = 1749, MaxRankKey = 1565, LimitTranscendStepsKey = 3142;
    private const int FirstRankCapKey = 1560;
    private const int FirstLevelCapKey = 1592, LastEvolveLevelCapKey = 1661, FirstUpgradeLevelCapKey = 1971, FirstLimitLevelCapKey = 3136;
    private const int FirstSkillCapKey = 1597, LastEvolveSkillCapKey = 1662, FirstUpgradeSkillCapKey = 1981, FirstLimitSkillCapKey = 3171;
    private const int Steps = 6;

    public static int MaxEvolve => Global.Int(MaxEvolveKey, Steps);
    public static int MaxRank => Global.Int(MaxRankKey, Steps);

    /// <summary>The highest upgrade step with those of limit transcend.</summary>
    public static int MaxLimitTranscend => MaxEvolve + Global.Int(LimitTranscendStepsKey, Steps);

    /// <summary>The level cap of an evolve step before the last; 0 for any other.</summary>
    public static int LevelCap(int evolve) => evolve is >= 1 and < Steps ? Global.Int(FirstLevelCapKey + evolve - 1) : 0;

    public static int LevelCap(int evolve, int upgrade)
    {
        if (evolve < Steps && upgrade == 0) return LevelCap(evolve);
        int evolves = MaxEvolve, step = Math.Clamp(upgrade, 0, evolves * 2);
        return Global.Int(step == 0 ? LastEvolveLevelCapKey
            : step <= evolves ? FirstUpgradeLevelCapKey + step - 1 : FirstLimitLevelCapKey + step - evolves - 1);
    }

    public static int RankCap(int evolve) => evolve is >= 1 and <= Steps ? Global.Int(FirstRankCapKey + evolve - 1) : MaxRank;

    /// <summary>The level cap of every skill but the ultimate; -1 for a step that doesn't exist.</summary>
    public static int SkillCap(int evolve, int upgrade) => upgrade switch
    {
        < 0 => -1,
        0 => evolve is >= 1 and < Steps ? Global.Int(FirstSkillCapKey + evolve - 1) : evolve == Steps ? Global.Int(LastEvolveSkillCapKey) : -1,
        <= Steps => Global.Int(FirstUpgradeSkillCapKey + upgrade - 1),
        _ => Global.Int(FirstLimitSkillCapKey + Math.Min(upgrade - Steps, Steps) - 1),
    };

    public static int UltimateSkillCap(int rank) => rank is >= 1 and <= 2 * Steps ? rank + 1 : -1;

    /// <summary>A class that fights, as against the material for others.</summary>
    public static bool IsFighter(this BattleType type) => type is >= BattleType.Defence and <= BattleType.Shooter;
    public static bool IsLevelUpMaterial(this BattleType type) => type is >= BattleType.Defence_Exp and <= BattleType.Shooter_Exp;
    public static bool IsRankUpMaterial(this BattleType type) => type == BattleType.Unit_Rank;
    public static bool IsGrowthMaterial(this BattleType type) => type.IsLevelUpMaterial() || type.IsRankUpMaterial();

    /// <summary>The price of a step for a class; rows without a class hold for all.</summary>
    public static UnitGrowthTable? GrowthRow(GrowthType type, BattleType battleType, int step, int? itemValue = null) =>
        GrowthRows(type, step).FirstOrDefault(row =>
            (row.eBattleType == BattleType.None || row.eBattleType == battleType) && (itemValue is null || row.ItemValue == itemValue));

    public static UnitGrowthTable? GrowthRow(GrowthType type, int step) => GrowthRows(type, step).FirstOrDefault();

    private static IEnumerable<UnitGrowthTable> GrowthRows(GrowthType type, int step) =>
        UnitGrowthTable.table_.Values.Where(row => row.eGrowthType == type && row.GrowthStep == step);
}
