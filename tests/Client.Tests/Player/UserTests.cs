/*
 * Checks the player's record as Me changes it: amounts, stage progress, level, inventory steps,
 * mails and rewards that found no room. Most tests fill the tables or settings they need, log in
 * with a prepared record, call Me and compare the record or the announcements that Changes
 * returns. The record that LogIn returns is the one Me writes to, so a test can read results from
 * either side. Tables and settings are filled before the log in, because values are already
 * brought into range there.
 */
using Qel.Logics;
using Qel.Shared;
using QelNotify;
using UserLevelUp = Qel.Flags.Events.UserLevelUp;

namespace Client.Tests.Player;

public class UserTests : PlayerWorld
{
    [Fact]
    public void Amounts_stay_between_nothing_and_their_cap()
    {
        // The 50 under 1043 is the cap that stops Dia further down.
        Set((1042, 1000), (1043, 50), (3031, 5), (3033, 99));
        var user = LogIn(new() { GameMoney = 300, Dia = 40, RaidDungeonTicket = 3, HeroMileage = 1, GrandArenaTicket = 4 });
        // The outcomes are 300 - 500 = 0, 40 + 100 = 50, 3 - 5 = 0 and 4 + 3 = 5, each stopped at
        // a limit.
        Me.ChangeResource(eResrouceType.Gold, -500, true);
        // 9996 is booked as Dia, as the announcement below shows.
        Me.ChangeResource(9996, 100);
        Me.ChangeResource(eResrouceType.RaidTicket, -5, false);
        Me.ChangeResource(eResrouceType.GrandArenaTicket, 3, false);
        Me.ChangeResource(eResrouceType.GuildRaidTicket, 3, true); // not kept in the record
        Assert.Equal((0, 50, 0, 5), (user.GameMoney, user.Dia, user.RaidDungeonTicket, user.GrandArenaTicket));
        // An announcement carries the amount that was asked for, not what was really booked: -500
        // for Gold although 300 were there, and 100 for Dia although 10 fitted. The calls that
        // pass false announce nothing.
        Assert.Equal([(eResrouceType.Gold, -500), (eResrouceType.Dia, 100)], Changes());
        // Dia already stands at its cap, so even adding 0 reports the maximum. RaidTicket has a
        // maximum of 0 here, which means no limit: 1000 more is still accepted.
        Assert.Equal((true, false, 99, 0), (Me.CheckResourceMax(eResrouceType.Dia, 0), Me.CheckResourceMax(eResrouceType.RaidTicket, 1000),
            Me.GetResourceMaxValue(eResrouceType.GrandArenaTicket), Me.GetResourceMaxValue(eResrouceType.RaidTicket)));
    }

    [Theory]
    [InlineData(-5, 5, 50, 1)]
    [InlineData(-30, 0, 30, 2)]
    [InlineData(-100, 0, 0, 2)]
    public void Bought_sapphires_are_spent_before_given_ones(int amount, int bought, int given, int announcements)
    {
        var user = LogIn(new() { BlueDia = 10, FreeBlueDia = 50 });
        Me.ChangeResource(eResrouceType.BlueDia, amount, true);
        Assert.Equal((bought, given), (user.BlueDia, user.FreeBlueDia));
        Assert.Equal(Enumerable.Repeat(eResrouceType.BlueDia, announcements), Changes().Select(static c => c.Type));
    }

    [Fact]
    public void Nothing_breaks_before_the_players_data_has_come()
    {
        // No LogIn comes before these calls, so they run without a record; they must neither throw
        // nor announce a change.
        Me.ChangeResourceTotal(eResrouceType.Gold, 5, 5, true);
        Me.OnUpdateEnergyGenTime();
        Me.OnUpdate(1);
        new DailyReset().BroadCast();
        Assert.Equal((0, 0), (Me.Gold, Me.Level));
        Assert.Empty(Changes());
    }

    [Theory]
    [InlineData(-5, -5, -5, -1, -1, -1)]
    [InlineData(0, 0, 0, 13910, -1, -1)]
    [InlineData(10203, 20101, 30105, 10203, 20101, 30105)]
    [InlineData(40000, 40000, 40000, 13910, 23410, 32510)]
    public void Progress_stays_within_its_world(int world1, int world2, int world3, int expected1, int expected2, int expected3)
    {
        var user = LogIn(new() { AdvDungeonId = world1, AdvDungeonChapter = world2, AdvDungeonId3 = world3 });
        Assert.Equal((expected1, expected2, expected3), (user.AdvDungeonId, user.AdvDungeonChapter, user.AdvDungeonId3));
        // The record names no picture, so this is the default.
        Assert.Equal(101, Me.UserImage);
    }

