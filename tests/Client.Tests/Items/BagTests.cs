using Qel.Consts;
using Qel.Shared;
using static Qel.Events.Item.ItemEventType;
using ItemHelper = Qel.Helpers.ItemHelper;

namespace Client.Tests.Items;

public class BagTests : ItemWorld
{
    [Fact]
    public void A_stack_keeps_its_first_seal_and_ends_with_its_last_item()
    {
        Bag.AddItem(Scroll, 2, false, false);
        Bag.AddItem(Scroll, 3, true, false);
        Bag.AddItem(777_777, 1, false, true);
        Assert.True(Bag.GetItemListAll() is [{ Count: 5, Seal: false }]);
        Assert.True(Bag.RemoveItem(Scroll, 7));
        Assert.False(Bag.RemoveItem(Scroll, 1));
        Assert.Equal([AddItem, UpdateItem, RemoveItem], Heard);
    }

    [Fact]
    public void Stones_of_one_code_share_a_place_and_empty_stacks_and_costumes_take_none()
    {
        foreach (var (serial, code) in new[] { WeaponStone, WeaponStone, WeaponStone + 1, Sword, Sword }.Index()) Own(code, serial + 1);
        Bag.AddItems([new() { Id = Scroll, Count = 0 }, new() { Id = 41013 }, new() { Id = ItemCode.SelectHeroSummon }, new() { Id = ItemCode.LegendSummon }]);
        Assert.Equal(5, Bag.GetItemTotalListAllCount());

        for (int serial = 6; serial < ItemConst.ItemInvenMax; serial++) Own(Sword, serial);
        Assert.False(Bag.CheckInventoryFull());
        Own(Sword, 1000);
        Assert.True(Bag.CheckInventoryFull());
        Bag.OnEquipItemInventory([new() { Id = Scroll, Serial = 1 }, new() { Id = Sword, Serial = 2 }, new() { Id = Sword, Serial = 2 }]);
        Assert.Single(Bag.GetEquipItemsAll()!);
    }

    [Fact]
    public void A_price_is_taken_whole_or_not_at_all()
    {
        var price = new UnitGrowthTable { ItemIndex1 = ItemCode.Gold, ItemCount1 = 100, ItemIndex2 = Scroll, ItemCount2 = 2, ItemIndex4 = ItemCode.Gold, ItemCount4 = 50 };
        Record.GameMoney = 100;
        Bag.AddItem(Scroll, 1, false, false);
        Assert.Equal(6, Bag.CheckHaveItems(Bag.GetCostItemList(price, 1)));
        Record.GameMoney = 160;
        Bag.ProcessCostTable(price);
        Assert.Equal(160, Me.Gold);
        Bag.AddItem(Scroll, 1, false, false);
        Bag.ProcessCostTable(price);
        Assert.Equal((10, null), (Me.Gold, Bag.GetItem(Scroll)));
        Assert.False(Bag.SpendItems([]));
    }

    [Fact]
    public void Uses_add_up_until_they_are_cleared()
    {
        for (int use = 0; use < 2; use++) Bag.SetRewards(new() { GameMoney = 300, UserExp = 9, Items = [new() { Id = Scroll, Count = 5 }], EquipItems = [new() { Id = Sword }] });
        Assert.Equal((2, 0), (Bag.RewardsCount, Bag.GetRewards()!.UserExp));
        Assert.Equal([(ItemCode.Gold, 600), (Scroll, 10), (Sword, 1), (Sword, 1)],
            ItemHelper.ConvertToItemInfos(Bag.GetRewards()).Select(static info => (info.ItemTable!.Index, info.Count)));
        Bag.ClearRewards();
        Assert.Empty(ItemHelper.ConvertToItemInfos(Bag.GetRewards()));
    }

    [Fact]
    public void A_piece_tells_its_values_and_previews_a_level_up()
    {
        var (sword, ore) = (Own(Sword, 1), Own(1301, 2));
        float Grown(float value, int rate, int steps) => value * (1 + StatusTable.GetData(rate).Value * steps);
        Assert.Equal(Grown(sword.GetOptionTable(1)!.Star3_Value, 10, 4), sword.GetExtraStatusValue(sword.GetExtraStatusType(1)));
        Assert.Equal((2, 0f), (sword.GetExtraStatusCount(), sword.GetExtraStatusValue(2)));

        int Need(int grade) => EquipUpgradeRules.GetExpInfo(EquipUpgradeType.HeroEquip_Upgrade, grade, sword.ItemTier, sword.Evolve);
        sword.GainDummyExp(ore.Serial, out int exp);
        sword.GainDummyExp(Need(0) + Need(1) - exp);
        Assert.Equal((2, 0, Grown(55, 9, 2)), (sword.Upgrade, sword.RealUpgrade, sword.GetBaseStatusValue()));
        sword.GainDummyExp(100_000_000);
        Assert.Equal(ItemConst.MaxUpgrade, sword.Upgrade);
        sword.ResetDummyInfo();
        Assert.Equal((0, 0), (sword.Upgrade, sword.Exp));
    }

    [Fact]
    public void A_dungeon_lists_its_first_reward_before_gold_and_drops()
    {
        var drop = new DungeonDropTable { FirstWinItemIndex = ItemCode.Dia, FirstWinItemCount = 30, GoldMax = 70, EventItem = 12001, WinItemIndex01 = Scroll, WinItemIndex05 = Sword };
        Assert.Equal([(ItemCode.Dia, 30), (ItemCode.Gold, 70), (Scroll, 1), (Sword, 1)],
            ItemHelper.GetDungeonRewardItemList(DungeonTable.GetData(10101), drop).Select(static info => (info.ItemTable!.Index, info.Count)));
    }
}
