/*
 * Lists a player's spirits and changes one of them at a time by its SpiritId: level, rank, lock or
 * skills. Each request has an even number and its response the next one. The answers return only a
 * few values, not the whole Spirit, so a client has to merge them into the spirit it already
 * holds.
 */
using Halvex;

namespace Qel.Shared;

[Message(302)] public partial class SpiritListReq : Request;

[Message(303)] public partial class SpiritListResp : Response
{
    public partial List<Spirit>? Spirits { get; set; }
}

[Message(304)] public partial class SpiritLevelReq : Request
{
    public partial long SpiritId { get; set; }
    public partial int ItemId { get; set; }
    public partial int ItemCount { get; set; }
}

[Message(305)] public partial class SpiritLevelResp : Response
{
    public partial long SpiritId { get; set; }
    public partial int ItemId { get; set; }
    public partial int Level { get; set; }
}

[Message(326)] public partial class SpiritRankUpReq : Request
{
    public partial long SpiritId { get; set; }
    /// <summary>
    /// Spirits are named here by SpiritId, not by unit code, so two of the same unit stay distinct.
    /// </summary>
    public partial List<long>? MaterialSpiritIdList { get; set; }
}

[Message(327)] public partial class SpiritRankUpResp : Response
{
    /// <summary>
    /// Comes without a SpiritId, so it has to be matched to the spirit of the request.
    /// </summary>
    public partial int Rank { get; set; }
}

[Message(328)] public partial class SpiritLockReq : Request
{
    public partial long SpiritId { get; set; }
    /// <summary>
    /// The state wanted, not a toggle: true locks and false unlocks.
    /// </summary>
    public partial bool Lock { get; set; }
}

[Message(329)] public partial class SpiritLockResp : Response;

[Message(330)] public partial class SpiritSkillUpReq : Request
{
    public partial long SpiritId { get; set; }
    public partial int SkillId { get; set; }
    /// <summary>
    /// A target, not a step: going from level 3 to 4 takes a 4 here.
    /// </summary>
    public partial int SkillLevel { get; set; } // the level wanted
    public partial bool IsAllSkill { get; set; }
}

[Message(331)] public partial class SpiritSkillUpResp : Response
{
    public partial long SpiritId { get; set; }
    /// <summary>
    /// A flat list, while Spirit.Skills sorts skills into Active, Passive and so on; an entry shows
    /// only its Id and Level.
    /// </summary>
    public partial List<Skill>? Skills { get; set; }
    public partial int Cost { get; set; }
    public partial int ResItems { get; set; }
}
