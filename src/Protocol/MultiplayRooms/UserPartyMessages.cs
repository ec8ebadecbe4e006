/*
 * Carries the life of a lobby party: joining, leaving, matching, getting ready and loading. Pushes
 * derived from UserPartyNotification inherit PartyId; those derived from PlayerNotification
 * declare it or bring a whole UserParty. In matching, UserPartyMatchAUReadyNoti brings the party,
 * a player reports with UserPartyMatchIMReadyReq, and UserPartyMatchIMReadyNoti names who is
 * ready.
 */
using Halvex;

namespace Qel.Shared;

/// <summary>Base of the lobby server's pushes about a party.</summary>
[Message(14)] public partial class UserPartyNotification : Event
{
    /// <summary>
    /// Battle pushes such as MultiplayGameStart and MultiplayGameReadyComplete inherit this as
    /// well, so a change here changes their content too.
    /// </summary>
    public partial int PartyId { get; set; }
}

[Message(1800)] public partial class UserPartyJoinReq : Request
{
    public partial int PartyId { get; set; } // 0: a new party
    public partial List<long>? Heroes { get; set; } // one for each slot, 0 where it is empty
    public partial sbyte BattleType { get; set; } // a PartyBattleType
    public partial int BattleIndex { get; set; }
    public partial sbyte Difficulty { get; set; }
    public partial byte PartyIndex { get; set; }
}

[Message(1801)] public partial class UserPartyJoinResp : Response
{
    /// <summary>
    /// A caller that joined with 0 has no id yet and must take it from here for later requests such
    /// as leaving.
    /// </summary>
    public partial int PartyId { get; set; }
    /// <summary>
    /// Can be null, so check it before reading the party.
    /// </summary>
    public partial UserParty? Party { get; set; }
}

[Message(1802)] public partial class UserPartyLeaveReq : Request
{
    public partial int PartyId { get; set; }
}

[Message(1803)] public partial class UserPartyLeaveResp : Response
{
    public partial int PartyId { get; set; }
}

[Message(1804)] public partial class UserPartyMatchReq : Request
{
    public partial List<long>? Heroes { get; set; } // one for each slot, 0 where it is empty
    public partial sbyte BattleType { get; set; } // a PartyBattleType
    /// <summary>
    /// Tells how the party comes about, while BattleTypeMatching below holds a number of members;
    /// both are sbyte, so the compiler does not notice if they are swapped.
    /// </summary>
    public partial sbyte MatchType { get; set; } // a PartyMatchingType
    public partial int BattleIndex { get; set; } // a dungeon
    public partial sbyte Difficulty { get; set; } // counted from 1
    /// <summary>
    /// In MatchingRegistReq and MultiplayCreateReq the field of this name holds a PartyMatchingType
    /// instead. Do not copy it across: a count of 2 would read there as CreateRoom.
    /// </summary>
    public partial sbyte BattleTypeMatching { get; set; } // how many members to find
    public partial byte PartyIndex { get; set; }
}

[Message(1805)] public partial class UserPartyMatchResp : Response;
[Message(1806)] public partial class UserPartyMatchCancelReq : Request;
[Message(1807)] public partial class UserPartyMatchCancelResp : Response;

[Message(1808)] public partial class UserPartyMatchAUReadyNoti : PlayerNotification
{
    public partial UserParty? Party { get; set; }
}

/// <summary>Tells that the player is ready.</summary>
[Message(1809)] public partial class UserPartyMatchIMReadyReq : Request
{
    public partial int PartyId { get; set; }
}

[Message(1810)] public partial class UserPartyMatchIMReadyResp : Response
{
    public partial int PartyId { get; set; }
}

[Message(1811)] public partial class UserPartyMatchIMReadyNoti : PlayerNotification
{
    public partial int PartyId { get; set; }
    /// <summary>
    /// Names the member who reported, who need not be the receiver.
    /// </summary>
    public partial long ReadyUserId { get; set; }
    /// <summary>
    /// Comes with each push, so a receiver can go by it instead of counting the ready members.
    /// </summary>
    public partial bool GoFurther { get; set; }
}

/// <summary>Tells how far the battle has loaded; nothing answers it.</summary>
[Message(1812)] public partial class UserPartyLoadingInfoReq : Request
{
    public partial int PartyId { get; set; }
    /// <summary>
    /// Do not wait for a response after sending this; others learn the figure from
    /// UserPartyLoadingInfoNoti.
    /// </summary>
    public partial int LoadingPercent { get; set; }
}

[Message(1813)] public partial class UserPartyLoadingInfoNoti : PlayerNotification
{
    public partial int PartyId { get; set; }
    public partial long SendUserId { get; set; }
    public partial int LoadingPercent { get; set; }
}

[Message(1819)] public partial class UserMultiplayCreateReq : Request
{
    /// <summary>
    /// Can be null, so check it before reading the slots.
    /// </summary>
    public partial List<long>? Heroes { get; set; }
    public partial sbyte BattleType { get; set; } // a PartyBattleType
    public partial sbyte MatchType { get; set; } // a PartyMatchingType
    public partial int BattleIndex { get; set; }
    public partial sbyte Difficulty { get; set; }
    public partial sbyte BattleTypeMatching { get; set; }
    public partial byte PartyIndex { get; set; }
}

[Message(1820)] public partial class UserMultiplayCreateResp : Response;

[Message(2000)] public partial class UserPartyJoin : UserPartyNotification
{
    public partial long UserId { get; set; }
    /// <summary>
    /// Brings the newcomer's profile along, but can be null, while UserId is there in any case.
    /// </summary>
    public partial PlayerProfile? BattleProfile { get; set; }
}

[Message(2001)] public partial class UserPartyLeave : UserPartyNotification
{
    public partial long UserId { get; set; }
    public partial sbyte MatchType { get; set; }
}

[Message(2002)] public partial class UserPartyMatchResult : PlayerNotification
{
    public partial UserParty? Party { get; set; }
    /// <summary>
    /// Party and the two lists can each be null on their own, so one being there says nothing about
    /// the others.
    /// </summary>
    public partial List<MasterySkillAndBattleArray>? MSkillBArrays { get; set; }
    public partial List<UserPartyReadyInfo>? ReadyInfos { get; set; }
}

[Message(2003)] public partial class UserPartyLeaderChange : UserPartyNotification
{
    /// <summary>
    /// Brings just the id, so a receiver that keeps a UserParty has to update it itself.
    /// </summary>
    public partial long LeaderId { get; set; }
}
