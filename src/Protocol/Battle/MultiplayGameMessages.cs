using Halvex;

namespace Qel.Shared;

[Message(506)] public partial class MultiplayGameStartReq : GameRequest;
[Message(507)] public partial class MultiplayGameStartResp : GameResponse;
[Message(509)] public partial class MultiplayGameEndResp : GameResponse;

/// <summary>The sender has loaded the battle. Nothing answers the message.</summary>
[Message(510)]
public partial class MultiplayGameReady : GameRequest
{
    public partial string GameToken { get; set; }
}

[Message(514)]
public partial class MultiplayGameActionReq : MultiplayGameEventReq
{
    public partial sbyte Type { get; set; }
    public partial int IntParam1 { get; set; }
    public partial int IntParam2 { get; set; }
    public partial int IntParam3 { get; set; }
    public partial float FloatParam1 { get; set; }
    public partial float FloatParam2 { get; set; }
    public partial float FloatParam3 { get; set; }
}

/// <summary>One battle event on its way to the other members.</summary>
[Message(517)]
public partial class MultiplayGameSync : Event
{
    public partial int PartyId { get; set; }
    public partial long UserId { get; set; }
    public partial sbyte Type { get; set; } // the low byte of the battle event's id
    public partial int OwnerGuid { get; set; }
    public partial int TargetGuid { get; set; }
    public partial int IntParam1 { get; set; }
    public partial int IntParam2 { get; set; }
    public partial int IntParam3 { get; set; }
    public partial int IntParam4 { get; set; }
    public partial float FloatParam1 { get; set; }
    public partial float FloatParam2 { get; set; }
    public partial float FloatParam3 { get; set; }
    public partial bool BoolParam1 { get; set; }
    public partial bool BoolParam2 { get; set; }
}

/// <summary>The client's own frame tick: sends what the battle has gathered.</summary>
[Message(536, Local = true)] public partial class MultiplayGameSyncTick : Event;

[Message(3356)]
public partial class MultiplayGameSnapShotNoti : MultiplayNotification
{
    public partial List<MultiplaySnapShot>? MultiplaySnapShot { get; set; }
}
