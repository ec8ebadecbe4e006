/*
 * Sends the player through the views of the lobby and checks where he ends up, which window is
 * open and what bar, background, offers and music do. Simple views are reached with Go; where an
 * answer of the server decides, the test starts the change with Scene.ChangeView, steps until the
 * request is out, and answers or keeps silent. A view that can't be shown leads to another one,
 * mostly the town, so many tests compare Views.current with the view expected. Server messages,
 * tables and managers are set up by the test itself.
 */
using Qel.Scene;
using Qel.Shared;
using Qel.View;
using Qel.View.Action;
using QelNotify;
using QelNotify.Lobby;
using static eMainViewType;
using static eUIType;
using eInfoType = uUserBaseInfo.eInfoType;

namespace Client.Tests.Lobby;

/// <summary>Each view of the lobby opens its window, sets the bar and the background, and leaves nothing behind.</summary>
public class ViewTests : LobbyWorld
{
    /// <summary>
    /// Left is put on the bar before each view, so a row that expects Left says that the view
    /// doesn't touch the bar.
    /// </summary>
    private const eInfoType Usual = uUserBaseInfo.Usual, Left = eInfoType.Setting; // what the bar shows before

    /// <summary>
    /// Given holds what the window should receive. A string is also handed to the view, which
    /// passes it on; a DungeonType is not, because the view has to supply it itself. That is how
    /// the three views that share lobby_Raid are told apart.
    /// </summary>
    private static readonly (eMainViewType View, eUIType Window, object? Given, eInfoType Bar, bool Background)[] views =
    [
        (LobbyChallengeView, lobby_Challenge, null, Usual, true),
        (LobbyCompetitionView, lobby_Competition, null, Usual, true),
        (HeroListView, lobby_HeroList, null, Usual, false),
        (ChapterView, lobby_WorldChapter, null, Usual, true),
        (GachaMenuView, lobby_Gacha_Menu, null, Usual, true),
        (GachaView, lobby_CashShop, "goods", Left, false),
        (RaidView, lobby_Raid, DungeonType.Raid, (eInfoType)29436288, false),
        (SubjugationView, lobby_Raid, DungeonType.Subjugation, Usual, false),
        (InfinityView, lobby_Raid, DungeonType.Infinity, Usual, false),
        (BreakInTimeView, lobby_BreakInTime_Menu, null, Usual, true),
        (IllustratedBookView, lobby_IllustratedbookPopup, null, Usual, true),
        (IllustratedBookView, lobby_Illustratedbook, "page", Usual, true),
        (KnightView, lobby_BattleEntry_Knightage, null, Usual, true),
        (GuildView, lobby_Guild, null, Left, true),
        (FriendView, lobby_FriendMain, null, (eInfoType)4303232, true),
        (ContentsShopView, lobby_ContentsShop, "goods", Left, false),
        (InventoryView, lobby_Inventory, null, Left, true),
        (eMainViewType.DisassembleResultView, lobby_HeroDisassembleResult, "dust", eInfoType.None, false),
        (CashShopView, lobby_CashShop, "goods", Left, false),
        (CostumeShopView, lobby_CostumeShop, "goods", Left, false),
        (MarketView, lobby_Market_Main, null, Left, false),
        (WorldRaidView, lobby_WorldRaid, null, (eInfoType)146876800, false),
        (GuildWarView, lobby_GuildWar, null, (eInfoType)541141376, false),
        (eMainViewType.AchievementView, lobby_Achievement, null, Left, false),
        (MasteryView, lobby_Mastery, "skill", Left, false),
        (CostumeRouletteView, lobby_Costume_Roulette, null, Left, true),
        (MazeDifficulView, lobby_MazeDifficulty, null, Left, true),
        (MazeView, lobby_Maze, null, (eInfoType)4270464, false),
        (GuildWarFieldView, lobby_guildWarBattleField, null, (eInfoType)541141376, false),
        (HeroInfoView, lobby_HeroDetails, null, Usual, false),
        (HeroBookView, lobby_HeroDetails, null, Usual, false),
        (SpiritInfoView, lobby_SpiritInfos, null, Usual, false),
    ];

