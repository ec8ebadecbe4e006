/*
 * Collects rules and lookups about heroes: tiers, next ranks, neighbours, sort orders, rank
 * titles, skills and walkable ground. The comparers feed list sorting: the simple ones compare one
 * value, while the list orders combine ByGrowth or SortByGain with ThenByKey to settle ties. The
 * market sorts pass a key and a direction to ForSale. Unit questions go to the unit table, where
 * most lookups treat a missing row as a default.
 */
using Host;
using Qel.Consts;
using Qel.Objects;
using Qel.Shared;
using Hero = Qel.Objects.Hero;

namespace Qel.Helpers;

public static partial class HeroHelper
{
    /// <summary>
    /// A high tier unit is new even when the catalog holds it. Any other must be missing from the
    /// catalog and reach the configured tier; a unit without a table row fails that comparison and
    /// is not new.
    /// </summary>
    public static bool IsNewHero(int unit) => IsHighTier(unit)
        || !IsExistCatalogHeroList(unit)
        && UnitTable.table_.FindData(unit)?.Tier >= DesignConfig.GlobalDataConfig.Config.gachaCardGold_HeroTier;

    public static bool IsExistCatalogHeroList(int unit) => Logics.Hero.instance.ExistCatalogHero(unit);
    public static bool IsHighTier(int unit) => ContentHelper.IsGachaHighTier(UnitTable.table_.FindData(unit)?.Tier ?? 0);

    /// <summary>
    /// Copies the ids in their order into a new list, so changes to the result leave the argument
    /// alone.
    /// </summary>
    public static List<long> GetHeroesInFormation(List<long> heroIds) => [.. heroIds];

    /// <summary>0 once the hero has a passive skill for lines, -1 before.</summary>
    public static int GetLinePassiveSkills(Objects.Hero hero, BattleArrayLine line) => hero.Evolve < HeroRules.LinePassiveEvolve ? -1 : 0;

    /// <summary>Of a graded rank, whose grades are the hundreds and end at plus 9.</summary>
    public static int GetPrevRank(int rank) => rank is 200 or 300 or 400 ? rank - 100 + 9 : rank - 1;

    /// <summary>
    /// Stops at MaxRank: the highest rank returns itself.
    /// </summary>
    public static int GetNextRank(int rank) => Math.Min(rank + 1, HeroConst.MaxRank);
    public static int GetNextEvolve(int evolve) => Math.Min(evolve + 1, HeroConst.MaxEvolve);
    public static bool IsMaterialHero(BattleType type) => type.IsGrowthMaterial();
    /// <summary>
    /// One matching id is enough for true; an empty list gives false.
    /// </summary>
    public static bool CheckAllMaterialList(List<long> heroIds) => heroIds.Exists(IsLockAndUpgradeMaterialHero);

    /// <summary>The hero himself, or another of his unit.</summary>
    public static bool IsContainHero(List<long> heroIds, long heroId) =>
        heroIds.Contains(heroId) || Owned(heroId) is { } hero && heroIds.Exists(id => Owned(id)?.HeroUnit == hero.HeroUnit);

    /// <summary>
    /// Here and in the next two comparers b is compared with a, which puts the highest value first.
    /// </summary>
    public static int SortByEvolve(Hero a, Hero b) => b.Evolve.CompareTo(a.Evolve);
    public static int SortByLevel(Hero a, Hero b) => b.Level.CompareTo(a.Level);
    public static int SortByRank(Hero a, Hero b) => b.Rank.CompareTo(a.Rank);
    /// <summary>
    /// Lowest key first, unlike the hero comparers around it.
    /// </summary>
    public static int SortByKey(UnitTable a, UnitTable b) => a.KeyValue.CompareTo(b.KeyValue);
    /// <summary>
    /// Uses the hero id as the order of gain, so the highest id comes first.
    /// </summary>
    public static int SortByGain(Hero a, Hero b) => b.HeroId.CompareTo(a.HeroId);
    /// <summary>
    /// Both values are cut to whole numbers, so 120.2 and 120.9 count as equal.
    /// </summary>
    public static int SortByPower(Hero a, Hero b) => ((int)b.GetBattlePoint()).CompareTo((int)a.GetBattlePoint());
    /// <summary>
    /// Strongest growth first, by negating ByGrowth; equals follow by ascending unit key.
    /// </summary>
    public static int SortByShowList(Hero a, Hero b) => ThenByKey(-ByGrowth(a, b), a, b);
    /// <summary>
    /// The same order of growth turned round, so the least grown heroes come first.
    /// </summary>
    public static int SortByDisassemble(Hero a, Hero b) => ThenByKey(ByGrowth(a, b), a, b);
    public static int SortByGainOrder(Hero a, Hero b) => ThenByKey(SortByGain(a, b), a, b);
    /// <summary>
    /// Evolve decides before level, and level before rank: evolve 5 at level 1 ranks above evolve 4
    /// at level 60.
    /// </summary>
    private static int ByGrowth(Hero a, Hero b) => (a.Evolve, a.Level, a.Rank).CompareTo((b.Evolve, b.Level, b.Rank));
    /// <summary>
    /// The unit key is consulted only when the first comparison gave 0.
    /// </summary>
    private static int ThenByKey(int order, Hero a, Hero b) => order != 0 ? order : SortByKey(a.UnitTable, b.UnitTable);

