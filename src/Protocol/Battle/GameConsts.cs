/*
 * Holds limits, dungeon index bounds and small codes as compile-time constants. The compiler
 * copies a const into the code that uses it, so client and servers have to be rebuilt together
 * when one changes. The codes in the lower classes are sbyte, like the Type of the multiplay
 * messages, and must stay within -128 and 127.
 */
using Halvex;

namespace Qel.Shared;

/// <summary>Limits and fixed dungeons that client and servers agree on.</summary>
[Constants]
public static partial class GameConsts
{
    /// <summary>
    /// Two capped amounts add up to 1,999,999,998, which still fits an int; three do not, so add
    /// larger sums in a long.
    /// </summary>
    public const int MaxGameMoney = 999999999;
    public const int MaxKnightMedal = 999999999;
    public const int MaxHeroCoin = 999999999;
    public const int MaxPartyMembers = 5;
    public const int MaxGearSlots = 6;
    public const int MaxPassiveSkills = 5;
    public const int MaxPotentialitySlots = 6;
    public const int MaxSpiritPassiveSkills = 1;
    public const int MaxShopProducts = 6;
    public const int MaxShopRefreshes = 4;
    public const int MaxQuestEpisodes = 5;
    public const int MaxOccupationSeeds = 3;
    public const int MaxOccupationAreas = 9;
    public const int MaxGuildSkills = 4;
    public const int MaxShrineGods = 4;
    public const int MaxRuneSlots = 4;
    public const int MaxUserPartyMembers_Raid = 3;
    public const int MaxUserPartyMembers_DeathMatch = 5;
    public const int GuildRefreshTime = 5;
    /// <summary>
    /// Both bounds are valid ids, and 0, the default of an int, lies outside them.
    /// </summary>
    public const int MinGeneralChannelId = 1;
    public const int MaxGeneralChannelId = 9999;
    public const int MaxChatMessageLength = 100;
    public const int DailyDungeonId = 100;
    public const int NumPubMission = 4;
    public const int NumBattleArraySkill = 9;
    public const int NumMasterySkillLane = 3;
    public const int MaxStage = 10;
    public const int MaxWorld = 3;
    public const int World1_MaxGrade = 3;
    public const int World2_MaxGrade = 3;
    public const int World3_MaxGrade = 2;
    public const int World1_MaxChapter = 9;
    public const int World2_MaxChapter = 4;
    public const int World3_MaxChapter = 5;
    public const int World1_StartDungeonIndex = 10101;
    /// <summary>
    /// The bound agrees with the maxima above: world 1, grade 3, chapter 9 and stage 10 give 10000
    /// + 3000 + 900 + 10 = 13910. Raising a maximum does not move it, as each number is written
    /// separately.
    /// </summary>
    public const int World1_HardLastDungeonIndex = 13910;
    public const int World1_LastDungeonIndex = 13910;
    public const int World2_StartDungeonIndex = 20101;
    public const int World2_HardLastDungeonIndex = 23410;
    public const int World2_LastDungeonIndex = 23410;
    /// <summary>
    /// By the same arithmetic this is world 1, grade digit 0, chapter 9, stage 10, so the condition
    /// lies well before the last index of world 1.
    /// </summary>
    public const int World2_OpenCondition = 10910;
    public const int World3_StartDungeonIndex = 30101;
    public const int World3_LastDungeonIndex = 32510;
    public const int World3_OpenCondition = 20410;
    public const int MaxGuildWarAttackPartyIndex = 2;
    public const int Infinity_StartDungeonIndex = 900101;
    public const int Infinity_MaxStage = 10;
    public const int Infinity_MaxZone = 9;
}

[Constants]
public static partial class GameSync
{
    public const sbyte StateTransition = 1;
    public const sbyte SetTargetObject = 10;
    public const sbyte SetTargetPosition = 11;
    public const sbyte SetExecuteSkill = 12;
    public const sbyte SetSkillDamage = 13;
    public const sbyte SetSkillResult = 14;
    public const sbyte Death = 21;
    public const sbyte Revival = 22;
}

[Constants]
public static partial class GameAction
{
    public const sbyte ReadyRound = 1;
}

[Constants]
public static partial class GameBarrier;

/// <summary>Why a room was made, when no player invited to it.</summary>
[Constants]
public static partial class CreateMultiPlayReason
{
    /// <summary>
    /// Both reasons are negative, so neither equals 0, the value of an sbyte that was not set.
    /// </summary>
    public const sbyte Matched = -1;
    public const sbyte Self = -2;
}
