/*
 * Carries an invitation to a party from choosing users to their reply. PartyInviteUserListReq
 * fetches friends and guild members, UserPartyInviteReq names the targets, UserPartyInviteInfoNoti
 * describes the party and its leader, and UserPartyInviteAcceptReq brings the reply. The battle's
 * type, index and difficulty are repeated on the way, so they have to be passed on unchanged.
 */
using Halvex;

namespace Qel.Shared;

[Message(1814)] public partial class UserPartyInviteReq : Request
{
    public partial int PartyId { get; set; }
    public partial List<long>? TargetUserIdList { get; set; }
    public partial sbyte BattleType { get; set; } // a PartyBattleType
    public partial int BattleIndex { get; set; }
    public partial sbyte Difficulty { get; set; }
}

[Message(1815)] public partial class UserPartyInviteResp : Response
{
    /// <summary>
    /// One flag for the whole request, so it cannot tell which of several targets failed.
    /// </summary>
    public partial bool Success { get; set; }
}

[Message(1816)] public partial class UserPartyInviteAcceptReq : Request
{
    public partial int PartyId { get; set; }
    /// <summary>
    /// The same request serves to accept and to decline.
    /// </summary>
    public partial bool IsAccept { get; set; }
    /// <summary>
    /// The position is the slot, so keep the zeros: 11, 0, 13 leaves the second slot empty, and
    /// dropping the 0 would move 13 into it.
    /// </summary>
    public partial List<long>? Heroes { get; set; } // one for each slot, 0 where it is empty
    public partial sbyte BattleType { get; set; } // a PartyBattleType
    public partial int BattleIndex { get; set; }
    public partial sbyte Difficulty { get; set; }
    public partial byte PartyIndex { get; set; }
}

[Message(1817)] public partial class UserPartyInviteAcceptResp : Response;

[Message(1818)] public partial class UserPartyInviteInfoNoti : PlayerNotification
{
    public partial long LeaderUserId { get; set; }
    public partial string LeaderName { get; set; }
    public partial int LeaderProfileImage { get; set; } // a unit skin
    public partial int LeaderLevel { get; set; }
    public partial int PartyId { get; set; }
    public partial sbyte BattleType { get; set; } // a PartyBattleType
    public partial int BattleIndex { get; set; } // a dungeon
    public partial sbyte Difficulty { get; set; } // counted from 1
}

[Message(1821)] public partial class UserMultiplayInviteNoti : PlayerNotification
{
    /// <summary>
    /// Unlike UserPartyInviteInfoNoti, this push brings neither image nor level of the leader.
    /// </summary>
    public partial long LeaderUserId { get; set; }
    public partial string LeaderName { get; set; }
    public partial int PartyId { get; set; }
    public partial sbyte BattleType { get; set; } // a PartyBattleType
    public partial int BattleIndex { get; set; }
    public partial sbyte Difficulty { get; set; }
}

[Message(1822)] public partial class PartyInviteUserListReq : Request
{
    public partial sbyte BattleType { get; set; } // a PartyBattleType
}

[Message(1823)] public partial class PartyInviteUserListResp : Response
{
    /// <summary>
    /// A friend can also be in the guild, so drop duplicates when merging both lists.
    /// </summary>
    public partial List<Friend>? FriendList { get; set; }
    public partial List<GuildUserRecord>? GuildMemberList { get; set; }
}
