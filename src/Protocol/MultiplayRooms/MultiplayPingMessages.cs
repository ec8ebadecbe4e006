/*
 * Reports connection quality and loading progress. MultiplayPingNoti asks for a ping,
 * MultiplayPingReq brings the frame rate and its answer the ping; a loading report gets an answer
 * without fields of its own, and MultiplayLoadingInfoBroad carries the percentage to the room.
 */
using Halvex;

namespace Qel.Shared;

[Message(3357)] public partial class MultiplayBattleIndexBroad : MultiplayBroad
{
    public partial List<MultiplayBattleIndex>? BattleIndexList { get; set; } // each member's heroes in order
}

/// <summary>Asks the client to ping.</summary>
[Message(3380)] public partial class MultiplayPingNoti : MultiplayNotification;

[Message(3381)] public partial class MultiplayPingReq : MultiplayRequest
{
    /// <summary>
    /// A byte, so a rate above 255 must be capped before it is set.
    /// </summary>
    public partial byte FPS { get; set; }
}

[Message(3382)] public partial class MultiplayPingResp : MultiplayResponse
{
    public partial short Ping { get; set; }
}

[Message(3383)] public partial class MultiplayHeartbeatNoti : MultiplayNotification
{
    public partial bool IsOn { get; set; }
}

[Message(3397)] public partial class MultiplayLoadingInfoReq : MultiplayRequest
{
    public partial int LoadingPercent { get; set; }
}

[Message(3398)] public partial class MultiplayLoadingInfoResp : MultiplayResponse;

[Message(3399)] public partial class MultiplayLoadingInfoBroad : MultiplayBroad
{
    /// <summary>
    /// The base names just the room, so the member is named here.
    /// </summary>
    public partial long ChangedUserId { get; set; }
    public partial int LoadingPercent { get; set; }
}
