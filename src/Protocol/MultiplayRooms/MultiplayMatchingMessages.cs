using Halvex;

namespace Qel.Shared;

/// <summary>Asks which contents are matched into rooms; the others use lobby parties.</summary>
[Message(3300)] public partial class MatchingConfigReq : Request;

[Message(3301)] public partial class MatchingConfigResp : Response
{
    public partial bool IsNewMatching { get; set; } // competition and guild war
    public partial bool IsNewRaidMatching { get; set; } // raid and guild raid
}

/// <summary>Looks for a room.</summary>
[Message(3302)] public partial class MatchingRegistReq : Request
{
    public partial sbyte BattleType { get; set; } // a PartyBattleType
    public partial int BattleIndex { get; set; } // a dungeon
    public partial sbyte Difficulty { get; set; } // counted from 1
    public partial sbyte BattleTypeMatching { get; set; } // a PartyMatchingType
    public partial byte PartyIndex { get; set; }
}

[Message(3303)] public partial class MatchingRegistResp : Response;

/// <summary>Stops looking for a room.</summary>
[Message(3304)] public partial class MultiplayCancelReq : Request;
[Message(3305)] public partial class MultiplayCancelResp : Response;

/// <summary>Opens a room.</summary>
[Message(3306)] public partial class MultiplayCreateReq : Request
{
    public partial sbyte BattleType { get; set; } // a PartyBattleType
    public partial int BattleIndex { get; set; } // a dungeon
    public partial sbyte Difficulty { get; set; } // counted from 1
    public partial sbyte BattleTypeMatching { get; set; } // a PartyMatchingType
    public partial byte PartyIndex { get; set; }
}

[Message(3307)] public partial class MultiplayCreateResp : Response;

[Message(3309)] public partial class MultiplayResultReq : Request
{
    public partial int PartyId { get; set; }
}

[Message(3310)] public partial class MultiplayResultResp : Response
{
    public partial MultiplayResult? MultiplayResult { get; set; }
    public partial Rewards? Rewards { get; set; }
    public partial List<MultiplayGameRewardInfo>? GameRewardList { get; set; }
}

[Message(3313)] public partial class MultiplayRoomAliveReq : Request
{
    public partial int PartyId { get; set; }
}

[Message(3314)] public partial class MultiplayRoomAliveResp : Response
{
    public partial bool IsAlive { get; set; }
}
