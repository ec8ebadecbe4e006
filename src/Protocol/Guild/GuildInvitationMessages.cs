/*
 * The guild's side of recruiting: listing and deciding applications, finding candidates, and
 * sending, listing or withdrawing invitations. Applications and invitations share the row type
 * GuildWaitUserProfile, so a row alone does not tell which of the two it is; the response that
 * brought it does. The player's side of the same matters goes through GuildJoinReq and
 * GuildCancelJoinReq.
 */
using Halvex;

namespace Qel.Shared;

/// <summary>Asks for the guild's open applications.</summary>
[Message(2308)] public partial class GuildWaitUserReq : Request
{
    public partial int GuildId { get; set; }
}

[Message(2309)] public partial class GuildWaitUserResp : Response
{
    public partial List<GuildWaitUserProfile>? GuildWaitUserList { get; set; }
}

/// <summary>Decides an application.</summary>
[Message(2310)] public partial class GuildWaitUserCheckReq : Request
{
    public partial long WaitUserId { get; set; }
    /// <summary>
    /// One request serves both outcomes: true accepts the applicant and false turns them down.
    /// </summary>
    public partial bool IsOk { get; set; }
}

[Message(2311)] public partial class GuildWaitUserCheckResp : Response;

[Message(2326)] public partial class GuildInvitationReq : Request
{
    public partial long TargetUserId { get; set; }
}

[Message(2327)] public partial class GuildInvitationResp : Response;
[Message(2330)] public partial class GuildUserSuggestionReq : Request;

[Message(2331)] public partial class GuildUserSuggestionResp : Response
{
    public partial List<GuildUserSuggestionProfile>? UserProfileList { get; set; }
}

/// <summary>Asks for the guild's open invitations.</summary>
[Message(2332)] public partial class GuildInvitationUserListReq : Request;

[Message(2333)] public partial class GuildInvitationUserListResp : Response
{
    public partial List<GuildWaitUserProfile>? WaitUserList { get; set; }
}

[Message(2334)] public partial class GuildCancelInvitationReq : Request
{
    /// <summary>
    /// Names the invited player, since the guild is the one asking; a player ends the same
    /// invitation with GuildCancelJoinReq, which names the guild and sets WaitType 2.
    /// </summary>
    public partial long TargetUserId { get; set; }
}

[Message(2335)] public partial class GuildCancelInvitationResp : Response;
