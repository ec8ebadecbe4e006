/*
 * Runs the server's reward code and the client's in one process and compares them. The first test
 * grants items on the server and applies the rewards on the client; the second draws from boxes on
 * the server and holds the results against the odds that the client lists. The last two put their
 * own rows into the box tables, to check how nested groups are unfolded.
 */
using Qel.Shared;
using Server;
using Server.Features;
using ItemHelper = Qel.Helpers.ItemHelper;

namespace Client.Tests.Items;

/// <summary>The client's side of grants and boxes, held against the server's.</summary>
public class RewardTests : ItemWorld
{
    [Fact]
    public void After_a_grant_of_everything_the_client_owns_what_the_server_has_saved()
    {
        using var realm = new Realm(new() { DataFolder = Folder, PatchFolder = Folder });
        var player = realm.Players.Add();
        player.Own<Server.Account>().User = new() { Profile = new() { Level = 1 } };
        player.Items.Clear();
        // User experience is left out, as it would raise the level and not lie in a stock.
        var prizes = ItemTable.table_.Values.Where(static item => item.Index != ItemCode.UserExp).Select(static item => new Prize(item.Index, 2));
        var rewards = player.Grant([.. prizes, Prize.Unit(107, 4), Prize.Unit(3001)], Reason.None);

        // The client sees only the reward list, never the server's player, so any difference below
        // comes from the list or its handling.
        ItemHelper.ProcessRewards(ItemHelper.GetDeleteDummyItemRewards(rewards), false);
        // Stacks are sorted on both sides because their order may differ; pieces of equipment
        // below must match in order too.
        Assert.Equal(player.Items.Select(static stack => (stack.Id, stack.Count)).Order(), Bag.GetItemListAll()!.Select(static stack => (stack.Id, stack.Count)));
        Assert.Equal(player.Equipment.Select(static piece => (piece.Serial, piece.Evolve)), Bag.GetEquipItemsAll()!.Select(static piece => (piece.Serial, piece.Evolve)));
        Assert.Equal(4, Qel.Logics.Hero.instance.GetHero(player.Heroes[^1].HeroId)!.Evolve);
        Assert.NotNull(Qel.Logics.Spirit.instance.GetSpirit(player.Spirits[^1].SpiritId));
        foreach (var kind in Enum.GetValues<eResrouceType>())
        {
            // A guild's stocks are no player's currency.
            if (Balance.Of(kind) is not { } balance || Currency.Of(ResourceCodes.CodeOf(kind)) is not { } currency) continue;
            bool pushed = currency.Ticket != 0;
            // Currencies with a ticket must stay at 0 here, as the reward list does not change
            // them. The kind is part of the pair so that a failure names the currency.
            Assert.Equal((kind, pushed ? 0 : balance.Get(player.User)), (kind, balance.Get(Record)));
        }
    }

    [Fact]
    public void The_server_draws_what_the_client_lists_and_as_often()
    {
        // The fixed seed makes the draws the same in each run, so the leeway below cannot fail by
        // chance now and then.
        var chance = new Chance(seed: 1);
        foreach (var box in RandomBoxTable.table_.Values)
        {
            var listed = ItemHelper.GetRandomBoxRewards(box, calcProbability: true);
            // With odds, one piece stands for all its variants.
            static (bool, long) Key(bool isUnit, int index) =>
                (isUnit, !isUnit && ItemRules.EquipRowOf(ItemTable.GetData(index)) is { } row ? ItemHelper.GetEquipIgnoreOptionKey(row) : index);
            // Several entries can share a key, such as the variants of one piece, so their chances
            // are summed later.
            var odds = listed.ToLookup(static entry => Key(entry.RewardType == TableType.UnitTable, entry.TableIndex), static entry => entry.probability);
            // Published chances are held to a closer look.
            var (draws, leeway) = TreasureTable.table_.Values.Any(summon => summon.LinkIndex == box.Index) ? (100_000, 0.006) : (2000, 0.05);
            var drawn = chance.Draw(box.Index, draws).CountBy(static prize => Key(prize.IsUnit, prize.Index));
            // A key that is not listed sums to 0, and a rare one, say 30 of 2000 or 0.015, would
            // pass the leeway. The check with Contains catches it.
            Assert.All(drawn, outcome => Assert.True(
                Math.Abs(odds[outcome.Key].Sum() / listed.Sum(static entry => entry.probability) - outcome.Value / (double)draws) < leeway && odds.Contains(outcome.Key),
                $"box {box.Index}: {outcome}"));
            // The entries are still summed in the assertion above, so the list may be cleared only
            // here.
            ItemHelper.ClearRandomBoxRewardList(listed);
        }
    }

