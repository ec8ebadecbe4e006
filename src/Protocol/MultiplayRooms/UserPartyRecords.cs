using Halvex;

namespace Qel.Shared;

/// <summary>A party that the lobby server has put together.</summary>
[Record] public partial class UserParty : Cell
{
    public partial int Id { get; set; }
    public partial List<long>? Members { get; set; }
    public partial List<PlayerProfile>? BattleProfiles { get; set; }
    public partial long LeaderId { get; set; }
    public partial sbyte BattleType { get; set; } // a PartyBattleType
    public partial int BattleIndex { get; set; } // a dungeon
    public partial sbyte Difficulty { get; set; } // counted from 1
    public partial int GuildId { get; set; } // in a guild raid
}

[Record] public partial class UserPartyReadyInfo : Cell
{
    public partial long UserId { get; set; }
    public partial bool IsReady { get; set; }
}
