using Halvex;

namespace Qel.Shared;

/// <summary>How a player stands in one mode.</summary>
[Record] public partial class PvPGameUserRecord : Cell
{
    public partial long UserId { get; set; }
    public partial long Score { get; set; }
    public partial int Wins { get; set; }
    public partial int Loses { get; set; }
    public partial sbyte PrevGameWin { get; set; }
    public partial int WinningStreak { get; set; }
    public partial int LosesStreak { get; set; }
    public partial DateTime LastGameTime { get; set; }
    public partial int SeasonRank { get; set; }
    public partial int SeasonTickets { get; set; }
    public partial DateTime SeasonExpTime { get; set; }
    public partial long SeasonScore { get; set; }
    public partial int PrevSeasonRank { get; set; }
    public partial sbyte PrevSeasonReward { get; set; } // above 0: waits to be collected
    public partial long PrevSeasonScore { get; set; }
    public partial long LastEnemyId { get; set; }
}

/// <summary>Both parties of a battle.</summary>
[Record] public partial class PvPGameRecord : Cell
{
    public partial List<HeroBrief>? AllyHeroBriefs { get; set; }
    public partial List<HeroBrief>? EnemyHeroBriefs { get; set; }
    public partial List<PvPGameStatistic>? AllyStatistics { get; set; }
    public partial List<PvPGameStatistic>? EnemyStatistics { get; set; }
}

/// <summary>One player of one battle.</summary>
[Record] public partial class PvPGameUserLog : Cell
{
    public partial int BattleIdx { get; set; }
    public partial DateTime RegTime { get; set; }
    public partial sbyte WinsTeam { get; set; } // 1 or 2
    public partial long UserId { get; set; }
    public partial string NickName { get; set; }
    public partial int Level { get; set; }
    public partial int Image { get; set; }
    public partial long Score { get; set; }
    public partial sbyte Team { get; set; } // 1 or 2
    public partial int BattlePower { get; set; }
}

/// <summary>One hero of one battle.</summary>
[Record] public partial class PvPGameHeroLog : Cell
{
    public partial sbyte HeroIdx { get; set; } // the place among the owner's heroes, counted from 0
    public partial long UserId { get; set; }
    public partial string NickName { get; set; } // the hero's name, not the owner's
    public partial sbyte Team { get; set; }
    public partial int HeroId { get; set; } // the low half of the hero's id
    public partial int Unit { get; set; }
    public partial sbyte Upgrade { get; set; }
    public partial byte Level { get; set; }
    public partial sbyte Evolve { get; set; }
    public partial sbyte Rank { get; set; }
    public partial long Attack { get; set; } // damage done
    public partial long Damage { get; set; } // damage taken
    public partial long Healing { get; set; }
    public partial int Skin { get; set; }
}
