/*
 * Lists the ids of party messages, so that code can name one without its message type. They repeat
 * the numbers in the Message attributes, such as 1800 for UserPartyJoinReq. The compiler does not
 * tie the two together, so a changed number must be changed in both places.
 */
using Halvex;

namespace Qel.Shared;

/// <summary>Type ids of the pushes about a party.</summary>
[Constants]
public static partial class UserPartyNotiType
{
    public const int UserPartyJoin = 2000;
    public const int UserPartyLeave = 2001;
    public const int UserPartyMatchResult = 2002;
    public const int UserPartyLeaderChange = 2003;
    /// <summary>
    /// Belongs to a message declared with the battle messages, not the party ones.
    /// </summary>
    public const int MultiplayGameStart = 2004;
    public const int MultiplayGameEnd = 2005;
}

[Constants]
public static partial class UserPartyEventType
{
    /// <summary>
    /// An answer has the number after its request: 1800 is answered by 1801.
    /// </summary>
    public const int UserPartyJoinReq = 1800;
    public const int UserPartyJoinResp = 1801;
    public const int UserPartyLeaveReq = 1802;
    public const int UserPartyLeaveResp = 1803;
    public const int UserPartyMatchReq = 1804;
    public const int UserPartyMatchResp = 1805;
    public const int UserPartyMatchCancelReq = 1806;
    public const int UserPartyMatchCancelResp = 1807;
    /// <summary>
    /// A push takes 1808, so the next request is odd; whether an id is even does not tell a request
    /// from an answer.
    /// </summary>
    public const int UserPartyMatchAUReadyNoti = 1808;
    public const int UserPartyMatchIMReadyReq = 1809;
    public const int UserPartyMatchIMReadyResp = 1810;
    public const int UserPartyMatchIMReadyNoti = 1811;
    /// <summary>
    /// Has no answer: the next number, 1813, is a push.
    /// </summary>
    public const int UserPartyLoadingInfoReq = 1812;
    public const int UserPartyLoadingInfoNoti = 1813;
    public const int UserPartyInviteReq = 1814;
    public const int UserPartyInviteResp = 1815;
    public const int UserPartyInviteAcceptReq = 1816;
    public const int UserPartyInviteAcceptResp = 1817;
    public const int UserPartyInviteInfoNoti = 1818;
    public const int UserMultiplayCreateReq = 1819;
    public const int UserMultiplayCreateResp = 1820;
    public const int UserMultiplayInviteNoti = 1821;
    public const int PartyInviteUserListReq = 1822;
    public const int PartyInviteUserListResp = 1823;
}
