/*
 * Answers whether a notification of a given kind is active. CheckNotificationActive first asks
 * whether the content behind the kind is open, and only then lets IsActive pick the one check that
 * belongs to it. Those checks look at loaded data, at flags from the server or, for the marks of
 * newly opened contents, at what the device has stored. Kinds for a single slot also get the keys
 * of what the slot shows, while the others do without them.
 */
using Qel.Helpers;
using Qel.Shared;

namespace Qel.Logics;

/// <summary>Whether something waits. The keys name what a single slot shows; kinds that concern everything don't need them.</summary>
public partial class Notification
{
    /// <summary>
    /// The order matters: for a closed content IsActive isn't run at all, so neither data nor flags
    /// can light it up. Null keys become an empty list, so the slot checks can search it without a
    /// null test. A search with Exists then finds nothing, and the slot stays dark.
    /// </summary>
    public bool CheckNotificationActive(eNotificationType kind, List<long>? keys) => CheckContentsOpen(kind) && IsActive(kind, keys ?? []);

    /// <summary>Nothing waits in a content that hasn't opened.</summary>
    public bool CheckContentsOpen(eNotificationType kind)
    {
        // Some kinds belong to no content. They come back as None and count as open, so for them
        // IsActive alone decides.
        var content = GetTownContentsType(kind);
        // The && binds tighter than the ||, so the row is looked up only for a real content. A
        // content without a row in townContentsDic_ counts as closed. With a row, its NeedDungeon
        // decides through CheckContentsEntrance; for instance, a guild kind stays off until the
        // entrance check for the guild's row passes.
        return content == TownContents.None
            || townContentsDic_.TryGetValue(content, out var row) && ContentHelper.CheckContentsEntrance(row.NeedDungeon, false);
    }

    /// <summary>
    /// The range arms go by the numbers of the enum, not by names: whatever lies between
    /// Inventory_AddWeapon and Inventory_AddPrivate ends in CheckAddEquipItem, and the chat kinds
    /// work alike. A new member placed inside such a range is caught by it without a word here.
    /// Four contest and dungeon kinds rest on their flag alone, so they stay active until that flag
    /// is turned off. The last arm takes the kinds not named before; IsMark comes first there, so a
    /// kind that is neither named nor a mark gives false without a look at the device's storage.
    /// </summary>
    private bool IsActive(eNotificationType kind, List<long> keys) => kind switch
    {
        eNotificationType.Hero_AddHero => CheckAddHero(),
        eNotificationType.Hero_AddSpirit => CheckAddSpirit(),
        eNotificationType.Hero_AddHeroSlot => CheckAddHeroSlot(keys),
        eNotificationType.Hero_AddSpiritSlot => CheckAddSpiritSlot(keys),
        >= eNotificationType.Inventory_AddWeapon and <= eNotificationType.Inventory_AddPrivate => CheckAddEquipItem(kind),
        eNotificationType.Inventory_AddMaterialItem => CheckAddItem(ItemType.Material),
        eNotificationType.Inventory_AddConsumeItem => CheckAddItem(ItemType.Consume),
        eNotificationType.Inventory_AddEquipmentSlot => keys.Exists(addNewEquipItemList_.Contains),
        eNotificationType.Inventory_AddItemSlot => keys.Exists(key => addNewMaterialItemList_.Contains((int)key)),
        eNotificationType.Pub_MissionComplete => CheckPubMissionComplete(),
        eNotificationType.Achievement_MissionComplete => CheckAchievementMissionComplete(),
        eNotificationType.Achievement_MissionComplete_Knightage => CheckAchievementMissionCompleteType(AchievementType.Battle),
        eNotificationType.Achievement_MissionComplete_Honor => CheckAchievementMissionCompleteType(AchievementType.Hero),
        eNotificationType.Achievement_MissionComplete_Contents => CheckAchievementMissionCompleteType(AchievementType.Gear),
        eNotificationType.Achievement_MissionComplete_Challenge => CheckAchievementMissionCompleteType(AchievementType.Play),
        eNotificationType.Book_LearningReward => CheckLearningBookReward(),
        eNotificationType.Book_ConnectionReward => CheckConnectionBookReward(),
        eNotificationType.Book_LearningRewardSlot => CheckLearningBookRewardSlot(keys),
        eNotificationType.Book_ConnectionRewardSlot => CheckConnectionBookRewardSlot(keys),
        eNotificationType.Book_AddHeroCostumeSlot => CheckAddHeroCostumeSlot(keys),
        eNotificationType.Book_CostumeSkinSlot => CheckAddSkinSlot(keys),
        eNotificationType.Guild_Subscribe => CheckGuildSubcribe(),
        eNotificationType.Guild_AttendanceNew => CheckGuildAttendanceNew(),
        eNotificationType.Guild_MissionComplete => CheckGuildMissionComplete(),
        eNotificationType.GuildWar_ExistReward => CheckGuildWarExistReward(),
        eNotificationType.Exchange_SellComplete => CheckExchangeSellComplete(),
        eNotificationType.Exchange_SellTimeOver => CheckExchangeSellTimeOver(),
        eNotificationType.GachaShop_FreeHeroGacha => CheckFreeGacha(kind, TreasureType.Hero),
        eNotificationType.GachaShop_FreeEquipItemGacha => CheckFreeGacha(kind, TreasureType.Equip),
        eNotificationType.GachaShop_FreeAccessoriesGacha => CheckFreeGacha(kind, TreasureType.Accessories),
        eNotificationType.Mail_ExistMail => CheckExistMail(),
        eNotificationType.DailyMission_ExistReward => CheckExistDailyMissionReward(),
        eNotificationType.OccupyPVP_RankingReward => CheckOccupyPVPRankingReward(),
        eNotificationType.OccupyPVP_RankingChange => CheckOccupyRankingChange(),
        eNotificationType.CompetitionPVP_RankingReward or eNotificationType.DeathMatch_GradeReward
            or eNotificationType.HeroDungeon_ChangeDungeon or eNotificationType.Raid_NewDungeonOpen => CheckFlag(kind),
        eNotificationType.Friend_Subscribe => CheckFriendSubscribe(),
        eNotificationType.Attendance_ExistReward => UserInfoData.attendanceData_ is null ? isGiftAnnounced : Event.IsMonthlyGiftDue,
        eNotificationType.ConnectionReward_ExistReward => CheckExistConnectionReward(),
        eNotificationType.GuideMission_ExistReward => CheckExistGuideMissionReward(),
        eNotificationType.GuideMission_ExistRewardSlot => CheckExistGuideMissionRewardSlot(keys),
        eNotificationType.AccumSealHeroSummonEvent_ExistReward => CheckExistAccumSummonEvent(EventData.SealSummonNum),
        eNotificationType.AccumSealEquipSummonevent_ExistReward => CheckExistAccumSummonEvent(EventData.SealEquipSummonNum),
        eNotificationType.AccumHeroSummonEvent_ExistReward => CheckExistAccumSummonEvent(EventData.HeroSummonNum),
        eNotificationType.AccumEquipSummonEvent_ExistReward => CheckExistAccumSummonEvent(EventData.EquipSummonNum),
        eNotificationType.AccumSealAccessoriesSummonevent_ExistReward => CheckExistAccumSummonEvent(EventData.SealAccessoriesSummonNum),
        eNotificationType.BoostPackage_ExistReward => CheckBoostPackageReward(),
        >= eNotificationType.Exist_Invite_ChatMessage and <= eNotificationType.Exist_Guild_ChatMessage => CheckExistChat(kind),
        eNotificationType.GrandArena_RankingReward => CheckGrandArenaRankingReward(),
        eNotificationType.WorldRaid_SeasonOpen => CheckWorldRaidSeasonOpen(),
        eNotificationType.WorldRaid_ExistReward => CheckWorldRaidReward(),
        eNotificationType.CashShop_PackageDailyFree => CheckCashShopPackageDailyFree(),
        eNotificationType.CashShop_MissionPass => CheckCashShopMissionPass(),
        eNotificationType.CashShop_KnightPass => CheckCashShopKnightPass(),
        eNotificationType.CashShop_MissionPass_MenuSlot => CheckCashShopMissionPassMenu(keys),
        eNotificationType.CashShop_KnightPass_MenuSlot => CheckCashShopKnightPassMenu(keys),
        eNotificationType.Event_ExistReward => WaitingGifts.Exist,
        _ => IsMark(kind) && CheckMenuOpen(kind),
    };

