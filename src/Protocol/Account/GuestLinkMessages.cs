using Halvex;

namespace Qel.Shared;

/// <summary>Moves a guest account's game to another account of the publisher's login kit.</summary>
[Message(390)]
public partial class VrekGuestLinkReq : Request
{
    public partial string OriginAccountId { get; set; }
    public partial string TargetAccountId { get; set; }
}

[Message(391)] public partial class VrekGuestLinkResp : Response;

/// <summary>A platform's proof of who the player is; travels inside AuthReq.</summary>
[Record]
public partial class IdentityVerificationSignature : Cell
{
    public partial string PublicKeyUrl { get; set; }
    public partial string Signature { get; set; }
    public partial string Salt { get; set; }
    public partial long Timestamp { get; set; }
}
