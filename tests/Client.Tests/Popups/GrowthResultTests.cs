/*
 * Checks that the growth result window can be left when its hero no longer exists.
 */
using Host;
using Qel.Shared;

namespace Client.Tests.Popups;

public class GrowthResultTests : SampleWorld
{
    [Fact]
    public void The_result_of_a_hero_who_is_gone_can_be_closed()
    {
        bool told = false;
        const long gone = 987654;
        var result = Open<uHeroInfos_GrowthResult>(eUIType.lobby_HeroGrowthResult,
            new Hero_GrowthResultInfo(gone, uHeroInfos_GrowthResult.GrowthType.Transcend, () => told = true));
        // The missing hero is reported with his id, yet Escape must still run the callback, or
        // whoever waits for the result would never go on.
        Assert.Contains(Errors, static e => e.Contains($"{gone}"));
        Press(Key.Escape);
        Assert.Equal((true, false), (told, result != null && result.IsShow));
    }
}
