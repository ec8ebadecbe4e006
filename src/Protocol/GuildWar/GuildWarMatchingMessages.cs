using Halvex;

namespace Qel.Shared;

/// <summary>Hands the command over.</summary>
[Message(1415)] public partial class GuildWarLeaderPairingAuthorityChangeReq : Request
{
    public partial long TargetUserId { get; set; }
}

[Message(1416)] public partial class GuildWarLeaderPairingAuthorityChangeResp : Response;

/// <summary>Puts a member on a position, takes one off it (castle and position 0) or lets the server do it all.</summary>
[Message(1417)] public partial class GuildWarLeaderPairingReq : Request
{
    public partial long TargetUserId { get; set; }
    public partial byte CastleType { get; set; } // a CastleType
    public partial byte CastlePosition { get; set; }
    public partial bool IsAutoPairing { get; set; }
    public partial bool IsAutoMatching { get; set; } // and register the guild for matching
}

[Message(1418)] public partial class GuildWarLeaderPairingResp : Response;

[Message(1419)] public partial class GuildWarMatchingJoinReq : Request
{
    public partial bool IsReady { get; set; }
}

/// <summary>Answers GuildWarMatchingJoinReq.</summary>
[Message(1420)] public partial class GuildWarmatchingJoinResp : Response;

/// <summary>Turns the registration for every round on or off.</summary>
[Message(1450)] public partial class GuildWarMatchingRegistReq : Request;
[Message(1451)] public partial class GuildWarMatchingRegistResp : Response;
[Message(1917)] public partial class GuildWarLeaderPairingStartEvent : ServiceNotification;
[Message(1918)] public partial class GuildWarLeaderPairingEndEvent : ServiceNotification;
