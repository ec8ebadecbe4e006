using Halvex;

namespace Qel.Shared;

/// <summary>A guild's totals in the current round.</summary>
[Record] public partial class GuildWarRoundRecord : Cell
{
    public partial int GuildId { get; set; }
    public partial int Score { get; set; }
    public partial short WinCount { get; set; }
    public partial short LoseCount { get; set; }
    public partial int Contribution { get; set; } // the score without destroyed castles
    public partial short KingInsignia { get; set; }
    public partial short KnightInsignia { get; set; }
    public partial short LeaderInsignia { get; set; }
    public partial short SoldierInsignia { get; set; }
}

/// <summary>One round in the history of a guild.</summary>
[Record] public partial class GuildWarSeasonLog : Cell
{
    public partial long Id { get; set; }
    public partial int Season { get; set; }
    public partial short SeasonRound { get; set; }
    public partial int GuildScore { get; set; }
    public partial DateTime LastGameTime { get; set; }
    public partial sbyte RoundWin { get; set; } // 1: won, 2: lost, 3: drawn
    public partial GuildScoreInfo? OpponentGuild { get; set; } // with guild id 0 when there was none
}

/// <summary>A member in the ranking by contribution.</summary>
[Record] public partial class GuildWarUserRecord : Cell
{
    public partial long UserId { get; set; }
    public partial string Name { get; set; }
    public partial int Level { get; set; }
    public partial int Image { get; set; } // a unit skin
    public partial int BattlePoint { get; set; }
    public partial byte MemberClass { get; set; } // a GuildType
    public partial int Score { get; set; }
    public partial short Wins { get; set; }
    public partial short Losses { get; set; }
    public partial short WinningStreak { get; set; }
    public partial short LosingStreak { get; set; }
    public partial DateTime LastGameTime { get; set; }
    public partial DateTime LastLogoutTime { get; set; }
    public partial bool IsOnline { get; set; }
}

/// <summary>A player's own result in one round.</summary>
[Record] public partial class GuildWarUserRecordLog : Cell
{
    public partial long Id { get; set; }
    public partial short SeasonRound { get; set; }
    public partial int GuildId { get; set; }
    public partial long UserId { get; set; }
    public partial int Score { get; set; }
    public partial DateTime LastGameTime { get; set; }
    public partial int BattlePower { get; set; }
    public partial List<HeroProfile>? HeroProfiles { get; set; }
}

/// <summary>One battle: user 1 attacked user 2.</summary>
[Record] public partial class GuildWarBattleLog : Cell
{
    public partial long BattleId { get; set; }
    public partial int Season { get; set; }
    public partial short SeasonRound { get; set; }
    public partial DateTime StartTime { get; set; }
    public partial DateTime EndTime { get; set; }
    public partial sbyte WinTeam { get; set; } // 1: the attacker, 2: the defender
    public partial int GuildId1 { get; set; }
    public partial int GuildId2 { get; set; }
    public partial UserProfile? User1 { get; set; }
    public partial UserProfile? User2 { get; set; }
    public partial sbyte CastleType { get; set; } // a CastleType
    public partial sbyte InsigniaType { get; set; } // an InsigniaType: what the attacker won
    public partial short Insignia { get; set; }
    public partial sbyte CastleBonus { get; set; }
    public partial sbyte AttackInsigniaType { get; set; } // an InsigniaType: the rank of the attacker
}

[Record] public partial class GuildWarCastleScoreInfo : Cell
{
    public partial string Scoretype { get; set; }
    public partial int Score { get; set; }
}

/// <summary>The outcome of a round against one guild.</summary>
[Record] public partial class GuildWarLogInfo : Cell
{
    public partial short SeasonRound { get; set; }
    public partial long OppGuildId { get; set; }
    public partial string OppGuildName { get; set; }
    public partial List<HeroProfile>? OppHeroes { get; set; }
    public partial List<GuildWarCastleScoreInfo>? GuildWarCastleScoreList { get; set; }
}
