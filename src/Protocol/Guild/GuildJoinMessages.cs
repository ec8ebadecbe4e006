/*
 * The player's side of membership: founding, finding, applying to and leaving a guild, and the
 * notification that membership has ended. GuildJoinReq has three outcomes, told apart by its
 * response: joined at once, waiting for the managers, or refused until a given time. While an
 * application waits, GuildWaitUserGuildReq lists it and GuildCancelJoinReq takes it back.
 */
using Halvex;

namespace Qel.Shared;

/// <summary>The player is no longer a member.</summary>
[Message(421)] public partial class GuildOutNoti : PlayerNotification
{
    public partial int GuildId { get; set; }
    public partial string GuildName { get; set; }
    public partial long ManagerUserId { get; set; }
    public partial string ManagerName { get; set; }
}

[Message(2300)] public partial class GuildCreateReq : Request
{
    public partial string Name { get; set; }
    public partial byte JoinLv { get; set; }
    /// <summary>
    /// A byte and not a bool because it has three values, the same as in GuildBrief: 0 lets
    /// managers decide, 1 is open, 2 is closed.
    /// </summary>
    public partial byte IsPublic { get; set; }
    /// <summary>
    /// Packs four bytes into one int as GuildBase.Image does, so it is not an index to count up or
    /// compare by size.
    /// </summary>
    public partial int Image { get; set; }
}

[Message(2301)] public partial class GuildCreateResp : Response
{
    public partial GuildRecord? Guild { get; set; }
}

[Message(2304)] public partial class GuildFindReq : Request
{
    public partial string Name { get; set; }
}

[Message(2305)] public partial class GuildFindResp : Response
{
    public partial List<GuildBrief>? GuildList { get; set; }
}

[Message(2306)] public partial class GuildJoinReq : Request
{
    public partial int GuildId { get; set; }
}

[Message(2307)] public partial class GuildJoinResp : Response
{
    /// <summary>
    /// Check for null before use: a null guild without a refusal means that the application is
    /// pending, not that it failed.
    /// </summary>
    public partial GuildRecord? Guild { get; set; } // left out while the managers still have to decide
    /// <summary>
    /// DateTime cannot be null, so the value alone does not show a refusal; look at the outcome
    /// first.
    /// </summary>
    public partial DateTime LeaveWaitTime { get; set; } // when refused: no joining before this time
}

[Message(2312)] public partial class GuildOutReq : Request;
[Message(2313)] public partial class GuildOutResp : Response;

[Message(2316)] public partial class GuildNameCheckReq : Request
{
    public partial string Name { get; set; }
}

[Message(2317)] public partial class GuildNameCheckResp : Response;

[Message(2318)] public partial class GuildCancelJoinReq : Request
{
    public partial int GuildId { get; set; }
    /// <summary>
    /// The same guild id can stand for either kind of entry, so this value picks which one is
    /// ended.
    /// </summary>
    public partial byte WaitType { get; set; } // 1: the player's application, 2: the guild's invitation
}

[Message(2319)] public partial class GuildCancelJoinResp : Response;
[Message(2324)] public partial class GuildSuggestionReq : Request;

[Message(2325)] public partial class GuildSuggestionResp : Response
{
    public partial List<GuildBrief>? GuildList { get; set; }
}

/// <summary>Asks for the player's open applications.</summary>
[Message(2336)] public partial class GuildWaitUserGuildReq : Request;

[Message(2337)] public partial class GuildWaitUserGuildResp : Response
{
    public partial List<GuildBrief>? GuildList { get; set; }
    public partial DateTime LeaveWaitTime { get; set; } // when refused: no joining before this time
}
