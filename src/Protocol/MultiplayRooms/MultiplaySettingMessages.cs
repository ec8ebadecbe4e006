/*
 * Carries changes to an open room: its battle, a member's setup, and whether a member has the game
 * in front. For the first two, the answer adds no fields and the new values come in a broadcast.
 * App states also travel in UserMultiplayState, through MultiplayChangeStateBroad.
 */
using Halvex;

namespace Qel.Shared;

[Message(3340)] public partial class MultiplayChangeBattleTypeReq : MultiplayRequest
{
    /// <summary>
    /// None of these fields can be left unset, so fill in all three even when just the difficulty
    /// changes.
    /// </summary>
    public partial sbyte BattleType { get; set; } // a PartyBattleType
    public partial int BattleIndex { get; set; }
    public partial sbyte Difficulty { get; set; }
}

[Message(3341)] public partial class MultiplayChangeBattleTypeResp : MultiplayResponse;

[Message(3342)] public partial class MultiplayChangeBattleTypeBroad : MultiplayBroad
{
    public partial sbyte BattleType { get; set; } // a PartyBattleType
    public partial int BattleIndex { get; set; }
    public partial sbyte Difficulty { get; set; }
}

[Message(3343)] public partial class MultiplayChangeMemberInfoReq : MultiplayRequest
{
    public partial sbyte BattleType { get; set; } // a PartyBattleType
    public partial int BattleIndex { get; set; }
    public partial sbyte Difficulty { get; set; }
    public partial byte PartyIndex { get; set; }
}

[Message(3344)] public partial class MultiplayChangeMemberInfoResp : MultiplayResponse;

[Message(3345)] public partial class MultiplayChangeMemberInfoBroad : MultiplayBroad
{
    /// <summary>
    /// Holds the whole member and not just the changed fields.
    /// </summary>
    public partial MultiplayMember? ChangedMultiplayMember { get; set; }
}

/// <summary>Tells that the game went to the background or came back.</summary>
[Message(3349)] public partial class MultiplayChangeAppStateReq : MultiplayRequest
{
    public partial byte AppState { get; set; } // a MultiplayAppStateType
}

[Message(3350)] public partial class MultiplayChangeAppStateResp : MultiplayResponse;
