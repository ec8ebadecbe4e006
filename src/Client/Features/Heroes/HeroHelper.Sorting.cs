/*
 * Orders heroes for lists and exchange entries for sale. Each hero ordering sets its leading key
 * and leaves ties to Finish, so that they break alike everywhere. Exchange entries go through
 * ForSale, which looks up the hero behind each entry for his seal, battle points and name.
 */
using Qel.Objects;

namespace Qel.Helpers;

/// <remarks>The orderings are stable and make a new list. Their direction turns only the first key.</remarks>
public static partial class HeroHelper
{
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
    public static List<Hero> SortHeroByStandardGain(List<Hero> heroes, bool isDescend) =>
        Finish(heroes.By(static hero => hero.RegTime, isDescend));

    /// <summary>
    /// The type priority always ascends; isDescend turns only the evolve within each type.
    /// </summary>
    public static List<Hero> SortHeroByHeroTypeEvolve(List<Hero> heroes, bool isDescend) =>
        Finish(heroes.OrderBy(static hero => hero.GetHeroTypePriority()).Then(static hero => hero.Evolve, isDescend));

    /// <summary>
    /// Settles ties the same way in both directions: the lower HeroUnit first, then the later
    /// RegTime. Of two heroes with equal keys, unit 101 stands before unit 102 whether or not
    /// isDescend is set.
    /// </summary>
    private static List<Hero> Finish(IOrderedEnumerable<Hero> heroes) =>
        [.. heroes.ThenBy(static hero => hero.HeroUnit).ThenByDescending(static hero => hero.RegTime)];

    /// <summary>
    /// Entries of equal evolve fall through to rank and then battle points, both descending
    /// whatever the direction. At evolve 6, rank 3 comes before rank 2.
    /// </summary>
    public static List<ExchangeItem> SortHeroByExchangeEvolve(List<ExchangeItem> entries, bool isDescend) =>
        ForSale(entries, static entry => entry.evolve, isDescend);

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

    /// <summary>
    /// Takes the entry's data as the hero's id. An entry whose hero isn't found sorts with the
    /// unsealed ones, because null != true holds and false comes before true.
    /// </summary>
    private static Hero? HeroOf(ExchangeItem entry) => Logics.Hero.instance.GetHero(entry.data);
    /// <summary>
    /// A missing hero counts as 0, so he falls behind those with battle points when evolve and rank
    /// are equal.
    /// </summary>
    private static float PowerOf(ExchangeItem entry) => HeroOf(entry)?.GetBattlePoint() ?? 0;
    private static string NameOf(ExchangeItem entry) => HeroOf(entry)?.GetName() ?? "";
}
