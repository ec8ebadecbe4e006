using Halvex;

namespace Qel.Shared;

/// <summary>A row of a ranking, with the party shown in it.</summary>
[Record] public partial class PvPGameRankingInfo : BaseBattleProfile
{
    public partial int BattlePower { get; set; }
    public partial HeroBrief? Hero1 { get; set; }
    public partial HeroBrief? Hero2 { get; set; }
    public partial HeroBrief? Hero3 { get; set; }
    public partial HeroBrief? Hero4 { get; set; }
    public partial HeroBrief? Hero5 { get; set; }
    public partial string HeroPositions { get; set; } // the places of the formation between commas, other than 0 where somebody stands
}

/// <summary>An opponent to choose from.</summary>
[Record] public partial class OccupyPvPMatchingInfo : PvPGameRankingInfo
{
    public partial sbyte BlockType { get; set; } // other than 0: can't be fought now
    public partial DateTime LoseBlockTime { get; set; }
    public partial List<HeroProfile>? HeroProfiles { get; set; }
}

/// <summary>What one hero did in a battle.</summary>
[Record] public partial class PvPGameStatistic : Cell
{
    public partial long Damage { get; set; }
    public partial long DamageReceived { get; set; }
    public partial long Healing { get; set; }
}

/// <summary>A battle as its player saw it.</summary>
[Record] public partial class PvPLogRecord : Cell
{
    public partial bool Attack { get; set; }
    public partial bool Result { get; set; }
    public partial bool Revenge { get; set; }
    public partial DateTime Time { get; set; }
    public partial int ScoreDelta { get; set; }
    public partial UserProfile? UserProfile { get; set; } // the opponent; a negative id for one played by the computer
    public partial PvPGameRecord? GameRecord { get; set; }
    public partial int BattlePower { get; set; } // the opponent's
    public partial int Score { get; set; }
}

[Record] public partial class PvPHeroRecord : Cell
{
    public partial long HeroId { get; set; }
    public partial int Battles { get; set; }
    public partial int Kills { get; set; }
}
