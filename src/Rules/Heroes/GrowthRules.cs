namespace Qel.Shared;

/// <summary>The chance of a try that gets likelier with each failure, in fractions of 1.</summary>
public readonly record struct GrowthOdds(float Base, float PerFailure, int Failures)
{
    public float Bonus => PerFailure * Failures;
    public float Total => Math.Clamp(Base + Bonus, 0, 1);
}

/// <summary>What a step of a hero's growth takes, brings and risks.</summary>
public static class GrowthRules
{
    public const int MostLevelUpMaterials = 10, MostDisassembled = 12;

    /// <summary>From this tier on heroes go beyond the last transcend step, and sprites are not combined any further.</summary>
    public const int TopTier = 6;

    // Keys of balance values; the first four are followed by one for each evolve step.
    private const int SpriteGoldKey = 1020, HeroGoldKey = 1012, HeroExpKey = 1000, SpriteExpKey = 1246, PassedOnKey = 1011, SameClassKey = 1240;
    private const int FirstHelpersKey = 2150;

    /// <summary>The experience that heroes give to one of a class, and the gold that spending them costs.</summary>
    public static (int Exp, int Gold) Worth(BattleType target, IEnumerable<(BattleType Type, int Evolve, long Exp)> materials)
    {
        float exp = 0;
        int gold = 0;
        foreach (var (type, evolve, own) in materials)
        {
            gold += (int)Constant(evolve + (type.IsLevelUpMaterial() ? SpriteGoldKey : HeroGoldKey));
            exp += (IsSameBattleType(target, type) ? Constant(SameClassKey) + 1 : 1) * Constant(evolve + (type.IsGrowthMaterial() ? SpriteExpKey : HeroExpKey));
            if (!type.IsGrowthMaterial()) exp += Constant(PassedOnKey) * own;
        }
        return ((int)MathF.Floor(exp), gold);
    }

    /// <summary>Whether a material is of the target's class, or the sprite of that class.</summary>
    public static bool IsSameBattleType(BattleType target, BattleType material) =>
        target.IsFighter() && (material == target || material - BattleType.Defence_Exp == target - BattleType.Defence);

    /// <summary>How many heroes a rank-up takes beside the twin.</summary>
    public static int HelpersForRank(int rank) => Math.Max(0, Global.Int(FirstHelpersKey + rank));

    public static bool HelpsToRank(UnitTable target, UnitTable helper) => helper.Tier == target.Tier
        && (helper.eBattleType.IsRankUpMaterial() ? helper.SubType == target.SubType : !helper.eBattleType.IsLevelUpMaterial());

    public static GrowthOdds RankUpOdds(int rank, int tier, int failures) =>
        new(Chance(CombineType.HeroEnhance, rank, null), Chance(CombineType.Unit_Rank_Evolve_Bonus, rank, tier), failures);

    public static int LimitStep(int upgrade) => Math.Max(0, upgrade - HeroRules.MaxEvolve);

    public static GrowthOdds LimitOdds(int upgrade, int tier, int failures) => new(
        Chance(CombineType.HeroLimitBeyondLevel, LimitStep(upgrade), tier), Chance(CombineType.HeroLimitBeyondLevel_Bonus, LimitStep(upgrade), tier), failures);

    /// <summary>Goes by the first hero; for sprites, by the lower tier of the two.</summary>
    public static UnitGrowthTable? CombineCost(CombineType type, int evolve, int tier, int otherTier) => type switch
    {
        CombineType.HeroEvolve => HeroRules.GrowthRow(GrowthType.HeroEvolve, evolve),
        CombineType.HeroTier => HeroRules.GrowthRow(GrowthType.HeroTier, tier),
        CombineType.Unit_Rank_Evolve => HeroRules.GrowthRow(GrowthType.Unit_Rank_Evolve, Math.Min(tier, otherTier)),
        CombineType.TierUpgrade => HeroRules.GrowthRow(GrowthType.TierUpgrade, tier),
        _ => null,
    };

    public static CombineTable? TierUpgradeRow(int unit, int tier) => CombineTable.table_.Values.FirstOrDefault(row => row.Tier1 == tier && row.Ref_UnitID == unit);

    /// <summary>The first row of a type with that value and tier; what isn't named may be any.</summary>
    public static CombineTable? CombineRow(CombineType type, int? value = null, int? tier = null) => CombineTable.table_.Values.FirstOrDefault(row =>
        row.eCombineType == type && (value is null || row.TypeValue == value) && (tier is null || row.Tier1 == tier));

    /// <summary>The unit that one of this unit awakens to.</summary>
    public static UnitTable? Awakened(UnitTable unit) => unit.HeroAwake > 0 ? UnitTable.table_.FindData(unit.HeroAwake) : null;

    /// <summary>An awakening to the tier of myths also takes a twin who has grown as far.</summary>
    public static bool AwakensToMyth(UnitTable unit) => Awakened(unit)?.Tier >= TableExtended.MythologyTier;

    private static float Chance(CombineType type, int step, int? tier) => CombineRow(type, step, tier)?.Reward1_prob ?? 0;
    private static float Constant(int key) => (float)(BalanceConstantTable.table_.FindData(key)?.Value ?? 0);
}
