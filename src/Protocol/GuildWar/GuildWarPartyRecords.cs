using Halvex;

namespace Qel.Shared;

/// <summary>The party that defends a member's position.</summary>
[Record] public partial class GuildWarPartyInfo : PvPGameRankingInfo
{
    public partial byte MasterySlotNum { get; set; }
    public partial List<HeroProfile>? HeroProfiles { get; set; } // one for each slot, with hero id 0 where it is empty
    public partial SpiritProfile? Spirit { get; set; }
    public partial byte CastlePosition { get; set; }
}

[Record] public partial class GuildWarPartySaveInfo : Cell
{
    public partial List<long>? Heroes { get; set; } // one for each slot, 0 where it is empty
    public partial long SpiritId { get; set; }
    public partial byte MasterySlotNum { get; set; }
    public partial int BattlePower { get; set; }
}

/// <summary>A member who takes part in the war.</summary>
[Record] public partial class GuildWarMemberJoinInfo : Cell
{
    public partial byte MemberRanking { get; set; } // the member's number in the war
    public partial long UserId { get; set; }
    public partial int BattlePower { get; set; }
    public partial byte MemberClass { get; set; } // a GuildType
    public partial byte CastleType { get; set; } // a CastleType
    public partial byte CastlePosition { get; set; } // counted from 1, 0 for none
    public partial byte InsigniaType { get; set; } // an InsigniaType
    public partial byte InsigniaCount { get; set; } // still held
    public partial byte AttackCount { get; set; } // attacks left
}

[Record] public partial class GuildWarInBattleInfo : Cell
{
    public partial long UserId { get; set; }
    public partial bool InBattle { get; set; }
}

/// <summary>Who commands the guild in the war.</summary>
[Record] public partial class GuildWarLeaderPairingAuthorityInfo : Cell
{
    public partial long AuthorityUserId { get; set; }
    public partial DateTime LastChangeTime { get; set; }
}
