/*
 * Checks when the red marks of the menu are on, and which updates they announce. The constructor
 * opens three contents, logs a player in and only then listens, so that updates holds nothing from
 * the setup. The tests change marks, lists, guild or shop data and ask either
 * CheckNotificationActive, which also considers whether the content is open, or the static checks.
 * Later calls in a test build on what earlier ones left in the shared instances.
 */
using Qel.Logics;
using Qel.Shared;
using QelNotify;

namespace Client.Tests.Player;

public class NotificationTests : PlayerWorld
{
    /// <summary>
    /// Updates in the order of their arrival; isForce tells those of a server report from those
    /// that the client's own changes cause.
    /// </summary>
    private readonly List<(eNotificationType Kind, bool Forced)> updates = [];

    private static Notification Badges => Notification.instance;

    public NotificationTests()
    {
        Open(1, TownContents.HeroInfo);
        Open(2, TownContents.Inventory);
        // The pub depends on dungeon 10205, which the player of these tests hasn't cleared, so it
        // counts as closed.
        Open(3, TownContents.Pub, needDungeon: 10205);
        Notification.Init();
        LogIn(new());
        NotificationUpdate.Regist(message => updates.Add((((NotificationUpdate)message).notiType, ((NotificationUpdate)message).isForce)));
    }

    /// <summary>
    /// The default of -1 ties the content to no dungeon, so it is open from the start.
    /// </summary>
    private static void Open(int row, TownContents content, int needDungeon = -1) =>
        TownContentsTable.table_.AddData(row, new() { Index = row, TownContents = (short)content, NeedDungeon = needDungeon });

    [Fact]
    public void A_mark_lasts_on_the_device_and_tells_of_each_change_once()
    {
        // The second round sets what is already set and must not announce it again.
        for (int i = 0; i < 2; i++) Badges.SetOpenTownContentsNoti(TownContents.HeroInfo, true);
        Badges.SetOpenTownContentsNoti(TownContents.Friend, true); // has none
        Assert.Equal([(eNotificationType.Hero_MenuOpen, false)], updates);
        // CleanUp and Init stand for a restart of the program. The mark is still active
        // afterwards, so it was read back from what had been stored.
        QelLogic.instance!.CleanUp();
        Notification.Init();
        Assert.True(Badges.CheckNotificationActive(eNotificationType.Hero_MenuOpen, null));
    }

    [Fact]
    public void Nothing_waits_in_a_closed_content()
    {
        // Finds the contents that wait for this dungeon, here the pub, and sets their marks.
        Badges.CheckOpenTownContentsNotiOfDungeon(10205);
        // Reads the mark itself, whereas the next check also wants the content to be open and
        // therefore says no for the same mark.
        Assert.True(Notification.CheckMenuOpen(eNotificationType.Pub_MenuOpen));
        Assert.False(Badges.CheckNotificationActive(eNotificationType.Pub_MenuOpen, null));
        Assert.False(Badges.CheckNotificationActive(eNotificationType.Friend_Subscribe, null)); // no row at all
    }

    /// <summary>
    /// New units and items are kept in lists by kind, and a check looks either at a whole list or
    /// at the ids it is given.
    /// </summary>
    [Fact]
    public void New_heroes_and_items_are_seen_in_the_menu_and_in_their_slots()
    {
        ItemTable.table_.AddData(50, new() { Index = 50, ItemType = (short)ItemType.Material });
        Badges.AddNewUnitList(UnitType.Hero, 5);
        // Three additions lead to only two updates, and none of the later checks finds this
        // monster among the new.
        Badges.AddNewUnitList(UnitType.Monster, 6);
        Badges.AddNewItemList(50);
        Assert.Equal([(eNotificationType.Hero_AddSpirit, false), (eNotificationType.Inventory_AddMaterialItem, false)], updates);
        (eNotificationType, List<long>?)[] checks =
        [
            (eNotificationType.Hero_AddHero, null), (eNotificationType.Hero_AddSpirit, null), (eNotificationType.Hero_AddHeroSlot, [4, 5]),
            (eNotificationType.Hero_AddHeroSlot, null), (eNotificationType.Inventory_AddMaterialItem, null), (eNotificationType.Inventory_AddConsumeItem, null),
            (eNotificationType.Inventory_AddItemSlot, [50]), (eNotificationType.Inventory_AddEquipmentSlot, [50]),
        ];
        // A slot check is true if one of its ids is new: [4, 5] matches through hero 5, while null
        // names no slot and gives false. Item 50 is a material, so it shows in the item slot but
        // not in the equipment slot.
        Assert.Equal([true, false, true, false, true, false, true, false], checks.Select(static check => Badges.CheckNotificationActive(check.Item1, check.Item2)));
        // Clearing another type must leave the materials alone.
        Badges.ClearAddNewItemList(ItemType.Consume);
        Assert.Equal([50], Badges.NewMaterialItemList);
        Badges.ClearAddNewItemList(ItemType.Material);
        Assert.Empty(Badges.NewMaterialItemList);
    }

