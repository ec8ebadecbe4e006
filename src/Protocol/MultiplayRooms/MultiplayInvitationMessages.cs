/*
 * Carries invitations to a room and their cancelling. MultiplayInviteReq takes PartyId from its
 * base, while MultiplayCancelInviteReq derives from plain Request and declares its own.
 */
using Halvex;

namespace Qel.Shared;

[Message(3308)] public partial class MultiplayInvitationNoti : PlayerNotification
{
    public partial MultiplayInvitation? MultiplayInvitation { get; set; }
}

[Message(3311)] public partial class MultiplayCancelInviteReq : Request
{
    public partial int PartyId { get; set; }
}

[Message(3312)] public partial class MultiplayCancelInviteResp : Response;

[Message(3335)] public partial class MultiplayInviteReq : MultiplayRequest
{
    /// <summary>
    /// Several users fit in one request, but a broadcast names a single InviteId, so follow each
    /// invitation by that id and not by the request.
    /// </summary>
    public partial List<long>? InviteIdList { get; set; }
}

[Message(3336)] public partial class MultiplayInviteResp : MultiplayResponse
{
    public partial List<long>? InvitedIdList { get; set; }
    /// <summary>
    /// Either list can be null, independently of the other.
    /// </summary>
    public partial List<long>? ExceptionIdList { get; set; }
}

[Message(3337)] public partial class MultiplayInviteBroad : MultiplayBroad
{
    public partial DateTime InviteTime { get; set; }
    public partial long InviterId { get; set; }
    public partial long InviteId { get; set; }
    public partial string InviteNic { get; set; }
}

[Message(3338)] public partial class MultiplayInviteFailBroad : MultiplayBroad
{
    public partial long InviteId { get; set; }
}