    /// <summary>
    /// Lists the kinds whose state is only a stored mark. A kind that GetMenuOpenType can return
    /// has to be here as well, or its mark is saved and broadcast but IsActive still answers false.
    /// The Knightage arm is a range over the enum's numbers and takes in everything from
    /// Knightage_MenuOpen to Knightage_ExtendAttributePreset. The two marks that
    /// SetKnightageContents sets aren't named here, so they depend on that range, and reordering
    /// the enum could drop them.
    /// </summary>
    private static bool IsMark(eNotificationType kind) =>
        kind
            is eNotificationType.Hero_MenuOpen
                or eNotificationType.Inventory_MenuOpen
                or eNotificationType.Pub_MenuOpen
                or eNotificationType.Achievement_MenuOpen
                or eNotificationType.Book_MenuOpen
                or (>= eNotificationType.Knightage_MenuOpen and <= eNotificationType.Knightage_ExtendAttributePreset)
                or eNotificationType.Guild_MenuOpen
                or eNotificationType.Exchange_MenuOpen
                or eNotificationType.GachaShop_MenuOpen
                or eNotificationType.DailyMission_MenuOpen
                or eNotificationType.OccupyPVP_MenuOpen
                or eNotificationType.CompetitionPVP_MenuOpen
                or eNotificationType.DeathMatch_MenuOpen
                or eNotificationType.WeeklyDungeon_MenuOpen
                or eNotificationType.HeroDungeon_MenuOpen
                or eNotificationType.Maze_MenuOpen
                or eNotificationType.BreakInTime_MenuOpen
                or eNotificationType.Raid_MenuOpen
                or eNotificationType.Subjugation_MenuOpen
                or eNotificationType.GrandArena_MenuOpen
                or eNotificationType.WorldRaid_MenuOpen;
}
