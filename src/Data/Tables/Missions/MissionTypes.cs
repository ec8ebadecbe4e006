/*
 * Names the numbers that missions, achievements and pub missions store for their kind, goal and
 * conditions. The tables hold shorts and cast them in their e-prefixed properties:
 * AchievementTable to AchievementType and AchievementContents, DailyMissionTable to
 * MissionContents and DayCondition, and PubTable to Condition. Since rows refer to members by
 * number, a member must keep its value when others are added. Two of the enums have a real value
 * at 0 and three have None there, so zero has to be judged for each enum.
 */
namespace Qel.Shared;

/// <summary>
/// Jumps from 4 to 11 and has no Max or Count, so code that loops over the numbers has to skip the
/// undefined ones.
/// </summary>
public enum AchievementType
{
    None = 0, Battle = 1, Hero = 2, Gear = 3, Play = 4, UserLevel = 11, CollectStar = 12, RaidBoss = 13, DailyMission = 14,
    Achive_Effect = 15, FirstHero = 16, GuideMission = 17, HeroSummon = 18, EquipSummon = 19, AccessoriesSummon = 20,
    MythicHeroSummon = 21, MythicHeroSelect = 22, FirstSummonHero10 = 23
}

public enum MissionContents
{
    /// <summary>
    /// Count equals Max because the first real value is 0: the eleven contents run from 0 to 10. In
    /// Condition, which starts at None, Count is one less than Max.
    /// </summary>
    NormalDunClear = 0, HardDunClear = 1, DayDunClear = 2, RaidDunClear = 3, PVPPlay = 4, AreaPoint = 5, BarMission = 6, Devote = 7,
    HeroDunClear = 8, BuyItem = 9, SkillUp = 10, Max = 11, Count = 11
}

public enum DayCondition
{
    AllDay = 0, Weekdays = 1, Weekend = 2, Max = 3, Count = 3
}

public enum Condition
{
    /// <summary>
    /// BattleType is just a member name here, not the enum that RandomBoxTable casts to.
    /// </summary>
    None = 0, Evolve = 1, BattleType = 2, Rank = 3, Power = 4, Max = 5, Count = 4
}

public enum AchievementContents
{
    /// <summary>
    /// The order of declaration is not numeric: the G_ block takes 501 to 518, and
    /// D_Suppression_Clear after it goes back to 65. Outside that block the numbers run without a
    /// gap up to 94. Similar names differ by prefix and are separate goals: A_HeroSummon_AllCount
    /// is 12, D_HeroSummon_AllCount is 53 and G_HeroSummon_AllCount is 501.
    /// </summary>
    None = 0, A_AccountLvUp_Reach = 1, A_HeroPromote_AllCount = 2, A_HeroRankUp_Allcount = 3, A_Occupy_Try = 4, A_Occupy_Win = 5,
    A_PVPCoin_Get = 6, A_PVPCoin_Spend = 7, A_HeroCoin_Get = 8, A_HeroCoin_Spend = 9, A_MonsterKill_AllCount = 10,
    A_BossMonsterKill_AllCount = 11, A_HeroSummon_AllCount = 12, A_AdventureDungeon_Clear = 13, A_KnightsPower_Reach = 14,
    A_Gold_Get = 15, A_HeroGradeCombine_AllCount = 16, A_HeroPromoteCombine_AllCount = 17, A_HeroDecomposition_AllCount = 18,
    A_HeroSkillUp_AllCount = 19, A_HeroGet_Dungeon = 20, A_EquipEnchant_AllCount = 21, A_EquipReforge_AllCount = 22,
    A_EquiptStarCombine_AllCount = 23, A_EquipGradeCombine_AllCount = 24, A_MonInfoRecord_AllCount = 25, A_Exchange_AllCount = 26,
    A_EquipAlchemy_AllCount = 27, A_Competition_Try = 28, A_Competition_Win = 29, A_DeathMatch_Win = 30, A_DeathMatchCoin_Get = 31,
    A_HeroDungeon_Try = 32, A_DailyDungeon_Clear = 33, A_RaidDungeon_Try = 34, A_Ruins_Win = 35, A_CrackDungeon_Clear = 36,
    A_GuildCoin_Get = 37, A_FriendShipCoin_Get = 38, A_RedDia_Get = 39, A_GuildAttendance_AllCount = 40, D_DailyMission_Clear = 41,
    D_AdventureDungeon_Clear = 42, D_AllPVP_Try = 43, D_DailyDungeon_Try = 44, D_Ruins_Win = 45, D_Pubmission_Clear = 46,
    D_CrackDungeon_Clear = 47, D_RaidDungeon_Try = 48, D_DeathMatch_Try = 49, D_EquipAlchemy_AllCount = 50, D_EquipEnchant_AllCount = 51,
    D_FriendPoint_AllCount = 52, D_HeroSummon_AllCount = 53, D_HeroLvUp_AllCount = 54, C_CollectStar_Normal = 55, C_CollectStar_Hard = 56,
    C_CollectStar_VeryHard = 57, A_EquipGet_Dungeon = 58, A_DeathMatch_Try = 59, A_DeathMatchCoin_Spend = 60, A_Attendance_AllCount = 61,
    A_HeroLvUp_AllCount = 62, T_FirstHero = 63, C_CollectStar_VeryVeryHard = 64, G_HeroSummon_AllCount = 501, G_GearSummon_AllCount = 502,
    G_HeroLevelUp_AllCount = 503, G_HeroPromote_AllCount = 504, G_HeroDecomposition_AllCount = 505, G_EquipEnchant_AllCount = 506,
    G_EquipEnchant_10stCount = 507, G_GearTierCombine_AllCount = 508, G_GearStarCombine_AllCount = 509, G_HeroEnchant_AllCount = 510,
    G_HeroStarCombine_AllCount = 511, G_HeroTierCombine_AllCount = 512, G_ReforgeStoneTierCombine_AllCount = 513,
    G_ReforgeStoneStarCombine_AllCount = 514, G_EquipReforge_AllCount = 515, G_BeyondStoneCombine_AllCount = 516,
    G_MonInfoRecord_AllCount = 517, G_GuildAttendance_AllCount = 518, D_Suppression_Clear = 65, D_HeroDecomposition_Try = 66,
    D_ContentsShop_Buy = 67, C_CollectStar_S2Normal = 68, C_CollectStar_S2Hard = 69, C_CollectStar_S2VeryHard = 70,
    C_CollectStar_S2VeryVeryHard = 71, S_AllHeroSummon_Count = 72, S_AllEquipSummon_Count = 73, A_Subjugation_win = 74,
    A_GrandArena_Try = 75, A_GrandArena_win = 76, A_GrandArenaCoin_get = 77, A_GrandArenaCoin_spend = 78, A_BeyondAlchemy = 79,
    A_BeyondEquipment = 80, A_BeyondHero = 81, A_SoulStone_get = 82, A_HeroPotential_Open = 83, A_HeroPotential_Encahnce = 84,
    A_WorldRaidDungeon_Try = 85, S_AllAccessoriesSummon_Count = 86, A_AccessoriesAlchemy_AllCount = 87, C_CollectStar_S3Normal = 88,
    C_CollectStar_S3Hard = 89, C_CollectStar_S3VeryHard = 90, C_CollectStar_S3VeryVeryHard = 91, S_SealHeroSummon_Count = 92,
    S_MythicHeroSummon_Count = 93, T_FirstSummonHero10 = 94
}
