/*
 * Checks the filter of the hero list and how it is kept. A filter works on a list passed by
 * reference and reports the number left through ApplyAction. Saving and loading go through the
 * player's preferences under a key.
 */
using Qel.Shared;
using Hero = Qel.Objects.Hero;

namespace Client.Tests.Player;

public class FilterTests : PlayerWorld
{
    /// <summary>
    /// Zero means no limit. Classes are added up as bits: 1 gives types 1 and 6, 32 gives 6, 10 and
    /// 11, and 33 gives both groups, with 6 listed once.
    /// </summary>
    [Theory]
    [InlineData(0, 0, new[] { 1, 2, 6, 10, 11 })]
    [InlineData(1, 0, new[] { 1, 6 })]
    [InlineData(32, 0, new[] { 6, 10, 11 })] // all materials
    [InlineData(33, 0, new[] { 1, 6, 10, 11 })]
    [InlineData(0, 1, new[] { 1 })]
    public void Heroes_are_shown_by_class_and_rank(int classes, int ranks, int[] expected)
    {
        List<Hero> heroes = [.. new[] { 1, 2, 6, 10, 11 }.Select(static type =>
        {
            UnitTable.table_.AddData(type, new() { Index = type, BattleType = (short)type });
            return Hero.MakeHero(new Qel.Shared.Hero { Unit = type, Rank = type - 1 })!;
        })];
        // Starting at -1 shows whether the action was called at all.
        int left = -1;
        new HeroFilter(classes, 0, 0, ranks) { ApplyAction = count => left = count }.ApplyHeroFilter(ref heroes);
        Assert.Equal(expected, heroes.Select(static hero => hero.HeroUnit));
        Assert.Equal(expected.Length, left);
    }

    [Fact]
    public void A_list_opens_as_the_player_left_it()
    {
        new HeroFilter(1, 0, 4, 0).SaveFilter(HeroFilter.HeroDetailFilterKey);
        new HeroFilter(9, 9, 9, 9).SaveFilter(); // has no place
        var filter = new HeroFilter();
        filter.LoadFilter("never stored");
        Assert.Equal([0, 0, 0, 0, 0], filter.GetFilterKeyList());
        filter.LoadFilter(HeroFilter.HeroDetailFilterKey);
        // The filter saved without a key must not have overwritten this one, or nines would stand
        // here.
        Assert.Equal([1, 0, 4, 0, 0], filter.GetFilterKeyList());
        HeroFilter.DeleteFilterKey();
        Assert.Null(QelPlayerPrefs.GetIntList(HeroFilter.HeroDetailFilterKey, null, true, 0));
    }
}
