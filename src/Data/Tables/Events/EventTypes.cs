namespace Qel.Shared;

public enum CountType
{
    None = 0, DailyCount = 1, WeeklyCount = 2, LoopCount = 3, EventCount = 4, Max = 5, Count = 4
}

public enum EventContents
{
    None = 0, E_DailyMission_Clear = 1, E_AdventureDungeon_Clear = 2, E_AllPVP_Try = 3, E_DailyDungeon_Try = 4, E_Ruins_Win = 5,
    E_Pubmission_Clear = 6, E_CrackDungeon_Clear = 7, E_RaidDungeon_Try = 8, E_DeathMatch_Try = 9, E_EquipAlchemy_AllCount = 10,
    E_EquipEnchant_AllCount = 11, E_FriendPoint_AllCount = 12, E_HeroSummon_AllCount = 13, E_HeroLvUp_AllCount = 14,
    E_LoginSecond_Count = 15, E_Summon_Count = 16, E_EquipSummon_Count = 17, E_Suppression_Clear = 18, E_HeroDecomposition_Try = 19,
    E_ContentsShop_Buy = 20, E_Mission_Clear = 21, E_AccessoriesSummon_Count = 22, E_Mission_PayBack_Clear_01 = 23,
    E_Mission_PayBack_Clear_02 = 24, E_Mission_PayBack_Clear_03 = 25, E_Mission_PayBack_Clear_04 = 26, E_MissionShop_Platinum_Clear = 27,
    E_MissionShop_Gold_Clear = 28, E_MissionShop_Silver_Clear = 29, E_MissionShop_Bronze_Clear = 30, E_BlueMarble_Clear = 31, Max = 32,
    Count = 31
}

public enum EventData
{
    None = 0, GuideMission = 1, PlayTime = 2, Login_7Days = 3, Login_28Days = 4, MileageEvent = 5, HotTimeEvent = 6, HotTimeGold = 7,
    HotTimeExp = 8, DevelopGuide = 9, JoinForum = 10, SummonEvent = 11, Access_event = 12, Access_event_01 = 13, Access_event_02 = 14,
    Access_event_03 = 15, Altar_advent = 16, HeroSummonNum = 17, SealSummonNum = 18, EquipSummonNum = 19, SealEquipSummonNum = 20,
    ContentsShop = 21, CostumeShop = 22, Special_7Days = 23, RouletteEvent = 24, EventItemMix = 25, EquipSummonEvent = 26,
    Mission_FullMoon = 27, Mission_Adventure_Wings = 28, Mission_Gold = 29, Mission_Guild_Attendance = 30, Mission_Raid_Clear = 31,
    Mission_Knight_Tokens_Acquire = 32, Mission_Summon_hero = 33, Mission_Gear_Alchemy = 34, HeroInformation = 35,
    Mission_WorldRaid_Try = 36, Mission_Hero_Enhancement_Try = 37, Mission_Blue_Crystals_Use = 38, Mission_Red_Crystals_Use = 39,
    AccessoriesSummon = 40, SealAccessoriesSummonNum = 41, DrawingBoardEvent = 42, Payback = 43, Payback_Group_01 = 44,
    Payback_Group_02 = 45, Payback_Group_03 = 46, Payback_Group_04 = 47, MissionShop_All = 48, MissionShop_Platinum = 49,
    MissionShop_Gold = 50, MissionShop_Silver = 51, MissionShop_Bronze = 52, Roulette_Costume = 53, EventHeroBuff = 54,
    BlueMarbleEvent = 55, ServiceTransfer_Mission_Clear = 56, ServiceTransfer_Summon_AncientHero = 57,
    ServiceTransfer_Get_AncientEquipment = 58, ServiceTransfer_Adventure_Wings = 59, ServiceTransfer_Transcendence_Equipment = 60,
    ServiceTransfer_LevelAchievement_Hero = 61, ServiceTransfer_ServiceTransfer_Complete = 62, ServiceTransfer_Gold = 63, Max = 64,
    Count = 63
}
