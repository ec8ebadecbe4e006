using Qel.Objects;

namespace Qel.Helpers;

/// <summary>Stable orderings of spirits, each a new list. The direction turns only the first key.</summary>
public static partial class SpiritHelper
{
    public static List<Spirit> SortSpiritByEvolve(List<Spirit> spirits, bool isDescend) =>
        Finish(spirits.By(static spirit => spirit.Evolve, isDescend));
    public static List<Spirit> SortSpiritByRank(List<Spirit> spirits, bool isDescend) =>
        [.. spirits.By(static spirit => spirit.Rank, isDescend).ThenByDescending(Gained)];
    public static List<Spirit> SortSpiritByGain(List<Spirit> spirits, bool isDescend) => [.. spirits.By(Gained, isDescend).ThenBy(Name)];

    private static List<Spirit> Finish(IOrderedEnumerable<Spirit> spirits) =>
        [.. spirits.ThenByDescending(static spirit => (spirit.Level, spirit.Evolve, Essence(spirit))).ThenBy(Name)];

    private static int Essence(Spirit spirit) => Logics.Spirit.instance.GetSpiritSkillCostTable(spirit.Evolve, spirit.Level)?.Essence ?? 0;
    private static DateTime Gained(Spirit spirit) => spirit.SharedSpirit.RegTime;
    private static string Name(Spirit spirit) => spirit.GetName();
}