    [Fact]
    public void Experience_raises_the_level_by_one_at_a_time()
    {
        Level(1, 100, 100);
        Level(2, 200, 300);
        Level(3, 0, 0);
        LogIn(new() { Exp = 90, Profile = new() { Level = 1 } });
        // 90 + 5 stays below the 100 that level 1 needs.
        Me.AddExp(5);
        Assert.Equal((1, 95), (Me.Level, Me.Exp));
        // 1095 is far beyond the 300 of level 2, yet one call raises the level by one step; the
        // next call brings the next level.
        Me.AddExp(1000);
        Assert.Equal((2, 1095), (Me.Level, Me.Exp));
        Me.AddExp(1);
        Me.AddExp(1);
        // The first of the two calls reaches 1096 and level 3. The second adds nothing, because
        // experience stops at the highest level.
        Assert.Equal((3, 1096), (Me.Level, Me.Exp)); // the highest one

        // The event overwrites level and experience with 7 and 5000. The test adds no row for
        // level 7, and the point that follows is not added.
        UserLevelUp.OnUserLevelUp(3, 7, 0, 5000);
        Me.AddExp(1);
        Assert.Equal((7, 5000), (Me.Level, Me.Exp));

        static void Level(short level, int need, int all) => UserLevelTable.table_.AddData(level, new() { UserLevel = level, NeedExp = need, AccumExp = all });
    }

    [Fact]
    public void Inventories_grow_in_steps()
    {
        // Step 3 is left out on purpose of the lookup: the rows hold steps 1, 2 and 4.
        foreach (var (index, step) in new[] { (1, 1), (2, 2), (3, 4) })
            ExpansionTable.table_.AddData(index, new() { Index = index, ExpansionType = (short)ExpansionType.Inven, Step = (short)step });
        Qel.Logics.User.Init();
        LogIn(new() { InvenStep = 9 });
        // Step 9 is lowered to 4, the highest in the table. Asking for the missing step 3 yields
        // row 3, which holds step 4, so the lookup takes the next step that exists. A kind without
        // rows yields null.
        Assert.Equal((4, 2, 3, null), (Me.InvenStep, Me.GetExpansionTable(ExpansionType.Inven, 2)?.Index, Me.GetExpansionTable(ExpansionType.Inven, 3)?.Index,
            Me.GetExpansionTable(ExpansionType.Hero, 1)));
    }

    [Fact]
    public void Mails_are_found_by_their_ids()
    {
        Me.SetMails([new() { Id = 1 }, new() { Id = 2, Attachment = new() { Count = 5 } }, new() { Id = 3 }, new() { Id = 4, Guild = new() { GuildId = 7 } }]);
        Me.MinusCountMail(2);
        Assert.Equal(4, Me.GetMail(2)?.Attachment?.Count);
        // The list ends with 2 and 4 and without the 3 from the last argument. The second call,
        // with the ids swapped and null, must not add them again.
        Me.AddDeleteMailList(2, 4, [3]);
        Assert.Equal([2, 4], Me.DeleteMailList);
        Me.AddDeleteMailList(4, 2, null);
        Assert.Equal(2, Me.DeleteMailList.Count);
        // This one goes by the guild's id, not the mail's, and so removes mail 4.
        Me.RemoveGuildInviteMail(7);
        Me.RemoveMail(1);
        Assert.Equal([2, 3], Me.Mails.Select(static m => m.Id));
    }

    [Fact]
    public void Rewards_without_room_are_remembered_once()
    {
        int told = 0;
        GainMaxItemNewMail.Regist(_ => told++);
        // Id 7 comes twice under the same mail type and counts once. Id 8 comes under type 605,
        // which is neither remembered nor announced.
        foreach (int type in new[] { (int)MailType.OutBoxMail01, (int)MailType.OutBoxMail01, 605 }) Me.AddTemporaryItem(new() { Id = type == 605 ? 8 : 7 }, type);
        Assert.Equal((1, 1, 7), (told, Me.GetTemporaryItemCount(), Me.GetTemporaryItemFirst()));
    }

    [Fact]
    public void The_account_is_forgotten_with_the_log_out()
    {
        LogIn(new() { GameMoney = 5, Profile = new() { Nickname = "_17" } });
        // The nickname "_17" counts as one the player still has to replace. After the clean up the
        // name is empty, and that must not ask for a new one.
        Assert.True(Me.NeedToChangeNickname());
        QelLogic.instance!.CleanUp();
        Assert.Equal((0, ""), (Me.Gold, Me.Nickname));
        Assert.False(Me.NeedToChangeNickname());
    }
}
