/*
 * Checks lookups that choose among rows or known players: banners, store products, loading tips
 * and profiles. The table tests write rows around the fixed noon of the clock, some a second to
 * either side, to pin down where a period begins and ends. The profile test fills the manager
 * first and then expects answers without any request being served.
 */
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;

namespace Client.Tests.Player;

public class LookupTests : PlayerWorld
{
    [Fact]
    public void Banners_are_shown_in_their_order_while_they_run()
    {
        Row(1, 2, "-1", "-1");
        Row(2, 1, "2024-05-15 11:59:59", "2024-05-15 12:00:01");
        Row(3, 1, "2024-05-15 12:00:00", "-1");
        Row(4, 1, "-1", "2024-05-15 12:00:00");
        Row(5, 0, "-1", "-1");
        Banner.instance.ListUpBannerTables(BannerType.Lobby);
        // Both limits are exclusive: row 3 begins and row 4 ends at this very second, and neither
        // is shown. Row 5 drops out by its order 0, and the rest are sorted by order, not by
        // index.
        Assert.Equal([2, 1], Banner.instance.GetBannerTables().Select(static row => row.Index));

        Banner.instance.SetParams(TownContents.Store, 3);
        Banner.OnContents(TownContents.Event); // another content: the touch is forgotten
        Assert.Equal(default, Banner.instance.GetParams());

        static void Row(int index, int order, string start, string end) => BannerTable.table_.AddData(index, new()
        {
            Index = index, BannerType = (short)BannerType.Lobby, Order = order, StartTime = start, EndTime = end, LiveCheck = (short)LiveCheck.Live,
        });
    }

    [Fact]
    public void A_store_product_is_the_row_that_is_on_sale()
    {
        Row(1, "-1", "-1"); // a sale without a beginning never begins
        Row(2, "2024-05-01", "2024-05-15 11:59:59");
        Row(3, "2024-05-15 12:00:00", "-1");
        // Here the beginning is inclusive, so row 3 is on sale from this second, while row 2 ended
        // one second ago. The id -1 is no product and finds nothing.
        Assert.Equal((3, null), (TableHelper.GetCashShopTable("gem")?.Index, TableHelper.GetCashShopTable("-1")));

        static void Row(int index, string begin, string end) =>
            CashShopTable.table_.AddData(index, new() { Index = index, ProductID = "gem", SalesBeginDay = begin, SalesEndDay = end, LiveCheck = (short)LiveCheck.Live });
    }

    [Fact]
    public void Loading_tips_fit_the_place_if_there_are_any()
    {
        Assert.Null(TableHelper.GetLoaingTipTable(eScene.battle, DungeonType.Raid));
        foreach (var (index, place) in new[] { (0, TownContents.Raid), (1, TownContents.Lobby), (2, TownContents.Raid) })
            LoaingTipTable.table_.AddData(index, new() { Index = index, Location03 = (short)place });
        // Row 0 names the raid as well but is not chosen. A battle without a tip of its own falls
        // back to the one for the lobby.
        Assert.Equal((2, 1, 1), (Tip(eScene.battle, DungeonType.Raid), Tip(eScene.battle, DungeonType.Infinity), Tip(eScene.lobby, DungeonType.Raid)));

        static int Tip(eScene scene, DungeonType type) => TableHelper.GetLoaingTipTable(scene, type)!.Index;
    }

    [Fact]
    public void Profiles_are_asked_for_once()
    {
        var profiles = UserProfileManager.instance!;
        var found = new List<string>();
        LogIn(new() { Profile = new() { Nickname = "me" } });
        profiles.SetUserProfile(new() { Id = 50, Nickname = "known" });
        // The three ids are the player himself, a profile stored above and one that gets a made-up
        // name. The list is compared without a step in between, so the callbacks have to run at
        // once.
        foreach (long id in new[] { PlayerId, 50, 2147483646 }) profiles.GetUserProfile(id, profile => found.Add(profile.Nickname));
        Assert.Equal(["me", "known", "DummyUser2"], found);
        bool called = false;
        List<Qel.Objects.Chat.ChatMessage> lines = [new(0, new() { FromUserId = 50 }), new(0, new() { FromUserId = PlayerId })];
        profiles.SetUserProfiles(lines, () => called = true);
        // Both senders are known already, so there is nothing to wait for and the callback comes
        // within the call.
        Assert.True(called);
    }
}