    [Fact]
    public void The_servers_alarms_hold_until_a_content_knows_better()
    {
        // The report turns marks on before the mails themselves have been loaded.
        Badges.ResponseAlramStatistic(new() { Mailed = true, GuildApplicant = true, Attendance = true });
        Assert.True(Badges.CheckNotificationActive(eNotificationType.Attendance_ExistReward, null));
        Badges.ResponseAlramStatistic(new() { Mailed = true, GuildApplicant = true });
        // The report says only that there are applicants, which is kept as a count of one.
        Assert.Equal(1, Guild.instance.guildSubcribeMemberCount_);
        // Two reports may announce the same kind twice, so Distinct leaves the order of first
        // appearance.
        Assert.Equal([eNotificationType.Guild_Subscribe, eNotificationType.Mail_ExistMail, eNotificationType.Attendance_ExistReward],
            updates.Where(static u => u.Forced).Select(static u => u.Kind).Distinct());
        Assert.True(Badges.CheckNotificationActive(eNotificationType.Mail_ExistMail, null));
        // Once the real list is known it outweighs the report, and an empty one puts the mark out.
        Me.SetMails([]);
        Assert.False(Badges.CheckNotificationActive(eNotificationType.Mail_ExistMail, null));
    }

    /// <summary>
    /// The guild's day turns at minute 600, which is 10:00. A visit 25 hours before noon was at
    /// 11:00 yesterday, before the last turn, so the mark is on; one hour before noon was at 11:00
    /// today and counts.
    /// </summary>
    [Theory]
    [InlineData(-25, true)]
    [InlineData(-1, false)]
    public void The_guild_waits_for_one_visit_a_day(int lastHours, bool waits)
    {
        Set((1455, 600));
        Guild.instance.MyGuildRecord = new();
        Guild.instance.MyGuildDetail = new() { LastGuildCheckTime = Noon.AddHours(lastHours) };
        Assert.Equal(waits, Badges.CheckNotificationActive(eNotificationType.Guild_AttendanceNew, null));
    }

    /// <summary>
    /// A count of 15 has passed the first milestone of 10 but not the second of 20. It was reached
    /// a day ago, and a member of two days may claim it.
    /// </summary>
    [Fact]
    public void Guild_milestones_count_for_those_who_were_members_then()
    {
        GuildMissionTable.table_.AddData(1, new() { Index = 1, NeedCount_Milestone01 = 10, NeedCount_Milestone02 = 20 });
        Guild.instance.MyGuildRecord = new()
        {
            MissionId = 1, MissionCount = 15, MissionMilestoneTime = [Noon.AddDays(-1)], UserList = [new() { UserId = PlayerId, RegDate = Noon.AddDays(-2) }],
        };
        Guild.instance.MyGuildDetail = new();
        Assert.True(Notification.CheckGuildMissionComplete());
        // MyUserRecord is the player's entry in UserList. Joining now puts the date after the
        // milestone, so nothing is left to claim.
        Guild.instance.MyUserRecord!.RegDate = Noon;
        Assert.False(Notification.CheckGuildMissionComplete());
    }

    [Fact]
    public void Passes_pay_out_when_they_are_bought_and_the_player_has_come_so_far()
    {
        var pass = new CashShopTable { Index = 9, PackageItemType = (short)PackageItemType.Pass, BuyRestrictType = (int)BuyRestrictType.Account, LimitValue = 1 };
        var reward = new PackageTable { Index = 30, DetailCondition = 5 };
        // Logs in again, because the player of the constructor has no profile with a level.
        LogIn(new() { Profile = new() { Level = 5 } });
        // The pass has been bought once and doesn't run out, and its Unrewarded text holds 30, the
        // index of the reward. That leaves the level to decide: 5 is enough for condition 5 but
        // not for 6.
        CashShop.instance.CashShopProductStats[9] = new(pass, new() { BuyCount = 1, BuyCycleEndTime = DateTime.MaxValue, Unrewarded = "3,30" }) { MaxRewardCount = 10 };
        Assert.True(Notification.CheckUserLevel(9, reward, false, new PssPackageRewardCondition()));
        reward.DetailCondition = 6;
        Assert.False(Notification.CheckUserLevel(9, reward, false, new PssPackageRewardCondition()));
    }
}
