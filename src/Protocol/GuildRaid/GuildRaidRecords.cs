using Halvex;

namespace Qel.Shared;

/// <summary>A member's part in the raid.</summary>
[Record] public partial class GuildRaidContributor : Cell
{
    public partial int Rank { get; set; }
    public partial long UserId { get; set; }
    public partial string Name { get; set; }
    public partial byte Level { get; set; }
    public partial long ScoreTotal { get; set; }
    public partial int BattleCount { get; set; }
}

/// <summary>What one party has done in the raid.</summary>
[Record] public partial class GuildRaidPartyScore : Cell
{
    public partial int PartyId { get; set; }
    public partial bool IsGameEnd { get; set; }
    public partial long Score { get; set; }
}

/// <summary>The damage that one hero did to the boss.</summary>
[Record] public partial class GuildRaidContribStatus : Cell
{
    public partial long UserId { get; set; }
    public partial long HeroId { get; set; }
    public partial long BossHpSubTotal { get; set; }
}
