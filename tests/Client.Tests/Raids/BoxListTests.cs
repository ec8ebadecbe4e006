/*
 * Checks that listing the prizes of a random box comes to an end when a group contains itself.
 */
using Client.Tests.Player;
using Qel.Shared;

namespace Client.Tests.Raids;

public class BoxListTests : PlayerWorld
{
    [Fact]
    public void A_group_that_lies_within_itself_is_listed_once()
    {
        const int Box = 1, Prize = 2, Group = 5;
        ItemTable.table_.AddData(Box, new() { Index = Box, TypeValue = Box });
        ItemTable.table_.AddData(Prize, new() { Index = Prize });
        RandomBoxTable.table_.AddData(Box, new() { Index = Box, GroupID = Group });
        RandomBoxGroupTable[] rows =
        [
            new() { Index = Group, GroupID = Group, TableType = (short)TableType.RandomBoxGroup, TableIndex = Group, Probability = 50 },
            new() { Index = Group + 1, GroupID = Group, TableType = (short)TableType.ItemTable, TableIndex = Prize, Probability = 50 },
        ];
        foreach (var row in rows) RandomBoxGroupTable.table_.AddData(row.Index, row);
        // Must follow the rows, because the groups are built from the table.
        Qel.Logics.Item.instance.InitRandomBoxGroupTables();
        Assert.Equal([Prize], uRaidRewardList.GetRandomBoxRewards(Box));
    }
}
