/*
 * Numbers that guild messages and records carry in place of enums, held in three separate sets.
 * GuildType serves GuildUserBase.Class with its low values and GuildManagerReq.ActionCode with its
 * high ones, GuildLogType serves GuildLog.LogType, and GuildInfoFlag serves GuildInfoReq.Flags.
 * The first two are plain codes to compare for equality or rank, while GuildInfoFlag is a bit mask
 * to test with &.
 */
using Halvex;

namespace Qel.Shared;

/// <summary>The standing of a member (1 to 4), and the actions of GuildManagerReq (from 11 on).</summary>
[Constants]
public static partial class GuildType
{
    /// <summary>
    /// Lower stands higher, so a check for Manager or above reads Class &lt;= 3, which lets 1, 2
    /// and 3 pass and stops 4.
    /// </summary>
    public const sbyte Master = 1;
    public const sbyte ViceMaster = 2;
    public const sbyte Manager = 3;
    public const sbyte Member = 4;
    /// <summary>
    /// ActionCode is a byte and these are sbyte, so assigning one needs a cast; comparing works
    /// without it, as both widen to int.
    /// </summary>
    public const sbyte ActionGuildLvPuvlic = 11;
    public const sbyte ActionGuildNoti = 12;
    public const sbyte ActionGuildImage = 13;
    public const sbyte ActionGuildName = 14;
    public const sbyte ActionUserUpdate = 20;
    public const sbyte ActionUserOut = 21;
    public const sbyte ActionUserJoin = 22;
    public const sbyte ActionPassMasterClass = 23;
    public const sbyte ActionGuildContents = 30;
    public const sbyte ActionGuildMission = 31;
    public const sbyte ActionGuildDonateGold = 32;
    public const sbyte ActionGuildDonateItem = 33;
    public const sbyte ActionGuildAttendance = 34;
    public const sbyte ActionGuildShop = 35;
    public const sbyte ActionGuildBattleMatching = 36;
    public const sbyte ActionGuildManageShop = 37;
    public const sbyte ActionGuildSkillLevelUp = 38;
    public const sbyte ActionGuildRaid = 39;
    public const sbyte ActionGuildWarLeaderPairing = 40;
    public const sbyte ActionGuildWarLeaderPairingChange = 41;
    public const sbyte ActionGuildWarMatchingRequest = 42;
    public const sbyte ActionGuildBuffItem = 43;
    public const sbyte ActionGotGuildGold = 100;
    public const sbyte ActionGotGuildItem = 101;
}

/// <summary>The lines of a guild's log.</summary>
[Constants]
public static partial class GuildLogType
{
    public const sbyte GuildCreation = 1;
    public const sbyte GuildJoin = 2;
    public const sbyte GuildLeave = 3;
    public const sbyte GuildMemberClass = 4;
    public const sbyte GuildMemberOut = 5;
    public const sbyte GuildLevelUp = 6;
    public const sbyte GuildEmblemChange = 7;
    public const sbyte GuildSkillLevelUp = 8;
    public const sbyte GuildDonateGold = 9;
    public const sbyte GuildDonateItem = 10;
    public const sbyte GuildRaidReady = 20;
    public const sbyte GuildRaidStart = 21;
    public const sbyte GuildRaidEnd = 22;
}

/// <summary>What GuildInfoReq asks for.</summary>
[Constants]
public static partial class GuildInfoFlag
{
    public const byte GuildBrief = 1;
    public const byte GuildUser = 2;
    public const byte GuildRank = 4;
    public const byte GuildWarRank = 8;
    /// <summary>
    /// Sum of 1, 2 and 4. The combined names below work the same way: 5 is 1 + 4 and 15 is all four
    /// bits, so a new single flag has to be 16.
    /// </summary>
    public const byte GuildBriefUserRank = 7;
    public const byte GuildBriefRank = 5;
    public const byte GuildBriefUser = 3;
    public const byte GuildUserRank = 6;
    public const byte GuildBriefUserRankWarRank = 15;
}
