/*
 * Messages about who takes part in a guild war round: entering or withdrawing, listing members who
 * joined or are ready, and asking who is in battle. The lists share the row type
 * GuildWarMemberJoinInfo. Two service notifications mark the start and end of the member pairing
 * phase.
 */
using Halvex;

namespace Qel.Shared;

/// <summary>Enters the round or withdraws from it.</summary>
[Message(1411)] public partial class GuildWarMemberJoinReq : Request
{
    /// <summary>
    /// True enters and false withdraws, so there is no separate message for leaving the round.
    /// </summary>
    public partial bool IsReady { get; set; }
}

[Message(1412)] public partial class GuildWarMemberJoinResp : Response;

[Message(1413)] public partial class GuildWarJoinMemberListReq : Request
{
    public partial long TargetGuildId { get; set; }
}

[Message(1414)] public partial class GuildWarJoinMemberListResp : Response
{
    public partial List<GuildWarMemberJoinInfo>? JoinMemberList { get; set; }
}

[Message(1431)] public partial class GuildWarMemberReadyListReq : Request
{
    public partial long TargetGuildId { get; set; }
}

[Message(1432)] public partial class GuildWarMemberReadyListResp : Response
{
    public partial List<GuildWarMemberJoinInfo>? ReadyList { get; set; }
}

[Message(1435)] public partial class GuildWarInBattleUserListReq : Request
{
    public partial List<long>? TargetUserIdList { get; set; }
}

[Message(1436)] public partial class GuildWarInBattleUserListResp : Response
{
    /// <summary>
    /// One list of ids is answered by two lists of different row types; do not pair them by index.
    /// </summary>
    public partial List<GuildWarInBattleInfo>? GuildWarInBattleInfoList { get; set; }
    public partial List<GuildWarMemberJoinInfo>? GuildWarJoinInfoList { get; set; }
}

/// <summary>Nothing answers it.</summary>
[Message(1443)] public partial class GuildWarJoinMemberInfoReq : Request
{
    /// <summary>
    /// Send it without waiting, as a caller that blocks for a response would hang or time out.
    /// </summary>
    public partial long TargetUserId { get; set; }
}

[Message(1915)] public partial class GuildWarMemberPairingStartEvent : ServiceNotification;
[Message(1916)] public partial class GuildWarMemberPairingEndEvent : ServiceNotification;
