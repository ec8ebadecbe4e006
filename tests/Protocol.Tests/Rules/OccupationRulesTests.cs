/*
 * Checks how members of an occupation group are ranked, by area and overall, and which faction of
 * a shrine is active. In both, the earlier time decides between equal numbers.
 */
using Qel.Shared;

namespace Protocol.Tests.Rules;

public class OccupationRulesTests
{
    static readonly DateTime morning = new(2024, 5, 1, 9, 0, 0);

    /// <summary>
    /// Fills the scores up with zeros to the nine areas and gives all nine the same time, hour
    /// hours after morning.
    /// </summary>
    static OccupationGroupMember Member(long id, int hour, params int[] scores) => new()
    {
        UserId = id,
        Scores = [.. scores, .. new int[9 - scores.Length]],
        Times = [.. Enumerable.Repeat(morning.AddHours(hour), 9)],
    };

    [Fact]
    public void Within_an_area_points_count_and_then_who_had_them_first()
    {
        var group = new OccupationGroup { Members = [Member(1, 1, 100), Member(2, 0, 100), Member(3, 0, 0), Member(4, 0, 200)] };
        // Member 4 leads with 200. Members 1 and 2 both have 100, but member 2 had them an hour
        // earlier and comes second. Member 3 has no points and is given 3 as well, not 4.
        Assert.Equal([3, 2, 3, 1], group.GetAreaRanks(0));
        Assert.Throws<ArgumentOutOfRangeException>(() => group.GetAreaRanks(9));
    }

    [Fact]
    public void Over_all_areas_won_areas_come_before_points()
    {
        // Member 1 has 902 points but leads in one area; member 2 has 10 and leads in two, so
        // member 2 is first.
        var group = new OccupationGroup { Members = [Member(1, 0, 900, 1, 1), Member(2, 0, 0, 5, 5), Member(3, 0)] };
        Assert.Equal([2, 1, 3], group.GetRanks());
    }

    [Theory]
    [InlineData(2, 5, 5, 0, 0)] // the second faction was earlier
    [InlineData(3, 5, 5, 6, 1)]
    [InlineData(0, 0, 0, 0, 0)]
    public void The_faction_with_most_offerings_is_active(int active, params int[] counts)
    {
        var shrine = new Shrine { Counts = [0, 0, 0, 0], Times = [morning, morning, morning, morning] };
        // Factions count from 1 and the array from 0. A higher number offers earlier: faction 1 at
        // 8:00, faction 2 at 7:00, which lets 2 win the tie at 5. Without any offerings the answer
        // is 0, no faction.
        for (int faction = 1; faction <= 4; faction++)
            shrine.Offer(faction, counts[faction - 1], morning.AddHours(-faction));
        Assert.Equal(active, shrine.GetActiveFaction());
    }
}