    [Fact]
    public void Each_view_opens_its_window_and_closes_it()
    {
        OpenLobby();
        foreach (var (view, window, given, bar, background) in views)
        {
            // Without this the mask of the previous row could pass for the one this view should
            // set.
            uUserBaseInfo.Change(Left);
            Go(view, given is string ? given : null);
            // Only the empty windows tell what they were given; the real ones show it in their journeys.
            Assert.Equal((view, true, given), (Views.current, IsOpen(window), Given.GetValueOrDefault(window, given)));
            // Where the view leaves the bar alone, a real window sets it.
            if (bar != Left || Given.ContainsKey(window)) Assert.Equal((view, bar), (view, UIManager.GetUI<uUserBaseInfo>(lobby_Userinfo)!.ShowFlag));
            Assert.Equal(background, Views.currentViewAction!.IsActiveBG);
            // The market asks for its list on entry; Assert.Single also fails when it asks twice.
            if (view == MarketView) Answer(Assert.Single(Asked<AuctionSearchListReq>()), new AuctionSearchListResp { Result = true });
            // Going home after each row makes the next one open its window anew, which matters
            // where rows share one, such as GachaView and CashShopView.
            Go(eMainViewType.TownView);
            Assert.Equal((view, false), (view, IsOpen(window)));
        }
        // Checked once after the whole round, so a block that one view forgot to release shows up
        // here.
        Assert.Equal(0, UIBlocking.BlockCount);
        // Exceptions that were only logged would otherwise pass unnoticed.
        Assert.DoesNotContain(Errors, static e => e.Contains("Exception", StringComparison.Ordinal));
    }

    [Fact]
    public void Offers_come_with_the_views_that_have_some()
    {
        const string Line = "Information: Placement : ";
        OpenLobby();
        // The order of rows counts, as there is no trip home in between and the log is emptied
        // just before each change. What a view logs on leaving falls into the next row: the market
        // comes right after the cash shop, so its row begins with ExitStore. An empty text means
        // that no offer is logged.
        foreach (var (view, offers) in (ReadOnlySpan<(eMainViewType, string)>)
        [
            (ChapterView, "EnterCampaign"), (GachaMenuView, "EnterSummon"), (IllustratedBookView, "EnterCharacterBook"), (FormationView, "EnterSetHero"),
            (GuildView, "EnterGuild"), (ContentsShopView, "EnterContentStore"), (InventoryView, "EnterBag"), (SubjugationView, "EnterSubjugation"),
            (InfinityView, ""), (MazeDifficulView, "EnterDavorav EnterPVE"), (HeroInfoView, "EnterHero"), (SpiritInfoView, "EnterDivine"), (HeroBookView, "EnterHero"),
            (CashShopView, Qel.Logics.Account.instance.IsGuest ? "GuestEnterStore EnterStore1 EnterStore2" : "EnterStore1 EnterStore2"),
            (MarketView, "ExitStore EnterTrademarket"),
        ])
        {
            Logged.Clear();
            Go(view);
            Assert.Equal((view, offers), (view, string.Join(' ', Logged.Where(static l => l.StartsWith(Line, StringComparison.Ordinal)).Select(static l => l[Line.Length..]))));
        }
    }

    [Theory]
    [InlineData(true, WeeklyDungeonView)]
    [InlineData(false, eMainViewType.TownView)]
    public void The_answer_about_the_week_decides_at_once_where_the_player_is(bool granted, eMainViewType view)
    {
        OpenLobby();
        // Only starts the change, because the answer is what decides between the view and the
        // town.
        Scene.ChangeView(WeeklyDungeonView);
        Step(10);
        Answer(Assert.Single(Asked<WeeklyDungeonReq>()), new WeeklyDungeonResp { Result = granted });
        Step(60);
        Assert.Equal((view, granted), (Views.current, IsOpen(lobby_WeeklyDungeon)));
    }

    [Theory]
    [InlineData(true, GuildRaidView)]
    [InlineData(false, eMainViewType.TownView)]
    public void A_guild_raids_only_while_its_raids_are_open(bool open, eMainViewType view)
    {
        // The flag of this row is what closes the raids; the guild itself is there in both cases,
        // so its absence can't be the reason for ending up in the town.
        TownContentsTable.table_.AddData(1, new() { Index = 1, TownContents = (short)TownContents.GuildRaid, NeedDungeon = -1, OpenFlag = open });
        OpenLobby();
        Qel.Logics.Guild.instance.MyGuildRecord = new();
        Scene.ChangeView(GuildRaidView);
        Step(10);
        // With closed raids no answer is given, and the player must come home without one.
        if (open) Answer(Assert.Single(Asked<GuildRaidStatusReq>()), new GuildRaidStatusResp { Result = true });
        Settle();
        Assert.Equal((view, open), (Views.current, IsOpen(lobby_Raid)));
        if (open) Assert.Equal((eInfoType)1573248, UIManager.GetUI<uUserBaseInfo>(lobby_Userinfo)!.ShowFlag);
    }

