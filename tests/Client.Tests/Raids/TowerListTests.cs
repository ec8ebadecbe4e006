/*
 * Checks which zone of the tower the raid list selects from the last floor that the player has
 * cleared.
 */
using Client.Tests.Net;
using Qel.Logics;
using Qel.Shared;

namespace Client.Tests.Raids;

public class TowerListTests : RequestWorld
{
    /// <summary>
    /// Nothing cleared gives the first zone, the end of a zone the next one, and the top floor the
    /// last.
    /// </summary>
    [Theory]
    [InlineData(0, 8001), InlineData(900110, 8002), InlineData(900910, 8009)]
    public void The_zone_with_the_next_floor_is_chosen_and_of_a_finished_tower_the_last(int lastFloor, int zone)
    {
        LoadTables();
        Me.LastClearInfinity = lastFloor;
        var list = UIManager.CreateUIObject<uRaidList>(null)!;
        list.Show();
        list.Init(DungeonType.Infinity);
        Step(3);
        Assert.Equal(zone, Dungeon.instance.SelectInfinityZone);
    }
}
