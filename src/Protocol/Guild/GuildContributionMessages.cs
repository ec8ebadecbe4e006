/*
 * Messages with which a member gives to the guild and collects from it: donations of gold or
 * items, attendance, mission milestones and skill levels. Each request is answered by the response
 * numbered one higher, for example 2340 by 2341. The donation answers repeat the request's fields
 * because the server may take another amount than was offered.
 */
using Halvex;

namespace Qel.Shared;

[Message(2340)] public partial class GuildDonateGoldReq : Request
{
    public partial int Amount { get; set; }
}

[Message(2341)] public partial class GuildDonateGoldResp : Response
{
    /// <summary>
    /// Book this value and not the requested one: when 500 was offered and 300 comes back, 300 has
    /// been spent.
    /// </summary>
    public partial int Amount { get; set; } // what was really given
    public partial int Reward { get; set; }
}

[Message(2342)] public partial class GuildDonateItemReq : Request
{
    public partial int UseItem { get; set; }
    public partial int Amount { get; set; }
}

[Message(2343)] public partial class GuildDonateItemResp : Response
{
    public partial int UseItem { get; set; }
    public partial int Amount { get; set; } // what was really given
    public partial int Reward { get; set; }
}

[Message(2348)] public partial class GuildAttendanceCheckReq : Request;

[Message(2349)] public partial class GuildAttendanceCheckResp : Response
{
    public partial Rewards? Rewards { get; set; }
}

[Message(2350)] public partial class GuildMissionRewardReq : Request
{
    /// <summary>
    /// The first milestone is 1, in line with MilestoneReward1 to MilestoneReward3 in
    /// GuildUserDetail; a zero-based index needs 1 added.
    /// </summary>
    public partial sbyte Milestone { get; set; } // counted from 1
}

[Message(2351)] public partial class GuildMissionRewardResp : Response
{
    public partial Rewards? Rewards { get; set; }
}

[Message(2352)] public partial class GuildSkillLevelUpReq : Request
{
    public partial int SkillId { get; set; }
    /// <summary>
    /// A target and not a number of steps: to go from level 4 to 5, send 5.
    /// </summary>
    public partial int SkillLevel { get; set; } // the level wanted
}

[Message(2353)] public partial class GuildSkillLevelUpResp : Response
{
    public partial Skill? Skill { get; set; }
    public partial int Cost { get; set; }
}

/// <summary>Buys another round of donations for today.</summary>
[Message(2358)] public partial class GuildDonateResetReq : Request;
[Message(2359)] public partial class GuildDonateResetResp : Response;
