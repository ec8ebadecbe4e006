/*
 * Checks how PvPPlayer lays out an opponent's heroes from a record whose positions may be missing
 * or unreadable.
 */
using Client.Tests.Player;
using Qel.Objects;
using Qel.Shared;

namespace Client.Tests.PvP;

public class OpponentTests : PlayerWorld
{
    /// <summary>
    /// Without positions there are nine slots and BattleHeroIdx places the hero. Otherwise the list
    /// sets the count, and 0, unknown ids and text leave a slot empty.
    /// </summary>
    [Theory]
    [InlineData("", 9, 1)]
    [InlineData("0,101,0", 3, 1)]
    [InlineData("0,0,0,7,x", 5, -1)]
    public void Slots_that_a_record_lacks_are_empty(string positions, int slots, int taken)
    {
        LoadTables();
        var hero = new HeroProfile { HeroId = 101, Unit = UnitTable.table_.Values.First(static unit => unit.eType == UnitType.Hero).Index, Level = 1, Evolve = 1, BattleHeroIdx = 1 };
        var opponent = new PvPPlayer(new OccupyPvPMatchingInfo { HeroPositions = positions, HeroProfiles = [new(), hero] });
        Assert.Equal((slots, taken), (opponent.Heroes.Count, opponent.Heroes.FindIndex(static member => member is not null)));
    }
}
