using Qel.Objects;

namespace Qel.Helpers;

/// <remarks>The orderings are stable and make a new list. Their direction turns only the first key.</remarks>
public static partial class HeroHelper
{
    public static int SortByEvolve(Hero a, Hero b) => b.Evolve.CompareTo(a.Evolve);
    public static int SortByLevel(Hero a, Hero b) => b.Level.CompareTo(a.Level);
    public static int SortByRank(Hero a, Hero b) => b.Rank.CompareTo(a.Rank);
    public static int SortByKey(UnitTable a, UnitTable b) => a.KeyValue.CompareTo(b.KeyValue);
    public static int SortByGain(Hero a, Hero b) => b.HeroId.CompareTo(a.HeroId);
    public static int SortByPower(Hero a, Hero b) => ((int)b.GetBattlePoint()).CompareTo((int)a.GetBattlePoint());
    public static int SortByShowList(Hero a, Hero b) => ThenByKey(-ByGrowth(a, b), a, b);
    public static int SortByDisassemble(Hero a, Hero b) => ThenByKey(ByGrowth(a, b), a, b);
    public static int SortByGainOrder(Hero a, Hero b) => ThenByKey(SortByGain(a, b), a, b);

    private static int ByGrowth(Hero a, Hero b) => (a.Evolve, a.Level, a.Rank).CompareTo((b.Evolve, b.Level, b.Rank));
    private static int ThenByKey(int order, Hero a, Hero b) => order != 0 ? order : SortByKey(a.UnitTable, b.UnitTable);

    public static List<Hero> SortHeroes(List<Hero> heroes, HeroSortType type, bool isDescend) => type switch
    {
        HeroSortType.Evolve => SortHeroByStandardEvolve(heroes, isDescend),
        HeroSortType.Level => SortHeroByStandardLevel(heroes, isDescend),
        HeroSortType.Rank => SortHeroByStandardRank(heroes, isDescend),
        HeroSortType.Tier => SortHeroByStandardTier(heroes, isDescend),
        HeroSortType.Gain => SortHeroByStandardGain(heroes, isDescend),
        _ => SortHeroByStandardBattlePoint(heroes, isDescend),
    };

    public static List<Hero> SortHeroByStandardEvolve(List<Hero> heroes, bool isDescend) =>
        Finish(heroes.By(static hero => hero.Evolve, isDescend));
    public static List<Hero> SortHeroByStandardLevel(List<Hero> heroes, bool isDescend) =>
        Finish(heroes.By(static hero => hero.Level, isDescend));
    public static List<Hero> SortHeroByStandardTier(List<Hero> heroes, bool isDescend) =>
        Finish(heroes.By(static hero => hero.Tier, isDescend));
    public static List<Hero> SortHeroByStandardBattlePoint(List<Hero> heroes, bool isDescend) =>
        Finish(heroes.By(static hero => hero.GetBattlePoint(), isDescend));
    public static List<Hero> SortHeroByStandardRank(List<Hero> heroes, bool isDescend) =>
        Finish(heroes.By(static hero => hero.Rank, isDescend));
    public static List<Hero> SortHeroByStandardName(List<Hero> heroes, bool isDescend) =>
        Finish(heroes.By(static hero => hero.GetName(), !isDescend));
    public static List<Hero> SortHeroByStandardGain(List<Hero> heroes, bool isDescend) =>
        Finish(heroes.By(static hero => hero.RegTime, isDescend));

    public static List<Hero> SortHeroByHeroTypeEvolve(List<Hero> heroes, bool isDescend) =>
        Finish(heroes.OrderBy(static hero => hero.GetHeroTypePriority()).Then(static hero => hero.Evolve, isDescend));

    private static List<Hero> Finish(IOrderedEnumerable<Hero> heroes) =>
        [.. heroes.ThenBy(static hero => hero.HeroUnit).ThenByDescending(static hero => hero.RegTime)];

    public static List<ExchangeItem> SortHeroByExchangeEvolve(List<ExchangeItem> entries, bool isDescend) =>
        ForSale(entries, static entry => entry.evolve, isDescend);
    public static List<ExchangeItem> SortHeroByExchangeBattlePoint(List<ExchangeItem> entries, bool isDescend) =>
        ForSale(entries, PowerOf, isDescend);
    public static List<ExchangeItem> SortHeroByExchangeRank(List<ExchangeItem> entries, bool isDescend) =>
        ForSale(entries, static entry => entry.rank, isDescend);
    public static List<ExchangeItem> SortHeroByExchangeName(List<ExchangeItem> entries, bool isDescend) =>
        ForSale(entries, NameOf, !isDescend);
    public static List<ExchangeItem> SortHeroByExchangeGain(List<ExchangeItem> entries, bool isDescend) =>
        ForSale(entries, static entry => entry.RegTime, isDescend);

    /// <summary>Only sealed heroes can be sold, so they come first.</summary>
    private static List<ExchangeItem> ForSale<TKey>(List<ExchangeItem> entries, Func<ExchangeItem, TKey> key, bool isDescend) =>
    [
        .. entries
            .OrderBy(static entry => HeroOf(entry)?.Seal != true)
            .Then(key, isDescend)
            .ThenByDescending(static entry => (entry.evolve, entry.rank, PowerOf(entry)))
            .ThenBy(NameOf)
            .ThenByDescending(static entry => entry.RegTime),
    ];

    private static Hero? HeroOf(ExchangeItem entry) => Logics.Hero.instance.GetHero(entry.data);
    private static float PowerOf(ExchangeItem entry) => HeroOf(entry)?.GetBattlePoint() ?? 0;
    private static string NameOf(ExchangeItem entry) => HeroOf(entry)?.GetName() ?? "";
}