    [Fact]
    public void A_plain_listing_merges_rows_and_unfolds_one_level()
    {
        (int Group, TableType Type, int Index, float Share)[] rows =
        [
            (1, TableType.ItemTable, Scroll, 0.5f), (1, TableType.RandomBoxGroup, 2, 0.5f), (1, TableType.UnitTable, 101, 0),
            (2, TableType.ItemTable, Scroll, 0), (2, TableType.RandomBoxGroup, 3, 1), (3, TableType.UnitTable, 101, 1),
        ];
        // The key is the position plus one and serves as Index, so the rows have keys 1 to 6.
        foreach (var (key, row) in rows.Index())
        {
            RandomBoxGroupTable.table_.AddData(key + 1,
                new() { Index = key + 1, GroupID = row.Group, TableType = (short)row.Type, TableIndex = row.Index, Probability = row.Share, Min = 2, SealCheck = true });
        }
        RandomBoxTable.table_.AddData(1, new() { Index = 1, GroupID = 1, SealCheck = (short)SealCheck.PASS });
        // Runs after the rows are added, so that the listings by group can find them.
        Bag.InitRandomBoxGroupTables();
        var item = new ItemTable { TypeValue = 1 };

        // Group 2 holds half the chance and splits it evenly between its two rows, whatever their
        // own shares: Scroll gets 0.5 + 0.25 = 0.75. Group 3 lies one level deeper and stays
        // closed with 0.25, and the unit with no share is left out.
        Assert.Equal([(TableType.ItemTable, Scroll, 0.75f, true), (TableType.RandomBoxGroup, 3, 0.25f, false)],
            ItemHelper.GetRandomBoxRewards(item).Select(static entry => (entry.RewardType, entry.TableIndex, entry.probability, entry.Seal)));
        // Scroll stands in two rows of 2 each. The first list shows 2, the second adds both up to
        // 4.
        Assert.Equal((2, 4), (ItemHelper.GetRandomBoxItemInfoList(item)!.Single().Count, ItemHelper.GetRandomBoxItemInfoListInItemTable(item)!.Single().Count));
    }

    /// <summary>
    /// Group 2 contains itself, so unfolding must remember where it has been or it would never end.
    /// Scroll is expected once.
    /// </summary>
    [Fact]
    public void A_raids_box_whose_group_lies_within_itself_is_listed_once()
    {
        (int Group, TableType Type, int Index)[] rows = [(1, TableType.RandomBoxGroup, 2), (2, TableType.RandomBoxGroup, 2), (2, TableType.ItemTable, Scroll)];
        foreach (var (key, row) in rows.Index())
            RandomBoxGroupTable.table_.AddData(key + 1, new() { Index = key + 1, GroupID = row.Group, TableType = (short)row.Type, TableIndex = row.Index, Probability = 1 });
        RandomBoxTable.table_.AddData(1, new() { Index = 1, GroupID = 1 });
        // Item 77 leads to box 1 through its TypeValue, and the box to group 1.
        ItemTable.table_.AddData(77, new() { Index = 77, TypeValue = 1 });
        Bag.InitRandomBoxGroupTables();
        Assert.Equal([Scroll], uRaidRewardList.GetRandomBoxRewards(77));
    }
}