    /// <summary>
    /// Passes the direction inverted, as SortHeroByExchangeName does; the sorts by rank, power and
    /// gain pass it unchanged.
    /// </summary>
    public static List<Hero> SortHeroByStandardName(List<Hero> heroes, bool isDescend) =>
        Finish(heroes.By(static hero => hero.GetName(), !isDescend));

    public static List<ExchangeItem> SortHeroByExchangeBattlePoint(List<ExchangeItem> entries, bool isDescend) =>
        ForSale(entries, PowerOf, isDescend);

    public static List<ExchangeItem> SortHeroByExchangeRank(List<ExchangeItem> entries, bool isDescend) =>
        ForSale(entries, static entry => entry.rank, isDescend);

    public static List<ExchangeItem> SortHeroByExchangeName(List<ExchangeItem> entries, bool isDescend) =>
        ForSale(entries, NameOf, !isDescend);

    public static List<ExchangeItem> SortHeroByExchangeGain(List<ExchangeItem> entries, bool isDescend) =>
        ForSale(entries, static entry => entry.RegTime, isDescend);

    private const int FirstGradeText = 5301, GradeTitleText = 960;
    private const int RanksInGrade = 100;

    /// <summary>The hundreds name the grade, the rest are steps within it.</summary>
    public static string GetRankTitle(int gradedRank)
    {
        // With at least two grades, 203 gives grade 2 and 3 steps, so the title takes text 5302
        // and ends in +3. Below 100 the grade is held at 1 and the steps turn negative, which
        // leaves the bare title; above the last grade the surplus stays in the steps.
        int grade = Math.Clamp(gradedRank / RanksInGrade, 1, Grades), steps = gradedRank - grade * RanksInGrade;
        string title = string.Format(null, GradeTitleText.zorSystemString(), (FirstGradeText + grade - 1).zorLevelString());
        return steps < 1 ? title : $"{title} +{steps}";
    }

    /// <summary>The number of the atlas that holds an icon.</summary>
    public static int GetHeroSpriteGroup(int icon) => icon < 1_000_000 ? icon / 8000 + 1 : icon / 8 + 1001;

    /// <summary>
    /// How far GetHeroNavMeshHitMask may look from the position for ground.
    /// </summary>
    private const float GroundReach = 5;
    public static long GetPrevHero(long heroId) => Beside(heroId, -1);
    public static long GetNextHero(long heroId) => Beside(heroId, 1);

    /// <summary>
    /// Positions do not follow the column names: 3 and 4 read PasSkill04 and PasSkill05, while 5
    /// and 6 read PasSkill01 and PasSkill02. Any other position gives -1.
    /// </summary>
    public static int GetSkillIndex(int unit, int skillPos)
    {
        var row = UnitTable.GetData(unit);
        return skillPos switch
        {
            0 => row.ActSkill,
            1 => row.UltimateSkill,
            2 => row.RankSkill,
            3 => row.PasSkill04,
            4 => row.PasSkill05,
            5 => row.PasSkill01,
            6 => row.PasSkill02,
            _ => -1,
        };
    }

    /// <summary>The mask of the nearest ground to walk on; -1 where there is none.</summary>
    public static int GetHeroNavMeshHitMask(Walker? agent, System.Numerics.Vector3 position)
    {
        // First moves the position to the nearest ground within GroundReach; without an agent or
        // such ground there is no mask.
        if (agent == null || !WalkGround.Nearest(position, out var found, GroundReach)) return -1;
        // Then tries each ground by its own mask within 0.01 of the point found. The first that
        // matches wins, so the order of WalkGround.All decides where grounds touch.
        return WalkGround.All.FirstOrDefault(ground => WalkGround.Nearest(found, out _, within: 0.01f, ground.Mask))?.Mask ?? -1;
    }
}