    [Fact]
    public void Before_a_match_the_arena_has_an_editor_of_its_own_which_goes_with_the_view()
    {
        OpenLobby();
        // Type and mode have to be set before the view is entered, as together they choose the
        // arena's window in place of the usual one.
        Qel.Logics.Dungeon.instance.battleDungeonType_ = DungeonType.GrandArena;
        Qel.Logics.Arena.instance.CurrentMode = Qel.Logics.Arena.Mode.Ready;
        Go(FormationView);
        Assert.Equal((true, false), (IsOpen(lobby_BattleEntry_Formation_Arena), IsOpen(lobby_BattleEntry_Formation)));
        Go(eMainViewType.TownView);
        Assert.False(IsOpen(lobby_BattleEntry_Formation_Arena));
    }

    [Fact]
    public void Views_that_need_an_answer_wait_for_it_or_lead_home()
    {
        OpenLobby();
        PubTable.table_.AddData(1, new() { Index = 1, Heroes = 1 });
        // The view is later opened with the same 2 that the mission is stored under, and with a
        // mission found there the details open beside the main window.
        Qel.Logics.PubMission.instance.SetMission(2, new() { Id = 1, GroupId = 3 });
        Scene.ChangeView(PubView, 2);
        Step(20);
        Assert.False(IsOpen(lobby_QuestMain));
        // An event of the wrong kind must not count as the awaited list.
        Tell(PubMissionEvent.EventType.MissionEnd);
        Step(20);
        Assert.False(IsOpen(lobby_QuestMain));
        Tell(PubMissionEvent.EventType.MissionList);
        Settle();
        Assert.Equal((PubView, true, true), (Views.current, IsOpen(lobby_QuestMain), IsOpen(lobby_QuestDetails)));

        // Nobody answers this request. The view does become the current one at first and then
        // gives up by itself, which is why the test waits for both states in turn.
        Scene.ChangeView(WeeklyDungeonView);
        StepUntil(static () => Views.current == WeeklyDungeonView);
        StepUntil(static () => Views.current == eMainViewType.TownView, 0.5f);
        Settle();
        Assert.False(IsOpen(lobby_WeeklyDungeon));

        Go(GuildRaidView); // without a guild nobody is asked
        Assert.Equal((eMainViewType.TownView, false), (Views.current, IsOpen(lobby_Raid)));
    }

    /// <summary>
    /// The kind is written to the shared instance before the broadcast, since the listeners read it
    /// from there.
    /// </summary>
    private static void Tell(PubMissionEvent.EventType what)
    {
        PubMissionEvent.TempInstance.eventType = what;
        PubMissionEvent.TempInstance.BroadCast();
    }

    [Fact]
    public void What_isnt_built_yet_says_so_and_leaves_the_player_where_he_can_go_on()
    {
        // The table of windows is static, so the entry is kept and put back in the finally block,
        // even after a failed assertion; otherwise later tests would meet a guild war without a
        // window.
        var built = UILoadInfo.uiParam[lobby_GuildWar];
        UILoadInfo.uiParam[lobby_GuildWar] = new("uis/unbuilt");
        try
        {
            OpenLobby(GuildWarView); // as after a battle
            Assert.Equal(eMainViewType.TownView, Views.current);
            Assert.Contains(9999, Told());
            // The same from within the town. The first message was taken out by Told, so the
            // second 9999 must come from this attempt.
            Go(GuildWarView);
            Assert.Equal(eMainViewType.TownView, Views.current);
            Assert.Contains(9999, Told());
        }
        finally { UILoadInfo.uiParam[lobby_GuildWar] = built; }
    }

    [Fact]
    public void A_ticket_leads_to_its_window_and_none_to_the_inventory()
    {
        // The inventory needs an open row without a stage, because the ticket without an item ends
        // there.
        TownContentsTable.table_.AddData(1019, new() { Index = 1019, TownContents = (short)TownContents.Inventory, NeedDungeon = -1, OpenFlag = true });
        OpenLobby();
        var tickets = SelectTicket.Param.Pop();
        tickets.itemtable = new();
        Go(SelectTicketView, tickets);
        Assert.Equal((SelectTicketView, true), (Views.current, IsOpen(lobby_SelectTicket)));
        Go(SelectTicketView, null);
        Go(eMainViewType.TownView);
        // This ticket has no itemtable set, so there is nothing to select from and the view hands
        // over to the inventory.
        Go(SelectTicketView, SelectTicket.Param.Pop());
        Assert.Equal(InventoryView, Views.current);
    }

    [Fact]
    public void Who_is_presented_must_be_named()
    {
        OpenLobby();
        Go(HeroRewardView, 101);
        Assert.Equal(HeroRewardView, Views.current);
        Go(HeroRewardDirectView, new HeroRewardDirect.Param(1, new()));
        Assert.Equal(HeroRewardDirectView, Views.current);
        // The same view as in the first step, now without a unit, so only the missing argument can
        // send the player home.
        Go(HeroRewardView);
        Assert.Equal(eMainViewType.TownView, Views.current);
    }

