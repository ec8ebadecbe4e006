/*
 * Messages that save and read the parties for the guild war and then start an attack. A member has
 * one defence party to save but several attack parties, which is why the attack messages carry an
 * index. GuildWarPvpOpponentSelectReq names one of those parties and a target, and its answer
 * brings the opponent's profile and skills.
 */
using Halvex;

namespace Qel.Shared;

[Message(1402)] public partial class GuildWarDefensePartySaveReq : Request
{
    public partial GuildWarPartySaveInfo? PartyInfo { get; set; }
}

[Message(1403)] public partial class GuildWarDefensePartySaveResp : Response;

/// <summary>Asks for one member's party; the answer is GuildWarDefensePartyListSelectResp.</summary>
[Message(1404)] public partial class GuildWarDefensePartySelectReq : Request
{
    public partial long TargetGuildId { get; set; }
    /// <summary>
    /// The answer is a list even for this single member, so take the party from PartyList.
    /// </summary>
    public partial long TargetUserId { get; set; }
}

[Message(1405)] public partial class GuildWarDefensePartyListSelectReq : Request
{
    public partial long TargetGuildId { get; set; }
}

[Message(1406)] public partial class GuildWarDefensePartyListSelectResp : Response
{
    public partial List<GuildWarPartyInfo>? PartyList { get; set; }
}

[Message(1407)] public partial class GuildWarAttackPartySaveReq : Request
{
    public partial byte Index { get; set; }
    /// <summary>
    /// Position in the list is the slot, so keep the zeros: 101, 0, 103 leaves the second slot
    /// empty, and dropping the 0 would move 103 into it.
    /// </summary>
    public partial List<long>? Heroes { get; set; } // one for each slot, 0 where it is empty
    public partial long SpiritId { get; set; }
    public partial byte Mastery { get; set; }
}

[Message(1408)] public partial class GuildWarAttackPartySaveResp : Response;

[Message(1409)] public partial class GuildWarAttackPartySelectReq : Request
{
    /// <summary>
    /// A byte cannot be null, so asking for all means not assigning it.
    /// </summary>
    public partial byte Index { get; set; } // left out to ask for all parties
}

[Message(1410)] public partial class GuildWarAttackPartySelectResp : Response
{
    public partial List<HeroParty>? PartyList { get; set; }
}

/// <summary>Attacks a member of the other guild.</summary>
[Message(1421)] public partial class GuildWarPvpOpponentSelectReq : Request
{
    public partial byte PartyIndex { get; set; }
    public partial long TargetGuildId { get; set; }
    public partial long TargetUserId { get; set; }
}

[Message(1422)] public partial class GuildWarPvpOpponentSelectResp : Response
{
    public partial PlayerProfile? OpponentPlayerProfile { get; set; }
    public partial MasterySkillAndBattleArray? OpponentSkills { get; set; }
}
