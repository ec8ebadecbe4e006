/*
 * Opens town contents through ContentHelper and checks which view becomes current, what is asked
 * of the server and how the way leads back to the town. The constructor writes the table rows and
 * then opens the lobby, so a test starts in the town view and steps frames until the view it waits
 * for is current. Server answers are given by hand in the middle of a transition. Asked empties
 * the list of requests as it reads it, so the order in which a test asks and answers matters.
 */
using Halvex;
using Qel.Helpers;
using Qel.Logics;
using Qel.Scene;
using Qel.Shared;

namespace Client.Tests.Player;

public class NavigationTests : Lobby.LobbyWorld
{
    /// <summary>
    /// Row is the index under which the constructor adds a table row. The two contents with 0 get
    /// none and must open without it.
    /// </summary>
    private static readonly Dictionary<TownContents, (int Row, eMainViewType View)> ways = new()
    {
        [TownContents.Gacha] = (1001, eMainViewType.GachaView),
        [TownContents.DailyDungeon] = (1006, eMainViewType.WeeklyDungeonView),
        [TownContents.Pub] = (1011, eMainViewType.PubView),
        [TownContents.Raid] = (1012, eMainViewType.RaidView),
        [TownContents.BreakInTime] = (1016, eMainViewType.BreakInTimeView),
        [TownContents.HeroInfo] = (1018, eMainViewType.HeroInfoView),
        [TownContents.Inventory] = (1019, eMainViewType.InventoryView),
        [TownContents.Market] = (1020, eMainViewType.MarketView),
        [TownContents.Friend] = (1021, eMainViewType.FriendView),
        [TownContents.Collection] = (1022, eMainViewType.IllustratedBookView),
        [TownContents.Knightage] = (1026, eMainViewType.KnightView),
        [TownContents.Subjugation] = (1037, eMainViewType.SubjugationView),
        [TownContents.Guild] = (1008, eMainViewType.GuildView),
        [TownContents.GrandArena] = (1038, eMainViewType.BattleEntryView_GrandArena),
        [TownContents.Challenge] = (0, eMainViewType.LobbyChallengeView),
        [TownContents.Adventure] = (0, eMainViewType.ChapterView),
    };

    private static eMainViewType View => Views.current;

    public NavigationTests()
    {
        // The rows have to be there before the lobby opens. NeedDungeon -1 ties a content to no
        // dungeon.
        foreach (var (content, (row, _)) in ways)
            if (row > 0) TownContentsTable.table_.AddData(row, new() { Index = row, TownContents = (short)content, NeedDungeon = -1, OpenFlag = true });
        OpenLobby();
    }

    /// <summary>
    /// Waits for the view to become current and then for the lobby to settle, so that the next step
    /// doesn't start inside a running transition.
    /// </summary>
    private static void Arrive(eMainViewType view)
    {
        StepUntil(() => View == view);
        Settle();
    }

    /// <summary>
    /// Visits the contents one after another in the same lobby, so whatever a visit leaves behind,
    /// such as a running transition, would stop the next one.
    /// </summary>
    [Fact]
    public void Each_content_leads_to_its_view_and_home_again()
    {
        foreach (var (content, (_, view)) in ways)
        {
            ContentHelper.OpenContens(content, null);
            // The guild view comes only after this answer, so it has to be given before the wait
            // below. GuildNoUser stands for a player without a guild.
            if (view == eMainViewType.GuildView) Answer(Assert.Single(Asked<GuildIGetInfoReq>()), new GuildIGetInfoResp { ResultCode = ResultCode.GuildNoUser });
            StepUntil(() => View == view);
            // Contents that send no such request give an empty list, and the loop does nothing.
            foreach (var request in Asked<WeeklyDungeonReq>()) Answer(request, new WeeklyDungeonResp { Result = true });
            // Those that nobody answers here lead home by themselves.
            StepUntil(static () => !Views.transaction && !Qel.Flag.IsOn(eFlag.chapter_entering), 0.5f);
            // OnHome is called only if the town isn't current already, because the left side
            // decides first.
            Assert.True(View == eMainViewType.TownView || ContentHelper.OnHome());
            Arrive(eMainViewType.TownView);
        }
        // Requests are given up by the real clock, which the test doesn't wait for.
        WaitForEvent.ExpireAll();
        // Takes in what the expiry has posted, so that the lobby can go on to its next request.
        Deliver();
        // A lobby that hasn't learnt the seasons then asks for that of occupation.
        StepUntil(() => Asked<PvPSeasonReq>().Count > 0);
        WaitForEvent.ExpireAll();
        Deliver();
        // A block that was taken for a request and not given back would keep the count above zero
        // and fail the test here.
        StepUntil(static () => UIBlocking.BlockCount == 0);
    }

