/// <summary>The sounds of the interface.</summary>
public enum eUISound
{
    /// <summary>
    /// None is 0, so a field of this type that is never set holds it. Members state their numbers,
    /// so a new one can go anywhere without shifting the others, but C# accepts a number used twice
    /// without an error.
    /// </summary>
    None = 0, Button = 1, TabButton = 2, TouchBegin = 3, UIOpen_Common = 51, UIOpen_Event = 52, UIOpen_Reward = 53, Progress = 54,
    ClearStar = 55, Hero_LevelUp = 56, User_LevelUp = 57, Reward_Check = 101, Chapter_Open = 102, Chapter_Scroll = 103,
    BattleEntry_Start = 104, Quest_Complete = 105, LearningBook_Record = 106, Hero_Deploy = 201, Hero_Unseal = 202, Hero_EquipItem = 203,
    Hero_UnequipItem = 204, Hero_ExpUp = 205, Hero_ExpUp_Result = 206, HeroEvolveUp = 207, HeroEvolveUp_Success = 208, HeroSkillUp = 209,
    HeroRankUp_Success = 210, HeroRankUp_Failed = 211, HeroCombine = 212, HeroCombine_Success = 213, HeroTranscend_Success = 214,
    /// <summary>
    /// The numbers that begin at 201 run on without a gap to 217.
    /// </summary>
    HeroDisassemble_SlotEffect = 215, HeroDisassemble_Result = 216, EvolutionLimit_Failed = 217, EquipItem_Unseal = 301,
    TranscendStoneMix = 302, PVP_Matching_Success = 401, Gacha_CutScene_Hero = 501, Gacha_CutScene_Hero_Sealed = 502,
    Gacha_CutScene_Equip = 503, Gacha_CutScene_Equip_Sealed = 504, Gacha_CardAppearOne = 505, Gacha_CardAppearPack = 506,
    Gacha_ShowHeroModel = 507, Gacha_DragCards = 508, Gacha_CardConfirmNormal = 509, Gacha_CardConfirmEpic = 510,
    Gacha_CardConfirmLegend = 511, Gacha_CutScene_Accessories = 512, Gacha_CutScene_Accessories_Sealed = 513,
    Gacha_CutScene_MythicHero = 514, Gacha_Ancitent_Summon = 515, Event_Roulette = 601, Event_Dice_Reset = 602, Event_Dice_Rolling = 603,
    /// <summary>
    /// From UltimateSkill_Ready the values leap to nine digits. They still fit the underlying int,
    /// but an array indexed by them would need over a hundred million places.
    /// </summary>
    GuildWar_Matching_Success = 701, UltimateSkill_Ready = 100000001, UltimateSkill_Execute = 100000002, ActiveSkill_Execute = 100000003,
    /// <summary>
    /// CameraCutIn has eight digits, so it sorts below UltimateSkill_Ready although it is written
    /// later.
    /// </summary>
    Warning_Start = 100000004, Warning_Loop = 100000005, RoundMove = 100000006, BossAppear = 100000007, CameraCutIn = 20000001,
    CameraCutOut = 20000002
}
