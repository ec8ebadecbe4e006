using Halvex;

namespace Qel.Shared;

/// <summary>A room with everybody in it.</summary>
[Record] public partial class MultiplayInfo : Cell
{
    public partial int PartyId { get; set; }
    public partial long LeaderID { get; set; }
    public partial long SimulatorID { get; set; } // the member whose client runs monsters and flow
    public partial MultiplayRoomInfo? RoomInfo { get; set; }
    public partial List<MultiplayMember>? Members { get; set; }
    public partial List<MultiplayMember>? Npc { get; set; }
}

[Record] public partial class MultiplayRoomInfo : Cell
{
    public partial int MaxCount { get; set; }
    public partial sbyte BattleType { get; set; } // a PartyBattleType
    public partial int BattleIndex { get; set; } // a dungeon
    public partial sbyte Difficulty { get; set; }
    public partial sbyte BattleTypeMatching { get; set; } // a PartyMatchingType
    public partial int SeasonNum { get; set; }
    public partial byte RoomState { get; set; } // a MultiplayRoomStateType
    public partial short SeasonRound { get; set; }
}

[Record] public partial class MultiplayMember : Cell
{
    public partial int Handle { get; set; }
    public partial long UserId { get; set; }
    public partial byte PartyIndex { get; set; } // which saved party
    public partial byte MultiplayState { get; set; } // a MultiplayStateType
    public partial byte OldMultiplayState { get; set; }
    public partial byte ConnectState { get; set; } // a MultiplayConnectType
    public partial byte AppState { get; set; } // a MultiplayAppStateType
    public partial PlayerProfile? PlayerProfile { get; set; }
    public partial MasterySkillAndBattleArray? AccountBuff { get; set; } // what counts besides the heroes
    public partial int SynSeqNumber { get; set; }
    public partial int ShardUserDBId { get; set; }
    public partial int ShardLogDBId { get; set; }
    public partial long GuildId { get; set; }
    public partial string GuildName { get; set; }
}

/// <summary>The three states of one member.</summary>
[Record] public partial class UserMultiplayState : Cell
{
    public partial long UserId { get; set; }
    public partial byte MultiplayState { get; set; } // a MultiplayStateType
    public partial byte ConnectState { get; set; } // a MultiplayConnectType
    public partial byte AppState { get; set; } // a MultiplayAppStateType
}

/// <summary>The id of one hero in the shared battle.</summary>
[Record] public partial class MultiplayBattleIndex : Cell
{
    public partial long UserId { get; set; }
    public partial long HeroSerial { get; set; }
    public partial byte BattleIndex { get; set; }
}

/// <summary>An invitation to a room, or the result of the player's own matching.</summary>
[Record] public partial class MultiplayInvitation : Cell
{
    public partial DateTime InviteTime { get; set; }
    public partial string InviterNic { get; set; } // "Matched" or "Self" for the player's own matching or room
    public partial long InviterLevel { get; set; }
    public partial int PartyId { get; set; }
    public partial long LeaderID { get; set; }
    public partial sbyte BattleType { get; set; } // a PartyBattleType
    public partial int BattleIndex { get; set; } // a dungeon
    public partial sbyte Difficulty { get; set; } // counted from 1
    public partial string ServerIP { get; set; }
    public partial int ServerPort { get; set; }
    public partial int InviterImage { get; set; } // a unit skin
    public partial long InviterHeroId { get; set; }
}