    [Fact]
    public void The_air_of_the_lobby_is_heard_beside_heroes_and_in_the_town()
    {
        OpenLobby();
        string heard = "";
        // Writes one sign for each message, so comparing with a single "+" or "-" also proves that
        // the music was told just once. Registered before the loop, as a listener per round would
        // double the signs.
        QelNotify.Battle.BGM_Play.Regist(message => heard += ((QelNotify.Battle.BGM_Play)message).isPlay ? "+" : "-");
        foreach (var view in (ReadOnlySpan<eMainViewType>)[HeroInfoView, SpiritInfoView, HeroIllustrationView])
        {
            Go(view);
            // Drops what entering the view caused; only the way out is compared. The inventory
            // must stop the music and the town must start it.
            heard = "";
            Go(InventoryView);
            Assert.Equal((view, "-"), (view, heard));
            Go(view);
            heard = "";
            Go(eMainViewType.TownView);
            Assert.Equal((view, "+"), (view, heard));
        }
    }

    [Fact]
    public void A_draw_moves_the_shop_on_to_its_result()
    {
        OpenLobby();
        Go(GachaView);
        // The draws below name this row by its index, 5.
        TreasureTable.table_.AddData(5, new() { Index = 5, TreasureType = (short)TreasureType.LegendHero });
        var draw = new TreasurePurchaseResp { Rewards = new() { HeroRewards = [new() { Id = 1, Unit = 101 }] } };
        // The first step of the answer alone must not move the player; only OnReceive does.
        Drawing_TreasureResp.OnPostProcess(5, draw);
        Settle();
        Assert.Equal(GachaView, Views.current);
        Drawing_TreasureResp.OnReceive(5, draw);
        Settle();
        Assert.Equal((GachaResultView, "equipitem_gacharesultview"), (Views.current, Host.Scenes.Active.Name));
        Scene.ChangePriviousView(null);
        Settle();
        Assert.Equal(GachaView, Views.current);
        // An answer without rewards has no result to show and leads from the shop to the town.
        Drawing_TreasureResp.OnReceive(5, new TreasurePurchaseResp { Rewards = new() });
        Settle();
        Assert.Equal(eMainViewType.TownView, Views.current);

        // The same draw as before, but received outside the shop, so it must not pull the player
        // out of the town.
        Drawing_TreasureResp.OnReceive(5, draw);
        Settle();
        Assert.Equal(eMainViewType.TownView, Views.current);
        // Forgets the draw just received, so that the result view finds nothing to show.
        Drawing_TreasureResp.Clear();
        Go(GachaResultView); // nothing was drawn
        Assert.Equal(eMainViewType.TownView, Views.current);
    }

    /// <summary>
    /// The view named on entry wins over the kind of battle: guild war 600000 goes back to
    /// BattleEntryView when that was given, and to GuildWarFieldView when nothing was. A normal
    /// battle without a dungeon, index 0, leads to KnightView, while a raid with 0 still leads to
    /// BattleEntryView.
    /// </summary>
    [Theory]
    [InlineData(DungeonType.Normal, 0, null, KnightView)]
    [InlineData(DungeonType.Normal, 10101, null, BattleEntryView)]
    [InlineData(DungeonType.Raid, 0, null, BattleEntryView)]
    [InlineData(DungeonType.GuildWar, 600000, BattleEntryView, BattleEntryView)]
    [InlineData(DungeonType.GuildWar, 600000, GuildWarFieldView, GuildWarFieldView)]
    [InlineData(DungeonType.GuildWar, 600000, null, GuildWarFieldView)]
    public void From_the_formation_the_player_goes_back_to_where_he_came_from(DungeonType battle, int dungeon, eMainViewType? from, eMainViewType back)
    {
        OpenLobby();
        (Qel.Logics.Dungeon.instance.battleDungeonType_, Qel.Logics.Dungeon.instance.battleDungeonIndex_) = (battle, dungeon);
        // A null origin hands over no FormationInfo at all, so the way back has to be found from
        // the battle's type and index.
        Go(FormationView, from is { } view ? new Formation.FormationInfo(Formation.FormationInfo.PartyKind.GuildWar_Attack, view) : null);
        Assert.True(IsOpen(lobby_BattleEntry_Formation));
        if (battle == DungeonType.GuildWar)
        {
            // The war went on, and the editor has seen to it already.
            Qel.Logics.GuildWar.instance.isNotSaveParty_ = true;
            // With the flag set, the first call only uses it up and the player stays; the call
            // after this block is the one that leaves.
            Formation.ChangePreviousView();
            Settle();
            Assert.Equal((FormationView, false), (Views.current, Qel.Logics.GuildWar.instance.isNotSaveParty_));
        }
        Formation.ChangePreviousView();
        StepUntil(() => Views.current == back);
    }
}