    /// <summary>
    /// Both contents are opened without a table row. The OccupyPVP mark is gone afterwards while
    /// the raid mark, set in the same way, stays, so a visit clears only its own mark. Text 9999
    /// shows that the player was told something.
    /// </summary>
    [Fact]
    public void A_visited_content_is_no_longer_new()
    {
        Notification.instance.SetContentsNoti(eNotificationType.OccupyPVP_MenuOpen, true);
        Notification.instance.SetContentsNoti(eNotificationType.Raid_MenuOpen, true);
        ContentHelper.OpenContens(TownContents.PVP, null);
        ContentHelper.OpenContens(TownContents.GuildTerritory, null);
        Assert.Equal((false, true), (Notification.CheckMenuOpen(eNotificationType.OccupyPVP_MenuOpen), Notification.CheckMenuOpen(eNotificationType.Raid_MenuOpen)));
        Assert.Contains(9999, Told());
    }

    /// <summary>
    /// The second list is asked for even if the first was refused, but the view opens only when
    /// both were granted; otherwise the town stays.
    /// </summary>
    [Theory, InlineData(false), InlineData(true)]
    public void Achievements_open_only_with_both_of_their_lists(bool granted)
    {
        TownContentsTable.table_.AddData(1014, new() { Index = 1014, TownContents = (short)TownContents.Achivement, NeedDungeon = -1, OpenFlag = true });
        ContentHelper.OnAchievement();
        var first = Assert.Single(Asked<AchievementRecordReq>());
        // Posted by hand, since Answer would empty the request list after delivery and lose the
        // inventory request that follows from this response.
        new AchievementRecordResp { Result = granted }.InResponseOf(first).Post();
        Answer(Assert.Single(Asked<AchievementInventoryReq>()), new AchievementInventoryResp { Result = true });
        Settle();
        Assert.Equal(granted ? eMainViewType.AchievementView : eMainViewType.TownView, View);
    }

    [Fact]
    public void An_open_shop_only_changes_its_tab()
    {
        // No tab has this index, so -1 further down proves that opening the shop sent no message.
        int tab = -1;
        QelNotify.Lobby.ChangeShopMainContentsType.Regist(message => tab = ((QelNotify.Lobby.ChangeShopMainContentsType)message).index);
        TownContentsTable.table_.AddData(1032, new() { Index = 1032, TownContents = (short)TownContents.CashShop, NeedDungeon = -1, OpenFlag = true });
        ContentHelper.OnCashShop();
        Arrive(eMainViewType.GachaView);
        Assert.Equal(-1, tab);
        ContentHelper.OnGachaShop();
        // With the shop already open, the second call sends tab 1 and starts no transition.
        Assert.Equal((1, false), (tab, Scene.currentScene!.viewSystem!.transaction));
    }

    /// <summary>
    /// The reservation alone moves nothing, as five frames in the town show. The change to the raid
    /// then sets it off, and the pub is where the player ends up.
    /// </summary>
    [Fact]
    public void A_reserved_content_opens_after_the_next_view()
    {
        ContentHelper.GoToContent(eContentType.BarMission);
        Step(5);
        Assert.Equal(eMainViewType.TownView, View);
        ContentHelper.OnRaid();
        StepUntil(static () => View == eMainViewType.PubView);
    }

    [Fact]
    public void The_end_of_a_season_leads_home()
    {
        ContentHelper.OnRaid();
        Arrive(eMainViewType.RaidView);
        // Runs as a coroutine of its own beside the test, which is why the arrival is awaited
        // below.
        Qel.CoroutineSystem.Play(ContentHelper.CoViewChange(eMainViewType.TownView, null));
        Arrive(eMainViewType.TownView);
        StepUntil(static () => UIBlocking.BlockCount == 0);
    }
}
