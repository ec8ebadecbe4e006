/*
 * Tells which growth steps are open to a hero and works out what dismantling him yields. The step
 * checks combine his evolve, level, tier and upgrade with GrowthRules, HeroRules and HeroConst.
 * Both yield methods find the hero through Owned and leave the reckoning to YieldOf, each with its
 * own combine type.
 */
using Qel.Consts;
using Qel.Shared;
using Hero = Qel.Objects.Hero;

namespace Qel.Helpers;

// Which steps are open to a hero, and what taking him apart yields.
public static partial class HeroHelper
{
    private const int HighestLevelText = 1444, NextStarText = 60110005, TranscendText = 60110006;

    public static CombineTable? GetCombineTable(int unit, int tier) => GrowthRules.TierUpgradeRow(unit, tier);
    public static bool IsTierUpgrade(Hero hero) =>
        GetCombineTable(hero.HeroUnit, hero.Tier) is not null && hero.IsMaxEvolve() && hero.IsMaxLevel_NonUpGrade();
    /// <summary>
    /// With the jpn localization the answer is no, even for a hero who meets every condition of
    /// IsTierUpgrade.
    /// </summary>
    public static bool IsPossibleTierUpgrade(Hero hero) => uItemCard.LocalizeType != eResourceLocalizeType.jpn && IsTierUpgrade(hero);

    /// <summary>What a hero at his level limit needs to rise further.</summary>
    public static string GetLevelCapText(Hero hero) =>
        !hero.IsMaxEvolve() ? NextStarText.With(hero.Level, hero.Evolve + 1)
        : hero.Upgrade < HeroConst.GetMaxUpgrade(hero) ? TranscendText.With(hero.Level)
        : HighestLevelText.zorSystemString();

    /// <summary>
    /// The number of upgrades is measured against MaxEvolve: if that is 6, 5 upgrades are too few
    /// and 6 suffice.
    /// </summary>
    public static bool IsUsableLimitTranscendHero(int upgrade) => upgrade >= HeroConst.MaxEvolve;
    public static bool IsUsableLimitTranscendHero(Hero hero) =>
        hero.Tier >= GrowthRules.TopTier && IsUsableLimitTranscendHero(hero.Upgrade);
    public static bool IsMythologyAwakeHero(UnitTable unit) => GrowthRules.AwakensToMyth(unit);
    /// <summary>
    /// A rank-up material has its tier taken as its evolve, so one of tier 4 gives 4. No unit gives
    /// 0.
    /// </summary>
    public static int GetMakeHeroEvolve(UnitTable? unit) =>
        unit is null ? 0
        : unit.eBattleType.IsRankUpMaterial() ? unit.Tier
        : HeroRules.StartingEvolve(unit);

    /// <summary>The skill stones that a hero may yield, and the chance of getting them.</summary>
    public static int GetHeroDisassembleResult(long heroId, out float rate) => YieldOf(CombineType.HeroRecharge, Owned(heroId), out rate);

    /// <summary>
    /// A material hero is passed on as null, so he yields 0 at a rate of 0 without an error in the
    /// log.
    /// </summary>
    public static int GetHeroDisassembleGainHeroPotential(long heroId, out float rate) =>
        YieldOf(CombineType.HeroRechargeII, IsMaterialHero(Owned(heroId)) ? null : Owned(heroId), out rate);

    private static int YieldOf(CombineType type, Hero? hero, out float rate)
    {
        // Set before the early returns, so that a yield of 0 for want of a hero or row comes with
        // a chance of 0.
        rate = 0;
        if (hero is null) return 0;
        if (GrowthRules.CombineRow(type, hero.Tier, hero.Evolve) is not { } row)
        {
            QelDebug.LogError($"Cannot find CombineTable (eCombineType: HeroRecharge, TypeValue: {hero.Tier}, Tier1: {hero.Evolve})");
            return 0;
        }
        // A negative chance in the table is raised to 0.
        rate = Math.Max(0, row.Reward1_prob);
        // Adds up the least amount of each entry in the box's group: minimums of 2 and 3 give 5.
        // Without a box or group the yield is 0, though rate keeps the row's chance.
        return RandomBoxTable.table_.FindData(row.Reward1) is { } box
            ? ItemHelper.GetRandomBoxGroupTables(box.GroupID, false)?.Sum(static entry => entry.Min) ?? 0
            : 0;
    }
}
