/*
 * Tests shop products against one shared purchase made at noon: when they can be bought again,
 * when they pay out, and which of them a region is offered. The time is passed in as an argument,
 * so a case picks its day by adding to Noon.
 */
using Qel.Shared;

namespace Client.Tests.Player;

public class CashShopTests : PlayerWorld
{
    /// <summary>
    /// One purchase with a cycle of ten days and three rewards taken. The zero and the gap in
    /// Unrewarded are there to be skipped when the list is read.
    /// </summary>
    private static readonly CashShopProductStat bought = new()
    {
        BuyCount = 1, BuyCycleStartTime = Noon, BuyCycleEndTime = Noon.AddDays(10), BuyTime = Noon, RewardCount = 3, Unrewarded = "3,0,,12",
    };

    [Theory]
    [InlineData(PackageItemType.None, BuyRestrictType.None, BuyCondition.None, 0, true)]
    [InlineData(PackageItemType.None, BuyRestrictType.Daily, BuyCondition.None, 9, false)]
    [InlineData(PackageItemType.None, BuyRestrictType.Daily, BuyCondition.None, 10, true)] // the cycle is over
    [InlineData(PackageItemType.Flat_7Days, BuyRestrictType.None, BuyCondition.None, 6, false)]
    [InlineData(PackageItemType.Flat_7Days, BuyRestrictType.None, BuyCondition.None, 7, true)]
    [InlineData(PackageItemType.None, BuyRestrictType.None, BuyCondition.NewAccount, 2, true)]
    [InlineData(PackageItemType.None, BuyRestrictType.None, BuyCondition.NewAccount, 3, false)]
    [InlineData(PackageItemType.EnergyPackage, BuyRestrictType.None, BuyCondition.None, 0, false)] // not offered
    public void What_was_bought_can_be_bought_again_when_its_time_has_come(PackageItemType type, BuyRestrictType restriction, BuyCondition condition, int days, bool can)
    {
        // LimitValue 1 equals the one purchase made, so a daily limit is used up until the cycle
        // ends, with day 10 itself already free. A flat package blocks for its own length even
        // without a restriction. ConditionValue 3 admits a new account on day 2 but no longer on
        // day 3.
        var row = new CashShopTable
        {
            PackageItemType = (short)type, BuyRestrictType = (short)restriction, LimitValue = 1, BuyCondition = (short)condition, ConditionValue = 3,
        };
        Assert.Equal(can, new CashShopProduct(row, bought).CanBuy(Noon.AddDays(days)));
    }

    [Fact]
    public void Packages_pay_out_day_by_day_or_step_by_step()
    {
        var flat = new CashShopProduct(new() { PackageItemType = (short)PackageItemType.Flat_14Day, BuyRestrictType = 1 }, bought) { MaxRewardCount = 14 };
        // Three rewards cover days 0 to 2, so the fourth falls due on day 3.
        Assert.Equal((false, true), (flat.CanReward(Noon.AddDays(2), 0, null), flat.CanReward(Noon.AddDays(3), 0, null)));
        Assert.Equal([3, 12], flat.GetUnrewared());
        var pass = new CashShopProduct(new() { PackageItemType = (short)PackageItemType.Pass }, bought) { MaxRewardCount = 14 };
        var steps = new PssPackageRewardCondition();
        // A pass pays by step instead of by day: 12 is among the unrewarded steps and 2 is not.
        Assert.Equal((true, false), (pass.CanReward(Noon, 12, steps), pass.CanReward(Noon, 2, steps)));
        // The pattern includes the comma that has to go with the number, behind the first entry or
        // before the last. Whole entries are compared, so 2 is not found inside 12.
        Assert.Equal(("3,", ",12", "7", ""), (PssPackageRewardCondition.GetPattern("3,12", "3"), PssPackageRewardCondition.GetPattern("3,12", "12"),
            PssPackageRewardCondition.GetPattern("7", "7"), PssPackageRewardCondition.GetPattern("3,12", "2")));
    }

    [Fact]
    public void A_region_gets_the_products_that_are_whole()
    {
        CashShopTable Row(int index, string product, int goods, bool here = true) =>
            new() { Index = index, ProductID = product, GoodsID01 = goods, WealthType = (short)WealthType.Cash, Region00 = here };
        // Row 1 is not sold here, row 3 has the product id 0 and row 4 has no goods. Row 2 remains
        // and gets its BuyCount of 5 from the record whose ShopProductId equals its Index.
        var products = CashShopProductStatExtensions.GetCashShopProduct([new() { ShopProductId = 2, BuyCount = 5 }],
            [Row(1, "a", 1, here: false), Row(2, "b", 1), Row(3, "0", 1), Row(4, "d", 0)], [], 0, Noon);
        Assert.Equal((2, 5), (Assert.Single(products).CashShopIndex, products[0].BuyCount));
    }
}
