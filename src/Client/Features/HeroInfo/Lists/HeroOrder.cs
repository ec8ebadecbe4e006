using DesignConfig;
using Host;
using Hero = Qel.Objects.Hero;
using HeroHelper = Qel.Helpers.HeroHelper;
using HeroLogic = Qel.Logics.Hero;

/// <summary>By what heroes are sorted, in the numbers in which a player's choice is stored.</summary>
public enum HeroSortType { Evolve, Level, Rank, BattlePoint, Tier, Gain }

/// <summary>The order and the filter that the details and the whole list share.</summary>
internal static class HeroOrder
{
    public const int NoHeroText = Texts.NoHeroMatches;

    private static readonly (int Name, Func<List<Hero>, bool, List<Hero>> Sort)[] kinds =
    [
        (Texts.ByStars, HeroHelper.SortHeroByStandardEvolve),
        (Texts.ByLevel, HeroHelper.SortHeroByStandardLevel),
        (Texts.HeroRank, HeroHelper.SortHeroByStandardRank),
        (Texts.ByPower, HeroHelper.SortHeroByStandardBattlePoint),
        (Texts.ByTier, HeroHelper.SortHeroByStandardTier),
        (Texts.ByNewest, HeroHelper.SortHeroByStandardGain),
    ];

    /// <summary>What the player chooses from.</summary>
    public static readonly int[] Names = [.. kinds.Select(static kind => kind.Name)];

    public static int Kind { get => Stored.sortType; set => Stored.sortType = value; }

    /// <summary>Each kind keeps a direction of its own.</summary>
    public static bool IsDescend
    {
        get => (Stored.sortDescend & AscendingBit) == 0;
        set => Stored.sortDescend = value ? Stored.sortDescend & ~AscendingBit : Stored.sortDescend | AscendingBit;
    }

    private static HeroSortInfo Stored => HeroSortInfo.Instance;
    private static int AscendingBit => 2 << Kind;

    public static List<Hero> Sort(List<Hero> heroes, HeroSortType kind, bool isDescend) =>
        kinds[(uint)kind < kinds.Length ? (int)kind : (int)HeroSortType.BattlePoint].Sort(heroes, isDescend);

    public static List<Hero> Listed()
    {
        var heroes = HeroLogic.instance.HeroList.FindAll(static hero => GlobalDataConfig.IsShowHeroDetailUnit(hero.HeroUnit));
        heroes = Sort(heroes, (HeroSortType)Kind, IsDescend);
        Stored.filter.ApplyHeroFilter(ref heroes);
        return heroes;
    }

    /// <summary>A filter that hides the hero who is asked for is dropped.</summary>
    public static void MakeVisible(long heroId)
    {
        if (HeroLogic.instance.GetHero(heroId) is not null && !Listed().Exists(hero => hero.HeroId == heroId))
            Stored.filter.SetFilterRefresh();
    }

    public static void OpenFilter() => UIManager.OpenUI(eUIType.common_HeroFilterPopup,
        new FilterInfo { heroFilter_ = Stored.filter, viewType_ = uHeroFilter.ViewType.Basic, isShowTitleText_ = false });

    /// <summary>Fills a list anew where it stood. A hero who isn't listed any more gives way to the first.</summary>
    public static void Reset<T>(InfiniteScroll<T> scroll, List<Hero> heroes, ref long heroId, bool toHero) where T : Component
    {
        long wanted = heroId;
        int at = heroes.FindIndex(hero => hero.HeroId == wanted), row = at < 0 ? 0 : scroll.ScrollPos;
        scroll.Clear();
        if (at < 0 && heroes.Count > 0) heroId = heroes[0].HeroId;
        scroll.SetScrollSize(heroes.Count, false);
        scroll.ShowRow(toHero && at >= 0 ? scroll.RowOf(at) : row);
    }

    extension<T>(InfiniteScroll<T> scroll) where T : Component
    {
        public int RowOf(int index) => index / Math.Max(1, scroll.scrollGrid!.LimitCount);

        public void ShowRow(int row)
        {
            scroll.SetScrollPosition(Math.Clamp(row, 0, Math.Max(0, scroll.ScrollCount - scroll.ViewCount)));
            scroll.Refresh();
        }
    }
}
