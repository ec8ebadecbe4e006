/*
 * Brings a member into a room, back into it, and through its states. Both login answers hand over
 * the whole room as MultiplayInfo, while MultiplayLoginBroad carries just the member concerned.
 */
using Halvex;

namespace Qel.Shared;

[Message(3330)] public partial class MultiplayLoginReq : MultiplayRequest;

[Message(3331)] public partial class MultiplayLoginResp : MultiplayResponse
{
    public partial MultiplayInfo? MultiplayInfo { get; set; }
}

[Message(3332)] public partial class MultiplayLoginBroad : MultiplayBroad
{
    public partial MultiplayMember? LoginMultiplayMember { get; set; }
}

[Message(3333)] public partial class MultiplayReLoginReq : MultiplayRequest;

[Message(3334)] public partial class MultiplayReLoginResp : MultiplayResponse
{
    public partial MultiplayInfo? MultiplayInfo { get; set; }
}

[Message(3346)] public partial class MultiplayChangeStateReq : MultiplayRequest
{
    /// <summary>
    /// RoomSteps.AskedFor tells which state belongs to which room step, such as ReadyOn before
    /// AllReady.
    /// </summary>
    public partial byte MultiplayState { get; set; } // a MultiplayStateType
}

[Message(3347)] public partial class MultiplayChangeStateResp : MultiplayResponse
{
    public partial byte MultiplayState { get; set; }
    public partial byte PrevMultiplayState { get; set; }
}

[Message(3348)] public partial class MultiplayChangeStateBroad : MultiplayBroad
{
    /// <summary>
    /// One broadcast can bring several members' states, and each entry also holds the connection
    /// and app state.
    /// </summary>
    public partial List<UserMultiplayState>? UserMultiplayState { get; set; }
}

[Message(3351)] public partial class MultiplayChangeLeaderBroad : MultiplayBroad
{
    public partial long LeaderID { get; set; }
    /// <summary>
    /// Sent apart from LeaderID, so do not assume that both are the same member.
    /// </summary>
    public partial long SimulatorID { get; set; }
}

[Message(3355)] public partial class MultiplayChangeRoomStateBroad : MultiplayBroad
{
    public partial byte RoomState { get; set; } // a MultiplayRoomStateType
}
