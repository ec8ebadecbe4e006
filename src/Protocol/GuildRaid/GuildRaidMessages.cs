/*
 * Messages of the guild raid, from opening it through the battles to the rewards.
 * GuildRaidReadyReq opens a raid, notifications tell its start, the boss's state and its end, and
 * GuildRaidRewardReq collects afterwards. GuildRaidStatusResp gives the whole state at once, for a
 * client that has not followed the notifications. Boss figures count damage upwards, so health
 * left has to be worked out by the reader.
 */
using Halvex;

namespace Qel.Shared;

[Message(2370)] public partial class GuildRaidStatusReq : Request;

[Message(2371)] public partial class GuildRaidStatusResp : Response
{
    public partial int GuildId { get; set; }
    /// <summary>
    /// Runs through None 0, Ready 1, Start 2 and End 3.
    /// </summary>
    public partial sbyte Status { get; set; } // a GuildRaidStatusType
    public partial int DungeonId { get; set; }
    public partial sbyte Difficulty { get; set; } // counted from 1
    public partial DateTime StartTime { get; set; }
    public partial DateTime EndTime { get; set; }
    public partial bool IsWin { get; set; }
    /// <summary>
    /// Grows from 0 during the raid. It is a long, while GuildRaidBossHPNoti carries its figures as
    /// int, so keep the wider type when both feed one variable.
    /// </summary>
    public partial long BossHp { get; set; } // the damage done so far, not what is left
    public partial bool IsRewardable { get; set; }
    public partial sbyte ContribCount { get; set; } // the player's battles
    public partial long CotribScore { get; set; }
}

/// <summary>Opens a raid.</summary>
[Message(2372)] public partial class GuildRaidReadyReq : Request
{
    public partial int DungeonId { get; set; }
}

[Message(2373)] public partial class GuildRaidReadyResp : Response
{
    public partial int GuildId { get; set; }
    public partial int DungeonId { get; set; }
    /// <summary>
    /// GuildRaidReadyResp has no end time; GuildRaidStartNoti brings both times.
    /// </summary>
    public partial DateTime StartTime { get; set; }
}

[Message(2374)] public partial class GuildRaidStartNoti : PlayerNotification
{
    public partial int GuildId { get; set; }
    public partial int DungeonId { get; set; }
    public partial DateTime StartTime { get; set; }
    public partial DateTime EndTime { get; set; }
}

[Message(2375)] public partial class GuildRaidEndNoti : PlayerNotification
{
    public partial int GuildId { get; set; }
    public partial int DungeonId { get; set; }
    public partial bool IsWinner { get; set; }
}

[Message(2376)] public partial class GuildRaidBossHPNoti : PlayerNotification
{
    public partial int GuildId { get; set; }
    public partial int DungeonId { get; set; }
    public partial int BossHpTotal { get; set; }
    /// <summary>
    /// Health left is BossHpTotal minus this: with a total of 1000 and 300 here, 700 is left.
    /// Showing the value directly would make the bar fill as the boss weakens.
    /// </summary>
    public partial int BossHpRemain { get; set; } // the damage done so far, whatever its name
}

[Message(2377)] public partial class GuildRaidPartyListReq : Request;

[Message(2378)] public partial class GuildRaidPartyListResp : Response
{
    public partial int GuildId { get; set; }
    public partial int DungeonId { get; set; }
    public partial sbyte Difficulty { get; set; } // counted from 1
    public partial bool IsWin { get; set; }
    public partial long BossHp { get; set; } // the damage done so far, not what is left
    public partial sbyte ContribCount { get; set; }
    public partial long CotribScore { get; set; }
    /// <summary>
    /// Scores by party id, each with its own IsGameEnd flag, whereas ContribParties holds UserParty
    /// entries; the two lists have different row types.
    /// </summary>
    public partial List<GuildRaidPartyScore>? GameEndParties { get; set; }
    public partial List<UserParty>? ContribParties { get; set; }
}

[Message(2379)] public partial class GuildRaidContributorListReq : Request;

[Message(2380)] public partial class GuildRaidContributorListResp : Response
{
    public partial int GuildId { get; set; }
    public partial List<GuildRaidContributor>? ContribUsers { get; set; }
}

[Message(2381)] public partial class GuildRaidRewardReq : Request;

[Message(2382)] public partial class GuildRaidRewardResp : Response
{
    public partial int GuildId { get; set; }
    /// <summary>
    /// The reward comes in two parts, each an id with a count: one for contributing and one for the
    /// raid's outcome.
    /// </summary>
    public partial int ContribRewardId { get; set; }
    public partial int ContribRewardCount { get; set; }
    public partial int WinLoseRewardId { get; set; }
    public partial int WinLoseRewardCount { get; set; }
}

[Message(3497)] public partial class GuildRaidBossDamageNoti : MultiplayBroad
{
    public partial long TotalDamage { get; set; }
    /// <summary>
    /// Already contained in TotalDamage, so do not add the two: with 500 in total and 200 here, the
    /// other parties did 300.
    /// </summary>
    public partial long PartyDamage { get; set; } // this party's part of it
}
