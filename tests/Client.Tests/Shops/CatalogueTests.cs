/*
 * Checks which goods and menus the shops offer, given rows that the tests write themselves. Sell
 * puts rows into CashShopTable, which is static, so the tests empty it first and call the matching
 * Init method of CashShop once the rows are in. The content shop needs no table: ShopRules.Current
 * gets its rows and the time as arguments.
 */
using Client.Tests.Player;
using Qel.Shared;
using CashShop = Qel.Logics.CashShop;

namespace Client.Tests.Shops;

public class CatalogueTests : PlayerWorld
{
    /// <summary>
    /// Far enough from today that the results do not depend on the day of the run.
    /// </summary>
    private const string Past = "2001-01-01 00:00:00", Future = "2099-01-01 00:00:00";

    /// <summary>
    /// The defaults make a row that is on sale: begun, without an end, live, in both regions and,
    /// as group 0 becomes the index, in a group of its own. A test names only what differs, and can
    /// change the returned row before the shop reads the table.
    /// </summary>
    private static CashShopTable Sell(int index, CashShopType type, int subType = 1, int group = 0, sbyte priority = 1, string from = Past, string until = "-1")
    {
        var row = new CashShopTable
        {
            Index = index, KeyValue = index, GoodsGroup = group > 0 ? group : index, Priority = priority, CashShopType = (short)type, SubType = subType, LiveCheck = 1,
            SalesBeginDay = from, SalesEndDay = until, Region00 = true, Region01 = true,
            WealthType = (short)WealthType.RedDia, GoodsID01 = 1, BuyRestrictType = 4, LimitValue = 1,
        };
        CashShopTable.table_.AddData(index, row);
        return row;
    }

    [Fact]
    public void A_shelf_shows_what_is_on_sale_and_a_better_offer_until_it_is_bought()
    {
        CashShopTable.table_.UnLoad();
        // Rows 1 and 2 share group 7, and 1 hides 2 by its higher priority until its limit of one
        // purchase is used up. Rows 3 to 6 fail by a begin of "-1", a begin to come, an end gone
        // by and the region. Row 8 has not begun either, but its LiveCheck of 3 shows it all the
        // same.
        Sell(1, CashShopType.Dia, group: 7, priority: 2);
        Sell(2, CashShopType.Dia, group: 7);
        Sell(3, CashShopType.Dia, from: "-1");
        Sell(4, CashShopType.Dia, from: Future);
        Sell(5, CashShopType.Dia, until: Past);
        Sell(6, CashShopType.Dia).Region01 = false;
        Sell(8, CashShopType.Dia, from: Future).LiveCheck = 3;
        var shop = CashShop.instance;
        shop.InitCashShopTable();
        Assert.Equal([1, 8], shop.GetShopItemList(CashShopType.Dia).Select(static row => row.Index));
        shop.ResponCashShopStatLis(new() { StatList = [new() { ShopProductId = 1, BuyCount = 1 }] });
        Assert.Equal([2, 8], shop.GetShopItemList(CashShopType.Dia).Select(static row => row.Index));
    }

    [Fact]
    public void Menus_follow_the_sub_types_and_gather_the_packages_that_have_a_popup()
    {
        CashShopTable.table_.UnLoad();
        // Sub type 3 occurs twice but gives one menu, and only 1000 lists its rows, 1 and 3. The
        // menu 0 is there though no row has it, while the -1 of row 5 and the costume's sub type
        // give none.
        foreach (var (index, subType) in new[] { (1, 1000), (2, 3), (3, 1000), (4, 3), (5, -1) }) Sell(index, CashShopType.Package, subType);
        Sell(6, CashShopType.Dia, 2);
        Sell(7, CashShopType.Costume);
        CashShop.instance.OnCleanUp();
        CashShop.instance.InitCashShopMenuList();
        Assert.Equal([(0, ""), (2, ""), (3, ""), (1000, "1,3")],
            CashShop.instance.GetCashShopMenuList().Select(static menu => (menu.SubType, string.Join(',', menu.CashShopIndexList))));
    }

    [Theory]
    [InlineData(LiveCheck.Live, Future, 2)]
    [InlineData(LiveCheck.Close, Past, 2)]
    [InlineData(LiveCheck.Test, Past, 1)]
    [InlineData(LiveCheck.Test, Future, null)] // and hides the row after it
    public void A_content_shop_has_the_goods_of_its_first_row_that_holds(LiveCheck check, string begin, int? current)
    {
        static ShopManageTable Row(int index, LiveCheck check, string begin) =>
            new() { Index = index, LiveCheck = (short)check, ShopScheduleBegin = begin, ShopScheduleEnd = "-1" };
        // The second row holds in every case, so 2 means that the first was passed over, 1 that it
        // was taken, and null that it blocked the second.
        Assert.Equal(current, ShopRules.Current([Row(1, check, begin), Row(2, LiveCheck.Live, Past)], Noon)?.Index);
    }
}
